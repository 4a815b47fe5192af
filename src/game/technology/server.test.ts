/*
 * Exercises the server's research through its messages: a session is entered, asked and given
 * goods, and the answers are compared. Research that has run out is settled when somebody next
 * looks, so the first test moves the date on and then looks. The other two tests cover the cards
 * that gather while nothing is researched, and the limits that a technology puts on buildings and
 * soldiers.
 */
import { expect, test, vi } from 'vitest';
import { give } from '../../../server/bag';
import { enter } from '../../../test/world';
import { City } from '../city/server';
import { knows } from './server';

test('one research runs at a time, waits for those before it, and comes into effect by itself', async () => {
  const { ask, session } = await enter('new scholar');
  const techs = async () => {
    const { techList } = (await ask('CG_BUSINESS_TECH_QUERY')).GC_BUSINESS_TECH_QUERY;
    // The sign is enough to tell the states apart: 1 is running, 0 is learnt, -1 is not begun.
    return techList.map(({ leftTime }) => Math.sign(leftTime));
  };
  // A first-grade research costs at most 100 × (1 + 0.3 × 6) = 280 of each, so the refusals below
  // come from the order and not from want.
  give(session, [
    [900, 5000],
    [901, 5000],
  ]);
  await ask('CG_BUSINESS_TECH_UNLOCK', { id: 3 });
  expect(await techs()).toEqual([-1, -1, -1, -1, -1, -1]);
  expect(Object.keys(await ask('CG_BUSINESS_TECH_UNLOCK', { id: 1 }))).toContain('GC_BUSINESS_TECH_UNLOCK');
  await ask('CG_BUSINESS_TECH_UNLOCK', { id: 2 });
  expect(await techs()).toEqual([1, -1, -1, -1, -1, -1]);

  // A first-grade research lasts at most 60 seconds, so a minute ends it. Timers stay real.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 });
  const news = async () => (await ask('CG_BUSINESS_TECH_QUERY')).GC_BUSINESS_TECH_QUERY.techList[0].isUnLock;
  // The order matters: `knows` settles the research, the first query reports the news and clears
  // it, and the second finds none.
  expect([knows(session, '垦荒'), await news(), await news()]).toEqual([true, 1, 0]);
  await ask('CG_BUSINESS_TECH_UNLOCK', { id: 3 });
  expect(await techs()).toEqual([0, -1, 1, -1, -1, -1]);
  give(session, [[136, 2]]);
  // Two cards take off 120 seconds, more than is left, so the same answer already shows it as
  // learnt.
  await ask('CG_BUSINESS_TECH_LOWER', { id: 3, num: 2 });
  expect(await techs()).toEqual([0, -1, 0, -1, -1, -1]);
  vi.useRealTimers();
});

test('the scholar saves cards while nothing is researched, and the time for them does not run twice', async () => {
  const { ask } = await enter('someone with a scholar');
  const collect = async () => (await ask('CG_BUSINESS_TECH_GET_LOWER_ITEM')).GC_ITEM_BAG_CHANGE?.itemCnt ?? 0;
  const before = (await ask('CG_BUSINESS_TECH_QUERY')).GC_BUSINESS_TECH_QUERY.lowerNum.cnt;
  // An idle time of 12 × 20 minutes makes 12 cards. Collecting them sets the idle time back to its
  // remainder, so the second call brings no bag change and counts as 0.
  expect([before, (await collect()) > 0, await collect()]).toEqual([12, true, 0]);
});

test('finer goods and better soldiers wait for a technology', async () => {
  const { ask, session } = await enter('someone who builds');
  const SMITHY = 11;
  const limit = async () => (await ask('CG_BUSINESS_OP', { id: SMITHY, op: 0 })).GC_BUSINESS_INFO.buildingInfo.limit;
  expect(await limit()).toEqual([expect.objectContaining({ name: '锻刀', unlock: 0 })]);
  give(session, [
    [900, 1e6],
    [901, 1e6],
    [902, 1e6],
    [903, 1e6],
  ]);
  // There is plenty of everything now, so the level stays at 0 because of the technology alone.
  await ask('CG_BUSINESS_OP', { id: SMITHY, op: 1 });
  expect(session.state(City).levelOf(SMITHY)).toBe(0);
  const { armyPop } = (await ask('CG_BUSINESS_OP', { id: 14, op: 4 })).GC_BUSINESS_ARMY_UP_QUERY;
  // `undefined` stands for soldiers that wait for nothing, 1 for a technology that is known and 0
  // for one that is not.
  expect(armyPop.map(({ limit }) => limit[0]?.unlock)).toEqual([undefined, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 0]);
});
