/*
 * Plays the main screen, the menu at its foot and the panels around them through the test harness:
 * `receive` delivers a server message, `tap` and `press` act as the player, `pass` moves the time
 * on and `settle` lets pending work finish. The checks look at texts, at visibility and at the
 * messages that went out. The panels and `YunyingLogic` are single instances shared by the tests,
 * so what one test adds or replaces it has to take back. The last test asks the server side itself
 * instead.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Feature } from '../../../server';
import { open, pass, press, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { GameEvent, GameEventManager, Global, Hero, ProductId, RoleAttr } from '../../core';
import { type Point, pointer, stage } from '../../engine';
import { CommonGetPanel, Panel, PanelManager } from '../../ui';
import '../city/BusinessHandler';
import { MapManager } from '../city/MapManager';
import '../city/SceneHandler';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { features } from '../features';
import '../role/RoleHandler';
import '../roleSystem/RoleSystemHandler';
import { HeroHeadPanel } from './HeroHeadPanel';
import { MainLevelInfoPanel } from './MainLevelInfoPanel';
import { MainPanel } from './MainPanel';
import { MenuPanel } from './MenuPanel';
import { RoleLvupPanel } from './RoleLvupPanel';
import './TaskHandler';
import { TaskItemPanel } from './TaskItemPanel';
import { UpPlayListPanel } from './UpPlayListPanel';
import './YunyingHandler';
import { YunyingIcon } from './YunyingIcon';
import { YunyingLogic } from './YunyingLogic';

const main = MainPanel.instance;
const menu = MenuPanel.instance;
/**
 * `sent` hands out the messages since its last call and forgets them, so a second call right after
 * sees nothing of the first.
 */
const names = () => sent().map(([name]) => name);
const toasts = () => texts(Global.broadcastLayer);

// Level 20 is what the dialog later turns into the goal of level 21.
Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4, sex: 1, head: 1, headFrame: 1 };
MapManager.isInCity = true;
// The host's page tells it before any screen is there.
main.showH5Download(3);

beforeEach(async () => {
  // Opens the features that the tests walk through and leaves 202 closed until level 30, so that
  // there is a lock to run into.
  const opened = [101, 102, 103, 201, 203, 205, 307, 10033].map(id => ({ id, isOpen: 1 }));
  receive('GC_ROLESYSTEM_QUERY', { list: [...opened, { id: 202, lv: 30 }] });
  await open(main);
  await settle();
  // Lets the delays and locks of the opening, and of the test before, run out. What was sent
  // meanwhile is then dropped, so that each test counts its own messages alone.
  pass(5000);
  sent();
});
// Runs after a failed test too, so a tutorial that was faked in one cannot hold up the next.
afterEach(() => {
  features.SystemGuideManager = undefined;
});

test('the download that the host offered before the first showing leads to its screen', () => {
  const show = vi.fn();
  features.H5DownloadPanel = { show };
  tap(main.ui.btnH5Download);
  // The 3 was handed over while the screen had not been opened yet, so it must have been kept
  // until the button was there.
  expect(show).toHaveBeenCalledWith(3);
  features.H5DownloadPanel = undefined;
});

const task = { taskId: 3, type: 1001, desc: '建造粮仓', nowCnt: 1, maxCnt: 2 };

