/*
 * Runs both directions of help in the relic. Requests of other members are not stored: requestOf
 * derives them from the clock and the member's number, and Assists only remembers which are done
 * and how far a statue was worn down. The player answers them by the rescue fight or by lending a
 * hero, and both end in helped, which pays the thanks. His own calls wait in Calls until tick
 * finds them due; answerCall then lets a member wound the statue or send a hero, and refreshes the
 * view if he is still looking at it.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../../server';
import { announce } from '../../../../../server/announce';
import { give, records } from '../../../../../server/bag';
import { type Fight, fight, type Side } from '../../../../../server/battle';
import { now } from '../../../../../server/clock';
import { did, done } from '../../../../../server/deeds';
import { awayFor } from '../../../../../server/others';
import { ownRole } from '../../../../../server/player';
import { oneOf } from '../../../../../server/random';
import { Roster } from '../../../../../server/roster';
import { ofPower, powerOfSide, rivalSide, wounded } from '../../../../../server/sides';
import { type Rival, rivalOf, roleOf } from '../../../../../server/world';
import { CombatDefine } from '../../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../../core/ids/ItemDefine';
import { speak, speakAs } from '../../../chat/server';
import { fellows, present } from '../../../guild/members/server';
import { CellState } from '../../relic/cells';
import { foesOf, leftOf, statueOf } from '../../relic/fights/server';
import { relicOf, stateOf } from '../../relic/progress/server';
import { gather } from '../../server';
import { guardRecords, tellStatue } from '../guards/server';
import {
  type Condition,
  conditionRecord,
  conditions,
  conditionsOf,
  fits,
  isLent,
  lend,
  lendOut,
  lentToday,
  tellCollection,
} from '../heroes/server';

const STATUE = 1;
const HERO = 2;
const REALM = 133;
const RELIC = 134;
const GUILD_CHANNEL = 4;
const CALL = 7;
const HERO_CELL = 1;
const SECOND = 1000;

/** A call for help in the guild's chat. */
function card(kind: number, { uuid, gridId, grid }: { uuid: string; gridId: number; grid: object }) {
  const isStatue = kind === STATUE;
  const desc = isStatue ? '守卫雕像坚不可摧，求盟友出手相助！' : '雕像索要的武将我没有，求盟友借将！';
  const support = { grid, title: isStatue ? '挑战雕像求助' : '英雄收集求助', name: '遗迹守卫雕像', status: 0 };
  return { desc, supportType: kind, supportgridType: HERO_CELL, gridId, uuid, support };
}

/**
 * Only the first fighter is shown for the whole side, so the side must have at least one.
 */
const faceOf = ({ fighters: [{ id, icon, camp, lv, star }] }: Side) => ({
  id,
  icon,
  father: id,
  camp,
  lv,
  star,
  type: 0,
  index: 0,
});
const wantedFor = (condition: Condition, index: number) => {
  const { id, icon, father, camp, star, type } = conditionRecord(condition, index);
  return { id, icon, father, camp, star, type, index, lv: 0 };
};

// Requests of the other members. Each changes after a while.

const REQUEST = 900;
const MOST_FIGHTS = 5;
const thanks: Record<number, Pieces> = {
  [STATUE]: [
    [ItemDefine.ITEM_UNION_COIN, 60],
    [ItemDefine.ITEM_GOLD, 8000],
  ],
  [HERO]: [
    [ItemDefine.ITEM_UNION_COIN, 40],
    [ItemDefine.ITEM_JINJIEGUO, 40],
  ],
};
const ENERGY = 5;

/** How the player has helped. */
class Assists {
  static readonly kept = 'relicAssists';
  /** The last request of each member with which he is done, and what he has left of the statue of the last one. */
  answered = new Map<number, number>();
  left = new Map<number, [request: number, share: number]>();
}

interface Request {
  fellow: Rival;
  number: number;
  kind: number;
  gridId: number;
  statue: Side;
  condition: Condition;
  slot: number;
}

function requestOf(session: Session, fellow: Rival): Request | null {
  // The member's number shifts the clock, so members do not all change their requests at the same
  // moment. Member 1 at time 9000 gives 9379 / 900, so number 10: the sum 11 is odd and makes it a
  // hero request, with slot 10 % 3 = 1 and cell 1 + 10 = 11.
  const number = Math.floor((now() + fellow.number * 379) / REQUEST);
  const { answered, left } = session.state(Assists);
  // Whenever the sum divides by 3 the member wants nothing for that period. An answered request
  // stays away until the number moves on.
  if ((number + fellow.number) % 3 === 0 || answered.get(fellow.number) === number) return null;
  const [request, share] = left.get(fellow.number) ?? [];
  const statue = statueOf(session, 1);
  // A worn-down share counts only for the request it was won on; with a new number the statue is
  // whole again.
  const life = request === number ? share! : 1;
  const slot = number % 3;
  return {
    fellow,
    number,
    slot,
    kind: (number + fellow.number) % 2 === 0 ? STATUE : HERO,
    gridId: 1 + (number % 42),
    statue: wounded(statue, () => life),
    condition: conditions(number + fellow.number, 5)[slot],
  };
}

