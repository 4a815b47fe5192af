/*
 * Draws words as pictures and registers them by language, along with the strips of digits for
 * numbers. `triumph`, `stamp` and `ribbon` size their picture from `wide`, which only estimates by
 * counting characters, so their fixed margins have to absorb the error. `seal` and `signpost` have
 * a size that does not follow the text. The rules hold closures, and the art is made when an
 * address is asked for.
 */
import { at, box, C, clipped, fade, letters, line, lozenge, picture, shape, sweep } from '../kit';
import { rule } from '../rules';

// Words that the code itself shows as pictures: results, stamps, corner marks. All others are text in scenes.

const wide = (text: string, size: number) =>
  [...text].reduce((width, letter) => width + (letter > '\u2e80' ? 1.04 : 0.6), 0) * size;

/** Large golden words on a red sweep, for moments of triumph. */
export const triumph = (text: string, tone: 'gold' | 'red' | 'grey' = 'gold', size = 64) => {
  // Four Chinese characters at 64 give 4 * 1.04 * 64 + 120 = 386.24, rounded up to 387. The 120
  // also takes the outline and the letter spacing, which `wide` leaves out.
  const width = Math.ceil(wide(text, size) + 120);
  // Three colours for the letters from top to bottom, then the dark one for outline and sweep. The
  // last must be six hex digits, because two more are appended below as its opacity.
  const fills = {
    gold: ['#fffbd8', '#ffd23f', '#e8820e', '#7a1a0c'],
    red: ['#ffe0c0', '#ff7a4a', '#c62a1a', '#4d0f0b'],
    grey: ['#f4f6f8', '#b9c4ce', '#71808e', '#28323c'],
  }[tone];
  // Outlined letters come first and the coloured ones cover them, so the outline shows only around
  // the outside.
  return picture(width, size * 1.5, () => {
    const y = size * 0.75;
    return (
      box(0, y - size * 0.36, width, size * 0.78, 0, sweep(`${fills[3]}00`, `${fills[3]}d0`, `${fills[3]}00`)) +
      letters(text, width / 2, y + size * 0.36, size, '#000', { width: size * 0.2, line: fills[3], spacing: 2 }) +
      letters(text, width / 2, y + size * 0.36, size, fade(fills[0], fills[1], fills[2]), { spacing: 2 })
    );
  });
};

/** A seal pressed on slantwise. */
export const stamp = (text: string, colour = C.red as string, size = 34) => {
  // Three Chinese characters at 28 give 87.36 + 26, rounded up to 114, and a height of 54.
  const width = Math.ceil(wide(text, size) + 26);
  const height = size + 26;
  // The plate is laid out around (0, 0) so that it tilts about its own middle. The extra 14 and 26
  // make room for the corners that swing outward. They are fixed, so a much longer text would need
  // more height.
  return picture(width + 14, height + 26, () =>
    at(
      (width + 14) / 2,
      (height + 26) / 2,
      box(-width / 2, -height / 2, width, height, 8, '#fff4d8', '', 0, 'fill-opacity=".82"') +
        box(-width / 2 + 2, -height / 2 + 2, width - 4, height - 4, 7, 'none', colour, 3.5) +
        box(-width / 2 + 7, -height / 2 + 7, width - 14, height - 14, 4, 'none', colour, 1.5) +
        letters(text, 0, size * 0.36, size, colour, { spacing: 1 }),
      1,
      -9,
    ),
  );
};

/** A ribbon for the corner of a cell. */
export const ribbon = (text: string, tones: readonly [string, string] = ['#ff7a5c', '#b3261c'], size = 19) => {
  // Two Chinese characters at 19 give 39.52 + 26, rounded up to 66. The notch takes 8 of that on
  // the right, which is why the text sits 3 left of the middle.
  const width = Math.ceil(wide(text, size) + 26);
  return picture(width, 32, () => {
    return (
      shape(`M1.5 2H${width - 2}L${width - 10} 14L${width - 2} 26H1.5Z`, fade(...tones), 2.5) +
      line(`M4 5.5H${width - 9}M4 22.5H${width - 9}`, '#ffe29a', 1.5, 0.8) +
      letters(text, width / 2 - 3, 20.5, size, C.cream, { width: 3.5, line: '#5a120e' })
    );
  });
};

