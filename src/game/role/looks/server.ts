/*
 * Answers what a player asks about his name, head, body, frame and title. Lists of looks are
 * computed anew from his level, rank and heroes at each request, and a look can be put on only if
 * its entry is active. The session keeps what was chosen, how often a name was changed and how
 * much of each tab was seen. Red dots come from comparing those seen counts with what is earned
 * now, so a query marks its tab before it replies.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { type Attrs, attrList } from '../../../../server/attributes';
import { countOf, pay } from '../../../../server/bag';
import { inParts } from '../../../../server/parts';
import { Player } from '../../../../server/player';
import { oneOf } from '../../../../server/random';
import { ownPower, Roster } from '../../../../server/roster';
import { epochs, firstBody, frames, grades, heroes, PLAYERS, rival } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../../net/separators';

/** In ingots. The first change is free. */
const NAME_PRICE = 200;
/** With it a change costs nothing else. */
const CARD = 133;
/**
 * Longer lists go out in several messages, and isEnd tells the client when it has them all.
 */
const IN_ONE_MESSAGE = 40;

const surnames = ['赵', '钱', '孙', '李', '周', '吴', '郑', '王', '慕容', '上官', '欧阳', '令狐', '诸葛', '独孤', '南宫', '夏侯'];
const givenNames = [
  '长风',
  '听雪',
  '无忌',
  '清扬',
  '破军',
  '照夜',
  '怀瑾',
  '星河',
  '归鸿',
  '惊鸿',
  '未央',
  '青崖',
  '望舒',
  '云起',
];

/**
 * Joins template and value without filling in {1}; whoever reads the text does that.
 */
const told = (template: string, value: string | number) => [template, value].join(SEPARATOR);

/** How often he has changed his name. */
class Names {
  static readonly kept = 'names';
  changes = 0;
}

/** The first change is free. */
function costOf(session: Session): Pieces {
  // An empty cost means that there is nothing to pay. After that a card goes before ingots: with
  // one card the cost is [[133, 1]], without any it is 200 ingots.
  if (session.state(Names).changes === 0) return [];
  return countOf(session, CARD) > 0 ? [[CARD, 1]] : [[ItemDefine.ITEM_ZUANSHI, NAME_PRICE]];
}
/**
 * Only ingots count as a price, so both a free change and one paid by card are quoted as 0.
 */
const priceOf = (session: Session) => costOf(session).find(([item]) => item !== CARD)?.[1] ?? 0;
/**
 * Rivals are numbered from 1 to PLAYERS, hence i + 1.
 */
const isTaken = (name: string) => Array.from({ length: PLAYERS }, (_, i) => rival(i + 1)).some(other => other.name === name);

interface Look {
  headID: number;
  body: string;
  isActive: number;
  desc: string;
}

/** A lord dresses by his rank. */
function dresses(session: Session): Look[] {
  const { epoch, sex } = session.state(Player);
  // Each grade spans three epochs and takes the clothes of its first. Grade index 1 uses epochs[3]
  // and is active from epoch 4 on, since 4 > 3.
  return grades.map((grade, i) => {
    const body = sex === 2 ? epochs[i * 3].woman : epochs[i * 3].man;
    return { headID: Number(body), body, isActive: Number(epoch > i * 3), desc: told('晋升至{1}后解锁', grade) };
  });
}

/** What he can look like: as he began, as a lord of a rank that he has reached, or like a hero whom he has. */
function faces(session: Session): Look[] {
  const owned = new Set(Array.from(session.state(Roster).heroes.values(), ({ id }) => id));
  // Heroes of grade 4 and above are listed even when he lacks them, as something to aim for; lower
  // ones appear once he owns them.
  const known = heroes.filter(({ grade, id }) => grade >= 4 || owned.has(id));
  return [
    { headID: Number(firstBody), body: firstBody, isActive: 1, desc: '' },
    ...dresses(session),
    ...known.map(({ id, icon, body, name }) => {
      // Head and body of a hero have different ids, so headID is the icon and body is kept apart.
      return { headID: icon, body, isActive: Number(owned.has(id)), desc: told('招募{1}后解锁', name) };
    }),
  ];
}

/**
 * A frame has no id of its own: its number is its place in frames plus 1, so reordering that list
 * would change what players wear.
 */
