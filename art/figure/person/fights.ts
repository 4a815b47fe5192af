/*
 * Builds the four fighting motions of a figure from tables of ticks and poses, with one builder
 * for poles, one for blades, one for the bow and one for tokens. The weapon picks the builder, and
 * act turns each table of poses and each list of timed events into a Motion. The poses move the
 * attacker; the events say at which ticks blows land and, in skill2, when the enemy leaves the
 * ground and comes down. Poses, events and flight path count the same ticks, so a change of timing
 * in one has to be carried into the others by hand.
 */
import { Action } from '../../../src/core/Action';
import { STATURE } from '../../../src/ui/units/stature';
import { type Motion, through } from '../puppet';
import type { Weapon } from './look';
import { act, calm, type Poses, ready, shout, shut } from './poses';
import { isPole, isToken } from './weapons';

/**
 * Every builder below returns the whole set. The code here keeps no state between calls, so the
 * pose strings are put together anew each time.
 */
export interface Fight {
  attack1: Motion;
  /**
   * The number of blows depends on the weapon: pole and blade land Hit and Hit2, the bow lands
   * Hit, Hit and Hit2, and the caster a single Hit.
   */
  skill1: Motion;
  /**
   * The one motion that hands act a flight path. The first key of that path stands on the tick of
   * FLY_START and the last on the tick of FLY_OVER: 21 and 74 for the pole, 20 and 70 for the
   * blade, 32 and 84 for the bow, 25 and 78 for the caster. The second Hit3 falls between the two,
   * while the enemy is still in the air.
   */
  skill2: Motion;
  /**
   * One long preparation and a single Hit2 with every weapon.
   */
  skill3: Motion;
}

/** The path that a struck enemy takes through the air, in the px of its own figure. */
const flight = (...poses: [tick: number, x: number, y: number][]) =>
  through(...poses.map(([tick, x, y]): Poses[number] => [tick, `bone_fly ${x * STATURE} ${y * STATURE}`]));

/**
 * Each blow is a ready pose that winds up and a shout pose that strikes, and its event stands one
 * tick before the strike: Hit at 19 for the key at 20, Hit2 at 43 for the key at 44. Move the two
 * together. The hold value is 1 at the wind-up and the blow, and the last key of each motion takes
 * it back to 0.
 */
