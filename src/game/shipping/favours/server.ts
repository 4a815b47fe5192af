import type { Pieces, Session } from '../../../../server';
import type { Side } from '../../../../server/battle';
import { hasCard } from '../../../../server/cards';
import { today } from '../../../../server/clock';
import { done } from '../../../../server/deeds';
import { rivalSide } from '../../../../server/sides';
import { rivalOf } from '../../../../server/world';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { sidesOf } from '../../lineup/server';
import { favourOf, INTERCEPTING, SHIPPING } from '../altar/server';
import { kindOf } from '../river/server';

// How often a player may sail, attack and salvage, and with what luck: the card and the altars add to it.

const { COMBAT_TYPE55: ESCORT } = CombatDefine;

/** A day. */
const VOYAGES = 3;
const FIGHTS = 5;
const SALVAGES = 10;

/** A favour is there once all before it are. */
const has = (session: Session, altar: number, favour: number) => favourOf(session, altar) >= favour;
export const isPrivileged = (session: Session) => hasCard(session, 'shipping');

/** What the card brings. */
export const privileges = [
  ['船队', '每日可多运输一次'],
  ['快桨', '每日可多拦截两次'],
  ['满舱', '完好抵达时，货物多一成'],
] as const;

export const mostVoyages = (session: Session) => VOYAGES + Number(has(session, SHIPPING, 3)) + Number(isPrivileged(session));
export const mostFights = (session: Session) =>
  FIGHTS + 2 * (Number(has(session, INTERCEPTING, 3)) + Number(isPrivileged(session)));
export const voyagesLeft = (session: Session) => Math.max(mostVoyages(session) - done(session, 'ship', 'today'), 0);
export const fightsLeft = (session: Session) => Math.max(mostFights(session) - done(session, 'intercept', 'today'), 0);
export const salvagesLeft = (session: Session) => Math.max(SALVAGES - done(session, 'salvage', 'today'), 0);

/** In percent: so much more arrives today if the ship comes through. */
export const luck = () => 10 + ((today() * 7) % 21);
export const extraOf = (session: Session) => luck() + 20 * Number(has(session, SHIPPING, 2)) + 10 * Number(isPrivileged(session));

export const more = (pieces: Pieces, percent: number): Pieces =>
  pieces.map(([id, count]) => [id, Math.floor((count * (100 + percent)) / 100)]);

export const preyOf = (session: Session, quality: number) => more(kindOf(quality).prey, has(session, INTERCEPTING, 2) ? 20 : 0);

/** The guards of a ship. The altar's favour against damage gives them more life. */
export function guardsOf(session: Session, { friend }: { friend: string }): Side {
  const ally = rivalOf(friend);
  const side = ally ? rivalSide(ally) : sidesOf(session, ESCORT)[0];
  if (!has(session, SHIPPING, 1)) return side;
  return { ...side, fighters: side.fighters.map(fighter => ({ ...fighter, hp: Math.ceil(fighter.hp / 0.7) })) };
}

export function attackers(session: Session, type: number): Side[] {
  const sides = sidesOf(session, type);
  if (!has(session, INTERCEPTING, 1)) return sides;
  const stronger = (side: Side) => side.fighters.map(fighter => ({ ...fighter, atk: Math.ceil(fighter.atk * 1.3) }));
  return sides.map(side => ({ ...side, fighters: stronger(side) }));
}
