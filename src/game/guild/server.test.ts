/*
 * Plays through the guild's daily life as a client would: each test enters a world under its own
 * name, sends requests with ask and checks the answers by message name. Where an answer does not
 * tell enough, it looks into the session's Guild, Bag or Roster state. Within a test the steps
 * build on one another, since membership, deeds and items carry over from request to request.
 */
import { expect, test } from 'vitest';
import { Bag, give } from '../../../server/bag';
import { Roster } from '../../../server/roster';
import { enter } from '../../../test/world';
import { Guild } from './members/server';

test('a guild takes in who asks; who leaves it can found one of his own, and others come to him', async () => {
  const { ask, session } = await enter('new member');
  const guild = session.state(Guild);
  expect((await ask('CG_UNION_QUERY')).GC_UNION_RECOMMEND.unionMsg.length).toBeGreaterThan(3);
  await ask('CG_UNION_APPLY_JOIN', { unionUuid: 'guild-3' });
  // Moves the application back by the three seconds that a guild takes to answer, so that the next
  // query already finds him taken in.
  guild.askedAt -= 3;
  const { unionMsg, post, unionMember } = (await ask('CG_UNION_QUERY')).GC_UNION_QUERY;
  // Post 3 is a plain member. The nine members include the player, who is not in posts, hence the
  // 8 further down.
  expect([unionMsg.name, post, unionMember.length]).toEqual(['南山社', 3, 9]);

  // Only leaders and officers change anything.
  await ask('CG_UNION_CHANGE_NAME', { name: '我的' });
  await ask('CG_UNION_MEMBER_MAN', { op: 1, uuid: unionMember[5].roleBase.uuid });
  expect([guild.name, guild.posts.size]).toEqual(['南山社', 8]);

  await ask('CG_UNION_LEAVE');
  // Fails for want of ingots, and the id stays 0. With 600 given, the same request succeeds and
  // leaves 100 after the price of 500.
  await ask('CG_UNION_CREATE', { name: '新盟', bannerID: 4, notice: '来' });
  expect(guild.id).toBe(0);
  give(session, [[102, 600]]);
  const founded = (await ask('CG_UNION_CREATE', { name: '新盟', bannerID: 4, notice: '来' })).GC_UNION_QUERY;
  expect([founded.post, founded.unionMsg.bannerID, founded.hasApply, session.state(Bag).count(102)]).toEqual([1, 4, 1, 100]);
  const [{ roleBase }] = (await ask('CG_UNION_APPLY_MSG')).GC_UNION_APPLY_MSG.applyMsg;
  // Flag 1 accepts. Both records must then bear the new guild's name, also that of the member who
  // came from elsewhere.
  const { GC_UNION_AGREE_JOIN_UPDATE_MEMBER: members } = await ask('CG_UNION_AGREE_JOIN', { uuid: roleBase.uuid, flag: 1 });
  expect(members.unionMember.map(({ roleBase }) => roleBase.unionName)).toEqual(['新盟', '新盟']);
});

test('the leader appoints, hands the lead over and only then can leave; signing in counts once a day', async () => {
  const { ask, session } = await enter('someone');
  const guild = session.state(Guild);
  const uuid = 'rival-17';
  // Refused, because he leads: the id is still 1 below.
  await ask('CG_UNION_LEAVE');
  // Appointing works as a switch. Rival 17 was an officer, so this makes him a plain member with
  // post 3.
  await ask('CG_UNION_MEMBER_MAN', { op: 2, uuid });
  expect([guild.id, guild.posts.get(17)]).toEqual([1, 3]);
  const coins = session.state(Bag).count(109);
  await ask('CG_UNION_SIGN_IN');
  await ask('CG_UNION_SIGN_IN');
  expect(session.state(Bag).count(109)).toBe(coins + 100);
  // Handing over changes two posts at once: the rival gets 1 and the player falls to 2, which lets
  // him leave.
  await ask('CG_UNION_MEMBER_MAN', { op: 3, uuid });
  expect([guild.post, guild.posts.get(17)]).toEqual([2, 1]);
  const { GC_UNION_LEAVE } = await ask('CG_UNION_LEAVE');
  expect([GC_UNION_LEAVE, guild.id]).toEqual([{}, 0]);
});

