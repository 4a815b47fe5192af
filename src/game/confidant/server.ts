/*
 * Decides who is won, how fond they are, and what the player gains from it. Winning is not stored:
 * it follows from the keepsake in the bag, while `Favour` holds levels and points. A request is
 * checked in `answers`, changes the bag or `Favour`, and is answered with records built afresh, so
 * the change must come before the answer. The other exports read the same state for heroes,
 * talents, dots and comparisons. Ids in messages count from 1, hence the `- 1` at the tables.
 */
import type { Answers, Feature, Session } from '../../../server';
import { type Attrs, addAttrs } from '../../../server/attributes';
import { countOf, give, pay, records } from '../../../server/bag';
import { did, done } from '../../../server/deeds';
import { confidantsOf } from '../../../server/others';
import { confidants, heroOf } from '../../../server/world';
import { itemRecord, keepsakes } from '../../../server/world/items';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../net/separators';
import { IDTYPE } from '../role/others/comparison/categories';

const LAST_LEVEL = 100;
/** What they like, and how much. The numbers of the gifts count from 1. */
const gifts = [
  [313, 10],
  [307, 40],
  [308, 60],
  [320, 250],
] as const;

/** What the player does to win them: their numbers, and so often a deed. The dialog has five places. */
const wishes = [
  [5, 'stage', 30],
  [9, 'drill', 30],
  [10, 'arena', 50],
  [15, 'ladder', 50],
  [11, 'climb', 100],
] as const;

/** How fond they are of the player. Whose keepsake he has is a confidant of his. */
class Favour {
  static readonly kept = 'favour';
  /**
   * By confidant number. One without an entry is at level 1.
   */
  levels = new Map<number, number>();
  /** Towards the next level. */
  points = new Map<number, number>();

  begin(session: Session): void {
    if (session.isNew) return;
    confidants.forEach((_, i) => {
      // Spreads the starting levels between 8 and 44: the first gets 8, the fifth 8 + 44 % 37 =
      // 15. They are set for those not yet won too, whose status still depends on the keepsake.
      this.levels.set(i + 1, 8 + ((i * 11) % 37));
    });
  }

  levelOf(id: number): number {
    return this.levels.get(id) ?? 1;
  }
}

const needAt = (lv: number) => 50 + 10 * lv;
const isWon = (session: Session, id: number) => countOf(session, keepsakes[id - 1]) > 0;
const wonBy = (session: Session) => confidants.flatMap((_, i) => (isWon(session, i + 1) ? [i + 1] : []));

/** Whoever likes him grows fonder. */
export function endear(session: Session, id: number, points: number): void {
  const favour = session.state(Favour);
  let lv = favour.levelOf(id);
  let sum = (favour.points.get(id) ?? 0) + points;
  // `lv++` yields the old level, so its own need is taken off before the level rises. From level
  // 1, 130 points pay 60 and 70 and end at level 3 with 0.
  while (lv < LAST_LEVEL && sum >= needAt(lv)) sum -= needAt(lv++);
  favour.levels.set(id, lv);
  // At the last level nothing is left to fill, so the surplus is dropped.
  favour.points.set(id, lv < LAST_LEVEL ? sum : 0);
}

/**
 * `id` must lie within the table, as a missing row can't be taken apart. Ids from a request are
 * checked before they get here.
 */
function record(session: Session, id: number) {
  const [name, army, rating, desc] = confidants[id - 1];
  return {
    id,
    name,
    icon: String(id),
    body: String(id),
    desc,
    army,
    rating,
    status: Number(isWon(session, id)),
    lv: session.state(Favour).levelOf(id),
    loveIcon: iconsOf(session, id),
  };
}

const iconsOf = (session: Session, id: number) =>
  wishes.flatMap(([wisher, deed, max], i) => {
    if (wisher !== id) return [];
    // The icon's id is the wish's number, not the confidant's; the wishes dialog finds its task by
    // it. Progress stops at the goal: 45 deeds of 30 read 30/30.
    return [{ id: i + 1, item: itemRecord(keepsakes[id - 1]), cur: Math.min(done(session, deed), max), max, lv: 1 }];
  });

/** What shows on the screen where somebody's wish is fulfilled, until the player has won him. */
export const loveIcons = (session: Session, at: (typeof wishes)[number][1]) =>
  wishes.flatMap(([id, deed]) => (deed === at && !isWon(session, id) ? iconsOf(session, id) : []));

export const ownConfidants = (session: Session) => wonBy(session).map(id => record(session, id));

function tellAll(session: Session): void {
  session.push('GC_BUSINESS_LOVELY_QUERY', { list: confidants.map((_, i) => record(session, i + 1)) });
}

function tellOne(session: Session, id: number): void {
  const favour = session.state(Favour);
  const lv = favour.levelOf(id);
  session.push('GC_BUSINESS_LOVELY_INFO', {
    exp: favour.points.get(id) ?? 0,
    expMax: needAt(lv),
    lv,
    lvMax: LAST_LEVEL,
    list: gifts.map(([item], i) => ({ id: i + 1, item: itemRecord(item) })),
    role: itemRecord(keepsakes[id - 1]),
    desc: confidants[id - 1][3],
    getWay: wishes.some(([wisher]) => wisher === id) ? '完成其心愿，或开启红颜锦囊' : '开启红颜锦囊',
  });
}

