/*
 * Keeps the soldiers' levels and the wounded of a session, and answers the army messages of the
 * client. The number of soldiers is not stored here: it is the staff the city counts for a
 * barracks, and the wounded are a part of that staff. Requests enter through answers, are checked
 * against room, technology and goods, change the state only after payment, and end with a push of
 * the new state. Other features use armyOf, armiesOf, wound, woundAt and bonuses, while the city
 * reaches room and details through trades.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { affords, countOf, pay, records } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { improvement } from '../../../../server/improvements';
import { heroOf, CityAttribute as improves, soldierNames, soldiers, technologies, troops } from '../../../../server/world';
import { ProductId } from '../../../core/ids/ProductId';
import { waitsFor } from '../../technology/server';
import { BarracksOp } from '../operations';
import { City, employ, hasBuilt, tellDetails, trades } from '../server';

const { SHIWU, MUCAI, RENKOU } = ProductId;
/**
 * Herbs take the place of wood in healing from level VETERANS on.
 */
const HERBS = 914;
/**
 * Weapons take the place of wood in training from level VETERANS on.
 */
const WEAPONS = 911;
/** From this level on soldiers need better things than food and wood. */
const VETERANS = 7;

/** The soldiers of the city, by barracks. How many they are is known to the city. */
class Army {
  static readonly kept = 'army';
  /**
   * By building id. A barracks without an entry has soldiers of level 1.
   */
  levels = new Map<number, number>();
  /**
   * By building id. These are counted within the staff, so a number here must not exceed the staff
   * of its barracks.
   */
  wounded = new Map<number, number>();

  begin(session: Session): void {
    // A new session keeps its maps empty, which means level 1 and nobody wounded.
    if (session.isNew) return;
    const city = session.state(City);
    for (const { building } of troops) {
      // Finds the best soldiers the barracks level allows. This relies on the table listing the
      // levels of a building in rising order.
      const last = soldiers.findLast(
        soldier => soldier.building === building && needLevel(soldier.level) <= city.levelOf(building),
      );
      // One level below the best allowed, but at least 1, so an existing city usually has a step
      // of training ahead.
      this.levels.set(building, Math.max((last?.level ?? 1) - 1, 1));
      // A ninth of the staff starts out wounded, rounded down: 2 of 18, and none of 8.
      this.wounded.set(building, Math.floor(city.staffOf(building) / 9));
    }
  }

  levelOf(building: number): number {
    return this.levels.get(building) ?? 1;
  }
}

/** Of the barracks, for soldiers of a level. */
const needLevel = (level: number) => Math.round(1 + 1.2 * (level - 1) ** 1.9);

/**
 * Places before improvements: none while unbuilt, 70 at level 1, 100 at level 4.
 */
const bare = (level: number) => (level === 0 ? 0 : 60 + 10 * level);

/**
 * The level can be passed in to ask about another one than the present. The improvement counts
 * only once the barracks stand, so level 0 has no room at all.
 */
const capacityOf = (session: Session, id: number, level = session.state(City).levelOf(id)): number =>
  bare(level) + (level > 0 ? improvement(session, improves.TROOPS) : 0);

const woundedAt = (session: Session, id: number) => session.state(Army).wounded.get(id) ?? 0;

/**
 * Ids of the barracks that are built. Sums, lists and healing all go through this, so unbuilt ones
 * never appear in them.
 */
const barracks = (session: Session) => troops.map(({ building }) => building).filter(id => hasBuilt(session, id, 'barracks'));

/** All who can fight. */
export const armyOf = (session: Session): number =>
  barracks(session).reduce((sum, id) => sum + session.state(City).staffOf(id) - woundedAt(session, id), 0);

/** The same by barracks, and the wounded. */
export const armiesOf = (session: Session) =>
  barracks(session).map(product => {
    const { id, icon: body, name, lv } = current(session, product);
    const injured = woundedAt(session, product);
    // Here num leaves out the wounded, unlike pop in the messages to the client.
    return { id, product, body, name, lv, injured, num: session.state(City).staffOf(product) - injured };
  });

/** A battle has left so many wounded, of all kinds alike. */
export function wound(session: Session, count: number): void {
  const whole = armyOf(session);
  // With nobody left to fight there is nothing to share out, and the division below would fail.
  if (whole === 0) return;
  const { wounded } = session.state(Army);
  // At most 1, so a battle cannot wound more than there are. With 200 able soldiers and 50 wounded
  // the share is 0.25, and barracks with 80 able ones get 20 more.
  const share = Math.min(count / whole, 1);
  for (const id of barracks(session)) {
    const hurt = woundedAt(session, id);
    // Only those still able are hit, and the result is added to the old wounded. Rounding is done
    // by barracks, so the total may differ a little from count.
    wounded.set(id, hurt + Math.round((session.state(City).staffOf(id) - hurt) * share));
  }
}

