import { send } from '../src/game/mail/server';
import { SEPARATOR } from '../src/net/separators';
import { today } from './clock';
import type { Board, Pieces } from './feature';
import { firstPlace, ownPlace, ranking } from './ranking';
import type { Session } from './session';

/** What the places of a ranking bring each day. */
export interface Prizes {
  title: string;
  /** The text of the mail. {1} is the player's place. */
  text: string;
  board: Board;
  /** The last place of each range, and what the range brings. */
  ranges: readonly (readonly [last: number, prize: Pieces])[];
}

/** Yesterday's place is paid by mail when the player comes next. `kept` remembers the day. */
export function payPlace(session: Session, kept: { paid: number }, { title, text, board, ranges }: Prizes): void {
  if (kept.paid === today()) return;
  kept.paid = today();
  const { rank } = ownPlace(ranking(session, board.other, board.own(session)));
  const range = ranges.find(([last]) => rank <= last);
  if (range) send(session, title, [text, rank].join(SEPARATOR), range[1]);
}

/** The ranges with their first places. */
export const rangesOf = ({ ranges }: Prizes) => ranges.map(([last, prize], i) => ({ first: firstPlace(ranges, i), last, prize }));
