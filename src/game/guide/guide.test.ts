/*
 * Drives the tutorials from outside: server messages go in through `receive`, time moves with
 * `pass`, the player acts with `press` and `tap`, and what the client answers is read from `sent`.
 * The tests share one main screen, one overlay and the two guide managers, so each starts with the
 * main screen open and an empty log, and ends with both managers stopped. A test that adds
 * listeners, mocks or flags to shared objects has to take them off itself, or the next one
 * inherits them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { open, pass, press, receive, resize, sent, settle, tap } from '../../../test/harness';
import { features, Global, Hero } from '../../core';
import { Event, type Rect, Sprite, stage } from '../../engine';
import { DataHero, PanelManager, RapidScrollView, UIManager } from '../../ui';
import '../city/BusinessHandler';
import '../city/building/BuildInfoPanel';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { DiLaoTeamPanel } from '../dungeon/DiLaoTeamPanel';
import { MainLevelInfoPanel } from '../main/MainLevelInfoPanel';
import { MainPanel } from '../main/MainPanel';
import '../main/TaskHandler';
import { ChangeName1st } from '../story/ChangeName1st';
import { ClickGuidePanel } from './ClickGuidePanel';
import { GuideManager } from './GuideManager';
import { GuidePanel } from './GuidePanel';
import { Spotlight } from './Spotlight';
import { SystemGuideManager } from './SystemGuideManager';

const main = MainPanel.instance;
const overlay = GuidePanel.instance;
const MAIN = 53;
const NOWHERE = 99_999;

type Step = [behavior: unknown, conditions?: unknown, fields?: object];
const steps = (...list: Step[]) =>
  list.map(([behavior, conditions = [], fields], i) => {
    // A string passes unchanged, which lets a test send text that is not valid JSON; other values
    // are written as JSON, the form in which steps arrive.
    const write = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));
    // `steps(hand('btnWish'))` gives one step with id 1, behavior `["showHand",[53,"btnWish"]]`
    // and conditions `[["inStage",[53]]]`. The extra fields come last and so win over these.
    return { id: i + 1, behavior: write(behavior), conditions: write(conditions), ...fields };
  });
const hand = (name: string, screen = MAIN): Step => [['showHand', [screen, name]], [['inStage', [screen]]]];
/**
 * Task 1 with `skip` 1 unless the test says otherwise: its own fields are spread last.
 */
const told = (task: object) => receive('GC_MAINTASK_QUERY', { task: { taskId: 1, skip: 1, ...task } });
/**
 * Matches the reports of both the main task and the feature tutorials. Reading empties the log, so
 * a second call in a test returns just what was sent since the first.
 */
const reports = () => sent().filter(([name]) => /TASK_FINISH/.test(name));
const isFree = () => Global.maskLayer.childCount === 0 && !overlay.inStage();

/** Lets the game load and go on for so long. */
async function wait(ms: number): Promise<void> {
  // Goes in rounds of 100 ms, because what a promise starts after one round may need the timers of
  // the next. A time between rounds is rounded up: 250 would take three rounds.
  for (let gone = 0; gone < ms; gone += 100) {
    pass(100);
    await settle();
  }
}

Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4, sex: 1, head: 1, headFrame: 1 };

beforeEach(async () => {
  await open(main);
  sent();
});

// Since `told` sends task 1 by default, the old task data is cleared too, so that the next test
// does not meet a task 1 left by this one.
afterEach(() => {
  GuideManager.stopGuide();
  SystemGuideManager.stopGuide();
  GuideManager.taskData = null;
});

