/*
 * Drives panels through the test harness and checks how they load, show, cover each other, come
 * back from the history and go. Mainly it uses a Screen whose hooks write into the shared notes,
 * so that the order of steps and the state at each one can be compared as text. A first opening
 * has to load and needs settle or the harness's open; a later one shows at once. The history in
 * PanelLogic outlives a test, hence the calls of clear at the end of several.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { open, pass, press, receive, resize, settle, tap } from '../../test/harness';
import { features, GameEvent, GameEventManager, Global } from '../core';
import { Component, Event, Handler, loader, pointer, ports, setPorts, stage, timer, view } from '../engine';
import { Msg } from '../net';
import { LoadPanel, Panel, PanelLogic, PanelManager, StageMaskPanel, UIManager, WindowEffect } from '.';
import { isComingIn } from './openEffect';

/**
 * Every Screen uses the same small scene and differs by name and by kind, a function run in
 * onFirst that makes it a dialog or a full screen.
 */
class Screen extends Panel {
  uiClass = view('fcm/FcmPanel');

  constructor(
    override readonly name: string,
    private readonly kind: (screen: Screen) => void = () => {},
  ) {
    super();
  }

  override onInit(): void {
    note('onInit', this);
  }
  override initBefore(): void {
    note('initBefore', this);
  }
  /**
   * The kind comes first, and the component is added before the note, so the note on components
   * can only appear once the screen is shown.
   */
  override onFirst(): void {
    this.kind(this);
    this.ui.addComponent(Awake, { screen: this });
    note('onFirst', this);
  }
  override onShow(): void {
    note('onShow', this);
  }
  override onHide(manualClose: boolean): void {
    note(manualClose ? 'closed' : 'put away', this);
  }
  /**
   * Opens showAnswer to the tests, which call it where an answer of the server would have come in.
   */
  tell(update?: () => void): void {
    this.showAnswer(update);
  }
}

/**
 * Its onEnable marks the moment at which the components wake, which is before onShow.
 */
class Awake extends Component {
  screen!: Screen;
  override onEnable(): void {
    note('components', this.screen);
  }
}

let notes: string[] = [];
/** Writes down what has happened, and how far the screen has come by then. */
function note(event: string, screen: Screen): void {
  // Before the scene is built there is no button to start from, so content stays null and the
  // flags that need it are false.
  const { ui, initFlag } = screen;
  const content = initFlag ? ui.btnConfirm.parent! : null;
  // The mask is the first child of the screen, so content at index 1 means that the mask is in
  // place. A scaleX of 0.5 is the very start of the open effect, before any frame has moved it.
  const state = {
    masked: content?.parent?.indexOf(content) === 1,
    added: screen.inStage(),
    moving: ui && isComingIn(ui) && content?.scaleX === 0.5,
    stacked: PanelLogic.panels.includes(screen),
  };
  // Only what holds is written: a bare 'A onInit' means that nothing of this was true yet.
  const reached = Object.entries(state).filter(([, value]) => value);
  notes.push([`${screen.name} ${event}`, ...reached.map(([name]) => name)].join(', '));
}

const dialog = (screen: Screen) => screen.setDialog();
const full = (screen: Screen) => screen.setFull();

// Some tests switch to the size of a phone, so each one starts again from empty notes and the
// plain 720 by 1280.
beforeEach(() => {
  notes = [];
  resize(720, 1280);
});

test('a first opening goes its steps in order, a later one only those of the showing', async () => {
  const screen = new Screen('A', dialog);
  screen.pushShowedCallback(new Handler(null, note, ['callback', screen]));
  GameEventManager.on(WindowEffect.Event_OpenWindow, screen, note, ['open window', screen]);
  screen.open();
  // The second call falls into the loading and must leave no trace: the notes below hold each step
  // once.
  screen.open();
  expect(LoadPanel.instance.onStage).toBe(true);
  await settle();
  const showing = [
    'A components, masked, added',
    'A callback, masked, added',
    'A open window, masked, added, moving',
    'A onShow, masked, added, moving, stacked',
  ];
  expect(notes).toEqual(['A onInit', 'A initBefore', 'A onFirst', ...showing]);
  expect(LoadPanel.instance.onStage).toBe(false);

  // After 100 ms the content has left its starting scale, so the note of the closing says nothing
  // of moving. That note also shows the order in close: the screen is off the stage when onHide
  // runs, but still in the history.
  pass(100);
  notes = [];
  screen.open();
  screen.close();
  screen.open();
  GameEventManager.off(WindowEffect.Event_OpenWindow, screen, note);
  expect(notes).toEqual(['A closed, masked, stacked', ...showing]);
});

