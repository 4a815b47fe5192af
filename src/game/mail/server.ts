import type { Answers, Feature, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { give } from '../../../server/bag';
import { DAY, now } from '../../../server/clock';
import { PLAYERS, type Rival, rival, roleOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN } = ItemDefine;
const SYSTEM = 1;
const PLAYER = 2;

interface Mail {
  uuid: string;
  type: number;
  title: string;
  senderName: string;
  content: string;
  /** Days since it came. */
  age: number;
  read?: number;
  get?: number;
  head?: number;
  identity?: string;
  items?: readonly (readonly [id: number, count: number])[];
  /** What the player had reported. */
  report?: string;
}

const many = [101, 102, 112, 122, 123, 126, 144].map(id => [id, 5] as const);

/** From one of the other players. */
const letter = (sender: Rival, uuid: string, age: number, content: string): Mail => {
  const { name: senderName, head, identity } = roleOf(sender);
  return { uuid, type: PLAYER, title: '玩家来信', senderName, head, identity, age, content };
};

const samples: readonly Mail[] = [
  {
    uuid: 'victory',
    type: SYSTEM,
    title: '大捷犒赏',
    senderName: '系统邮件',
    age: 0,
    content: '主公：<br/>前军大破敌寨，斩获颇丰。朝廷颁下犒赏，请于七日内查收。',
    items: [
      [ITEM_GOLD, 20_000],
      [ITEM_ZUANSHI, 100],
      [ITEM_ZHAOJINLIN, 2],
    ],
  },
  {
    uuid: 'season',
    type: SYSTEM,
    title: '赛季结算',
    senderName: '系统邮件',
    age: 1,
    content: '本赛季已经结束，主公名列前茅，特赠厚礼。',
    items: many,
  },
  {
    uuid: 'report',
    type: SYSTEM,
    title: '反馈回复',
    senderName: '系统邮件',
    age: 2,
    get: 1,
    content: '主公所言极是，工匠们已在修缮，不日便可完工。感谢主公直言。',
    report: '城东的粮仓夜里总是打不开门，守库官说钥匙不见了。',
  },
  {
    uuid: 'notice',
    type: SYSTEM,
    title: '修缮告示',
    senderName: '系统邮件',
    age: 3,
    read: 1,
    get: 1,
    content: '城中道路已修缮完毕，车马可通行无阻。',
  },
  {
    uuid: 'welcome',
    type: SYSTEM,
    title: '登基贺礼',
    senderName: '系统邮件',
    age: 29,
    read: 1,
    get: 1,
    content: '恭贺主公入主王城。在“福利”中输入兑换码WANGCHENG，另有贺礼相赠。',
    items: [[ITEM_GOLD, 1000]],
  },
  letter(rival(17), 'ally', 0, '明日辰时攻打虎牢关，主公可愿同往？'),
  { ...letter(rival(33), 'friend', 4, '东风已备，静候佳音。'), read: 1 },
];

/** The mails of one player. */
class Post {
  static readonly kept = 'mail';
  mails = samples.map(mail => ({ ...mail }));
  /** The mails count their age back from here, in seconds. */
  since = now();
  /** Number of the last mail that a feature has sent. */
  last = 0;
  /** Which mails the player has looked at last. */
  type = SYSTEM;

  /** What the others are going to answer, and when. */
  replies: { at: number; from: number; content: string }[] = [];

  /** A new player finds a gift of welcome. */
  begin({ isNew }: Session): void {
    if (isNew) this.mails = samples.filter(({ uuid }) => uuid === 'welcome').map(mail => ({ ...mail, age: 0, read: 0, get: 0 }));
  }

  /** What comes now. The ages are counted from one moment: later ones lie before it. */
  get age(): number {
    return (this.since - now()) / DAY;
  }

  /** Unread mails, and gifts that wait to be claimed. */
  hasNews(...types: number[]): boolean {
    return this.mails.some(({ type, read, get, items }) => types.includes(type) && (!read || (items && !get)));
  }

  find(uuid: string): Mail | undefined {
    return this.mails.find(mail => mail.uuid === uuid);
  }

  tell(session: Session, type: number): void {
    session.push('GC_MAIL_QUERY', {
      isEnd: 1,
      list: this.mails
        .filter(mail => mail.type === type)
        .map(({ age, items, report = '', title, content, ...mail }) => ({
          ...mail,
          // The list shows no titles, and the system's letters all have one sender.
          ...(type === SYSTEM && { senderName: title }),
          sendTime: this.since - age * DAY,
          flag: items ? 1 : 0,
          svrIndex: 1,
          fbContent: report,
        })),
      dotFlag: (this.hasNews(PLAYER) ? 1 : 0) + (this.hasNews(SYSTEM) ? 2 : 0),
    });
  }

  /** False when there is nothing in it. */
  claim(session: Session, mail: Mail): boolean {
    if (mail.get || !mail.items) return false;
    mail.get = mail.read = 1;
    give(session, mail.items);
    return true;
  }
}

/** Sends the player what he has earned while he was away. */
export function send(session: Session, title: string, content: string, items: Mail['items']): void {
  const post = session.state(Post);
  const uuid = `sent-${++post.last}`;
  post.mails.unshift({ uuid, type: SYSTEM, title, senderName: '系统邮件', content, items, age: post.age });
}

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID103]: session => session.state(Post).hasNews(PLAYER, SYSTEM),
};

