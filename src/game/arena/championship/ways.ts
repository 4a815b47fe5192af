/*
 * Opens the championship's screens by name, many of them filled with sample data, so that they can
 * be seen without playing a season up to that point. A suffix after a colon marks another state of
 * the same panel. The three pages inside the main screen go through page(), which opens the
 * screen, chooses the tab and waits; only then is the panel's message handler called directly, so
 * that a real answer does not overwrite the sample. Other entries call their panel at once or
 * merely send a request, and then what appears depends on the server's answer.
 */
import { Hero } from '../../../core';
import { ItemData, KingWarJingCaiRecord, KingWarRoleNet, KingWarTeamNet, Msg, RoleBase, ZhuWeiRoleNet } from '../../../net';
import { opened } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import { GodsWarGuessBetPanel } from './bets/GodsWarGuessBetPanel';
import { GodsWarMyGuessListPanel } from './bets/GodsWarMyGuessListPanel';
import { KWDFGuessPanel } from './bets/KWDFGuessPanel';
import { KWDianfGuessRewardPanel } from './bets/KWDianfGuessRewardPanel';
import { RewardCommonYanhuaPanel } from './fame/RewardCommonYanhuaPanel';
import { KWDFMainPanel } from './KWDFMainPanel';
import { KWDFMyPanel } from './KWDFMyPanel';
import { KWDFProgressPanel } from './KWDFProgressPanel';
import { KWDFVideoDialog } from './KWDFVideoDialog';
import { KWDianfRankRewardPanel } from './KWDianfRankRewardPanel';

const main = KWDFMainPanel.instance;
/**
 * One for each of the eight names below; a ninth person would have no head.
 */
const heads = [405010, 305011, 204018, 105002, 605004, 505011, 302021, 505027];
/**
 * The index sets every value apart from the name, so a lower one is stronger: 0 has level 92 and a
 * power of 830,000, 1 has level 91 and 821,000.
 */
const person = (name: string, i: number) =>
  Object.assign(new RoleBase(), {
    uuid: `rival-${i}`,
    name,
    lv: 92 - i,
    head: heads[i],
    headFrame: 1,
    zhandouli: 830_000 - 9000 * i,
  });
const net = (roleBase: object, svrName = 'S3') => Object.assign(new KingWarRoleNet(), { roleBase, svrName });
const names = ['云中客', '白鹿', '长庚', '御风', '霜刃', '折柳', '孤城落日', '陶然'];
const eight = names.map((name, i) => net(person(name, i)));
/**
 * Cuts three teams of six out of the player's own active heroes. Side 0 takes heroes 0 to 17 and
 * side 1 takes 6 to 23, so two opponents differ although they share heroes. With too few heroes
 * the later teams come out short or empty.
 */
const team = (roleBase: KingWarRoleNet, side = 0) => {
  const heroes = HeroData.getActiveHeros();
  const teamList = [0, 1, 2].map(i => ({ heroList: heroes.slice(6 * (i + side), 6 * (i + side + 1)) }));
  return Object.assign(new KingWarTeamNet(), { roleBase, teamList, zhuWeiCnt: 46 });
};
const coin = Object.assign(new ItemData(), { id: 501, icon: 501, cnt: 240, rare: 3, name: '竞猜币' });

/** What the server tells of the page comes first. */
const answered = () => new Promise(done => setTimeout(done, 300));
/**
 * In the order of the labels of selectTab, because page() uses one index for both.
 */
const pages = [KWDFMyPanel.instance, KWDFGuessPanel.instance, KWDFProgressPanel.instance];
const page = async (index: number) => {
  // A page that was closed alone comes back with the screen.
  main.close();
  await opened(main);
  // Choosing the tab is what brings the page up, so it is handed over as the action to wait for.
  await opened(pages[index], () => void (main.ui.selectTab.selectedIndex = index));
  await answered();
};