const framesOf = (session: Session): Look[] =>
  frames.map((level, i) => {
    const isActive = Number(session.state(Player).level >= level);
    return { headID: i + 1, body: '', isActive, desc: told('{1}级解锁', level) };
  });

type Title = readonly [icon: number, text: string, attrs: Attrs, has: (session: Session) => boolean];

const level = (least: number) => (session: Session) => session.state(Player).level >= least;
const following = (least: number) => (session: Session) => session.state(Roster).heroes.size >= least;
const power = (least: number) => (session: Session) => ownPower(session) >= least;

/** The titles of honour, numbered from 1, with what they give to all heroes of whoever wears one. */
const titles: readonly Title[] = [
  [91003, told('主公达到{1}级', 30), { ATK_RATE: 100 }, level(30)],
  [91002, told('主公达到{1}级', 70), { ATK_RATE: 300, HP_RATE: 100 }, level(70)],
  [91001, told('主公达到{1}级', 110), { ATK_RATE: 600, HP_RATE: 300 }, level(110)],
  [7000031, told('拥有{1}名武将', 20), { HP_RATE: 100 }, following(20)],
  [7000030, told('拥有{1}名武将', 60), { HP_RATE: 300, DEF_RATE: 100 }, following(60)],
  [7000029, told('拥有{1}名武将', 120), { HP_RATE: 600, DEF_RATE: 300 }, following(120)],
  [8103, told('战力达到{1}万', 100), { SPEED_RATE: 100 }, power(1_000_000)],
  [8102, told('战力达到{1}万', 300), { SPEED_RATE: 200, ATK_RATE: 200 }, power(3_000_000)],
  [8101, told('战力达到{1}万', 1000), { SPEED_RATE: 400, ATK_RATE: 400 }, power(10_000_000)],
];
/**
 * findIndex gives -1 when no icon matches, so 0 stands for no title and otherwise the result is
 * the number that the client knows.
 */
const wornTitle = (session: Session) => titles.findIndex(([icon]) => icon === session.state(Player).title) + 1;

/**
 * Without a title the index is -1, which finds no entry and so gives no bonus.
 */
export const sharedBonuses: Feature['sharedBonuses'] = session => titles[wornTitle(session) - 1]?.[2] ?? {};

/** The tabs of his looks, by the list that each asks for. */
const tabs: Record<number, number> = { 1: 0, 6: 1, 4: 3 };
/**
 * Titles have a query of their own, so their tab is missing from the map above. Tab numbers index
 * the arrays of earned and seen.
 */
const TITLES = 2;

/** How much he has earned for each tab. Heroes don't count, or every recruit would be news. */
function earned(session: Session): number[] {
  const [clothes, around] = [dresses(session), framesOf(session)].map(looks => looks.filter(look => look.isActive).length);
  // Clothes stand twice because heads and bodies are separate tabs that unlock together but are
  // seen separately.
  return [clothes, clothes, titles.filter(([, , , isEarned]) => isEarned(session)).length, around];
}

/** What of it he has seen: the rest has a red dot. */
class Wardrobe {
  static readonly kept = 'wardrobe';
  seen: number[] = [];

  begin(session: Session): void {
    this.seen = earned(session);
  }
}

/**
 * Compares counts, not items: 2 earned against 1 seen gives 1. While seen is empty the comparison
 * with undefined is false, so there is no dot.
 */
const news = (session: Session) => earned(session).map((count, tab) => Number(count > session.state(Wardrobe).seen[tab]));

function markSeen(session: Session, tab: number): void {
  session.state(Wardrobe).seen[tab] = earned(session)[tab];
}

export const dots: Feature['dots'] = { [RoleSystemId.ROLE_SYSTEM_ID401]: session => news(session).includes(1) };

function tellLooks(session: Session, type: number): void {
  const { head, headFrame, body } = session.state(Player);
  const list = type === 4 ? framesOf(session) : faces(session);
  // Heads and frames are stored by the id that the list uses. A body is stored as a string, so its
  // entry is looked up, with 0 if none fits.
  const useID = type === 4 ? headFrame : type === 1 ? head : (list.find(look => look.body === body)?.headID ?? 0);
  for (const { part, isEnd } of inParts(list, IN_ONE_MESSAGE))
    session.push('GC_ROLE_HEAD_QUERY', { type, headList: part, useID, isEnd, isDot: news(session) });
}

