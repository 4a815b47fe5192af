/*
 * Paints a landscape as one string of SVG markup, entirely from a size, a seed and a few options.
 * `view` appends layers from far to near: sky, light, clouds, mountains, ground, water or road,
 * grass. Buildings, trees and stones are only collected on the way through `put`, then sorted by
 * their foot and drawn last. One random stream, `next`, runs through the whole function, so the
 * order and number of its calls are part of the picture: an added draw changes what comes after
 * it. `moods` supplies colours and trees, `builders` what people have put up.
 */
import { at, bands, box, C, darker, glow, lighter, line, mix, random } from '../kit';
import { gate, house, pagoda, pavilion, tent, tower, wall } from './buildings';
import { blossom, cloud, grass, hills, maple, mountains, pine, stone, tree, waves } from './land';

interface Mood {
  sky: [top: string, low: string];
  far: string;
  near: string;
  ground: [far: string, near: string];
  /** Sun or moon. */
  light: string;
  /**
   * Adds the stars, makes the clouds fainter and lights the windows.
   */
  night?: boolean;
  /**
   * One entry is picked at random for each tree, so a repeated entry weighs more: in spring two
   * trees of three are blossoms.
   */
  trees: (() => string)[];
}

const greens = [() => tree(), () => tree('#6aa35a'), () => pine()];

/** The hours and seasons in which a landscape can lie. */
export const moods = {
  day: {
    sky: ['#8fcbe4', '#eaf3dc'],
    far: '#8db7bd',
    near: '#7ba388',
    ground: ['#b3cc78', '#7fa552'],
    light: '#fff8dc',
    trees: greens,
  },
  dawn: {
    sky: ['#f0b48a', '#fbe8c2'],
    far: '#cfa287',
    near: '#a98a68',
    ground: ['#d9c083', '#a88a52'],
    light: '#fff0c4',
    trees: [() => pine('#5c7a50'), maple],
  },
  dusk: {
    sky: ['#7a4a78', '#f5a66a'],
    far: '#a26a7c',
    near: '#74506a',
    ground: ['#c0906e', '#6d4a63'],
    light: '#ffd9a0',
    trees: [() => pine('#4a5a52'), maple],
  },
  night: {
    sky: ['#152445', '#47618c'],
    far: '#34507a',
    near: '#273f5e',
    ground: ['#4a6470', '#273a48'],
    light: '#f6f2d8',
    night: true,
    trees: [() => pine('#2f5a5a'), () => tree('#335e56')],
  },
  snow: {
    sky: ['#a8c4d8', '#f2f6f6'],
    far: '#b6cad8',
    near: '#96b0c4',
    ground: ['#f7fafb', '#cddbe6'],
    light: '#ffffff',
    trees: [() => pine('#6f9690'), () => tree('#dfeaf0')],
  },
  spring: {
    sky: ['#a9d8ea', '#fdeef0'],
    far: '#b4c9d4',
    near: '#9dbd96',
    ground: ['#c4d98a', '#8cb45c'],
    light: '#fffbe8',
    trees: [blossom, blossom, () => tree('#7db763')],
  },
  autumn: {
    sky: ['#e8b878', '#fbeccb'],
    far: '#cda884',
    near: '#b58a5c',
    ground: ['#dcb767', '#a97c3c'],
    light: '#fff3cf',
    trees: [maple, () => tree('#d99a35'), () => pine()],
  },
  war: {
    sky: ['#5a2f33', '#e08a52'],
    far: '#8a5250',
    near: '#5e3a3c',
    ground: ['#b57c50', '#693b34'],
    light: '#ffc27a',
    trees: [() => pine('#4b4a3e')],
  },
  spirit: {
    sky: ['#3f3a86', '#c9a2dc'],
    far: '#7f74bc',
    near: '#5f5aa0',
    ground: ['#8f8cc4', '#4f4a86'],
    light: '#fdf0ff',
    night: true,
    trees: [blossom, () => pine('#4a7a8c')],
  },
  desert: {
    sky: ['#e9c38a', '#fdf0cf'],
    far: '#d2a673',
    near: '#bb8a58',
    ground: ['#ecd09a', '#c69a5e'],
    light: '#fffbe2',
    trees: [stone, stone],
  },
} satisfies Record<string, Mood>;
/**
 * `satisfies` checks the moods but keeps their exact keys, so a new entry there extends this type
 * by itself.
 */
export type MoodName = keyof typeof moods;

