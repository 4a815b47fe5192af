/*
 * Answers the requests of the comment panel from the state of the player's session. One text comes
 * in: without a `sendType` it asks for the list, with one it records a comment or a like and saves
 * the session. A session is found by the account name, so the player must have logged in to the
 * game server first, which is when he is entered in `players`.
 */
import type { Answers, Session } from '../../../../server';
import { Player } from '../../../../server/player';
import { PLAYERS, rival } from '../../../../server/world';

/** What others say of heroes. */
const sayings = [
  '开荒必备，前期有他就稳了。',
  '星级上去以后完全是另一个人。',
  '配合盾兵站后排，输出惊人。',
  '立绘太好看了，为他入坑的。',
  '速度不够快，记得先堆兵符。',
  '打首领一般，竞技场很强。',
  '抽了三个月终于来了！',
  '别急着练，先看看阵容缺什么。',
  '被他一招带走后排，心态崩了。',
];

/** What the player thinks of heroes. */
class Opinions {
  static readonly kept = 'opinions';
  /** By hero. */
  comments: Record<number, string> = {};
  heroes: number[] = [];
  /** Comments that he likes. */
  liked: number[] = [];
}

const players = new Map<string, Session>();

/**
 * The player's own comment ends in 99, while those of others end in 0 to 7 at most, so ids never
 * clash: hero 12 has 1200 to 1202 and 1299.
 */
const WRITTEN = 99;

interface Question {
  account_name: string;
  hero_id: number;
  sendType?: number;
  content?: string;
  content_id?: number;
}

function comments(session: Session, hero: number) {
  const { comments, heroes, liked } = session.state(Opinions);
  // Hero 100 starts at 40 + 3 = 43 likes and has 44 once the player likes him.
  const hero_like = 40 + (hero % 97) + Number(heroes.includes(hero));
  const others = Array.from({ length: 3 + (hero % 6) }, (_, i) => {
    return {
      id: hero * 100 + i,
      role_name: rival(1 + ((hero + i * 31) % PLAYERS)).name,
      content: sayings[(hero + i) % sayings.length],
    };
  });
  const own = { id: hero * 100 + WRITTEN, role_name: session.state(Player).name, content: comments[hero] };
  // Likes of others are derived from the id, so they stay the same between requests: 1203 * 7 =
  // 8421 gives 21, or 22 with the player's own. Without a text of his own, the player's entry is
  // left out.
  const list = [...others, ...(own.content ? [own] : [])].map(comment => ({
    ...comment,
    hero_like,
    content_like: (comment.id === own.id ? 0 : (comment.id * 7) % 50) + Number(liked.includes(comment.id)),
  }));
  // The list becomes numbered keys of an object, because the extra fields travel on the same
  // level.
  return { ...list, content_id: liked, hero_like_status: Number(heroes.includes(hero)) };
}

/** Whether that was new. */
function add<T>(list: T[], entry: T): boolean {
  if (list.includes(entry)) return false;
  list.push(entry);
  return true;
}

function take(session: Session, { sendType, hero_id, content = '', content_id = 0 }: Question): boolean {
  const { comments, heroes, liked } = session.state(Opinions);
  if (sendType === 2) return add(liked, content_id);
  if (sendType === 3) return add(heroes, hero_id);
  if (comments[hero_id] || !content) return false;
  comments[hero_id] = content;
  return true;
}

/** The comment service, which is none of the game server. It is told all in one text. */
export function answerComments(text: string): string {
  const question: Question = JSON.parse(text);
  // The client puts the server's number in front: `7-someone` is looked up as `someone`.
  const session = players.get(question.account_name.replace(/^\d*-/, ''));
  if (!session) return '{}';
  if (!question.sendType) return JSON.stringify(comments(session, question.hero_id));
  // A refusal is told as 0, which equals no `sendType`, so the client takes it as not done.
  const success = take(session, question) ? question.sendType : 0;
  session.save();
  return JSON.stringify({ success });
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    players.set(session.name, session);
  },

  // Told for the record.
  CG_CHAT_REPORT() {},
  CG_HERO_LIKE() {},
};
