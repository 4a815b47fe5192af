/*
 * Checks the line-ups from both ends: the panel with messages made by hand, then the server's
 * answers in a local world. The first test depends on its order, since each tap starts from the
 * folding that the one before left behind, and each call of sent empties the record of messages.
 */
import { expect, test } from 'vitest';
import { Roster } from '../../../../server/roster';
import { open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import '../../hero/HeroHandler';
import { HeroBookPanel } from '../HeroBookPanel';
import type { HeroRecommendItem } from './HeroRecommendItem';
import { HeroRecommendPanel } from './HeroRecommendPanel';

const panel = HeroRecommendPanel.instance;
const items = () => panel.ui.panelItems.content.children as HeroRecommendItem[];

test('line-ups stand by their numbers, one unfolds at a time, and a reward is taken once', async () => {
  await open(panel);
  const hero = { id: 8, icon: 405010, name: '铁无衣' };
  const lineUp = (id: number, flag: number, desc = '') => ({
    id,
    flag,
    desc,
    name: `阵${id}`,
    heroList: [hero],
    needItem: { cnt: 50 },
  });
  // Line-up 2 is sent first to prove the sorting, and the long text makes line-up 1 unfold higher
  // than 426.
  receive('GC_ZHENRONGTUIJIAN_QUERY', { list: [lineUp(2, 1), lineUp(1, 0, '长文<br/>'.repeat(9))] });
  pass(50);
  // Drops the query that opening has sent.
  sent();
  const [first, second] = items();
  // The second entry stands at 290 + 20 = 310.
  expect([first.data.id, second.y]).toEqual([1, 310]);
  // Flag 0 means not yet earned, so this tap must send nothing.
  tap(first.btnReward);
  expect(sent()).toEqual([]);
  tap(second.btnShow);
  expect([second.height, second.y]).toEqual([426, 310]);
  tap(first.btnShow);
  expect([second.height, first.height > 426, second.y]).toEqual([290, true, first.height + 20]);
  tap(first.btnHide);
  // Two taps, yet one request is expected below.
  tap(second.btnReward);
  tap(second.btnReward);
  expect(sent()).toEqual([['CG_ZHENRONGTUIJIAN_GET', { id: 2 }]]);
  receive('GC_ZHENRONGTUIJIAN_GET', { id: 2 });
  expect([second.txtReward.visible, second.btnReward.visible]).toEqual([true, false]);
  const [[ground]] = [first.heroes.getItemListByIndex(0)];
  // A tap on a hero in an entry leads to his page in the hero book.
  tap(ground!);
  await settle();
  expect(HeroBookPanel.instance.curData?.id).toBe(8);
});

test('who has all heroes of a line-up is rewarded', async () => {
  const { ask, session } = await enter('new planner');
  const [lineUp] = (await ask('CG_ZHENRONGTUIJIAN_QUERY')).GC_ZHENRONGTUIJIAN_QUERY.list;
  expect(lineUp).toMatchObject({ flag: 0, curProcess: 0, maxProcess: 5 });
  // Owning the heroes is enough; the claim below works without a new query.
  for (const { id } of lineUp.heroList) session.state(Roster).recruit(session, id);
  expect((await ask('CG_ZHENRONGTUIJIAN_GET', { id: 1 })).GC_ZHENRONGTUIJIAN_GET.id).toBe(1);
  // The second claim finds the reward taken and gets no answer.
  expect(await ask('CG_ZHENRONGTUIJIAN_GET', { id: 1 })).not.toHaveProperty('GC_ZHENRONGTUIJIAN_GET');
});
