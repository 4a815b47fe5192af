/*
 * Plays the lair through its panels with taps, and judges the outcome by what the client then
 * shows and holds. The tests share the panel instances and one helper that finds a seat by whether
 * its ring is visible. After a tap they wait for a panel or for settle before they read anything,
 * because the data changes only when the answer has come. The first follows a beginner from his
 * guards to his first yield, the second a player who leaves one mine to fight for a seat in
 * another.
 */
import { expect, test, vi } from 'vitest';
import { logIn, open, pass, settle, tap, wait, within } from '../../../test/harness';
import { Hero, RoleAttr } from '../../core';
import { Msg } from '../../net';
import { Alert, PanelDefine, PanelManager } from '../../ui';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { DragonLairData } from './DragonLairData';
import { DragonLairListPanel } from './DragonLairListPanel';
import { DragonLairMainPanel } from './DragonLairMainPanel';
import { DragonLairTeamPanel } from './DragonLairTeamPanel';
import '../../../test/wholeGame';

vi.setConfig({ testTimeout: 300_000 });

const map = DragonLairMainPanel.instance;
const mine = DragonLairListPanel.instance;
const editor = ZZTeamShapePanel.instance;

/** The seat in which somebody sits, or a free one. */
async function tapSeat(isTaken: boolean): Promise<void> {
  await settle();
  pass(800);
  // Rings and seats are matched by their position in the list, so the number found among the rings
  // also picks the picture to tap.
  const place = within(mine.ui.listPanel, 'boxRing').findIndex(({ visible }) => visible === isTaken);
  tap(within(mine.ui.listPanel, 'imgSeat')[place]);
}

test('a beginner draws up his guards, takes a seat, and collects', async () => {
  await logIn('new digger');
  Msg.CG_JUMP_ICON(PanelDefine.PANEL_ID_5010);
  await wait(() => editor.inStage());
  pass(2000);
  await open(map, () => tap('btnSave'));
  pass(800);
  expect(DragonLairData.hasSeat).toBe(false);

  await open(mine, () => tap('longxue5'));
  await tapSeat(false);
  await settle();
  expect([DragonLairData.id, DragonLairData.hasSeat]).toEqual([5, true]);

  // Another one in the same mine.
  const ownSeat = () => within(mine.ui.listPanel, 'imgOwn').findIndex(({ visible }) => visible);
  const first = ownSeat();
  await open(Alert.instance, () => tapSeat(false));
  pass(800);
  tap('btnConfirm');
  await settle();
  expect(ownSeat()).not.toBe(first);
  mine.close();
  // A seat yields every 30 seconds, and changing seats starts the count again, so 31 seconds bring
  // exactly one load, with 300 gold in this mine.
  pass(31_000);
  const silver = Hero.getAttr(RoleAttr.JINBI);
  tap('btnGet');
  await settle();
  expect(Hero.getAttr(RoleAttr.JINBI)).toBeGreaterThan(silver);
});

test('a seat is given up for a better one, for which he fights', async () => {
  await logIn('digger');
  await open(map, () => PanelManager.open(PanelDefine.PANEL_ID_5010));
  await open(mine, () => tap('longxue5'));
  await tapSeat(false);
  await settle();
  mine.close();
  await open(mine, () => tap('longxue9'));
  await open(Alert.instance, () => tapSeat(true));
  pass(500);
  await open(DragonLairTeamPanel.instance, () => tap('btnConfirm'));
  pass(800);
  await open(editor, () => tap('btnFight'));
  pass(2000);
  tap('rbtnSkip');
  tap('btnChallange');
  await wait(() => BattleEndPanel.instance.inStage());
  pass(1000);
  tap('btnOK');
  await wait(() => map.inStage());
  await settle();
  // One fight takes one of the ten points, won or lost, so the test need not know how it ended.
  expect(DragonLairData.tiliCnt).toBe(9);
});
