/*
 * Plays through the promotion screens with messages in place of a server: requirements, overview
 * of grades, peak board, and the chain from edict to comparison. Each test opens a panel, feeds it
 * an answer with receive, taps nodes by name, and checks what is seen and what was sent. The
 * panels are shared instances and the data stays between tests, so state sets the player's
 * progress afresh where a test depends on it. Time moves by pass, which has to reach beyond the
 * delays in the panels.
 */
import { expect, test, vi } from 'vitest';
import { find, isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Hero } from '../../core';
import type { RoleBase } from '../../net';
import { PanelManager } from '../../ui';
import { EpochData } from './EpochData';
import { Need } from './needs';
import { PromotionPanel } from './PromotionPanel';
import { PromotionRewordPanel } from './PromotionRewordPanel';
import { PromotionShengZhiPanel } from './PromotionShengZhiPanel';
import { PromotionUpEpochPanel } from './PromotionUpEpochPanel';
import { PromotionUpLevelSuccessPanel } from './PromotionUpLevelSuccessPanel';

const panel = PromotionPanel.instance;
// Set before any panel opens, because the edict reads the name and the celebration the body.
Hero.roleBase = { name: '云长', epoch: 4, sex: 1, body: '100002' } as RoleBase;
const item = { id: 102, icon: 102, name: '元宝', cnt: 5, rare: 5 };
/**
 * Each requirement comes as a list with a single entry; status 0 is unfinished, 1 can be claimed
 * and 2 is claimed.
 */
const need = (cur: number, status = 0) => [{ cur, status, item: [item] }];

/** The fourth rank asks for 8 technologies, an output of 1300, 550 people, 600 mu and 50 stages. */
const state = (more = {}) =>
  receive('GC_BUSINESS_EPOCH_QUERY', {
    curEpoch: 4,
    curGroup: 2,
    curProgress: 5050,
    ech: need(6),
    eco: need(1300, 1),
    pop: need(600, 2),
    terr: need(150),
    mili: need(50, 1),
    ...more,
  });

test('each requirement shows how far it is, and leads to its reward or to where it is raised', async () => {
  // With no requirement known yet, the tap on the box must leave the dialog closed.
  EpochData.ech = [];
  await open(panel);
  expect(sent()).toEqual([['CG_BUSINESS_EPOCH_QUERY', {}]]);
  tap('boxKeJi');
  await settle();
  const dialog = PromotionRewordPanel.instance;
  expect(dialog.inStage()).toBe(false);
  state();
  expect(panel.curCanNotUpBox?.name).toBe('boxKeJi');

  await open(dialog, () => tap('boxKeJi'));
  // The two blanks before 6/8 belong to the count that the panel inserts.
  expect(texts(dialog.ui).join('')).toContain('研发完成第  6/8项科技');
  // The drawing is cleared at each showing, so the sector is its first command; 6/8 of 360 degrees
  // is 270.
  const [pie] = dialog.ui.imgPro.mask!.drawing.commands;
  expect([pie, dialog.ui.btnGet.visible]).toEqual([expect.objectContaining({ startAngle: 0, endAngle: 270 }), false]);
  // Replaced so that only the requested panel number is recorded and no other panel opens; it is
  // restored right after.
  const opened = vi.spyOn(PanelManager, 'open').mockImplementation(() => {});
  tap('boxToUp');
  expect([opened.mock.calls, dialog.inStage()]).toEqual([[[8001]], false]);
  opened.mockRestore();

  await open(dialog, () => dialog.show(Need.JUNSHI, EpochData.mili[0]));
  // Takes what was sent before, so that the next check sees only the claim.
  sent();
  tap('btnGet');
  expect(sent()).toEqual([['CG_BUSINESS_EPOCH_GET', { id: Need.JUNSHI }]]);
});

