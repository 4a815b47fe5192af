/*
 * Plays one guild contest from log-in to replay, tapping through the real panels and waiting on
 * what ContestData and the board report. The steps depend on each other: a way is taken before the
 * line-up is saved, and the contest must pass through matching and fighting before its records
 * hold a duel to replay. The last checks make sure that closing the battle leads back to the
 * situation panel with the board still beneath it.
 */
import { expect, test, vi } from 'vitest';
import { find, logIn, open, pass, settle, tap, wait } from '../../../../test/harness';
import { BattleEndPanel } from '../../battle/result/BattleEndPanel';
import { FamilyPanel } from '../../guild/FamilyPanel';
import { ZZTeamShapePanel } from '../../lineup/ZZTeamShapePanel';
import { FamilyMjMain } from '../FamilyMjMain';
import { ContestData } from './ContestData';
import { FamilyMjTreasureFight } from './FamilyMjTreasureFight';
import { FamilyMjWarSituationPanel } from './FamilyMjWarSituationPanel';
import { FamliyMjRoadChosesDialog } from './FamliyMjRoadChosesDialog';
import { MjFightDetail } from './MjFightDetail';

// Eager loading runs each matched module before the test starts, so whatever these modules
// register on load is in place by log-in.
import.meta.glob(
  [
    '../../**/*Handler.ts',
    '../../main/MainPanel.ts',
    '../../city/**/*.ts',
    '!../../**/*.test.ts',
    '!../../**/{server,art,ways}.ts',
  ],
  { eager: true },
);

const board = FamilyMjTreasureFight.instance;

vi.setConfig({ testTimeout: 120_000 });

test('the player draws his team up, takes a way, and sees his guild fight there until all is decided', async () => {
  await logIn('treasure hunter');
  await open(FamilyPanel.instance, () => FamilyPanel.instance.show());
  await open(FamilyMjMain.instance, () => FamilyPanel.instance.showmj());
  pass(500);
  await open(FamliyMjRoadChosesDialog.instance, () => tap('btnContest'));
  tap('btnLeft');
  await settle();
  expect(ContestData.ourTeamStatus).toBe(1);
  pass(500);
  await open(ZZTeamShapePanel.instance, () => tap('btnMyTeam'));
  pass(2000);
  tap('btnSave');
  await wait(() => board.inStage());

  await wait(() => ContestData.isMatching, 5000);
  await wait(() => ContestData.isFighting);
  await wait(() => board.ui.leftHero1.body !== '');
  await wait(() => ContestData.isOver, 2000);
  // A way's result stays -1 until its last duel is decided, so no -1 may remain here.
  expect(ContestData.ourUnion.result).not.toContain(-1);

  await open(FamilyMjWarSituationPanel.instance, () => tap('btn_Imformation'));
  pass(500);
  await open(MjFightDetail.instance, () => tap('btn_zhankuang'));
  pass(500);
  find('btnVideo').click();
  await wait(() => BattleEndPanel.instance.inStage(), 2000);
  BattleEndPanel.instance.onClose();
  await wait(() => FamilyMjWarSituationPanel.instance.inStage());
  expect(board.inStage()).toBe(true);
});