test('a hand leads from control to control; each is lifted with its place, order and size, and works as ever', async () => {
  const { btnWish, boxTaskGuide } = main.ui;
  const heard = vi.fn();
  btnWish.on(Event.CLICK, null, heard);
  // The place on the stage alone would miss a wrong order among siblings or a changed scale, so
  // index, own position and scale are compared as well.
  const placeOf = () => [btnWish.boundsIn(stage), btnWish.parent!.indexOf(btnWish), btnWish.x, btnWish.y, btnWish.scaleX];
  const before = placeOf();
  told({ isConstrain: 1, guideList: steps(hand('btnWish'), hand('boxTaskGuide')) });
  await wait(700);
  expect(btnWish.parent).toBe(overlay.ui.boxContent);
  const { x, y, width } = btnWish.boundsIn(stage);
  // Rounded, because carrying a control over to another parent may leave small fractions in its
  // position.
  expect([x, y, width].map(Math.round)).toEqual(['x', 'y', 'width'].map(key => Math.round((before[0] as any)[key])));
  // The hand may be on its way still.
  overlay.show(GuidePanel.TYPE0, GuideManager.data!, btnWish);
  // The stage changes size and comes back while the control is lifted; its place at home must
  // still match `before` afterwards.
  resize(720, 1500);
  resize(720, 1280);
  pass(20);
  // Beside it: a forced step presses the control all the same.
  press(360, 600);
  expect([heard.mock.calls.length, placeOf()]).toEqual([1, before]);
  await wait(500);
  tap(boxTaskGuide);
  await wait(100);
  // The report goes out after the last of the two steps, and by then both the mask and the overlay
  // are gone.
  expect([reports(), isFree()]).toEqual([[['CG_MAINTASK_FINISH', {}]], true]);
  btnWish.offAll(Event.CLICK);
});

test('a tap that is meant for another control presses neither; one just beside the right control presses that', async () => {
  const { btnWish, btnBag } = main.ui;
  const heard = vi.fn();
  // The button's name is passed to the listener, so the recorded calls tell which of the two was
  // pressed.
  for (const button of [btnWish, btnBag]) button.on(Event.CLICK, null, heard, [button.name]);
  told({ isConstrain: 1, guideList: steps(hand('btnWish')) });
  await wait(700);
  const middle = ({ x, y, width, height }: Rect) => [x + width / 2, y + height / 2] as const;
  // The centre of the bag button, while the hand points at the other: the step stays where it is.
  press(...middle(btnBag.boundsIn(stage)));
  await wait(500);
  expect([heard.mock.calls, btnWish.parent]).toEqual([[], overlay.ui.boxContent]);
  const bounds = btnWish.boundsIn(stage);
  // Ten pixels above the upper edge, so outside the control's bounds but near enough to count for
  // it.
  press(middle(bounds)[0], bounds.y - 10);
  expect([heard.mock.calls[0][0], reports().length]).toEqual(['btnWish', 1]);
  for (const button of [btnWish, btnBag]) button.offAll(Event.CLICK);
});

test('a tap beside a control ends a tutorial that is not forced, and counts where it was', async () => {
  const heard = vi.fn();
  main.ui.btnWish.on(Event.CLICK, null, heard);
  // Without `isConstrain` the step is not forced. With `cusor` set, the hand first points at the
  // task box, before the listed step begins.
  told({ cusor: 1, guideList: steps(hand('btnWish')) });
  await wait(700);
  expect(main.ui.boxTaskGuide.parent).toBe(overlay.ui.boxContent);
  const { x, y, width, height } = main.ui.btnWish.boundsIn(stage);
  press(x + width / 2, y + height / 2);
  await wait(100);
  // The press reaches the button that was hit, the steps are dropped, and nothing is reported,
  // since the tutorial was left and not finished.
  expect([heard.mock.calls.length, GuideManager.stepList.length, isFree(), reports()]).toEqual([1, 0, true, []]);
  main.ui.btnWish.offAll(Event.CLICK);
});

