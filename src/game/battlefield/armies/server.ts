/*
 * Runs the armies that a player sends against the next enemy point. setOut checks the order, takes
 * the supplies and adds a line; advance then carries each line by the clock through march, clash,
 * settling and removal. The whole fight is reckoned on arrival, while lineRecord reveals the
 * losses blow by blow and holds back the result. Lines, recovery times, weakened defenders and
 * unseen spoils share the session's Armies state, and Watching decides whether the client hears of
 * changes. Goods reach the bag through hand, after the player has had a chance to see them.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, give, records, summed } from '../../../../server/bag';
import { type Battle, type Fight, type Fighter, fight, type Side } from '../../../../server/battle';
import { now } from '../../../../server/clock';
import { heroRecord, Roster } from '../../../../server/roster';
import { heroFighter, ofPower, powerOfSide, wounded } from '../../../../server/sides';
import { heroOf, soldiers, troops } from '../../../../server/world';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { armiesOf, woundAt } from '../../city/army/server';
import { lentOf, sidesOf, teamsOf } from '../../lineup/server';
import { campBefore, conquer, fieldOf, foesAt, SUPPLIES, targetOf, tellField } from '../chapters/server';
import { write } from '../log/server';
import { spoilsOf } from '../points/server';
import { Result } from '../result';
import { mayCome, type Point, pointOf, shunnedAt } from '../strongholds/server';
import { hiredHeroes } from '../support/server';

// Armies that the player sends out: they march, clash with the enemy, and bring home what they have won.

const BATTLE = CombatDefine.COMBAT_TYPE66;
/**
 * Milliseconds, for session.every; the durations below are in seconds, like now().
 */
const SECOND = 1000;
/** Seconds of a march; half as long where nobody can resist. */
const MARCH = 10;
/** When after the arrival each blow falls, and how much of the losses it brings. */
const blows = [
  [1, 0.35],
  [3, 0.7],
  [5, 1],
] as const;
/**
 * Counted from the arrival, and later than the last blow, so that the result never shows before
 * the full losses. Sent at 100 with a march of 10, an army arrives at 110, takes the last blow at
 * 115 and is decided at 116.
 */
const DECIDED = 6;
/**
 * Also from the arrival: the result stays in sight for two seconds before the line is removed.
 */
const GONE = 8;
/** Seconds that an army needs to go home. */
const RETREAT = 3;

/**
 * How many times the enemy's power makes a point easy: 9000 against 3000 is just enough. It
 * shortens the march, but the fight is still reckoned in full.
 */
const CRUSHING = 3;
/** Seconds that a beaten army needs to recover, and ingots for which it does at once. */
const RECOVERY = 180;
const HEALING = 30;
/**
 * Share of the soldiers who are wounded when the heroes lose their whole life.
 */
const WOUNDED = 0.3;

/** An army on its way. */
interface Line {
  /**
   * Barracks of the army. It also identifies the line, since setOut refuses a second one from the
   * same barracks.
   */
  product: number;
  point: number;
  /**
   * Moment of departure in seconds; the later stages are derived from it and from march.
   */
  sent: number;
  march: number;
  body: string;
  name: string;
  /**
   * As many as set out; the wounded are reckoned from this number.
   */
  soldiers: number;
  /**
   * Reckoned at departure, with the strength of the soldiers already in it. clash doesn't look at
   * the line-up again.
   */
  side: Side;
  /**
   * NONE until the clash or the retreat. It is known here up to six seconds before the client is
   * told.
   */
  result: number;
  /** Life of both sides: the whole, what was lost before, and what this fight has cost. */
  own: [most: number, before: number, lost: number];
  foe: [most: number, before: number, lost: number];
  /**
   * Keeps settle from running twice, and the line from being removed before its spoils are noted.
   */
  isSettled: boolean;
  /** When it has turned back; 0 for never. */
  turned: number;
}

/**
 * Outcome of one decided fight. A defeat is noted too, with no items, so that the player learns of
 * it.
 */
interface Spoils {
  point: number;
  body: string;
  won: boolean;
  items: Pieces;
}

class Armies {
  static readonly kept = 'battlefieldArmies';
  lines: Line[] = [];
  /** Until when the beaten recover, by barracks. */
  hurt = new Map<number, number>();
  /** The defenders of the next point are as earlier attacks have left them: their life by their places. */
  defenders = new Map<number, number>();
  /** What the player has not yet seen. */
  spoils: Spoils[] = [];
}

