/*
 * Draws the nine icons of the opening notice, each from an emblem and a colour.
 */
import { emblem, picture, rule } from '#art';

const features: Record<string, [icon: string, colour: string]> = {
  1: ['calendar', '#a8362b'],
  2: ['crossed-swords', '#8a3b2a'],
  3: ['scroll-unfurled', '#b9823a'],
  4: ['watchtower', '#3b6c94'],
  5: ['wanted-reward', '#7a4a26'],
  6: ['rally-the-troops', '#3f7d5a'],
  7: ['round-table', '#7a3fa8'],
  8: ['village', '#4f7d3a'],
  9: ['dungeon-gate', '#4a4f66'],
};

// The number in the path picks the entry: `7.png` is drawn from `round-table`. The pattern admits
// just the keys 1 to 9.
rule('cn/rolelvup/{id:1-9}.png', ({ id }) => picture(160, 160, () => emblem(160, ...features[id])));
