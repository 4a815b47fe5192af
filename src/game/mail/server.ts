import type { Answers, Feature, Session } from '../../../server';
import { now } from '../../../server/clock';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { give } from '../bag/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN } = ItemDefine;
const [SYSTEM, PLAYER] = [1, 2];
const DAY = 86400;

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

const samples: readonly Mail[] = [
  {
    ...{ uuid: 'victory', type: SYSTEM, title: '大捷犒赏', senderName: '系统邮件', age: 0 },
    content: '主公：<br/>前军大破敌寨，斩获颇丰。朝廷颁下犒赏，请于七日内查收。',
    items: [
      [ITEM_GOLD, 20_000],
      [ITEM_ZUANSHI, 100],
      [ITEM_ZHAOJINLIN, 2],
    ],
  },
  {
    ...{ uuid: 'season', type: SYSTEM, title: '赛季结算', senderName: '系统邮件', age: 1 },
    content: '本赛季已经结束，主公名列前茅，特赠厚礼。',
    items: many,
  },
  {
    ...{ uuid: 'report', type: SYSTEM, title: '反馈回复', senderName: '系统邮件', age: 2, get: 1 },
    content: '主公所言极是，工匠们已在修缮，不日便可完工。感谢主公直言。',
    report: '城东的粮仓夜里总是打不开门，守库官说钥匙不见了。',
  },
  {
    ...{ uuid: 'notice', type: SYSTEM, title: '修缮告示', senderName: '系统邮件', age: 3, read: 1, get: 1 },
    content: '城中道路已修缮完毕，车马可通行无阻。',
  },
  {
    ...{ uuid: 'welcome', type: SYSTEM, title: '登基贺礼', senderName: '系统邮件', age: 29, read: 1, get: 1 },
    content: '恭贺主公入主王城。',
    items: [[ITEM_GOLD, 1000]],
  },
  {
    ...{ uuid: 'ally', type: PLAYER, title: '玩家来信', senderName: '子龙', age: 0, head: 3, identity: '100002' },
    content: '明日辰时攻打虎牢关，主公可愿同往？',
  },
  {
    ...{ uuid: 'friend', type: PLAYER, title: '玩家来信', senderName: '孔明', age: 4, head: 5, identity: '100003', read: 1 },
    content: '东风已备，静候佳音。',
  },
];

/** The mails of one player. */
class Post {
  static readonly kept = 'mail';
  mails = samples.map(mail => ({ ...mail }));
  /** The mails count their age back from here, in seconds. */
  since = now();
  /** Number of the last mail that a feature has sent. */
  last = 0;

  get hasNews(): boolean {
    return this.mails.some(({ read }) => !read);
  }

  find(uuid: string): Mail | undefined {
    return this.mails.find(mail => mail.uuid === uuid);
  }

  tell(session: Session, type: number): void {
    const hasNews = (kind: number) => this.mails.some(mail => mail.type === kind && !mail.read);
    session.push('GC_MAIL_QUERY', {
      isEnd: 1,
      list: this.mails
        .filter(mail => mail.type === type)
        .map(({ age, items, report = '', title, content, ...mail }) => ({
          ...mail,
          ...{ sendTime: this.since - age * DAY, flag: items ? 1 : 0, svrIndex: 1, fbContent: report },
        })),
      dotFlag: (hasNews(PLAYER) ? 1 : 0) + (hasNews(SYSTEM) ? 2 : 0),
    });
  }

  claim(session: Session, mail: Mail): void {
    if (mail.get || !mail.items) return;
    mail.get = mail.read = 1;
    give(session, mail.items);
  }
}

/** Sends the player what he has earned while he was away. */
export function send(session: Session, title: string, content: string, items: Mail['items']): void {
  const post = session.state(Post);
  const age = (post.since - now()) / DAY;
  post.mails.unshift({ uuid: `sent-${++post.last}`, type: SYSTEM, title, senderName: '系统邮件', content, items, age });
}

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID103]: session => session.state(Post).hasNews,
};

export const answers: Answers = {
  CG_MAIL_QUERY: (session, { type }) => session.state(Post).tell(session, type),

  CG_MAIL_READ(session, { uuid }) {
    const post = session.state(Post);
    const mail = post.find(uuid);
    if (!mail) return;
    mail.read = 1;
    const { title, content, senderName: name, items = [], report = '', age } = mail;
    session.push('GC_MAIL_READ', {
      ...{ uuid, title, content, name, items: items.map(item => itemRecord(...item)) },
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
    for (const mail of post.mails) post.claim(session, mail);
    post.tell(session, SYSTEM);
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
    post.tell(session, type);
  },

  CG_MAIL_SEND: session => session.push('GC_MAIL_SEND', {}),
};
