/*
 * The server's side of the seven day targets: a fixed plan gives each day three tabs of three
 * targets, to which two packs are added, and points from claimed targets open boxes. Progress is
 * read from the deeds done, while claims, purchases and opened boxes are kept in the counts of the
 * running event. States are worked out anew from these two for every answer. A request is checked
 * first, then recorded, then paid out, and then the client is told.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { charge, give, records } from '../../../../server/bag';
import { runOf, stillRuns } from '../../../../server/calendar';
import { done } from '../../../../server/deeds';
import { worth } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState, claimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { textOf } from '../../task/server';
import { dayOf, leftOfWeek } from '../sevenDays/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_SPEEDCARD, ITEM_EXP } = ItemDefine;
const { ITEM_XUANSHANGZHI } = ItemDefine;
const { PANEL_ID_100 } = PanelDefine;
const ID = 100_001;
/**
 * Nine targets a day for seven days give at most 630 points, and the last box asks for 550, so
 * eight targets may be missed.
 */
const POINTS = 10;
const PACKS = 3;

const { OPEN, READY, TAKEN } = ClaimState;

/**
 * The name shown, the deed that is counted, and the rising amounts it takes. There may be no more
 * amounts than entries in `prizes`, since both are read by the same index.
 */
type Tab = readonly [name: string, deed: string, ...needs: number[]];
interface Day {
  /** Shown on the day's button. */
  best: readonly [item: number, count: number];
  tabs: readonly [Tab, Tab, Tab];
}

const plan = (best: Day['best'], ...tabs: Day['tabs']): Day => ({ best, tabs });

/** Each day asks for what has opened by then. */
const days: readonly Day[] = [
  plan([ITEM_ZHAOJINLIN, 1], ['征战', 'stage', 3, 6, 10], ['营造', 'raise', 3, 8, 15], ['招贤', 'recruit', 1, 3, 5]),
  plan(
    [ITEM_YINGHUN, 1000],
    ['练将', 'heroLevel', 10, 30, 60],
    ['募兵', 'conscript', 20, 60, 120],
    ['攻城', 'stage', 15, 20, 30],
  ),
  plan([ITEM_SPEEDCARD, 1], ['巡视', 'tour', 3, 6, 10], ['悬赏', 'bounty', 1, 3, 5], ['竞技', 'arena', 2, 5, 8]),
  plan([ITEM_JINJIEGUO, 1000], ['许愿', 'wish', 1, 3, 5], ['强化', 'strengthen', 3, 8, 15], ['突破', 'heroQuality', 1, 2, 4]),
  plan([ITEM_EXP, 1000], ['登塔', 'climb', 3, 10, 20], ['闯关', 'drill', 3, 6, 12], ['采买', 'shop', 1, 3, 5]),
  plan([ITEM_XUANSHANGZHI, 1000], ['科技', 'research', 1, 3, 6], ['扫荡', 'sweep', 1, 3, 6], ['联盟', 'guildDonate', 1, 2, 4]),
  plan([ITEM_ZHAOJINLIN, 2], ['升星', 'heroStar', 1, 2, 4], ['破敌', 'march', 30, 80, 150], ['官职', 'rank', 2, 3, 4]),
];

/** From the first target of a tab to the last. The last one also brings what is best on that day. */
const prizes: readonly Pieces[] = [[[ITEM_GOLD, 10_000]], [[ITEM_ZUANSHI, 20]], [[ITEM_ZUANSHI, 30]]];

const box = (points: number, ...items: Pieces): readonly [number, Pieces] => [points, items];

const boxes = [
  box(60, [ITEM_ZUANSHI, 100], [ITEM_GOLD, 50_000]),
  box(150, [ITEM_ZHAOJINLIN, 2], [ITEM_YINGHUN, 500]),
  box(270, [ITEM_ZUANSHI, 200], [ITEM_SPEEDCARD, 2]),
  box(400, [ITEM_ZHAOJINLIN, 4], [ITEM_JINJIEGUO, 1000]),
  box(550, [305008, 50], [ITEM_ZUANSHI, 300]),
];

