/*
 * Exercises the elite summon from both ends. Most tests play the server themselves: they feed
 * messages in with `receive`, press buttons with `tap`, and compare what is shown and what was
 * sent. One test enters the real server code instead and checks its answers. Reading `sent()` also
 * empties the log, so each comparison covers just the messages since the previous reading.
 */
import { beforeEach, expect, test } from 'vitest';
import { countOf } from '../../../../server/bag';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { ItemDefine } from '../../../core';
import { RapidScrollView, RewardCommonPanel } from '../../../ui';
import '../../events/EventHandler';
import '../recruit/DrawCardHandler';
import { RewardSuccessPanel } from '../reveal/RewardSuccessPanel';
import './EliteHandler';
import { AbsHeroDetailPanel } from './AbsHeroDetailPanel';
import { LimitHeroPanel } from './LimitHeroPanel';
import { LimitHeroSelectPanel } from './LimitHeroSelectPanel';

const { ITEM_SHENJIANGLING: TOKEN } = ItemDefine;
const page = LimitHeroPanel.instance;
const result = RewardSuccessPanel.instance;
const summary = RewardCommonPanel.instance;

const hold = (cnt: number) => receive('GC_BAG_LIST', { isFirst: 1, list: [{ id: TOKEN, cnt }] });
const cost = (cnt: number) => ({ id: TOKEN, icon: TOKEN, cnt, name: '神将令' });
/**
 * `nextFreeTime` is the number of seconds still to wait, not a moment: after `tell(2)`, passing
 * 3000 ms makes the draw free.
 */
const tell = (nextFreeTime: number) =>
  receive('GC_ABS_ACT_SUMMON_ELITE_QUERY', {
    nextFreeTime,
    leftTime: 90,
    leftCnt: 12,
    heroItems: [{ id: 505027, name: '冥月姬', body: '505027', camp: 5, job: 4 }],
    items: [cost(1), cost(10)],
  });
/**
 * Id 4 is the pool id that the server uses for this summon. The hero list stays empty, since these
 * tests care about the items alone.
 */
const answer = (...items: [id: number, cnt: number][]) =>
  receive('GC_DRAWCARD_OP', { data: { id: 4, heros: [], items: items.map(([id, cnt]) => ({ id, cnt })) } });

// The group list gives the activity the id 7, which is why the expected messages carry it. The
// last `sent()` discards what opening the page has sent.
beforeEach(async () => {
  hold(10);
  await open(page, async () => {
    receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list: [{ id: 7, panelID: 120, name: '招将' }] });
    await settle();
  });
  tell(60);
  await settle();
  sent();
});

const close = () => {
  result.close();
  result.close();
};

test('a free draw asks for nothing, ten draws for ten tokens', async () => {
  // Nine tokens are one short of the price of ten draws, so the tap sends nothing.
  hold(9);
  tap('btnCallTen');
  expect(sent()).toEqual([]);
  // With no token and 60 seconds left, a single draw can be neither paid nor free.
  hold(0);
  tap('btnCallOne');
  expect(sent()).toEqual([]);
  tell(2);
  pass(3000);
  expect(page.ui.txtFree.text).toBe('免费招将');
  tap('btnCallOne');
  // This token could pay for another draw, yet the second tap adds no message while the first is
  // unanswered.
  hold(1);
  tap('btnCallOne');
  expect(sent()).toEqual([['CG_ABS_ACT_SUMMON_ELITE_DRAW', { absActID: 7, op: 1 }]]);
  // The next one may not be free.
  answer();
  await settle();
  expect(sent()).toEqual([['CG_ABS_ACT_DETAIL_QUERY', { absActID: 7 }]]);
});

test('tokens that were bought show at once', () => {
  receive('GC_ITEM_BAG_CHANGE', { itemID: TOKEN, itemCnt: 11 });
  expect(page.ui.txtOwned.text).toBe('11');
});

