/*
 * Opens the battle screens with sample data, so that they can be seen without a battle. Each entry
 * of the default export is a function that fills a shared panel or BattleData and then opens the
 * screen. item and unit build the sample records, and end prepares the result screen. A key with a
 * colon names a variant of the same screen.
 */
import { features, Hero } from '../../core';
import { Event } from '../../engine';
import { CampBonus, FormationBonus, HeroSimple, ItemData, type RoleBase } from '../../net';
import { opened, PanelDefine } from '../../ui';
import { BattleData } from './formation/BattleData';
import { ZhenFaSevenPanel } from './formation/ZhenFaSevenPanel';
import { BattleBoxRewardDialog } from './result/BattleBoxRewardDialog';
import { BattleDataDetailDialog } from './result/BattleDataDetailDialog';
import { BattleEndPanel } from './result/BattleEndPanel';

/**
 * The count is derived from the id to make it vary: 102 gives 12 and 410 gives 50.
 */
const item = (id: number, rare: number) =>
  Object.assign(new ItemData(), { id, icon: id, rare, cnt: id % 90, mainType: 1, subType: 1 });
const rewards = [item(102, 5), item(300, 2), item(410, 6), item(123, 4)];

const seven = [1, 2, 3, 4, 5, 6, 7].map(camp => Object.assign(new CampBonus(), { camp, attrs: [{ key: 302, value: 100 }] }));
const tiers = [1, 2, 3, 4, 5, 6].map(num => Object.assign(new FormationBonus(), { num, attrs: [{ key: 302, value: num * 90 }] }));

/**
 * Returns a function, so the shared panel is not touched until the entry is called.
 */
const end =
  (isVictory: boolean, type: number, more: object = {}) =>
  () => {
    // Spreading makes a separate plain object, so the changed name and head do not reach the
    // player's own data.
    const target = { ...Hero.roleBase, name: '黑风大王', head: 900001 } as RoleBase;
    // The panel is a single instance that keeps its fields. They are all reset first, or a variant
    // would show the items or param of the one opened before it.
    Object.assign(BattleEndPanel.instance, { isVictory, type, self: Hero.roleBase, target, items: [], data: null, param: '' });
    // Comes after the defaults so that a variant's own values win.
    Object.assign(BattleEndPanel.instance, more);
    BattleEndPanel.instance.openAnew();
  };

const unit = (pos: number, hurt: number, isDie = 0) => {
  // Six bodies are used in turn: position 7 takes the first one again.
  const hero = [405010, 204018, 305011, 105002, 605004, 505011][(pos - 1) % 6];
  return {
    pos,
    hurt,
    hp: isDie ? 0 : 4200,
    beHurt: 900 * pos,
    bout: 5,
    isDie,
    heroID: hero,
    body: String(hero),
    name: '铁无衣',
    head: hero,
    lv: 80,
    camp: 4,
    star: 7,
  };
};

export default {
  ZhenFaPanel: () => {
    // campNumarr counts the heroes per camp, with camp n at index n - 1: two 4s, three 1s and one
    // 3 give 3, 0, 1, 2.
    Object.assign(BattleData, { type: 0, camparr: [4, 4, 1, 1, 1, 3], campNumarr: [3, 0, 1, 2, 0, 0, 0] });
    BattleData.openZhenFa(0);
  },
  ZhenFaSevenPanel: () => {
    // The same count with the later camps: three 5s, one 6 and two 7s fill the last three places.
    Object.assign(BattleData, { type: 0, camparr: [5, 5, 5, 6, 7, 7], campNumarr: [0, 0, 0, 0, 3, 1, 2] });
    Object.assign(BattleData, { basicsAttr: tiers, expandAttr: seven });
    ZhenFaSevenPanel.instance.show();
  },
  BattleEndPanel: end(true, 5, { items: rewards }),
  'BattleEndPanel:duel': end(true, 2, { items: rewards.slice(0, 2), param: '12|-8' }),
  'BattleEndPanel:lost': end(false, 5),
  'BattleEndPanel:fog': end(true, 52, { param: '3|12', data: { result: [unit(1, 5200), unit(2, 9100)] } }),
  'BattleEndPanel:fogLost': end(false, 52, { param: '2|3', data: { result: [unit(1, 5200), unit(2, 9100)] } }),
  'BattleEndPanel:trial': () => {
    // This entry needs the feature to be registered already; without it the assignment below would
    // throw.
    const summon = features.LimitHeroPanel!;
    const hero = Object.assign(new HeroSimple(), { id: 505027, body: '505027' });
    Object.assign(summon, { bLimitHeroVideo: PanelDefine.PANEL_ID_120, heroItems: [hero] });
    // The first unit takes the body of the sample hero, so that showFeatured finds it: second in
    // rank, with 5200 of 14300, which is 36%.
    end(true, 57, { data: { result: [{ ...unit(1, 5200), body: '505027' }, unit(2, 9100)] } })();
  },
  /** It cannot be left before a box is open. */
  BattleBoxRewardDialog: async () => {
    const dialog = BattleBoxRewardDialog.instance;
    dialog.show(rewards.slice(0, 3));
    // The box is clicked only after the dialog has opened.
    await opened(dialog);
    dialog.ui.box2.emit(Event.CLICK);
  },
  BattleDataDetailDialog: () => {
    const dialog = BattleDataDetailDialog.instance;
    // Positions 7 to 10 get isDie 1 and so 0 hp, which shows fallen units beside living ones.
    dialog.setHurtData([1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map(pos => unit(pos, pos * 5200, Number(pos > 6))) as never);
    Object.assign(dialog, { isWin: true, play1: Hero.roleBase, play2: { ...Hero.roleBase, name: '黑风大王' } });
    dialog.open();
  },
};
