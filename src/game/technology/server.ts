import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { affords, charge, give, pay, records } from '../../../server/bag';
import { now } from '../../../server/clock';
import { reached } from '../../../server/deeds';
import { improvement } from '../../../server/improvements';
import { Player } from '../../../server/player';
import { CityAttribute, conveniences, epochs, technologies } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { ProductId } from '../../core/ids/ProductId';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { Guild } from '../guild/members/server';
import { helpOf } from '../guild/wall/server';
import { treeOf } from './tree';

const { MUCAI, SHITOU, SHIWU, TIEKUANG } = ProductId;
/** What research takes besides food, by its grade: each time something that the city has learnt to make before. */
const materials = [MUCAI, MUCAI, SHITOU, 904, 905, 917, 906, 907, 910, TIEKUANG];
const { ITEM_SPEEDCARD: CARD, ITEM_ZUANSHI } = ItemDefine;
const MINUTE = 60;
/** What an advertisement or ingots save, and how long that takes to work again. */
const CUT = { seconds: 30 * MINUTE, price: 100, rest: 10 * MINUTE };
/** While nothing is researched the scholar prepares a card in so many seconds, up to some. */
const A_CARD = 20 * MINUTE;
const MOST_CARDS = 12;
/** Of the time that is left, when the guild lends a hand. */
const HELPED = 0.2;
/** What each further hand adds, which the guild's wall makes free. */
const A_HAND = 0.02;
/** A research never gets shorter than this part of itself. */
const SHORTEST = 0.3;
/** What a player of some weeks knows: all that his last grade had, and a beginning of this one. */
const AT_FIRST = 14;

/** What the player has researched. */
class Studies {
  static readonly kept = 'studies';
  learnt: number[] = [];
  /** What is researched right now; 0 for nothing. */
  id = 0;
  until = 0;
  isHelped = false;
  /** Finished, and not told yet. */
  news: number[] = [];
  /** Until when the time cannot be cut again. */
  cutAgain = 0;
  /** Since when the scholar has had time for his cards. */
  idleSince = now();

  begin(session: Session): void {
    if (session.isNew) return;
    this.learnt = technologies.slice(0, AT_FIRST).map((_, i) => i + 1);
    this.idleSince -= 12 * A_CARD;
    reached(session, 'research', AT_FIRST);
  }
}

/** A research may have ended since anybody looked. */
function studies(session: Session): Studies {
  const own = session.state(Studies);
  if (own.id > 0 && own.until <= now()) {
    own.learnt.push(own.id);
    own.news.push(own.id);
    own.id = 0;
    own.idleSince = own.idleSince + own.until;
    reached(session, 'research', own.learnt.length);
  }
  return own;
}

export const learntBy = (session: Session): readonly number[] => studies(session).learnt;

/** Whether he knows what has this name. */
export const knows = (session: Session, name: string): boolean =>
  learntBy(session).includes(technologies.findIndex(technology => technology.name === name) + 1);

/** That something waits for a technology, as messages carry it; nothing where it waits for none. */
export const waitsFor = (session: Session, technology?: { name: string }) =>
  technology ? [{ id: 1, name: technology.name, cmd: 'tech', unlock: Number(knows(session, technology.name)) }] : [];

/** The conveniences that come with technologies, as the client has their flags. */
export const comforts = (session: Session) =>
  Object.fromEntries(Object.entries(conveniences).map(([flag, [name]]) => [flag, Number(knows(session, name))]));

const groupOf = (session: Session) => epochs[session.state(Player).epoch - 1].group;
const idsOf = (wanted: number) => technologies.flatMap(({ group }, i) => (group === wanted ? [i + 1] : []));

/** The technologies that have to be learnt before this one. */
function needsOf(id: number): number[] {
  const { group, position } = technologies[id - 1];
  return treeOf(group)[position - 1].after.map(place => idsOf(group)[place - 1]);
}

function costOf(id: number): Pieces {
  const { group, position } = technologies[id - 1];
  const size = Math.round(100 * (1 + 0.3 * position) * 2.6 ** (group - 1));
  return [
    [SHIWU, size],
    [materials[group - 1], size],
  ];
}

function timeOf(session: Session, id: number): number {
  const { group, position } = technologies[id - 1];
  const share = Math.max(1 - improvement(session, CityAttribute.RESEARCH_TIME) / 10_000, SHORTEST);
  // A newcomer sees the first one end while he still looks at it.
  const seconds = group === 1 ? 10 * position : 10 * position + 55 * group - 35;
  return Math.round(seconds * share);
}