test('the history brings back what a full screen has put away, the oldest first', async () => {
  const a = new Screen('A', full);
  const d = new Screen('D', dialog);
  const f = new Screen('F', full);
  const e = new Screen('E', dialog);
  for (const screen of [a, d, f, e]) await open(screen);
  // F has put away A and the dialog D with it; E is a dialog and leaves F where it is.
  expect([a, d, f, e].map(screen => screen.inStage())).toEqual([false, false, true, true]);

  notes = [];
  e.close();
  expect(notes.map(shorten)).toEqual(['E closed']);
  // Closing E brought nothing back, as F still lay there. Now A returns before D, so that the
  // dialog lies above its screen again.
  f.close();
  expect(notes.map(shorten)).toEqual(['E closed', 'F closed', 'A components', 'A onShow', 'D components', 'D onShow']);

  // One that lies elsewhere leaves the others alone.
  const tab = new Screen('T', screen => {
    screen.setFull();
    screen.setParent(a.ui);
  });
  // Its parent is the ui of A, so it neither puts A away nor enters the history.
  await open(tab);
  expect([a.inStage(), PanelLogic.panels]).toEqual([true, [a, d]]);

  notes = [];
  // Clearing hides the screens without a manual close, and it forgets them: closing D afterwards
  // must not bring A back.
  PanelLogic.clear();
  expect(notes.map(shorten)).toEqual(['A put away', 'D put away']);
  d.close();
  expect(a.inStage()).toBe(false);
});

// The columns are the kind of screen, what the player did, how to set the screen up, how many
// battles are entered before the city, and the panels to reopen there. A skipped battle enters
// none, and a replay leaves no panels behind.
test.each([
  ['screen', 'a skipped battle', full, 0, [7]],
  ['screen', 'a battle', full, 1, [7]],
  ['screen', 'a series of battles', full, 2, [7]],
  ['dialog', 'a battle', dialog, 1, [7]],
  ['screen', 'a replay', full, 1, []],
])('the %s that comes back after %s leads on to where the player came from', async (_kind, _, kind, bouts, ids) => {
  const [home, list] = ['H', 'L'].map(name => new Screen(name, full));
  const tower = new Screen('T', kind);
  // getPanel and open answer with the tower for every id, so the 7 in the table could be any other
  // number.
  Object.assign(features, { MainPanel: home, PanelManager: { getPanel: () => tower, open: () => tower.open() } });
  for (const screen of [home, list, tower]) await open(screen);
  for (let i = 0; i < bouts; i++) UIManager.enterBattle();
  UIManager.lastPanels = ids;
  UIManager.enterCity();
  tower.open();
  tower.close();
  expect([home, list].map(screen => screen.inStage())).toEqual([false, true]);
  list.close();
  expect(home.inStage()).toBe(true);
  PanelLogic.clear();
});

test('the second half of a double tap is not meant for the screen that the first has opened', async () => {
  const below = new Screen('A', full);
  const opened = new Screen('B', dialog);
  // Opened and closed once beforehand, B is already built, so the tap further down shows it at
  // once. The second that passes keeps this opening apart from the tap.
  await open(below);
  await open(opened);
  opened.close();
  pass(1000);
  below.ui.btnConfirm.on(Event.CLICK, null, () => opened.open());
  tap(below.ui.btnConfirm);
  const isEcho = () => pointer.isEcho(stage.pointerX, stage.pointerY);
  expect(isEcho()).toBe(true);
  // Half a second later a press at the same place counts as a new one.
  pass(500);
  expect(isEcho()).toBe(false);
  PanelLogic.clear();
});

