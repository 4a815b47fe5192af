import { Action } from '../../../src/core/Action';
import { type Curve, jumps, type Motion, sum, through, wave } from '../puppet';
import { moods, mouths } from './face';
import type { Look, Weapon } from './look';
import { isPole } from './weapons';

const [, shut, fierce, hurt] = moods.keys();
const [, open, teeth] = mouths.keys();

type Poses = Parameters<typeof through>;

function act(names: string[], poses: Poses, events: Motion['events'] = [], more: Record<string, Curve> = {}): Motion {
  return { names, ticks: poses.at(-1)![0], events, moves: { ...through(...poses), ...more } };
}

function loop(names: string[], ticks: number, moves: Record<string, Curve>): Motion {
  return { names, ticks, loops: true, moves };
}

const blink = (...at: number[]) =>
  jumps(
    [0, 0],
    ...at.flatMap((tick): [number, number][] => [
      [tick, shut],
      [tick + 7, 0],
    ]),
  );

/** Breathing, which all else rests on. */
function breath(ticks: number, depth = 1): Record<string, Curve> {
  const turns = Math.round(ticks / 110);
  return {
    'hips.y': wave(ticks, 1.3 * depth, 0, turns, 0.8),
    'torso.scaleY': wave(ticks, 0.013 * depth, 0.42, turns, 1),
    'torso.turn': wave(ticks, 0.9 * depth, 0.15, turns),
    'head.y': wave(ticks, 0.8 * depth, 0.6, turns),
    'head.turn': wave(ticks, 1.4 * depth, 0.34, turns),
    'weapon.y': wave(ticks, 1.2 * depth, 0.58, turns),
    'weapon.turn': wave(ticks, 1.6 * depth, 0.4, turns),
    'free.y': wave(ticks, 1.4 * depth, 0.64, turns),
    'nearPad.y': wave(ticks, 0.8 * depth, 0.66, turns),
    'farPad.y': wave(ticks, 0.8 * depth, 0.66, turns),
  };
}

function run(pole: boolean): Motion {
  const ticks = 34;
  const stride = 27;
  // A foot goes back on the ground and comes forward through the air.
  const foot = (phase: number, rest: number): Record<'x' | 'y' | 'turn', Curve> => ({
    x: tick => stride * Math.cos((tick / ticks + phase) * Math.PI * 2) - rest + 2,
    y: tick => Math.min(0, 24 * Math.sin((tick / ticks + phase) * Math.PI * 2)),
    turn: tick =>
      Math.max(-24, 52 * Math.sin((tick / ticks + phase - 0.56) * Math.PI * 2)) *
      (Math.sin((tick / ticks + phase) * Math.PI * 2) < 0.2 ? 1 : 0.12),
  });
  const near = foot(0, -15);
  const far = foot(0.5, 16);
  return loop([Action.RUN, 'move', 'walk'], ticks, {
    'footN.x': near.x,
    'footN.y': near.y,
    'footN.turn': near.turn,
    'footF.x': far.x,
    'footF.y': far.y,
    'footF.turn': far.turn,
    'hips.y': wave(ticks, 5, 0.1, 2, 0),
    'hips.turn': wave(ticks, 2, 0.2, 1, 5),
    'torso.turn': wave(ticks, 2.5, 0.3, 2, 9),
    'torso.scaleY': wave(ticks, 0.03, 0.35, 2, 1),
    'head.turn': wave(ticks, 3, 0.55, 2, -8),
    'free.x': wave(ticks, 19, 0.25, 1, 4),
    'free.y': wave(ticks, 6, 0.2, 2, -3),
    'weapon.x': wave(ticks, 6, 0.75, 1, pole ? -8 : 0),
    'weapon.y': wave(ticks, 3, 0.3, 2, pole ? 5 : 0),
    'weapon.turn': wave(ticks, 4, 0.5, 2, pole ? 52 : 18),
    'bone_Shadow.scaleX': wave(ticks, 0.06, 0.6, 2, 1),
  });
}

interface Fight {
  attack1: Motion;
  skill1: Motion;
  skill2: Motion;
  skill3: Motion;
}

const ready = { 'eyes.display': fierce };
const shout = { 'eyes.display': fierce, 'mouth.display': open };
const calm = { 'eyes.display': 0, 'mouth.display': 0 };

/** The path that a struck enemy takes through the air, in the px of its own figure. */
const flight = (...poses: [tick: number, x: number, y: number][]) =>
  through(...poses.map(([tick, x, y]): Poses[number] => [tick, { 'bone_fly.x': x, 'bone_fly.y': y }]));

