/*
 * Covers the god of wealth from both sides. The first two tests drive the task page with messages
 * made by hand and look at its buttons, cells and arrows. The last two enter the server's world
 * and ask it directly, checking the daily offering, the mail that answers it, and the payment and
 * exchange of incense.
 */
import { expect, test, vi } from 'vitest';
import { countOf, give } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import '../EventHandler';
import { CaishenTaskPanel } from './CaishenTaskPanel';

const page = CaishenTaskPanel.instance;
const INCENSE = 364;

/**
 * A group of seven with the first few exchanged. Needs rise from 1 to 7 and ids follow the
 * server's pattern: the third reward of group 1 is 13. Unlike on the server, the seventh has a
 * need too, which shows that the page ignores it.
 */
const group = (groupID: number, exchanged: number) => ({
  groupID,
  items: Array.from({ length: 7 }, (_, i) => ({
    dhID: groupID * 10 + i + 1,
    index: i + 1,
    item: { id: 300, icon: 300, cnt: 1 },
    state: Number(i < exchanged),
    need: i + 1,
  })),
});

async function show(held: number, ...itemGroup: object[]): Promise<void> {
  await open(page, async () => {
    receive('GC_YUNYING_GROUP_LIST', { panelID: 501, list: [{ id: 7, panelID: 8084 }] });
    await settle();
  });
  receive('GC_ABS_ACT_CAISHEN_TASK_QUERY', { xianghuo: { icon: INCENSE, cnt: held }, itemGroup, leftTime: 60 });
  // Drops what was sent while opening, so that a test sees just its own messages.
  sent();
}
/**
 * The places in the first cell whose button can really be tapped.
 */
const buttons = () =>
  ([1, 2, 3, 4, 5, 6, 7] as const).filter(place => {
    const { btnGet } = page.ui.page0[`grid${place}`];
    return btnGet.visible && !btnGet.disabled;
  });

test('rewards are had one after the other, the grand one last', async () => {
  await show(9, group(1, 2));
  // Two are exchanged, so the third is due, and 9 incense covers its need of 3.
  expect(buttons()).toEqual([3]);
  tap(page.ui.page0.grid3.btnGet);
  // The second tap comes before the answer and must not send again.
  tap(page.ui.page0.grid3.btnGet);
  expect(sent()).toEqual([['CG_ABS_ACT_CAISHEN_TASK_DH', { absActID: 7, groupID: 1, dhID: 13 }]]);
  receive('GC_ABS_ACT_CAISHEN_TASK_DH', { groupID: 1, dhID: 13 });
  expect(buttons()).toEqual([4]);
  receive('GC_ABS_ACT_CAISHEN_TASK_UPDATE', { xianghuo: 3 });
  // The fourth needs 4 and just 3 are left.
  expect(buttons()).toEqual([]);
  await show(0, group(1, 6));
  // The grand one can be had with no incense at all.
  expect(buttons()).toEqual([7]);
});

test('one group slides in at a time, and the board begins at the first one again', async () => {
  await show(9, group(1, 0), group(2, 0), group(3, 0));
  tap('btnNext');
  // The first slide is still going, so this tap is lost and the board stands at the second group.
  tap('btnNext');
  // What was paid for just before.
  receive('GC_ABS_ACT_CAISHEN_TASK_UPDATE', { xianghuo: 0 });
  // Longer than the slide of 100, so the cells are at rest and the new amount of 0 has been drawn.
  pass(150);
  expect(page.ui.page1.grid1.btnGet.disabled).toBe(true);
  expect([page.ui.page0.x, page.ui.page1.x, page.ui.btnNext.disabled]).toEqual([600, 0, false]);
  page.ui.btnTab.selectedIndex = 0;
  // The list comes late: he is back at the board.
  page.ui.btnTab.selectedIndex = 1;
  receive('GC_ABS_ACT_CAISHEN_TASK_LIST', { taskList: [{ taskID: 1 }] });
  // The late list is not shown, and the board is back at its first group with no way further left.
  expect([page.ui.page0.x, page.ui.btnPer.disabled, page.ui.boxTasks.visible]).toEqual([0, true, false]);
});

test('what is offered is answered by mail, once a day, even in another week', async () => {
  const { ask } = await enter('pious');
  const thanks = async () => {
    const titles: string[] = [];
    // The list of mails is asked for first and each one is then read, since its title is taken
    // from the reading.
    for (const { uuid } of (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY.list)
      titles.push((await ask('CG_MAIL_READ', { uuid })).GC_MAIL_READ.title);
    return titles.filter(title => title === '财神赐福').length;
  };
  const offer = () => ask('CG_ABS_ACT_CAISHEN_ADD', { absActID: 8083_001, itemID: 102 });
  expect((await offer()).GC_ABS_ACT_CAISHEN_QUERY.addItem[0].cnt).toBe(100);
  // The second offering of the day is refused, so no new state is told.
  expect((await offer()).GC_ABS_ACT_CAISHEN_QUERY).toBeUndefined();
  expect(await thanks()).toBe(0);
  // Eight days on is surely another week, where the week's own counts no longer help: the offering
  // must have been kept apart from them.
  vi.setSystemTime(Date.now() + 8 * 86_400_000);
  // Any request will do; it gives the server the occasion to see that the reward is due.
  await ask('CG_CHAT', {});
  expect(await thanks()).toBe(1);
});

test('tasks bring incense by themselves, and exchanges keep to their order', async () => {
  const { ask, session } = await enter('busy');
  await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: 8084_001 });
  // Counted after the page was asked for, so that incense given on opening it does not blur the
  // sum.
  const before = countOf(session, INCENSE);
  did(session, 'arena', 5);
  await ask('CG_CHAT', {});
  // The second request must not pay the same task again: 10 in all, not 20.
  await ask('CG_CHAT', {});
  expect(countOf(session, INCENSE)).toBe(before + 10);
  give(session, [[INCENSE, 50]]);
  const exchange = async (dhID: number) =>
    (await ask('CG_ABS_ACT_CAISHEN_TASK_DH', { absActID: 8084_001, groupID: 1, dhID })).GC_ABS_ACT_CAISHEN_TASK_DH?.dhID;
  // The grand one is refused while others are open, the first is had once and not twice, and then
  // the second follows.
  expect([await exchange(17), await exchange(11), await exchange(11), await exchange(12)]).toEqual([
    undefined,
    11,
    undefined,
    12,
  ]);
});