test('the overview has a row for each grade and begins above the current one', async () => {
  state();
  await open(panel);
  tap(panel.ui.btnMainType.items[1]);
  await settle();
  const { listPanel } = panel.ui;
  const row = (i: number) => texts(listPanel.getCell(i)!);
  // Ten rows run from the highest grade down, so grade 2 stands at index 8 and the list starts one
  // above it, at 7. The progress of 5050 reads as 50.5%.
  expect([listPanel.length, listPanel.startIndex]).toEqual([10, 7]);
  expect([row(7).at(-1), row(8).includes('50.5%'), row(9).includes('已达成')]).toEqual(['待晋升', true, true]);
});

test('the peak board begins with the highest grade that the player has reached', async () => {
  await open(panel);
  tap(panel.ui.btnMainType.items[2]);
  const record = (id: number, status: number, holders: string[] = []) => ({
    id,
    status,
    name: '县令',
    grade: `第${id}品`,
    leftCnt: 2,
    reward: [item],
    roleBase: holders.map(name => ({ name, epoch: id, body: '100002' })),
  });
  // Sent out of order on purpose: the board must sort them. Grade 9 has no holder, so the name at
  // the top comes from grade 5.
  receive('GC_BUSINESS_EPOCH_BILLBOARD', {
    list: [record(3, 1, ['甲']), record(9, 0), record(5, 0, ['乙']), record(1, 2, ['丙'])],
  });
  await settle();
  const { listRank, txtCurName } = panel.ui;
  expect([panel.rankList.map(({ id }) => id), txtCurName.text]).toEqual([[9, 5, 3, 1], '乙']);
  // Rows 2 and 3 hold grades 3 and 1. Both have two left, but the second is at status 2 and must
  // not mention it.
  expect([2, 3].map(i => texts(listRank.getCell(i)!).some(text => text.startsWith('剩余2个')))).toEqual([true, false]);
  sent();
  tap('boxGetItem');
  expect(sent()).toEqual([['CG_BUSINESS_EPOCH_BILLBOARD_GET', { id: 3 }]]);
});

test('a promotion is proclaimed, then celebrated if there is something to share, and explained', async () => {
  const edict = PromotionShengZhiPanel.instance;
  const success = PromotionUpLevelSuccessPanel.instance;
  const comparison = PromotionUpEpochPanel.instance;
  const shown = () => [edict, success, comparison].map(screen => screen.inStage());
  await open(panel);
  sent();
  tap('btnPromotion');
  // The second tap must not send a second request.
  tap('btnPromotion');
  expect(sent()).toEqual([['CG_BUSINESS_EPOCH_UP', {}]]);
  await open(edict, () => receive('GC_BUSINESS_EPOCH_UP', { epoch: 7, shareReward: [item], reward: [item, item] }));
  // The position is already set but still transparent, so it doesn't count among the visible
  // texts.
  expect([texts(edict.ui).includes('督邮'), shown()]).toEqual([false, [true, false, false]]);
  // Passes the 2000 at which the rank appears; the next 2000 bring the total to 4100, beyond the
  // closing at 4000.
  pass(2100);
  expect(texts(edict.ui)).toEqual(expect.arrayContaining(['云长', '督邮']));
  pass(2000);
  await settle();
  expect(shown()).toEqual([false, true, true]);
  // The seventh rank is the first of its grade, and brings buildings.
  expect([texts(find('attr1')), comparison.ui.list.length > 0]).toEqual([['等级上限', '80', '88'], true]);
  comparison.close();
  // Longer than the 500 that the figure takes to come down and turn opaque.
  pass(600);
  expect(isSeen(success.ui.role)).toBe(true);
  success.close();

  // Rank 2 skips the celebration despite its reward for sharing. Closing the edict by hand must
  // still lead to the comparison, and without a new grade there are no buildings.
  await open(edict, () => receive('GC_BUSINESS_EPOCH_UP', { epoch: 2, shareReward: [item], reward: [item] }));
  edict.close();
  await settle();
  expect([shown(), comparison.ui.boxBuilds.visible]).toEqual([[false, false, true], false]);
});
