/*
 * Plays the city map through its real panel: messages from the server go in through `receive`,
 * taps and drags through the harness, and the tests check what is drawn and what was sent back.
 * One map instance serves the whole run, so a test that changes shared things such as `features`,
 * spies or the stage size has to put them back. Time moves through `pass`, which is why many steps
 * depend on how many milliseconds went by before them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { isSeen, open, pass, receive, sent, tap, texts } from '../../../../test/harness';
import { GameEvent, GameEventManager, Global, Hero } from '../../../core';
import { type Picture, pointer, type Skeleton, type Sprite, stage } from '../../../engine';
import { PanelManager } from '../../../ui';
import { features } from '../../features';
import '../BusinessHandler';
import { MapManager } from '../MapManager';
import { BuildMapPanel } from './BuildMapPanel';

const map = BuildMapPanel.instance;
const toasts = () => texts(Global.broadcastLayer);
const place = (id: number) => map.getBuildById(id)!;
/**
 * Jumps without a ride, then lets 20 ms pass so that the map can settle before something there is
 * tapped or looked at.
 */
const goTo = (id: number) => {
  map.moveMapToTarget(place(id), 0);
  pass(20);
};
const signs = (id: number) => map.ui.boxSigns.childNamed(`build${id}Signs`)!;
/**
 * A building is spread over two parents, its place and its signs in `boxSigns`, so a name is
 * looked for in the first and then in the second.
 */
const part = (id: number, name: string) => (place(id).childNamed(name) ?? signs(id).childNamed(name)) as Sprite;
const lookOf = (id: number) => (part(id, 'bg').childAt(0) as Skeleton).url;

Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4 };

const building = (id: number, more = {}) => ({
  id,
  name: `楼${id}`,
  lv: 20,
  body: `20${id}`,
  worth: 10,
  speed: 3,
  product: 900,
  ...more,
});
/**
 * Building 6 is locked at the start, and 8 and 15 are missing, so that later messages can unlock
 * the one and bring the others.
 */
const city = {
  buildingList: [building(1), building(3), building(6, { lock: 1 }), building(13, { product: 913, speed: 0 })],
  army: [{ id: 14, name: '枪兵营', body: '214' }],
  collect: [24, 26].map(id => ({ id, name: '麦田', speed: 5 })),
  wonder: [{ id: 19, name: '宗庙' }],
};

beforeEach(async () => {
  receive('GC_BUSINESS_EPOCH_QUERY', { curEpoch: 4, zone: 4000 });
  // Sent before every test, so that the buildings begin with these records whatever the last test
  // made of them.
  receive('GC_BUSINESS_QUERY', city);
  // Sent before there is a map.
  if (!map.initFlag) receive('GC_BUSINESS_BUILDING_CANUP', { list: [{ id: 3, canUp: 6 }] });
  await open(map, () => map.show());
  pass(1000);
  // Throws away what opening the map has sent, so that a test finds only its own messages.
  sent();
  // All who are about may have to be drawn first.
}, 60_000);
afterEach(() => {
  features.BuildInfoPanel = undefined;
  receive('GC_BUSINESS_ONEKEY_REFRESH', {});
});

// The spy lets the call through. That is why the toast appears as well, saying that the feature is
// not open yet.
test('a tap opens the building, a drag that starts on it only moves the land', () => {
  const show = vi.spyOn(PanelManager, 'open');
  tap(part(1, 'boxEvent'));
  expect(show.mock.lastCall).toEqual([8004, [1]]);
  expect(toasts()).toEqual(['功能尚未开放，敬请期待']);

  const { x, y } = part(1, 'boxEvent').boundsIn(stage);
  const before = map.ui.panelMap.hScrollBar!.value;
  pointer.down(x + 90, y + 60);
  // Six moves in steps of 12 take the pointer 60 to the left. The scroll bar has to gain more than
  // 40, which leaves room for a part of the way that does not scroll.
  for (let way = 0; way <= 60; way += 12) {
    pointer.move(x + 90 - way, y + 60);
    pass(16);
  }
  pointer.up(x + 30, y + 60);
  pointer.leave();
  expect(show).toHaveBeenCalledOnce();
  expect(map.ui.panelMap.hScrollBar!.value).toBeGreaterThan(before + 40);
  show.mockRestore();
});

