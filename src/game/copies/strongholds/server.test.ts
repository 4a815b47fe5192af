/*
 * Plays a week at the strongholds through the server's messages. First the difficulty has to be
 * chosen, then fights wear down a garrison whose losses last, and sweeps use up the free fights
 * and the tickets.
 */
import { expect, test } from 'vitest';
import { Bag } from '../../../../server/bag';
import { enter } from '../../../../test/world';

const TYPE = 9;
const TICKET = 138;

test('a week begins with the choice of a difficulty that was earned', async () => {
  const { ask } = await enter('besieger');
  const { GC_WEEKACT_POSUI_DIFF_CHOOSE, ...asked } = await ask('CG_WEEKACT_POSUI_QUERY');
  // Three difficulties are open and the fourth is locked, so choosing 4 gets no stronghold in
  // answer.
  expect(GC_WEEKACT_POSUI_DIFF_CHOOSE.diffList.map(({ isActive }) => isActive)).toEqual([1, 1, 1, 0]);
  expect(asked).not.toHaveProperty('GC_WEEKACT_POSUI_QUERY');
  expect(await ask('CG_WEEKACT_POSUI_DIFF_CHOOSE', { diff: 4 })).not.toHaveProperty('GC_WEEKACT_POSUI_QUERY');
  expect((await ask('CG_WEEKACT_POSUI_DIFF_CHOOSE', { diff: 1 })).GC_WEEKACT_POSUI_QUERY.diff).toBe(1);
  // The choice holds: asking for 3 afterwards still answers with 1.
  expect((await ask('CG_WEEKACT_POSUI_DIFF_CHOOSE', { diff: 3 })).GC_WEEKACT_POSUI_QUERY.diff).toBe(1);
});

test('a garrison keeps its wounds; free fights go first, then tickets, then nothing goes', async () => {
  const { ask, session } = await enter('besieger of demons');
  const bag = session.state(Bag);
  // Brings the tickets to exactly 2, whatever the bag held before.
  bag.change(session, TICKET, 2 - bag.count(TICKET));
  const { free } = (await ask('CG_WEEKACT_POSUI_DIFF_CHOOSE', { diff: 3 })).GC_WEEKACT_POSUI_QUERY;
  // One hero alone wounds them, but takes no stronghold.
  await ask('CG_COMBAT_POS_UPDATE', { combatType: TYPE, bagIndex: '1|0|0|0|0|0' });
  expect((await ask('CG_COMBAT_BEGIN', { combatType: TYPE })).GC_COMBAT_FINISH.data.panelIDs).toEqual([85]);
  const hurt = (await ask('CG_WEEKACT_POSUI_QUERY')).GC_WEEKACT_POSUI_QUERY;
  // The lost fight cost a free one and left the player at the first stronghold, but the garrison
  // stays hurt.
  expect([hurt.nowLv, hurt.free, hurt.hp < hurt.maxHp]).toEqual([1, free - 1, true]);

  // With a count as param the fight becomes a sweep, which answers with rewards instead of a
  // finished combat.
  const swept = await ask('CG_COMBAT_BEGIN', { combatType: TYPE, param: '9' });
  expect(swept).not.toHaveProperty('GC_COMBAT_FINISH');
  expect(swept.GC_WEEKACT_POSUISWEEP.reward.length).toBeGreaterThan(0);
  const { hp, nowLv } = swept.GC_WEEKACT_POSUI_QUERY;
  // Either the first stronghold fell or its garrison lost more. Only if it still stands must all
  // free fights and tickets be gone.
  expect(nowLv > 1 || hp < hurt.hp).toBe(true);
  if (nowLv === 1) expect([swept.GC_WEEKACT_POSUI_QUERY.free, bag.count(TICKET)]).toEqual([0, 0]);
});
