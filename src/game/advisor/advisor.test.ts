/*
 * Plays the advisor hall from outside: receive brings in server messages, tap hits controls, pass
 * moves time on and settle lets pending work finish. The tests then look at requests, open panels,
 * texts and stored rules. Hall, Recruiting, autoOptions and the bag are shared state, so
 * beforeEach puts them back. Reading sent() also empties it: each expectation sees what followed
 * the last reading, and a bare sent() discards what came before.
 */
import { beforeEach, expect, test } from 'vitest';
import { isSeen, logIn, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Global, Hero, ItemDefine } from '../../core';
import { storage } from '../../engine';
import { Alert, BagData } from '../../ui';
import { autoOptions } from './autoOptions';
import './BusinessHandler';
import { ConsultantJiBanPanel } from './bonds/ConsultantJiBanPanel';
import { ConsultantAutoSelectPanel } from './ConsultantAutoSelectPanel';
import { ConsultantPanel } from './ConsultantPanel';
import { ConsultantFirstGetPanel } from './candidates/ConsultantFirstGetPanel';
import { ConsultantFirstPanel } from './candidates/ConsultantFirstPanel';
import { ConsultantGoodPanel } from './candidates/ConsultantGoodPanel';
import { Hall } from './Hall';
import { ConsultantJiJiuPanel } from './learning/ConsultantJiJiuPanel';
import { ConsultantXueShiPanel } from './learning/ConsultantXueShiPanel';
import { ConsultantXueShiUpPanel } from './learning/ConsultantXueShiUpPanel';
import { Recruiting } from './Recruiting';

const hall = ConsultantPanel.instance;
const rules = ConsultantAutoSelectPanel.instance;
/**
 * A copy made before any test alters the rules. beforeEach writes it back into the same object, so
 * every importer sees the reset.
 */
const plain = { ...autoOptions };

/**
 * id and index are the same number, so expectations can name an advisor by it. By default he
 * raises prestige (zhandouli 10); fields replaces single values.
 */
const advisor = (index: number, place: number, fields = {}) => ({
  id: index,
  index,
  place,
  name: `a${index}`,
  body: '400010',
  type: 1,
  quality: 1,
  suLv: 3,
  zhandouli: 10,
  speed: 5,
  ...fields,
});
type Advisors = ReturnType<typeof advisor>[];

/** The hall's answer. */
const answer = (list: Advisors, waiting: Advisors = [], detail = {}) =>
  receive('GC_BUSINESS_ADVISOR_QUERY', {
    list,
    tempList: { isFirst: 1, list: waiting, isEnd: 1 },
    detail: { sulv: 12, noSend: 1, expMax: 10, ...detail },
  });
/**
 * Sets the number of flags that selectbegin compares with the cost.
 */
const hold = (cnt: number) => receive('GC_BAG_LIST', { list: [{ id: ItemDefine.ITEM_JUXIANQI, cnt, mainType: 1 }], isFirst: 1 });
/**
 * Leaves out other traffic, such as the query sent at each opening of the hall, though reading
 * consumes that too.
 */
const requests = () => sent().filter(([name]) => /ADVISOR_(DO|COVER|BONDS_ACTIVE)/.test(name));

beforeEach(() => {
  Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4, sex: 1 };
  Object.assign(autoOptions, plain);
  Recruiting.isAutoStatus = false;
  Object.assign(Hall, { list: [], tempList: [], bondList: [] });
  Recruiting.forget();
  BagData.GC_BAG_LIST([], 1);
});

test('an answer in parts is shown once it is whole, and leads to the first who waits', async () => {
  await open(hall);
  // List and detail come with the first part only. Hall ignores both in later parts, so the empty
  // detail of the second wipes nothing.
  const part = (isFirst: number, isEnd: number, index: number) =>
    receive('GC_BUSINESS_ADVISOR_QUERY', {
      list: isFirst ? [advisor(9, 2)] : [],
      tempList: { isFirst, isEnd, list: [advisor(index, index)] },
      detail: isFirst ? { sulv: 1, getRes: 250, exp: 5, expMax: 10 } : {},
    });
  // isEnd 0 makes Hall report the answer as unfinished, hence no repaint yet.
  part(1, 0, 1);
  expect(hall.ui.txtExp.text).not.toBe('5/10');
  part(0, 1, 2);
  expect(Hall.tempList.map(({ index }) => index)).toEqual([1, 2]);
  // getRes 250 at 100 a flag gives 2.
  expect([hall.ui.txtExp.text, hall.ui.txtCnt2.text]).toEqual(['5/10', '2']);
  // The second seat is held, the third open, the fourth locked.
  expect([hall.ui.rare2, hall.ui.imgEmpty3, hall.ui.imgLock4].map(isSeen)).toEqual([true, true, true]);
  await settle();
  // Advisor 1 wants seat 1, which nobody holds; for a held seat it would be ConsultantGoodPanel.
  expect(ConsultantFirstPanel.instance.inStage()).toBe(true);
});

