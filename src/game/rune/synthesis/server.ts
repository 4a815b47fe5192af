/*
 * Answers the client on melting two to five like runes into one. A query only quotes chance, price
 * and waste; the melting itself checks the chosen runes, charges silver, takes the runes and then
 * rolls. Quote and deed use the same helpers and the same table, so they agree. A failure adds to
 * Furnace, which lives in the session's state beside Runes.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { charge } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { exampleOfRune, kindOfRune, type Rune, runeRecord } from '../../../../server/world/runes';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { Runes } from '../server';

const SILVER = ItemDefine.ITEM_GOLD;
/** The best that comes of melting. */
const BEST = 80_005;
/**
 * Also the offset into chances: a count of 5 reads entry 3, which is 100.
 */
const LEAST = 2;
/** In percent, for two runes and more. */
const chances = [40, 60, 80, 100];

/** Failures are not quite in vain: they fill the furnace. */
export class Furnace {
  static readonly kept = 'runeFurnace';
  value = 0;

  begin(session: Session): void {
    if (!session.isNew) this.value = 1000;
  }
}

const madeOf = (id: number) => Math.min(id + 1, BEST);
/**
 * For 3 runes of rarity 2 this is 2000 * 3 * 4 = 24000.
 */
const priceOf = (id: number, count: number) => 2000 * count * kindOfRune(id).rarity ** 2;
const wasteOf = (id: number, count: number) => 5 * count * kindOfRune(id).rarity ** 2;

/** The runes of the bag that are meant, if they can be melted together. */
function chosenRunes(session: Session, indexes: readonly number[]): Rune[] | null {
  const { bag } = session.state(Runes);
  // Repeated indexes fall away in the Set and unknown ones in flatMap; either leaves fewer runes
  // than were asked for, and the whole choice is refused.
  const runes = [...new Set(indexes)].flatMap(index => bag.get(index) ?? []);
  const isWhole = runes.length === indexes.length && chances[runes.length - LEAST] !== undefined;
  return isWhole && runes.every(({ id }) => id === runes[0].id && id <= BEST) ? runes : null;
}

export const helps: Feature['helps'] = {
  58: () => [
    '1、放入2至5枚同阶兵符，可合成一枚高一阶的兵符。',
    '2、放入的兵符越多，成功率越高；5枚必定成功。',
    '3、无论成败，放入的兵符都会消失。',
    '4、合成失败会积累熔炼值，满1000可兑换兵符。',
  ],
};

export const deeds: Feature['deeds'] = { meltRunes: ['合成兵符{1}次', 9] };

export const answers: Answers = {
  CG_ASK_LOGIN: session => void session.state(Furnace),

  CG_FUWEN_SMELT_VAL_QUERY(session) {
    session.push('GC_FUWEN_SMELT_VAL_QUERY', { accountSmeltVal: session.state(Furnace).value });
  },

  CG_FUWEN_HECHENG_QUERY(session, { fuwenID, fuwenCnt }) {
    // A count outside 2 to 5 finds no entry, and the query stays unanswered.
    const successRate = chances[fuwenCnt - LEAST];
    if (successRate === undefined || fuwenID > BEST) return;
    session.push('GC_FUWEN_HECHENG_QUERY', {
      successRate,
      costJinbi: priceOf(fuwenID, fuwenCnt),
      newFuwen: exampleOfRune(madeOf(fuwenID)),
      smeltVal: wasteOf(fuwenID, fuwenCnt),
      accountSmeltVal: session.state(Furnace).value,
    });
  },

  CG_FUWEN_HECHENG(session, { fuwenIndexList }) {
    const melted = chosenRunes(session, fuwenIndexList);
    if (!melted) return;
    const [{ id }] = melted;
    const count = melted.length;
    if (!charge(session, [[SILVER, priceOf(id, count)]])) return;
    const runes = session.state(Runes);
    // Taken before the roll, so they are gone whichever way it falls.
    for (const { index } of melted) runes.take(session, index);
    did(session, 'meltRunes');
    // With two runes 0.39 gives 39, below 40, and succeeds; 0.4 gives 40 and fails. Five always
    // succeed, as the product stays below 100.
    if (Math.random() * 100 < chances[count - LEAST]) {
      const rune = runes.make(madeOf(id));
      runes.put(session, rune);
      session.push('GC_FUWEN_HECHENG_SUCCESS', { fuwen: runeRecord(rune) });
      return;
    }
    const furnace = session.state(Furnace);
    const smeltVal = wasteOf(id, count);
    furnace.value += smeltVal;
    session.push('GC_FUWEN_HECHENG_FAIL', { smeltVal, accountSmeltVal: furnace.value });
  },
};
