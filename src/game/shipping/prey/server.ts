/*
 * Settles what the player gains on the river by salvaging wrecks, by intercepting others' ships
 * and by avenging raids. All three start from a ship's status: his own ships carry theirs, while
 * the others' are worked out and then overlaid with his marks in the Shipping state. The two Fight
 * objects answer the battle before it begins (refuses, foes, own) and after it (ended), and both
 * pay out through finish. A won interception marks its ship as a wreck, which salvage can then
 * empty.
 */
import type { Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, records } from '../../../../server/bag';
import type { Fight } from '../../../../server/battle';
import { now } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { avenge, foeOf } from '../../../../server/raids';
import { rivalSide } from '../../../../server/sides';
import { itemRecord } from '../../../../server/world/items';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { INTERCEPTING } from '../altar/server';
import { attackers, fightsLeft, preyOf, salvagesLeft } from '../favours/server';
import { note, type OwnShip, qualityOf, Shipping, worded } from '../fleet/server';
import { News } from '../News';
import { score } from '../ranks/server';
import { arrivalOf, isLost, othersSailing, ownerOf, type Sailing, shipOf } from '../river/server';
import { Status } from '../Status';

// What the player takes on the river: from wrecks, from the others' ships, and back from those who have robbed his.

const { ITEM_YUSHI, ITEM_GOLD } = ItemDefine;
const { COMBAT_TYPE54: INTERCEPT, COMBAT_TYPE56: REVENGE } = CombatDefine;
const PANEL = 515;

/** What a wreck still holds. */
const flotsam: Pieces = [
  [ITEM_YUSHI, 20],
  [ITEM_GOLD, 1000],
];
/** For a fight in which the guards have held. */
const scraps: Pieces = [[ITEM_GOLD, 2000]];

/** A wreck from which the player may take nothing more today counts as emptied. */
export function statusOf(session: Session, ship: Sailing | OwnShip): number {
  const { marks } = session.state(Shipping);
  // His mark comes first for another's ship, and isLost decides only where he has left none. The
  // marks belong to his own state, so a ship he has robbed is a wreck for him alone.
  const status = 'status' in ship ? ship.status : (marks.get(ship.id) ?? (isLost(ship) ? Status.WRECK : Status.SAILING));
  return status === Status.WRECK && salvagesLeft(session) === 0 ? Status.SALVAGED : status;
}

function mark({ marks }: Shipping, id: number, status: number): void {
  // Marks of ships that have arrived are dropped here, so the map doesn't grow for good. The
  // number alone is enough for shipOf to work out the ship and its arrival.
  for (const old of marks.keys()) if (arrivalOf(shipOf(old)) <= now()) marks.delete(old);
  marks.set(id, status);
}

/**
 * The player's own ships are the very objects of his state, so a status set on one of them is
 * kept.
 */
export const allSailing = (session: Session): (Sailing | OwnShip)[] => [...session.state(Shipping).ships, ...othersSailing()];
export const wrecks = (session: Session) => allSailing(session).filter(ship => statusOf(session, ship) === Status.WRECK);

/**
 * A wanted of 0 means every wreck, as the salvage button sends it; a tap on a ship sends its
 * number. Either way no more are taken than salvagesLeft allows.
 */
export function salvage(session: Session, wanted: number): void {
  const found = wrecks(session)
    .filter(({ id }) => wanted === 0 || id === wanted)
    .slice(0, salvagesLeft(session));
  if (found.length === 0) {
    announce(session, '没有可以打捞的沉船');
    return;
  }
  for (const ship of found)
    if ('status' in ship) ship.status = Status.SALVAGED;
    else mark(session.state(Shipping), ship.id, Status.SALVAGED);
  // Three wrecks at once give 3 × 20 and 3 × 1000, told as one sum.
  const goods = flotsam.map(([id, count]) => [id, count * found.length] as const);
  const words = goods.flatMap(([id, count]) => [itemRecord(id).name, count]);
  give(session, goods);
  did(session, 'salvage', found.length);
  // After the last salvage of the day all wrecks are shown as emptied.
  const emptied =
    salvagesLeft(session) > 0 ? found : allSailing(session).filter(ship => statusOf(session, ship) === Status.SALVAGED);
  session.push('GC_CAOYUN_DALAO', { id: emptied.map(({ id }) => id) });
  announce(session, ['打捞沉船，获得{1}×{2}、{3}×{4}', ...words].join(SEPARATOR));
}

/**
 * The id comes as text. A ship that has been robbed already, or is gone from the river, isn't
 * found.
 */
const quarry = (session: Session, id: string) =>
  othersSailing().find(ship => ship.id === Number(id) && statusOf(session, ship) === Status.SAILING);

function finish(session: Session, gains: Pieces) {
  give(session, gains);
  return { items: records(gains), panelIDs: [PANEL] };
}

export const interception: Fight = {
  refuses(session, id) {
    // An empty reason lets the fight begin; any other is announced and refuses it.
    const why = fightsLeft(session) === 0 ? '今日拦截次数已用完' : quarry(session, id) ? '' : '这艘船已经无法拦截';
    if (why) announce(session, why);
    return why !== '';
  },
  foes(session, id) {
    const ship = quarry(session, id);
    return ship && fightsLeft(session) > 0 ? [rivalSide(ownerOf(ship))] : [];
  },
  own: session => attackers(session, INTERCEPT),

  ended(session, [{ won }], param) {
    const state = session.state(Shipping);
    // Taken from shipOf and not from quarry, which would no longer find a ship that arrived during
    // the fight.
    const ship = shipOf(Number(param));
    const { id, quality } = ship;
    const gains = won ? preyOf(session, quality) : scraps;
    did(session, 'intercept');
    if (won) {
      // Only a win changes the ship and scores: quality 4 brings 40 points. The deed above is
      // counted for a defeat too.
      mark(state, id, Status.WRECK);
      score(session, INTERCEPTING, quality * 10);
    }
    note(state, {
      type: won ? News.TAKEN : News.REPELLED,
      quality,
      goods: worded(gains),
      uuid: ownerOf(ship).uuid,
      ship: id,
    });
    return finish(session, gains);
  },
};

/** Takes back from a raider what a ship of that kind held for him. */
export const revenge: Fight = {
  foes: (session, param) => foeOf(session.state(Shipping), param.split('|')[0]),
  own: session => attackers(session, REVENGE),

  ended(session, [{ won }], param) {
    // A lost fight never reaches avenge. Without a raid the gains are empty; with one, the last
    // digit of its prey gives the quality, so ship 15 pays as quality 5.
    const raid = won && avenge(session.state(Shipping), param.split('|')[0]);
    return finish(session, raid ? preyOf(session, qualityOf(raid.prey)) : []);
  },
};