test('the main task is shown, a tap counts once, and its end is told where its box is out of view', async () => {
  receive('GC_MAINTASK_QUERY', { task });
  expect(texts(main.ui.boxTaskGuide)).toEqual(expect.arrayContaining(['建造粮仓', '1/2']));
  // No time passes between the two taps, so the second falls into the lock of the first and sends
  // nothing.
  tap(main.ui.boxTaskGuide);
  tap(main.ui.boxTaskGuide);
  expect(names()).toEqual(['CG_MAINTASK_GET']);
  // With the same `skip` the type decides: 1006 stays in view, 1001 is hidden.
  receive('GC_MAINTASK_QUERY', { task: { ...task, skip: 1, type: 1006 } });
  expect(main.ui.boxTaskGuide.visible).toBe(true);
  receive('GC_MAINTASK_QUERY', { task: { ...task, skip: 1, type: 1001 } });
  expect(main.ui.boxTaskGuide.visible).toBe(false);

  const notice = TaskItemPanel.instance;
  // The main screen is still open here, so its own box shows the end of the task and the notice
  // stays away. Once the growth list has taken its place, the notice is due.
  receive('GC_MAINTASK_QUERY', { task: { ...task, state: 1 } });
  pass(600);
  await settle();
  expect(notice.inStage()).toBe(false);
  await open(UpPlayListPanel.instance);
  // One kind is told by the campaign itself; and the end of a battle is not told at its beginning.
  for (const [type, isFighting, isTold] of [
    [1055, false, false],
    [1001, true, false],
    [1001, false, true],
  ] as const) {
    features.BattleManager = { isFighting, state: 0, STATE_STOP: 0, dispose() {}, enterCity() {} } as never;
    receive('GC_MAINTASK_QUERY', { task: { ...task, type, state: 1 } });
    pass(600);
    await settle();
    expect(notice.inStage()).toBe(isTold);
  }
  features.BattleManager = undefined;
  pass(400);
  sent();
  // One tap does three things: it claims the reward, closes the notice and leads back to the main
  // screen.
  tap(notice.ui.boxTaskGuide);
  expect([names()[0], notice.inStage(), main.inStage()]).toEqual(['CG_MAINTASK_GET', false, true]);
});

test('a task that is done is claimed once, also when the answer is late', () => {
  receive('GC_MAINTASK_QUERY', { task: { ...task, state: 1 } });
  // The taps are 400 ms apart and no answer arrives between them. The claim therefore has to stay
  // locked until the server's next message, not just for a moment.
  for (let i = 0; i < 2; i++) {
    tap(main.ui.boxTaskGuide);
    pass(400);
  }
  expect(names()).toEqual(['CG_MAINTASK_GET']);
});

test('a tap beside the notice of a task that is done counts where it was', async () => {
  await open(UpPlayListPanel.instance);
  await open(TaskItemPanel.instance, () => {
    receive('GC_MAINTASK_QUERY', { task: { ...task, state: 1 } });
    pass(600);
  });
  // The place is taken from the city tab and pressed by coordinates, as the notice lies over the
  // screen and should let the press through. The result shows both effects: the notice is gone and
  // the tab has opened the main screen.
  const { x, y, width, height } = menu.ui.btnCity.boundsIn(stage);
  press(x + width / 2, y + height / 2);
  await settle();
  expect([TaskItemPanel.instance.inStage(), main.inStage()]).toEqual([false, true]);
});

test('without tutorials a tap on an open task shows where it is to be done', async () => {
  const map = BuildMapPanel.instance;
  const move = vi.spyOn(map, 'moveMapToTarget');
  // The behaviour is JSON in a string. Of `[2,3]` the second number is the building, hence
  // `getBuildById(3)` below.
  receive('GC_MAINTASK_QUERY', { task: { ...task, guideList: [{ behavior: '["showBuild",[2,3]]' }] } });
  tap(main.ui.boxTaskGuide);
  pass(400);
  expect(move).toHaveBeenCalledWith(map.getBuildById(3));
});

// The full bar is 133 wide: 30 of 60 gives 66.5, and 30 of 20 stops at 133. Without any room the
// bar counts as full, and nothing is divided by zero: with 0 people it is empty, with 5 it is
// filled.
test.each([
  [0, 0, 0, true],
  [5, 0, 133, true],
  [30, 60, 66.5, false],
  [30, 20, 133, true],
])('%i people where %i find room fill %f of the bar', (people, room, width, isFull) => {
  // The names are turned into the numeric keys of the message through `RoleAttr`.
  const attrs = { POP: people, POPMAX: room } as const;
  receive('GC_ROLE_ATTR', { attrs: Object.entries(attrs).map(([name, value]) => ({ key: (RoleAttr as any)[name], value })) });
  expect([main.ui.people.width, main.ui.peopleFull.visible]).toEqual([width, isFull]);
});

test('the tasks can be entered while the daily or the weekly ones are open', () => {
  // Feature 101 has a dot but is closed, 107 has one and is open: the open one is enough to unlock
  // the button and light it. With 107 closed as well, its dot must no longer show.
  receive('GC_ROLESYSTEM_QUERY', {
    list: [
      { id: 101, lv: 30, dot: 1 },
      { id: 107, isOpen: 1, dot: 1 },
    ],
  });
  expect([main.ui.redChengJiu.visible, main.ui.lockChengJiu.visible]).toEqual([true, false]);
  receive('GC_ROLESYSTEM_QUERY', { list: [{ id: 107, lv: 30, dot: 1 }] });
  expect([main.ui.redChengJiu.visible, main.ui.lockChengJiu.visible]).toEqual([false, true]);
});

