import { Action, Utils } from '../../../core';
import { Event, type Sprite, timer } from '../../../engine';
import { figure } from './figure';

const newcomers = ['laopopo', 'xingxing3', 'xiong2', 'xiongmao'];

/** Shows people who move into the city: as many as come, up to five, and ten for a crowd. */
export function showNewcomers(ground: Sprite, count: number): void {
  const shown = count > 10 ? 10 : Math.min(count, 5);
  for (let i = 0; i < shown; i++) timer.after((1000 / shown) * i, ground, come, [ground]);
}

/** They come from both sides in turn, or they would walk in one another. */
let side = 1;

function come(ground: Sprite): void {
  const name = newcomers[Utils.random(0, newcomers.length - 1)];
  const newcomer = figure(ground, `build/addPeople/${name}`, 0, 0, { action: Action.DEFAULT, loop: false, scale: 0.8 });
  newcomer.scaleX *= side;
  side = -side;
  newcomer.once(Event.ENDED, newcomer, newcomer.destroy);
}