const tellTitles = (session: Session) =>
  session.push('GC_CHENGHAO_QUERY', {
    id: wornTitle(session),
    list: titles.map(([icon, desc, attrs, has], i) => {
      return { id: i + 1, order: i + 1, icon, desc, attrs: attrList(attrs), isActive: Number(has(session)) };
    }),
  });

/** Whoever has said who he is looks like it. */
function dress(session: Session): void {
  const player = session.state(Player);
  // Clothes of the first epoch; for them body and head share one number, unlike those of heroes.
  const [{ man, woman }] = epochs;
  player.body = player.sex === 2 ? woman : man;
  player.head = Number(player.body);
  session.push('GC_ROLE_HEAD_SET', { headID: player.head });
  session.push('GC_ROLE_BODY_SET', { bodyID: player.head });
}

/**
 * Locked entries are in the lists too, so being listed is not enough to be worn.
 */
const has = (looks: Look[], fits: (look: Look) => boolean) => looks.some(look => look.isActive === 1 && fits(look));

export const answers: Answers = {
  CG_ROLE_HEAD_QUERY(session, { type }) {
    // Must come before the reply, or its isDot would still show a dot on the tab just opened.
    markSeen(session, tabs[type]);
    tellLooks(session, type);
  },

  CG_ROLE_HEAD_SET(session, { headID }) {
    if (!has(faces(session), look => look.headID === headID)) return;
    session.state(Player).head = headID;
    session.push('GC_ROLE_HEAD_SET', { headID });
    tellLooks(session, 1);
  },

  CG_ROLE_BODY_SET(session, { bodyID }) {
    // Ids arrive as numbers while bodies are strings, hence the conversion. A body that he may not
    // wear is ignored without an answer.
    if (!has(faces(session), look => look.body === String(bodyID))) return;
    session.state(Player).body = String(bodyID);
    session.push('GC_ROLE_BODY_SET', { bodyID });
    tellLooks(session, 6);
  },

  CG_ROLE_FRAME_SET(session, { frameID }) {
    if (!has(framesOf(session), look => look.headID === frameID)) return;
    session.state(Player).headFrame = frameID;
    session.push('GC_ROLE_FRAME_SET', { frameID });
    tellLooks(session, 4);
  },

  CG_CHENGHAO_QUERY(session) {
    markSeen(session, TITLES);
    tellTitles(session);
  },

  /** The one that he wears comes off. */
  CG_CHENGHAO_USE(session, { id }) {
    // An id outside 1 to 9 finds no title; the empty array then leaves icon undefined and the
    // request is dropped.
    const [icon, , , isEarned] = titles[id - 1] ?? [];
    if (!icon) return;
    if (!isEarned(session)) {
      announce(session, '尚未获得此称号');
      return;
    }
    const player = session.state(Player);
    player.title = player.title === icon ? 0 : icon;
    tellTitles(session);
  },

  CG_ROLE_CHANGE_NAME_QUERY: session => session.push('GC_ROLE_CHANGE_NAME_QUERY', { price: priceOf(session) }),
  CG_ROLE_RANDOM_NAME: session => session.push('GC_ROLE_RANDOM_NAME', { xing: oneOf(surnames), name: oneOf(givenNames) }),

  /** Only the first naming tells a sex. */
  CG_ROLE_CHANGE_NAME(session, { roleName, sex }) {
    const player = session.state(Player);
    // A sex other than 0 marks the naming at the start, which neither costs anything nor counts as
    // a change.
    const isFirst = sex !== 0;
    const tip = isTaken(roleName) ? '名字已被使用' : '元宝不足';
    // The order matters: pay runs last, so a name that is taken costs nothing.
    if (isTaken(roleName) || !(isFirst || pay(session, costOf(session))))
      session.push('GC_ROLE_CHANGE_NAME', { sex: player.sex, tip });
    else {
      player.name = roleName;
      // A later change sends 0 and keeps the sex he has.
      player.sex = sex || player.sex;
      if (!isFirst) session.state(Names).changes++;
      session.push('GC_ROLE_CHANGE_NAME', { sex: player.sex, ret: 1 });
      // Has to follow the new sex, because dress chooses the clothes by it.
      if (isFirst) dress(session);
    }
  },
};
