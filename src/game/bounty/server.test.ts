/*
 * Takes one bounty of a new player through the server's answers: query, start, an early claim that
 * is refused, speeding up and the real claim. Kinds and heroes are drawn at random, so the checks
 * compare with what the answers have told rather than with fixed names or prizes.
 */
import { expect, test } from 'vitest';
import { Bag } from '../../../server/bag';
import { Roster } from '../../../server/roster';
import { enter } from '../../../test/world';

test('heroes who are what a bounty asks for earn it, and another one is put up in its place', async () => {
  const { ask, session } = await enter('new hunter');
  const { GC_BARTASK_QUERY_BASE: base, GC_BARTASK_QUERY_LIST } = await ask('CG_BARTASK_QUERY');
  expect([base.nowQingBao, base.freeCnt, GC_BARTASK_QUERY_LIST.list.length]).toEqual([200, 2, 8]);
  const { taskID, needTime, item } = GC_BARTASK_QUERY_LIST.list[0];
  const { star, starCnt, camp, job } = (await ask('CG_BARTASK_GET_QUERY', { taskID })).GC_BARTASK_GET_QUERY;
  expect([star, starCnt]).toEqual([1, camp.length + job.length]);

  // The two of the beginning are of different camps, which are their troop types.
  const heroes = [...session.state(Roster).heroes.values()];
  // The indexes go in the order of the conditions, camps before jobs, because the server compares
  // them place by place.
  const heroIndex = [...camp, ...job].map(wanted => heroes.find(({ id }) => Math.floor(id / 100_000) === wanted)!.index);
  const start = async (heroIndex: number[]) => (await ask('CG_BARTASK_START', { taskID, heroIndex })).GC_BARTASK_UPDATE;
  expect([await start([]), await start([99])]).toEqual([undefined, undefined]);
  // A second less than the full time marks it as begun, and 200 points less the price of 50 leave
  // 150.
  expect(await start(heroIndex)).toMatchObject({ task: { taskID, leftTime: needTime - 1 }, nowQingBao: 150 });
  expect((await ask('CG_BARTASK_FINISH_TASK', { taskID })).GC_BARTASK_DEL).toBeUndefined();

  await ask('CG_BARTASK_SPEED_UP', { taskID });
  const before = session.state(Bag).count(item[0].id);
  const told = await ask('CG_BARTASK_FINISH_TASK', { taskID });
  expect([told.GC_BARTASK_DEL.taskID, told.GC_BARTASK_ADD.op]).toEqual([taskID, 2]);
  expect(session.state(Bag).count(item[0].id)).toBe(before + item[0].cnt);
});
