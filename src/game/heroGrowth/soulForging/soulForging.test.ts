/*
 * Drives the soul forging panels with messages such as a server sends and with taps such as a
 * player makes, then compares what is asked and what is seen. Before each test the bag is filled,
 * the hero screen opens on hero 1 and the forging panel opens over it, so a test begins with the
 * panel's first query still waiting in the list of sent messages. Reading that list with sent()
 * also empties it. The last test goes another way: it asks the local world and judges the result
 * by the roster and the hero's power.
 */
import { beforeEach, expect, test } from 'vitest';
import { Roster, strongest } from '../../../../server/roster';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { HeroData } from '../../hero/HeroData';
import '../../hero/HeroHandler';
import { HeroMainPanel } from '../../hero/HeroMainPanel';
import { EquipSoulPanel } from './EquipSoulPanel';
import './EquipSoulHandler';
import { EquipSoulPreviewItem } from './EquipSoulPreviewItem';
import { EquipSoulPreviewPanel } from './EquipSoulPreviewPanel';

const panel = EquipSoulPanel.instance;
/**
 * Fields in more win over the defaults: row(1, { star: 10, id: 200 }) is the ten-star hero who is
 * forged, while row(2) stays id 300 with five stars.
 */
const row = (index: number, more = {}) => ({ index, id: 300, star: 5, uuid: 'u', camp: 1, name: `将${index}`, ...more });
const sword = { id: 21601, subType: 1, rare: 6, mainType: 2, equip: [{ rare: 6, args: [0, 0, 0, 0] }] };
/**
 * The extra fields go into zhuHun alone; base stays the same.
 */
const state = (more = {}) => ({
  zhuHun: { pos: 1, lv: 2, canDo: 1, canReset: 1, upValue: 10, nextValue: 15, needHero: [row(0, { cnt: 1 })], ...more },
  base: [{ lv: 2 }, {}, {}, {}],
});

beforeEach(async () => {
  // Row 2 is the plain one, and rows 3, 4 and 5 each differ from it in one field. The first test
  // expects index 2 to be given up.
  const heroes = [row(1, { star: 10, id: 200 }), row(2), row(3, { isGongMing: 1 }), row(4, { star: 4 }), row(5, { lv: 9 })];
  receive('GC_HERO_BAG_LIST', { list: heroes, isFirst: 1 });
  receive('GC_HERO_BAG_STATIC', { data: { id: 200, name: '将1', body: '204018' } });
  await open(HeroMainPanel.instance, () => HeroMainPanel.instance.show(HeroData.getGridDataByIndex(1)!));
  receive('GC_HERO_EQUIP_QUERY', { id: 200, index: 1, equips: [sword], fuwenGrid: [0, 0] });
  // Drops what opening the hero screen has asked, so that the first test finds the panel's own
  // query alone.
  sent();
  await open(panel, () => panel.show([null, null]));
  receive('GC_HERO_EQUIP_QUERY', { id: 200, index: 1, equips: [sword], fuwenGrid: [0, 0] });
});

test('a soul takes a hero whom the player chooses, and each state begins a new choice', async () => {
  expect(sent()).toEqual([['CG_HERO_EQUIP_ZHUHUN_QUERY', { heroID: 200, heroIndex: 1, pos: 1 }]]);
  tap(panel.ui.btnHelp);
  sent();
  receive('GC_HERO_EQUIP_ZHUHUN_QUERY', state());
  expect([texts(panel.ui.soulItemBg1), isSeen(panel.ui.soulItemBg2)]).toEqual([['+2'], false]);
  // The state wants one hero and none is chosen yet, so this tap must send nothing.
  tap('btnUp');
  expect(sent()).toEqual([]);
  tap(panel.ui.grids);
  await settle();
  pass(500);
  tap('GridBg');
  tap('btnSure');
  tap('btnUp');
  // A second tap before the answer must not send the raise again: one message is expected for two
  // taps.
  tap('btnUp');
  const up = { heroID: 200, heroIndex: 1, pos: 1, targetID: 300, targetIndex: 2 };
  expect(sent()).toEqual([['CG_HERO_EQUIP_ZHUHUN_UP', up]]);
  receive('GC_HERO_EQUIP_ZHUHUN_QUERY', state({ lv: 3 }));
  // The new state wants a hero too, and the one chosen before no longer counts.
  tap('btnUp');
  expect(sent()).toEqual([]);
});

