/*
 * Drives the client panels with server messages put in by hand, and compares what they show and
 * send. A test opens a panel, feeds it with `receive`, taps or holds something, lets time go by
 * with `pass`, and reads texts, toasts and requests. Order matters: `sent` hands over what has
 * gathered since its last call, so a bare `sent()` clears away earlier requests before the step
 * under test. The panels are single instances shared by the tests.
 */
import { expect, test } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts, within } from '../../../test/harness';
import { Global } from '../../core';
import { clock, pointer, stage } from '../../engine';
import { Alert, type DataHero } from '../../ui';
import { BattleData } from '../battle/formation/BattleData';
import { HeroData } from '../hero/HeroData';
import { FogBattleField } from './FogBattleField';
import { FogFailHeroPanel } from './FogFailHeroPanel';
import { FogMatchingPanel } from './FogMatchingPanel';
import { FogRankPanel } from './FogRankPanel';
import { FogRecordPanel } from './FogRecordPanel';
import { FogTeamPanel } from './FogTeamPanel';
import './HeroWarHandler';

const field = FogBattleField.instance;
const editor = FogTeamPanel.instance;
/**
 * Reads first and then lets three seconds go by, so that these toasts are gone before the next
 * reading. Inside an array literal it thus moves time on for the entries after it.
 */
const toasts = () => {
  const said = texts(Global.broadcastLayer);
  pass(3000);
  return said;
};
const names = () => sent().map(([name]) => name);

/** `family` differs where two are versions of one general. */
const hero = (id: number, family = id) => ({
  id,
  fatherID: family,
  index: id,
  camp: 1,
  name: `h${id}`,
  body: '405010',
  zhandouli: id,
});
const squad = [1, 2, 3, 4, 5, 6].map(id => hero(id));
const pet = { petID: 90024, name: '白鹿', body: 90024, head: 90024, zhandouli: 50 };
const box = (state: number) => ({ state, items: [{ id: 150, cnt: 60 }] });

// Shown are battles, wins, rate, width of the bar, flags for losses and the closing words. The
// rate is cut, not rounded: 6 of 9 gives 66%. No battles give 0% instead of a division by zero.
// The widths fit 83.75 per win, so 7 wins make 586.25, which the test cuts to 586.
test.each([
  ['at the start', 0, 0, 0, ['0', '0', '0%', 0, 0, '']],
  ['on the way', 3, 1, 0, ['4', '3', '75%', 251, 1, '']],
  ['over after few wins', 3, 3, 1, ['6', '3', '50%', 251, 3, '将军别气馁哦，再接再厉！']],
  ['over after some', 6, 3, 1, ['9', '6', '66%', 502, 3, '将军足智多谋，还不错哟！']],
  ['over after many', 7, 3, 1, ['10', '7', '70%', 586, 3, '将军智冠全场，所向披靡！']],
])('the run %s', async (_, winCnt, losCnt, state, shown) => {
  await open(field);
  receive('GC_HEROWAR_WINS_QUERY', { winCnt, losCnt, state });
  const { lblTotalCnt, lblCnt, lblTotalRare, img, imgFlag1, imgFlag2, imgFlag3, txtResetDesc, btnMatch, txtNoReset } = field.ui;
  const flags = [imgFlag1, imgFlag2, imgFlag3].filter(({ visible }) => visible).length;
  expect([lblTotalCnt.text, lblCnt.text, lblTotalRare.text, Math.floor(img.width), flags, txtResetDesc.text]).toEqual(shown);
  expect([btnMatch.visible, btnMatch.disabled, txtNoReset.visible]).toEqual([true, state === 1, state === 1]);
});

test('boxes are opened once, and all of them before a new run is paid for', async () => {
  await open(field);
  const run = { winCnt: 2, losCnt: 3, state: 1, reviveCost: [{ id: 102, icon: 102, name: '元宝', cnt: 50 }] };
  receive('GC_HEROWAR_BUZHEN', { heros: squad, pets: [pet] });
  // Two wins: the first box is taken (2), the second waits (1), the third isn't earned (0). The
  // price in `reviveCost` brings the reset button in place of the match button.
  receive('GC_HEROWAR_WINS_QUERY', { ...run, winReward: [box(2), box(1), box(0)] });
  expect([field.ui.btnMatch.visible, field.ui.btnReset.visible, field.ui.txtPrice.text]).toEqual([false, true, '50']);
  sent();
  tap('btnReset');
  expect([toasts(), sent()]).toEqual([['请领取完奖励再进行重置'], []]);
  tap('box2');
  // The answer is still out, so the second tap must not ask again.
  tap('box2');
  expect(sent()).toEqual([['CG_HEROWAR_BOX_GET', { id: 2 }]]);
  receive('GC_HEROWAR_BOX_GET', { id: 2 });
  expect([field.ui.box2.gray, toasts()]).toEqual([true, [' X60']]);
  await open(Alert.instance, () => tap('btnReset'));
  expect(texts(Alert.instance.ui)).toContain('是否要消耗 元宝 x50 进行重置？');
  tap('btnConfirm');
  expect(names()).toEqual(['CG_HEROWAR_WINS_REVIVE_DO']);
});

