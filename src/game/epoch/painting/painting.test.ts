/*
 * Plays the client side of the wall with hand-made server answers: one test draws a painting past
 * each refusal, the other gathers and sorts the deeds. Messages that the panels send are checked
 * as lists, and time is moved on by hand to step through the drawing.
 */
import { expect, test, vi } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { Hero } from '../../../core';
import type { RoleBase } from '../../../net';
import { CenterBroadcast, CommonGetPanel, MoneyItem } from '../../../ui';
import { PaintingDetailPanel } from './PaintingDetailPanel';
import { PaintingFengBeiPanel } from './PaintingFengBeiPanel';
import { PaintingPanel } from './PaintingPanel';
import { PaintingTipsPanel } from './PaintingTipsPanel';

const panel = PaintingPanel.instance;
const dialog = PaintingDetailPanel.instance;
const tasks = PaintingFengBeiPanel.instance;
const colours = { id: 230, icon: 230, name: '丹青', cnt: 5, rare: 4 };

/**
 * One painting of three is drawn (lv 1), so cell 0 opens the tips, cell 1 can be drawn and cell 2
 * comes too early.
 */
async function showWall(): Promise<void> {
  await open(panel);
  const painting = (lv: number) => ({ id: lv + 1, lv, name: `画${lv}`, icon: '1', attr: [{ key: 101, value: 10 }] });
  receive('GC_BUSINESS_WALLPAINT_QUERY', { statusList: [{ lv: 1 }], list: [painting(0), painting(1), painting(2)], taskRed: 1 });
  await settle();
}

test('a painting is drawn for colours by whoever has the rank, and hangs only when the server says so', async () => {
  Hero.roleBase = { epoch: 4 } as RoleBase;
  let held = 0;
  vi.spyOn(MoneyItem, 'getValue').mockImplementation(() => held);
  const lacking = vi.spyOn(CommonGetPanel.instance, 'show').mockImplementation(() => {});
  const toast = vi.spyOn(CenterBroadcast, 'show');
  await showWall();
  tap(panel.ui.listContent.getCell(0)!);
  await settle();
  expect(PaintingTipsPanel.instance.inStage()).toBe(true);
  PaintingTipsPanel.instance.close();

  // Drops the messages sent so far, so that the next check sees only what the tap caused.
  sent();
  tap(panel.ui.listContent.getCell(1)!);
  expect(sent()).toEqual([['CG_BUSINESS_WALLPAINT_DETAIL', { id: 2 }]]);
  const detail = (needEpoch: number) =>
    receive('GC_BUSINESS_WALLPAINT_DETAIL', { needItem: [colours], reward: [colours], needEpoch });
  // Rank 7 against the player's 4, with no colours held: the cost is complained of first, and the
  // rank only once 5 are held.
  await open(dialog, () => detail(7));
  tap('btnStar');
  expect([lacking.mock.calls.length, toast.mock.calls.length]).toEqual([1, 0]);
  held = 5;
  tap('btnStar');
  expect(toast).toHaveBeenCalledWith('未满足绘制条件');
  const choose = async (index: number) => {
    dialog.close();
    tap(panel.ui.listContent.getCell(index)!);
    await open(dialog, () => detail(4));
    sent();
  };
  await choose(2);
  tap('btnStar');
  expect(toast).toHaveBeenLastCalledWith('请先完成前一幅壁画');

  await choose(1);
  tap('btnStar');
  // Past the first second: the picture is in colour, but the drawing still runs, so close() is
  // refused and nothing has been sent.
  pass(1100);
  dialog.close();
  expect([dialog.inStage(), dialog.ui.imgIconBg.gray, sent()]).toEqual([true, false, []]);
  pass(1000);
  // At 2100 the request is out and the picture still in colour, so this tap must not start a
  // second drawing.
  tap('btnStar');
  pass(2100);
  expect(sent()).toEqual([['CG_BUSINESS_WALLPAINT_UP', { id: 2 }]]);
  // Now at 5200, past the 2000 of drawing and the 3000 of waiting: without an answer the picture
  // is grey again.
  pass(1000);
  expect(dialog.ui.imgIconBg.gray).toBe(true);
  // The count rises from 1 to 2, and the wall's answer closes the dialog.
  receive('GC_BUSINESS_WALLPAINT_QUERY', { statusList: [{ lv: 2 }] });
  expect(dialog.inStage()).toBe(false);
  vi.restoreAllMocks();
});

test('feats come in parts, the finished ones first, and the wall is asked for anew after them', async () => {
  await showWall();
  tap('btnFengBei');
  const task = (id: number, status: number) => ({ id, status, cur: id, max: 10, name: `功业${id}`, item: [colours] });
  receive('GC_BUSINESS_WALLPAINT_TASK_QUERY', { isEnd: 0, list: [task(1, 0), task(2, 1)] });
  await settle();
  // The first part alone must not open the dialog.
  expect(tasks.inStage()).toBe(false);
  await open(tasks, () => receive('GC_BUSINESS_WALLPAINT_TASK_QUERY', { isEnd: 1, list: [task(3, 1)] }));
  // 2 and 3 are finished and keep their order; 1 is not and goes last.
  expect(tasks.dataList.map(({ id }) => id)).toEqual([2, 3, 1]);
  expect(texts(tasks.ui.listContent.getCell(2)!)).toContain('1/10');
  sent();
  tasks.close();
  expect(sent()).toEqual([['CG_BUSINESS_WALLPAINT_QUERY', { group: 1 }]]);
});
