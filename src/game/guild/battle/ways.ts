/*
 * Brings up the guild battle screens in chosen states, keyed by screen name and, after a colon, by
 * variant. Some entries send a request, others call a panel's GC_ method directly with made-up
 * guilds, matches and duels. The pages of the hall belong to GuildBattlePanel, so their entries
 * wait for `applied` to open it before they show anything.
 */
import {
  Msg,
  UnionWarFinalRecordMsg,
  UnionWarFinalUnionMsg,
  UnionWarRecord,
  UnionWarReplayData,
  UnionWarSummary,
} from '../../../net';
import { opened } from '../../../ui';
import { hero, role } from '../../gallery/records';
import { GuildBattleDetailPanel } from './GuildBattleDetailPanel';
import { GuildBattlePanel } from './GuildBattlePanel';
import { GuildBattleRecordPanel } from './GuildBattleRecordPanel';
import { GuildBattleResult } from './GuildBattleResult';

const screen = GuildBattlePanel.instance;
/**
 * The tab is chosen before the request goes out, so it is already set when the screen opens.
 * Callers await this before they reach into `screen.ui`.
 */
function applied(): Promise<void> {
  screen.tabIndex = screen.YISHI;
  return opened(screen, () => Msg.CG_UNION_WAR_APPLIED());
}
const names = ['听雨楼', '春风十里', '南山社', '云外天'];

const match = (i: number, result: number) => {
  // Banners repeat after five places and names after four: match 3 sets banner 4 with the fourth
  // name against banner 5 with the first name.
  const guild = (place: number, result: number) =>
    Object.assign(new UnionWarFinalRecordMsg(), { bannerID: 1 + (place % 5), name: names[place % 4], srvName: '本地', result });
  return Object.assign(new UnionWarFinalUnionMsg(), {
    ourUnion: guild(i, result),
    enemyUnion: guild(i + 1, 0),
    vestId: String(i),
  });
};
const matches = (count: number, result = 1) => Array.from({ length: count }, (_, i) => match(i, result));

/** A page of the hall that the season shows at other times. */
const inHall = (show: () => void) => async () => {
  await applied();
  // The box that the tab shows by itself has to go, or it would stand together with the page that
  // `show` puts up.
  screen.ui.yiShiBox.visible = false;
  show();
};

const teamOf = (result: number) => {
  const heroList = [405010, 305011, 204018, 105002, 605004, 505011].map((id, i) => hero({ index: i + 1, id, icon: id }));
  return { roleBase: role({ name: '白鹿', lv: 120, head: 3, zhandouli: 345678 }), heroList, result, moshou: 0 };
};

export default {
  GuildBattlePanel: () => screen.show(),
  'GuildBattlePanel:match': async () => {
    await applied();
    screen.ui.btnType.selectedIndex = screen.ZHENGZHAN;
    Msg.CG_UNION_WAR_RIVAL();
  },
  'GuildBattlePanel:pairs': inHall(() => screen.hall.showPairs(matches(8, 0), 95)),
  'GuildBattlePanel:final': inHall(() => screen.hall.showRounds(95, 2)),

  GuildBattleSetTeam: async () => {
    await applied();
    screen.ui.btnSetting.click();
  },
  GuildBattleRankPanel: () => Msg.CG_UNION_WAR_RANK_QUERY(),
  GuildBattleRewardPanel: () => Msg.CG_UNION_WAR_REWARD_QUERY(),

  GuildBattleRecordPanel: () =>
    GuildBattleRecordPanel.instance.GC_UNION_WAR_REPLAY_QUERY(
      names.map((name, i) => {
        // Odd places get result 0 and lose 10 points, even ones get result 1 and gain 30, so both
        // kinds of row appear.
        const [result, score] = i % 2 ? [0, -10] : [1, 30];
        return Object.assign(new UnionWarReplayData(), { name, serName: '本地', bannerID: i + 1, vestId: '1', result, score });
      }),
    ),

  GuildBattleDetailPanel() {
    const guild = (i: number) => Object.assign(new UnionWarSummary(), { bannerID: i + 1, name: names[i], server: '本地' });
    // The enemy's result is 1 minus ours, so in each duel exactly one side has a 1.
    const duels = [1, 0, 1].map(result =>
      Object.assign(new UnionWarRecord(), { ourTeam: teamOf(result), enemyTeam: teamOf(1 - result) }),
    );
    GuildBattleDetailPanel.instance.GC_UNION_WAR_REPLAY_DETAIL_QUERY(5, '1', guild(0), guild(1), 2, 1, 1);
    GuildBattleDetailPanel.instance.GC_UNION_WAR_REPLAY_DETAIL_FENBAO(1, duels);
  },

  GuildBattleResult: () => GuildBattleResult.instance.GC_UNION_WAR_FINAL_RECORD_QUERY(2, matches(4)),
  'GuildBattleResult:first': () => GuildBattleResult.instance.GC_UNION_WAR_FINAL_RECORD_QUERY(1, matches(8)),
  'GuildBattleResult:last': () => GuildBattleResult.instance.GC_UNION_WAR_FINAL_RECORD_QUERY(4, matches(1)),
};