function poleFight(): Fight {
  const level = { 'near.hold': 1, 'weapon.turn': 82 };
  return {
    attack1: act(
      [Action.ATTACT1, 'attack', 'attack2'],
      [
        [0, { ...calm, 'arc.alpha': 0, 'lance.alpha': 0 }],
        [
          13,
          {
            ...ready,
            ...level,
            'hips.x': -15,
            'hips.y': 8,
            'torso.turn': -13,
            'head.turn': 9,
            'weapon.x': -42,
            'weapon.y': -4,
            'footN.x': -11,
          },
        ],
        [17, { 'footF.y': -7, 'lance.alpha': 0 }],
        [
          20,
          {
            ...shout,
            ...level,
            'hips.x': 27,
            'hips.y': 9,
            'torso.turn': 15,
            'head.turn': -9,
            'weapon.x': 8,
            'weapon.y': -8,
            'footF.x': 30,
            'footF.y': 0,
            'footN.x': -9,
            'lance.alpha': 1,
          },
        ],
        [
          28,
          {
            ...level,
            'hips.x': 31,
            'hips.y': 9,
            'torso.turn': 17,
            'head.turn': -11,
            'weapon.x': 11,
            'weapon.y': -9,
            'footF.x': 30,
            'lance.alpha': 0,
          },
        ],
        [
          40,
          {
            ...calm,
            'hips.x': 8,
            'hips.y': 3,
            'torso.turn': 3,
            'head.turn': 0,
            'weapon.turn': 40,
            'near.hold': 0.6,
            'footF.x': 8,
            'footF.y': -5,
          },
        ],
        [54, { 'near.hold': 0, 'arc.alpha': 0, 'lance.alpha': 0 }],
      ],
      [['Hit', 19]],
    ),
    skill1: act(
      [Action.SKILL1],
      [
        [0, { ...calm, 'arc.alpha': 0 }],
        [
          14,
          {
            ...ready,
            'near.hold': 1,
            'hips.x': -10,
            'hips.y': 9,
            'torso.turn': -20,
            'head.turn': 15,
            'weapon.x': -46,
            'weapon.y': -22,
            'weapon.turn': -66,
            'footN.x': -10,
            'arc.alpha': 0,
            'arc.turn': -80,
          },
        ],
        [
          22,
          {
            ...shout,
            'near.hold': 1,
            'hips.x': 20,
            'hips.y': 7,
            'torso.turn': 16,
            'head.turn': -8,
            'weapon.x': -6,
            'weapon.y': -2,
            'weapon.turn': 112,
            'footF.x': 22,
            'arc.alpha': 1,
            'arc.turn': 12,
          },
        ],
        [29, { 'near.hold': 1, 'hips.x': 23, 'torso.turn': 19, 'weapon.turn': 124, 'arc.alpha': 0, 'arc.turn': 34 }],
        [
          37,
          {
            ...ready,
            'near.hold': 1,
            'hips.x': 14,
            'hips.y': 10,
            'torso.turn': 20,
            'head.turn': -14,
            'weapon.x': -20,
            'weapon.y': 6,
            'weapon.turn': 152,
            'footF.x': 22,
            'arc.alpha': 0,
            'arc.turn': 74,
            'arc.scaleY': -1,
          },
        ],
        [
          44,
          {
            ...shout,
            'near.hold': 1,
            'hips.x': 26,
            'hips.y': -2,
            'torso.turn': -10,
            'head.turn': 6,
            'weapon.x': -6,
            'weapon.y': -26,
            'weapon.turn': -8,
            'arc.alpha': 1,
            'arc.turn': -20,
            'arc.scaleY': -1,
          },
        ],
        [
          53,
          { 'near.hold': 1, 'hips.x': 24, 'torso.turn': -13, 'weapon.turn': -24, 'arc.alpha': 0, 'arc.turn': -44, 'footF.x': 22 },
        ],
        [66, { ...calm, 'near.hold': 0.4, 'hips.x': 5, 'footF.x': 5, 'footF.y': -5, 'weapon.turn': -4, 'torso.turn': -2 }],
        [78, { 'near.hold': 0, 'arc.alpha': 0, 'arc.turn': -44, 'arc.scaleY': -1 }],
      ],
      [
        ['Hit', 21],
        ['Hit2', 43],
      ],
    ),
    skill2: act(
      [Action.SKILL2],
      [
        [0, { ...calm, 'arc.alpha': 0 }],
        [
          14,
          {
            ...ready,
            'near.hold': 1,
            'hips.x': -6,
            'hips.y': 15,
            'torso.turn': 14,
            'head.turn': -10,
            'weapon.x': -30,
            'weapon.y': 10,
            'weapon.turn': 150,
            'arc.alpha': 0,
            'arc.turn': 70,
            'arc.scaleY': -1,
          },
        ],
        [
          22,
          {
            ...shout,
            'near.hold': 1,
            'hips.x': 20,
            'hips.y': -7,
            'torso.turn': -16,
            'head.turn': -6,
            'weapon.x': -10,
            'weapon.y': -32,
            'weapon.turn': -14,
            'footF.x': 20,
            'arc.alpha': 1,
            'arc.turn': -30,
            'arc.scaleY': -1,
          },
        ],
        [
          32,
          {
            'near.hold': 1,
            'hips.y': 6,
            'torso.turn': -12,
            'weapon.turn': -26,
            'arc.alpha': 0,
            'arc.turn': -52,
            'arc.scaleY': -1,
            'body.y': 0,
          },
        ],
        [
          38,
          {
            'near.hold': 1,
            'hips.x': 16,
            'hips.y': 17,
            'torso.turn': 8,
            'body.y': 0,
            'weapon.turn': -40,
            'footF.x': 20,
            'bone_Shadow.scaleX': 1,
            'arc.scaleY': 1,
            'arc.turn': -80,
          },
        ],
        [
          54,
          {
            ...ready,
            'near.hold': 1,
            'hips.x': 20,
            'hips.y': 0,
            'torso.turn': -18,
            'head.turn': 14,
            'body.y': -128,
            'body.turn': -8,
            'weapon.x': -44,
            'weapon.y': -30,
            'weapon.turn': -72,
            'footN.x': 12,
            'footN.y': -16,
            'footF.x': 10,
            'footF.y': -26,
            'arc.alpha': 0,
            'bone_Shadow.scaleX': 0.6,
          },
        ],
        [
          64,
          {
            ...shout,
            'near.hold': 1,
            'body.y': -122,
            'body.turn': 10,
            'torso.turn': 18,
            'head.turn': -12,
            'weapon.x': -8,
            'weapon.y': 0,
            'weapon.turn': 118,
            'arc.alpha': 1,
            'arc.turn': 14,
          },
        ],
        [
          74,
          {
            'near.hold': 1,
            'body.y': 0,
            'body.turn': 6,
            'hips.y': 18,
            'footN.x': -8,
            'footN.y': 0,
            'footF.x': 22,
            'footF.y': 0,
            'weapon.turn': 130,
            'arc.alpha': 0,
            'arc.turn': 40,
            'bone_Shadow.scaleX': 1.1,
          },
        ],
        [
          84,
          {
            'near.hold': 1,
            'body.y': 0,
            'body.turn': 0,
            'hips.y': 12,
            'hips.x': 16,
            'torso.turn': 16,
            'footF.x': 20,
            'weapon.turn': 122,
          },
        ],
        [104, { ...calm, 'near.hold': 0, 'arc.alpha': 0, 'arc.turn': 40 }],
      ],
      [
        ['Hit3', 21],
        [Action.FLY_START, 21],
        ['Hit3', 63],
        [Action.FLY_OVER, 74],
      ],
      flight([21, 0, 0], [36, -24, -210], [50, -34, -250], [62, -38, -240], [74, -70, 0]),
    ),
    skill3: act(
      [Action.SKILL3],
      [
        [0, { ...calm, 'arc.alpha': 0 }],
        [
          12,
          {
            ...ready,
            'near.hold': 1,
            'hips.y': 18,
            'torso.turn': 10,
            'weapon.turn': -20,
            'weapon.x': -20,
            'body.y': 0,
            'body.x': 0,
          },
        ],
        [
          28,
          {
            'near.hold': 1,
            'body.y': -96,
            'body.x': 26,
            'body.turn': -14,
            'hips.y': 0,
            'torso.turn': -20,
            'head.turn': 16,
            'weapon.x': -42,
            'weapon.y': -36,
            'weapon.turn': -64,
            'footN.x': 8,
            'footN.y': -18,
            'footF.y': -28,
            'arc.alpha': 0,
            'arc.turn': -84,
            'bone_Shadow.x': 26,
            'bone_Shadow.scaleX': 0.66,
          },
        ],
        [34, { 'near.hold': 1, 'body.y': -92, 'body.x': 36, 'weapon.turn': -76 }],
        [
          42,
          {
            ...shout,
            'near.hold': 1,
            'body.y': 0,
            'body.x': 52,
            'body.turn': 6,
            'hips.y': 20,
            'torso.turn': 24,
            'head.turn': -14,
            'weapon.x': -4,
            'weapon.y': 8,
            'weapon.turn': 104,
            'footN.x': -12,
            'footN.y': 0,
            'footF.x': 22,
            'footF.y': 0,
            'arc.alpha': 1,
            'arc.turn': 16,
            'bone_Shadow.x': 52,
            'bone_Shadow.scaleX': 1.14,
          },
        ],
        [
          52,
          {
            'near.hold': 1,
            'body.y': 0,
            'body.turn': 0,
            'hips.y': 16,
            'torso.turn': 21,
            'weapon.turn': 100,
            'arc.alpha': 0,
            'arc.turn': 42,
            'footN.x': -12,
            'footF.x': 22,
          },
        ],
        [64, { ...calm, 'near.hold': 0.7, 'body.x': 44, 'hips.y': 8, 'bone_Shadow.x': 44 }],
        [86, { 'near.hold': 0, 'arc.alpha': 0, 'arc.turn': 42 }],
      ],
      [['Hit2', 41]],
    ),
  };
}