test('what comes in place of heroes is summed up when the last results close', async () => {
  tap('btnCallTen');
  answer([301, 5], [300, 2]);
  await settle();
  pass(4000);
  await settle();
  close();
  await settle();
  expect(summary.inStage()).toBe(true);
  summary.close();

  tap('btnCallTen');
  answer([301, 5]);
  await settle();
  pass(4000);
  // Drawing again hides the result without a summary, because the items of this round wait for
  // those of the next.
  tap('btnAgain');
  expect([result.inStage(), summary.inStage()]).toEqual([false, false]);
  answer([300, 2], [301, 3]);
  await settle();
  pass(4000);
  close();
  await settle();
  // Both rounds are added up by item: 5 + 3 = 8 of 301 and 2 of 300. Had the round summed up
  // before the first `summary.close()` been kept, 301 would stand at 13.
  expect(texts(summary.ui)).toEqual(expect.arrayContaining(['2', '8']));
});

test('a result that comes when the page has closed is not shown', async () => {
  tap('btnClose');
  answer([300, 2]);
  await settle();
  expect(result.inStage()).toBe(false);
});

test('the rules are numbered', async () => {
  const panel = AbsHeroDetailPanel.instance;
  await open(panel, () => panel.show(7));
  receive('GC_ABS_ACT_SUMMON_ELITE_DETAIL_QUERY', { details: [{ str: '甲' }, { str: '乙' }] });
  expect(panel.ui.txtDetails.innerHTML).toBe('1、甲<br><br><br>2、乙');
});

test('the server draws by its odds, the tenth never plain, and lets the guest fight', async () => {
  const { ask, session } = await enter('elite');
  const tokens = countOf(session, TOKEN);
  const { data } = (await ask('CG_ABS_ACT_SUMMON_ELITE_DRAW', { absActID: 120_001, op: 2 })).GC_DRAWCARD_OP;
  expect([data.heros.length, countOf(session, TOKEN)]).toEqual([10, tokens - 10]);
  // Holds however the odds fall: if the first nine bring nobody above three stars, the last is
  // drawn from the better rows alone.
  expect(Math.max(...data.heros.map(({ heroSimple }) => heroSimple[0].star))).toBeGreaterThan(3);

  const { heroItems } = (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: 120_001 })).GC_ABS_ACT_SUMMON_ELITE_QUERY;
  // The server accepts only its current guest for this fight, so the id is taken from its own
  // answer.
  const { GC_COMBAT_FINISH } = await ask('CG_FIRST_CHARGE_REPEAT_VIDEO', { absActID: 120_001, heroID: heroItems[0].id });
  expect(GC_COMBAT_FINISH.data.result.map(({ body }) => body)).toContain(heroItems[0].body);
});

test('a wish names one of the guests; another camp takes the choice back', async () => {
  const { instance: dialog } = LimitHeroSelectPanel;
  tap('btnWish');
  tap('btnWish');
  // Two taps lead to one request, since `show` goes through `askOnce`.
  expect(sent()).toEqual([['CG_ABS_ACT_SUMMON_ELITE_XINYI', { absActID: 7 }]]);
  const heroItems = [1, 4, 1].map((camp, i) => ({ id: i + 1, camp, name: `将${i + 1}` }));
  await open(dialog, () => receive('GC_ABS_ACT_SUMMON_ELITE_XINYI', { heroItems, newHero: [2] }));
  await settle();
  const shown = () => texts(dialog.ui.panelHeroes).filter(text => text.startsWith('将'));
  const choose = () => tap(dialog.ui.panelHeroes.getComponent(RapidScrollView)!.getItemListByIndex(0)![0]);
  expect([shown(), texts(dialog.ui.panelHeroes).includes('新')]).toEqual([['将1', '将2', '将3'], true]);
  choose();
  dialog.ui.camps.choose(4);
  await settle();
  expect(shown()).toEqual(['将2']);
  tap(dialog.ui.btnSure);
  // The change of camp cleared the choice, so confirming sends nothing and the dialog stays open.
  expect([dialog.inStage(), sent()]).toEqual([true, []]);
  // The first cell is now hero 2, the only one of camp 4, hence the id expected below.
  choose();
  tap(dialog.ui.btnSure);
  expect([dialog.inStage(), sent()]).toEqual([false, [['CG_ABS_ACT_SUMMON_ELITE_CHOOSE', { absActID: 7, heroID: 2 }]]]);
});
