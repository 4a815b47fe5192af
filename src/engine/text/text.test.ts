/*
 * Checks texts by their measured sizes and laid-out runs, without looking at pixels. Expected
 * numbers mostly rest on wide characters, which measure exactly one font size, so they can be
 * worked out by hand. The stage, the fonts, the ports and Label.translate are shared by the tests;
 * whichever test alters one puts it back at its end, or later tests would measure something else.
 */
import { describe, expect, test } from 'vitest';
import { Event, Press } from '../event';
import { ports, setPorts } from '../ports';
import { Box } from '../sprite';
import { stage } from '../stage';
import { fonts, setDefaultFont } from './fonts';
import { Label } from './label';
import { escapeMarkup } from './markup';
import { NumberClip } from './numberClip';
import { RichText } from './richText';

/**
 * Joins runs of equal y in the order they were laid out. An empty line has no run and so does not
 * show up in the result.
 */
function lines(text: Label | RichText): string[] {
  const found = new Map<number, string>();
  for (const run of text.layout.runs) found.set(run.y, (found.get(run.y) ?? '') + run.text);
  return [...found.values()];
}

describe('Label', () => {
  test('measures in the next line, and so does the box around it', () => {
    const label = new Label('等级');
    label.fontSize = 20;
    const box = new Box();
    box.addChild(label);
    // Two wide characters at size 20 make 40, read without any frame passing in between.
    expect([label.width, box.width]).toEqual([40, 40]);
    label.text = 1000;
    const width = label.width;
    expect(width).toBeGreaterThan(40);
    expect(width).toBeLessThan(48);
    expect(box.width).toBe(width);
    label.padding = '1,2,3,4';
    // Only right 2 and left 4 add to the width; textWidth leaves padding out.
    expect(label.width).toBeCloseTo(width + 6);
    expect(label.textWidth).toBeCloseTo(width);
  });

  test.each([
    ['between any two Chinese characters', '一二三四五六七', ['一二三四五', '六七']],
    ['at a line feed', '一二\n\n三', ['一二', '三']],
    ['never before closing punctuation', '一二三四五，六', ['一二三四', '五，六']],
    ['never after opening punctuation', '一二三四《五六》', ['一二三四', '《五六》']],
    ['at spaces, which then take no room', 'attack and defend', ['attack', 'and', 'defend']],
    ['not inside a word behind Chinese', '攻击力attack', ['攻击力', 'attack']],
    ['inside a word that is wider than the line', 'WWWWWWWWW', ['WWWW', 'WWWW', 'W']],
  ])('breaks lines %s', (_, text, expected) => {
    const label = new Label(text);
    label.fontSize = 20;
    label.wordWrap = true;
    // Room for five wide characters at size 20. With closing punctuation in sixth place, the fifth
    // character moves down along with it.
    label.width = 100;
    expect(lines(label)).toEqual(expected);
  });

  test('grows in height with its lines, and keeps a text that fits its own width on one', () => {
    const label = new Label('购买 3 次需要 120 元宝');
    const { width, height } = label;
    label.wordWrap = true;
    label.width = width;
    expect(label.height).toBe(height);
    label.leading = 10;
    // Half the text and one character more: enough for two lines wherever the break falls, but not
    // for one.
    label.width = width / 2 + label.fontSize;
    expect(label.height).toBeCloseTo(height * 2 + 10);
    // Without a written width wrapping has nothing to break at, and leading adds nothing to a
    // single line.
    label.width = undefined;
    expect([label.width, label.height]).toEqual([width, height]);
  });

  test('aligns in a written size, and shows the beginning of what it cuts off', () => {
    const label = new Label('一二三');
    label.fontSize = 20;
    label.align = 'right';
    label.width = 100;
    expect(label.layout.runs[0].x).toBe(40);
    label.width = 40;
    // The text is 60 wide, so right alignment in 40 starts it at -20. Once it is cut off it starts
    // at 0 instead, and a scrollX of 500 is held to the 20 that stick out.
    expect(label.layout.runs[0].x).toBe(-20);
    label.overflow = 'hidden';
    expect(label.layout.runs[0].x).toBe(0);
    label.overflow = 'scroll';
    label.scrollX = 500;
    expect(label.layout.runs[0].x).toBe(-20);
  });

  test('writes a text smaller that is wider than its room, in the middle of its line', () => {
    const label = new Label('一二三四五');
    label.fontSize = 20;
    const { height } = label;
    label.width = 50;
    label.overflow = 'shrink';
    const [{ size, x, y }] = label.layout.runs;
    // A width of 100 in a room of 50 halves size 20 to 10, while the label keeps the height of the
    // full-sized line.
    expect([size, x, label.textWidth, label.height]).toEqual([10, 0, 50, height]);
    label.text = '一二';
    const [full] = label.layout.runs;
    expect([full.size, full.y > y]).toEqual([20, true]);
  });

  test('breaks a name in two that would be too small in one line', () => {
    const label = new Label('一二三 四五六');
    Object.assign(label, { fontSize: 20, width: 40, overflow: 'shrink' });
    const { height } = new Label('一');
    // One line would need a size of 6 or less, below 0.6 of 20, so the space becomes a line feed.
    // Each half is 60 wide in a room of 40, which would allow 13, but 0.6 caps it at 12.
    expect(label.layout.runs.map(({ text, size }) => [text, size])).toEqual([
      ['一二三', 12],
      ['四五六', 12],
    ]);
    // The comparison label has the default size 22, hence the scaling to 20.
    expect(label.textHeight).toBeCloseTo((height / 22) * 20);
    label.text = '一二三四五六';
    expect(label.layout.runs.map(({ size }) => size)).toEqual([6]);
  });

  test('writes wrapped lines smaller until they all have room', () => {
    const label = new Label('一二三四五六七八');
    Object.assign(label, { fontSize: 20, wordWrap: true, width: 40, overflow: 'shrink' });
    expect(label.layout.runs).toHaveLength(4);
    label.height = 60;
    // At 14 still only two characters fit in 40, and four lines of 16.8 exceed 60. At 13 three
    // fit, and three lines take 46.8.
    expect([label.layout.runs.length, label.layout.runs[0].size, label.textHeight <= 60]).toEqual([3, 13, true]);
  });

  test('shows the translation and keeps the text', () => {
    const label = new Label('攻击');
    Label.translate = text => `${text}力`;
    // Replacing the function does not reach labels that exist already; they have to be laid out
    // again.
    label.relayout();
    expect([label.text, lines(label)]).toEqual(['攻击', ['攻击力']]);
    Label.translate = text => text;
  });

  test('is measured anew when the default font changes, on the stage and off it', () => {
    const usual = fonts.default;
    const [shown, kept, own] = ['12', '12', '12'].map(text => new Label(text));
    own.font = usual;
    stage.addChild(shown);
    const { width } = shown;
    expect([kept.width, own.width]).toEqual([width, width]);
    // Empties the list of changes, so that what the next call returns stems from the font alone.
    stage.takeChanges();
    setDefaultFont('A font of the host');
    expect(stage.takeChanges()).toContain(shown);
    // In the new default family each digit takes half the font size, so two make one whole. The
    // label that names its font keeps its width.
    expect([shown.width, kept.width, own.width]).toEqual([shown.fontSize, shown.fontSize, width]);
    setDefaultFont(usual);
    shown.destroy();
  });
});

