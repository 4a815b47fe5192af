import { emblem, picture, rule } from '#art';

// Places that things come from, by the number of their screen.
const places: Record<string, [icon: string, colour: string]> = {
  2: ['shop', '#b9823a'],
  6: ['crossed-swords', '#a8362b'],
  46: ['dungeon-gate', '#4a4f66'],
  128: ['vertical-banner', '#3f7d5a'],
  191: ['treasure-map', '#8a6a32'],
  8050: ['open-treasure-chest', '#7a4a9c'],
};

rule('com/commonpanel/getWayIcon/{panel:2|6|46|128|191|8050}.png', ({ panel }) =>
  picture(72, 72, () => emblem(72, ...places[panel])),
);