test('a dialog that comes over the control goes first', async () => {
  told({ isConstrain: 1, guideList: steps(hand('btnWish')) });
  await wait(700);
  await open(MainLevelInfoPanel.instance);
  await wait(100);
  // The overlay gives way without losing the step: once the dialog is closed, the same control is
  // lifted again with no new message from the server.
  expect(isFree()).toBe(true);
  MainLevelInfoPanel.instance.close();
  await wait(100);
  expect(main.ui.btnWish.parent).toBe(overlay.ui.boxContent);
});

test('a tap on a building is as good as one on the sign over it', async () => {
  const city = BuildMapPanel.instance;
  receive('GC_BUSINESS_QUERY', { buildingList: [{ id: 3, name: '打谷场', lv: 1, body: '203', product: 900 }] });
  await open(city, () => city.show());
  receive('GC_BUSINESS_BUILDING_CANUP', { list: [{ id: 3, canUp: 1 }] });
  // The second step waits for screen 8004, which stays closed here, so `curStep` can be read at 1
  // after the tap.
  told({ guideList: steps([['showBuild', [2, 3]]], hand('btnChangeBox', 8004)) });
  await wait(1000);
  expect(overlay.ui.boxContent.childNamed('imgQuickTag')).not.toBeNull();
  // Replaced so that the call is recorded and no screen opens; it has to be restored, as later
  // tests open real ones.
  const opened = vi.spyOn(PanelManager, 'open').mockImplementation(() => {});
  // These are the bounds of the building's own tap area, not of the lifted sign `imgQuickTag`.
  const { x, y, width, height } = city.getBuildById(3)!.childNamed('boxEvent')!.boundsIn(stage);
  press(x + width / 2, y + height / 2);
  expect([opened.mock.calls, GuideManager.curStep]).toEqual([[[8004, [3]]], 1]);
  opened.mockRestore();
  city.close();
});

/**
 * The faults strike at different points: in parsing, in finding the action or condition, and in
 * finding the screen or control. `constructor` and `toString` are chosen because plain objects
 * inherit them, so a careless lookup by name would find a function there.
 */
const faults: Record<string, Step> = {
  'bad text': ['["showHand", [53', ''],
  'an unknown action': [['constructor', []]],
  'an unknown condition': [['showNone'], [['toString', [1]]]],
  'a missing control': [['showHand', [MAIN, 'btnNobody']]],
  'an unknown screen': [['showHand', [NOWHERE, 'btnBag']]],
  'an unknown building': [['showBuild', [1, 99]]],
  'a fief that is not there': [['showFief', [1, 'build1']]],
  'a screen that is closed': [['showListItem', [8004, 3]]],
};
test.each(Object.entries(faults))('%s: the step is passed over, and the player can play on', async (_, fault) => {
  told({ isConstrain: 1, guideList: steps(fault) });
  // Six seconds is less than the 7000 ms of the cover, so the step itself has to give up and lower
  // the mask; the cover's own timer cannot have done it.
  await wait(6000);
  expect([isFree(), reports()]).toEqual([true, [['CG_MAINTASK_FINISH', {}]]]);
  // The same fault again through the other manager, which reports under the tutorial's id. The
  // empty `item` comes first, so a field of the step would replace it.
  SystemGuideManager.setData([{ id: 7, time: 1, guideList: steps(fault).map(step => ({ item: [], ...step })) as never }]);
  await wait(6000);
  expect([isFree(), reports()]).toEqual([true, [['CG_GUIDETASK_FINISH', { id: 7 }]]]);
});

test('the mask comes down by itself when nothing lowers it; a lost connection ends all', async () => {
  // The main screen is open throughout, so this condition does not come true and the step keeps
  // waiting under the mask.
  told({ isConstrain: 1, guideList: steps([['showNone'], [['notInStage', [MAIN]]]]) });
  await wait(1000);
  expect(Global.maskLayer.childCount).toBeGreaterThan(0);
  // With the second before, this makes 8000 ms, past the cover's 7000. The mask falls but the step
  // stays in the list; it is the lost connection that empties it.
  await wait(7000);
  expect([isFree(), GuideManager.stepList.length]).toEqual([true, 1]);
  UIManager.onDisconnect();
  expect(GuideManager.stepList).toEqual([]);
});