test('measures anew when the file of a font arrives that the host brought', async () => {
  const { measureChar } = ports;
  const usual = fonts.default;
  const label = new Label('12');
  setPorts({ measureChar: () => 30 });
  setDefaultFont('Host');
  const early = label.width;
  setPorts({ measureChar: () => 60 });
  // The address yields the family Host, whose measures are replaced; the digit widths remembered
  // from before would otherwise stay at 0.3.
  await fonts.load('font/Host.ttf', file => file);
  expect(label.width).toBe(early * 2);
  setPorts({ measureChar });
  setDefaultFont(usual);
});

describe('RichText', () => {
  test.each([
    [
      'style and bare attributes in either quote',
      `<span style="color:#f00;font-size:30px">a</span><font color='#0f0' size=18>b</font>`,
      'a #f00 30|b #0f0 18',
    ],
    ['nested tags', '<span color="#f00">a<b>b</b></span>c', 'a #f00 22|b #f00 22 bold|c #000000 22'],
    [
      'tags closed in the wrong order or not at all',
      '<b>a<span color="#f00">b</b>c</u><b>d',
      'a #000000 22 bold|b #f00 22 bold|c #000000 22|d #000000 22 bold',
    ],
    ['entities, known or not', '&lt;b&gt;&nbsp;&#65;&#x42;&what;&amp;lt;', '<b>\u00a0AB&what;&lt; #000000 22'],
    [
      'anything else as text',
      '1 < 2 <img src=x onerror=y> <span color="#f00>a</span>',
      '1 < 2 <img src=x onerror=y> <span color="#f00>a #000000 22',
    ],
    ['what players wrote as it is', escapeMarkup(`<b a="'&amp;`), `<b a="'&amp; #000000 22`],
  ])('reads %s', (_, markup, expected) => {
    const text = new RichText();
    text.innerHTML = markup;
    expect(text.innerHTML).toBe(markup);
    // Writes each run as text, colour, size and weight, so a row of the table shows where one look
    // ends and the next begins. In the wrongly closed case, the closing b also ends the span
    // opened inside it.
    const found = text.layout.runs.map(run => `${run.text} ${run.color} ${run.size}${run.bold ? ' bold' : ''}`);
    expect(found.join('|')).toBe(expected);
  });

  test('tells its content size in the change event', () => {
    const text = new RichText();
    const heights: number[] = [];
    text.on(Event.CHANGE, null, () => heights.push(text.contentHeight));
    text.width = 60;
    text.style.fontSize = 20;
    text.innerHTML = '一二三<br/>四五六七';
    text.style.wordWrap = false;
    // Only the last two events count, as earlier settings raise their own. Three characters fit in
    // 60, giving three lines of 24; without wrapping the br alone leaves two.
    expect(heights.slice(-2)).toEqual([72, 48]);
  });

  test('raises the value of a tapped link, and takes taps only for links', () => {
    const text = stage.addChild(new RichText());
    text.innerHTML = '用户';
    expect(text.takesPointer).toBe(false);
    text.innerHTML = `用户<a href='1'>协议</a>`;
    expect(text.takesPointer).toBe(true);
    const links: unknown[] = [];
    text.on(Event.LINK, null, value => links.push(value));
    stage.y = 100;
    // At size 22 the link begins at x 44, so 10 misses it and 50 hits. The stage's y of 100 has to
    // be taken off the press.
    for (const x of [10, 50]) {
      text.emit(Event.CLICK, new Press(Event.CLICK, text, x, 110));
    }
    expect(links).toEqual(['1']);
    stage.y = 0;
    text.destroy();
  });
});

test('NumberClip places the pictures of its characters from their strip', async () => {
  const { picture } = ports;
  setPorts({ picture: async () => ({ width: 120, height: 16 }) });
  const clip = new NumberClip();
  clip.sheet = '0123456789x万';
  clip.value = 'x1?万';
  clip.spaceX = -2;
  expect(clip.width).toBe(0);
  clip.skin = 'clip/digits.png';
  // The picture arrives through a promise, so the clip gets its size only after this wait.
  await new Promise(resolve => setTimeout(resolve));
  // Four cells of 10 and three gaps of -2 make 34. The question mark is not in the sheet but keeps
  // its place at 16, so the last picture stands at 24.
  expect([clip.width, clip.height]).toEqual([34, 16]);
  expect(clip.drawing.commands.map((part: any) => [part.sx, part.x])).toEqual([
    [100, 0],
    [10, 8],
    [110, 24],
  ]);
  clip.align = 'right';
  clip.width = 44;
  expect(clip.drawing.commands[0].x).toBe(10);
  setPorts({ picture });
});
