/*
 * Answers the two requests of the log panel. The player's own fights are stored by write and
 * turned into text only when asked for. The news of the others is not stored at all: it is worked
 * out from the clock and the list of rivals.
 */
import type { Answers, Session } from '../../../../server';
import type { Battle } from '../../../../server/battle';
import { now } from '../../../../server/clock';
import { ownRole } from '../../../../server/player';
import { rivals } from '../../../../server/ranking';
import { SEPARATOR } from '../../../net/separators';
import { chapters, IN_CHAPTER, type Point, pointOf } from '../strongholds/server';

const KEPT = 20;
/** Seconds from one piece of news of the others to the next. */
const PACE = 700;
const NEWS = 15;

interface Entry {
  time: number;
  point: number;
  won: boolean;
  foe: Battle['roles'][1];
  results: Battle['results'];
}

/** The player's own fights, the last one first. */
class Records {
  static readonly kept = 'battlefieldLog';
  entries: Entry[] = [];
}

/**
 * Keeps the foe as he was in the battle. The player's own role is not stored, so the answer shows
 * it as it is when asked for.
 */
export function write(session: Session, { id }: Point, { won, roles, results }: Battle): void {
  const records = session.state(Records);
  records.entries = [{ time: now(), point: id, won, foe: roles[1], results }, ...records.entries].slice(0, KEPT);
}

/**
 * Ids run on through the chapters, and this gives the number within one: with 15 points in each,
 * id 17 of chapter 2 would be 2-2.
 */
const placeOf = ({ id, chapter }: Point) => `${chapter}-${id - (chapter - 1) * IN_CHAPTER}`;

/** The others advance all the time. */
const news = () =>
  Array.from({ length: NEWS }, (_, i) => {
    // Counts whole spans of PACE, so an entry keeps its time while newer ones push in: at 7000100
    // the newest has turn 10000 and ts 7000000.
    const turn = Math.floor(now() / PACE) - i;
    const all = rivals();
    const { name, number } = all[(turn * 37) % all.length];
    const point = pointOf(1 + ((turn * 11 + number) % (chapters.length * IN_CHAPTER)))!;
    return {
      ts: turn * PACE,
      desc: ['{1}攻占了{2}的据点{3}', name, chapters[point.chapter - 1].name, placeOf(point)].join(SEPARATOR),
    };
  });

export const answers: Answers = {
  CG_GARDEN_BATTLE_RECORD: session => session.push('GC_GARDEN_BATTLE_RECORD', { recordList: news() }),

  CG_GARDEN_BATTLE_RECORD_PERSON(session) {
    const recordList = session.state(Records).entries.map(({ time, point, won, foe, results }) => {
      const { name, ...where } = pointOf(point)!;
      const text = won ? '我军在据点{1}击败了{2}' : '我军在据点{1}败给了{2}';
      return {
        ts: time,
        desc: [text, placeOf({ name, ...where }), name].join(SEPARATOR),
        isWin: Number(won),
        self: [ownRole(session)],
        target: [foe],
        result: results,
      };
    });
    session.push('GC_GARDEN_BATTLE_RECORD_PERSON', { recordList });
  },
};