const requests = (session: Session) => fellows(session).flatMap(fellow => requestOf(session, fellow) ?? []);

/**
 * The list and the chat card both take their grid from here, so they show the same face for the
 * same request.
 */
const gridOf = ({ kind, statue, condition, slot }: Request) => (kind === STATUE ? faceOf(statue) : wantedFor(condition, slot));

function tellRequests(session: Session): void {
  const list = requests(session).map(request => {
    const { kind, fellow, gridId } = request;
    const time = awayFor(fellow);
    return {
      type: kind,
      uuid: fellow.uuid,
      roleBase: roleOf(fellow),
      layer: 1,
      gridId,
      grid: JSON.stringify(gridOf(request)),
      time,
    };
  });
  session.push('GC_UNION_TERR_RELIC_HELP_LIST', { list });
}

/**
 * The kind has to match too: a member who now asks for a hero cannot be answered with a fight.
 */
const requestFrom = (session: Session, uuid: string, kind: number) =>
  requests(session).find(request => request.fellow.uuid === uuid && request.kind === kind);

/** The same, and where there is none any more the player hears why. */
function asked(session: Session, uuid: string, kind: number): Request | undefined {
  // The player's own uuid gets a different message from that of a member whose request is over.
  const request = requestFrom(session, uuid, kind);
  if (!request) announce(session, uuid === ownRole(session).uuid ? '不能援助自己' : '这位盟友已经得到援助了');
  return request;
}

function helped(session: Session, { fellow, number, kind }: Request): Pieces {
  // This mark is what makes requestOf return null from now on, so the thanks cannot be fetched
  // twice for one request. Callers must read the request before they come here.
  session.state(Assists).answered.set(fellow.number, number);
  did(session, 'relicHelp');
  give(session, thanks[kind]);
  gather(session, ENERGY);
  return thanks[kind];
}

/**
 * Lost fights count as well, since rescue notes the deed before it looks at the result. After 2 of
 * them today 3 are left, and the result does not drop below 0.
 */
const fightsLeft = (session: Session) => Math.max(MOST_FIGHTS - done(session, 'relicRescue', 'today'), 0);

const rescue: Fight = {
  foes(session, param) {
    const request = requestFrom(session, param.split('|')[0], STATUE);
    // Without a matching request, or with no fights left today, there is no foe to fight.
    return request && fightsLeft(session) > 0 ? [request.statue] : [];
  },

  ended(session, [battle], param) {
    // The param is uuid, cell and origin joined by bars; the cell is not needed, because the
    // request follows from the member.
    const [uuid, , from] = param.split('|');
    const request = requestOf(session, rivalOf(uuid)!)!;
    did(session, 'relicRescue');
    // A lost fight still helps: what is left of the statue is kept with the request's number, and
    // the next try starts from there.
    if (!battle.won) session.state(Assists).left.set(request.fellow.number, [request.number, leftOf(battle)]);
    const items = battle.won ? records(helped(session, request)) : [];
    return { items, panelIDs: from === '2' ? [RELIC] : [] };
  },
};

export const fights: Feature['fights'] = { [CombatDefine.COMBAT_TYPE26]: rescue };

// The player calls.

/** It takes them a moment to come. */
const ARRIVAL = 8;
/** The last blow is the player's own. */
const LEAST = 0.02;

class Calls {
  waiting: { at: number; kind: number; id: number; slot: number }[] = [];
  /** He still looks at what he has called for. */
  isThere = false;
}

