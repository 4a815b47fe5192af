/*
 * Plays the shipping feature through its messages as a client would: a guest enters, asks, and the
 * answers, the bag and the mails are checked. The clock is fake and stands still until a test
 * moves it, so voyages and whole days pass at once. Fights and robberies may end either way, so
 * several expectations are worked out from the result instead of being fixed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { countOf, give } from '../../../server/bag';
import { enter, type Guest } from '../../../test/world';
import { Friends } from '../friend/server';

const JADE = 115;
const SILVER = 101;
const INGOTS = 102;
const MINUTE = 60;

// Only Date is faked; real timers and promises go on, so awaiting an answer does not hang.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2026, 0, 5, 4) }));
afterEach(() => void vi.useRealTimers());

const query = async ({ ask }: Guest) => (await ask('CG_CAOYUN_QUERY')).GC_CAOYUN_INFO;
/**
 * Asking has a side effect: the server brings the fleet up to now and marks the news as read.
 */
const log = async ({ ask }: Guest) => (await ask('CG_CAOYUN_LOG')).GC_CAOYUN_LOG.list;
/**
 * Gives undefined when no ship has left, since the server pushes this message only after payment.
 * The tests of refusals rest on that.
 */
const send = async ({ ask }: Guest, quality: number, uuid = '') =>
  (await ask('CG_CAOYUN_YUNSHU_DO', { quality, uuid })).GC_CAOYUN_ADD_SHIP;
/**
 * Moves the clock alone. What has happened meanwhile is settled when the server next runs goOn,
 * for instance on a query.
 */
const pass = (minutes: number) => void vi.setSystemTime(Date.now() + minutes * MINUTE * 1000);

test('the river tells the kinds and all lanes before the screen opens', async () => {
  const guest = await enter('new boatman');
  // Drops the messages of entering, so that only those of the query are compared.
  guest.names.length = 0;
  const { yunshuCnt, lanjieCnt } = await query(guest);
  const told = guest.names.filter(name => name.startsWith('GC_CAOYUN'));
  expect(told).toEqual(['GC_CAOYUN_SHIP_CONF', ...Array(5).fill('GC_CAOYUN_LIST'), 'GC_CAOYUN_INFO']);
  expect([yunshuCnt, lanjieCnt]).toEqual([3, 5]);
});

test('three ships a day bring their cargo, also while the player is away, and are paid for', async () => {
  const guest = await enter('new shipper');
  const { session } = guest;
  // Just enough for the first three kinds: 0 + 10 + 20.
  give(session, [[INGOTS, 30]]);
  const had = [INGOTS, JADE].map(id => countOf(session, id));
  const ships = [await send(guest, 1), await send(guest, 2), await send(guest, 3)];
  // Each ship takes the lowest lane free of the player's own, while the voyages left go from 3
  // down to 0.
  expect(ships.map(({ riverInd, yunshuCnt }) => [riverInd, yunshuCnt])).toEqual([
    [1, 2],
    [2, 1],
    [3, 0],
  ]);
  expect(countOf(session, INGOTS)).toBe(had[0] - 30);
  // The first kind costs nothing and two lanes are still free, so only the daily limit can refuse
  // this one.
  expect(await send(guest, 1)).toBeUndefined();
  // Longer than the 5 minutes of the slowest of the three.
  pass(6);
  const told = await log(guest);
  expect(told.filter(({ logType }) => logType === 1 || logType === 2)).toHaveLength(3);
  // 100, 200 and 340, and more where nobody has robbed them.
  expect(countOf(session, JADE) - had[1]).toBeGreaterThanOrEqual(640);
  const { myRank } = (await guest.ask('CG_CAOYUN_BOARD', { tag: 1 })).GC_CAOYUN_BOARD;
  expect(myRank.jifen).toBeGreaterThanOrEqual(30);
});

test('no ship leaves that cannot be paid, or that is not there', async () => {
  const guest = await enter('new pauper');
  await guest.ask('CG_CAOYUN_QUERY');
  guest.session.state(Friends).friends = ['rival-3'];
  give(guest.session, [[INGOTS, -countOf(guest.session, INGOTS)]]);
  // In turn: too dear at 80 ingots, two qualities that do not exist, a friend on a ship other than
  // the best, and a guard who is no friend.
  for (const [quality, friend] of [
    [5, ''],
    [0, ''],
    [9, ''],
    [1, 'rival-3'],
    [5, 'rival-4'],
  ] as const)
    expect(await send(guest, quality, friend)).toBeUndefined();
  expect((await query(guest)).yunshuCnt).toBe(3);
});

