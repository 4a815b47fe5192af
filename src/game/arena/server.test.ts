import { expect, test } from 'vitest';
import { enter } from '../../../test/world';
import { countOf } from '../bag/server';

const TICKET = 132;

test('the local arena: five free fights a day, then tickets; points, records and replays follow', async () => {
  const { ask, session } = await enter('duellist');
  const before = (await ask('CG_JJC_QUERY')).GC_JJC_QUERY;
  const tickets = countOf(session, TICKET);
  for (let i = 0; i < 6; i++) {
    const { targetList } = (await ask('CG_JJC_TARGET_FIND')).GC_JJC_TARGET_FIND;
    const told = await ask('CG_COMBAT_BEGIN', { combatType: 2, param: targetList[0].roleBase.uuid });
    expect([told.GC_COMBAT_FINISH.data.panelIDs, told.GC_JJC_AFTER_FIGHT.items.length]).toEqual([
      [46],
      told.GC_COMBAT_FINISH.data.ret * 3,
    ]);
  }
  const { recordList, leftFreeCnt } = (await ask('CG_JJC_RECORD_QUERY')).GC_JJC_RECORD_QUERY;
  expect([leftFreeCnt, countOf(session, TICKET), recordList.length]).toEqual([0, tickets - 1, 10]);
  const change = recordList.slice(0, 6).reduce((sum, { jifenChange }) => sum + jifenChange, 0);
  expect((await ask('CG_JJC_QUERY')).GC_JJC_QUERY.ownJifen).toBe(before.ownJifen + change);
  for (const { identity, result } of recordList) {
    const { GC_COMBAT_FINISH } = await ask('CG_COMBAT_LOOK_VIDEO', { videoUuid: identity });
    expect(GC_COMBAT_FINISH.data.ret).toBe(result === 1 ? 1 : 0);
  }
});