// Covers a changed record, a renamed one and two that the city did not have before, 8 and 15. No
// time passes before the look is read, so it has to change within the message.
test('a refresh applies every record of its lists, and a building looks as its record says at once', () => {
  receive('GC_BUSINESS_BUILDING_REFRESH', {
    buildingList: [building(1, { lv: 50, body: '301' }), building(3, { name: '太仓' }), building(8)],
    army: [{ id: 15, name: '弓兵营', body: '215' }],
  });
  expect(lookOf(1)).toBe('res/spine/buildBody/301.sk');
  expect([3, 8, 15].map(id => texts(signs(id)).includes(id === 3 ? '太仓' : id === 8 ? '楼8' : '弓兵营'))).toEqual([
    true,
    true,
    true,
  ]);
});

test('the scaffolding of a new building comes down once, and it takes no taps meanwhile', () => {
  const show = vi.spyOn(PanelManager, 'open');
  goTo(6);
  expect(isSeen(part(6, 'bg'))).toBe(false);
  receive('GC_BUSINESS_BUILDING_REFRESH', { buildingList: [building(6)] });
  tap(part(6, 'boxEvent'));
  expect([show.mock.calls, isSeen(part(6, 'bg'))]).toEqual([[], false]);
  pass(1300);
  expect(isSeen(part(6, 'bg'))).toBe(true);
  // The same record again must not bring the scaffolding back: the tap right after it has to open
  // the building, and it is the only one that does.
  receive('GC_BUSINESS_BUILDING_REFRESH', { buildingList: [building(6)] });
  tap(part(6, 'boxEvent'));
  expect(show).toHaveBeenCalledOnce();
  show.mockRestore();
});

test('what a building offers is not lost when it was told before the map was there', () => {
  expect((part(3, 'imgQuickTag') as Picture).skin).toBe('res/image/com/buildMap/btn_quick6.png');
});

// Both rows send `canUp` 3. With the card the sign shows 3 and two taps send a single order;
// without it the sign falls back to 1 and a tap orders nothing.
test.each([
  [true, 3, [['CG_BUSINESS_OP', { id: 1, op: 3, param: '1' }]]],
  [false, 1, []],
])('raising in one go, with the card %s, shows tag %i, and follows the card', (hasCard, tag, asked) => {
  features.BuildInfoPanel = { getQuickUpStatu: () => hasCard } as typeof features.BuildInfoPanel;
  receive('GC_BUSINESS_BUILDING_CANUP', {
    list: [
      { id: 1, canUp: 3 },
      { id: 29, canUp: 1 },
    ],
  });
  const sign = part(1, 'imgQuickTag') as Picture;
  expect(sign.skin).toBe(`res/image/com/buildMap/btn_quick${tag}.png`);
  for (let i = 0; i < 2; i++) tap(sign);
  expect(sent()).toEqual(asked);
  features.BuildInfoPanel = { getQuickUpStatu: () => true } as typeof features.BuildInfoPanel;
  // The sign is not drawn anew because the card changed; this event makes it look again, and both
  // rows end with tag 3.
  GameEventManager.event(GameEvent.BUILD_QUICK_UP);
  expect(sign.skin).toBe('res/image/com/buildMap/btn_quick3.png');
});

test('goods are gathered by hand, at all places with the skill for it, and claimed from the gatherer', () => {
  const gains = () => [24, 26].map(id => texts(place(id)).filter(text => text === '+5').length);
  goTo(24);
  tap(part(24, 'boxEvent'));
  expect([sent(), gains()]).toEqual([[['CG_BUSINESS_OP', { id: 24, op: 4, param: '' }]], [1, 0]]);
  // Gives the first "+5" time to rise and go, or place 24 would count two of them after the next
  // tap.
  pass(1000);
  receive('GC_BUSINESS_ONEKEY_REFRESH', { oneKey: 1, collectCnt: 8 });
  tap(part(24, 'boxEvent'));
  // With `oneKey` one tap makes both places show their gain, yet still only one message is sent.
  expect([sent().length, gains()]).toEqual([1, [1, 1]]);
  expect(texts(map.ui.imgCaijizhe)).toContain('8');
  // The second of two taps neither claims again nor opens his dialog.
  tap(map.ui.ani);
  // This answer has no `collectCnt`, so there is nothing left to claim when the second tap comes.
  receive('GC_BUSINESS_ONEKEY_REFRESH', { oneKey: 1 });
  tap(map.ui.ani);
  expect([sent(), toasts()]).toEqual([[['CG_BUSINESS_OP', { id: 24, op: 8, param: '' }]], []]);
});