test('one flag too few draws nobody; further taps before the answer draw nobody else', async () => {
  await open(hall);
  answer([]);
  tap('btnStar');
  expect(texts(Global.broadcastLayer)).toContain('聚贤旗不足!');
  hold(1);
  sent();
  tap('btnStar');
  tap('btnStar');
  // Outlasts the 800 ms that selectbegin waits before it sends.
  pass(1000);
  // It is sent, but not answered.
  tap('btnStar');
  pass(1000);
  // op is the tier plus 1, so the lowest tier 0 goes out as 1.
  expect(requests()).toEqual([['CG_BUSINESS_ADVISOR_DO', { op: 1 }]]);
});

test('the question whether to learn first spends a flag only when it is answered', async () => {
  await open(hall);
  answer([], [], { canUp: 1 });
  hold(5);
  const drawnAfter = async (end: () => void) => {
    await open(Alert.instance, () => tap('btnStar'));
    end();
    pass(1000);
    return requests().length;
  };
  // The runs are awaited in turn, as both use the same question. Closing it is neither CONFIRM nor
  // CANCEL and draws nobody; the cancel button declines the learning and goes on to draw.
  expect([await drawnAfter(() => Alert.instance.close()), await drawnAfter(() => tap('btnCancel'))]).toEqual([0, 1]);
});

test('whoever lowers prestige replaces nobody unasked', async () => {
  const dialog = ConsultantGoodPanel.instance;
  // Storage can outlive a single test, so the key is removed to start from the unset state.
  storage.remove('isAutoCancel');
  await open(hall);
  // Seat 3 is held by 9, so candidate 1 leads to ConsultantGoodPanel.
  answer([advisor(9, 3)], [advisor(1, 3, { zhandouli: -20, speed: 4 })]);
  await settle();
  expect([dialog.inStage(), dialog.ui.txtChange.text]).toEqual([true, '-20']);
  sent();
  pass(500);
  tap('btnChange');
  await settle();
  // The first tap sends nothing, because prestige would fall by 20. Only the confirmation below
  // sends op 2, which replaces the one in the seat.
  expect(requests()).toEqual([]);
  pass(500);
  tap('btnConfirm');
  expect(requests()).toEqual([['CG_BUSINESS_ADVISOR_COVER', { index: [1], op: [2] }]]);
});

test('news of a bond comes first, once, and appoints whom it is about', async () => {
  const dialog = ConsultantFirstGetPanel.instance;
  await open(hall);
  receive('GC_BUSINESS_ADVISOR_BONDS_ACTIVE', { isEnd: 1, bondList: [{ id: 1, idList: [{ id: 9, isNew: 1, index: 4 }] }] });
  answer([], [advisor(4, 3)]);
  await settle();
  // noSend is 1 by default in answer, which lets showGetHero put the bond before advisor 4.
  expect(dialog.inStage()).toBe(true);
  sent();
  tap('btnSure');
  // Seat 3 is open, so he is appointed with op 3 rather than 2; the second request marks bond 1 as
  // read.
  expect(requests()).toEqual([
    ['CG_BUSINESS_ADVISOR_COVER', { index: [4], op: [3] }],
    ['CG_BUSINESS_ADVISOR_BONDS_ACTIVE', { id: 1 }],
  ]);
  answer([advisor(4, 3)]);
  await settle();
  expect(dialog.inStage()).toBe(false);

  // His seat is taken. With the tick all other news count as read.
  const other = { id: 2, idList: [{ id: 9, isNew: 1, index: 5 }] };
  receive('GC_BUSINESS_ADVISOR_BONDS_ACTIVE', { isEnd: 1, bondList: [other, { ...other, id: 3 }] });
  answer([advisor(4, 3)], [advisor(5, 3)]);
  await settle();
  // The hall behind has a btnAuto too, so the control itself is passed instead of its name.
  tap(dialog.ui.btnAuto);
  tap(dialog.ui.btnSure);
  // id 0 stands for all news, so bonds 2 and 3 both leave the list. There is no COVER, since seat
  // 3 is held by advisor 4.
  expect([requests(), Hall.bondList]).toEqual([[['CG_BUSINESS_ADVISOR_BONDS_ACTIVE', { id: 0 }]], []]);
  expect(hall.ui.imgJianBanDi.visible).toBe(false);
});

