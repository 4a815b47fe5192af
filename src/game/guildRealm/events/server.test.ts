/*
 * Checks the server's side of the relic events by sending requests as a player and reading the
 * answers, without any screens. `explore` prepares the shared start: a team is set, the wanted
 * guard is put on one known cell with a gate beside it, and `turn` opens that cell. The tests then
 * take the ways past a guard, the help given to others, and the guild rankings. Session and relic
 * are live objects, so they are read directly to see what a request has changed.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { countOf, give } from '../../../../server/bag';
import { Roster } from '../../../../server/roster';
import { heroes, heroOf } from '../../../../server/world';
import { enter } from '../../../../test/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { fellows } from '../../guild/members/server';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { CellState } from '../relic/cells';
import { relicOf } from '../relic/progress/server';
import { energyOf } from '../server';

const { MONSTERS, STATUE, EMPTY, STAIRS, GATE } = CellState;
/**
 * The id sent in requests, which counts from one. The same cell stands at index 4 of
 * `relic.cells`, and index 5, its right neighbour in the array, takes the gate.
 */
const CELL = 5;

/** He stands in the relic, before somebody who guards a cell. */
async function explore(holds: number, layer = 1) {
  const guest = await enter(`explorer ${holds} ${layer}`);
  const { ask, session } = guest;
  await ask('CG_COMBAT_POS_UPDATE', { combatType: 24, bagIndex: '1|2|3|4|5|6' });
  const relic = relicOf(session);
  // Other statues are cleared away first, so that the one a test places is the only one on the
  // layer.
  relic.cells = relic.cells.map(state => (state === STATUE ? EMPTY : state));
  relic.cells[CELL - 1] = holds;
  relic.cells[CELL] = GATE;
  relic.layer = layer;
  return { ...guest, relic, turn: () => ask('CG_UNION_TERR_RELIC_TURN', { gridId: CELL }) };
}

// Two tests fake the clock; the real one is given back so that the next test does not inherit it.
afterEach(() => void vi.useRealTimers());

test('a member fights for the player, once for a cell, and leaves his team unhurt', async () => {
  const { ask, session, relic, turn } = await explore(MONSTERS);
  expect((await turn()).GC_UNION_TERR_RELIC_MONSTER).toMatchObject({ status: 0, heroList: { length: 6 } });
  const { list } = (await ask('CG_UNION_TERR_RELIC_HELP_UNION_QUERY', { gridId: CELL })).GC_UNION_TERR_RELIC_HELP_UNION_QUERY;
  // The members are offered in the same order as `fellows` gives them, so `at(-1)` below is the
  // last of that list.
  expect(list.map(({ unionMember }) => unionMember.roleBase.uuid)).toEqual(fellows(session).map(({ uuid }) => uuid));
  const weak = list.at(-1)!.unionMember.roleBase.uuid;
  const { GC_COMBAT_FINISH } = await ask('CG_COMBAT_BEGIN', { combatType: 27, param: `${weak}|${CELL}` });
  // The member, not the player, is named as the fighter, and `life` stays empty, so no wounds were
  // noted for the player's own team.
  expect([GC_COMBAT_FINISH.data.self.uuid, GC_COMBAT_FINISH.data.panelIDs, relic.life.size]).toEqual([weak, [134], 0]);
  // The battle may go either way: a win empties the cell, a loss leaves the monsters there.
  expect(relic.cells[CELL - 1]).toBe(GC_COMBAT_FINISH.data.ret === 1 ? EMPTY : MONSTERS);
  // The same member is refused a second battle for this cell, whatever the first one brought.
  expect((await ask('CG_COMBAT_BEGIN', { combatType: 27, param: `${weak}|${CELL}` })).GC_COMBAT_FINISH).toBeUndefined();
});

test('orders beat a statue at once, and open the gate', async () => {
  const { ask, session, relic, turn } = await explore(STATUE);
  const { needSy, curSy } = (await turn()).GC_UNION_TERR_RELIC_BOSS_INFO;
  const order = ItemDefine.ITEM_DIAOXIANGZHILING;
  // Leaves the player one order short. With 20 needed and 9 in hand it gives 10, which makes 19;
  // the single order given later completes the price.
  give(session, [[order, needSy - 1 - curSy]]);
  const win = () => ask('CG_UNION_TERR_RELIC_BOSS_FIGHT_INFO', { gridId: CELL, oper: 2 });
  expect((await win()).GC_COMBAT_FINISH).toBeUndefined();
  give(session, [[order, 1]]);
  expect((await win()).GC_COMBAT_FINISH.data.ret).toBe(1);
  // Beating the statue turns the gate into stairs, and the orders are spent to the last one.
  expect([relic.cells[CELL - 1], relic.cells[CELL], countOf(session, order)]).toEqual([EMPTY, STAIRS, 0]);
});

