/*
 * Covers the field with a white sheet while one unit uses a skill. The state is shared through
 * BattleManager: the sheet in movieMask, the unit in UIRole, and isMovieMode while the effect
 * lasts. splashScreenEffect sets it up after a delay, and stopMovieEffect returns the unit to the
 * field, whether the time is over, another user follows or the next step begins.
 */
import { Global } from '../../core';
import { Sprite, Tween } from '../../engine';
import type { CombatSkillConf } from '../../net';
import type { Role } from '../../ui';
import { BattleManager } from './BattleManager';
import { GameUnitManager } from './GameUnitManager';
import { wait, waitSteadily } from './pace';

const WIDTH = 1400;

/** The field turns white, and the user of a skill with it; only what flies and bursts above them is seen. */
export function splashScreenEffect(unit: Role, { splashScreen }: CombatSkillConf): void {
  if (!splashScreen) return;
  // "300,1200" waits 300 before the sheet appears and then 1200 before it fades.
  const [delay, duration] = splashScreen.split(',').map(Number);
  waitSteadily(delay, () => {
    // An earlier user returns to the field first, or he would be lost to it.
    stopMovieEffect(BattleManager.UIRole);
    // Made on first use and kept, so later effects reuse the same sheet.
    const white = (BattleManager.movieMask ??= newBackdrop());
    BattleManager.UIRole = unit;
    BattleManager.isMovieMode = true;
    white.alpha = 0.2;
    white.zOrder = 1;
    Global.unitMiddleLayer.addChild(white);
    Tween.to(white, { alpha: 1 }, 400 / Global.playSpeed);
    GameUnitManager.hideUnit(unit);
    unit.zOrder = 0;
    GameUnitManager.addMovie(unit);
    waitSteadily(duration, () => {
      // If the effect was stopped or another unit has taken over meanwhile, this end no longer
      // applies.
      if (BattleManager.UIRole !== unit) return;
      Tween.to(white, { alpha: 0.2 }, 200 / Global.playSpeed);
      wait(200, () => stopMovieEffect(BattleManager.UIRole));
    });
  });
}

export function stopMovieEffect(unit: Role | null): void {
  // A repeated call does nothing, because the first one resets isMovieMode and UIRole.
  if (!unit || !BattleManager.isMovieMode) return;
  // A fade still running would go on changing the sheet after its removal.
  Tween.clearAll(BattleManager.movieMask);
  unit.zOrder = 0;
  GameUnitManager.deleteMovieUnit();
  GameUnitManager.addUnit(unit, true, false);
  BattleManager.movieMask!.removeSelf();
  BattleManager.isMovieMode = false;
  BattleManager.UIRole = null;
}

function newBackdrop(): Sprite {
  const { STAGE_WIGTH, STAGE_MAX_HEIGHT, SIGHT_HEIGHT } = Global;
  // Centred on the stage: one 640 wide would give x = -380, so the sheet reaches past both edges.
  const white = Object.assign(new Sprite(), { x: (STAGE_WIGTH - WIDTH) / 2, y: STAGE_MAX_HEIGHT - SIGHT_HEIGHT });
  white.drawing.rect(0, 0, WIDTH, STAGE_MAX_HEIGHT, '#FFFFFF');
  return white;
}

Object.assign(BattleManager, { splashScreenEffect, stopMovieEffect });
