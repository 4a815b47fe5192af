import type { Answers, Feature, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { leftThisWeek, thisWeek } from '../../../../server/clock';
import { done } from '../../../../server/deeds';
import { inParts } from '../../../../server/parts';
import { firstPlace } from '../../../../server/ranking';
import { ownPower } from '../../../../server/roster';
import { PanelDefine } from '../../../ui/PanelDefine';
import { type CrossBoard, payBoard, placePrize, placesOf } from '../crown/server';
import { ownPages, TIMED } from '../numbers';

const { PANEL_ID_403, PANEL_ID_3760 } = PanelDefine;
const FLOWERS = 403_001;
const MARCHES = 8085_001;
const POWER = 8086_001;
const IN_ONE_MESSAGE = 10;

/** What had been done before this week: the places are paid when the player comes in the next one. */
class Week {
  static readonly kept = 'eventRankings';
  number = thisWeek();
  before: Record<string, number> = {};
}

const since = (deed: string) => (session: Session) => done(session, deed) - (session.state(Week).before[deed] ?? 0);
const deeds = ['presentFlower', 'march'];

const tiersFrom = (least: readonly number[]): CrossBoard['tiers'] => [
  [1, placePrize(1000, 10, 1000), least[0]],
  [2, placePrize(700, 7, 700), least[1]],
  [3, placePrize(500, 5, 500), least[2]],
  [10, placePrize(300, 3, 300), least[3]],
  [20, placePrize(150, 1, 150), least[4]],
];

interface Ranking {
  group: number;
  screen: number;
  name: string;
  cross: CrossBoard;
  tell(session: Session, cross: CrossBoard): void;
}

/** Those who have a place. */
const holders = (session: Session, cross: CrossBoard) =>
  placesOf(session, cross).flatMap(({ rank, role, value, rival }) =>
    role ? [{ rank, roleBase: role, svrName: rival ? `S${rival.guild}` : '本服', point: value }] : [],
  );
const tierRecords = ({ tiers }: CrossBoard) =>
  tiers.map(([rank2, reward, needPoint = 0], i) => ({
    needPoint,
    rank1: firstPlace(tiers, i),
    rank2,
    reward: records(reward),
  }));

const rankings: Record<number, Ranking> = {
  [FLOWERS]: {
    group: PANEL_ID_3760,
    screen: PANEL_ID_403,
    name: '群芳榜',
    cross: {
      board: { own: since('presentFlower'), other: ({ number }) => Math.floor(420 / number ** 0.8) },
      words: '赠花{1}朵',
      tiers: tiersFrom([200, 100, 60, 30, 10]),
    },
    tell: (session, cross) =>
      session.push('GC_ABS_ACT_BILLBOARD_ITEM_GIVE', {
        panelID: PANEL_ID_403,
        ownPoint: cross.board.own(session),
        desc1: cross.words,
        desc2: '需赠花{1}朵',
        list: holders(session, cross),
        dclist: tierRecords(cross),
        leftTime: leftThisWeek(),
      }),
  },
  [MARCHES]: {
    group: TIMED,
    screen: ownPages.heroRanking,
    name: '群雄榜',
    cross: {
      board: { own: session => 100 * since('march')(session), other: ({ number }) => Math.floor(4000 / number ** 0.7) * 10 },
      words: '{1}',
      tiers: tiersFrom([30_000, 20_000, 12_000, 6000, 2000]),
    },
    tell(session, cross) {
      for (const { part, isEnd } of inParts(holders(session, cross), IN_ONE_MESSAGE))
        session.push('GC_ABS_ACT_CHONGBANG_QUERY', {
          ownPoint: cross.board.own(session),
          desc1: cross.words,
          desc2: '上榜需战功%d',
          list: part,
          dclist: isEnd ? tierRecords(cross) : [],
          leftTime: leftThisWeek(),
          isEnd,
        });
    },
  },
  [POWER]: {
    group: TIMED,
    screen: ownPages.packRanking,
    name: '战力比拼',
    cross: {
      board: { own: ownPower, other: ({ power }) => power },
      words: '战力：{1}',
      tiers: tiersFrom([3_000_000, 2_000_000, 1_000_000, 500_000, 100_000]),
    },
    tell(session, cross) {
      const desc = '战力达到{1}';
      const places = placesOf(session, cross);
      const list = places.map(({ rank, role, value, need }) => ({
        rank,
        roleBase: role ? [role] : [],
        point: value,
        needPoint: need,
        desc,
      }));
      const own = places.findIndex(({ role, rival }) => role !== null && !rival);
      session.push('GC_ABS_ACT_SINGLE_BILLBOARD_QUERY', {
        desc1: cross.words,
        list,
        dclist: tierRecords(cross).map(tier => ({ ...tier, desc })),
        ownPoint: [own < 0 ? { point: cross.board.own(session) } : list[own]],
        leftTime: leftThisWeek(),
      });
    },
  },
};

/** On Monday they begin anew. What the places have brought comes by mail. */
function beginWeek(session: Session): void {
  const week = session.state(Week);
  if (week.number === thisWeek()) return;
  for (const { name, cross } of Object.values(rankings)) payBoard(session, name, cross);
  week.number = thisWeek();
  for (const deed of deeds) week.before[deed] = done(session, deed);
}

export const events: Feature['events'] = Object.fromEntries(
  Object.entries(rankings).map(([id, { group, screen, name, cross, tell }]) => [
    id,
    { group, screen, name, level: 15, left: leftThisWeek, tell: session => tell(session, cross) },
  ]),
);

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    beginWeek(session);
    session.watch(thisWeek, () => beginWeek(session));
  },
};
