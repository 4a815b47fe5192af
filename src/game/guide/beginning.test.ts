/*
 * Checks the guided start of the game in two ways: by reading the server's own step data, and by
 * playing from login with the harness. The played part works in rounds: time passes, the task text
 * is read, and `play` makes at most one tap, chosen from what is on the stage at that moment.
 */
import { expect, test } from 'vitest';
import { tours, tutorials, wayTo } from '../../../server/world';
import { find, logIn, pass, press, settle, tap } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Hero } from '../../core';
import type { Sprite } from '../../engine';
import { Panel, PanelManager } from '../../ui';
import { MainPanel } from '../main/MainPanel';
import { screenOf } from './Conditions';
import { GuidePanel } from './GuidePanel';

// Runs the matching modules for their effects before the tests, so that screens not imported here
// can be looked up too.
import.meta.glob(['../**/*.ts', '!**/*.test.ts', '!**/{server,art,ways}.ts'], { eager: true });

const main = MainPanel.instance;
const overlay = GuidePanel.instance;

/** What the story's own screens ask the player to press. */
const answers: Record<string, string> = {
  ChangeName1st: 'btnSure',
  RewardCommonPanel: 'btnGuide',
};

/** Does what the hand says, or else goes to the task box; a dialog in the way is left by a tap beside it. */
function play(): void {
  const shown = Panel.all.filter(panel => panel.inStage()).map(panel => panel.constructor.name);
  const answer = shown.find(name => answers[name]);
  // The overlay goes first, since a control that it lights sits inside it and away from its own
  // screen.
  if (overlay.inStage()) {
    const lit = overlay.ui.boxContent.children.find(({ name }) => name) as Sprite | undefined;
    if (overlay.ui.boxNo.visible || overlay.isWaitStep) return;
    if (lit) tap(lit);
    else press(360, 600);
  } else if (shown.includes('ClickGuidePanel')) press(360, 20);
  else if (answer) tap(find(answers[answer]));
  else if (shown.includes('BuildInfoPanel')) tap('btnBack');
  else if (main.inStage()) tap(main.ui.boxTaskGuide);
}

test('all tasks and achievements lead to a screen, and hands point only into such as there are', async () => {
  const { session } = await enter('someone');
  const deeds = session.features.flatMap(({ deeds = {} }) => Object.entries(deeds));
  expect(deeds.filter(([, [, screen]]) => !PanelManager.getPanel(screen))).toEqual([]);
  const steps = [
    ...Object.values(tutorials).flatMap(({ steps }) => steps),
    ...Object.values(tours).flatMap(({ road }) => road),
    ...session.features.flatMap(({ path = [] }) => path.flatMap(([, deed, times]) => wayTo(deed, times, 0))),
  ];
  const screens = steps.flatMap(({ behavior, conditions }) => {
    // For example `["showHand",[53,"btnBag"]]` gives the action showHand and the screen 53.
    const [action, [screen]] = JSON.parse(behavior);
    const waited = JSON.parse(conditions).flatMap(([, ids]: [string, (string | number)[]]) => ids);
    // With other actions the first argument need not be a screen, so such a step adds just what
    // its conditions name.
    return /^show(Hand|ListItem)$/.test(action) ? [screen, ...waited] : waited;
  });
  expect(screens.filter(screen => !screenOf(screen))).toEqual([]);
});

test('tap by tap a new player comes from the burning village to his own city', async () => {
  await logIn('new lord');
  const tasks: string[] = [];
  for (let taps = 0; taps < 400 && !tasks.at(-1)?.startsWith('主公升至'); taps++) {
    // Five short passes make half a second; settling after each lets what has loaded set timers
    // that the next pass runs.
    for (let i = 0; i < 5; i++) {
      pass(100);
      await settle();
    }
    const task = main.ui?.txtTaskInfo.text as string;
    // A text is noted when it differs from the last one, so repeats in a row count once.
    if (task && task !== tasks.at(-1)) tasks.push(task);
    try {
      play();
    } catch {
      // Something is still on its way in or out.
    }
  }
  expect(tasks).toEqual([
    '报上名来',
    '击退堵路的山贼',
    '广纳流民，人口达到15',
    '建造打谷场，囤积粮草',
    '点开建筑增派工人，让5人上工',
    '建造草堂，开疆拓土',
    '建造樵棚，采伐木材',
    '主公升至2级',
  ]);
  expect(Hero.roleBase.name).not.toBe('新主公');
});
