import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { runOf } from '../../../../server/calendar';
import { now } from '../../../../server/clock';
import { done } from '../../../../server/deeds';
import type { Event } from '../../../../server/feature';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { boardRecords, type CrossBoard, payBoard } from '../crown/server';

const { ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_GOLD } = ItemDefine;
const { PANEL_ID_3760, PANEL_ID_3763, PANEL_ID_3773, PANEL_ID_3783 } = PanelDefine;
const SETTLING = 10_000;

interface Kind {
  id: number;
  screen: number;
  name: string;
  /** What is counted, how often the best of the others has done it at the end, and what the places ask for. */
  deed: string;
  most: number;
  text: string;
}

const kinds: readonly Kind[] = [
  { id: 3763_001, screen: PANEL_ID_3763, name: '招贤竞速', deed: 'recruit', most: 60, text: '招募武将次数排名' },
  { id: 3773_001, screen: PANEL_ID_3773, name: '擂台争锋', deed: 'arena', most: 20, text: '参加竞技次数排名' },
  { id: 3783_001, screen: PANEL_ID_3783, name: '沙场竞功', deed: 'march', most: 80, text: '征战获胜次数排名' },
];

const prize = (ingots: number, orders: number): Pieces => [
  [ITEM_ZUANSHI, ingots],
  [ITEM_ZHAOJINLIN, orders],
  [ITEM_GOLD, ingots * 100],
];
const tiers: CrossBoard['tiers'] = [
  [1, prize(500, 5)],
  [2, prize(400, 4)],
  [3, prize(300, 3)],
  [10, prize(200, 2)],
  [30, prize(100, 1)],
  [60, prize(50, 1)],
];

/** How far the player is in each race, until it is paid. */
class Races {
  static readonly kept = 'rankRaces';
  runs = new Map<number, { ends: number; value: number }>();
}

const boardOf = ({ id, deed, most }: Kind): CrossBoard => ({
  board: {
    own: session => session.state(Races).runs.get(id)?.value ?? 0,
    other: ({ number }) => Math.floor(most / (number + (deed.length % 3)) ** 0.5),
  },
  words: '',
  tiers,
});

/** Writes down what he has done, and pays the races that are over. */
function settle(session: Session): void {
  const { runs } = session.state(Races);
  for (const kind of kinds) {
    const known = runs.get(kind.id);
    if (known && known.ends <= now()) {
      if (known.value > 0) payBoard(session, kind.name, boardOf(kind), '活动已经结束，主公名列第{1}，奖励请查收。');
      runs.delete(kind.id);
    }
    const { isOn, left, counts } = runOf(session, kind.id);
    if (!isOn) continue;
    counts.before ??= done(session, kind.deed);
    runs.set(kind.id, { ends: now() + left, value: done(session, kind.deed) - counts.before });
  }
}

function eventOf(kind: Kind): [number, Event] {
  const { id, screen, name, deed, text } = kind;
  const event: Event = {
    group: PANEL_ID_3760,
    screen,
    name,
    inTurn: true,
    tell(session) {
      settle(session);
      const { top, myData, rewards } = boardRecords(session, boardOf(kind));
      const way = session.features.flatMap(({ deeds }) => deeds?.[deed]?.[1] ?? [])[0];
      session.push('GC_OPENACT_CHONGBANG_QUERY', {
        list: top.map(place => ({ ...place, desc: '虚位以待' })),
        listDc: rewards.map(tier => ({ ...tier, desc: text })),
        myData,
        leftTime: runOf(session, id).left,
        panelID: way,
      });
    },
  };
  return [id, event];
}

export const events: Feature['events'] = Object.fromEntries(kinds.map(eventOf));

export const answers: Answers = {
  // Not at once: what a player of some weeks has done before is counted while he logs in.
  CG_ASK_LOGIN: session => session.every(SETTLING, () => settle(session)),
};