function poleFight(): Fight {
  const level = 'weapon @82 hold:1';
  return {
    attack1: act(
      [Action.ATTACT1, 'attack', 'attack2'],
      [
        [0, `${calm} arc %0 lance %0`],
        [13, `${ready} ${level} hips -15 8 torso @-13 head @9 weapon -42 -4 footN -11`],
        [17, 'footF . -7 lance %0'],
        [20, `${shout} ${level} hips 27 9 torso @15 head @-9 weapon 8 -8 @64 footN -9 footF 30 0 lance %1`],
        [28, `${level} hips 31 9 torso @17 head @-11 weapon 11 -9 @62 footF 30 lance %0`],
        [40, `${calm} hips 8 3 torso @3 head @0 weapon @40 footF 8 -5 hold:0.6`],
        [54, 'arc %0 lance %0 hold:0'],
      ],
      [['Hit', 19]],
    ),
    skill1: act(
      [Action.SKILL1],
      [
        [0, `${calm} arc %0`],
        [14, `${ready} hips -10 9 torso @-20 head @15 weapon -46 -22 @-66 footN -10 arc @-108 %0 hold:1`],
        [19, 'arc %0'],
        [22, `${shout} hips 20 7 torso @16 head @-8 weapon -6 -2 @112 footF 22 arc @-16 %1 hold:1`],
        [29, 'hips 23 torso @19 weapon @124 arc @6 %0 hold:1'],
        [37, `${ready} hips 14 10 torso @20 head @-14 weapon -20 6 @152 footF 22 arc @74 ^-1 %0 hold:1`],
        [41, 'arc %0'],
        [44, `${shout} hips 26 -2 torso @-10 head @6 weapon -6 -26 @-8 arc @-20 ^-1 %1 hold:1`],
        [53, 'hips 24 torso @-13 weapon @-24 footF 22 arc @-72 %0 hold:1'],
        [66, `${calm} hips 5 torso @-2 weapon @-4 footF 5 -5 hold:0.4`],
        [78, 'arc @-44 ^-1 %0 hold:0'],
      ],
      [
        ['Hit', 21],
        ['Hit2', 43],
      ],
    ),
    skill2: act(
      [Action.SKILL2],
      [
        [0, `${calm} arc %0`],
        [14, `${ready} hips -6 15 torso @14 head @-10 weapon -30 10 @150 arc @70 ^-1 %0 hold:1`],
        [19, 'arc %0'],
        [22, `${shout} hips 20 -7 torso @-16 head @-6 weapon -10 -32 @-14 footF 20 arc @-30 ^-1 %1 hold:1`],
        [32, 'body . 0 hips . 6 torso @-12 weapon @-26 arc @-52 ^-1 %0 hold:1'],
        [38, 'body . 0 hips 16 17 torso @8 weapon @-40 footF 20 arc @-108 ^1 bone_Shadow *1 hold:1'],
        [
          54,
          `${ready} body . -128 @-8 hips 20 0 torso @-18 head @14 weapon -44 -30 @-72 footN 12 -16 footF 10 -26 arc %0 bone_Shadow *0.6 hold:1`,
        ],
        [61, 'arc %0'],
        [64, `${shout} body . -122 @10 torso @18 head @-12 weapon -8 0 @118 arc @-14 %1 hold:1`],
        [74, 'body . 0 @6 hips . 18 weapon @130 footN -8 0 footF 22 0 arc @12 %0 bone_Shadow *1.1 hold:1'],
        [84, 'body . 0 @0 hips 16 12 torso @16 weapon @122 footF 20 hold:1'],
        [104, `${calm} arc @12 %0 hold:0`],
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
        [0, `${calm} arc %0`],
        [12, `${ready} body 0 0 hips . 18 torso @10 weapon -20 @-20 hold:1`],
        [
          28,
          'body 26 -96 @-14 hips . 0 torso @-20 head @16 weapon -42 -36 @-64 footN 8 -18 footF . -28 arc @-112 %0 bone_Shadow 26 *0.66 hold:1',
        ],
        [34, 'body 36 -92 weapon @-76 hold:1'],
        [39, 'arc %0'],
        [
          42,
          `${shout} body 52 0 @6 hips . 20 torso @24 head @-14 weapon -4 8 @104 footN -12 0 footF 22 0 arc @-12 %1 bone_Shadow 52 *1.14 hold:1`,
        ],
        [52, 'body . 0 @0 hips . 16 torso @21 weapon @100 footN -12 footF 22 arc @14 %0 hold:1'],
        [64, `${calm} body 44 hips . 8 bone_Shadow 44 hold:0.7`],
        [86, 'arc @14 %0 hold:0'],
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
        [0, `${calm} arc %0`],
        [12, `${ready} hips -13 7 torso @-17 head @12 weapon -6 -52 @-40 free 22 -12 footN -9 arc @-112 %0`],
        [16, 'arc %0'],
        [19, `${shout} hips 25 8 torso @17 head @-9 weapon 6 4 @92 free -12 -16 footF 28 arc @-20 %1`],
        [27, 'hips 28 torso @21 weapon 0 10 @112 footF 28 arc @4 %0'],
        [38, `${calm} hips 8 torso @4 weapon @40 footF 8 -5`],
        [50, 'arc @4 %0'],
      ],
      [['Hit', 18]],
    ),
    skill1: act(
      [Action.SKILL1],
      [
        [0, `${calm} arc %0`],
        [11, `${ready} hips -12 8 torso @-18 head @12 weapon -6 -52 @-42 free 22 -12 arc @-112 %0`],
        [15, 'arc %0'],
        [18, `${shout} hips 18 torso @16 head @-8 weapon 4 4 @96 free -10 footF 20 arc @-20 %1`],
        [25, 'hips 18 torso @20 weapon -8 14 @128 arc @32 ^1 %0'],
        [31, `${ready} hips . 12 torso @21 weapon -16 @146 footN 0 footF 20 arc @74 ^-1`],
        [35, 'arc %0'],
        [38, `${shout} hips 32 -3 torso @-12 head @4 weapon 8 -44 @-2 free -16 -10 footN 14 arc @-22 ^-1 %1`],
        [47, 'hips 32 torso @-16 weapon @-30 footN 14 footF 22 arc @-76 %0'],
        [70, `${calm} arc @-48 ^-1 %0`],
      ],
      [
        ['Hit', 17],
        ['Hit2', 37],
      ],
    ),
    skill2: act(
      [Action.SKILL2],
      [
        [0, `${calm} arc %0`],
        [13, `${ready} body . 0 hips . 17 torso @16 head @-10 weapon -24 14 @140 arc @70 ^-1 %0`],
        [18, 'arc %0'],
        [21, `${shout} body . -22 hips 20 -6 torso @-15 weapon 4 -46 @-6 free -14 footN . 0 footF 18 arc @-28 ^-1 %1`],
        [34, 'body . -6 hips . 10 weapon @-40 arc @-50 ^-1 %0'],
        [
          50,
          `${ready} body . -126 @-10 hips 22 0 torso @-18 head @14 weapon -6 -52 @-44 footN 10 -18 footF . -26 arc @-112 ^1 %0 bone_Shadow *0.6`,
        ],
        [57, 'arc %0'],
        [60, `${shout} body . -120 @12 torso @18 head @-10 weapon 4 6 @110 arc @-16 %1`],
        [70, 'body . 0 @4 hips . 18 weapon @126 footN . 0 footF 20 0 arc @12 %0 bone_Shadow *1.1'],
        [80, 'body . 0 @0 hips 16 10 torso @14 footF 18'],
        [98, `${calm} arc @12 %0`],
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
        [0, `${calm} arc %0`],
        [10, `${ready} body 0 0 @0 hips . 17 torso @9 weapon @-40`],
        [17, 'body 12 -66 @46 hips . 0 footN 8 -20 footF -6 -26 bone_Shadow 12 *0.72'],
        [26, 'body 28 -122 @230 torso @-16 weapon -6 -52 @-44 arc @-112 %0 bone_Shadow 28 *0.6'],
        [34, 'body 40 -96 @344 footN 10 -24 footF -8 -30'],
        [37, 'arc %0'],
        [
          40,
          `${shout} body 52 0 @366 hips . 20 torso @24 head @-14 weapon 4 14 @106 free -16 -20 footN -12 0 footF 22 0 arc @-12 %1 bone_Shadow 52 *1.14`,
        ],
        [50, 'body . 0 @360 hips . 16 torso @20 weapon @102 footF 22 arc @14 %0'],
        [62, `${calm} body 44 bone_Shadow 44`],
        [84, 'body @360 arc @14 %0'],
      ],
      [['Hit2', 39]],
    ),
  };
}

