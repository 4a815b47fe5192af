/*
 * Plays the shipping screen through taps, with the whole game loaded. One player sends a ship,
 * intercepts another's, and takes revenge on a raider from the log. The steps share one login and
 * one river panel, so their order matters: each starts on the river that the step before has left
 * open.
 */
import { expect, test, vi } from 'vitest';
import { logIn, open, pass, settle, tap, wait } from '../../../test/harness';
import type { Button } from '../../engine';
import { Alert, PanelDefine, PanelManager } from '../../ui';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { ShipPanel } from './river/ShipPanel';
import { ShipInfoPanel } from './ShipInfoPanel';
import { ShipLogPanel } from './ShipLogPanel';
import { ShipLuckyPanel } from './ShipLuckyPanel';
import { Status } from './Status';
import { TransportListPanel } from './TransportListPanel';
import '../../../test/wholeGame';

vi.setConfig({ testTimeout: 300_000 });

const river = ShipPanel.instance;

/** From the line-up through the battle, back to the river. */
async function fight(): Promise<void> {
  pass(2000);
  tap('btnChallange');
  await wait(() => BattleEndPanel.instance.inStage());
  pass(1000);
  tap('btnOK');
  await wait(() => river.inStage());
  await settle();
}

test('a ship leaves, another is intercepted, and a third avenged', async () => {
  await logIn('carrier');
  await open(river, () => PanelManager.open(PanelDefine.PANEL_ID_515));
  await open(ShipLuckyPanel.instance, () => tap('btnYunshu'));
  pass(600);
  await open(TransportListPanel.instance, () => tap(ShipLuckyPanel.instance.ui.btnClose));
  pass(600);
  await open(Alert.instance, () => tap('btnSend'));
  pass(600);
  tap('btnConfirm');
  await settle();
  // The player's own ships carry a head above -1, and the others' have -1.
  const own = river.shipList.filter(({ data }) => data!.head > -1);
  expect([TransportListPanel.instance.inStage(), own.length, river.yunshuCnt]).toEqual([false, 1, 2]);

  // The data is kept and not its ShipItem, since items go back to a pool whenever the river is
  // cleared.
  const quarry = river.shipList.find(({ data }) => data!.head === -1 && data!.status === Status.SAILING)!.data!;
  await open(ShipInfoPanel.instance, () => {
    river.shipList.find(({ data }) => data === quarry)!.btnShip.emit('click');
  });
  pass(600);
  await open(ZZTeamShapePanel.instance, () => tap(ShipInfoPanel.instance.ui.btnLanjie));
  pass(600);
  tap('rbtnSkip');
  await fight();
  // Looked up by number, because the river has been drawn anew since the fight.
  expect([river.lanjieCnt, river.shipList.find(({ data }) => data!.id === quarry.id)!.data!.status]).toEqual([4, Status.WRECK]);

  // A function, so that each call reads the lines of the log as they are then.
  const revenge = () =>
    (ShipLogPanel.instance.ui.panelLog.children as unknown as { btnLine: Button }[]).map(({ btnLine }) => btnLine);
  await open(ShipLogPanel.instance, () => tap('btnLog'));
  pass(600);
  await open(ZZTeamShapePanel.instance, () => tap(revenge().find(({ visible }) => visible)!));
  await fight();
  await open(ShipLogPanel.instance, () => tap('btnLog'));
  // newsOf reports an avenged raid as no longer open, so this also needs the second fight to be
  // won.
  expect(revenge().some(({ visible }) => visible)).toBe(false);
});
