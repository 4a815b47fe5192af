/*
 * Opens the ladder's screens directly, by name, with made-up opponents and results in place of a
 * played match. A name with a colon opens the same screen in another state. Screens that lead back
 * to the main one wait until it is open.
 */
import { Hero } from '../../../core';
import { CombatFinishData, KingBattleRoleNet, RoleBase } from '../../../net';
import { opened } from '../../../ui';
import { BattleResults } from '../../battle/BattleResults';
import { BattleEndPanel } from '../../battle/result/BattleEndPanel';
import { KingWarEndPanel } from './KingWarEndPanel';
import { KingWarJinjiPanel } from './KingWarJinjiPanel';
import { KingWarMainPanel } from './KingWarMainPanel';
import { KingWarMatchPanel } from './KingWarMatchPanel';
import { kingwarShopPanel } from './kingwarShopPanel';
import { KingWarOrderPanel } from './pass/KingWarOrderPanel';

/**
 * Stands in for the opponent in the match and in the bouts.
 */
const foe = Object.assign(new RoleBase(), {
  uuid: 'rival-24',
  name: '云中白鹤',
  lv: 92,
  head: 405010,
  headFrame: 1,
  zhandouli: 830_000,
});
const side = (roleBase: object, lvIcon: number, lvName: string) =>
  Object.assign(new KingBattleRoleNet(), { roleBase, lvIcon, lvName });
/**
 * The param has the form the server writes: won, both scores, both changes.
 */
const bout = (ret: number) =>
  Object.assign(new CombatFinishData(), { ret, self: Hero.roleBase, target: foe, param: '1|45|60|25|-25' });
const main = KingWarMainPanel.instance;

export default {
  KingWarMainPanel: () => {
    main.choice_cgs_flag = true;
    main.show();
  },
  'KingWarMainPanel:finals': async () => {
    await opened(main, () => main.show());
    main.ui.selectTab.selectedIndex = 1;
  },
  'KingWarMainPanel:promotion': async () => {
    main.choice_cgs_flag = true;
    await opened(main, () => main.show());
    // Gives the main panel time to receive its own data, which the next line changes and hands in
    // again: a full score with one game won and one lost.
    await new Promise(done => setTimeout(done, 300));
    main.GC_KINGBATTLE_QUERY(Object.assign(main.data!, { score: 100, upgradeResults: [1, 0] }), []);
  },
  KingWarMatchPanel: () => KingWarMatchPanel.instance.start(side(Hero.roleBase, 4, '都尉'), side(foe, 5, '骁将')),
  KingWarEndPanel: async () => {
    // It leads back there.
    await opened(main, () => main.show());
    // One bout with result 0 and two with 1, so that both outcomes are on view.
    BattleResults.bouts = [bout(0), bout(1), bout(1)];
    BattleEndPanel.instance.championIndex = 3;
    KingWarEndPanel.instance.open();
  },
  KingWarJinjiPanel: async () => {
    await opened(main, () => main.show());
    KingWarJinjiPanel.instance.JinjiSuccess = true;
    KingWarJinjiPanel.instance.open();
  },
  'KingWarJinjiPanel:failed': async () => {
    await opened(main, () => main.show());
    KingWarJinjiPanel.instance.JinjiSuccess = false;
    KingWarJinjiPanel.instance.open();
  },
  kingwarShopPanel: () => kingwarShopPanel.instance.show(),
  KingWarOrderPanel: () => KingWarOrderPanel.instance.show(),
};
