/*
 * Drives the guild dialogs by hand-made server messages and taps, then compares what they show and
 * what they have sent; the last test instead puts requests to a server session and reads its
 * answers. Most tests follow one path: open a dialog, feed it a message with `receive`, tap, and
 * read `sent()`. Reading `sent()` also empties it, so a bare call discards what opening has sent,
 * and each later comparison sees just what came since the last one.
 */
import { afterEach, expect, test } from 'vitest';
import { Bag, give } from '../../../server/bag';
import { open, pass, press, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Global } from '../../core';
import { clock } from '../../engine';
import { Alert } from '../../ui';
import { FamilyBuildPanel } from './donation/FamilyBuildPanel';
import { FamilyGMRPanel } from './groupBuy/FamilyGMRPanel';
import { FamilyHelpPanel } from './help/FamilyHelpPanel';
import { FamilyPraySelectPanel } from './help/FamilyPraySelectPanel';
import { FamilyXccAttrPanel } from './wall/FamilyXccAttrPanel';
import { FamilyXccPanel } from './wall/FamilyXccPanel';
import './UnionHandler';

const toasts = () => texts(Global.broadcastLayer);
// Lets time run on after each test, because toasts() returns whatever still hangs in the layer and
// two of the tests compare the whole list.
afterEach(() => pass(5000));

test('donations: boxes stand by what they need, and the last hammers are left', async () => {
  const { instance: dialog } = FamilyBuildPanel;
  const box = (id: number, need: number, status: number) => ({ id, need, status });
  // The boxes come out of order on purpose: the needs 80, 20, 40 must be shown as 20, 40, 80. With
  // a total of 50 the box for 20 has been fetched (status 2), the one for 40 can be fetched (1)
  // and the one for 80 is out of reach (0).
  const state = { list: [box(7, 80, 0), box(5, 20, 2), box(6, 40, 1)], total: 50, adMaxCnt: 3 };
  await open(dialog, () => receive('GC_UNION_BUILD_QUERY', { ...state, leftCnt: 2, zuanshi: 20 }));
  const { ui } = dialog;
  // With leftCnt 2 the cut falls between hammer 3, which is dimmed, and hammer 4. No adCnt was
  // sent, which counts as none used, so all 3 of 3 are left.
  expect([ui.hammer3.alpha, ui.hammer4.alpha, ui.txtFree.visible, ui.txtAd.text]).toEqual([0.36, 1, false, '免费次数(3/3)']);
  expect(texts(ui.track)).toEqual(['20', '40', '80']);
  sent();
  // Index 2 is the box that needs 40, as the id 6 sent below shows, and not the one for 80.
  tap(ui.track.children[2]);
  tap(ui.btnDonate);
  // Before the answer its price isn't known.
  tap(ui.btnDonate);
  // Two taps on the donate button give one message, since the second came before an answer.
  expect(sent()).toEqual([
    ['CG_UNION_BUILD_GET', { id: 6 }],
    ['CG_UNION_BUILD', { type: 0 }],
  ]);
  // A missing leftCnt means no donations left, and adCnt 3 has reached adMaxCnt, so all ways to
  // donate disappear.
  receive('GC_UNION_BUILD_QUERY', { ...state, adCnt: 3 });
  expect([ui.btnDonate.visible, ui.boxCost.visible, ui.btnAd.visible]).toEqual([false, false, false]);
  // A full day in milliseconds: whatever the hour was, the date has changed, and the dialog must
  // ask for the new day's state.
  clock.advance(86_400_000);
  pass(1000);
  expect(sent()).toContainEqual(['CG_UNION_BUILD_QUERY', {}]);
  // He has donated and gone.
  dialog.close();
  // A late answer must not bring the closed dialog back.
  receive('GC_UNION_BUILD_QUERY', state);
  expect(dialog.inStage()).toBe(false);
});