/** Whether he looks at the battlefield, and what he was told of the armies. */
class Watching {
  isOpen = false;
  /**
   * The last records sent, as JSON. Emptying it forces the next tellLines to send, even when no
   * army is out, since an empty list reads [].
   */
  told = '';
}

// The four armies are those of the city's barracks.

function armies(session: Session) {
  const built = armiesOf(session);
  // One entry for each kind of troop, in a fixed order. A barracks that armiesOf doesn't list
  // appears at level 1 with no soldiers.
  return troops.map(({ building }) => {
    const first = soldiers.findIndex(soldier => soldier.building === building);
    const { body, name } = soldiers[first];
    return built.find(({ product }) => product === building) ?? { id: first + 1, product: building, body, name, lv: 1, num: 0 };
  });
}

/**
 * Seconds left. Hurt until 500, an army has 120 left at 380; later than 500, or without an entry,
 * it is 0.
 */
const recoveryOf = (session: Session, product: number) => Math.max((session.state(Armies).hurt.get(product) ?? 0) - now(), 0);

/**
 * Also true on the way home and after the fight, until advance removes the line.
 */
const isAway = (session: Session, product: number) => session.state(Armies).lines.some(line => line.product === product);

/** Each kind is strong against one other: bowmen shoot down spearmen, and so on round. */
const strongAgainst: Record<number, number> = { 14: 17, 15: 14, 16: 15, 17: 16 };

function ownSide(session: Session): Side {
  // Hired heroes take the place of the player's own. If the second number lent belongs to a hired
  // hero, he stands at place 2 and the own hero there is left out; a number that no hired hero has
  // changes nothing.
  const [side] = sidesOf(session, BATTLE);
  const hired = hiredHeroes(session);
  const lent = lentOf(session, BATTLE).flatMap((number, i): Fighter[] => {
    const hero = hired.find(({ index }) => index === number);
    return hero ? [heroFighter(heroOf(hero.id), i + 1, hero.lv, hero.star)] : [];
  });
  const places = lent.map(({ pos }) => pos);
  return { ...side, fighters: [...side.fighters.filter(({ pos }) => !places.includes(pos)), ...lent] };
}

/** With more soldiers, and of the right kind, the heroes achieve more. */
function strengthOf(product: number, count: number, { soldier, count: foes }: Point): number {
  // Equal numbers give 1, twice as many or more 1.15, and very few come close to 0.85. 300 against
  // 200 make 1.075, and with the stronger kind about 1.24.
  const size = 0.85 + 0.15 * Math.min(count / foes, 2);
  if (strongAgainst[product] === soldier.building) return size * 1.15;
  return strongAgainst[soldier.building] === product ? size * 0.87 : size;
}

/**
 * Measured against the defenders at full strength, whatever earlier attacks have cost them.
 */
const isCrushing = (session: Session, point: Point) =>
  powerOfSide(ownSide(session)) >= CRUSHING * powerOfSide(foesAt(session, point));

const marchTo = (session: Session, point: Point) => (isCrushing(session, point) ? MARCH / 2 : MARCH);

const shunText = (point: Point) => ['不能上阵{1}', campNames[shunnedAt(point)]].join(SEPARATOR);
const campNames: Record<number, string> = { 1: '吴国', 3: '魏国', 4: '群雄' };
/**
 * In the form that the client's findLimit reads, the kind before the camp: a point that shuns camp
 * 3 gives [2, 3], one that shuns nobody an empty list.
 */
const limitOf = (point: Point) => (shunnedAt(point) ? [NO_CAMP, shunnedAt(point)] : []);
const NO_CAMP = 2;

function tellArmies(session: Session, point: Point): void {
  const roster = session.state(Roster);
  const lent = lentOf(session, BATTLE);
  const hired = hiredHeroes(session);
  const own = teamsOf(session, BATTLE)[0];
  // Built like ownSide: a hired hero goes before the own one at the same place. Places with
  // neither drop out of the list that is sent.
  const team = Array.from({ length: Math.max(own.length, lent.length) }, (_, i) => {
    const hero = roster.get(own[i]);
    return hired.find(({ index }) => index === lent[i]) ?? (hero && heroRecord(session, hero));
  });
  session.push('GC_GARDEN_BATTLE_POS_DEATIL', {
    atkArmy: armies(session).map(({ id, product, body, name, lv, num }) => ({
      army: { id, product, body, name, lv, num },
      status: Number(isAway(session, product)),
      cdTime: recoveryOf(session, product),
    })),
    defenceList: team.flatMap(hero => hero ?? []),
    fightTime: marchTo(session, point) + DECIDED,
    cdPrice: HEALING,
    isKill: Number(isCrushing(session, point)),
    teamLimit: limitOf(point),
  });
}

