/*
 * Two wildcard rules turn a file name into a drawing. A png takes the first entry of kinds whose
 * pattern fits, or its subject on a tile if none does. A jpg becomes a banner, a furnished hall or
 * an outdoor view, tried in that order. The name or address is also passed on to pick, subject and
 * view, so renaming a file can change its look.
 */
import { subject } from '../items/subjects';
import {
  type Art,
  at,
  type ButtonTone,
  bands,
  box,
  button,
  C,
  cell,
  clipped,
  corners,
  fade,
  line,
  medallion,
  panel,
  pick,
  picture,
  plate,
  rarity,
  sweep,
} from '../kit';
import { rule } from '../rules';
import { furniture } from '../scenery/room';
import { type MoodName, type Place, view } from '../scenery/view';
import { hall, tab } from './house';
import { emptyTitle } from './words';

// Pictures that no other rule knows are drawn by what their names say: the kind of thing first, then its subject or colour.

const colours: [words: RegExp, tone: ButtonTone][] = [
  [/huang|yellow|jin(?!du)|gold/i, 'gold'],
  [/hong|red|cheng|orange/i, 'red'],
  [/lan(?!g)|blue/i, 'blue'],
  [/zi$|zi_|purple/i, 'purple'],
  [/hui|gray|grey|_an$|down|weixuan/i, 'grey'],
  [/lv|green|jade/i, 'jade'],
  [/anniu|normal|btn\d*$/i, 'wood'],
];

/**
 * The first match decides, so narrow patterns must stand before wide ones: btn_tab_on is a tab
 * only because that entry precedes the one for btn, and the last pattern takes anything with an
 * underscore. The drawings sit inside arrow functions, which lets them use paper and bubble
 * although these constants are set further down.
 */
const kinds: [words: RegExp, draw: (name: string) => Art][] = [
  [/banner/i, name => landscape(name, 640, 190)],
  [
    /yeqian|btn_?tab|_tab/i,
    name => picture(96, 54, () => tab(/(?:on|down|select|xuanzhong|liang)\d*$/i.test(name) && !/off|weixuan/i.test(name))),
  ],
  [
    /btn|anniu/i,
    name => {
      // Colour words are tried in the order of the list, with wood last, so anniu_red is red and a
      // bare btn2 is wood. A name without such a word, like btn_close, gets a disc with its
      // subject instead of an empty button.
      const tone = colours.find(([words]) => words.test(name))?.[1];
      return tone ? picture(120, 74, () => button(120, 74, tone)) : thing(name, 64, 'disc');
    },
  ],
  [/xingxing|star/i, name => thing('star', /bg|di/i.test(name) ? 28 : 32)],
  [/font|txt|title|text/i, () => picture(300, 54, () => emptyTitle(300, 54))],
  [/line/i, () => picture(96, 6, () => box(0, 2, 96, 2, 0, sweep('#b98a4a00', '#b98a4a', '#b98a4a00')))],
  [
    /jindu|progress|bar(?!rel)/i,
    name =>
      picture(48, 20, () =>
        /di|bg|\d$/i.test(name)
          ? box(1, 1, 46, 18, 9, fade('#140a06', '#3a251a'), C.gold3, 2)
          : box(1, 2, 46, 16, 8, fade('#a4e6be', '#4fae7c', '#2c6c4a')),
      ),
  ],
  [/mask/i, () => picture(96, 96, () => box(0, 0, 96, 96, 48, '#000'))],
  [/blank|none|kong$/i, () => picture(8, 8, () => '')],
  [/alert|dakuang|diban|dadi/i, () => picture(160, 160, () => panel(160, 160))],
  [
    /select|xuanzhong|zuanzhong/i,
    () =>
      picture(
        64,
        64,
        () => box(3, 3, 58, 58, 12, 'none', C.ink, 6) + box(3, 3, 58, 58, 12, 'none', fade('#fff2bd', '#f2bd4a', '#c98a26'), 3.6),
      ),
  ],
  [
    /frame|fram_|frmae|kuang|tiao|(?:wenzi|shuzi|zi)di|tips?_?bg|ditiao/i,
    name => (/tiao|wenzi|shuzi|shuzhi|zidi|name/i.test(name) ? picture(88, 40, () => plate(88, 40, 19)) : picture(80, 80, paper)),
  ],
  [/bubble|qipao/i, () => picture(130, 138, bubble)],
  [/icon/i, name => thing(name, 64)],
  [/tubiaodi|touxiangdi|kapaidi/i, name => picture(110, 110, () => cell(110, pick(rarity, name)))],
  [/(?:^|_)bg|bg\d*(?:_|$)|di\d*$/i, () => picture(80, 80, paper)],
  [/image|img|_/i, name => thing(name, 96)],
];

