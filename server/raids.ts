import { type Battle, fight, type Side } from './battle';
import { now } from './clock';
import { near } from './ranking';
import type { Session } from './session';
import { rivalSide } from './sides';
import { type Rival, rivalOf } from './world';

/** Another player wanted something of the player's. */
interface Raid {
  /** The attacker's uuid. */
  uuid: string;
  time: number;
  /** What he wanted, as `prey` has named it. */
  prey: number;
  /** The attacker has won and taken it. */
  isLost: boolean;
  isAvenged: boolean;
  replay: Battle['replay'];
}

/** What a feature remembers where others can take something: its own state extends this. */
export class Raided {
  /** Attacks up to this moment have been worked out. */
  raidedUntil = now();
  /** The last ones first. */
  raids: Raid[] = [];
}

/** How the other players attack. */
export interface Raiders {
  /** Seconds from one to the next. */
  every: number;
  /** Left out, everybody of about his strength comes. */
  comes?(foe: Rival): boolean;
  /** What lay open to them at that moment, and who guarded it; null when there was nothing. */
  prey(time: number): { id: number; guards: Side } | null;
  /** What it costs when he wins. */
  lose(raid: Raid): void;
}

/** So many come at most until the player looks again, and so many are remembered. */
const MOST = 6;
const REMEMBERED = 20;

/**
 * Lets all those come who would have since the player looked last, and returns them, the first one first. To be called before
 * anything is told or done that they could have changed.
 */
export function raidsSince(session: Session, state: Raided, { every, comes = () => true, prey, lose }: Raiders): Raid[] {
  const news: Raid[] = [];
  const foes = near(session, 9).filter(comes);
  for (let i = Math.floor(state.raidedUntil / every) + 1; i * every <= now() && news.length < MOST; i++) {
    const time = i * every;
    const wanted = prey(time);
    if (!wanted) continue;
    const foe = foes[(i * 7) % foes.length];
    const { won, replay } = fight(rivalSide(foe), wanted.guards, time);
    const raid: Raid = { uuid: foe.uuid, time, prey: wanted.id, isLost: won, isAvenged: false, replay };
    news.push(raid);
    if (won) lose(raid);
  }
  state.raidedUntil = now();
  state.raids = [...news.toReversed(), ...state.raids].slice(0, REMEMBERED);
  return news;
}

/** Whom the player may still take revenge on: for the `foes` of a fight. */
export const foeOf = ({ raids }: Raided, uuid: string): Side[] => {
  const foe = raids.some(raid => raid.uuid === uuid && raid.isLost && !raid.isAvenged) && rivalOf(uuid);
  return foe ? [rivalSide(foe)] : [];
};

/** He has won: the last raid of this one is avenged, and returned. */
export function avenge({ raids }: Raided, uuid: string): Raid | undefined {
  const raid = raids.find(raid => raid.uuid === uuid && raid.isLost && !raid.isAvenged);
  if (raid) raid.isAvenged = true;
  return raid;
}
