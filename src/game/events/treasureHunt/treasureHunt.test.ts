/*
 * Tests both treasure screens against made-up server messages, and the server's draw in a test
 * world. A helper opens a screen and feeds it a board; the tests then move the clock step by step
 * and look at the buttons, the lit cells and the prize panel. The screens and the panel are shared
 * instances, so a test has to close what would disturb the next case.
 */
import { expect, test, vi } from 'vitest';
import { countOf } from '../../../../server/bag';
import { open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { RewardSuccessPanel } from '../../summon/reveal/RewardSuccessPanel';
import '../EventHandler';
import { DragonTreasurePanel } from './DragonTreasurePanel';
import { DragonTreasurePanel2 } from './DragonTreasurePanel2';
import type { LotteryGrid } from './LotteryGrid';
import type { TreasureBoard } from './TreasureBoard';

const { instance: pearls } = DragonTreasurePanel;
const { instance: scales } = DragonTreasurePanel2;
const result = RewardSuccessPanel.instance;

async function show(page: TreasureBoard, panelID: number): Promise<void> {
  await open(page, async () => {
    // The id 7 becomes the event number that the draw request has to carry.
    receive('GC_YUNYING_GROUP_LIST', { panelID: 501, list: [{ id: 7, panelID, leftTime: 900 }] });
    await settle();
  });
  const list = Array.from({ length: 16 }, (_, i) => ({ id: i + 1, item: { id: 300, icon: 300, cnt: i + 1 } }));
  const drawList = [{ cnt: 1 }, { cnt: 5 }, { cnt: 10 }];
  receive('GC_ABS_ACT_DRAWTREASURE_QUERY', { panelID, itemDraw: { id: 145, icon: 145 }, list, drawList });
  await settle();
  // Empties the list of messages sent while opening, so that a test sees just those of its own
  // taps.
  sent();
}

/**
 * Each cell number also serves as the count of its prize; what the light follows is getList.
 */
const won = (panelID: number, ...cells: number[]) =>
  receive('GC_ABS_ACT_DRAWTREASURE_DRAW', { panelID, list: cells.map(cnt => ({ id: 300, cnt })), getList: cells });
/**
 * The lit cells counted from 0, while the messages count from 1.
 */
const lit = (page: TreasureBoard) =>
  Array.from({ length: 16 }, (_, i) => i).filter(i => (page.ui.find(`item_${i}`) as LotteryGrid).imgSelect.visible);

test('the first light runs its way, whatever was won; meanwhile nothing can be drawn', async () => {
  await show(pearls, 113);
  tap('btnFive');
  tap('btnTen');
  // The second tap sends nothing, because the first question is still unanswered.
  expect(sent()).toEqual([['CG_ABS_ACT_DRAWTREASURE_DRAW', { absActID: 7, cnt: 5 }]]);
  won(113, 9);
  // After 21 steps of 80 ms the light still runs and the buttons rest.
  pass(80 * 21);
  expect([pearls.ui.btnOnce.disabled, result.inStage()]).toEqual([true, false]);
  // Brings the time to 1765 ms, just past the 22nd step at 1760. The light ends on cell 5 although
  // number 9 was won.
  pass(85);
  expect([pearls.ui.btnOnce.disabled, lit(pearls)]).toEqual([false, [5]]);
  await settle();
  expect(result.inStage()).toBe(true);
});

// The columns are the numbers won, the steps and the cells lit at the end. A single prize takes 31
// steps plus its number: 32 for the first cell, 47 for the last.
test.each([
  ['the first cell', [1], 32, [0]],
  ['the last cell', [16], 47, [15]],
  ['several cells: none is lit at the end', [4, 2, 9], 40, []],
])('the second light stops at %s', async (_, cells, steps, end) => {
  await show(scales, 307);
  // An answer under another panel number must not start the light; this board listens to 278.
  won(306, ...cells);
  expect(scales.ui.btnOnce.disabled).toBe(false);
  won(278, ...cells);
  // One step short of the end, so the prizes must still be closed.
  pass(50 * (steps - 1));
  expect(result.inStage()).toBe(false);
  // Covers the last step of 50 ms and the pause before the prizes open.
  pass(350);
  await settle();
  expect([result.inStage(), lit(scales)]).toEqual([true, end]);
  result.close();
  result.close();
});

test('the server takes pearls while the event runs, and gives what the light stops at', async () => {
  vi.stubEnv('EVENTS', 'all');
  const { ask, session } = await enter('hunter');
  // The gift is added when the board is told after the draw, so the five pearls are paid out of
  // this amount.
  const before = countOf(session, 144);
  const { GC_ABS_ACT_DRAWTREASURE_DRAW: drawn } = await ask('CG_ABS_ACT_DRAWTREASURE_DRAW', { absActID: 113_001, cnt: 5 });
  // On the first visit there are some as a gift.
  expect([drawn.list.length, drawn.getList.length, countOf(session, 144)]).toEqual([5, 5, before - 5 + 3]);
  vi.unstubAllEnvs();
});