function bladeFight(): Fight {
  return {
    attack1: act(
      [Action.ATTACT1, 'attack', 'attack2'],
      [
        [0, { ...calm, 'arc.alpha': 0 }],
        [
          12,
          {
            ...ready,
            'hips.x': -13,
            'hips.y': 7,
            'torso.turn': -17,
            'head.turn': 12,
            'weapon.x': -34,
            'weapon.y': -40,
            'weapon.turn': -92,
            'free.x': 22,
            'free.y': -12,
            'footN.x': -9,
            'arc.alpha': 0,
            'arc.turn': -84,
          },
        ],
        [
          19,
          {
            ...shout,
            'hips.x': 25,
            'hips.y': 8,
            'torso.turn': 17,
            'head.turn': -9,
            'weapon.x': 6,
            'weapon.y': 4,
            'weapon.turn': 92,
            'free.x': -12,
            'free.y': -16,
            'footF.x': 28,
            'arc.alpha': 1,
            'arc.turn': 8,
          },
        ],
        [
          27,
          {
            'hips.x': 28,
            'torso.turn': 21,
            'weapon.x': 0,
            'weapon.y': 10,
            'weapon.turn': 112,
            'arc.alpha': 0,
            'arc.turn': 32,
            'footF.x': 28,
          },
        ],
        [38, { ...calm, 'hips.x': 8, 'footF.x': 8, 'footF.y': -5, 'torso.turn': 4, 'weapon.turn': 40 }],
        [50, { 'arc.alpha': 0, 'arc.turn': 32 }],
      ],
      [['Hit', 18]],
    ),
    skill1: act(
      [Action.SKILL1],
      [
        [0, { ...calm, 'arc.alpha': 0 }],
        [
          11,
          {
            ...ready,
            'hips.x': -12,
            'hips.y': 8,
            'torso.turn': -18,
            'head.turn': 12,
            'weapon.x': -36,
            'weapon.y': -40,
            'weapon.turn': -96,
            'free.x': 22,
            'free.y': -12,
            'arc.turn': -84,
            'arc.alpha': 0,
          },
        ],
        [
          18,
          {
            ...shout,
            'hips.x': 18,
            'torso.turn': 16,
            'head.turn': -8,
            'weapon.x': 4,
            'weapon.y': 4,
            'weapon.turn': 96,
            'free.x': -10,
            'footF.x': 20,
            'arc.alpha': 1,
            'arc.turn': 8,
          },
        ],
        [
          25,
          {
            'hips.x': 18,
            'torso.turn': 20,
            'weapon.x': -8,
            'weapon.y': 14,
            'weapon.turn': 128,
            'arc.alpha': 0,
            'arc.turn': 60,
            'arc.scaleY': 1,
          },
        ],
        [
          31,
          {
            ...ready,
            'hips.y': 12,
            'torso.turn': 21,
            'weapon.x': -16,
            'weapon.turn': 146,
            'arc.scaleY': -1,
            'arc.turn': 74,
            'footF.x': 20,
            'footN.x': 0,
          },
        ],
        [
          38,
          {
            ...shout,
            'hips.x': 32,
            'hips.y': -3,
            'torso.turn': -12,
            'head.turn': 4,
            'weapon.x': 8,
            'weapon.y': -44,
            'weapon.turn': -2,
            'free.x': -16,
            'free.y': -10,
            'footN.x': 14,
            'arc.alpha': 1,
            'arc.turn': -22,
            'arc.scaleY': -1,
          },
        ],
        [
          47,
          { 'hips.x': 32, 'torso.turn': -16, 'weapon.turn': -30, 'arc.alpha': 0, 'arc.turn': -48, 'footF.x': 22, 'footN.x': 14 },
        ],
        [70, { ...calm, 'arc.alpha': 0, 'arc.turn': -48, 'arc.scaleY': -1 }],
      ],
      [
        ['Hit', 17],
        ['Hit2', 37],
      ],
    ),
    skill2: act(
      [Action.SKILL2],
      [
        [0, { ...calm, 'arc.alpha': 0 }],
        [
          13,
          {
            ...ready,
            'hips.y': 17,
            'torso.turn': 16,
            'head.turn': -10,
            'weapon.x': -24,
            'weapon.y': 14,
            'weapon.turn': 140,
            'arc.alpha': 0,
            'arc.turn': 70,
            'arc.scaleY': -1,
            'body.y': 0,
          },
        ],
        [
          21,
          {
            ...shout,
            'hips.x': 20,
            'hips.y': -6,
            'torso.turn': -15,
            'weapon.x': 4,
            'weapon.y': -46,
            'weapon.turn': -6,
            'free.x': -14,
            'footF.x': 18,
            'arc.alpha': 1,
            'arc.turn': -28,
            'arc.scaleY': -1,
            'body.y': -22,
            'footN.y': 0,
          },
        ],
        [34, { 'weapon.turn': -40, 'arc.alpha': 0, 'arc.turn': -50, 'arc.scaleY': -1, 'body.y': -6, 'hips.y': 10 }],
        [
          50,
          {
            ...ready,
            'body.y': -126,
            'body.turn': -10,
            'hips.x': 22,
            'hips.y': 0,
            'torso.turn': -18,
            'head.turn': 14,
            'weapon.x': -34,
            'weapon.y': -44,
            'weapon.turn': -100,
            'footN.x': 10,
            'footN.y': -18,
            'footF.y': -26,
            'arc.turn': -84,
            'arc.scaleY': 1,
            'arc.alpha': 0,
            'bone_Shadow.scaleX': 0.6,
          },
        ],
        [
          60,
          {
            ...shout,
            'body.y': -120,
            'body.turn': 12,
            'torso.turn': 18,
            'head.turn': -10,
            'weapon.x': 4,
            'weapon.y': 6,
            'weapon.turn': 110,
            'arc.alpha': 1,
            'arc.turn': 12,
          },
        ],
        [
          70,
          {
            'body.y': 0,
            'body.turn': 4,
            'hips.y': 18,
            'footN.y': 0,
            'footF.y': 0,
            'footF.x': 20,
            'weapon.turn': 126,
            'arc.alpha': 0,
            'arc.turn': 40,
            'bone_Shadow.scaleX': 1.1,
          },
        ],
        [80, { 'body.y': 0, 'body.turn': 0, 'hips.x': 16, 'hips.y': 10, 'torso.turn': 14, 'footF.x': 18 }],
        [98, { ...calm, 'arc.alpha': 0, 'arc.turn': 40 }],
      ],
      [
        ['Hit3', 20],
        [Action.FLY_START, 20],
        ['Hit3', 59],
        [Action.FLY_OVER, 70],
      ],
      flight([20, 0, 0], [34, -24, -200], [48, -34, -240], [58, -38, -232], [70, -70, 0]),
    ),
    skill3: act(
      [Action.SKILL3],
      [
        [0, { ...calm, 'arc.alpha': 0 }],
        [10, { ...ready, 'hips.y': 17, 'torso.turn': 9, 'weapon.turn': -40, 'body.y': 0, 'body.x': 0 }],
        [
          28,
          {
            'body.y': -92,
            'body.x': 30,
            'body.turn': 352,
            'hips.y': 0,
            'torso.turn': -16,
            'weapon.x': -34,
            'weapon.y': -46,
            'weapon.turn': -96,
            'footN.x': 10,
            'footN.y': -24,
            'footF.x': -8,
            'footF.y': -30,
            'arc.alpha': 0,
            'arc.turn': -84,
            'bone_Shadow.x': 30,
            'bone_Shadow.scaleX': 0.66,
          },
        ],
        [32, { 'body.y': -90, 'body.x': 36, 'body.turn': 356 }],
        [
          40,
          {
            ...shout,
            'body.y': 0,
            'body.x': 52,
            'body.turn': 366,
            'hips.y': 20,
            'torso.turn': 24,
            'head.turn': -14,
            'weapon.x': 4,
            'weapon.y': 14,
            'weapon.turn': 106,
            'free.x': -16,
            'free.y': -20,
            'footN.x': -12,
            'footN.y': 0,
            'footF.x': 22,
            'footF.y': 0,
            'arc.alpha': 1,
            'arc.turn': 16,
            'bone_Shadow.x': 52,
            'bone_Shadow.scaleX': 1.14,
          },
        ],
        [
          50,
          {
            'body.y': 0,
            'body.turn': 360,
            'hips.y': 16,
            'torso.turn': 20,
            'weapon.turn': 102,
            'arc.alpha': 0,
            'arc.turn': 42,
            'footF.x': 22,
          },
        ],
        [62, { ...calm, 'body.x': 44, 'bone_Shadow.x': 44 }],
        [84, { 'body.turn': 360, 'arc.alpha': 0, 'arc.turn': 42 }],
      ],
      [['Hit2', 39]],
    ),
  };
}

