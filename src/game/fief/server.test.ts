/*
 * Plays whole stories of the fief against the server: a guest enters, sends requests as the client
 * would, and the answers or his bag are checked. Time stands still unless a test moves it, so
 * gathered amounts and waits can be given exactly. Steps within a test build on one another, and
 * their order matters. Fights are started directly through begin with the number of the fight and
 * its parameter.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { countOf, give } from '../../../server/bag';
import { Player } from '../../../server/player';
import { enter, type Guest } from '../../../test/world';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { begin } from '../battle/server';
import { Building, Plot } from './estate';
import { Fief } from './home/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_HONGNI, ITEM_ZILUOLAN: ORDER } = ItemDefine;
const { GARDEN_CITY, GARDEN_MINE, GARDEN_BUILD } = Plot;
const START = Date.UTC(2026, 0, 6, 4);

// Just Date is replaced; timers stay real, so awaited requests still finish while the clock stands
// still.
vi.useFakeTimers({ toFake: ['Date'], now: START });
beforeEach(() => vi.setSystemTime(START));
afterEach(() => vi.restoreAllMocks());
const later = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);

/**
 * Sets the count exactly by giving the difference, which is negative when he has too many.
 */
const ordersTo = ({ session }: Guest, count: number) => give(session, [[ORDER, count - countOf(session, ORDER)]]);

test('a new player builds a mine, which fills while he is away, and is raised no higher than the hall', async () => {
  const guest = await enter('new settler');
  const { ask, session } = guest;
  session.state(Player).set(session, { LEVEL: 24 });
  give(session, [
    [ITEM_GOLD, 100_000],
    [ITEM_HONGNI, 50],
  ]);
  const mine = async () => (await ask('CG_GARDEN_QUERY')).GC_GARDEN_QUERY.mines[0];
  // The id tells the state of a plot: 0 is open and empty, -1 is locked.
  expect([(await mine()).id, (await ask('CG_GARDEN_QUERY')).GC_GARDEN_QUERY.mines[2].id]).toEqual([0, -1]);

  // Neither works on the plot of a mine, nor anything on a plot that is locked.
  await ask('CG_GARDEN_BUILD', { id: Building.GARDEN_MOFANG, type: GARDEN_MINE, index: 1 });
  await ask('CG_GARDEN_BUILD', { id: Building.GARDEN_YIN, type: GARDEN_MINE, index: 3 });
  expect(session.state(Fief).buildings).toEqual([]);
  const silver = countOf(session, ITEM_GOLD);
  // The second tap finds the plot taken, so the 2000 are paid once.
  for (let tap = 0; tap < 2; tap++) await ask('CG_GARDEN_BUILD', { id: Building.GARDEN_YIN, type: GARDEN_MINE, index: 1 });
  expect(countOf(session, ITEM_GOLD)).toBe(silver - 2000);

  later(3600);
  expect((await mine()).num).toBe(3600);
  // 93,600 seconds have now passed at one piece a second, but the mine stops at 43,200, which is
  // twelve hours.
  later(90_000);
  expect(await mine()).toMatchObject({ num: 43_200, haveMax: 1 });
  // An isle that is still locked brings nothing.
  await ask('CG_GARDEN_TREASURE_GET_RESOURCE', { type: 1, index: 2 });
  await ask('CG_GARDEN_GET_OUTPUT', { type: GARDEN_MINE, index: 1 });
  await ask('CG_GARDEN_GET_ALL_OUT');
  // The mine's output is added once: collecting all right after collecting the mine finds it
  // empty.
  expect(countOf(session, ITEM_GOLD)).toBe(silver - 2000 + 43_200);

  const raise = async (type: number, index: number) =>
    (await ask('CG_GARDEN_LV_UP', { type, index })).GC_GARDEN_BUILD_UP_INFO?.lv;
  // The mine is level with the hall and cannot be raised. The next line raises the hall first, and
  // the same request then succeeds; the two awaits run in that order.
  expect(await raise(GARDEN_MINE, 1)).toBeUndefined();
  expect([await raise(GARDEN_CITY, 0), await raise(GARDEN_MINE, 1)]).toEqual([2, 2]);
  await ask('CG_GARDEN_DEL_BULID', { type: GARDEN_MINE, index: 1 });
  expect((await mine()).id).toBe(0);
});

