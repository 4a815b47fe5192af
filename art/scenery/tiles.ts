import { at, clipped, darker, fade, glow, lighter, line, mix, picture, random } from '../kit';
import { grass } from './land';
import { type MoodName, moods } from './view';

// The ground of maps with diamond-shaped cells of 126 by 63. Each tile is 5 larger on all sides, so that tiles overlap.

export const grounds = ['meadow', 'grove', 'path', 'paving', 'water', 'bridge'] as const;

export interface Tile {
  mood: MoodName;
  ground: (typeof grounds)[number];
  /** Bits for the neighbours towards which this ground has no edge, clockwise from the upper right side. */
  joins: number;
  /** Sides with a cliff, because the map ends there: 1 lower right, 2 lower left. */
  cliffs: number;
  variant: number;
}

/** Height of the cliffs. */
const DEPTH = 64;
/** Distance of a ground from the sides that are not joined. */
const INSET = 13;
/** How far it reaches over the sides that are joined. */
const BLEED = 4;

/** Shows a flat square of 100 by 100 in perspective, as the diamond of a cell. */
const lying = (content: string) => `<g transform="matrix(.63 .315 -.63 .315 68 5)">${content}</g>`;
const whole = (fill: string) => `<rect x="-3" y="-3" width="106" height="106" fill="${fill}"/>`;

/** The outline of a ground on that square. */
function outline(joins: number, inset: number): string {
  const low = inset;
  const high = 100 - inset;
  const end = 100 + BLEED;
  const round = 34;
  const points: string[] = [];
  for (let corner = 0; corner < 4; corner++) {
    // Each corner is calculated as if it were the upper right one of the square, and then turned to its place.
    const has = (bit: number) => (joins >> ((corner * 2 + bit) % 8)) & 1;
    const before = has(0);
    const beyond = has(1);
    const after = has(2);
    const write = (command: string, ...places: [number, number][]) => {
      const turned = places.map(([x, y]) => {
        let place: [number, number] = [x, y];
        for (let i = 0; i < corner; i++) place = [100 - place[1], place[0]];
        return place.join(' ');
      });
      points.push((points.length === 0 ? 'M' : command) + turned.join(' '));
    };
    if (before && after && beyond) write('L', [end, -BLEED]);
    else if (before && after) {
      write('L', [high, -BLEED]);
      write('Q', [high, low], [end, low]);
    } else if (before) write('L', [high, -BLEED]);
    else if (after) write('L', [end, low]);
    else {
      write('L', [high - round, low]);
      write('Q', [high, low], [high, low + round]);
    }
  }
  return `${points.join('')}Z`;
}

const area = (joins: number, inset: number, fill: string, opacity = 1) =>
  `<path d="${outline(joins, inset)}" fill="${fill}" fill-opacity="${opacity}"/>`;

/** Random points in the inner part of the diamond. */
function spots(count: number, next: () => number): [number, number][] {
  return Array.from({ length: count }, () => {
    const u = 0.2 + next() * 0.6;
    const v = 0.2 + next() * 0.6;
    return [68 + 63 * (u - v), 5 + 31.5 * (u + v)];
  });
}

const tufts = (count: number, colour: string, next: () => number) =>
  spots(count, next)
    .map(([x, y]) => at(Math.round(x), Math.round(y), grass(0, 0, colour), 0.8))
    .join('');

const pebbles = (count: number, colour: string, next: () => number) =>
  spots(count, next)
    .map(
      ([x, y]) =>
        `<ellipse cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" rx="${(2 + next() * 3).toFixed(1)}" ry="${(1.4 + next() * 1.4).toFixed(1)}" fill="${colour}" fill-opacity=".5"/>`,
    )
    .join('');

/** The planks of a bridge. Variant 1 follows the rows, 0 the columns. */
function planks(variant: number, shaded: (colour: string) => string): string {
  const deck =
    '<path d="M-4 14H104V92H-4Z" fill="#0d2c38" fill-opacity=".3"/>' +
    `<path d="M-4 10H104V86H-4Z" fill="${shaded('#5f3d22')}"/>` +
    Array.from({ length: 9 }, (_, i) => {
      const fill = ['#c08a52', '#b27c46', '#c9965e'][i % 3];
      return `<path d="M${-3 + i * 12} 14h10.6v66h-10.6Z" fill="${shaded(fill)}"/>`;
    }).join('') +
    line('M-4 12H104M-4 83H104', shaded('#4a2c1a'), 7) +
    line('M-4 11H104M-4 82H104', shaded('#d8a86c'), 3);
  return variant === 1 ? `<g transform="matrix(0 1 1 0 0 0)">${deck}</g>` : deck;
}

