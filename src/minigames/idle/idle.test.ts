/*
 * Plays the idle game through its real screens, with taps and a clock moved by hand, and checks
 * balances, bag, missions and chapters after each scene. Every test starts from removed saves
 * through begin, which ends the game, disposes its screens and starts again from the title. Tests
 * call begin a second time to prove that state comes back from storage. The shared data singleton
 * outlives both, so figures are compared with a fresh start of 25,000 ingots and 50,000 copper.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { open, pass, settle, tap, texts } from '../../../test/harness';
import { type Sprite, storage } from '../../engine';
import { BagControl } from './BagControl';
import { ChapterControl } from './ChapterControl';
import { ExpeditionControl } from './ExpeditionControl';
import { FightControl } from './FightControl';
import { GameData } from './GameData';
import game from './game';
import { HangUpGameMainPanel } from './HangUpGameMainPanel';
import { HomeControl } from './HomeControl';
import { ManorControl } from './ManorControl';
import { ResultControl } from './ResultControl';

const data = GameData.getInstance();
const home = HomeControl.instance;

/** As a page that has just been loaded. */
async function begin(): Promise<void> {
  // Ending the game comes before disposing the screens, and both before the title is opened, so
  // that nothing from the previous run stays on stage.
  game.end();
  for (const screen of game.screens) screen.dispose();
  await open(HangUpGameMainPanel.instance);
  await settle();
  tap('startBtn');
  await settle();
}

async function go(button: string): Promise<void> {
  tap(button);
  await settle();
}

beforeEach(async () => {
  // The records must go before begin, which would otherwise load what the last test had saved.
  for (const key of ['Role', 'Role_house']) storage.remove(key);
  await begin();
});

test('ten heroes are paid for, revealed one by one, and still there tomorrow', async () => {
  tap('tenBtn');
  expect([data.Ingot, home.ui.ingotNum.text]).toEqual([23_000, '23000']);
  const cards = home.ui.heroBox.children;
  for (const card of cards) {
    // Checked before each tap, so the button must still be hidden while the tenth card is face
    // down.
    expect(home.ui.tenAwardBox.visible).toBe(false);
    tap(card);
    // A second tap on a turned card must not count: if it did, the button would show after five
    // cards and the check above would fail on the sixth.
    tap(card);
  }
  tap('tenOkBtn');
  expect(home.ui.tenBox.visible).toBe(false);
  await begin();
  // Equal heroes share one entry, so the sum of num is ten even when the bag has fewer entries.
  expect([data.Ingot, data.bagData.reduce((sum, { num }) => sum + num, 0)]).toEqual([23_000, 10]);
  await go('bagBtn');
  expect(BagControl.instance.ui.heroList.cells).toHaveLength(data.bagData.length);
  await go('backBtn');
  expect(home.inStage()).toBe(true);
});

test.each([
  ['oneBtn', 220],
  ['tenBtn', 2000],
])('%s asks for its price', (button, price) => {
  // One ingot short leaves the balance alone and shows the message; the exact price is enough and
  // leaves 0.
  data.Ingot = price - 1;
  tap(button);
  expect([data.Ingot, texts().includes('元宝不足')]).toEqual([price - 1, true]);
  data.Ingot = price;
  tap(button);
  expect(data.Ingot).toBe(0);
});

test('there is one gift a day, also after a new beginning', async () => {
  const take = () => {
    tap('libateBtn');
    tap('startLibateBtn');
    return [data.Ingot, data.Copper];
  };
  expect(take()).toEqual([27_000, 100_000]);
  await begin();
  expect(take()).toEqual([27_000, 100_000]);
  expect(texts()).toContain('今天已领取！');
  // Moving the last gift back by 24 hours makes it a new day at whatever hour the test runs.
  data.libateTime -= 24 * 3_600_000;
  expect(take()).toEqual([29_000, 150_000]);
});

test('an expedition takes its heroes along, and they come home with the reward', async () => {
  // A fixed random number makes the reward predictable: 200 ingots further down.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  data.addBag([102021, 102021, 305001]);
  await go('expeditionBtn');
  const { ui } = ExpeditionControl.instance;
  const row = (i: number) => ui.expeditionList.cells[i];
  tap(row(1));
  expect(texts()).toContain('先完成上一回');

  tap(row(0));
  tap(ui.heroList.cells[0]);
  // Closing without setting out must give the chosen hero back, so the stack of two is whole
  // again.
  tap('closeBtn');
  expect(data.bagData.map(({ num, isDis }) => [num, isDis])).toEqual([
    [2, 0],
    [1, 0],
  ]);

  tap(row(0));
  tap(ui.heroList.cells[0]);
  tap('expditionBtn');
  expect([data.Copper, row(0).timeText.text]).toEqual([49_000, '10:00']);
  await begin();
  expect(data.bagData.map(({ isDis }) => isDis)).toEqual([1, 0]);
  await go('expeditionBtn');
  // An expedition lasts 600 seconds. With its start moved back by 599 it is not finished yet, and
  // the two seconds below carry it over the end.
  data.missionStatic[0].time -= 599_000;
  tap(ExpeditionControl.instance.ui.expeditionList.cells[0]);
  expect(ExpeditionControl.instance.ui.eAwardBox.visible).toBe(false);
  pass(2000);
  tap(ExpeditionControl.instance.ui.expeditionList.cells[0]);
  tap('eOkBtn');
  tap('eOkBtn');
  expect([data.Ingot, data.missionStatic[0].isPass]).toEqual([25_200, true]);
  expect(data.bagData.map(({ isDis }) => isDis)).toEqual([0, 0]);
});

