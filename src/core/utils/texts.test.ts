/*
 * Checks the texts that players read: short numbers, times, ranks, versions, markup and attribute
 * names. Most tests are tables of an input and its expected strings, with rival formatters side by
 * side to show where they differ. Language, edition and language pack are global state which some
 * tests change, so they are reset after each one.
 */
import { afterEach, expect, test } from 'vitest';
import { Event, Label, Press, type RichText, stage } from '../../engine';
import { Global, LangManager, RoleAttr, Utils } from '..';

afterEach(() => {
  Global.GLOBAL_LANG = 'cn';
  Global.EDITION = 1;
  LangManager.langPacks = {};
});

test.each([
  // numberFix rounds, formatNumber cuts off
  [99999, '99999', '9.999万'],
  [1234.5, '1234.5', '1234.5'],
  [10000, '10000', '1万'],
  [100000, '10.00万', '10万'],
  [123456, '12.35万', '12.34万'],
  [123456789, '1.23亿', '1.234亿'],
  [1.5e12, '15000.00亿', '1.5万亿'],
  [123456789e9, '1234567890.00亿', '123456万亿'],
  [-123456, '-123456', '-123456'],
])('%d is short as %s or %s', (value, rounded, cut) => {
  // 123456 is 12.3456 in ten thousands: rounding gives 12.35, cutting to four digits 12.34.
  // `numberFix` starts at 100000 and passes over the largest unit, hence 15000.00 for 1.5e12;
  // `formatNumber` starts at 10000. Negative numbers lie below both limits and stay whole.
  expect([Utils.numberFix(value), Utils.formatNumber(value)]).toEqual([rounded, cut]);
});

test.each([
  [9999, '9999', '9999'],
  [123456, '123.46K', '123.4K'],
  [123456789, '123.46M', '123.4M'],
  [1.5e12, '1.50T', '1.5T'],
])('in English %d is %s or %s', (value, rounded, cut) => {
  // Switches the units to thousands, but the limits stay: 9999 is still written out.
  Global.GLOBAL_LANG = 'en';
  expect([Utils.numberFix(value), Utils.formatNumber(value)]).toEqual([rounded, cut]);
});

test('which words of numbers and times are translated, and which stay', () => {
  Global.GLOBAL_LANG = 'vi';
  LangManager.langPacks = { 万: 'w', '{1}天{2}时': '{2}h and {1}d', 小于1小时: 'soon', 年: 'Y', 星期一: 'Mon', 魏国: 'Wei' };
  // Months count from 0 here, so 2 is March. The helpers take seconds, hence the division.
  const noon = new Date(2024, 2, 5, 12, 3, 9).getTime() / 1000;
  // With no decimals the count is cut to 12, and its unit goes through the language pack.
  expect(Utils.numberFix(123456, 10, 0)).toBe('12w');
  // The same unit stays as it is, since `formatNumber` does not translate it.
  expect(Utils.formatNumber(123456)).toBe('12.34万');
  // 90000 seconds are one day and one hour. The pack's text names the hours first, so arguments
  // must be matched by number, not by position.
  expect(Utils.toDateTwo(90000)).toBe('1h and 1d');
  expect(Utils.toDate6(3599)).toBe('soon');
  expect([Utils.toDate4(noon), Utils.toDate(noon, '-'), Utils.toMonthAndDay(noon)]).toEqual([
    '2024年3月5日 12:03:09',
    '2024-3-5',
    '03月05日',
  ]);
  // Camp 9 is unknown and drops out without leaving a comma; camp 1 has no entry in the pack and
  // keeps its Chinese name.
  expect([Utils.getDayStr(1), Utils.getDayStr(8), Utils.campsToStr([3, 9, 1])]).toEqual(['Mon', '', 'Wei, 吴国']);
  Global.GLOBAL_LANG = 'cn';
  expect([Utils.campsToStr([3, 9, 1]), Utils.jobsToStr([1, 2])]).toEqual(['魏国吴国', '弓、枪']);
});

test.each([
  [0, '0秒', '', '00:00:00', '00:00'],
  [12.5, '12.5秒', '12秒前', '00:00:12', '00:12'],
  [72.3, '1分12.3秒', '1分钟前', '00:01:12', '01:12'],
  [3725, '1时2分', '1小时前', '01:02:05', '62:05'],
  [86400, '1天0时', '1天前', '1天00:00:00', '1440:00'],
  [-5, '-5秒', '', '00:00:00', '00:00'],
])('%d seconds', (seconds, two, before, clock, minutes) => {
  // `toClockMS` has no hours: 3725 seconds are 62 minutes and 5 seconds. Below zero the clocks
  // stop at 0, while `toDateTwo` keeps the sign.
  expect([
    Utils.toDateTwo(seconds),
    Utils.toClockHMSBefore(seconds),
    Utils.toClockHMS1(seconds),
    Utils.toClockMS(seconds),
  ]).toEqual([two, before, clock, minutes]);
});