test('links lead back and forth between two full screens, one of which an answer only brings up to date', async () => {
  const [a, b] = [new Screen('A', full), new Screen('B', full)];
  PanelManager.register([1], a);
  PanelManager.register([2], b, () => b.tell(() => {}));
  // The ids run 1, 2, 1, 2. From the third round on both screens are built, and the one asked for
  // must still come to the top, also where b is merely told an answer with an update.
  for (const [i, screen] of [a, b, a, b].entries()) {
    PanelManager.open((i % 2) + 1);
    await settle();
    expect(Global.uiLayer.children.at(-1)).toBe(screen.ui);
  }
  PanelLogic.clear();
});

/**
 * Keeps what stands before the first comma: 'A onShow, masked, added' becomes 'A onShow'. Tests
 * further up may use it, as they run after the whole module has been evaluated.
 */
const shorten = (note: string) => note.split(',')[0];

test.each(['btnClose', 'btnBack', 'btnReturn'])(
  'timers of the showing end with it, others go on; %s needs no word',
  async name => {
    const ticks: string[] = [];
    class Busy extends Panel {
      uiClass = view('fcm/FcmPanel');
      override onFirst(): void {
        // The button gets the name under test, and no click handler is set here: the name alone
        // must make it close the screen.
        Object.assign(this.ui, { [name]: this.ui.btnConfirm });
      }
      override onShow(): void {
        this.whileShown(1000, () => ticks.push('shown'));
        timer.loop(1000, this, () => ticks.push('always'));
      }
    }
    const screen = new Busy();
    await open(screen);
    pass(1010);
    tap(screen.ui.btnConfirm);
    expect(screen.inStage()).toBe(false);
    pass(1010);
    // The plain loop survives the closing, so it has to be stopped by hand or it would tick on in
    // later tests.
    timer.clearAll(screen);
    expect(ticks).toEqual(['shown', 'always', 'always']);
  },
);

test('one closed while it is loaded is built, and stays away until it is opened again', async () => {
  const screen = new Screen('A');
  screen.open();
  screen.close();
  // The close does not stop the loading. The screen is built and stays off the stage, so the next
  // open needs no wait.
  await settle();
  expect([screen.initFlag, screen.inStage()]).toEqual([true, false]);
  screen.open();
  expect(screen.inStage()).toBe(true);
});

test('an answer opens a screen, unless the player has left since the open screen asked', async () => {
  const screen = new Screen('A', full);
  const ask = () => screen.request(() => {});
  // Runs the steps in one go and tells whether the screen is there. Each expectation starts from
  // the state the one before has left, so their order matters.
  const isOpenAfter = (...steps: (() => void)[]) => {
    for (const step of steps) step();
    return screen.inStage();
  };
  const close = () => screen.close();
  const tell = () => screen.tell();
  ask();
  await open(screen, tell);
  // Two questions and one answer leave one open at the close. The last answer belongs to that one
  // and is dropped; with none left over, the next answer opens the screen.
  expect(isOpenAfter(ask, ask, tell, close, tell), 'the second of two answers comes late').toBe(false);
  expect(isOpenAfter(tell), 'the server tells it unasked').toBe(true);
  expect(isOpenAfter(ask, ask, close, tell, tell), 'both answers come late').toBe(false);
  expect(isOpenAfter(ask, tell), 'the player wants to see it').toBe(true);
  expect(isOpenAfter(ask, close, ask, tell), 'he comes back before the answer').toBe(true);
  expect(
    isOpenAfter(ask, close, () => pass(10_000), tell),
    'an answer has never come',
  ).toBe(true);
});

test('a dialog for which many screens ask comes with the answer, unless the player has gone on to another one', async () => {
  const dialog = new Screen('A', screen => screen.setDialog());
  const next = new Screen('B', full);
  // Does what a press of the player does to the pointer: the count goes up, and isClicking holds
  // while the act runs. By this an answer can be told from a wish of the player.
  const click = (act: () => void) => {
    pointer.clicks++;
    pointer.isClicking = true;
    act();
    pointer.isClicking = false;
  };
  await open(next);
  next.close();
  dialog.answersTo('CG_SKIN_BAG');
  click(() => Msg.CG_SKIN_BAG());
  await open(dialog, () => dialog.tell());
  dialog.close();
  click(() => Msg.CG_SKIN_BAG());
  // This click comes after the question, so the answer that follows finds the player elsewhere and
  // must not show the dialog.
  click(() => next.open());
  dialog.tell();
  expect(dialog.inStage()).toBe(false);
  click(() => Msg.CG_SKIN_BAG());
  click(() => dialog.tell());
  expect(dialog.inStage(), 'he has opened it himself').toBe(true);

  const [first, second] = [new Screen('C', full), new Screen('D', full)];
  click(() => first.request(() => {}));
  // D is not built yet and still loading when the answer for C arrives; the click on it must count
  // all the same.
  click(() => second.open());
  first.tell();
  await settle();
  expect([first.inStage(), second.inStage()], 'the other one was still being loaded').toEqual([false, true]);
});

