/*
 * Passes the server's answers about heroes on to the store and to the screens that show them.
 * Messages that HeroData handles itself are only listened to here; for the others this code
 * decides whether the store is written and in which order the screens learn of it. Several answers
 * name a hero by bag index and are dropped when the main panel shows another one.
 */
import { features } from '../../core';
import { handle, listen } from '../../net';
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
    // The main panel is passed over only while the other panel is on the stage with its
    // bDianJiangTai set; in every other case it gets the news.
    const { DianJiangTaiPanel: hub } = features;
    if (!hub?.inStage() || !hub.bDianJiangTai) panel.GC_HERO_BAG_STATIC();
  },
});

handle('HeroHandler', {
  GC_HERO_BAG_DYNAMIC(index, data): void {
    // An answer for another hero is dropped before it reaches the store, which would otherwise
    // make that hero the current one.
    if (!isShown(index)) return;
    // Both compare the new record with the one that the store still has.
    panel.showLvUpEffect(index, data);
    if (features.EquipSoulPanel?.inStage()) features.EquipSoulPanel.showLvUpEffect(index, data);
    // The store comes before the two calls below, which are handed no data of their own.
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

  GC_HERO_UPGRADE_QUERY(id, index, data): void {
    // Needs the main panel on the stage as well as the right hero, since herIndex alone does not
    // tell whether the panel is open.
    if (isShown(index) && panel.inStage()) HeroUpgradePanel.instance.GC_HERO_UPGRADE_QUERY(id, index, data);
  },
  GC_HERO_UPGRADE_DO: () => HeroUpgradePanel.instance.GC_HERO_UPGRADE_DO(),

  GC_HERO_JUEXING_QUERY(...preview): void {
    // Picks the second and the eighth argument; the star panel still gets the whole preview.
    const [, index, , , , , , canUp] = preview;
    if (!isShown(index)) return;
    panel.GC_HERO_JUEXING_QUERY(canUp);
    star.GC_HERO_JUEXING_QUERY(...preview);
  },
  GC_HERO_JUEXING_QUERY_MAX: (id, index) => star.GC_HERO_JUEXING_QUERY_MAX(id, index),
  GC_HERO_JUEXING_DO(id, index, dataOld, dataNew, oldSimple): void {
    // While that panel is on the stage the answer is ignored altogether, so the store keeps its
    // old record too.
    if (features.DianJiangTaiPanel?.inStage()) return;
    // Makes this hero the current one and asks for his static data if the store has none. It runs
    // before the screens are told, and the star panel gets both the old and the new record to
    // compare.
    HeroData.GC_HERO_JUEXING_DO(id, index, dataNew);
    star.GC_HERO_JUEXING_DO(id, index, dataOld, dataNew, oldSimple);
    panel.GC_HERO_JUEXING_DO(index);
  },

  GC_HERO_BAG_LOCK: (...lock) => panel.GC_HERO_BAG_LOCK(...lock),
  GC_HERO_RESET: (...returned) => panel.GC_HERO_RESET(...returned),
  GC_HERO_RESET_QUERY: (...terms) => reset.GC_HERO_RESET_QUERY(...terms),
  GC_HERO_EQUIP_ZHUHUN_RESET_QUERY: (items, cost) => reset.GC_HERO_EQUIP_ZHUHUN_RESET_QUERY(items, cost),
  GC_SHUIJING_RESET_QUERY: (...terms) => reset.GC_SHUIJING_RESET_QUERY(...terms),

  GC_HERO_EQUIP_QUERY: (...gear) => panel.GC_HERO_EQUIP_QUERY(...gear),
  GC_HERO_EQUIP_PUTON: (...change) => panel.GC_HERO_EQUIP_PUTON(...change),
  GC_HERO_EQUIP_PUTOFF: (id, index, pos) => panel.GC_HERO_EQUIP_PUTOFF(id, index, pos),
});

// What belongs to other features, and has its mark on the hero screen.
listen('HeroHandler', {
  GC_WUHUN_JUEXING_QUERY: (...state) => panel.GC_WUHUN_JUEXING_QUERY(...state),
  GC_TIANFU_BTN: dot => panel.GC_TIANFU_BTN(dot),
});

listen('ZhanfaHandler', {
  // The void drops what the && yields, so the listener returns nothing whether or not the hero is
  // shown.
  GC_ZHANFA_QUERY: (index, red) => void (isShown(index) && panel.GC_ZHANFA_QUERY(red)),
  GC_ZHANFA_UPDATE: (index, _grid, red) => void (isShown(index) && panel.GC_ZHANFA_UPDATE(red)),
});

listen('ShenBingHandler', {
  GC_SHENBING_HERO_QUERY: (isRed, weapons) => panel.GC_SHENBING_HERO_QUERY(isRed, weapons),
});

listen('PeishiHandler', {
  GC_PEISHI_REMAKE_QUERY: (...terms) => reset.GC_PEISHI_REMAKE_QUERY(...terms),
});

listen('FuwenHandler', {
  GC_FUWEN_UNLOCK_GRID: (result, pos) => panel.GC_FUWEN_UNLOCK_GRID(result, pos),
  GC_FUWEN_PUTON: (...change) => panel.GC_FUWEN_PUTON(...change),
  GC_FUWEN_PUTOFF: (...change) => panel.GC_FUWEN_PUTOFF(...change),
  GC_FUWEN_LV_UP_QUERY: (_fuwenID, _fuwenIndex, pos, _heroID, index, _status, _lv, curAttrs) =>
    void (isShown(index) && panel.GC_FUWEN_LV_UP_QUERY(pos, curAttrs)),
});

// This answer is also what opens the bag: HeroBagPanel.show sends the query and waits for it here.
handle('CombatHandler', {
  GC_COMBAT_POS_QUERY_INDEX: (bagIndex, dot) => HeroBagPanel.instance.GC_COMBAT_POS_QUERY_INDEX(bagIndex, dot),
});
