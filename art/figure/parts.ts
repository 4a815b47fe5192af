/*
 * Draws a person as SVG markup from a short description of clothes, colours and gear. The
 * description is first completed with defaults, then turned into seven fragments, each drawn
 * around its own joint at (0, 0), and at last placed and turned by nested groups to give the whole
 * figure. SVG paints in document order, so the order in which strings are joined decides what
 * covers what. The helpers only return strings and this code keeps no state of its own. The look
 * described here is a separate type from the one that the table of heroes imports.
 */
import { C, clipped } from '../kit';

/** What a person wears and carries. */
export interface Look {
  /**
   * This colour and the next have no default, so each look must name both. This one goes to the
   * torso, skirt, sleeves and cap; the second goes to the cape and the legs.
   */
  cloth: string;
  cloth2: string;
  trim?: string;
  /**
   * Colours the hands as well as the face, and the patch of mouth that is drawn over a beard.
   */
  skin?: string;
  hair?: string;
  plate?: string;
  plate2?: string;
  /**
   * Not for the helmet alone: the belt buckle, the spear's tassel and the bead on the hairpin take
   * it too.
   */
  plume?: string;
  /** Length of the beard below the chin. */
  beard?: number;
  /**
   * Changes the face and nothing else; body, clothes and armour are drawn alike for both.
   */
  female?: boolean;
  headgear?: 'crest' | 'cap' | 'bun';
  weapon?: 'spear' | 'blade' | 'fan' | 'bow';
}

/**
 * Bare fragments with no position of their own. A whole figure uses the leg and the arm twice.
 */
export interface Parts {
  cape: string;
  leg: string;
  skirt: string;
  torso: string;
  arm: string;
  head: string;
  weapon: string;
}

/**
 * Gives attributes, not an element, so it has to stand inside a tag.
 */
const line = (width: number) => `stroke="${C.ink}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"`;
/**
 * With 'none' as fill it leaves just the outline, which is how shapes get their edge back after
 * details were laid over them.
 */
