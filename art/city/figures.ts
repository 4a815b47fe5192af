/*
 * Turns a path below the spine folder into the puppet that is shown for it. The folder part of the
 * path decides the route: a building, a newcomer, a visitor, a guide figure, a field or one of the
 * residents. Most people pass through citizen, which keeps a few motions, calms the run into a
 * walk and shrinks the figure with set. Newcomers get a single motion of arrival instead. The
 * function citySkeletons lists paths to ask for and takes its keys from the same tables, so a new
 * resident or newcomer shows up in both.
 */
import { bodyOf, buildings as world } from '../../server/world';
import { beast } from '../figure/beast/beast';
import { beastLook } from '../figure/beast/look';
import { figureOf, namedFigure } from '../figure/cast';
import { Actor } from '../figure/effects/actor';
import { boat } from '../figure/effects/props';
import { together } from '../figure/merge';
import { general, type Look } from '../figure/person/look';
import { person } from '../figure/person/person';
import { type Curve, keys, type Motion, type Puppet, through } from '../figure/puppet';
import { at, C, disc, fade, light, line, random, rod, shape } from '../kit';
import { roof } from '../scenery/buildings';
import { livingBuilding } from './buildings';
import { cart } from './buildings/parts';
import { field } from './fields';

// Who and what lives on the map of the city: small, and drawn a little finer than the screen needs.

/** People of the city are some 90 px high. */
const SMALL = 0.29;
/**
 * Handed to set as the density of people, in place of the one their puppet came with.
 */
const FINE = 1.5;
/** The map sets a building down by the middle of its picture, which is 180 high. */
const BODY_GROUND = 90;
/** And a field by a point at its left edge. */
const FIELD = { x: 140, y: 12 };
/** And a visitor by his middle. */
const VISITOR_FEET = 46;

/** The same puppet, smaller or elsewhere. */
function set(puppet: Puppet, { x = 0, y = 0, scale = 1, density = puppet.density }): Puppet {
  // Joints with a parent are left alone because they follow it; changing them too would apply the
  // scale twice. The shift is added after scaling: a root at y 10 with scale 0.5 and y 46 ends at
  // 51.
  const joints = puppet.joints.map(joint =>
    joint.parent === null
      ? { ...joint, x: joint.x * scale + x, y: joint.y * scale + y, scale: (joint.scale ?? 1) * scale }
      : joint,
  );
  return { ...puppet, joints, density };
}

/**
 * A motion may go by several names, and one match is enough. The puppet has to own the motion,
 * since callers take the result apart without a check.
 */
const motionOf = (puppet: Puppet, name: string) => puppet.motions.find(({ names }) => names.includes(name))!;

/** A run that has become a walk: longer, and with shorter steps. */
function stroll({ names, ticks, moves, ...rest }: Motion): Motion {
  const pace = 1.9;
  const reach = 0.5;
  // Slows a curve and halves its distance from rest. Rest is 1 for scale and alpha and 0 for other
  // channels, so a scale of 1.2 becomes 1.1 and a turn of 30 becomes 15.
  const calm = (channel: string, curve: Curve): Curve => {
    const middle = /scale|alpha/.test(channel) ? 1 : 0;
    // Channels for display and behind are slowed but keep their exact values, as a halved one
    // would no longer be one of the values the curve chose.
    return /display|behind/.test(channel) ? tick => curve(tick / pace) : tick => middle + (curve(tick / pace) - middle) * reach;
  };
  const calmed = Object.entries(moves).map(([channel, curve]) => [channel, calm(channel, curve)]);
  // A run of 20 ticks comes out as 38, and its tick 19 reads the old tick 10. Names are kept, so
  // the walk still answers to run.
  return { ...rest, names, ticks: Math.round(ticks * pace), headwind: 0.2, moves: Object.fromEntries(calmed) };
}

/** Somebody who lives in the city, with what he does besides standing and walking. */
function citizen(puppet: Puppet, more: Motion[] = []): Puppet {
  // Motions other than these three and those in more are dropped, and the puppet must have idle,
  // stand and run.
  const motions = [motionOf(puppet, 'idle'), motionOf(puppet, 'stand'), stroll(motionOf(puppet, 'run')), ...more];
  return set({ ...puppet, motions }, { scale: SMALL, density: FINE });
}

