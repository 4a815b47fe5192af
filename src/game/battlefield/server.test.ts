/*
 * Plays the battlefield through a fake guest against the server code: each test sends requests,
 * moves the clock and checks the answers and the server's own state. Before each test a new guest
 * enters, the field is opened and the next enemy is weakened, so the tests share no player, only
 * the mocked clock, which keeps moving forward. Nothing fires when the clock moves; a test has to
 * call look afterwards to get what has fallen due. The tests rely on the guest starting in the
 * second chapter with some strongholds already beaten.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { countOf } from '../../../server/bag';
import { Roster } from '../../../server/roster';
import { enter, type Guest } from '../../../test/world';
import { Friends } from '../friend/server';
import { Battlefield, SUPPLIES } from './chapters/server';
import { IN_CHAPTER } from './strongholds/server';

vi.setConfig({ testTimeout: 60_000 });
// Only Date is faked. Real timers and promises still run, so awaited answers arrive as usual while
// the time of day stands still until later moves it.
vi.useFakeTimers({ toFake: ['Date'] });
afterAll(() => void vi.useRealTimers());

const SPEARMEN = 14;
const BOWMEN = 15;
const BATTLE = 66;

let guest: Guest;
let field: Battlefield;
const ask: Guest['ask'] = (...message) => guest.ask(...message);
/**
 * Moves the time without running anything, so steps add up: 13 and then 3 seconds make 16 since
 * the army left.
 */
const later = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);
/** The screen closes and opens: what is due has happened, and all of it is told. */
const look = () => ask('CG_GARDEN_BATTLE_OPEN');
/**
 * The default point is worked out at each call, so it follows field.beaten as points fall. The map
 * in the param is fixed at 10002, the second chapter, so a point of another chapter would not
 * match it.
 */
const send = (product: number, point = field.beaten + 1) =>
  ask('CG_COMBAT_BEGIN', { combatType: BATTLE, param: `10002|${point}|${product}` });

beforeEach(async () => {
  guest = await enter(`general ${Math.random()}`);
  field = guest.session.state(Battlefield);
  await ask('CG_GARDEN_BATTLE_QUERY');
  await look();
  // The enemies are measured by the player when he first looks at them.
  await ask('CG_GARDEN_BATTLE_POS_DEATIL', { id: field.beaten + 1 });
  // Halving lets the guest's army win by default. The order matters: the enemy has to be measured
  // before there is a figure to halve.
  field.power /= 2;
});

test('an army marches, strikes blow by blow, and brings its spoils home', async () => {
  const before = { supplies: field.supplies, beaten: field.beaten };
  const { GC_GARDEN_BATTLE_FIGHT_LINE: out } = await send(SPEARMEN);
  expect(out.fightLine[0]).toMatchObject({ id: SPEARMEN, ts: 10, totalTs: 10, result: 0, aDelHp: 0, dDelHp: 0 });
  expect(field.supplies).toBe(before.supplies - 1);
  const { GC_GARDEN_BATTLE_POS_DEATIL: armies } = await ask('CG_GARDEN_BATTLE_POS_DEATIL', { id: field.beaten + 1 });
  // One status for each of the four armies: 1 for the spearmen on their way, 0 for those at home.
  expect(armies.atkArmy.map(({ status }) => status)).toEqual([1, 0, 0, 0]);

  // The march takes 10 seconds, so after 13 the fight has gone on for 3: the enemy has lost
  // something, but not everything.
  later(13);
  const [striking] = (await look()).GC_GARDEN_BATTLE_FIGHT_LINE.fightLine;
  expect(striking).toMatchObject({ ts: 0, result: 0 });
  expect(striking.dDelHp).toBeGreaterThan(0);
  expect(striking.dDelHp).toBeLessThan(striking.dMaxHp);
  later(3);
  const { GC_GARDEN_BATTLE_FIGHT_LINE: end, GC_GARDEN_BATTLE_REWARD_BAG_GET: won } = await look();
  const [decided] = end.fightLine;
  // Result 1 is a victory, and the enemy's loss then equals his full strength.
  expect(decided).toMatchObject({ result: 1, dDelHp: decided.dMaxHp });
  expect([won.isWin, won.list[0].id]).toEqual([1, before.beaten + 1]);
  later(3);
  expect((await look()).GC_GARDEN_BATTLE_QUERY.nextFightID).toBe(before.beaten + 2);
  // The spoils were told with the victory, so asking again brings no second bag.
  expect((await ask('CG_GARDEN_BATTLE_REWARD_BAG_GET')).GC_GARDEN_BATTLE_REWARD_BAG_GET).toBeUndefined();
  const { GC_GARDEN_BATTLE_RECORD_PERSON: log } = await ask('CG_GARDEN_BATTLE_RECORD_PERSON');
  // Six on each side, and the player's pet.
  expect([log.recordList[0].isWin, log.recordList[0].result.length]).toEqual([1, 13]);
});