const path = (d: string, fill: string, width = 4) => `<path d="${d}" fill="${fill}" ${line(width)}/>`;
const stroke = (d: string, colour: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;

/**
 * Used as fill, as clip and as final outline, so all three stay in step. In these path strings a
 * minus sign also separates numbers: M-27-62 means (-27, -62).
 */
const torsoShape = 'M-27-62Q0-74 27-62L32-6Q0 6-32-6Z';
const skirtShape = 'M-33-8Q0 4 33-8L42 30Q20 40 0 36Q-20 40-42 30Z';

/**
 * Rows of overlapping colours, centred on x = 0 and growing down from y = 0. Odd rows start 7
 * further left, half a scale, and the extra 7 in the width makes up for that at the right edge.
 * The ends stick out past the width, so the caller clips them.
 */
function scales(width: number, height: number, colours: [string, string]): string {
  let rows = '';
  // For 90 by 40 the rows start at 0, 12, 24 and 36, with seven scales in each, 28 in all. The
  // colour goes by the sum of row and column, so neighbours alternate both ways.
  for (let row = 0; row * 12 < height; row++)
    for (let i = 0; i * 14 < width + 7; i++)
      rows += `<path d="M${-width / 2 + i * 14 - (row % 2 ? 7 : 0)} ${row * 12}h14v6q-7 9-14 0z" fill="${colours[(i + row) % 2]}" stroke="${C.ink}" stroke-width="1.2"/>`;
  return rows;
}

/**
 * Drawn after the face and in the same coordinates, so each covers the top of the head. They
 * expect a completed look, since a missing colour would be written out as the word undefined.
 */
const headgears = {
  // The plume comes first so that the helmet hides its root.
  crest: ({ plume, plate, trim }: Required<Look>) =>
    path('M-4-84Q-40-112-62-78Q-40-86-26-70Z', plume) +
    path('M-40-30Q-44-84 0-86Q44-84 40-30Q30-40 0-41Q-30-40-40-30Z', plate) +
    path('M-41-34Q0-54 41-34L40-26Q0-44-40-26Z', trim) +
    path('M0-88l7 16-7 14-7-14z', trim) +
    `<circle cy="-54" r="6" fill="${plume}" ${line(2.5)}/>`,
  cap: ({ hair, cloth, trim }: Required<Look>) =>
    path('M-38-30Q-42-70 0-74Q42-70 38-30Q0-46-38-30Z', hair) +
    path('M-22-64Q-20-98 2-98Q24-98 22-64Q0-72-22-64Z', cloth) +
    stroke('M-23-66Q0-76 23-66', trim, 6) +
    stroke('M-40-84H40', trim, 5),
  bun: ({ hair, trim, plume }: Required<Look>) =>
    path('M-38-26Q-46-78 0-80Q46-78 37-26Q30-50 8-54Q-20-52-38-26Z', hair) +
    `<circle cx="-6" cy="-86" r="15" fill="${hair}" ${line(4)}/>` +
    stroke('M-30-90Q-6-74 20-94', trim, 5) +
    `<circle cx="21" cy="-95" r="5" fill="${plume}" ${line(2)}/>`,
};

/**
 * Negative y is up, so 70 to -92 runs from below the grip to above it. The ink is 11 wide and the
 * colour 5, which leaves an edge of 3 on either side.
 */
const pole = (from: number, to: number, colour: string) =>
  stroke(`M0 ${from}V${to}`, C.ink, 11) + stroke(`M0 ${from}V${to}`, colour, 5);

/**
 * The grip is at (0, 0) and the weapon points up, so that it can be turned about the hand.
 */
const weapons = {
  spear: ({ plume }: Required<Look>) =>
    pole(70, -92, '#8a5a34') +
    path('M0-140L12-104Q8-92 0-90Q-8-92-12-104Z', '#dfe6ec') +
    path('M-10-90Q0-84 10-90L16-66Q0-74-16-66Z', plume),
  blade: ({ trim }: Required<Look>) =>
    pole(74, -70, '#7a3b2b') +
    path('M-6-66Q-10-120 20-150Q44-120 26-86Q20-70 6-64Z', '#dfe6ec') +
    stroke('M4-72Q8-112 24-136', '#97a3ad', 3) +
    path('M-9-62H11V-52H-9Z', trim),
  // Its own tilt of 20 degrees is added to whatever turn the figure gives the weapon.
  fan: () =>
    `<g transform="rotate(20)">${stroke('M0 8V-20', C.ink, 9)}${path('M0-14Q-48-40-34-84Q-16-104 0-88Q16-104 34-84Q48-40 0-14Z', '#f6f0e2')}${stroke('M0-18V-86M-4-20L-22-82M4-20L22-82', '#b7aa8c', 2.5)}</g>`,
  bow: () =>
    stroke('M-6-66Q40-40 14 0Q40 40-6 66', C.ink, 11) +
    stroke('M-6-66Q40-40 14 0Q40 40-6 66', '#a0622f', 5) +
    stroke('M-6-66V66', C.paper, 2),
};

/**
 * Painted from back to front: scalp, side hair, face, features, beard. The eyes sit at -2 and 18
 * and the mouth near 10, so the head looks a little to the right.
 */
function face({ female, skin, hair, beard }: Required<Look>): string {
  const eye = (x: number) =>
    `<ellipse cx="${x}" cy="-12" rx="5" ry="${female ? 7.5 : 6.5}" fill="${C.ink}"/><circle cx="${x + 1.8}" cy="-14.5" r="2" fill="#fff"/>${female ? stroke(`M${x - 7}-17l4 2`, C.ink, 2.5) : ''}`;
  // A positive tilt raises the left end and lowers the right one. With 2, the calls below put both
  // inner ends at -27 and both outer ends at -23.
  const brow = (x: number, tilt: number) =>
    stroke(`M${x - 8} ${-25 - tilt}Q${x}-30 ${x + 8} ${-25 + tilt}`, hair, female ? 3 : 5);
  const tilt = female ? 0 : 2;
  // A beard of 0 counts as none. With 40, its lower edge runs through y = 40 and bulges to 45, as
  // the control point lies at 50; the mouth is then drawn again in skin colour, or the hair would
  // hide it.
  return (
    path('M-32-34Q-30-66 0-66Q30-66 32-34Z', skin) +
    (female ? path('M-36-40Q-50 20-34 44Q-20 30-22 0Z', hair) : '') +
    path(female ? 'M-31-36Q-34 4-14 14Q0 22 14 14Q34 4 31-36Z' : 'M-33-36Q-36 2-18 14Q0 22 18 14Q36 2 33-36Z', skin) +
    eye(-2) +
    eye(18) +
    brow(-3, -tilt) +
    brow(19, tilt) +
    stroke('M6 4q5 3 9 0', C.ink, 3) +
    '<ellipse cx="-12" cy="0" rx="6" ry="3.5" fill="#e88a72" opacity=".45"/>' +
    (beard
      ? path(`M-24-4Q-16 10-4 8Q8 2 20 8Q30 8 31-8Q34 22 18 ${beard}Q8 ${beard + 10} 2 ${beard}Q-22 24-24-4Z`, hair) +
        stroke('M4 8q5 3 10 0', skin, 3)
      : '')
  );
}

/** A person, built of parts that each stand around their own joint; the same parts make heads, portraits and skeletons. */
export function parts(look: Look): Parts {
  // The look is spread last so that it wins over the defaults. A key set to undefined would win as
  // well, and an undefined headgear or weapon would then fail when called below, so leave such
  // keys out.
  const full: Required<Look> = {
    trim: C.gold,
    skin: '#f3c9a0',
    hair: '#2b1c16',
    plate: '#8d97a3',
    plate2: '#5a636e',
    plume: C.red,
    beard: 0,
    female: false,
    headgear: 'crest',
    weapon: 'spear',
    ...look,
  };
  const { cloth, cloth2, trim, skin, plate, plate2, plume } = full;
  const boss = (x: number) => `<circle cx="${x}" cy="-44" r="9" fill="${plate2}" stroke="${trim}" stroke-width="3"/>`;
  // Skirt and torso are filled, given clipped details and outlined again, because the details
  // cover the inner half of the first outline.
  return {
    cape:
      path('M-20-60Q-52-10-60 52Q-38 44-26 56Q-6 44 10 54L18-58Z', cloth2) +
      `<path d="M-30-20Q-42 10-46 44M-12-20Q-16 14-14 46" fill="none" stroke="${C.ink}" stroke-width="2" opacity=".4"/>`,
    leg:
      path('M-10-6H11L12 22H-9Z', cloth2) +
      path('M-12 20H13L22 36Q22 42 14 42H-12Z', C.ink) +
      `<path d="M-11 22H13" stroke="${trim}" stroke-width="4"/>`,
    skirt:
      path(skirtShape, cloth) +
      clipped(
        `<path d="${skirtShape}"/>`,
        `<g transform="translate(0 -2)">${scales(90, 40, [plate2, plate])}</g>${path('M-9-10H9L12 40H-12Z', cloth, 3)}${stroke('M-42 29Q0 40 42 29', trim, 7)}`,
      ) +
      path(skirtShape, 'none'),
    torso:
      path(torsoShape, cloth) +
      clipped(
        `<path d="${torsoShape}"/>`,
        `<path d="M-30-70H30V-30Q0-14-30-30Z" fill="${plate}"/>${stroke('M-30-30Q0-14 30-30', C.ink, 3)}${boss(-12)}${boss(13)}`,
      ) +
      stroke('M-31-10Q0 2 31-10', C.ink, 14) +
      stroke('M-31-10Q0 2 31-10', trim, 8) +
      `<rect x="-8" y="-13" width="16" height="14" rx="3" fill="${plume}" ${line(3)}/>` +
      path(torsoShape, 'none'),
    arm:
      path('M-9-4Q10-10 12 6L12 26Q2 32-9 26Z', cloth) +
      path('M-14-8Q4-20 18-4L16 10Q0 14-14 8Z', plate) +
      stroke('M-13 5Q0 11 16 7', trim, 4) +
      `<circle cx="2" cy="31" r="9" fill="${skin}" ${line(4)}/>`,
    head: face(full) + headgears[full.headgear](full),
    weapon: weapons[full.weapon](full),
  };
}

export interface Pose {
  /** Degrees of the arm that holds the weapon, of the other arm, of the legs, of the whole body, of the weapon. */
  arm?: number;
  free?: number;
  /**
   * One leg turns by this and the other by its negative, so 20 opens them by 40 degrees.
   */
  legs?: number;
  /**
   * Turns everything about the ground point (0, 0) except the shadow, which lies outside the
   * turned group.
   */
  lean?: number;
  /**
   * Measured against the body, not the arm: the arm's angle is subtracted first. By default 8 -
   * (-58) = 66 inside an arm turned by -58, which leaves 8, so moving the arm does not tip the
   * weapon.
   */
  weapon?: number;
}

/** A whole person standing on the point (0, 0), some 230 units high. */
export function figure(look: Look, { arm = -58, free = 12, legs = 0, lean = 0, weapon = 8 }: Pose = {}): string {
  const p = parts(look);
  // The weapon arm comes before skirt and torso and so lies behind them, while the free arm comes
  // last, in front. The weapon is drawn before its arm so that the hand covers the shaft, and (2,
  // 31) is the centre of that hand: move one and the other must follow. The soles are 42 below a
  // joint at -40, which puts them at 2, on the shadow.
  return `<ellipse cx="0" cy="4" rx="56" ry="13" fill="#000" opacity=".28"/><g transform="rotate(${lean})">
  <g transform="translate(0 -62)">${p.cape}</g><g transform="translate(-17 -40) rotate(${legs})">${p.leg}</g><g transform="translate(14 -40) rotate(${-legs})">${p.leg}</g>
  <g transform="translate(26 -110) rotate(${arm})"><g transform="translate(2 31) rotate(${weapon - arm})">${p.weapon}</g>${p.arm}</g><g transform="translate(0 -62)">${p.skirt}${p.torso}</g><g transform="translate(0 -132)">${p.head}</g>
  <g transform="translate(-26 -112) rotate(${free})">${p.arm}</g></g>`;
}
