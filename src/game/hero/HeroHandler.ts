import { features } from '../../core';
import { handle, listen } from '../../net';
import { HeroGear } from './gear/HeroGear';
import { HeroBagPanel } from './HeroBagPanel';
import { HeroData } from './HeroData';
import { HeroMainPanel } from './HeroMainPanel';
import { HeroResetPanel } from './training/HeroResetPanel';
import { HeroStarPanel } from './training/HeroStarPanel';
import { HeroTrainPanel } from './training/HeroTrainPanel';
import { HeroUpgradePanel } from './training/HeroUpgradePanel';

const panel = HeroMainPanel.instance;
const train = HeroTrainPanel.instance;
const star = HeroStarPanel.instance;
const reset = HeroResetPanel.instance;

/** The player may have gone on to another hero before the answer came. */
const isShown = (heroIndex: number) => heroIndex === panel.herIndex;

// What the store has taken.
listen('HeroHandler', {
  GC_HERO_BAG_DOTS: list => HeroBagPanel.instance.GC_HERO_BAG_DOTS(list),
  GC_HERO_BAG_STATIC(): void {
    const { DianJiangTaiPanel: hub } = features;
    if (!hub?.inStage() || !hub.bDianJiangTai) panel.GC_HERO_BAG_STATIC();
  },
});

handle('HeroHandler', {
  GC_HERO_BAG_DYNAMIC(index, data): void {
    if (!isShown(index)) return;
    // Both compare the new record with the one that the store still has.
    panel.showLvUpEffect(index, data);
    if (features.EquipSoulPanel?.inStage()) features.EquipSoulPanel.showLvUpEffect(index, data);
    HeroData.GC_HERO_BAG_DYNAMIC(index, data);
    panel.GC_HERO_BAG_DYNAMIC();
    train.GC_HERO_BAG_DYNAMIC();
  },

  GC_HERO_BAG_DYNAMIC_CHANGE(): void {
    train.GC_HERO_BAG_DYNAMIC_CHANGE();
    star.GC_HERO_BAG_DYNAMIC_CHANGE();
  },

  GC_HERO_LEVEL_UP(_id, index): void {
    if (!isShown(index)) return;
    train.GC_HERO_LEVEL_UP();
    panel.GC_HERO_LEVEL_UP();
  },

  GC_HERO_UPGRADE_QUERY: (_id, index, data) => void (isShown(index) && HeroUpgradePanel.instance.GC_HERO_UPGRADE_QUERY(data)),
  GC_HERO_UPGRADE_DO: () => HeroUpgradePanel.instance.GC_HERO_UPGRADE_DO(),

  GC_HERO_JUEXING_QUERY(...preview): void {
    const [, index, , , , , , canUp] = preview;
    if (!isShown(index)) return;
    panel.GC_HERO_JUEXING_QUERY(canUp);
    star.GC_HERO_JUEXING_QUERY(...preview);
  },
  GC_HERO_JUEXING_QUERY_MAX: (id, index) => star.GC_HERO_JUEXING_QUERY_MAX(id, index),
  GC_HERO_JUEXING_DO(id, index, dataOld, dataNew, oldSimple): void {
    if (features.DianJiangTaiPanel?.inStage()) return;
    HeroData.GC_HERO_JUEXING_DO(id, index, dataNew);
    star.GC_HERO_JUEXING_DO(id, index, dataOld, dataNew, oldSimple);
    panel.GC_HERO_JUEXING_DO(index);
  },

  GC_HERO_BAG_LOCK: (type, _id, index) => panel.GC_HERO_BAG_LOCK(type, index),
  GC_HERO_RESET: (_id, index, items) => panel.GC_HERO_RESET(index, items),
  GC_HERO_RESET_QUERY: (...terms) => reset.GC_HERO_RESET_QUERY(...terms),
  GC_HERO_EQUIP_ZHUHUN_RESET_QUERY: (items, cost) => reset.GC_HERO_EQUIP_ZHUHUN_RESET_QUERY(items, cost),
  GC_SHUIJING_RESET_QUERY: (...terms) => reset.GC_SHUIJING_RESET_QUERY(...terms),

  GC_HERO_EQUIP_QUERY(_id, index, equips, fuwens, fuwenGrid, strengthenLvs, qilings): void {
    if (!isShown(index)) return;
    HeroGear.GC_HERO_EQUIP_QUERY(index, equips, fuwens, fuwenGrid, strengthenLvs, qilings);
    features.HeroFuWenPanel?.GC_HERO_EQUIP_QUERY(HeroGear.fuwens, HeroGear.lockFuwen);
    features.FuWenPanel?.GC_HERO_EQUIP_QUERY(HeroGear.fuwens, HeroGear.lockFuwen);
    panel.GC_HERO_EQUIP_QUERY();
  },
  GC_HERO_EQUIP_PUTON(_id, index, equip, strengthenLv, qiling): void {
    if (isShown(index)) panel.GC_HERO_EQUIP_PUTON(equip, strengthenLv, qiling);
  },
  GC_HERO_EQUIP_PUTOFF(_id, index, pos): void {
    if (isShown(index)) panel.GC_HERO_EQUIP_PUTOFF(pos);
  },
});