test('by rule the best one gets a seat, the others go, and nobody is decided on twice', () => {
  hold(5);
  Object.assign(autoOptions, { curSelectLevel: 3 });
  // Advisors 1 and 2 both want seat 1, and 30 beats 10. The third has suLv 2, below the chosen 3,
  // and the fourth would lower prestige by 1. Hence op 2 for the second and op 1, letting go, for
  // the rest.
  const waiting = [advisor(1, 1), advisor(2, 1, { zhandouli: 30 }), advisor(3, 2, { suLv: 2 }), advisor(4, 3, { zhandouli: -1 })];
  answer([advisor(9, 1), advisor(8, 3)], waiting);
  sent();
  Recruiting.startAuto();
  Recruiting.autoSelect();
  // An answer that was under way when they were decided on.
  answer([advisor(9, 1), advisor(8, 3)], waiting);
  // There were three occasions to decide but one request: decided still held 1 to 4 at the second
  // call and at the repeated answer.
  expect(requests()).toEqual([['CG_BUSINESS_ADVISOR_COVER', { index: [1, 2, 3, 4], op: [1, 2, 1, 1] }]]);
  // Nobody waits any more, so decided empties and autoSelect goes on to invite.
  answer([]);
  pass(1000);
  expect(requests()).toEqual([['CG_BUSINESS_ADVISOR_DO', { op: 1 }]]);
  // What was asked last is lost with the connection.
  receive('GC_ZZ_HUMAN_INFO', {});
  expect(sent()).toContainEqual(['CG_BUSINESS_ADVISOR_QUERY', {}]);
  // Without flags the next selectbegin gives up and ends the automatic mode.
  hold(0);
  answer([]);
  expect(Recruiting.isAutoStatus).toBe(false);
});

test('whom the player wants to see is left to him', async () => {
  Object.assign(autoOptions, { curStop1Statu: true, curStop2Statu: true, isSelectBuild: true, selectBuildList: [901, 0] });
  const output = (id: number) => ({ list: [{ attr: { key: 1, value: 5 }, item: [{ id }] }] });
  await open(hall);
  answer([]);
  // Switched on after the empty answer: before it, autoSelect would have tried to invite, found no
  // flags and switched the mode off again.
  Recruiting.isAutoStatus = true;
  sent();
  // Only the first meets the rules: the second yields 902, which is not on the list, and the third
  // has speed 0.
  const both = [advisor(1, 1, output(901)), advisor(2, 2, output(902)), advisor(3, 3, { ...output(901), speed: 0 })];
  answer([], both);
  expect(requests()).toEqual([['CG_BUSINESS_ADVISOR_COVER', { index: [2, 3], op: [3, 3] }]]);
  // With 2 and 3 gone, decided is empty again. The one left is wanted, so he is shown to the
  // player and no request goes out.
  answer([], both.slice(0, 1));
  await settle();
  expect([ConsultantFirstPanel.instance.inStage(), requests()]).toEqual([true, []]);
  // What the others have yielded arrives. Nothing shines as if it went on without him.
  const { children } = hall.ui.btnAuto;
  const { length } = children;
  receive('GC_BUSINESS_ADVISOR_COVER', { item: { cnt: 1 } });
  pass(1000);
  // The 1000 ms outlast the 600 of the flight. onYield then finds advisor 1 still wanted and adds
  // no animation to the button.
  expect(children.length).toBe(length);
  Recruiting.isAutoStatus = false;
});

test('rules are kept for the account; without learning the finer ones stay closed', async () => {
  const key = (name: string) => Global.getAccount() + name;
  for (const name of ['curStop1Statu', 'isSelectHero', 'selectOnceCnt']) storage.remove(key(name));
  // One level below the 10 that the rule about heroes needs.
  answer([], [], { sulv: 9 });
  await open(rules);
  // The rules are not known yet.
  tap('btnBegin');
  expect(rules.inStage()).toBe(true);
  receive('GC_BUSINESS_ADVISOR_AUTO_QUERY', { list: [{ id: 4 }, { id: 5 }] });
  expect([autoOptions.curSelectLevel, storage.get(key('curSelectLevel'))]).toEqual([4, '4']);
  tap('btnStop1');
  tap('btnHero');
  // The refused tap stored nothing, hence null; the accepted one is kept as text.
  expect([storage.get(key('curStop1Statu')), storage.get(key('isSelectHero'))]).toEqual(['1', null]);
  expect(texts(Global.broadcastLayer)).toContain('学识10级解锁');
  tap('btnSelectCnt');
  tap(rules.ui.listChoice.getCell(4)!);
  // The fifth choice is refused and leaves the count at 0, while the fourth is accepted and stored
  // as 3.
  expect(autoOptions.selectOnceCnt).toBe(0);
  tap(rules.ui.listChoice.getCell(3)!);
  expect(storage.get(key('selectOnceCnt'))).toBe('3');
  answer([], [], { sulv: 10 });
  tap('btnHero');
  tap('btnBegin');
  // At level 10 the hero rule can be ticked, but with no hero chosen the start is refused and the
  // panel stays.
  expect([texts(Global.broadcastLayer).at(-1), rules.inStage()]).toEqual(['请选择想要的武将', true]);
});

