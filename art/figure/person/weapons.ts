/*
 * Draws whatever a figure holds, as SVG strings with the grip at (0, 0) and up as negative y.
 * Small helpers make shafts, butts and tassels, and one switch puts a weapon together from them;
 * later pieces cover earlier ones, so collars and guards mostly come after the blade whose foot
 * they hide. Two sets sort the kinds by how they are used, apart from how they are drawn. The
 * bow's string, the arrow and the lights of a blow are separate drawings, because they move or
 * fade on joints and parts of their own.
 */
import { C, darker, disc, light, lighter, line, rod, shape } from '../../kit';
import type { Look, Weapon } from './look';

const steel = '#dfe6ec';
/**
 * Ink 10.5 wide under colour 5.4 wide leaves an outline of 2.55 on both sides, and a thin
 * highlight runs left of the middle. Both ends are absolute heights: 76 to -92 makes a shaft of
 * 168.
 */
const pole = (from: number, to: number, colour: string) =>
  line(`M0 ${from}V${to}`, C.ink, 10.5) +
  line(`M0 ${from}V${to}`, colour, 5.4) +
  line(`M-1.4 ${from}V${to}`, lighter(colour, 0.35), 1.6, 0.8);
/**
 * The point lies 14 below y. Callers pass 2 less than the foot of the shaft, so that the two
 * overlap: a shaft from 76 takes a butt at 74, with its tip at 88.
 */
const butt = (y: number, trim: string) => shape(`M-5 ${y}H5L0 ${y + 14}Z`, trim, 3);
/**
 * Hangs down from y and widens from 16 to 28, with the longest strand 25 lower.
 */
const tassel = (y: number, colour: string) =>
  shape(
    `M-8 ${y}Q0 ${y + 5} 8 ${y}L14 ${y + 23}Q7 ${y + 17} 3 ${y + 25}Q-2 ${y + 18}-6 ${y + 24}Q-9 ${y + 17}-14 ${y + 21}Z`,
    colour,
    3.2,
  );

/**
 * Being in this set moves the second grip from 9 to 32 below the first, sets the weapon steeper
 * and adds the light of a thrust. Using the `pole` helper does not put a kind in here: the staff
 * and the hammer have a shaft too, but are held the short way.
 */
const poles: ReadonlySet<Weapon> = new Set(['spear', 'glaive', 'halberd', 'snake', 'axe', 'trident', 'scythe', 'spade', 'broom']);
/**
 * No kind is in both sets, and some, such as the sword and the bow, are in neither.
 */
const tokens: ReadonlySet<Weapon> = new Set(['fan', 'staff', 'brush', 'whisk', 'flute', 'lantern', 'star', 'wolfstaff']);

/** Held with both hands, the second one further down. */
export const isPole = (weapon: Weapon) => poles.has(weapon);

/** Not to strike with, but to conjure. */
export const isToken = (weapon: Weapon) => tokens.has(weapon);

