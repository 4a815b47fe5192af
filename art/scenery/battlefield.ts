/*
 * Builds a battle scene as one string of SVG, out of props that are strings drawn around their own
 * foot. The scene function takes a backdrop from view, derives a dark foreground colour from the
 * mood, then adds light, scars, banners, props, leaves and stones, placed by fractions of width
 * and height. SVG paints in document order, so the order of the concatenation decides what covers
 * what. The random parts add suffixes of their own to the seed, which keeps their draws apart.
 */
import { at, bands, box, C, darker, fade, glow, lighter, line, mix, random, rod, shadow, shape } from '../kit';
import { stone } from './land';
import { type MoodName, moods, type Place, view } from './view';

// What armies leave standing around. Everything stands on (0, 0).

export const banner = (colour: string, lean: number) =>
  shadow(0, 2, 20, 5, 0.3) +
  `<g transform="rotate(${lean})">${
    rod('M0 0V-190', '#7a4c30', 4.5, 5) +
    shape(
      'M2-186Q34-196 62-182Q82-172 100-184Q94-160 102-134Q80-122 60-134Q34-146 2-132Z',
      fade(lighter(colour, 0.12), darker(colour, 0.15)),
      3.6,
    ) +
    line('M10-176Q36-184 60-172Q80-164 92-170', lighter(colour, 0.45), 3, 0.7) +
    `<circle cx="42" cy="-160" r="13" fill="${C.cream}" stroke="${C.ink}" stroke-width="3"/><path d="M42-168L49-153H35Z" fill="${colour}"/>` +
    shape('M-5-190L0-208L5-190Z', C.gold, 3)
  }</g>`;

/**
 * The stakes of a pair cross at x, some 34.6 up (22/42 of 66), so the rail runs at -34 and the
 * lashings reach from -40 to -28. Both lists of x have to stay alike.
 */
export const barricade = () =>
  shadow(0, 4, 80, 9, 0.3) +
  [-52, -18, 18, 52]
    .map(x => rod(`M${x - 22} 0L${x + 20}-66`, '#8a5a34', 7, 5) + rod(`M${x + 22} 0L${x - 20}-66`, '#a1703f', 7, 5))
    .join('') +
  rod('M-76-34H76', '#6b4128', 9, 6) +
  [-52, -18, 18, 52].map(x => line(`M${x - 6}-40L${x + 6}-28M${x + 6}-40L${x - 6}-28`, '#e3cfa0', 3)).join('');

/**
 * The stand comes first, so that the barrel, whose lower edge is at -40, hides the leg ends at
 * -44.
 */
export const drum = () =>
  shadow(0, 4, 46, 8, 0.3) +
  rod('M-30 0L-18-44M30 0L18-44M-34-2H34', '#6b4128', 6, 5) +
  shape('M-34-84Q-44-62-34-40H34Q44-62 34-84Z', fade('#d4483a', '#8c1d18')) +
  `<ellipse cy="-84" rx="34" ry="11" fill="#f4e6c8" stroke="${C.ink}" stroke-width="4"/>` +
  [-24, -8, 8, 24].map(x => `<circle cx="${x}" cy="-48" r="3" fill="${C.gold}"/>`).join('');

/** Spears, swords and a shield that lost their owners. */
export const relics = () =>
  shadow(0, 2, 44, 7, 0.28) +
  rod('M-26 0L-44-104', '#8a5a34', 4, 5) +
  shape('M-44-132L-36-104H-52Z', '#dfe6ec', 3.2) +
  shape('M14 0L20-70L28-84L32-68L24 0Z', '#cfd8e0', 3.4) +
  rod('M10-66L42-62', C.gold2, 4, 4) +
  rod('M28-84L30-100', '#5a3622', 4, 4) +
  `<g transform="translate(-4-18) rotate(-14)"><circle r="26" fill="#a8483a" stroke="${C.ink}" stroke-width="4"/><circle r="15" fill="#c9a45c" stroke="${C.ink}" stroke-width="3"/><circle r="5" fill="${C.cream}"/></g>`;

