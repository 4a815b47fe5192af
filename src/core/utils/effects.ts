import { Event, type Sprite } from '../../engine';
import { Action } from '../Action';
import { Magic } from '../units/Magic';

/** Plays an effect that goes back to its pool by itself. */
export function playMagicOnce(
  parent: Sprite,
  x: number,
  y: number,
  body: string | number,
  action: string = Action.DEFAULT,
  loop = false,
  scale = 1,
  speed = 1,
): void {
  const effect = Magic.getMagic(body);
  endWithDisplay(effect);
  place(effect, parent, x, y, { body, action, loop, scale, speed });
}

/** Plays an effect that belongs to the caller. One that does not loop goes by itself when it ends. */
export function playMagic(
  parent: Sprite,
  x: number,
  y: number,
  body: string | number,
  action: string = Action.DEFAULT,
  loop = false,
  scale = 1,
  speed = 1,
  watchRemoval = true,
  type = -1,
): Magic {
  const effect = Magic.getMagic(body, type);
  if (!loop && watchRemoval) endWithDisplay(effect);
  effect.isPool = false;
  place(effect, parent, x, y, { body, action, loop, scale, speed });
  effect.play(action, loop, speed);
  return effect;
}

/** A glow drawn for a button of 130 by 54, fitted over this one. */
export function playBtnMagic(
  parent: Sprite,
  _x = 0,
  _y = 0,
  body: string | number = 10030,
  action: string = Action.DEFAULT,
  loop = true,
  _scale = 1,
  speed = 1,
  watchRemoval = true,
): Magic {
  const effect = Magic.getMagic(body);
  if (watchRemoval) endWithDisplay(effect);
  effect.isPool = false;
  place(effect, parent, parent.width / 2 - 6, parent.height / 2 - 4, { body, action, loop, scale: 1, speed });
  effect.scaleX = parent.width / 130;
  effect.scaleY = parent.height / 54;
  return effect;
}

export function onUndisplay(effect: Magic): void {
  effect.dispose();
}

function endWithDisplay(effect: Magic): void {
  effect.once(Event.UNDISPLAY, null, onUndisplay, [effect]);
}

interface Play {
  body: string | number;
  action: string;
  loop: boolean;
  scale: number;
  speed: number;
}

function place(effect: Magic, parent: Sprite, x: number, y: number, play: Play): void {
  effect.x = x;
  effect.y = y;
  effect.setScale(play.scale);
  effect.action = play.action;
  effect.actionLoop = play.loop;
  effect.playSpeed = play.speed;
  effect.body = play.body;
  parent.addChild(effect);
  effect.show();
}