test('prayers come in parts; without free voices left nobody can be supported', async () => {
  const { instance: dialog } = FamilyHelpPanel;
  await open(dialog);
  const prayer = (uuid: string) => ({ role: { uuid, name: uuid }, maxSupportCnt: 6 });
  receive('GC_UNION_PRAY_QUERY', { isEnd: 0, list: [prayer('甲')], supportCnt: 1 });
  // A part with isEnd 0 is held back; both names appear when the part with isEnd 1 arrives.
  expect(texts(dialog.ui.panelPrayers)).toEqual([]);
  receive('GC_UNION_PRAY_QUERY', { isEnd: 1, list: [prayer('乙')], supportCnt: 1, myPray: [{ state: 0 }] });
  pass(400);
  // Keeps just the two names out of all the texts in the rows. An empty text would pass this
  // filter too, as every string includes it.
  expect(texts(dialog.ui.panelPrayers).filter(text => '甲乙'.includes(text))).toEqual(['甲', '乙']);
  sent();
  tap('btnSupport');
  expect(sent()).toEqual([['CG_UNION_SUPPORT_DO', { uuid: '乙' }]]);
  // Without supportCnt the free voices count as used up, so the tap gives a toast and sends
  // nothing.
  receive('GC_UNION_PRAY_QUERY', { isEnd: 1, list: [prayer('乙')] });
  tap('btnSupport');
  expect([toasts(), sent()]).toEqual([['免费援助次数已用完'], []]);
});

test('a prayer needs one wish of each kind', async () => {
  const { instance: dialog } = FamilyPraySelectPanel;
  await open(dialog);
  // The first list holds the top wishes, the second the base ones; the ids are sent in that order.
  receive('GC_UNION_PRAY_ITEMS', { items: [{ list: [{ id: 112 }, { id: 125 }] }, { list: [{ id: 101 }] }] });
  pass(400);
  sent();
  const { ui } = dialog;
  // Finds the middle of a cell on the stage: cells are 118 apart, so index 1 lies at x + 173. The
  // tuple type lets the result be spread into press().
  const at = (panel: typeof ui.panelTop, index: number) => {
    const { x, y } = panel.boundsIn(ui);
    return [x + 55 + index * 118, y + 65] as const;
  };
  press(...at(ui.panelTop, 1));
  tap(ui.btnSubmit);
  expect([toasts(), sent()]).toEqual([['选择顶级或基础资源才能祈愿'], []]);
  press(...at(ui.panelBase, 0));
  tap(ui.btnSubmit);
  expect(sent()).toEqual([['CG_UNION_PRAY_DO', { itemIDs: [125, 101] }]]);
  expect(dialog.inStage()).toBe(false);
});

test('the wall: a first level is built from nothing; levels that are reached stand out', async () => {
  const { instance: wall } = FamilyXccPanel;
  await open(wall);
  sent();
  // What it is built from isn't known yet.
  tap(wall.ui.btnItem);
  expect(sent()).toEqual([]);
  // There are bonuses for the next level (nattrs) but none for the present one, so the panel must
  // show 无 beside +30.
  const pass1 = { id: 4, name: '望云关', icon: 'pass1', lv: 1, max: 100, cur: 50, nattrs: [{ key: 1, value: 30 }] };
  receive('GC_UNION_BUILING_QUERY', { index: 1, list: [pass1], needItem: { id: 137, icon: 137 } });
  expect(texts(wall.ui.bonus).slice(1)).toEqual(['无', '+30']);
  // 甲0 has 1 point and 甲1 has 3, so 甲1 must take the first place although he comes second in the
  // list. With two entries the third place stays hidden.
  const places = [1, 3].map((jifen, i) => ({ roleBase: { name: `甲${i}`, body: '405010' }, jifen }));
  receive('GC_UNION_BUILING_BILLBOARD', { isEnd: 1, list: places });
  expect([wall.ui.podium.txtName1.text, wall.ui.podium.place3.visible]).toEqual(['甲1', false]);

  const { instance: levels } = FamilyXccAttrPanel;
  tap(wall.ui.btnPasses);
  await settle();
  pass(400);
  await open(levels, () => tap('pass0'));
  expect(sent().at(-1)).toEqual(['CG_UNION_BUILING_ATTR', { id: 4 }]);
  receive('GC_UNION_BUILING_ATTR', {
    isEnd: 1,
    list: [
      { id: 1, leftTime: 150 },
      { id: 2, helpCnt: 2 },
    ],
  });
  pass(400);
  // 150 seconds are shown as whole minutes: 2.5 becomes +2m.
  expect(texts(levels.ui.panelLevels)).toEqual(['1级：联盟互助时间 +2m', '2级：联盟互助次数 +2']);
});