test('each kind of works stands once, and helps the city', async () => {
  const { ask, session } = await enter('patron');
  const attrs = async () => {
    const { list } = (await ask('CG_GARDEN_GET_ALL_BUILD_ATTR')).GC_GARDEN_GET_ALL_BUILD_ATTR;
    return Object.fromEntries(list.map(({ key, val }) => [key, val]));
  };
  expect((await attrs()).木材产速).toBeUndefined();
  await ask('CG_GARDEN_BUILD', { id: Building.GARDEN_MOFANG, type: GARDEN_BUILD, index: 3 });
  expect(session.state(Fief).buildings.filter(({ type }) => type === Building.GARDEN_MOFANG)).toHaveLength(1);
  // Uses plot 3 again, which works because the refused building before it left the plot empty.
  await ask('CG_GARDEN_BUILD', { id: Building.GARDEN_JUMU, type: GARDEN_BUILD, index: 3 });
  expect((await attrs()).木材产速).toBe('+2%');
});

test('orders come back by themselves up to what the hall allows, and are sold by five', async () => {
  const guest = await enter('admiral');
  const { ask, session } = guest;
  ordersTo(guest, 0);
  later(3 * 300);
  session.compare();
  expect(countOf(session, ORDER)).toBe(3);
  // This would bring 1000 more, yet the count stops at the limit of 18.
  later(1000 * 300);
  session.compare();
  expect(countOf(session, ORDER)).toBe(18);
  const ingots = countOf(session, ITEM_ZUANSHI);
  const { need } = (await ask('CG_GARDEN_BUY_VIOLET_QUERY')).GC_GARDEN_BUY_VIOLET_QUERY;
  const { GC_GARDEN_QUERY } = await ask('CG_GARDEN_BUY_VIOLET');
  // Bought orders may pass that limit: 18 and 5 make 23. The price in need is for one order, so
  // five are paid.
  expect([GC_GARDEN_QUERY.violet, countOf(session, ITEM_ZUANSHI)]).toEqual([23, ingots - 5 * need]);
});

test('robbers are fought for an order each; a sweep takes all small bands; treasures are taken once', async () => {
  const guest = await enter('corsair');
  const { ask, session } = guest;
  const ships = async () => (await ask('CG_GARDEN_COPY')).GC_GARDEN_COPY.list;
  const bands = (await ships()).filter(({ type }) => type === 1);
  ordersTo(guest, 20);
  begin(session, 19, String(bands[0].index), true);
  expect((await ships()).find(({ index }) => index === bands[0].index)!.state).toBe(1);
  expect(countOf(session, ORDER)).toBe(19);
  // It is gone.
  begin(session, 19, `${bands[0].index}|5`, true);
  // A fight against a band already beaten costs nothing.
  expect(countOf(session, ORDER)).toBe(19);
  begin(session, 20, `${bands[0].index}|0|0`, true);
  expect((await ships()).filter(({ type, state }) => type === 1 && state === 0)).toEqual([]);
  // One order for each band, the first one fought singly and the rest in the sweep.
  expect(countOf(session, ORDER)).toBe(20 - bands.length);

  const { index } = (await ships()).find(({ type }) => type === 3)!;
  const clay = countOf(session, ITEM_HONGNI);
  for (let tap = 0; tap < 2; tap++) await ask('CG_GARDEN_GET_TREASURE', { index });
  // Two taps bring one clay, and the treasure has left the list.
  expect([countOf(session, ITEM_HONGNI), (await ships()).some(ship => ship.index === index)]).toEqual([clay + 1, false]);
  // Without orders the fight against the chief does not take place, so he keeps his health.
  ordersTo(guest, 0);
  begin(session, 18, '1', true);
  expect((await ask('CG_GARDEN_COPY_INFO', { query_type: 1, index: 0 })).GC_GARDEN_COPY_INFO.list[0].hp).toBeGreaterThan(0);
});

