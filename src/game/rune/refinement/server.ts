/*
 * Prices, previews and carries out the refining of a rune. Both answers find the rune through
 * runeAt and its price through costOf, so the query and the deed agree on what can be refined and
 * for how much. The query changes nothing, while the deed takes the spare rune and alters the
 * refined one in place.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { affords, charge, records } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { REFINED_FROM, REFINED_TO, type Rune, rollRune, runeRecord } from '../../../../server/world/runes';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { Recasts } from '../refresh/server';
import { type Place, Runes } from '../server';

const { ITEM_GOLD: SILVER } = ItemDefine;
const IRON = 207;

const costOf = ({ id }: Rune): Pieces => {
  // The first kind is step 1. The kind after it is step 2 and costs 10 iron and 400,000 silver.
  const step = id - REFINED_FROM + 1;
  return [
    [IRON, 5 * step],
    [SILVER, 200_000 * step],
  ];
};

/** The next kind: better by itself, with skills a grade higher. A new attribute is left to chance. */
function refined(rune: Rune): Rune {
  // The attributes held are kept, and only rolled ones beyond their number are added: two held and
  // three rolled give the third roll as the new one.
  const id = rune.id + 1;
  const { attrs } = rollRune(id);
  const skills = rune.skills.map(({ id, lv }) => ({ id, lv: Math.min(lv + 1, 3) }));
  return { ...rune, id, skills, attrs: [...rune.attrs, ...attrs.slice(rune.attrs.length)] };
}

/**
 * The upper bound is left out because refining adds one to the id, and the last kind has no next.
 */
const runeAt = (session: Session, place: Place): Rune | undefined => {
  const rune = session.state(Runes).at(place);
  return rune && rune.id >= REFINED_FROM && rune.id < REFINED_TO ? rune : undefined;
};

export const deeds: Feature['deeds'] = { refineRune: ['精炼兵符{1}次', 8047] };

export const helps: Feature['helps'] = {
  202: () => [
    '1、天龙符可精炼三次，每次消耗一枚天龙符和材料。',
    '2、精炼后兵符属性提升，全部技能提升一级。',
    '3、第二次精炼额外获得一条稀有属性。',
  ],
};

export const answers: Answers = {
  CG_FUWEN_JINGLIAN_QUERY(session, { fuwenID, fuwenIndex, pos, heroID, heroIndex }) {
    const rune = runeAt(session, { heroIndex, pos, fuwenIndex });
    if (!rune) return;
    const cost = costOf(rune);
    session.push('GC_FUWEN_JINGLIAN_QUERY', {
      fuwenID,
      fuwenIndex,
      pos,
      heroID,
      heroIndex,
      needItem: records(cost),
      isActive: Number(affords(session, cost)),
      newFuwen: runeRecord(refined(rune), 0),
    });
  },

  CG_FUWEN_JINGLIAN_DO(session, { costFuwenIdx, ...place }) {
    const runes = session.state(Runes);
    const rune = runeAt(session, place);
    const spare = runes.bag.get(costFuwenIdx);
    // The charge comes last, so that a wrong rune or spare ends the request before anything is
    // paid. A rune of the first kind would pass as its own spare without the comparison.
    if (!rune || spare?.id !== REFINED_FROM || spare === rune || !charge(session, costOf(rune))) return;
    runes.take(session, costFuwenIdx);
    // What was cast for the old kind does not fit the new one.
    session.state(Recasts).offers.delete(rune.index);
    runes.changed(session, place, Object.assign(rune, refined(rune)));
    did(session, 'refineRune');
    session.push('GC_FUWEN_JINGLIAN_DO', { isActive: 1 });
  },
};
