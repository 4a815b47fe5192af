/*
 * Collects the screen numbers that the server's lists and feature tables name, then opens each one
 * in the client and expects a panel on the stage. The numbers come from a session of the server's
 * world, while the opening happens in a client that is logged in separately. Failures are
 * gathered, so one run names all the closed doors.
 */
import { expect, test, vi } from 'vitest';
import { places } from '../server/world/places';
import { CenterBroadcast, Panel, PanelLogic, PanelManager } from '../src/ui';
import { logIn, pass, settle } from './harness';
import { enter } from './world';

// Eager loading runs the modules of all features, which is how their screens get registered.
import.meta.glob(['../src/{game,minigames}/**/*.ts', '!**/*.test.ts', '!**/{server,art,ways}.ts'], { eager: true });

/** The screens to which the tables of all features lead. Without a number there is no button. */
async function named(): Promise<Set<number>> {
  const { ask, session } = await enter('someone');
  const { list, copyList } = (await ask('CG_JJC_ACT_LIST')).GC_JJC_ACT_LIST;
  const growing = (await ask('CG_SYSORDER_LIST_QUERY')).GC_SYSORDER_LIST_QUERY.list;
  const tasks = session.features.flatMap(({ deeds = {} }) => Object.values(deeds).map(([, screen]) => screen));
  const compared = session.features.flatMap(({ compared = {} }) => Object.values(compared).map(({ screen }) => screen));
  const listed = [...list, ...copyList, ...growing].map(({ panelID }) => panelID);
  const all = [...tasks, ...compared, ...listed, ...places.map(([panel]) => panel)];
  // The set opens a number once, however many tables name it.
  return new Set(all.filter(number => number > 0));
}

test('whatever leads the player to a screen by its number opens one', { timeout: 300_000 }, async () => {
  const numbers = await named();
  await logIn();
  const closed: number[] = [];
  // The spy only counts; the notice itself still runs.
  const denied = vi.spyOn(CenterBroadcast, 'notYet');
  for (const number of numbers) {
    PanelLogic.clear();
    // A panel left from the number before would make this one seem to open.
    for (const panel of Panel.all) panel.directClose();
    pass(1000);
    await settle();
    // As a way to an item does.
    PanelManager.open(number, [0]);
    await settle();
    // Either sign is enough: the notice that something isn't open yet, or an empty stage.
    if (denied.mock.calls.length > 0 || !Panel.all.some(panel => panel.inStage())) closed.push(number);
    denied.mockClear();
  }
  expect(closed).toEqual([]);
});
