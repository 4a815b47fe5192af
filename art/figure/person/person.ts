/*
 * Builds a puppet from a look: a tree of joints, the parts drawn on them, the limbs that reach for
 * targets, and the motions. Parts are first gathered in separate lists, because a later part is
 * painted over an earlier one and the returned list fixes that order. Loose things such as capes,
 * tails, beards and cuffs are made as chains, which add their links to the shared joint list and
 * one bending part to the list of their layer. So the joint list keeps growing until the puppet is
 * returned, and the lists must be filled in the order in which they should cover one another.
 */
import { shadow } from '../../kit';
import { chain, type Joint, type Part, type Puppet } from '../puppet';
import { burdens } from './burdens';
import { boot, cape, cuff, hand, leg, pauldron, skirt, sleeve, torso } from './dress';
import { beard, eyes, head, moods, mouth, mouths } from './face';
import { friends } from './friends';
import { headwear } from './headgear';
import type { Look } from './look';
import { personMotions } from './motions';
import { shields } from './shields';
import { arrow, bowString, isPole, streak, swoosh, thrust, weapon } from './weapons';

/** Units of the drawing are this many px at a skeleton's own size: some 310 px from sole to crown. */
const size = 1.42;

/** Stretches a drawing to the width of the body. */
const wide = ({ girth }: Look, content: string) => (girth === 1 ? content : `<g transform="scale(${girth} 1)">${content}</g>`);

