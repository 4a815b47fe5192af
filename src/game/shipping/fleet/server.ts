import type { Pieces, Session } from '../../../../server';
import { give } from '../../../../server/bag';
import { now } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { Raided, raidsSince } from '../../../../server/raids';
import { PLAYERS, rival } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { SEPARATOR } from '../../../net/separators';
import { SHIPPING } from '../altar/server';
import { extraOf, guardsOf, more } from '../favours/server';
import { News } from '../News';
import { endDay, score } from '../ranks/server';
import { arrivalOf, kindOf, OWN_BERTH, type Sailing } from '../river/server';
import { Status } from '../Status';

// The player's ships, from their leaving to their arrival, and the log of what has happened.

/** Seconds from one attack on the player's ships to the next. */
const RAIDS = 150;
const REMEMBERED = 30;

export interface OwnShip extends Sailing {
  /** The uuid of the friend who guards it, if any. */
  friend: string;
  status: number;
}

interface Entry {
  type: number;
  time: number;
  quality: number;
  goods: string;
  /** The other player, and the ship that was fought for. */
  uuid: string;
  ship: number;
  /** The other player has taken the goods, and the player can still take revenge. */
  isOpen?: boolean;
}

export class Shipping extends Raided {
  static readonly kept = 'shipping';
  /** So many ships of the player have left. */
  count = 0;
  ships: OwnShip[] = [];
  /** What he has made of the others' ships: their status by their numbers. */
  marks = new Map<number, number>();
  log: Entry[] = [];
  /** When he has read it. */
  read = now();
  /** The day on which he was last told his luck. */
  told = 0;

  begin(session: Session): void {
    if (session.isNew) return;
    // One has fallen to raiders, whom its guard could not stop; another is on its way.
    const lost = launch(this, 5, 2, rival(PLAYERS).uuid);
    lost.left -= 900;
    launch(this, 4, 1).left -= 200;
    this.raidedUntil = lost.left;
    this.read = lost.left;
  }
}

/** The numbers of the player's ships end with their quality. */
export const qualityOf = (id: number) => id % 10;

export function launch(state: Shipping, quality: number, lane: number, friend = ''): OwnShip {
  const id = ++state.count * 10 + quality;
  const ship = { id, quality, lane, berth: OWN_BERTH, left: now(), friend, status: Status.SAILING };
  state.ships.push(ship);
  return ship;
}

const lists = ['{1}×{2}', '{1}×{2}、{3}×{4}', '{1}×{2}、{3}×{4}、{5}×{6}'];
export const worded = (pieces: Pieces) =>
  [lists[pieces.length - 1], ...pieces.flatMap(([id, count]) => [itemRecord(id).name, count])].join(SEPARATOR);

export function note({ log }: Shipping, entry: Pick<Entry, 'type' | 'quality'> & Partial<Entry>): void {
  log.unshift({ time: now(), goods: '', uuid: '', ship: 0, ...entry });
  if (log.length > REMEMBERED) log.pop();
}

/** Lets everything happen that has been due since the last time. */
export function goOn(session: Session): void {
  const state = session.state(Shipping);
  endDay(session);
  if (state.ships.length === 0) return;
  const raids = raidsSince(session, state, {
    every: RAIDS,
    prey(time) {
      const ship = state.ships.find(each => each.status === Status.SAILING && each.left <= time && time < arrivalOf(each));
      return ship ? { id: ship.id, guards: guardsOf(session, ship) } : null;
    },
    lose: ({ prey }) => void (state.ships.find(({ id }) => id === prey)!.status = Status.WRECK),
  });
  did(session, 'shipRaided', raids.filter(raid => raid.isLost).length);
  for (const ship of state.ships) if (arrivalOf(ship) <= now()) arrive(session, ship);
  state.ships = state.ships.filter(ship => arrivalOf(ship) > now());
}

function arrive(session: Session, ship: OwnShip): void {
  const { quality, status } = ship;
  const isWhole = status === Status.SAILING;
  const cargo = more(kindOf(quality).cargo, isWhole ? extraOf(session) : 0);
  const type = isWhole ? News.ARRIVED : News.ROBBED;
  give(session, cargo);
  score(session, SHIPPING, quality * (isWhole ? 10 : 5));
  note(session.state(Shipping), { type, time: arrivalOf(ship), quality, goods: worded(cargo) });
}

/** The log, with the attacks on his ships, the latest first. */
export function newsOf({ log, raids }: Shipping): Entry[] {
  const attacks = raids.map(({ uuid, time, prey, isLost, isAvenged }) => {
    const type = isLost ? News.LOST : News.HELD;
    return { type, time, quality: qualityOf(prey), goods: '', uuid, ship: prey, isOpen: isLost && !isAvenged };
  });
  return [...log, ...attacks].sort((a, b) => b.time - a.time).slice(0, REMEMBERED);
}
