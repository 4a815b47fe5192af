/*
 * Plays three arenas by tapping through their panels, from the choice of an enemy to the return to
 * the arena. Each test opens the panels in the order in which they lead to one another, then
 * leaves the rest to `fightOn`. That helper moves time on in steps, looks which panel is on stage
 * and taps the button that leads further. The number of bouts it counted is compared at the end.
 */
import { expect, test, vi } from 'vitest';
import { logIn, open, pass, settle, tap } from '../../../test/harness';
import { LoadingPanel, type Panel } from '../../ui';
import '../battle/BattlePanel';
import { BattleRt } from '../battle/BattleRt';
import { BattleBoxRewardDialog } from '../battle/result/BattleBoxRewardDialog';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { ChooseEnemyPanel } from './local/ChooseEnemyPanel';
import { QunYingJJPanel } from './local/QunYingJJPanel';
import { JunZhuEnemyPanel } from './lord/JunZhuEnemyPanel';
import { JunZhuJJPanel } from './lord/JunZhuJJPanel';
import { JingjiTeamPanel } from './team/JingjiTeamPanel';
import { JJTeamChallengePanel } from './team/JJTeamChallengePanel';
import '../../../test/wholeGame';

const editor = ZZTeamShapePanel.instance;

/** Skips each bout, and opens a box when there are some, until the arena is back. Returns the number of bouts. */
async function fightOn(arena: Panel): Promise<number> {
  const boxes = BattleBoxRewardDialog.instance;
  let bouts = 0;
  // The arena may still be on stage when the loop starts, so its presence counts as a return only
  // after one turn has seen it gone. The update also runs after a `continue`, so no turn is
  // missed.
  for (let hasLeft = false; !hasLeft || !arena.inStage(); hasLeft ||= !arena.inStage()) {
    pass(500);
    await settle();
    if (LoadingPanel.instance.inStage()) continue;
    if (boxes.inStage()) {
      tap('box1');
      pass(1500);
      boxes.close();
    } else if (BattleEndPanel.instance.inStage()) {
      pass(600);
      // The boxes may have come up during these 600 ms. They are then dealt with first, in the
      // next turn, and the result panel is closed after them.
      if (boxes.inStage()) continue;
      tap('btnOK');
      // It stays while the boxes are still loaded.
      if (!BattleEndPanel.instance.inStage()) bouts++;
    } else if (BattleRt.instance.inStage()) tap('btnExit');
  }
  return bouts;
}

vi.setConfig({ testTimeout: 300_000 });
vi.setSystemTime(900_000 * 2_000_000);

test('a fight leads from the arena through the editor and the battle back to the arena', async () => {
  await logIn('gladiator');
  const arena = QunYingJJPanel.instance;
  await open(arena);
  await open(ChooseEnemyPanel.instance, () => tap('btnChallenge'));
  await settle();
  pass(800);
  await open(editor, () => tap('btnFight'));
  pass(2000);
  tap('btnChallange');
  expect([await fightOn(arena), arena.inStage()]).toEqual([1, true]);
});

test('so do three bouts among lords, and among teams', async () => {
  await logIn('marquis');
  const lords = JunZhuJJPanel.instance;
  await open(lords, () => lords.show());
  await open(JunZhuEnemyPanel.instance, () => tap('btnChallenge'));
  await settle();
  pass(800);
  await open(editor, () => tap('btnFight'));
  pass(2000);
  tap('btnNextTeam');
  pass(500);
  tap('btnNextTeam');
  pass(500);
  tap('btnChallange');
  expect([await fightOn(lords), lords.inStage()]).toEqual([3, true]);

  const teams = JingjiTeamPanel.instance;
  await open(teams, () => teams.show(2));
  await open(JJTeamChallengePanel.instance, () => tap('btnTeamHall'));
  await settle();
  pass(800);
  // No editor comes in between here, unlike in the two fights above: this tap already starts the
  // match.
  tap('btnFight');
  await settle();
  expect([await fightOn(teams), teams.inStage()]).toEqual([3, true]);
});
