/*
 * Plays out a battle between two line-ups in memory and records it as frames for the client. The
 * constructor turns fighters into units with raised strength, and `fight` then runs the rounds:
 * heroes act in order of speed, then the beasts. Each blow changes the units first and is written
 * into a frame afterwards, so frames carry the values that hold after it. All chance comes from
 * one seeded sequence, so the same sides, seed and number of rounds give the same battle; adding,
 * dropping or reordering a draw changes all that follow.
 */
import { attributes } from '../src/core/ids/attributes';
import { attrList } from './attributes';
import type { Battle, Fighter, Side } from './battle';
import { bufferConfs, PET_SKILL, skillConfs, WEAPON_SKILL } from './battleLooks';
import { formationOf } from './formation';
import { attackShare, type Buff, buffs, type Skill, skillLevel, skills } from './world';

/** The energy with which a hero uses his skill, and a divine beast strikes. */
const FULL = 100;
/** The flag of a critical hit. */
const CRITICAL = 2;
/** What happens to a buff, as messages tell it. */
const PUT_ON = 1;
const WORKS = 2;
const ENDS = 3;
/** The last place of the front row. */
const FRONT_END = 2;
/** The troop type that rides past the front row. */
const CAVALRY = 3;
const { HP_COMBAT } = attributes;

/**
 * A fighter's copy for one battle: `atk` and `hp` already hold what the line-up gives, and the
 * fighter handed in stays as it was.
 */
interface Unit extends Fighter {
  side: number;
  /** 1 to 6 attack, 7 to 12 defend. */
  place: number;
  /**
   * Hit points at this moment, from 0 to `hp`; at 0 he has fallen.
   */
  now: number;
  mp: number;
  /**
   * Hit points he has taken from others, counted by real loss and not by the force of the blow.
   */
  hurt: number;
  beHurt: number;
  /**
   * One at a time; `left` counts his own turns, not rounds.
   */
  buff: (Buff & { left: number }) | null;
  /** For heroes who revive once: `ready` until they fall, `due` until they rise, then null. */
  revival: 'ready' | 'due' | null;
}

/**
 * Throws on an unknown number, so a wrong entry in a table stops the battle instead of passing on
 * undefined.
 */
const byId = <T extends { id: number }>(rows: readonly T[], id: number): T => {
  const row = rows.find(row => row.id === id);
  if (!row) throw new Error(`There is no number ${id}`);
  return row;
};
const skillOf = ({ skill }: Fighter): Skill => byId(skills, skill);
const REVIVAL = buffs.find(({ effect }) => effect === 'revive')!;
/**
 * Rates are in hundredths of a percent: 1000 at a rate of 700 becomes 1070.
 */
const raised = (value: number, rate: number) => Math.round(value * (1 + rate / 10_000));
const isUp = ({ now }: Unit) => now > 0;

/** A battle while it is fought. */
export class Fray {
  /**
   * Attackers first, then defenders, each side in the order of its fighters. `left` pairs units
   * with fighters by index, so this list must not be sorted or thinned out.
   */
  private readonly units: Unit[];
  private readonly frames: Battle['frames'] = [];
  /**
   * By side, from 0 to `FULL`.
   */
  private readonly petEnergy = [0, 0];
  private readonly petDeeds = [{ hurt: 0 }, { hurt: 0 }];
  private round = 0;
  private state: number;

  constructor(
    private readonly sides: [Side, Side],
    private readonly seed: number,
  ) {
    // Brings any whole seed into 1 to 2147483646: 0 becomes 1, and -5 becomes 6. The state must
    // not be 0, since multiplying would keep it there for good.
    this.state = (Math.abs(Math.trunc(seed)) % 2147483646) + 1;
    this.units = sides.flatMap(({ fighters }, side) => {
      // Missing rates count as 0. Hit points left from an earlier battle rise by the same rate as
      // the full ones, so the wounded keep their share: at a rate of 700, 500 of 1000 become 535
      // of 1070.
      const { ATK_RATE = 0, HP_RATE = 0 } = formationOf(fighters);
      return fighters.map(fighter => ({
        ...fighter,
        atk: raised(fighter.atk, ATK_RATE),
        hp: raised(fighter.hp, HP_RATE),
        now: raised(fighter.hpNow ?? fighter.hp, HP_RATE),
        mp: fighter.mpNow ?? FULL / 2,
        side,
        place: fighter.pos + 6 * side,
        hurt: 0,
        beHurt: 0,
        buff: null,
        revival: skillOf(fighter).buff === REVIVAL.id ? 'ready' : null,
      }));
    });
  }

