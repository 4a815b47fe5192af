/*
 * Checks the exchange from both ends: the first test drives the panel with made-up messages, the
 * second puts requests to the server's answers and reads the session.
 */
import { expect, test } from 'vitest';
import { open, pass, receive, sent, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { RewardPanel } from '../../../ui';
import '../FuwenHandler';
import { Runes } from '../server';
import { Furnace } from '../synthesis/server';
import { SmithyRewardPanel } from './SmithyRewardPanel';

const panel = SmithyRewardPanel.instance;
const fuwen = { id: 80006, name: '天龙符', cnt: 1, fuwen: [{ id: 80006 }] };

test('a full furnace gives a rune', async () => {
  await open(panel, () => panel.show(999));
  // The button is disabled until the offer has come, whatever the value.
  expect(panel.ui.btnGet.disabled).toBe(true);
  panel.show(1000);
  receive('GC_FUWEN_EXCHANGE_QUERY', { fuwen });
  pass(500);
  sent();
  tap('btnGet');
  tap('btnGet');
  expect(sent()).toEqual([['CG_FUWEN_EXCHANGE', {}]]);
  await open(RewardPanel.instance, () => receive('GC_FUWEN_EXCHANGE', { fuwen }));
  // The answer closes the panel, which then asks for the value left in the furnace.
  expect([panel.inStage(), sent()]).toEqual([false, [['CG_FUWEN_SMELT_VAL_QUERY', {}]]]);
});

test('on the server it is the rune that was offered, and the furnace is empty', async () => {
  const { ask, session } = await enter('exchanger');
  // 1100 - 1000 leaves 100, too little for the second exchange at the end, which therefore gets no
  // answer.
  session.state(Furnace).value = 1100;
  const { GC_FUWEN_EXCHANGE_QUERY: offer } = await ask('CG_FUWEN_EXCHANGE_QUERY');
  const { GC_FUWEN_EXCHANGE: got } = await ask('CG_FUWEN_EXCHANGE');
  expect(got.fuwen.fuwen[0].skills).toEqual(offer.fuwen.fuwen[0].skills);
  expect([session.state(Runes).bag.has(got.fuwen.fuwen[0].index), session.state(Furnace).value]).toEqual([true, 100]);
  expect((await ask('CG_FUWEN_EXCHANGE')).GC_FUWEN_EXCHANGE).toBeUndefined();
});
