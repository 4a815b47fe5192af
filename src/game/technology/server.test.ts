import { expect, test, vi } from 'vitest';
import { enter } from '../../../test/world';
import { give } from '../bag/server';
import { knows } from './server';

test('one research runs at a time, waits for those before it, and comes into effect by itself', async () => {
  const { ask, session } = await enter('new scholar');
  const techs = async () => {
    const { techList } = (await ask('CG_BUSINESS_TECH_QUERY')).GC_BUSINESS_TECH_QUERY;
    return techList.map(({ leftTime }) => Math.sign(leftTime));
  };
  give(session, [
    [900, 5000],
    [901, 5000],
  ]);
  await ask('CG_BUSINESS_TECH_UNLOCK', { id: 3 });
  expect(await techs()).toEqual([-1, -1, -1, -1, -1, -1]);
  expect(Object.keys(await ask('CG_BUSINESS_TECH_UNLOCK', { id: 1 }))).toContain('GC_BUSINESS_TECH_UNLOCK');
  await ask('CG_BUSINESS_TECH_UNLOCK', { id: 2 });
  expect(await techs()).toEqual([1, -1, -1, -1, -1, -1]);

  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 });
  const news = async () => (await ask('CG_BUSINESS_TECH_QUERY')).GC_BUSINESS_TECH_QUERY.techList[0].isUnLock;
  expect([knows(session, '垦荒'), await news(), await news()]).toEqual([true, 1, 0]);
  await ask('CG_BUSINESS_TECH_UNLOCK', { id: 3 });
  expect(await techs()).toEqual([0, -1, 1, -1, -1, -1]);
  give(session, [[136, 2]]);
  await ask('CG_BUSINESS_TECH_LOWER', { id: 3, num: 2 });
  expect(await techs()).toEqual([0, -1, 0, -1, -1, -1]);
  vi.useRealTimers();
});

test('the scholar saves cards while nothing is researched, and the time for them does not run twice', async () => {
  const { ask } = await enter('someone with a scholar');
  const collect = async () => (await ask('CG_BUSINESS_TECH_GET_LOWER_ITEM')).GC_ITEM_BAG_CHANGE?.itemCnt ?? 0;
  const before = (await ask('CG_BUSINESS_TECH_QUERY')).GC_BUSINESS_TECH_QUERY.lowerNum.cnt;
  expect([before, (await collect()) > 0, await collect()]).toEqual([12, true, 0]);
});
