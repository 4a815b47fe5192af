/*
 * Tests the container that shows events as tabs, and the pages inside it. Two plain pages are
 * entered for three panel numbers, and before each test the container is opened with one event for
 * each number. Server messages, taps and passing time then drive it, while `sent` and the
 * container's index show what it did. Container and pages are shared by all tests, so their state
 * carries over from one to the next; two tests ask the server in a test world instead.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { runOf } from '../../../server/calendar';
import { open, pass, receive, sent, settle, tap } from '../../../test/harness';
import { enter } from '../../../test/world';
import { clock, view } from '../../engine';
import { CenterBroadcast, PanelManager } from '../../ui';
import { YunyingData } from '../main/YunyingData';
import { YunyingLogic } from '../main/YunyingLogic';
import { AbsActiviytPanel } from './AbsActiviytPanel';
import './EventHandler';
import { EventPage, enterPage } from './EventPage';

const container = AbsActiviytPanel.instance;

/** Any scene will do. */
class Page extends EventPage {
  uiClass = view('gallery/TasksGallery');
}
const first = new Page();
/**
 * This page serves two panel numbers, so two tabs of the container lead to the same instance.
 */
const second = new Page();
let told: [page: string, value: number][] = [];
for (const [name, page, numbers] of [
  ['first', first, [9_001]],
  ['second', second, [9_002, 9_003]],
] as const)
  enterPage(page, [...numbers], {
    // This message carries a panel number in the tests, while the one below comes without.
    GC_ABS_ACT_DIAMOND_BOX_QUERY: ({ diaLeftTime }) => told.push([name, diaLeftTime]),
    GC_ABS_ACT_CAISHEN_TASK_UPDATE: ({ xianghuo }) => told.push([name, xianghuo]),
  });

const event = (id: number, panelID: number, more = {}) => ({
  id,
  panelID,
  name: `活动${id}`,
  leftTime: 100,
  endTime: 100,
  ...more,
});
/**
 * Their positions 0, 1 and 2 are the values that the tests expect of `curIndex`.
 */
const list = [event(11, 9_001), event(12, 9_002), event(13, 9_003)];
/**
 * Empties the sent messages as it reads them, and keeps only the name and the event id.
 */
const asked = () => sent().map(([name, { absActID }]) => [name, absActID]);

beforeEach(async () => {
  await open(container, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 9_000, list }));
  await settle();
});

test('the first page is told what it shows, and its details are asked for', () => {
  const { actID, mainPanelID, panelID, data } = first;
  expect([first.inStage(), actID, mainPanelID, panelID, data?.id]).toEqual([true, 11, 9_000, 9_001, 11]);
  // Nothing has emptied the messages since the container was opened, so this also proves that the
  // details are asked for only once.
  expect(asked()).toEqual([['CG_ABS_ACT_DETAIL_QUERY', 11]]);
});

test('a page leads to another one, whose time has gone on', async () => {
  sent();
  pass(10_000);
  // Panels 9002 and 9003 share a page, and the tab expected is the first one of that page: event
  // 12 at index 1.
  container.goToShop(9_003);
  // No event in the list has this number, so the choice must stay as it is.
  container.goToShop(9_009);
  await settle();
  expect([first.inStage(), second.inStage(), container.curIndex]).toEqual([false, true, 1]);
  // Of the 100 seconds told at the start, 10 have passed before the page is shown.
  expect(second.leftTimeValue).toBeLessThanOrEqual(90);
  expect(asked()).toEqual([['CG_ABS_ACT_DETAIL_QUERY', 12]]);
});

test('an event that is told anew has all the time that it says', async () => {
  pass(10_000);
  // The update starts the event's time again at 100 seconds, though the list was told 10 seconds
  // earlier.
  receive('GC_YUNYING_GROUP_UPDATE', { panelID: 110, data: event(12, 9_002) });
  container.goToShop(9_002);
  await settle();
  expect(second.leftTimeValue).toBeGreaterThan(98);
});

