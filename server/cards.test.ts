/*
 * Buys cards for a fresh player and checks that the days add up and reach the client.
 */
import { expect, test } from 'vitest';
import { enter } from '../test/world';
import { cardDays, giveCard, hasCard } from './cards';

test('a card lasts its days, another one adds to them, and the client is told', async () => {
  const { ask, session } = await enter('new buyer');
  expect([hasCard(session, 'month'), hasCard(session, 'lifetime')]).toEqual([false, false]);
  giveCard(session, 'month', 30);
  giveCard(session, 'month', 30);
  giveCard(session, 'lifetime');
  giveCard(session, 'lifetime');
  // `cardDays` rounds up, so a second passing meanwhile still gives 60. Endless cards stay capped
  // at the largest safe integer.
  expect([cardDays(session, 'month'), hasCard(session, 'lifetime')]).toEqual([60, true]);
  expect((await ask('CG_HEART_BEAT')).GC_UPDATE_ENTER).toEqual({ monthCard: 1, finalCard: 1, firstCharge: 0 });
});
