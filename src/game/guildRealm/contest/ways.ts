/*
 * Puts the contest's panels into set states with made-up data, without a contest being played.
 * Each entry of the default export is named after a panel, with a state after the colon where
 * there are several, and brings that state about when called. Most of them hand ready-made message
 * objects straight to the panel's own GC_ methods, so the panels draw them as they would a
 * server's answer. Since the helpers fill the fields by hand, they have to change along with the
 * messages.
 */
import {
  BodyArray,
  FightBodyList,
  IngTb,
  TerrTeamWayInfo,
  UnionTerrLogbuch,
  UnionTerrRecordMemMsg,
  UnionTerrSimpleMsg,
  UnionTerrWarRecord,
  UnionTerrWarSummary,
  WayCnt,
} from '../../../net';
import { opened } from '../../../ui';
import { monster, role } from '../../gallery/records';
import { UnionData } from '../../guild/UnionData';
import { WAYS } from './board';
import { FamilyMjRoardListDialog } from './FamilyMjRoardListDialog';
import { FamilyMjTeamPanel } from './FamilyMjTeamPanel';
import { FamilyMjTreasureFight } from './FamilyMjTreasureFight';
import { FamilyMjWarSituationPanel } from './FamilyMjWarSituationPanel';
import { FamliyMjRoadChosesDialog } from './FamliyMjRoadChosesDialog';
import { MjFightDetail } from './MjFightDetail';

const board = FamilyMjTreasureFight.instance;
const names = ['白鹿', '长庚', '折柳', '云中客', '桃夭'];
const bodies = [405010, 305011, 204018, 105002, 605004, 505011];

const guild = (name: string, bannerID: number, teamCnt: number[], result: number[]) =>
  Object.assign(new UnionTerrSimpleMsg(), {
    name,
    bannerID,
    teamCnt,
    result,
    svrName: '本地',
    zdl: 23_456_789,
    teamAllCnt: [5, 12, 4],
  });

/** The board at a moment of the contest: the seconds until it begins and ends, and those for which a rival is sought. */
const contest = (startTime: number, endTime = 0, seeking = 0, results = [-1, -1, -1]) =>
  opened(board, () => {
    // The times choose the state: 375 seconds to the start is the time of preparation, 0 with an
    // end ahead is the contest itself, and -1 is a contest that is over. A seeking time above 0
    // adds the search for a rival.
    const own = guild('听雨楼', 1, [3, 10, 0], results);
    board.GC_UNION_TERR_WAR_QUERY(1, startTime, endTime, 30, 21, own, guild('天下第一', 3, [2, 8, 4], []), seeking);
  });

/**
 * The first digit of the six-digit id gives the camp, so 405010 belongs to camp 4.
 */
const heroes = bodies.map(id => monster({ id, icon: id, lv: 120, camp: Math.floor(id / 100_000) }));
/**
 * Strength and level rise with the index to keep the rows distinguishable. Names repeat after five
 * teams, index 5 taking the first one.
 */
const team = (index: number) =>
  Object.assign(new TerrTeamWayInfo(), {
    index,
    heroInfo: heroes,
    zhanli: 345_678 * index,
    roleBase: role({ name: names[index % names.length], lv: 100 + index, head: 405010 }),
  });
const teams = (count: number) => Array.from({ length: count }, (_, i) => team(i + 1));

const duels = (results: number[]) => {
  // Only a way whose result is -1 gets a running duel; a decided one gets an empty body, as the
  // local server sends it. The offset of 3 pairs the six bodies without using one twice, way 0
  // setting 405010 against 105002.
  const fights = WAYS.map((_, i) => {
    const fightBody = Object.assign(new FightBodyList(), { ourBody: bodies[i], enemyBody: bodies[i + 3] });
    return Object.assign(new BodyArray(), results[i] === -1 ? { fightBody, leftTime: 30 } : {});
  });
  const counts = WAYS.map(() => Object.assign(new WayCnt(), { ourMaxCnt: 5, ourNowCnt: 3, enemyMaxCnt: 4, enemyNowCnt: 2 }));
  board.GC_UNION_TERR_WAR_ONLINE_MSG(fights, counts, results);
};

