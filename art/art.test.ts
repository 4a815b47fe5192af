/*
 * Checks how a picture address finds its drawing: which rule wins, which language steps in, what
 * an address without a rule gets, and which atlas a picture goes to. The first two tests register
 * small trial rules and then look addresses up through artFor(). The last one bundles the rule
 * sources in memory and inspects what they import.
 */
import { build } from 'esbuild';
import { expect, test } from 'vitest';
import { filesIn } from '../tools/files';
import { artFor, atlasOf, namedAddresses } from '.';
import { picture } from './kit';
import { namedInFull, rule } from './rules';

/**
 * The width works as a fingerprint: each trial rule draws a square of another width, so the number
 * tells which rule answered.
 */
const size = (address: string) => artFor(address).width;
const square = (width: number) => () => picture(width, width, () => '');

test('takes the most specific rule, whatever their order', () => {
  rule('com/trial/{name}_{grade:1-3}.png', square(4), namedInFull);
  rule('com/trial/{name}.png', square(3), namedInFull);
  rule('com/trial/odd_2.png', square(5));
  rule('**/odd_{name}.png', square(2));
  // Neither the first nor the last matching rule could simply win here: odd_2.png would then give
  // 4 or 2 instead of 5. The grade 4 lies outside 1-3, so odd_4.png falls back to the plain name
  // rule and gives 3.
  expect(
    ['com/trial/odd.png', 'com/trial/odd_1.png', 'com/trial/odd_2.png', 'com/trial/odd_4.png', 'com/else/odd_2.png'].map(size),
  ).toEqual([3, 4, 5, 3, 2]);
});

test('gives a language its own picture, or else the Chinese one', () => {
  rule('cn/trial/word.png', square(6));
  rule('cn/trial/other.png', square(7));
  rule('tw/trial/other.png', square(8));
  expect(['cn/trial/word.png', 'tw/trial/word.png', 'kr/trial/other.png', 'tw/trial/other.png'].map(size)).toEqual([6, 6, 7, 8]);
});

test('draws an address that nobody thought of, always the same', () => {
  for (const address of ['res/image/com/nowhere/thing_7.png', 'res/image/cn/nowhere/scene.jpg', 'res/image/odd.png']) {
    const first = artFor(address).svg();
    expect(first).toMatch(/<(path|rect|circle)/);
    // A second lookup must give the same markup, so the invented drawing can depend on nothing
    // that changes between calls.
    expect(artFor(address).svg()).toBe(first);
  }
});

test('keeps large pictures and numbered ones out of the atlases', () => {
  expect(atlasOf('res/image/com/common/btn_close.png')).toBe('res/image/com/common.atlas');
  expect(atlasOf('res/image/com/ui/hall.png')).toBeNull();
  expect(atlasOf('res/image/com/equipment/101.png')).toBeNull();
  expect(atlasOf('res/image/com/grid/camp3.png')).toBe('res/image/com/grid.atlas');
});

test('can draw every picture that a rule names', () => {
  for (const address of namedAddresses()) {
    const svg = artFor(address).svg();
    // A missing number in a template string ends up in the markup as one of these words. The
    // address is passed along so that a failure names its picture.
    expect(svg, address).not.toMatch(/undefined|NaN/);
  }
});

test('rules need nothing that the build makes: a fresh clone draws while it is still being built', async () => {
  const { metafile } = await build({
    entryPoints: await filesIn('src', /\/art\.ts$/),
    bundle: true,
    write: false,
    outdir: '.cache',
    metafile: true,
    packages: 'external',
    platform: 'node',
    format: 'esm',
    logLevel: 'silent',
  });
  // The metafile lists indirect imports too, so a generated file reached through several others
  // would also appear.
  expect(Object.keys(metafile.inputs).filter(path => path.startsWith('src/generated/'))).toEqual([]);
});
