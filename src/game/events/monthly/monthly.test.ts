/*
 * Tests the monthly targets: how two pages sort the same kind of rows, and that the server mails a
 * reward once when its target is reached.
 */
import { expect, test } from 'vitest';
import { did } from '../../../../server/deeds';
import { logIn, open, receive, settle, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { PanelManager } from '../../../ui';
import '../EventHandler';
import { MonthlyJingjiPanel, MonthlySummonPanel } from './monthlyPages';

const target = (id: number, cur: number, max: number, state = 0) => ({ id, cur, max, state, desc: `目标${id}` });

test('each page has its own order, and reached targets say no progress', async () => {
  await logIn('new summoner');
  const { instance: summons } = MonthlySummonPanel;
  await open(summons, () => PanelManager.open(8061));
  receive('GC_MONTHACT_SUMMON_WIN_SCORE_QUERY', { sunWinScoreMsg: [target(1, 12, 10), target(2, 3, 20), target(3, 5, 8)] });
  await settle();
  // Puts texts with a progress such as 5/8 last. The sort is stable, so within both groups the
  // texts keep the order in which they were found.
  const seen = ({ ui }: Pick<typeof summons, 'ui'>) =>
    texts(ui.panelTargets).sort((a, b) => Number(/\d+\//.test(a)) - Number(/\d+\//.test(b)));
  // Target 1 stands at 12 of 10, so it comes last and shows no progress.
  expect(seen(summons)).toEqual(['目标3', '目标2', '目标1', '5/8积分', '3/20积分']);

  const { instance: duels } = MonthlyJingjiPanel;
  await open(duels, () => PanelManager.open(8062));
  receive('GC_MONTHACT_HZZ_QUERY', { list: [target(1, 9, 9, 2), target(2, 0, 9), target(3, 9, 9, 1)] });
  await settle();
  // Here the state decides: 3 is ready, 2 is open and 1 is taken.
  expect(seen(duels)).toEqual(['目标3', '目标2', '目标1', '0/9积分']);
});

test('a reached target is paid by mail, once', async () => {
  const { ask, session } = await enter('new duellist');
  const gifts = async () => (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY.list.filter(({ uuid }) => uuid !== 'welcome');
  did(session, 'arena', 5);
  await ask('CG_CHAT', {});
  expect(await gifts()).toHaveLength(1);
  did(session, 'arena', 1);
  await ask('CG_CHAT', {});
  // A sixth duel passes the same target again and must not bring a second mail.
  expect(await gifts()).toHaveLength(1);
});
