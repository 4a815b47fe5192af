/*
 * Asks the lair's server directly, as a client would, and checks its answers, the player's bag and
 * his mail. Each test enters a guest of its own and opens the panel first, which starts a season.
 * Seats are then looked up rather than written down, since others fill the mines. Time moves only
 * when a test moves it, so yields, raids and the season's end can be reckoned to the second.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { countOf } from '../../../server/bag';
import { Roster } from '../../../server/roster';
import { enter, type Guest } from '../../../test/world';

const PANEL = 5010;
const SEIZE = 61;
const DEFENCE = 62;
const REVENGE = 63;
const COIN = 151;
const STAMINA = 118;
const FULL = 300;
const SEASON = 780;

// Only the date is faked. Real timers go on running, so whatever is awaited can still finish.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2026, 0, 5, 4) }));
afterEach(() => void vi.useRealTimers());

/**
 * Nothing happens during the jump itself: the server makes up for the time that has passed at a
 * later request.
 */
const wait = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);
const come = ({ ask }: Guest) => ask('CG_JUMP_ICON', { panelID: PANEL });
const seize = ({ ask }: Guest, seat: string) => ask('CG_LONGXUE_TARGET', { combatType: SEIZE, args: seat });
const mails = async ({ ask }: Guest) => (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY.list.length;

/** The first seats of a mine that are free, and those that are taken. */
async function seatsOf({ ask }: Guest, index: number, id: number) {
  const { list } = (await ask('CG_LONGXUE_DETAIL', { index, id })).GC_LONGXUE_DETAIL;
  const taken = new Map(list.map(({ subID, uuid }) => [subID, uuid]));
  const all = Array.from({ length: 9 }, (_, i) => i + 1);
  // The same form that the server parses: district 2, mine 5, seat 1 gives "2|5|1".
  const name = (seat: number) => [index, id, seat].join('|');
  return { free: all.filter(seat => !taken.has(seat)).map(name), taken: all.filter(seat => taken.has(seat)).map(name), list };
}

test('a free seat yields until it is full, and what is not fetched comes by mail', async () => {
  const guest = await enter('miner');
  const { ask, session } = guest;
  const { GC_LONGXUE_ONCE, GC_LONGXUE_INFO, GC_LONGXUE_CITY_LIST } = await come(guest);
  expect(guest.names.at(-1)).toBe('GC_LONGXUE_ONCE');
  expect([GC_LONGXUE_ONCE.rewardMaxTime, GC_LONGXUE_INFO.leftTime, GC_LONGXUE_CITY_LIST.index]).toEqual([FULL, SEASON, 2]);
  // For the best mine one has to fight.
  expect((await seatsOf(guest, 1, 15)).free).toEqual([]);
  const { free } = await seatsOf(guest, 2, 5);
  const seated = await seize(guest, free[0]);
  expect([seated.GC_LONGXUE_INFO.index, seated.GC_LONGXUE_INFO.id, seated.GC_LONGXUE_TARGET]).toEqual([2, 5, undefined]);
  // Wherever he looks, he stays in his mine.
  expect((await ask('CG_LONGXUE_MOVE', { index: 1, id: 2, status: 2 })).GC_LONGXUE_INFO).toMatchObject({ index: 2, id: 5 });

  const coins = countOf(session, COIN);
  // Two full loads of 30 seconds, each with 6 coins, make 12; fellows in the mine could add a
  // share, hence "at least". The 10 seconds left over count towards the next load, so fetching
  // again at once brings nothing.
  wait(70);
  const { GC_LONGXUE_INFO: fetched } = await ask('CG_LONGXUE_GET_REWARD');
  const gain = countOf(session, COIN) - coins;
  expect([gain >= 12, fetched.rewardTime]).toEqual([true, 10]);
  await ask('CG_LONGXUE_GET_REWARD');
  expect(countOf(session, COIN) - coins).toBe(gain);

  const before = await mails(guest);
  // His own seat was the first free one, so the second is surely another. By then 10 + 40 seconds
  // have gathered, one load, which is mailed when he moves.
  const [, next] = (await seatsOf(guest, 2, 5)).free;
  wait(40);
  await seize(guest, next);
  expect((await mails(guest)) - before).toBe(1);
  // This goes past the end of mining and the minute of reckoning. Two more mails come, one with
  // what the seat had gathered and one with his guild's prize, and the next visit may begin a new
  // season.
  wait(SEASON);
  const end = (await ask('CG_LONGXUE_MOVE', { index: 1, id: 1, status: 2 })).GC_LONGXUE_INFO;
  expect([end.leftTime, end.rewardTime, (await mails(guest)) - before]).toEqual([0, 0, 3]);
  expect((await come(guest)).GC_LONGXUE_INFO.leftTime).toBe(SEASON);
});

test('a taken seat is fought for, which costs stamina; fellows are spared while they gather', async () => {
  const guest = await enter('fighter');
  const { ask, session } = guest;
  const { unionUuid } = (await come(guest)).GC_LONGXUE_ONCE;
  // Ten points of stamina allow ten tries. The clock stands still meanwhile, so none grows back
  // and the count after each fight is exact.
  for (let fights = 1, won = 0; fights <= 10 && !won; fights++) {
    const { taken, list } = await seatsOf(guest, 2, 9);
    // A position in the list serves as a position among the taken seats, which works only while
    // the server lists occupants in the order of their seats.
    const seat = taken[list.findIndex(each => each.unionUuid !== unionUuid)];
    const { GC_LONGXUE_TARGET } = await seize(guest, seat);
    expect(GC_LONGXUE_TARGET.data.defenceList.length).toBe(6);
    const { GC_COMBAT_FINISH } = await ask('CG_COMBAT_BEGIN', { combatType: SEIZE, param: seat });
    won = GC_COMBAT_FINISH.data.ret;
    expect(countOf(session, STAMINA)).toBe(10 - fights);
    const { index, id } = (await come(guest)).GC_LONGXUE_INFO;
    expect([index, id]).toEqual(won ? [2, 9] : [1, 1]);
    const { list: news } = (await ask('CG_LONGXUE_LOG')).GC_LONGXUE_LOG;
    expect(news[0].logType).toBe(won ? 3 : 4);
  }
  // In turn: seats count from 1, the best mine lies in district 1 alone, place 1 is a town, and
  // the last is no seat at all.
  for (const param of ['2|9|0', '2|15|1', '1|1|1', 'x'])
    expect((await ask('CG_COMBAT_BEGIN', { combatType: SEIZE, param })).GC_COMBAT_FINISH).toBeUndefined();
  // Ten are sold a day, and an order for eleven is refused whole, not cut down to ten. The ten
  // that follow may lift him above the ten to which stamina grows.
  await ask('CG_LONGXUE_BUYCNT', { cnt: 11 });
  expect(countOf(session, STAMINA)).toBeLessThan(10);
  await ask('CG_LONGXUE_BUYCNT', { cnt: 10 });
  expect(countOf(session, STAMINA)).toBeGreaterThan(10);
});

test('others come for his seat, and he takes revenge once for each time that he was driven out', async () => {
  const guest = await enter('victim');
  const { ask, session } = guest;
  const lost = async () => {
    const { list } = (await ask('CG_LONGXUE_LOG')).GC_LONGXUE_LOG;
    return list.find(({ logType, uuid }) => logType === 1 && uuid !== '');
  };
  // Whether a raid succeeds is not certain, so he sits down season after season until one does.
  // Each round lasts 880 seconds, longer than mining and reckoning together (840), so the next
  // visit opens a new season.
  for (let season = 0; season < 20 && !(await lost()); season++) {
    await come(guest);
    const { free } = await seatsOf(guest, 2, 5);
    await seize(guest, free[0]);
    wait(SEASON + 100);
  }
  const news = (await lost())!;
  // Driven from mine 5, he lands in the nearest town: town 1 is about 338 px away, town 2 about
  // 759.
  expect([news.id, news.newId]).toEqual([5, 1]);
  const coins = countOf(session, COIN);
  // He has become stronger since.
  const roster = session.state(Roster);
  for (const { index } of [...roster.heroes.values()]) roster.change(session, index, { lv: 200, star: 13 });
  const avenge = () => ask('CG_COMBAT_BEGIN', { combatType: REVENGE, param: news.uuid });
  expect((await avenge()).GC_COMBAT_FINISH.data.ret).toBe(1);
  expect(countOf(session, COIN) - coins).toBe(30);
  expect((await avenge()).GC_COMBAT_FINISH).toBeUndefined();
  const { list } = (await ask('CG_LONGXUE_LOG')).GC_LONGXUE_LOG;
  // The entry is found again by its time, because its uuid is what the revenge should have
  // changed.
  expect(list.find(({ logTime }) => logTime === news.logTime)?.uuid).toBe('');
});

test('outputs are chosen where the mine leaves a choice, never the same twice', async () => {
  const guest = await enter('chooser');
  const { ask } = guest;
  await come(guest);
  const choose = async (name: 'CG_LONGXUE_SELECT_REWARD' | 'CG_LONGXUE_SELECT_REWARD_TWO', selectIndex: number, id: number) => {
    const { GC_LONGXUE_DETAIL: mine } = await ask(name, { selectIndex, id, index: 1 });
    return [mine.selectIndex, mine.selectIndex1];
  };
  // Outputs are numbered from 1, and a mine starts with 1 and 2. Changing the first leaves the
  // second alone; setting the second to 4 as well is refused, and both stay as they were.
  expect(await choose('CG_LONGXUE_SELECT_REWARD', 4, 13)).toEqual([4, 2]);
  expect(await choose('CG_LONGXUE_SELECT_REWARD_TWO', 4, 13)).toEqual([4, 2]);
  // Ingots lie in the best mine alone.
  expect(await choose('CG_LONGXUE_SELECT_REWARD_TWO', 6, 13)).toEqual([4, 2]);
  // Choices are kept for each mine, so the 4 chosen in mine 13 does not show here.
  expect(await choose('CG_LONGXUE_SELECT_REWARD_TWO', 6, 15)).toEqual([1, 6]);
});

test('goals are reached by mining, and taken once; a beginner first draws up his guards', async () => {
  const guest = await enter('new miner');
  const { ask, session } = guest;
  const first = await come(guest);
  expect([first.GC_LONGXUE_FIRST, first.GC_LONGXUE_ONCE]).toEqual([{}, undefined]);
  expect((await ask('CG_COMBAT_POS_UPDATE', { combatType: DEFENCE })).GC_LONGXUE_ONCE).toBeDefined();
  const goal = async () => (await ask('CG_LONGXUE_DABIAO')).GC_LONGXUE_DABIAO;
  expect((await goal()).list[0].status).toBe(0);
  await seize(guest, (await seatsOf(guest, 2, 5)).free[0]);
  // Five full loads in a mine of tier 2 make 10 points, just the first goal. A beginner starts
  // with none, whereas other players are given these 10 on entering.
  wait(170);
  await ask('CG_LONGXUE_GET_REWARD');
  expect(await goal()).toMatchObject({ jifen: 10, id: 1 });
  const coins = countOf(session, COIN);
  await ask('CG_LONGXUE_DABIAO_GET', { id: 1 });
  // Neither the second claim nor the one for goal 2, which 10 points do not reach, may add to the
  // 20 coins.
  await ask('CG_LONGXUE_DABIAO_GET', { id: 1 });
  await ask('CG_LONGXUE_DABIAO_GET', { id: 2 });
  expect([countOf(session, COIN) - coins, (await goal()).id]).toEqual([20, 2]);
});