/**
 * The look is spread last, so what a caller gives wins over the plain man with a straw hat and
 * empty hands.
 */
const dressed = (name: string, cloth: string, look: Partial<Look>) =>
  person(general(name, cloth, { woman: false, dress: 'plain', cape: false, headgear: 'straw', weapon: 'none', ...look }));

/** Strikes with what he holds, again and again. */
const work: Motion = {
  names: ['caiji', 'caiji1', 'caji'],
  ticks: 64,
  loops: true,
  moves: through(
    [0, 'torso @4'],
    [18, 'torso @-12 hips -3 weapon -12 -34 @-62 free -8 -18'],
    [27, 'torso @22 hips 4 7 weapon 6 20 @58 free 12 8 head @8'],
    [34, 'torso @19 hips 3 6 weapon 4 17 @52 free 10 6'],
    [64, 'torso @4'],
  ),
};

/** Sits on his heels. */
const sit = (puppet: Puppet): Motion => {
  const { moves, ...rest } = motionOf(puppet, 'stand');
  // Adds 32 to the stand's own movement of the hips instead of replacing it, so the body keeps
  // moving while it sits. A stand without that channel counts as 0.
  const lower: Curve = tick => 32 + (moves['hips.y']?.(tick) ?? 0);
  return { ...rest, names: ['zuo'], moves: { ...moves, 'hips.y': lower, 'footN.x': () => -7, 'footF.x': () => 9 } };
};

/** Comes across the yard and goes into the house. */
function newcomer(trade: string): Puppet {
  const puppet = namedFigure(`npcBody/${trade}`)!;
  const { ticks, moves } = stroll(motionOf(puppet, 'run'));
  // Repeats the walk for 116 ticks by taking the tick modulo its length, while way carries the
  // figure from x -190 to 0. It grows from half size in the first 8 ticks and shrinks back after
  // tick 102, as it reaches the door.
  const arrive: Motion = {
    names: ['animation'],
    ticks: 116,
    moves: {
      ...Object.fromEntries(Object.entries(moves).map(([channel, curve]) => [channel, (tick: number) => curve(tick % ticks)])),
      'way.x': keys([0, -190], [116, 0]),
      'way.y': keys([0, 8], [92, 6], [116, 0]),
      'way.scaleX': keys([0, 0.5], [8, 1], [102, 1], [116, 0.5]),
      'way.scaleY': keys([0, 0.5], [8, 1], [102, 1], [116, 0.5]),
    },
  };
  // Scaling comes before way is put above the old roots. The shrinking therefore stays on the
  // figure itself, and the path of 190 is not shortened by it.
  const small = set(puppet, { scale: SMALL, density: FINE });
  return {
    ...small,
    joints: [
      { name: 'way', parent: null, x: 0, y: 0 },
      ...small.joints.map(joint => (joint.parent === null ? { ...joint, parent: 'way' } : joint)),
    ],
    motions: [arrive],
  };
}

/**
 * Drawn 2.3 times as large because citizen later shrinks the whole wagon: 2.3 * 0.29 is about
 * 0.67.
 */
const oxCart = () => wagon('ox', () => at(0, 0, cart(), 2.3));

/**
 * The shaft ends at x 150, which becomes -40 next to the animal once wagon has moved the load by
 * -190.
 */
const coach = () =>
  rod('M50 -58L150 -40', '#a1703f', 8, 8) +
  shape('M-84 -64V-146H50V-64Z', fade('#cf4d3c', '#96301f'), 8) +
  shape('M-60 -88V-132H-22V-88ZM-10 -88V-132H28V-88Z', '#3a2115', 6) +
  light('M-57 -91V-129H-46Q-44 -104 -57 -91ZM25 -91V-129H14Q12 -104 25 -91Z', 1, '#f4d890') +
  shape('M-94 -52H62V-66H-94Z', '#b57d4b', 7) +
  at(-17, -144, roof(86, 24, '#4d6f9f'), 2);

