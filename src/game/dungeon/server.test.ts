/*
 * Plays the dungeon against the server's own code in a test world, without any screens. The first
 * test follows two heroes of a new player until both have fallen; the second follows a returning
 * player through the skipped half and a merchant's sale. Fights are repeated until something
 * happens, so no test relies on how many rounds that takes.
 */
import { expect, test } from 'vitest';
import { Bag } from '../../../server/bag';
import { enter } from '../../../test/world';

const TYPE = 6;
const WEAK = 330;
const SILVER = 101;

test('five set out; wounds and energy last, potions heal, and the next one steps forward', async () => {
  const { ask } = await enter('new rider');
  const jump = async () => (await ask('CG_JUMP_ICON', { panelID: 7 })).GC_DILAO_QUERY;
  expect((await jump()).heroList).toEqual([]);
  // Without a team the fight is refused, so no result comes.
  expect(await ask('CG_COMBAT_BEGIN', { combatType: TYPE })).not.toHaveProperty('GC_COMBAT_FINISH');
  // Zeros are empty places: heroes 1 and 2 stand in the second and fourth.
  const begun = await ask('CG_COMBAT_POS_UPDATE', { combatType: TYPE, bagIndex: '0|1|0|2|0', isQuick: 1 });
  const { heroList, id, isQuickFight } = begun.GC_DILAO_QUERY;
  expect([heroList.map(({ heroSimple }) => heroSimple.index), id, isQuickFight]).toEqual([[1, 2], 1, 1]);

  let told = await ask('CG_ITEM_USE', { id: WEAK, cnt: 1 });
  // The day starts with three of this potion. As the hero is unhurt, the one used is given back,
  // and three remain.
  expect([told.GC_DILAO_ITEM_CHANGE.cnt, told.GC_CHAT_PAOMA.item.msg]).toEqual([3, '出战武将无需用药']);
  // Reads whatever answer told holds at the time, so it follows the fights below.
  const lifeOf = (index: number) => told.GC_DILAO_QUERY.heroList.find(({ heroSimple }) => heroSimple.index === index)!;
  do told = await ask('CG_COMBAT_BEGIN', { combatType: TYPE });
  while (lifeOf(1).heroSimple.hp === lifeOf(1).heroSimple.hpMax);
  const hurt = lifeOf(1).heroSimple.hp;
  // The first wound may already have been fatal, and a potion cannot help then.
  if (hurt > 0) {
    const { hp } = (await ask('CG_ITEM_USE', { id: WEAK, cnt: 1 })).GC_DILAO_ITEM_CHANGE;
    expect(hp).toBeGreaterThan(hurt);
  }
  while (lifeOf(1).heroSimple.hp > 0) told = await ask('CG_COMBAT_BEGIN', { combatType: TYPE });
  // Hero 2 has stepped forward, and since he still stands the fight counts as held, 2, not as
  // lost.
  expect([lifeOf(1).isFight, lifeOf(2).isFight, told.GC_COMBAT_FINISH.data.ret]).toEqual([0, 1, 2]);
  // Asking for the fallen hero is answered with the one who stays in front.
  expect((await ask('CG_DILAO_UPDATE_FIGHT', { pos: 1 })).GC_DILAO_UPDATE_FIGHT.pos).toBe(2);
  while (lifeOf(2).heroSimple.hp > 0) told = await ask('CG_COMBAT_BEGIN', { combatType: TYPE });
  expect(told.GC_COMBAT_FINISH.data.ret).toBe(0);
  expect(await ask('CG_COMBAT_BEGIN', { combatType: TYPE })).not.toHaveProperty('GC_COMBAT_FINISH');
});

test('who has been here walks through half the way; a merchant is paid once', async () => {
  const { ask, session } = await enter('rider');
  const begun = await ask('CG_COMBAT_POS_UPDATE', { combatType: TYPE, bagIndex: '1|2|3|4|5' });
  // A returning player starts with a best of 8; half of that is passed at once, so he begins at 5.
  expect([begun.GC_DILAO_QUERY.id, begun.GC_DILAO_SAODANG.items.length > 0]).toEqual([5, true]);
  let { GC_DILAO_FIGHT_RESULT: fought } = await ask('CG_COMBAT_BEGIN', { combatType: TYPE });
  // From 5 on, the next merchant comes after formation 8.
  while (fought.shopItem.length === 0) fought = (await ask('CG_COMBAT_BEGIN', { combatType: TYPE })).GC_DILAO_FIGHT_RESULT;
  const [{ index, jinbi }] = fought.shopItem;
  // Formation 4 was passed over and left no goods, so one is the whole count.
  expect((await ask('CG_DILAO_SHOP_CNTS')).GC_DILAO_SHOP_CNTS.cnts).toEqual([1, 0, 0]);
  const silver = session.state(Bag).count(SILVER);
  const buy = () => ask('CG_DILAO_SHOP_BUY', { type: fought.type, index });
  expect(await buy()).toHaveProperty('GC_DILAO_SHOP_BUY');
  expect(await buy()).not.toHaveProperty('GC_DILAO_SHOP_BUY');
  // Tier 1 is paid in silver, and the second try has cost nothing.
  expect(session.state(Bag).count(SILVER)).toBe(silver - jinbi);
  expect((await ask('CG_DILAO_SHOP_QUERY', { type: fought.type })).GC_DILAO_SHOP_QUERY.list).toEqual([]);
});
