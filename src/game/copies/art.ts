/*
 * Draws the pictures of the copy panels as SVG: cards and their locked cover, banners, pennants of
 * the difficulties and the ribbon of the suggested one. Each is registered under the path by which
 * the panels load it, with its number taken from its place in a table. Reordering a table
 * therefore changes which copy gets which picture.
 */
import { at, box, C, clipped, fade, type MoodName, type Place, padlock, picture, rule, sweep, things, view } from '#art';

const { painted, tones } = things;
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/copy/${name}`, () => picture(width, height, draw));

/** A land that fades into the paper on which the words stand. */
export const card = (width: number, height: number, seed: string, mood: MoodName, place: Place, thing: string) => {
  const land = view(width, height, seed, { mood, place, horizon: 0.5 });
  // One cream tone throughout; only the last two digits, the opacity, fall from fa to 00, so the
  // land shows through more and more.
  const paper = `<rect width="${width}" height="${height}" fill="${sweep('#fdf1d8fa', '#fdf1d8f4', '#fdf1d8e0', '#fdf1d840', '#fdf1d800')}"/>`;
  // On a card of 696 by 212 the glow sits at 574, 90, behind the thing, which is drawn after it.
  const light = `<circle cx="${width - 122}" cy="${height / 2 - 16}" r="78" fill="#fff8dc" opacity=".45"/>`;
  // A frame set in by x on all sides: 3 leaves 690 by 206. The inner one lies 3 further in with a
  // radius 3 smaller, which keeps the corners parallel.
  const edge = (x: number, r: number, colour: string, stroke: number) =>
    box(x, x, width - 2 * x, height - 2 * x, r, 'none', colour, stroke);
  return (
    clipped(`<rect x="3" y="3" width="${width - 6}" height="${height - 6}" rx="18"/>`, land + paper + light + thing) +
    edge(3, 18, C.ink, 6) +
    edge(6, 15, C.gold2, 2.5)
  );
};

/** Lies over one that is locked. */
export const cover = (width: number, height: number, lockX: number, lockY: number) =>
  box(3, 3, width - 6, height - 6, 18, '#140a06', '', 0, 'fill-opacity=".6"') + padlock(lockX, lockY, 64);

/**
 * The first row becomes image_bg1.png; CopyDoor picks by the bg number of a copy.
 */
const kinds: [mood: MoodName, place: Place, thing: () => string][] = [
  ['day', 'city', () => things.chest()],
  ['autumn', 'peaks', () => things.banner(tones.red, 'castle')],
  ['war', 'peaks', () => painted('horned-skull', tones.purple)],
  ['snow', 'camp', () => painted('archery-target', tones.orange)],
  ['desert', 'camp', () => painted('horse-head', tones.wood)],
];
kinds.forEach(([mood, place, thing], i) =>
  piece(`image_bg${i + 1}.png`, 696, 212, () => card(696, 212, `copy ${i}`, mood, place, at(514, 24, thing(), 1.3))),
);
// As large as the cards it covers, with the same corners.
piece('closed.png', 696, 212, () => cover(696, 212, 543, 54));

// The treasure of each daily copy lies in front of its land.
const banners: [mood: MoodName, place: Place, treasure: () => string][] = [
  ['dawn', 'city', () => things.ingot()],
  ['spring', 'garden', () => things.peach()],
  ['day', 'camp', () => painted('samurai-helmet', tones.gold)],
  ['dusk', 'temple', () => things.tally()],
];
// The number is the kind of daily copy, 1 to 4, in the order of the tabs.
banners.forEach(([mood, place, treasure], i) =>
  piece(`bg_banner${i + 1}.jpg`, 700, 190, () => {
    // Three pieces at x 452, 514 and 576. The middle one stands higher and larger, and the third
    // is painted over it.
    const heap = [0, 1, 2].map(j => at(452 + 62 * j, j === 1 ? 18 : 40, treasure(), j === 1 ? 0.98 : 0.7)).join('');
    return view(700, 190, `daily copy ${i}`, { mood, place, horizon: 0.55 }) + heap;
  }),
);

/** Pennants, darker and richer with each difficulty. */
const pennants = [
  ['#4fa374', '#25633f'],
  ['#d98a4a', '#8a4218'],
  ['#6d80cf', '#35448a'],
  ['#4ba3c4', '#1d5f7c'],
  ['#9c6ccb', '#553087'],
  ['#d8493a', '#7c1712'],
];
// Six pennants for the six text colours in CopyDailyPanel.ts, whose length caps the number of the
// file.
pennants.forEach(([high, deep], i) =>
  piece(`${i + 1}.png`, 96, 108, () => {
    // The outline moved inwards by d: its tip lies at 102 for 0 and at 92.2 for 7, which gives the
    // gold line inside the edge.
    const shape = (d: number) => `M${6 + d} ${8 + d}H${90 - d}V${82 - d / 2}L48 ${102 - d * 1.4}L${6 + d} ${82 - d / 2}Z`;
    return (
      `<path d="${shape(0)}" fill="${fade(high, deep)}" stroke="${C.ink}" stroke-width="5" stroke-linejoin="round"/>` +
      `<path d="${shape(7)}" fill="none" stroke="${C.gold2}" stroke-width="2.5" stroke-linejoin="round"/>` +
      box(1, 2, 94, 11, 5, C.gold2, C.ink, 3)
    );
  }),
);
// The notches reach in to 13 and 119; the label in the scene runs from 15 to 117 and so fits
// between them.
piece(
  'suggested.png',
  132,
  36,
  () => `<path d="M3 3H129L119 18L129 33H3L13 18Z" fill="${fade('#e2604a', '#a3261c')}" stroke="${C.ink}" stroke-width="3.5"/>`,
);
