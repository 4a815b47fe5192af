/*
 * Plays the daily copies through the server's own messages. The first test follows one copy of
 * kind 1 from a refused sweep over a won fight to an allowed sweep, and then buys more challenges;
 * each step relies on the counts that the step before has left. The second shows what a new player
 * gets. A refusal is seen by the missing answer, not by an error.
 */
import { expect, test } from 'vitest';
import { Bag } from '../../../server/bag';
import { enter } from '../../../test/world';

const SILVER = 101;
const INGOTS = 102;

test('a win costs a challenge and opens the sweep; more challenges are for sale', async () => {
  const { ask, session } = await enter('raider');
  const query = async () => (await ask('CG_COPY_CHALLENGE_QUERY', { copyType: 1 })).GC_COPY_CHALLENGE_QUERY;
  const { leftCnt, list } = await query();
  const open = list.filter(({ lvNeed }) => lvNeed <= 80);
  // The easiest copy that was not yet won. Where Copies.begin has set the best step of kind 1 to
  // 6, that is step 7 with the number 107.
  const fresh = open.find(({ saodang }) => saodang === 0)!;
  expect(await ask('CG_COPY_CHALLENGE_SAODANG', { copyID: fresh.id })).not.toHaveProperty('GC_COPY_CHALLENGE_SAODANG');

  const silver = session.state(Bag).count(SILVER);
  const { GC_COMBAT_FINISH } = await ask('CG_COMBAT_BEGIN', { combatType: 4, param: String(fresh.id) });
  expect([GC_COMBAT_FINISH.data.ret, GC_COMBAT_FINISH.data.panelIDs]).toEqual([1, [8050, 8051]]);
  // The exact sum holds because the chance reward of kind 1 is another item than the sure one.
  expect(session.state(Bag).count(SILVER)).toBe(silver + fresh.reward[0].cnt);
  const after = await query();
  expect([after.leftCnt, after.list.find(({ id }) => id === fresh.id)!.saodang]).toEqual([leftCnt - 1, 1]);

  const swept = await ask('CG_COPY_CHALLENGE_SAODANG', { copyID: fresh.id });
  // The fight took one of the two daily tries and the sweep the other, so none is left.
  expect([swept.GC_COPY_CHALLENGE_SAODANG.leftCnt, swept.GC_COPY_CHALLENGE_RED.isRed]).toEqual([0, 0]);
  expect(swept.GC_WEEKACT_POSUISWEEP.reward[0].id).toBe(SILVER);
  expect(await ask('CG_COMBAT_BEGIN', { combatType: 4, param: String(fresh.id) })).not.toHaveProperty('GC_COMBAT_FINISH');

  const ingots = session.state(Bag).count(INGOTS);
  const { needItemCnt, maxBuyCnt } = (await ask('CG_COPY_BUY_CHALLENGE_QUERY', { copyType: 1 })).GC_COPY_BUY_CHALLENGE_QUERY;
  // The ingots are counted before these refusals, so the last line also proves that they cost
  // nothing.
  for (const cnt of [0, -1, maxBuyCnt + 1])
    expect(await ask('CG_COPY_BUY_CHALLENGE_CNT', { copyType: 1, cnt })).not.toHaveProperty('GC_COPY_BUY_CHALLENGE_CNT');
  // 2 free and 2 bought make 4; 2 are used, so 2 are left.
  expect((await ask('CG_COPY_BUY_CHALLENGE_CNT', { copyType: 1, cnt: 2 })).GC_COPY_BUY_CHALLENGE_CNT.leftCnt).toBe(2);
  expect(session.state(Bag).count(INGOTS)).toBe(ingots - 2 * needItemCnt);
});

test('the door leads to every copy; who is new finds them closed', async () => {
  const { ask } = await enter('new raider');
  const { list } = (await ask('CG_COPY_LIST_QUERY')).GC_COPY_LIST_QUERY;
  expect(list.map(({ id, panelID }) => [id, panelID])).toEqual([
    [1, 8051],
    [2, 86],
    [3, 85],
    [4, 191],
    [5, 7],
  ]);
  expect(list.every(({ lv, isRed }) => lv >= 20 && isRed === 0)).toBe(true);
  expect(await ask('CG_COMBAT_BEGIN', { combatType: 4, param: '101' })).not.toHaveProperty('GC_COMBAT_FINISH');
});
