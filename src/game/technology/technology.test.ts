/*
 * Drives the technology screens without a server: `receive` plays its answers, `tap` and `pass`
 * play the player and the time, and `sent` gives what the client has asked. The tests follow one
 * research from the tree through the dialogs to its end. The panels are single instances that the
 * tests share, so what one test has shown can still be there in the next. Spies are restored at
 * the end of the tests that set them.
 */
import { expect, test, vi } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { clock } from '../../engine';
import { CommonGetPanel, MoneyItem } from '../../ui';
import { ProductManager } from '../city/ProductManager';
import { TechData } from './TechData';
import { TechItemInfoPanel } from './TechItemInfoPanel';
import { TechPanel } from './TechPanel';
import { TechSuccessPanel } from './TechSuccessPanel';
import { TechUseSpeedCardPanel } from './TechUseSpeedCardPanel';

const panel = TechPanel.instance;
const grain = { id: 900, icon: 900, cnt: 100, name: '粮食' };

/** The first grade has the technologies 1 to 6. */
const tech = (id: number, leftTime: number, prefixID: number[] = []) => ({
  id,
  leftTime,
  needTime: 120,
  prefixID,
  needProduct: [grain],
});
/**
 * By default this is a whole answer for the first grade with three cards waiting; `more` overrides
 * any of it, such as `isEnd: 0` for a first part.
 */
const tell = (techList: object[], more = {}) =>
  receive('GC_BUSINESS_TECH_QUERY', { techList, group: 1, isEnd: 1, lowerNum: { id: 136, icon: 136, cnt: 3 }, ...more });

test('an answer in parts opens the tree; the clock asks once when the research is over', async () => {
  panel.show();
  expect(sent()).toEqual([['CG_BUSINESS_TECH_QUERY', {}]]);
  tell([tech(1, 0)], { isEnd: 0 });
  await settle();
  // The panel waits for the part with `isEnd: 1`. The list then holds both parts, 1 from the first
  // and 2 to 4 from the second.
  expect(panel.inStage()).toBe(false);
  await open(panel, () => tell([tech(2, 120, [1]), tech(3, -1, [1]), tech(4, -1, [2])]));
  const { ui } = panel;
  expect(TechData.techList.map(({ id }) => id)).toEqual([1, 2, 3, 4]);
  const labels = [1, 2, 3, 4].map(id => texts(panel.getItemById(id)!));
  // In turn: learnt, running with its percentage, free to begin, and waiting, since 4 needs 2,
  // which is still running.
  expect(labels).toEqual([[], [expect.stringMatching(/%$/)], ['可研发'], []]);
  expect(texts(ui.boxDetail)).toContain('伐木 研究中...');

  vi.spyOn(MoneyItem, 'getValue').mockReturnValue(1);
  tell([tech(1, 0), tech(2, 120, [1])]);
  // The client counts one second more than it was told, 121 for 120. The text is cards held over
  // cards needed: 121 seconds need three cards of 60, and 120 need two.
  expect([TechData.leftTimeValue, ui.txtNeedCount.text]).toEqual([121, '1/3']);
  pass(1000);
  expect([TechData.leftTimeValue, ui.txtNeedCount.text]).toEqual([120, '1/2']);
  // The page was out of sight for a minute.
  clock.advance(60_000);
  // The clock has jumped without a frame in between. The next frames must take the whole minute
  // off: 120 - 60 - 0.1 is 59.9, which rounds to 60.
  pass(100);
  expect([Math.round(TechData.leftTimeValue), ui.txtNeedCount.text]).toEqual([60, '1/1']);
  sent();
  // This runs about a minute beyond the end, so a question repeated with each frame would show up
  // here.
  pass(121_000);
  expect(sent()).toEqual([['CG_BUSINESS_TECH_QUERY', {}]]);
  expect(ui.boxDetail.visible).toBe(false);

  tell([tech(1, 0), tech(2, 5, [1])]);
  panel.directClose();
  pass(9000);
  // Drops whatever was sent while the panel was closed, so that the query below is surely due to
  // opening it again.
  sent();
  panel.open();
  pass(200);
  expect(sent(), 'it has ended while another screen was there').toEqual([['CG_BUSINESS_TECH_QUERY', {}]]);
  vi.restoreAllMocks();
});

test('what is finished is told, and known grades are lit', async () => {
  await open(panel, () => tell([{ ...tech(7, 0), isUnLock: 1 }, tech(8, -1, [7])], { group: 2 }));
  await settle();
  expect(texts(TechSuccessPanel.instance.ui)).toContain('冶铁');
  TechSuccessPanel.instance.close();
  const header = (group: number) => texts(panel.ui.boxTechList.childNamed(`boxEpoch${group}`)!);
  // Grades below the current one count as full, the current one counts what the list holds, here
  // one of two, and the one above has no count.
  expect([header(1), header(2), header(3)]).toEqual([['九品', '(6/6)'], ['八品', '(1/2)'], ['七品']]);
  // It was being researched when the tree was seen last.
  expect(texts(panel.getItemById(2)!)).toEqual([]);
});

test('a research begins when all is there, one at a time', async () => {
  const dialog = TechItemInfoPanel.instance;
  // The stub keeps the panel for lacking goods from opening; its calls are counted below.
  const lacking = vi.spyOn(CommonGetPanel.instance, 'show').mockImplementation(() => {});
  const product = (num: number) => ProductManager.updateProductData([{ id: 900, icon: 900, name: '粮食', num, type: 1 }]);
  product(10);
  await open(panel, () => tell([tech(1, -1), tech(2, -1, [1])]));
  const info = (id: number) => receive('GC_BUSINESS_TECH_INFO', { id, needProduct: [grain] });
  tap(panel.getItemById(1)!);
  // An answer about a technology other than the one tapped must not open the dialog.
  info(2);
  await settle();
  expect(dialog.inStage()).toBe(false);
  await open(dialog, () => info(1));
  expect(texts(dialog.ui)).toContain('10/100');
  sent();
  tap('btnBegin');
  expect([lacking.mock.calls.length, sent()]).toEqual([1, []]);
  product(200);
  tap('btnBegin');
  // The second tap comes before any answer and must not send a second unlock.
  tap('btnBegin');
  expect(sent().map(([name]) => name)).toEqual(['CG_BUSINESS_TECH_QUERY', 'CG_BUSINESS_TECH_UNLOCK']);
  receive('GC_BUSINESS_TECH_UNLOCK', {});
  expect(dialog.inStage()).toBe(false);

  tell([tech(1, 120)]);
  tap(panel.getItemById(1)!);
  await open(dialog, () => info(1));
  // Somebody has lent a hand.
  tell([tech(1, 0)]);
  pass(2100);
  // Technology 1 is learnt by now, so a late answer about it must not leave the dialog on the
  // stage.
  info(1);
  expect(dialog.inStage()).toBe(false);
  vi.restoreAllMocks();
});

test('no more cards are used than the time asks for', async () => {
  vi.spyOn(MoneyItem, 'getValue').mockReturnValue(5);
  await open(panel, () => tell([tech(1, 129)]));
  const dialog = TechUseSpeedCardPanel.instance;
  await open(dialog, () => tap('btnSpeed'));
  // Five cards are held, but about 130 seconds are used up by three of 60, so three is the most.
  expect(dialog.ui.txtCnt.text).toBe('3/3');
  tap('btnSub');
  sent();
  tap('btnUse');
  expect(sent()).toEqual([['CG_BUSINESS_TECH_LOWER', { id: 1, num: 2 }]]);
  vi.restoreAllMocks();
});
