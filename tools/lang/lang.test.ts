/*
 * Pins which Chinese strings are collected from source code, and which of their translations a
 * finished table keeps.
 */
import { expect, test } from 'vitest';
import { tableOf } from './build';
import { textsIn } from './texts';

test('finds the texts that code shows', async () => {
  // The doubled backslash reaches the parser as an escape, so the text found holds a real line
  // break.
  const code = `
    // 注释
    const names: Record<number, string> = { 1: '弓兵' };
    console.log('日志', names);
    show(LangManager.getLangArg("第{1}关\\n已通过", [stage]), \`整句\`, \`第\${stage}关\`, 'plain');
    export const row = <text text="属性" />;`;
  expect([...(await textsIn(code))]).toEqual(['弓兵', '第{1}关\n已通过', '整句', '属性']);
});

test('a table holds what differs, with and without line breaks', () => {
  const english: Record<string, string> = { '过\n关': 'Won', 同: '同' };
  expect(tableOf(['过\n关', '同', '缺'], source => english[source])).toEqual({ '过\n关': 'Won', 过关: 'Won' });
});