function tellWishes(session: Session): void {
  const list = wishes.map(([id, deed, max], i) => {
    // The text and screen come from the feature that declares the deed. A wish for a deed that no
    // feature declares would throw here.
    const [text, panelID] = session.features.find(({ deeds }) => deeds?.[deed])!.deeds![deed];
    return { id: i + 1, love: record(session, id), desc: [text, max].join(SEPARATOR), panelID };
  });
  session.push('GC_BUSINESS_LOVELY_GIVE', { list });
}

/**
 * Serves both the dot and the claim, so the dot shows just when a claim would succeed.
 */
const isGranted = (session: Session, [id, deed, max]: (typeof wishes)[number]) =>
  !isWon(session, id) && done(session, deed) >= max;

/** Those of a troop type strengthen its heroes. */
export function bonuses(session: Session, hero: { id: number }): Attrs {
  const sum: Attrs = {};
  const { army } = heroOf(hero.id);
  for (const id of session.reckon(wonBy)) {
    const [, troop, , , [first, value, second, other]] = confidants[id - 1];
    if (troop !== army) continue;
    const lv = session.state(Favour).levelOf(id);
    // Both attributes grow straight with the level: a value of 3 gives 60 at level 20.
    addAttrs(sum, [
      { key: first[0], value: value * lv },
      { key: second[0], value: other * lv },
    ]);
  }
  return sum;
}

export const improvements: Feature['improvements'] = session =>
  wonBy(session).flatMap(id => {
    const talents = confidants[id - 1][5];
    // One step for ten full levels: level 9 gives 0 and level 29 gives 2. The talents lie flat in
    // threes of key, base and gain, so below level 10 the base counts alone.
    const step = Math.floor(session.state(Favour).levelOf(id) / 10);
    return [0, 3, 6].map(i => [talents[i], talents[i + 1] + talents[i + 2] * step] as const);
  });

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10027]: session => wishes.some(wish => isGranted(session, wish)),
};
export const deeds: Feature['deeds'] = { loveGift: ['向知己赠礼{1}次', 314, 1] };
/** The first of them comes by herself. */
export const path: Feature['path'] = [
  [
    22,
    'loveGift',
    1,
    '结识第一位知己，为她备份薄礼',
    [
      [keepsakes[0], 1],
      [gifts[0][0], 3],
    ],
  ],
];

const sum = (levels: readonly { lv: number }[]) => levels.reduce((total, { lv }) => total + lv, 0);
export const compared: Feature['compared'] = {
  [IDTYPE.HONGYAN]: {
    name: '知己',
    screen: 314,
    feature: RoleSystemId.ROLE_SYSTEM_ID10027,
    // Both sides use the same factor, so the figures compare: levels 10 and 15 make 25 × 200 =
    // 5000.
    own: session => sum(ownConfidants(session)) * 200,
    other: rival => sum(confidantsOf(rival)) * 200,
    tell: (session, rival) =>
      session.push('GC_ROLE_COMPARE_LOVELY', { self: ownConfidants(session), other: confidantsOf(rival) }),
  },
};

export const helps: Feature['helps'] = {
  211: () => [
    '得到信物，便与其主人结为知己。',
    '知己增益同兵种的武将，其天赋惠及全城。',
    '赠礼可提升好感，好感每升十级，天赋便精进一层。',
  ],
};

export const answers: Answers = {
  CG_BUSINESS_LOVELY_QUERY: tellAll,

  CG_BUSINESS_LOVELY_INFO(session, { id }) {
    if (confidants[id - 1]) tellOne(session, id);
  },

  CG_BUSINESS_LOVELY_LVUP(session, { id, itemIndex, cnt }) {
    const gift = gifts[itemIndex - 1];
    // These checks stand before the payment, so no gift is spent on someone not won or already at
    // the last level.
    if (!gift || !confidants[id - 1] || !isWon(session, id) || session.state(Favour).levelOf(id) >= LAST_LEVEL) return;
    const count = Math.min(cnt, countOf(session, gift[0]));
    // A count of zero or less ends here, and the points are added once the payment has gone
    // through.
    if (count <= 0 || !pay(session, [[gift[0], count]])) return;
    endear(session, id, gift[1] * count);
    did(session, 'loveGift', count);
    tellOne(session, id);
  },

  CG_BUSINESS_LOVELY_GIVE: tellWishes,

  CG_BUSINESS_LOVELY_GET(session, { id }) {
    const wish = wishes[id - 1];
    // The keepsake given below makes the confidant won, so a repeated claim stops here.
    if (!wish || !isGranted(session, wish)) return;
    // `id` is the wish's number: wish 1 belongs to confidant 5, whose keepsake is at index 4.
    const keepsake = [[keepsakes[wish[0] - 1], 1]] as const;
    give(session, keepsake);
    session.push('GC_SUIPIAN_SUMMON', { list: records(keepsake) });
    tellWishes(session);
  },
};
