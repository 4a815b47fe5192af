/*
 * Checks the split of an amount into places, then the first charm page and finally the server's
 * rules. The page tests play the server themselves: they hand in answers with `receive` and let
 * time pass step by step. The last test enters a world with the real server feature and asks it
 * for draws.
 */
import { expect, test, vi } from 'vitest';
import { countOf } from '../../../../server/bag';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { RewardCommonPanel, StageMaskPanel } from '../../../ui';
import { takeOrder } from '../../shop/server';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { getNumbers } from './Reel';
import { ZSCatPanel } from './ZSCatPanel';

const page = ZSCatPanel.instance;
const mask = StageMaskPanel.instance;

test.each([
  [7, [7, 0, 0, 0, 0]],
  [10_000, [0, 0, 0, 0, 1]],
  [99_999, [9, 9, 9, 9, 9]],
  [123_456, [56, 4, 3, 2, 1]],
])('%i takes five places', (amount, digits) => {
  expect(getNumbers(amount)).toEqual(digits);
});

/**
 * The fields come last, so a test can also replace the 60 seconds that are left.
 */
const state = (fields: object) => receive('GC_ABS_ACT_ZCJB_QUERY', { panelID: 181, leftTime: 60, ...fields });

async function show(): Promise<void> {
  await open(page, async () => {
    receive('GC_YUNYING_GROUP_LIST', { panelID: 501, list: [{ id: 7, panelID: 181 }] });
    await settle();
  });
  state({ leftCnt: 2, costZuanshi: 100, getZuanshi2: 188 });
  // Empties the record of what opening the page has sent, so that a test sees just its own
  // requests.
  sent();
}

/** Only one digit of each strip is behind its window. */
const shown = () =>
  [5, 4, 3, 2, 1].map(place => {
    // After a spin the strip stands at -20 * 120 = -2400. The glyph in row 20 has y = 2410, which
    // gives 10 and counts as visible; the one in row 21 gives 130 and does not.
    const strip = page.ui.find(`box${place}`)!;
    return texts(strip.children.find(glyph => glyph.y + strip.y > 0 && glyph.y + strip.y < 100)!)[0];
  });

test('the digits stop at what was won; the news wait until then', async () => {
  await open(mask);
  mask.close();
  await show();
  tap('btnPlay');
  // The second tap must not send a second request.
  tap('btnPlay');
  expect(sent()).toEqual([['CG_ABS_ACT_ZCJB_DO', { absActID: 7 }]]);
  receive('GC_ABS_ACT_ZCJB_DO', { panelID: 181, getZuanshi: 1234 });
  pass(1000);
  state({ leftCnt: 1, costZuanshi: 300, getZuanshi2: 488 });
  // The count changes at once, but the new price of 300 would give away that the draw is over, so
  // the old one stays.
  expect([page.ui.txtCnt.text, page.ui.txtCost.text, mask.inStage()]).toEqual(['1', '100', true]);
  // 1000 + 2600 = 3600 ms, just past the page's `whole` of 3500.
  pass(2600);
  await settle();
  expect([page.ui.txtCost.text, mask.inStage(), RewardCommonPanel.instance.inStage()]).toEqual(['300', false, true]);
  expect(shown()).toEqual(['0', '1', '2', '3', '4']);
  RewardCommonPanel.instance.close();
});

test('the screen is free again also when it was closed while the digits were spinning', async () => {
  await show();
  receive('GC_ABS_ACT_ZCJB_DO', { panelID: 181, getZuanshi: 5 });
  pass(500);
  AbsActiviytPanel.instance.close();
  pass(3100);
  expect(mask.inStage()).toBe(false);
  RewardCommonPanel.instance.close();
});

test('who leaves before the answer is told what he has won, and can go on', async () => {
  await show();
  AbsActiviytPanel.instance.close();
  receive('GC_ABS_ACT_ZCJB_DO', { panelID: 181, getZuanshi: 5 });
  await settle();
  expect([mask.inStage(), RewardCommonPanel.instance.inStage()]).toEqual([false, true]);
  RewardCommonPanel.instance.close();
});

test('each draw brings more than it takes; further ones come with a top-up', async () => {
  vi.stubEnv('EVENTS', 'all');
  const { ask, session } = await enter('lucky');
  const draw = async () => (await ask('CG_ABS_ACT_ZCJB_DO', { absActID: 181_001 })).GC_ABS_ACT_ZCJB_DO?.getZuanshi;
  await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: 181_001 });
  const before = countOf(session, 102);
  const won = await draw();
  expect(won).toBeGreaterThan(100);
  expect(countOf(session, 102)).toBe(before - 100 + won);
  await draw();
  // Two draws are free of any top-up; the third is refused and brings no answer.
  expect(await draw()).toBeUndefined();
  takeOrder(new URLSearchParams({ account: 'lucky', payid: '1' }));
  expect(await draw()).toBeGreaterThan(800);
  vi.unstubAllEnvs();
});
