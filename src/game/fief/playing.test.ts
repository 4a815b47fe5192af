/*
 * Plays the fief's expedition map in the assembled game: log in, sweep robbers, then win back a
 * lost isle. `fight` carries both battles from the line-up back to the map. The second part goes
 * on from the state that the first one left, so the order of the steps matters.
 */
import { expect, test, vi } from 'vitest';
import { logIn, open, pass, settle, tap, wait } from '../../../test/harness';
import { CXSweepCntDailog, PanelDefine, PanelManager } from '../../ui';
import '../battle/BattlePanel';
import { BattleRt } from '../battle/BattleRt';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { FiefEnemyPanel } from './expedition/FiefEnemyPanel';
import { FiefExpeditionPanel } from './expedition/FiefExpeditionPanel';
import { FiefData } from './FiefData';
import { FiefBattlePanel } from './raids/FiefBattlePanel';
import '../../../test/wholeGame';

vi.setConfig({ testTimeout: 300_000 });

const map = FiefExpeditionPanel.instance;

/** From the line-up through the battle, and back to the map. */
async function fight(isSkipped = false): Promise<void> {
  await settle();
  pass(2000);
  tap('btnChallange');
  // A skipped battle is expected to go straight to its result, so there is no battle stage to wait
  // for or to leave.
  if (!isSkipped) {
    await wait(() => BattleRt.instance.inStage());
    tap('btnExit');
  }
  await wait(() => BattleEndPanel.instance.inStage());
  pass(600);
  tap('btnOK');
  await wait(() => map.inStage());
  await settle();
}

test('straight after the login: robbers are swept, then a lost isle is won back', async () => {
  await logIn('sailor');
  await open(map, () => PanelManager.open(PanelDefine.PANEL_ID_12));
  await settle();
  // Kept as a number before the sweep, because `FiefData.violet` is read again afterwards to see
  // that orders were spent.
  const orders = FiefData.violet;
  expect(orders).toBeGreaterThan(0);
  const ship = [map.ui.CI_1, map.ui.CI_2, map.ui.CI_3, map.ui.CI_4].find(each => each.boxHp.visible)!;
  await open(FiefEnemyPanel.instance, () => tap(ship));
  pass(600);
  await open(CXSweepCntDailog.instance, () => tap('btnSweep'));
  pass(600);
  await open(ZZTeamShapePanel.instance, () => tap('btnConfirm'));
  await fight(true);
  expect([FiefData.violet < orders, ship.imgContent.visible]).toEqual([true, true]);

  pass(600);
  await open(FiefBattlePanel.instance, () => tap(map.ui.own2.txtState));
  await settle();
  pass(600);
  await open(ZZTeamShapePanel.instance, () => tap('btnRecapture'));
  await fight();
  expect(map.ui.own2.imgFight.visible).toBe(false);
});