  fight(rounds: number): Battle {
    // Taken before the first round, because it copies the hit points and energy with which the
    // units start.
    const begin = this.begin();
    while (!this.isOver() && this.round < rounds) {
      this.round++;
      // Each speed is drawn once before sorting; drawing inside the comparison would give
      // contradictory answers. The fallen stay in the order, since one who is due to revive needs
      // his turn for it.
      const order = this.units.map(unit => ({ unit, speed: unit.speed * this.random(0.8, 1.2) }));
      for (const { unit } of order.sort((a, b) => b.speed - a.speed)) if (!this.isOver()) this.turn(unit);
      for (const side of [0, 1]) if (!this.isOver()) this.petTurn(side);
    }
    const [attacker, defender] = this.sides;
    // The attacker wins only if no defender stands; when the rounds run out first, he has lost.
    return {
      won: !this.stands(1),
      begin,
      frames: this.frames,
      results: [...this.units.map(unit => this.result(unit)), ...this.petResults()],
      left: this.left(0),
      leftFoes: this.left(1),
      roles: [attacker.role, defender.role],
      replay: [attacker, defender, this.seed, rounds],
    };
  }

  /**
   * The survivors as fighters for a further battle. Hit points are scaled back to the unraised
   * measure, or the next line-up would raise them twice: 535 of 1070 become 500 of 1000. Rounding
   * up leaves a survivor at least 1.
   */
  private left(side: number): Fighter[] {
    const units = this.units.filter(unit => unit.side === side);
    return this.sides[side].fighters.flatMap((fighter, i) => {
      const { now, hp, mp } = units[i];
      // Without what this line-up gave him.
      return now > 0 ? { ...fighter, hpNow: Math.ceil((now / hp) * fighter.hp), mpNow: mp } : [];
    });
  }

  private random(from: number, to: number): number {
    // The product stays below 2^53, so the remainder is exact.
    this.state = (this.state * 48271) % 2147483647;
    return from + (this.state / 2147483647) * (to - from);
  }

  private of(side: number): Unit[] {
    return this.units.filter(unit => unit.side === side && isUp(unit));
  }

  private stands(side: number): boolean {
    // One who waits to revive still holds his side, otherwise the battle would end before he
    // rises.
    return this.units.some(unit => unit.side === side && (isUp(unit) || unit.revival === 'due'));
  }

  private isOver(): boolean {
    return !this.stands(0) || !this.stands(1);
  }

  private turn(unit: Unit): void {
    // Rising takes the whole turn. If he falls before his turn in a round, he rises in that same
    // round, otherwise in the next.
    if (unit.revival === 'due') this.revive(unit);
    else if (isUp(unit) && !this.suffer(unit)) this.strike(unit);
  }

  private revive(unit: Unit): void {
    // Null, not `ready`: his next fall is final.
    unit.revival = null;
    unit.now = Math.round(unit.hp * 0.3);
    unit.mp = 0;
    this.tellBuff(unit, { op: ENDS, bufferID: REVIVAL.id, cnt: 1 });
  }

  /** A buff works when its bearer's turn comes. Returns whether he misses it. */
  private suffer(unit: Unit): boolean {
    const { buff } = unit;
    if (!buff) return false;
    // Stops at 1 hit point, so a buff cannot fell its bearer, and falls need handling only after
    // blows. With 1000 at most, a loss of 5 percent takes 50, but from one who has 30 left it
    // takes 29.
    const loss = Math.min(Math.round((unit.hp * buff.loss) / 100), unit.now - 1);
    const events: object[] = [];
    if (loss > 0) {
      unit.now -= loss;
      unit.beHurt += loss;
      events.push({ op: WORKS, bufferID: buff.id, attrs: [{ key: HP_COMBAT[0], value: -loss }] });
    }
    // Counted down after it has worked, so the last turn still brings the loss and, if the buff
    // stops him, the miss.
    if (--buff.left === 0) {
      unit.buff = null;
      events.push({ op: ENDS, bufferID: buff.id, cnt: 1 });
    }
    if (events.length > 0) this.tellBuff(unit, ...events);
    return buff.stops;
  }

