/*
 * Runs an event of three deed tasks, each with its own prize, and a final hero reward that opens
 * once the three prizes are taken. Claims are kept as counts in the event's current run, while
 * progress comes from the deeds. Task and final states are worked out afresh from these on every
 * call and never stored, so the red dot, the answer to the page, the claim and the shortcut agree
 * with each other.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { done } from '../../../../server/deeds';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState, claimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { textOf } from '../../task/server';
import { leftOfWeek } from '../sevenDays/server';

const { ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_YINGHUN } = ItemDefine;
const { PANEL_ID_103 } = PanelDefine;
const ID = 103_001;
const FROM_LEVEL = 6;
/** Enough fragments for the general himself. */
const HERO = [305011, 50] as const;
/**
 * Tasks are numbered from 1 by their place, so the three of them use 1 to 3 and the final reward
 * comes next. A fourth task would share this number and its claim count, so raise it when the list
 * grows.
 */
const FINAL = 4;

const { OPEN, READY, TAKEN } = ClaimState;

/**
 * The place in this list is the task's number, under which its claim is kept. Moving entries
 * during a run would hand one task's claim to another.
 */
const tasks: readonly (readonly [deed: string, need: number, prize: Pieces])[] = [
  ['stage', 20, [[ITEM_ZUANSHI, 100]]],
  ['recruit', 10, [[ITEM_ZHAOJINLIN, 3]]],
  ['heroLevel', 60, [[ITEM_YINGHUN, 500]]],
];

const takenAs = (id: number) => `taken${id}`;

function listOf(session: Session) {
  const { counts } = runOf(session, ID);
  return tasks.map(([deed, need, prize], i) => {
    const id = i + 1;
    // The text and panel come from the first feature that declares the deed. A deed that no
    // feature declares would fail here, as there is nothing to unpack.
    const [text, panelID] = session.features.flatMap(({ deeds }) => (deeds?.[deed] ? [deeds[deed]] : []))[0];
    // Progress stops at the need: 25 stages against a need of 20 show as 20 of 20.
    const nowCnt = Math.min(done(session, deed), need);
    const state = claimState(nowCnt, need, counts[takenAs(id)] > 0);
    return { id, desc: textOf(text, need), panelID, nowCnt, maxCnt: need, state, prize };
  });
}

/** The general himself is claimed last, after all tasks. */
function finalState(session: Session): number {
  // This must be asked first, because the tasks stay taken after the final claim and would make it
  // ready again.
  if (runOf(session, ID).counts[takenAs(FINAL)]) return TAKEN;
  return listOf(session).every(({ state }) => state === TAKEN) ? READY : OPEN;
}

export const events: Feature['events'] = {
  [ID]: {
    group: PANEL_ID_103,
    screen: PANEL_ID_103,
    name: '名将降世',
    level: FROM_LEVEL,
    left: leftOfWeek,
    red: session => finalState(session) === READY || listOf(session).some(({ state }) => state === READY),
    tell: session =>
      session.push('GC_PRESENT_KING_WORLD_QUERY', {
        leftTime: leftOfWeek(session),
        list: listOf(session).map(({ prize, ...task }) => ({ ...task, item: records(prize) })),
        finalReward: records([HERO]),
        finalState: finalState(session),
      }),
    take(session, id) {
      const { counts } = runOf(session, ID);
      const isFinal = id === FINAL;
      const task = listOf(session).find(task => task.id === id);
      // An unknown number finds no task, so its state is undefined and the claim is refused like
      // one that is open or taken.
      if ((isFinal ? finalState(session) : task?.state) !== READY) return null;
      // From here on the state is TAKEN, so a repeated request gets null.
      counts[takenAs(id)] = 1;
      const heroReward = itemRecord(...HERO);
      if (isFinal) session.push('GC_PRESENT_KING_WORLD_GETFINAL', { heroReward });
      else session.push('GC_PRESENT_KING_WORLD_GET', { id, heroReward });
      return isFinal ? [HERO] : task!.prize;
    },
  },
};

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_103]: {
    name: '名将降世',
    icon: 31,
    isLeft: true,
    place: 6,
    level: FROM_LEVEL,
    // Once the hero is claimed the shortcut reports no time left, though the event itself goes on
    // reporting the rest of the week.
    left: session => (finalState(session) === TAKEN ? 0 : leftOfWeek(session)),
  },
};
