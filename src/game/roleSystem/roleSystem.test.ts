/*
 * Checks how reports about features change `RoleSystemData`, and what follows from them on the
 * screen: toasts, red dots, the gatherer in the city, and announcements with a pointer to the
 * entrance. Messages go through the registered handler, so handler, data and panels are tested
 * together. The data is static and lasts from one test to the next.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { find, isSeen, open, pass, receive, settle, tap, texts } from '../../../test/harness';
import { GameEvent, GameEventManager, Global, Hero } from '../../core';
import { PanelManager } from '../../ui';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { features } from '../features';
import { ClickGuidePanel } from '../guide/ClickGuidePanel';
import { MainPanel } from '../main/MainPanel';
import './RoleSystemHandler';
import { RoleSystemData } from './RoleSystemData';
import { SystemOpenPanel } from './SystemOpenPanel';

const toasts = () => texts(Global.broadcastLayer);

beforeEach(() => {
  pass(2000);
  // Overwrites these four ids only; what other tests have reported stays in the map. 302 is open,
  // the rest are closed for different reasons.
  receive('GC_ROLESYSTEM_QUERY', {
    list: [
      { id: 302, isOpen: 1 },
      { id: 303, lv: 30 },
      { id: 304, lv: 30, openSvrDay: 3 },
      { id: 312, lv: 30 },
    ],
    openDay: 9,
  });
});

// The level is told before the day: 304 names level 30 at level 20, and the day only at 35. 303 at
// level 35 has neither reason left and stays silent, 312 is silent by exception, and the unknown
// 999 gets the general words.
test.each([
  [302, 20, true, []],
  [303, 20, false, ['30级解锁']],
  [303, 35, false, []],
  [304, 35, false, ['开服3天后开放']],
  [304, 20, false, ['30级解锁']],
  [312, 20, false, []],
  [999, 20, false, ['功能尚未开放，敬请期待']],
])('feature %i at level %i', (id, lv, open, told) => {
  Hero.roleBase = { ...Hero.roleBase, lv };
  expect([RoleSystemData.isOpen(id), toasts()]).toEqual([open, told]);
});

test('a change of one feature leaves the others, and tells the red dots and the first-charge offer', () => {
  const heard = vi.fn();
  const showFirstCharge = vi.spyOn(MainPanel.instance, 'showFirstCharge').mockReturnValue();
  GameEventManager.on(GameEvent.REFRESH_RED, null, heard);
  receive('GC_ROLESYSTEM_QUERY', {
    list: [{ id: 10029, isOpen: 1, dot: 1 }],
    unlock: 1,
    role: [{ lv: 41, name: '主公' }],
    openDay: 10,
  });
  // 302 was not in the second list and is still open, since a list is merged and does not replace
  // the map.
  expect([RoleSystemData.isOpen(302), RoleSystemData.isRed(10029), Hero.roleBase.lv, Hero.serverOpenDay]).toEqual([
    true,
    true,
    41,
    10,
  ]);
  // The listener was added after the setup message, so it hears one refresh. Feature 10029 stands
  // for the second first-charge offer.
  expect([heard.mock.calls.length, showFirstCharge.mock.calls]).toEqual([1, [[2]]]);
});

test('the gatherer comes to the city with his feature', async () => {
  const city = BuildMapPanel.instance;
  await open(city, () => city.show());
  expect(isSeen(city.ui.imgCaijizhe)).toBe(false);
  receive('GC_ROLESYSTEM_QUERY', { list: [{ id: 320, isOpen: 1 }] });
  expect(isSeen(city.ui.imgCaijizhe)).toBe(true);
});

test('each feature that opens is announced once the player is in his city, and its entrance shown', async () => {
  const notice = SystemOpenPanel.instance;
  // Nothing is queued yet, so opening must do nothing.
  notice.open();
  await settle();
  expect(notice.inStage()).toBe(false);
  const opens = (...ids: number[]) => receive('GC_ROLESYSTEM_QUERY', { list: ids.map(id => ({ id, isOpen: 1 })), unlock: 1 });
  // What has long been open is told along.
  receive('GC_ROLESYSTEM_QUERY', { list: [{ id: 208, isOpen: 1 }] });
  // 201 counts as new by being first but has no icon, 202 is announced with icon 6, and 208 is
  // left out because it was open before.
  opens(201, 202, 208);
  opens(10006);
  pass(2000);
  await settle();
  // Time alone does not bring the notice up; the main panel has to be open as well.
  expect(notice.inStage()).toBe(false);
  await open(notice, async () => {
    await open(MainPanel.instance);
    pass(2300);
  });
  expect(texts(notice.ui)).toContain('联盟');
  // Meant for the city still.
  tap(notice.ui.box);
  // A tap right after the opening is ignored; a second later the same tap closes the notice.
  expect(notice.inStage()).toBe(true);
  pass(1000);
  tap(notice.ui.box);
  await settle();
  // The real button has been moved into the guide panel, which is how the entrance is pointed out.
  expect([notice.inStage(), find('btnFamily').parent]).toEqual([false, ClickGuidePanel.instance.ui.boxContent]);
  // The second announcement, icon 2 for 10006, comes only when the guide is closed and some time
  // has passed.
  await open(notice, () => {
    ClickGuidePanel.instance.close();
    pass(2300);
  });
  expect(texts(notice.ui)).toContain('竞技场');
});

test('screens are kept shut with their features, without the advice on how to get there', () => {
  const Show = vi.fn();
  features.PlayRecommendDialog = { Show } as never;
  Hero.roleBase = { ...Hero.roleBase, lv: 20 };
  PanelManager.open(12);
  // Opening a screen tells the reason but does not call the advice, unlike `isOpen` below with its
  // default arguments.
  expect([toasts(), Show.mock.calls]).toEqual([['30级解锁'], []]);
  RoleSystemData.isOpen(303);
  expect(Show).toHaveBeenCalledWith(303);
});
