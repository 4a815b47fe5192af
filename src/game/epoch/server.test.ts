/*
 * Plays the promotion rules through the same requests that a client sends. Each test enters as a
 * lord of its own, asks, and compares the answers, which are keyed by message name, with what the
 * bag holds. Where a test needs another rank it sets the player's state directly instead of
 * earning it.
 */
import { expect, test, vi } from 'vitest';
import { countOf } from '../../../server/bag';
import { noteHost } from '../../../server/host';
import { Player } from '../../../server/player';
import { enter } from '../../../test/world';
import { Need } from './needs';

test('all five requirements lead to the next rank, whose rewards come once', async () => {
  const { ask, session } = await enter('a lord');
  const state = async () => (await ask('CG_BUSINESS_EPOCH_QUERY')).GC_BUSINESS_EPOCH_QUERY;
  const { curEpoch, ech, mili, isCanUpEpoch } = await state();
  expect([curEpoch, ech[0].status, mili[0].status, isCanUpEpoch]).toEqual([7, 1, 0, 0]);

  const cards = countOf(session, 136);
  await ask('CG_BUSINESS_EPOCH_GET', { id: Need.KEJI });
  // The second claim must change nothing: the requirement is at status 2 by then. At grade 3 one
  // claim is worth 5 + 5 * 3 = 20.
  await ask('CG_BUSINESS_EPOCH_GET', { id: Need.KEJI });
  expect([countOf(session, 136) - cards, (await state()).ech[0].status]).toEqual([20, 2]);

  // The military requirement is still unmet, so this request is turned down and no promotion is
  // told.
  expect(Object.keys(await ask('CG_BUSINESS_EPOCH_UP'))).not.toContain('GC_BUSINESS_EPOCH_UP');
  // A rank whose requirements a player of some weeks has long met.
  session.state(Player).epoch = 3;
  const told = await ask('CG_BUSINESS_EPOCH_UP');
  expect([told.GC_BUSINESS_EPOCH_UP.epoch, told.GC_BUSINESS_EPOCH_QUERY.curEpoch]).toEqual([4, 4]);
  // Settlers come only for the people, one of the requirements. He had not claimed them.
  expect(told.GC_BUSINESS_EPOCH_UP.reward.map(({ id }) => id)).toContain(322);
});

test('whoever plays where the news can be shared gets something for it, once', async () => {
  const { ask, session } = await enter('a proud lord');
  const rise = async () => {
    // Set back before each rise, so that both lead to rank 4, the same step with and without the
    // host.
    session.state(Player).epoch = 3;
    const { shareReward } = (await ask('CG_BUSINESS_EPOCH_UP')).GC_BUSINESS_EPOCH_UP;
    const had = countOf(session, 136);
    // Asks twice, since the first claim uses up the share reward: the gain has to be 5, not 10.
    for (let i = 0; i < 2; i++) await ask('CG_BUSINESS_EPOCH_SHARE_GET');
    return [shareReward.length, countOf(session, 136) - had];
  };
  expect(await rise()).toEqual([0, 0]);
  noteHost(session, '{"pf":"vellumor"}');
  expect(await rise()).toEqual([2, 5]);
});

test('whoever plays on at midnight is told of the new pay', async () => {
  // Only the date is faked; timers keep running, so that waiting for answers still works.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 0, 5, 23) });
  const { ask, session } = await enter('a waking lord');
  const push = vi.spyOn(session, 'push');
  const told = async () => (await ask('CG_BUSINESS_EPOCH_GET_DAYREWARD')).GC_BUSINESS_EPOCH_QUERY.status;
  expect(await told()).toBe(0);
  vi.setSystemTime(new Date(2026, 0, 6));
  // Makes the session look at its watched values now. The day is among them, so the new date alone
  // brings the push.
  session.compare();
  expect(push).toHaveBeenCalledWith('GC_BUSINESS_EPOCH_QUERY', expect.objectContaining({ status: 1 }));
  vi.useRealTimers();
});

test('the peak board pays for each grade once', async () => {
  const { ask } = await enter('a peaked lord');
  const states = async () => (await ask('CG_BUSINESS_EPOCH_BILLBOARD')).GC_BUSINESS_EPOCH_BILLBOARD.list.map(one => one.status);
  // He stands in grade 3: the two grades below count as taken, the third can be claimed and the
  // others are out of reach.
  expect(await states()).toEqual([2, 2, 1, 0, 0, 0, 0, 0, 0, 0]);
  await ask('CG_BUSINESS_EPOCH_BILLBOARD_GET', { id: 3 });
  const refusal = await ask('CG_BUSINESS_EPOCH_BILLBOARD_GET', { id: 4 });
  expect(refusal.GC_CHAT_PAOMA.item.msg).toBe('晋升至此官品后方可领取');
  expect((await states()).slice(0, 4)).toEqual([2, 2, 2, 0]);
});