test('the chosen page stays when the list comes anew, until the player closes it', async () => {
  container.goToShop(9_002);
  sent();
  receive('GC_YUNYING_GROUP_LIST', { panelID: 9_000, list });
  // The tab stays, but the details are asked for again, since the new list may mean new contents.
  expect([container.curIndex, asked()]).toEqual([1, [['CG_ABS_ACT_DETAIL_QUERY', 12]]]);
  // Event 12 is missing from this list, so the container falls back to the first tab.
  receive('GC_YUNYING_GROUP_LIST', { panelID: 9_000, list: [list[0]] });
  expect(container.curIndex).toBe(0);
  container.goToShop(9_001);
  tap('btnClose');
  expect([container.inStage(), first.inStage()]).toEqual([false, false]);
});

test('a page on which something runs stays until that has ended', async () => {
  let isRunning = true;
  // The replaced method stays on the shared page after this test. It reads `isRunning`, which ends
  // as false, so later tests can leave the page again.
  first.getRun = () => isRunning;
  container.goToShop(9_002);
  await settle();
  // The selection in the tab list must not move either, or it would point at a page that is not
  // shown.
  expect([container.curIndex, first.inStage(), container.ui.list.selectedIndex]).toEqual([0, true, 0]);
  isRunning = false;
  container.goToShop(9_002);
  await settle();
  expect([container.curIndex, first.inStage()]).toEqual([1, false]);
});

test('of an answer that several pages take, each gets its own, and all get one without a number', () => {
  container.goToShop(9_002);
  // Drops what earlier tests have collected, because the handlers write to the same list
  // throughout.
  told = [];
  receive('GC_ABS_ACT_DIAMOND_BOX_QUERY', { panelID: 9_002, diaLeftTime: 7 });
  // No page is entered for this number, so nobody is told.
  receive('GC_ABS_ACT_DIAMOND_BOX_QUERY', { panelID: 9_004, diaLeftTime: 8 });
  // The same page shows this one in another tab.
  receive('GC_ABS_ACT_DIAMOND_BOX_QUERY', { panelID: 9_003, diaLeftTime: 9 });
  // Without a panel number there is nothing to choose by, so both pages get it, even the one not
  // shown.
  receive('GC_ABS_ACT_CAISHEN_TASK_UPDATE', { xianghuo: 9 });
  expect(told).toEqual([
    ['second', 7],
    ['first', 9],
    ['second', 9],
  ]);
});

test('another group begins at its first page, below its own picture', async () => {
  // A later tab is chosen first, since otherwise the index 0 below would prove nothing. Event 12
  // is in the new group too, and still the first page is shown.
  container.goToShop(9_002);
  receive('GC_YUNYING_GROUP_LIST', { panelID: 410, list: [event(531, 9_001), event(12, 9_002)] });
  expect([container.curIndex, container.ui.imgHeader.skin]).toEqual([0, 'res/image/com/welfare/huodong_shangbg.png']);
});

test('dots belong to the last event of their page', () => {
  // Events 11 and 14 now share panel 9001, and the dot goes to the later one, at index 3.
  receive('GC_YUNYING_GROUP_LIST', { panelID: 9_000, list: [...list, event(14, 9_001)] });
  receive('GC_ABS_ACT_UINON_ZHULI_BUY', { panelID: 9_001, isRed: 1 });
  expect(container.list.map(({ red }) => red)).toEqual([0, 0, 0, 1]);
});

test('a link to a page that was never seen leads to the timed events', () => {
  // The number has a page but is in no list received so far, so the group to ask for is not known.
  enterPage(new Page(), [9_009], {});
  sent();
  PanelManager.open(9_009);
  expect(sent()).toEqual([['CG_YUNYING_GROUP_LIST', { panelID: 110 }]]);
});

test('a link opens the event of its number, also when the page has shown another one before', async () => {
  // The page shows event 12 first, so that opening panel 9003 has to switch the same page to event
  // 13.
  container.goToShop(9_002);
  await settle();
  PanelManager.open(9_003);
  receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list });
  await settle();
  expect([second.actID, container.curIndex]).toEqual([13, 2]);
});

