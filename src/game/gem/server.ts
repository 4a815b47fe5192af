/*
 * Fuses four gems into one of the next grade and breaks gems down into materials. Both the preview
 * and the fusing itself go through fusionOf and costOf, so the price shown is the price charged,
 * and the ids are checked anew when it is done. Nothing is kept between the two requests. Breaking
 * down works the same way with partsOf, which the preview and the act share.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { charge, countOf, give, records, reward } from '../../../server/bag';
import { did } from '../../../server/deeds';
import { oneOf } from '../../../server/random';
import { anyGem, betterGem, gemKindOf, gemKinds } from '../../../server/world/gems';
import { itemRecord, items } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';

const { ITEM_GOLD: SILVER, ITEM_SHENQI_EXP_ID2: DUST } = ItemDefine;
const WHETSTONE = 212;
const PIECES = 4;
const BEST = 7;

interface Fusion {
  type: number;
  /**
   * The grade that goes in; the gem that comes out is one higher.
   */
  rare: number;
  /** Where all four are of one kind. */
  made: number | undefined;
}

/** What comes of four gems, which must have one shape and one grade. */
function fusionOf(ids: readonly number[]): Fusion | null {
  const kinds = ids.map(id => gemKindOf(id));
  // The default keeps an empty list, or a first id that is no gem, from throwing: type is then
  // undefined and the fusion is refused below.
  const [[, type] = [], ...others] = kinds;
  // An unknown item counts as the best grade, which the check below refuses.
  const rare = items.get(ids[0])?.rare ?? BEST;
  // The others start at the second gem, hence i + 1 to find the id that belongs to a kind.
  const isAlike = others.every((kind, i) => kind?.[1] === type && items.get(ids[i + 1])?.rare === rare);
  if (ids.length !== PIECES || type === undefined || !isAlike || rare >= BEST) return null;
  return { type, rare, made: ids.every(id => id === ids[0]) ? betterGem(ids[0]) : undefined };
}

/**
 * Four gems of grade 3 cost 6 of WHETSTONE and 15000 of SILVER.
 */
const costOf = ({ rare }: Fusion): Pieces => [
  [WHETSTONE, 2 * rare],
  [SILVER, 5000 * rare],
];

function madeOf({ type, rare, made }: Fusion): number {
  const kinds = gemKinds.filter(kind => kind[1] === type);
  // A kind begins with the number its ids are counted from: for gems of grade 3 the result is that
  // number + 4. The kinds that went in can be drawn too.
  return made ?? oneOf(kinds)[0] + rare + 1;
}

/** For one that is broken down. */
const partsOf = (id: number): Pieces => {
  // Callers check gemKindOf first; an id that items does not know would throw here.
  const { rare } = items.get(id)!;
  return [
    [DUST, rare],
    [WHETSTONE, 2 * rare],
  ];
};

/** A player of some weeks can try everything once. */
class Stones {
  static readonly kept = 'gems';

  begin(session: Session): void {
    if (!session.isNew) give(session, [[WHETSTONE, 60]]);
  }
}

export const helps: Feature['helps'] = {
  192: () => [
    '1、四颗形状与品阶相同的宝石，可合成一颗高一阶的宝石。',
    '2、四颗同种，所得亦同种；否则为同形宝石中的任意一种。',
    '3、多余的宝石可在背包中分解。',
  ],
};

export const deeds: Feature['deeds'] = { fuseGem: ['合成宝石{1}颗', 8045, 1] };

export const answers: Answers = {
  CG_ASK_LOGIN: session => void session.state(Stones),

  CG_LIANBAO_GEM_HECHENG_QUERY_BASE(session) {
    // These counts are what the player holds, not a price. The price depends on the grade and
    // comes once gems are chosen.
    const costItems = [WHETSTONE, SILVER].map(id => itemRecord(id, countOf(session, id)));
    session.push('GC_LIANBAO_GEM_HECHENG_QUERY_BASE', { costItems });
  },

  /** Without items the four do not go together. */
  CG_LIANBAO_GEM_HECHENG_QUERY_ITEM(session, { itemIDList }) {
    const fusion = fusionOf(itemIDList);
    session.push(
      'GC_LIANBAO_GEM_HECHENG_QUERY_ITEM',
      fusion
        ? {
            itemList: itemIDList.map(id => itemRecord(id)),
            costItem: records(costOf(fusion)),
            hechengItem: fusion.made ? [itemRecord(fusion.made)] : [],
            randIconID: fusion.made ? [] : [anyGem(fusion.type)],
          }
        : {},
    );
  },

  CG_LIANBAO_GEM_HECHENG_DO(session, { itemIDList }) {
    const fusion = fusionOf(itemIDList);
    if (!fusion || !charge(session, [...itemIDList.map(id => [id, 1] as const), ...costOf(fusion)])) return;
    // Drawn once and kept, because the gem given and the gem announced must be the same.
    const made = madeOf(fusion);
    give(session, [[made, 1]]);
    did(session, 'fuseGem');
    session.push('GC_LIANBAO_GEM_HECHENG_DO', { itemIDList, hechengItem: [itemRecord(made)] });
  },

  CG_LIANBAO_GEM_FENJIE_QUERY(session, { itemID }) {
    if (gemKindOf(itemID)) session.push('GC_LIANBAO_GEM_FENJIE_QUERY', { itemID, fenjieList: records(partsOf(itemID)) });
  },

  CG_LIANBAO_GEM_FENJIE_DO(session, { itemID, itemCnt }) {
    // The gems are taken before anything is handed out. Three gems of grade 2 bring 6 of DUST and
    // 12 of WHETSTONE.
    if (!gemKindOf(itemID) || itemCnt <= 0 || !charge(session, [[itemID, itemCnt]])) return;
    session.push('GC_LIANBAO_GEM_FENJIE_DO', { itemID, itemCnt });
    reward(
      session,
      partsOf(itemID).map(([id, count]) => [id, count * itemCnt] as const),
    );
  },
};