test('after a lost connection the player can still say who he is', async () => {
  const naming = ChangeName1st.instance;
  await open(naming);
  UIManager.onDisconnect();
  told({ isConstrain: 1, guideList: steps([['showCreateRole']]) });
  await wait(8000);
  // The mask has come down without a report: the step is still open, because the player has not
  // given his name yet.
  expect([Global.maskLayer.childCount, reports()]).toEqual([0, []]);
  naming.ui.txtInput.text = '子龙';
  tap('btnSure');
  tap('btnSure');
  // Two taps on the button must lead to a single request.
  expect(sent()).toEqual([['CG_ROLE_CHANGE_NAME', { roleName: '子龙', sex: 1 }]]);
});

test('on a slow line a step waits for its screen, though not for ever', async () => {
  const slow = ChangeName1st.instance;
  // `isLoading` asks whether any panel is loading, so one flag set by hand is enough to make the
  // line look slow.
  slow.loading = true;
  told({ isConstrain: 1, guideList: steps([['showHand', [MAIN, 'btnNobody']]]) });
  await wait(500);
  // The cover looks again every 7000 ms and goes on four times while something loads: at 7, 14, 21
  // and 28 seconds. At 20.5 seconds it is therefore still up, and at 35 it falls, which the second
  // pass of 20 seconds goes beyond.
  pass(20_000);
  expect([Global.maskLayer.childCount > 0, reports()]).toEqual([true, []]);
  pass(20_000);
  expect([isFree(), reports()]).toEqual([true, [['CG_MAINTASK_FINISH', {}]]]);
  // Left on, the flag would make the cover of later tests wait longer as well.
  slow.loading = false;
});

test('a tutorial does not begin to talk while the player has a dialog open, or a hand leads on from there', async () => {
  await open(MainLevelInfoPanel.instance);
  const guideList = steps([['showTalk'], [['inStage', [MAIN]]], { role: 1, content: '主公' }]);
  receive('GC_GUIDETASK_LIST', { list: [{ id: 7, guideList }] });
  await wait(5000);
  // The main screen lies open under the dialog, so the step's condition holds, and yet neither the
  // talk nor a mask may appear.
  expect([overlay.inStage(), Global.maskLayer.childCount, reports()]).toEqual([false, 0, []]);
  MainLevelInfoPanel.instance.close();
  const hint = ClickGuidePanel.instance;
  await open(hint, () => hint.show([{ targetName: 'btnBag', paneId: MAIN }]));
  await wait(2000);
  expect([hint.inStage(), overlay.inStage()]).toEqual([true, false]);
  hint.close();
  // It may have led to a screen that is still on its way.
  await wait(500);
  expect(overlay.inStage()).toBe(false);
  await wait(1500);
  expect(overlay.ui.boxTalk.visible && overlay.inStage()).toBe(true);
});

test('who closes what a step has led him to is led there again', async () => {
  const guideList = steps([['showSpeak'], [], { content: '来' }], [['showNone'], [['inStage', [8012]]]]);
  receive('GC_GUIDETASK_LIST', { list: [{ id: 1, time: 1, guideList }] });
  await wait(200);
  press(360, 600);
  // The tap has ended the speech and the second step waits for screen 8012. Going back returns to
  // step 0, which speaks once more.
  SystemGuideManager.goBack();
  await wait(200);
  expect([SystemGuideManager.curStep, overlay.ui.boxSpeak.visible]).toEqual([0, true]);
});

test('between two steps the player can reach the screen that the next one waits for', async () => {
  told({ isConstrain: 1, guideList: steps(hand('btnWish'), hand('btnGetAll', 8012)) });
  await wait(700);
  press(360, 600);
  await wait(1200);
  // The count stands at the second step, whose screen is closed. A mask here would shut the player
  // out from opening it.
  expect([isFree(), GuideManager.curStep]).toEqual([true, 1]);
});