test('what happens while nobody looks is told at the next opening', async () => {
  await send(SPEARMEN);
  await ask('CG_GARDEN_BATTLE_CLOSE');
  later(3600);
  const told = await look();
  // Here field.beaten is read after the look and has already moved on, unlike the first test,
  // which compares with a value saved beforehand.
  expect(told.GC_GARDEN_BATTLE_QUERY.nextFightID).toBe(field.beaten + 1);
  expect(told.GC_GARDEN_BATTLE_REWARD_BAG_GET.list).toHaveLength(1);
});

test('who is too weak loses, has to recover, and leaves the enemy wounded for the next army', async () => {
  // With the halving in beforeEach this makes five times the measured power, enough for a sure
  // defeat.
  field.power *= 10;
  await send(SPEARMEN);
  later(30);
  const { GC_GARDEN_BATTLE_REWARD_BAG_GET: lost } = await look();
  expect(lost.isWin).toBe(2);
  // A defeat leaves field.beaten alone, so this is still the point that was attacked.
  const id = field.beaten + 1;
  const hurt = async () => (await ask('CG_GARDEN_BATTLE_POS_DEATIL', { id })).GC_GARDEN_BATTLE_POS_DEATIL.atkArmy[0].cdTime;
  expect(await hurt()).toBeGreaterThan(0);
  // The beaten army is still recovering, so the request is refused by leaving out the answer.
  expect((await send(SPEARMEN)).GC_GARDEN_BATTLE_FIGHT_LINE).toBeUndefined();
  const { GC_GARDEN_BATTLE_FIGHT_LINE: next } = await send(BOWMEN);
  // A fresh enemy would start at 0, as in the first test. A loss above 0 before any blow of the
  // bowmen comes from the spearmen's fight.
  expect(next.fightLine[0].dDelHp).toBeGreaterThan(0);
  await ask('CG_GARDEN_BATTLE_POS_HUIFU', { id, product: SPEARMEN });
  expect(await hurt()).toBe(0);
});

test('an army that is called back costs nothing, and one that comes too late turns round', async () => {
  const { supplies } = field;
  await send(SPEARMEN);
  const { GC_GARDEN_BATTLE_FIGHT_LINE: back } = await ask('CG_GARDEN_BATTLE_FIGHT_LINE_DEL', { product: SPEARMEN });
  // Result 3 marks an army called back, and the supply it took is returned.
  expect([back.fightLine[0].result, field.supplies]).toEqual([3, supplies]);
  later(3);
  await look();
  await send(SPEARMEN);
  later(2);
  // Sent 2 seconds behind to the same point, which falls before the bowmen arrive. Only one bag of
  // spoils may come of it.
  await send(BOWMEN);
  later(60);
  const { GC_GARDEN_BATTLE_REWARD_BAG_GET: spoils } = await look();
  expect(spoils.list).toHaveLength(1);
});

test('the next chapter opens a while after the last point has fallen', async () => {
  const change = (mapID: number) => ask('CG_GARDEN_BATTLE_MAP_CHANGE', { mapID });
  expect((await change(10003)).GC_GARDEN_BATTLE_QUERY).toBeUndefined();
  // Leaves only the leader of the second chapter: with fifteen points each, 29 are beaten and 30
  // is next.
  field.beaten = 2 * IN_CHAPTER - 1;
  // None of the first camp may fight there.
  const { heroes } = guest.session.state(Roster);
  for (const [index, { id }] of heroes) if (String(id).startsWith('1')) heroes.delete(index);
  await send(SPEARMEN);
  later(20);
  const { GC_GARDEN_BATTLE_QUERY: done } = await look();
  // With no point left to fight, the next id is 0, and the third chapter stays shut for another 60
  // seconds.
  expect([done.nextFightID, done.nowMap.progress, done.openLeftTime]).toEqual([0, 100, 60]);
  expect((await change(10003)).GC_GARDEN_BATTLE_QUERY).toBeUndefined();
  later(60);
  const { GC_GARDEN_BATTLE_QUERY: next } = await change(10003);
  expect([next.nowMap.mapID, next.nextFightID, next.showCloud]).toEqual([10003, 2 * IN_CHAPTER + 1, 1]);
});