test('a failed load takes the cover away, tells the player, and can be tried again', async () => {
  const scene = 'res/image/com/config/fcm/FcmPanel.json';
  // Earlier tests have loaded this scene, so it must leave the loader before a fetch can fail.
  loader.remove(scene);
  const { fetch } = ports;
  setPorts({ fetch: (address, kind) => (address === scene ? Promise.reject(new Error('offline')) : fetch(address, kind)) });
  features.toast = vi.fn();
  const screen = new Screen('A');
  const closed = vi.spyOn(screen, 'close');
  screen.open();
  for (let tries = 0; tries < 3; tries++) {
    await settle();
    // Between the tries the screen still counts as loading and the cover stays; both end after the
    // last one.
    expect([screen.loading, LoadPanel.instance.onStage]).toEqual([true, true]);
    pass(2000);
  }
  await settle();
  expect([screen.loading, LoadPanel.instance.onStage, screen.inStage()]).toEqual([false, false, false]);
  expect(features.toast).toHaveBeenCalledOnce();
  // Dialogs tell so whoever waits for them.
  expect(closed).toHaveBeenCalledOnce();

  // Nobody could open this one again.
  screen.essential = true;
  screen.open();
  for (let tries = 0; tries < 3; tries++) {
    await settle();
    pass(2000);
  }
  await settle();
  // The working fetch is back before the tap, so this retry succeeds.
  setPorts({ fetch });
  tap('retry');
  await settle();
  expect(screen.inStage()).toBe(true);
});

test('the cover of a short animation takes taps from its first moment on', async () => {
  const mask = StageMaskPanel.instance;
  await open(mask);
  mask.close();
  const missed = vi.fn();
  // Counts the presses that hit nothing but the stage. The one after the closing must be counted,
  // which proves that the listener works.
  stage.on(Event.MOUSE_DOWN, null, ({ target }) => target === stage && missed());
  mask.open();
  press(360, 640);
  mask.close();
  expect(missed).not.toHaveBeenCalled();
  press(360, 640);
  stage.offAll(Event.MOUSE_DOWN);
  expect(missed).toHaveBeenCalledOnce();
});

test('covers go by themselves when what should take them away never comes', async () => {
  const covers = [LoadPanel.instance, StageMaskPanel.instance];
  for (const cover of covers) cover.open();
  // At 9 s both must still be there, at 21 s neither: the limit of LoadPanel is 20 s.
  pass(9000);
  expect([LoadPanel.instance.onStage, StageMaskPanel.instance.inStage()]).toEqual([true, true]);
  pass(12000);
  expect([LoadPanel.instance.onStage, StageMaskPanel.instance.inStage()]).toEqual([false, false]);
});

test('a dialog covers the whole canvas of a tall phone, and a tap beside it closes it', async () => {
  resize(360, 780);
  const closed = vi.fn();
  GameEventManager.on(GameEvent.CLOSE_WINDOW, null, closed);
  const behind = new Screen('B', full);
  const strict = new Screen('S', screen => {
    screen.setDialog(false, 0.5, 0);
    screen.setParent(Global.topuiLayer);
  });
  const mild = new Screen('M', dialog);
  for (const screen of [behind, strict, mild]) await open(screen);
  const mask = mild.ui.childAt(0)!;
  // A width of 360 is doubled to 720, so a height of 780 makes 1560. The mask begins 78 above the
  // origin of the stage, and the press at -70 still falls on it.
  expect([mask.alpha, mask.toStage().y, mask.height]).toEqual([0.8, -78, 1560]);
  expect(() => tap(behind.ui.btnConfirm)).toThrow('lies under');
  press(20, -70);
  expect([mild.inStage(), closed.mock.calls.length]).toEqual([false, 1]);
  // With the mild one gone, the same press must leave the strict one open, whose setDialog was
  // given false.
  press(20, -70);
  expect(strict.inStage()).toBe(true);

  // The strict dialog is still open here, so its mask has to follow the new size.
  resize(720, 1280);
  const { width, height, y } = strict.ui.childAt(0)!;
  expect([width, height, y, stage.y, Global.SIGHT_HEIGHT]).toEqual([720, 1280, 0, 0, 1280]);
});