test('whoever is further than the hand finds it there', async () => {
  const details = MainLevelInfoPanel.instance;
  // A condition may name a screen by its class as well as by its number.
  const late = [['showSpeak'], [['inStage', ['MainLevelInfoPanel']]], { content: '到了' }] as Step;
  told({ isConstrain: 1, guideList: steps(hand('btnWish', 8012), hand('btnGetAll', 8012), late) });
  await wait(300);
  expect([GuideManager.curStep, isFree()]).toEqual([0, true]);
  await open(details);
  await wait(200);
  // Opening the dialog fulfils the last condition, and the count goes from 0 to 2 without a tap on
  // either hand.
  expect([GuideManager.curStep, overlay.ui.txtSpeak.innerHTML]).toEqual([2, '到了']);
  details.close();
});

test('a talk is written out at the first tap and left at the second', async () => {
  told({ isConstrain: 1, guideList: steps([['showTalk'], [], { role: 1, content: '主公，<b>请</b>随我来' }]) });
  await wait(400);
  press(360, 600);
  // The first tap completes the text, markup included, and reports nothing, so an impatient player
  // does not skip what he has not read.
  expect([overlay.ui.txtContent.innerHTML, reports()]).toEqual(['主公，<b>请</b>随我来', []]);
  pass(60);
  press(360, 600);
  expect(reports()).toHaveLength(1);
});

test('with another task the steps of the last one are over', async () => {
  told({ isConstrain: 1, guideList: steps([['showNone']]) });
  await wait(500);
  // Two steps in place of one, so that the length shows which list is in force.
  told({ taskId: 2, isConstrain: 1, guideList: steps([['showNone']], [['showNone']]) });
  await wait(500);
  expect(GuideManager.stepList).toHaveLength(2);
});

test('feature tutorials run by their time, and end the main one; one that waits too long ends them all', async () => {
  told({ isConstrain: 1, guideList: steps([['showNone']]) });
  await wait(500);
  // The id equals the time, so the ids in the reports show the order directly: sent as 30, 10, 20,
  // they finish as 10, 20, 30.
  const list = [30, 10, 20].map(time => ({ id: time, time, guideList: steps([['showSpeak'], [], { content: '来' }]) }));
  // This one runs last and waits for a screen that stays closed, so it is ended by its waiting
  // time and not by a tap.
  list[0].guideList = steps([['showNone'], [['inStage', [8012]]]]);
  receive('GC_GUIDETASK_LIST', { list });
  for (const _ of [1, 2]) {
    await wait(200);
    press(360, 600);
  }
  expect(GuideManager.stepList).toEqual([]);
  expect(reports().map(([, { id }]) => id)).toEqual([10, 20]);
  await wait(2500);
  expect([reports(), SystemGuideManager.list, isFree()]).toEqual([[['CG_GUIDETASK_FINISH', { id: 30 }]], [], true]);
});

test('where a tutorial has led the player he may look around before the main task calls him back', async () => {
  const { boxLevel } = main.ui;
  receive('GC_GUIDETASK_LIST', { list: [{ id: 7, guideList: steps(hand('btnChengJiu')) }] });
  await wait(700);
  // The tap finishes the tutorial's step, and the dialog is opened at the same moment, before the
  // main task can step in.
  await open(MainLevelInfoPanel.instance, () => {
    tap(main.ui.btnChengJiu);
    boxLevel.emit(Event.MOUSE_DOWN);
  });
  told({ cusor: 1, skip: 0, guideList: steps(hand('btnWish')) });
  await wait(700);
  // One report, for the tutorial. The main task has arrived meanwhile but leaves the open dialog
  // alone; its hand shows up after the dialog is closed.
  expect([reports().length, MainLevelInfoPanel.instance.inStage()]).toEqual([1, true]);
  MainLevelInfoPanel.instance.close();
  await wait(300);
  expect(main.ui.boxTaskGuide.parent).toBe(overlay.ui.boxContent);
});