/** Drawn by an animal. */
function wagon(species: 'ox' | 'horse', draw: () => string): Puppet {
  const wheel = () =>
    disc(0, 0, 30, '#d9b98a', 8) +
    line('M0 -26V26M-26 0H26M-18 -18L18 18M18 -18L-18 18', '#7a4e2c', 5) +
    disc(0, 0, 7, '#3a2115', 0);
  // Idle and run hold the same two shows, and in run the wheel makes one full turn in 104 ticks,
  // so it ends in the position it started from.
  const load = new Actor()
    .action(['idle'], 104, [
      { draw, solid: true },
      { draw: wheel, solid: true, x: -14, y: -28 },
    ])
    .action(['run'], 104, [
      { draw, solid: true },
      { draw: wheel, solid: true, x: -14, y: -28, moves: { turn: tick => (tick / 104) * 360 } },
    ])
    .done();
  const animal = beast(beastLook(`${species} cart`, { species, gear: 'none' }));
  // The load follows the animal by the first name of the motion: run turns the wheel, and whatever
  // else the animal does leaves it idle.
  return together(animal, { puppet: load, x: -190, y: 4, motion: ([name]) => (name === 'run' ? 'run' : 'idle') });
}

/** Light that plays on a stretch of water. */
function ripples(): Puppet {
  const next = random('ripples');
  const ticks = 300;
  // T mirrors the control point of the first curve, so the left half rises and the right half
  // dips.
  const wave = (length: number) => () => line(`M${-length} 0Q${-length / 2} -7 0 0T${length} 0`, '#eafcff', 4);
  const shows = Array.from({ length: 9 }, (_, i) => {
    const begin = (i * ticks) / 9;
    // Adding ticks before the remainder keeps it from going negative: at tick 0 a ripple that
    // begins at 100 is 200 ticks old.
    const since = (tick: number) => (tick - begin + ticks) % ticks;
    return {
      draw: wave(8 + next() * 7),
      solid: true,
      x: (next() - 0.5) * 34,
      y: (next() - 0.6) * 110,
      moves: {
        // Fades in and out over the first 150 ticks, with its peak of 0.8 at 75, and is unseen for
        // the rest.
        alpha: (tick: number) =>
          0.8 * Math.max(0, Math.sin((since(tick) / (ticks * 0.5)) * Math.PI)) * Number(since(tick) < ticks / 2),
        // Drifts down by 27 in a full round. The leap back to the start falls in the unseen half.
        y: (tick: number) => since(tick) * 0.09,
      },
    };
  });
  return new Actor(1.2).action(['idle'], ticks, shows).done();
}

/** Three cranes that cross the sky one behind the other. */
function cranes(): Puppet {
  const ticks = 1500;
  const wing = () =>
    shape('M0 2Q10 -16 30 -18Q46 -16 54 -6Q34 -10 20 0Q10 6 0 6Z', '#fdfaf2', 3) +
    light('M34 -15Q48 -13 54 -6Q44 -10 34 -9Z', 1, C.ink);
  const body = () => shape('M-26 3Q-6 -7 12 -4L32 -10L34 -7L14 4Q-4 9 -26 3Z', '#fdfaf2', 2.6) + disc(31, -8, 2.6, C.red, 0);
  const shows = [0, 1, 2].flatMap(i => {
    // Shared by the body and both wings so that they stay together. The birds trail each other by
    // 56 and fly 0, 40 and 12 lower.
    const glide = {
      x: (tick: number) => (tick / ticks - 0.5) * 1500 - i * 56,
      y: (tick: number) => 26 * Math.sin((tick / ticks) * 9) + (i % 2 ? 34 : 0) + i * 6,
    };
    // Runs from -0.6 to 1.1, and a negative value folds the wing below the body. One beat takes 50
    // ticks, so 30 of them fill the 1500 without a jump at the end.
    const flap = (tick: number) => 0.25 + 0.85 * Math.sin((tick / 50 + i * 0.27) * Math.PI * 2);
    return [
      { draw: wing, solid: true, moves: { ...glide, scaleX: () => 0.8, scaleY: (tick: number) => flap(tick) * 0.9 } },
      { draw: body, solid: true, moves: glide },
      { draw: wing, solid: true, moves: { ...glide, scaleX: () => -0.62, scaleY: flap } },
    ];
  });
  return set(new Actor(1.4).action(['idle'], ticks, shows).done(), { scale: 0.8 });
}

/**
 * Functions, so that a puppet is built when its name is asked for and not on loading.
 */
