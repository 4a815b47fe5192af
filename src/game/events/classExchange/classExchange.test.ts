/*
 * Checks the exchange on the page and on the server. The first test walks through both dialogs and
 * counts the requests, which shows what the page holds back until a price is there. The second
 * skips the page and asks the server to exchange a piece other than the one it offered.
 */
import { expect, test, vi } from 'vitest';
import { countOf, give } from '../../../../server/bag';
import { open, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { RewardSuccessPanel } from '../../summon/reveal/RewardSuccessPanel';
import '../EventHandler';
import { LongYuChooseJob, LongYuSelectPanel } from './dialogs';
import { LongYuExchange } from './LongYuExchange';

const page = LongYuExchange.instance;
const sword = { id: 21401, icon: 21401, mainType: 2, subType: 1, cnt: 1, equip: [{ job: 1 }] };

test('a piece and a class are chosen, the price comes, and only then it can be paid', async () => {
  // The second piece suits no class, so the dialog leaves it out and the sword is the one to put
  // on.
  receive('GC_BAG_LIST', { isFirst: 1, list: [sword, { ...sword, id: 22401, subType: 2, equip: [{ job: 0 }] }] });
  await open(page, async () => {
    receive('GC_YUNYING_GROUP_LIST', { panelID: 501, list: [{ id: 7, panelID: 116 }] });
    await settle();
  });
  // Clears what opening the page has sent, so that the next check sees the later requests alone.
  sent();
  // With no piece put in, both taps may only bring a hint.
  tap('gridBox2');
  tap('btnChange');
  await open(LongYuSelectPanel.instance, () => tap('gridBox1'));
  await open(LongYuChooseJob.instance, () => tap('btnPutOn'));
  expect(LongYuSelectPanel.instance.inStage()).toBe(false);
  // The sword is of class 1, so job0 is barred and the tap is lost. Names count from 0, classes
  // from 1: job2 asks for class 3.
  tap('job0');
  tap('job2');
  tap('btnSure');
  // Both choices are made but the price has not come, so this must send nothing.
  tap('btnChange');
  expect(sent()).toEqual([['CG_ABS_ACT_DRAWTREASURE_EQUIP_QUERY', { pos: 1, job: 3 }]]);
  receive('GC_ABS_ACT_DRAWTREASURE_EQUIP_QUERY', { item: { ...sword, id: 21403 }, need: [{ id: 102, icon: 102, cnt: 320 }] });
  // The second tap falls into the wait for the answer and must not pay twice.
  tap('btnChange');
  tap('btnChange');
  expect(sent()).toEqual([['CG_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE', { id: 21401, changeJob: 3 }]]);
  receive('GC_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE', { item: { ...sword, id: 21403 } });
  expect([page.ui.gridItem1.visible, page.ui.gridItem2.visible]).toEqual([false, false]);
  RewardSuccessPanel.instance.close();
});

test('nobody pays for another piece than he was shown', async () => {
  vi.stubEnv('EVENTS', 'all');
  const { ask, session } = await enter('smith');
  // Two pieces for the same place and class, and what the plain one becomes in class 3.
  const [plain, best, wanted] = [21201, 21701, 21203];
  give(session, [
    [plain, 1],
    [best, 1],
  ]);
  const before = countOf(session, wanted);
  const { GC_ABS_ACT_DRAWTREASURE_EQUIP_QUERY: shown } = await ask('CG_ABS_ACT_DRAWTREASURE_EQUIP_QUERY', { pos: 1, job: 3 });
  // The offer is made for the better of the two pieces.
  expect(shown.item.id).toBe(21703);
  const change = () => ask('CG_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE', { id: plain, changeJob: 3 });
  // The plain piece was not the one shown, so the first request brings its offer and exchanges
  // nothing. The second, after that offer, goes through.
  expect((await change()).GC_ABS_ACT_DRAWTREASURE_EQUIP_QUERY.item.id).toBe(wanted);
  expect((await change()).GC_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE.item.id).toBe(wanted);
  // Two requests, yet one new piece.
  expect(countOf(session, wanted)).toBe(before + 1);
  vi.unstubAllEnvs();
});
