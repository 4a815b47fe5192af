/*
 * Checks the invitation pages with answers made by hand, and then the server's count of friends
 * with a clock that the test moves.
 */
import { expect, test, vi } from 'vitest';
import { open, receive, sent, settle, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { PanelManager } from '../../../ui';
import '../../events/EventHandler';
import { InviteBoardPage, InvitePage } from './WxSharePanel';

/**
 * Gives the event ten times its panel's number as id, so a mix-up of the two would be noticed.
 */
const openTab = (panelID: number) => () => {
  PanelManager.open(panelID);
  receive('GC_YUNYING_GROUP_LIST', { panelID: 147, list: [{ id: panelID * 10, panelID, name: '邀请' }] });
};

test('what can be claimed stands first, and only that is asked for', async () => {
  const { instance: page } = InvitePage;
  await open(page, openTab(149));
  expect(sent()).toContainEqual(['CG_ABS_ACT_DETAIL_QUERY', { absActID: 1490 }]);
  // These belong to the ids 1 to 4 and the goals 10 to 40. The ready one leads, the two open ones
  // follow by id, and the taken one is last.
  const states = [2, 0, 1, 0];
  const list = states.map((state, i) => ({ id: i + 1, needValue: 10 * (i + 1), state }));
  receive('GC_ABS_SHARE_PLATFORM_REWARDS_QUERY', { nowValue: 30, list });
  await settle();
  expect(texts(page.ui.panelRows).filter(text => text.startsWith('邀请'))).toEqual([
    '邀请30人',
    '邀请20人',
    '邀请40人',
    '邀请10人',
  ]);
});

test('the own line says so where the player has no place', async () => {
  const { instance: page } = InviteBoardPage;
  await open(page, openTab(150));
  // There is no myData in this answer, so the own line has to manage without a rank.
  receive('GC_ABS_SHARE_PLATFORM_BOARD_QUERY', { leftTime: 90, list: [{ rank: 1, roleBase: { name: '白鹿' }, value: 9 }] });
  await settle();
  expect(texts(page.ui)).toEqual(expect.arrayContaining(['白鹿', '邀请人数:9', '未上榜']));
});

test('friends come some time after the game was shared, and bring their rewards once', async () => {
  // Only Date is faked; real timers and promises go on, so the awaited answers still arrive.
  vi.useFakeTimers({ toFake: ['Date'] });
  const { ask } = await enter('someone');
  const friends = async () => (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: 149 })).GC_ABS_SHARE_PLATFORM_REWARDS_QUERY;
  await ask('CG_ASK_LOGIN', { account: 'someone', pf: '{"pf":"wx"}' });
  await ask('CG_SHARE_PLATFORM_FIRST_INVATE');
  expect((await friends()).nowValue).toBe(0);
  expect(await ask('CG_SHARE_PLATFORM_REWARDS_GET', { id: 1 })).not.toHaveProperty('GC_ITEM_BAG_CHANGE');
  // A friend needs 20 seconds, so after 30 the one share counts, which is enough for the first
  // goal alone.
  vi.advanceTimersByTime(30_000);
  expect(await friends()).toMatchObject({ nowValue: 1, list: [{ state: 1 }, { state: 0 }, { state: 0 }, { state: 0 }] });
  expect(await ask('CG_SHARE_PLATFORM_REWARDS_GET', { id: 1 })).toHaveProperty('GC_ROLE_ATTR');
  expect((await friends()).list[0].state).toBe(2);
  vi.useRealTimers();
});
