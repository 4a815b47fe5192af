/*
 * Drives the login and draw task panels with made-up server messages, then asks the game server
 * for the same rewards. The panel tests open a page, feed it a group list and a task list, let it
 * settle and read the texts it shows. The last test skips the panels and claims rewards in a
 * session directly. Together they pin down the order of tasks, the words for each kind of task and
 * the rule that a reward comes once.
 */
import { expect, test } from 'vitest';
import { Player } from '../../../../server/player';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { type ClaimButton, PanelManager, RapidScrollView } from '../../../ui';
import { FuliPanel } from '../containers';
import '../EventHandler';
import { HaoQiPanel } from './HaoQiPanel';
import { VNLoginPanel } from './lists';

// State 1 is ready, 0 still waits and 2 is taken. The ready days 2 and 5 come first by day, then
// 4, then 1.
test('login days stand in their order, those that are ready first', async () => {
  await open(FuliPanel.instance, () => {
    FuliPanel.instance.show(3760, 3761);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 3760, list: [{ id: 5, panelID: 3761 }] });
  });
  // Ids run against the days, 10 - day, so an order by id would give another result and the claim
  // shows whether id or day is sent.
  const list = [
    [5, 1],
    [1, 2],
    [4, 0],
    [2, 1],
  ].map(([day, state]) => ({ id: 10 - day, day, state, desc: `${day}日` }));
  receive('GC_VNLOGIN_QUERY', { panelID: 3761, list, leftTime: 60 });
  await settle();
  const { panelTargets } = VNLoginPanel.instance.ui;
  expect(texts(panelTargets).filter(text => text.endsWith('日'))).toEqual(['2日', '5日', '4日', '1日']);
  // Drops what was sent while opening, so that the next sent() holds the claim alone.
  sent();
  const layers = panelTargets.getComponent(RapidScrollView)!.getItemListByIndex(0)!;
  // The first row is day 2, whose id is 10 - 2 = 8: that is the index the claim must carry.
  tap((layers.find(({ name }) => name === 'ItemButton') as unknown as { claim: ClaimButton }).claim.btnGet);
  expect(sent()).toEqual([['CG_ABS_ACT_GET', { id: 5, index: 8, subIndex: 0, cnt: 0 }]]);
});

test('what a draw task asks for, and how it is claimed', async () => {
  const panel = HaoQiPanel.instance;
  const tasks = [
    [1, 20, 0],
    [2, 2, 0],
    [2, 3, 1],
  ].map(([taskType, needCnt, state], i) => ({ id: i + 1, taskType, needCnt, nowCnt: 7, state, reward: { id: 123, cnt: 1 } }));
  await open(panel, () => {
    PanelManager.open(8091);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 8091, list: [{ id: 6, panelID: 8091 }] });
    receive('GC_HAOQICHOU_QUERY', { taskList: tasks });
  });
  await settle();
  pass(500);
  // Keeps the texts that tell a condition, a progress or a day. The length test drops the bare
  // two-character label of a button.
  const words = () => texts(panel.ui.panelTasks).filter(text => /领取.|[领次].*取$|\/|明日/.test(text) && text.length > 2);
  // Task 3 is ready and leads. Progress, 7/20, stands with the level task but not with the login
  // tasks, though they carry nowCnt 7 too.
  expect(words()).toEqual(['第3日登录可领取', '达到20级可领取', '7/20', '次日登录霸王降临领取', '(明日)']);
  receive('GC_HAOQICHOU_GET', { id: 3 });
  await settle();
  // Once claimed, task 3 moves from the first place to the last.
  expect(words().at(-1)).toBe('第3日登录可领取');
});

test.each([
  ['the logins of the week', 3761_001, 1, 2, 'GC_VNLOGIN_QUERY'],
  ['levels and days', 8091_001, 1, 7, 'GC_HAOQICHOU_QUERY'],
] as const)('%s bring each reward once', async (_, id, ready, open, answer) => {
  const { ask, session } = await enter('new comer');
  session.state(Player).set(session, { LEVEL: 5 });
  // The list comes back as an answer when the claim was accepted, so its presence tells success.
  const taken = async (index: number) => answer in (await ask('CG_ABS_ACT_GET', { id, index }));
  // The claims run one after another: the first takes the reward, the second finds it gone, and
  // the third asks for one not yet reached.
  expect([await taken(ready), await taken(ready), await taken(open)]).toEqual([true, false, false]);
});