function answerCall(session: Session, { kind, id, slot }: Calls['waiting'][number]): void {
  // Members who are present come first; if there are none, anyone else of the guild answers. The
  // statue may have fallen during the wait, and then the call lapses without a word.
  const fellow = oneOf(present(session)) ?? oneOf(fellows(session));
  if (!fellow || stateOf(session, id) !== CellState.STATUE) return;
  if (kind === STATUE) {
    // Who comes is at least as strong as the player, or it would be no help.
    const side = rivalSide(fellow);
    // A helper of power 900 is raised to 1200 if the relic's power is 1200; a stronger one keeps
    // his own.
    const helper = ofPower(side, Math.max(powerOfSide(side), relicOf(session).power));
    const battle = fight(helper, foesOf(session, id), now(), 5);
    // The share never falls below 0.02, so the helper cannot finish the statue himself and the
    // closing fight is left to the player.
    relicOf(session).foes.set(id, Math.max(leftOf(battle), LEAST));
    speakAs(session, fellow, '雕像已被我重创，快去补上最后一击！');
  } else {
    lend(session, slot, fellow);
    speakAs(session, fellow, '武将已经派去了，不必客气。');
  }
  // The help has taken effect by now; only the push is dropped if he has turned to something else.
  if (!session.state(Calls).isThere) return;
  if (kind === STATUE) tellStatue(session, id);
  else tellCollection(session);
}

function tick(session: Session): void {
  const calls = session.state(Calls);
  const due = calls.waiting.filter(({ at }) => at <= now());
  // Due calls leave the queue before they are answered, so the next tick does not meet them again.
  calls.waiting = calls.waiting.filter(({ at }) => at > now());
  for (const call of due) answerCall(session, call);
}

const leave = (session: Session) => void (session.state(Calls).isThere = false);

export const deeds: Feature['deeds'] = { relicHelp: ['在秘境中援助盟友{1}次', REALM] };

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.every(SECOND, () => tick(session));
    session.every(200 * SECOND, () => {
      // Only members who are not away may speak up, as the chat line appears under their name.
      const request = oneOf(requests(session).filter(({ fellow }) => awayFor(fellow) === 0));
      if (!request) return;
      const { fellow, kind, gridId } = request;
      speakAs(session, fellow, card(kind, { uuid: fellow.uuid, gridId, grid: gridOf(request) }), CALL);
    });
  },

  CG_UNION_TERR_RELIC_HELP_LIST(session) {
    leave(session);
    tellRequests(session);
  },

  CG_UNION_TERR_RELIC_HELP_QUERY(session, { uuid }) {
    // asked has already told the player why when it returns nothing, so the handler just stops.
    const request = asked(session, uuid, STATUE);
    if (!request) return;
    const heroList = guardRecords(request.statue);
    session.push('GC_UNION_TERR_RELIC_HELP_QUERY', { heroList, reward: records(thanks[STATUE]), helpCnt: fightsLeft(session) });
  },

  CG_UNION_TERR_RELIC_HELP_SJ_QUERY(session, { uuid }) {
    const request = asked(session, uuid, HERO);
    if (!request) return;
    const cond = conditionRecord(request.condition, request.slot);
    session.push('GC_UNION_TERR_RELIC_HELP_SJ_QUERY', { bagIndex: lentToday(session), cond, reward: records(thanks[HERO]) });
  },

  CG_UNION_TERR_RELIC_HELP_SJ_SUBMIT(session, { uuid, bagIndex }) {
    const request = asked(session, uuid, HERO);
    const hero = session.state(Roster).get(bagIndex);
    // All checks come before lendOut, so a hero who does not fit or was lent already today is not
    // used up by a refused attempt.
    if (!request || !hero || isLent(session, bagIndex) || !fits(request.condition, hero)) return;
    lendOut(session, bagIndex);
    session.push('GC_UNION_TERR_RELIC_REWARD_TIPS', { type: 2, reward: records(helped(session, request)) });
  },

  CG_UNION_TERR_RELIC_HELP(session, { type: kind, gridId, index: slot }) {
    const condition = conditionsOf(session)[slot];
    // The slot must name one of the statue's conditions even when the call is for a fight, because
    // both kinds pass this check.
    if (stateOf(session, gridId) !== CellState.STATUE || !condition) return;
    const grid = kind === STATUE ? faceOf(foesOf(session, gridId)) : wantedFor(condition, slot);
    speak(session, GUILD_CHANNEL, card(kind, { uuid: ownRole(session).uuid, gridId, grid }), CALL);
    const calls = session.state(Calls);
    calls.isThere = true;
    // The call falls due 8 after now: made at 100, it is answered by the first tick from 108 on.
    // isThere is set with it, so the result is pushed unless one of the leave messages comes in
    // between.
    calls.waiting.push({ at: now() + ARRIVAL, kind, id: gridId, slot });
  },

  // He has turned to something else.
  CG_UNION_TERR_RELIC_TURN: leave,
  CG_UNION_TERR_RELIC_SJ_CONFIRM: leave,
  CG_COMBAT_BEGIN: leave,
  CG_CLOSE_PAGE: leave,
  CG_SHOP_QUERY: leave,
  CG_UNION_QUERY: leave,
};
