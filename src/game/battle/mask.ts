/*
 * Darkens the field during a skill by putting a mask between the units it concerns and the others.
 * openMask works out the band, moves the units to their layers and sets a timer for removeMask,
 * which puts the layers back. The band in GameUnitManager.maskIndex is shared state.
 */
import { Action } from '../../core';
import { timer } from '../../engine';
import type { CombatSkillConf, CombatSkillData } from '../../net';
import { Role } from '../../ui';
import { BattleManager } from './BattleManager';
import { GameUnitManager } from './GameUnitManager';
import { getBJEffect } from './looks';

const LONGEST = 10000;

/** Whom a skill is about: those it strikes, or else its user. */
function positionsOf(unit: Role, use: CombatSkillData): number[] {
  // Hits on 7, 8 and 7 give [7, 8]. The reversal works on the copy made by map, so hitList keeps
  // its order.
  const hit = [...new Set(use.hitList.map(({ pos }) => pos).reverse())];
  return hit.length > 0 ? hit : [unit.id];
}

/** As many bands as there are units that a skill is not about. */
export function getRoleBottomLayer(unit: Role, use: CombatSkillData): number {
  const { roleNumber } = BattleManager;
  if (roleNumber <= 0) return 0;
  const positions = positionsOf(unit, use);
  const band = roleNumber - positions.length;
  // The user is not darkened either. Of 12 units with 3 struck, 9 remain, or 8 when the user is
  // not among the struck.
  return band > 0 && !positions.includes(unit.id) ? band - 1 : band;
}

export function getMaskAlpha(conf: CombatSkillConf, use: CombatSkillData): number | undefined {
  // The second part is a percentage: "0,70" gives 0.7. Undefined further down means no mask.
  if (conf.screenMask) return Number(conf.screenMask.split(',')[1]) / 100;
  const action = getBJEffect(conf, use, 1);
  if (action === Action.SKILL1) return 0.85;
  return action === Action.SKILL2 ? 0.95 : undefined;
}

/** Darkens the field and all whom the skill is not about. */
export function openMask(unit: Role, use: CombatSkillData, alpha: number | undefined, duration: number): void {
  // Also stops at NaN, which a screenMask without a second part produces.
  if (!alpha || alpha < 0) return;
  // A removal still pending from the skill before would take the new mask away too early.
  timer.clear(BattleManager, removeMask);
  if (BattleManager.roleNumber <= 0) return;
  const positions = positionsOf(unit, use);
  const band = getRoleBottomLayer(unit, use);
  if (GameUnitManager.maskIndex !== band) {
    GameUnitManager.maskIndex = band;
    GameUnitManager.removeMask();
    GameUnitManager.addScreenMask(band, alpha);
    showMaskRole(unit, positions, band + 1);
  }
  // The duration shrinks with the speed: 1200 at speed 2 lasts 600 ms. A duration of 0 falls back
  // to LONGEST.
  timer.once((duration || LONGEST) / BattleManager.playSpeed, BattleManager, removeMask, [unit, positions]);
}

export function showMaskRole(unit: Role | null, positions: readonly number[], band = 0): void {
  const roles = [...GameUnitManager.unitList.values()].filter(each => each instanceof Role);
  if (positions.length > 0) {
    for (const role of roles) if (role.mode) role.layer = positions.includes(role.id) ? band : role.initLayer;
  } else {
    // Without a mask as well: some skills bring their user to the front.
    for (const role of roles) role.layer = role.initLayer;
    GameUnitManager.maskIndex = -1;
  }
  // Comes after the loop so that it also holds for a user who is struck himself. With band 9 the
  // struck are on 9 and the user on 10.
  if (unit) unit.layer = band > 0 ? band + 1 : 0;
  GameUnitManager.update();
}

export function removeMask(unit: Role | null = null, positions: readonly number[] = []): void {
  timer.clear(BattleManager, removeMask);
  GameUnitManager.removeMask();
  // Called without arguments, this puts every role back on its initLayer and resets maskIndex.
  showMaskRole(unit, positions);
}

Object.assign(BattleManager, { getRoleBottomLayer, getMaskAlpha, openMask, showMaskRole, removeMask });
