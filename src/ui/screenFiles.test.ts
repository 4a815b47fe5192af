/*
 * Checks how names become addresses for a language, how scenes pull in the files they name, and
 * how pictures are grouped by folder. Files are put into the loader beforehand, so that the chain
 * of scenes is found there.
 */
import { afterEach, expect, test } from 'vitest';
import { settle } from '../../test/harness';
import { Global } from '../core';
import { loader } from '../engine';
import { addressOf, loadFiles, picturesByFolder } from './screenFiles';

// The language is global and would leak into the next test.
afterEach(() => {
  Global.GLOBAL_LANG = 'cn';
});

// The name, its address in Chinese, and that under 'hk', whose pictures lie in the folder 'tw'. A
// .json keeps its address even with cn/ in it.
test.each([
  ['bag', 'res/image/com/bag.atlas', 'res/image/com/bag.atlas'],
  ['cn/worldwar', 'res/image/cn/worldwar.atlas', 'res/image/tw/worldwar.atlas'],
  ['res/image/cn/a/b.png', 'res/image/cn/a/b.png', 'res/image/tw/a/b.png'],
  ['res/image/com/config/cn/A.json', 'res/image/com/config/cn/A.json', 'res/image/com/config/cn/A.json'],
])('%s is the file of the language', (name, chinese, other) => {
  expect(addressOf(name)).toBe(chinese);
  Global.GLOBAL_LANG = 'hk';
  expect(addressOf(name)).toBe(other);
});

test('a scene comes with those nested in it, and with the pictures of the language', async () => {
  Global.GLOBAL_LANG = 'hk';
  const picture = () => ({
    type: 'Picture',
    props: { skin: 'res/image/cn/x/a.png' },
    child: [{ type: 'Picture', props: { texture: 'res/image/cn/x/b.png' } }],
  });
  // Each scene names the next, so loading takes three rounds, yet the callback must come once.
  loader.put('outer.json', { loadList: ['inner.scene'], child: [] });
  loader.put('inner.json', { loadList: ['lost.scene'], child: [picture()] });
  loader.put('lost.json', { loadList: [], child: [] });
  const ends: boolean[] = [];
  loadFiles(['outer.json'], complete => ends.push(complete));
  await settle();
  // One picture has a skin, its child a texture: both must be translated.
  expect(JSON.stringify(loader.get('inner.json')).match(/\w+\/x\/\w/g)).toEqual(['tw/x/a', 'tw/x/b']);
  expect(ends).toEqual([true]);
});

test('single pictures are listed by the short name of their folder', () => {
  Global.GLOBAL_LANG = 'hk';
  expect(
    picturesByFolder(['res/image/cn/worldwar/dajiang.png', 'res/image/com/bag/ck_bg_banner.jpg', 'res/image/com/lone']),
  ).toEqual({
    'cn/worldwar': ['res/image/tw/worldwar/dajiang.png'],
    bag: ['res/image/com/bag/ck_bg_banner.jpg'],
    lone: [],
  });
});
