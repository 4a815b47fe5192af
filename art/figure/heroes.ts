/*
 * Builds a table of hand-made appearances, keyed by a six-digit number, where each entry is a
 * partial look that states just what is particular to it. Entries are put together once, while the
 * module loads: object groups are spread in order, and a later group wins over an earlier one
 * where both name the same key. A key left out stays undefined, and so does the lookup of a number
 * that has no entry. The first digit follows the blocks below, and adding 50000 keeps it: 105002
 * becomes 155002. Nothing here merges such an entry with its base.
 */
import { C } from '../kit';
import type { Look } from './person/look';

// Hair, and skins that nobody has by birth.
const [black, brown, red, grey] = ['#241b22', '#5a3622', '#a83a24', '#9b958c'];
/**
 * Names and colours are paired by position, so a name added or moved needs its string at the same
 * place; a mismatch still compiles, since all of them are plain strings. A change here reaches
 * each entry that uses the name: white serves six, silver two (105035 and 305012), gold just
 * 305001. The headgear 'silver' of 102021 is a string of its own and has nothing to do with this
 * constant. Likewise red above is a hair colour, while C.red, used once as the accent of 205012,
 * comes from the kit.
 */
const [white, silver, gold] = ['#f1ece2', '#d5dcec', '#e0b04e'];
/**
 * Skin tones from light to dark: the red channel falls from fb through f6 and d2 to 9a, and green
 * and blue fall with it. Keep that order when changing one, so that the names still mean what they
 * say beside each other. A tone needed once is written straight into its entry, as with 205033,
 * whose '#e3ab7c' lies between fair and tan in all three channels. An entry without a skin leaves
 * the key undefined; no default is set in this table.
 */
const [pale, fair, tan, dark] = ['#fbe2cf', '#f6d0aa', '#d2935f', '#9a6242'];
/**
 * These tones are not tied to one block of the table. Ash serves 104025 among the bowmen as well
 * as 503009 and 505011, and ember serves 304025 among the cavalry as well as 504025, while dusk
 * and moss have one user each (503024 and 505012). Changing ash to suit one figure therefore
 * recolours three; a single figure is better given its own string, as 404026, 505026 and 505027
 * have.
 */
const [ash, dusk, moss, ember] = ['#d3cbe0', '#8d93cf', '#a8bf8c', '#c86a4c'];

/**
 * Shared build of five entries: 102021, 302022, 403024, 502022 and 603023. It is spread first in
 * each of them, so that an entry could still state its own height, skull or girth after it; spread
 * last, it would overwrite them. The compiler does not look for unknown keys in an object made
 * with spreads, so a misspelt key in such an entry goes unnoticed, though a wrong value for a
 * known key is reported. A key that stands in two spread groups is not reported either: the later
 * one simply wins.
 */
const girl: Partial<Look> = { height: 0.9, skull: 1.08, girth: 0.9 };
/**
 * Shared build of 102022, 202022 and 602021, with the smallest height and the largest skull in the
 * table; 205011 is the opposite, with height 1.12, skull 0.9 and girth 1.34. The beard is stated
 * as 'none' because a missing key would be undefined, which is not the same as a chosen value. No
 * entry sets eyes itself, so 0.2 holds for all three. An array such as marks would be replaced by
 * a later group, not joined to it, and marks (a list) is a different key from mark (a number).
 */
const boy: Partial<Look> = { height: 0.87, skull: 1.1, girth: 0.94, beard: 'none', eyes: 0.2 };

/**
 * What each general is known by, by his number. The best have an outline that nobody shares: one should know them in a small
 * cell, in the crowd of a battle, and by their shadow. All else follows from the number, the camp and the troop type.
 */
