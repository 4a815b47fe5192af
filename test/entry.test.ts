import { expect, test } from 'vitest';
import { Global } from '../src/core';
import { features } from '../src/game/features';
import { MenuPanel } from '../src/game/main/MenuPanel';
import { LoadingPanel, LoadPanel, Panel, PanelDefine, PanelLogic, PanelManager } from '../src/ui';
import { find, logIn, mute, pass, press, settle, tap } from './harness';

import.meta.glob(['../src/{game,minigames/inspection}/**/*.ts', '!**/*.test.ts', '!**/{server,art,ways}.ts'], { eager: true });

/** In ms: longer than any wait for an answer. */
const PATIENCE = 12_000;
const { PANEL_ID_53, PANEL_ID_319, PANEL_ID_8007, PANEL_ID_8046 } = PanelDefine;
/** The city itself, two ways to its map, and somebody who must be fought. */
const lasting: number[] = [PANEL_ID_53, PANEL_ID_8007, PANEL_ID_8046, PANEL_ID_319];
/** One number for each screen. */
const doors = new Map(
  Object.values(PanelDefine).flatMap(number => {
    const panel = lasting.includes(number) ? undefined : PanelManager.getPanel(number);
    return panel ? [[panel, number] as const] : [];
  }),
);

const isCovered = () => LoadPanel.instance.onStage || LoadingPanel.instance.inStage() || Global.maskLayer.children.length > 0;

async function home(): Promise<void> {
  PanelLogic.clear();
  for (const panel of Panel.all) panel.directClose();
  features.MainPanel!.open();
  await settle();
}

/** By a button, or by a tap beside a dialog. */
function leave(): void {
  for (const name of ['btnClose', 'btnBack', 'btnReturn', 'btnCity'])
    try {
      tap(find(name));
      return;
    } catch {
      // It isn't there, or lies under something else.
    }
  press(360, 5);
}

test.each([
  ['answers', 500],
  ['never answers', PATIENCE],
])('whatever a number opens after the login can be left when the server %s', { timeout: 300_000 }, async (_, wait) => {
  await logIn();
  const stuck: number[] = [];
  for (const [panel, number] of doors) {
    await home();
    mute(wait === PATIENCE);
    PanelManager.open(number);
    await settle();
    pass(wait);
    await settle();
    const stays = isCovered();
    for (let taps = 0; taps < 4 && panel.inStage(); taps++) {
      leave();
      pass(500);
      await settle();
    }
    mute(false);
    if (stays || panel.inStage()) stuck.push(number);
  }
  expect(stuck).toEqual([]);
});

test('a late answer leaves the player on the screen that he has gone on to', { timeout: 300_000 }, async () => {
  await logIn();
  const returned: number[] = [];
  for (const [panel, number] of doors) {
    // Its files are there, as at any later time.
    PanelManager.open(number);
    await settle();
    // A second question so soon would be taken for a double tap.
    pass(4000);
    await home();
    PanelManager.open(number);
    if (panel.inStage()) continue;
    tap(MenuPanel.instance.ui.btnUp);
    await settle();
    if (panel.inStage()) returned.push(number);
  }
  expect(returned).toEqual([]);
});
