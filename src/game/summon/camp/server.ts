/*
 * Answers the client's requests for camp summons and for exchanging a hero. A summon takes tokens,
 * then rolls a row of the odds and a hero of that camp and grade. An exchange has two steps: the
 * query takes scrolls and keeps a candidate in the session, and the later save puts his id into
 * the roster. Checks come before the charge, so a refused request costs nothing. The tables beside
 * the answers give the feature its dot, help texts, shortcut and deed.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, countOf } from '../../../../server/bag';
import { did, done } from '../../../../server/deeds';
import { oneOf } from '../../../../server/random';
import { heroRecord, type Owned, Roster } from '../../../../server/roster';
import { heroes, heroOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { staticRecord } from '../../hero/training/server';
import { fragmentsCome, fragmentsOf, heroJoins, heroShown } from '../server';

const { ITEM_SHENGLINGJZ: TOKEN, ITEM_SHENGLINGTM: SCROLL } = ItemDefine;

interface Chance {
  stars: number;
  isWhole: boolean;
  /** In percent. */
  chance: number;
}

/** As the client tells them. */
export const chances: readonly Chance[] = [
  { stars: 5, isWhole: true, chance: 21 },
  { stars: 5, isWhole: false, chance: 20 },
  { stars: 4, isWhole: true, chance: 59 },
];
/**
 * The rows add up to 100 here as well. A whole hero comes in 40.8 percent of the draws (8.6 +
 * 32.2), against 80 in a plain camp.
 */
export const mixedChances: readonly Chance[] = [
  { stars: 5, isWhole: true, chance: 8.6 },
  { stars: 5, isWhole: false, chance: 19.6 },
  { stars: 4, isWhole: true, chance: 32.2 },
  { stars: 4, isWhole: false, chance: 39.6 },
];
const HANDFUL = 10;
const MIXED = 5;
const EXCHANGE = 2;
/**
 * Scrolls by the hero's stars. The keys also decide who can be exchanged at all: a hero of 6 stars
 * has no price and is refused.
 */
const prices: Record<number, number> = { 4: 20, 5: 100 };

/** Heroes come with as many stars as their grade. */
const poolOf = (camp: number, stars: number) =>
  heroes.filter(hero => (camp === MIXED ? hero.camp >= MIXED : hero.camp === camp) && hero.grade === stars).map(({ id }) => id);

function summon(session: Session, camp: number) {
  // Two rolls: the first picks a row with its chance as weight, the second a hero among those
  // whose grade equals the stars of that row.
  const { stars, isWhole } = oneOf(camp === MIXED ? mixedChances : chances, ({ chance }) => chance);
  const id = oneOf(poolOf(camp, stars));
  // Fragments come ten at a time. The empty heroSimple lets a reader go through the heroes of
  // either kind of result and simply find nobody.
  return isWhole ? heroJoins(session, id) : { ...fragmentsCome(session, id, HANDFUL), heroSimple: [] };
}

/** Who would come for whom, until the player has decided. */
class Candidate {
  /**
   * Zero means that nobody is waiting.
   */
  id = 0;
  index = 0;
}

/**
 * Gives the hero at this index only if he may be exchanged: 4 or 5 stars, not of the mixed camp,
 * not locked. An empty place gives undefined as well, so callers need a single check.
 */
const exchangeable = (session: Session, index: number): Owned | undefined => {
  const hero = session.state(Roster).get(index);
  return hero && hero.star in prices && heroOf(hero.id).camp < MIXED && !hero.isLock ? hero : undefined;
};

/** All others of his camp and grade. */
const successors = ({ id }: Owned) => {
  const { camp, grade } = heroOf(id);
  return heroes.filter(hero => hero.camp === camp && hero.grade === grade && hero.id !== id).map(hero => hero.id);
};

