/*
 * Checks the target events from both ends. The tests of the pages open a container, feed it server
 * messages made by hand, tap the buttons and look at the tab that is shown or at what is sent. The
 * tests of the server enter as a player, raise his deeds with `did` and compare what `goalsOf` or
 * the answers report. In these the first look matters, because it fixes the count from which an
 * event starts.
 */
import { expect, test, vi } from 'vitest';
import { runOf } from '../../../../server/calendar';
import { did } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { open, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Event } from '../../../engine';
import { type ClaimButton, PanelManager, RapidScrollView } from '../../../ui';
import { ExchangeShopPanel } from '../../shop/ExchangeShopPanel';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import { FuliPanel } from '../containers';
import '../../summon/elite/LimitHeroPanel';
import '../../summon/wheel/SGDraw';
import '../EventHandler';
import '../treasureHunt/DragonTreasurePanel2';
import { goalsOf, kinds } from './server';
import type { TargetPage } from './TargetPage';
import { AbsHeroUpgradePanel, ArriveGiftPanel, FestivalDabiaoPanel, SGdabiaoPanel } from './targets';

/**
 * The state is given apart from the numbers, so a target can be ready at 3 of 9. `order` finds the
 * rows by the start of this description.
 */
const target = (id: number, state: number, more = {}) => ({ id, state, desc: `目标${id}`, cur: id, max: 9, ...more });

/**
 * The index is that of the row as displayed, after sorting, and not the id of the target.
 */
const claimOf = ({ ui }: Pick<TargetPage, 'ui'>, index: number) => {
  const row = ui.panelTargets.getComponent(RapidScrollView)!.getItemListByIndex(index)!;
  return (row.find(({ name }) => name === 'ItemButton') as unknown as { claim: ClaimButton }).claim;
};
const order = ({ ui }: Pick<TargetPage, 'ui'>) => texts(ui.panelTargets).filter(text => text.startsWith('目标'));

// Two events share this page, so a message for the one whose tab is not open must not bring it up.
// Rows are expected by state in the order 1, 0, 2, 3, which puts target 3 first and makes it the
// one that is claimed.
test('a ready target is claimed from its event, an open one leads to the summon', async () => {
  const { instance: page } = AbsHeroUpgradePanel;
  const list = [
    { id: 7, panelID: 121, leftTime: 100 },
    { id: 8, panelID: 3083, leftTime: 100 },
    { id: 120, panelID: 120, leftTime: 100 },
  ];
  await open(AbsActiviytPanel.instance, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list }));
  await settle();
  // The other event has the same page.
  receive('GC_ABS_ACT_SUMMON_WIN_SCORE_QUERY', { panelID: 3083, absActId: 8, sunWinScoreMsg: [target(1, 1)] });
  expect(page.ui.visible).toBe(false);
  const sunWinScoreMsg = [target(1, 2), target(2, 0), target(3, 1), target(4, 3)];
  receive('GC_ABS_ACT_SUMMON_WIN_SCORE_QUERY', { panelID: 121, absActId: 7, leftTime: 60, sunWinScoreMsg });
  await settle();
  expect(order(page)).toEqual(['目标3', '目标2', '目标1', '目标4']);
  // Drops what was sent while opening, so that the next look finds the claim alone.
  sent();
  tap(claimOf(page, 0).btnGet);
  expect(sent()).toEqual([['CG_ABS_ACT_GET', { id: 7, index: 3, subIndex: 0, cnt: 0 }]]);
  tap(claimOf(page, 1).btnGo);
  await settle();
  expect([page.inStage(), AbsActiviytPanel.instance.curIndex]).toEqual([false, 2]);
});

// Event 525 is the only one here with a way to the hunt. Its button must end at index 1, the tab
// of event 307_001, although the list names that tab by panel 307.
test('the targets of the treasure hunt lead to its board', async () => {
  const list = [
    { id: 525, panelID: 3084, leftTime: 100 },
    { id: 307_001, panelID: 307, leftTime: 100 },
  ];
  await open(AbsActiviytPanel.instance, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 501, list }));
  await settle();
  receive('GC_ABS_ACT_SUMMON_WIN_SCORE_QUERY', { panelID: 3084, absActId: 525, leftTime: 60, sunWinScoreMsg: [target(1, 0)] });
  await settle();
  tap(claimOf(ArriveGiftPanel.instance, 0).btnGo);
  await settle();
  expect(AbsActiviytPanel.instance.curIndex).toBe(1);
});

