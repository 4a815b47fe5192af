/*
 * Plays the workshop's screens through taps and made-up server messages, then puts requests to the
 * server's own code. In the screen tests bag fills the player's heroes, enterTab opens a tab of
 * the hub, receive stands for the server's answer, and sent tells what the taps have caused. The
 * panels are shared instances, so line-ups set on the hub by one test outlast it, and the later
 * tests set them anew before they open a tab.
 */
import { expect, test } from 'vitest';
import { Roster } from '../../../server/roster';
import { open, pass, receive, sent, settle, tap } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Alert, CailiaoChoosePanel, type GridAnim, type Panel, type RapidScrollView, RewardCommonPanel } from '../../ui';
import { HeroData } from '../hero/HeroData';
import '../battle/CombatHandler';
import '../forge/HechengHandler';
import '../hero/HeroHandler';
import { DianJiangTaiBackPanel } from './DianJiangTaiBackPanel';
import { DianJiangTaiPanel } from './DianJiangTaiPanel';
import { DianJiangTaiRetirePanel } from './DianJiangTaiRetirePanel';
import { DianJiangTaiUpPanel } from './DianJiangTaiUpPanel';
import { RetireRewardPanel } from './RetireRewardPanel';
import './workshopMessages';

const hub = DianJiangTaiPanel.instance;
const up = DianJiangTaiUpPanel.instance;
const back = DianJiangTaiBackPanel.instance;
const retire = DianJiangTaiRetirePanel.instance;

/**
 * An untrained four-star hero by default; fields come last and so override anything, while the
 * index also makes the uuid unique.
 */
const hero = (index: number, fields = {}) => {
  return {
    uuid: `h${index}`,
    index,
    id: 302021,
    icon: 302021,
    body: '302021',
    name: '齐踏雪',
    camp: 3,
    star: 4,
    lv: 1,
    ...fields,
  };
};
/** Dialogs take no taps before they have arrived. */
const arrive = async () => {
  await settle();
  pass(200);
};
const enterTab = async (screen: Panel, tab: number) => {
  await open(screen, () => hub.show(tab));
  pass(200);
};
const bag = (...list: ReturnType<typeof hero>[]) => receive('GC_HERO_BAG_LIST', { list, isFirst: 1 });
const same = { id: 302021, name: '齐踏雪', camp: 3, star: 4, cnt: 1 };
/**
 * The result has five stars, and all three places ask for four: two for the same hero, the last
 * for anyone of camp 3.
 */
const recipe = { heroSimple: hero(0, { star: 5 }), conditionList: [same, same, { camp: 3, star: 4, cnt: 1 }] };
/**
 * Each text reads chosen/needed, so 0/1 is an empty place.
 */
const counts = () => [up.ui.txtCount1.text, up.ui.txtCount2.text, up.ui.txtCount3.text];

test('untrained copies are chosen by themselves, and the chosen ones are sent', async () => {
  bag(hero(1), hero(2), hero(3, { isLock: 1 }), hero(4, { id: 302022, lv: 30 }), hero(5, { star: 7 }));
  await enterTab(up, hub.PROMOTION);
  receive('GC_HECHENG_QUERY', { camp: 3, list: [recipe] });
  // Nobody is chosen while the locked copy and the seven-star one are in the bag; with the second
  // bag, which lacks both, the two copies fill their places.
  expect(counts()).toEqual(['0/1', '0/1', '0/1']);
  bag(hero(1), hero(2), hero(4, { id: 302022, lv: 30 }));
  receive('GC_HECHENG_QUERY', { camp: 3, list: [recipe] });
  // An answer for a camp that the player has left.
  receive('GC_HECHENG_QUERY', { camp: 1, list: [] });
  // Hero 4 would fit the third place by camp and stars, but he is at level 30 and is left for the
  // player to choose.
  expect(counts()).toEqual(['1/1', '1/1', '0/1']);
  // Reading sent also empties it, so a bare call drops what came before and the next one holds
  // only what follows.
  sent();
  tap('btnHecheng');
  // One place is still empty, so the button sends nothing.
  expect(sent()).toEqual([]);

  tap(up.ui.cell3);
  await arrive();
  const { heroPanel } = CailiaoChoosePanel.instance.ui;
  tap(heroPanel.childNamed('layer0')!.children[0]);
  tap(CailiaoChoosePanel.instance.ui.btnSure);
  expect(counts()).toEqual(['1/1', '1/1', '1/1']);
  for (let i = 0; i < 2; i++) tap('btnHecheng');
  // Hero 2 rises, while copy 1 and the hand-picked hero 4 are used up. The second tap adds no
  // message.
  expect(sent()).toEqual([
    ['CG_HERO_JUEXING_DO', { id: 302021, index: 2, inputIDList: [302021, 302022], inputIndexList: [1, 4] }],
  ]);
});

