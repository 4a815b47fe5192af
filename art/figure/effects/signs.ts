/*
 * Makes small puppets for signs and keeps them in a table by path. The table holds functions, not
 * puppets, so nothing is built until an entry is called, and each call builds anew. Some entries
 * wrap a picture from the item objects so that it sways, the others place lights and a brush
 * themselves.
 */
import { painted, scroll, tones } from '../../items/objects';
import { keys, type Puppet, wave } from '../puppet';
import { Actor, anyAction } from './actor';
import { band, sparkle } from './lights';

/** A small picture, its middle on the point, that sways while it is chosen. */
const swaying = (draw: () => string): Puppet =>
  new Actor(2)
    .action(anyAction, 96, [
      {
        // Point (50, 50) of the picture lands on (0, 0), as 50 * 0.6 - 30 = 0, so it turns around
        // that point.
        draw: () => `<g transform="translate(-30 -30) scale(.6)">${draw()}</g>`,
        solid: true,
        moves: { y: wave(96, 2.5), turn: wave(96, 7), scale: wave(96, 0.05, 0.25, 1, 1.02) },
      },
    ])
    .done();

/** A brush that goes to and fro over a picture from top to bottom, and leaves some light. */
function painting(): Puppet {
  const rows = [-110, -55, 0, 55, 110];
  const side = (i: number) => (i % 2 ? 80 : -80);
  // Each stroke takes 11 ticks: band `i` widens from `i * 11` on while the brush crosses from
  // `side(i)` to `side(i + 1)`. Brush and bands share nothing but this number, so the 11s must
  // change together. The fifth stroke ends at tick 55, and the last light is out at 60.
  return new Actor()
    .action(
      anyAction,
      60,
      [
        ...rows.map((y, i) => ({
          draw: band(200, 46),
          tint: ['#e8a04a', '#e86a5a', '#5fb98a', '#5d9fe0', '#b073dc'][i],
          y,
          moves: { scaleX: keys([i * 11, 0], [i * 11 + 11, 1]), alpha: keys([i * 11, 0], [i * 11 + 4, 0.7], [60, 0]) },
        })),
        {
          // Puts point (10, 84) of the picture on the path that the brush follows.
          draw: () => `<g transform="translate(-10 -84)">${painted('paint-brush', tones.wood)}</g>`,
          solid: true,
          moves: {
            x: keys([0, side(0)], ...rows.map((_, i): [number, number] => [i * 11 + 11, side(i + 1)])),
            y: keys(...rows.map((y, i): [number, number] => [i * 11, y]), [58, 110]),
            alpha: keys([0, 0], [4, 1], [54, 1], [59, 0]),
          },
        },
      ],
      { once: true },
    )
    .done();
}

/**
 * 1.26 is about a fifth of a full circle in radians, so five sparkles stand evenly on a ring of
 * 30. The phases `i / 5` make them flash one after another.
 */
const glints = (): Puppet =>
  new Actor()
    .action(
      anyAction,
      96,
      [0, 1, 2, 3, 4].map(i => ({
        draw: sparkle(7),
        tint: '#ffd98a',
        x: Math.cos(i * 1.26) * 30,
        y: Math.sin(i * 1.26) * 30,
        moves: { alpha: wave(96, 0.5, i / 5, 2, 0.5), scale: wave(96, 0.3, i / 5, 2, 0.9) },
      })),
    )
    .done();

/** By their paths. */
export const signs: Record<string, () => Puppet> = {
  'promotion/xiaotubiao-jinsheng': () => swaying(() => painted('upgrade', tones.gold)),
  'promotion/xiaotubiao-zonglan': () => swaying(() => scroll(tones.jade)),
  'promotion/xiaotubiao-dianfeng': () => swaying(() => painted('imperial-crown', tones.gold)),
  'promotion/jinshengjiemianliziguangxiao': glints,
  'painting/bohua': painting,
};