/** Each holds so much of the best of the day, and something more, for so many percent of what it is worth. */
const packs: readonly (readonly [name: string, best: number, more: Pieces[number], percent: number])[] = [
  ['今日薄礼', 1, [ITEM_GOLD, 50_000], 50],
  ['今日厚礼', 2, [ITEM_ZHAOJINLIN, 1], 60],
];

/**
 * For day 1 and index 1, the best of the day is doubled to 2 and one more piece is added. The new
 * price comes from the rounded old one: 105 at 50 percent is 52.5, which becomes 53.
 */
function packOf(day: number, index: number) {
  const [name, times, more, percent] = packs[index];
  const [item, count] = days[day - 1].best;
  const items: Pieces = [[item, count * times], more];
  const oldPrice = Math.round(items.reduce((sum, [id, count]) => sum + worth(id) * count, 0));
  return { name, items, oldPrice, newPrice: Math.round((oldPrice * percent) / 100) };
}

/**
 * One record holds everything: target and pack numbers, `claimed` for the number of claimed
 * targets, and `box0` to `box4`. A missing key means that it has not happened.
 */
const countsOf = (session: Session) => runOf(session, ID).counts;
/**
 * Day 2, tab 0, place 1 gives 201, and the first pack of day 1 gives 131. Tab and place must stay
 * below 10, or two numbers could coincide.
 */
const goalID = (day: number, tab: number, place: number) => day * 100 + tab * 10 + place;
const packID = (day: number, index: number) => goalID(day, PACKS, index + 1);

function goalsOf(session: Session, day: number, tab: number) {
  const { best, tabs } = days[day - 1];
  const [, deed, ...needs] = tabs[tab];
  // The feature that owns a deed supplies its text and the screen that leads to it. The first one
  // found is used, and a deed that none describes makes this line throw.
  const [text, screen] = session.features.flatMap(({ deeds }) => (deeds?.[deed] ? [deeds[deed]] : []))[0];
  return needs.map((need, i) => {
    const id = goalID(day, tab, i + 1);
    // Capped at the need: 20 stages against 3, 6 and 10 are told as 3, 6 and 10.
    const now = Math.min(done(session, deed), need);
    const state = claimState(now, need, countsOf(session)[id] > 0);
    const prize: Pieces = i === needs.length - 1 ? [...prizes[i], best] : prizes[i];
    return { id, desc: textOf(text, need), panelID: screen, nowValue: now, maxValue: need, state, prize };
  });
}

/**
 * From the eighth day on this stays at 7, so `days` is never read past its end.
 */
const openDays = (session: Session) => Math.min(dayOf(session), days.length);
const hasReward = (session: Session, day: number) =>
  day <= openDays(session) && [0, 1, 2].some(tab => goalsOf(session, day, tab).some(({ state }) => state === READY));

function dayRecord(session: Session, day: number) {
  const tabs = days[day - 1].tabs.map(([tagName], tab) => {
    const goals = goalsOf(session, day, tab);
    // One ready target is enough for 1, even when the others are taken. 2 needs all of them taken,
    // and anything else is 0.
    const state = goals.some(goal => goal.state === READY) ? 1 : goals.every(goal => goal.state === TAKEN) ? 2 : 0;
    return { tag: tab, tagName, state, aims: goals.map(({ prize, ...goal }) => ({ ...goal, items: records(prize) })) };
  });
  const libaos = packs.map((_, i) => {
    const id = packID(day, i);
    const { name, items, oldPrice, newPrice } = packOf(day, i);
    return { id, desc: name, oldPrice, newPrice, items: records(items), state: countsOf(session)[id] ? TAKEN : OPEN };
  });
  // The packs come last, at index 3, where the client looks for them.
  return { day, tags: [...tabs, { tag: PACKS, tagName: '礼包', libaos }] };
}

/** Each target that was claimed brings some. */
const pointsOf = (session: Session): number => POINTS * (countsOf(session).claimed ?? 0);