/**
 * The pieces below are joined into one pose string, and their order matters: a later word is there
 * to refine an earlier one for the same part, as grip2 -37 does after the -34 in drawn. Here the
 * hit stands on the very tick of the loosed key, not one before it.
 */
function bowFight(): Fight {
  const aim = 'weapon 8 -17 @3 hold:1';
  // grip2 and string carry the same number, so that hand and string go back together. Keys that
  // draw further repeat both, at -37, -40 or -42; changing just one would part the hand from the
  // string.
  const drawn = `${aim} ${ready} hips -6 5 torso @-7 head @4 grip2 -34 string -34 arrow %1 streak %0 footN -10`;
  // The string is back at 0 while grip2 goes on to -42, so the hand recoils from a string it has
  // let go. The arrow is already at 90 in this key.
  const loosed = `${aim} ${shout} weapon @8 hips -10 torso @-12 head @2 grip2 -42 string 0 arrow 90 %1 streak %1 footN -10`;
  // The parameter is the tick of release and hides the pose string of the same name. A release at
  // 29 gives keys at 34 and 35: the arrow runs out to 400 while its % falls to 0, and one tick
  // later it is put back at 0 with % still 0, ready for the next draw.
  const flying = (loosed: number): Poses => [
    [loosed + 5, 'arrow 400 %0 streak %0'],
    [loosed + 6, 'arrow 0 %0'],
  ];
  // Twenty ticks from laying on the arrow to the release, then six for its flight and return. The
  // events are not made here, so the caller has to add a hit at the start plus 20: shot(9) goes
  // with Hit at 29, and shots at 8, 32 and 56 go with hits at 28, 52 and 76.
  const shot = (at: number): Poses => [
    [at, `${aim} grip2 0 string 0 arrow %1`],
    [at + 13, drawn],
    [at + 18, `${drawn} grip2 -37 string -37`],
    [at + 20, loosed],
    ...flying(at + 20),
  ];
  // First and last key of every bow motion, so each one starts and ends with no arrow, no streak
  // and hold at 0.
  const rest = `${calm} arrow %0 streak %0 hold:0`;
  return {
    attack1: act(
      [Action.ATTACT1, 'attack', 'attack2', 'sheji'],
      [[0, rest], ...shot(9), [37, `${aim} ${ready} grip2 -30`], [54, rest]],
      [['Hit', 29]],
    ),
    skill1: act(
      [Action.SKILL1],
      [[0, rest], ...shot(8), ...shot(32), ...shot(56), [86, `${aim} grip2 -30`], [102, rest]],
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
        [12, `${aim} body . 0 hips . 18 torso @8 grip2 0 string 0 arrow %1`],
        [26, `${drawn} body . -70 @14 hips . 0 footN . -12 footF . -24 bone_Shadow *0.7`],
        [30, `${drawn} body . -74 @16 grip2 -37 string -37`],
        [32, `${loosed} body . -72 @12`],
        ...flying(32),
        [46, `${aim} body . 0 @0 hips . 16 grip2 -10 string 0 arrow %1 footN . 0 footF . 0 bone_Shadow *1.1`],
        [60, `${drawn} torso @-18 weapon @-34`],
        [64, `${drawn} torso @-18 weapon @-34 grip2 -37 string -37`],
        [66, `${loosed} torso @-22 weapon @-34`],
        ...flying(66),
        [80, `${aim} grip2 -20`],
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
      [Action.SKILL3, 'xuli'],
      [
        [0, rest],
        [14, `${aim} hips . 10 torso @-14 weapon @-48 grip2 0 string 0 arrow %1`],
        [34, `${drawn} hips . 13 torso @-20 head @-6 weapon @-50 grip2 -40 string -40`],
        [44, `${drawn} hips . 13 torso @-21 head @-6 weapon @-50 grip2 -42 string -42`],
        [46, `${loosed} hips . 4 torso @-26 weapon @-50`],
        ...flying(46),
        [62, `${aim} weapon @-30 grip2 -30`],
        [80, rest],
      ],
      [['Hit2', 46]],
    ),
  };
}