test('levels that take no hero follow one another as fast as the player taps', () => {
  sent();
  // A round answers the raise, brings a state that costs an item and no hero, and taps once: two
  // rounds, two messages.
  for (const lv of [3, 4]) {
    receive('GC_HERO_EQUIP_ZHUHUN_UP', {});
    receive('GC_HERO_EQUIP_ZHUHUN_QUERY', state({ lv, needHero: [], cost: [{ id: 206, cnt: 1 }] }));
    tap('btnUp');
  }
  expect(sent()).toHaveLength(2);
  receive('GC_HERO_EQUIP_ZHUHUN_UP', {});
});

test('without red equipment there is nothing to forge, and one slot after another can be looked at', () => {
  receive('GC_HERO_EQUIP_ZHUHUN_QUERY', state({ canDo: 0, canReset: 0, pos: 2 }));
  const { ui } = panel;
  expect([ui.txtNo, ui.btnUp, ui.btnReborn, ui.btnPre].map(isSeen)).toEqual([true, false, false, true]);
});

test('a level is as high as its text needs', async () => {
  const level = (lv: number, desc: string) => ({ lv, upValue: lv * 5, skill: { name: '剑气', lv, desc, icon: '521' } });
  receive('GC_HERO_EQUIP_ZHUHUN_PREVIEW', { attrList: [level(1, '短'), level(2, '长'.repeat(120)), level(3, '短')] });
  await settle();
  const items = EquipSoulPreviewPanel.instance.ui.panelLevels.children.filter(item => item instanceof EquipSoulPreviewItem);
  const [first, second, third] = items;
  // The short first level is 172 high and the gap is 13, so the second begins at 172 + 13 = 185.
  // The third begins 13 below the end of the second, however high its 120 characters make it.
  expect([first.height, second.y, second.height > 172, third.y]).toEqual([172, 185, true, 185 + second.height + 13]);
});

test('in the local world a soul makes a piece better, and a reset gives back what it took', async () => {
  const { session, ask } = await enter('soulsmith');
  const roster = session.state(Roster);
  const [{ hero }] = strongest(session);
  roster.change(session, hero.index, { star: 10, gear: { 1: 21601 } });
  const key = { heroID: hero.id, heroIndex: hero.index, pos: 1 };
  const { zhuHun } = (await ask('CG_HERO_EQUIP_ZHUHUN_QUERY', key)).GC_HERO_EQUIP_ZHUHUN_QUERY;
  // Recruits exactly the hero id that the query asked for, so that the raise can be paid.
  const given = roster.recruit(session, zhuHun.needHero[0].id);
  // Read anew at each call, and the hero is found by identity, so the roster must keep the same
  // object through raise and reset.
  const power = () => strongest(session).find(each => each.hero === hero)!.power;
  const before = power();
  const up = await ask('CG_HERO_EQUIP_ZHUHUN_UP', { ...key, targetID: given.id, targetIndex: given.index });
  // Level 1 is reached, the hero given up is gone from the roster, and the power has grown.
  expect([up.GC_HERO_EQUIP_ZHUHUN_QUERY.zhuHun.lv, roster.get(given.index), power() > before]).toEqual([1, undefined, true]);
  const { items } = (await ask('CG_HERO_EQUIP_ZHUHUN_RESET_QUERY', key)).GC_HERO_EQUIP_ZHUHUN_RESET_QUERY;
  await ask('CG_HERO_EQUIP_ZHUHUN_RESET', key);
  // The power must return to exactly its old value. The hero given up is listed as 50 of his id,
  // not as one hero.
  expect([power(), items.some(({ id, cnt }) => id === given.id && cnt === 50)]).toEqual([before, true]);
});