test('all who rise at once are shown, however many messages tell of them', async () => {
  await enterTab(up, hub.PROMOTION);
  receive('GC_HERO_JUEXING_ONEKEY_QUERY', {});
  await arrive();
  tap(Alert.instance.ui.btnConfirm);
  // Without isEnd this is only a part: its hero has to be kept until the last message, which makes
  // two on the reward panel.
  receive('GC_HERO_JUEXING_ONEKEY', { heroList: [hero(1)] });
  const rewards = RewardCommonPanel.instance;
  await open(rewards, () => receive('GC_HERO_JUEXING_ONEKEY', { isEnd: 1, heroList: [hero(2)], itemList: [{ id: 105 }] }));
  expect(rewards.ui.panel.content.children.length).toBe(2);
  rewards.close();
  // The last message also carried an item, and after the heroes are closed the reward panel is
  // expected on stage again.
  await settle();
  expect(rewards.inStage()).toBe(true);
});

test('the ring is around the recipe that was tapped', async () => {
  await enterTab(up, hub.PROMOTION);
  receive('GC_HECHENG_QUERY', { camp: 3, list: [recipe, { ...recipe, heroSimple: hero(0, { id: 302022, star: 5 }) }] });
  pass(100);
  // The cast reaches a field that the panel's type does not offer.
  const { recipes } = up as unknown as { recipes: RapidScrollView };
  const ringed = () => [0, 1].map(i => (recipes.getItemList(i, 2) as GridAnim).selectEffect !== null);
  // The first recipe has the ring without any tap.
  expect(ringed()).toEqual([true, false]);
  tap(recipes.getItemList(1)!);
  expect(ringed()).toEqual([false, true]);
});

test('one who has left since cannot be used up', async () => {
  bag(hero(1), hero(2));
  await enterTab(up, hub.PROMOTION);
  receive('GC_HECHENG_QUERY', { camp: 3, list: [{ ...recipe, conditionList: [same, same] }] });
  // Both places were filled when hero 1 goes. Hero 2 alone then fills the first, the second falls
  // back to 0/1, and the tap sends nothing.
  receive('GC_HERO_BAG_DELETE', { index: 1 });
  sent();
  tap('btnHecheng');
  expect([sent(), counts().slice(0, 2)]).toEqual([[], ['1/1', '0/1']]);
});

test('only the preview of the chosen hero counts, and he is asked about twice', async () => {
  bag(hero(1, { star: 8 }), hero(2, { star: 7 }));
  hub.teamList = [1];
  await enterTab(back, hub.BACK);
  const preview = (heroIndex: number) => ({
    heroID: 302021,
    heroIndex,
    oldSimple: hero(heroIndex, { star: 8 }),
    newSimple: hero(heroIndex, { star: 5 }),
    needItem: { id: 111, icon: 111, cnt: 0 },
  });
  // Hero 1 is selected, so the preview for hero 2 must leave the details hidden; only the one for
  // index 1 opens the way to the button.
  back.setSelectInfo([HeroData.getGridDataByIndex(1)!]);
  receive('GC_HERO_REBORN_QUERY', preview(2));
  expect(back.ui.boxDetail.visible).toBe(false);
  receive('GC_HERO_REBORN_QUERY', preview(1));
  tap('btnBack');
  // The questions come in this order: first that he stands in the campaign's line-up, because
  // teamList holds 1, then that falling back cannot be undone.
  for (const question of ['征战', '武将回退不可逆']) {
    await arrive();
    expect(Alert.instance.ui.txtContent.innerHTML).toContain(question);
    sent();
    // A second tap so soon would not be an answer.
    pass(400);
    tap(Alert.instance.ui.btnConfirm);
  }
  expect(sent()).toEqual([['CG_HERO_REBORN', { heroID: 302021, heroIndex: 1 }]]);
});