/** The cliffs below a tile, or a waterfall. */
function cliff(cliffs: number, earth: string, isWater: boolean): string {
  const faces: string[] = [];
  const face = (d: string, high: string, low: string, marks: string) =>
    `<path d="${d}" fill="${fade(high, low, `${low}00`)}"/>${line(marks, isWater ? '#ffffff' : darker(low, 0.4), 2.4, isWater ? 0.5 : 0.35)}`;
  const light = isWater ? '#8fd3e4' : lighter(earth, 0.12);
  const dark = isWater ? '#5aa9c4' : darker(earth, 0.22);
  if (cliffs & 2)
    faces.push(
      face(
        `M4 36L68 68V${68 + DEPTH}L52 ${54 + DEPTH}L38 ${56 + DEPTH}L22 ${38 + DEPTH}L4 ${34 + DEPTH}Z`,
        light,
        earth,
        'M18 54L20 76M36 62L34 92M52 70L55 96',
      ),
    );
  if (cliffs & 1)
    faces.push(
      face(
        `M132 36L68 68V${68 + DEPTH}L84 ${56 + DEPTH}L98 ${54 + DEPTH}L114 ${36 + DEPTH}L132 ${34 + DEPTH}Z`,
        earth,
        dark,
        'M118 54L116 78M100 62L103 90M84 70L81 98',
      ),
    );
  return faces.join('');
}

export function tile({ mood, ground, joins, cliffs, variant }: Tile) {
  return picture(136, cliffs ? 73 + DEPTH : 73, () => {
    const m = moods[mood];
    const next = random(`${mood} ${ground} ${joins} ${variant}`);
    const isNight = 'night' in m;
    const shaded = (colour: string) => (isNight ? mix(colour, m.ground[1], 0.5) : mix(colour, m.ground[0], 0.16));
    const base = mix(m.ground[0], m.ground[1], 0.32);
    const blades = darker(m.ground[1], 0.2);
    const glade = `<ellipse cx="68" cy="37" rx="46" ry="20" fill="${glow(lighter(base, 0.3), `${lighter(base, 0.3)}00`, 0.5, 0.5)}" fill-opacity=".5"/>`;
    const earth = mix(shaded('#9a7148'), m.ground[1], 0.25);
    const lip = cliffs ? line(`M4 37L68 69L132 37`, darker(base, 0.25), 3, 0.4) : '';
    const start = cliff(cliffs, earth, ground === 'water') + lying(whole(base));
    if (ground === 'meadow') return start + (variant % 2 ? glade : '') + tufts(variant, blades, next) + lip;
    if (ground === 'grove') {
      const shade = mix(base, darker(m.ground[1], 0.12), 0.7);
      return start + lying(area(joins, 5, shade, 0.5) + area(joins, INSET, shade, 0.7)) + tufts(2 + variant, blades, next) + lip;
    }
    if (ground === 'path') {
      const sand = shaded('#e2c891');
      return (
        start +
        lying(
          area(joins, 7, darker(base, 0.2), 0.35) +
            area(joins, INSET, darker(sand, 0.14)) +
            area(joins, INSET + 5, sand) +
            area(joins, INSET + 18, lighter(sand, 0.3), 0.5),
        ) +
        pebbles(3 + variant, darker(sand, 0.35), next)
      );
    }
    if (ground === 'paving') {
      const slab = shaded('#d6cbb6');
      const joints = 'M0 -4V104M50 -4V50M25 50V104M75 50V104M-4 0H104M-4 50H104';
      return (
        start +
        lying(
          area(joins, 3, darker(base, 0.3), 0.4) +
            area(joins, 7, darker(slab, 0.3)) +
            area(joins, 10, slab) +
            clipped(
              `<path d="${outline(joins, 10)}"/>`,
              line(joints, darker(slab, 0.32), 3, 0.6) +
                (variant % 2
                  ? '<path d="M4 4H46V46H4Z" fill="#fff" fill-opacity=".2"/>'
                  : '<path d="M30 54H71V98H30Z" fill="#000" fill-opacity=".08"/>'),
            ),
        )
      );
    }
    const water = mix(shaded('#4fa9c6'), m.sky[0], 0.25);
    const ripples = spots(2, next)
      .map(([x, y]) => `M${(x - 14).toFixed(0)} ${y.toFixed(0)}q7 -5 14 0q7 5 14 0`)
      .join('');
    return (
      start +
      lying(
        area(joins, 3, shaded('#e6d6a2')) +
          area(joins, 9, darker(water, 0.32)) +
          area(joins, 13, water) +
          area(joins, 28, lighter(water, 0.25), 0.5) +
          (ground === 'bridge' ? planks(variant, isNight ? shaded : colour => colour) : ''),
      ) +
      (ground === 'water' ? line(ripples, '#ffffff', 2.6, 0.5) : '')
    );
  });
}
