/*
 * Brings the blows of a skill to their targets, in a way chosen by fireType. Some types strike at
 * once, others first send an animation from the attacker and strike when its time is up. shoot
 * places and turns that animation, travel moves it and calls back on arrival. From there the hit
 * goes on either through attactFireFun of the attack or through strike, which calls attactHit
 * directly.
 */
import { Global, type Magic, Utils } from '../../core';
import { Ease, Tween } from '../../engine';
import type { CombatHitNet } from '../../net';
import type { Role } from '../../ui';
import type { Attack } from './Attack';
import { BattleManager } from './BattleManager';
import { addMagicToMap, addMagicToUI, FRONT, release } from './effects';
import { GameUnitManager } from './GameUnitManager';
import { attactHit } from './hits';
import { FireType } from './looks';
import { wait } from './pace';
import type { Place } from './positions';

const FLIGHT = 200;

/** What each target gets, by the type of the skill; the others are struck all at once. */
const eachTarget: Record<number, (attack: Attack, target: Role, index: number) => void> = {
  4: attackFire4Fun,
  8: attactFire8Fun,
  // launch and chest are constants set further down, so they can be used only inside a function
  // that runs later, as here.
  13: (attack, target, index) => attactFire13Fun(attack, target, index, launch(attack), chest(target)),
  15: (attack, target, index) => {
    const fly = shoot(attack, launch(attack), aim(attack, target), -attack.unit.side);
    travel(fly, aim(attack, target), FLIGHT, () => attactFire15Fun(attack, target, index, fly));
  },
  17: attactFire8Fun,
};

/** The blows of a skill reach their targets, each in its own way; and its end is set. */
export function attactFire(attack: Attack): void {
  const { fireType } = attack.conf;
  const { hitIndex, use } = attack;
  if (fireType === FireType.PHANTOM || fireType === FireType.SHAPES)
    attack.attactFireFun(attack.target(hitIndex), 0, null, use.hitList[hitIndex]);
  else if (fireType in eachTarget)
    use.hitList.forEach((_, i) => {
      // A missing target is passed over, but i still counts its hit, so the others keep their own
      // entries of hitList.
      const target = attack.target(i);
      if (target) eachTarget[fireType](attack, target, i);
    });
  else if (fireType === 12) attactFire12Fun(attack);
  else attactFireCommonFun(attack);
  // Called as soon as the blows are sent off, without waiting for those in flight.
  attack.attactEndDelay();
}

export function attactFireCommonFun(attack: Attack): void {
  attack.use.hitList.forEach((_, i) => attack.attactFireFun(attack.target(i), i));
}

/** Whoever is lifted above the field is out of its reach. */
export function attactFire12Fun(attack: Attack): void {
  attack.use.hitList.forEach(({ pos }, i) => attack.attactFireFun(GameUnitManager.find(pos) as Role | undefined, i));
}

/**
 * A third of the height above the feet and 10 more: at y 500 and height 150 this is 440.
 */
const launch = ({ unit: { x, y, height } }: Attack): Place => ({ x, y: y - height / 3 - 10 });
const chest = ({ x, y, height }: Role): Place => ({ x, y: y - height / 3 - 10 });
/**
 * Stops short of the target by a third of the attacker's width: for side 1, width 90 and a target
 * at x 400 it is 370, for side -1 it is 430.
 */
const aim = ({ unit }: Attack, target: Role): Place => {
  const { x, y } = chest(target);
  return { x: x - (unit.side * unit.width) / 3, y };
};

/** Places what flies, turned towards its aim. */
function shoot(attack: Attack, from: Place, to: Place, scaleX: number): Magic | null {
  const { side } = attack.unit;
  const name = attack.look(3);
  const playing = { scaleX, loop: true };
  const fly = BattleManager.isMovieMode
    ? addMagicToUI(name, from.x, from.y, 2, playing)
    : addMagicToMap(name, from.x, from.y, FRONT, playing);
  // Has to follow the placing, which sets the rotation to 0. As scaleX changes its sign with the
  // side, the angle is taken from the other end for side -1.
  if (fly) fly.rotation = side > 0 ? Utils.getAngle(from.x, from.y, to.x, to.y) : Utils.getAngle(to.x, to.y, from.x, from.y);
  return fly;
}

/** What arrives arrives in time, also where nothing is to be seen of it. */
function travel(fly: Magic | null, { x, y }: Place, ms: number, arrived: () => void): void {
  if (fly) Tween.to(fly, { x, y }, ms / Global.playSpeed);
  wait(ms, arrived);
}

export function attactFire8Fun(attack: Attack, target: Role, index: number): void {
  const to = aim(attack, target);
  const fly = shoot(attack, launch(attack), to, -attack.unit.side);
  travel(fly, to, FLIGHT, () => attack.attactFireFun(target, index, fly));
}

/** One after another, one for each stroke. */
export function attackFire4Fun(attack: Attack, target: Role, index: number): void {
  const { unit } = attack;
  const { x, y } = launch(attack);
  const from = { x: x + unit.side * unit.width, y };
  const strokes = attack.strokes();
  const send = (i: number) => {
    // Asked anew for each shot, so a target that has moved meanwhile is aimed at where it now
    // stands.
    const to = chest(target);
    const fly = shoot(attack, from, to, unit.side);
    // Only the first shot brings the hit, and with it all the strokes; the later ones are for show
    // and go away on arrival.
    travel(fly, to, 150, () => (i === 0 ? attack.attactFireFun(target, index, fly) : release(fly)));
  };
  send(0);
  for (let i = 1; i < strokes.length; i++) wait(strokes[i].time - strokes[i - 1].time, () => send(i));
}

/** A beam that stands for a moment. */
export function attactFire13Fun(attack: Attack, target: Role, index: number, from: Place, to: Place): void {
  const beam = shoot(attack, from, to, -attack.unit.side);
  // The blow does not wait for the beam, which is released later.
  strike(attack, target, attack.use.hitList[index], index);
  wait(500, () => release(beam));
}

/** It comes back to who sent it. */
export function attactFire15Fun(attack: Attack, target: Role, index: number, fly: Magic | null): void {
  // Struck before the check for fly, so the hit counts even when there is no animation to send
  // back.
  strike(attack, target, attack.use.hitList[index], index);
  if (!fly) return;
  // The place is read again, so it returns to where the attacker stands by now.
  const { x, y } = launch(attack);
  Tween.to(fly, { x, y }, 300 / Global.playSpeed, Ease.cubicIn);
  wait(300, () => release(fly));
}

function strike({ conf, use }: Attack, target: Role, hit: CombatHitNet, index: number): void {
  // "0,150,300" becomes [0, 150, 300]. Without the check an empty text would become [0] instead of
  // no times.
  const times = conf.attackPart ? conf.attackPart.split(',').map(Number) : [];
  attactHit(target, hit, { conf, use, effects: conf.hitEffect, times, index });
}

// Done on loading, so that callers can reach these by way of BattleManager without importing this
// module's functions.
Object.assign(BattleManager, { attactFire, attactFireCommonFun, attactFire12Fun });
Object.assign(BattleManager, { attactFire8Fun, attackFire4Fun, attactFire13Fun, attactFire15Fun });