/** Held at (0, 0), pointing up. */
export function weapon({ weapon: kind, trim, accent, plate, hair }: Look): string {
  // There is no default, so a kind added to Weapon needs a case here, or nothing would be returned
  // for it.
  switch (kind) {
    // The figure leaves the part out for this kind, but a direct call still gets a string.
    case 'none':
      return '';
    // The blade ends at -92, just where the shaft does, and covers the top of the tassel. The last
    // piece uses a colour darker than steel, so it shades the left half.
    case 'spear':
      return (
        pole(76, -92, '#9a6236') +
        butt(74, trim) +
        tassel(-94, accent) +
        shape('M0-146L12-108Q9-96 0-92Q-9-96-12-108Z', steel, 3.8) +
        light('M0-140V-96Q-7-98-9-107Z', 0.4, '#7b8b98')
      );
    // The collar spans the shaft's end at -70 and the foot of the blade at -64, and is painted
    // last but for its stud to hide the join.
    case 'glaive':
      return (
        pole(78, -70, '#7e3b2a') +
        butt(76, trim) +
        shape('M-6-66Q-12-118 20-152Q46-120 30-92L36-84L24-80Q16-70 6-64Z', steel, 3.8) +
        light('M2-70Q4-112 22-138Q34-116 24-92Q14-76 2-70Z', 0.35, '#7b8b98') +
        shape('M-10-68H11L8-54H-7Z', trim, 3.4) +
        disc(0, -61, 3, accent, 1.8)
      );
    case 'halberd':
      return (
        pole(78, -84, '#8a2f26') +
        butt(76, trim) +
        tassel(-74, accent) +
        shape('M0-148L10-114Q8-98 0-92Q-8-98-10-114Z', steel, 3.6) +
        shape('M6-100H18Q20-92 18-84H6V-88Q12-92 6-96Z', steel, 3.2) +
        shape('M16-118Q40-92 16-68Q26-92 16-118Z', steel, 3.6) +
        shape('M-10-102L10-102L8-82H-8Z', trim, 3.2)
      );
    case 'snake':
      return (
        pole(78, -84, '#6b4a2c') +
        butt(76, trim) +
        shape('M-6-84Q-17-94-8-106Q2-116-7-127Q-14-140 1-160Q3-148 8-141Q15-130 7-119Q-1-109 7-99Q13-91 6-84Z', steel, 3.4) +
        line('M0-88Q-7-96 0-106Q8-117 1-130Q-4-140 1-150', '#7b8b98', 2) +
        shape('M-9-86H9L7-72H-7Z', trim, 3.2)
      );
    case 'axe':
      return (
        pole(74, -96, '#8a5a34') +
        butt(72, trim) +
        shape('M4-104Q26-122 46-112Q56-92 44-66Q24-60 4-76Z', steel, 3.8) +
        light('M36-108Q48-92 40-70Q46-92 36-108Z', 0.8) +
        shape('M-6-100L-22-96V-84L-6-80Z', plate, 3.4) +
        shape('M-8-108H8V-72H-8Z', trim, 3.2)
      );
    // Four bars make eight spikes, since each has a point at both ends; turns beyond 135 degrees
    // would only repeat them. The rotation works before the shift, so they turn around the head at
    // (0, -64). They reach 24 and the ball 17, which leaves 7 showing.
    case 'hammer':
      return (
        pole(24, -44, '#6b4a2c') +
        [0, 45, 90, 135]
          .map(
            turn =>
              `<g transform="translate(0-64) rotate(${turn})">${shape('M-24 0L-14-8H14L24 0L14 8H-14Z', darker(trim, 0.1), 3)}</g>`,
          )
          .join('') +
        disc(0, -64, 17, trim, 3.8) +
        light('M-2-76Q11-75 12-63Q5-70-4-70Z', 0.5)
      );
    case 'maul':
      return (
        pole(22, -52, '#8a5a34') +
        shape('M-22-70Q-24-72-21-73H17L24-66V-50L17-44H-21Q-24-45-22-47Z', '#7d8791', 3.6) +
        light('M-18-70H15L20-64H-18Z', 0.45) +
        line('M8-72V-45', C.ink, 2.2)
      );
    // The hilt is too short for the `pole` helper's highlight and has two strokes of its own, ink
    // and leather colour. The guard follows the blade to cover its foot.
    case 'sword':
      return (
        line('M0 14V-4', C.ink, 10) +
        line('M0 13V-4', '#7e3b2a', 5) +
        shape('M-5-10L-6-78L0-92L6-78L5-10Z', steel, 3.6) +
        line('M0-14V-80', '#8fa0ae', 2.2) +
        shape('M-15-14Q0-8 15-14L13-4Q0-1-13-4Z', trim, 3.2) +
        disc(0, 17, 4.4, accent, 2.6)
      );
    case 'sabre':
      return (
        line('M0 14V-4', C.ink, 10) +
        line('M0 13V-4', '#3b2317', 5) +
        shape('M-6-8Q-10-52 4-88Q24-72 20-46Q16-24 8-8Z', steel, 3.7) +
        light('M0-12Q-4-52 7-78Q16-64 12-44Q8-24 0-12Z', 0.35, '#7b8b98') +
        shape('M-13-12H16L14-3H-11Z', trim, 3.2) +
        shape('M-3 15Q-12 24-6 38Q2 30 4 16Z', accent, 2.8)
      );
    // The tips lie at x -12 and y -62 and 62. The string drawing, its joint and the heights by
    // which it is carried repeat these numbers, so they have to change together.
    case 'bow':
      return (
        line('M-12-62Q34-38 12 0Q34 38-12 62', C.ink, 11) +
        line('M-12-62Q34-38 12 0Q34 38-12 62', '#a0622f', 5.4) +
        line('M-10-60Q28-38 11-4', '#d49a5c', 1.8, 0.9) +
        line('M13-9Q10 0 13 9', trim, 7)
      );
    // The group opened in the first string closes in the last, so pieces added to the fan belong
    // between them. Its 16 degrees add to the turn of the weapon joint, 24 at rest, which makes
    // 40.
    case 'fan':
      return (
        `<g transform="rotate(16)">${line('M0 12V-18', C.ink, 9)}${line('M0 11V-18', trim, 4)}` +
        shape('M0-14Q-30-26-38-52Q-36-70-25-72Q-24-88-10-88Q0-98 10-88Q24-88 25-72Q36-70 38-52Q30-26 0-14Z', '#faf5e9', 3.6) +
        light('M0-14Q-30-26-38-52Q-36-62-32-66Q-26-38 0-14Z', 0.35, '#b7a98a') +
        line('M0-18V-86M-3-20L-20-78M3-20L20-78M-5-22L-32-58M5-22L32-58', '#b7aa8c', 2.2) +
        `${disc(0, -16, 5, accent, 2.4)}</g>`
      );
    // The ring is an ink circle 10 wide with a coloured one 4.6 wide on top. Its ink reaches down
    // to -78 and so overlaps the shaft, which ends at -82.
    case 'staff':
      return (
        pole(76, -82, '#6b4a2c') +
        `<circle cy="-98" r="15" fill="none" stroke="${C.ink}" stroke-width="10"/><circle cy="-98" r="15" fill="none" stroke="${trim}" stroke-width="4.6"/>` +
        disc(0, -98, 6.5, accent, 2.6) +
        light('M-2-102q4-2 5 2z', 0.7) +
        shape('M-7-84H7L5-74H-5Z', trim, 3)
      );
    case 'trident':
      return (
        pole(78, -92, '#2f6f86') +
        butt(76, trim) +
        shape(
          'M-5-84V-104Q-24-106-24-132L-31-130L-21-152L-12-130L-17-132Q-16-116-5-116L-6-140H-12L0-164L12-140H6L5-116Q16-116 17-132L12-130L21-152L31-130L24-132Q24-106 5-104V-84Z',
          steel,
          3.4,
        ) +
        shape('M-10-92H10L8-80H-8Z', trim, 3) +
        disc(0, -74, 4, accent, 2.2)
      );
    case 'scythe':
      return (
        pole(78, -112, '#4a3a52') +
        butt(76, trim) +
        shape('M-8-118Q44-136 74-84Q76-70 72-62Q56-98 4-98Z', steel, 3.8) +
        light('M4-112Q44-120 68-80Q50-104 4-104Z', 0.7) +
        shape('M-10-122H9V-92H-8Z', trim, 3.2) +
        disc(0, -107, 5, accent, 2.4)
      );
    // The lower blade takes the place of a butt and starts at 62, where the shaft ends.
    case 'spade':
      return (
        pole(62, -84, '#7e3b2a') +
        shape('M-24-132Q-20-106 0-104Q20-106 24-132Q34-96 8-86H-8Q-34-96-24-132Z', steel, 3.6) +
        shape('M-9-90H9L7-76H-7Z', trim, 3) +
        `<circle cx="-13" cy="-70" r="6" fill="none" stroke="${C.ink}" stroke-width="6"/><circle cx="-13" cy="-70" r="6" fill="none" stroke="${trim}" stroke-width="2.6"/>` +
        shape('M-16 62H16L20 88Q0 96-20 88Z', steel, 3.4)
      );
    case 'broom':
      return (
        pole(70, -70, '#a1703f') +
        shape('M-7-70Q-26-104-30-146L-18-138L-12-152L-3-140L5-154L13-140L24-150L28-138Q26-100 7-70Z', '#d9b36a', 3.6) +
        line('M-3-78L-16-128M0-78V-132M4-78L18-128', '#8a6230', 2.6) +
        shape('M-10-84H10L8-68H-8Z', accent, 3)
      );
    // The hilt runs down to 26, which leaves room for the second hand, 9 below the first.
    case 'greatsword':
      return (
        line('M0 26V-6', C.ink, 11) +
        line('M0 25V-6', '#3b2317', 6) +
        shape('M-12-14L-14-112L0-138L14-112L12-14Z', steel, 3.8) +
        light('M0-16L-8-16L-10-110L0-130Z', 0.35, '#7b8b98') +
        line('M0-26V-96', accent, 4) +
        shape('M-25-20Q0-10 25-20L22-6Q0 0-22-6Z', trim, 3.4) +
        disc(0, 29, 5.4, trim, 2.8)
      );
    case 'brush':
      return (
        rod('M0 40V-66', '#7a2a34', 8, 6) +
        shape('M-9-62H9V-74H-9Z', trim, 3) +
        shape('M-10-74Q-20-98 0-134Q20-98 10-74Z', '#f4ead6', 3.4) +
        shape('M-12-98Q-8-114 0-134Q8-114 12-98Q4-92 0-98Q-5-92-12-98Z', '#241c2c', 2.4) +
        disc(0, 44, 4.4, accent, 2.4)
      );
    case 'whisk':
      return (
        rod('M0 30V-44', '#8a2f26', 6, 6) +
        shape('M-8-42H8L6-54H-6Z', trim, 3) +
        shape('M-6-52Q-20-96 14-104Q50-104 52-50L44-58L40-44L32-58L26-46Q24-74 6-52Z', '#fbf7f2', 3.6) +
        line('M4-60Q14-92 36-84M10-62Q24-78 40-66', '#c9bfae', 2.4)
      );
    case 'flute':
      // The whole flute is tilted by its own group, so holes and tassel are placed along a
      // straight upright tube, the holes 14 apart.
      return (
        `<g transform="rotate(58)">` +
        rod('M0 46V-60', '#5fa874', 7, 6) +
        [-44, -30, -16, -2, 12].map(y => `<circle cx="1" cy="${y}" r="2" fill="${C.ink}"/>`).join('') +
        line('M-4 34H4M-4-52H4', trim, 4) +
        shape('M-3 46Q-12 60-5 74Q3 66 4 46Z', accent, 2.8) +
        '</g>'
      );
    case 'lantern':
      return (
        rod('M0 34V-70Q2-92 26-88', '#4a3a52', 5, 6) +
        line('M26-88V-76', C.ink, 3) +
        shape('M14-76H38L44-58V-40L36-26H16L8-40V-58Z', lighter(accent, 0.25), 3.4) +
        light('M18-68H34L38-56V-42L32-34H20L14-42V-56Z', 0.75, '#fff3b0') +
        shape('M12-78H40V-70H12ZM15-28H37V-21H15Z', trim, 2.8) +
        line('M26-20V-6', accent, 4)
      );
    case 'star': {
      // Ten corners alternate between radius 27 and 12 around (0, -86). The quarter turn taken off
      // the angle points the first one straight up: corner 0 is "0.0 -113.0", corner 1 "7.1
      // -95.7".
      const corners = Array.from({ length: 10 }, (_, i) => {
        const r = i % 2 ? 12 : 27;
        const angle = (i / 10) * Math.PI * 2 - Math.PI / 2;
        return `${(Math.cos(angle) * r).toFixed(1)} ${(Math.sin(angle) * r - 86).toFixed(1)}`;
      });
      return (
        pole(58, -62, '#3d4a8a') +
        shape(`M${corners.join('L')}Z`, '#ffe27a', 3.6) +
        light('M0-108L6-92L20-92L4-84Z', 0.7) +
        disc(0, -58, 4.6, accent, 2.4)
      );
    }
    // The one weapon that uses the hair colour, for the tuft at its side.
    case 'wolfstaff':
      return (
        pole(74, -78, '#6b4a2c') +
        shape('M-20-84L-26-116L-12-106H12L26-116L20-84L8-70H-8Z', '#f0e6d0', 3.4) +
        shape('M-14-96L-4-92L-12-88ZM14-96L4-92L12-88Z', accent, 2) +
        line('M-5-76V-70M0-76V-69M5-76V-70', C.ink, 2.2) +
        shape('M-8-72H8L6-64H-6Z', trim, 2.8) +
        shape('M8-68Q20-58 16-40L10-48Q6-58 4-66Z', hair, 2.6)
      );
    // Only the short blade for the other hand, with its tip at -76 where the sword reaches -92;
    // the shield itself is a part on the near hand.
    case 'shield':
      return (
        line('M0 14V-4', C.ink, 10) +
        line('M0 13V-4', '#3b2317', 5) +
        shape('M-5-8L-6-62L0-76L6-62L5-8Z', steel, 3.6) +
        shape('M-12-12H12L10-3H-10Z', trim, 3.2)
      );
  }
}

