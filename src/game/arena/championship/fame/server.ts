/*
 * Answers the questions of the hall of fame from the ranking that cupOf holds for the last season.
 * A player may worship each of the first three once in a season, and set off fireworks three times
 * if he was among the first eight himself. What he has done is kept in his session and read
 * through fameOf, which clears it when the season has changed. Requests that are not allowed get
 * no answer.
 */
import type { Answers, Pieces, Session } from '../../../../../server';
import { give, records } from '../../../../../server/bag';
import { rival } from '../../../../../server/world';
import { ItemDefine } from '../../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../../net/separators';
import { cupOf, OWN, roleNet } from '../season/server';

const EIGHT = 8;
const FIREWORKS = 3;
const SERVER = 1;
const ALL = 2;
const forWorship: Pieces = [[ItemDefine.ITEM_GOLD, 10_000]];
const forHim: Pieces = [
  [ItemDefine.ITEM_ZUANSHI, 100],
  [501, 50],
];
const forAll: Pieces = [
  [ItemDefine.ITEM_GOLD, 20_000],
  [307, 2],
];

/** What the player has done in the hall of fame in this season. */
class Fame {
  static readonly kept = 'hallOfFame';
  season = 0;
  /** Ranks that he has worshipped. */
  worshipped: number[] = [];
  fireworks = 0;
}

/**
 * Clears the kept object in place when its season is not the present one, so no timer is needed:
 * the first question in a new season finds no worship and no fireworks used.
 */
function fameOf(session: Session): Fame {
  const fame = session.state(Fame);
  const { season } = cupOf(session);
  return fame.season === season ? fame : Object.assign(fame, { season, worshipped: [], fireworks: 0 });
}

/**
 * Rank 8 stays 8, while 9 becomes 0, which stands for having no fireworks.
 */
const ownRank = (session: Session): number => {
  const { lastRank } = cupOf(session);
  return lastRank <= EIGHT ? lastRank : 0;
};
/**
 * A number because the panel compares it with 1. Rank 4 with two fireworks used gives 1, and after
 * the third it gives 0.
 */
const isRed = (session: Session): number => Number(ownRank(session) > 0 && fameOf(session).fireworks < FIREWORKS);

function news(session: Session) {
  const { worshipped, season } = fameOf(session);
  const { top } = cupOf(session);
  const nameOf = (number: number) => roleNet(session, number).roleBase.name;
  // The pattern comes first and its arguments after it, in the order of their numbers. Ranks start
  // at 1, hence the step back into top.
  const line = (from: string, rank: number) => ({
    desc: ['{1}膜拜了第{2}名{3}', from, rank, nameOf(top[rank - 1])].join(SEPARATOR),
  });
  // Six lines that stay the same all season. The steps of 13 reach 65 at most, below 127, so six
  // different rivals appear; in season 100 the last is number 39, with rank 3.
  const others = Array.from({ length: 6 }, (_, i) => line(rival(1 + ((season + 13 * i) % 127)).name, 1 + (i % 3)));
  // The player's own come first, the latest on top; map has made a new array, so reverse leaves
  // the kept order alone.
  return [...worshipped.map(rank => line(nameOf(OWN), rank)).reverse(), ...others];
}

export const answers: Answers = {
  CG_KINGWAR_MINGREN_QUERY(session, { type }) {
    const { top, season } = cupOf(session);
    const { worshipped } = fameOf(session);
    if (type === ALL) {
      session.push('GC_KINGWAR_MINGREN_MIDDLE', {
        list: top.map(number => ({ roleBase: roleNet(session, number).roleBase })),
        maxRank: top.length,
      });
    } else if (type === SERVER) {
      // The count falls by 4 with each rank and grows by the player's own worship: in season 10
      // the first has 43, then 44.
      const list = top.slice(0, EIGHT).map((number, i) => ({
        rank: i + 1,
        roleBase: roleNet(session, number),
        isMobai: Number(worshipped.includes(i + 1)),
        mobaiCnt: 40 - 4 * i + (season % 7) + Number(worshipped.includes(i + 1)),
      }));
      session.push('GC_KINGWAR_MINGREN_LOGIC', {
        list,
        showReward: records(forWorship),
        descList: news(session),
        liHuaRank: ownRank(session),
        liHuaRankRed: isRed(session),
      });
    }
  },

  CG_KINGWAR_GOD_MOBAI_DO(session, { rank }) {
    const { worshipped } = fameOf(session);
    if (![1, 2, 3].includes(rank) || worshipped.includes(rank)) return;
    // Noted before the news is put together, so that the new line is in it.
    worshipped.push(rank);
    give(session, forWorship);
    session.push('GC_KINGWAR_GOD_MOBAI_DO', { rank, descList: news(session) });
  },

  CG_KINGWAR_MINGREN_LIHUA_QUERY(session) {
    session.push('GC_KINGWAR_MINGREN_LIHUA_QUERY', {
      items1: records(forHim),
      items2: records(forAll),
      leftCnt: ownRank(session) > 0 ? FIREWORKS - fameOf(session).fireworks : 0,
    });
  },

  CG_KINGWAR_MINGREN_LIHUA_DO(session) {
    if (!isRed(session)) return;
    // Counted before the answers below, which thus tell what is left after this launch.
    fameOf(session).fireworks++;
    // The one who lights them also gets the share meant for everybody.
    const gift = [...forHim, ...forAll];
    give(session, gift);
    session.push('GC_KINGWAR_MINGREN_LIHUA_DO', { liHuaRank: ownRank(session), liHuaRankRed: isRed(session) });
    session.push('GC_KINGWAR_MINGREN_LIHUA_GET', {
      desc: ['巅峰赛第{1}名{2}燃放烟花，全服同贺', ownRank(session), roleNet(session, OWN).roleBase.name].join(SEPARATOR),
      item: records(gift),
    });
  },
};
