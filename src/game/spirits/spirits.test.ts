/*
 * Tests the spirits from both ends. The first four tests play the server by hand: they feed
 * messages in with receive, tap on the panels and compare the texts shown and the messages sent.
 * The last one asks the local world's own handlers through a session. sent() hands over what has
 * gone out since it was last called, so some lines call it just to forget earlier messages.
 */
import { beforeEach, expect, test } from 'vitest';
import { countOf } from '../../../server/bag';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Hero, RoleAttr } from '../../core';
import type { Sprite } from '../../engine';
import { QilingData } from '../../net';
import { HeroData } from '../hero/HeroData';
import '../hero/HeroHandler';
import { Roster, strongest } from '../../../server/roster';
import { HeroMainPanel } from '../hero/HeroMainPanel';
import { BaoWuChoosePanel } from '../heroGrowth/artifact/BaoWuChoosePanel';
import './QilingHandler';
import { QiLingBagData } from './QiLingBagData';
import { QiLingPanel } from './QiLingPanel';
import { QiLingSelectPanel } from './QiLingSelectPanel';
import { ZhuLingPanel } from './ZhuLingPanel';

/** The cells of a list, in their order. */
const cellsIn = (node: Sprite): Sprite[] => (node.name === 'GridBg' ? [node] : node.children.flatMap(cellsIn));

const panel = QiLingPanel.instance;
/**
 * more is spread last and overrides the defaults. The attribute's value equals the id, which lets
 * a test recognise a spirit by its bonus.
 */
const spirit = (id: number, rare: number, lv: number, more = {}) => ({
  id,
  rare,
  lv,
  cnt: 1,
  name: `灵${id}`,
  subTypeList: [1],
  qilingType: 1,
  addExp: 10,
  attrs: [{ key: 101, value: id }],
  ...more,
});
const ids = () => QiLingBagData.list.map(({ id }) => id);
const names = () => sent().map(([name]) => name);

// The second list carries isFirst 0 and adds to the first, so each test starts with four spirits
// in the bag, and with food 222 worth 7.
beforeEach(() => {
  receive('GC_QILING_LOGIN', {
    openLvlist: [1, 2, 3].map(pos => ({ pos, lv: pos * 30 })),
    itemExpList: [{ item: { id: 222 }, addExp: 7 }],
  });
  receive('GC_QILING_BAG_LIST', { list: [spirit(3, 4, 1), spirit(2, 5, 1)], isFirst: 1 });
  receive('GC_QILING_BAG_LIST', { list: [spirit(5, 5, 3), spirit(1, 5, 1)], isFirst: 0 });
});

test('the store keeps spirits by rarity, level and number, and follows each change', () => {
  // 5 leads by its level 3 among those of rarity 5, 1 and 2 follow by number, and 3 is last with
  // rarity 4.
  expect(ids()).toEqual([5, 1, 2, 3]);
  receive('GC_QILING_BAG_CHANGE', { data: spirit(1, 5, 1, { cnt: 0 }) });
  // A count of 0 for a spirit that isn't held must not add an entry.
  receive('GC_QILING_BAG_CHANGE', { data: spirit(9, 6, 1, { cnt: 0 }) });
  receive('GC_QILING_BAG_CHANGE', { data: spirit(8, 6, 1) });
  // An entry that is already there keeps its place: 3 arrives with rarity 7 and still ends the
  // list, with its new count of 4.
  receive('GC_QILING_BAG_CHANGE', { data: spirit(3, 7, 1, { cnt: 4 }) });
  expect([ids(), QiLingBagData.list.at(-1)!.cnt]).toEqual([[8, 5, 2, 3], 4]);
});

test('whoever asks about spirits is called back when his own are there', () => {
  const heard: string[] = [];
  // 0 and -1 stand for empty and locked places, so there is nothing to ask and the callback runs
  // at once.
  QiLingBagData.queryData([0, -1], () => heard.push('nobody'));
  QiLingBagData.queryData([71], () => heard.push('first'));
  QiLingBagData.queryData([72, 72], () => heard.push('second'));
  expect([heard, sent().map(([, fields]) => fields.ids)]).toEqual([['nobody'], [[71], [72, 72]]]);
  // The later question is answered first, which shows that each callback waits for its own ids and
  // not for its turn.
  receive('GC_QILING_INFO', { qilings: [spirit(72, 5, 1)] });
  expect(heard).toEqual(['nobody', 'second']);
  receive('GC_QILING_INFO', { qilings: [spirit(71, 5, 1)] });
  // Both are known by now, so the callback runs without another message.
  QiLingBagData.queryData([71, 72], () => heard.push('again'));
  expect([heard, sent()]).toEqual([['nobody', 'second', 'first', 'again'], []]);
});

