/*
 * Casts new attributes and skills for a rune and holds them as an offer until the player saves
 * them. Offers and counts are kept by the rune's own index, so they are found again wherever the
 * rune is. A request that succeeds ends in tell, which sends the whole state, so the client needs
 * one handler for all three.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { charge } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { kindOfRune, type Rune, rollRune, runeRecord } from '../../../../server/world/runes';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { type Place, Runes } from '../server';

const { ITEM_GOLD: SILVER, ITEM_JINGHUA: ESSENCE } = ItemDefine;

/** After so many recasts the next one is lucky: its skills are as good as they can be. */
const LUCKY = 10;

type Roll = Pick<Rune, 'attrs' | 'skills'>;

/** By the number that a rune keeps for ever. */
export class Recasts {
  static readonly kept = 'recasts';
  /** What the last recast has offered. */
  offers = new Map<number, Roll>();
  /**
   * Casts since the last lucky one, from 0 to 10; a rune without an entry counts as 0.
   */
  counts = new Map<number, number>();
}

/**
 * A rune of rarity 4 costs 12,000 silver and 20 essence. The order matters, as tell reads the two
 * by position.
 */
const costOf = ({ id }: Rune): Pieces => [
  [SILVER, 3000 * kindOfRune(id).rarity],
  [ESSENCE, 5 * kindOfRune(id).rarity],
];

function luckyRoll(id: number): Roll {
  const { attrs, skills } = rollRune(id);
  // Rarity 4 gives grade 2, and from rarity 5 on it is 3. The attributes stay an ordinary roll.
  const best = Math.min(kindOfRune(id).rarity - 2, 3);
  return { attrs, skills: skills.map(skill => ({ ...skill, lv: best })) };
}

function tell(session: Session, place: Place): void {
  const rune = session.state(Runes).at(place);
  if (!rune) return;
  const { offers, counts } = session.state(Recasts);
  const offer = offers.get(rune.index);
  // A worn rune is told with the index -1, while its offer and count are still looked up by the
  // real one.
  const index = place.pos > 0 ? -1 : rune.index;
  const [[, costJinbi], [, costJinghua]] = costOf(rune);
  session.push('GC_FUWEN_REFRESH_QUERY', {
    fuwen: runeRecord(rune, index).fuwen[0],
    fuwenTemp: offer ? runeRecord({ ...rune, ...offer }, index).fuwen[0] : {},
    costJinbi,
    costJinghua,
    refreshCnt: counts.get(rune.index) ?? 0,
    needCnt: LUCKY,
  });
}

export const deeds: Feature['deeds'] = { recastRune: ['重铸兵符{1}次', 8047] };

export const helps: Feature['helps'] = {
  59: () => [
    '1、重铸会随机生成新的属性和技能，保存后才会替换原有的。',
    '2、未保存时再次重铸，上一次的结果会被替换。',
    '3、每重铸10次触发一次幸运重铸，技能必为该兵符的最高等级。',
  ],
};

export const answers: Answers = {
  CG_FUWEN_REFRESH_QUERY: tell,

  CG_FUWEN_REFRESH_DO(session, place) {
    const rune = session.state(Runes).at(place);
    if (!rune || !charge(session, costOf(rune))) return;
    const { offers, counts } = session.state(Recasts);
    const count = counts.get(rune.index) ?? 0;
    // The count is read before it is raised: the first ten casts find 0 to 9, and the eleventh
    // finds 10, is lucky and starts again from 0.
    offers.set(rune.index, count >= LUCKY ? luckyRoll(rune.id) : rollRune(rune.id));
    counts.set(rune.index, count >= LUCKY ? 0 : count + 1);
    did(session, 'recastRune');
    tell(session, place);
  },

  CG_FUWEN_REFRESH_SAVE(session, place) {
    const runes = session.state(Runes);
    const { offers } = session.state(Recasts);
    const rune = runes.at(place);
    const offer = rune && offers.get(rune.index);
    // This covers both a missing rune and a missing offer, so saving twice changes nothing the
    // second time.
    if (!offer) return;
    offers.delete(rune.index);
    // An offer holds only attributes and skills, so the rune keeps its id and index.
    runes.changed(session, place, Object.assign(rune, offer));
    tell(session, place);
  },
};
