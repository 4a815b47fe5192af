/*
 * Tests the tactics tab and its dialogs in two ways. The first four tests feed server messages to
 * the client by hand, then check what is on screen and which requests went out. The last two enter
 * the local world and send real requests to its server code, checking slots, power and the red
 * dot. Before each test the bag gets six heroes and the hero panel opens on the first of them.
 */
import { beforeEach, expect, test } from 'vitest';
import { Roster, strongest } from '../../../../server/roster';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { CailiaoChoosePanel } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import '../../hero/HeroHandler';
import { HeroMainPanel } from '../../hero/HeroMainPanel';
import type { GraspSkillItem } from './GraspSkillItem';
import { HeroTacticsPanel } from './HeroTacticsPanel';
import { TacticsGraspPanel } from './TacticsGraspPanel';
import { TacticsUnlockPanel } from './TacticsUnlockPanel';
import { TacticsUpPanel } from './TacticsUpPanel';
import './ZhanfaHandler';

const tab = HeroTacticsPanel.instance;
const skill = (id: number) => ({ id, icon: '501', name: `战法${id}`, lv: 1, desc: '' });
/**
 * Status 1 is an open slot and 2 a locked one, as the server sends them.
 */
const slot = (pos: number, status: number, star: number, learnt: object[] = []) => ({ pos, status, star, skill: learnt });
const row = (index: number, star: number, more = {}) => ({
  index,
  id: 200 + index,
  name: `将${index}`,
  star,
  camp: 2,
  uuid: 'u',
  ...more,
});

beforeEach(async () => {
  // The heroes differ in just what matters for giving them up: 1 has four stars, 4 is in
  // resonance, 5 is of another camp, while 2, 3 and 6 are alike.
  const heroes = [row(1, 4), row(2, 5), row(3, 5), row(4, 5, { isGongMing: 1 }), row(5, 5, { camp: 3 }), row(6, 5)];
  receive('GC_HERO_BAG_LIST', { list: heroes, isFirst: 1 });
  await open(HeroMainPanel.instance, () => {
    HeroMainPanel.instance.show(HeroData.getGridDataByIndex(1)!, HeroData.getActiveHeros(), HeroMainPanel.instance.ZHANFA);
  });
  await settle();
  // Empties the list of requests, so that a test sees only its own.
  sent();
});

test('the last slot hides until it is near, and what comes for another hero changes nothing', () => {
  const { ui } = tab;
  receive('GC_ZHANFA_QUERY', { ind: 1, list: [slot(1, 1, 3, [skill(7)]), slot(2, 1, 4), slot(3, 2, 5)] });
  // The hero has four stars and the third slot asks for five, so its box is hidden. The second is
  // open and empty, so it shows a plus and no text.
  expect([ui.box3.visible, ui.jiahao2.visible, texts(ui.box1), texts(ui.box2)]).toEqual([false, true, ['1', '战法7'], []]);
  const [, moved] = [ui.box1.x, ui.box2.x];
  // With the third box hidden, the second one stands in its place.
  expect(moved).toBe(ui.box3.x);

  receive('GC_ZHANFA_UPDATE', { ind: 2, zhanfaGrid: slot(2, 1, 4, [skill(8)]) });
  expect(texts(ui.box2)).toEqual([]);
  // Now the slot asks for four stars, which he has: its box appears and the second moves to the
  // left.
  receive('GC_ZHANFA_UPDATE', { ind: 1, zhanfaGrid: slot(3, 2, 4) });
  expect([texts(ui.box3), ui.box2.x < moved]).toEqual([['可解锁'], true]);

  tap('btnLeft');
  sent();
  // The tab has turned to another hero whose slots have not come, so a tap must not ask about the
  // old ones.
  tap(ui.box1);
  expect(sent()).toEqual([]);
});

test('heroes are given up for a slot: none by mistake, and never the hero himself', async () => {
  const cond = { camp: 2, star: 5, cnt: 2 };
  receive('GC_ZHANFA_LOCK_QUERY', { ind: 2, pos: 2, attr: [{ key: 101, value: 5 }], cond });
  await settle();
  pass(500);
  const { ui } = TacticsUnlockPanel.instance;
  expect(texts(ui.cellHero)).toContain('0/2');
  // None of the two heroes is chosen yet, so the button must send nothing.
  tap('btnLock');
  expect(sent()).toEqual([]);
  tap(ui.cellHero);
  await settle();
  pass(500);
  // Of his camp, with as many stars, not in resonance, and not he himself.
  const heroes = CailiaoChoosePanel.instance.ui.heroPanel;
  // Hero 2 is the one whose slot is opened. That leaves 3 and 6 of the six.
  expect(texts(heroes).filter(text => text.startsWith('将'))).toEqual(['将6', '将3']);
  tap('GridBg');
  tap('btnSure');
  expect(texts(ui.cellHero)).toContain('1/2');
});