const piece = (subType: number, rare = 6) => ({ id: subType, subType, rare, name: `件${subType}`, mainType: 2, equip: [{}] });
/**
 * Builds three places of which the third is locked, filling them from the first with the spirits
 * given.
 */
const slots = (subType: number, ...spirits: object[]) => ({
  subType,
  list: [1, 2, 3].map(pos => ({ pos, status: pos < 3 ? 1 : 2, qiling: spirits[pos - 1] ? [spirits[pos - 1]] : [] })),
});

test('slots are filled, changed and raised piece by piece, and locked ones say what opens them', async () => {
  receive('GC_HERO_BAG_LIST', { list: [{ index: 1, id: 200, uuid: 'u', name: '将' }], isFirst: 1 });
  const hero = HeroData.getGridDataByIndex(1)!;
  await open(HeroMainPanel.instance, () => HeroMainPanel.instance.show(hero));
  // Slots are sent for pieces 1 and 4 alone, so the arrows go from 4 straight to 1, past piece 2,
  // and nothing lies to the right of 4.
  const equips = [piece(1), piece(2, 5), piece(4, 7), piece(6)];
  receive('GC_HERO_EQUIP_QUERY', {
    id: 200,
    index: 1,
    equips,
    fuwenGrid: [0, 0],
    qilings: [slots(1), slots(4, spirit(40, 5, 2))],
  });
  await open(panel, () => panel.show(hero, 4));
  const { ui } = panel;
  expect([texts(ui.txtEquip), ui.btnLeft.disabled, ui.btnRight.disabled]).toEqual([['件4'], false, true]);
  tap('btnLeft');
  expect([texts(ui.txtEquip), ui.btnLeft.disabled]).toEqual([['件1'], true]);
  sent();
  tap('btnLing');
  expect(texts()).toContain('请先装备器灵');
  tap(ui.gridBox3);
  // The third place opens at 3 * 30 = 90, as the login message of the setup says.
  expect(texts()).toContain('90级解锁');
  tap(ui.gridBox2);
  await settle();
  pass(500);
  expect(texts(QiLingSelectPanel.instance.ui.panelSpirits).filter(text => text.startsWith('灵'))).toEqual([
    '灵5',
    '灵1',
    '灵2',
    '灵3',
  ]);
  tap('btnPut');
  const place = { heroID: 200, heroIndex: 1, subType: 1, pos: 2 };
  // The request carries spirit 3, the last of the four listed, and position 2, which was tapped
  // before.
  expect(sent().map(([, fields]) => fields)).toEqual([{ ...place, id: 3 }]);
  receive('GC_QILING_PUT', { ...place, newQiling: [spirit(3, 4, 1)] });
  // The answer closes the selection, and the place shows the level and the bonus, whose 3 is the
  // spirit's id.
  expect([QiLingSelectPanel.instance.inStage(), texts(ui.gridBox2)]).toEqual([false, ['+1', '攻击+3']]);
  tap('btnLing');
  // The same button that complained about a missing spirit now asks for the levels, since one is
  // in place.
  expect(names()).toEqual(['CG_QILING_UP_QUERY']);
});

