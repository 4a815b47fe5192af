/*
 * Answers for the towns that are not fought over: markets, treasuries and quizzes. A visit goes by
 * the kind of town to the goods or the hoard, or to the plain town answer where no special one
 * exists. What a player has bought, drawn and been asked is kept in his war record, and each
 * request is checked against it before anything is paid or given.
 */
import type { Answers, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, give, records } from '../../../../server/bag';
import { oneOf } from '../../../../server/random';
import { itemRecord, worth } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { TownState } from '../buildTypes';
import { type Town, type TownKind, townOf } from '../map/plan';
import { drawsLeft, isReached, mapRecord, stateOf, take, tellTown, tellTowns, tire } from '../towns/server';
import { warOf } from '../week/server';
import { questions } from './questions';

const { ITEM_WORLDMARKET: COIN, ITEM_GOLD, ITEM_ZUANSHI, ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN } = ItemDefine;
const { NEWS, OPEN } = TownState;

// Markets and treasuries.

/** What is sold: how many, how often, at how many percent of the price, for ingots or for the coins of the war. */
const goods: readonly (readonly [item: number, count: number, most: number, percent: number, currency: number])[] = [
  [ITEM_ZHAOJINLIN, 1, 5, 80, COIN],
  [ITEM_JINJIEGUO, 500, 10, 0, COIN],
  [ITEM_YINGHUN, 500, 10, 0, COIN],
  [ITEM_GOLD, 50_000, 5, 75, COIN],
  [ItemDefine.ITEM_SHENJIANGLING, 1, 3, 90, ITEM_ZUANSHI],
  [ITEM_ZHAOJINLIN, 5, 2, 70, ITEM_ZUANSHI],
];
/**
 * The percentage is taken off the worth of the whole pack, and 0 means the full price. A pack of 5
 * worth 10 each, at 80 percent, for a currency worth 2, costs 50 * 80 / 100 / 2 = 20. The lower
 * bound of 1 keeps a cheap item from being rounded to nothing.
 */
const priceOf = ([item, count, , percent, currency]: (typeof goods)[number]) =>
  Math.max(Math.round((worth(item) * count * (percent || 100)) / 100 / worth(currency)), 1);
/**
 * Takes the number of the row counted from 1, both when listing and when buying. A reordered
 * `goods` would hand the counts already kept to other rows.
 */
const keyOf = (town: number, index: number) => `${town}-${index}`;

/**
 * The place in this list, counted from 1, is what the record of draws keeps, so moving a prize
 * changes what earlier draws stand for.
 */
const hoard: Pieces = [
  [ITEM_ZUANSHI, 100],
  [ITEM_ZHAOJINLIN, 2],
  [COIN, 300],
  [ITEM_GOLD, 40_000],
  [ITEM_JINJIEGUO, 300],
  [ITEM_YINGHUN, 300],
];

/** Shows him what there is behind the gate. */
const visits: Partial<Record<TownKind, (session: Session, town: Town) => void>> = {
  market(session, { id }) {
    const { bought } = warOf(session);
    const list = goods.map((row, i) => {
      const [item, count, buyCntMax, zhe, currency] = row;
      const buyCnt = bought.get(keyOf(id, i + 1)) ?? 0;
      return { id: i + 1, item: itemRecord(item, count), costItem: itemRecord(currency, priceOf(row)), buyCnt, buyCntMax, zhe };
    });
    session.push('GC_WORLDWAR_BUILD_SHOP', { id, list });
  },
  treasury(session, { id }) {
    const war = warOf(session);
    const won = war.draws.get(id) ?? [];
    const items = hoard.map(([item, count], i) => ({
      index: i + 1,
      item: itemRecord(item, count),
      isGet: Number(won.includes(i + 1)),
    }));
    session.push('GC_WORLDWAR_BUILD_BAOKU', { id, leftCnt: drawsLeft(war, id), items });
  },
};

/** When the week ends the towns are lost, also to whoever stands in one of them: he is told why nothing happens there. */
function mayEnter(session: Session, town: Town): boolean {
  const isOpen = isReached(warOf(session), town);
  if (!isOpen) announce(session, '须先攻占相邻的城池');
  return isOpen;
}

function visit(session: Session, town: Town): void {
  const war = warOf(session);
  const call = visits[town.kind];
  // Kinds without an entry in `visits` are told about without the check; only markets and
  // treasuries have to be reached first.
  if (!call) tellTown(session, town);
  else if (mayEnter(session, town)) call(session, town);
  if (town.kind !== 'market' || stateOf(session, town) !== NEWS) return;
  // Noted before `mapRecord` runs, so the record that is sent is made after the visit has been
  // counted.
  war.seen.push(town.id);
  session.push('GC_WORLDWAR_BUILD_UPDATE', { data: mapRecord(session, town) });
}

