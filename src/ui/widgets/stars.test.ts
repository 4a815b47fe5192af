import { beforeAll, expect, test } from 'vitest';
import { loadScenes, settle, texts } from '../../../test/harness';
import { features } from '../../core';
import { Picture, type Sprite, stage } from '../../engine';
import { HeroSimple } from '../../net';
import { DataHero } from '../items';
import { CampStat, HeroGrid, HeroRankItem, HeroStars, LineStars } from '.';

beforeAll(() => loadScenes('grid/HeroGrid', 'grid/HeroRankItem', 'component/CampStat'));

/** How many there are of each picture, by what its name ends in. */
function count(node: Sprite): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const child of node.children)
    if (child instanceof Picture) {
      const name = /([a-z]*\d*)\.png$/.exec(child.skin)![1];
      counts[name] = (counts[name] ?? 0) + 1;
    }
  return counts;
}

test.each<[stars: number, pictures: Record<string, number>, number: string[]]>([
  [0, { 0: 5 }, []],
  [5, { 0: 5, 1: 5 }, []],
  [6, { 1: 5, 2: 1 }, []],
  [30, { 5: 5, 6: 5 }, []],
  [33, { 7: 1 }, ['3']],
  [47, {}, ['2']],
  [61, {}, []],
])('a hero of %i stars', (stars, pictures, number) => {
  const row = stage.addChild(new HeroStars());
  // Whatever was shown before leaves nothing behind.
  row.setCount(50);
  row.setCount(stars);
  expect([count(row), texts(row), row.children.length - Object.values(pictures).reduce((a, b) => a + b, 0)]).toEqual([
    pictures,
    number,
    stars === 47 ? 2 : 1,
  ]);
  row.destroy();
});

test('stars stand on their places, and more than there are places change nothing', async () => {
  const row = new LineStars();
  row.setSkins('res/image/com/grid/image_xingxing2.png', 'res/image/com/grid/image_xingxing0.png');
  new Picture('res/image/com/grid/image_xingxing0.png');
  await settle();
  row.setMiddle(true);
  row.setMaxCount(5);
  row.setCount(3);
  row.setCount(6);
  expect([count(row), row.children.map(({ x }) => x)]).toEqual([
    { xingxing0: 5, xingxing2: 3 },
    [-76, -45, -14, 17, 48, -76, -45, -14],
  ]);
});

test.each([
  [7, { xingxing2: 2 }, -29],
  [12, { xingxing5: 1 }, -3.5],
])('a free row of %i stars in tiers centres itself', async (stars, pictures, x) => {
  const row = new LineStars();
  row.setCount(stars, true);
  await settle();
  row.setCount(stars, true);
  expect([count(row), row.x]).toEqual([pictures, x]);
});

test('a hero’s card marks what its owner is told: line-up, post and red dot', () => {
  features.HeroBagPanel = { fightList: { 3: true }, redList: { 3: { isDot: 1 } } } as never;
  const card = new HeroGrid();
  const hero = Object.assign(new DataHero(), { index: 3, rating: 4, buildID: 2, lv: 86, name: '子龙', star: 3 });
  const marks = () => [card.imgRare, card.imgZheng, card.imgWei, card.imgRed].map(({ visible }) => visible);
  card.setData(hero);
  expect([marks(), card.txtLevel.text, card.imgBg.childCount]).toEqual([[true, true, true, true], '86级', 1]);
  card.setData(hero, true);
  expect([marks(), card.imgBg.childCount]).toEqual([[true, false, false, false], 1]);
  features.HeroBagPanel = { fightList: {}, redList: null } as never;
  card.setData(Object.assign(hero, { rating: 3 }));
  expect([marks(), card.imgBg.childCount]).toEqual([[false, false, true, false], 0]);
});

test('the rank of a hero is told in one line or two, and not without one', () => {
  const cell = new HeroRankItem();
  const hero = (rank: number) => Object.assign(new HeroSimple(), { name: '子龙', rank });
  const told = (rank: number, style: number, other?: number) => {
    cell.setTxtData(hero(rank), style, other);
    return texts(cell.box);
  };
  expect([told(3, 1), told(3, 1, 9), told(3, 2, 9), told(0, 2)]).toEqual([['全服第3\n子龙'], ['全服第9\n子龙'], ['全服第3'], []]);
});

test('only camps that somebody belongs to are counted', () => {
  const strip = new CampStat();
  strip.init({ 1: 3, 2: 0, 4: 12 });
  strip.init(null);
  expect(texts(strip)).toEqual(['3', '12']);
});
