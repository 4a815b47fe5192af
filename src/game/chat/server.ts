/*
 * Plays the server's part in the chat: keeps what was said in a game, passes it on to those who
 * may hear it, and makes up remarks, replies and news from other players. A request comes in
 * through answers; speak turns it into a message, and say stores it in the game's Talk and pushes
 * it to the sessions that hear it. After login a tick runs each second, in which the first session
 * present delivers the replies that are due and adds remarks and news.
 */
import type { Answers, Session } from '../../../server';
import { announce, NEWS } from '../../../server/announce';
import { type Battle, fight, play, Seen } from '../../../server/battle';
import { now } from '../../../server/clock';
import { ownRole } from '../../../server/player';
import { oneOf } from '../../../server/random';
import { Roster } from '../../../server/roster';
import type { Partly } from '../../../server/session';
import { rivalSide } from '../../../server/sides';
import { guilds, heroes, heroOf, PLAYERS, type Rival, rival, roleOf } from '../../../server/world';
import type { ServerFields } from '../../generated/net/fields';
import { fellows, Guild } from '../guild/members/server';
import { chatter, replies, tips } from './talk';

const WORLD = 1;
const GUILD = 4;
const RECRUITING = 5;
const ALL_SERVERS = 7;
const SHARED_HERO = 1;
const SCREEN = 2;
const SHARED_BATTLE = 3;
const RECRUITMENT = 4;
const TIP = 1;
const ANNOUNCEMENT = 3;
/**
 * Stands between a template and its arguments in the news. CG_CHAT takes control characters out of
 * what players type, so it cannot come from them.
 */
const SEPARATOR = '\u0001';
const MARKET = 2;

const SECOND = 1000;
/** Seconds between two remarks of the others, and between two pieces of news. */
const REMARKS = 25;
const NEWS_EVERY = 240;
const MOST_MESSAGES = 60;
const MOST_BATTLES = 20;
const LONGEST = 60;

type Message = Partly<ServerFields['GC_CHAT']['item']>;

interface Said {
  message: Message;
  /** Who hears it; 0 is everybody. */
  guild: number;
}

/** The chat of one game: all its players hear the same. */
class Talk {
  said: Said[] = [];
  /** What is going to be said, and when. */
  soon: { at: number; said: () => Said }[] = [];
  battles = new Map<string, Battle['replay']>();
  lastBattle = 0;
  seconds = 0;

  constructor() {
    // Sixteen remarks four minutes apart, oldest first: the first is 64 minutes old, the last 4.
    // Some record a battle in this talk, so the fields above must be set by now.
    for (let i = 0; i < 16; i++) this.keep(remark(this, i, now() - (16 - i) * 240));
  }

  keep(said: Said): void {
    this.said = [...this.said, said].slice(-MOST_MESSAGES);
  }

  /** Whoever is told its name can watch the battle. */
  record(battle: Battle['replay']): string {
    const id = `chat-${++this.lastBattle}`;
    this.battles.set(id, battle);
    // A Map gives its keys in the order in which they were added, so the first is the oldest. The
    // 21st battle drops chat-1, and a tap on its message then brings nothing.
    if (this.battles.size > MOST_BATTLES) this.battles.delete(this.battles.keys().next().value!);
    return id;
  }
}

/**
 * All sessions of a game must share one features object, or they would not hear each other. The
 * weak key lets a talk go together with its game.
 */
const talks = new WeakMap<object, Talk>();

function talkOf({ features }: Session): Talk {
  let talk = talks.get(features);
  if (!talk) talks.set(features, (talk = new Talk()));
  return talk;
}

/** A message in a channel, to all whom it reaches. `json` makes more of it than words. */
function say(session: Session, said: Said): void {
  talkOf(session).keep(said);
  for (const player of session.present) if (hears(player, said)) player.push('GC_CHAT', { item: said.message });
}

const hears = (player: Session, { guild }: Said) => guild === 0 || player.state(Guild).id === guild;

/** The player himself says something; with a kind, it is a template with arguments and a link. */
export function speak(session: Session, channel: number, text: string | object, kind = 0): void {
  const guild = channel === GUILD ? session.state(Guild).id : 0;
  // Without this, the line of a player who has no guild would carry 0 and reach everybody.
  if (channel === GUILD && !guild) return;
  say(session, { guild, message: written(ownRole(session), channel, text, kind) });
}

