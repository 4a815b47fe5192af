/*
 * Checks the service cards against made-up server answers. The first test stands on both sides of
 * the limit, 999 and 1000. The second leads one steward's card through its life: it comes by
 * itself, then only a dot appears, then a tap brings it, and at last the shortcut goes.
 */
import { beforeEach, expect, test } from 'vitest';
import { open, receive, sent, settle, texts, wait } from '../../../../test/harness';
import { answerHttp } from '../../../../test/http';
import { features, Global, Hero } from '../../../core';
import { PanelManager } from '../../../ui';
import { YunyingLogic } from '../../main/YunyingLogic';
import { PlatKFPanel } from './PlatKFPanel';
import { VipServicePanel } from './VipServicePanel';

beforeEach(() => {
  Object.assign(Hero, { roleBase: { name: '云长' } });
  // The & shows whether the account is encoded for the request: left bare, it would end the
  // parameter after 'a'.
  Object.assign(Global, { GLOBAL_ENTRY_DOMAIN: 'https://entry.example', GLOBAL_ACCOUNT: 'a&b' });
});

test.each([
  [999, '******'],
  [1000, 'call me'],
])('who has paid %i of 1000 reads "%s"', async (nowCharge, contact) => {
  const { instance: panel } = VipServicePanel;
  // The status must be told before opening, since show() sends no query while it is unknown.
  panel.onShowVipService(1, { vipText: 'call me' });
  await open(panel, () => {
    PanelManager.open(273);
    expect(sent()).toEqual([['CG_CASSOVINE_VIPQQ_QUERY', {}]]);
    receive('GC_CASSOVINE_VIPQQ_QUERY', { needCharge: 1000, nowCharge });
  });
  expect(texts(panel.ui.txtQQ)).toEqual([contact]);
});

test('the card of a steward comes by itself once; later a dot tells of it, and a tap brings it', async () => {
  const { instance: panel } = PlatKFPanel;
  // Read anew for each request, so assigning it changes what the entry server says next.
  let reply = '{"code":2}';
  const asked = answerHttp(() => reply);
  const icon = () => YunyingLogic.getSpecialData(510);
  Object.assign(features, { MainPanel: { inStage: () => true } });
  panel.show(false);
  await wait(() => panel.inStage());
  expect(asked[0].searchParams.get('account_name')).toContain('a&b');
  // Code 2 gives icon 900000 + 2, and the dot is 0 because the card has been seen.
  expect([icon()?.icon, icon()?.red]).toEqual([900_002, 0]);
  panel.close();
  panel.show(false);
  // The card must stay closed this time, so there is no opening to wait for, only the answer.
  await settle();
  expect([panel.inStage(), icon()?.red]).toEqual([false, 1]);
  await open(panel, () => PanelManager.open(510));
  expect(icon()?.red).toBe(0);
  // -1 means that nobody serves the player, so the shortcut must disappear.
  reply = '{"code":-1}';
  panel.show(false);
  await settle();
  expect(icon()).toBeNull();
});
