/*
 * Tests skins from both sides. The first test feeds messages made by hand into the panel, the
 * second logs in and dresses a hero with taps, and the last two ask the server and look at what it
 * answers.
 */
import { expect, test } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { HeroData } from '../HeroData';
import '../HeroHandler';
import { HeroMainPanel } from '../HeroMainPanel';
import { HeroSkinPanel } from './HeroSkinPanel';
import './SkinHandler';
import { SkinPanel } from './SkinPanel';

const panel = SkinPanel.instance;
/**
 * The numbers start at 1, since an `ind` of 0 would mark a skin that the player lacks.
 */
const entries = (...camps: number[]) => camps.map((camp, i) => ({ ind: i + 1, data: { camp, body: 455010, quality: 4 } }));
const shown = () => panel.ui.listSkins.array.map(({ data }) => data.camp);

test('parts of an answer are joined, those of another tab are not, and the camp narrows them', async () => {
  await open(panel);
  expect(sent()).toEqual([['CG_SKIN_BAG', {}]]);
  receive('GC_SKIN_BAG', { list: entries(1, 2) });
  // This is for the book while the first tab is open. Neither its camp 6 nor its end mark may
  // touch the list that is still coming in.
  receive('GC_SKIN_BOOK', { list: entries(6), isEnd: 1 });
  panel.ui.byCamp.choose(2);
  receive('GC_SKIN_BAG', { list: entries(2, 3), isEnd: 1 });
  // Joined, the camps are 1, 2, 2, 3, and the choice of 2 leaves two of them.
  expect(shown()).toEqual([2, 2]);
  // Camp 0 lets every skin through.
  panel.ui.byCamp.choose(0);
  expect(shown()).toEqual([1, 2, 2, 3]);
  // The player has come back to the tab before its first answer was there.
  receive('GC_SKIN_BAG', { list: entries(1, 2), isEnd: 1 });
  // The list before was marked as finished, so this one replaces its four entries instead of
  // making six.
  expect(shown()).toEqual([1, 2]);
  panel.ui.tabMain.selectedIndex = 1;
  // The fragments come out of the bag, so nothing is asked, and the box with the skins is hidden.
  expect([sent(), panel.ui.boxSkins.visible]).toEqual([[], false]);
});

test('a hero looks as what he wears', async () => {
  await logIn();
  const heroes = HeroData.getActiveHeros();
  const main = HeroMainPanel.instance;
  const dressed = heroes.find(({ id }) => id === 405010)!;
  await open(main, () => main.show(dressed, heroes, main.SKIN));
  await settle();
  tap('btnPut');
  await settle();
  // The second half of a double tap.
  tap('btnOff');
  await settle();
  // He is still dressed, as the second tap came too soon after the first and was dropped. The body
  // is the id of the skin, written as a string.
  expect([main.ui.role.body, dressed.body, HeroSkinPanel.instance.ui.btnOff.visible]).toEqual(['455010', '455010', true]);
  // Once this time has gone by, the same tap counts and he has his own body again.
  pass(500);
  tap('btnOff');
  await settle();
  expect([main.ui.role.body, HeroSkinPanel.instance.ui.btnPut.visible]).toEqual(['405010', true]);
  // What was asked about him comes when a hero without skins is there.
  main.show(heroes.find(({ id }) => id === 405011)!, heroes, main.SKIN);
  await settle();
  receive('GC_SKIN_HERO', { list: entries(4) });
  expect(HeroSkinPanel.instance.ui.boxSkin.visible).toBe(false);
});

test('also who has just begun can get fragments', async () => {
  const { ask } = await enter('new tailor');
  const { nomal, shop } = (await ask('CG_ITEM_GETWAY', { itemID: 355001 })).GC_ITEM_GETWAY;
  // Both ways are offered although a new player's wardrobe starts empty.
  expect([nomal.length, shop.length]).toEqual([1, 1]);
});

test('fragments make a skin once', async () => {
  const { ask } = await enter('tailor');
  // An owned skin has its own id as `ind`, so the comparison fails for one that is not owned.
  const isOwned = async (id: number) => (await ask('CG_SKIN_BAG')).GC_SKIN_BAG.list.some(({ ind }) => ind === id);
  const skin = 355001;
  expect(await isOwned(skin)).toBe(false);
  expect((await ask('CG_SUIPIAN_SUMMON', { itemID: skin, itemCnt: 20 })).GC_SKIN_SUIPIAN.id).toBe(skin);
  expect(await isOwned(skin)).toBe(true);
  // The skin is owned by now, so sew returns before it pays, and the answer lacks the message.
  expect(await ask('CG_SUIPIAN_SUMMON', { itemID: skin, itemCnt: 20 })).not.toHaveProperty('GC_SKIN_SUIPIAN');
});
