/*
 * Plays a whole visit with the full game loaded: the guards are set, an opponent is picked and
 * fought, and the player comes back to the river. The steps must keep this order, since each
 * screen is opened from the one before.
 */
import { expect, test, vi } from 'vitest';
import { find, logIn, open, pass, press, settle, tap, wait } from '../../../test/harness';
import { stage } from '../../engine';
import { PanelDefine, PanelManager } from '../../ui';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { HappyFishGrabDialog } from './HappyFishGrabDialog';
import { HappyFishPanel } from './HappyFishPanel';
import '../../../test/wholeGame';

// Five minutes, as the test logs in and waits for a battle to end.
vi.setConfig({ testTimeout: 300_000 });

const river = HappyFishPanel.instance;
const editor = ZZTeamShapePanel.instance;

test('guards are set, and a grab leads back to the river', async () => {
  await logIn('poacher');
  // Opened by id, the way the invitation does it, so the river comes with the server's answer.
  await open(river, () => PanelManager.open(PanelDefine.PANEL_ID_6000));
  await open(editor, () => tap('btnDefense'));
  pass(2000);
  await open(river, () => tap('btnSave'));

  await open(HappyFishGrabDialog.instance, () => tap('btnGrab'));
  pass(800);
  // Beside the fish, which tell what they are.
  const { x, y } = find('imgRow').boundsIn(stage);
  press(x + 60, y + 60);
  await open(editor, () => tap('btnQiang'));
  pass(2000);
  tap('rbtnSkip');
  tap('btnChallange');
  await wait(() => BattleEndPanel.instance.inStage());
  pass(1000);
  tap('btnOK');
  await wait(() => river.inStage());
  await settle();
  // One of the day's five grabs is used, and the status after the return says so.
  expect(river.fightCnt).toBe(4);
});
