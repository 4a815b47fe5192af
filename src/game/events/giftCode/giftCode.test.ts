/*
 * Tests the gift codes from the typed field to the gift in the mail. The first test looks at the
 * requests of the page, the second at the server's handling of good, repeated and unknown codes.
 */
import { expect, test } from 'vitest';
import { logIn, open, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { PanelManager } from '../../../ui';
import { WonderfulWelfarePanel } from '../containers';
import '../EventHandler';
import { CDKeyPanel } from './CDKeyPanel';

const { instance: page } = CDKeyPanel;

test('a link leads to the page, which sends a code once for each answer', async () => {
  await logIn();
  await open(page, () => PanelManager.open(84));
  // Opening the page by number must also bring up the container around it.
  expect(WonderfulWelfarePanel.instance.inStage()).toBe(true);
  sent();
  page.ui.inputCDKey.text = 'WANGCHENG';
  tap('btnSend');
  // No answer has come yet, so this second tap must not send anything.
  tap('btnSend');
  expect(sent()).toEqual([['CG_CDK', { code: 'WANGCHENG' }]]);
  await settle();
  WonderfulWelfarePanel.instance.close();
  await open(page, () => PanelManager.open(84));
  await settle();
  // Opening the page again empties the field, and the old code is gone.
  expect(page.ui.inputCDKey.text).toBe('');
});

test('the letter of welcome names a code, which brings its gifts once', async () => {
  const { ask } = await enter('new guest');
  // Takes the code from the letter itself, as the first run of six or more capitals, so the test
  // fails if the letter names a code that does not work.
  const [, code] = (await ask('CG_MAIL_READ', { uuid: 'welcome' })).GC_MAIL_READ.content.match(/([A-Z]{6,})/)!;
  const gifts = async () => (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY.list.filter(({ uuid }) => uuid !== 'welcome');
  // Blanks and small letters are accepted. The same code again and an unknown one leave the number
  // of gifts at one.
  for (const typed of [` ${code.toLowerCase()} `, code, 'NONSENSE']) {
    await ask('CG_CDK', { code: typed });
    expect(await gifts()).toHaveLength(1);
  }
});
