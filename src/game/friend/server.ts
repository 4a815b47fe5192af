/*
 * Runs the player's friendships on the server: whom he has, who asks for him, whom he asks and
 * whom he may duel. The lists live in one Friends state per session, reached through
 * session.state, and the message handlers at the bottom change it and push the result to the
 * client. Somebody the player asks does not become a friend at once. He waits in the asked map
 * until the timer started at login finds him due and hands him to befriend. Other modules use
 * strangers and the Friends state too.
 */
import type { Answers, Feature, Session } from '../../../server';
import { announce } from '../../../server/announce';
import type { Fight } from '../../../server/battle';
import { now } from '../../../server/clock';
import { did } from '../../../server/deeds';
import { awayFor } from '../../../server/others';
import { near, rivals } from '../../../server/ranking';
import { rivalSide } from '../../../server/sides';
import { type Rival, rivalOf, roleOf } from '../../../server/world';
import english from '../../../server/world/names/lang.en.json' with { type: 'json' };
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { PanelDefine } from '../../ui/PanelDefine';
import { bossOf, bossRound } from './boss/server';

const { ROLE_SYSTEM_ID104 } = RoleSystemId;
/**
 * Milliseconds for session.every, whereas now() and PATIENCE count in seconds.
 */
const SECOND = 1000;
const MOST_FRIENDS = 30;
/** Seconds after which the others answer. */
const PATIENCE = 6;

/** With whom the player is friends, and who would like to be: players by their uuids. */
export class Friends {
  static readonly kept = 'friends';
  friends: string[] = [];
  requests: string[] = [];
  /** Whom he has asked, and when. */
  asked = new Map<string, number>();
  /** Whom he was shown last as possible friends. */
  recommended: string[] = [];

  /**
   * The sixteen rivals near the player are split by position, so nobody is both friend and
   * request: 0 to 2 ask for him, 4 to 12 are the nine friends of a player who isn't new. A new one
   * starts with requests only.
   */
  begin(session: Session): void {
    const all = near(session, 16).map(({ uuid }) => uuid);
    this.requests = all.slice(0, 3);
    if (!session.isNew) this.friends = all.slice(4, 13);
  }

  has(uuid: string): boolean {
    return this.friends.includes(uuid);
  }
}

/**
 * The entry the client shows for a rival. Zero seconds away counts as online, and a boss is
 * reported only for somebody who is already a friend.
 */
function friendOf(session: Session, rival: Rival) {
  return {
    roleBase: roleOf(rival),
    online: Number(awayFor(rival) === 0),
    logoutSecond: awayFor(rival),
    isHaveBoss: Number(session.state(Friends).has(rival.uuid) && bossOf(session, rival.uuid) !== null),
    request: Number(session.state(Friends).asked.has(rival.uuid)),
  };
}

const listOf = (session: Session, uuids: readonly string[]) =>
  uuids.flatMap(uuid => {
    // A uuid that no rival has is left out, so the result can be shorter than the list passed in.
    const rival = rivalOf(uuid);
    return rival ? friendOf(session, rival) : [];
  });

/**
 * Ends whatever was pending between the two, then makes the friendship if it still can. The
 * pending entries go first, even when nothing is added; otherwise the timer would come back to the
 * same uuid each second.
 */
function befriend(session: Session, uuid: string): void {
  const state = session.state(Friends);
  state.asked.delete(uuid);
  state.requests = state.requests.filter(each => each !== uuid);
  session.push('GC_FRIEND_REQUEST_DEL', { uuid });
  // The limit is tested here again because the timer calls this without hasRoom. With 29 friends
  // and two players asked, the first becomes the thirtieth and the second is dropped.
  if (state.has(uuid) || !rivalOf(uuid) || state.friends.length >= MOST_FRIENDS) return;
  state.friends.push(uuid);
  session.push('GC_FRIEND_ADD', { friend: listOf(session, [uuid])[0] });
}

/** Whether he can have one more. If not, he is told so. */
function hasRoom(session: Session): boolean {
  const isFull = session.state(Friends).friends.length >= MOST_FRIENDS;
  if (isFull) announce(session, '好友已满');
  return !isFull;
}

/**
 * Only uuids that really are among the requests count. It stops at the first one without room, so
 * the player is told once, and the remaining requests stay.
 */
function agree(session: Session, uuids: readonly string[]): void {
  const { requests } = session.state(Friends);
  for (const uuid of uuids.filter(uuid => requests.includes(uuid)))
    if (hasRoom(session)) befriend(session, uuid);
    else return;
}

function refuse(session: Session, uuid: string): void {
  const state = session.state(Friends);
  // Filtering makes a new array instead of changing the old one, so a caller looping over the old
  // requests skips nobody.
  state.requests = state.requests.filter(each => each !== uuid);
  session.push('GC_FRIEND_REQUEST_DEL', { uuid });
}

/**
 * Does nothing for an unknown player, a friend or somebody already asked; asking twice therefore
 * doesn't restart the wait.
 */