test('food is counted level by level, and one tap chooses just enough of the least precious', async () => {
  Hero.setAttrValue(RoleAttr.JINBI, 100);
  receive('GC_BAG_LIST', { list: [{ id: 222, cnt: 3, mainType: 1 }], isFirst: 1 });
  const place = { heroID: 200, heroIndex: 1, subType: 1, pos: 2 };
  // Two levels of 25 experience and 60 gold each; with 100 gold the player can pay for one of
  // them.
  const levels = [2, 3].map(lv => ({ lv, exp: 25, jinbi: 60, attrs: [{ key: 101, value: lv * 100 }] }));
  const dialog = ZhuLingPanel.instance;
  dialog.show(200, 1, 1, 2, Object.assign(new QilingData(), spirit(7, 5, 1)));
  receive('GC_QILING_UP_QUERY', { ...place, list: levels });
  await settle();
  pass(500);
  const { ui } = dialog;
  expect([texts(ui.txtExp), isSeen(ui.boxNext)]).toEqual([['0/25'], false]);
  tap('btnOnekey');
  // Three pieces of food, and one spirit of rarity 4; those above are kept.
  expect([texts(ui.txtExp), texts(ui.txtNextLv), texts(ui.txtGold)]).toEqual([['31/25'], ['+2'], ['60/100']]);
  sent();
  tap('btnSure');
  tap('btnSure');
  // Two taps make one message, because askOnce holds the second back until the levels have come.
  expect(sent()).toEqual([['CG_QILING_UP_DO', { ...place, idList: [222, 3], cntList: [3, 1] }]]);
  // The third cell is one of the spirits of rarity 5 that the one tap passed over. Chosen by hand
  // it is allowed, and adds its 10 to the 31.
  tap(cellsIn(ui.panelItems)[2]);
  await settle();
  pass(500);
  tap(BaoWuChoosePanel.instance.ui.btnSure);
  pass(300);
  expect(texts(ui.txtExp)).toEqual(['41/25']);
  // The levels after a feeding, when the player has closed it.
  receive('GC_QILING_UP_DO', { ...place, qiling: spirit(7, 5, 2) });
  dialog.close();
  // Levels that arrive after closing must not bring the dialog back.
  receive('GC_QILING_UP_QUERY', { ...place, list: levels });
  expect(dialog.inStage()).toBe(false);
  // An answer without levels stands for a spirit at its highest.
  receive('GC_QILING_UP_QUERY', place);
  expect(texts()).toContain('当前器灵已满级');
});

test('in the local world a spirit lives in red gear, grows, and comes back when its hero leaves', async () => {
  const { session, ask } = await enter('medium');
  const roster = session.state(Roster);
  const { hero } = strongest(session)[3];
  const place = { heroID: hero.id, heroIndex: hero.index, subType: 1, pos: 1 };
  roster.change(session, hero.index, { gear: { 1: 21501 } });
  // The first piece is below the grade that has room, so the request gets no answer; the second
  // piece takes the same spirit.
  expect((await ask('CG_QILING_PUT', { ...place, id: 60106 })).GC_QILING_PUT).toBeUndefined();
  roster.change(session, hero.index, { gear: { 1: 21601 } });
  const power = () => strongest(session).find(each => each.hero === hero)!.power;
  const before = power();
  const { GC_HERO_EQUIP_QUERY: gear } = await ask('CG_QILING_PUT', { ...place, id: 60106 });
  // The player's level opens the second place but not the third, which is -1 in the gear and
  // status 2 in the list, and the spirit adds to the hero's power.
  expect([gear.equips[0].equip[0].qilings, gear.qilings[0].list[2].status, power() > before]).toEqual([[60106, 0, -1], 2, true]);
  const { list } = (await ask('CG_QILING_UP_QUERY', place)).GC_QILING_UP_QUERY;
  const all = countOf(session, 223);
  // Each half alone would be covered by the bag, but the sum of both is not, so nothing is fed.
  const twice = await ask('CG_QILING_UP_DO', { ...place, idList: [223, 223], cntList: [all, all] });
  expect(twice.GC_QILING_UP_DO).toBeUndefined();
  const { GC_QILING_UP_DO: fed } = await ask('CG_QILING_UP_DO', {
    ...place,
    idList: [223],
    cntList: [Math.ceil(list[0].exp / 500)],
  });
  expect([fed.qiling.lv, fed.qiling.attrs[0].value > list[0].attrs[0].value - 1]).toEqual([2, true]);
  roster.dismiss(session, hero.index);
  const { GC_QILING_BAG_LIST: bag } = await ask('CG_ASK_LOGIN', { account: 'medium' });
  // The hero leaves with a grown spirit in his weapon, and the bag holds it under its new number.
  expect(bag.list.find(({ id }) => id === fed.qiling.id)?.cnt).toBe(1);
});