// The task comes without a state, and its button still says 前往 at 3/3: the state decides about the
// button, not the progress. The tap must ask for the list of group 3760, the main panel named in
// the task.
test('a target of a festival leads to its own screen', async () => {
  const { instance: page } = FestivalDabiaoPanel;
  await open(FuliPanel.instance, () => {
    PanelManager.open(3772);
    receive('GC_YUNYING_GROUP_LIST', {
      panelID: 3760,
      list: [
        { id: 9, panelID: 3772 },
        { id: 10, panelID: 121 },
      ],
    });
  });
  await settle();
  const tasks = [{ id: 1, desc: '目标1', nowValue: 3, maxValue: 3, panelID: 121, mainPanelID: 3760 }];
  receive('GC_ABS_DABIAO_QUERY', { panelID: 3772, absActId: 9, leftTime: 60, tasks });
  await settle();
  expect([page.ui.btnHelp.visible, texts(page.ui.panelTargets)]).toEqual([true, ['目标1', '3/3', '前往']]);
  sent();
  tap(claimOf(page, 0).btnGo);
  expect(sent()).toEqual([['CG_YUNYING_GROUP_LIST', { panelID: 3760 }]]);
});

// The first query sets the start at 5, so the five tours before it count for nothing. Three more
// make 8 - 5 = 3, which is just the need. A new player is used because another would get the head
// start and be ready at once. The calls within an array run from left to right, so the last state
// is read after both claims.
test('only what is done during the event counts, and each reward is paid once', async () => {
  const { ask, session } = await enter('new guest');
  const id = 3762_001;
  const states = async () =>
    (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_ABS_DABIAO_QUERY.tasks.map(({ state }) => state);
  // Counts the pieces of the prize, two for the first target; without an answer it is 0.
  const claims = async () => (await ask('CG_ABS_ACT_GET', { id, index: 1 })).GC_ABS_ACT_GET?.item.length ?? 0;
  session.state(Player).set(session, { LEVEL: 80 });
  did(session, 'tour', 5);
  expect([(await states())[0], await claims()]).toEqual([0, 0]);
  did(session, 'tour', 3);
  expect([(await states())[0], await claims(), await claims(), (await states())[0]]).toEqual([1, 2, 0, 2]);
});

// Only the date is faked, so whatever waits on real timers still runs. Months count from 0: the
// clock goes from 31 January, 23:59, to 1 February, 00:01.
test('what was done before the last midnight of a month counts after it', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 0, 31, 23, 59) });
  const { session } = await enter('new guest of two months');
  session.state(Player).set(session, { LEVEL: 80 });
  // An event with this much time left is still in the same run after the jump of two minutes.
  const kind = kinds.find(({ id }) => runOf(session, id).left > 600)!;
  const reached = () => goalsOf(session, kind)[0].now;
  // More than a check: this call sets the start. Without it the deed below would become part of
  // the start and not be counted.
  expect(reached()).toBe(0);
  did(session, kind.goals[0][0]);
  vi.setSystemTime(new Date(2026, 1, 1, 0, 1));
  expect(reached()).toBe(1);
  vi.useRealTimers();
});

test('no event comes to a player for whom all its targets are closed', async () => {
  const { session } = await enter('new among them');
  session.state(Player).set(session, { LEVEL: 15 });
  const running = kinds.filter(({ id }) => runOf(session, id).isOn);
  // Without a running event the next expectation would hold for an empty list and prove nothing.
  expect(running.length).toBeGreaterThan(0);
  expect(running.filter(kind => goalsOf(session, kind).length === 0)).toEqual([]);
});

test('the words above the targets lead to where they are reached, as their buttons do', async () => {
  const { instance: page } = SGdabiaoPanel;
  const list = [
    { id: 7, panelID: 298, leftTime: 100 },
    { id: 120, panelID: 205, leftTime: 100 },
  ];
  // Either way leaves the page, so each round opens the container anew and returns to tab 298
  // before it goes. Both must end at index 1, the tab of panel 205.
  for (const go of [() => page.ui.txtNote.emit(Event.LINK, 'go'), () => tap(claimOf(page, 0).btnGo)]) {
    await open(AbsActiviytPanel.instance, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list }));
    AbsActiviytPanel.instance.goToShop(298);
    await settle();
    receive('GC_ABS_ACT_SUMMON_WIN_SCORE_QUERY', { panelID: 298, absActId: 7, leftTime: 60, sunWinScoreMsg: [target(1, 0)] });
    await settle();
    expect(page.ui.txtNote.innerHTML).toContain('夺宝转盘');
    go();
    await settle();
    expect([page.inStage(), AbsActiviytPanel.instance.curIndex]).toEqual([false, 1]);
  }
});

// The link opens the shop and makes the page wait for it. Closing must then ask for event 7 again,
// as the page does not count purchases itself.
test('what was bought in the shop above the targets counts when it closes', async () => {
  const { instance: page } = SGdabiaoPanel;
  const { instance: shop } = ExchangeShopPanel;
  await open(AbsActiviytPanel.instance, () =>
    receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list: [{ id: 7, panelID: 296 }] }),
  );
  await settle();
  await open(shop, page.onLink);
  sent();
  shop.close();
  expect(sent()).toEqual([['CG_ABS_ACT_DETAIL_QUERY', { absActID: 7 }]]);
});
