import { beforeEach, expect, test, vi } from 'vitest';
import { runOf } from '../../../../server/calendar';
import { did } from '../../../../server/deeds';
import { open, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { PanelManager } from '../../../ui';
import { FuliPanel } from '../containers';
import '../EventHandler';
import { OpenActRankRewardPanel } from './OpenActRankRewardPanel';
import { OpenActZLBPPanel } from './OpenActZLBPPanel';

const page = OpenActZLBPPanel.instance;
const ID = 3763_001;

beforeEach(() => vi.stubEnv('EVENTS', 'all'));

test('the race shows the places, and leads to where it is run', async () => {
  const go = vi.spyOn(PanelManager, 'open');
  await open(FuliPanel.instance, () => {
    FuliPanel.instance.show(3760, 3763);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 3760, list: [{ id: 5, panelID: 3763 }] });
  });
  await settle();
  const list = [
    { rank: 1, roleBase: [{ name: '白鹿' }], value: 60 },
    { rank: 2, desc: '虚位以待' },
  ];
  const listDc = [{ minRank: 4, maxRank: 10, desc: '<b>奖励</b>' }];
  receive('GC_OPENACT_CHONGBANG_QUERY', { list, listDc, myData: { value: 7 }, leftTime: 60, panelID: 9, mainPanelID: 3760 });
  await settle();
  expect(texts(page.ui)).toEqual(expect.arrayContaining(['未上榜', '次数:7', '4-10']));
  tap(page.ui.btnGo);
  expect(go.mock.lastCall).toEqual([9, null, 3760]);
  go.mockRestore();
  const dialog = OpenActRankRewardPanel.instance;
  await open(dialog, () => tap(page.ui.btnBox));
  await settle();
  expect(texts(dialog.ui.listPanel)).toEqual(expect.arrayContaining(['白鹿', '60', '虚位以待']));
  dialog.close();
  sent();
});

test('what is done during the race counts, and is paid when it is over', async () => {
  const { ask, session } = await enter('racer');
  did(session, 'recruit', 500);
  const own = async () => (await ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: ID })).GC_OPENACT_CHONGBANG_QUERY?.myData;
  const mails = async () => (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY.list.length;
  expect(await own()).toMatchObject({ rank: 0, value: 0 });
  did(session, 'recruit', 100);
  expect(await own()).toMatchObject({ rank: 1, value: 100 });
  const before = await mails();
  const start = Date.now();
  vi.setSystemTime(start + (runOf(session, ID).left + 5) * 1000);
  expect([await own(), await mails()]).toMatchObject([{ rank: 0, value: 0 }, before + 1]);
  vi.setSystemTime(start);
});