test('a statue takes heroes who fit, the others of the guild send theirs, and it gives way', async () => {
  // Only `Date` is faked, so `setTimeout` keeps running in real time and the wait further down
  // really elapses.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() });
  const { ask, session, relic, turn } = await explore(STATUE, 2);
  expect((await turn()).GC_UNION_TERR_RELIC_BOSS_INFO.mode).toBe(2);
  const { cond } = (await ask('CG_UNION_TERR_RELIC_BOSS_FIGHT_INFO', { gridId: CELL, oper: 3 })).GC_UNION_TERR_RELIC_SJ_QUERY;
  expect(cond.map(({ type, status }) => [type, status])).toEqual([
    [1, 0],
    [2, 0],
    [3, 0],
  ]);
  const own = [...session.state(Roster).heroes.values()];
  // `cond[1]` asks for a camp and a least number of stars, so a hero fits only when both agree.
  // The unfit one differs in camp alone, whatever his stars.
  const fit = own.find(({ id, star }) => heroOf(id).camp === cond[1].camp && star >= cond[1].star)!;
  const unfit = own.find(({ id }) => heroOf(id).camp !== cond[1].camp)!;
  const submit = async (index: number, bagIndex: number) =>
    (await ask('CG_UNION_TERR_RELIC_SJ_SUBMIT', { gridId: CELL, index, bagIndex })).GC_UNION_TERR_RELIC_SJ_QUERY.cond[index];
  expect([(await submit(1, unfit.index)).status, (await submit(1, fit.index)).status]).toEqual([0, 1]);
  for (const index of [0, 2]) await ask('CG_UNION_TERR_RELIC_HELP', { type: 2, gridId: CELL, index });
  const confirm = () => ask('CG_UNION_TERR_RELIC_SJ_CONFIRM', { gridId: CELL });
  // Too early: help has been requested for the other two conditions but has not come, so the
  // statue must stay.
  await confirm();
  expect(relic.cells[CELL - 1]).toBe(STATUE);
  // The date jumps ahead by twenty seconds, then a real pause gives pending timers the chance to
  // run before the second try.
  vi.setSystemTime(Date.now() + 20_000);
  await new Promise(done => setTimeout(done, 1200));
  expect((await confirm()).GC_COMBAT_FINISH.data.ret).toBe(1);
  expect(relic.cells[CELL - 1]).toBe(EMPTY);
});

test('who helps is thanked, and fills the treasure; nobody is helped twice', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2026, 0, 5, 4) });
  const { ask, session } = await explore(STATUE);
  const requests = async () => (await ask('CG_UNION_TERR_RELIC_HELP_LIST')).GC_UNION_TERR_RELIC_HELP_LIST.list;
  const all = await requests();
  const [statue, wish] = [1, 2].map(kind => all.find(({ type }) => type === kind)!);
  const before = energyOf(session);
  const param = `${statue.uuid}|${statue.gridId}|2`;
  expect((await ask('CG_COMBAT_BEGIN', { combatType: 26, param })).GC_COMBAT_FINISH.data.ret).toBe(1);

  const place = { uuid: wish.uuid, gridId: wish.gridId };
  const { cond } = (await ask('CG_UNION_TERR_RELIC_HELP_SJ_QUERY', place)).GC_UNION_TERR_RELIC_HELP_SJ_QUERY;
  // A named hero comes first. Otherwise any hero will do who matches by camp for type 2, or by
  // army for the other types.
  const id = cond.father || heroes.find(({ camp, army }) => cond.camp === (cond.type === 2 ? camp : army))!.id;
  // Each call recruits a fresh hero with exactly these stars, so a refusal cannot come from one
  // already lent.
  const lend = async (star: number) => {
    const { index: bagIndex } = session.state(Roster).recruit(session, id, star);
    return (await ask('CG_UNION_TERR_RELIC_HELP_SJ_SUBMIT', { ...place, index: cond.index, bagIndex }))
      .GC_UNION_TERR_RELIC_REWARD_TIPS;
  };
  // The calls run in order: one star too few is refused, the exact number is thanked, and a third
  // hero finds the wish already met.
  expect([await lend(cond.oldStar - 1), (await lend(cond.oldStar)).type, await lend(cond.oldStar)]).toEqual([
    undefined,
    2,
    undefined,
  ]);
  // The ten cover both deeds together, the battle and the hero lent.
  expect(energyOf(session)).toBe(before + 10);
  expect((await requests()).map(({ uuid }) => uuid)).toEqual(
    all.map(({ uuid }) => uuid).filter(uuid => uuid !== statue.uuid && uuid !== wish.uuid),
  );
});

test('the guild has rankings of its own', async () => {
  const { ask, session } = await enter('ranked');
  const namesIn = async (type: number) =>
    (await ask('CG_BILLBOARD_QUERY', { type })).GC_BILLBOARD_QUERY.lists.map(({ group }) => group[0].roleBase.uuid);
  const own = await namesIn(BillboardDefine.ROLE_SELF_UNION_GRIDNUM);
  // Both sides are sorted, because only who is listed matters here, not the rank.
  expect(own.toSorted()).toEqual([...fellows(session).map(({ uuid }) => uuid), 'local-ranked'].toSorted());
  expect((await namesIn(BillboardDefine.ROLE_ALL_UNION_GRIDNUM)).length).toBeGreaterThan(own.length);
});
