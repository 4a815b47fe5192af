/*
 * Checks the rules of the war on the server by sending requests as a guest and comparing the
 * answers with the session's war record. Battles are not played: `begin` is called directly, and
 * some tests write to the record to reach a starting point quickly. Each test enters under a name
 * of its own, and the clock is a fake one that tests may push forward.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { countOf, give } from '../../../server/bag';
import { enter, type Guest } from '../../../test/world';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { begin } from '../battle/server';
import { TownState } from './buildTypes';
import { towns } from './map/plan';
import { warOf } from './week/server';

const { CLOSED, OPEN, READY, TAKEN, SWEEP } = TownState;
const WAR = 31;
/**
 * A name that is not in the plan throws here, at the start, instead of failing later with an
 * undefined id.
 */
const idOf = (name: string) => towns.find(town => town.name === name)!.id;
const WEEK = 7 * 24 * 3600 * 1000;

// Only Date is replaced; timers and promises go on as usual, so awaited requests still finish. The
// chosen day is a Tuesday, so a few minutes more do not run into a new week.
vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2026, 0, 6, 4) });
// Tests move the clock forward, so it is set back for the next one.
afterEach(() => vi.setSystemTime(Date.UTC(2026, 0, 6, 4)));

async function states({ ask }: Guest): Promise<Map<string, number>> {
  const { GC_WORLDWAR_QUERY } = await ask('CG_WORLDWAR_QUERY');
  return new Map(GC_WORLDWAR_QUERY.list.map(({ name, state }) => [name, state]));
}

test('a town that was taken opens those next to it; its reward is given once; next week it can be swept', async () => {
  const guest = await enter('conqueror');
  const { ask, session } = guest;
  const war = warOf(session);
  // Emptied so that the test starts from a war without conquests, whatever the guest came with.
  war.taken = [];
  war.claimed = [];
  war.known = [];
  const before = await states(guest);
  expect([before.get('桃溪渡'), before.get('稻香村')]).toEqual([OPEN, CLOSED]);
  begin(session, WAR, '1', true);
  const after = await states(guest);
  // Only the direct neighbour opens: the third town, further on, stays closed.
  expect([after.get('桃溪渡'), after.get('稻香村'), after.get('中州城')]).toEqual([READY, OPEN, CLOSED]);

  const coins = () => countOf(session, ItemDefine.ITEM_WORLDMARKET);
  await ask('CG_WORLDWAR_BUILD_GET', { id: 1 });
  // Counted after the first claim. The second claim and the quick one must leave this number as it
  // is.
  const held = coins();
  await ask('CG_WORLDWAR_BUILD_GET', { id: 1 });
  await ask('CG_WORLDWAR_BUILD_GET_QUICK');
  expect([held > 0, coins(), (await states(guest)).get('桃溪渡')]).toEqual([true, held, TAKEN]);

  // Noted before the clock moves on, so that town 2 counts as taken in the week that is about to
  // end.
  war.taken.push(2);
  vi.setSystemTime(Date.now() + WEEK);
  // A new week has taken the first town away again, and it must be won once more.
  expect((await states(guest)).get('桃溪渡')).toBe(OPEN);
  war.taken.push(1);
  // Town 2 can be swept because both conditions hold: its neighbour was taken this week, and it
  // was itself taken last week.
  expect((await states(guest)).get('稻香村')).toBe(SWEEP);
  const { GC_WORLDWAR_BUILD_COMMON } = await ask('CG_WORLDWAR_BUILD_SAODANG', { id: 2 });
  expect(GC_WORLDWAR_BUILD_COMMON.data.state).toBe(READY);
  // The merit of last week was paid for.
  const { GC_MAIL_QUERY } = await ask('CG_MAIL_QUERY', { type: 1 });
  expect(JSON.stringify(GC_MAIL_QUERY)).toContain('全民战役周排名奖励');
});