test('the ring around the rank leaves room for its name, and follows the server', () => {
  // 290 degrees are the whole filling, which leaves 70 for the name. 5000 gives half of that, 145,
  // and 15000 goes no further than 290.
  for (const [curProgress, end] of [
    [5000, 145],
    [15000, 290],
  ]) {
    receive('GC_BUSINESS_EPOCH_QUERY', { curEpoch: 4, curProgress, zone: 4000, billboardDot: 1 });
    // The picture of the ring is complete, so how much of it is seen can be read from the arc in
    // its mask.
    expect(main.ui.imgPromotionBar.mask!.drawing.commands[0]).toMatchObject({ startAngle: 0, endAngle: end });
  }
  expect([main.ui.txtName.text, main.ui.imgPromotionRed.visible]).toEqual(['八品 县尉', true]);
});

test('the next reward for staying counts down', () => {
  // Three seconds are left, so after 3000 ms the countdown must give way to the text that it can
  // be claimed, with no new message from the server.
  const online = { item: { id: 102, icon: 102, cnt: 50 }, allItem: [{ status: 2 }], leftTime: 3 };
  receive('GC_ONLINE_REWARD_DATA', online);
  const { onlineIconBox, txtTime, onlineRed } = main.ui;
  expect([onlineIconBox.visible, txtTime.text]).toEqual([true, '00:00:03']);
  pass(3000);
  expect([txtTime.text, onlineRed.visible]).toEqual(['可领取', true]);
  receive('GC_ONLINE_REWARD_DATA', { ...online, isAllGet: 1 });
  expect(onlineIconBox.visible).toBe(false);
});

test('the stocks look in for a second after the last gathering', () => {
  main.showCaijiBox();
  // The second call comes at 900 ms and starts the second anew. At 1850 ms the box is still there,
  // 950 after that call; at 2150 ms, 1250 after it, it is gone.
  pass(900);
  main.showCaijiBox();
  pass(950);
  expect(main.ui.boxCaiji.visible).toBe(true);
  pass(300);
  expect(main.ui.boxCaiji.visible).toBe(false);
});

test('the first-charge offer waits for the end of a tutorial', () => {
  // Replaced by an empty function, so that the offer is recorded without a panel really opening.
  const offered = vi.spyOn(PanelManager, 'open').mockReturnValue();
  features.SystemGuideManager = { list: [1] } as never;
  main.showFirstCharge(2);
  expect(offered).not.toHaveBeenCalled();
  features.SystemGuideManager = undefined;
  // The end of the tutorial alone is not relied on: the screen is closed and opened again, and the
  // offer follows within three seconds. It is panel 50 with the 2 from the first call, so that
  // number was kept.
  main.close();
  main.open();
  pass(3000);
  expect(offered.mock.calls).toEqual([[50, [2]]]);
  offered.mockRestore();
});

test('of icons that lead to one screen the first counts; an end is asked about once', () => {
  const LEFT = YunyingLogic.POS_LEFT;
  const RIGHT = YunyingLogic.POS_RIGHT;
  // Added before the list arrives, so the server's own record for 145 is dropped in favour of this
  // one.
  YunyingLogic.addSpecialData(145, 7);
  receive('GC_YUNYING_LIST', {
    list: [
      { id: 1, panelID: 45, pos: RIGHT, sortID: 1 },
      { id: 2, panelID: 45, pos: RIGHT, sortID: 9 },
      { id: 3, panelID: 145, pos: LEFT },
      { id: 4, panelID: 6010 },
      { id: 5, panelID: 46, pos: 3 },
      { id: 6, panelID: 47, pos: LEFT, sortID: 5, leftTime: 90, red: 1 },
    ],
  });
  // Records 2 to 5 fall away: a second icon for 45, one for 145, which is taken, screen 6010 and a
  // `pos` of 3. The rest stand by `sortID`, 5 before 1, with the client's icon after them.
  expect(YunyingLogic.getDatas().map(({ panelID }) => panelID)).toEqual([47, 45, 145]);
  expect([texts(main.ui.boxYyIcons), main.ui.redLeft.visible]).toEqual([['1分30秒'], true]);
  // The 90 seconds are over by now. Drawing the icons again and waiting further must not lead to a
  // second question to the server.
  pass(91000);
  YunyingLogic.update();
  pass(2000);
  expect(names().filter(name => name === 'CG_YUNYING_UPDATE')).toHaveLength(1);
  // The id is known, so the icon gets its new time instead of a twin beside it.
  receive('GC_YUNYING_UPDATE', { data: { id: 6, panelID: 47, pos: LEFT, leftTime: 5 } });
  expect(texts(main.ui.boxYyIcons)).toEqual(['5秒']);
  receive('GC_YUNYING_DEL', { id: 6 });
  YunyingLogic.delSpecialData(145);
  expect(YunyingLogic.getDatas().map(({ id }) => id)).toEqual([1]);
});

