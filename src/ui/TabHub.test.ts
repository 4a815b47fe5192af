/*
 * Runs a tab hub inside a real panel that has four tabs, three pages and a box of fixed size.
 * Before each test a new hub is opened, and its `onShow` selects the first tab, so page 0 starts
 * with `shows` at 1. The tests then either set the bar's index, as a tap would, or call the hub
 * directly, as code with an answer from the server would.
 */
import { beforeEach, expect, test } from 'vitest';
import { open, resize, settle } from '../../test/harness';
import { Box, TabBar, view } from '../engine';
import { Panel, showTabs, TabHub } from '.';

class Page extends Panel {
  uiClass = view('fcm/FcmPanel');
  shows = 0;
  override onShow(): void {
    this.shows++;
  }
}

class Hub extends Panel {
  uiClass = view('fcm/FcmPanel');
  bar = Object.assign(new TabBar(), { labels: '甲,乙,丙,丁' });
  box = Object.assign(new Box(), { width: 600, height: 500 });
  pages = [new Page(), new Page(), new Page()];
  hub!: TabHub;

  override onFirst(): void {
    this.setFull();
    this.ui.addChild(this.bar);
    this.ui.addChild(this.box);
    // The third tab asks the server first; the fourth has no page yet.
    const { bar, box, pages } = this;
    this.hub = new TabHub(this, { bar, box, page: index => pages[index], choose: index => index !== 2 });
  }

  override onShow(): void {
    this.hub.select(0);
  }
}

let hub: Hub;
/**
 * `inStage()` is asked first, so `ui` is not read for a page that is not open.
 */
const shown = () => hub.pages.map(page => page.inStage() && page.ui.onStage);

beforeEach(async () => {
  hub = new Hub();
  await open(hub);
  await settle();
});

test('one page at a time fills the box, follows its size, and goes with the hub', async () => {
  expect(shown()).toEqual([true, false, false]);
  hub.bar.selectedIndex = 1;
  await settle();
  expect(shown()).toEqual([false, true, false]);
  hub.box.height = 700;
  resize(720, 1560);
  expect([hub.pages[1].ui.width, hub.pages[1].ui.height]).toEqual([600, 700]);
  // The bar already stands at 1, so `select` calls the tab handler itself; the page closes and
  // opens again, and `shows` goes from 1 to 2.
  hub.hub.select(1);
  expect([hub.pages[1].shows, shown()[1]]).toEqual([2, true]);
  hub.close();
  expect(shown()).toEqual([false, false, false]);
  await open(hub);
  expect(shown()).toEqual([true, false, false]);
});

test('a tab that asks first opens when the answer comes, unless the player has gone on', async () => {
  hub.bar.selectedIndex = 2;
  await settle();
  expect(shown()).toEqual([true, false, false]);
  hub.hub.enter(2);
  await settle();
  expect(shown()).toEqual([false, false, true]);
  hub.bar.selectedIndex = 0;
  // The bar is back at 0 when the answer for tab 2 comes, so `enter` returns early.
  hub.hub.enter(2);
  await settle();
  expect(shown()).toEqual([true, false, false]);
});

test('a tab that refuses, or has no page yet, leaves the one before chosen', async () => {
  hub.bar.selectedIndex = 3;
  // Page 0 is still open, so the hub goes back without its handler and `shows` stays 1.
  expect([hub.bar.selectedIndex, hub.pages[0].shows]).toEqual([0, 1]);
  hub.bar.selectedIndex = 2;
  hub.hub.clear();
  // With the box empty the handler stays on, so going back opens page 0 again.
  hub.hub.refuse();
  expect([hub.bar.selectedIndex, hub.pages[0].shows]).toEqual([0, 2]);
});

test('hidden tabs leave no gap', () => {
  for (const item of hub.bar.items) item.width = 100;
  showTabs(hub.bar, [false, true, false, true]);
  expect(hub.bar.items.filter(item => item.visible).map(item => item.x)).toEqual([0, 100 + hub.bar.space]);
});