test('a squad is chosen one by one, then its pet, and after a defeat somebody for the bench', async () => {
  await open(field);
  receive('GC_HEROWAR_BUZHEN', {});
  sent();
  tap('btnSelectHero');
  receive('GC_HEROWAR_CHOOSE_HERO_QUERY', { heros: [hero(7), hero(8)] });
  // Straight after an offer the button does nothing, not even complain; 600 ms later it answers
  // again.
  tap('btnGo');
  expect(toasts()).toEqual([]);
  pass(600);
  tap('btnGo');
  expect(toasts()).toEqual(['请先选择一个上阵的武将']);
  tap(field.ui.listOffers.cells[1]);
  expect([field.ui.grid1.body, field.ui.index1.visible, field.ui.index2.visible]).toEqual(['405010', false, true]);
  tap('btnGo');
  tap('btnGo');
  expect(sent()).toEqual([
    ['CG_HEROWAR_CHOOSE_HERO_QUERY', {}],
    ['CG_HEROWAR_CHOOSE_HERO_DO', { heroID: 8, petID: 0 }],
  ]);

  // A full squad without a pet makes the client ask for the next offer by itself. `names` empties
  // the list of requests, so that only the choice is left in it further down.
  receive('GC_HEROWAR_BUZHEN', { heros: squad });
  expect([names(), field.ui.spTeam.visible, field.ui.spTotal.visible]).toEqual([['CG_HEROWAR_CHOOSE_HERO_QUERY'], false, false]);
  receive('GC_HEROWAR_CHOOSE_HERO_QUERY', { pets: [pet] });
  pass(1000);
  expect(field.ui.btnGo.label).toBe('准备完毕');
  tap('btnGo');
  expect(toasts()).toEqual(['请先选择一个上阵的神仙']);
  tap(field.ui.listOffers.cells[0]);
  tap('btnGo');
  expect(sent()).toEqual([['CG_HEROWAR_CHOOSE_HERO_DO', { heroID: 0, petID: 90024 }]]);

  receive('GC_HEROWAR_BUZHEN', { heros: squad, pets: [pet] });
  // Nobody is to be had at present.
  receive('GC_HEROWAR_CHOOSE_HERO_QUERY', {});
  expect([field.ui.spTeam.visible, field.ui.spTotal.visible]).toEqual([false, true]);
  const bench = FogFailHeroPanel.instance;
  // With squad and pet complete, an offer can only be for the bench, and it opens a panel of its
  // own.
  await open(bench, () => receive('GC_HEROWAR_CHOOSE_HERO_QUERY', { heros: [hero(7), hero(8)] }));
  tap(bench.ui.btnGo);
  expect([toasts(), bench.inStage()]).toEqual([['请先选择一个上阵的武将'], true]);
  sent();
  tap(bench.ui.listHeroes.cells[0]);
  tap(bench.ui.btnGo);
  expect([sent(), bench.inStage()]).toEqual([[['CG_HEROWAR_CHOOSE_HERO_DO', { heroID: 7, petID: 0 }]], false]);
});

test('holding somebody, or a tap on the lens, opens the card and chooses nobody', async () => {
  await open(field);
  receive('GC_HEROWAR_BUZHEN', {});
  receive('GC_HEROWAR_CHOOSE_HERO_QUERY', { heros: [hero(7)] });
  const { x, y } = field.ui.listOffers.cells[0].boundsIn(stage);
  const card = ['CG_HEROWAR_HEROS_DYNAMIC_QUERY', { id: 7 }];
  sent();
  // Held for 900 ms the press opens the card, and letting go afterwards must not count as a tap.
  // The 500 ms further down are too short for that: they choose, and no card follows later.
  pointer.down(x + 40, y + 40);
  pass(900);
  pointer.up(x + 40, y + 40);
  expect([sent(), field.ui.listOffers.selectedIndex]).toEqual([[card], -1]);
  tap('spview');
  expect([sent(), field.ui.listOffers.selectedIndex]).toEqual([[card], -1]);
  pointer.down(x + 40, y + 40);
  pass(500);
  pointer.up(x + 40, y + 40);
  pass(900);
  expect([sent(), field.ui.listOffers.selectedIndex]).toEqual([[], 0]);
});

test('what comes while the battlefield is closed is kept', () => {
  receive('GC_HEROWAR_BUZHEN', { heros: squad.slice(0, 2), herosBench: [hero(7)] });
  expect([HeroData.getFogBattleHeros().map(({ id }) => id), field.pets, field.inStage(), sent()]).toEqual([
    [1, 2, 7],
    [],
    false,
    [],
  ]);
});

