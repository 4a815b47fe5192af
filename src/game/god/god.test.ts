/*
 * Checks the god screens through their panels and, in the last test, the server's side of the same
 * messages. The panel tests feed replies with receive, tap the drawn nodes and compare what sent()
 * returns. Calling sent() also empties the record, so a bare call discards what went before. The
 * panels are single instances that live through the whole file, so a test brings the list or price
 * that it relies on before it acts.
 */
import { expect, test } from 'vitest';
import { open, pass, receive, sent, settle, tap } from '../../../test/harness';
import { enter } from '../../../test/world';
import { pointer, stage } from '../../engine';
import { CommonGetPanel, PanelLogic } from '../../ui';
import { GodGetItemSuccessPanel } from './GodGetItemSuccessPanel';
import { GodPanel } from './GodPanel';
import { GodUpPanel } from './GodUpPanel';
import { PetActivePanel } from './PetActivePanel';
import './PetHandler';

const panel = GodPanel.instance;
const growth = GodUpPanel.instance;
const ticket = { id: 158, icon: 158, name: '通灵符', cnt: 1 };
/**
 * A god as the server tells it. Status 1 is woken and 0 is not; in redPointFlag, 2 stands for a
 * level that can be had and 8 for a star.
 */
const god = (petID: number, redPointFlag = 0, status = 1) => ({
  petID,
  body: petID,
  order: petID - 90000,
  rare: 2,
  star: 3,
  status,
  redPointFlag,
});
const names = () => sent().map(([name]) => name);

test('gods come in their order, and open where there is something to do', async () => {
  await open(panel, () => panel.show());
  // The list comes in reverse, and the panel has to sort it. 90023 is not woken, yet it counts
  // among the three.
  receive('GC_PET_QUERY', { list: [god(90023, 2, 0), god(90022, 8), god(90021, 2)], toalCnt: 12 });
  await settle();
  expect(panel.list.map(({ petID }) => petID)).toEqual([90021, 90022, 90023]);
  expect([panel.ui.txtCount.text, panel.ui.btnOneKey.visible]).toEqual(['神仙 （3/12）', false]);
  const [first, second] = panel.ui.listGod.cells;
  // 90022 has flag 8, so its panel opens on the star tab; 90021, with flag 2, opens on the level
  // tab further down.
  tap(second.item);
  await settle();
  expect(sent().at(-1)).toEqual(['CG_PET_STAR_UP_QUERY', { petID: 90022 }]);
  growth.close();
  tap(first.item);
  await settle();
  expect(sent().at(-1)).toEqual(['CG_PET_LV_UP_QUERY', { petID: 90021 }]);
  // One god with flag 8 did not bring the button; three of them do.
  receive('GC_PET_QUERY', { list: [90021, 90022, 90024].map(id => god(id, 8)), toalCnt: 12 });
  expect(panel.ui.btnOneKey.visible).toBe(true);
});

test('who has too few tickets is shown where there are more', async () => {
  await open(panel, () => panel.show(panel.QIYUAN));
  receive('GC_PET_DROP_QUERY', { item: ticket, adCnt: 3, adMaxCnt: 3 });
  // Nine tickets pay for one prayer but not for ten, and the steps below rest on that.
  receive('GC_BAG_LIST', { list: [{ ...ticket, cnt: 9 }], isFirst: 1 });
  // All 3 of the 3 free prayers are used, so 0 are left and the button for them goes.
  expect([panel.ui.txtFree.text, panel.ui.btnAd.visible]).toEqual(['免费0/3次', false]);
  sent();
  // What a second prayer brings would cover the first.
  for (let i = 0; i < 2; i++) tap('btnPray');
  expect(sent()).toEqual([['CG_PET_DROP', { op: 1 }]]);
  tap('btnTen');
  expect(sent()).toEqual([['CG_PET_DROP_QUERY', { op: 2 }]]);
  // Ten tickets are needed and nine are there, so no CG_PET_DROP goes out. The panel that opens
  // names 10, the whole price and not the one that is missing.
  tap('btnPray');
  await settle();
  expect([CommonGetPanel.instance.itemList[0].cnt, names()]).toEqual([10, ['CG_ITEM_GETWAY']]);
});

test('what a prayer brought can be asked for again', async () => {
  receive('GC_PET_DROP_QUERY', { item: ticket });
  receive('GC_BAG_LIST', { list: [ticket], isFirst: 1 });
  const dialog = GodGetItemSuccessPanel.instance;
  await open(dialog, () => receive('GC_PET_DROP', { petList: [{ ...god(90024), name: '白鹿' }] }));
  const { ui } = dialog;
  expect([ui.txtName1.text, ui.txtCnt1.text, ui.box2.visible, ui.btnAgain.label]).toEqual(['白鹿', 'x1', false, '祈愿1次']);
  // One god was won, so asking again means one prayer, op 1, and the dialog closes with it.
  tap('btnAgain');
  expect([sent(), dialog.inStage()]).toEqual([[['CG_PET_DROP', { op: 1 }]], false]);
});

