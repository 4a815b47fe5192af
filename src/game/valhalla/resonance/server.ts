/*
 * Lets heroes sit in seats and fight at a level borrowed from the strongest heroes who are not
 * seated. Seats holds the state of a session; the shared level is derived from it and the roster,
 * and bonuses and heroFields turn it into figures without touching a hero's own level. The seating
 * answers check the request, change Seats, pass an empty change for the hero to the roster, and
 * then push the new seat record. A request that fails its checks returns without a push.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import type { Attrs } from '../../../../server/attributes';
import { affords, charge, pay } from '../../../../server/bag';
import { HOUR, now } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { heroRecord, LEVELS, mostQuality, type Owned, Roster } from '../../../../server/roster';
import { heroOf, strengthOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';

const { ITEM_ZUANSHI, EQUIP_SUBTYPE_SHUIJIN } = ItemDefine;
const SOULS = 105;
const GUARDS = 6;
const MOST = 15;
const REST = HOUR;
const CLEANING = 50;

/** Who sits where, and until when an empty seat rests. By the number of the seat, from 1. */
class Seats {
  static readonly kept = 'resonance';
  open = 2;
  heroes = new Map<number, number>();
  /**
   * The moment each rest ends. A past moment counts as free, so old entries may stay.
   */
  resting = new Map<number, number>();

  begin(session: Session): void {
    if (session.isNew) return;
    this.open = 6;
    // A session that is not new gets seats 1 to 3 filled with the 41st to 43rd heroes of the
    // roster, or fewer if it is shorter, and seat 4 half way through its rest.
    const weak = [...session.state(Roster).heroes.values()].slice(40, 43);
    weak.forEach(({ index }, i) => {
      this.heroes.set(i + 1, index);
    });
    this.resting.set(4, now() + REST / 2);
  }
}

export const isSeated = (session: Session, { index }: Owned): boolean =>
  [...session.state(Seats).heroes.values()].includes(index);

/** Those with the highest levels of their own: all who sit fight at the level of the last of them. */
const guards = (session: Session): readonly Owned[] => session.reckon(findGuards);

function findGuards(session: Session): Owned[] {
  const seated = new Set(session.state(Seats).heroes.values());
  // The seated are left out, so the level rests on heroes who do not borrow it. With free levels
  // 90, 80, 70, 60, 50, 40 and 30, the six kept end at 40; stars settle equal levels.
  const free = [...session.state(Roster).heroes.values()].filter(({ index }) => !seated.has(index));
  return free.sort((a, b) => b.lv - a.lv || b.star - a.star).slice(0, GUARDS);
}

/**
 * With fewer than six free heroes this is the lowest of them, and with none it is 1.
 */
const levelOf = (session: Session): number => guards(session).at(-1)?.lv ?? 1;

/**
 * A seat does not lower anyone: a hero of level 50 under a shared level of 40 keeps 50.
 */
const lifted = (session: Session, hero: Owned) => Math.max(hero.lv, levelOf(session));

export function bonuses(session: Session, hero: Owned): Attrs {
  if (!isSeated(session, hero)) return {};
  const general = heroOf(hero.id);
  // Only the gain over his own level is returned. For a hero at or above the shared level both
  // strengths are the same, and each figure is 0.
  const own = strengthOf(general, hero.lv, hero.star);
  const { atk, def, hp, speed } = strengthOf(general, lifted(session, hero), hero.star);
  return { ATK: atk - own.atk, DEF: def - own.def, HP: hp - own.hp, SPEED: speed - own.speed };
}

export const heroFields: Feature['heroFields'] = (session, hero) => {
  if (!isSeated(session, hero)) return {};
  const lv = lifted(session, hero);
  // Quality follows the lifted level, one step for each LEVELS begun, but the lift stops at
  // mostQuality and never takes him below the quality he has.
  return { isGongMing: 1, lv, quality: Math.max(hero.quality, Math.min(Math.ceil(lv / LEVELS), mostQuality(hero.id))) };
};

/** He leaves for good. */
export const dismissed: Feature['dismissed'] = (session, { index }) => {
  const { heroes } = session.state(Seats);
  for (const [seat, hero] of heroes) if (hero === index) heroes.delete(seat);
};

/**
 * Both prices grow with the seats already open: with 2 open, the third costs 8 of SOULS or 200
 * ingots.
 */
const priceOf = ({ open }: Seats): Pieces => [[SOULS, 4 * open]];
const ingotsFor = ({ open }: Seats) => 100 * open;

/** Whether another seat can be had for what it costs. */
export const canOpenSeat = (session: Session): boolean => {
  const seats = session.state(Seats);
  return seats.open < MOST && affords(session, priceOf(seats));
};