const paper = () =>
  box(2, 5, 76, 74, 13, '#000', '', 0, 'fill-opacity=".28"') +
  box(1.5, 1.5, 77, 73, 12, bands([0, '#fbf3de'], [0.4, '#f6e9cb'], [1, '#ead6ab']), C.ink, 2.5) +
  box(4, 4, 72, 68, 9.5, 'none', C.gold2, 2) +
  corners(4, 4, 72, 68, line('M5 16V9Q5 5 9 5H16', C.gold2, 1.4, 0.7));

const bubble = () => {
  // The tail leaves the lower edge at 110 and comes to a point at 130, below the middle. The gold
  // line inside follows the body alone.
  const shape = 'M24 4H106Q126 4 126 24V90Q126 110 106 110H78L65 130L52 110H24Q4 110 4 90V24Q4 4 24 4Z';
  return `<path d="${shape}" fill="${fade('#fffaf0', '#f1e0b8')}" stroke="${C.ink}" stroke-width="4" stroke-linejoin="round"/><path d="M24 9H106Q121 9 121 24V90Q121 105 106 105H24Q9 105 9 90V24Q9 9 24 9Z" fill="none" stroke="${C.gold2}" stroke-width="2"/>`;
};

const lacquers = ['#a8362b', '#3f7d5a', '#3b6c94', '#75479c', '#b5701f', '#5a3a28'];

function thing(name: string, size: number, ground?: 'disc' | 'tile'): Art {
  return picture(size, size, () => {
    // Subjects are drawn on a square of 100, which is scaled to a share of the size and centred.
    // With size 64 and share 0.6 the scale is 0.384 and the offset 12.8 on each side.
    const content = (share: number) =>
      at((size * (1 - share)) / 2, (size * (1 - share)) / 2, subject(name)(), (size * share) / 100);
    if (ground === 'disc') return medallion(size, pick(lacquers, name)) + content(0.6);
    return (ground === 'tile' ? cell(size, pick(rarity, name)) : '') + content(ground ? 0.7 : 0.96);
  });
}

// Features whose pictures share a land of their own.
const lands: [words: RegExp, mood: MoodName, place: Place][] = [
  [/battle|zhan|combat|fog|duel/i, 'war', 'camp'],
  [/family|gonghui|guild/i, 'day', 'village'],
  [/ship|caoyun|fish|diaogan|chuan/i, 'day', 'river'],
  [/huanjing|cave|xiuluo|shilian|dilao|shenmo|dragon|long/i, 'spirit', 'peaks'],
  [/jingji|arena|king|worldwar/i, 'dawn', 'city'],
  [/kaifu|fuli|welfare|center|limit|gift|yunying|activity/i, 'spring', 'garden'],
  [/christmas|xue|snow|winter/i, 'snow', 'village'],
  [/year|nation|merge|jieri|yuanxiao/i, 'dusk', 'city'],
  [/fief|garden|tree/i, 'spring', 'river'],
  [/login|server|load|main/i, 'dawn', 'temple'],
  [/night|ye_/i, 'night', 'temple'],
];
/**
 * Tested against the whole address, so a folder name is enough to bring a picture indoors.
 */
const indoors =
  /shop|smithy|shang|tequan|vip|fund|jijin|hero|draw|zhaomu|consultant|confidant|bag|equip|tech|skill|valhalla|god|chat|mail/i;
const moods: MoodName[] = ['day', 'dawn', 'spring', 'autumn', 'dusk'];
const places: Place[] = ['plain', 'village', 'temple', 'garden', 'peaks'];

export function landscape(name: string, width: number, height: number): Art {
  return picture(width, height, () => {
    // The first fitting land gives mood and place together. Otherwise the two are picked
    // separately from the general lists, and the empty string merely fills the place of the
    // pattern.
    const [, mood, place] = lands.find(([words]) => words.test(name)) ?? ['', pick(moods, name), pick(places, name)];
    return clipped(
      `<rect width="${width}" height="${height}"/>`,
      view(width, height, name, { mood, place, horizon: height > width ? 0.36 : 0.5 }),
    );
  });
}

rule('**/{name}.png', ({ name }) => (kinds.find(([words]) => words.test(name))?.[1] ?? (() => thing(name, 96, 'tile')))(name));
rule('**/{name}.jpg', ({ name }, address) => {
  if (/banner/i.test(name)) return landscape(address, 640, 190);
  if (indoors.test(address))
    return picture(720, 1600, () => {
      // The pillars are coloured by the address and the beams by the name alone, so pictures of
      // one name in different folders share their beams.
      const colour = pick(lacquers, address);
      // Three words give three things for the furniture: the folder, the name and the address with
      // a suffix that makes it a different word. The folder is read with at(-2), so the address
      // needs at least one slash.
      const things = [address.split('/').at(-2)!, name, `${address} more`].map(word => subject(word)());
      return hall(colour, pick(lacquers, name)) + furniture(colour, address, things);
    });
  return landscape(address, 720, 1600);
});
