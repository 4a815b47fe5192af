/*
 * Paints the pictures of the strongholds: the map's background, the forts, the mark and the ways,
 * and the cards of the difficulties. piece registers each under its path, by which scenes and
 * panels load it, so a renamed picture must be renamed there too. The fires of the background come
 * from places, so they stay under the forts when a place moves.
 */
import { at, box, C, glow, type MoodName, type Place, picture, rule, structures, things, view } from '#art';
import { card, cover } from '../art';
import { places } from './places';

const { painted, tones } = things;
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/${name}`, () => picture(width, height, draw));

const HEIGHT = 1000;
/** The map is the lower part of the picture, which a tall phone shows whole. */
const MAP = 620;
piece('xiuluo/xiuluozc_bg.jpg', 720, HEIGHT, () => {
  const haze = `<rect width="720" height="${HEIGHT}" fill="#2a1030" opacity=".22"/>`;
  const ember = glow('#ffb45abb', '#ff6a2a00', 0.5, 0.5);
  // places counts from the top of the map, which begins 1000 - 620 = 380 down the picture: the
  // fire of [100, 450] burns at y 830.
  const fires = places.map(([x, y]) => `<ellipse cx="${x}" cy="${y + HEIGHT - MAP}" rx="90" ry="32" fill="${ember}"/>`);
  const land = view(720, HEIGHT, 'strongholds', { mood: 'war', place: 'peaks', horizon: 0.46, open: true });
  return land + haze + fires.join('');
});

/**
 * The ground lies at y 94, the offset by which the scene sets the picture on its place.
 */
const fort = (tile: string) =>
  `<ellipse cx="55" cy="94" rx="52" ry="14" fill="#1c0d12" opacity=".55"/>${at(55, 98, structures.gate(200, tile), 0.5)}`;
piece('xiuluo/icon_xuanguo.png', 110, 110, () => fort('#c8402f'));
piece('xiuluo/icon_weixuan.png', 110, 110, () => {
  // At three quarters the middle stays at about 55, but the ground rises from 94 to 76.5.
  return at(14, 6, fort('#55505f'), 0.75);
});
piece('xiuluo/icon_xuanzhong.png', 150, 60, () => {
  const light = glow('#ffe27a00', '#ffe27a99', 0.5, 0.5);
  return `<ellipse cx="75" cy="30" rx="70" ry="25" fill="${light}" stroke="${C.gold}" stroke-width="4"/>`;
});
piece('xiuluo/line.png', 40, 14, () => box(0, 3, 40, 8, 4, '#d99a45', '#3a1a14', 2.5));

const lands: [mood: MoodName, place: Place, thing: () => string][] = [
  ['spring', 'village', () => things.banner(tones.jade, 'sprint')],
  ['day', 'camp', () => things.banner(tones.blue, 'crossed-swords')],
  ['spirit', 'temple', () => things.banner(tones.purple, 'imperial-crown')],
  ['war', 'peaks', () => painted('horned-skull', tones.red)],
];
// File names count from 1 to match the icon of a choice, so the order of lands decides which card
// each one gets.
lands.forEach(([mood, place, thing], i) =>
  piece(`copy/xiuluofDiff/img_xiuluobg${i + 1}.png`, 650, 225, () =>
    card(650, 225, `difficulty ${i}`, mood, place, at(486, 4, thing(), 0.95)),
  ),
);
piece('copy/xiuluofDiff/locked.png', 650, 225, () => cover(650, 225, 505, 112));