function ask(session: Session, uuid: string): void {
  const state = session.state(Friends);
  const rival = rivalOf(uuid);
  if (!rival || state.has(uuid) || state.asked.has(uuid)) return;
  state.asked.set(uuid, now());
  session.push('GC_FRIEND_UPDATE', { friend: friendOf(session, rival) });
}

/** Also as English players read it. */
const namesOf = ({ name }: Rival): string[] => [name, (english as Record<string, string>)[name] ?? ''];

/**
 * Those near the player who are neither friends nor requests. Players he has asked but who haven't
 * answered yet are still among them.
 */
export const strangers = (session: Session) => {
  const { friends, requests } = session.state(Friends);
  return near(session, 60).filter(({ uuid }) => !friends.includes(uuid) && !requests.includes(uuid));
};
/** Others every five seconds. */
const recommend = (session: Session) => {
  const all = strangers(session);
  // The window moves on by eight places at each step and wraps round. With 58 strangers at second
  // 100 it is 20 * 8 = 160, and 160 % 50 = 10, so places 10 to 17 are shown. The lower bound of 1
  // keeps the remainder valid when there are eight or fewer.
  const first = (Math.floor(now() / 5) * 8) % Math.max(all.length - 8, 1);
  return all.slice(first, first + 8);
};

const duel: Fight = {
  // The fight's parameter is the opponent's uuid; an unknown one gives no foes.
  foes(_session, param) {
    const rival = rivalOf(param);
    return rival ? [rivalSide(rival)] : [];
  },
  ended(session) {
    did(session, 'duel');
    return { panelIDs: [PanelDefine.PANEL_ID_8043] };
  },
};

export const fights: Feature['fights'] = { 7: duel };

/**
 * Lit as long as a request waits for an answer.
 */
export const dots: Feature['dots'] = { [ROLE_SYSTEM_ID104]: session => session.state(Friends).requests.length > 0 };

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.push('GC_FRIEND_LIST', { friends: listOf(session, session.state(Friends).friends) });
    session.every(SECOND, () => {
      // Somebody asked at second 100 is due from 106 on. befriend deletes from this map during the
      // loop, which a Map allows.
      for (const [uuid, time] of session.state(Friends).asked) if (now() - time >= PATIENCE) befriend(session, uuid);
    });
    // Whether a friend has a boss depends on the round, so the friends' entries are sent again one
    // by one.
    session.watch(bossRound, () => {
      for (const friend of listOf(session, session.state(Friends).friends)) session.push('GC_FRIEND_UPDATE', { friend });
    });
  },

  CG_FRIEND_LIST: session => session.push('GC_FRIEND_LIST', { friends: listOf(session, session.state(Friends).friends) }),
  CG_FRIEND_REQUEST_LIST: session =>
    session.push('GC_FRIEND_REQUEST_LIST', { friends: listOf(session, session.state(Friends).requests) }),
  CG_FRIEND_RECOMMEND_REFRESH(session) {
    const all = recommend(session);
    // Remembered because recommend gives others a few seconds later, and asking all must reach
    // those the player was shown.
    session.state(Friends).recommended = all.map(({ uuid }) => uuid);
    session.push('GC_FRIEND_RECOMMEND_LIST', { recommendList: all.map(rival => friendOf(session, rival)) });
  },

  CG_FRIEND_FIND(session, { name }) {
    const wanted = name.trim().toLowerCase();
    // Matches the whole identity or any part of a name in either language, and sends thirty at
    // most.
    const found = rivals().filter(
      rival => roleOf(rival).identity === wanted || namesOf(rival).some(known => known.toLowerCase().includes(wanted)),
    );
    session.push('GC_FRIEND_FIND', { friendList: found.slice(0, MOST_FRIENDS).map(rival => friendOf(session, rival)) });
  },

  CG_FRIEND_ADD(session, { uuid }) {
    if (!hasRoom(session)) return;
    ask(session, uuid);
    // Shown only if the request is really pending, which also covers one sent earlier; an unknown
    // player or a friend gets no such message.
    if (session.state(Friends).asked.has(uuid)) announce(session, '好友申请已发送');
  },
  CG_FRIEND_REQUEST_ALL(session) {
    if (!hasRoom(session)) return;
    // Room is checked once before the loop, so more may be asked than fit; befriend enforces the
    // limit when they answer.
    for (const uuid of session.state(Friends).recommended) ask(session, uuid);
  },
  CG_FRIEND_AGREE: (session, { uuid }) => agree(session, [uuid]),
  // befriend replaces state.requests while agree runs, but agree loops over its own filtered copy.
  CG_FRIEND_AGREE_ALL: session => agree(session, session.state(Friends).requests),
  CG_FRIEND_REFUSE: (session, { uuid }) => refuse(session, uuid),
  CG_FRIEND_REFUSE_ALL(session) {
    for (const uuid of session.state(Friends).requests) refuse(session, uuid);
  },
  CG_FRIEND_DEL(session, { uuid }) {
    const state = session.state(Friends);
    state.friends = state.friends.filter(friend => friend !== uuid);
    session.push('GC_FRIEND_DEL_NOTIFY', { uuid });
  },
};
