/*
 * Tests the duels on the page and on the server. The page gets invented stages and must pick the
 * right one, and it must hold the player back after a defeat. The server test fights through the
 * real rules.
 */
import { expect, test } from 'vitest';
import { open, pass, receive, sent, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Global } from '../../../core';
import { PanelManager } from '../../../ui';
import '../AbsActiviytPanel';
import '../EventHandler';
import '../../lineup/ZZTeamShapePanel';
import { MJFightPanel } from './MJFightPanel';

const { instance: page } = MJFightPanel;
const show = () =>
  open(page, () => {
    PanelManager.open(270);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list: [{ id: 27, panelID: 270, name: '名将' }] });
  });
/**
 * Gives each stage as a pair of id and state, where 1 is open and 2 is beaten. Power and rewards
 * are left out, and the page has to cope with that.
 */
const tell = (...states: [id: number, state: number][]) =>
  receive('GC_ABS_ACT_MING_JIANG_FIGHT_QUERY', {
    panelID: 270,
    leftTime: 60,
    infos: states.map(([id, state]) => ({ id, state })),
  });

// Each case has a title, the stages, the expected text and whether the button is visible. The
// picture must be its opposite.
test.each<[string, [number, number][], string, boolean]>([
  [
    'the first open stage, whatever the order',
    [
      [5, 0],
      [3, 1],
      [1, 2],
      [2, 2],
      [4, 0],
    ],
    '第3/5关',
    true,
  ],
  [
    'the last stage when all are won',
    [
      [1, 2],
      [2, 2],
    ],
    '第2/2关',
    false,
  ],
  [
    'the last stage when none is open',
    [
      [1, 2],
      [2, 0],
    ],
    '第2/2关',
    true,
  ],
])('the page shows %s', async (_, stages, text, canFight) => {
  await show();
  tell(...stages);
  expect([page.ui.txtStage.text, page.ui.btnFight.visible, page.ui.imgDone.visible]).toEqual([text, canFight, !canFight]);
});

test('after a defeat the player rests for ten seconds', async () => {
  // A result of 2 is a defeat and starts the rest, even though the page is not open yet.
  page.getFightResult(2);
  pass(300);
  await show();
  tell([7, 1]);
  sent();
  tap('btnFight');
  // A little time has gone by, but what is left rounds up to 10. The tap shows a notice and sends
  // nothing.
  expect([sent(), texts(Global.broadcastLayer)]).toEqual([[], ['10s后可挑战']]);
  pass(5000);
  expect(page.ui.btnFight.label).toBe('5s');
  // With the 5 seconds before, this makes 11, so the rest is over.
  pass(6000);
  tap('btnFight');
  // The param is the id 7, not the position of the stage, which is 1 here.
  expect(sent()).toContainEqual(['CG_COMBAT_POS_QUERY', { combatType: 38, param: '7' }]);
});

test('each general is beaten once, in his turn', async () => {
  const { ask } = await enter('champion');
  const fight = async (param: string) => (await ask('CG_COMBAT_BEGIN', { combatType: 38, param })).GC_COMBAT_FINISH?.data;
  // Stage 2 is not due before stage 1 is won, and after the victory stage 1 cannot be fought
  // again.
  expect(await fight('2')).toBeUndefined();
  expect(await fight('1')).toMatchObject({ ret: 1, panelIDs: [270] });
  expect(await fight('1')).toBeUndefined();
  const { list } = (await ask('CG_YUNYING_GROUP_LIST', { panelID: 110 })).GC_YUNYING_GROUP_LIST;
  const { id } = list.find(({ panelID }) => panelID === 270)!;
  const { infos } = (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: id })).GC_ABS_ACT_MING_JIANG_FIGHT_QUERY;
  // One victory leaves stage 1 beaten, stage 2 open and stage 3 waiting.
  expect(infos.slice(0, 3).map(({ state }) => state)).toEqual([2, 1, 0]);
});