// Each way holds the values at the start, after 80 ms and after 120 ms: effect 1 overshoots to
// 1.05, effect 2 to 30, before the content rests.
test.each([
  [1, [0.5, 1.05, 1], 'scaleX'],
  [2, [-670, 30, 0], 'centerX'],
] as const)(
  'open effect %i ends where the scene has put the content, which takes input from then on; what lies below gets none',
  async (type, way, property) => {
    const behind = new Screen('B', full);
    await open(behind);
    const { x, y } = behind.ui.btnConfirm.boundsIn(stage);
    const tapped = vi.fn();
    behind.ui.btnConfirm.on(Event.CLICK, null, tapped);
    const screen = new Screen('A', screen => screen.setDialog(true, 0.8, type));
    await open(screen);
    // Some dialogs close wherever they are tapped.
    screen.ui.on(Event.CLICK, null, tapped);
    const content = screen.ui.childAt(1)!;
    const place = content.boundsIn(stage);
    // Closed and opened again, the built screen starts its effect at once, so the first value can
    // be read without a wait.
    screen.close();
    screen.open();
    const seen: number[] = [content[property]!];
    pass(80);
    seen.push(content[property]!);
    // While the content still moves, a press must reach neither the button below nor the dialog's
    // own handler.
    press(x + 5, y + 5);
    expect(tapped).not.toHaveBeenCalled();
    pass(40);
    seen.push(content[property]!);
    expect(seen).toEqual(way);
    expect([isComingIn(screen.ui), content.boundsIn(stage)]).toEqual([false, place]);
  },
);

test('dialogs one above another leave the city as light as the darkest of them', async () => {
  const screens = [0.8, 0.8, 0.5, 0].map((alpha, i) => new Screen(`D${i}`, screen => screen.setDialog(true, alpha)));
  // Each mask lets 1 minus its alpha through, and the shares multiply. Two masks of 0.8 would
  // leave 0.04, so 0.2 shows that they do not add up.
  const light = () => {
    const masks = screens.filter(screen => screen.inStage()).map(({ ui }) => ui.children[0].alpha);
    return masks.reduce((left, alpha) => left * (1 - alpha), 1);
  };
  for (const screen of screens) {
    await open(screen);
    expect(light()).toBeCloseTo(0.2);
  }
  // It opened first, but is drawn over the others.
  screens[0].ui.zOrder = 1;
  // The first dialog is now drawn on top and carries the full 0.8. Once both dialogs of 0.8 are
  // gone, the one of 0.5 sets the light.
  screens[3].directClose();
  expect(screens[0].ui.children[0].alpha).toBeCloseTo(0.8);
  screens[1].directClose();
  screens[0].directClose();
  expect(light()).toBeCloseTo(0.5);
  for (const screen of screens) screen.directClose();
});

test('what the player has is shown at each opening, and when it changes meanwhile', async () => {
  const screen = new Screen('shop');
  const shown = vi.fn();
  screen.showHeld = shown;
  await open(screen);
  receive('GC_ITEM_BAG_CHANGE', { itemID: 318, itemCnt: 2, itemData: [{ id: 318, cnt: 2, mainType: 1 }] });
  GameEventManager.event(GameEvent.UPDATE_MONEY);
  // Once for the opening, once for the bag and once for the money.
  expect(shown).toHaveBeenCalledTimes(3);
  GameEventManager.event(GameEvent.UPDATE_PRODUCT);
  expect(shown, 'the city works all the time').toHaveBeenCalledTimes(3);
  screen.close();
  GameEventManager.event(GameEvent.UPDATE_MONEY);
  expect(shown).toHaveBeenCalledTimes(3);
});