test('the summary adds up, however often it is opened', async () => {
  const panel = ConsultantJiBanPanel.instance;
  // Seats 1 and 3 give 300 each, and their 600 appear as 6%. By the same scale the 200 in the
  // answer become 2% and the 100 for a single hero +1%.
  const list = [{ attr: { key: 22, value: 300 } }];
  const hero = [{ attr: { key: 121, value: 100 }, hero: [{ id: 5, name: '子龙' }] }];
  answer([advisor(1, 1, { list }), advisor(2, 3, { list }), advisor(3, 2, { type: 2, list: hero })]);
  await open(panel);
  // Sooner than the answer.
  panel.ui.tabMain.selectedIndex = 1;
  receive('GC_BUSINESS_ADVISOR_BONDS', {
    attr: [{ key: 153, value: 200 }],
    gradeList: [1, 3],
    buildAttrs: [{ key: 9999, value: 1 }],
  });
  // gradeList names grades 1 and 3, so the second and fourth tabs are hidden.
  expect(panel.ui.tabGrade.items.map(({ visible }) => visible)).toEqual([true, false, true, false]);
  const sums = ['6%', '武将攻击', '2%', '攻击加成(子龙)', '+1%'];
  expect(texts(panel.ui.boxSummary)).toEqual(expect.arrayContaining(sums));
  // If a page added to its former sums, coming back would turn 6% into 12%.
  for (const page of [0, 1]) panel.ui.tabMain.selectedIndex = page;
  expect(texts(panel.ui.boxSummary)).toEqual(expect.arrayContaining(sums));
});

test('the world sends advisors, and what they improve counts', async () => {
  const { ask } = await enter('new hall');
  const { GC_BUSINESS_ADVISOR_QUERY_TEMP_LIST: drawn } = await ask('CG_BUSINESS_ADVISOR_DO', { op: 2 });
  expect(drawn.tempList).toHaveLength(2);
  const [first, second] = drawn.tempList.map(({ index }) => index);
  // The first is seated and the second let go. Index 99 belongs to nobody who waits and changes
  // nothing, so one advisor sits, none waits and exp is 2.
  const told = await ask('CG_BUSINESS_ADVISOR_COVER', { index: [first, second, 99], op: [3, 1, 3] });
  const { list, tempList, detail } = told.GC_BUSINESS_ADVISOR_QUERY;
  expect([list.length, tempList.list.length, detail.exp]).toEqual([1, 0, 2]);
  expect(told.GC_BUSINESS_ADVISOR_COVER.item.cnt).toBeGreaterThan(0);
  // A draw that brings nobody is still answered, with an empty list.
  expect((await ask('CG_BUSINESS_ADVISOR_DO', { op: 1 })).GC_BUSINESS_ADVISOR_QUERY_TEMP_LIST.tempList).toEqual([]);
});

test('from the main screen the hall can be played', async () => {
  await logIn();
  await open(hall);
  tap('btnStar');
  pass(1000);
  await settle();
  // Which panel opens depends on bond news and on whether the seat is held, so any of the three
  // will do.
  expect([ConsultantFirstPanel, ConsultantGoodPanel, ConsultantFirstGetPanel].some(({ instance }) => instance.inStage())).toBe(
    true,
  );
});

test('who waits for the next flag sees it come', async () => {
  const session = await logIn('physician');
  await open(hall);
  await open(ConsultantJiJiuPanel.instance, () => tap('imgJiJiu'));
  const flags = () => [hall.ui.txtCnt2.text, ConsultantJiJiuPanel.instance.ui.txtGain.text];
  expect(flags()).toEqual(['2', '+2']);
  // After 200 seconds both open panels have moved from 2 to 3 without a tap.
  pass(200_000);
  session.compare();
  expect(flags()).toEqual(['3', '+3']);
});

test('whoever leaves after a new level of learning is not called back', async () => {
  const learning = ConsultantXueShiPanel.instance;
  const success = ConsultantXueShiUpPanel.instance;
  // This message opens the learning panel the first time; sent again after both panels are closed,
  // it must not.
  const tell = () => receive('GC_BUSINESS_ADVISOR_SU_QUERY', { needItem: { id: 102 } });
  await open(learning, tell);
  await open(success, () => receive('GC_BUSINESS_ADVISOR_SU_LVUP', {}));
  success.close();
  learning.close();
  tell();
  expect(learning.inStage()).toBe(false);
});
