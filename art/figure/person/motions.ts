/*
 * Builds the full list of motions for one person, from standing and running to dying and cheering.
 * Loops are made of curves keyed by part and property, such as `hips.y`, while single actions are
 * lists of poses, each with the tick at which it is reached. `personMotions` joins both kinds with
 * the attacks that `fight` gives for the weapon. The look matters through its weapon, stance and
 * friend; the other moves are shared by everybody. A loop has to end as it began or it jumps at
 * the seam, whereas an action may end elsewhere, as the deaths do.
 */
import { Action } from '../../../src/core/Action';
import { type Curve, jumps, keys, type Motion, sum, through, wave } from '../puppet';
import { fight } from './fights';
import type { Look } from './look';
import { act, calm, fierce, hurt, hurts, open, pain, ready, shout, shut } from './poses';
import { standing } from './stances';
import { isPole } from './weapons';

/**
 * Sets `loops` but does not check that the curves close, so each one passed in has to come back to
 * its starting value after `ticks`. Only the run gives a headwind.
 */
function loop(names: string[], ticks: number, moves: Record<string, Curve>, headwind = 0): Motion {
  return { names, ticks, loops: true, headwind, moves };
}

/**
 * Each tick shuts the eyes and 7 ticks later they return to 0, the value they start with.
 * `blink(146, 154)` is a double blink: shut at 146, open at 153, shut again at 154. Closer ticks
 * would put the second closing before the first opening.
 */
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
  // Rounded to a whole number so that each wave closes at the end of the loop. 116 ticks give 1
  // breath and 348 give 3, so standing and idling breathe at the same pace. Under 55 ticks it
  // would round to 0 and the breathing would stop. The differing phases below let the movement
  // pass through the body instead of lifting it all at once.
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

/**
 * `pole` only changes how the weapon is carried: tilted 52 instead of 18, and set further back and
 * lower.
 */
function run(pole: boolean): Motion {
  const ticks = 34;
  const stride = 27;
  // A foot goes back on the ground and comes forward through the air, from its toes onto its heel.
  const roll = keys([0, -8], [0.06, 0], [0.44, 0], [0.62, 46], [0.82, 16], [0.94, -14], [1, -8]);
  // In the first half of its cycle the foot is on the ground and slides back, and in the second it
  // swings forward through the air. `x`, `y` and `turn` share one phase, so they stay in step.
  const foot = (phase: number, rest: number): Record<'x' | 'y' | 'turn', Curve> => ({
    // Taking off `rest` turns a place on the track into an offset from where the foot stands, so
    // both feet swing about the same point. At tick 0 the near foot gets 27 + 15 + 2 = 44 and the
    // far one -27 - 16 + 2 = -41.
    x: tick => stride * Math.cos((tick / ticks + phase) * Math.PI * 2) - rest + 2,
    // Up is negative, so `Math.min` keeps the lifted half of the sine and flattens the rest to the
    // ground. The foot is highest, at -24, three quarters through the cycle.
    y: tick => Math.min(0, 24 * Math.sin((tick / ticks + phase) * Math.PI * 2)),
    // `roll` has keys only from 0 to 1, so the phase must be wrapped; the far foot reaches 1 at
    // tick 17. Its first and last keys are both -8, which hides the wrap.
    turn: tick => roll((tick / ticks + phase) % 1),
  });
  const near = foot(0, -15);
  // Half a cycle behind the near foot, so one foot lands as the other lifts.
  const far = foot(0.5, 16);
  // Waves with 2 turns go once per step, as the hips do, and those with 1 turn go once per pair of
  // steps, as the free arm does.
  return loop(
    [Action.RUN, 'move', 'walk'],
    ticks,
    {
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
    },
    1.1,
  );
}

/**
 * Written first in a pose, with changes after it: the fall at tick 34 of the death adds `body
 * @-90` to overshoot the -86 given here, and the last pose uses it alone to settle.
 */
const lying = `eyes =${shut} body -6 30 @-86 hips @4 torso @-2 head @-6 weapon -34 12 @-36 free -14 10 footN 6 footF -4 -5 bone_Shadow *1.7`;
/** Thrown up and back, limbs trailing. */
const airborne = `${pain} body @-52 hips @12 torso @-14 head @-16 weapon 2 -34 @-40 free 8 -36 footN 16 -6 footF 20 -18 bone_Shadow *0.8`;

