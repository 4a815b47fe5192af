/*
 * Tests the welfare page with invented answers, then the level gifts against the server. The first
 * test sends the answers of both events to the one page and checks that neither disturbs the
 * other; the second claims the same gift twice.
 */
import { expect, test } from 'vitest';
import { Player } from '../../../../server/player';
import { open, receive, settle, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Hero } from '../../../core';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { QMFuLiPanel } from './QMFuLiPanel';

test('of two events on one page each keeps its own answer and order', async () => {
  const { instance: page } = QMFuLiPanel;
  Hero.roleBase = { uuid: 'own', name: '云长', lv: 20, epoch: 4 };
  const list = [
    { id: 1, panelID: 8071 },
    { id: 2, panelID: 408 },
  ];
  await open(AbsActiviytPanel.instance, () => receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list }));
  await settle();
  // Sent out of order on purpose, with one of another state in the middle, to show later that the
  // page keeps this order.
  const task = [3, 1, 2].map(index => ({ index, needLv: index, state: index === 1 ? 2 : 1 }));
  receive('GC_ABS_ACT_LV_GIFT_QUERY', { task, endTime: 60 });
  // Panel 8071 comes first in the list, so an answer for 408 must not bring up the page.
  expect(page.ui.visible).toBe(false);
  const targets = [
    [5, 0],
    [2, 1],
    [9, 2],
    [7, 1],
  ].map(([id, status]) => ({ id, status, desc: `目标${id}` }));
  receive('GC_ABS_ACT_QUANMING_TARGET_QUERY', { list: targets, leftTime: 60 });
  await settle();
  const seen = () => texts(page.ui.panelTargets).filter(text => /目标|级/.test(text));
  // The two of status 1 lead, 7 before 2, then comes status 0 and last status 2.
  expect(seen()).toEqual(['目标7', '目标2', '目标5', '目标9']);
  AbsActiviytPanel.instance.show(110, 408);
  receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list });
  receive('GC_ABS_ACT_LV_GIFT_QUERY', { task, endTime: 60 });
  await settle();
  // Unlike the targets, the levels stay as they were sent: 3, 1, 2.
  expect(seen()).toEqual(['需要3级', '需要1级', '需要2级']);
});

test('a level is paid once, whenever the event comes again', async () => {
  const { ask, session } = await enter('new climber');
  session.state(Player).set(session, { LEVEL: 20 });
  const claimed = async (index: number) => (await ask('CG_ABS_ACT_GET', { id: 408_001, index })).GC_ABS_ACT_GET !== undefined;
  // Level 20 opens the second gift. Its repeated claim gets no answer, nor does the third gift,
  // which needs level 30.
  expect([await claimed(2), await claimed(2), await claimed(3)]).toEqual([true, false, false]);
});