const mayBegin = (session: Session, id: number) => {
  const { id: current, learnt } = studies(session);
  return current === 0 && !learnt.includes(id) && needsOf(id).every(need => learnt.includes(need));
};

/** While something is researched, `idleSince` holds how long he had been at it, below zero. */
const idleOf = ({ id, idleSince }: Studies) => Math.min(id > 0 ? -idleSince : now() - idleSince, MOST_CARDS * A_CARD);
const cardsOf = (own: Studies) => Math.floor(idleOf(own) / A_CARD);

function tell(session: Session): void {
  const own = studies(session);
  const group = groupOf(session);
  const techList = idsOf(group).map(id => ({
    id,
    needEpoch: 3 * group - 2,
    prefixID: needsOf(id),
    needTime: timeOf(session, id),
    needProduct: records(costOf(id)),
    leftTime: own.learnt.includes(id) ? 0 : own.id === id ? own.until - now() : -1,
    isHelp: Number(own.id === id && own.isHelped),
    isUnLock: Number(own.news.includes(id)),
  }));
  own.news = [];
  session.push('GC_BUSINESS_TECH_QUERY', {
    techList,
    epoch: session.state(Player).epoch,
    group,
    isEnd: 1,
    lowerNum: itemRecord(CARD, cardsOf(own)),
    lowerTime: idleOf(own),
    leftTime: Math.max(own.cutAgain - now(), 0),
  });
}

/** Only what is being researched can be hurried. */
function hurry(session: Session, id: number, by: (own: Studies) => void): void {
  const own = studies(session);
  if (own.id === id && id > 0) by(own);
  tell(session);
}

export const improvements: Feature['improvements'] = session =>
  learntBy(session).map(id => [technologies[id - 1].attribute, technologies[id - 1].value] as const);

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID306]: session =>
    idsOf(groupOf(session)).some(id => mayBegin(session, id) && affords(session, costOf(id))),
};
export const deeds: Feature['deeds'] = { research: ['研发{1}项科技', 8001] };
export const path: Feature['path'] = [
  [3, 'research', 1, '在科技中研发第一项技术'],
  [6, 'research', 2, '研发{1}项科技'],
];

export const helps: Feature['helps'] = {
  219: () => [
    '每次只能研发一项科技，研发完成后立即生效。',
    '研发所需的科技须全部完成，才能研发其后的科技。',
    '加速卡每张缩短一分钟；也可请联盟成员相助。',
    '没有研发时，学者会备好加速卡，请记得领取。',
    '晋升官职可解锁更多科技。',
  ],
};

export const answers: Answers = {
  CG_BUSINESS_TECH_QUERY: tell,

  CG_BUSINESS_TECH_INFO(session, { id }) {
    if (technologies[id - 1]) session.push('GC_BUSINESS_TECH_INFO', { id, needProduct: records(costOf(id)) });
  },

  CG_BUSINESS_TECH_UNLOCK(session, { id }) {
    if (!idsOf(groupOf(session)).includes(id) || !mayBegin(session, id) || !pay(session, costOf(id))) return;
    const own = studies(session);
    const idleSince = -idleOf(own);
    // The time is reckoned while nothing is researched yet.
    own.until = now() + timeOf(session, id);
    own.id = id;
    own.isHelped = false;
    own.idleSince = idleSince;
    session.push('GC_BUSINESS_TECH_UNLOCK', {});
    tell(session);
  },

  CG_BUSINESS_TECH_HELP(session, { id }) {
    if (session.state(Guild).id === 0) announce(session, '尚未加入联盟');
    else
      hurry(session, id, own => {
        const { seconds, hands } = helpOf(session);
        if (!own.isHelped) own.until -= Math.round((own.until - now()) * (HELPED + hands * A_HAND)) + seconds;
        own.isHelped = true;
      });
  },

  CG_BUSINESS_TECH_LOWER(session, { id, num }) {
    hurry(session, id, own => {
      if (num > 0 && pay(session, [[CARD, num]])) own.until -= num * MINUTE;
    });
  },

  CG_BUSINESS_TECH_QUICKEN(session, { id, isFree }) {
    hurry(session, id, own => {
      if (own.cutAgain > now() || (!isFree && !charge(session, [[ITEM_ZUANSHI, CUT.price]]))) return;
      own.until -= CUT.seconds;
      own.cutAgain = now() + CUT.rest;
    });
  },

  CG_BUSINESS_TECH_GET_LOWER_ITEM(session) {
    const own = studies(session);
    const cards = cardsOf(own);
    const rest = idleOf(own) - cards * A_CARD;
    own.idleSince = own.id > 0 ? -rest : now() - rest;
    if (cards > 0) give(session, [[CARD, cards]]);
    tell(session);
  },
};
