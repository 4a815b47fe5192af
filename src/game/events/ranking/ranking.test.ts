import { expect, test } from 'vitest';
import { open, receive, settle, texts } from '../../../../test/harness';
import { Hero } from '../../../core';
import '../EventHandler';
import { QunXiongRank } from './RankPage';

const page = QunXiongRank.instance;

Hero.roleBase = { uuid: 'own', name: '子龙', lv: 9, epoch: 0 };

test('a ranking in several messages shows after the last one, a row for each place', async () => {
  await open(page, async () => {
    receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list: [{ id: 7, panelID: 8085 }] });
    await settle();
  });
  const holder = (rank: number, name: string) => ({ rank, point: 120_000, svrName: 'S1', roleBase: { uuid: name, name, lv: 5 } });
  const dclist = [
    { rank1: 1, rank2: 1, needPoint: 9 },
    { rank1: 2, rank2: 4, needPoint: 3 },
  ];
  const tell = (isEnd: number, ...list: object[]) =>
    receive('GC_ABS_ACT_CHONGBANG_QUERY', { isEnd, list, dclist, desc2: '需%d', leftTime: 60 });
  tell(0, holder(1, '白鹿'));
  expect(page.ui.visible).toBe(false);
  tell(1, holder(3, '长庚'), holder(3, '折柳'));
  await settle();
  const seen = texts(page.ui.panelPlaces);
  expect(
    ['白鹿 · S1', '长庚 · S1', '折柳 · S1', '虚位以待', '需3'].map(text => seen.filter(each => each === text).length),
  ).toEqual([1, 1, 0, 2, 3]);
});