function bowFight(): Fight {
  const aim = { 'near.hold': 1, 'weapon.x': 8, 'weapon.y': -17, 'weapon.turn': -4 };
  const drawn = {
    ...aim,
    ...ready,
    'string.x': -34,
    'arrow.alpha': 1,
    'grip2.x': -34,
    'torso.turn': -7,
    'head.turn': 4,
    'hips.x': -6,
    'hips.y': 5,
    'footN.x': -10,
  };
  const loosed = {
    ...aim,
    ...shout,
    'string.x': 0,
    'arrow.alpha': 0,
    'grip2.x': -42,
    'torso.turn': -12,
    'head.turn': 2,
    'hips.x': -10,
    'footN.x': -10,
  };
  const shot = (at: number): Poses => [
    [at, { ...aim, 'string.x': 0, 'arrow.alpha': 1, 'grip2.x': 0 }],
    [at + 13, drawn],
    [at + 18, { ...drawn, 'string.x': -37, 'grip2.x': -37 }],
    [at + 20, loosed],
  ];
  const rest = { ...calm, 'arrow.alpha': 0, 'near.hold': 0 };
  return {
    attack1: act(
      [Action.ATTACT1, 'attack', 'attack2', 'sheji'],
      [[0, rest], ...shot(9), [37, { ...aim, ...ready, 'grip2.x': -30 }], [54, rest]],
      [['Hit', 29]],
    ),
    skill1: act(
      [Action.SKILL1],
      [[0, rest], ...shot(8), ...shot(32), ...shot(56), [86, { ...aim, 'grip2.x': -30 }], [102, rest]],
      [
        ['Hit', 28],
        ['Hit', 52],
        ['Hit2', 76],
      ],
    ),
    skill2: act(
      [Action.SKILL2],
      [
        [0, rest],
        [12, { ...aim, 'hips.y': 18, 'torso.turn': 8, 'string.x': 0, 'body.y': 0, 'arrow.alpha': 1, 'grip2.x': 0 }],
        [
          26,
          { ...drawn, 'body.y': -70, 'body.turn': 14, 'hips.y': 0, 'footN.y': -12, 'footF.y': -24, 'bone_Shadow.scaleX': 0.7 },
        ],
        [30, { ...drawn, 'body.y': -74, 'body.turn': 16, 'string.x': -37, 'grip2.x': -37 }],
        [32, { ...loosed, 'body.y': -72, 'body.turn': 12 }],
        [
          46,
          {
            ...aim,
            'body.y': 0,
            'body.turn': 0,
            'hips.y': 16,
            'footN.y': 0,
            'footF.y': 0,
            'bone_Shadow.scaleX': 1.1,
            'grip2.x': -10,
            'string.x': 0,
            'arrow.alpha': 1,
          },
        ],
        [60, { ...drawn, 'weapon.turn': -34, 'torso.turn': -18 }],
        [64, { ...drawn, 'weapon.turn': -34, 'torso.turn': -18, 'string.x': -37, 'grip2.x': -37 }],
        [66, { ...loosed, 'weapon.turn': -34, 'torso.turn': -22 }],
        [80, { ...aim, 'grip2.x': -20 }],
        [98, rest],
      ],
      [
        ['Hit3', 32],
        [Action.FLY_START, 32],
        ['Hit3', 66],
        [Action.FLY_OVER, 84],
      ],
      flight([32, 0, 0], [48, -20, -170], [62, -30, -196], [68, -36, -204], [84, -74, 0]),
    ),
    skill3: act(
      [Action.SKILL3],
      [
        [0, rest],
        [14, { ...aim, 'weapon.turn': -48, 'torso.turn': -14, 'string.x': 0, 'arrow.alpha': 1, 'grip2.x': 0, 'hips.y': 10 }],
        [34, { ...drawn, 'weapon.turn': -50, 'torso.turn': -20, 'head.turn': -6, 'string.x': -40, 'grip2.x': -40, 'hips.y': 13 }],
        [44, { ...drawn, 'weapon.turn': -50, 'torso.turn': -21, 'head.turn': -6, 'string.x': -42, 'grip2.x': -42, 'hips.y': 13 }],
        [46, { ...loosed, 'weapon.turn': -50, 'torso.turn': -26, 'hips.y': 4 }],
        [62, { ...aim, 'weapon.turn': -30, 'grip2.x': -30 }],
        [80, rest],
      ],
      [['Hit2', 46]],
    ),
  };
}