  private tellBuff(unit: Unit, ...events: object[]): void {
    // All events get the same final values, so the unit must be changed before this is called.
    const list = events.map(event => ({ ...event, hpNow: unit.now, mpNow: unit.mp }));
    this.frames.push({ round: this.round, bufferList: [{ pos: unit.place, list }] });
  }

  private strike(unit: Unit): void {
    const skill = unit.mp >= FULL ? skillOf(unit) : null;
    // The last enemy may have fallen and be about to revive.
    if (this.of(1 - unit.side).length === 0) return;
    const targets = skill ? this.reached(unit, skill) : [this.nearest(unit)];
    // Starting at 50, a hero reaches 100 with one plain blow and uses his skill in the next turn,
    // which empties him. Blows he takes add 10 each.
    unit.mp = skill ? 0 : unit.mp + FULL / 2;
    const power = (skill ? attackShare(skill, skillLevel(unit.star)) : 100) / 100;
    const hitList = targets.map(target =>
      skill?.reach === 'friends' ? this.heal(unit, target, power) : this.hit(unit, target, power),
    );
    // Each strike or healing of a hero brings 10, so the beast is ready after ten of them.
    this.petEnergy[unit.side] = Math.min(this.petEnergy[unit.side] + 10, FULL);
    const skillID = skill?.id ?? unit.army;
    this.frames.push({
      round: this.round,
      skillList: [{ attackPos: unit.place, skillID, mpNow: unit.mp, hitList, petList: this.petList(unit.side) }],
      sayList: skill && unit.weapon ? [{ pos: unit.place, skillID: WEAPON_SKILL + unit.weapon.id }] : [],
    });
    this.leaveOn(targets, skill);
  }

  /** The enemy opposite; if there is none in that row, the first one. */
  private nearest(unit: Unit): Unit {
    const row = this.row(unit, unit.army === CAVALRY);
    // Odd and even places form the two columns: from place 3 the blow goes to place 1, or to 2 if
    // 1 has fallen. `row` is empty only without enemies up, which `strike` rules out beforehand.
    return row.find(({ pos }) => pos % 2 === unit.pos % 2) ?? row[0];
  }

  /** A row of the enemies; when it is empty, the other one. */
  private row(unit: Unit, isBack: boolean): Unit[] {
    const foes = this.of(1 - unit.side);
    // The comparison with `FRONT_END` comes first, and its result is compared with `isBack`:
    // places 1 and 2 are the front, the rest the back.
    const row = foes.filter(({ pos }) => pos > FRONT_END === isBack);
    return row.length > 0 ? row : foes;
  }

  private reached(unit: Unit, { reach }: Skill): Unit[] {
    if (reach === 'one') return [this.nearest(unit)];
    if (reach === 'friends') return this.of(unit.side);
    return reach === 'all' ? this.of(1 - unit.side) : this.row(unit, reach === 'back');
  }

  private heal(unit: Unit, target: Unit, power: number) {
    // Capped at what is missing, so nobody rises above his full hit points.
    const gain = Math.min(Math.round(unit.atk * power * this.random(0.9, 1.1)), target.hp - target.now);
    target.now += gain;
    return this.told(target, 0, gain);
  }

  private hit(unit: Unit, target: Unit, power: number) {
    const isCritical = this.random(0, 1) < 0.15;
    // Each troop type has the edge over the next: 1 over 2, 2 over 3, 3 over 4, and 4 over 1.
    const advantage = target.army === (unit.army % 4) + 1 ? 1.3 : 1;
    // Defence weakens a blow but never cancels it: attack 200 against defence 100 gives 120000 /
    // 300 = 400. With the edge that is 520, and 780 if critical, before the spread of a quarter
    // either way.
    const force = (3 * unit.atk * unit.atk) / (unit.atk + target.def);
    const damage = force * power * advantage * (isCritical ? 1.5 : 1) * this.random(0.75, 1.25);
    return this.wound(unit, target, damage, isCritical ? CRITICAL : 0);
  }

  private wound(striker: { hurt: number }, target: Unit, damage: number, flag: number) {
    // At least 1 and at most what the target has: a blow of 400 against 150 hit points counts as
    // 150 for both sides' sums.
    const loss = Math.min(Math.max(Math.round(damage), 1), target.now);
    target.now -= loss;
    target.mp = Math.min(target.mp + 10, FULL);
    target.beHurt += loss;
    striker.hurt += loss;
    return this.told(target, flag, -loss);
  }

  private told({ place, now, mp }: Unit, flag: number, change: number) {
    return { pos: place, flag, hpNow: now, mpNow: mp, attrs: change ? [{ key: HP_COMBAT[0], value: change }] : [] };
  }

