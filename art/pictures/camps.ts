/*
 * Draws the round signs of camps, jobs, grades and houses, nearly all as an icon on a lacquered
 * disc. `camps` is the common source of icon and colour; the other tables replace one of the two
 * or add an entry for "all". A change in `camps` therefore also shows in filters, jobs and houses.
 */
import { emblem, lighter, medallion, picture, rarity } from '../kit';
import { rule } from '../rules';

/** The four troop types, then the three kingdoms. */
export const camps: Record<string, readonly [icon: string, colour: string]> = {
  1: ['high-shot', '#b4533f'],
  2: ['spears', '#43934f'],
  3: ['horse-head', '#3b7fb4'],
  4: ['checked-shield', '#3c7f92'],
  5: ['eagle-emblem', '#7d49bd'],
  6: ['dragon-head', '#c08a22'],
  7: ['tiger-head', '#5a50b4'],
  8: ['cloud-ring', '#8a8378'],
};
/**
 * Only five have an icon of their own; `icon_job` 6 and 7 fall back to that of the camp.
 */
const jobs: Record<string, string> = { 1: 'high-shot', 2: 'spears', 3: 'horse-head', 4: 'checked-shield', 5: 'caduceus' };

/**
 * The emblem is made inside the drawing function, since its disc needs a gradient.
 */
const sign = (size: number, [icon, colour]: readonly [string, string]) => picture(size, size, () => emblem(size, icon, colour));

rule('com/grid/camp{id:1-8}.png', ({ id }) => sign(44, camps[id]));
rule('cn/common/icon_camp_{id:1-8}.png', ({ id }) => sign(52, camps[id]));
rule('cn/heroSystem/icon_camp{id:1-8}.png', ({ id }) => sign(52, camps[id]));
// The camp's letter stands on it.
rule('com/common/ck_zhenrong{id:1-8}.png', ({ id }) => picture(48, 48, () => medallion(48, camps[id][1])));
rule('cn/bag/ck_zhenrong{id:1-8}.png', ({ id }) => sign(48, camps[id]));
rule('com/grid/icon_job{id:1-7}.png', ({ id }) => sign(40, [jobs[id] ?? camps[id][0], camps[id][1]]));
// Stops at 5 because there is no fallback here.
rule('com/grid/icon_zhiye{id:1-5}.png', ({ id }) => sign(40, [jobs[id], '#5a3a28']));

// Filters by troop type: quiet, and lit when chosen. The last one takes all.
const filters = [camps[1], camps[2], camps[3], camps[4], ['yin-yang', '#8a6543']] as const;
// Counts from 0, while `camps` counts from 1: type 0 shows camp 1, type 4 the yin-yang.
rule('com/common/icon_type{id:0-4}_nornal.png', ({ id }) =>
  picture(56, 56, () => emblem(56, filters[Number(id)][0], '#6b5545', '#cdb692')),
);
rule('com/common/icon_type{id:0-4}_select.png', ({ id }) => sign(56, filters[Number(id)]));

const quiet = ['#6b5545', '#cdb692'] as const;
// `kind` changes nothing: both names give the same picture. Id 0 is not in `camps` and so gets the
// sign for all. An empty `off` means lit.
rule('com/ui/filter-{kind:army|camp}{id:0-8}{off:|-off}.png', ({ id, off }) => {
  const [icon, colour] = camps[id] ?? filters[4];
  return picture(56, 56, () => (off ? emblem(56, icon, ...quiet) : emblem(56, icon, colour)));
});
rule('com/ui/filter-grade{id:0-7}{off:|-off}.png', ({ id, off }) => {
  // Grade 1 is `rarity[0]`. Grade 0 looks up index -1, finds nothing and takes the brown pair.
  const [light, deep] = rarity[Number(id) - 1] ?? ['#cdb692', '#8a6543'];
  const icon = id === '0' ? 'yin-yang' : 'cut-diamond';
  return picture(56, 56, () => (off ? emblem(56, icon, quiet[0], light) : emblem(56, icon, deep, lighter(light, 0.3))));
});

// The six houses of the valhalla have names in place of numbers.
const houses: Record<string, string> = { wu: '7', shu: '6', wei: '5', qun: '8', mo: '4', xian: '3' };
/**
 * Replaces only the icon; the colour still comes from the camp, so `mo` has a skull on the colour
 * of camp 4.
 */
const houseIcons: Record<string, string> = { mo: 'horned-skull', xian: 'cloud-ring', qun: 'crossed-swords' };
rule('com/valhalla/img_{house:wu|shu|wei|qun|mo|xian}.png', ({ house }) =>
  sign(72, [houseIcons[house] ?? camps[houses[house]][0], camps[houses[house]][1]]),
);