test('of many events at the left three are seen, and a button shows the others', () => {
  // `sortID` falls from 8 to 4, so the icons stand in the order of their ids. The one red dot is
  // at the fifth, which is hidden at first.
  const list = [1, 2, 3, 4, 5].map(id => ({ id, panelID: 44 + id, pos: YunyingLogic.POS_LEFT, sortID: 9 - id, name: `事${id}` }));
  receive('GC_YUNYING_LIST', { list: list.map(event => ({ ...event, red: Number(event.id === 5) })) });
  const { boxYyIcons, txtMore, redMore } = main.ui;
  const first = ['事1', '事2', '事3'];
  // The button takes over the dot of a hidden icon. Once that icon is shown, the button gives the
  // dot up. Both lists are sorted, as the order of the children is not what is tested.
  expect([texts(boxYyIcons).sort(), redMore.visible]).toEqual([[...first, '更多'].sort(), true]);
  tap(txtMore);
  expect([texts(boxYyIcons).sort(), redMore.visible]).toEqual([[...first, '事4', '事5', '收起'].sort(), false]);
  for (const { id } of list) receive('GC_YUNYING_DEL', { id });
});

test('however many events there are at both sides, none lies on another or below the main task, and each is seen', () => {
  const { POS_LEFT, POS_RIGHT } = YunyingLogic;
  // The first 10 go to the right and the other 40 to the left.
  const list = Array.from({ length: 50 }, (_, i) => ({ id: i + 1, panelID: 9000 + i, pos: i < 10 ? POS_RIGHT : POS_LEFT }));
  receive('GC_YUNYING_LIST', { list });
  const { boxYyIcons, boxSubyy1, boxTaskGuide, btnMore, txtMore } = main.ui;
  const { WIDTH, HEIGHT } = YunyingIcon;
  // Two icons of the same size overlap when they are closer than a width across and closer than a
  // height down. Both must hold: neighbours in a row or a column meet one of the two.
  const isOn = (a: Point, b: Point) => Math.abs(a.x - b.x) < WIDTH && Math.abs(a.y - b.y) < HEIGHT;
  const seen = new Set<string>();
  // Clicks through the events until the button no longer offers more. The names are gathered in a
  // set, as an icon may be seen on several rounds; 40 events and the button make 41.
  do {
    btnMore.click();
    pass(300);
    const shown = boxYyIcons.children.filter(({ visible }) => visible);
    const [left, right] = [shown, boxSubyy1.children].map(icons => icons.map(icon => icon.toStage()));
    expect(left.filter(place => right.some(other => isOn(place, other)))).toEqual([]);
    // The lower edge of the lowest icon has to stay above the box of the main task.
    expect(Math.max(...left.map(({ y }) => y)) + HEIGHT).toBeLessThan(boxTaskGuide.toStage().y);
    for (const { name } of shown) seen.add(name);
  } while (txtMore.text === '更多');
  // The button as well.
  expect(seen.size).toBe(41);
  // One more click folds the icons up again, so that the next test finds the button as it was at
  // the start.
  btnMore.click();
  for (const { id } of list) receive('GC_YUNYING_DEL', { id });
});

/**
 * The index of the tab that is lit, or -1 when none is.
 */
const lit = () => menu.btnList.findIndex(button => button.childNamed('light')!.visible);