test('strongholds that were beaten can be searched again, so often a day and as long as there are supplies', async () => {
  field.supplies = 4;
  const { GC_GARDEN_BATTLE_SAODANG_BATCH_QUERY: offered } = await ask('CG_GARDEN_BATTLE_SAODANG_BATCH_QUERY');
  expect(offered.list.map(({ battleID }) => battleID)).toEqual([3, 6, 9, 12, 15, 18]);
  // Four supplies make three searches of 18, the most for one day, and one of 3. Point 1 is no
  // stronghold and the second 18 adds nothing.
  const told = await ask('CG_GARDEN_BATTLE_SAODANG_DO_BATCH', { battleIDList: [18, 1, 18, 3] });
  expect(told.GC_GARDEN_BATTLE_REWARD_BAG_GET.list[0].item.length).toBeGreaterThan(1);
  expect([countOf(guest.session, SUPPLIES), field.swept]).toEqual([
    0,
    new Map([
      [18, 3],
      [3, 1],
    ]),
  ]);
  const { GC_ITEM_QUERY: lacking } = await ask('CG_GARDEN_BATTLE_SAODANG_DO_SINGLE', { battleID: 9 });
  expect(lacking.item.id).toBe(SUPPLIES);
  later(24 * 3600);
  await look();
  const { GC_GARDEN_BATTLE_ZCL_QUERY: full } = await ask('CG_GARDEN_BATTLE_ZCL_QUERY');
  // A day would restore far more than 20, but the store stops at its maximum and no further refill
  // is counted down.
  expect([full.ZCL.cnt, full.ZCLMaxCnt, full.ZCLFreshTime]).toEqual([20, 20, 0]);
});

test('friends lend their heroes, who then fight', async () => {
  const [friend] = guest.session.state(Friends).friends;
  const { GC_GARDEN_BATTLE_HELP_USE_QUERY: hired } = await ask('CG_GARDEN_BATTLE_HELP_USE_DO', { selectUuid: friend });
  const { hisHero } = hired.heroList.find(({ isUsingHero }) => isUsingHero === 1)!;
  const editor = await ask('CG_COMBAT_POS_QUERY', { combatType: BATTLE, param: `10002|${field.beaten + 1}|14` });
  expect(editor.GC_COMBAT_POS_HELP_LIST.heros.map(({ index }) => index)).toEqual([hisHero.index]);
  // The second place is empty among the player's own heroes and goes to the friend's. He is named
  // twice, yet must appear once.
  await ask('CG_COMBAT_POS_UPDATE', {
    combatType: BATTLE,
    bagIndex: '1|0|2|0|0|0',
    helpIndex: `0|${hisHero.index}|${hisHero.index}`,
  });
  const { GC_GARDEN_BATTLE_POS_DEATIL: team } = await ask('CG_GARDEN_BATTLE_POS_DEATIL', { id: field.beaten + 1 });
  expect(team.defenceList.map(({ index }) => index)).toEqual([1, hisHero.index, 2]);
  // The same request that hired him lets him go, which also takes him out of the saved line-up.
  await ask('CG_GARDEN_BATTLE_HELP_USE_DO', { selectUuid: friend });
  const { GC_GARDEN_BATTLE_POS_DEATIL: alone } = await ask('CG_GARDEN_BATTLE_POS_DEATIL', { id: field.beaten + 1 });
  expect(alone.defenceList.map(({ index }) => index)).toEqual([1, 2]);
});

test('goals are paid once, the treasury only to those who have bought it', async () => {
  const statuses = async () =>
    (await ask('CG_GARDEN_BATTLE_REWARD_QUERY')).GC_GARDEN_BATTLE_REWARD_QUERY.list.map(({ status }) => status).slice(0, 4);
  // 2 is already paid, 1 can be claimed, 0 is not reached yet. Claiming turns only the 1 into a 2.
  expect(await statuses()).toEqual([2, 2, 1, 0]);
  await ask('CG_GARDEN_BATTLE_REWARD_GET');
  expect(await statuses()).toEqual([2, 2, 2, 0]);
  const { GC_GARDEN_BATTLE_CHARGE_QUERY: closed } = await ask('CG_GARDEN_BATTLE_CHARGE_GET');
  expect([closed.isBuy, closed.list.some(({ status }) => status > 0)]).toEqual([0, false]);
});