/** The answers stand in another order each time; the client sends their numbers. */
function askQuestion(session: Session, town: Town): void {
  const war = warOf(session);
  // The counter chooses both the question and the turn of its answers, so asking again without
  // answering shows the same thing.
  const [question, ...choices] = questions[war.question % questions.length];
  const first = war.question % choices.length;
  // Numbered before they are turned, so the right answer, which stands first in the row, keeps
  // number 1 wherever it appears. With four choices and a counter of 5 the order sent is 2, 3, 4,
  // 1.
  const answers = choices.map((answer, i) => ({ index: i + 1, answer }));
  session.push('GC_WORLDWAR_QUESTION_QUERY', {
    id: town.id,
    question,
    answers: [...answers.slice(first), ...answers.slice(0, first)],
  });
}

/**
 * Only a quiz town that is open asks or takes an answer. Once it is taken, a repeated answer does
 * nothing.
 */
const isAsking = (session: Session, town: Town | undefined): town is Town =>
  town?.kind === 'quiz' && stateOf(session, town) === OPEN;

export const answers: Answers = {
  CG_WORLDWAR_BUILD_QUERY(session, { id }) {
    const town = townOf(id);
    if (town) visit(session, town);
  },

  CG_WORLDWAR_QUESTION_QUERY(session, { id }) {
    const town = townOf(id);
    if (isAsking(session, town)) askQuestion(session, town);
  },

  CG_WORLDWAR_QUESTION_ANSWER(session, { id, selectIndex }) {
    const town = townOf(id);
    if (!isAsking(session, town)) return;
    const isRight = selectIndex === 1;
    // `tire` is reached only for a wrong answer, so a right one costs nothing. Without stamina it
    // ends here: the question stays the same and the client's dialog stays open.
    if (!isRight && !tire(session)) return announce(session, '体力不足');
    // Moves on after a wrong answer as well, so the next try brings another question or another
    // order.
    warOf(session).question++;
    session.push('GC_WORLDWAR_QUESTION_ANSWER', { id });
    announce(session, isRight ? '答对了，城门为主公而开！' : '答错了，请主公再想一想');
    if (!isRight) return;
    // Taken first, so that the messages after it already describe the town as won.
    take(session, town);
    tellTown(session, town);
    tellTowns(session, id);
  },

  CG_WORLDWAR_BAOKU_GET(session, { id }) {
    const war = warOf(session);
    const town = townOf(id);
    if (town?.kind !== 'treasury' || !mayEnter(session, town)) return;
    if (drawsLeft(war, id) <= 0) return announce(session, '抽奖次数已用完');
    const won = war.draws.get(id) ?? [];
    // Numbers from 1 to 6 without those already won. After draws of 2 and 5, one of 1, 3, 4 and 6
    // comes next.
    const left = hoard.map((_, i) => i + 1).filter(index => !won.includes(index));
    const index = oneOf(left);
    const prize = [hoard[index - 1]];
    // Recorded before the answer is built, so that `leftCnt` already counts this draw.
    war.draws.set(id, [...won, index]);
    give(session, prize);
    session.push('GC_WORLDWAR_BAOKU_GET', { id, index, items: records(prize), leftCnt: drawsLeft(war, id) });
    session.push('GC_WORLDWAR_BUILD_UPDATE', { data: mapRecord(session, town) });
  },

  CG_WORLDWAR_SHOP_BUY(session, { id, index }) {
    const war = warOf(session);
    const town = townOf(id);
    const row = goods[index - 1];
    // An index outside the list gives no row and is dropped without a word, as is a town of
    // another kind.
    if (town?.kind !== 'market' || !row || !mayEnter(session, town)) return;
    const [item, count, most, , currency] = row;
    const key = keyOf(id, index);
    const bought = war.bought.get(key) ?? 0;
    // The limit is checked before payment, so a sold-out row costs nothing.
    if (bought >= most) return announce(session, '已售罄');
    // Goods and count follow only when the payment succeeds; otherwise the client gets no purchase
    // answer.
    if (!charge(session, [[currency, priceOf(row)]])) return;
    war.bought.set(key, bought + 1);
    give(session, [[item, count]]);
    session.push('GC_WORLDWAR_SHOP_BUY', { id, index, items: records([[item, count]]) });
  },
};