function casterFight(): Fight {
  const raise = {
    'weapon.x': -6,
    'weapon.y': -34,
    'weapon.turn': -18,
    'free.x': 8,
    'free.y': -26,
    'head.turn': -7,
    'torso.turn': -8,
  };
  const cast = {
    'weapon.x': 14,
    'weapon.y': -8,
    'weapon.turn': 58,
    'free.x': -14,
    'free.y': -22,
    'head.turn': 5,
    'torso.turn': 13,
  };
  return {
    attack1: act(
      [Action.ATTACT1, 'attack', 'attack2'],
      [
        [0, { ...calm, 'arc.alpha': 0 }],
        [16, { ...ready, ...raise, 'hips.x': -8, 'hips.y': -2, 'footN.x': -6, 'arc.turn': -80, 'arc.alpha': 0 }],
        [24, { ...shout, ...cast, 'hips.x': 15, 'hips.y': 7, 'footF.x': 16, 'arc.alpha': 0.8, 'arc.turn': 0 }],
        [33, { ...cast, 'weapon.turn': 68, 'hips.x': 17, 'footF.x': 16, 'arc.alpha': 0, 'arc.turn': 26 }],
        [56, { ...calm, 'arc.alpha': 0, 'arc.turn': 26 }],
      ],
      [['Hit', 24]],
    ),
    skill1: act(
      [Action.SKILL1],
      [
        [0, calm],
        [18, { ...raise, 'eyes.display': shut, 'hips.y': -3, 'body.y': 0 }],
        [34, { ...raise, 'weapon.y': -42, 'body.y': -26, 'footN.y': -4, 'footF.y': -8, 'bone_Shadow.scaleX': 0.8 }],
        [50, { ...raise, ...ready, 'weapon.y': -44, 'body.y': -30, 'footN.y': -4, 'footF.y': -8, 'weapon.turn': -28 }],
        [58, { ...shout, ...cast, 'body.y': -12, 'footN.y': 0, 'footF.y': 0 }],
        [68, { ...cast, 'body.y': 0, 'hips.y': 10, 'bone_Shadow.scaleX': 1 }],
        [90, calm],
      ],
      [['Hit', 57]],
    ),
    skill2: act(
      [Action.SKILL2],
      [
        [0, calm],
        [15, { ...ready, ...cast, 'hips.y': 12, 'weapon.y': 8 }],
        [25, { ...shout, ...raise, 'weapon.y': -46, 'hips.y': -5 }],
        [60, { ...ready, ...raise, 'weapon.y': -42, 'hips.y': -3 }],
        [70, { ...shout, ...cast, 'hips.y': 13, 'hips.x': 12, 'footF.x': 14 }],
        [82, { ...cast, 'hips.y': 12, 'hips.x': 13, 'footF.x': 14 }],
        [102, calm],
      ],
      [
        ['Hit3', 25],
        [Action.FLY_START, 25],
        ['Hit3', 69],
        [Action.FLY_OVER, 78],
      ],
      flight([25, 0, 0], [44, -14, -220], [60, -22, -240], [68, -24, -238], [78, -40, 0]),
    ),
    skill3: act(
      [Action.SKILL3],
      [
        [0, calm],
        [14, { ...raise, 'eyes.display': shut, 'hips.y': 6, 'body.turn': 0 }],
        [
          46,
          {
            ...raise,
            ...ready,
            'weapon.y': -44,
            'body.y': -34,
            'footN.y': -4,
            'footF.y': -10,
            'bone_Shadow.scaleX': 0.76,
            'weapon.turn': 336,
          },
        ],
        [56, { ...shout, ...cast, 'weapon.turn': 424, 'body.y': -20 }],
        [68, { ...cast, 'weapon.turn': 430, 'body.y': 0, 'hips.y': 12, 'footN.y': 0, 'footF.y': 0, 'bone_Shadow.scaleX': 1 }],
        [92, { ...calm, 'weapon.turn': 360 }],
      ],
      [['Hit2', 56]],
    ),
  };
}