test('a place that is built on already ends a tutorial that had nothing else to tell', async () => {
  // Holds just a ready panel with one place, whose `getId` returns a building and so marks it as
  // taken.
  features.FiefPanel = { initFlag: true, ui: { build1: { getId: () => 3 } } } as never;
  receive('GC_GUIDETASK_LIST', { list: [{ id: 7, guideList: steps([['showFief', [1, 'build1']]]) }] });
  await wait(500);
  expect([reports(), isFree()]).toEqual([[['CG_GUIDETASK_FINISH', { id: 7 }]], true]);
  features.FiefPanel = undefined;
});

test('click hints lead on with the controls themselves, and end beside them', async () => {
  const hints = ['btnWish', 'btnBag'].map(targetName => ({ targetName, paneId: MAIN }));
  const { btnWish, btnBag } = main.ui;
  // The parents are noted before anything is lifted, as afterwards `parent` would give the hint's
  // own box.
  const homes = [btnWish.parent, btnBag.parent];
  await open(ClickGuidePanel.instance, () => ClickGuidePanel.instance.show(hints));
  tap(btnWish);
  // One tap moves both: the first button is home again and the second has taken its place in the
  // hint.
  expect([btnWish.parent, btnBag.parent]).toEqual([homes[0], ClickGuidePanel.instance.ui.boxContent]);
  press(360, 600);
  expect([ClickGuidePanel.instance.inStage(), btnBag.parent]).toEqual([false, homes[1]]);
});

test('a click hint waits until the dialog has slid in', async () => {
  const hint = ClickGuidePanel.instance;
  const dialog = MainLevelInfoPanel.instance;
  await open(dialog);
  // Closed and opened again at once, the dialog is still moving when the hint asks for its button.
  dialog.close();
  dialog.open();
  hint.show([{ targetName: 'btnPop', paneId: 'MainLevelInfoPanel' }]);
  const { btnPop } = dialog.ui;
  expect(hint.ui.boxContent.contains(btnPop)).toBe(false);
  await open(hint, () => pass(200));
  const { x, y } = btnPop.boundsIn(stage);
  hint.close();
  // The button's place while lifted equals its place at home, so it was taken from the dialog at
  // rest and not halfway in.
  expect(btnPop.boundsIn(stage)).toMatchObject({ x, y });
  dialog.close();
});

test('a cell of a list is lifted with all that its layers draw, and goes back into them', async () => {
  const team = DiLaoTeamPanel.instance;
  await open(team);
  const list = team.ui.heroPanel.getComponent(RapidScrollView)!;
  const heroes = [1, 2].map(index => Object.assign(new DataHero(), { index }));
  list.updateView(heroes);
  // One cell is made of several nodes that lie in different layers, so a node's parent and index
  // matter as much as its position.
  const layers = list.getItemListByIndex(0)!;
  const placeOf = () =>
    layers.map(node => [node.parent!.name, node.parent!.indexOf(node), node.boundsIn(stage).x, node.boundsIn(stage).y]);
  const before = placeOf();
  const box = Global.broadcastLayer.addChild(new Sprite());
  const light = new Spotlight(box);
  // Only the first node is handed over; the others of the same cell have to come along.
  light.lift(layers[0]);
  expect(layers.every(node => box.contains(node))).toBe(true);
  // The list may draw its rows anew meanwhile.
  list.updateItem();
  // While lifted the nodes have another parent, so just their positions on the stage can be
  // compared; after `putBack` parent and index must match too.
  expect(placeOf().map(([, , x, y]) => [x, y])).toEqual(before.map(([, , x, y]) => [x, y]));
  light.putBack();
  expect(placeOf()).toEqual(before);
  box.removeSelf();
  team.close();
});
