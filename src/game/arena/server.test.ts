/*
 * Talks to the arenas on the server by their messages and checks that what one answer says agrees
 * with later ones. `ask` sends a message and gives the answers by their names, while `names` and
 * `session` show what comes unasked and what is in the bag. Except in the first test the clock is
 * faked, because seasons follow from the time alone: moving it on by 900 seconds brings the next
 * one. The steps of a test build on each other, so their order matters.
 */
import { expect, test, vi } from 'vitest';
import { countOf } from '../../../server/bag';
import { enter } from '../../../test/world';
import { BETWEEN_SEASONS } from './server';
import { operations } from './team/operations';

const TICKET = 132;

test('the local arena: five free fights a day, then tickets; points, records and replays follow', async () => {
  const { ask, session } = await enter('duellist');
  const before = (await ask('CG_JJC_QUERY')).GC_JJC_QUERY;
  const tickets = countOf(session, TICKET);
  // Five of these are free and the sixth costs a ticket, which is why no free one and one ticket
  // less are expected below.
  for (let i = 0; i < 6; i++) {
    const { targetList } = (await ask('CG_JJC_TARGET_FIND')).GC_JJC_TARGET_FIND;
    const told = await ask('CG_COMBAT_BEGIN', { combatType: 2, param: targetList[0].roleBase.uuid });
    // A victory has `ret` 1 and brings three boxes; a defeat has 0 and brings none.
    expect([told.GC_COMBAT_FINISH.data.panelIDs, told.GC_JJC_AFTER_FIGHT.items.length]).toEqual([
      [46],
      told.GC_COMBAT_FINISH.data.ret * 3,
    ]);
  }
  const { recordList, leftFreeCnt } = (await ask('CG_JJC_RECORD_QUERY')).GC_JJC_RECORD_QUERY;
  expect([leftFreeCnt, countOf(session, TICKET), recordList.length]).toEqual([0, tickets - 1, 10]);
  // The newest come first, so the first six are the fights of this test. The other four are
  // attacks by others, whose points were already counted in `before`.
  const change = recordList.slice(0, 6).reduce((sum, { jifenChange }) => sum + jifenChange, 0);
  expect((await ask('CG_JJC_QUERY')).GC_JJC_QUERY.ownJifen).toBe(before.ownJifen + change);
  for (const { identity, result } of recordList) {
    const { GC_COMBAT_FINISH } = await ask('CG_COMBAT_LOOK_VIDEO', { videoUuid: identity });
    expect(GC_COMBAT_FINISH.data.ret).toBe(result === 1 ? 1 : 0);
  }
});

