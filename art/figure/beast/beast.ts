/*
 * Assembles an animal's puppet from its look: a tree of joints, four legs, a chain for the tail,
 * and parts listed from back to front. The feet hang from body but the upper legs from trunk, so
 * the trunk can dip or tilt over planted feet while the limbs bend to join the two. beastMotions
 * addresses joints and parts by name, so a renamed one must change there too.
 */
import { shadow } from '../../kit';
import { chain, type Joint, type Limb, type Part, type Puppet } from '../puppet';
import type { BeastLook } from './look';
import { beastMotions } from './motions';
import { body, claws, eyes, head, hoofed, jaws, leg, mane, moods, paw, tail } from './parts';

const size = 1.5;

export function beast(look: BeastLook): Puppet {
  const joints: Joint[] = [
    { name: 'root', parent: null, x: 0, y: 0, scale: size * look.size },
    { name: 'bone_Shadow', parent: 'root', x: 0, y: 0 },
    { name: 'bone_fly', parent: null, x: 0, y: 0 },
    { name: 'body', parent: 'root', x: 0, y: -50 },
    { name: 'trunk', parent: 'body', x: -6, y: -6 },
    { name: 'neck', parent: 'trunk', x: 40, y: -18 },
    { name: 'head', parent: 'neck', x: 14, y: -20 },
    { name: 'claw', parent: 'trunk', x: 96, y: -14 },
  ];
  const limbs: Limb[] = [];
  const legs: Record<string, Part[]> = {};
  // Legs with a lift of 4 stand higher and are drawn behind the trunk. Hind and fore knees bend
  // opposite ways. In the upper joint, x + 6 cancels the trunk's own -6.
  for (const [name, x, lift, knee] of [
    ['hindF', -24, 4, 1],
    ['foreF', 40, 4, -1],
    ['hindN', -38, 0, 1],
    ['foreN', 26, 0, -1],
  ] as const) {
    joints.push(
      { name, parent: 'body', x: x - 2, y: 43 - lift },
      { name: `${name}Up`, parent: 'trunk', x: x + 6, y: 12 - lift },
      { name: `${name}Low`, parent: `${name}Up`, x: 0, y: 18 },
    );
    limbs.push({ upper: `${name}Up`, lower: `${name}Low`, lengths: [18, 18], reach: [name], side: knee });
    legs[name] = [
      { joint: `${name}Up`, bend: [`${name}Low`], draw: [() => leg(look)] },
      { joint: name, draw: [() => paw(look)] },
    ];
  }
  const { length, draw } = tail(look);
  // A tail of length 30 or less is a single stiff link; a longer one gets four.
  const { joints: links, bend } = chain('tail', 'trunk', {
    x: -50,
    y: -18,
    turn: 58,
    length,
    links: length > 30 ? 4 : 1,
    speed: 2.4,
    loss: 0.26,
    hang: 0.12,
    wind: 14,
  });
  joints.push(...links);

  // The eyes have one drawing per mood, in the order of moods. Jaws at -1 and the claw at alpha 0
  // stay hidden until a motion shows them. Hoofed species keep the claw joint, which motions name,
  // but get no claw part.
  return {
    density: 1,
    blend: 90,
    joints,
    limbs,
    motions: beastMotions(),
    parts: [
      { joint: 'bone_Shadow', draw: [() => shadow(2, 0, 70, 14)] },
      { joint: links[0].name, bend, draw: [draw] },
      ...legs.hindF,
      ...legs.foreF,
      { joint: 'head', draw: [() => mane(look)] },
      { joint: 'trunk', draw: [() => body(look)] },
      ...legs.hindN,
      ...legs.foreN,
      { joint: 'head', draw: [() => head(look)] },
      { joint: 'head', name: 'eyes', draw: moods.map(mood => () => eyes(look, mood)) },
      { joint: 'head', name: 'jaws', shown: -1, draw: [() => jaws(look)] },
      ...(hoofed.has(look.species) ? [] : [{ joint: 'claw', name: 'claw', alpha: 0, draw: [() => claws(look.accent)] }]),
    ],
  };
}
