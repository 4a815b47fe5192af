/*
 * Draws the pictures of the shooter as vector shapes. Each `rule` ties a path, or a pattern of
 * paths, to a function that draws it; the parts in braces reach that function as text and choose
 * colour, word or state. The names must match those that the panels and items put together, such
 * as `bgBuffType1_0.png` in PlaneBuffItem. Within a picture the order is that of painting: what
 * comes later lies on top.
 */
import {
  at,
  bands,
  box,
  C,
  darker,
  disc,
  fade,
  glow,
  icon,
  land,
  letters,
  light,
  line,
  padlock,
  picture,
  plaque,
  random,
  rod,
  rule,
  shadow,
  shape,
  view,
} from '#art';

const folder = 'com/planeWar';

// The way that he runs along: two lanes between meadows. Three such pieces follow one another without an end.
const LENGTH = 1000;
// PlaneWarPanel stacks three of these, so whatever crosses the upper or lower edge has to go on at
// the other one.
rule(`${folder}/bg.jpg`, () =>
  picture(720, LENGTH, () => {
    const next = random('two lanes');
    // Scatters `count` things between `left` and `right`. Each is drawn three times, one LENGTH
    // apart: a tree at y 990 also stands at -10, so the part cut off below appears at the top of
    // the next piece. Sorted by y, what stands nearer covers what is behind it.
    const all = (art: (x: number, y: number) => string, count: number, left: number, right: number) =>
      Array.from({ length: count }, () => {
        const x = left + next() * (right - left);
        const y = next() * LENGTH;
        return { y, art: [-LENGTH, 0, LENGTH].map(shift => art(x, y + shift)).join('') };
      })
        .sort((a, b) => a.y - b.y)
        .map(({ art }) => art)
        .join('');
    const patch = (x: number, y: number) =>
      `<ellipse cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" rx="54" ry="13" fill="#a37c46" fill-opacity=".22"/>`;
    // 20 stones 50 px apart fill the 1000 px. The last runs from 956 to 994 and its shadow to 999,
    // so none is cut at the seam; if LENGTH changes, the count has to follow. The remainder by 3
    // shifts them to x 348, 350 or 352, so that the row looks laid by hand.
    const kerb = Array.from({ length: 20 }, (_, i) => {
      const stone = box(350 + (i % 3) * 2 - 2, i * 50 + 6, 20, 38, 8, fade('#e9dfc8', '#b3a588'), '#7a6238', 3);
      return `<ellipse cx="361" cy="${i * 50 + 44}" rx="15" ry="5" fill="#7a5a2c" fill-opacity=".3"/>${stone}`;
    }).join('');
    // What carts have left in the sand.
    const ruts = [178, 268, 452, 542].map(x => `M${x} 0Q${x + 9} 250 ${x} 500T${x} ${LENGTH}`).join('');
    // From the ground up: meadow, road with darker edges, patches, ruts, then stones, kerb and
    // trees. The ruts begin and end at the same x and so join at the seam; their pairs lie around
    // 223 and 497, close to the lanes at 220 and 500 in PlaneWarPanel.
    return (
      box(0, 0, 720, LENGTH, 0, '#8fb25a') +
      all((x, y) => land.grass(x, y, '#6d9140'), 26, 0, 720) +
      box(76, 0, 568, LENGTH, 0, '#8a6a3c') +
      box(86, 0, 548, LENGTH, 0, '#dcc185') +
      box(86, 0, 40, LENGTH, 0, '#cfb173') +
      box(594, 0, 40, LENGTH, 0, '#cfb173') +
      all(patch, 34, 130, 590) +
      line(ruts, '#b8935a', 9, 0.4) +
      all((x, y) => land.grass(x, y, '#a58a4c'), 16, 110, 610) +
      all((x, y) => at(x, y, land.stone(), 0.45), 7, 120, 330) +
      all((x, y) => at(x, y, land.stone(), 0.45), 7, 390, 600) +
      kerb +
      all((x, y) => at(x, y, land.stone(), 0.8), 5, 8, 66) +
      all((x, y) => at(x, y, land.stone(), 0.8), 5, 656, 712) +
      all((x, y) => at(x, y, land.tree('#5f944c'), 0.85), 7, 4, 40) +
      all((x, y) => at(x, y, land.pine(), 0.85), 7, 680, 716)
    );
  }),
);