/**
 * The client's own checks are not relied on, so each condition is tested again. Payment comes
 * after the refusals, so that an army that may not go costs nothing.
 */
function setOut(session: Session, param: string): void {
  const [, id, product] = param.split('|').map(Number);
  const point = pointOf(id);
  const army = armies(session).find(army => army.product === product);
  if (!point || !army || isAway(session, product) || recoveryOf(session, product) > 0) return;
  // Just the next point can be attacked; one already taken, or further on, is refused.
  if (point !== targetOf(session)) {
    announce(session, '此处已无敌军');
    return;
  }
  const side = ownSide(session);
  if (army.num < 1 || side.fighters.length === 0) return;
  if (!side.fighters.every(fighter => mayCome(point, fighter.id))) {
    announce(session, shunText(point));
    return;
  }
  if (!charge(session, [[SUPPLIES, 1]])) return;
  // Number and kind of the soldiers are turned into power here, so the fight itself needs to know
  // nothing of them.
  const strong = ofPower(side, powerOfSide(side) * strengthOf(product, army.num, point));
  const most = strong.fighters.reduce((sum, { hp }) => sum + hp, 0);
  session.state(Armies).lines.push({
    product,
    point: id,
    sent: now(),
    march: marchTo(session, point),
    body: army.body,
    name: army.name,
    soldiers: army.num,
    side: strong,
    result: Result.NONE,
    own: [most, 0, 0],
    foe: defenceOf(session, point),
    isSettled: false,
    turned: 0,
  });
  // Tells of the new line at once rather than at the next tick.
  advance(session);
}

// The fight.

const lifeOf = (fighters: readonly Fighter[]) => fighters.reduce((sum, { hp, hpNow = hp }) => sum + hpNow, 0);

/** Those who still stand. */
function defendersOf(session: Session, point: Point): Side {
  const { defenders } = session.state(Armies);
  // A share of life for each place: 0.25 means a quarter left, and a place not yet noted counts as
  // whole.
  return wounded(foesAt(session, point), ({ pos }) => defenders.get(pos) ?? 1);
}

function defenceOf(session: Session, point: Point): Line['foe'] {
  const most = foesAt(session, point).fighters.reduce((sum, { hp }) => sum + hp, 0);
  // With 10000 in all and 6000 left, this gives 10000, 4000, 0.
  return [most, most - lifeOf(defendersOf(session, point).fighters), 0];
}

function turnBack(line: Line): void {
  // Both belong together: the result makes advance settle the line, and the time tells when it is
  // home.
  line.result = Result.HOME;
  line.turned = now();
}

function clash(session: Session, line: Line): void {
  const point = pointOf(line.point)!;
  const foes = defendersOf(session, point);
  // Another army may have taken the point during the march. Then there is no fight, and settle
  // returns the supplies.
  if (point !== targetOf(session) || foes.fighters.length === 0) {
    turnBack(line);
    return;
  }
  const battle = fight(line.side, foes, Date.now());
  // Must be read before the loop below, which overwrites the shares it is reckoned from.
  const [most, before] = defenceOf(session, point);
  const { defenders } = session.state(Armies);
  for (const { pos, hp } of foes.fighters) {
    // Whoever is missing among the survivors gets 0. With 500 of 2000 left the share is 0.25, and
    // the next attack starts from there.
    const left = battle.leftFoes.find(fighter => fighter.pos === pos);
    defenders.set(pos, (left?.hpNow ?? 0) / hp);
  }
  line.result = battle.won ? Result.WON : Result.LOST;
  line.own = [line.own[0], 0, line.own[0] - lifeOf(battle.left)];
  // Of 10000, with 4000 lost before and 1500 left now, this fight has cost 4500.
  line.foe = [most, before, most - before - lifeOf(battle.leftFoes)];
  // Reads line.own, so it has to come after the losses are entered.
  suffer(session, line, battle);
  write(session, point, battle);
}