/** The same among the soldiers of one barracks. */
export function woundAt(session: Session, building: number, count: number): void {
  const hurt = woundedAt(session, building) + count;
  // Capped at the staff, as the number of able soldiers would otherwise turn negative.
  session.state(Army).wounded.set(building, Math.min(hurt, session.state(City).staffOf(building)));
}

/**
 * Price of one recruit. The improvement is in ten-thousandths: at level 3 with 2000 it is 5 * 3 *
 * 0.8 = 12 food. At least 1 food is asked, however large the improvement.
 */
const recruitCost = (session: Session, level: number): Pieces => [
  [RENKOU, 1],
  [SHIWU, Math.max(Math.round(5 * level * (1 - improvement(session, improves.RECRUITING_COST) / 10_000)), 1)],
];

/**
 * Price of healing one soldier: 6 food and 3 wood at level 3, 14 food and 7 herbs at level 7.
 */
const healingCost = (level: number): Pieces => [[SHIWU, 2 * level], level < VETERANS ? [MUCAI, level] : [HERBS, level]];

/**
 * Price of reaching this level, paid once for the whole barracks whatever their number. Level 2
 * costs 1056 food and as much wood.
 */
const trainingCost = (level: number): Pieces => {
  const size = Math.round(200 * level ** 2.4);
  return [[SHIWU, size], level < VETERANS ? [MUCAI, size] : [WEAPONS, Math.round(size / 8)]];
};

/** Better soldiers need a technology of their grade. */
function technologyFor(building: number, level: number) {
  // The grade is the group of the soldiers, and the first technology of that group raising attack
  // or life is the one required. Level 1 requires none.
  const grade = soldiers.find(soldier => soldier.building === building && soldier.level === level)?.group;
  const isMartial = (attribute: number) => attribute === improves.ATTACK || attribute === improves.LIFE;
  return level > 1 ? technologies.find(({ group, attribute }) => group === grade && isMartial(attribute)) : undefined;
}

/** Soldiers of a level, as messages carry them. */
function soldierRecord(session: Session, building: number, lv: number) {
  // The pair of building and level must exist in the table; otherwise the index is -1 and the next
  // line throws. Messages count ids from 1, hence the id + 1 below.
  const id = soldiers.findIndex(soldier => soldier.building === building && soldier.level === lv);
  const { name, body, attack, life } = soldiers[id];
  const needBuildLv = needLevel(lv);
  return {
    id: id + 1,
    name,
    desc: '令行禁止，进退如一。',
    icon: body,
    atk: attack,
    hp: life,
    lv,
    rare: lv,
    type: building,
    buildID: building,
    needBuildLv,
    needPop: Math.floor(bare(needBuildLv) / 2),
    limit: waitsFor(session, technologyFor(building, lv)),
    upNeedProduct: records(trainingCost(lv)),
    callProduct: records(recruitCost(session, lv)),
    canUp: Number(
      lv === session.state(Army).levelOf(building) && mayTrain(session, building) && canPayTraining(session, building),
    ),
  };
}

/**
 * The cost comes from a formula, so this also gives an answer above the highest level. Whether
 * that level exists is for mayTrain to say.
 */
const canPayTraining = (session: Session, building: number) =>
  affords(session, trainingCost(session.state(Army).levelOf(building) + 1));

/** Whether the barracks are ready for better soldiers. */
function mayTrain(session: Session, building: number): boolean {
  const next = session.state(Army).levelOf(building) + 1;
  const city = session.state(City);
  // For level 3 the barracks must have level 5 and a staff of 55, half of the 110 places that
  // level gives before improvements. The wounded count towards the 55.
  const need = needLevel(next);
  const hasSuch = soldiers.some(soldier => soldier.building === building && soldier.level === next);
  const isKnown = waitsFor(session, technologyFor(building, next)).every(({ unlock }) => unlock);
  return hasSuch && isKnown && city.levelOf(building) >= need && city.staffOf(building) >= Math.floor(bare(need) / 2);
}

const current = (session: Session, building: number) => soldierRecord(session, building, session.state(Army).levelOf(building));

/** The part of its details that only barracks have. */
function detailsOf(session: Session, id: number) {
  // Must be called with the id of a barracks, as no other building is found here.
  const { type } = troops.find(({ building }) => building === id)!;
  return {
    desc: '在此招募士兵，操练成军。',
    worker: soldierNames[type],
    pop: session.state(City).staffOf(id),
    popMax: capacityOf(session, id),
    progress: woundedAt(session, id),
    armyPop: [current(session, id)],
    zmPro: improvement(session, improves.RECRUITING_COST),
  };
}

trades.barracks = { roomAt: capacityOf, detailsOf };

function tellArmy(session: Session): void {
  const injured = barracks(session).map(id => {
    const armyList = current(session, id);
    // The price for one wounded soldier, not for all of them; the client multiplies.
    const needProduct = records(healingCost(armyList.lv));
    const progress = woundedAt(session, id);
    return { armyList, pop: session.state(City).staffOf(id), popMax: capacityOf(session, id), needProduct, progress };
  });
  session.push('GC_BUSINESS_ARMY_QUERY', { injured });
}