const residents: Record<string, () => Puppet> = {
  water: ripples,
  boat: () => set(boat('#f4e2bd', true), { scale: 0.5, density: 2 }),
  junk: () => set(boat('#d8553f', false), { scale: 0.62, density: 2 }),
  birds: cranes,
  scholar: () => citizen(dressed('scholar', '#5f8aa8', { dress: 'robe', headgear: 'scarf' })),
  maid: () => citizen(dressed('maid', '#6fae8a', { woman: true, dress: 'robe', headgear: 'bun', burden: 'basket' })),
  monk: () => citizen(dressed('monk', '#d89a3c', { dress: 'robe', headgear: 'bald', weapon: 'staff', beard: 'none' })),
  // The second set multiplies the first, 0.29 * 0.72 or about 0.21, and keeps the density it
  // finds.
  child: () => set(citizen(dressed('child', '#e0705a', { headgear: 'pin', beard: 'none', hair: '#2b1c16' })), { scale: 0.72 }),
  bailangqi: () => citizen(oxCart()),
  jinjiahu: () => citizen(figureOf('390011')),
  nanmanwang: () => citizen(dressed('peddler', '#5f86a0', { girth: 1.06, burden: 'pole' })),
  wazhanshi: () => citizen(figureOf('290010')),
  yaoyaoqie: () => citizen(dressed('lady', '#d87a9a', { woman: true, dress: 'robe', headgear: 'rings' })),
  yangzhengmian: () => citizen(dressed('reaper', '#7f9f5a', { weapon: 'sabre' }), [work]),
  'yangbeimian-a': () => citizen(dressed('woodcutter', '#a8685a', { weapon: 'axe', headgear: 'turban' }), [work]),
  xiong: () => citizen(dressed('miner', '#6f8aa8', { weapon: 'hammer', headgear: 'band', girth: 1.16 }), [work]),
  laoshubei: () => citizen(dressed('mason', '#c9a45c', { weapon: 'hammer' }), [work]),
  laoshuzhengmian: () => citizen(dressed('digger', '#8a7aa8', { weapon: 'axe', headgear: 'band' }), [work]),
  ji: () => {
    // Held in a constant because the sitting motion is made from the stand of the very puppet it
    // is added to.
    const gatherer = dressed('gatherer', '#4f9a72', { headgear: 'straw', beard: 'goatee', burden: 'basket' });
    return citizen(gatherer, [sit(gatherer)]);
  },
};

/** Who comes to settle. */
const newcomers: Record<string, string> = { laopopo: 'laopopo', xingxing3: 'farmer', xiong2: 'mason', xiongmao: 'merchant' };

/** The puppet behind a path below `res/spine/`; null where it is nobody of the city. */
export function cityFigure(path: string): Puppet | null {
  if (path === 'mount/mache') return citizen(wagon('horse', coach));
  // Splits at the last slash: build/addPeople/xiong2 gives the folder build/addPeople and the name
  // xiong2. A path without a slash has an empty folder and ends in null. The path must not be
  // empty or end in a slash, as nothing would match.
  const [, folder = '', name] = /^(?:(.*)\/)?([^/]+)$/.exec(path)!;
  if (folder === 'buildBody') return set(livingBuilding(name), { y: BODY_GROUND });
  // A name that is not in the table is itself taken as the trade.
  if (folder === 'build/addPeople') return newcomer(newcomers[name] ?? name);
  if (folder === 'npcBody') return set(citizen(namedFigure(path)!), { y: VISITOR_FEET });
  // These two skip citizen and so keep the motions they came with.
  if (folder === 'guide' && /renqun|xiake/.test(name)) return set(namedFigure(path)!, { scale: SMALL, density: FINE });
  if (folder !== 'build') return null;
  // The numbers that field accepts, caught before the residents are searched.
  if (/^2[4-8]$/.test(name)) return set(field(Number(name)), FIELD);
  return residents[name]?.() ?? null;
}

/** All of them, by path. */
export function citySkeletons(): string[] {
  // Buildings count from 1, hence i + 1, while stages count from 0. The kinds collect and wonder
  // get no body here.
  const bodies = world.flatMap(({ kind, names }, i) =>
    kind === 'collect' || kind === 'wonder' ? [] : names.map((_, stage) => `buildBody/${bodyOf(i + 1, stage)}`),
  );
  const people = Object.keys(newcomers).map(name => `build/addPeople/${name}`);
  return [
    ...bodies,
    ...people,
    ...[24, 25, 26, 27, 28, ...Object.keys(residents)].map(name => `build/${name}`),
    'guide/renqun',
    'guide/xiake',
  ];
}
