import { Action, GameUnit, Global, Magic } from '../../core';
import type { Sprite } from '../../engine';
import { BattleManager } from './BattleManager';
import { GameUnitManager } from './GameUnitManager';

interface Playing {
  /** -1 looks to the left. */
  scaleX?: number;
  /** Lifts the animation off its place. */
  offsetY?: number;
  /** Goes on until somebody releases it. */
  loop?: boolean;
  scale?: number;
}

/** The band in front of all fighters. */
export const FRONT = 20;

/** On the field, drawn in its depth. */
export function addMagicToMap(name: string, x: number, y: number, band = FRONT, playing: Playing = {}): Magic | null {
  if (!name) return null;
  const effect = Magic.getMagic(name, GameUnit.TYPE_SKILL);
  effect.id = Magic.ID++;
  set(effect, name, x, y, band, playing);
  effect.setEnd(GameUnitManager, GameUnitManager.delUnit);
  GameUnitManager.addUnit(effect);
  return effect;
}

/** Above all fighters, moved by the camera with them. */
export function addMagicToUI(
  name: string,
  x: number,
  y: number,
  layer: number,
  playing: Playing = {},
  action: string = Action.DEFAULT,
): Magic | null {
  return addAbove(Global.unitMiddleLayer, name, x, y, layer, playing, action);
}

/** Above all, out of reach of the camera. Its place is told as if it stood on the field. */
export function addMagicToTop(
  name: string,
  x: number,
  y: number,
  layer: number,
  playing: Playing = {},
  action: string = Action.DEFAULT,
): Magic | null {
  return addAbove(Global.unitTopLayer, name, x, y + Global.unitLayer.y, layer, { scale: 1, ...playing }, action);
}

function addAbove(
  parent: Sprite,
  name: string,
  x: number,
  y: number,
  layer: number,
  playing: Playing,
  action: string,
): Magic | null {
  if (!name) return null;
  const effect = Magic.getMagic(name, GameUnit.TYPE_SKILL);
  effect.setEnd(null, null);
  set(effect, name, x, y, layer, playing);
  effect.setEnd(BattleManager, onUIMagicEnd);
  effect.zOrder = 1;
  parent.addChild(effect);
  effect.show();
  effect.play(action, playing.loop ?? false, Global.playSpeed);
  BattleManager.magicsInUI.push(effect);
  return effect;
}

function set(effect: Magic, name: string, x: number, y: number, layer: number, playing: Playing): void {
  const { scaleX = 1, offsetY = 0, loop = false, scale = 0.5 } = playing;
  effect.x = x;
  effect.y = y;
  effect.layer = layer;
  effect.scaleX = scaleX;
  effect.py = offsetY;
  effect.rotation = 0;
  effect.actionLoop = loop;
  effect.playSpeed = Global.playSpeed;
  effect.setScale(scale);
  effect.body = name;
}

export function onUIMagicEnd(effect: Magic): void {
  const i = BattleManager.magicsInUI.indexOf(effect);
  if (i >= 0) BattleManager.magicsInUI.splice(i, 1);
  effect.dispose();
}

export function disposeAllMagicsInUI(): void {
  for (const effect of BattleManager.magicsInUI.splice(0)) effect.dispose();
}

/** Takes an effect away before its end, wherever it is. */
export function release(effect: Magic | null): void {
  if (effect === null) return;
  if (BattleManager.magicsInUI.includes(effect)) onUIMagicEnd(effect);
  else GameUnitManager.delUnit(effect);
}

Object.assign(BattleManager, { addMagicToMap, addMagicToUI, addMagicToTop, onUIMagicEnd, disposeAllMagicsInUI });
BattleManager.recycleFlyEffect = release;