test('an event that ends closes the screen, but not at once when the player comes again', async () => {
  class Short extends EventPage<number> {
    uiClass = view('gallery/TasksGallery');
    protected override render(left: number): void {
      if (left === 0) this.over();
    }
  }
  const page = new Short();
  enterPage(page, [9_010], {});
  const show = () => open(page, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 9_000, list: [event(15, 9_010)] }));
  await show();
  // The page stays hidden until it has been told something to draw.
  expect(page.ui.visible).toBe(false);
  page.tell(0);
  expect(container.inStage()).toBe(false);
  // On the second visit the page must wait for fresh news instead of closing because of the 0 it
  // was told last time.
  await show();
  expect(container.inStage()).toBe(true);
});

test('a page shows what a claim has brought, but not what was taken between two visits', async () => {
  // Replaces the real display, so that only the number of calls counts.
  const gain = vi.spyOn(CenterBroadcast, 'showItem').mockReturnValue();
  class Gift extends EventPage<number> {
    uiClass = view('gallery/TasksGallery');
    protected override claims(state: number) {
      return [{ id: 1, state, items: [] }];
    }
  }
  const page = new Gift();
  enterPage(page, [9_011], {});
  const visit = () => open(page, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 9_000, list: [event(16, 9_011)] }));
  await visit();
  // Only the step from 1 to 2 is a claim that brings something; the first news and the way back to
  // 1 show nothing, hence 0, 1, 1.
  const shown = [1, 2, 1].map(state => {
    page.tell(state);
    return gain.mock.calls.length;
  });
  container.close();
  await visit();
  // The state was 1 before the page closed and is 2 now, but the change fell between two visits,
  // so the count stays at 1.
  page.tell(2);
  expect([...shown, gain.mock.calls.length]).toEqual([0, 1, 1, 1]);
});

test('an icon whose number no screen has leads here, where a group without events says so', async () => {
  sent();
  YunyingLogic.open(new YunyingData(4_300, 1));
  expect(sent()).toEqual([['CG_YUNYING_GROUP_LIST', { panelID: 4_300 }]]);
  // Before the answer has come, nothing may claim that the group is empty.
  expect(container.ui.boxNone.visible).toBe(false);
  receive('GC_YUNYING_GROUP_LIST', { panelID: 4_300, list: [] });
  expect(container.ui.boxNone.visible).toBe(true);
});

test('groups with a screen of their own do not come here', () => {
  // Panel 9001 has a page of its own, so as a group it is not the container's, which keeps its
  // three events.
  receive('GC_YUNYING_GROUP_LIST', { panelID: 9_001, list: [list[2]] });
  expect(container.list).toHaveLength(3);
});

test('whoever has kept the tabs open, and chooses an event that is over, is told which there are now', async () => {
  vi.stubEnv('EVENTS', '');
  const { ask, session } = await enter('latecomer');
  // Takes the first of these events that is not running, so the test does not depend on which of
  // them has its turn.
  const over = [166_001, 401_001, 3086_001].find(id => !runOf(session, id).isOn)!;
  const { panelID, list } = (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: over })).GC_YUNYING_GROUP_LIST;
  expect([panelID, list.length > 0, list.some(({ id }) => id === over)]).toEqual([110, true, false]);
  vi.unstubAllEnvs();
});

test('whoever has a page open at midnight is told of the new day', () => {
  sent();
  // One whole day in milliseconds, which is certain to cross midnight whatever the hour.
  clock.advance(86_400_000);
  // Gives the timers a moment to notice the new day.
  pass(2000);
  // Other messages may go out at midnight as well; only the query for the shown event matters, and
  // it must come once.
  expect(asked().filter(([name]) => name === 'CG_ABS_ACT_DETAIL_QUERY')).toEqual([['CG_ABS_ACT_DETAIL_QUERY', 11]]);
});
