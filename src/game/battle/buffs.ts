/*
 * Carries out what a buff event tells about its bearer: the buff is put on, works or ends.
 * buffStart picks the step by event.op. A lasting effect either holds the unit, which is the
 * business of buffState, or merely hangs on it as an animation. When a buff ends, the buffs still
 * listed in the blood bar decide whether the unit is free again or is held anew.
 */
import { Action, Global } from '../../core';
import { ColourFilter } from '../../engine';
import type { CombatBufferConf, CombatBufferNet } from '../../net';
import { Role } from '../../ui';
import { BattleManager } from './BattleManager';
import { addMagicToMap, FRONT, release } from './effects';
import { attactHit } from './hits';

const PUT_ON = 1;
const WORKS = 2;
const ENDS = 3;

/** Where a lasting effect hangs on its bearer, if not at his feet. */
const places: Record<string, [pos: number, x: number, y: number]> = {
  jinmo: [Role.MAGIC_POS_TOP, 0, 0],
  baojiYinji: [Role.MAGIC_POS_BOTTOM, -25, 7],
  kongju: [Role.MAGIC_POS_BOTTOM, -5, -100],
};
/**
 * Apart from a revive, this effect is not hung on the unit, though its buff is listed and ended
 * like the others.
 */
const UNSEEN = 'beierlanlinghun';

export function buffStart(unit: Role, conf: CombatBufferConf | undefined, event: CombatBufferNet): void {
  if (!conf) return;
  if (event.op === PUT_ON) putOn(unit, conf, event);
  else if (event.op === WORKS) {
    buffFire(unit, conf.validateEffect);
    attactHit(unit, event, { isBuff: true });
  } else if (event.op === ENDS) end(unit, conf, event);
}

function putOn(unit: Role, conf: CombatBufferConf, event: CombatBufferNet): void {
  const { keepEffect } = conf;
  buffFire(unit, conf.hitEffect);
  attactHit(unit, event, { isBuff: true });
  unit.bloodBar?.addBuff(event, conf);
  if (conf.cmd === 'revive') {
    unit.isRevive = 1;
    // Looped, so it stays until end() releases it by way of reviveMagic. Without a name it is
    // null, which release() accepts.
    unit.reviveMagic = addMagicToMap(keepEffect, unit.x, unit.y, FRONT, { scaleX: unit.side, loop: true });
    unit.dead();
  } else if (keepEffect && !buffState(unit, keepEffect) && keepEffect !== UNSEEN) {
    const [pos, x, y] = places[keepEffect] ?? [Role.MAGIC_POS_BOTTOM, 0, 0];
    unit.addMagic(keepEffect, true, pos, 1, x, y);
  }
}

function end(unit: Role, conf: CombatBufferConf, event: CombatBufferNet): void {
  const { keepEffect, cmd } = conf;
  // Comes before buffList is read, as both checks below ask about the buffs that remain.
  unit.bloodBar?.delBuff(event, conf);
  // Other buffs may have the same effect, or still keep the unit from moving.
  const others = unit.bloodBar?.buffList ?? [];
  if (!others.some(({ data }) => data.keepEffect === keepEffect)) unit.delMagicByName(keepEffect);
  // The call also acts: going from the end of the list, it renews the first hold it meets. With
  // xuanyun followed by a harmless effect, the latter gives false, then the stun is played again
  // and the unit does not return to normal.
  if (others.findLast(({ data }) => buffState(unit, data.keepEffect))) {
    unit.onFlashBack();
    return;
  }
  unit.state = Role.STATE_NORMAL;
  if (cmd === 'revive') {
    addMagicToMap(conf.dieEffect, unit.x, unit.y, FRONT, { scaleX: unit.scaleX });
    release(unit.reviveMagic);
    unit.reviveMagic = null;
    unit.hp = event.hpNow;
    unit.mp = event.mpNow;
    unit.revive();
    unit.isRevive = 0;
  } else if (keepEffect === 'xuanyun' || cmd === 'xuanyun') unit.play(Action.STAND, true, Global.playSpeed);
  else if ([keepEffect, cmd].some(name => name === 'shihua' || name === 'bingdong')) {
    unit.onFlashBack();
    // Undoes the pause made by buffState, without which the unit would stay frozen in its pose.
    unit.skeleton?.resume();
  }
}

/** Holds a unit where it stands. False for an effect that does nothing of the kind. */
export function buffState(unit: Role, name: string): boolean {
  if (name === 'xuanyun') {
    unit.addMagic(name, true, Role.MAGIC_POS_TOP_DI, 1, -3, 35);
    unit.play(Action.STUN, true, Global.playSpeed);
    unit.state = Role.STATE_XUANYUN;
  } else if (name === 'shihua') {
    unit.filter = ColourFilter.grey;
    unit.skeleton?.pause();
    unit.state = Role.STATE_SHIHUA;
  } else if (name === 'bingdong') {
    unit.addMagic(name, true, Role.MAGIC_POS_BOTTOM, 1, 0, 3);
    unit.skeleton?.pause();
    unit.state = Role.STATE_BINGDONG;
  } else return false;
  return true;
}

/** Plays once: "fire,bottom" at the feet, and so does a bare name. Other places stand for the body. */
export function buffFire(unit: Role, text: string): void {
  // Only two fields count: "fire,middle" plays fire at the body.
  const [effect, place = 'bottom'] = text.split(',');
  unit.addMagic(effect, false, place.startsWith('bottom') ? Role.MAGIC_POS_BOTTOM : Role.MAGIC_POS_MIDDLE);
}

Object.assign(BattleManager, { buffStart, buffState, buffFire });