test('the menu leads to its screens and stays; a tab that is closed or has no screen yet changes nothing', async () => {
  expect(lit()).toBe(MenuPanel.HOME);
  // The closed tab answers with the level it needs and leaves the light where it was. `btnCopy`
  // has no screen behind it here, and its tap must not put out the light or close the main screen.
  tap(menu.ui.btnFamily);
  expect([toasts(), lit(), main.inStage()]).toEqual([['30级解锁'], MenuPanel.HOME, true]);
  expect(menu.ui.imgLMLock.visible).toBe(true);
  tap(menu.ui.btnCopy);
  expect([lit(), main.inStage()]).toEqual([MenuPanel.HOME, true]);

  tap(menu.ui.btnUp);
  await settle();
  expect([UpPlayListPanel.instance.inStage(), main.inStage(), menu.inStage(), lit()]).toEqual([true, false, true, MenuPanel.UP]);
  menu.onHomeClick();
  expect([UpPlayListPanel.instance.inStage(), main.inStage(), menu.inStage(), lit()]).toEqual([
    false,
    true,
    true,
    MenuPanel.HOME,
  ]);
});

test('a closed tab leaves the player on a screen that has none', async () => {
  // Borrows the layout of the growth list, as a panel needs some `uiClass` to be shown. It reports
  // itself with no tab number, so no tab is lit, and a refused tap must leave it so.
  class Shop extends Panel {
    uiClass = UpPlayListPanel.instance.uiClass;
    override onFirst() {
      this.setFull();
    }
    override onShow() {
      GameEventManager.event(GameEvent.OPEN_MENU, [this]);
    }
  }
  const shop = new Shop();
  await open(shop);
  await settle();
  tap(menu.ui.btnFamily);
  await settle();
  expect([toasts(), lit(), shop.inStage()]).toEqual([['30级解锁'], -1, true]);
});

test('screens light their tabs, and one that closes for a tab cannot choose another', async () => {
  // A screen with a tab of its own that calls for the home screen while it is being hidden. When
  // the tap on `btnUp` closes it, that call comes in the middle of the change and must be ignored:
  // the growth tab is lit and the main screen stays away.
  class Heroes extends Panel {
    uiClass = UpPlayListPanel.instance.uiClass;
    HERO = 1;
    override onFirst() {
      this.setFull();
    }
    override onShow() {
      GameEventManager.event(GameEvent.OPEN_MENU, [this, MenuPanel.HERO]);
    }
    override onHide() {
      menu.onHomeClick();
    }
  }
  const heroes = new Heroes();
  // The menu finds the screen of its tab through `features`, so the panel is entered there and
  // taken out at the end.
  features.HeroBagPanel = heroes as never;
  await open(heroes);
  await settle();
  expect([lit(), main.inStage()]).toEqual([MenuPanel.HERO, false]);
  tap(menu.ui.btnUp);
  await settle();
  expect([lit(), UpPlayListPanel.instance.inStage(), main.inStage()]).toEqual([MenuPanel.UP, true, false]);
  features.HeroBagPanel = undefined;
});

test('the growth list says why something is closed, and knows nothing of what the server leaves out', async () => {
  await open(UpPlayListPanel.instance);
  const { ui } = UpPlayListPanel.instance;
  // The first entry brings no level and is shown as barred by the campaign, the second names level
  // 30. The list has no entry for `imgZuoQi`, so a tap on it gives no message at all.
  receive('GC_SYSORDER_LIST_QUERY', {
    list: [
      { panelID: 314, roleSystemID: 202 },
      { panelID: 318, roleSystemID: 202, lv: 30 },
    ],
  });
  expect([ui.imgHongYan, ui.imgGongJi].flatMap(texts)).toEqual(['通关主线115关后解锁', '知己', '30级解锁', '功绩']);
  tap(ui.imgZuoQi);
  expect(toasts()).toEqual([]);
  tap(ui.imgHongYan);
  expect(toasts()).toEqual(['通关主线115关后解锁']);
  tap(ui.imgGongJi);
  // Looks for the text among several, because the message of the tap before may still be on the
  // screen.
  expect(toasts()).toContain('30级解锁');
  await settle();
  // What opens meanwhile is asked for once, even if the campaign still bars it.
  sent();
  // Feature 202 opens, so the list is asked for again. The answer still has the entry barred, and
  // that must not set off another question, or the two would go on in a circle.
  receive('GC_ROLESYSTEM_QUERY', { list: [{ id: 202, isOpen: 1 }] });
  receive('GC_SYSORDER_LIST_QUERY', { list: [{ panelID: 314, roleSystemID: 202 }] });
  expect(names()).toEqual(['CG_SYSORDER_LIST_QUERY']);
});