export default {
  KWDFMainPanel: () => main.show(),
  KWDFMyPanel: async () => {
    await page(0);
    // The player stands on the right with his real role, and the rival on the left gets the
    // shifted heroes.
    KWDFMyPanel.instance.GC_KINGWAR_GOD_MYMATCH_QUERY(
      3,
      900,
      3,
      [team(eight[0], 1), team(net(Hero.roleBase, '本地'))],
      1,
      0,
      2,
      1,
      3,
    );
  },
  KWDFGuessPanel: async () => {
    await page(1);
    const teams = [team(eight[0]), team(eight[1], 1)];
    KWDFGuessPanel.instance.GC_KINGWAR_GOD_JINGCAI(5, 900, 2, teams, [150, 260], 0, coin, 0, 1);
  },
  'KWDFGuessPanel:cheers': async () => {
    await page(1);
    // The counts fall by 9 from 120 to 57, in step with the ranks.
    const list = eight.map((role, i) =>
      Object.assign(new ZhuWeiRoleNet(), { role, rank: i + 1, cnt: 120 - 9 * i, totalCnt: 120 - 9 * i }),
    );
    KWDFGuessPanel.instance.GC_KINGWAR_ZHUWEI_QUERY(list, 1, 1, 100, eight[1].roleBase.uuid, [{ desc: '白鹿为云中客呐喊助威' }]);
  },
  KWDFProgressPanel: async () => {
    await page(2);
    KWDFProgressPanel.instance.ui.tabStage.selectedIndex = 0;
    // Waits a second time, since the change of tab comes after the wait in page().
    await answered();
    // A fully played group: after the eight entrants come the four winners, then two, then one.
    // Each is taken from the pair before it, as 0 from 0 and 1, or 3 from 2 and 3. That makes 15
    // roles and 4 + 2 + 1 = 7 match numbers, the shape groupOf sends.
    const left = [0, 3, 4, 6, 0, 4, 0].map(i => eight[i]);
    KWDFProgressPanel.instance.GC_KINGWAR_GOD_MATCH_SCHEDULE_QUERY(2, [...eight, ...left], 1, [1, 2, 3, 4, 1, 2, 1], 5, 900, 1);
  },
  'KWDFProgressPanel:final': async () => {
    await page(2);
    KWDFProgressPanel.instance.ui.tabStage.selectedIndex = 2;
    await answered();
    // Four semifinalists and two finalists without a champion, as it stands before the final is
    // decided.
    const left = [0, 3, 4, 6, 0, 4].map(i => eight[i]);
    KWDFProgressPanel.instance.GC_KINGWAR_GOD_MATCH_SCHEDULE_QUERY(19, left, 1, [0, 1, 0], 8, 900, 1);
  },
  KWDFVideoDialog: () => KWDFVideoDialog.instance.GC_KINGWAR_GOD_COMBATVIDEO_QUERY(5, 1, eight.slice(0, 2), 1),
  KWDianfRankRewardPanel: () => KWDianfRankRewardPanel.instance.show(),
  KWDFSaichengDialog: () => Msg.CG_KINGWAR_SAICHENG_QUERY(),
  GodsWarGuessBetPanel: () => GodsWarGuessBetPanel.instance.show('S3', person('云中客', 1), 1260, 150, true),
  KWDFZhuweiDialog: () => Msg.CG_KINGWAR_ZHUWEI_DO_QUERY(),
  GodsWarMyGuessListPanel: () => {
    // The given fields are spread last, so they can also replace the defaults.
    const bet = (fields: object) =>
      Object.assign(new KingWarJingCaiRecord(), { roles: eight.slice(0, 2), yaCnt: 200, ...fields });
    // One bet without an outcome, one that won 130, and one that lost its whole stake of 200.
    const bets = [bet({ state: 4 }), bet({ state: 3, win: 1, yaWinCnt: 130 }), bet({ state: 2, win: 2, yaLosCnt: 200 })];
    GodsWarMyGuessListPanel.instance.GC_KINGWAR_GOD_JINGCAI_RECORD(bets);
  },
  KWDianfGuessRewardPanel: () => KWDianfGuessRewardPanel.instance.GC_KINGWAR_GOD_JINGCAI_WIN(2, coin, 0, 1),
  'KWDianfGuessRewardPanel:lost': () => KWDianfGuessRewardPanel.instance.GC_KINGWAR_GOD_JINGCAI_WIN(2, coin, 0, 0),
  KWDFZhuRecordDialog: () => Msg.CG_KINGWAR_ZHUWEI_RECORD(),
  KWDFYanhuaDialog: () => Msg.CG_KINGWAR_MINGREN_LIHUA_QUERY(1),
  RewardCommonYanhuaPanel: () => RewardCommonYanhuaPanel.instance.show([coin], '云中君燃放烟花，全服同贺'),
};