function suffer(session: Session, { product, soldiers, own: [most, , lost] }: Line, { won }: Battle): void {
  // Winners have wounded too. If 200 soldiers set out and half the life is lost, 200 * 0.3 * 0.5
  // makes 30.
  woundAt(session, product, Math.round((soldiers * WOUNDED * lost) / most));
  if (!won) session.state(Armies).hurt.set(product, now() + RECOVERY);
}

/** The fight is decided. */
function settle(session: Session, line: Line): void {
  const state = session.state(Armies);
  line.isSettled = true;
  if (line.result === Result.HOME) {
    // Returns what setOut took, since no fight came of it.
    give(session, [[SUPPLIES, 1]]);
    return;
  }
  const point = pointOf(line.point)!;
  const won = line.result === Result.WON;
  state.spoils.push({ point: line.point, body: line.body, won, items: won ? spoilsOf(point) : [] });
  if (!won) return;
  // The shares go by place and would otherwise weaken the defenders of the next point.
  state.defenders.clear();
  conquer(session);
}

/**
 * Negative during the march: sent at 100 with a march of 10, it is -6 at 104.
 */
const arrivedFor = ({ sent, march }: Line) => now() - sent - march;

const isGone = (line: Line) => line.isSettled && (line.turned > 0 ? now() - line.turned >= RETREAT : arrivedFor(line) >= GONE);

/** Lets everything happen that is due, and tells whoever looks at it. */
function advance(session: Session): void {
  const state = session.state(Armies);
  if (state.lines.length === 0) return;
  for (const line of state.lines) {
    // The clash may set a result that the next condition settles in the same pass, as when the
    // army turns back or when much time has gone by since the last tick.
    if (line.result === Result.NONE && arrivedFor(line) >= 0) clash(session, line);
    if (!line.isSettled && line.result !== Result.NONE && (line.result === Result.HOME || arrivedFor(line) >= DECIDED))
      settle(session, line);
  }
  // Told before the removal, so that the client still hears of the last change in a line.
  if (session.state(Watching).isOpen) tellLines(session);
  const gone = state.lines.filter(isGone);
  if (gone.length === 0) return;
  state.lines = state.lines.filter(line => !gone.includes(line));
  // Whoever isn't looking finds the spoils when he opens the battlefield.
  if (!session.state(Watching).isOpen) return;
  // A victory has moved the front, so the field is sent again, and the lines after it even if they
  // are unchanged.
  if (gone.some(({ result }) => result === Result.WON)) {
    tellField(session);
    session.state(Watching).told = '';
    tellLines(session);
  }
  tellSpoils(session);
}

function lineRecord(line: Line) {
  const point = pointOf(line.point)!;
  const { col, row } = campBefore(point);
  // After a retreat the time stands still at the moment of turning. Sent at 100 with a march of 10
  // and turned at 104, it stays at -6, and ts at 6.
  const passed = line.turned > 0 ? line.turned - line.sent - line.march : arrivedFor(line);
  // Share of the last blow that has fallen: 0.7 four seconds after the arrival, 0 before the
  // first.
  const share = blows.findLast(([time]) => passed >= time)?.[1] ?? 0;
  // With 4000 lost before and 4500 in this fight, a share of 0.7 shows 7150.
  const lostBy = ([, before, lost]: Line['own']) => Math.round(before + lost * share);
  const isDecided = line.result === Result.HOME || passed >= DECIDED;
  return {
    id: line.product,
    ts: Math.max(-passed, 0),
    totalTs: line.march,
    initPosX: col,
    initPosY: row,
    posX: point.cell.col,
    posY: point.cell.row,
    body: line.body,
    name: line.name,
    result: isDecided ? line.result : Result.NONE,
    defBody: point.soldier.body,
    aMaxHp: line.own[0],
    dMaxHp: line.foe[0],
    aDelHp: lostBy(line.own),
    dDelHp: lostBy(line.foe),
  };
}

/** When something has happened: in between the client lets them march by itself. */
function tellLines(session: Session): void {
  const { chapter } = fieldOf(session);
  const here = session.state(Armies).lines.filter(({ point }) => pointOf(point)!.chapter === chapter);
  const fightLine = here.map(lineRecord);
  const watching = session.state(Watching);
  // The time left would differ at each tick, so just the arrival counts here. A march is thus sent
  // at its start and at its end, and not every second between.
  const told = JSON.stringify(fightLine.map(({ ts, ...line }) => ({ ...line, isThere: ts === 0 })));
  if (told === watching.told) return;
  watching.told = told;
  session.push('GC_GARDEN_BATTLE_FIGHT_LINE', { fightLine });
}

