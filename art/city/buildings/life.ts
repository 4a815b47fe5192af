import { Actor, type Show } from '../../figure/effects/actor';
import { spot } from '../../figure/effects/lights';
import { still } from '../../figure/posing';
import { chain, keys, type Puppet, wave } from '../../figure/puppet';
import { lantern } from '../../items/objects';
import { at, C, darker, fade, light, lighter, line, rod, shape } from '../../kit';

/** How long it takes until everything on a building moves as it did before. */
const TICKS = 480;

/** A flag, banner or cloth in the wind. It hangs from (x, y), or stands out to the right. */
export interface Cloth {
  x: number;
  y: number;
  length: number;
  width: number;
  colour: string;
  hangs?: boolean;
  mark?: () => string;
}

/** What stands on one place: drawings that lie one above the other, some of which move. */
export interface Site {
  shows: Show[];
  cloths: Cloth[];
}

export const solid = (draw: () => string, x = 0, y = 0): Show => ({ draw, solid: true, x, y });

export const site = (shows: (Show | Show[])[], cloths: Cloth[] = []): Site => ({ shows: shows.flat(), cloths });

/** Smoke from a roof or a furnace: one puff after the other. */
export function smoke(x: number, y: number, size = 1, colour = '#f4efe4'): Show[] {
  const puff = () =>
    `<circle r="13" fill="${colour}" fill-opacity=".85"/><circle cx="9" cy="5" r="9" fill="${colour}" fill-opacity=".85"/><circle cx="-9" cy="6" r="8" fill="${darker(colour, 0.12)}" fill-opacity=".8"/>`;
  const round = TICKS / 3;
  return [0, 1, 2].map(i => {
    const turn = (curve: (tick: number) => number) => (tick: number) => curve((tick + (i * round) / 3) % round);
    return {
      draw: puff,
      solid: true,
      x,
      y,
      moves: {
        x: turn(keys([0, 0], [round, 26 * size])),
        y: turn(keys([0, 0], [round, -74 * size])),
        scale: turn(keys([0, 0.25 * size], [round, 1.25 * size])),
        alpha: turn(keys([0, 0], [round * 0.12, 0.8], [round * 0.5, 0.55], [round, 0])),
      },
    };
  });
}

/** Light that flickers: of a forge, a lamp, a beacon. */
export const flicker = (x: number, y: number, size: number, colour = '#ff9a3c'): Show => ({
  draw: spot(size),
  tint: colour,
  x,
  y,
  moves: { alpha: wave(TICKS, 0.18, 0, 13, 0.62), scale: wave(TICKS, 0.07, 0.3, 9, 1) },
});

export const lamp = (x: number, y: number, phase = 0, size = 0.3): Show => ({
  draw: () => at(-48 * size, -4 * size, lantern(), size),
  solid: true,
  x,
  y,
  moves: { turn: wave(TICKS, 7, phase, 4) },
});

function clothArt({ length, width, colour, hangs, mark }: Cloth): string {
  const [left, right] = hangs ? [-width / 2, width / 2] : [-width, 0];
  const end = hangs ? `L${left} ${length}` : `L${(left + right) / 2} ${length - 10}L${left} ${length}`;
  return (
    shape(`M${left} 0H${right}V${length}${end}Z`, fade(lighter(colour, 0.14), colour), 3) +
    line(`M${left + 4} 5V${length - 8}M${right - 4} 5V${length - 8}`, hangs ? C.gold : lighter(colour, 0.35), 2, 0.8) +
    light(`M${left + 2} ${length * 0.42}H${right - 2}V${length * 0.62}H${left + 2}Z`, 0.12, '#000') +
    (mark?.() ?? '')
  );
}

/** The puppet of a building, the middle of its lower edge on (0, 0). */
export function sitePuppet({ shows, cloths }: Site): Puppet {
  const puppet = new Actor(1.4).action(['animation', 'idle', 'stand'], TICKS, shows).done();
  cloths.forEach((cloth, i) => {
    const { joints, bend } = chain(`cloth${i}`, puppet.joints[0].name, {
      x: cloth.x,
      y: cloth.y,
      length: cloth.length,
      links: 3,
      turn: cloth.hangs ? 0 : -90,
      ...(cloth.hangs ? { speed: 1.5, loss: 0.3, hang: 0.5, wind: 9 } : { speed: 2.2, loss: 0.3, hang: 0.04, wind: 26 }),
    });
    puppet.joints.push(...joints);
    puppet.parts.push({ joint: joints[0].name, bend, draw: [() => clothArt(cloth)] });
  });
  return puppet;
}

export const siteStill = (place: Site) => still(sitePuppet(place), 'animation', 60);

/** The pole of a flag, and the flag. */
export function flag(x: number, y: number, colour: string, height = 46): { pole: string; cloth: Cloth } {
  return {
    pole: rod(`M${x} ${y}V${y - height}`, '#8a5a34', 3.4, 4),
    cloth: { x: x + 2, y: y - height + 3, length: 40, width: 25, colour },
  };
}
