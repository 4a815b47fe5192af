/*
 * Answers questions about single points and carries out quick battles. The same tables of spoils
 * feed what is announced and what is given, so that both agree. A single quick battle and a batch
 * both go through sweep, which limits the number of searches, takes the supplies, gathers the
 * finds and hands them over together.
 */
import type { Answers, Pieces, Session } from '../../../../server';
import { countOf, give, pay, records, summed, tellLack } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { heroSimple } from '../../../../server/others';
import { powerOfSide } from '../../../../server/sides';
import { powerOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { canSweep, fieldOf, foesAt, isBeaten, SUPPLIES, sweepsLeft, targetOf, tellPoints } from '../chapters/server';
import { PointType } from '../pointTypes';
import { type Point, pointOf } from '../strongholds/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN } = ItemDefine;

// What the enemies have: for whoever beats them first, by chance, and always.

const firstOf = ({ id, kind }: Point): Pieces =>
  kind === PointType.LEADER
    ? [
        [ITEM_ZUANSHI, 200],
        [ITEM_ZHAOJINLIN, 5],
      ]
    : [[ITEM_ZUANSHI, 10 * kind + id]];

/**
 * A stronghold has 1 of these and a leader 2. For troops the formula would give 0, but they have
 * another item.
 */
const chanceOf = ({ kind }: Point): Pieces => (kind === PointType.TROOP ? [[ITEM_JINJIEGUO, 20]] : [[ITEM_ZHAOJINLIN, kind - 1]]);
const CHANCE = 0.25;

/**
 * A stronghold with id 10 gives 1000 * 2 * 18 = 36,000 gold and 20 + 20 = 40 of the other item.
 */
const alwaysOf = ({ id, kind }: Point): Pieces => [
  [ITEM_GOLD, 1000 * kind * (8 + id)],
  [ITEM_YINGHUN, 10 * kind + 2 * id],
];

/**
 * Each call draws the chance anew, so the result has to be kept if it is needed twice.
 */
const lootOf = (point: Point): Pieces => [...alwaysOf(point), ...(Math.random() < CHANCE ? chanceOf(point) : [])];

/** For the one who beats it now. */
export const spoilsOf = (point: Point): Pieces => summed([...firstOf(point), ...lootOf(point)]);

/**
 * The panel compares with the same numbers, so they have to change together.
 */
const TO_FIGHT = 0;
const TO_SWEEP = 1;
const NOTHING = 2;

/** Of a point that the player has beaten, or may fight for. */
function tellPoint(session: Session, point: Point): void {
  const { fighters } = foesAt(session, point);
  const { soldier, count } = point;
  const beaten = isBeaten(session, point);
  session.push('GC_GARDEN_BATTLE_MONSTER_DEATIL', {
    id: point.id,
    monsterName: point.name,
    monsterType: point.kind,
    zhandouli: powerOfSide({ role: {}, fighters }),
    list: fighters.map(fighter => {
      const hero = { ...fighter, rating: point.kind + 1, grade: 2, sex: '男' as const };
      return { ...heroSimple(hero, fighter.pos, fighter.lv, fighter.star), zhandouli: powerOf(fighter) };
    }),
    isCanSaodang: beaten ? (canSweep(session, point) ? TO_SWEEP : NOTHING) : TO_FIGHT,
    leftSaodangCnt: canSweep(session, point) ? sweepsLeft(session, point) : 0,
    firstReward: beaten ? [] : records(firstOf(point)),
    randReward: records(chanceOf(point)),
    reward: records(alwaysOf(point)),
    army: {
      id: point.id,
      name: soldier.name,
      num: count,
      icon: soldier.body,
      type: soldier.building,
      rare: soldier.level,
    },
  });
}

/** Searches strongholds again, as long as there are supplies. */
function sweep(session: Session, wanted: readonly [Point, count: number][]): void {
  const { swept } = fieldOf(session);
  const found: [number, number][] = [];
  for (const [point, count] of wanted) {
    // Supplies are counted again for each point, because earlier rounds have spent some. With 5
    // wanted, 3 searches left and 10 supplies, it is 3 times.
    const times = canSweep(session, point) ? Math.min(count, sweepsLeft(session, point), countOf(session, SUPPLIES)) : 0;
    // Paying comes before the searches are booked, so a failed payment leaves the point's count as
    // it was.
    if (times === 0 || !pay(session, [[SUPPLIES, times]])) continue;
    swept.set(point.id, (swept.get(point.id) ?? 0) + times);
    did(session, 'siegeSweep', times);
    // Each search draws its own chance.
    for (let i = 0; i < times; i++) for (const [item, each] of lootOf(point)) found.push([item, each]);
  }
  // A search brings gold at the least, so an empty list means that none took place.
  if (found.length > 0) {
    give(session, found);
    session.push('GC_GARDEN_BATTLE_REWARD_BAG_GET', { list: [{ item: records(summed(found)) }] });
  } else if (countOf(session, SUPPLIES) === 0) tellLack(session, SUPPLIES);
  tellPoints(session);
}

export const answers: Answers = {
  CG_GARDEN_BATTLE_MONSTER_DEATIL(session, { id }) {
    const point = pointOf(id);
    // The target is compared by identity, so both functions have to return the same object for a
    // point.
    if (point && (isBeaten(session, point) || point === targetOf(session))) tellPoint(session, point);
  },

  CG_GARDEN_BATTLE_SAODANG_BATCH_QUERY(session) {
    const { beaten } = fieldOf(session);
    // Points fall in the order of their ids, which start at 1: with 7 beaten, these are 1 to 7.
    const list = Array.from({ length: beaten }, (_, i) => pointOf(i + 1)!)
      .filter(({ kind }) => kind !== PointType.TROOP)
      .map(point => ({
        battleID: point.id,
        head: point.people[0].icon,
        canSaodangCnt: sweepsLeft(session, point),
        isCanSaodang: 1,
      }));
    session.push('GC_GARDEN_BATTLE_SAODANG_BATCH_QUERY', { isEnd: 1, list });
  },

  CG_GARDEN_BATTLE_SAODANG_DO_SINGLE(session, { battleID }) {
    const point = pointOf(battleID);
    // A point that may not be searched is stopped in sweep, where its times become 0.
    if (point) sweep(session, [[point, 1]]);
  },

  CG_GARDEN_BATTLE_SAODANG_DO_BATCH(session, { battleIDList }) {
    // The set drops repeated ids and flatMap the unknown ones, while the order stays.
    const points = [...new Set(battleIDList)].flatMap(id => pointOf(id) ?? []);
    sweep(
      session,
      points.map(point => [point, sweepsLeft(session, point)]),
    );
  },
};