test('an event icon is opened by its tap also when the icons are drawn anew meanwhile', () => {
  const opened = vi.spyOn(YunyingLogic, 'open').mockImplementation(() => {});
  const list = [7, 8].map(id => ({ id, panelID: 40 + id, pos: YunyingLogic.POS_LEFT, icon: id }));
  receive('GC_YUNYING_LIST', { list });
  // The name is made of `icon` and the screen's number, 40 + 8.
  const icon = main.ui.boxYyIcons.children.find(({ name }) => name === 'icon48')!;
  const { x, y } = icon.toStage();
  // `toStage` counts from the stage, the pointer from the screen, so the offset `stage.y` is
  // added. The 40 leads from the corner into the icon.
  pointer.down(x + 40, y + 40 + stage.y);
  // Between press and release the first icon goes and the second is drawn again. The release at
  // the old place still has to open event 8, on which the finger went down.
  receive('GC_YUNYING_DEL', { id: 7 });
  receive('GC_YUNYING_UPDATE', { data: { ...list[1], red: 1 } });
  pointer.up(x + 40, y + 40 + stage.y);
  expect(opened.mock.calls.map(([{ id }]) => id)).toEqual([8]);
  opened.mockRestore();
  receive('GC_YUNYING_DEL', { id: 8 });
});

test('a new level is celebrated when the player is at nothing else, and several as one', async () => {
  const celebration = RoleLvupPanel.instance;
  await open(MainLevelInfoPanel.instance);
  // Level 19 goes from 18 to 19 and level 20 from 19 to 20. Shown as one, the old value is that of
  // the first and the new value that of the last: 18 and 20.
  for (const level of [19, 20]) receive('GC_LEVEL_UP', { data: { newLv: level, buildAttr: level - 1, nbuildAttr: level } });
  pass(2000);
  await settle();
  // An open dialog holds the celebration back, even after two seconds. It comes when the dialog is
  // closed.
  expect(celebration.inStage()).toBe(false);
  MainLevelInfoPanel.instance.close();
  await open(celebration, () => pass(1000));
  const { txtLv, txtOld0, txtNew0 } = celebration.ui;
  expect([txtLv.text, txtOld0.text, txtNew0.text]).toEqual(['20', '18', '20']);
  // Another message while the celebration is open changes the figures on it at once.
  receive('GC_LEVEL_UP', { data: { newLv: 20, buildAttr: 20, nbuildAttr: 21 } });
  expect(txtNew0.text).toBe('21');
  celebration.close();
});

test('a tap that the player was about to make when news came goes to what lay there, and the news stay until read', async () => {
  const celebration = RoleLvupPanel.instance;
  receive('GC_LEVEL_UP', { data: { newLv: 20 } });
  await open(celebration, () => pass(300));
  const { x, y, width, height } = main.ui.boxLevel.boundsIn(stage);
  // Only 300 ms after the celebration was due, a press is taken as meant for what lay there
  // before. It reaches the level box, whose dialog opens on top, while the celebration stays open
  // below.
  await open(MainLevelInfoPanel.instance, () => press(x + width / 2, y + height / 2));
  expect(celebration.inStage()).toBe(true);
  expect(Global.dialogLayer.inDrawOrder.at(-1)).toBe(MainLevelInfoPanel.instance.ui);
  // As a full screen does.
  celebration.directClose();
  MainLevelInfoPanel.instance.close();
  // Not in the moment in which the player is back.
  pass(1000);
  expect(celebration.inStage()).toBe(false);
  // After the return 1000 ms are too short, and the celebration comes within the next 1500. When
  // it has stood for a second, a tap closes it for good.
  await open(celebration, () => pass(1500));
  pass(1000);
  tap(celebration.ui.box);
  expect(celebration.inStage()).toBe(false);
});

