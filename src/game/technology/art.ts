/*
 * Draws the pictures of the technology screens: background, rings, name plate, connecting lines
 * and one icon for each technology. Every picture goes through piece, which ties a file name under
 * `com/tech` to a function that returns its drawing. TechPanel builds the same file names at run
 * time, so a name changed here must be changed there too.
 */
import { bands, box, C, clipped, disc, emblem, fade, glow, line, picture, plate, random, rule, sweep } from '#art';

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/tech/${name}`, () => picture(width, height, draw));

/** A chart of the stars, on which the tree grows. */
piece('bg.jpg', 720, 1600, () => {
  // One generator serves the signs first and the dots after them, so an added or dropped call to
  // it moves everything drawn later.
  const next = random('tech');
  const star = () => [next() * 720, next() * 1600] as const;
  const signs = Array.from({ length: 14 }, () => {
    const [x, y] = star();
    // Four points 34 apart, from 50 left of x to 52 right of it, each shifted up or down on its
    // own.
    const points = Array.from({ length: 4 }, (_, i) => [x + i * 34 - 50, y + (next() - 0.5) * 90] as const);
    const way = points.map(([px, py], i) => `${i ? 'L' : 'M'}${px.toFixed(0)} ${py.toFixed(0)}`).join('');
    return line(way, '#7fa6c4', 1.6, 0.3) + points.map(([px, py]) => disc(px, py, 3.4, '#d8ecff', 0)).join('');
  }).join('');
  const dots = Array.from({ length: 160 }, () => {
    const [x, y] = star();
    return `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="${(0.6 + next() * 1.6).toFixed(1)}" fill="#fff" fill-opacity="${(0.2 + next() * 0.5).toFixed(2)}"/>`;
  }).join('');
  const rings = [180, 300, 420, 540].map(
    r => `<circle cx="360" cy="760" r="${r}" fill="none" stroke="${C.gold2}" stroke-opacity=".16" stroke-width="2"/>`,
  );
  return (
    box(0, 0, 720, 1600, 0, fade('#12263a', '#1d3d4f', '#16303f')) +
    `<ellipse cx="360" cy="760" rx="420" ry="640" fill="${glow('#3d7086', '#3d708600', 0.5, 0.5)}" opacity=".55"/>` +
    rings.join('') +
    dots +
    signs
  );
});

/** Above the tree, where it goes below the tabs. */
piece('veil.png', 40, 90, () => box(0, 0, 40, 90, 0, bands([0, '#12263a'], [0.7, '#12263a', 0.9], [1, '#12263a', 0])));

// The ring around a technology: known, researched right now, or not known yet.

const rim = (colours: string[], mark: string, ground = 'none') =>
  `<circle cx="66" cy="66" r="56" fill="${ground}" stroke="${C.ink}" stroke-width="17"/><circle cx="66" cy="66" r="56" fill="none" stroke="${fade(...colours)}" stroke-width="11"/>` +
  [0, 90, 180, 270].map(turn => `<path d="M66 3L73 10L66 17L59 10Z" fill="${mark}" transform="rotate(${turn} 66 66)"/>`).join('');
/**
 * Returns a function because piece wants one to call, not a finished drawing. The dark ground
 * fills the middle, which `jineng_ready.png` leaves open by calling rim directly.
 */
const ring = (colours: string[], mark: string) => () => rim(colours, mark, '#1a2a36');
// The ends of these three names are the states that showAnchor in TechPanel accepts.
piece('jineng_normal.png', 132, 132, ring(['#ffe9a8', '#d99a2c', '#8f5a14'], '#fff6d8'));
piece('jineng_yanfazhong.png', 132, 132, ring(['#bfe6ff', '#4a92d4', '#1f4f86'], '#f2faff'));
piece('jineng_unlock.png', 132, 132, ring(['#a8b4bc', '#66747e', '#3a454d'], '#dfe8ee'));
piece('jineng_an.png', 98, 98, () => '<circle cx="49" cy="49" r="48" fill="#0c151c" fill-opacity=".62"/>');
piece(
  'jineng_ready.png',
  132,
  132,
  () =>
    rim(['#c8ffdc', '#4fbf84', '#1f6b46'], '#ffffff') +
    clipped('<circle cx="66" cy="66" r="48"/>', box(16, 74, 100, 44, 0, '#0e2a1c', '', 0, 'fill-opacity=".8"')),
);
// As wide as PLATE in TechPanel, which centres the plate under its node by that number.
piece('name.png', 144, 40, () => plate(144, 40, 12));

// What leads from one to the next, lit or dark.

const lit = ['#8a5a14', '#ffe08a', '#8a5a14'];
const dark = ['#1c2a34', '#4f616d', '#1c2a34'];
/**
 * The bar runs from -10 to 50 in a picture 40 high, so its outlined ends fall outside and pieces
 * set end to end join without a seam. The level one does the same sideways.
 */
const upright = (tones: string[]) => () => box(1, -10, 12, 60, 0, sweep(...tones), C.ink, 2);
const level = (tones: string[]) => () => box(-10, 1, 60, 12, 0, fade(...tones), C.ink, 2);
piece('line1.png', 14, 40, upright(lit));
piece('line2.png', 14, 40, upright(dark));
// The underscore matters: lightLines tells level pieces from upright ones by it.
piece('line2_liang.png', 40, 14, level(lit));
piece('line2_an.png', 40, 14, level(dark));

// The technologies themselves, in the order of their numbers.

const signs = [
  ['wheat', 'axe-in-stump', 'village', 'crossed-swords', 'measure-tape', 'stone-block'],
  ['anvil', 'ore', 'bull', 'brick-wall', 'leather-armor', 'rally-the-troops'],
  ['spinning-wheel', 'salt-shaker', 'watering-can', 'wooden-door', 'spears', 'camping-tent'],
  ['herbs-bundle', 'bookshelf', 'horse-head', 'hand-saw', 'chain-mail', 'cog'],
  ['katana', 'barrel', 'horseshoe', 'flame', 'crossbow', 'shaking-hands'],
  ['teapot-leaves', 'grass', 'stone-wall', 'saddle', 'shop', 'castle'],
  ['water-mill', 'mine-wagon', 'breastplate', 'barracks-tent', 'scroll-quill', 'forest-camp'],
  ['metal-bar', 'cargo-ship', 'powder-bag', 'cow', 'two-coins', 'dove'],
  ['windmill', 'galleon', 'armor-upgrade', 'chess-knight', 'capitol', 'magnifying-glass'],
  ['gears', 'granary', 'cannon', 'shield', 'world', 'yin-yang'],
];
/**
 * One colour for each row of signs, taken by the same index.
 */
const colours = ['#4f7a3f', '#3a6c9b', '#7d4aa0', '#8f6a1e', '#2f7a5c', '#2f7f8f', '#a8436a', '#9a7a1a', '#b4572a', '#a8281f'];
signs.forEach((names, group) => {
  names.forEach((name, i) => {
    // Numbers run on from row to row: the third name of the second row is 1 * 6 + 2 + 1 = 9. This
    // needs rows of equal length, and a name moved within the table changes the icon of a
    // technology.
    piece(`icon/${group * names.length + i + 1}.png`, 98, 98, () => emblem(98, name, colours[group]));
  });
});
