/*
 * Checks the server's side of line-ups by asking it as a client would. Each test enters with a
 * player of its own, while the loaded game is shared. The first follows a saved line-up as heroes
 * leave, the second puts in a feature to run whole fights, and the last looks at the ranking.
 */
import { expect, test } from 'vitest';
import type { Feature } from '../../../server';
import { loadGame } from '../../../server/game';
import { near, ownPlace, ranking } from '../../../server/ranking';
import { ownPower, Roster, strongest } from '../../../server/roster';
import { monsterSide, rivalSide } from '../../../server/sides';
import { enter } from '../../../test/world';
import { hasRoom, teamsOf } from './server';

const PRACTICE = 7;
const SERIES = 11;
const game = loadGame();

test('until a line-up is saved the strongest fight; nobody stands in two places, and who has left is missed', async () => {
  const { session, ask } = await enter('drill', game);
  const best = strongest(session).map(({ hero }) => hero.index);
  expect(teamsOf(session, PRACTICE)[0].toSorted()).toEqual(best.slice(0, 6).toSorted());
  // Type 11 has three teams, filled six at a time from the strongest. Both sides are sorted
  // because a drawn-up team is ordered by troop type, not strength.
  expect(teamsOf(session, SERIES).flat().toSorted()).toEqual(best.slice(0, 18).toSorted());

  // The second 12 is a duplicate and 9999 is not owned, so both become 0 while the others keep
  // their places.
  await ask('CG_COMBAT_POS_UPDATE', { combatType: PRACTICE, bagIndex: '12|0|35|0|12|9999' });
  expect(teamsOf(session, PRACTICE)).toEqual([[12, 0, 35, 0, 0, 0]]);
  expect([hasRoom(session, PRACTICE), hasRoom(session, SERIES)]).toEqual([true, false]);
  session.state(Roster).dismiss(session, 35);
  const { GC_COMBAT_POS_QUERY } = await ask('CG_COMBAT_POS_QUERY', { combatType: PRACTICE });
  expect(GC_COMBAT_POS_QUERY.data.list[0].netList.map(({ pos, bagIndex }) => [pos, bagIndex])).toEqual([[1, 12]]);
  // With 35 and 12 both gone the saved team holds nobody, so the strongest step in again.
  session.state(Roster).dismiss(session, 12);
  expect(teamsOf(session, PRACTICE)[0]).toHaveLength(6);
});

test('a feature tells whom to fight and what comes of it; the bouts of a series are shown one by one', async () => {
  const { session, ask } = await enter('fighter', game);
  const wins: boolean[][] = [];
  const fights: Feature['fights'] = {
    [PRACTICE]: { foes: (_, param) => (param ? [monsterSide(Number(param))] : []), ended: () => ({ panelIDs: [6] }) },
    [SERIES]: {
      // Three foes make three bouts.
      foes: () => near(session, 3).map(rivalSide),
      ended(_, bouts) {
        wins.push(bouts.map(({ won }) => won));
        return {};
      },
    },
  };
  // Before those of the features that have them.
  (session.features as Feature[]).unshift({ fights });

  const { GC_COMBAT_POS_DEFEND_QUERY } = await ask('CG_COMBAT_POS_QUERY', { combatType: PRACTICE, param: '10' });
  expect(GC_COMBAT_POS_DEFEND_QUERY.targetInfo).toHaveLength(1);
  // Without a param the feature names no foes, so the player gets a notice and no fight.
  expect(Object.keys(await ask('CG_COMBAT_BEGIN', { combatType: PRACTICE }))).toEqual(['GC_CHAT_PAOMA']);
  await ask('CG_COMBAT_SPEED', { speed: 500 });
  const begun = await ask('CG_COMBAT_BEGIN', { combatType: PRACTICE, param: '10' });
  expect([begun.GC_COMBAT_FRAME.isEnd, begun.GC_COMBAT_FINISH.data]).toMatchObject([
    1,
    { ret: 1, type: PRACTICE, panelIDs: [6] },
  ]);
  await ask('CG_COMBAT_SET_QUICK', { combatType: PRACTICE, isQuick: 1 });
  const skipped = await ask('CG_COMBAT_BEGIN', { combatType: PRACTICE, param: '10' });
  expect(Object.keys(skipped)).toEqual(['GC_COMBAT_FINISH']);

  // A series answers nothing at its start; its bouts are fetched afterwards by number.
  expect(await ask('CG_COMBAT_BEGIN', { combatType: SERIES })).toEqual({});
  const shown = [];
  // The second bout is asked for in the longer form of a record. There is no fourth, hence the
  // undefined at the end.
  for (const param of ['1', 'record|2|1', '3', '4']) shown.push(await ask('CG_COMBAT_REPEAT', { type: SERIES, param }));
  expect(shown.map(told => told.GC_COMBAT_FINISH && told.GC_COMBAT_FINISH.data.ret === 1)).toEqual([...wins[0], undefined]);
});

test('the player has his place among the others', async () => {
  const { session } = await enter('climber', game);
  const power = ownPower(session);
  const own = ownPlace(ranking(session, rival => rival.power, power));
  const [strongest] = near(session);
  expect([own.rank > 1, own.role.zhandouli]).toEqual([true, power]);
  expect(strongest.power).toBeGreaterThan(power);
  // Everybody has 5 here; on a tie the player comes first, and his own entry has no rival.
  expect(ranking(session, () => 5, 5)[0].rival).toBeNull();
});
