/*
 * Opens and closes the club panel twice against a fake mini_sdk and checks that a single app
 * button is made, then shown and hidden again.
 */
import { expect, test, vi } from 'vitest';
import { logIn, open, pass } from '../../../../test/harness';
import { GameClubPanel } from './GameClubPanel';

test("the app's own button lies over ours, and is made once", async () => {
  await logIn();
  const button = { show: vi.fn(), hide: vi.fn() };
  const createGameClubButton = vi.fn((_: { style: { left: number; width: number } }) => button);
  globalThis.mini_sdk = { createGameClubButton } as never;
  const { instance: panel } = GameClubPanel;
  for (let i = 0; i < 2; i++) {
    await open(panel);
    // The panel covers its button 200 ms after it is shown, so 300 is enough.
    pass(300);
    panel.close();
  }
  const { width } = panel.ui.btnClub;
  expect(createGameClubButton.mock.calls).toMatchObject([[{ style: { left: 360 - width / 2, width } }]]);
  expect([button.show.mock.calls.length, button.hide.mock.calls.length >= 2]).toEqual([2, true]);
});