test('a pack at a price is bought after a question, one for nothing at once', async () => {
  const { instance: dialog } = FamilyGMRPanel;
  await open(dialog, () => receive('GC_UNION_GALMORETE_QUERY', { price: 900, curPrice: 300, isEnd: 1, isBuy: 1 }));
  // 600 is what has been haggled off: 900 less 300.
  expect([dialog.ui.txtCut.text, dialog.ui.btnCut.disabled]).toEqual(['600', true]);
  tap(dialog.ui.btnBuy);
  await settle();
  pass(400);
  expect(sent()).toEqual([]);
  tap(Alert.instance.ui.btnConfirm);
  // Without curPrice the pack costs nothing, so the next tap sends at once instead of asking.
  receive('GC_UNION_GALMORETE_QUERY', { price: 900, isEnd: 1, isBuy: 1 });
  tap(dialog.ui.btnBuy);
  tap(dialog.ui.btnBuy);
  // One message is from the confirmed question, one from the two quick taps: the second tap is
  // dropped while the first waits for its answer.
  expect(sent()).toEqual([
    ['CG_UNION_GALMORETE_BUY', {}],
    ['CG_UNION_GALMORETE_BUY', {}],
  ]);
});

test('what members do for their guild has effects, and ends with the day', async () => {
  const { ask, session } = await enter('someone');
  const bag = session.state(Bag);
  // Six donations, the first of them free.
  for (let i = 0; i < 7; i++) await ask('CG_UNION_BUILD', { type: 0 });
  // Seven were asked for and six allowed, so the count must stop at 0. The first box can now be
  // fetched, and turns to status 2 once it is.
  const { leftCnt, list } = (await ask('CG_UNION_BUILD_QUERY')).GC_UNION_BUILD_QUERY;
  expect([leftCnt, list[0].status]).toEqual([0, 1]);
  expect((await ask('CG_UNION_BUILD_GET', { id: 1 })).GC_UNION_BUILD_QUERY.list[0].status).toBe(2);

  await ask('CG_UNION_PRAY_DO', { itemIDs: [101, 112] });
  expect((await ask('CG_UNION_PRAY_MY_QUERY')).GC_UNION_PRAY_MY_QUERY.myPray.state).toBe(0);
  // The pair above was not taken and the state stayed 0; one wish out of each list on offer makes
  // it 1.
  const { items } = (await ask('CG_UNION_PRAY_ITEMS')).GC_UNION_PRAY_ITEMS;
  await ask('CG_UNION_PRAY_DO', { itemIDs: items.map(({ list }) => list[0].id) });
  expect((await ask('CG_UNION_PRAY_MY_QUERY')).GC_UNION_PRAY_MY_QUERY.myPray.state).toBe(1);

  // Five builds at once are as many as there are bricks.
  bag.change(session, 137, -bag.count(137));
  give(session, [[137, 3]]);
  const before = (await ask('CG_UNION_BUILING_QUERY')).GC_UNION_BUILING_QUERY;
  const after = (await ask('CG_UNION_BUILING_LV_UP', { type: 1, cnt: 5 })).GC_UNION_BUILING_QUERY;
  // index counts from 1. Three bricks are used up and add 30, so 10 each, although five builds
  // were asked for.
  expect([bag.count(137), after.list[before.index - 1].cur]).toEqual([0, before.list[before.index - 1].cur + 30]);

  const { curPrice } = (await ask('CG_UNION_GALMORETE_QUERY')).GC_UNION_GALMORETE_QUERY;
  const { GC_UNION_GALMORETE_QUERY: cheaper, GC_CLOSE_PAGE: dots } = await ask('CG_UNION_GALMORETE_CUT');
  expect([cheaper.curPrice < curPrice, dots.groupBuyDot]).toEqual([true, 0]);
  // isBuy is 1 while the pack can be bought, as in the dialog's test, and 0 afterwards.
  expect((await ask('CG_UNION_GALMORETE_BUY')).GC_UNION_GALMORETE_QUERY.isBuy).toBe(0);
});