export const dots: Feature['dots'] = {
  // Lit while nothing has been summoned today and at least one token is there to do it with.
  [RoleSystemId.ROLE_SYSTEM_ID310]: session => done(session, 'campSummon', 'today') === 0 && countOf(session, TOKEN) > 0,
};
export const helps: Feature['helps'] = {
  1: () => ['选择阵营后，消耗阵营令召唤该阵营的4星与5星武将。', '混合阵营中有异族勇士与隐士。'],
  2: () => ['点击阵营下方的概率，可查看该阵营的全部武将。', '召唤十次不另设保底，每一次的概率都相同。'],
  3: () => [
    '4星武将消耗二十枚替换卷轴，5星武将消耗一百枚。',
    '新来的武将继承原武将的等级、星级与装备。',
    '未保存便离开，新来的武将不会留下，卷轴也不退还。',
  ],
};
export const shortcuts: Feature['shortcuts'] = { 119: { name: '阵营召唤', icon: 12, isLeft: true, place: 9 } };
export const deeds: Feature['deeds'] = { campSummon: ['阵营召唤{1}次', 119, 1] };
export const path: Feature['path'] = [[16, 'campSummon', 1, '按阵营召唤一名武将']];

export const answers: Answers = {
  CG_XIANZHI_ZHAOHUAN_DO(session, { camp, cnt }) {
    // Checked before tokens are taken: camp 0 or 6, or a cnt of 5, gets no answer and costs
    // nothing.
    if (camp < 1 || camp > MIXED || (cnt !== 1 && cnt !== 10)) return;
    if (!charge(session, [[TOKEN, cnt]])) return;
    did(session, 'campSummon', cnt);
    // Each place in the list is a roll of its own, so ten at once have the same odds as ten single
    // summons.
    session.push('GC_XIANZHI_ZHAOHUAN_DO', { camp, list: Array.from({ length: cnt }, () => summon(session, camp)) });
  },

  CG_XIANZHI_DETAIL(session, { camp }) {
    const list = [5, 4].flatMap(stars => poolOf(camp, stars)).map(id => fragmentsOf(id, 1));
    session.push('GC_XIANZHI_DETAIL', { list });
  },

  CG_XIANZHI_QUERY(session, { type }) {
    if (type === EXCHANGE) session.push('GC_XIANZHI_QUERY', { type, itemID: SCROLL });
  },

  CG_XIANZHI_ZHIHUAN_PREVIEW(session, { camp, star }) {
    // The star comes after the spread and so replaces the one heroShown gives: all are shown with
    // the stars that were asked for.
    const list = heroes.filter(hero => hero.camp === camp).map(({ id }) => ({ ...heroShown(session, id), star }));
    session.push('GC_XIANZHI_ZHIHUAN_PREVIEW', { list });
  },

  CG_XIANZHI_ZHIHUAN_QUERY(session, { heroIndex }) {
    const hero = exchangeable(session, heroIndex);
    if (!hero) return;
    // Looked up before the charge, so a hero without a successor costs no scrolls.
    const others = successors(hero);
    if (others.length === 0) {
      announce(session, '没有可置换的武将');
      return;
    }
    if (!charge(session, [[SCROLL, prices[hero.star]]])) return;
    const id = oneOf(others);
    // Kept only once the scrolls are paid. The next paid query overwrites it, so just the latest
    // candidate can be saved.
    Object.assign(session.state(Candidate), { id, index: heroIndex });
    session.push('GC_XIANZHI_ZHIHUAN_QUERY', {
      heroID: hero.id,
      heroIndex,
      hero: heroRecord(session, { ...hero, id }),
      heroStatic: staticRecord(id),
    });
  },

  /** He takes the place of the other with his level, his stars and his gear. */
  CG_XIANZHI_ZHIHUAN_DO(session, { heroIndex }) {
    const candidate = session.state(Candidate);
    // Tested again, since the hero may have been locked or have gained stars between the query and
    // the save.
    const hero = exchangeable(session, heroIndex);
    // The save must name the place that was paid for: a query for index 2 cannot be saved on index
    // 3.
    if (!hero || candidate.id === 0 || candidate.index !== heroIndex) return;
    session.state(Roster).change(session, heroIndex, { id: candidate.id });
    // Uses up the candidate, which makes one payment good for one swap.
    candidate.id = 0;
    session.push('GC_XIANZHI_ZHIHUAN_DO', { hero: heroRecord(session, hero) });
  },
};
