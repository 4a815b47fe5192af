/*
 * Plays the relic through the server's answers, with a new player entered for each test. The tests
 * mix real requests with direct changes to the relic's state, which lets them set up a cell or an
 * empty stamina without depending on what a layer happens to hold. A team has to be saved with
 * CG_COMBAT_POS_UPDATE before anything is fought.
 */
import { expect, test } from 'vitest';
import { enter } from '../../../../test/world';
import { CellState, kindOf } from './cells';
import { isGuarded } from './layers';
import { relicOf } from './progress/server';
import { answers } from './server';

test('a relic can be explored whole, three layers deep; its last treasure clears it', async () => {
  const { ask, session } = await enter('scout');
  expect((await ask('CG_UNION_TERR_RELIC_QUERY')).GC_UNION_TERR_RELIC_QUERY.heroList).toEqual([]);
  await ask('CG_COMBAT_POS_UPDATE', { combatType: 24, bagIndex: '1|2|3|4|5|6' });
  const relic = relicOf(session);
  // UNLOCKED is left out on purpose: the last layer's chest has to remain for the turn by hand at
  // the end.
  const isOpen = (status: number, place: number) =>
    kindOf(status).isTurned === true && status !== CellState.UNLOCKED && !isGuarded(relic.cells, place);
  // findIndex gives -1 when nothing is open, so adding 1 makes 0 and the search falls through to
  // the stairs. They come last, so a layer is emptied before it is left. With no stairs either the
  // result is 0 and the loop ends.
  const next = () => relic.cells.findIndex(isOpen) + 1 || relic.cells.indexOf(CellState.STAIRS) + 1;
  // The limit of 200 ends the loop even if a cell should never change its state.
  for (let turns = 0; next() > 0 && turns < 200; turns++)
    await answers.CG_UNION_TERR_RELIC_TURN_AUTO!(session, { gridId: next(), buyTili: 0, buyShop: 0 });
  const states = new Set(relic.cells);
  expect([relic.layer, states.has(CellState.DARK), states.has(CellState.LIT), states.has(CellState.STATUE)]).toEqual([
    ...[3, false, false, false],
  ]);
  expect(relic.stamina).toBeGreaterThan(0);
  const gridId = relic.cells.indexOf(CellState.UNLOCKED) + 1;
  // Taken by hand because only that path sends the layer reward message; the automatic one answers
  // with its own.
  const { relicStatus, reward } = (await ask('CG_UNION_TERR_RELIC_TURN', { gridId })).GC_UNION_TERR_RELIC_NEXT_LAYER_REWARD;
  expect([relicStatus, reward.length > 0, relic.isCleared]).toEqual([1, true, true]);
});

test('monsters are fought before the eyes of the player, explorers of other guilds are not', async () => {
  const { ask, session } = await enter('duellist');
  await ask('CG_COMBAT_POS_UPDATE', { combatType: 24, bagIndex: '1|2|3' });
  // The keys are indexes from 0, so these two cells have the ids 4 and 5 used below.
  Object.assign(relicOf(session).cells, { 3: CellState.INTRUDER, 4: CellState.MONSTERS });
  const duel = await ask('CG_UNION_TERR_RELIC_TURN', { gridId: 4 });
  const hunt = await ask('CG_COMBAT_BEGIN', { combatType: 24, param: '5' });
  expect([duel, hunt].map(told => [told.GC_COMBAT_BEGIN !== undefined, told.GC_COMBAT_FINISH.data.ret])).toEqual([
    ...[
      [false, 1],
      [true, 1],
    ],
  ]);
});

test('no cell is turned beside monsters or without stamina, and nothing is taken twice', async () => {
  const { ask, session } = await enter('thief');
  await ask('CG_COMBAT_POS_UPDATE', { combatType: 24, bagIndex: '1|2' });
  const relic = relicOf(session);
  const turn = (gridId: number) => ask('CG_UNION_TERR_RELIC_TURN', { gridId });
  // Cell 1 is still dark and stays so. Turning 18 uncovers monsters, which guard 19 and keep it
  // from being turned.
  for (const id of [1, 17, 18, 19]) await turn(id);
  expect([1, 17, 18, 19].map(id => relic.cells[id - 1])).toEqual([
    ...[CellState.DARK, CellState.EMPTY, CellState.MONSTERS, CellState.LIT],
  ]);
  relic.stamina = 0;
  expect((await turn(10)).GC_UNION_TERR_BUY_TICKET_QUERY).toMatchObject({ type: 1, price: 10 });
  expect(relic.cells[9]).toBe(CellState.LIT);
  await ask('CG_UNION_TERR_BUY_TICKET', { type: 1, buyCnt: 2 });
  expect(relic.stamina).toBe(2);
  // Put in place directly; taking what a cell holds costs no stamina, only turning a lit one does.
  relic.cells[9] = CellState.CHEST;
  expect((await turn(10)).GC_UNION_TERR_RELIC_REWARD_TIPS.type).toBe(1);
  // The first tap left the cell EMPTY, and nothing can be taken from that state.
  expect((await turn(10)).GC_UNION_TERR_RELIC_REWARD_TIPS).toBeUndefined();
});
