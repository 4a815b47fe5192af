/*
 * Draws the icons of places to go to, an emblem in a colour for each screen number. GetItem loads
 * them by the icon that the server sends, which for most places is the number of the screen.
 */
import { emblem, picture, rule } from '#art';

// Places that things come from, by the number of their screen.
const places: Record<string, [icon: string, colour: string]> = {
  2: ['shop', '#b9823a'],
  4: ['rally-the-troops', '#8a4a3a'],
  6: ['village', '#5f7d3a'],
  10: ['cartwheel', '#b98a2c'],
  12: ['sailboat', '#3a6f8a'],
  37: ['throne-king', '#a3742a'],
  38: ['prayer', '#6a5a9c'],
  46: ['archery-target', '#a8562b'],
  54: ['crossed-swords', '#a8362b'],
  85: ['horned-skull', '#5b4784'],
  86: ['castle', '#2c6342'],
  128: ['vertical-banner', '#3f7d5a'],
  133: ['ancient-ruins', '#5a6a4a'],
  191: ['treasure-map', '#8a6a32'],
  246: ['pagoda', '#8a3a3a'],
  288: ['laurels-trophy', '#a3842a'],
  318: ['paint-brush', '#a3566a'],
  320: ['ionic-column', '#6a6f8a'],
  515: ['cargo-ship', '#2f6f7d'],
  4000: ['podium', '#9c5a3a'],
  5010: ['mine-wagon', '#4a4f66'],
  5030: ['stone-tower', '#6a5a4a'],
  6000: ['fishing-pole', '#3a7d8a'],
  8002: ['footsteps', '#7a6a3a'],
  8007: ['family-house', '#8a6a4a'],
  8012: ['medal', '#b98a2c'],
  8042: ['wanted-reward', '#8a5a2a'],
  8050: ['open-treasure-chest', '#7a4a9c'],
};

// The pattern is built from the keys, so a new entry in places is matched without a change here,
// and a matched panel has its entry.
rule(`com/commonpanel/getWayIcon/{panel:${Object.keys(places).join('|')}}.png`, ({ panel }) =>
  picture(72, 72, () => emblem(72, ...places[panel])),
);
