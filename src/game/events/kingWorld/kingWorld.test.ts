/*
 * Tests winning the general, on the page with made-up messages and on the server with a real
 * session. Both hold to the same rule: the tasks' prizes come first, then the hero, under number
 * 4.
 */
import { expect, test, vi } from 'vitest';
import { countOf } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { open, pass, receive, sent, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { CenterBroadcast, PanelManager } from '../../../ui';
import '../EventHandler';
import { KingWorldPanel } from './KingWorldPanel';

const panel = KingWorldPanel.instance;
const HERO = 305011;

test('the general is claimed after all tasks, and comes no more when the time is over', async () => {
  const toast = vi.spyOn(CenterBroadcast, 'show');
  await open(panel, () => {
    PanelManager.open(103);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 103, list: [{ id: 9, panelID: 103 }] });
    // One task is taken and one merely ready, so the count stands at one of two and the hero can't
    // be asked for yet.
    const list = [2, 1].map((state, i) => ({ id: i + 1, state, desc: '任务', maxCnt: 1 }));
    receive('GC_PRESENT_KING_WORLD_QUERY', { leftTime: 60, list, finalReward: [{ id: HERO }] });
  });
  pass(500);
  const { btnGet, txtCount, redGet } = panel.ui;
  sent();
  tap(btnGet);
  expect([toast.mock.lastCall, sent(), txtCount.text, redGet.visible]).toEqual([['进度不足'], [], '(1/2)', false]);
  receive('GC_PRESENT_KING_WORLD_GET', { id: 2 });
  expect([txtCount.text, redGet.visible]).toEqual(['(2/2)', true]);
  tap(btnGet);
  // The hero keeps number 4 even though there are only two tasks here.
  expect(sent()).toEqual([['CG_ABS_ACT_GET', { id: 9, index: 4, subIndex: 0, cnt: 0 }]]);
  receive('GC_PRESENT_KING_WORLD_QUERY', { leftTime: 60, finalReward: [{ id: HERO }], finalState: 2 });
  expect([btnGet.disabled, redGet.visible]).toEqual([true, false]);
  // Another screen has covered it for a while.
  panel.directClose();
  panel.open();
  // A page that comes back asks for its state again rather than relying on the old answer.
  expect(sent()).toEqual([['CG_ABS_ACT_DETAIL_QUERY', { absActID: 9 }]]);
  // One second more than the 60 the server gave, so the countdown has run out and closed the
  // panel.
  pass(61_000);
  expect(panel.inStage()).toBe(false);
});

test('the server gives him once, for all tasks', async () => {
  const { ask, session } = await enter('seeker');
  const take = async (...ids: number[]) => {
    for (const index of ids) await ask('CG_ABS_ACT_GET', { id: 103_001, index });
    return countOf(session, HERO);
  };
  for (const deed of ['stage', 'recruit', 'heroLevel']) did(session, deed, 100);
  const before = countOf(session, HERO);
  // With task 3 unclaimed, number 4 gives nothing. Once it is claimed, the first request for 4
  // brings 50 pieces and the repeated one none.
  expect([await take(1, 2, 4), await take(3, 4, 4)]).toEqual([before, before + 50]);
});