const situation = (own: number, rival: number) => () => {
  // The five teams are listed whatever is left, and nowIndex moves past the fallen: 3 left gives 5
  // - 3 + 1 = 3, and 0 left gives 6, beyond the end of the list.
  const side = (name: string, bannerID: number, left: number) =>
    Object.assign(new UnionTerrLogbuch(), {
      name,
      bannerID,
      svrName: '本地',
      teamCnt: [left, 0, 0],
      teamList: teams(5),
      nowIndex: 5 - left + 1,
    });
  FamilyMjWarSituationPanel.instance.GC_UNION_TERR_WAR_LOGBUCH_QUERY(1, side('听雨楼', 1, own), side('天下第一', 3, rival));
};

const records = (left: number) => () => {
  const side = (name: string, bannerID: number) =>
    Object.assign(new UnionTerrWarSummary(), { name, bannerID, svrName: '本地', teamCnt: [left, left, left] });
  const member = (place: number, result: number) =>
    Object.assign(new UnionTerrRecordMemMsg(), { roleBase: team(place).roleBase, heroList: heroes, result });
  // The two results of a duel must be opposite. Odd numbers are won by the player's side, even
  // ones by the rival.
  const duel = (index: number) =>
    Object.assign(new UnionTerrWarRecord(), {
      index,
      ourTeam: member(index, index % 2),
      enemyTeam: member(index + 1, 1 - (index % 2)),
    });
  const ourMem = role({ uuid: 'own', name: '白鹿', head: 405010 });
  const running = Object.assign(new IngTb(), { ourMem, enemyMem: team(3).roleBase, ourTeam: heroes, enemyTeam: heroes });
  const both = [side('听雨楼', 1), side('天下第一', 3)] as const;
  // The two ones at the end mark this message as both the beginning and the end of the records, so
  // no further page is to come.
  MjFightDetail.instance.GC_UNION_TERR_WAR_RECORD_QUERY(1, 1, [duel(1), duel(2)], ...both, running, 1, 1);
};

export default {
  FamilyMjTreasureFight: () => contest(375),
  'FamilyMjTreasureFight:search': () => contest(0, 300, 8),
  'FamilyMjTreasureFight:fight': async () => {
    // The board is awaited before the duels are handed to it, as they add to the state the contest
    // sets.
    await contest(0, 300);
    duels([-1, -1, 0]);
  },
  'FamilyMjTreasureFight:over': async () => {
    await contest(-1, 0, 0, [1, 1, 0]);
    duels([1, 1, 0]);
  },

  FamliyMjRoadChosesDialog: async () => {
    await contest(375);
    FamliyMjRoadChosesDialog.instance.open();
  },
  FamilyMjRoardListDialog: async () => {
    // Set before the dialog opens so that it is there for the first drawing. UnionData is shared,
    // so the value remains for whatever is shown afterwards.
    UnionData.userPost = 1;
    const dialog = FamilyMjRoardListDialog.instance;
    await opened(dialog, () => dialog.show(2));
    dialog.GC_UNION_TERR_WAY_QUERY(2, teams(12), 12_345_678);
  },
  // The third way has no teams, which shows the panel with a full, a long and an empty list at
  // once.
  FamilyMjTeamPanel: () =>
    FamilyMjTeamPanel.instance.GC_UNION_TERR_WAR_ALL_WAY_QUERY([5, 12, 0].map(count => ({ terrTeamList: teams(count) }))),
  FamilyMjWarSituationPanel: situation(3, 2),
  'FamilyMjWarSituationPanel:won': situation(3, 0),
  'FamilyMjWarSituationPanel:lost': situation(0, 2),
  MjFightDetail: records(2),
  'MjFightDetail:decided': records(0),
};
