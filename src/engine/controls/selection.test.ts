/*
 * Drives the selecting controls with presses on the stage and with plain assignments, and writes
 * down what their handlers and listeners hear, and in which order. One table of makers lets the
 * same rule run against a tab bar, a radio group and a list. The presses aim at fixed places, so
 * each control has to lie at the stage's origin, and the stage is emptied after every test.
 */
import { afterEach, expect, test } from 'vitest';
import { Box, type Button, CheckBox, Event, Handler, List, pointer, Radio, RadioGroup, Sprite, stage, TabBar } from '..';

afterEach(() => stage.removeChildren());

type Selector = TabBar | RadioGroup | List;

function tap(x: number, y: number): void {
  pointer.down(x, y);
  pointer.up(x, y);
}

/** Three items of 100 × 50, one beside the other. */
const makers: Record<string, () => Selector> = {
  'tab bar': () => filled(new TabBar(), () => new Box()),
  'choice group': () => filled(new RadioGroup(), () => new Radio()),
  list: () => {
    const list = new List();
    list.itemRender = () => Object.assign(new Box(), { width: 100, height: 50 });
    list.array = ['a', 'b', 'c'];
    return list;
  },
};

/**
 * The name is set before the item is added, because a group takes in only children named `item`
 * and a number.
 */
function filled(group: TabBar | RadioGroup, make: () => Sprite): Selector {
  for (let i = 0; i < 3; i++) group.addChild(Object.assign(make(), { name: `item${i}`, width: 100, height: 50 }));
  return group;
}

test.each(Object.entries(makers))('the selection rule: %s', (_name, make) => {
  const selector = make();
  stage.addChild(selector);
  const told: number[] = [];
  // The index the handler selects from within its own run, once.
  let next: number | null = null;
  selector.selectHandler = new Handler(null, (index: number) => {
    told.push(index);
    if (next === null) return;
    // The nested run still finds 2 in `next` and selects 2 again. That is no change, so no third
    // run follows and `next` ends as null.
    [selector.selectedIndex, next] = [next, null];
  });
  const after = (change: () => void) => {
    told.length = 0;
    change();
    return [...told, `now ${selector.selectedIndex}`];
  };

  expect(selector.selectedIndex).toBe(-1);
  expect(after(() => tap(50, 20))).toEqual([0, 'now 0']);
  expect(after(() => tap(50, 20))).toEqual(['now 0']);
  expect(after(() => void (selector.selectedIndex = 0))).toEqual(['now 0']);
  expect(after(() => void (selector.selectedIndex = -1))).toEqual([-1, 'now -1']);
  expect(after(() => tap(150, 20))).toEqual([1, 'now 1']);
  // An index beyond the three items is kept and told as it stands, not clamped.
  expect(after(() => void (selector.selectedIndex = 9))).toEqual([9, 'now 9']);
  next = 2;
  // The handler hears 0 first, then the 2 it chose itself; the outer change does not win
  // afterwards.
  expect(after(() => tap(50, 20))).toEqual([0, 2, 'now 2']);
});

test('an item whose click closes the screen is not selected any more', () => {
  const tabs = makers['tab bar']() as TabBar;
  stage.addChild(tabs);
  tabs.selectHandler = new Handler(null, () => expect.unreachable());
  tabs.items[0].on(Event.CLICK, null, () => tabs.destroy());
  // Once the first listener has destroyed the bar, neither this one nor the bar's own selecting
  // may run.
  tabs.items[0].on(Event.CLICK, null, () => expect.unreachable());
  tap(50, 20);
  expect(tabs.destroyed).toBe(true);
});

test('new data leaves the selection alone, silently', () => {
  const list = makers.list() as List;
  list.selectedIndex = 2;
  list.selectHandler = new Handler(null, () => expect.unreachable());
  list.array = ['x'];
  expect(list.selectedIndex).toBe(2);
  expect(list.selectedItem).toBeUndefined();
});

test('when a control changes, seen from the listeners of its click', () => {
  const heard: string[] = [];
  const watch = (node: Button) => {
    node.on(Event.CLICK, null, () => void heard.push(`click ${node.selected}`));
    node.on(Event.CHANGE, null, () => void heard.push(`change ${node.selected}`));
    return Object.assign(stage.addChild(node), { width: 100, height: 50 });
  };
  const after = (change: () => void) => {
    heard.length = 0;
    change();
    return heard;
  };

  const check = watch(new CheckBox());
  // A check box has changed before its click is heard, while an item of a tab bar, further down,
  // changes only after it.
  expect(after(() => tap(50, 20))).toEqual(['change true', 'click true']);
  expect(after(() => check.click())).toEqual(['change false', 'click false']);
  expect(after(() => void (check.selected = true))).toEqual(['change true']);
  check.toggle = false;
  expect(after(() => tap(50, 20))).toEqual(['click true']);
  check.removeSelf();

  const tabs = stage.addChild(new TabBar());
  tabs.labels = 'one,two';
  // `watch` moves the button onto the stage, so it has to go back into its bar.
  tabs.addChild(watch(tabs.items[1] as Button)).name = 'item1';
  expect(after(() => tabs.items[1].click())).toEqual(['click false', 'change true']);
  expect(after(() => tabs.items[1].click())).toEqual(['click true']);
  expect(after(() => void (tabs.selectedIndex = 0))).toEqual(['change false']);
});

test('a tab bar places its items when one comes or goes, at no other time', () => {
  const tabs = stage.addChild(new TabBar());
  tabs.space = 10;
  filled(tabs, () => new Box());
  const places = () => tabs.items.map(item => item.x);
  expect(places()).toEqual([0, 110, 220]);

  // None of these four steps changes which items there are, so the hidden one keeps its place and
  // the moved one stays at 50.
  tabs.items[1].visible = false;
  tabs.items[2].x = 50;
  tabs.addChild(new Sprite());
  tabs.selectedIndex = 2;
  expect(places()).toEqual([0, 110, 50]);

  // Lifted out of its bar for a moment, as the tutorial does.
  const last = tabs.items[2];
  stage.addChild(last);
  last.click();
  // Selecting another item first gives the second click something to change.
  tabs.selectedIndex = 0;
  last.click();
  expect(tabs.selectedIndex).toBe(2);
  tabs.addChild(last);
  expect(places()).toEqual([0, 110, 50]);

  // Now the items are placed anew: the last one moves from 50 to 110, right after the first.
  tabs.removeChild(tabs.items[1]);
  expect(places()).toEqual([0, 110]);
});
