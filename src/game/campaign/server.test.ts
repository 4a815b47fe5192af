/*
 * Runs the campaign's server code without any screen: each test enters as a player of its own,
 * sends requests through ask and checks the answers or the session's state. The expectations are
 * mostly relative to what was read before, so they do not depend on where a player starts.
 * Together the tests follow a stage up to its reward, the loot boxes, the idle income with its
 * sweeps, and the strength of the last leader.
 */
import { expect, test } from 'vitest';
import { Bag } from '../../../server/bag';
import { fight } from '../../../server/battle';
import { strongest } from '../../../server/roster';
import { bossSide } from '../../../server/sides';
import { epochs, levelOfStage } from '../../../server/world';
import { enter } from '../../../test/world';
import { sidesOf } from '../lineup/server';

test('five armies and a boss make a stage, which leaves boxes, a higher income and a reward', async () => {
  const { ask, session, names } = await enter('marshal');
  const before = (await ask('CG_BATTLE_QUERY')).GC_BATTLE_QUERY;
  // Before step 6 the fight has no foes, so asking for the leader early brings no battle.
  expect(await ask('CG_COMBAT_BEGIN', { combatType: 1 })).not.toHaveProperty('GC_COMBAT_FINISH');
  for (let step = before.nowStateID; step < 6; step++) {
    const { GC_BATTLE_HANG_FIGHT, GC_BUSINESS_ARMY_QUERY } = await ask('CG_BATTLE_HANG_FIGHT');
    expect([GC_BATTLE_HANG_FIGHT.total > 0, GC_BATTLE_HANG_FIGHT.reward.length, GC_BUSINESS_ARMY_QUERY]).toEqual([
      true,
      3,
      undefined,
    ]);
  }
  const tired = (await ask('CG_BATTLE_QUERY')).GC_BATTLE_QUERY;
  expect(tired.atkArmy.some(({ injured }, i) => injured > before.atkArmy[i].injured)).toBe(true);
  // Unseen, the battle is over at once, and nobody is told but by the new state.
  expect(Object.keys(await ask('CG_COMBAT_BEGIN', { combatType: 1, param: '1' }))).not.toContain('GC_COMBAT_FINISH');
  expect(names).toContain('GC_BATTLE_REWARD_UP');
  const after = (await ask('CG_BATTLE_QUERY')).GC_BATTLE_QUERY;
  expect([after.nowBattleID, after.nowStateID, after.lootBoxCnt > before.lootBoxCnt]).toEqual([before.nowBattleID + 1, 1, true]);

  const ingots = () => session.state(Bag).count(102);
  const held = ingots();
  const [first] = (await ask('CG_BATTLE_TONGGUAN_REWARD_QUERY')).GC_BATTLE_TONGGUAN_REWARD_QUERY.tongguan;
  // The second request for the same stage finds it claimed and gives nothing, so the ingots grow
  // by one reward only.
  for (let i = 0; i < 2; i++) await ask('CG_BATTLE_TONGGUAN_REWARD_GET', { index: first.index });
  expect(ingots()).toBe(held + first.reward[0].cnt);
});

test('boxes are opened as many as there are, and earn the next one', async () => {
  const { ask } = await enter('treasurer');
  const { lootBox, pro } = (await ask('CG_BUSINESS_ARMY_LOOTBOX_QUERY')).GC_BUSINESS_ARMY_LOOTBOX_QUERY;
  const { id, box } = lootBox[4];
  // One box more than there are is refused as a whole: nothing is opened and no answer comes.
  expect(await ask('CG_BUSINESS_ARMY_LOOTBOX_USE', { id, cnt: box.cnt + 1 })).toEqual({});
  const opened = (await ask('CG_BUSINESS_ARMY_LOOTBOX_USE', { id, cnt: box.cnt })).GC_BUSINESS_ARMY_LOOTBOX_QUERY;
  // A box earns ten points times its kind, which makes 50 for each of kind 5.
  expect([opened.lootBox[4].box.cnt, opened.pro, opened.found.length > 1]).toEqual([0, pro + 50 * box.cnt, true]);
  expect(
    opened.found.some(({ equip }) => equip.length > 0),
    'gear for the heroes, and for the forge',
  ).toBe(true);
  // The bonus box costs what tolpro asked for; points beyond that are kept.
  const bonus = (await ask('CG_BUSINESS_ARMY_LOOTBOX_GET_BOX')).GC_BUSINESS_ARMY_LOOTBOX_QUERY;
  expect(bonus.pro).toBe(opened.pro - opened.tolpro);
});

test('idle income is taken once; the first sweep of a day is free', async () => {
  const { ask, session } = await enter('idler');
  expect((await ask('CG_BATTLE_HANG_GET')).GC_BATTLE_HANG_GET.items.length).toBeGreaterThan(3);
  expect((await ask('CG_BATTLE_HANG_GET')).GC_BATTLE_HANG_GET.time).toBeLessThan(60);
  const ingots = () => session.state(Bag).count(102);
  const held = ingots();
  const needs = [];
  // Each answer already names the price of the next sweep. The three cost 0, 20 and 40, together
  // 60, while the reported prices are 20, 40 and 60.
  for (let i = 0; i < 3; i++) needs.push((await ask('CG_BATTLE_MOPUP_FIGHT')).GC_BATTLE_MOPUP_QUERY.need);
  expect([needs, ingots()]).toEqual([[20, 40, 60], held - 60]);
});

test('heroes who have grown up win the last stage, and no others', async () => {
  const { session } = await enter('veteran');
  const last = bossSide(levelOfStage(epochs.at(-1)!.needs.stage));
  // Five fixed seeds stand for chance: none may win before the six strongest heroes are raised,
  // and all must win afterwards.
  const wins = () => [1, 2, 3, 4, 5].filter(seed => fight(sidesOf(session, 1)[0], last, seed, 5).won).length;
  expect(wins()).toBe(0);
  for (const { hero } of strongest(session).slice(0, 6)) Object.assign(hero, { lv: 200, star: 15, quality: 10 });
  expect(wins()).toBe(5);
});