const boxState = (session: Session, index: number) => {
  // Asked before the points, because opening a box spends none: a box already opened would
  // otherwise be ready again. With 90 points the box at 60 is ready and the one at 150 is not.
  if (countsOf(session)[`box${index}`]) return TAKEN;
  return pointsOf(session) < boxes[index][0] ? OPEN : READY;
};

/**
 * Without a day the latest open one is told. Claims and purchases pass their own, so the screen
 * stays on the day the player is looking at.
 */
const tell = (session: Session, day = openDays(session)) =>
  session.push('GC_SEVENDAYTARGET_QUERY', {
    leftTime: leftOfWeek(session),
    jifenList: boxes.map(([needJifen, items], i) => ({
      id: i + 1,
      items: records(items),
      state: boxState(session, i),
      needJifen,
    })),
    nowJifen: pointsOf(session),
    nowDay: openDays(session),
    data: dayRecord(session, day),
    dayReds: days.map((_, i) => Number(hasReward(session, i + 1))),
    showItems: records(days.map(({ best }) => best)),
  });

/** The day that a number of a target or a pack belongs to, if it has come. */
function dayOfID(session: Session, id: number): number | null {
  // 732 gives day 7. This does not prove that such a target or pack exists, so the callers still
  // look it up.
  const day = Math.floor(id / 100);
  return stillRuns(session, ID) && day >= 1 && day <= openDays(session) ? day : null;
}

export const events: Feature['events'] = {
  [ID]: {
    group: PANEL_ID_100,
    screen: PANEL_ID_100,
    name: '七日目标',
    left: leftOfWeek,
    red: session => days.some((_, i) => hasReward(session, i + 1)) || boxes.some((_, i) => boxState(session, i) === READY),
    tell,
  },
};

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_100]: { name: '七日目标', icon: 10, isLeft: true, place: 5, left: leftOfWeek },
};

export const answers: Answers = {
  CG_SEVENDAYTARGET_DAY_QUERY(session, { day }) {
    // A day that has not come, or is out of range, gets no answer at all.
    if (day >= 1 && day <= openDays(session)) session.push('GC_SEVENDAYTARGET_DAY_QUERY', { data: dayRecord(session, day) });
  },

  CG_SEVENDAYTARGET_AIM_GET(session, { id }) {
    const day = dayOfID(session, id);
    const goal = day && [0, 1, 2].flatMap(tab => goalsOf(session, day, tab)).find(goal => goal.id === id);
    if (!goal || goal.state !== READY) return;
    const counts = countsOf(session);
    counts[id] = 1;
    counts.claimed = (counts.claimed ?? 0) + 1;
    give(session, goal.prize);
    // Sent before the full answer, since the client looks up the items of this id in the day it
    // still holds.
    session.push('GC_SEVENDAYTARGET_AIM_GET', { id });
    tell(session, day);
  },

  CG_SEVENDAYTARGET_LIBAO_BUY(session, { id }) {
    const day = dayOfID(session, id);
    const index = packs.findIndex((_, i) => day && packID(day, i) === id);
    // A pack already bought ends here, before `charge`, so asking twice costs once.
    if (!day || index < 0 || countsOf(session)[id]) return;
    const { newPrice, items } = packOf(day, index);
    // When the charge fails, nothing has been recorded or given yet.
    if (!charge(session, [[ITEM_ZUANSHI, newPrice]])) return;
    countsOf(session)[id] = 1;
    give(session, items);
    session.push('GC_SEVENDAYTARGET_LIBAO_BUY', { id });
    tell(session, day);
  },

  CG_SEVENDAYTARGET_JIFEN_GET(session, { id }) {
    const index = id - 1;
    // Ids start at 1, so 0 and 6 find no box and are dropped, as are boxes still closed or already
    // opened.
    if (!stillRuns(session, ID) || !boxes[index] || boxState(session, index) !== READY) return;
    countsOf(session)[`box${index}`] = 1;
    give(session, boxes[index][1]);
    session.push('GC_SEVENDAYTARGET_JIFEN_GET', { id });
  },
};