function fight(weapon: Weapon): Fight {
  if (isPole(weapon)) return poleFight();
  if (weapon === 'bow') return bowFight();
  return weapon === 'fan' || weapon === 'staff' ? casterFight() : bladeFight();
}

const pain = { 'eyes.display': hurt, 'mouth.display': teeth };
const lying = {
  'body.turn': -86,
  'body.x': -6,
  'body.y': 30,
  'hips.turn': 4,
  'torso.turn': -2,
  'head.turn': -6,
  'footN.x': 6,
  'footF.x': -4,
  'footF.y': -5,
  'free.x': -14,
  'free.y': 10,
  'weapon.x': 4,
  'weapon.y': 14,
  'weapon.turn': 26,
  'bone_Shadow.scaleX': 1.7,
};
/** Thrown up and back, limbs trailing. */
const airborne = {
  ...pain,
  'body.turn': -52,
  'hips.turn': 12,
  'torso.turn': -14,
  'head.turn': -16,
  'footN.x': 16,
  'footN.y': -6,
  'footF.x': 20,
  'footF.y': -18,
  'free.x': 8,
  'free.y': -36,
  'weapon.x': 2,
  'weapon.y': -34,
  'weapon.turn': -40,
  'bone_Shadow.scaleX': 0.8,
};