/**
 * Takes the whole pattern, with language folder and ending, while `english` adds both itself.
 */
const word = (pattern: string, art: () => ReturnType<typeof picture>) => rule(pattern, art);
/**
 * The closed list makes one call state two addresses, one below `en/` and one below `us/`, with
 * the same art.
 */
const english = (name: string, art: () => ReturnType<typeof picture>) => rule(`{language:en|us}/${name}.png`, art);

word('cn/commonpanel/font_gongxihuode.png', () => triumph('恭喜获得'));
english('commonpanel/font_gongxihuode', () => triumph('Rewards'));
word('cn/jingji/kingWarSaicheng/frame_title_jingcaicg1.png', () => triumph('竞猜成功'));
english('jingji/kingWarSaicheng/frame_title_jingcaicg1', () => triumph('Well guessed'));
word('cn/jingji/kingWarSaicheng/frame_title_jinengsj.png', () => triumph('竞猜失利', 'grey'));
english('jingji/kingWarSaicheng/frame_title_jinengsj', () => triumph('Bet lost', 'grey'));
word('cn/battleEnd/win_icon.png', () => triumph('胜利', 'gold', 96));
word('cn/battleEnd/lose_icon.png', () => triumph('失败', 'grey', 96));
// Latin words have more letters, so they are set smaller: at 52 this is 339 wide, close to the 320
// of the Chinese word at 96. At 96 it would be 524.
english('battleEnd/win_icon', () => triumph('Victory', 'gold', 52));
english('battleEnd/lose_icon', () => triumph('Defeat', 'grey', 52));
word('cn/familyMj/image_sheng.png', () => triumph('胜', 'gold', 56));
word('cn/familyMj/image_bai.png', () => triumph('败', 'grey', 56));
english('familyMj/image_sheng', () => triumph('Won', 'gold', 56));
english('familyMj/image_bai', () => triumph('Lost', 'grey', 56));
// Grounds for the same words as text.
word('com/battle/gh_img_sheng.png', () => triumph('', 'gold', 56));
word('com/battle/gh_img_bai.png', () => triumph('', 'grey', 56));
word('cn/common/img_yilingqu.png', () => stamp('已领取', '#2c8a5a', 28));
english('common/img_yilingqu', () => stamp('Claimed', '#2c8a5a', 24));
word('cn/common/img_yigoumai.png', () => stamp('已购买', '#2c8a5a', 28));
english('common/img_yigoumai', () => stamp('Bought', '#2c8a5a', 24));
word('cn/common/img_yishouqing.png', () => stamp('已售罄', C.red, 26));
english('common/img_yishouqing', () => stamp('Sold out', C.red, 22));
// Full-width spaces count 1.04 each, like Chinese characters, which makes the blank ribbon 86
// wide. Ordinary spaces would give only 61.
word('com/ui/ribbon.png', () => ribbon('　　　'));
word('cn/common/frame_shoutong.png', () => ribbon('首通'));
english('common/frame_shoutong', () => ribbon('First'));
// Rewards that may be there.
word('cn/common/image_gailv.png', () => ribbon('概率'));
english('common/image_gailv', () => ribbon('Chance'));
word('cn/common/image_xiyou.png', () => ribbon('稀有', ['#c98af2', '#6a2b9c']));
english('common/image_xiyou', () => ribbon('Rare', ['#c98af2', '#6a2b9c']));
word('cn/common/scdj_jiaobiao.png', () => ribbon('推荐'));
english('common/scdj_jiaobiao', () => ribbon('Hot'));