  /** The buff that a hit puts on its target. One who falls may get the buff that revives him. */
  private leave(skill: Skill | null, target: Unit) {
    const put = (buff: Buff) => ({
      pos: target.place,
      list: [{ op: PUT_ON, bufferID: buff.id, cnt: 1, round: buff.turns, hpNow: target.now, mpNow: target.mp }],
    });
    if (!isUp(target)) {
      target.buff = null;
      if (target.revival !== 'ready') return [];
      target.revival = 'due';
      return [put(REVIVAL)];
    }
    // A buff already worn is neither replaced nor prolonged.
    if (!skill?.buff || skill.reach === 'friends' || target.buff) return [];
    const buff = byId(buffs, skill.buff);
    // A copy, because `left` counts down and the table serves all battles.
    target.buff = { ...buff, left: buff.turns };
    return [put(buff)];
  }

  private petTurn(side: number): void {
    const { pet } = this.sides[side];
    if (!pet || this.petEnergy[side] < FULL) return;
    this.petEnergy[side] = 0;
    const targets = this.of(1 - side);
    if (targets.length === 0) return;
    // A beast strikes all enemies who are up, without regard to defence or troop type and without
    // critical hits; the damage goes to its own tally.
    const hitList = targets.map(target => this.wound(this.petDeeds[side], target, pet.atk * this.random(0.8, 1.2), 0));
    this.frames.push({
      round: this.round,
      skillList: [{ attackPos: 13 + side, skillID: PET_SKILL, hitList, petList: this.petList(side) }],
    });
    this.leaveOn(targets, null);
  }

  /** In a frame of its own: the client shows the buffs of a frame before its blows. */
  private leaveOn(targets: readonly Unit[], skill: Skill | null): void {
    const bufferList = targets.flatMap(target => this.leave(skill, target));
    // Must run before the next `isOver`: here the fallen become `due`, without which their side
    // might already count as beaten.
    if (bufferList.length > 0) this.frames.push({ round: this.round, bufferList });
  }

  private petList(side: number) {
    // Beasts stand at 13 and 14, behind the twelve places of the heroes.
    return this.sides[side].pet ? [{ pos: 13 + side, mpNow: this.petEnergy[side] }] : [];
  }

  private begin(): Battle['begin'] {
    const weapons = this.units.flatMap(({ weapon }) => weapon ?? []);
    return {
      heros: this.units.map(unit => ({
        pos: unit.place,
        heroID: unit.id,
        icon: unit.icon,
        name: unit.name,
        body: unit.body,
        star: unit.star,
        lv: unit.lv,
        camp: unit.camp,
        job: unit.army,
        isBoss: Number(unit.isBoss ?? false),
        size: 10000,
        ...(unit.isBoss ? { width: 230, height: 350 } : { width: 165, height: 252 }),
        hpMax: unit.hp,
        hpNow: unit.now,
        mpNow: unit.mp,
        mpMax: FULL,
        shenBing: unit.weapon ? [{ shenBingID: unit.weapon.id }] : [],
      })),
      pets: this.sides.flatMap(({ pet }, side) =>
        pet ? { pos: 13 + side, camp: pet.camp, body: pet.body, head: pet.head, size: 10000 } : [],
      ),
      mapID: (Math.abs(this.seed) % 9) + 1,
      speed: 1,
      attrsAtk: [...attrList(formationOf(this.sides[0].fighters))],
      attrsDef: [...attrList(formationOf(this.sides[1].fighters))],
      skillList: skillConfs(this.units.map(skillOf), weapons),
      bufferList: bufferConfs,
      shenBing: weapons.map(({ id, name, body, head, rare }) => ({ shenBingID: id, name, body, head, rare })),
    };
  }

  private result(unit: Unit) {
    // Hit points are in the raised measure here, unlike in `left`.
    const { place: pos, hurt, beHurt, now: hp, id: heroID, body, name, icon: head, lv, camp, star } = unit;
    return { pos, hurt, hp, beHurt, bout: this.round, isDie: Number(!isUp(unit)), heroID, body, name, head, lv, camp, star };
  }

  private petResults() {
    return this.sides.flatMap(({ pet }, side) =>
      pet ? { pos: 13 + side, hurt: this.petDeeds[side].hurt, bout: this.round, head: pet.head, lv: pet.lv } : [],
    );
  }
}
