/*
 * Checks the scoring and the wind of `series` by numbers, then plays whole shots through the real
 * panels with pointer events and passed time. The panels are single instances and `best` belongs
 * to its module, so both carry over from one test to the next; opening the range gives it a fresh
 * `Series`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { open, pass, press, resize, settle, tap, texts } from '../../../test/harness';
import { Global } from '../../core';
import { pointer, stage } from '../../engine';
import { best, ringAt, Series, Wind } from './series';
import { shejianPanel } from './shejianPanel';
import { shejianRankDialog } from './shejianRankDialog';
import { shejianrestartPanel } from './shejianrestartPanel';
import { shejianresultPanel } from './shejianresultPanel';
import { CENTRE, CLOSE_UP } from './target';

const range = shejianPanel.instance;
const result = shejianresultPanel.instance;

/** A calm day and a steady hand. */
beforeEach(() => {
  // With 0.1 `drawConditions` finds neither wind (0.1 is not above 0.2) nor a moving target (not
  // above 0.5), and each tremble is the same small step up and to the left.
  vi.spyOn(Math, 'random').mockReturnValue(0.1);
  Global.XYX_STARTTIME = Date.now();
});

/** Aims at a place of the target, given in the close-up, and shoots. */
async function shoot(x: number = CENTRE.x, y: number = CENTRE.y, release = () => pointer.up(300, 900)): Promise<void> {
  const { arrow, bazi } = range.ui;
  pointer.down(300, 900 + stage.y);
  // Shorter than the 50 ms before the first tremble, so the aim still rests when the distance to
  // the target is measured from it. The move then sets the aim from its resting place plus the
  // finger's way, which makes it land exactly.
  pass(30);
  const dx = bazi.x + x / CLOSE_UP - arrow.x;
  const dy = bazi.y + y / CLOSE_UP - arrow.y;
  pointer.move(300 + dx, 900 + dy + stage.y);
  release();
  pointer.leave();
  await settle();
}

// A ring ends just before its radius: 33.9 is still a ten, 34 is a nine, and 255 is off the
// target.
test.each([
  [0, 10],
  [33.9, 10],
  [34, 9],
  [231.9, 2],
  [254.9, 1],
  [255, 0],
])('%d px from the middle is ring %d', (distance, ring) => {
  expect(ringAt(CENTRE.x + distance, CENTRE.y)).toBe(ring);
});

// Wind of 15 carries 23 * 15 / 5 = 69 px, to the left from the east. A target going right takes
// off 23 more, -92; going left it gives 23 back, -46. In a calm even a moving target adds nothing.
test.each([
  ['calm', Wind.CALM, 1, true, 0],
  ['east', Wind.EAST, 0, true, -69],
  ['west', Wind.WEST, 0, true, 69],
  ['east, the target goes right', Wind.EAST, 1, true, -92],
  ['east, the target goes left', Wind.EAST, 1, false, -46],
])('wind: %s', (_, isFeng, isMove, toTheRight, drift) => {
  expect(Object.assign(new Series(), { isFeng, fengLv: 15, isMove }).drift(toTheRight)).toBe(drift);
});

test('ten arrows make a series, whichever way the results are closed; then another begins', async () => {
  await open(range);
  for (let left = 10; left > 0; left--) {
    expect(range.ui.countText.text).toBe(`${left}/10`);
    await shoot();
    expect([result.inStage(), result.ui.scoleText.text]).toEqual([true, '10环']);
    if (left % 2) tap('btnBack');
    else press(10, 10);
    expect(result.inStage()).toBe(false);
  }
  await settle();
  const restart = shejianrestartPanel.instance;
  expect([restart.inStage(), restart.ui.txtScore.text, best.score]).toEqual([true, '100环', 100]);
  tap(restart.ui.btnRank);
  await settle();
  // Nobody else has hit the middle ten times in so short a time.
  expect(texts(shejianRankDialog.instance.ui.own)).toEqual(expect.arrayContaining(['我', '100']));
  expect(shejianRankDialog.instance.ui.list.array[0].name).toBe('我');
  tap('btnClose');
  tap(restart.ui.btnBack);
  expect([restart.inStage(), range.ui.countText.text, range.ui.totalScoreText.text]).toEqual([false, '10/10', '0环']);
});

test('on a tall phone the aim rests where it does on others', async () => {
  resize(720, 1560);
  await open(range);
  const { arrow, bazi } = range.ui;
  expect([arrow.toStage().y - bazi.toStage().y, arrow.toStage().x]).toEqual([92, 322]);
  resize(720, 1280);
});

test('a miss is a shot as well, and the range shows what awaits the next one', async () => {
  await open(range);
  // Set before the shot, because the conditions for the next arrow are drawn when its result is
  // shown: 0.7 gives a west wind and a moving target.
  vi.spyOn(Math, 'random').mockReturnValue(0.7);
  await shoot(CENTRE.x + 400, CENTRE.y);
  expect([result.ui.txtTitle.text, result.ui.arrow.visible, range.ui.countText.text]).toEqual(['脱靶', false, '9/10']);
  expect(range.ui.fengText.text).toBe('西风 2.5级');
  const { x } = range.ui.bazi;
  pass(500);
  expect(range.ui.bazi.x).toBeGreaterThan(x);
});

test('the aim wanders off while the finger rests, and a finger lifted over a button shoots', async () => {
  await open(range);
  const { arrow, btnRank } = range.ui;
  pointer.down(300, 900 + stage.y);
  // About 20 trembles of (0.1 - 0.5) * 3 = -1.2 px each, some 24 px from the rest at (360, 560).
  pass(1000);
  expect([arrow.x < 350, arrow.y < 550]).toEqual([true, true]);
  const { x, y } = btnRank.toStage();
  pointer.move(x + 20, y + 20 + stage.y);
  pointer.up(x + 20, y + 20 + stage.y);
  await settle();
  expect(result.inStage()).toBe(true);
});

test('a touch that the system takes away costs no arrow', async () => {
  await open(range);
  pointer.down(300, 900 + stage.y);
  pass(300);
  pointer.cancel();
  await settle();
  expect([result.inStage(), range.ui.countText.text, range.ui.playerArrow.visible]).toEqual([false, '10/10', true]);
  await shoot();
  expect(result.inStage()).toBe(true);
});