export const looks: Readonly<Record<number, Partial<Look>>> = {
  // Bowmen.
  102021: { ...girl, headgear: 'silver', hair: black, temper: 'smile', dress: 'plain', accent: '#4a9ad0' },
  102022: {
    ...boy,
    ...{ headgear: 'band', hair: brown, face: 'chubby', marks: ['freckles'], temper: 'grin' },
    ...{ dress: 'plain', accent: '#e88a3c' },
    ...{ burden: 'quiver' },
  },
  103023: {
    ...{ headgear: 'kerchief', hair: black, face: 'long', beard: 'walrus', temper: 'sly' },
    ...{ dress: 'lamellar', accent: '#5fa85a' },
    ...{ burden: 'quiver', height: 1.05, girth: 0.92 },
  },
  103024: { headgear: 'wreath', hair: brown, skin: pale, temper: 'serene', dress: 'robe', accent: '#5fb98a', weapon: 'flute' },
  104016: {
    ...{ headgear: 'twintails', hair: '#c25a78', skin: pale, marks: ['blossom'], temper: 'smile' },
    ...{ dress: 'robe', accent: '#ff8fae', cape: true },
    ...{ stance: 'eager' },
  },
  104025: {
    ...{ headgear: 'hood', hair: black, skin: ash, face: 'gaunt', beard: 'none', gaze: '#e8574a', marks: ['runes'] },
    ...{ dress: 'robe', cloth: '#5a3440', accent: '#e8574a', cape: true },
    ...{ weapon: 'lantern', friend: 'crow', stance: 'bent' },
  },
  105002: {
    ...{ headgear: 'traveller', hair: black, skin: tan, face: 'square' },
    ...{ beard: 'none', marks: ['scar', 'stubble'], temper: 'stern' },
    ...{ dress: 'plain', cloth: '#7d3a30', accent: '#e8503c', cape: true },
    ...{ friend: 'hawk', stance: 'firm' },
  },
  105032: {
    ...{ headgear: 'peacock', hair: '#1f3f4a', skin: pale, marks: ['blossom'], temper: 'smile' },
    ...{ dress: 'robe', cloth: '#2f9a8c', trim: '#ffd75e', accent: '#37c0a4' },
    ...{ weapon: 'fan', stance: 'proud' },
  },
  105034: {
    ...{ headgear: 'comb', hair: red, skin: tan, face: 'broad', skull: 0.94, beard: 'walrus', marks: ['paint'], temper: 'grin' },
    ...{ dress: 'bare', accent: '#ffb63a' },
    ...{ burden: 'quiver', stance: 'firm', height: 1.06, girth: 1.2 },
  },
  105035: {
    ...{ headgear: 'moonlit', hair: silver, skin: pale, temper: 'serene' },
    ...{ dress: 'robe', cloth: '#8fa4dc', trim: '#fdf6d4', accent: '#7fc4ff' },
    ...{ burden: 'moon', friend: 'rabbit', stance: 'afloat' },
  },

  // Spearmen.
  202021: {
    ...{ headgear: 'pot', hair: black, face: 'long', beard: 'moustache', temper: 'wide' },
    ...{ dress: 'lamellar', accent: '#e8c23c', cape: true },
    ...{ height: 1.07, girth: 0.9 },
  },
  202022: {
    ...boy,
    ...{ headgear: 'tufts', hair: brown, marks: ['freckles'], temper: 'wide' },
    ...{ dress: 'plain', accent: '#e8574a' },
    ...{ weapon: 'spear', stance: 'eager' },
  },
  203023: {
    ...{ headgear: 'visor', hair: grey, face: 'square', beard: 'fork', marks: ['patch'], temper: 'stern' },
    ...{ dress: 'lamellar', accent: '#e0a03c', cape: true },
  },
  204015: {
    ...{ headgear: 'furcap', hair: brown, face: 'broad', beard: 'braid', temper: 'stern' },
    ...{ dress: 'fur', accent: '#e88a3c' },
    ...{ weapon: 'snake', stance: 'firm', girth: 1.18 },
  },
  204018: {
    ...{ headgear: 'bob', hair: '#2f7f9a', skin: tan, temper: 'sly' },
    ...{ dress: 'lamellar', plate: '#6ec0b4', plate2: '#2f7f86', accent: '#4ad0d8' },
    ...{ weapon: 'trident', stance: 'crouched' },
  },
  205010: {
    ...{ headgear: 'tail', hair: '#e8f2fa', skin: pale, temper: 'weary' },
    ...{ dress: 'fur', cloth: '#7fb8b4', plate: '#dff2fa', plate2: '#8fc0d8' },
    ...{ trim: '#e8f6ff', accent: '#58b8f0', mark: 0.2, cape: true },
    ...{ weapon: 'spear', stance: 'proud' },
  },
  205011: {
    ...{ headgear: 'tiger', hair: black, skin: dark, face: 'broad', skull: 0.9, beard: 'huge', temper: 'stern' },
    ...{ dress: 'bare', accent: '#e8973a' },
    ...{ weapon: 'halberd', stance: 'firm', height: 1.12, girth: 1.34 },
  },
  205012: {
    ...{ headgear: 'plumes', hair: black, beard: 'none', marks: ['mask'], temper: 'stern' },
    ...{ dress: 'mirror', trim: '#ffd75e', accent: C.red },
    ...{ weapon: 'glaive', burden: 'flags', stance: 'proud', girth: 1.1 },
  },
  205033: {
    ...{ headgear: 'monk', skin: '#e3ab7c', face: 'chubby', beard: 'none', temper: 'serene' },
    ...{ dress: 'robe', cloth: '#d8913a', under: '#8a3a2a', trim: '#ffd75e', accent: '#e0603a' },
    ...{ weapon: 'spade', burden: 'halo', girth: 1.12 },
  },
  205034: {
    ...{ headgear: 'twintails', hair: '#8a2a1e', skin: fair, temper: 'grin' },
    ...{ dress: 'lamellar', cloth: '#c23a2e', plate: '#e8c27a', plate2: '#a8702e', trim: '#ffd75e', accent: '#ff5a3c' },
    ...{ weapon: 'spear', burden: 'silks', stance: 'crouched' },
  },

  // Cavalry.
  302021: {
    ...{ headgear: 'band', hair: black, skin: fair, face: 'pointed', beard: 'none', temper: 'smile' },
    ...{ dress: 'fur', accent: '#f4f0e6', cape: true },
  },
  302022: {
    ...girl,
    ...{ headgear: 'plaits', hair: brown, skin: tan, marks: ['freckles'], temper: 'grin' },
    ...{ dress: 'fur', accent: '#e8574a' },
    ...{ friend: 'lamb' },
  },
  303023: {
    ...{ headgear: 'ox', hair: black, face: 'broad', beard: 'wild', marks: ['nose'], temper: 'grin' },
    ...{ dress: 'fur', plate: '#8a5a38', plate2: '#5c3a22', accent: '#e0a03c', cape: true },
    ...{ girth: 1.15 },
  },
  304024: {
    ...{ headgear: 'furcap', hair: black, skin: tan, face: 'long', beard: 'walrus', temper: 'weary' },
    ...{ dress: 'fur', accent: '#e8574a', mark: 0.2 },
    ...{ friend: 'hawk' },
  },
  304025: {
    ...{ headgear: 'mane', hair: '#c8472a', skin: ember, beard: 'full', marks: ['scar'], temper: 'stern' },
    ...{ dress: 'mirror', accent: '#ffd24a', cape: true },
    ...{ weapon: 'glaive', stance: 'crouched', girth: 1.14 },
  },
  305001: {
    ...{ headgear: 'bolt', hair: gold, skin: fair, face: 'pointed', beard: 'none', temper: 'stern' },
    ...{ dress: 'mirror', plate: '#5f7fc0', plate2: '#34508a', trim: '#ffe05a', accent: '#4fa8ff' },
    ...{ weapon: 'sabre', burden: 'drums', stance: 'forward' },
  },
  305007: {
    ...{ headgear: 'lotus', hair: grey, face: 'gaunt', beard: 'goatee', marks: ['wrinkles'], temper: 'weary' },
    ...{ dress: 'robe', cloth: '#5a86b4', accent: '#2f5a9a' },
    ...{ weapon: 'glaive', burden: 'blades', stance: 'proud', height: 1.06, girth: 0.94 },
  },
  305008: {
    ...{ headgear: 'ghost', hair: '#2f2a5a', skin: pale, marks: ['veil'], temper: 'sly' },
    ...{ dress: 'robe', cloth: '#34406e', under: '#23284a', trim: '#c8d0f4', accent: '#6a5ac8' },
    ...{ weapon: 'flute', burden: 'crescent', friend: 'cat' },
  },
  305011: {
    ...{ headgear: 'horsetail', hair: brown, skin: dark, face: 'square', beard: 'braid', temper: 'grin' },
    ...{ dress: 'lamellar', plate: '#c98a4c', plate2: '#8a5528', trim: '#ffd75e', accent: '#e0452e', cape: true },
    ...{ weapon: 'greatsword', stance: 'lowered', girth: 1.16 },
  },
  305012: {
    ...{ headgear: 'wolf', hair: silver, skin: fair, face: 'pointed' },
    ...{ beard: 'none', gaze: '#8fe0ff', marks: ['paint'], temper: 'sly' },
    ...{ dress: 'fur', cloth: '#4a6a8c', accent: '#58b8f0', mark: 0.2 },
    ...{ weapon: 'wolfstaff', friend: 'wolf' },
  },

  // Shieldmen.
  402021: {
    ...{ headgear: 'kerchief', hair: brown, face: 'chubby', beard: 'full', marks: ['nose'], temper: 'smile' },
    ...{ dress: 'plain', accent: '#d8503c' },
    ...{ weapon: 'axe', girth: 1.24 },
  },
  402022: {
    ...{ headgear: 'ox', hair: black, face: 'broad', beard: 'none', temper: 'wide' },
    ...{ dress: 'lamellar', plate: '#a87044', plate2: '#6e4526' },
    ...{ weapon: 'shield', shield: 'stone', girth: 1.2 },
  },
  403023: {
    ...{ headgear: 'straw', hair: grey, skin: tan, beard: 'fork', marks: ['scar'], temper: 'stern' },
    ...{ dress: 'fur', accent: '#4a9a6e' },
    ...{ weapon: 'shield', shield: 'turtle' },
  },
  403024: {
    ...girl,
    ...{ headgear: 'rings', hair: brown, marks: ['glasses'], temper: 'smile' },
    ...{ dress: 'robe', cloth: '#5fa89c', accent: '#ff9ab4' },
    ...{ weapon: 'shield', shield: 'leaf', burden: 'basket' },
  },
  404025: {
    ...{ headgear: 'visor', hair: black, skin: dark, beard: 'braid', temper: 'stern' },
    ...{ dress: 'mirror', plate: '#8d8f96', plate2: '#55585f', accent: '#e0a03c' },
    ...{ weapon: 'hammer', shield: 'stone', stance: 'firm', girth: 1.22 },
  },
  404026: {
    ...{ headgear: 'comb', hair: '#e0a028', skin: '#7f88b8', face: 'square', beard: 'none', gaze: '#fff08a', marks: ['fangs'] },
    ...{ dress: 'bare', accent: '#d8503c' },
    ...{ weapon: 'hammer', shield: 'drum', stance: 'firm', girth: 1.2 },
  },
  405002: {
    ...{ headgear: 'keep', hair: black, beard: 'none' },
    ...{ dress: 'mirror', plate: '#7d8b9c', plate2: '#46525f', trim: '#d8c08a', accent: '#7fe8ff', mark: 0.6, cape: true },
    ...{ weapon: 'greatsword', shield: 'tower', stance: 'firm', height: 1.07, girth: 1.18 },
  },
  405010: {
    ...{ headgear: 'knot', hair: black, skin: tan, face: 'square' },
    ...{ skull: 0.95, beard: 'none', marks: ['half', 'scar'], temper: 'serene' },
    ...{ dress: 'bare', trim: '#aeb8c4', accent: '#c23a2e' },
    ...{ weapon: 'none', shield: 'round', stance: 'proud', height: 1.04, girth: 1.2 },
  },
  405011: {
    ...{ headgear: 'gauze', hair: black, face: 'long', beard: 'goatee', marks: ['glasses'], temper: 'sly' },
    ...{ dress: 'robe', cloth: '#e4ece8', under: '#2f6a78', accent: '#2f8a9a', cape: true },
    ...{ weapon: 'fan', shield: 'signs', girth: 0.94 },
  },
  405035: {
    ...{ headgear: 'valkyrie', hair: '#c8743a', skin: tan, skull: 0.95, temper: 'grin' },
    ...{ dress: 'mirror', plate: '#e0b45a', plate2: '#96682a', trim: '#ffe08a', accent: '#3fa06a', cape: true },
    ...{ weapon: 'sabre', shield: 'turtle', stance: 'firm', height: 1.08, girth: 1.1 },
  },

  // Those who came down from the dark.
  502021: {
    ...{ headgear: 'kerchief', hair: black, beard: 'none', marks: ['patch', 'stubble'], temper: 'grin' },
    ...{ dress: 'fur', trim: '#e8e0d0', accent: '#3a3044' },
    ...{ weapon: 'glaive', burden: 'blades' },
  },
  502022: {
    ...girl,
    ...{ headgear: 'hood', hair: black, skin: pale, temper: 'sly' },
    ...{ dress: 'robe', cloth: '#4a3a6a', accent: '#f0a23c' },
    ...{ weapon: 'lantern', friend: 'crow' },
  },
  503009: {
    ...{ headgear: 'skull', hair: white, skin: ash, face: 'gaunt', beard: 'none', marks: ['paint'], temper: 'stern' },
    ...{ dress: 'fur', accent: '#8f5ad0' },
    ...{ weapon: 'spear', stance: 'crouched' },
  },
  503024: {
    ...{ headgear: 'horns', hair: black, skin: dusk, face: 'pointed', beard: 'goatee', gaze: '#ffd24a', marks: ['fangs'] },
    ...{ dress: 'bare', accent: '#e8574a', cape: true },
    ...{ stance: 'firm' },
  },
  504007: {
    ...{ headgear: 'ghost', hair: '#1f1a2a', skin: pale, temper: 'weary' },
    ...{ dress: 'robe', cloth: '#b08ad8', accent: '#d07af0' },
    ...{ weapon: 'sword', shield: 'leaf', stance: 'afloat' },
  },
  504025: {
    ...{ headgear: 'fire', hair: '#b83a1e', skin: ember, face: 'pointed' },
    ...{ beard: 'none', gaze: '#ffe27a', marks: ['runes'], temper: 'grin' },
    ...{ dress: 'robe', cloth: '#5a2a3e', accent: '#ffb63a' },
    ...{ weapon: 'staff' },
  },
  505011: {
    ...{ headgear: 'judge', hair: black, skin: ash, face: 'long' },
    ...{ beard: 'none', gaze: '#d8343c', marks: ['runes'], temper: 'stern' },
    ...{ dress: 'robe', cloth: '#3d2f5c', under: '#231a36', trim: '#e6dcc8', accent: '#d8343c', cape: true },
    ...{ weapon: 'brush', shield: 'signs', stance: 'afloat', height: 1.04, girth: 0.94 },
  },
  505012: {
    ...{ headgear: 'ancient', hair: white, skin: moss, beard: 'fork' },
    ...{ gaze: '#ffd24a', marks: ['wrinkles', 'fangs'], temper: 'sly' },
    ...{ dress: 'robe', cloth: '#5a3a7a', accent: '#d8342c' },
    ...{ weapon: 'bow', burden: 'gourd', stance: 'bent', height: 0.97, girth: 1.1 },
  },
  505026: {
    ...{ headgear: 'antlers', hair: '#2f5a46', skin: '#9fc4b0', face: 'long', beard: 'long', gaze: '#b8ff9a', temper: 'stern' },
    ...{ dress: 'fur', cloth: '#4a3a6e', plate: '#6f9a5a', plate2: '#3f6238', trim: '#c8a86a', accent: '#8fd05a', cape: true },
    ...{ weapon: 'scythe', height: 1.08 },
  },
  505027: {
    ...{ headgear: 'eclipse', hair: '#b79ae8', skin: '#efe2f4', gaze: '#ff6ab0', marks: ['runes'], temper: 'sly' },
    ...{ dress: 'robe', cloth: '#4a2a72', under: '#2a1844', trim: '#e8c8ff', accent: '#ff5a9e' },
    ...{ weapon: 'lantern', burden: 'batwings', stance: 'afloat' },
  },

  // Those who came down from the mountains of the immortals.
  602021: {
    ...boy,
    ...{ headgear: 'tufts', hair: black, skin: pale, face: 'round', marks: ['blossom'], temper: 'grin' },
    ...{ dress: 'plain', accent: '#e8574a' },
    ...{ weapon: 'staff', burden: 'gourd' },
  },
  602022: {
    ...{ headgear: 'straw', hair: brown, skin: fair, temper: 'smile' },
    ...{ dress: 'plain', accent: '#6fa65a' },
    ...{ weapon: 'whisk', burden: 'basket' },
  },
  603023: {
    ...girl,
    ...{ headgear: 'fawn', hair: '#b8743c', skin: pale, marks: ['freckles'], temper: 'wide' },
    ...{ dress: 'robe', accent: '#ff9ab4' },
    ...{ weapon: 'sword', shield: 'leaf', stance: 'eager' },
  },
  603024: {
    ...{ headgear: 'ox', hair: white, face: 'chubby', beard: 'huge', marks: ['nose'], temper: 'smile' },
    ...{ dress: 'plain', plate: '#5f8a8c', plate2: '#37585a', accent: '#4a9a9c' },
    ...{ burden: 'gourd', girth: 1.26 },
  },
  604007: {
    ...{ headgear: 'knot', hair: black, skin: pale, face: 'pointed', beard: 'none', marks: ['blossom'], temper: 'sly' },
    ...{ dress: 'robe', accent: '#3f8ac8' },
    ...{ weapon: 'sword', shield: 'signs', burden: 'blades', girth: 0.94 },
  },
  604025: {
    ...{ headgear: 'straw', hair: white, beard: 'long', marks: ['wrinkles'], temper: 'serene' },
    ...{ dress: 'plain', cloth: '#a8b4c0', accent: '#7fb0d8' },
    ...{ weapon: 'broom', stance: 'bent', height: 0.95 },
  },
  605004: {
    ...{ headgear: 'loops', hair: black, skin: pale, marks: ['blossom'], temper: 'smile' },
    ...{ dress: 'robe', cloth: '#fbe6c8', under: '#e88a9c', trim: '#ffd75e', accent: '#ff8f7a' },
    ...{ weapon: 'fan', burden: 'silks', stance: 'afloat' },
  },
  605010: {
    ...{ headgear: 'lotus', hair: white, skin: fair, beard: 'long', marks: ['wrinkles', 'third'], temper: 'serene' },
    ...{ dress: 'robe', cloth: '#7a4ab0', under: '#4a2a78', trim: '#ffd75e', accent: '#e8b83c' },
    ...{ weapon: 'whisk', burden: 'balance', friend: 'crane', height: 1.04 },
  },
  605011: {
    ...{ headgear: 'stars', hair: '#34508f', skin: fair, skull: 1.05, temper: 'grin' },
    ...{ dress: 'robe', cloth: '#3d5aa8', under: '#23356e', trim: '#ffe27a', accent: '#ffe27a' },
    ...{ weapon: 'star', burden: 'tails', stance: 'eager', height: 0.95 },
  },
  605026: {
    ...{ headgear: 'mane', hair: white, skin: fair, face: 'pointed', beard: 'none', marks: ['scar'], temper: 'weary' },
    ...{ dress: 'robe', cloth: '#c9c4ba', under: '#4a4650', trim: '#8d8698', accent: '#c23a2e', cape: true },
    ...{ weapon: 'greatsword', stance: 'lowered', height: 1.04, girth: 0.96 },
  },

  // The same in other clothes, 50000 further on.
  455010: { dress: 'mirror', burden: 'blaze', headgear: 'comb' },
  155002: { mark: 0.2, friend: 'crane', dress: 'fur', headgear: 'traveller', plate: '#c9b27a', plate2: '#8f7a48' },
  155034: { headgear: 'tiger', dress: 'fur', friend: 'fox' },
  254018: {
    headgear: 'loops',
    hair: '#3a2430',
    dress: 'robe',
    burden: 'silks',
    marks: ['blossom'],
    temper: 'smile',
    stance: 'proud',
  },
  255033: { burden: 'balance', weapon: 'whisk' },
  355001: { headgear: 'bolt', burden: 'halo', temper: 'sly', stance: 'proud' },
  355011: { headgear: 'hood', friend: 'hawk', mark: 0.2 },
  455002: { shield: 'turtle', accent: '#7dffb0', girth: 1.26 },
  554007: { headgear: 'wreath', hair: '#4a2f5a', temper: 'smile' },
  655011: { headgear: 'moonlit', burden: 'crescent', accent: '#ffd0f4', friend: 'rabbit' },
};