test('the land opens with the rank; the first ranks live in a fenced village, in a tent', () => {
  const width = (zone: number, curEpoch = 4) => {
    receive('GC_BUSINESS_EPOCH_QUERY', { curEpoch, zone });
    return map.ui.boxMap.width;
  };
  const tent = () => (part(13, 'bg') as Picture).skin;
  expect([width(1500), width(5000)]).toEqual([1080, 2880]);
  expect([map.ui.boxZhaLan.visible, tent()]).toEqual([false, '']);
  width(1000, 2);
  expect([map.ui.boxZhaLan.visible, tent()]).toEqual([true, 'res/image/com/buildMap/zhangpeng.png']);
  width(1700, 3);
  expect([map.ui.boxZhaLan.visible, tent()]).toEqual([false, '']);
});

// The list is complete only with `isEnd`: after the first message no slot is shown, after the
// second the visitors of both are. Visitor 2 has 2 seconds in `param`, apart from the 60 of his
// record. One is taken off when he is placed and one by the first tick, so 1100 ms are enough to
// finish his task.
test('visitors come in several messages, bring what they were sent for, and go', () => {
  const npc = (id: number, more = {}) => ({ id, body: 'merchant', leftTime: 60, ...more });
  const slots = () => map.ui.boxNPC.children.map((slot, i) => (slot.visible ? i + 1 : 0)).filter(Boolean);
  map.ui.panelMap.scrollTo(0);
  receive('GC_BUSINESS_PATROL_REFRESH', { list: [npc(1), npc(2, { status: 1, param: '{"leftTime":2,"needTime":9}' })] });
  expect(slots()).toEqual([]);
  receive('GC_BUSINESS_PATROL_REFRESH', { isEnd: 1, list: [npc(5)] });
  expect(slots()).toEqual([1, 2, 5]);
  tap(map.ui.boxNPC.childAt(1)!);
  expect(sent()).toEqual([]);
  pass(1100);
  for (let i = 0; i < 2; i++) tap(map.ui.boxNPC.childAt(1)!);
  expect(sent()).toEqual([['CG_BUSINESS_PATROL_OP', { id: 2, op: 2, param: '' }]]);
  // A `leftTime` of 0 means that he has gone, and only his slot is emptied.
  map.updateNpc({ ...npc(5), leftTime: 0 } as never);
  expect(slots()).toEqual([1, 2]);
});

test('the house that burns in the story is there to be tapped', () => {
  const show = vi.fn();
  features.DefetInfoPanel = { show } as never;
  // The burning house reacts only while the guide has something in its list; what stands in it
  // does not matter here.
  features.SystemGuideManager = { list: [1] } as never;
  map.ui.panelMap.scrollTo(0);
  map.showDefet();
  tap(map.ui.boxDefet);
  map.hideDefet();
  expect([show.mock.calls.length, map.ui.boxDefet.visible]).toEqual([1, false]);
  features.SystemGuideManager = undefined;
});

test('the opponent whom the story calls waits, whatever the gatherer has to tell', () => {
  map.setNpcVisible(1, 105002, true);
  // Comes after the opponent was called, so the test would fail if news of gathered goods hid his
  // box.
  receive('GC_BUSINESS_ONEKEY_REFRESH', { collectCnt: 3 });
  expect(map.ui.boxNpc1.visible).toBe(true);
  map.setNpcVisible(1, 0, false);
  expect(map.ui.boxNpc1.visible).toBe(false);
});