/** What stands in the middle distance. */
export type Place = 'plain' | 'city' | 'camp' | 'temple' | 'village' | 'river' | 'peaks' | 'garden';

export interface View {
  mood?: MoodName;
  place?: Place;
  /** Where the ground begins, from 0 (top) to 1. */
  horizon?: number;
  /** Free ground in front, for units or content. */
  open?: boolean;
  /** No stones: they would stick out from behind the buttons that stand on the ground. */
  bare?: boolean;
  /** The right edge goes on at the left one: such pictures stand side by side. */
  joins?: boolean;
}

/** Where people have built, and with what. */
interface Site {
  /** Puts a drawing on the ground: `x` and `scale` are shares, `y` is where its foot stands. */
  put(x: number, y: number, scale: number, art: string): void;
  /**
   * The picture's own random stream: each call here also moves the trees, stones and grass that
   * follow.
   */
  next(): number;
  /** Where the middle distance begins. */
  foot: number;
  /**
   * Pixels to one unit of a drawing. `put` multiplies the scale by it, so builders must not; their
   * offsets from `foot` are plain pixels.
   */
  unit: number;
  width: number;
  seed: string;
  tile: string;
  /** At night there is light in the windows. */
  lit?: boolean;
}

const roofs = ['#4f728a', '#3f7d5a', '#a8483a', '#6a58a0'];

/** What stands at each kind of place. At the others nobody has built. */
const builders: Partial<Record<Place, (site: Site) => void>> = {
  city({ put, foot, unit, width, tile }) {
    // The wall is measured before scaling, so the width is divided by `unit` and 0.8, then rounded
    // up to a multiple of 20 with 20 to spare. With a width of 640 and a unit of 1 that is 800 +
    // 20 = 820, drawn 656 wide.
    put(0.5, foot - 2, 0.8, wall(Math.ceil(width / unit / 0.8 / 20) * 20 + 20));
    // Its foot is 2 pixels lower than the wall's, so sorting draws the gate over the wall.
    put(0.5, foot, 0.8, gate(200, tile));
  },

  camp({ put, next, foot }) {
    for (let i = 0; i < 5; i++) {
      const x = 0.06 + i * 0.23 + next() * 0.05;
      put(x, foot + next() * 20, 0.75, tent(['#c9a878', '#b88a62', '#d4b890'][i % 3], i % 2 ? C.red : ''));
    }
    put(0.88, foot - 6, 0.9, tower());
  },

  /** A precinct of one's own for each picture. */
  temple({ put, foot, seed, tile, lit }) {
    // A stream of its own: the choice of roof and precinct takes nothing from `next`, so what is
    // drawn after the temple does not depend on it.
    const built = random(`${seed} temple`);
    const any = <T>(list: readonly T[]) => list[Math.floor(built() * list.length)];
    const roof = any(['#c8912f', '#a8483a', '#3f7d5a', '#6a58a0']);
    const hall = (floors: number, width: number) => house({ width, floors, tile: roof, terrace: 26, lit });
    const precincts = [
      () => {
        put(0.22, foot, 0.9, pagoda(5, tile));
        put(0.68, foot + 10, 1.05, hall(2, 190));
      },
      () => {
        put(0.32, foot + 10, 1, hall(3, 170));
        put(0.8, foot + 4, 0.95, pavilion(tile));
      },
      () => {
        put(0.16, foot, 0.7, pagoda(7, tile));
        put(0.84, foot, 0.7, pagoda(7, tile));
        put(0.5, foot + 12, 1.05, hall(1, 220));
      },
      () => {
        put(0.28, foot - 4, 0.85, gate(190, roof));
        put(0.78, foot + 6, 0.95, pagoda(4, tile));
      },
      () => {
        put(0.2, foot + 4, 0.85, pavilion(roof));
        put(0.52, foot - 2, 0.8, hall(2, 160));
        put(0.84, foot + 4, 0.85, pavilion(roof));
      },
    ];
    // The entries are functions so that only the chosen precinct puts anything down.
    any(precincts)();
  },

  village({ put, next, foot, tile, lit }) {
    for (let i = 0; i < 4; i++) {
      const home = house({ tile: i % 2 ? tile : roofs[0], floors: i === 1 ? 2 : 1, lit });
      put(0.12 + i * 0.26, foot + next() * 24, 0.62, home);
    }
  },

  garden({ put, foot, tile, lit }) {
    put(0.24, foot + 8, 0.95, pavilion(tile));
    put(0.8, foot - 4, 0.8, house({ tile, lit }));
  },
};

