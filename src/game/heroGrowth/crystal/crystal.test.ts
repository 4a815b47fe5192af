/*
 * Checks the crystal screens against messages fed in by hand, and the server's part in the local
 * world. In the screen tests `receive` plays the server, `tap` the player, and `pass` moves the
 * time on past the delays. `sent` gives what was requested since it was last called, so a bare
 * call clears the list before the next step. The last test goes through real answers instead, from
 * raising to reset.
 */
import { beforeEach, expect, test } from 'vitest';
import { Roster, strongest } from '../../../../server/roster';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Hero, RoleAttr } from '../../../core';
import { ItemData } from '../../../net';
import { Alert } from '../../../ui';
import { ShuiJingChange } from './ShuiJingChange';
import './ShuiJingHandler';
import { ShuiJingSuess } from './ShuiJingSuess';
import { ShuiJingTip } from './ShuiJingTip';
import { ShuiJingUpPanel } from './ShuiJingUpPanel';

const { HP_RATE, ATK_RATE } = RoleAttr;
/**
 * The screens drop answers for another hero, so these must match the 7 and 3 that `show` is given.
 */
const key = { heroID: 7, heroIndex: 3 };
/**
 * Rarity 3 makes id 25301. `isFull` goes into the first of `args`, which is where the screens read
 * whether the last level is reached.
 */
const crystal = (rare: number, isFull = 0, keys = [HP_RATE]) =>
  Object.assign(new ItemData(), {
    id: 25001 + rare * 100,
    name: `晶${rare}`,
    rare,
    mainType: 2,
    subType: 5,
    cnt: 1,
    equip: [
      { rare, level: 1, attr: keys.map(each => ({ key: each, value: 500 })), args: [isFull, 0, 0, 0], suit: [], zhanli: '9' },
    ],
  });
const names = () => sent().map(([name]) => name);
const level = ShuiJingUpPanel.instance;
const change = ShuiJingChange.instance;

beforeEach(() => {
  // 500 and 50 cover the 100 and 20 that the tests quote as prices.
  Hero.setAttrValue(RoleAttr.JINBI, 500);
  receive('GC_BAG_LIST', { list: [{ id: 113, cnt: 50, mainType: 1 }], isFirst: 1 });
});

// The flags stand for `btnChange`, `btnChange2`, `btnUp` and `btnOk`, in this order.
test.each([
  [ShuiJingTip.instance.TYPE_CHANGE, 0, [true, false, true, false]],
  [ShuiJingTip.instance.TYPE_CHANGE, 1, [false, true, false, false]],
  [ShuiJingTip.instance.TYPE_SURE, 0, [false, false, false, true]],
])('type %i offers for a crystal whose last level is %i', async (type, isFull, buttons) => {
  const tip = ShuiJingTip.instance;
  await open(tip, () => tip.show(type, crystal(3, isFull)));
  const { btnChange, btnChange2, btnUp, btnOk } = tip.ui;
  expect([btnChange, btnChange2, btnUp, btnOk].map(isSeen)).toEqual(buttons);
});

test('a precious crystal rises after a question, and one at its last level has nothing more to show', async () => {
  await open(level, () => level.show(crystal(5), 7, 3));
  const terms = { ...key, needJinbi: 100, needItemCnt: 20, list: [crystal(6)] };
  receive('GC_SHUIJING_UPLV_QUERY', terms);
  // The server has sent a crystal with one attribute, but since it isn't to be kept, it shows as a
  // single question mark.
  expect(texts(level.ui.attrsNew)).toEqual(['？']);
  sent();
  tap('btnUp');
  await settle();
  pass(400);
  // Rarity 5 is where the question begins, so nothing may be sent until it is confirmed.
  expect(sent()).toEqual([]);
  tap(Alert.instance.ui.btnConfirm);
  // This tap comes while the first request is still open and must not add a second one.
  tap('btnUp');
  expect(sent()).toEqual([['CG_SHUIJING_UPLV_DO', { type: 1, ...key }]]);
  receive('GC_SHUIJING_UPLV_DO', { ...key, item: crystal(6) });
  // The second of two quick taps asks nothing about the next level.
  tap('btnUp');
  await settle();
  expect(Alert.instance.inStage()).toBe(false);
  // Longer than the 1300 ms after which the new level is revealed.
  pass(1400);
  await settle();
  expect([names(), ShuiJingSuess.instance.inStage()]).toEqual([['CG_HERO_EQUIP_QUERY', 'CG_SHUIJING_UPLV_QUERY'], true]);
  ShuiJingSuess.instance.close();
  // Now the crystal is at its last level: the screen closes without success dialog or price query,
  // and only the hero's equipment is asked for again.
  receive('GC_SHUIJING_UPLV_DO', { ...key, item: crystal(7, 1) });
  pass(1400);
  expect([level.inStage(), ShuiJingSuess.instance.inStage(), names()]).toEqual([false, false, ['CG_HERO_EQUIP_QUERY']]);
});

