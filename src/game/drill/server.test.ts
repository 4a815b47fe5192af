/*
 * Checks the rules of the drill against the real server code, by asking as a client would and
 * looking at the messages that come back. Outcomes of battles are not assumed: the tests look up
 * who was hurt or who won, and adapt what they expect. Some state is read from the session itself,
 * where no message tells it.
 */
import { expect, test } from 'vitest';
import { Bag } from '../../../server/bag';
import { done } from '../../../server/deeds';
import { Roster } from '../../../server/roster';
import { enter } from '../../../test/world';

const TYPE = 15;
const TOKEN = 140;

// A new player starts at pass 1 with everybody whole, and pass 2 is refused both for the fight and
// for the line-up.
test('wounds go from pass to pass, until the statue heals them', async () => {
  const { ask, session } = await enter('new gatekeeper');
  const { GC_DRILL_ID, GC_DRILL_HERO } = await ask('CG_DRILL_SEC');
  expect([GC_DRILL_ID.drillId, GC_DRILL_HERO.hero.every(({ hp, hpMax }) => hp === hpMax)]).toEqual([1, true]);
  expect(await ask('CG_COMBAT_BEGIN', { combatType: TYPE, param: '2' })).not.toHaveProperty('GC_COMBAT_FINISH');
  expect(await ask('CG_COMBAT_POS_QUERY', { combatType: TYPE, param: '2' })).not.toHaveProperty('GC_COMBAT_POS_QUERY');
  const fought = await ask('CG_COMBAT_BEGIN', { combatType: TYPE, param: '1' });
  const hurt = fought.GC_DRILL_HERO.hero.find(({ hp, hpMax }) => hp < hpMax)!;
  // The pass moves on only after a victory; ret tells which of the two it was.
  expect([fought.GC_COMBAT_FINISH.data.panelIDs, fought.GC_DRILL_ID.drillId]).toEqual([
    [86],
    fought.GC_COMBAT_FINISH.data.ret === 1 ? 2 : 1,
  ]);

  // The first fight may leave a hero wounded or fallen, and each needs its own service.
  const help = { operType: hurt.hp === 0 ? 1 : 2, heroIndex: hurt.index };
  expect((await ask('CG_DRILL_OPER_HP', help)).GC_ITEM_QUERY.item.id).toBe(TOKEN);
  session.state(Bag).change(session, TOKEN, 9);
  // 3 minus the type turns 1 into 2 and 2 into 1, which gives the service that does not fit. It
  // must cost nothing, so nine tokens remain.
  await ask('CG_DRILL_OPER_HP', { ...help, operType: 3 - help.operType });
  expect(session.state(Bag).count(TOKEN)).toBe(9);
  const healed = (await ask('CG_DRILL_OPER_HP', help)).GC_DRILL_HERO.hero.find(({ index }) => index === hurt.index)!;
  expect(healed.hp).toBe(healed.hpMax);
});

// This player does not start afresh: begin has put him at pass 4 with a best of 7 and some heroes
// fallen.
test('the fallen stay behind, and a blessing lasts for one fight', async () => {
  const { ask, session } = await enter('gatekeeper');
  const { GC_DRILL_HERO, GC_DRILL_ID } = await ask('CG_DRILL_SEC');
  expect(GC_DRILL_HERO.hero.length).toBeGreaterThan(0);
  const { buffType } = (await ask('CG_DRILL_OPER_BUFF')).GC_DRILL_OPER_BUFF;
  const fallen = (await ask('CG_DRILL_HERO')).GC_DRILL_HERO.hero.find(({ hp }) => hp === 0)!;
  // Six places parted by bars, 0 for an empty one. With the fallen hero alone in the line-up
  // nobody is left to fight, so no battle may begin.
  await ask('CG_COMBAT_POS_UPDATE', { combatType: TYPE, bagIndex: `${fallen.index}|0|0|0|0|0` });
  expect(
    (await ask('CG_COMBAT_BEGIN', { combatType: TYPE, param: String(GC_DRILL_ID.drillId) })).GC_COMBAT_BEGIN,
  ).toBeUndefined();
  await ask('CG_COMBAT_POS_UPDATE', { combatType: TYPE, bagIndex: '1|2|3|4|5|6' });
  const { GC_DRILL_ATTR_INFO } = await ask('CG_COMBAT_BEGIN', { combatType: TYPE, param: String(GC_DRILL_ID.drillId) });
  // The level is gone after the fight, whether it was won or lost.
  expect(GC_DRILL_ATTR_INFO.buff.find(({ type }) => type === buffType)!.lv).toBe(0);
  const won = done(session, 'drill');
  const swept = await ask('CG_DRILL_SAODANG');
  expect(done(session, 'drill')).toBeGreaterThan(won);
  // The sweep ends after pass 7, his best, so pass 8 comes next even if the fight above was won.
  expect([swept.GC_DRILL_ID.drillId, swept.GC_DRILL_SAODANG.items.length > 0]).toEqual([8, true]);
});

test('of two alike, the one who has fought is hurt', async () => {
  const { ask, session } = await enter('new twins');
  const roster = session.state(Roster);
  // The same general under a second index, so only the index can tell whose wound it is.
  const twin = roster.recruit(session, roster.get(1)!.id);
  for (const index of [1, twin.index]) {
    await ask('CG_COMBAT_POS_UPDATE', { combatType: TYPE, bagIndex: `${index}|0|0|0|0|0` });
    await ask('CG_COMBAT_BEGIN', { combatType: TYPE, param: '1' });
    const { hero } = (await ask('CG_DRILL_HERO')).GC_DRILL_HERO;
    expect(hero.filter(({ hp, hpMax }) => hp < hpMax).map(({ index }) => index)).toContain(index);
  }
});