/** Stands from -62 to 62 beside the bow, and follows the hand that draws it. */
export const bowString = () => line('M-12-62V62', '#f4e6c8', 2.4);

/** Lies on the string, pointing ahead. */
export const arrow = () =>
  line('M0 0H58', C.ink, 7) +
  line('M0 0H58', '#c99a5c', 3) +
  shape('M56-6L74 0L56 6Z', steel, 2.6) +
  shape('M-2-5H10L14 0L10 5H-2L2 0Z', '#fff4d8', 2.2);

/** What a flying arrow draws behind it. */
export const streak = () => light('M30-7L-190 0L30 7Z', 0.35) + light('M40-3.5L-140 0L40 3.5Z', 0.95);

/** The light that a swung blade leaves: a crescent around (0, 0), open to the left. */
export const swoosh = (colour: string) =>
  light('M-66-112A130 130 0 0 1 44 122A116 116 0 0 0-66-112Z', 0.4, colour) +
  light('M-40-122A130 130 0 0 1 62 114A150 150 0 0 0-40-122Z', 0.6, lighter(colour, 0.5)) +
  light('M-14-129A130 130 0 0 1 84 98A172 172 0 0 0-14-129Z', 0.95);

/** The light ahead of a thrust. */
export const thrust = (colour: string) =>
  light('M0-224Q28-130 0-44Q-28-130 0-224Z', 0.4, colour) + light('M0-250Q12-140 0-36Q-12-140 0-250Z', 0.95);
