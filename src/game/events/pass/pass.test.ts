/*
 * Checks the pass from both sides. The first tests and the last one drive the real panels with
 * made-up answers, and compare what is shown and which requests go out. The one about merits plays
 * through the server's own code, from a deed to a claimed level and a paid order. Reading sent()
 * also empties it, so a bare call drops earlier requests before the step that counts.
 */
import { expect, test } from 'vitest';
import { DAY } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { open, receive, sent, settle, pass as skip, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { clock, type Sprite } from '../../../engine';
import { type ClaimButton, PanelManager, RapidScrollView } from '../../../ui';
import { takeOrder } from '../../shop/server';
import '../EventHandler';
import { ThemeQOBPanel } from './ThemeQOBPanel';
import { ThemeTokenPanel } from './ThemeTokenPanel';

const pass = ThemeTokenPanel.instance;
const token = { id: 1119, name: '战功', cnt: 100 };

/**
 * The panel opens only once the server has named the event, so the answer has to come within the
 * opening.
 */
const show = () =>
  open(pass, () => {
    pass.show();
    receive('GC_YUNYING_GROUP_LIST', { panelID: 208, list: [{ id: 7, panelID: 208 }] });
  });

/**
 * Level i asks for 40 * (i + 1) tokens: 40, 80, 120 and so on. Statuses are taken as given, even
 * where they don't fit cnt.
 */
async function tell(statuses: number[], buyQOB: number, cnt = 100): Promise<void> {
  const list = statuses.map((status, i) => ({ id: i + 1, status, needProcess: 40 * (i + 1) }));
  receive('GC_THEMETOKEN_REWARD_QUERY', { absActID: 7, adItem: { ...token, cnt }, list, buyQOB });
  await settle();
}

interface Row {
  claim: ClaimButton;
  imgUp: Sprite;
  imgDown: Sprite;
}

/** What code sets of a level, whichever layer it lies in. */
const rowOf = (index: number): Row =>
  Object.assign({}, ...pass.ui.panelLevels.getComponent(RapidScrollView)!.getItemListByIndex(index)!);

// A level that lacks tokens still has its button, but the tap only shows a message, so nothing is
// sent and the outcome is 'nothing'. Only the third level differs by tier: it leads to the
// purchase, or claims the paid reward.
test('what a level offers depends on its state and on the paid tier', async () => {
  await show();
  const claimed = 'CG_THEMETOKEN_REWARD_GET';
  for (const buyQOB of [0, 1]) {
    const done: string[] = [];
    for (const index of [0, 1, 2, 3]) {
      await tell([0, 1, 2, 3], buyQOB);
      const { btnGet, btnGo, imgTaken } = rowOf(index).claim;
      sent();
      if (btnGet.visible) tap(btnGet);
      done.push(sent()[0]?.[0] ?? (btnGo.visible ? 'go' : imgTaken.visible ? 'taken' : 'nothing'));
    }
    expect(done).toEqual(['nothing', claimed, buyQOB ? claimed : 'go', 'taken']);
  }
});

test.each([
  [10, [0, 0]],
  [40, [0, 0]],
  [60, [0.5, 0]],
  [80, [1, 0]],
  [999, [1, 1]],
])('with %i tokens the bar is filled from level to level', async (cnt, filled) => {
  // With 60 tokens the way from 40 to 80 is half done: the lower rail of the first level is full
  // at 67, the upper one of the second is empty, and 67 is 0.5 * 134.
  await show();
  await tell([0, 0, 0], 0, cnt);
  const [first, second, third] = [0, 1, 2].map(rowOf);
  const whole = 2 * 67;
  expect([first.imgDown.height + second.imgUp.height, second.imgDown.height + third.imgUp.height]).toEqual(
    filled.map(part => part * whole),
  );
});

test('tasks stand by what can be done with them, and the paid tier can’t be entered before the pass', async () => {
  pass.actID = -1;
  PanelManager.open(212);
  expect([ThemeQOBPanel.instance.inStage(), sent()]).toEqual([false, [['CG_YUNYING_GROUP_LIST', { panelID: 208 }]]]);
  await show();
  pass.ui.tab.selectedIndex = 1;
  const task = (id: number, status: number) => ({ id, status, desc: `任务${id}`, maxCnt: 1 });
  // The second tab is type 2, so this answer for type 3 must be dropped.
  receive('GC_THEMETOKEN_TASK_QUERY', { type: 3, taskList: [task(9, 1)] });
  receive('GC_THEMETOKEN_TASK_QUERY', { absActID: 7, type: 2, taskList: [task(1, 2), task(2, 0), task(4, 1), task(3, 1)] });
  await settle();
  // Claimable tasks come first, by id, then the unfinished one, then the taken one.
  expect(texts(pass.ui.panelTasks).filter(text => text.startsWith('任务'))).toEqual(['任务3', '任务4', '任务2', '任务1']);
  sent();
  const layers = pass.ui.panelTasks.getComponent(RapidScrollView)!.getItemListByIndex(0)!;
  tap((Object.assign({}, ...layers) as Row).claim.btnGet);
  // With the task the tokens above the tabs have changed.
  expect(sent()).toEqual([
    ['CG_THEMETOKEN_TASK_GET', { absActID: 7, type: 2, id: 3 }],
    ['CG_THEMETOKEN_QUERY', { absActID: 7, type: 1 }],
  ]);
  // A link may lead here while it is open.
  await show();
  expect([pass.ui.tab.selectedIndex, pass.ui.boxReward.visible]).toEqual([0, true]);
  sent();
  // Else the paid tier would be on sale again for whoever has bought it from this page.
  receive('GC_THEMETOKEN_QOB_BUY', {});
  expect(sent()).toEqual([['CG_THEMETOKEN_QUERY', { absActID: 7, type: 1 }]]);
});

test('merits come from tasks, and the paid tier adds to levels that are taken already', async () => {
  const { ask, session } = await enter('new cadet');
  const absActID = 208_001;
  const level = async () => {
    const { GC_THEMETOKEN_REWARD_QUERY: told } = await ask('CG_THEMETOKEN_REWARD_GET', { absActID, id: 1 });
    return [told.adItem.cnt, told.list[0].status];
  };
  session.state(Player).set(session, { LEVEL: 80 });
  expect(await level()).toEqual([0, 0]);
  // Forty marches fulfil the weekly task that asks for 40 and brings 50 merits.
  did(session, 'march', 40);
  const { GC_THEMETOKEN_TASK_QUERY: weekly } = await ask('CG_THEMETOKEN_QUERY', { absActID, type: 3 });
  const { id } = weekly.taskList.find(({ status }) => status === 1)!;
  // The second claim must add nothing, so the count below stays 50.
  for (const _ of [1, 2]) await ask('CG_THEMETOKEN_TASK_GET', { absActID, type: 3, id });
  expect([await level(), await level()]).toEqual([
    [50, 2],
    [50, 2],
  ]);
  const { GC_THEMETOKEN_QOB_QUERY: offer } = await ask('CG_THEMETOKEN_QUERY', { absActID, type: 4 });
  takeOrder(new URLSearchParams({ account: 'new cadet', payid: String(offer.buyItem.buyID) }));
  // The free reward was taken before; the same request now fetches the paid one and moves the
  // level from 2 to 3.
  expect(await level()).toEqual([50, 3]);
});

test('who has the pass open at midnight sees the tasks of the new day, and the next pass', async () => {
  await show();
  tap(pass.ui.tab.items[1]);
  sent();
  clock.advance(DAY * 1000);
  skip(5000);
  // Type 2 is the open page, type 1 the tokens above the tabs. Other screens may ask too, so only
  // these are looked for.
  const asked = [1, 2].map(type => ['CG_THEMETOKEN_QUERY', { absActID: 7, type }]);
  expect(sent()).toEqual(expect.arrayContaining(asked));
});