test('what can be learnt now goes first, then what is advised', async () => {
  receive('GC_BAG_LIST', { list: [{ id: 129, cnt: 3, mainType: 1 }], isFirst: 1 });
  const entry = (id: number, cnt: number, tuijian: number) => ({ id, tuijian, cost: { id: 129, cnt }, skill: skill(id) });
  // With three books in the bag, 1 is advised but too dear at nine, 7 can be paid for, and 3 can
  // be paid for and is advised. The order becomes 3, 7, 1.
  const list = [entry(1, 9, 1), entry(7, 1, 0), entry(3, 1, 1)];
  receive('GC_ZHANFA_JIHUO_QUERY', { ind: 1, pos: 2, list });
  await settle();
  const { ui } = TacticsGraspPanel.instance;
  pass(500);
  expect([texts(ui.txtName), texts(ui.cellCost)]).toEqual([['战法3'], ['3/1']]);
  const isGray = () => (ui.list.getCell(2) as GraspSkillItem).skill.icon.gray;
  expect(isGray()).toBe(true);
  receive('GC_ITEM_BAG_CHANGE', { itemID: 129, itemCnt: 9 });
  // Nine books pay for tactic 1 too. It turns from gray but keeps its place, as the later tap on
  // the same cell shows.
  expect(isGray(), 'it can be learnt as well').toBe(false);
  tap('btnGrasp');
  // No answer comes.
  pass(3000);
  // After three seconds without an answer the button works again, so a second request may go out.
  tap(ui.list.getCell(2)!);
  tap('btnGrasp');
  expect(sent().map(([, { id }]) => id)).toEqual([3, 1]);
  TacticsGraspPanel.instance.close();
  pass(3000);
  receive('GC_ZHANFA_JIHUO_QUERY', { ind: 1, pos: 2, list });
  tap('btnGrasp');
  // The dialog has only just appeared, so this tap was meant for what was there before.
  expect(sent(), 'it came up right under a second tap').toEqual([]);
});

test('what the next level costs does not bring back a dialog that the player has closed', async () => {
  const dialog = TacticsUpPanel.instance;
  const levels = { ind: 1, pos: 1, skillList: [skill(7), skill(7)] };
  receive('GC_ZHANFA_QUERY', { ind: 1, list: [slot(1, 1, 3, [skill(7)])] });
  await open(dialog, () => receive('GC_ZHANFA_UP_QUERY', levels));
  tap('btnUp');
  dialog.close();
  receive('GC_ZHANFA_UP_QUERY', levels);
  // The raise was asked for while the dialog was open, but its answer comes after closing and must
  // not open it again.
  expect(dialog.inStage()).toBe(false);
  tap(tab.ui.box1);
  receive('GC_ZHANFA_UP_QUERY', levels);
  expect(dialog.inStage()).toBe(true);
  dialog.close();
  tap(tab.ui.box1);
  // Here the slot was asked about, but the hero panel closes before the answer arrives.
  HeroMainPanel.instance.close();
  receive('GC_ZHANFA_UP_QUERY', levels);
  expect(dialog.inStage()).toBe(false);
});

test('in the local world a slot is opened with heroes, filled, raised, and emptied again', async () => {
  const { session, ask } = await enter('tactician');
  const roster = session.state(Roster);
  // The second strongest is taken, because the strongest already starts with open slots.
  const { hero } = strongest(session)[1];
  const { index: ind } = hero;
  const key = { ind, pos: 1 };
  const { cond } = (await ask('CG_ZHANFA_GRID_QUERY', key)).GC_ZHANFA_LOCK_QUERY;
  // A copy of the same hero is sure to be of the right camp, and it gets the stars that the
  // condition names.
  const material = roster.recruit(session, hero.id, cond.star);
  // The hero offers himself, which must be refused.
  expect((await ask('CG_ZHANFA_LOCK_DO', { ...key, inputIndexList: [ind] })).GC_ZHANFA_LOCK_DO).toBeUndefined();
  await ask('CG_ZHANFA_LOCK_DO', { ...key, inputIndexList: [material.index] });
  expect(roster.get(material.index)).toBeUndefined();
  const { list } = (await ask('CG_ZHANFA_GRID_QUERY', key)).GC_ZHANFA_JIHUO_QUERY;
  const before = strongest(session).find(each => each.hero === hero)!.power;
  await ask('CG_ZHANFA_JIHUO_DO', { ...key, id: 501 });
  expect(strongest(session).find(each => each.hero === hero)!.power).toBeGreaterThan(before);
  const { GC_ZHANFA_UP_QUERY: next } = await ask('CG_ZHANFA_UP_DO', key);
  // The list was fetched before anything was learnt, so it holds all twelve. One raise leads from
  // level 1 to 2, so the dialog compares 2 and 3.
  expect([list.length, next.skillList.map(({ lv }) => lv)]).toEqual([12, [2, 3]]);
  const { GC_ZHANFA_UPDATE: emptied } = await ask('CG_ZHANFA_RESET_DO', key);
  expect([emptied.zhanfaGrid.status, emptied.zhanfaGrid.skill]).toEqual([1, []]);
});

test('no red dot urges a player to give up one of his few fighters', async () => {
  const { session, ask } = await enter('new tactician');
  const roster = session.state(Roster);
  const { index, id } = roster.recruit(session, 302021, 3);
  const isUrged = async () => (await ask('CG_HERO_BAG_DYNAMIC', { index })).GC_ZHANFA_QUERY.red === 1;
  roster.recruit(session, id, 1);
  // A copy with one star would do for the first slot, but in so small a roster he is a fighter.
  expect(await isUrged()).toBe(false);
  for (let i = 0; i < 5; i++) roster.recruit(session, id, 4);
  // Five stronger heroes leave a fitting hero with one star outside the team, so the dot may show.
  expect(await isUrged()).toBe(true);
});
