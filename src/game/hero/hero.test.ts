/*
 * Tests the bag of heroes: the data that HeroData keeps from server messages, and the list that
 * HeroBagPanel draws from them. Messages are fed in with receive, and sent gives back what the
 * client has asked for. HeroData and the panel are shared by the tests, so the bag is filled anew
 * before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { find, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import '../roleSystem/RoleSystemHandler';
import { HeroBagPanel } from './HeroBagPanel';
import { HeroData } from './HeroData';
import { HeroMainPanel } from './HeroMainPanel';
import './HeroHandler';

const panel = HeroBagPanel.instance;

/**
 * Places 2 and 3 hold the same id, which shows whether code goes by place or by id. 丙 and 丁 are
 * equal in stars and power, so their order is a tie, and only these two have a uuid.
 */
const heroes = [
  { index: 1, id: 11, name: '甲', job: 1, star: 3, zhandouli: 500 },
  { index: 2, id: 12, name: '乙', job: 2, star: 5, zhandouli: 100 },
  { index: 3, id: 12, name: '丙', job: 2, star: 4, zhandouli: 900, uuid: 'u' },
  { index: 4, id: 13, name: '丁', job: 3, star: 4, zhandouli: 900, uuid: 'u' },
];

// isFirst makes the list replace what an earlier test has left.
beforeEach(() => receive('GC_HERO_BAG_LIST', { list: heroes, isFirst: 1 }));

const names = (list: readonly { name: string }[]) => list.map(({ name }) => name).join('');

test('the bag follows the server, and what leaves it is emptied for whoever still shows it', () => {
  const first = HeroData.getGridDataByIndex(1)!;
  const second = HeroData.getGridDataByIndex(2)!;
  // Place 1 is taken already, so the object fetched before must change in place to 9 stars. For id
  // 12 the lookup has to give place 3, not the first match.
  receive('GC_HERO_BAG_ADD', { data: { ...heroes[0], star: 9 } });
  expect([first.star, HeroData.getHeroDataByID(12)!.index]).toEqual([9, 3]);
  receive('GC_HERO_BAG_DELETE', { index: 2 });
  expect([second.source, HeroData.isHasHeroInBag(2)]).toEqual([null, false]);
  // Without isFirst the list adds to the bag: 乙 returns and the others stay.
  receive('GC_HERO_BAG_LIST', { list: [heroes[1]] });
  expect(names(HeroData.getActiveHerosInHeroBag())).toBe('甲乙丁丙');
  expect(names(HeroData.getActiveHeros())).toBe('丙丁');
  // A message without any list empties the bag.
  receive('GC_HERO_BAG_LIST', {});
  expect(HeroData.getActiveHerosInHeroBag()).toEqual([]);
});

test('the current hero goes by his place in the bag, and his traits are his own', () => {
  HeroData.curData = HeroData.getGridDataByIndex(2);
  // The details of 13 come last and still must not replace those of 12, the current hero.
  for (const id of [12, 13]) receive('GC_HERO_BAG_STATIC', { data: { id, name: `武将${id}` }, dynamicData: {} });
  expect(HeroData.curStaticData?.staticData.name).toBe('武将12');
  receive('GC_HERO_BAG_LIST', { list: heroes, isFirst: 1 });
  // The same object has to survive a complete new list, not merely an equal one.
  expect(HeroData.curData).toBe(HeroData.getGridDataByIndex(2));
  receive('GC_HERO_BAG_DELETE', { index: 2 });
  expect(HeroData.curData).toBeNull();
});

test('a line-up of the campaign leaves the first of each team before the others', () => {
  receive('GC_HERO_BAG_DOTS', { list: heroes.map(({ index }) => ({ bagIndex: index })) });
  const team = {
    netList: [
      { pos: 2, bagIndex: 3 },
      { pos: 0, bagIndex: 1 },
    ],
  };
  // Type 2 is not the campaign, so the four entries from the dots stay untouched.
  receive('GC_COMBAT_POS_QUERY', { data: { combatType: 2, teamType: 7, list: [team] } });
  expect(Object.keys(HeroData.fightList)).toHaveLength(4);
  receive('GC_COMBAT_POS_QUERY', { data: { combatType: 1, teamType: 7, list: [team] } });
  // Place 3 stays because it comes first in netList, although its pos is the higher one.
  expect(Object.keys(HeroData.fightList)).toEqual(['3']);
});

test('heroes are filtered, sorted and handed on as they are shown', async () => {
  receive('GC_ROLESYSTEM_QUERY', { list: [{ id: 207, isOpen: 1 }] });
  await open(panel, () => {
    panel.show();
    // show merely asks for the line-up; the panel opens when the answer comes.
    expect(sent()).toEqual([['CG_COMBAT_POS_QUERY_INDEX', { combatType: 1 }]]);
    receive('GC_COMBAT_POS_QUERY_INDEX', { bagIndex: [2], dot: 1 });
  });
  expect(sent().map(([name]) => name)).toContain('CG_HERO_BAG_DOTS');
  receive('GC_HERO_BAG_DOTS', { list: [{ bagIndex: 3, isDot: 1 }] });
  pass(1000);
  const shown = () =>
    texts(panel.ui.panelHeroes)
      .filter(text => /^[甲乙丙丁]$/.test(text))
      .join('');
  expect([shown(), panel.ui.txtCount.text]).toEqual(['乙丙丁甲', '武将数量:4']);
  expect([panel.ui.red0.visible, panel.ui.red1.visible]).toEqual([false, true]);

  const { order } = panel.ui;
  tap(order.btn);
  tap(order.list.getCell(2)!);
  pass(1000);
  // 乙 has the least power of the four and still leads after another order is chosen.
  expect(shown()).toBe('乙丙丁甲');
  tap('type1');
  pass(1000);
  expect(shown()).toBe('乙丙');

  // The replaced show opens no screen, so its arguments can be read: the hero, then the list as
  // filtered and sorted.
  const show = vi.spyOn(HeroMainPanel.instance, 'show').mockImplementation(() => {});
  tap(find('card'));
  const [hero, list, ...rest] = show.mock.calls[0];
  expect([hero.name, names(list!), ...rest]).toEqual(['丙', '乙丙', 0, 2]);

  // A link has led from his hero back to the list.
  show.mockRestore();
  const { instance: screen } = HeroMainPanel;
  await open(screen, () => tap(find('card')));
  panel.show();
  receive('GC_COMBAT_POS_QUERY_INDEX', { bagIndex: [2] });
  await settle();
  receive('GC_HERO_BAG_DOTS', {});
  pass(1000);
  tap(find('card'));
  expect([screen.inStage(), panel.inStage()]).toEqual([true, false]);
  panel.show();
  receive('GC_COMBAT_POS_QUERY_INDEX', { bagIndex: [2] });
  expect([screen.inStage(), panel.inStage()]).toEqual([false, true]);
  screen.close();

  // The line-up was asked for when he still looked at his heroes.
  panel.close();
  receive('GC_COMBAT_POS_QUERY_INDEX', { bagIndex: [2] });
  await settle();
  expect(panel.inStage()).toBe(false);
});

test('a hero who is given up in a dialog above the list leaves it', async () => {
  await open(panel, () => {
    panel.show();
    receive('GC_COMBAT_POS_QUERY_INDEX', {});
  });
  receive('GC_HERO_BAG_DOTS', {});
  receive('GC_HERO_BAG_DELETE', { index: 2 });
  // Gives the list time to draw itself again.
  pass(100);
  expect(panel.ui.txtCount.text).toBe('武将数量:3');
  panel.close();
});