test('a god awakens, and one that another preview is about is left alone', async () => {
  receive('GC_PET_QUERY', { list: [god(90021)], toalCnt: 12 });
  await open(growth, () => growth.show(panel.list[0], growth.SHENGJI, panel.list));
  // Status 2 is an awakening. A cost of 0 is met by any bag, so the tap gets as far as the server.
  const preview = { petID: 90021, lv: 20, status: 2, nextAttrs: [{ key: 101, value: 50 }], upNeedItems: [{ id: 101, cnt: 0 }] };
  receive('GC_PET_LV_UP_QUERY', preview);
  // Level 70 belongs to another god; had it been taken, the text would not stay at LV.20.
  receive('GC_PET_LV_UP_QUERY', { ...preview, petID: 90022, lv: 70, status: 1 });
  expect([growth.ui.txtLv.text, growth.ui.btnUp.label]).toEqual(['LV.20', '突破']);
  sent();
  // The second tap comes before a reply and must not send the request again.
  for (let i = 0; i < 2; i++) tap('btnUp');
  expect(sent()).toEqual([['CG_PET_JUEXING_UP', { petID: 90021 }]]);
  receive('GC_PET_LV_UP_QUERY', { ...preview, lv: 21, status: 1 });
  // A quick second tap is not meant for a price that has only just come.
  expect(pointer.isEcho(stage.pointerX, stage.pointerY)).toBe(true);
  // Back from the other tab, its price is not known yet.
  for (const tab of [growth.SHENGXING, growth.SHENGJI]) growth.ui.btnTab.selectedIndex = tab;
  // Drops the queries that the two tab changes sent, so that what follows is the tap's doing
  // alone.
  sent();
  tap('btnUp');
  expect(sent()).toEqual([]);
  // Without upNeedItems the panel takes the level as the highest.
  receive('GC_PET_LV_UP_QUERY', { petID: 90021, lv: 100, status: 3 });
  expect([growth.ui.btnUp.visible, growth.ui.boxMaxLv.visible]).toEqual([false, true]);
});

test('a god that lacks something stays behind when the player goes where there is more', async () => {
  receive('GC_PET_QUERY', { list: [god(90021)], toalCnt: 12 });
  await open(growth, () => growth.show(panel.list[0], growth.SHENGJI, panel.list));
  // The bag does not hold nine of this item, so the tap opens CommonGetPanel instead of paying.
  receive('GC_PET_LV_UP_QUERY', { petID: 90021, lv: 7, status: 1, upNeedItems: [{ id: 101, cnt: 9 }] });
  await open(CommonGetPanel.instance, () => tap('btnUp'));
  // As a full screen does.
  PanelLogic.clear(false);
  expect(growth.inStage()).toBe(false);
});

test('in the picture book only those gods move who are there', async () => {
  await open(panel, () => panel.show(panel.TUJIAN));
  // 90021 is not woken and must stand still, while 90022 moves: hence false and true at the end.
  const petList = [god(90021, 0, 0), god(90022)];
  receive('GC_PET_TUJIAN_QUERY', { list: [{ id: 1, petList, petAttr: [{}] }] });
  // Their drawings take a while.
  pass(300);
  await settle();
  pass(300);
  const { figure1, figure2 } = panel.ui.listBook.cells[0].item;
  const times = () => [figure1, figure2].map(({ role }) => role!.skeleton!.shown!.time);
  const before = times();
  pass(100);
  expect(times().map((time, i) => time !== before[i])).toEqual([false, true]);
});

test('an egg hatches once, however often it is tapped', async () => {
  const egg = PetActivePanel.instance;
  await open(egg, () => egg.show({ petID: 90029, body: 90029 }));
  // The first tap opens the egg, the second brings the god out at once, and the third finds it
  // shown.
  for (let i = 0; i < 3; i++) tap(egg.ui.boxEgg);
  await settle();
  expect([sent(), egg.ui.btnClose.visible]).toEqual([[['CG_PET_ACTIVE', { petID: 90029 }]], true]);
});

test('the server hatches, raises and answers prayers', async () => {
  const { ask } = await enter('god keeper');
  const { GC_PET_QUERY: before } = await ask('CG_PET_QUERY');
  // The egg is the entry with status 0, so once it has hatched every status is 1.
  const { petID } = before.list.find(({ status }) => status === 0)!;
  const { GC_PET_QUERY: hatched } = await ask('CG_PET_ACTIVE', { petID });
  expect(hatched.list.every(({ status }) => status === 1)).toBe(true);

  const pet = before.list[0];
  // A star costs 10 + 10 * star pieces. A session that begins with gods has 60 pieces of the
  // first, enough up to five stars.
  const { GC_PET_STAR_UP_QUERY: risen } = await ask('CG_PET_STAR_UP', { petID: pet.petID });
  expect(risen.star).toBe(pet.star + 1);
  const { GC_PET_DROP: won } = await ask('CG_PET_DROP', { op: 2 });
  // Each prayer gives either a new god or one entry of pieces, so the two lists together have ten.
  expect(won.list.length + won.petList.length).toBe(10);
  for (let i = 0; i < 3; i++) expect((await ask('CG_PET_DROP', { op: 3 })).GC_PET_DROP).toBeDefined();
  // The fourth free prayer of the day is refused without any answer of its kind.
  expect((await ask('CG_PET_DROP', { op: 3 })).GC_PET_DROP).toBeUndefined();
});
