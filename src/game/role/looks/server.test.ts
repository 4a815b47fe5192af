/*
 * Plays requests through the real answers of the server and checks both the reply and the state
 * left in the session. Each test enters under a name of its own, and ask yields the pushed
 * messages keyed by their names.
 */
import { expect, test } from 'vitest';
import { countOf, pay } from '../../../../server/bag';
import { ownRole, Player } from '../../../../server/player';
import { ownPower } from '../../../../server/roster';
import { rival } from '../../../../server/world';
import { enter } from '../../../../test/world';
import { isRed } from '../../roleSystem/server';

test('the first new name is free, the next one takes a card or ingots, and nobody has that of another', async () => {
  const { ask, session } = await enter('renamed');
  const ingots = countOf(session, 102);
  // A refusal carries no ret, which is read here as 0.
  const rename = async (roleName: string) => (await ask('CG_ROLE_CHANGE_NAME', { roleName })).GC_ROLE_CHANGE_NAME.ret;
  expect(await rename(rival(3).name)).toBe(0);
  expect([await rename('子龙'), countOf(session, 102)]).toEqual([1, ingots]);
  const cards = countOf(session, 133);
  expect([await rename('云长'), countOf(session, 133), countOf(session, 102)]).toEqual([1, cards - 1, ingots]);
  // Gives away the cards that are left, so that the next change has to be paid with ingots.
  pay(session, [[133, cards - 1]]);
  expect([await rename('孔明'), countOf(session, 102)]).toEqual([1, ingots - 200]);
  expect(ownRole(session)).toMatchObject({ name: '孔明', sex: 1 });
});

test('a new player looks like whom he says he is', async () => {
  // Naming a sex marks the first naming, which also sets head and body: 810001 as a number for the
  // head, as a string for the body.
  const { ask, session } = await enter('new lady');
  const { GC_ROLE_BODY_SET } = await ask('CG_ROLE_CHANGE_NAME', { roleName: '木兰', sex: 2 });
  const { body, head } = ownRole(session);
  expect([GC_ROLE_BODY_SET.bodyID, head, body]).toEqual([810001, 810001, '810001']);
});

test('a title makes heroes stronger while it is worn, and only one that is earned can be', async () => {
  const { ask, session } = await enter('titled');
  const plain = ownPower(session);
  const use = async (id: number) => {
    await ask('CG_CHENGHAO_USE', { id });
    return ownRole(session).chenghao;
  };
  // Title 3 needs level 110 and is refused, so nothing is worn. Title 2 needs level 70 and puts on
  // icon 91002.
  expect([await use(3), await use(2)]).toEqual([0, 91002]);
  expect(ownPower(session)).toBeGreaterThan(plain);
  // Using the worn title again takes it off, and its bonus goes with it.
  expect([await use(2), ownPower(session)]).toEqual([0, plain]);
});

test('he looks like whom he knows', async () => {
  const { ask, session } = await enter('new face');
  await ask('CG_ROLE_BODY_SET', { bodyID: 405010 });
  expect(ownRole(session).body).toBe('100002');
  await ask('CG_ROLE_BODY_SET', { bodyID: 402022 });
  expect(ownRole(session).body).toBe('402022');
});

test('what he has earned since he last looked has a red dot', async () => {
  const { ask, session } = await enter('new noble');
  const dots = async (type: number) => (await ask('CG_ROLE_HEAD_QUERY', { type })).GC_ROLE_HEAD_QUERY.isDot;
  expect(isRed(session, 401)).toBe(false);
  // Level 30 earns the first title and a further frame but no new clothes, hence dots on the last
  // two tabs.
  session.state(Player).set(session, { LEVEL: 30 });
  expect([isRed(session, 401), await dots(6)]).toEqual([true, [0, 0, 1, 1]]);
  await ask('CG_CHENGHAO_QUERY');
  // A query marks its tab as seen before it answers, so the frames have lost their dot in this
  // very reply.
  expect([await dots(4), isRed(session, 401)]).toEqual([[0, 0, 0, 0], false]);
});
