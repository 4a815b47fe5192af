/*
 * Builds the list of motions an animal can play. Most are poses at set ticks, which through turns
 * into curves; the steady loops come from waves instead. A pose is a string of joint or part names
 * with values: two numbers for the place, @ for the turn, = for the drawing shown, % for alpha.
 * Fragments such as ready, crouch and down are joined into longer poses, and a joint named again
 * further on is there to change what the fragment set, so order within a string matters.
 */
import { Action } from '../../../src/core/Action';
import { hurts } from '../person/poses';
import { type Curve, jumps, type Motion, through, wave } from '../puppet';
import { moods } from './parts';

/**
 * Indexes of moods, which are also the indexes of the eyes' drawings: shut is 1, fierce 2, hurt 3.
 * The skipped 0 is written out in the poses. Reordering moods in parts would give the animal the
 * wrong eyes.
 */
const [, shut, fierce, hurt] = moods.keys();

type Poses = Parameters<typeof through>;

/**
 * The last pose sets the length, so poses must not be empty and must end with the highest tick: a
 * last entry at 70 makes 70 ticks. Curves in more are spread last and replace any of the same name
 * from the poses. loops is not set here, so repeating motions are written out as objects.
 */
const act = (names: string[], poses: Poses, events: Motion['events'] = [], more: Record<string, Curve> = {}): Motion => ({
  names,
  ticks: poses.at(-1)![0],
  events,
  moves: { ...through(...poses), ...more },
});

/**
 * These four set eyes and jaws together, so that no pose inherits an open mouth from the one
 * before. For the jaws, -1 shows nothing and 0 shows their one drawing.
 */
const calm = 'eyes =0 jaws =-1';
const ready = `eyes =${fierce} jaws =-1`;
const roar = `eyes =${fierce} jaws =0`;
const pain = `eyes =${hurt} jaws =0`;

const breath = (ticks: number): Record<string, Curve> => {
  // A whole number of breaths lets the loop close without a jump: 104 ticks give 1 and 310 give 3.
  // Below 50 ticks it would be 0, which is no breath at all.
  const turns = Math.round(ticks / 100);
  return {
    'trunk.y': wave(ticks, 1.6, 0, turns, 0.8),
    'trunk.scaleY': wave(ticks, 0.018, 0.4, turns, 1),
    'neck.turn': wave(ticks, 2, 0.2, turns),
    'head.y': wave(ticks, 1.4, 0.55, turns),
    'head.turn': wave(ticks, 2.2, 0.35, turns),
  };
};

/** A gallop: the body stretches and gathers over its four feet. */
function gallop(): Motion {
  const ticks = 28;
  // x is a quarter of a cycle ahead of y, so a foot swings forward in the air and slides back
  // along the ground. With phase 0 it is down from tick 0 to 14 and highest at 21.
  const foot = (name: string, phase: number): Record<string, Curve> => ({
    [`${name}.x`]: wave(ticks, 26, phase + 0.25),
    // min drops the positive half of the sine: the foot rises to -24 and never sinks below its
    // resting height.
    [`${name}.y`]: tick => Math.min(0, 24 * Math.sin((tick / ticks + phase) * Math.PI * 2)),
    // The foot folds slightly after it leaves the ground: with phase 0 it begins to turn after
    // tick 15, peaks at 40 near tick 22, and is flat again just after the next stride has begun.
    [`${name}.turn`]: tick => Math.max(0, 40 * Math.sin((tick / ticks + phase - 0.55) * Math.PI * 2)),
  });
  return {
    names: [Action.RUN, 'move', 'walk'],
    ticks,
    loops: true,
    headwind: 0.6,
    moves: {
      ...foot('hindF', 0.08),
      ...foot('hindN', 0),
      ...foot('foreF', 0.52),
      ...foot('foreN', 0.44),
      'trunk.y': wave(ticks, 6, 0.1, 1, -4),
      'trunk.turn': wave(ticks, 7, 0.35, 1),
      'neck.turn': wave(ticks, 7, 0.8, 1, 4),
      'head.turn': wave(ticks, 5, 0.05, 1, -3),
    },
  };
}

/**
 * DEAD and DEAD2 both come to rest in this pose, and no later pose stands the animal up again.
 */
const down = `eyes =${shut} jaws =-1 body 0 0 @0 trunk 0 28 @-3 neck @64 head @-46 hindN -16 0 hindF -8 0 foreN 20 0 foreF 26 0 bone_Shadow *1.2`;
/**
 * HIT3 begins and ends with this pose and DEAD2 begins with it, so one can follow the other
 * without a jump.
 */