test('the chief falls twice a day, with a friend beside the player or without', async () => {
  const guest = await enter('hunter of chiefs');
  const { ask, session } = guest;
  ordersTo(guest, 60);
  const chief = async () => (await ask('CG_GARDEN_COPY_INFO', { query_type: 1, index: 0 })).GC_GARDEN_COPY_INFO;
  const [friend] = (await ask('CG_FRIEND_LIST')).GC_FRIEND_LIST.friends;
  begin(session, 21, friend.roleBase.uuid, true);
  begin(session, 21, 'rival-128', true);
  // Both helpers are counted, but the two fights together cost one order: 60 becomes 59.
  expect([(await chief()).help, countOf(session, ORDER)]).toEqual([2, 59]);
  begin(session, 18, '1|40', true);
  // After his first fall the chief needs 600 seconds to return, which is why the clock is moved
  // before the next fight.
  expect(await chief()).toMatchObject({ die: 1, time: 600 });
  later(600);
  begin(session, 18, '1|40', true);
  expect((await chief()).die).toBe(2);
  later(600);
  expect((await ask('CG_GARDEN_COPY')).GC_GARDEN_COPY.state).toBe(0);
});

test('isles are won back, or won from their owner, without an order; those of others are held for an hour, or given up', async () => {
  const guest = await enter('pirate');
  const { ask, session } = guest;
  const isles = async () => (await ask('CG_GARDEN_TREASURE_QUERY')).GC_GARDEN_TREASURE_QUERY;
  const look = async (uuid: string, index: number) =>
    (await ask('CG_GARDEN_TREASURE_TARGET_COPY', { uuid, index })).GC_GARDEN_TREASURE_TARGET_COPY;
  ordersTo(guest, 0);
  const { myList, manorList } = await isles();
  // This is the start that Treasures.begin sets up: the second place is robbed and the first ship
  // is out.
  expect([myList.map(({ state }) => state), manorList[0].state, manorList[1].state]).toEqual([[0, 1, 0], 1, 0]);
  const clay = countOf(session, ITEM_HONGNI);
  await ask('CG_GARDEN_GET_ONEKEY');
  const collected = countOf(session, ITEM_HONGNI);
  await ask('CG_GARDEN_TREASURE_GET_RESOURCE', { type: 1, index: 2 });
  await ask('CG_GARDEN_GET_ONEKEY');
  // The first sweep brings clay. Asking for the robbed place and sweeping again bring nothing, as
  // no time has passed.
  expect([collected > clay, countOf(session, ITEM_HONGNI)]).toEqual([true, collected]);

  // Another's costs one if a third has taken it.
  const weak = 'rival-120';
  // One of these three is held by a third and two are free, in whichever hour the test runs, so
  // both kinds can be found below.
  const places = [await look(weak, 1), await look(weak, 2), await look(weak, 3)];
  // In each row: whether a third holds the place, how many orders the player has, and whether he
  // gets it. A free place costs none, a held one is refused at 0 and won with 1.
  for (const [taken, orders, isWon] of [
    [0, 0, true],
    [1, 0, false],
    [1, 1, true],
  ] as const) {
    const { copyOwner, index } = places.find(({ state }) => state === taken)!;
    ordersTo(guest, orders);
    // The parameter names the guard, not the owner, and works because look has told the server
    // whose place it is.
    begin(session, 22, `${copyOwner.uuid}|${index}`, true);
    expect((await isles()).manorList[1]).toMatchObject(isWon ? { state: 1, enemyUuid: weak, enemyIndex: index } : { state: 0 });
    expect([(await look(weak, index)).isMyOccupy, countOf(session, ORDER)]).toEqual([Number(isWon), 0]);
    // Frees the second ship for the next row; after the refused fight there is nothing to give up.
    await ask('CG_GARDEN_TREASURE_GIVEUP_COPY', { index: 2 });
    expect((await isles()).manorList[1].state).toBe(0);
  }
  // The first ship had less than an hour left from the start, so it is home by now.
  later(3600);
  expect((await isles()).manorList[0].state).toBe(0);
});
