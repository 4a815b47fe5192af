/*
 * Tests the holiday pages from both ends. The first three tests feed made-up server messages to
 * the page and its preview and check what is drawn and what is sent back. The last one plays a new
 * player against the real server answers, from work through making to a gift. State 1 is ready to
 * claim, 0 is unfinished and 2 is taken.
 */
import { expect, test } from 'vitest';
import { countOf, give } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { isSeen, open, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { type List, pointer, type Sprite, stage } from '../../../engine';
import { RewardCommonPanel, RewardPanel } from '../../../ui';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { ChristmasNewPanel, NewYearPanel } from './ChristmasNewPanel';
import { ChristmasNewRewardPanel } from './ChristmasNewRewardPanel';

const item = { id: 102, cnt: 5 };
const task = (id: number, state: number) => ({ id, state, desc: `任务${id}`, have: id, need: 2, item: [item] });
const gift = (index: number, state: number) => ({ id: index, index, state, need: 10 * index, reward: [item] });
/**
 * Four tasks and eight gifts, more than the page has cells for, so the counts of three and six in
 * the first test show that the rest are left out.
 */
const holiday = {
  absActID: 7,
  leftTime: 60,
  cnt: 12,
  needItem: [item, item],
  ad: 1,
  task: [1, 0, 2, 1].map((state, i) => task(i + 1, state)),
  giftTask: [3, 1, 1, 0, 0, 0, 0, 0].map((state, i) => gift(i + 1, state)),
};

/**
 * The group list must come first, since it creates the entry with id 7 that the holiday's absActID
 * then refers to. Only after both answers have settled is the page on the stage.
 */
async function show(page: ChristmasNewPanel, panelID: number): Promise<void> {
  const list = [{ id: 7, panelID, name: '佳节', leftTime: 60 }];
  await open(AbsActiviytPanel.instance, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list }));
  await settle();
  receive('GC_HOLIDAY_QUERY', { ...holiday, panelID, opDesc1: '扎1盏花灯' });
  await settle();
  expect(page.inStage()).toBe(true);
}

/**
 * A list may keep cells that are hidden, so just the visible ones are counted and tapped.
 */
const cells = (list: List) => list.cells.filter(isSeen) as Sprite[];

test('three tasks and six gifts are shown; ready ones are claimed, open ones tell what they bring', async () => {
  await show(ChristmasNewPanel.instance, 5001);
  const { listTasks, listGifts } = ChristmasNewPanel.instance.ui;
  expect([cells(listTasks).length, cells(listGifts).length]).toEqual([3, 6]);
  expect(texts(listGifts).slice(0, 2)).toEqual(['12/10', '12/20']);
  // Empties the record of sent messages, so that the check below sees nothing but what the taps
  // cause.
  sent();
  const [ready, unfinished, taken] = cells(listTasks);
  tap(ready);
  tap(taken);
  // One message for two taps: the ready task is asked for, the taken one sends nothing.
  expect(sent()).toEqual([['CG_HOLIDAY_GET_TASK', { absActID: 7, id: 1 }]]);
  await open(RewardPanel.instance, () => tap(unfinished));
  RewardPanel.instance.close();
  tap(cells(listGifts)[1]);
  // The answer marks the second gift as taken while the pointer still rests on it, so a second tap
  // at that spot must count as an echo of the first.
  receive('GC_HOLIDAY_QUERY', { ...holiday, panelID: 5001, giftTask: [3, 2].map((state, i) => gift(i + 1, state)) });
  await settle();
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'a double tap only takes it').toBe(true);
});

test('a making is asked for once, and what came of it is shown', async () => {
  const { instance: page } = NewYearPanel;
  await show(page, 5051);
  expect([page.ui.btnOne.label, page.ui.txtCnt.text]).toEqual(['扎1盏花灯', '12']);
  sent();
  // Tapped twice before any answer comes, yet one request may leave, or twenty would be paid for
  // instead of ten.
  tap(page.ui.btnTen);
  tap(page.ui.btnTen);
  expect(sent()).toEqual([['CG_HOLIDAY_MAKE', { absActID: 7, op: 2 }]]);
  await open(RewardCommonPanel.instance, () => receive('GC_ABS_ACT_GET', { id: 7, index: 2, item: [item] }));
});

test('the preview stands in the order of its numbers, with the odds in percent', async () => {
  const { instance: page } = ChristmasNewPanel;
  const { instance: preview } = ChristmasNewRewardPanel;
  // Given out of order on purpose. Weights are hundredths of a percent, so number 1 weighs 617 and
  // reads 6.17%, and number 3 weighs 1851 and reads 18.51%.
  const list = [3, 1, 2].map(id => ({ id, item, weight: id * 617 }));
  receive('GC_HOLIDAY_REWARD_QUERY', { list });
  expect(preview.loading).toBe(false);
  await show(page, 5001);
  await open(preview, () => receive('GC_HOLIDAY_REWARD_QUERY', { list }));
  await settle();
  expect(texts(preview.ui.panelRewards).filter(text => text.endsWith('%'))).toEqual(['6.17%', '12.34%', '18.51%']);
});

test('work brings material, makings open gifts, and each gift is given once', async () => {
  const { ask, session } = await enter('new cook');
  const absActID = 5001_001;
  session.state(Player).set(session, { LEVEL: 80 });
  session.compare();
  did(session, 'march', 7);
  session.compare();
  expect(countOf(session, 1117)).toBe(7);
  // Seven pieces don't pay for ten makings, so the request is refused without an answer. Three
  // more make it exactly ten.
  const lacking = await ask('CG_HOLIDAY_MAKE', { absActID, op: 2 });
  expect(lacking.GC_HOLIDAY_QUERY).toBeUndefined();
  give(session, [[1117, 3]]);
  expect((await ask('CG_HOLIDAY_MAKE', { absActID, op: 2 })).GC_HOLIDAY_QUERY.cnt).toBe(10);
  // Claims the first gift and returns the states of all six. Ten makings pass its need of 5 but
  // not the 15 of the second.
  const state = async () =>
    (await ask('CG_HOLIDAY_GET_GIFT', { absActID, index: 1 })).GC_HOLIDAY_QUERY.giftTask.map(({ state }) => state);
  const silver = countOf(session, 101);
  expect([await state(), await state()]).toEqual([
    [2, 0, 0, 0, 0, 0],
    [2, 0, 0, 0, 0, 0],
  ]);
  // Claimed twice above, but the prize of 20,000 has come in once.
  expect(countOf(session, 101) - silver).toBe(20_000);
});