test('a manor pays each minute, the next level more, whatever screen is open', async () => {
  // Until the manor has been opened for the first time, a minute brings nothing.
  pass(61_000);
  expect(data.Copper).toBe(50_000);
  await go('manorBtn');
  pass(60_500);
  expect([data.Copper, data.Ingot]).toEqual([51_000, 25_010]);
  const { ui } = ManorControl.instance;
  tap(ui.manorList.cells[1].clickItem);
  tap('okBtn');
  expect([data.Copper, data.g_manorLv]).toEqual([50_000, 1]);
  await go('backBtn');
  pass(60_000);
  expect([data.Copper, home.ui.copperNum.text]).toEqual([52_000, '52000']);
  await begin();
  // After a restart the income runs without a visit to the manor: 52,000 and 2,000 more.
  pass(60_500);
  expect(data.Copper).toBe(54_000);
});

test.each([
  ['no text of a record', '{"chap'],
  ['a list', '[1]'],
  ['gaps', '{"chapter":[null,{"num":2,"star":9}],"ingot":-5,"copper":"x"}'],
])('a save that is damaged is filled up: %s', async (_, text) => {
  storage.set('Role', text);
  // The same damage goes into the second record. Only the third text contains the word to replace,
  // which turns its chapters into bag entries that are no heroes.
  storage.set('Role_house', text.replace('chapter', 'bagData'));
  await begin();
  expect([data.Ingot, data.Copper, data.Current, data.Chapter[0]]).toEqual([25_000, 50_000, 1, { num: 1, star: 0, state: 1 }]);
  expect([data.bagData, data.missionStatic.length]).toEqual([[], 5]);
});

/** Into a chapter, under the wipe. */
async function enter(chapter: number): Promise<void> {
  await go('chapterBtn');
  tap(ChapterControl.instance.ui.chapterList.cells[chapter - 1]);
  // The wipe lasts 600 ms, as its last layer starts after 400 and moves for 200.
  pass(700);
  await settle();
}

const steps = (...buttons: string[]) => {
  for (const button of buttons) {
    tap(button);
    pass(350);
  }
};

test('a chapter is won once, by what its blows have cost, and leads on to the next', async () => {
  await enter(1);
  steps('upBtn', 'upBtn', 'wBtn2');
  // The turn cuts the blow short.
  steps('leftBtn');
  await settle();
  // The blow costs 70, which is over the 50 for three stars but within the 100 for two.
  expect([data.Ingot, data.Chapter[0], data.Chapter[1]]).toEqual([
    24_930,
    { num: 1, star: 2, state: 2 },
    { num: 2, star: 0, state: 1 },
  ]);
  const { ui } = ResultControl.instance;
  expect([ui.allCost.text, ui.hook2.visible, ui.hook3.visible, ui.nextBtn.disabled]).toEqual(['70', true, false, false]);
  pass(300);
  tap('nextBtn');
  pass(700);
  expect([data.Current, FightControl.instance.ui.level.text]).toEqual([2, '第2回']);
  // One step up puts the hero before two monsters in a column. The same weapon hits both for 70,
  // exactly the limit for three stars.
  steps('upBtn', 'wBtn2');
  pass(1200);
  await settle();
  expect(data.Chapter[1]!.star).toBe(3);
});

test('what costs too much is lost: it takes no ingots, and does not lead on', async () => {
  await enter(6);
  data.Chapter = { num: 6, star: 3, state: 2 };
  // Five blows with the third weapon go over the 300 that chapter 6 allows at most.
  steps('upBtn', 'upBtn', 'upBtn', 'wBtn3', 'upBtn', 'wBtn3', 'upBtn', 'wBtn3');
  steps('downBtn', 'downBtn', 'leftBtn', 'wBtn3', 'rightBtn', 'wBtn3');
  pass(1200);
  await settle();
  expect([data.Ingot, data.Chapter[5]]).toEqual([25_000, { num: 6, star: 0, state: 1 }]);
  expect(ResultControl.instance.ui.nextBtn.disabled).toBe(true);
});

test('who leaves before his last blow has ended has won nothing', async () => {
  await enter(1);
  steps('upBtn', 'upBtn');
  tap('wBtn1');
  tap('refreshBtn');
  pass(3000);
  await settle();
  expect([data.Ingot, ResultControl.instance.inStage()]).toEqual([25_000, false]);
  const figures = (FightControl.instance.ui.mapList as unknown as { content: Sprite }).content.children;
  // The 49 cells of the floor, the hero and one monster: figures of the abandoned attempt must not
  // remain.
  expect(figures).toHaveLength(49 + 2);
});

test('a result does not stay over the next attempt', async () => {
  await enter(1);
  steps('upBtn', 'upBtn', 'wBtn2');
  pass(500);
  tap('refreshBtn');
  pass(400);
  await settle();
  expect([data.Ingot, ResultControl.instance.inStage()]).toEqual([24_930, true]);
  // Now 700 ms have gone by since the restart, so the wipe is over and has taken the result with
  // it.
  pass(300);
  expect([FightControl.instance.inStage(), ResultControl.instance.inStage()]).toEqual([true, false]);
});