export function personMotions(look: Look): Motion[] {
  const pole = isPole(look.weapon);
  const moves = fight(look.weapon);
  const flourish = pole ? 366 : look.weapon === 'bow' ? 0 : 360;
  return [
    loop([Action.STAND, 'daiji', 'zhan'], 116, { ...breath(116), 'eyes.display': blink(74) }),
    loop([Action.IDLE, Action.DEFAULT, 'animation1', 'animation2', 'idle2'], 348, {
      ...breath(348, 1.15),
      'head.turn': sum(
        wave(348, 1.5, 0.34, 3),
        through(
          [0, {}],
          [120, {}],
          [150, { a: 7 }],
          [210, { a: 7 }],
          [244, { a: -4 }],
          [300, { a: -4 }],
          [336, { a: 0 }],
          [348, {}],
        ).a,
      ),
      'hips.x': through([0, {}], [110, {}], [150, { a: 4 }], [230, { a: 4 }], [290, { a: -2 }], [348, {}]).a,
      'eyes.display': blink(60, 146, 154, 262),
    }),
    run(pole),
    ...Object.values(moves),
    act(
      [Action.HIT],
      [
        [0, { ...pain, 'hips.x': -4, 'torso.turn': -8 }],
        [
          5,
          {
            'hips.x': -15,
            'hips.y': 4,
            'torso.turn': -19,
            'head.turn': -6,
            'free.x': -6,
            'free.y': -12,
            'weapon.turn': -12,
            'weapon.y': -8,
          },
        ],
        [10, { 'hips.x': -13, 'head.turn': 14, 'torso.turn': -11, 'footN.x': -6 }],
        [18, { ...calm, 'eyes.display': fierce, 'head.turn': 3, 'hips.x': -5 }],
        [28, calm],
      ],
    ),
    act(
      [Action.HIT2],
      [
        [0, { ...pain, 'hips.x': -6, 'torso.turn': -12 }],
        [
          6,
          {
            'hips.x': -26,
            'hips.y': 8,
            'torso.turn': -28,
            'head.turn': -10,
            'free.x': -4,
            'free.y': -28,
            'weapon.turn': -28,
            'weapon.y': -14,
            'footN.x': -24,
            'footF.x': -6,
            'footF.y': -12,
          },
        ],
        [
          14,
          {
            'hips.x': -26,
            'hips.y': 14,
            'torso.turn': 10,
            'head.turn': 16,
            'footN.x': -24,
            'footF.x': -10,
            'footF.y': 0,
            'free.y': 6,
          },
        ],
        [26, { ...calm, 'eyes.display': fierce, 'hips.x': -10, 'hips.y': 6, 'footN.x': -8, 'footF.x': -6 }],
        [38, calm],
      ],
    ),
    act(
      [Action.HIT3],
      [
        [0, airborne],
        [10, { ...airborne, 'body.turn': -62, 'free.y': -28, 'footN.y': -14, 'weapon.turn': -54 }],
        [22, { ...airborne, 'body.turn': -46, 'free.y': -42, 'footF.y': -8, 'weapon.turn': -30 }],
        [32, airborne],
      ],
    ),
    act(
      [Action.DEAD, 'die'],
      [
        [0, { ...pain, 'hips.x': -4 }],
        [
          8,
          {
            'hips.x': -14,
            'hips.y': 4,
            'torso.turn': -20,
            'head.turn': -10,
            'free.y': -24,
            'weapon.turn': -16,
            'body.turn': 0,
            'body.y': 0,
          },
        ],
        [18, { 'hips.x': -8, 'hips.y': 14, 'torso.turn': 4, 'head.turn': 14, 'body.turn': -8, 'footN.x': -12 }],
        [34, { ...lying, 'head.turn': 8, 'body.turn': -90 }],
        [40, { ...lying, 'body.y': 25, 'body.turn': -80, 'head.turn': -12, 'eyes.display': shut, 'mouth.display': 0 }],
        [47, { ...lying, 'body.turn': -88, 'head.turn': 0 }],
        [60, lying],
      ],
    ),
    act(
      [Action.DEAD2],
      [
        [0, { ...airborne, 'body.y': -10 }],
        [12, { ...airborne, 'body.x': -34, 'body.y': -64, 'body.turn': -70, 'bone_Shadow.x': -30 }],
        [26, { ...lying, ...pain, 'body.x': -64, 'body.turn': -96, 'head.turn': 10, 'bone_Shadow.x': -58 }],
        [
          34,
          { ...lying, 'body.x': -74, 'body.y': 10, 'body.turn': -78, 'head.turn': -12, 'eyes.display': shut, 'mouth.display': 0 },
        ],
        [42, { ...lying, 'body.x': -80, 'body.turn': -89 }],
        [56, { ...lying, 'body.x': -82, 'bone_Shadow.x': -76 }],
      ],
    ),
    act(
      [Action.JUMP1, 'jump'],
      [
        [0, { 'body.y': 0 }],
        [8, { 'hips.y': 17, 'torso.turn': 8, 'head.turn': 6, 'free.y': 8, 'body.y': 0, 'torso.scaleY': 0.94 }],
        [
          21,
          {
            'body.y': -66,
            'hips.y': -4,
            'torso.turn': -4,
            'torso.scaleY': 1.05,
            'free.x': -8,
            'free.y': -28,
            'footN.y': -10,
            'footF.y': -20,
            'bone_Shadow.scaleX': 0.7,
            'mouth.display': open,
          },
        ],
        [
          32,
          {
            'body.y': 0,
            'hips.y': 18,
            'torso.scaleY': 0.93,
            'free.y': 6,
            'footN.y': 0,
            'footF.y': 0,
            'bone_Shadow.scaleX': 1.08,
            'mouth.display': 0,
          },
        ],
        [41, { 'hips.y': -2, 'torso.scaleY': 1.02, 'body.y': 0 }],
        [50, {}],
      ],
    ),
    act(
      [Action.JUMP2],
      [
        [0, { ...ready, 'body.y': 0 }],
        [7, { 'hips.y': 17, 'torso.turn': 14, 'body.y': 0, 'body.turn': 0 }],
        [
          24,
          {
            'body.y': -108,
            'body.turn': 200,
            'hips.y': 0,
            'torso.turn': 14,
            'footN.x': 8,
            'footN.y': -26,
            'footF.x': -8,
            'footF.y': -30,
            'bone_Shadow.scaleX': 0.6,
          },
        ],
        [
          38,
          {
            'body.y': 0,
            'body.turn': 360,
            'hips.y': 20,
            'torso.turn': 12,
            'footN.y': 0,
            'footF.y': 0,
            'footF.x': 10,
            'bone_Shadow.scaleX': 1.1,
          },
        ],
        [52, { ...calm, 'body.turn': 360 }],
      ],
    ),
    act(
      [Action.ENTER],
      [
        [
          0,
          {
            ...ready,
            'body.y': -420,
            'footN.y': -8,
            'footF.y': -20,
            'free.y': -34,
            'free.x': -8,
            'bone_Shadow.scaleX': 0.3,
            'torso.scaleY': 1.06,
          },
        ],
        [16, { 'body.y': 0, 'footN.y': 0, 'footF.y': 0, 'torso.scaleY': 1.03, 'bone_Shadow.scaleX': 1 }],
        [20, { 'body.y': 0, 'hips.y': 24, 'torso.turn': 14, 'torso.scaleY': 0.9, 'free.y': 4, 'head.turn': 8 }],
        [32, { 'hips.y': 14, 'torso.turn': 9 }],
        [48, calm],
      ],
    ),
    loop([Action.STUN], 84, {
      'hips.x': wave(84, 4, 0, 1),
      'hips.y': wave(84, 2, 0.2, 2, 6),
      'torso.turn': wave(84, 8, 0.25, 1, 2),
      'head.turn': wave(84, 13, 0.42, 1, 4),
      'weapon.turn': wave(84, 6, 0.5, 1, 12),
      'weapon.y': wave(84, 2, 0.4, 1, 8),
      'free.y': wave(84, 2, 0.5, 1, 8),
      'eyes.display': () => hurt,
      'mouth.display': () => open,
    }),
    act(
      [Action.SHOW, 'win', 'victory', 'shenli', 'cheng'],
      [
        [0, { ...calm, 'arc.alpha': 0 }],
        [12, { 'hips.y': 10, 'torso.turn': -9, 'weapon.x': -16, 'weapon.y': -6, 'weapon.turn': -24 }],
        [
          34,
          {
            ...ready,
            'hips.y': -3,
            'torso.turn': 5,
            'weapon.x': -12,
            'weapon.y': -34,
            'weapon.turn': flourish - 30,
            'free.x': 2,
            'free.y': -14,
            'arc.alpha': 0,
          },
        ],
        [
          46,
          {
            ...shout,
            'hips.x': 5,
            'hips.y': -4,
            'torso.turn': -7,
            'head.turn': -5,
            'weapon.x': 4,
            'weapon.y': -40,
            'weapon.turn': flourish + 10,
            'free.x': 10,
            'free.y': -6,
            'footF.x': 10,
          },
        ],
        [
          78,
          {
            ...shout,
            'hips.x': 5,
            'hips.y': -2,
            'torso.turn': -6,
            'head.turn': -5,
            'weapon.x': 4,
            'weapon.y': -38,
            'weapon.turn': flourish + 7,
            'free.x': 10,
            'free.y': -5,
            'footF.x': 10,
          },
        ],
        [102, { ...calm, 'weapon.turn': flourish }],
      ],
    ),
  ];
}
