/*
 * Answers the guild requests of a session: finding, joining, founding, running and leaving a
 * guild. What the player's guild is lies in the session's Guild state; handlers check his post
 * there, change it and push the result. The other members come from the world's rivals and are
 * played by a tick each second, which lets them act, talk and apply. Logging in first makes up for
 * the time away and then starts that tick. An application is granted later, by the first tick or
 * query after the waiting time.
 */
import type { Answers, Feature, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, give } from '../../../server/bag';
import { HOUR, leftToday, now } from '../../../server/clock';
import { did, done } from '../../../server/deeds';
import { awayFor } from '../../../server/others';
import { ownRole } from '../../../server/player';
import { oneOf } from '../../../server/random';
import type { Partly } from '../../../server/session';
import { guilds, PLAYERS, type Rival, rival, rivalOf, roleOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import type { ServerFields } from '../../generated/net/fields';
import { speak, speakAs } from '../chat/server';
import { writeBack } from '../mail/server';
import { earn, fellows, Guild, guildDots, note, pastimes, present } from './members/server';

const { ITEM_ZUANSHI, ITEM_UNION_COIN } = ItemDefine;
const SECOND = 1000;

/**
 * A smaller number is a higher post, and the check for expelling compares them that way.
 */
const LEADER = 1;
const OFFICER = 2;
const MEMBER = 3;
/** The player's own, if he has founded one: it comes after those of the world. */
const FOUNDED = guilds.length + 1;
const MOST_APPLICANTS = 6;
const MOST_MAILS = 5;
const MOST_LETTERS = 3;
const PRICE = 500;
const SIGN_IN = { coins: 100, exp: 50 };
/** Seconds until a guild answers who wants to come in, and between the deeds, words and applications of the others. */
const ANSWER = 3;
const DEEDS = 20;
const WORDS = 50;
const APPLICATIONS = 75;
/** While he is away they do something less often. */
const AWAY = 600;
const MOST_MISSED = 20;

// Enters one more thing that live may pick. The guild gains the same 50 experience as from the
// player's own sign-in, but no coins are given and no deed is counted for him.
pastimes.push((session, { name }) => {
  earn(session, SIGN_IN.exp);
  note(session, '{1} {2}操练了联盟护卫，联盟经验+{3}', name, SIGN_IN.exp);
});

/**
 * One member who is present does one thing, both drawn by chance. With nobody present nothing
 * happens.
 */
function live(session: Session): void {
  const fellow = oneOf(present(session));
  if (fellow) oneOf(pastimes)(session, fellow);
}

type Dots = ServerFields['GC_CLOSE_PAGE'];

const dotNames = [
  ...(['unionWarDot', 'ectypeDot', 'taskDot', 'lingDiDot', 'redBagDot'] as const),
  ...(['buildDot', 'buildingDot', 'helpDot', 'groupBuyDot'] as const),
];
/**
 * A name without a check in guildDots counts as 0, so the message has a value for each of the
 * names above.
 */
const dotsOf = (session: Session) =>
  Object.fromEntries(dotNames.map(name => [name, Number(guildDots[name]?.(session) ?? false)])) as unknown as Dots;

/**
 * Zero means that he can sign in now, otherwise it is the time left until the day ends.
 */
const signInOpens = (session: Session) => (done(session, 'guildSignIn', 'today') > 0 ? leftToday() : 0);

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID202](session) {
    const { id, leads, applicants } = session.state(Guild);
    // An open sign-in concerns any member, waiting applicants only somebody who leads.
    const waits = signInOpens(session) === 0 || (leads && applicants.length > 0);
    // The guild battle has no way in from the grounds, where the menu leads.
    const { unionWarDot: _, ...shown } = dotsOf(session);
    // The id is checked as well, because the sign-in also counts as open for a player without a
    // guild.
    return id > 0 && (waits || Object.values(shown).some(Boolean));
  },
};

export const deeds: Feature['deeds'] = { guild: ['加入一个联盟', 24], guildSignIn: ['联盟签到{1}次', 24, 1] };
export const helps: Feature['helps'] = {
  31: () => [
    '每日签到可得联盟币，并为联盟增添经验。',
    '联盟升级后可容纳更多成员。',
    '会长可任命官员、转让会长；官员可审批申请、请出成员。',
    '会长离线超过72小时，成员可花费元宝弹劾。',
  ],
};
export const path: Feature['path'] = [[15, 'guild', 1, '加入一个联盟']];

/**
 * The guild's name and id are spread over what roleOf gives, so that somebody who changed over is
 * shown under the player's guild.
 */