// What belongs to other features, and has its mark on the hero screen.
listen('HeroHandler', {
  GC_WUHUN_JUEXING_QUERY: (index, _name, _icon, _list, _status, dot) =>
    void (isShown(index) && panel.GC_WUHUN_JUEXING_QUERY(dot)),
  GC_TIANFU_BTN: dot => panel.GC_TIANFU_BTN(dot),
});

listen('ZhanfaHandler', {
  GC_ZHANFA_QUERY: (index, red) => void (isShown(index) && panel.GC_ZHANFA_QUERY(red)),
  GC_ZHANFA_UPDATE: (index, _grid, red) => void (isShown(index) && panel.GC_ZHANFA_QUERY(red)),
});

listen('ShenBingHandler', {
  GC_SHENBING_HERO_QUERY: (isRed, weapons) => panel.GC_SHENBING_HERO_QUERY(isRed, weapons),
});

listen('PeishiHandler', {
  GC_PEISHI_REMAKE_QUERY: (...terms) => reset.GC_PEISHI_REMAKE_QUERY(...terms),
});

listen('FuwenHandler', {
  GC_FUWEN_UNLOCK_GRID(result, pos): void {
    HeroGear.lockFuwen[pos - 1] = result;
    tellRunes('GC_FUWEN_UNLOCK_GRID', pos);
  },
  GC_FUWEN_PUTON(_id, index, pos, rune): void {
    if (!isShown(index)) return;
    HeroGear.setRune(pos, rune);
    tellRunes('GC_FUWEN_PUTON', pos);
  },
  GC_FUWEN_PUTOFF(_id, index, pos): void {
    if (!isShown(index)) return;
    HeroGear.setRune(pos, null);
    tellRunes('GC_FUWEN_PUTOFF', pos);
  },
  GC_FUWEN_LV_UP_QUERY(_fuwenID, _fuwenIndex, pos, _heroID, index, _status, _lv, curAttrs): void {
    const rune = isShown(index) && HeroGear.fuwens[pos - 1]?.fuwen;
    if (!rune) return;
    rune.fuwen[0].attrs = curAttrs;
    features.HeroFuWenPanel?.GC_FUWEN_LV_UP_QUERY(HeroGear.fuwens);
  },
});

/** The screens that show the hero's runes. */
function tellRunes(change: 'GC_FUWEN_UNLOCK_GRID' | 'GC_FUWEN_PUTON' | 'GC_FUWEN_PUTOFF', pos: number): void {
  features.HeroFuWenPanel?.[change](HeroGear.fuwens, HeroGear.lockFuwen);
  features.FuWenPanel?.[change](HeroGear.fuwens, HeroGear.lockFuwen, pos);
  panel.setFuWenData();
}

handle('CombatHandler', {
  GC_COMBAT_POS_QUERY_INDEX: (bagIndex, dot) => HeroBagPanel.instance.GC_COMBAT_POS_QUERY_INDEX(bagIndex, dot),
});