rule(`${folder}/finish.png`, () =>
  picture(298, 190, () => {
    // A chequered strip of two rows with 14 squares each. Adding the row number shifts the second
    // row by one: square 0 stays empty, while 14, right below it, gives 15 and is filled.
    const squares = Array.from({ length: 28 }, (_, i) =>
      (i + Math.floor(i / 14)) % 2 ? `M${9 + (i % 14) * 20} ${150 + Math.floor(i / 14) * 16}h20v16h-20z` : '',
    ).join('');
    return (
      box(7, 148, 284, 36, 4, C.cream, C.ink, 3) +
      `<path d="${squares}" fill="${C.ink}"/>` +
      rod('M20 160V26', '#b0482e', 12, 6) +
      rod('M278 160V26', '#b0482e', 12, 6) +
      shape('M4 20Q149 46 294 20L286 66Q149 88 12 66Z', fade('#ff7a5c', '#b3261c')) +
      light('M12 26Q149 50 286 26L284 36Q149 60 14 36Z', 0.3) +
      [70, 149, 228].map(x => disc(x, x === 149 ? 58 : 54, 11, fade('#ffe7a6', '#ecba52'), 3)).join('')
    );
  }),
);

// The tip points up, the way that bullets fly.
rule(`${folder}/bullet.png`, () =>
  picture(
    22,
    46,
    () => shape('M11 2L20 18L15 17L14 44H8L7 17L2 18Z', fade('#fff3b8', '#f08a2c'), 2.5) + light('M11 5L14 14H11Z', 0.7),
  ),
);

// A banner across the lane, with what it does to him: jade is good, red is bad.
const tones = { 1: ['#a8ecc0', '#3f9a68', '#1f5c3c'], 2: ['#ff9d86', '#c23a2e', '#6b1813'] } as const;
/**
 * The keys are numbers but a rule hands over text, hence the `Number(look)` below.
 */
type Look = keyof typeof tones;
// One banner comes in three layers, which PlaneBuffItem sets as `bg`, `bg1` and `bg2`: the posts
// with their shadow, the cloth, and the seam on it.
rule(`${folder}/bgBuffType{look:1|2}_{part:0-2}.png`, ({ look, part }) =>
  picture(216, 110, () => {
    const [high, base, deep] = tones[Number(look) as Look];
    if (part === '0') return shadow(108, 102, 96, 7) + rod('M12 100V8', '#7a4e30', 7, 6) + rod('M204 100V8', '#7a4e30', 7, 6);
    if (part === '1')
      return shape('M10 14H206V88Q108 100 10 88Z', fade(high, base, deep)) + light('M15 18H201V34Q108 44 15 34Z', 0.22);
    return `<path d="M18 22H198V80Q108 91 18 80Z" fill="none" stroke="#fff4d8" stroke-width="2.5" stroke-opacity=".6"/>`;
  }),
);
/**
 * In the order of the types in PlaneBuffItem, 1 to 4. Another order here would label a banner with
 * a stat that it does not change.
 */
const stats = [
  ['射程', 'Range'],
  ['攻击', 'Attack'],
  ['箭数', 'Arrows'],
  ['射速', 'Speed'],
] as const;
// Chinese words serve cn, tw and hk; the other languages share the English one, in smaller letters
// because it is longer. Besides its colour, the arrow tells gain from loss by pointing up or down.
rule('{language:cn|tw|hk|us|vi|kr|ru|en}/planeWar/buffType{type:1-4}_{look:1|2}.png', ({ language, type, look }) =>
  picture(180, 62, () => {
    const [chinese, english] = stats[Number(type) - 1];
    const isChinese = ['cn', 'tw', 'hk'].includes(language);
    const isGood = look === '1';
    const arrow = isGood ? 'M154 8L174 30H163V54H145V30H134Z' : 'M154 54L174 32H163V8H145V32H134Z';
    return (
      letters(isChinese ? chinese : english, 66, 43, isChinese ? 40 : 32, C.cream, { width: 8 }) +
      shape(arrow, isGood ? fade('#fff3b8', '#ffd23f') : fade('#e6edf2', '#8fa0b0'), 3.5)
    );
  }),
);