/** One letter in a round seal. */
export const seal = (text: string, size: number, tones: readonly [string, string]) =>
  picture(size, size, () => {
    // At 34 the radius is 17: the disc's edge reaches 15 + 1.5 = 16.5, so the stroke is not cut
    // off, and the gold ring lies at 11.5.
    const r = size / 2;
    return `<circle cx="${r}" cy="${r}" r="${r - 2}" fill="${fade(...tones)}" stroke="${C.ink}" stroke-width="3"/><circle cx="${r}" cy="${r}" r="${r - 5.5}" fill="none" stroke="#ffe29a" stroke-width="1.6"/>${letters(text, r, r + size * 0.18, size * 0.5, C.cream, { width: 4 })}`;
  });
word('cn/common/icon_zhu.png', () => seal('助', 34, ['#7cc79a', '#2c6c4a']));

const signpost = (text: string) =>
  picture(96, 50, () => {
    // The plate spans x = 4 to 92 and its point ends at (48, 48). It does not grow with the text,
    // so a word has to fit in 88 at size 24.
    const body = 'M12 2H84Q92 2 92 10V30Q92 38 84 38H56L48 48L40 38H12Q4 38 4 30V10Q4 2 12 2Z';
    return (
      shape(body, fade('#ffe7a6', '#ecba52', '#b97f22'), 3) + letters(text, 48, 29, 24, C.cream, { width: 5, line: '#573607' })
    );
  });
word('cn/buildMap/btn_jianzao.png', () => signpost('建造'));
english('buildMap/btn_jianzao', () => signpost('Build'));

/** Plate for a screen's own title picture: an empty band, for the words come as text. */
export const emptyTitle = (width: number, height: number) =>
  clipped(`<rect width="${width}" height="${height}"/>`, '') +
  box(0, 4, width, height - 8, 0, sweep('#84201a00', '#84201a', '#84201a00')) +
  box(0, 4, width, 2, 0, sweep('#e6bd6800', C.gold, '#e6bd6800')) +
  box(0, height - 6, width, 2, 0, sweep('#e6bd6800', C.gold, '#e6bd6800')) +
  lozenge(width * 0.12, height / 2, 6) +
  lozenge(width * 0.88, height / 2, 6);

// Digits and signs for number strips: damage, healing, values. Each set has its own colour.
const digitTones = [
  ['#fff3b0', '#ffb02e', '#8c1d12'],
  ['#e4ffd8', '#5fd06a', '#12512a'],
  ['#ffe0d4', '#ff5a3c', '#5a0f0b'],
  ['#e2f4ff', '#5db4f0', '#123f6b'],
  ['#f6e2ff', '#b76af0', '#3f1560'],
] as const;

/** The glyphs of a number strip, in their order. */
const strip = '0123456789+-x/.万亿';
/**
 * Every glyph has a slot of 30. By the estimate in `wide`, a digit at 40 takes 24 and a Chinese
 * sign at 23 about as much, so both fit.
 */
const glyphSize = (glyph: string) => (/\d/.test(glyph) ? 40 : /[万亿]/.test(glyph) ? 23 : 28);
// Seventeen glyphs make a strip of 510 by 44, with glyph i centred at 15 + 30 * i, so `+`, at
// index 10, stands at 315. Reordering `strip` moves glyphs to other slots. The hyphen stays one
// character there and is only drawn as a true minus sign.
['gold', 'green', 'red', 'blue', 'violet'].forEach((name, set) => {
  // Names and `digitTones` are matched by position. A name without a row would throw here, while
  // the module loads.
  const [high, base, edge] = digitTones[set];
  rule(`com/fontclip/${name}.png`, () =>
    picture(strip.length * 30, 44, () =>
      [...strip]
        .map((glyph, i) =>
          letters(glyph === '-' ? '−' : glyph, 15 + i * 30, 35, glyphSize(glyph), fade(high, base), {
            width: 7,
            line: edge,
          }),
        )
        .join(''),
    ),
  );
});