/** Tells the whole state, with the armies that are on their way. */
export function tellAll(session: Session): void {
  tellField(session);
  session.state(Watching).told = '';
  tellLines(session);
}

// What they bring.

const spoilRecord = ({ point, body, items }: Spoils) => ({ id: point, body, name: pointOf(point)!.name, item: records(items) });

/** One result is handed over at once. Of several the player sees the list first. */
function tellSpoils(session: Session): void {
  const { spoils } = session.state(Armies);
  // Several results stay in the state until the client asks for the goods, which it does when the
  // list is hidden.
  if (spoils.length > 1) session.push('GC_GARDEN_BATTLE_REWARD_BAG_QUERY', { list: spoils.map(spoilRecord) });
  else hand(session);
}

/**
 * Sent in the place of a result when one record sums up several victories.
 */
const GATHERED = 0;

function hand(session: Session): void {
  const state = session.state(Armies);
  const { spoils } = state;
  const won = spoils.filter(({ won }) => won);
  // Emptied before anything is given, so that a second request finds nothing to hand over.
  state.spoils = [];
  const items = summed(won.flatMap(({ items }) => items));
  give(session, items);
  const [first] = won;
  // Several victories become one record, under the name of the first. Defeats are reported only if
  // there was no victory, and without results nothing is sent.
  if (won.length > 1)
    session.push('GC_GARDEN_BATTLE_REWARD_BAG_GET', { isWin: GATHERED, list: [spoilRecord({ ...first, items })] });
  else if (first) session.push('GC_GARDEN_BATTLE_REWARD_BAG_GET', { isWin: Result.WON, list: [spoilRecord(first)] });
  else if (spoils.length > 0)
    session.push('GC_GARDEN_BATTLE_REWARD_BAG_GET', { isWin: Result.LOST, list: spoils.map(spoilRecord) });
}

const siege: Fight = {
  foes(session, param) {
    const point = pointOf(Number(param.split('|')[1]));
    return point ? [foesAt(session, point)] : [];
  },
  editor(session, param) {
    const point = pointOf(Number(param.split('|')[1]));
    // The editor needs them before it learns who stands where.
    session.push('GC_COMBAT_POS_HELP_LIST', { combatType: BATTLE, heros: hiredHeroes(session), isFirst: 1 });
    const limit = point ? limitOf(point) : [];
    // The sentence is built only where a limit exists, since shunText needs a camp to name.
    return { isAttack: 0, isQuick: -1, teamLimit: limit, combatDesc: point && limit.length > 0 ? shunText(point) : '' };
  },
  sent: setOut,
  ended: () => null,
};
export const fights: Feature['fights'] = { [BATTLE]: siege };

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // The stages go by the clock and not by counted ticks, so a late tick catches up.
    session.every(SECOND, () => advance(session));
  },

  CG_GARDEN_BATTLE_OPEN(session) {
    const watching = session.state(Watching);
    watching.isOpen = true;
    // Whoever opens the screen knows nothing yet. advance returns early when no army is out, so
    // tellLines follows to send even an empty list; if advance has already told, it stays silent.
    watching.told = '';
    advance(session);
    tellLines(session);
    tellSpoils(session);
  },

  // The armies march on; they are just no longer reported.
  CG_GARDEN_BATTLE_CLOSE: session => void (session.state(Watching).isOpen = false),

  CG_GARDEN_BATTLE_POS_DEATIL(session, { id }) {
    const point = pointOf(id);
    if (point) tellArmies(session, point);
  },

  CG_GARDEN_BATTLE_POS_HUIFU(session, { id, product }) {
    const point = pointOf(id);
    // The recovery is tested before the payment, so a tap that comes after its end costs nothing.
    if (recoveryOf(session, product) > 0 && charge(session, [[ItemDefine.ITEM_ZUANSHI, HEALING]]))
      session.state(Armies).hurt.delete(product);
    if (point) tellArmies(session, point);
  },

  CG_GARDEN_BATTLE_FIGHT_LINE_DEL(session, { product }) {
    const line = session.state(Armies).lines.find(line => line.product === product);
    if (!line) return;
    // Recall works until the clash. The advance below then settles the line in the same request,
    // which returns the supplies at once.
    if (line.result === Result.NONE) turnBack(line);
    else announce(session, '两军已经交锋，无法撤回');
    advance(session);
  },

  CG_GARDEN_BATTLE_REWARD_BAG_GET: hand,
};