test.each([
  [7, 7, '7', 36],
  [4, 10, '4-10', 30],
  [11, 20, '11-20', 26],
  [1001, 2000, '1001-2000', 24],
  [5001, 10000, '5001-1.00万', 24],
  [10001, 20000, '1.00万-2.00万', 24],
  [2, 3, '', 30],
])('ranks %d to %d', (low, high, text, size) => {
  const node = new Label();
  Utils.setRankText(node, low, high);
  // Ranks 2 to 3 lose their text, yet the size is still set, to 30 because the range starts below
  // 10. For 5001 to 10000 the upper end alone is shortened.
  expect([node.text, node.fontSize]).toEqual([text, size]);
});

test('versions are compared by their numbers', () => {
  const newer = [
    Utils.compareVersion('2.10', '2.2.0'),
    Utils.compareVersion('2.2', '2.2.0'),
    Utils.compareVersion('2.1.9', '2.2.0'),
  ];
  // Compared as numbers, 10 beats 2, and a missing part counts as 0. The result is a difference,
  // here 8 for the first pair, so its sign alone is checked.
  expect(newer.map(Math.sign)).toEqual([1, 0, -1]);
});

test('what players write cannot act as markup, in texts or in links', () => {
  const node = stage.addChild(Utils.getNewHtml()) as RichText;
  // Holds tags, quotes, an ampersand and a placeholder. The `{1}` must also survive `getLangArg`,
  // which fills the name into a text with placeholders of its own.
  const name = "<b>'甲' & {1}</b>";
  node.innerHTML = LangManager.getLangArg('{1}：{2}', [Utils.font(name, '#4ff33e', 24), Utils.fontA('去', "a'b<br>", '#fff')]);
  const { runs } = node.layout;
  expect(runs.map(run => run.text).join('')).toBe(`${name}：去`);
  expect(runs[0]).toMatchObject({ color: '#4ff33e', size: 24, bold: false });
  const links: string[] = [];
  node.on(Event.LINK, null, link => links.push(link));
  const { x, y } = runs.at(-1)!;
  // Presses just inside the last run, which is the link.
  node.emit(Event.CLICK, new Press(Event.CLICK, node, x + 2, y - 2));
  expect(links).toEqual(["a'b<br>"]);
});

test('names are cut by their width, and colours of the server take the palette', () => {
  // A Chinese character counts as two: the third would make 6, over the limit of 4. In the last
  // case it would make 4, over 3, so the cut comes before it.
  expect([Utils.subStr('abcdef', 4), Utils.subStr('中文字', 4, true), Utils.subStr('ab中c', 3)]).toEqual(['abcd', '中文*', 'ab']);
  // Palette 1 picks the colour for paper. An unknown key stands for itself, and `{1}` is left
  // alone because it lacks the `c:`.
  expect(Utils.replaceColor('{c:good}{c:#123456}{1}', 1)).toBe('#35702d#123456{1}');
});

test.each([
  [RoleAttr.ATK, 120, '+攻击  120', '攻击  +120'],
  [RoleAttr.ATK, -120, '-攻击  120', '攻击  -120'],
  [RoleAttr.BAOJI, 1550, '+暴击  15.5%', '暴击  +15.5%'],
  [RoleAttr.QIWU_SPECIAL_ATTR_39, 1, '不受眩晕  ', '不受眩晕  '],
  [RoleAttr.HP_COMBAT, 5, '', ''],
])('attribute %d of %d', (key, value, before, behind) => {
  // 1550 is in hundredths of a percent, so it reads 15.5%. Some attributes show words without
  // their value, and one gives no text at all.
  expect([RoleAttr.toString({ key, value }), RoleAttr.toString2({ key, value })]).toEqual([before, behind]);
});

test('the second edition has its own names for a few attributes', () => {
  Global.EDITION = 2;
  const key = RoleAttr.SHENBING_WEAPON_ATK_RATE;
  expect([RoleAttr.getAttrNameByKey(key), RoleAttr.getKeyName(key)]).toEqual(['神兵攻击', '武器攻击']);
});