test('nothing is paid before its price is there, and a request that nobody answers does not leave the button dead', async () => {
  await open(level, () => level.show(crystal(2), 7, 3));
  // No price has come yet, so this tap sends nothing.
  tap('btnUp');
  expect(names()).toEqual(['CG_SHUIJING_UPLV_QUERY']);
  receive('GC_SHUIJING_UPLV_QUERY', { ...key, needJinbi: 100, needItemCnt: 20, list: [crystal(3)] });
  tap('btnUp');
  tap('btnUp');
  expect(names()).toEqual(['CG_SHUIJING_UPLV_DO']);
  // By now the unanswered request no longer blocks the button, and the next tap sends it again.
  pass(5100);
  tap('btnUp');
  expect(names()).toEqual(['CG_SHUIJING_UPLV_DO']);
});

test('what a transformation offers is kept, or forgotten when the screen closes', async () => {
  await open(change, () => change.show(crystal(3), 7, 3));
  const { ui } = change;
  const terms = { ...key, needJinbi: 100, needItemCnt: 20 };
  tap('btnChange2');
  receive('GC_SHUIJING_TRANS_QUERY', terms);
  tap('btnChange2');
  expect(names()).toEqual(['CG_SHUIJING_TRANS_QUERY', 'CG_SHUIJING_TRANS_DO']);
  receive('GC_SHUIJING_TRANS_DO', { ...key, item: crystal(3, 0, [ATK_RATE]) });
  pass(1400);
  // A value of 500 reads as 5%, and the offer swaps the single button for the pair.
  expect([texts(ui.attrsNew), isSeen(ui.btnKeep), isSeen(ui.btnChange2)]).toEqual([['攻击加成', '+5%'], true, false]);
  change.close();
  await open(change, () => change.show(crystal(3), 7, 3));
  // The offer was dropped on closing, so the new side is unknown again.
  expect([texts(ui.attrsNew), isSeen(ui.btnKeep)]).toEqual([['？'], false]);
  receive('GC_SHUIJING_TRANS_DO', { ...key, item: crystal(3, 0, [ATK_RATE]) });
  pass(1400);
  sent();
  tap('btnKeep');
  tap('btnKeep');
  receive('GC_SHUIJING_TRANS_SAVE', {});
  // Two taps save once. The answer first refreshes the hero's equipment, then makes the offer the
  // old crystal and asks for the next price.
  expect([names(), texts(ui.attrsOld)]).toEqual([
    ['CG_SHUIJING_TRANS_SAVE', 'CG_HERO_EQUIP_QUERY', 'CG_SHUIJING_TRANS_QUERY'],
    ['攻击加成', '+5%'],
  ]);
});

test('in the local world a crystal rises, changes and goes back to its beginning', async () => {
  const { session, ask } = await enter('gemcutter');
  const [{ hero }] = strongest(session);
  const own = { heroID: hero.id, heroIndex: hero.index };
  // Slot 5 gets the crystal of the first level.
  session.state(Roster).change(session, hero.index, { star: 8, gear: { 5: 25101 } });
  const { item } = (await ask('CG_SHUIJING_UPLV_DO', { type: 1, ...own })).GC_SHUIJING_UPLV_DO;
  // One level adds 100 to the id, and grade 2 has room for 1 + 2 / 2 = 2 attributes.
  expect([item.id, item.equip[0].attr.length]).toEqual([25201, 2]);
  const offer = (await ask('CG_SHUIJING_TRANS_DO', own)).GC_SHUIJING_TRANS_DO.item;
  await ask('CG_SHUIJING_TRANS_SAVE', own);
  const { GC_HERO_EQUIP_QUERY: gear } = await ask('CG_HERO_EQUIP_QUERY', { id: hero.id, index: hero.index });
  expect(gear.equips[0].equip[0].attr).toEqual(offer.equip[0].attr);
  const { items } = (await ask('CG_SHUIJING_RESET_DO', own)).GC_HERO_RESET;
  // Reset brings back the first piece and returns both materials of the single rise.
  expect([hero.gear[5], items.map(({ id }) => id)]).toEqual([25101, [101, 113]]);
});