function written(roleBase: Message['roleBase'], channel: number, text: string | object, isJson = 0, sendTime = now()): Message {
  const msg = typeof text === 'string' ? text : JSON.stringify(text);
  // Between servers each has his own.
  const svrName = channel === ALL_SERVERS ? roleBase?.svrName : '';
  // Copies the role, so that blanking the server's name does not change the caller's object.
  return { msg_type: channel, msg, isJson, sendTime, roleBase: { ...roleBase, svrName } };
}

function spoken(speaker: Rival, channel: number, text: string | object, kind = 0, time = now()): Said {
  // Spreads speakers over S1 to S8: number 11 gives S4, number 8 gives S1.
  const role = { ...roleOf(speaker), svrName: `S${1 + (speaker.number % 8)}` };
  return { guild: channel === GUILD ? speaker.guild : 0, message: written(role, channel, text, kind, time) };
}

/** What somebody says by himself: the number decides who, where and what. */
function remark(talk: Talk, number: number, time = now()): Said {
  const speaker = rival(1 + ((number * 37) % PLAYERS));
  // Remarks 16 apart fall into the same case, so the higher bits move the choice on: 19 gives 1 +
  // 3 = 4, 35 gives 2 + 3 = 5, each wrapped to the length of the list.
  const pick = <T>(list: readonly T[]) => list[((number >> 4) + (number % 16)) % list.length];
  const words = (channel: number) => spoken(speaker, channel, pick(chatter[channel]), 0, time);
  switch (number % 8) {
    case 1:
    case 5:
      return words(ALL_SERVERS);
    case 2:
    case 6:
      return spoken(rival(1 + guilds.length * ((number * 3) % 8)), GUILD, pick(chatter[GUILD]), 0, time);
    case 3: {
      const { id, name } = guilds[speaker.guild - 1];
      return spoken(
        speaker,
        RECRUITING,
        { desc: pick(chatter[RECRUITING]), 1: name, unionUuid: `guild-${id}` },
        RECRUITMENT,
        time,
      );
    }
    case 4: {
      // The next rival by number; after the last comes 1 again, so nobody fights himself.
      const foe = rival(1 + (speaker.number % PLAYERS));
      const battle = fight(rivalSide(speaker), rivalSide(foe), number);
      const desc = battle.won ? '我胜了{1}，点此观战！' : '惜败于{1}，点此看看输在哪里。';
      return spoken(speaker, WORLD, { desc, 1: foe.name, videoUuid: talk.record(battle.replay) }, SHARED_BATTLE, time);
    }
    case 7: {
      const [best] = speaker.lineUp;
      const json = { desc: '看看我的{1}练得如何？', 1: best.hero.name, uuid: speaker.uuid, heroIndex: best.pos };
      return spoken(speaker, ALL_SERVERS, json, SHARED_HERO, time);
    }
    default:
      // Numbers with remainder 0 or 8 by 16 come here: 8, 24 and 40 point to the shop, 0, 16 and
      // 32 are plain words.
      return number % 16 === 8
        ? spoken(speaker, WORLD, { desc: '杂货铺进了新货，点此去看看。', panelID: MARKET }, SCREEN, time)
        : words(WORLD);
  }
}

/** Another player answers after a while. */
function answerTo(session: Session, channel: number, text: string): void {
  // Each reply is a pattern followed by its answers. The first pattern that matches wins, so order
  // counts, and the last entry serves when none does.
  const [, ...answers] = replies.find(([about]) => about.test(text)) ?? replies.at(-1)!;
  const guild = channel === GUILD ? session.state(Guild).id : 0;
  const around = guild ? fellows(session) : [rival(1 + Math.floor(Math.random() * PLAYERS))];
  // A guild without other members stays silent.
  if (around.length === 0) return;
  const speaker = oneOf(around);
  const answer = oneOf(answers);
  // Called only when it is due, so the message carries the time at which it appears. The guild is
  // the player's, whatever the speaker's own number is.
  const said = () => ({ ...spoken(speaker, channel, answer), guild });
  // Two to four seconds, by length: a text of 5 characters is answered after 4, one of 6 after 2.
  talkOf(session).soon.push({ at: now() + 2 + (text.length % 3), said });
}

/** Somebody of the player's guild says something there; with a kind, it is more than words. */
export function speakAs(session: Session, fellow: Rival, text?: string | object, kind = 0): void {
  const remarks = chatter[GUILD];
  const words = text ?? oneOf(remarks);
  say(session, { ...spoken(fellow, GUILD, words, kind), guild: session.state(Guild).id });
}