test('people and land are asked for apart, each with its own figures', async () => {
  const dialog = MainLevelInfoPanel.instance;
  // `EXP` and `EXP_MAX` are the figures for the land, so 70 of 100 leaves 30 to get; of the people
  // 10 of 50 leaves 40.
  receive('GC_ROLE_ATTR', {
    attrs: [
      { key: RoleAttr.POP, value: 10 },
      { key: RoleAttr.POPMAX, value: 50 },
      { key: RoleAttr.EXP, value: 70 },
      { key: RoleAttr.EXP_MAX, value: 100 },
    ],
  });
  // Most of the people are at work.
  features.ProductManager = { getValueByIcon: () => 4, getSpeedByIcon: () => 0 } as never;
  await open(dialog, () => tap(main.ui.boxLevel));
  expect(texts(dialog.ui)).toEqual(expect.arrayContaining(['满足以下条件可晋升至21级', '10/50', '70/100']));
  for (const [button, id, shown, missing] of [
    [dialog.ui.btnPop, ProductId.RENKOU, ['10', '/50'], 40],
    [dialog.ui.btnLand, ProductId.LINGTU, ['70', '/100'], 30],
  ] as const) {
    // Drops what was sent before, as the next check wants the question about this item and nothing
    // else.
    sent();
    tap(button);
    expect(sent()).toEqual([['CG_ITEM_QUERY', { itemID: id }]]);
    // The panel gets its data in two answers, first the item and then the ways to get it. Its
    // texts are read after both.
    receive('GC_ITEM_QUERY', { item: { id, icon: id } });
    await settle();
    receive('GC_ITEM_GETWAY', {});
    expect(texts(CommonGetPanel.instance.ui)).toEqual(expect.arrayContaining([...shown]));
    expect(CommonGetPanel.instance.needBuyCnt).toEqual([missing]);
    CommonGetPanel.instance.close();
  }
});

test('the head bar comes with the screens that ask for it, and never to the main screen', async () => {
  // Whoever goes on at once is gone before it has come.
  for (const leave of [() => GameEventManager.event(GameEvent.CLOSE_HEAD, main), () => main.close()]) {
    // Takes the bar away, so that opening it needs time again and the leaving can happen before it
    // is there.
    HeroHeadPanel.instance.dispose();
    GameEventManager.event(GameEvent.OPEN_HEAD, main);
    leave();
    await settle();
    expect(HeroHeadPanel.instance.inStage()).toBe(false);
  }
  main.open();
  pass(20);
  GameEventManager.event(GameEvent.OPEN_HEAD, main);
  await settle();
  expect(texts(HeroHeadPanel.instance.ui)).toContain('0级 云长');
  for (const takesIngots of [true, false]) {
    // The event can also carry just a setting, and the bar that is already open follows it.
    GameEventManager.event(GameEvent.OPEN_HEAD, { takesIngots });
    expect(HeroHeadPanel.instance.ui.ingots.visible).toBe(takesIngots);
  }
  main.close();
  expect(HeroHeadPanel.instance.inStage(), 'it would cover the way back from the next one').toBe(false);
  // Opening the main screen alone does not bring the bar back; it has to be asked for again.
  main.open();
  pass(20);
  expect(HeroHeadPanel.instance.inStage()).toBe(false);
});

test('the icons that features bring along come with their level', async () => {
  // Logs an account in on a server with one more feature and returns which of its two icons
  // arrive. The other icons that the server sends are filtered out, so the test does not depend on
  // them.
  const named = async (account: string) => {
    const { ask, session } = await enter(account);
    const fair = { name: '花市', icon: 7, level: 30, red: () => true };
    // This screen belongs to a feature that a beginner cannot open.
    const summons = { name: '召唤', icon: 7, red: () => true };
    (session.features as Feature[]).push({ shortcuts: { 9001: fair, 119: summons } });
    const { GC_YUNYING_LIST } = await ask('CG_ASK_LOGIN', { account });
    return GC_YUNYING_LIST.list.map(({ name }) => name).filter(name => [fair.name, summons.name].includes(name));
  };
  // The newcomer gets neither: the fair asks for level 30, and the screen of the other one is
  // still closed to him. The advanced account gets both.
  expect([await named('new to the fair'), await named('old hand')]).toEqual([[], ['召唤', '花市']]);
});
