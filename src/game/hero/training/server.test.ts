/*
 * Plays through levelling, resetting and gaining stars against the server code. Each test enters a
 * world under a name of its own, sends client messages through ask and reads the answers by their
 * message name. Besides the answers, the tests check the session's own state, such as roster, bag
 * and power, so that a message and what it has really changed are compared.
 */
import { expect, test } from 'vitest';
import { countOf, give } from '../../../../server/bag';
import { attributesOf, ownPower, Roster, strongest } from '../../../../server/roster';
import { enter } from '../../../../test/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';

const {
  ITEM_GOLD: SILVER,
  ITEM_JINJIEGUO: FRUIT,
  ITEM_SHUIJING_UPLEVEL_ID: ESSENCE,
  EQUIP_SUBTYPE_SHUIJIN: CRYSTAL,
} = ItemDefine;

test('a hero rises to his cap, goes on with the next quality, and a reset gives all of it back', async () => {
  const { session, ask, names } = await enter('new trainer');
  // This is the roster's own object, so the later checks read the changed level and quality
  // without fetching it again.
  const hero = session.state(Roster).get(1)!;
  const key = { id: hero.id, index: 1 };
  await ask('CG_HERO_BAG_DYNAMIC', key);
  give(session, [
    [SILVER, 1e6],
    [FRUIT, 20],
  ]);
  const silver = countOf(session, SILVER);
  const power = ownPower(session);
  // Emptied so that the check below sees only the messages caused by the level request, in their
  // order.
  names.length = 0;
  await ask('CG_HERO_LEVEL_UP', { ...key, op: 2 });
  expect(hero.lv).toBe(11);
  expect(names.filter(name => /HERO_(BAG|LEVEL)/.test(name))).toEqual([
    'GC_HERO_BAG_ADD',
    'GC_HERO_BAG_DYNAMIC',
    'GC_HERO_LEVEL_UP',
  ]);
  // From 11 the first request can only reach the cap of 20; the other two show that nothing goes
  // beyond it.
  for (let i = 0; i < 3; i++) await ask('CG_HERO_LEVEL_UP', { ...key, op: 2 });
  expect([hero.lv, ownPower(session) > power]).toEqual([20, true]);
  await ask('CG_HERO_UPGRADE_DO', key);
  expect([hero.quality, countOf(session, FRUIT)]).toEqual([2, 0]);
  const { GC_HERO_RESET } = await ask('CG_HERO_RESET', { heroID: hero.id, heroIndex: 1 });
  // Two kinds of item come back, silver and fruit, and the counts below equal those before the
  // first level.
  expect([hero.lv, hero.quality, GC_HERO_RESET.items.length]).toEqual([1, 1, 2]);
  expect([countOf(session, SILVER), countOf(session, FRUIT)]).toEqual([silver, 20]);
  // Nobody pays for one that brings nothing.
  expect(await ask('CG_HERO_RESET', { heroID: hero.id, heroIndex: 1 })).not.toHaveProperty('GC_HERO_RESET');
});

test('a reset gives back what the crystal has cost, and leaves it at its first level', async () => {
  const { session, ask } = await enter('new jeweller');
  const { id, gear } = session.state(Roster).get(1)!;
  // The crystal is put straight to a higher level, without paying for it, so the essence in the
  // bag afterwards can be compared with what the reset says it returned.
  gear[CRYSTAL] = 25201;
  const { GC_HERO_RESET } = await ask('CG_HERO_RESET', { heroID: id, heroIndex: 1 });
  expect(GC_HERO_RESET.items.map(item => [item.id, item.cnt])).toContainEqual([ESSENCE, countOf(session, ESSENCE)]);
  expect(session.state(Roster).get(1)!.gear[CRYSTAL]).toBe(25101);
});

test('a star costs fragments; without them the player learns where to get them, and the red dot is out', async () => {
  const { session, ask } = await enter('stargazer');
  // The first entry is taken because its dot is expected to be lit, which means he can gain a star
  // at once.
  const [{ hero }] = strongest(session);
  const { id, index, star } = hero;
  const dot = async () => (await ask('CG_HERO_BAG_DOTS')).GC_HERO_BAG_DOTS.list.find(({ bagIndex }) => bagIndex === index)!.isDot;
  expect(await dot()).toBe(1);
  // Taken before the star is gained, to be held against the attribute that the server works out
  // afterwards: the preview must promise exactly what comes.
  const { newAtkValue } = (await ask('CG_HERO_JUEXING_QUERY', { id, index })).GC_HERO_JUEXING_QUERY;
  const { GC_HERO_JUEXING_DO: told } = await ask('CG_HERO_JUEXING_DO', { id, index });
  expect([told.oldSimple.star, told.newSimple.star, hero.star]).toEqual([star, star + 1, star + 1]);
  expect(attributesOf(session, hero).ATK).toBe(newAtkValue);
  // The fragments were used up by the first star, so the second request is answered with the item
  // wanted, whose id is the hero's own.
  expect((await ask('CG_HERO_JUEXING_DO', { id, index })).GC_ITEM_QUERY.item.id).toBe(id);
  expect([hero.star, await dot()]).toEqual([star + 1, 0]);
});