function seatRecord(session: Session, index: number) {
  const { heroes, resting } = session.state(Seats);
  const hero = session.state(Roster).get(heroes.get(index) ?? 0);
  // Spreading an undefined hero adds nothing, so an empty seat carries just its index and cd. The
  // old level and quality are his own, not the lifted ones.
  return {
    index,
    cd: Math.max((resting.get(index) ?? 0) - now(), 0),
    ...(hero && { gridHero: [heroRecord(session, hero)], gridHeroOldLv: hero.lv, gongMingQuality: hero.quality }),
  };
}

function tell(session: Session): void {
  const { open } = session.state(Seats);
  session.push('GC_VALHALLA_GONGMING_QUERY', {
    topSix: guards(session).map(hero => heroRecord(session, hero)),
    gongMingLv: levelOf(session),
    gridNowCnt: open,
    gridMaxCnt: MOST,
    cleanCDYuanBao: CLEANING,
    gridList: Array.from({ length: open }, (_, i) => seatRecord(session, i + 1)),
  });
}

export const deeds: Feature['deeds'] = { resonance: ['在英灵殿入驻武将{1}次', 320] };

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // The shared level can move when an unseated hero changes. The seated then need an empty
    // change each, because their shown fields depend on it while their own records stay as they
    // were.
    session.watch(
      () => levelOf(session),
      () => {
        for (const index of session.state(Seats).heroes.values()) session.state(Roster).change(session, index, {});
      },
    );
  },

  CG_VALHALLA_GONGMING_QUERY: tell,

  CG_VALHALLA_GONGMING_PUTON_HERO(session, { heroID, heroIndex, gridIndex }) {
    const { open, heroes, resting } = session.state(Seats);
    const hero = session.state(Roster).get(heroIndex);
    const isFree = gridIndex >= 1 && gridIndex <= open && !heroes.has(gridIndex) && (resting.get(gridIndex) ?? 0) <= now();
    // A guard may not sit, since he would leave the free heroes and shift the very level he came
    // to borrow. The includes test compares objects, so the roster must give the same object from
    // get as from heroes.
    if (!hero || !isFree || isSeated(session, hero) || guards(session).includes(hero)) return;
    heroes.set(gridIndex, heroIndex);
    did(session, 'resonance');
    session.state(Roster).change(session, heroIndex, {});
    session.push('GC_VALHALLA_GONGMING_PUTON_HERO', {
      heroID,
      heroIndex,
      gridIndex,
      gridInfo: seatRecord(session, gridIndex),
    });
  },

  CG_VALHALLA_GONGMING_PUTOFF_HERO(session, { heroID, heroIndex, gridIndex, autoOffEquip }) {
    const { heroes, resting } = session.state(Seats);
    const roster = session.state(Roster);
    if (heroes.get(gridIndex) !== heroIndex) return;
    heroes.delete(gridIndex);
    resting.set(gridIndex, now() + REST);
    // Object.keys makes its list beforehand, so gear may change during the loop. The assertion
    // relies on dismissed having emptied the seats of heroes who left.
    if (autoOffEquip)
      for (const place of Object.keys(roster.get(heroIndex)!.gear).map(Number))
        if (place !== EQUIP_SUBTYPE_SHUIJIN) roster.wear(session, heroIndex, place);
    roster.change(session, heroIndex, {});
    session.push('GC_VALHALLA_GONGMING_PUTOFF_HERO', {
      heroID,
      heroIndex,
      gridIndex,
      gridInfo: seatRecord(session, gridIndex),
    });
  },

  CG_VALHALLA_GONGMING_CLEAN_CD(session, { gridIndex }) {
    const { resting } = session.state(Seats);
    // The rest is tested before the charge, so a seat that is already free costs nothing.
    if ((resting.get(gridIndex) ?? 0) <= now() || !charge(session, [[ITEM_ZUANSHI, CLEANING]])) return;
    resting.delete(gridIndex);
    session.push('GC_VALHALLA_GONGMING_CLEAN_CD', { gridIndex, gridInfo: seatRecord(session, gridIndex) });
  },

  CG_VALHALLA_GONGMING_UNLOCK_QUERY(session) {
    const seats = session.state(Seats);
    if (seats.open >= MOST) return;
    const [[item, count]] = priceOf(seats);
    session.push('GC_VALHALLA_GONGMING_UNLOCK_QUERY', {
      buyCnt: seats.open,
      item: itemRecord(item, count),
      zuanshi: ingotsFor(seats),
    });
  },

  CG_VALHALLA_GONGMING_UNLOCK_DO(session) {
    const seats = session.state(Seats);
    if (seats.open >= MOST) return;
    // Ingots are tried only when paying with SOULS fails. Both prices read open, so it is raised
    // afterwards.
    if (!pay(session, priceOf(seats)) && !charge(session, [[ITEM_ZUANSHI, ingotsFor(seats)]])) return;
    seats.open++;
    session.push('GC_VALHALLA_GONGMING_UNLOCK_DO', { gridNowCnt: seats.open, gridMaxCnt: MOST });
  },
};