test('lords: three bouts each seen when asked for, written down, and seen again; a quick one has its result at once', async () => {
  // Only `Date` is faked. Real timers go on, so nothing that waits for one gets stuck.
  vi.useFakeTimers({ toFake: ['Date'], now: 900_000 * 2_000_000 });
  const { ask, session } = await enter('lord');
  const { targetList } = (await ask('CG_JJC_CROSS_TARGET_FIND', { jjcType: 1 })).GC_JJC_CROSS_TARGET_FIND;
  const { uuid } = targetList[4].roleBase;
  const begun = await ask('CG_COMBAT_BEGIN', { combatType: 11, param: uuid });
  const { atkLen, identityMax, result } = begun.GC_JJC_CROSS_AFTER_FIGHT;
  // Three bouts are announced, but no battle is sent along: each one has to be asked for with
  // `CG_COMBAT_REPEAT`.
  expect([atkLen, begun.GC_COMBAT_BEGIN]).toEqual([3, undefined]);
  const seen = async (param: string) => (await ask('CG_COMBAT_REPEAT', { type: 11, param })).GC_COMBAT_FINISH?.data.ret;
  const bouts = [await seen('1'), await seen('2'), await seen('3')];
  // The majority decides: with 1, 0, 1 two bouts are left after the filter, and the match is won.
  expect(bouts.filter(Boolean).length > 1 ? 1 : 0).toBe(result);
  const told = await ask('CG_JJC_CROSS_RECORD_QUERY_LIST', { jjcType: 1, identityMax });
  expect(told.GC_JJC_CROSS_RECORD_QUERY_LIST.comBatRes.map(({ result }) => result)).toEqual(bouts);
  // For a fight that is written down, the first part is its number and the second counts the bouts
  // from 1, so 2 has to agree with `bouts[1]`.
  expect(await seen(`${identityMax}|2|1`)).toBe(bouts[1]);

  // The free one is used up.
  const tickets = countOf(session, TICKET);
  await ask('CG_COMBAT_SET_QUICK', { combatType: 11, isQuick: 1 });
  const quick = await ask('CG_COMBAT_BEGIN', { combatType: 11, param: uuid });
  // A quick match has no bouts to watch, hence 0, and costs three tickets once the free one is
  // gone.
  expect([quick.GC_JJC_CROSS_AFTER_FIGHT.atkLen, countOf(session, TICKET)]).toEqual([0, tickets - 3]);

  // Between two seasons nobody fights; then the reward comes by mail, and the last ranking can be seen.
  vi.setSystemTime(900_000 * 2_000_000 + 850_000);
  const refused = await ask('CG_COMBAT_BEGIN', { combatType: 11, param: uuid });
  expect([refused.GC_JJC_CROSS_AFTER_FIGHT, refused.GC_CHAT_PAOMA.item.msg]).toEqual([undefined, BETWEEN_SEASONS]);
  // Read before the clock moves on, as the next season starts with points of its own.
  const points = (await ask('CG_JJC_CROSS_QUERY', { jjcType: 1 })).GC_JJC_CROSS_QUERY.myData.jifen;
  // One whole step later the round is another one. At that change `payOut` copies the points to
  // `lastPoints` before they are set anew, and sends the prizes.
  vi.setSystemTime(900_000 * 2_000_001);
  const last = (await ask('CG_JJC_CROSS_QUERY', { jjcType: 1, isLast: 1 })).GC_JJC_CROSS_QUERY;
  expect(last.myData.jifen).toBe(points);
  const { list: mails } = (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY;
  const { uuid: letter } = mails.find(({ senderName }) => senderName === '君主争锋赛季奖励')!;
  // Each tier brings at least three kinds of things, the best four a ticket as well.
  expect((await ask('CG_MAIL_READ', { uuid: letter })).GC_MAIL_READ.items.length).toBeGreaterThan(2);
  vi.useRealTimers();
});

test('lords: teams of the defence change places with all their heroes', async () => {
  const { ask } = await enter('defender');
  const teams = async () => (await ask('CG_JJC_CROSS_TARGET_DETAIL', { jjcType: 1 })).GC_JJC_CROSS_TARGET_DETAIL.defenceList;
  const heroes = (list: Awaited<ReturnType<typeof teams>>) => list.map(({ defence }) => defence.map(({ id }) => id));
  // `toReversed` makes a new list, so `order` is also what the teams are compared with after the
  // change.
  const order = (await teams()).toReversed();
  // Heroes are separated by "|" and teams by a comma: two teams of two become "3|5,8|9". A place
  // without an `index` leaves an empty part, so that those after it keep their position.
  const bagIndex = order.map(({ defence }) => defence.map(({ index }) => index).join('|')).join();
  // The defence is stored under 10, whereas the attacks above use 11.
  await ask('CG_COMBAT_POS_UPDATE', { combatType: 10, bagIndex });
  expect(heroes(await teams())).toEqual(heroes(order));
});

test('teams: fought with friends, formed anew each season; others join when they are asked, and leave no trace when it is over', async () => {
  const season = 900_000 * 2_000_100;
  // The intervals are faked as well, so that what the server does by itself can be brought about
  // with `advanceTimersByTime`. `setTimeout` stays real.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'], now: season });
  const { ask, names, session } = await enter('ally');
  const arena = () => ask('CG_JJC_CROSS_QUERY', { jjcType: 2 });
  // Asks the arena anew each time, so it tells the team as it is now and not as an earlier answer
  // had it.
  const members = async () => (await arena()).GC_JJC_CROSS_TEAM_QUERY.member.map(({ roleBase }) => roleBase.uuid);
  const operate = (operCode: number, uuid = '') => ask('CG_JJC_CORSS_OPER_TEAM', { operCode, uuid });
  expect((await arena()).GC_JJC_CROSS_QUERY_TEAM.ownRank).toBeGreaterThan(0);

  const [own, friend, other] = await members();
  // Moves the last member to the front: own, friend, other become other, own, friend. The fight
  // and its record below must both keep this order.
  await ask('CG_JJC_CROSS_TEAM_CHANGE', { uuid1: other, uuid2: own, uuid3: friend });
  const { targetList } = (await ask('CG_JJC_CROSS_TARGET_FIND', { jjcType: 2 })).GC_JJC_CROSS_TEAM_TARGET_FIND;
  const begun = await ask('CG_COMBAT_BEGIN', { combatType: 12, param: String(targetList[0].identityMax) });
  const { identityMax, atkLen, atkMem } = begun.GC_JJC_CROSS_AFTER_FIGHT_TEAM;
  expect([atkLen, atkMem[0].roleBase.uuid]).toEqual([3, other]);
  const { memberAtk } = (await ask('CG_JJC_CROSS_RECORD_QUERY_LIST', { jjcType: 2, identityMax }))
    .GC_JJC_CROSS_RECORD_QUERY_LIST_TEAM;
  expect(memberAtk.map(({ roleBase }) => roleBase.uuid)).toEqual([other, own, friend]);
  // Emptied in place, because the same array goes on collecting names; a new one would stay empty.
  names.length = 0;
  // Setting the time does not run any interval. The second that is added next lets them run, and
  // they then see the later time.
  vi.setSystemTime(season + 200_000);
  vi.advanceTimersByTime(1000);
  expect(names, 'once a challenge has come back').toContain('GC_JJC_CROSS_TEAM_QUERY');
  // While it fights nobody comes or goes.
  await operate(operations.TEAM_OPER_DISS);
  expect(await members()).toHaveLength(3);

  vi.setSystemTime(season + 900_000);
  // The members are still together, but a team without a rank has not entered the new season yet.
  // It does so with `TEAM_OPER_SUBMIT` below.
  expect((await arena()).GC_JJC_CROSS_QUERY_TEAM.ownRank).toBe(0);
  await operate(operations.TEAM_OPER_KICK_OUT, friend);
  const { member: free } = (await ask('CG_JJC_CROSS_QUEST_MAY_LIST')).GC_JJC_CROSS_QUEST_MAY_LIST;
  await ask('CG_JJC_CROSS_TEAM_INV', { uuid: free[2].roleBase.uuid });
  // Still two: the invitation does not bring him in at once, he comes within the next six seconds.
  expect(await members()).toHaveLength(2);
  vi.advanceTimersByTime(6000);
  expect(await members()).toContain(free[2].roleBase.uuid);
  expect((await operate(operations.TEAM_OPER_SUBMIT)).GC_JJC_CROSS_QUERY_TEAM.ownRank).toBeGreaterThan(0);

  vi.setSystemTime(season + 1_800_000);
  await arena();
  const gone = await operate(operations.TEAM_OPER_DISS);
  expect([gone.GC_JJC_CROSS_TEAM_QUERY.member, gone.GC_JJC_CROSS_TEAM_EXIT.tip]).toEqual([[], '队伍已解散']);

  const { memList } = (await ask('CG_JJC_CROSS_TEAM_QUERY_LIST', { index: 5 })).GC_JJC_CROSS_TEAM_QUERY_LIST;
  await ask('CG_JJC_CROSS_TEAM_APPLY', { identityMax: memList[0].identityMax });
  // One more than the list told, which is the player himself.
  expect(await members()).toHaveLength(memList[0].member.length + 1);
  // Its leader fills it, and enters the season. Who is elsewhere is not called back to the arena.
  const pushed = vi.spyOn(session, 'push');
  vi.advanceTimersByTime(40_000);
  expect(pushed.mock.calls.map(([name]) => name)).not.toContain('GC_JJC_CROSS_QUERY_TEAM');
  expect((await arena()).GC_JJC_CROSS_QUERY_TEAM.ownRank).toBeGreaterThan(0);
  // There he has fought as well. He need not come for the prizes; those of the first season are there already.
  vi.setSystemTime(season + 2_700_000);
  vi.advanceTimersByTime(1000);
  const { list: mails } = (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY;
  // One for the first season and one for the third. The second brings none, since the team entered
  // it but attacked nobody, and `payOut` skips those who have not fought.
  expect(mails.filter(({ senderName }) => senderName === '组队竞技赛季奖励')).toHaveLength(2);
  // Ended while the timers are still faked, as the intervals were started with these.
  session.end();
  vi.useRealTimers();
});

test('teams: the lead is handed over also in the season, and no other leader keeps the player beyond it', async () => {
  const season = 900_000 * 2_000_200;
  vi.useFakeTimers({ toFake: ['Date'], now: season });
  const { ask } = await enter('follower');
  const arena = (isLast = 0) => ask('CG_JJC_CROSS_QUERY', { jjcType: 2, isLast });
  const { teamName, member } = (await arena()).GC_JJC_CROSS_TEAM_QUERY;
  const handed = await ask('CG_JJC_CORSS_OPER_TEAM', { operCode: operations.TEAM_OPER_TRANSFER, uuid: member[1].roleBase.uuid });
  // Only the lead moves to the second member; the places in the team stay as they were.
  expect(handed.GC_JJC_CROSS_TEAM_QUERY.member.map(({ isMaster }) => isMaster)).toEqual([0, 1, 0]);

  vi.setSystemTime(season + 900_000);
  // The query itself notices the new season, no interval has to run for it.
  expect((await arena()).GC_JJC_CROSS_TEAM_QUERY.member).toEqual([]);
  // The last ranking still knows with whom he was.
  const { topList } = (await arena(1)).GC_JJC_CROSS_QUERY_TEAM;
  expect(topList.find(team => team.teamName === teamName)?.member).toHaveLength(3);
  vi.useRealTimers();
});

test('teams: the leader hears of those who want to join, and can take in one after the other', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'], now: 900_000 * 2_000_300 });
  const { ask, names, session } = await enter('new founder');
  await ask('CG_JJC_CROSS_TEAM_CREATE', { teamName: '三友', joinZdl: 1 });
  vi.advanceTimersByTime(20_000);
  // This has come without being asked for, as the list is queried only in the next step.
  expect(names).toContain('GC_JJC_CROSS_QUEST_APPLY_LIST');
  const { member } = (await ask('CG_JJC_CROSS_QUEST_APPLY_LIST')).GC_JJC_CROSS_QUEST_APPLY_LIST;
  // One after the other, each waiting for the answer to the one before, all from the list that was
  // asked for once.
  for (const { roleBase } of member) await ask('CG_JJC_CROSS_TEAM_AGREE', { uuid: roleBase.uuid, isAgree: 1, type: 1 });
  expect((await ask('CG_JJC_CROSS_QUERY', { jjcType: 2 })).GC_JJC_CROSS_TEAM_QUERY.member).toHaveLength(3);
  session.end();
  vi.useRealTimers();
});
