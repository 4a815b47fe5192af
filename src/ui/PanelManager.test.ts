/*
 * Checks how ids lead to screens, what keeps a screen shut, and which building a hand points at.
 * The screens have a mocked `open`, so nothing is loaded. Registered ids and `features` are shared
 * by the whole file: a test that sets a feature has to reset it, or the later ones meet it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pass, texts } from '../../test/harness';
import { ConfigManager, features, Global, Hero, ProductId } from '../core';
import { Sprite, view } from '../engine';
import { Building, BuildingArmy } from '../net';
import { Panel, PanelDefine, PanelManager } from '.';

class Screen extends Panel {
  uiClass = view('fcm/FcmPanel');
  /**
   * `openAnew` ends up here as well, since a view that was never built is not on the stage.
   */
  override open = vi.fn();
}
class Asking extends Screen {
  show = vi.fn();
}

const toasts = () => texts(Global.broadcastLayer);
// Lets toasts run out: the tests compare the complete list of texts, so one left over would fail
// the next.
afterEach(() => pass(2000));

test('a screen opens by its id with what it is handed, in its own way if it has one', () => {
  const plain = new Screen();
  const asking = new Asking();
  const container = new Asking();
  const own = vi.fn();
  PanelManager.register([39, 54], plain);
  PanelManager.register([7], asking);
  PanelManager.register([9], asking, own);
  PanelManager.register([PanelDefine.PANEL_ID_3760], container);
  PanelManager.open(54);
  PanelManager.open(7, [3, '甲']);
  PanelManager.open(9, [5]);
  PanelManager.open(7, null, 3760);
  // Only 3760 is known as a container. With 999 nothing opens, not even screen 7 by itself.
  PanelManager.open(7, null, 999);
  expect([plain.open.mock.calls.length, asking.show.mock.calls, own.mock.calls]).toEqual([1, [[3, '甲']], [[5]]]);
  expect([container.show.mock.calls, PanelManager.getPanel(39)]).toEqual([[[3760, 7]], plain]);
  expect(toasts()).toEqual([]);
  PanelManager.open(8012);
  expect(toasts()).toEqual(['功能尚未开放，敬请期待']);
});

test('a closed feature keeps its screen shut', () => {
  const isOpen = vi.fn(() => false);
  features.RoleSystemData = { isOpen, isRed: () => false } as never;
  const screen = new Screen();
  PanelManager.register([24, 25], screen);
  PanelManager.open(24);
  PanelManager.open(25);
  expect([isOpen.mock.calls, screen.open.mock.calls.length]).toEqual([[[202, true, false]], 1]);
  expect([PanelManager.goTo(24), PanelManager.goTo(25), screen.open.mock.calls.length]).toEqual([false, true, 2]);
  features.RoleSystemData = undefined;
});

test('the month cards wait for the third day of the server', () => {
  const midnight = new Date(Global.now).setHours(0, 0, 0, 0);
  // The server opened at 15:00 two days ago. Its first day counts from midnight, so adding two
  // days gives exactly `midnight`; the check wants more than that, and passes 1 ms later.
  Hero.serverOpenTime = midnight / 1000 - 2 * 86400 + 3600 * 15;
  Global.now = midnight;
  // The entries are evaluated in order: the toast is read after 87 has been refused and before 86
  // is tried.
  expect([PanelManager.checkOpenServerTime(87), toasts(), PanelManager.checkOpenServerTime(86)]).toEqual([
    false,
    ['该功能开服第3天开启'],
    true,
  ]);
  Global.now = midnight + 1;
  expect(PanelManager.checkOpenServerTime(88)).toBe(true);
});

const { RENKOU, SHIWU } = ProductId;
const building = (id: number, lv: number, product: number, lock = 0) => Object.assign(new Building(), { id, lv, product, lock });
const records = [
  building(1, 4, SHIWU),
  building(2, 3, RENKOU, 1),
  building(3, 2, SHIWU),
  building(4, 2, SHIWU),
  building(5, 5, RENKOU),
  Object.assign(new BuildingArmy(), { id: 14, lock: 1 }),
  Object.assign(new BuildingArmy(), { id: 15, lock: 0 }),
];

const show = vi.fn();
beforeEach(() => {
  show.mockClear();
  // `build0` is a place without a record, so `build1` to `build7` match the records in order.
  const buildList = [null, ...records].map((_, i) => Object.assign(new Sprite(), { name: `build${i}` }));
  features.BuildMapPanel = {
    buildList,
    getBuilding: (place: Sprite) => records[buildList.indexOf(place) - 1] ?? null,
    moveMapToTarget: () => {},
  } as never;
  features.ClickGuidePanel = { show } as never;
  ConfigManager.buildList = records.map(({ id }) => [{ id }, { type: id === 2 || id === 5 ? 2 : 1 }]);
});

// `build3` and `build4` both have level 2; the sort is stable, so the first on the map wins. For
// 1000 the choice is random, but `build5` is the only house that is not locked, which makes the
// result certain.
test.each<[string, () => void, string | undefined]>([
  ['the lowest building without people', () => PanelManager.openLowerBuild(), 'build3'],
  ['the lowest house, locked ones too', () => PanelManager.openLowerPeoPleBuild(), 'build2'],
  ['the first open barracks', () => PanelManager.openLowerArmyBuild(), 'build7'],
  ['a building by its id', () => PanelManager.openBuildById(4), 'build4'],
  ['any open house', () => PanelManager.openBuildById(1000), 'build5'],
  ['no building', () => PanelManager.openBuildById(28), undefined],
])('a hand points at %s', (_, jump, target) => {
  jump();
  // The hand appears 300 ms after the jump.
  pass(320);
  expect(show.mock.calls).toEqual(target ? [[[{ targetName: target, paneId: 8007 }]]] : []);
});
