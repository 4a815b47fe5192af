/*
 * Checks heads that open a player's card, medals, ranges of places, the podium and rows of
 * rewards. One widget is given several values in turn, vacant ones among them, and its texts and
 * pictures are read after each.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { loadScenes, settle, tap, texts } from '../../../test/harness';
import { features } from '../../core';
import { stage } from '../../engine';
import { ItemData, RoleBase } from '../../net';
import { Rewards } from '../grids';
import { Head, Medal, Podium, RankRange } from '.';

beforeAll(() => loadScenes('grid/Head', 'component/Medal', 'component/RankRange', 'component/Podium'));

const role = Object.assign(new RoleBase(), { name: '白鹿', lv: 35, head: 7 });

test("a player's head opens his card, a vacant place nothing", () => {
  const show = vi.fn();
  features.HeroInfoDialog = { show } as never;
  const head = stage.addChild(Object.assign(new Head(), { x: 100, y: 100 }));
  head.showPlayer(role, true);
  expect(texts(head)).toEqual(['35']);
  tap(head);
  // The second argument of `showPlayer` is handed on to the dialog unchanged.
  expect(show.mock.calls).toEqual([[role, true]]);
  head.showPlayer(null);
  expect([texts(head), head.head.skin]).toEqual([[], '']);
  // A vacant head must forget the player before it; the count stays at the 1 of the first tap.
  tap(head);
  expect(show).toHaveBeenCalledTimes(1);
  head.destroy();
});

test('the first three places are told by their medals, the others by numbers', () => {
  const medal = stage.addChild(new Medal());
  // Reads the digit in the picture's path, then the texts. Places from 4 on share picture 4 and
  // need their number written, so 12 gives 4 and 12; 0 has no picture, hence `undefined`.
  const told = [1, 3, 4, 12, 0].map(rank => {
    medal.setRank(rank);
    return [/\d(?=\.png)/.exec(medal.imgMedal.skin)?.[0], ...texts(medal)];
  });
  expect(told).toEqual([['1'], ['3'], ['4', '4'], ['4', '12'], [undefined, '未上榜']]);
  const range = stage.addChild(new RankRange());
  // Only a single place among the first three is told by a medal alone. 1 to 3 is a range, so it
  // is written out.
  const written = [
    [2, 2],
    [4, 10],
    [1, 3],
  ].map(([low, high]) => {
    range.setRange(low, high);
    return texts(range);
  });
  expect(written).toEqual([[], ['4-10'], ['1-3']]);
  medal.destroy();
  range.destroy();
});

test('an empty step of the podium waits for somebody', async () => {
  const podium = stage.addChild(new Podium());
  // Two winners for three steps: the missing third becomes the one waited for. The second has a
  // banner and no role, so no level is read from its head.
  podium.show([
    { name: '白鹿', note: 'S1', role },
    { name: '听雨楼', banner: 'res/image/com/familyFlag/1.png' },
  ]);
  await settle();
  expect([texts(podium.place1), texts(podium.place2), texts(podium.place3)]).toEqual([
    ['35', '白鹿', 'S1'],
    ['听雨楼'],
    ['虚位以待'],
  ]);
  podium.destroy();
});

test('more rewards than fit become smaller', () => {
  const rewards = stage.addChild(Object.assign(new Rewards(), { width: 250, height: 76 }));
  const item = new ItemData();
  // The same `Rewards` shows 1, 3 and 8 items, and its content has to stay within 250 by 76 each
  // time. Rounding lets a fraction of a pixel pass.
  const ends = [1, 3, 8].map(count => {
    rewards.show(Array(count).fill(item));
    const { x, width, height } = rewards.children[0].boundsIn(rewards);
    return [Math.round(x + width) <= 250, Math.round(height) <= 76];
  });
  expect(ends).toEqual(Array(3).fill([true, true]));
  rewards.destroy();
});