test('the boss of the raid is fought so often a day, and further fights cost more and more', async () => {
  const { ask, session } = await enter('fighter');
  const fight = async () => (await ask('CG_COMBAT_BEGIN', { combatType: 14, param: '80' })).GC_UNION_ECTYPE_REWARD;
  const before = (await ask('CG_UNION_COPY_QUERY')).GC_UNION_COPY_QUERY;
  const { hurt, reward } = await fight();
  const after = (await ask('CG_UNION_COPY_QUERY')).GC_UNION_COPY_QUERY;
  expect(hurt).toBeGreaterThan(0);
  // It is for all members, and for several fights.
  expect(hurt / before.maxHp).toBeLessThan(0.3);
  expect(reward.length).toBeGreaterThan(1);
  // The boss loses just what the fight reports as hurt, and one of the four fights is used up.
  expect([before.curHp - after.curHp, after.curFightCnt, after.maxFightCnt]).toEqual([hurt, 1, 4]);

  const ingots = session.state(Bag).count(102);
  await ask('CG_UNION_COPY_BUY_CNT', { cnt: 2 });
  // A negative count must neither take fights away nor pay anything back: 4 + 2 + 1 gives 7, for
  // 120 ingots together.
  await ask('CG_UNION_COPY_BUY_CNT', { cnt: -1 });
  const { GC_UNION_COPY_BUY_CNT } = await ask('CG_UNION_COPY_BUY_CNT', { cnt: 1 });
  expect([GC_UNION_COPY_BUY_CNT.maxFightCnt, ingots - session.state(Bag).count(102)]).toEqual([7, 120]);
});

test('the guardian of the gate is as strong as who has just joined, not as the beginner that he was that morning', async () => {
  const { ask, session } = await enter('new gatekeeper');
  const roster = session.state(Roster);
  // Raised before the guild is founded, so that the guardian is measured against these heroes. One
  // fight must then take less than half of its life.
  for (const index of roster.heroes.keys()) roster.change(session, index, { lv: 100 });
  give(session, [[102, 500]]);
  await ask('CG_UNION_CREATE', { name: '新盟' });
  const life = async () => (await ask('CG_UNION_LING_DI_QUERY')).GC_UNION_LING_DI_QUERY;
  const { bossHpCur: before, bossHpMax: most } = await life();
  await ask('CG_COMBAT_BEGIN', { combatType: 28 });
  const hurt = before - (await life()).bossHpCur;
  expect(hurt / most).toBeLessThan(0.5);
  expect(hurt).toBeGreaterThan(0);
});

test('of an envelope everybody takes one share, and tasks are paid once', async () => {
  const { ask, session } = await enter('lucky');
  const [envelope] = (await ask('CG_UNION_REDBAG_QUERY')).GC_UNION_REDBAG_QUERY.redBag;
  const { id: item } = envelope.redBagItem;
  const held = session.state(Bag).count(item);
  const { redBagCnt } = (await ask('CG_UNION_REDBAG_CHECK', { id: envelope.id })).GC_UNION_REDBAG_CHECK;
  // The second try must add nothing, so the bag grows by the one share that the first answer
  // reported.
  await ask('CG_UNION_REDBAG_CHECK', { id: envelope.id });
  expect(redBagCnt.getItemCnt).toBeGreaterThan(0);
  expect(session.state(Bag).count(item)).toBe(held + redBagCnt.getItemCnt);

  await ask('CG_UNION_SIGN_IN');
  // Counted after signing in, so that the coins for the sign-in itself stay out of the sum. Task 1
  // then pays its 50 once, and task 2, whose fights are not done, pays nothing.
  const coins = session.state(Bag).count(109);
  await ask('CG_UNION_DAILY_TASK_GET_REWARD', { id: 1 });
  await ask('CG_UNION_DAILY_TASK_GET_REWARD', { id: 1 });
  await ask('CG_UNION_DAILY_TASK_GET_REWARD', { id: 2 });
  expect(session.state(Bag).count(109)).toBe(coins + 50);
});
