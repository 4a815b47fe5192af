/*
 * Plays through the client against the test harness to check that an answer arriving late does not
 * pull the player back to a screen already left. Both tests visit a screen once, wait, ask for it
 * again, and leave at once before `settle` lets the pending answer arrive. The handler imports are
 * there for their side effects, since nothing from them is named here.
 */
import { expect, test } from 'vitest';
import { logIn, open, pass, settle, tap } from '../../../test/harness';
import { CommonHelpPanel, PanelManager, UIManager } from '../../ui';
import { QunYingJJPanel } from '../arena/local/QunYingJJPanel';
import '../battle/CombatHandler';
import '../city/BusinessHandler';
import '../city/SceneHandler';
import '../drill/DrillHandler';
import '../events/EventHandler';
import '../forge/HechengHandler';
import '../hero/HeroHandler';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import '../role/RoleHandler';
import '../roleSystem/RoleSystemHandler';
import '../settings/SettingHandler';
import '../summon/thousand/qianchouPanel';
import { MainPanel } from './MainPanel';
import { MenuPanel } from './MenuPanel';
import { UpPlayListPanel } from './UpPlayListPanel';

test('a late answer leaves the player on the screen that he has gone on to', async () => {
  await logIn('general');
  await open(UpPlayListPanel.instance);
  // The heroes, the forge, the fifteen passes and the thousand draws.
  for (const id of [1, 9, 86, 276]) {
    const screen = PanelManager.getPanel(id)!;
    // The first visit runs to the end, so the later request differs from it only in being
    // abandoned halfway.
    await open(screen, () => PanelManager.open(id));
    UIManager.enterCity();
    await open(MainPanel.instance);
    pass(1000);
    PanelManager.open(id);
    tap(MenuPanel.instance.ui.btnUp);
    await settle();
    // The id stands on both sides so that a failure names the screen that came back.
    expect([id, screen.inStage(), UpPlayListPanel.instance.inStage()]).toEqual([id, false, true]);
  }
});

test.each([
  ['btnHelp', CommonHelpPanel.instance],
  ['btnDefence', ZZTeamShapePanel.instance],
] as const)('what %s has asked for does not follow the player out of the arena', async (button, dialog) => {
  await logIn('general');
  await open(MainPanel.instance);
  await open(QunYingJJPanel.instance);
  await open(dialog, () => tap(button));
  dialog.close();
  pass(1000);
  // Asks a second time and closes the arena in the same breath, with no `settle` between, so the
  // answer finds the main screen in front.
  tap(button);
  tap('btnClose');
  await settle();
  expect([MainPanel.instance.inStage(), dialog.inStage()]).toEqual([true, false]);
});