// The map.
rule(`${folder}/imageMapBg.jpg`, () =>
  picture(720, 1680, () => view(720, 1680, 'shooter map', { mood: 'day', place: 'peaks', horizon: 0.2, open: true })),
);
/**
 * Winds from the first level at the foot to the fourth. It passes x 492, 188, 530 and 190, each
 * about 155 px, half a terrace, right of the x in `places` of PlaneWarMapPanel; if a place moves,
 * the way has to move with it.
 */
const way = 'M492 1150Q300 1230 188 1010Q120 860 330 860Q560 880 530 740Q500 600 190 640';
rule(`${folder}/imageMapBg2.png`, () =>
  picture(
    720,
    1280,
    () =>
      line(way, '#7a5a34', 46, 0.55) +
      line(way, '#ecd6a2', 32) +
      `<path d="${way}" fill="none" stroke="#a37c46" stroke-width="4" stroke-dasharray="4 24" stroke-linecap="round"/>`,
  ),
);
// `down` is the tab of the map that is shown, `normal` the others, as `onTab` in PlaneWarMapPanel
// sets them.
rule(`${folder}/btn_{state:down|normal}.png`, ({ state }) =>
  picture(210, 72, () => {
    const isOn = state === 'down';
    return (
      box(3, 5, 204, 64, 14, isOn ? fade('#f0705a', '#cc3f31', '#96261d') : fade('#a9774f', '#7a4e30', '#51301d'), C.ink, 3.5) +
      `<path d="${plaque(10, 12, 190, 50, 8)}" fill="none" stroke="${isOn ? '#ffe7a6' : C.gold}" stroke-width="2" stroke-opacity="${isOn ? 1 : 0.7}"/>`
    );
  }),
);
/** A terrace for the general who holds the place; one that is locked lies in the shade. */
rule(`${folder}/imageLevel{look:1|2}.png`, ({ look }) =>
  picture(310, 190, () => {
    const isOpen = look === '1';
    // The side of the terrace is made from `deep` as well, so these two colours set the light for
    // the whole of it.
    const [high, deep] = isOpen ? ['#f4e6c8', '#c7a56b'] : ['#a39a8a', '#6f685c'];
    return (
      shadow(155, 172, 140, 14) +
      shape(
        'M14 100Q14 64 155 64Q296 64 296 100V134Q296 172 155 172Q14 172 14 134Z',
        fade(darker(deep, 0.1), darker(deep, 0.45)),
      ) +
      `<ellipse cx="155" cy="100" rx="141" ry="37" fill="${fade(high, deep)}" stroke="${C.ink}" stroke-width="4"/>` +
      `<ellipse cx="155" cy="100" rx="116" ry="28" fill="none" stroke="${isOpen ? C.red : '#51473c'}" stroke-width="3" stroke-opacity=".6"/>` +
      (isOpen ? '' : padlock(133, 134, 44))
    );
  }),
);
// A flag with a laurel crown; the pole is drawn first, so the cloth covers its edge.
rule(`${folder}/won.png`, () =>
  picture(
    72,
    72,
    () =>
      rod('M14 68V8', C.gold, 5, 5) +
      shape('M17 8H66L56 25L66 42H17Z', fade('#ff9d86', '#d8412f', '#8c1d18'), 3.5) +
      icon('laurel-crown', 26, 12, 26, C.cream),
  ),
);

/** The board of the result. */
rule(`${folder}/bgResult{type:1|2}_1.png`, ({ type }) =>
  picture(660, 520, () => {
    // Types 1 and 2 are WON and LOST in PlaneWarResultPanel, which puts the number into the path.
    const isWon = type === '1';
    const ground = isWon ? ['#b8402c', '#6b1c16'] : ['#4c5f72', '#232b36'];
    return (
      box(3, 3, 654, 514, 26, fade(...ground), C.ink, 5) +
      box(12, 12, 636, 496, 19, 'none', C.gold, 3) +
      `<circle cx="330" cy="150" r="200" fill="${glow(isWon ? '#ffe27a' : '#b9cbdc', `${ground[0]}00`, 0.5, 0.5)}" fill-opacity=".5"/>` +
      box(14, 290, 632, 216, 17, bands([0, '#000000', 0], [1, '#000000', 0.35]))
    );
  }),
);