const recordOf = (session: Session, fellow: Rival) => {
  const { id, name: unionName } = session.state(Guild);
  return { ...roleOf(fellow), unionName, unionUuid: `guild-${id}` };
};

/** All members, the player first. */
export const memberRecords = (session: Session): Partly<ServerFields['GC_UNION_QUERY']['unionMember']> => [
  { roleBase: { ...ownRole(session), svrName: '' }, post: session.state(Guild).post },
  ...fellows(session).map(fellow => ({
    roleBase: recordOf(session, fellow),
    post: session.state(Guild).posts.get(fellow.number),
    lastLogoutTime: awayFor(fellow),
  })),
];

/**
 * A query can itself complete an application, so the state is read only after isTakenIn: id and
 * post may just have changed. Without a guild the answer is a list of recommendations instead.
 */
function tell(session: Session): void {
  isTakenIn(session);
  const { id, post, applicants, record: unionMsg } = session.state(Guild);
  if (!id) {
    recommend(session);
    return;
  }
  session.push('GC_UNION_QUERY', {
    post,
    unionMsg,
    unionMember: memberRecords(session),
    signIn: signInOpens(session),
    hasApply: Number(applicants.length > 0),
    ...dotsOf(session),
  });
}

const tellMembers = (session: Session) =>
  session.push('GC_UNION_AGREE_JOIN_UPDATE_MEMBER', { unionMember: memberRecords(session) });
const tellRecord = (session: Session) => session.push('GC_UNION_CHANGE_MSG', { unionMsg: session.state(Guild).record });

const RECOMMENDED = 1;
const FOUND = 2;
const ASK_AGAIN = 3;
const RECOMMENDATIONS = 6;

const offers = (ids: readonly number[]) =>
  ids.map(id => {
    // Joins a throwaway guild just to read its record. The player's own state is not touched.
    const guild = new Guild();
    guild.join(id);
    return guild.record;
  });

/** Others each time. */
function recommend(session: Session, type = RECOMMENDED): void {
  // The start moves on by one every two seconds. From there it goes in steps of three and wraps
  // round: with 20 guilds and first at 18, the ids begin 19, 2, 5. The 1 is added after the
  // remainder because ids start at 1.
  const first = Math.floor(now() / 2) % guilds.length;
  const ids = Array.from({ length: RECOMMENDATIONS }, (_, i) => 1 + ((first + i * 3) % guilds.length));
  session.push('GC_UNION_RECOMMEND', { type, unionMsg: offers(ids) });
}

const applicants = (session: Session) => session.state(Guild).applicants.map(number => ({ roleBase: roleOf(rival(number)) }));

const tellApplicants = (session: Session) => session.push('GC_UNION_AGREE_JOIN_UPDATE_APPLY', { applyMsg: applicants(session) });

/** Somebody of another guild would like to change over. */
function apply(session: Session): void {
  const guild = session.state(Guild);
  const number = 1 + Math.floor(Math.random() * PLAYERS);
  // Does nothing unless he leads and fewer than six are waiting.
  if (!guild.leads || guild.applicants.length >= MOST_APPLICANTS) return;
  // Members and those already waiting are passed over without another draw, so a call may well add
  // nobody.
  if (guild.posts.has(number) || guild.applicants.includes(number)) return;
  guild.applicants.push(number);
  session.push('GC_UNION_APPLY_JOIN', {});
}

/** Whether the guild that he has asked has just taken him in. */
function isTakenIn(session: Session): boolean {
  const guild = session.state(Guild);
  // Asked is falsy while no application is open. Who asks at second 100 is let in from second 103
  // on.
  if (!guild.asked || now() < guild.askedAt + ANSWER) return false;
  guild.join(guild.asked);
  // Comes after join, so that the entry is made for the guild that he has entered.
  note(session, '{1} {2}加入了联盟', ownRole(session).name);
  did(session, 'guild');
  return true;
}

function leave(session: Session): void {
  // Overwrites the fields of the same state object, so whoever holds a reference to it sees the
  // change. The sign-in is kept among the deeds and not here: leaving does not allow a second one
  // today.
  Object.assign(session.state(Guild), new Guild());
  session.push('GC_UNION_LEAVE', {});
}

function tick(session: Session): void {
  const guild = session.state(Guild);
  // Kept current while he is online, so that the next login counts his absence from the last tick.
  const time = (guild.seen = now());
  // Here he is let in without having sent a request, so the client is told by a push of its own
  // type.
  if (isTakenIn(session)) recommend(session, ASK_AGAIN);
  if (!guild.id) return;
  // The clock itself sets the rhythm, without counters: a deed at multiples of 20 seconds, an
  // application at 75, words at 50. At multiples of 300 all three fall together.
  if (time % DEEDS === 0) live(session);
  if (time % APPLICATIONS === 0) apply(session);
  const speaker = oneOf(present(session));
  if (time % WORDS === 0 && speaker) speakAs(session, speaker);
}