function casterFight(): Fight {
  // Neither this nor cast says anything of hips or body, so each key that uses them adds its own.
  const raise = 'torso @-8 head @-7 weapon -6 -34 @-18 free 8 -26';
  const cast = 'torso @13 head @5 weapon 14 -8 @58 free -14 -22';
  return {
    attack1: act(
      [Action.ATTACT1, 'attack', 'attack2'],
      [
        [0, `${calm} arc %0`],
        [16, `${ready} ${raise} hips -8 -2 footN -6 arc @-108 %0`],
        [21, 'arc %0'],
        [24, `${shout} ${cast} hips 15 7 footF 16 arc @-28 %0.8`],
        [33, `${cast} hips 17 weapon @68 footF 16 arc @-2 %0`],
        [56, `${calm} arc @-2 %0`],
      ],
      [['Hit', 24]],
    ),
    skill1: act(
      [Action.SKILL1],
      [
        [0, calm],
        [18, `${raise} eyes =${shut} body . 0 hips . -3`],
        [34, `${raise} body . -26 weapon . -42 footN . -4 footF . -8 bone_Shadow *0.8`],
        [50, `${raise} ${ready} body . -30 weapon . -44 @-28 footN . -4 footF . -8`],
        [58, `${shout} ${cast} body . -12 footN . 0 footF . 0`],
        [68, `${cast} body . 0 hips . 10 bone_Shadow *1`],
        [90, calm],
      ],
      [['Hit', 57]],
    ),
    skill2: act(
      [Action.SKILL2],
      [
        [0, calm],
        [15, `${ready} ${cast} hips . 12 weapon . 8`],
        [25, `${shout} ${raise} hips . -5 weapon . -46`],
        [60, `${ready} ${raise} hips . -3 weapon . -42`],
        [70, `${shout} ${cast} hips 12 13 footF 14`],
        [82, `${cast} hips 13 12 footF 14`],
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
        [14, `${raise} eyes =${shut} body @0 hips . 6`],
        [46, `${raise} ${ready} body . -34 weapon . -44 @336 footN . -4 footF . -10 bone_Shadow *0.76`],
        [56, `${shout} ${cast} body . -20 weapon @424`],
        [68, `${cast} body . 0 hips . 12 weapon @430 footN . 0 footF . 0 bone_Shadow *1`],
        [92, `${calm} weapon @360`],
      ],
      [['Hit2', 56]],
    ),
  };
}

/**
 * A weapon that is no pole, no bow and no token falls through to the blade. One added to the
 * Weapon type therefore gets blade motions without a compile error until it has a test of its own.
 */
export function fight(weapon: Weapon): Fight {
  if (isPole(weapon)) return poleFight();
  if (weapon === 'bow') return bowFight();
  return isToken(weapon) ? casterFight() : bladeFight();
}