function news(session: Session, number: number): void {
  const { name } = rival(1 + ((number * 53) % PLAYERS));
  const best = heroes.filter(({ grade }) => grade === 5);
  const text = "恭喜<span style='color:{c:player}'>{1}</span>招募到<span style='color:{c:rare5}'>{2}</span>！";
  // The text comes first, then the arguments in order: name fills {1}, the hero {2}.
  const msg = [text, name, best[number % best.length].name].join(SEPARATOR);
  for (const player of session.present) player.push('GC_CHAT_PAOMA', { item: { msg_type: NEWS, msg } });
}

/** Once a second for all: the first of those who play looks after it. */
function tick(session: Session): void {
  // Every session that logs in has a timer of its own. If all of them did the work, two players
  // would get each remark twice and the seconds would run at double speed.
  if (session.present[0] !== session) return;
  const talk = talkOf(session);
  const due = talk.soon.filter(({ at }) => at <= now());
  talk.soon = talk.soon.filter(({ at }) => at > now());
  for (const { said } of due) say(session, said());
  talk.seconds++;
  // The first comes after 25 seconds as number 17, beyond the 0 to 15 of the constructor.
  if (talk.seconds % REMARKS === 0) say(session, remark(talk, 16 + talk.seconds / REMARKS));
  if (talk.seconds % NEWS_EVERY === 0) news(session, talk.seconds / NEWS_EVERY);
}

/** Sends the earlier messages that this player may read. */
function tellSaid(session: Session, wanted: (said: Said) => boolean): void {
  // hears is asked whatever the caller wants, so the lines of another guild are not sent.
  const said = talkOf(session).said.filter(said => wanted(said) && hears(session, said));
  session.push('GC_CHAT_LIST', { chatList: said.map(({ message }) => message) });
}

/** Whether players speak in this channel. Tells him when he has no guild to speak to. */
function isHeard(session: Session, channel: number): boolean {
  const isAlone = channel === GUILD && !session.state(Guild).id;
  if (isAlone) announce(session, '尚未加入联盟');
  // The recruiting and system channels are refused without a word; only a missing guild is
  // announced.
  return !isAlone && [WORLD, GUILD, ALL_SERVERS].includes(channel);
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    tellSaid(session, () => true);
    session.push('GC_CHAT_TIPS', { items: tips.map(msg => ({ msg_type: TIP, msg })) });
    session.push('GC_CHAT_PAOMA', { item: { msg_type: ANNOUNCEMENT, msg: '城中一切安好，愿主公武运昌隆。' } });
    session.push('GC_CHAT_PAOMA', { item: { msg_type: TIP, msg: tips[0] } });
    session.every(SECOND, () => tick(session));
  },

  /** The client still has what was said elsewhere. */
  CG_CHAT_UNION_RECORD_QUEST: session => tellSaid(session, ({ guild }) => guild > 0),

  CG_CHAT(session, { type, content }) {
    // Control characters go before the trimming, so a line of nothing but these and spaces ends up
    // empty and is refused below.
    const text = content
      .replace(/\p{Cc}/gu, '')
      .trim()
      .slice(0, LONGEST);
    // In a debug session a line such as "buy 5" is not said aloud.
    const isPurchase = session.isDebug && /^buy \d+$/.test(text);
    // isHeard comes last because it may announce something, which an empty line should not cause.
    if (!text || isPurchase || !isHeard(session, type)) return;
    speak(session, type, text);
    answerTo(session, type, text);
  },

  CG_CHAT_HERO_SHARE(session, { msg_type, bagIndex }) {
    const hero = session.state(Roster).get(bagIndex);
    if (!hero) return;
    const { uuid } = ownRole(session);
    const json = { desc: '看看我的{1}练得如何？', 1: heroOf(hero.id).name, uuid, heroIndex: bagIndex };
    speak(session, msg_type, json, SHARED_HERO);
    announce(session, '武将已分享');
  },

  CG_CHAT_COMBAT_SHARE(session, { type }) {
    const { battle } = session.state(Seen);
    if (!battle || !isHeard(session, type)) return;
    const desc = battle.won ? '我胜了{1}，点此观战！' : '惜败于{1}，点此看看输在哪里。';
    // Recorded only after the checks, so that a refused share does not push an older battle out.
    const videoUuid = talkOf(session).record(battle.replay);
    speak(session, type, { desc, 1: battle.roles[1].name, videoUuid }, SHARED_BATTLE);
    announce(session, '战斗已分享');
  },

  CG_COMBAT_LOOK_VIDEO(session, { videoUuid, type: lookType }) {
    const replay = talkOf(session).battles.get(videoUuid);
    // What is kept are the arguments of fight, not the course of the battle: it is fought again
    // for each viewer. An unknown or dropped name gets no answer.
    if (replay) play(session, fight(...replay), { type: 1, isVideo: 1, lookType });
  },
};