/** A landscape that fills a picture; the same seed gives the same one. */
export function view(
  width: number,
  height: number,
  seed: string,
  { mood = 'day', place = 'plain', horizon = 0.42, open = false, bare = false, joins = false }: View = {},
): string {
  const next = random(seed);
  const m: Mood = moods[mood];
  const y = Math.round(height * horizon);
  // Drawings have full size at 640 by 700, and the tighter side decides: 1280 by 700 still gives
  // 1, while 320 by 350 would give 0.5 and is held at 0.55.
  const unit = Math.min(1.5, Math.max(0.55, Math.min(width / 640, height / 700)));
  const ground = mix(m.ground[0], m.ground[1], 0.2);

  let content = '';
  const layer = (art: string) => {
    // With `joins` each layer is drawn three times, a width apart, so that what sticks out at one
    // edge comes in again at the other.
    content += joins ? at(-width, 0, art) + art + at(width, 0, art) : art;
  };
  layer(box(0, 0, width, height, 0, bands([0, m.sky[0]], [horizon, m.sky[1]], [1, m.sky[1]])));
  const sun = [width * (0.2 + next() * 0.6), y * (0.3 + next() * 0.2)] as const;
  layer(
    `<circle cx="${sun[0]}" cy="${sun[1]}" r="${150 * unit}" fill="${glow(m.light, `${m.light}00`, 0.5, 0.5)}" fill-opacity=".6"/><circle cx="${sun[0]}" cy="${sun[1]}" r="${38 * unit}" fill="${m.light}"/>`,
  );
  // Takes 160 draws that other moods do not, so the same seed sets its clouds and trees elsewhere
  // by night.
  if (m.night)
    for (let i = 0; i < 40; i++)
      layer(
        `<circle cx="${(next() * width).toFixed(0)}" cy="${(next() * y * 0.8).toFixed(0)}" r="${(0.8 + next() * 1.6).toFixed(1)}" fill="#fff" fill-opacity="${(0.3 + next() * 0.6).toFixed(2)}"/>`,
      );
  for (let i = 0; i < 4; i++)
    layer(
      cloud(next() * width, y * (0.18 + next() * 0.5), unit * (0.5 + next() * 0.7), lighter(m.sky[1], 0.4), m.night ? 0.16 : 0.7),
    );
  layer(mountains(width, y + 12, y * (place === 'peaks' ? 0.85 : 0.6), m.far, m.sky[1], `${seed} far`));
  // Haze over the foot of the far range. It has to come before the near mountains, which stay
  // clear of it.
  layer(box(0, y * 0.72, width, y * 0.3, 0, bands([0, m.sky[1], 0], [1, m.sky[1], 0.75])));
  layer(mountains(width, y + 22, y * 0.36, m.near, m.ground[0], `${seed} near`));
  layer(hills(width, y + 14, 26 * unit, m.ground[0], `${seed} hills`));
  layer(box(0, y + 26 * unit, width, height - y, 0, bands([0, ground], [1, m.ground[1]])));

  // Light and worn patches keep wide ground from looking empty.
  for (let i = 0; i < (width * height) / 50000; i++) {
    const depth = next();
    const x = next() * width;
    const rx = (60 + next() * 120) * (0.4 + depth) * unit;
    layer(
      `<ellipse cx="${x.toFixed(0)}" cy="${(y + 50 * unit + depth * (height - y)).toFixed(0)}" rx="${rx.toFixed(0)}" ry="${(rx * 0.22).toFixed(0)}" fill="${next() < 0.55 ? lighter(m.ground[0], 0.25) : darker(m.ground[1], 0.2)}" fill-opacity=".2"/>`,
    );
  }

  // Everything that stands, sorted by its foot so that what is near covers what is far.
  const things: { x: number; y: number; k: number; art: string }[] = [];
  // `x` turns from a share into pixels here and `k` takes in `unit`; `foot` is already in pixels.
  // Nothing is drawn yet.
  const put = (x: number, foot: number, k: number, art: string) => things.push({ x: x * width, y: foot, k: k * unit, art });
  const foot = y + 34 * unit;
  const tile = roofs[Math.floor(next() * roofs.length)];
  // Comes before the trees, whose check for free ground then finds the buildings already in
  // `things`. Plain, river and peaks have no builder and stay empty.
  builders[place]?.({ put, next, foot, unit, width, seed, tile, lit: m.night });
  const water = place === 'river' || place === 'garden';
  for (let i = 0; i < (open ? 10 : 30); i++) {
    // The power draws trees towards the distance: 0.5 becomes about 0.41. On open ground they stay
    // within the farthest tenth.
    const depth = open ? next() * 0.1 : next() ** 1.3;
    const edge = next() * (0.1 + depth * 0.12);
    // Most trees keep to the edges and leave the middle free. Beside water they stay in the left
    // 0.3 of the width, since the rest may be under it.
    const x = next() < 0.85 ? (water || next() < 0.5 ? edge : 1 - edge) : next() * (water ? 0.3 : 1);
    // Within this loop `at` is the tree's point, not the function from the kit.
    const at = { x: x * width, y: foot + depth * (height - foot) };
    // Measured from foot to foot, whatever the size of the drawing. The gap grows from 46 units in
    // the distance to 76 in front.
    const free = things.every(other => Math.hypot((other.x - at.x) * 1.2, other.y - at.y) > (46 + depth * 30) * unit);
    const drawing = m.trees[Math.floor(next() * m.trees.length)]();
    if (free) put(x, at.y, 0.6 + depth * 0.8, drawing);
  }
  for (let i = 0; i < 6; i++) {
    const depth = 0.1 + next() * 0.9;
    const x = next() * (water ? 0.3 : 1);
    // Depth and place are drawn even if `bare` leaves the stone out, so the road and grass after
    // it stay the same.
    if (!bare) put(x, foot + depth * (height - foot), 0.4 + depth * 0.5, stone(mix('#a39a8a', m.ground[1], 0.4)));
  }

  if (water) {
    const w = width;
    const top = y + 60 * unit;
    // The bank starts at 0.62 of the width, swings through 0.46 and ends at 0.3 on the lower edge,
    // never further left. The shape runs 10 pixels past the right and lower edges.
    const shore = `M${w * 0.62} ${top}Q${w * 0.2} ${top + (height - top) * 0.25} ${w * 0.46} ${top + (height - top) * 0.5}Q${w * 0.7} ${top + (height - top) * 0.75} ${w * 0.3} ${height + 10}H${w + 10}V${top + 20}Q${w * 0.8} ${top - 10} ${w * 0.62} ${top}Z`;
    const colour = mix(m.sky[0], '#3f93ae', 0.55);
    layer(
      `<path d="${shore}" fill="${bands([0, lighter(colour, 0.35)], [1, darker(colour, 0.15)])}" stroke="${lighter(ground, 0.45)}" stroke-width="${12 * unit}"/><path d="${shore}" fill="none" stroke="${darker(colour, 0.4)}" stroke-width="3" stroke-opacity=".5"/>`,
    );
    layer(waves(w * 0.62, top + 40, w * 0.34, height - top - 60, `${seed} waves`));
  } else {
    const bend = width * (0.42 + next() * 0.16);
    const road = mix(lighter(m.ground[0], 0.3), '#e0c48c', 0.6);
    if (!open)
      layer(
        `<path d="M${width * 0.49} ${foot - 6}Q${bend - width * 0.16} ${foot + (height - foot) * 0.3} ${bend} ${foot + (height - foot) * 0.55}Q${bend + width * 0.1} ${height * 0.86} ${width * 0.36} ${height + 10}H${width * 0.72}Q${bend + width * 0.3} ${height * 0.84} ${bend + width * 0.13} ${foot + (height - foot) * 0.5}Q${bend - width * 0.04} ${foot + (height - foot) * 0.26} ${width * 0.52} ${foot - 6}Z" fill="${road}" fill-opacity=".85"/>`,
      );
  }
  for (let i = 0; i < (width * (height - foot)) / 14000; i++) {
    const depth = next();
    layer(grass(next() * width * (water ? 0.3 : 1), foot + 20 + depth * (height - foot), darker(m.ground[1], 0.25)));
  }
  layer(
    line(
      Array.from(
        { length: 12 },
        () => `M${(next() * width).toFixed(0)} ${(foot + 20 + next() * (height - foot)).toFixed(0)}q36 -9 72 0`,
      ).join(''),
      darker(m.ground[1], 0.3),
      4 * unit,
      0.16,
    ),
  );
  // Equal feet keep the order in which they were put, as the sort is stable.
  things.sort((a, b) => a.y - b.y);
  for (const thing of things) layer(at(Math.round(thing.x), Math.round(thing.y), thing.art, Number(thing.k.toFixed(2))));
  return content;
}