/** Long leaves near the eye: a shadow without lines. */
function thicket(width: number, height: number, colour: string, seed: string): string {
  const next = random(seed);
  const blades = Array.from({ length: Math.round(width / 26) }, (_, i) => {
    const x = i * 26 + next() * 16 - width / 2;
    // The last factor lowers the clump towards its ends: 1 at x = 0, but 1 - 0.5 * 0.9 = 0.55 at x
    // = 165 of a width of 330.
    const rise = height * (0.5 + next() * 0.5) * (1 - (Math.abs(x) / width) * 0.9);
    const lean = (next() - 0.5) * 90;
    const [from, to, middle] = [x - 13, x + 15, x + lean * 0.3].map(value => value.toFixed(0));
    return `M${from} 20Q${middle} ${(-rise * 0.62).toFixed(0)} ${(x + lean).toFixed(0)} ${(-rise).toFixed(0)}Q${(x + 16 + lean * 0.4).toFixed(0)} ${(-rise * 0.5).toFixed(0)} ${to} 20Z`;
  });
  return `<path d="${blades.join('')}" fill="${colour}"/>`;
}

/**
 * Functions rather than strings, so that just the chosen pair is drawn. The scene reads two
 * entries, left one first; places not listed get relics and stones.
 */
const props: Partial<Record<Place, readonly (() => string)[]>> = {
  camp: [barricade, drum],
  city: [barricade, relics],
};

/**
 * Ground for two armies: light falls where they meet, banners mark whose side it is, and what is near stands large and dark at
 * the foot. Phones show its middle: those of 1280 from 190 to 1470.
 */
export function battlefield(width: number, height: number, seed: string, mood: MoodName, place: Place): string {
  const next = random(`${seed} field`);
  const { ground } = moods[mood];
  const isNight = mood === 'night' || mood === 'spirit';
  // The dark foot, the leaves and the front stones all derive from this colour, so they merge into
  // one mass.
  const near = mix(darker(ground[1], 0.38), '#1c2030', isNight ? 0.3 : 0.12);
  const stones = () => stone(mix('#a39a8a', ground[1], 0.4));
  const [first, second] = props[place] ?? [relics, stones];
  const arena = height * 0.57;
  const scars = Array.from({ length: 6 }, () => {
    const x = width * (0.08 + next() * 0.84);
    const y = height * (0.4 + next() * 0.42);
    return `M${x.toFixed(0)} ${y.toFixed(0)}q${(20 + next() * 30).toFixed(0)}-${(6 + next() * 8).toFixed(0)} ${(60 + next() * 50).toFixed(0)} ${(next() * 8 - 4).toFixed(0)}`;
  }).join('');
  // The right banner is mirrored so that its cloth also points inwards. With a width of 1660 the
  // props stand at 498 and 1195, inside what phones show, while the banners at 30 and 1630 fall
  // outside. The corner leaves are centred on the picture's edges, so half of each clump is cut
  // off. The last box shares the colour of the low leaves and hides their feet, which reach 20
  // below their own zero.
  return (
    view(width, height, seed, { mood, place, horizon: 0.29, open: true }) +
    `<ellipse cx="${width / 2}" cy="${arena}" rx="${width * 0.62}" ry="${height * 0.21}" fill="${glow(lighter(ground[0], 0.5), `${lighter(ground[0], 0.5)}00`, 0.5, 0.5)}" fill-opacity="${isNight ? 0.4 : 0.6}"/>` +
    line(scars, darker(ground[1], 0.3), 7, 0.16) +
    // The light goes from the edges.
    box(0, height * 0.7, width, height * 0.3, 0, bands([0, near, 0], [0.55, near, 0.42], [1, near, 0.8])) +
    at(30, height * 0.362, banner(C.red, -5), 0.95) +
    at(width - 30, height * 0.362, `<g transform="scale(-1 1)">${banner('#3b6fa8', -5)}</g>`, 0.95) +
    at(width * 0.3, height * 0.358, first(), 0.74) +
    at(width * 0.72, height * 0.356, second(), 0.74) +
    at(0, height * 0.885, thicket(330, 150, near, `${seed} left`)) +
    at(width, height * 0.885, thicket(330, 150, near, `${seed} right`)) +
    at(width * 0.12, height * 0.897, stone(mix('#8a8278', near, 0.5)), 2.5) +
    at(width * 0.91, height * 0.9, stone(mix('#8a8278', near, 0.5)), 2.1) +
    at(width * 0.5, height * 0.962, thicket(900, 150, darker(near, 0.24), `${seed} low`)) +
    box(0, height * 0.968, width, height * 0.032, 0, darker(near, 0.24))
  );
}