test('who has no stamina left neither fights nor sweeps, until it has grown or he has bought some', async () => {
  const { ask, session } = await enter('weary');
  const war = warOf(session);
  war.stamina = 0;
  // Kept in seconds, unlike Date.now(). Growth is counted from here.
  war.since = Math.floor(Date.now() / 1000);
  const village = idOf('鹿鸣原');
  begin(session, WAR, String(idOf('铁索关')), true);
  expect((await ask('CG_WORLDWAR_BUILD_SAODANG', { id: village })).GC_WORLDWAR_BUILD_COMMON).toBeUndefined();
  // Neither the battle nor the sweep has left a trace in the record.
  expect([war.progress.size, war.taken.includes(village)]).toEqual([0, false]);

  vi.setSystemTime(Date.now() + 700_000);
  const { GC_WORLDWAR_REFRESH_CNT } = await ask('CG_WORLDWAR_REFRESH_CNT');
  // 700 seconds at 300 a point give 2 points and 100 seconds towards the third, so 200 are left.
  expect(GC_WORLDWAR_REFRESH_CNT).toEqual({ cnt: 2, cntTime: 200 });
  give(session, [[ItemDefine.ITEM_ZUANSHI, 1000]]);
  await ask('CG_WORLDWAR_BUYCNT', { cnt: 20 });
  await ask('CG_WORLDWAR_BUYCNT', { cnt: 1 });
  // The 2 that had grown and the 20 that were bought; the request for one more has added nothing.
  expect(war.stamina).toBe(22);
});

test('markets and treasuries are open to whoever has come so far, and cannot be taken', async () => {
  const { ask, session } = await enter('merchant');
  const [market, treasury, far] = ['麦浪集', '红叶寺', '千佛窟'].map(idOf);
  await ask('CG_WORLDWAR_BUILD_SAODANG', { id: market });
  expect(warOf(session).taken).not.toContain(market);
  // This treasury is not reached yet, so no contents are sent.
  expect((await ask('CG_WORLDWAR_BUILD_QUERY', { id: far })).GC_WORLDWAR_BUILD_BAOKU).toBeUndefined();

  const won = new Set<number>();
  // Two draws more than are allowed. A refused draw brings no answer and puts undefined into the
  // set, which is removed before counting. Three different numbers also show that no prize comes
  // twice.
  for (let draw = 0; draw < 5; draw++)
    won.add((await ask('CG_WORLDWAR_BAOKU_GET', { id: treasury })).GC_WORLDWAR_BAOKU_GET?.index);
  won.delete(undefined as never);
  expect(won.size).toBe(3);

  // Plenty of coins, so that the purchases end at the limit and not for want of money.
  give(session, [[ItemDefine.ITEM_WORLDMARKET, 100_000]]);
  const buy = async () => (await ask('CG_WORLDWAR_SHOP_BUY', { id: market, index: 1 })).GC_WORLDWAR_SHOP_BUY;
  const { buyCntMax } = (await ask('CG_WORLDWAR_BUILD_QUERY', { id: market })).GC_WORLDWAR_BUILD_SHOP.list[0];
  for (let i = 0; i < buyCntMax; i++) expect((await buy()).index).toBe(1);
  expect(await buy()).toBeUndefined();
});

test('the right answer opens a town, a wrong one costs stamina', async () => {
  const { ask, session } = await enter('scholar');
  const id = idOf('望海楼');
  const { stamina } = warOf(session);
  await ask('CG_WORLDWAR_QUESTION_ANSWER', { id, selectIndex: 3 });
  // The wrong answer has cost one point and the town is still closed.
  expect([warOf(session).taken.includes(id), warOf(session).stamina]).toEqual([false, stamina - 1]);
  await ask('CG_WORLDWAR_QUESTION_ANSWER', { id, selectIndex: 1 });
  expect(warOf(session).taken).toContain(id);
});

test('a master keeps the wounds of each attack until he falls', async () => {
  const { ask, session } = await enter('hunter');
  const id = idOf('镇海堡');
  // Opens the way: the master's town has to be reachable before it can be attacked.
  warOf(session).taken.push(idOf('望海楼'));
  const life = async () => (await ask('CG_WORLDWAR_BUILD_QUERY', { id })).GC_WORLDWAR_BUILD_COMMON.data.value1;
  const all = await life();
  begin(session, WAR, String(id), true);
  const left = await life();
  expect([left > 0, left < all]).toEqual([true, true]);
  // Starts at 1 for the attack above. The bound of 12 ends the loop if the wounds do not add up,
  // and the last check then fails.
  let attacks = 1;
  for (; (await life()) > 0 && attacks < 12; attacks++) {
    // Refilled each time, as an attack without stamina would not count.
    warOf(session).stamina = 5;
    begin(session, WAR, String(id), true);
  }
  expect(warOf(session).taken).toContain(id);
});