test('whoever has taken a ship can be paid back, once', async () => {
  const guest = await enter('shipowner');
  // The log blanks the uuid unless the entry can still be avenged, so these are the open ones.
  const lost = async () => (await log(guest)).filter(({ uuid }) => uuid !== '');
  const [{ uuid, quality, logType }] = await lost();
  expect(logType).toBe(5);
  const before = (await lost()).length;
  const { data } = (await guest.ask('CG_COMBAT_BEGIN', { combatType: 56, param: `${uuid}|${quality}` })).GC_COMBAT_FINISH;
  // With ret 1 one open entry is gone and there is loot; with 0 the entry stays and there is none.
  expect([(await lost()).length, data.items.length > 0]).toEqual([before - data.ret, data.ret === 1]);
});

test('an intercepted ship becomes a wreck, which can be salvaged once; a beaten player may try again', async () => {
  const guest = await enter('pirate');
  const { ask, session } = guest;
  const statusOf = async (id: number) => (await ask('CG_CAOYUN_SHIP_DETAIL', { id })).GC_CAOYUN_SHIP_DETAIL.status;
  // An attack counts whether won or lost, so the number left falls by one each round.
  for (let left = 5; left > 0; left--) {
    const { list, lanjieCnt } = (await ask('CG_CAOYUN_LANJIE_QUERY')).GC_CAOYUN_LANJIE_QUERY;
    expect([lanjieCnt, list.length]).toEqual([left, 5]);
    const [{ id }] = list;
    const { data } = (await ask('CG_COMBAT_BEGIN', { combatType: 54, param: String(id) })).GC_COMBAT_FINISH;
    expect([await statusOf(id), data.panelIDs]).toEqual([data.ret === 1 ? 2 : 1, [515]]);
    const [{ logType }] = await log(guest);
    expect(logType).toBe(data.ret === 1 ? 3 : 4);
    // Without a win there is no wreck to salvage.
    if (data.ret !== 1) continue;
    const jade = countOf(session, JADE);
    expect((await ask('CG_CAOYUN_DALAO', { id })).GC_CAOYUN_DALAO.id).toEqual([id]);
    expect((await ask('CG_CAOYUN_DALAO', { id })).GC_CAOYUN_DALAO).toBeUndefined();
    expect([await statusOf(id), countOf(session, JADE) - jade]).toEqual([3, 20]);
  }
  const { list } = (await ask('CG_CAOYUN_LANJIE_QUERY')).GC_CAOYUN_LANJIE_QUERY;
  expect((await ask('CG_COMBAT_BEGIN', { combatType: 54, param: String(list[0].id) })).GC_COMBAT_FINISH).toBeUndefined();
});

test('so many wrecks can be salvaged a day; then nothing asks for it any more', async () => {
  const guest = await enter('diver');
  let salvaged = 0;
  // The bit 4 tells of wrecks. The limit of 20 rounds ends the loop even if it never goes out.
  for (let i = 0; i < 20 && (await query(guest)).dotList & 4; i++) {
    const silver = countOf(guest.session, SILVER);
    await guest.ask('CG_CAOYUN_DALAO', { id: 0 });
    // A wreck yields 1000 silver, so the gain tells how many were salvaged.
    salvaged += (countOf(guest.session, SILVER) - silver) / 1000;
    pass(5);
  }
  expect(salvaged).toBe(10);
});

test('offerings win three favours, for one day', async () => {
  const guest = await enter('priest');
  const { ask } = guest;
  const before = await query(guest);
  for (const tag of [1, 2]) for (let i = 0; i < 9; i++) await ask('CG_CAOYUN_JITAN_DO', { tag, id: 1 });
  const { cnt, jisiCnt } = (await ask('CG_CAOYUN_JITAN_QUERY', { tag: 2 })).GC_CAOYUN_JITAN_QUERY;
  const after = await query(guest);
  expect([cnt, jisiCnt]).toEqual([8, 0]);
  expect([after.yunshuMax - before.yunshuMax, after.lanjieMax - before.lanjieMax]).toEqual([1, 2]);
  pass(24 * 60);
  expect((await query(guest)).yunshuMax).toBe(before.yunshuMax);
});

test('the places of a day are paid by mail when it is over', async () => {
  const guest = await enter('new carrier');
  const mails = async () => (await guest.ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY.list;
  await send(guest, 1);
  pass(4);
  // Lets the ship arrive while its day still lasts; the voyage takes 3 minutes and 4 have passed.
  await query(guest);
  const before = (await mails()).length;
  pass(24 * 60);
  await query(guest);
  const [{ uuid }, ...others] = await mails();
  // He has shipped, but intercepted nobody.
  expect(others).toHaveLength(before);
  expect((await guest.ask('CG_MAIL_READ', { uuid })).GC_MAIL_READ.title).toBe('运输排行');
});