test('heroes retire in the order of choosing; those who are needed ask first', async () => {
  bag(hero(1), hero(2, { isLock: 1 }), hero(3, { star: 6 }), hero(4, { star: 7 }), hero(5, { star: 3 }));
  hub.teamList = [];
  hub.teamList1 = [2];
  await enterTab(retire, hub.RETIRE);
  const { ui } = retire;
  // Heroes 1, 2, 3 and 5 are listed: seven stars are too many, but a lock does not hide anyone.
  expect(ui.txtCount.text).toBe('4');
  tap('btnOnekey');
  expect([ui.btnCancel.visible, ui.btnOnekey.visible]).toEqual([true, false]);
  sent();
  tap('btnRetire');
  // The button for all takes the three-star hero before the four-star one, and leaves out the
  // locked hero and the one with six stars. Type 1 asks only for the preview.
  expect(sent()).toEqual([['CG_FENJIE', { type: 1, heroIDList: [302021, 302021], heroIndexList: [5, 1] }]]);

  // Locked again is not unlocked.
  receive('GC_HERO_BAG_LOCK', { type: 1, heroID: 302021, heroIndex: 2 });
  expect(Alert.instance.inStage()).toBe(false);
  // The unlocked hero is to be chosen at once, but he stands in teamList1, so the arena is named
  // in a question first.
  receive('GC_HERO_BAG_LOCK', { type: 0, heroID: 302021, heroIndex: 2 });
  await arrive();
  expect(Alert.instance.ui.txtContent.innerHTML).toContain('竞技场');
  tap(Alert.instance.ui.btnConfirm);
  sent();
  tap('btnRetire');
  // He was chosen last and therefore goes to the end of the list.
  expect(sent()[0][1]).toMatchObject({ heroIndexList: [5, 1, 2] });

  receive('GC_FENJIE', { type: 1, itemList: [{ id: 105, cnt: 20 }] });
  await arrive();
  // Two taps on the confirming button must give a single request of type 2, with the same heroes
  // in the same order.
  tap(RetireRewardPanel.instance.ui.btnSure);
  tap(RetireRewardPanel.instance.ui.btnSure);
  expect(sent()).toEqual([['CG_FENJIE', { type: 2, heroIDList: [302021, 302021, 302021], heroIndexList: [5, 1, 2] }]]);
});

test('who fights is asked for, and is not among those who go', async () => {
  bag(hero(1), hero(2));
  // With the line-ups unknown again, opening the tab has to ask for both, combat types 1 and 3.
  Object.assign(hub, { teamType: 0, teamList: [], teamType1: 0, teamList1: [] });
  sent();
  await enterTab(retire, hub.RETIRE);
  expect(sent()).toEqual([1, 3].map(combatType => ['CG_COMBAT_POS_QUERY', { combatType, param: '' }]));
  tap('btnOnekey');
  // The answer arrives after everybody was chosen and puts hero 1 into a line-up, so only hero 2
  // is sent.
  receive('GC_COMBAT_POS_QUERY', { data: { teamType: 1, combatType: 1, list: [{ netList: [{ pos: 1, bagIndex: 1 }] }] } });
  tap('btnRetire');
  expect(sent()).toEqual([['CG_FENJIE', { type: 1, heroIDList: [302021], heroIndexList: [2] }]]);
});

test('the server promotes, takes back and lets go', async () => {
  const { ask, session } = await enter('workshop');
  const { heroes } = session.state(Roster);
  const own = (id: number) => [...heroes.values()].filter(each => each.id === id && each.star === 4 && each.lv === 1);
  const [main, copy] = own(302021);
  const others = [own(302022)[0], own(303023)[0]];
  // The order counts: the server compares the copy with the second place and the others with the
  // last two.
  const inputIndexList = [copy, ...others].map(({ index }) => index);
  const { id, index } = main;
  const { GC_HERO_JUEXING_DO: done } = await ask('CG_HERO_JUEXING_DO', { id, index, inputIDList: [], inputIndexList });
  expect([done.newSimple.star, heroes.has(copy.index)]).toEqual([5, false]);
  // The same request fails the second time, since the main hero now has five stars and the others
  // are gone. A refusal shows as no answer at all.
  expect((await ask('CG_HERO_JUEXING_DO', { id, index, inputIndexList })).GC_HERO_JUEXING_DO).toBeUndefined();

  const strong = [...heroes.values()].find(({ star }) => star === 8)!;
  const { GC_HERO_REBORN: reborn } = await ask('CG_HERO_REBORN', { heroID: strong.id, heroIndex: strong.index });
  // He has no recorded team, so the steps from five, six and seven stars are all paid back in
  // fragments: 105 in total.
  expect([reborn.newSimple.star, reborn.returnItems[0]]).toMatchObject([5, { id: strong.id, cnt: 30 + 35 + 40 }]);

  const { GC_FENJIE: preview } = await ask('CG_FENJIE', { type: 1, heroIndexList: [index] });
  // Naming a hero twice must not pay twice, so the result has to equal the preview for one.
  const { GC_FENJIE: gone } = await ask('CG_FENJIE', { type: 2, heroIndexList: [index, index] });
  expect([gone.itemList, heroes.has(index)]).toEqual([preview.itemList, false]);

  // The last one stays.
  const beginner = await enter('new workshop');
  const all = beginner.session.state(Roster).heroes;
  // Asking for everybody at once must not empty the roster.
  await beginner.ask('CG_FENJIE', { type: 2, heroIndexList: [...all.keys()] });
  expect(all.size).toBeGreaterThan(0);
});