export function personMotions(look: Look): Motion[] {
  const pole = isPole(look.weapon);
  // Depends on the weapon alone, and its motions are spread into the list below in the order of
  // its keys.
  const moves = fight(look.weapon);
  // Twirled once round, where it can be.
  const round = look.weapon === 'bow' ? 0 : 360;
  return [
    loop([Action.STAND, 'daiji', 'zhan'], 116, {
      ...standing(look.stance, 116, breath(116)),
      ...(look.friend && { 'friend.scaleY': wave(116, 0.035, 0.3, 1, 1), 'friend.turn': wave(116, 2, 0.1, 1) }),
      'eyes.display': blink(74),
    }),
    loop([Action.IDLE, Action.DEFAULT, 'animation1', 'animation2', 'idle2'], 348, {
      ...standing(look.stance, 348, {
        ...breath(348, 1.15),
        'head.turn': sum(wave(348, 1.5, 0.34, 3), keys([120, 0], [150, 7], [210, 7], [244, -4], [300, -4], [336, 0])),
        'hips.x': keys([0, 0], [110, 0], [150, 4], [230, 4], [290, -2], [348, 0]),
      }),
      ...(look.friend && { 'friend.scaleY': wave(348, 0.035, 0.3, 3, 1), 'friend.turn': wave(348, 3, 0.1, 2) }),
      'eyes.display': blink(60, 146, 154, 262),
    }),
    run(pole),
    ...Object.values(moves),
    act(
      [Action.HIT],
      [
        [0, `${pain} hips -4 torso @-8`],
        [5, 'hips -15 4 torso @-19 head @-6 weapon . -8 @-12 free -6 -12'],
        [10, 'hips -13 torso @-11 head @14 footN -6'],
        [18, `${calm} eyes =${fierce} hips -5 head @3`],
        [28, calm],
      ],
    ),
    act(
      [Action.HIT2],
      [
        [0, `${pain} hips -6 torso @-12`],
        [6, 'hips -26 8 torso @-28 head @-10 weapon . -14 @-28 free -4 -28 footN -24 footF -6 -12'],
        [14, 'hips -26 14 torso @10 head @16 free . 6 footN -24 footF -10 0'],
        [26, `${calm} eyes =${fierce} hips -10 6 footN -8 footF -6`],
        [38, calm],
      ],
      hurts,
    ),
    act(
      [Action.HIT3],
      [
        [0, airborne],
        [10, `${airborne} body @-62 weapon @-54 free . -28 footN . -14`],
        [22, `${airborne} body @-46 weapon @-30 free . -42 footF . -8`],
        [32, airborne],
      ],
      hurts,
    ),
    act(
      [Action.DEAD, 'die'],
      [
        [0, `${pain} hips -4`],
        [8, 'body . 0 @0 hips -14 4 torso @-20 head @-10 weapon @-16 free . -24'],
        [18, 'body @-8 hips -8 14 torso @4 head @14 footN -12'],
        [34, `${lying} body @-90 head @8`],
        [40, `${lying} eyes =${shut} mouth =0 body . 25 @-80 head @-12`],
        [47, `${lying} body @-88 head @0`],
        [60, lying],
      ],
    ),
    act(
      [Action.DEAD2],
      [
        [0, `${airborne} body . -10`],
        [12, `${airborne} body -34 -64 @-70 bone_Shadow -30`],
        [26, `${lying} ${pain} body -64 @-96 head @10 bone_Shadow -58`],
        [34, `${lying} eyes =${shut} mouth =0 body -74 10 @-78 head @-12`],
        [42, `${lying} body -80 @-89`],
        [56, `${lying} body -82 bone_Shadow -76`],
      ],
    ),
    act(
      [Action.JUMP1, 'jump'],
      [
        [0, 'body . 0'],
        [8, 'body . 0 hips . 17 torso @8 ^0.94 head @6 free . 8'],
        [21, `mouth =${open} body . -66 hips . -4 torso @-4 ^1.05 free -8 -28 footN . -10 footF . -20 bone_Shadow *0.7`],
        [32, 'mouth =0 body . 0 hips . 18 torso ^0.93 free . 6 footN . 0 footF . 0 bone_Shadow *1.08'],
        [41, 'body . 0 hips . -2 torso ^1.02'],
        [50, ''],
      ],
    ),
    act(
      [Action.JUMP2],
      [
        [0, `${ready} body . 0`],
        [7, 'body . 0 @0 hips . 17 torso @14'],
        [24, 'body . -108 @200 hips . 0 torso @14 footN 8 -26 footF -8 -30 bone_Shadow *0.6'],
        [38, 'body . 0 @360 hips . 20 torso @12 footN . 0 footF 10 0 bone_Shadow *1.1'],
        [52, `${calm} body @360`],
      ],
    ),
    act(
      [Action.ENTER],
      [
        [0, `${ready} body . -420 torso ^1.06 free -8 -34 footN . -8 footF . -20 bone_Shadow *0.3`],
        [16, 'body . 0 torso ^1.03 footN . 0 footF . 0 bone_Shadow *1'],
        [20, 'body . 0 hips . 24 torso @14 ^0.9 head @8 free . 4'],
        [32, 'hips . 14 torso @9'],
        [48, calm],
      ],
    ),
    // Work in the fields and in the streets.
    loop(['caiji', 'caiji1', 'caji', 'work', 'gongji'], 72, {
      ...through(
        [0, 'hips . 2 torso @-4 free 18 -18 weapon -14 -26'],
        [22, 'hips . 0 torso @-10 head @-6 free 20 -30 weapon -14 -36 @-30'],
        [34, 'hips . 12 torso @24 head @-12 free 26 8 weapon -6 12 @40'],
        [44, 'hips . 11 torso @22 head @-10 free 25 6 weapon -6 10 @36'],
        [72, 'hips . 2 torso @-4 head @0 free 18 -18 weapon -14 -26 @0'],
      ),
    }),
    loop(['zuo', 'sit'], 130, {
      ...breath(130),
      'hips.y': wave(130, 0.8, 0, 1, 31),
      'footN.x': () => 14,
      'footF.x': () => 15,
      'footN.turn': () => -12,
      'footF.turn': () => -12,
      'eyes.display': blink(40, 96),
    }),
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
        [0, calm],
        [12, 'hips . 10 torso @-9 weapon -16 -6 @-24'],
        [34, `${ready} hips . -3 torso @5 weapon -12 -34 @${round - 30} free 2 -14`],
        [46, `${shout} hips 5 -4 torso @-7 head @-5 weapon 4 -40 @${round + 10} free 10 -6 footF 10`],
        [78, `${shout} hips 5 -2 torso @-6 head @-5 weapon 4 -38 @${round + 7} free 10 -5 footF 10`],
        [102, `${calm} weapon @${round}`],
      ],
    ),
  ];
}
