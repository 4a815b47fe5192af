import { Action, Global, type Magic, Utils } from '../../core';

let playing: Magic[] = [];

function clear(): void {
  for (const effect of playing) effect.dispose();
  playing = [];
}

/**
 * Tries out an effect: "eff name type action scale side x y", of which the name is enough; a side of -1 mirrors it. "cleff"
 * takes it away. False when the line is neither.
 */
export function tryEffect(line: string): boolean {
  const [command, name, type = '-1', action = Action.DEFAULT, scale = '1', side, x = '0', y = '0'] = line.split(' ');
  if (command !== 'eff' && command !== 'cleff') return false;
  clear();
  if (command === 'cleff' || !name) return true;
  const place = [Global.STAGE_WIGTH / 2 + Number(x), Global.SIGHT_HEIGHT / 2 + Number(y)] as const;
  const effect = Utils.playMagic(Global.unitLayer, ...place, name, action, true, Number(scale), 1, true, Number(type));
  if (side === '-1') effect.scaleX = -effect.scaleX;
  playing.push(effect);
  return true;
}