function tellLadder(session: Session, building: number): void {
  const kind = soldiers.filter(soldier => soldier.building === building);
  // Sends every level of this building, with canUp set on the present one alone.
  session.push('GC_BUSINESS_ARMY_UP_QUERY', {
    armyPop: kind.map(({ level }) => soldierRecord(session, building, level)),
    armyLv: session.state(Army).levelOf(building),
  });
}

function recruit(session: Session, id: number, wanted: number): void {
  const free = capacityOf(session, id) - session.state(City).staffOf(id);
  // The smallest of wish, room and free people decides: 50 wanted, 30 places and 12 people give
  // 12. A wish that is not a number gives NaN, which fails the test below.
  const count = Math.floor(Math.min(wanted, free, countOf(session, RENKOU)));
  // They stay people of the city, and only take up arms.
  const goods = recruitCost(session, session.state(Army).levelOf(id)).filter(([item]) => item !== RENKOU);
  if (
    count > 0 &&
    pay(
      session,
      goods.map(([item, each]) => [item, each * count] as const),
    )
  )
    did(session, 'conscript', employ(session, id, count));
}

function heal(session: Session, counts: ReadonlyMap<number, number>): void {
  const army = session.state(Army);
  const healed = barracks(session).map(id => {
    // Cut to whole soldiers between 0 and the present wounded. A negative wish would otherwise add
    // wounded, and Infinity becomes all of them.
    return [id, Math.max(Math.floor(Math.min(counts.get(id) ?? 0, woundedAt(session, id))), 0)] as const;
  });
  // One bill for all barracks, in which the same good may occur several times.
  const cost = healed.flatMap(([id, count]) =>
    healingCost(army.levelOf(id)).map(([item, each]) => [item, each * count] as const),
  );
  // Either everybody chosen is healed or nobody, since payment for the whole bill comes first.
  if (pay(session, cost)) for (const [id, count] of healed) army.wounded.set(id, woundedAt(session, id) - count);
}

/** Heroes lead soldiers of their own kind, and are the stronger for them. */
export const bonuses: Feature['bonuses'] = (session, hero) => {
  const troop = troops.find(({ type }) => type === heroOf(hero.id).army);
  // Without barracks of his kind a hero gets no bonus.
  if (!troop || !hasBuilt(session, troop.building, 'barracks')) return {};
  const level = session.state(Army).levelOf(troop.building);
  const { attack, life } = soldiers.find(soldier => soldier.building === troop.building && soldier.level === level)!;
  // Rates are ten-thousandths: an attack of 120 with a rate of 1500 becomes 138.
  const raised = (value: number, rate: number) => Math.round(value * (1 + improvement(session, rate) / 10_000));
  return { ATK: raised(attack, improves.ATTACK), HP: raised(life, improves.LIFE) };
};

export const answers: Answers = {
  CG_BUSINESS_ARMY_QUERY: tellArmy,

  CG_BUSINESS_ARMY_HUIFU(session, { armyID, armyList, all }) {
    const ids = all ? barracks(session) : armyID;
    // armyID and armyList run in parallel, so [14, 15] with [0, 4] heals four in building 15. A
    // missing count is 0, and with all set neither list is read.
    heal(session, new Map(ids.map((id, i) => [id, all ? Infinity : (armyList[i] ?? 0)])));
    // Sent also when payment failed, so that the client shows what is true.
    tellArmy(session);
  },

  CG_BUSINESS_OP(session, { id, op, param }) {
    if (!hasBuilt(session, id, 'barracks')) return;
    const army = session.state(Army);
    if (op === BarracksOp.ASK_LADDER) tellLadder(session, id);
    else if (op === BarracksOp.TRAIN) {
      const next = army.levelOf(id) + 1;
      // The conditions come before the payment, as pay takes the goods at once.
      if (mayTrain(session, id) && pay(session, trainingCost(next))) army.levels.set(id, next);
      // The ladder also shows what the details say.
      tellDetails(session, id);
      tellLadder(session, id);
    } else if (op === BarracksOp.RECRUIT) {
      // Written as count and origin: 7|1 recruits 7 and answers with the list of armies, 7|0
      // answers with the details of the building.
      const [count, isFromList] = param.split('|').map(Number);
      recruit(session, id, count);
      if (isFromList) tellArmy(session);
      else tellDetails(session, id);
    } else if (op === BarracksOp.ASK_LIMIT) {
      // Without any improvement the preview is an empty list, not an entry of 0.
      const value = improvement(session, improves.TROOPS);
      // The second way of writing: a number as it is.
      session.push('GC_BUSINESS_ATTR_PREVIEW', { preView: value ? [{ id: improves.TROOPS, compound: 2, value }] : [] });
    }
  },
};
