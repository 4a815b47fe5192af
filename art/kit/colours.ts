/**
 * Holds the fixed colours and rarity tones and computes tints: lighter and darker go through mix,
 * which blends each channel separately and returns #rrggbb, so a result can be mixed again.
 */
export const C = {
  ink: '#24150e',
  wood: '#3b2317',
  gold: '#e6bd68',
  gold2: '#b98230',
  gold3: '#7a4e17',
  paper: '#f4e6c8',
  paper3: '#c7a56b',
  red: '#c23a2e',
  red2: '#84201a',
  jade: '#4b9a6e',
  jade2: '#255c40',
  blue: '#4a7fb0',
  text: '#4a2c1a',
  soft: '#8a6543',
  cream: '#fff4d8',
} as const;

/** Light and deep tone of each rarity, from common to divine. */
export const rarity: readonly (readonly [light: string, deep: string])[] = [
  ['#b9b2a4', '#6f685c'],
  ['#7fbf6a', '#35702d'],
  ['#5d9fe0', '#23548f'],
  ['#b073dc', '#5c2b8a'],
  ['#f0a23c', '#9a5210'],
  ['#e8574a', '#8c1d18'],
  ['#ffd75e', '#a8690a'],
];

const channels = (colour: string) => [1, 3, 5].map(i => Number.parseInt(colour.slice(i, i + 2), 16));

/** A colour between two, both written #rrggbb. */
export function mix(from: string, to: string, share: number): string {
  // Share 0 gives from and 1 gives to; beyond that a channel may leave 0 to 255 and break the
  // format. #4a92d4 taken 0.25 towards white gives #77addf.
  const b = channels(to);
  return `#${channels(from)
    .map((value, i) =>
      Math.round(value + (b[i] - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}
export const lighter = (colour: string, share = 0.3) => mix(colour, '#ffffff', share);
export const darker = (colour: string, share = 0.3) => mix(colour, '#1a0e08', share);