export function person(look: Look): Puppet {
  const wear = headwear(look);
  const chin = beard(look);
  const pole = isPole(look.weapon);
  // Places are measured in the parent joint, so the height on root scales whatever descends from
  // it: 1.1 gives 1.562. The shoulders are multiplied by the girth here, since the wide helper
  // stretches only drawings. The feet belong to the body and not to the hips, so the hips can sink
  // while the feet stay and the knees give way.
  const joints: Joint[] = [
    { name: 'root', parent: null, x: 0, y: 0, scale: size * (look.height ?? 1) },
    { name: 'bone_Shadow', parent: 'root', x: 0, y: 0 },
    { name: 'bone_fly', parent: null, x: 0, y: 0 },
    { name: 'body', parent: 'root', x: 0, y: -50 },
    { name: 'footN', parent: 'body', x: -15, y: 39 },
    { name: 'footF', parent: 'body', x: 16, y: 37 },
    { name: 'hips', parent: 'body', x: 0, y: -13 },
    { name: 'thighN', parent: 'hips', x: -13, y: 6 },
    { name: 'shinN', parent: 'thighN', x: 0, y: 24 },
    { name: 'thighF', parent: 'hips', x: 13, y: 5 },
    { name: 'shinF', parent: 'thighF', x: 0, y: 24 },
    { name: 'torso', parent: 'hips', x: 0, y: 0 },
    { name: 'head', parent: 'torso', x: 1, y: -69, scale: look.skull },
    { name: 'near', parent: 'torso', x: -26 * look.girth, y: -50 },
    { name: 'nearLow', parent: 'near', x: 0, y: 16 },
    { name: 'nearHand', parent: 'nearLow', x: 0, y: 15 },
    { name: 'far', parent: 'torso', x: 25 * look.girth, y: -48 },
    { name: 'farLow', parent: 'far', x: 0, y: 16 },
    { name: 'farHand', parent: 'farLow', x: 0, y: 15 },
    { name: 'nearPad', parent: 'torso', x: -27 * look.girth, y: -50 },
    { name: 'farPad', parent: 'torso', x: 26 * look.girth, y: -49 },
    // The arms reach for these.
    { name: 'free', parent: 'torso', x: -31 * look.girth, y: -18 },
    // A bow is held clear of the face.
    {
      name: 'weapon',
      parent: 'torso',
      x: look.weapon === 'bow' ? 48 : 41,
      y: -21,
      turn: pole ? 6 : look.weapon === 'bow' ? 4 : 24,
    },
    { name: 'grip', parent: 'weapon', x: 0, y: 0 },
    { name: 'grip2', parent: 'weapon', x: look.weapon === 'bow' ? -12 : 0, y: pole ? 32 : look.weapon === 'bow' ? 0 : 9 },
    { name: 'arc', parent: 'torso', x: 8, y: -30 },
  ];
  // Three depths for what hangs: behind the body, between torso and face, and over the face.
  const back: Part[] = [];
  const middle: Part[] = [];
  const front: Part[] = [];
  // The part sits on the first link and bends along the others. Names must be unique in the
  // puppet, since joints are looked up by name and the first match wins.
  const hang = (name: string, at: Parameters<typeof chain>[2] & { parent: string }, draw: () => string, into: Part[]) => {
    const { joints: links, bend } = chain(name, at.parent, at);
    joints.push(...links);
    into.push({ joint: links[0].name, bend, draw: [draw] });
  };

  if (look.cape)
    hang(
      'cape',
      {
        parent: 'torso',
        x: -6,
        y: -58,
        turn: 15,
        length: 112,
        links: 3,
        speed: 1.7,
        loss: 0.5,
        hang: 0.4,
        wind: 3,
        free: [-14, 80],
      },
      () => cape(look),
      back,
    );
  const { burden } = look;
  // Pushed after the cape, so that the burden lies on top of it.
  if (burden) back.push({ joint: 'torso', draw: [() => burdens[burden](look)] });
  if (wear.back) back.push({ joint: 'head', draw: [wear.back] });
  // The index keeps the names of several tails apart. A tail longer than 60 bends in four links;
  // one of exactly 60 still has two.
  wear.tails?.forEach(({ x, y, turn, length, draw, over, stiff }, i) => {
    const sway = stiff
      ? { speed: 3, loss: 0.22, hang: 0.04, wind: 2 }
      : { speed: 1.9, loss: 0.3, hang: over ? 0.3 : 0.55, wind: 5 };
    hang(
      `tail${i}`,
      { parent: 'head', x, y, turn, length, links: length > 60 ? 4 : 2, ...sway },
      draw,
      over === 'face' ? front : over ? middle : back,
    );
  });

  // One drawing for each mood, in the order of the moods: a pose picks the eyes by that index, so
  // reordering the moods changes faces.
  const face: Part[] = [
    { joint: 'head', draw: [() => head(look)] },
    { joint: 'head', name: 'eyes', draw: moods.map(mood => () => eyes(look, mood)) },
  ];
  // The hanging beard goes in before the fixed one and the mouth, which would otherwise vanish
  // behind it.
  if (chin.hanging)
    hang(
      'beard',
      { parent: 'head', x: 3, y: 12, length: chin.length, links: 2, speed: 2.3, loss: 0.35, hang: 0.5, wind: 2 },
      () => chin.hanging!,
      face,
    );
  if (chin.fixed) face.push({ joint: 'head', draw: [() => chin.fixed] });
  face.push({ joint: 'head', name: 'mouth', draw: mouths.map(kind => () => mouth(look, kind)) });
  face.push({ joint: 'head', draw: [wear.front] }, ...front);

  const robe = look.dress === 'robe';
  const sleeves = (side: 'near' | 'far', into: Part[]) => {
    // The cuff hangs from the lower arm and goes in before the sleeve, whose end then covers where
    // it begins.
    if (robe)
      hang(
        `${side}Cuff`,
        { parent: `${side}Low`, x: 0, y: 9, length: 28, links: 2, speed: 2, loss: 0.4, hang: 0.85 },
        () => cuff(look),
        into,
      );
    into.push({ joint: side, bend: [`${side}Low`], draw: [() => sleeve(look)] });
  };
  // The arms need a list each, because one is painted behind the torso and the other in front of
  // it.
  const farArm: Part[] = [];
  const nearArm: Part[] = [];
  sleeves('far', farArm);
  sleeves('near', nearArm);

  // Whoever sits on his shoulder leans with him; the others wait beside him.
  const friend = look.friend && friends[look.friend];
  const shoulder = friend?.place === 'shoulder';
  if (friend)
    joints.push(
      shoulder
        ? { name: 'friend', parent: 'torso', x: -43 * look.girth, y: -68 }
        : { name: 'friend', parent: 'root', x: -70, y: 5 },
    );
  // Empty without a friend. The same list is used in one of two places below: behind the body, or
  // last of all for the shoulder.
  const company: Part[] = friend ? [{ joint: 'friend', draw: [friend.draw] }] : [];
  // A shield of the look's own comes first. The weapon 'shield' is drawn as a blade only, so it
  // brings a kite shield when no other is named.
  const shield = look.shield ?? (look.weapon === 'shield' ? 'kite' : null);

  // An empty drawing means no pauldrons, and then neither pad becomes a part.
  const padded = pauldron(look) !== '';
  // Made without the hang helper, because the first link has to lose its sway and the part needs
  // its fixed place between boots and torso.
  const { joints: skirtLinks, bend: skirtBend } = chain('skirt', 'hips', {
    x: 0,
    y: 0,
    length: 40,
    links: 2,
    speed: 3.4,
    loss: 0.45,
    hang: 0.2,
  });
  // Its upper half is part of the hips.
  delete skirtLinks[0].sway;
  joints.push(...skirtLinks);

  const held: Part[] = [];
  if (look.weapon !== 'none') held.push({ joint: 'weapon', draw: [() => weapon(look)] });
  if (look.weapon === 'bow') {
    // The string joint rests at x -12, exactly where grip2 lies for a bow, so hand and string
    // start together. The arrow is its child and moves along when it is drawn.
    joints.push({ name: 'string', parent: 'weapon', x: -12, y: 0 }, { name: 'arrow', parent: 'string', x: 0, y: 0 });
    held.push(
      {
        joint: 'weapon',
        draw: [bowString],
        carried: [
          [-62, 'weapon'],
          [0, 'string'],
          [62, 'weapon'],
        ],
      },
      { joint: 'arrow', name: 'streak', alpha: 0, draw: [streak] },
      { joint: 'arrow', name: 'arrow', alpha: 0, draw: [arrow] },
    );
  }

  // The weapon comes before the far hand, so that the fingers close over it. Limb lengths repeat
  // the offsets of the joints, such as 24 for the shin and 16 and 15 for the arm; change both
  // together, or hands and feet part from their limbs. The near arm has two targets, the free
  // place and the second grip. Parts with alpha 0 stay hidden until a motion raises it.
  return {
    density: 1,
    blend: 90,
    joints,
    parts: [
      { joint: 'bone_Shadow', draw: [() => shadow(2, 0, 52, 12)] },
      ...back,
      ...(shoulder ? [] : company),
      ...farArm,
      ...(padded ? [{ joint: 'farPad', draw: [() => pauldron(look)] }] : []),
      { joint: 'thighF', bend: ['shinF'], draw: [() => leg(look)] },
      { joint: 'footF', draw: [() => boot(look)] },
      { joint: 'thighN', bend: ['shinN'], draw: [() => leg(look)] },
      { joint: 'footN', draw: [() => boot(look)] },
      { joint: 'skirt0', bend: skirtBend, draw: [() => wide(look, skirt(look))] },
      { joint: 'torso', draw: [() => wide(look, torso(look))] },
      ...middle,
      ...face,
      ...held,
      ...(pole ? [{ joint: 'weapon', name: 'lance', alpha: 0, draw: [() => thrust(look.accent)] }] : []),
      { joint: 'arc', name: 'arc', alpha: 0, draw: [() => swoosh(look.accent)] },
      { joint: 'farHand', draw: [() => hand(look.skin)] },
      ...nearArm,
      { joint: 'nearHand', draw: [() => hand(look.skin)] },
      ...(shield ? [{ joint: 'nearHand', draw: [() => shields[shield](look)] }] : []),
      ...(padded ? [{ joint: 'nearPad', draw: [() => pauldron(look)] }] : []),
      ...(shoulder ? company : []),
    ],
    limbs: [
      { upper: 'thighN', lower: 'shinN', lengths: [24, 24], reach: ['footN'], side: -1 },
      { upper: 'thighF', lower: 'shinF', lengths: [24, 24], reach: ['footF'], side: -1 },
      { upper: 'far', lower: 'farLow', lengths: [16, 15], reach: ['grip'], side: 1 },
      { upper: 'near', lower: 'nearLow', lengths: [16, 15], reach: ['free', 'grip2'], side: 1 },
    ],
    motions: personMotions(look),
  };
}