const tumbling = `${pain} body 0 -20 @-46 neck @-14 head @-10 hindN 8 -8 hindF 14 -16 foreN 12 -22 foreF 18 -30`;
const crouch = 'trunk -14 11 @6 neck @8 head @-8';
const leap = 'body 40 -46 @-16 trunk @-6 neck @-8 hindN -16 10 hindF -10 4 foreN 22 -16 foreF 26 -22';
/**
 * Lands 62 ahead of the start, so a motion using it must bring body back itself, as ATTACT1 does
 * at tick 60. The shadow hangs from root and not from body, so such poses move it along
 * separately.
 */
const land = 'body 62 0 @0 trunk 6 9 @9 neck @10 head @-6 foreN 8 0 foreF 10 0 hindN 0 0 hindF 0 0';

export function beastMotions(): Motion[] {
  // Events are timed to the poses and must move with them. In ATTACT1 and SKILL1 a hit comes one
  // tick before the claw is at full alpha: 29 before 30, 18 before 19, 40 before 41. In SKILL2,
  // FLY_START and the curve of bone_fly both begin at 29, and FLY_OVER falls at 72, where bone_fly
  // is back at height 0. Blinks use jumps, because a drawing's index has no values in between.
  return [
    {
      names: [Action.STAND, 'daiji'],
      ticks: 104,
      loops: true,
      moves: { ...breath(104), 'eyes.display': jumps([0, 0], [66, shut], [73, 0]) },
    },
    {
      names: [Action.IDLE, Action.DEFAULT, 'animation1', 'animation2'],
      ticks: 310,
      loops: true,
      moves: {
        ...breath(310),
        ...through(
          [0, ''],
          [120, 'neck @0 foreN 0 0'],
          [138, 'neck @-12'],
          [170, 'neck @-12 foreN 0 0'],
          [186, 'neck @8 foreN 6 -14'],
          [200, 'foreN 10 0'],
          [214, 'foreN 4 -10'],
          [226, 'foreN 0 0'],
          [250, 'neck @0'],
          [310, ''],
        ),
        'eyes.display': jumps([0, 0], [40, shut], [47, 0], [160, shut], [167, 0], [176, shut], [183, 0]),
      },
    },
    gallop(),
    act(
      [Action.ATTACT1, 'attack', 'attack2'],
      [
        [0, `${calm} claw %0`],
        [13, `${ready} ${crouch} foreN -8`],
        [22, `${roar} ${leap}`],
        [27, `${roar} body 54 -22 @8 trunk @4 neck @10 claw @-10 %0 bone_Shadow 50`],
        [30, `${ready} ${land} claw @0 %1 bone_Shadow 60`],
        [40, `${land} claw @10 %0 bone_Shadow 60`],
        [48, `${calm} body 44 -16 hindN 0 -8 hindF 0 -8`],
        [60, `body 0 0 claw @10 %0`],
      ],
      [['Hit', 29]],
    ),
    act(
      [Action.SKILL1],
      [
        [0, `${calm} claw %0`],
        [12, `${ready} trunk -12 -8 @-24 neck @-8 foreN 16 -42 foreF 20 -36 claw @-20 %0`],
        [19, `${roar} trunk 14 6 @10 neck @8 foreN 22 0 foreF 24 -4 claw @0 %1`],
        [27, `trunk 14 6 @8 claw @12 %0`],
        [34, `${ready} trunk -8 -8 @-22 neck @-8 foreN 14 -36 foreF 22 -44 claw @50 %0`],
        [41, `${roar} trunk 18 6 @12 neck @8 foreN 24 0 foreF 26 0 claw @64 %1`],
        [52, `trunk 16 6 @8 foreN 20 claw @76 %0`],
        [70, `${calm} claw @76 %0`],
      ],
      [
        ['Hit', 18],
        ['Hit2', 40],
      ],
    ),
    act(
      [Action.SKILL2],
      [
        [0, calm],
        [14, `${ready} ${crouch} trunk -24 12 @8 neck @22 head @14`],
        [23, `${ready} body 46 0 trunk 10 0 @-2 neck @24 head @10 foreN 16 hindN -14 bone_Shadow 40`],
        [30, `${roar} body 58 0 trunk 4 -8 @-26 neck @-34 head @-12 foreN 10 -34 foreF 14 -30 hindN 0 bone_Shadow 54`],
        [48, `${roar} trunk 0 -6 @-22 neck @-26 foreN 8 -30 foreF 12 -26 bone_Shadow 54`],
        [62, `${ready} body 56 -50 @-8 trunk @-14 neck @-10 hindN -4 0 hindF 0 0 foreN 10 -20 foreF 14 -24`],
        [72, `${roar} ${land} bone_Shadow 60`],
        [84, `${land} bone_Shadow 56`],
        [104, `${calm} body 0 0`],
      ],
      [
        ['Hit3', 29],
        [Action.FLY_START, 29],
        ['Hit3', 60],
        [Action.FLY_OVER, 72],
      ],
      through([29, 'bone_fly 0 0'], [44, 'bone_fly -24 -190'], [56, 'bone_fly -32 -220'], [72, 'bone_fly -60 0']),
    ),
    act(
      [Action.SKILL3],
      [
        [0, calm],
        [16, `${ready} trunk -10 9 @-8 neck @-22 head @-8`],
        [24, `${roar} trunk 10 2 @2 neck @14 head @-6 foreN 6`],
        [60, `${roar} trunk 12 3 @3 neck @11 head @-9 foreN 6`],
        [80, calm],
      ],
      [['Hit2', 26]],
    ),
    act(
      [Action.HIT],
      [
        [0, `${pain} trunk -3 0 @-4`],
        [5, 'trunk -13 4 @-9 neck @-16 head @-8'],
        [11, 'trunk -10 2 neck @8 head @10'],
        [20, `${ready} trunk -3 0`],
        [28, calm],
      ],
    ),
    act(
      [Action.HIT2],
      [
        [0, `${pain} trunk -4 0 @-8`],
        [6, 'body -22 0 trunk -14 -2 @-20 neck @-20 foreN 4 -22 foreF 8 -26'],
        [16, 'body -26 0 trunk -6 8 @4 neck @14 foreN 0 0 foreF 0 0'],
        [28, `${ready} body -10 0`],
        [38, calm],
      ],
      hurts,
    ),
    act(
      [Action.HIT3],
      [
        [0, tumbling],
        [10, `${tumbling} body 0 -20 @-56 head @6`],
        [22, `${tumbling} body 0 -20 @-40 foreN 16 -10`],
        [32, tumbling],
      ],
      hurts,
    ),
    act(
      [Action.DEAD, 'die'],
      [
        [0, `${pain} trunk -4 0`],
        [9, 'trunk -14 0 @-18 neck @-16 foreN 4 -16 body 0 0 @0'],
        [20, 'trunk -4 12 @6 neck @16 foreN 0 0'],
        [36, down],
        [43, `${down} trunk 0 23 head @-54`],
        [60, down],
      ],
    ),
    act(
      [Action.DEAD2],
      [
        [0, tumbling],
        [14, `${tumbling} body -40 -70 @-90`],
        [30, `${down} body -66 0`],
        [37, `${down} body -74 -12`],
        [44, `${down} body -80 0`],
        [58, `${down} body -80 0`],
      ],
    ),
    act(
      [Action.JUMP1, 'jump'],
      [
        [0, 'body 0 0'],
        [8, 'body 0 0 trunk 0 12 @4 neck @10'],
        [20, 'body 0 -52 trunk 0 0 @-8 neck @-8 hindN 4 6 hindF 4 6 foreN 4 -12 foreF 4 -14 bone_Shadow *0.75 jaws =0'],
        [31, 'body 0 0 trunk 0 13 @4 neck @12 hindN 0 0 hindF 0 0 foreN 0 0 foreF 0 0 bone_Shadow *1.06 jaws =-1'],
        [48, ''],
      ],
    ),
    act(
      [Action.JUMP2],
      [
        [0, `${ready} body 0 0`],
        [9, crouch],
        [24, 'body 0 -96 @-18 trunk 0 0 hindN -14 12 hindF -8 8 foreN 18 -14 foreF 22 -18 bone_Shadow *0.6'],
        [38, 'body 0 0 @0 trunk 0 13 @6 neck @12 hindN 0 0 hindF 0 0 foreN 0 0 foreF 0 0 bone_Shadow *1'],
        [54, calm],
      ],
    ),
    act(
      [Action.ENTER],
      [
        [0, `${ready} body 0 -420 hindN 0 -6 foreN 0 -10 bone_Shadow *0.3`],
        [17, 'body 0 0 hindN 0 0 foreN 0 0 bone_Shadow *1'],
        [21, 'body 0 0 trunk 0 16 ^0.9 neck @16'],
        [34, `${roar} trunk 0 4 ^1 neck @-14`],
        [52, calm],
      ],
    ),
    {
      names: [Action.STUN],
      ticks: 84,
      loops: true,
      moves: {
        'trunk.x': wave(84, 4),
        'trunk.y': wave(84, 2, 0.2, 2, 5),
        'trunk.turn': wave(84, 4, 0.2),
        'neck.turn': wave(84, 12, 0.3, 1, 10),
        'head.turn': wave(84, 12, 0.5),
        'eyes.display': () => hurt,
      },
    },
    act(
      [Action.SHOW, 'win', 'victory', 'shenli', 'cheng'],
      [
        [0, calm],
        [14, `${ready} ${crouch}`],
        [30, `${roar} trunk -6 -10 @-26 neck @-18 head @-8 foreN 10 -44 foreF 16 -34`],
        [46, `${roar} trunk -6 -10 @-28 neck @-12 head @-12 foreN 16 -36 foreF 10 -46`],
        [62, `${ready} trunk 0 8 @4 neck @8 foreN 0 0 foreF 0 0`],
        [80, calm],
      ],
    ),
  ];
}