const EXPEL = 1;
const APPOINT = 2;
const HAND_OVER = 3;
const RECRUITING = 5;
const RECRUITMENT = 4;

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const guild = session.state(Guild);
    // Catches up on what the members did while he was away, up to a limit.
    guild.seen = Math.max(guild.seen, now() - MOST_MISSED * AWAY);
    // Every full 600 seconds away bring one deed: 1500 seconds make two. After a long absence the
    // limit above leaves 20. Without a guild the loop does not run.
    for (; guild.id && guild.seen + AWAY <= now(); guild.seen += AWAY) live(session);
    // Started only after the catching up, since the tick sets seen to the present and would wipe
    // out the absence.
    session.every(SECOND, () => tick(session));
    session.watch(
      () => dotsOf(session),
      dots => session.push('GC_CLOSE_PAGE', dots),
    );
  },

  CG_UNION_QUERY: tell,
  CG_CLOSE_PAGE: session => session.push('GC_CLOSE_PAGE', dotsOf(session)),

  CG_UNION_FIND(session, { name }) {
    // An empty or blank name finds all guilds, because every string includes the empty one.
    const ids = guilds.filter(guild => guild.name.includes(name.trim())).map(({ id }) => id);
    session.push('GC_UNION_RECOMMEND', { type: FOUND, unionMsg: offers(ids) });
  },

  CG_UNION_CREATE(session, { name, bannerID, notice }) {
    const guild = session.state(Guild);
    // The charge stands last, so that ingots are taken only when he has no guild and the name is
    // not blank.
    if (guild.id || !name.trim() || !charge(session, [[ITEM_ZUANSHI, PRICE]])) return;
    // The fresh Guild goes in first and clears what was left of an earlier guild or application,
    // then the founder's values go on top.
    Object.assign(guild, new Guild(), { id: FOUNDED, post: LEADER, name: name.trim(), banner: bannerID, notice });
    note(session, '{1} {2}创建了联盟', ownRole(session).name);
    did(session, 'guild');
    // Gives up to three applicants, fewer if a draw repeats a number.
    for (let i = 0; i < 3; i++) apply(session);
    tell(session);
  },

  CG_UNION_APPLY_JOIN(session, { unionUuid }) {
    const guild = session.state(Guild);
    // A text such as guild-3 becomes 3 and is looked up at index 2. Anything that is no number
    // becomes NaN, finds no guild and is ignored, as is the id of a founded guild.
    const asked = Number(unionUuid.replace('guild-', ''));
    if (!guild.id && guilds[asked - 1]) {
      guild.asked = asked;
      guild.askedAt = now();
    }
  },

  CG_UNION_APPLY_MSG: session => session.push('GC_UNION_APPLY_MSG', { applyMsg: applicants(session) }),

  CG_UNION_AGREE_JOIN(session, { uuid, flag }) {
    const guild = session.state(Guild);
    const { number, name } = rivalOf(uuid) ?? {};
    // Only a number on the waiting list can be let in or turned away; an unknown uuid ends here
    // too.
    if (!guild.leads || !number || !guild.applicants.includes(number)) return;
    // The player is not in posts, hence the 1.
    const isFull = guild.posts.size + 1 >= guild.most;
    // Refused or let in, the applicant leaves the list. If he is accepted but the guild is full,
    // he stays on it and can be let in later.
    if (!flag || !isFull) guild.applicants = guild.applicants.filter(each => each !== number);
    if (flag && !isFull) {
      guild.posts.set(number, MEMBER);
      note(session, '{1} {2}加入了联盟', name!);
      tellMembers(session);
    }
    if (flag && isFull) announce(session, '联盟成员已满');
    tellApplicants(session);
  },

  CG_UNION_ONE_KEY_DISAGREE(session) {
    const guild = session.state(Guild);
    if (guild.leads) guild.applicants = [];
    // Sent also to somebody who may not clear the list, and it then shows the list unchanged.
    tellApplicants(session);
  },

  CG_UNION_CHANGE_NAME(session, { name }) {
    const guild = session.state(Guild);
    if (guild.leads && name.trim()) guild.name = name.trim();
    // After a refusal too, so that the client shows the name that really holds.
    tellRecord(session);
  },

  CG_UNION_CHANGE_MSG(session, { notice, bannerID }) {
    const guild = session.state(Guild);
    if (guild.leads) {
      guild.notice = notice;
      guild.banner = bannerID;
    }
    tellRecord(session);
  },

  CG_UNION_MEMBER_MAN(session, { op, uuid }) {
    const guild = session.state(Guild);
    const { number = 0, name = '' } = rivalOf(uuid) ?? {};
    const post = guild.posts.get(number);
    // Strangers have no post here, nor has the player himself, so these orders reach only his
    // fellow members.
    if (!post) return;
    // Needs a strictly higher post: an officer with 2 can expel a member with 3, but no other
    // officer.
    if (op === EXPEL && guild.post < post) {
      guild.posts.delete(number);
      note(session, '{1} {2}被请出了联盟', name);
    } else if (op === APPOINT && guild.post === LEADER) {
      // A switch: an officer becomes a member, a member an officer.
      guild.posts.set(number, post === OFFICER ? MEMBER : OFFICER);
      note(session, post === OFFICER ? '{1} {2}被罢免了官职' : '{1} {2}被任命为官员', name);
    } else if (op === HAND_OVER && guild.post === LEADER) {
      // Both posts change together, so that the guild keeps exactly one leader.
      guild.posts.set(number, LEADER);
      guild.post = OFFICER;
      note(session, '{1} {2}成为新的会长', name);
    }
    tellMembers(session);
  },

  CG_UNION_IMPEACH(session) {
    const guild = session.state(Guild);
    // Finds nobody if the player leads, as he is not among his fellows, and the request then has
    // no effect.
    const leader = fellows(session).find(({ number }) => guild.posts.get(number) === LEADER);
    // Exactly 72 hours are not yet enough. The price is charged last, when nothing else stands in
    // the way.
    if (!leader || awayFor(leader) <= 72 * HOUR || !charge(session, [[ITEM_ZUANSHI, PRICE]])) return;
    // The old leader stays in the guild as a plain member while the player takes his post.
    guild.posts.set(leader.number, MEMBER);
    guild.post = LEADER;
    note(session, '{1} {2}成为新的会长', ownRole(session).name);
    tell(session);
  },

  // A leader cannot simply go: he hands over first, or dismisses the guild, which ends in the same
  // reset.
  CG_UNION_LEAVE(session) {
    if (session.state(Guild).post !== LEADER) leave(session);
  },

  CG_UNION_DISMISS(session) {
    if (session.state(Guild).post === LEADER) leave(session);
  },

  CG_UNION_SIGN_IN(session) {
    const guild = session.state(Guild);
    if (!guild.id || signInOpens(session) > 0) return;
    // Recorded before the reward. This deed is what makes signInOpens turn away a second request
    // on the same day.
    did(session, 'guildSignIn');
    give(session, [[ITEM_UNION_COIN, SIGN_IN.coins]]);
    earn(session, SIGN_IN.exp);
    note(session, '{1} {2}签到，联盟经验+{3}', ownRole(session).name, SIGN_IN.exp);
    const item = itemRecord(ITEM_UNION_COIN, SIGN_IN.coins);
    // The record is read after earn, so that it can show the experience just gained.
    session.push('GC_UNION_SIGN_IN', { unionMsg: guild.record, nextTime: leftToday(), item });
  },

  CG_UNION_GET_LOG: session => session.push('GC_UNION_GET_LOG', { logMsg: session.state(Guild).log.map(logMsg => ({ logMsg })) }),

  /** Some write back. */
  CG_UNION_MAIL(session, { content }) {
    // Five mails a day go out; the sixth is refused like one from somebody who does not lead. The
    // flag is 1 for a refusal and 0 for success.
    const isRefused = !session.state(Guild).leads || done(session, 'guildMail', 'today') >= MOST_MAILS;
    if (!isRefused) {
      did(session, 'guildMail');
      // Up to three of those present answer. If nobody is there, the mail still counts as sent.
      for (const { number } of present(session).slice(0, MOST_LETTERS)) writeBack(session, number, content);
    }
    session.push('GC_UNION_MAIL', { flag: Number(isRefused) });
  },

  CG_UNION_RECRUIT(session, { content }) {
    const { leads, id, name } = session.state(Guild);
    if (!leads) return;
    // The keys 1 and 2 fill the places in desc, and unionUuid has the form that
    // CG_UNION_APPLY_JOIN reads.
    speak(session, RECRUITING, { desc: '{1}：{2}', 1: name, 2: content, unionUuid: `guild-${id}` }, RECRUITMENT);
    // Each call for recruits may bring one applicant at once, under the usual limits.
    apply(session);
  },
};
