/*
 * Tests the trial from both ends. The first two tests open the dialogs and feed them hand-made
 * answers; the last two put requests to the server code in a prepared world.
 */
import { expect, test, vi } from 'vitest';
import { open, pass, receive, sent, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { PanelManager } from '../../../ui';
import { TrailDialog } from './TrailDialog';
import { TrailRankPanel } from './TrailRankPanel';

const { instance: dialog } = TrailDialog;
const { instance: ranks } = TrailRankPanel;
const buff = (icon: number) => ({ icon, desc: `加成${icon}` });

async function show(...buffs: ReturnType<typeof buff>[]): Promise<void> {
  await open(dialog, () => {
    PanelManager.open(8065);
    // Neither nowRank nor maxHurt is given, which stands for a player who has not fought yet.
    receive('GC_HEROSHILIAN_QUERY', {
      monster: { body: '90010' },
      rank: [{ roleBase: { name: '甲' } }],
      buff: buffs,
      leftTime: 60,
    });
  });
}

test('who has not fought yet is told so, and a tap on a bonus explains it', async () => {
  await show(buff(2), buff(6));
  const { ui } = dialog;
  expect([ui.txtRank.text, ui.txtHurt.text, ui.txtFirst1.text, ui.txtFirst2.text]).toEqual(['未上榜', '无', '甲', '虚位以待']);
  // Taps a bonus and returns the texts the tip then shows; an empty list means it is closed.
  const tip = (index: 0 | 1) => {
    tap(ui[`buff${index}`]);
    return texts(ui.boxTip);
  };
  // A tap on the other bonus switches the tip, a second tap on the same one closes it.
  expect([tip(0), tip(1), tip(1), tip(0)]).toEqual([['加成2'], ['加成6'], [], ['加成2']]);
  // A shorter list must hide the icon left over from the longer one.
  await show(buff(2));
  expect([ui.buff0.visible, ui.buff1.visible]).toEqual([true, false]);
});

test('the rewards show the rank that came with the ranking', async () => {
  await show();
  tap('btnReward');
  await open(ranks);
  pass(300);
  receive('GC_HEROSHILIAN_BOARD', { myRank: { rank: 15, roleBase: { name: '我' }, hurt: 123_456_789 } });
  expect(texts(ranks.ui.boxOwn)).toEqual(expect.arrayContaining(['15', '我', '伤害：1.23亿']));
  ranks.ui.tab.selectedIndex = 1;
  receive('GC_HEROSHILIAN_REWARD', { rewards: [{ minRank: 4, maxRank: 10 }] });
  // The rewards answer carries no rank, so 15 can only come from the earlier board answer.
  expect(ranks.ui.txtRank.text).toBe('15');
  expect(sent().map(([name]) => name)).toEqual(['CG_HEROSHILIAN_QUERY', 'CG_HEROSHILIAN_BOARD', 'CG_HEROSHILIAN_REWARD']);
});

test('nobody kills the boss: even among the strongest, one has done the most damage', async () => {
  const { ask } = await enter('watching');
  const [first, second] = (await ask('CG_HEROSHILIAN_BOARD')).GC_HEROSHILIAN_BOARD.list;
  // If the boss could fall, the strongest would tie at its full hp.
  expect(first.hurt).toBeGreaterThan(second.hurt);
});

test('the best fight of the day is ranked, and paid on the next', async () => {
  const { ask, session } = await enter('tried');
  const trial = async () => (await ask('CG_HEROSHILIAN_QUERY')).GC_HEROSHILIAN_QUERY;
  const mails = async () => (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY.list.length;
  expect((await trial()).nowRank).toBe(0);
  const { GC_COMBAT_FINISH: fought } = await ask('CG_COMBAT_BEGIN', { combatType: 39 });
  expect(fought.data).toMatchObject({ ret: 1, panelIDs: [8065] });
  const { nowRank, maxHurt } = await trial();
  expect([nowRank > 0, maxHurt > 0]).toEqual([true, true]);
  // Counted before the clock moves, so that a further mail must come from the change of day.
  const before = await mails();
  // Moves the clock on by 24 hours, after which the best is cleared and its place paid.
  vi.setSystemTime(Date.now() + 86_400_000);
  session.compare();
  expect([(await trial()).nowRank, (await mails()) > before]).toEqual([0, true]);
});