test('a match leads to the line-up by a tap or by itself, and the line-up to the battle', async () => {
  receive('GC_HEROWAR_BUZHEN', { heros: squad, herosBench: [hero(7), hero(8, 1)], pets: [pet] });
  const foe = { heros: [{ pos: 2, body: '405010', camp: 4 }], zhandouli: 900 };
  const match = () => receive('GC_HEROWAR_MATCH_ROLE', { defender: foe, role: [{ svrName: 'S1' }, { svrName: 'S2' }] });
  // The player has left meanwhile.
  match();
  expect([FogMatchingPanel.instance.loading, FogMatchingPanel.instance.inStage()]).toEqual([false, false]);
  await open(field);
  await open(FogMatchingPanel.instance, match);
  await open(editor, () => pass(3000));
  sent();
  pass(3000);
  expect([FogMatchingPanel.instance.inStage(), editor.ui.field.numZDLTarget.text]).toEqual([false, '900']);
  // Camps count from 1 and the array from 0: the one opponent of camp 4 is found at index 3.
  expect(BattleData.targetCampNumarr[3]).toBe(1);

  const cell = (id: number) => editor.heroClick(editor.hasGetHeros.find(each => each.id === id) as DataHero);
  // The strongest come first. A tap chooses one, and doesn't ask for more about him as well.
  tap(within(editor.ui.scroll, 'GridBg')[1]);
  pass(20);
  cell(8);
  // Hero 7 finds all six places taken; hero 8 shares his family with hero 1, who is in the
  // line-up. Sorting keeps the order of the toasts out of the comparison.
  expect(toasts().sort()).toEqual(['上阵数量已满', '该武将或同名武将已上阵']);
  // A click on somebody already placed takes him out, which leaves five, one too few for a battle.
  cell(1);
  tap('btnChallange');
  expect([toasts(), names()]).toEqual([['需上阵6名武将'], []]);
  cell(8);
  tap('rbtnSkip');
  tap('btnChallange');
  tap('btnChallange');
  // The line-up goes out before the battle is asked for, because the server fights with the squad
  // it has stored. Two taps make one request.
  expect(sent()).toEqual([
    ['CG_COMBAT_SET_QUICK', { combatType: 52, isQuick: 1 }],
    ['CG_HEROWAR_CHANGE_BUZHEN', { heroIDList: [8, 2, 3, 4, 5, 6], heroBenchList: [7, 1] }],
    ['CG_HEROWAR_MATCH_DO', {}],
  ]);
  receive('GC_HEROWAR_MATCH_DO', { vestID: 'b7' });
  // The battle itself is still on its way.
  tap('btnChallange');
  // Once `vestID` is known the battle has been fought, so another tap asks to see that one instead
  // of starting a new one.
  expect(sent()).toEqual([['CG_HEROWAR_COMBAT_REPEAT', { vestID: 'b7' }]]);
});

test('the best three are honoured, and an empty place waits', async () => {
  const hall = FogRankPanel.instance;
  const heros = [
    { hero: hero(1), beiMoBai: 8 },
    { hero: hero(2), beiMoBai: 5, totalWin: 30 },
  ];
  await open(hall, () => receive('GC_HEROWAR_HEROS_TOP3', { heros }));
  expect([hall.ui.podium.txtName3.text, hall.ui.boxMobai3.visible, hall.ui.podium.txtNote2.text]).toEqual([
    '虚位以待',
    false,
    '胜场：30',
  ]);
  tap('btnMobai2');
  expect(sent()).toEqual([['CG_HEROWAR_MOBAI', { rank: 2 }]]);
  receive('GC_HEROWAR_MOBAI', { rank: 2 });
  // The answer names only the place; the client itself adds one to the 5 it knew.
  expect([hall.ui.txtMobai1.text, hall.ui.txtMobai2.text, hall.ui.btnMobai1.disabled, hall.ui.btnMobai2.disabled]).toEqual([
    '8',
    '6',
    false,
    true,
  ]);
  // Whoever is still there on the next day may honour them again.
  sent();
  clock.advance(86_400_000);
  pass(1000);
  expect(names()).toEqual(['CG_HEROWAR_HEROS_TOP3']);
});

test('the last battle stands first, and can be seen again', async () => {
  const now = Math.floor(Date.now() / 1000);
  // The older one is given first. 13,800 s are 3 h 50 min and 90 s a minute and a half; both are
  // cut to whole units.
  const fights = [13_800, 90].map(ago => ({ ts: now - ago, isWin: Number(ago === 90), vestID: `v${ago}` }));
  await open(FogRecordPanel.instance, () => receive('GC_HEROWAR_RECORD_QUERY', { record: fights }));
  const shown = texts(FogRecordPanel.instance.ui.panelRecords).filter(text => /前|胜|败/.test(text));
  expect(shown).toEqual(['胜', '1分钟前', '败', '3小时前']);
  // Of the buttons with this name the tap reaches the one in the lower row, hence the older
  // battle.
  tap('btnVideo');
  await settle();
  expect(sent()).toEqual([['CG_HEROWAR_COMBAT_REPEAT', { vestID: 'v13800' }]]);
});