const answersToLetters = [
  '来信收悉，主公所言甚是。待我安顿好城中事务，便与主公会合。',
  '哈哈，主公客气了！改日切磋，莫要手下留情。',
  '粮草已经备下，随时听候主公号令。',
  '近日军务繁忙，迟复为歉。主公保重！',
];

/** One of the others answers a letter of the player after a while. */
export function writeBack(session: Session, from: number, letter: string): void {
  const content = answersToLetters[(from + letter.length) % answersToLetters.length];
  session.state(Post).replies.push({ at: now() + 10, from, content });
}

function tick(session: Session): void {
  const post = session.state(Post);
  const due = post.replies.filter(({ at }) => at <= now());
  if (due.length === 0) return;
  post.replies = post.replies.filter(({ at }) => at > now());
  for (const { from, content } of due) post.mails.unshift(letter(rival(from), `sent-${++post.last}`, post.age, content));
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.every(1000, () => tick(session));
    // Whoever is at his mailbox sees what comes.
    session.watch(
      () => session.state(Post).last,
      () => session.state(Post).tell(session, session.state(Post).type),
    );
  },

  CG_MAIL_QUERY(session, { type }) {
    const post = session.state(Post);
    post.type = type;
    post.tell(session, type);
  },

  CG_MAIL_READ(session, { uuid }) {
    const post = session.state(Post);
    const mail = post.find(uuid);
    if (!mail) return;
    mail.read = 1;
    const { title, content, senderName: name, items = [], report = '', age } = mail;
    session.push('GC_MAIL_READ', {
      uuid,
      title,
      content,
      name,
      items: items.map(item => itemRecord(...item)),
      ...(report && { fbContent: report, fbTime: post.since - (age + 1) * DAY, fbHead: 1, fbLv: 55 }),
    });
  },

  CG_MAIL_GET(session, { uuid }) {
    const post = session.state(Post);
    const mail = post.find(uuid);
    if (!mail) return;
    post.claim(session, mail);
    session.push('GC_MAIL_GET', { uuid });
  },

  CG_MAIL_ALL_GET(session) {
    const post = session.state(Post);
    const claimed = post.mails.filter(mail => post.claim(session, mail));
    if (claimed.length === 0) announce(session, '没有附件可领取哦');
  },

  CG_MAIL_DEL(session, { uuid }) {
    const post = session.state(Post);
    post.mails = post.mails.filter(mail => mail.uuid !== uuid);
    session.push('GC_MAIL_DEL', { uuid });
  },

  /** Those that have been read, unless something in them waits to be claimed. */
  CG_MAIL_ALL_DEL(session, { type }) {
    const post = session.state(Post);
    post.mails = post.mails.filter(mail => mail.type !== type || !mail.read || (mail.items && !mail.get));
    session.push('GC_MAIL_ALL_DEL', {});
  },

  CG_MAIL_SEND(session, { identity, content }) {
    const from = Number(identity) - 10_000;
    if (from >= 1 && from <= PLAYERS) writeBack(session, from, content);
    session.push('GC_MAIL_SEND', {});
  },
};