test('on a tour of inspection buildings show their names and take no taps; a coach brings what was found', () => {
  const show = vi.spyOn(PanelManager, 'open');
  const tour = { ui: { visible: true }, inStage: () => true, open() {} };
  const reward = { show: vi.fn() };
  Object.assign(features, { InspectionPanel: tour, InspectionRewardPanel: reward });
  map.showXunShi(true);
  // The offer arrives during the tour and must stay hidden. After the tour the sign is there
  // without another message, so the offer has to be remembered.
  receive('GC_BUSINESS_BUILDING_CANUP', { list: [{ id: 1, canUp: 1 }] });
  tap(part(1, 'boxEvent'));
  expect([isSeen(part(1, 'imgName')), isSeen(part(1, 'imgQuickTag')), show.mock.calls]).toEqual([true, false, []]);

  map.playXunShiAni(3);
  expect(tour.ui.visible).toBe(false);
  pass(2000);
  expect([tour.ui.visible, reward.show.mock.calls.length]).toEqual([true, 1]);

  map.showXunShi(false);
  goTo(1);
  expect(isSeen(part(1, 'imgQuickTag'))).toBe(true);
  tap(part(1, 'boxEvent'));
  expect(show).toHaveBeenCalledOnce();
  show.mockRestore();
  features.InspectionPanel = features.InspectionRewardPanel = undefined;
});

test('a city that was loaded too late, when the main screen had gone again, stays hidden', () => {
  // The main screen counts as open but is not on the stage, which is the state this test needs.
  features.MainPanel = { isOpen: true, inStage: () => false, setGuideUI() {} } as unknown as typeof features.MainPanel;
  map.directClose();
  map.show();
  expect(isSeen(map.ui.boxMap)).toBe(false);
  // The map is shared, so it is made visible again for the tests that follow.
  map.ui.visible = true;
  features.MainPanel = undefined;
});

test('hidden behind another screen the city rests, and is as it was when it comes back', () => {
  const { boxMap, panelMap } = map.ui;
  goTo(19);
  const at = panelMap.hScrollBar!.value;
  map.ui.visible = false;
  pass(100);
  expect(boxMap.onStage).toBe(false);
  map.ui.visible = true;
  // Place 19 lies far to the right. Asking for more than 1000 makes sure that a scroll position
  // was really kept and not just a zero compared with a zero.
  expect([boxMap.onStage, panelMap.hScrollBar!.value, at > 1000]).toEqual([true, at, true]);
});

test('a resize while the camera moves ends with the layers in place', () => {
  const { mapLayer, unitLayer } = Global;
  MapManager.onResize();
  const rest = mapLayer.y;
  MapManager.changeCameraState(true, 500);
  pass(100);
  // Starts 100 ms into the first move, which would end 400 ms later. The camera must still count
  // as moving 950 ms after this call, so the end of the first move may not finish the second.
  MapManager.changeCameraState(true, 1000);
  stage.layout(720, 1400, 1);
  pass(950);
  // The stage has grown from 1280 to 1400, but the layers wait for the camera. Once the 1000 ms
  // are over both stand 120 lower.
  expect([MapManager.isCamera, mapLayer.y]).toEqual([true, rest]);
  pass(100);
  expect([MapManager.isCamera, mapLayer.y, unitLayer.y]).toEqual([false, rest + 120, rest + 120]);
  stage.layout(720, 1280, 1);
});

// Barracks 14 is locked in both rows. If 15 stands it is chosen, although it comes second; if both
// are locked the first of them, 14, is shown.
test.each([
  ['that stand', 0, 15],
  ['that can be built', 1, 14],
])('who is to recruit soldiers is shown the first barracks %s', (_, lock, shown) => {
  const army = [14, 15].map(id => ({ id, name: '营', body: `2${id}`, lock: id === 14 ? 1 : lock }));
  receive('GC_BUSINESS_QUERY', { ...city, army });
  const show = vi.spyOn(PanelManager, 'openBuildById').mockReturnValue();
  PanelManager.open(8046);
  expect(show.mock.calls).toEqual([[shown]]);
  show.mockRestore();
});
