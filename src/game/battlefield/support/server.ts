import type { Answers, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { today } from '../../../../server/clock';
import { heroesOf } from '../../../../server/others';
import { heroRecord, Roster } from '../../../../server/roster';
import { heroOf, rivalOf } from '../../../../server/world';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { Friends } from '../../friend/server';
import { forgetLent } from '../../lineup/server';
import { send } from '../../mail/server';

// Heroes that friends lend one another.

const LEAST_LEVEL = 30;
const MOST_HIRED = 2;

class Support {
  static readonly kept = 'battlefieldSupport';
  /** The hero who helps friends, and since which day: at midnight he comes back. */
  sent = 0;
  day = 0;
  /** Friends whose heroes help the player. */
  hired: string[] = [];
}

/** What the friends pay for a day with him. */
const thanksFor = (lv: number): Pieces => [
  [ItemDefine.ITEM_GOLD, 500 * lv],
  [ItemDefine.ITEM_ZUANSHI, 20],
];

/** Whom he has lent for today. Whoever has come back has brought something along. */
function sentNow(session: Session) {
  const support = session.state(Support);
  const hero = session.state(Roster).get(support.sent);
  if (hero && support.day !== today()) {
    const text = ['{1}助战归来，好友们托他带回谢礼。', heroOf(hero.id).name].join(SEPARATOR);
    send(session, '助战谢礼', text, thanksFor(hero.lv));
  }
  if (support.day !== today()) support.sent = 0;
  return support.sent ? hero : undefined;
}

/** The best hero of each friend, numbered like his owner. */
const offered = (session: Session) =>
  session.state(Friends).friends.flatMap(uuid => {
    const friend = rivalOf(uuid);
    return friend ? { uuid, name: friend.name, hero: { ...bestOf(friend), index: friend.number } } : [];
  });

const bestOf = (friend: NonNullable<ReturnType<typeof rivalOf>>) =>
  heroesOf(friend).reduce((best, hero) => (hero.zhandouli > best.zhandouli ? hero : best));

/** Whoever is no friend any more has taken his hero along. */
export const hiredHeroes = (session: Session) =>
  offered(session)
    .filter(({ uuid }) => session.state(Support).hired.includes(uuid))
    .map(({ hero }) => hero);

function tellSent(session: Session): void {
  const hero = sentNow(session);
  session.push('GC_GARDEN_BATTLE_HELP_SEND_QUERY', {
    needHeroLv: LEAST_LEVEL,
    sendHero: hero ? [heroRecord(session, hero)] : [],
  });
}

function tellOffered(session: Session): void {
  const { hired } = session.state(Support);
  const heroList = offered(session).map(({ uuid, name, hero }) => {
    return { friendName: name, friendUuid: uuid, hisHero: hero, isUsingHero: Number(hired.includes(uuid)) };
  });
  session.push('GC_GARDEN_BATTLE_HELP_USE_QUERY', { maxUseCnt: MOST_HIRED, heroList });
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    sentNow(session);
    // He comes back at midnight, also before the player's eyes.
    session.watch(today, () => tellSent(session));
  },

  CG_GARDEN_BATTLE_HELP_SEND_QUERY: tellSent,
  CG_GARDEN_BATTLE_HELP_USE_QUERY: tellOffered,

  CG_GARDEN_BATTLE_HELP_SEND_DO(session, { heroIndex }) {
    const hero = session.state(Roster).get(heroIndex);
    if (!hero || hero.lv < LEAST_LEVEL || sentNow(session)) return;
    const support = session.state(Support);
    support.sent = heroIndex;
    support.day = today();
    tellSent(session);
  },

  CG_GARDEN_BATTLE_HELP_USE_DO(session, { selectUuid }) {
    const support = session.state(Support);
    const friends = offered(session).map(({ uuid }) => uuid);
    const hired = support.hired.filter(uuid => friends.includes(uuid));
    if (hired.includes(selectUuid)) {
      support.hired = hired.filter(uuid => uuid !== selectUuid);
      forgetLent(session, CombatDefine.COMBAT_TYPE66);
    } else if (hired.length >= MOST_HIRED) announce(session, '雇佣数量已达上限');
    else if (friends.includes(selectUuid)) support.hired = [...hired, selectUuid];
    tellOffered(session);
  },
};
