import type { Answers } from '../../../server';
import { heroes } from '../../../server/world';

/** Records are long, and a message holds only so many bytes. */
const IN_ONE_MESSAGE = 40;
const LINE_UP = 6;

/** The heroes of a player, for as long as he is connected. */
export class Roster {
  /** By bag index, from 1 on. */
  readonly heroes: ReturnType<typeof recruit>[] = [];

  /** A player of some weeks has each at least once, and many of the plain ones several times. */
  fill(count: number): void {
    for (let i = this.heroes.length; i < count; i++) this.heroes.push(recruit(i));
  }

  get lineUp(): number[] {
    return [...this.heroes]
      .sort((a, b) => b.zhandouli - a.zhandouli)
      .slice(0, LINE_UP)
      .map(({ index }) => index);
  }
}

function recruit(i: number) {
  const hero = heroes[(i * 7) % heroes.length];
  const star = Math.max(1, hero.rating * 3 - Math.floor(i / 8));
  const lv = Math.max(1, 90 - i);
  return {
    ...hero,
    ...{ uuid: `hero-${i + 1}`, index: i + 1, fatherID: hero.id, job: hero.army, isPhy: hero.army % 2, isget: 1 },
    ...{ lv, star, quality: hero.rating + 1, zhandouli: lv * 900 * hero.rating + star * 4000 },
  };
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const roster = session.state(Roster);
    roster.fill(session.isNew ? 2 : 96);
    for (let i = 0; i < roster.heroes.length; i += IN_ONE_MESSAGE)
      session.push('GC_HERO_BAG_LIST', { list: roster.heroes.slice(i, i + IN_ONE_MESSAGE), isFirst: i === 0 ? 1 : 0 });
  },

  CG_COMBAT_POS_QUERY_INDEX(session) {
    session.push('GC_COMBAT_POS_QUERY_INDEX', { bagIndex: session.state(Roster).lineUp, dot: 1 });
  },

  CG_HERO_BAG_DOTS(session) {
    const { heroes, lineUp } = session.state(Roster);
    session.push('GC_HERO_BAG_DOTS', {
      list: heroes.map(({ index }) => ({ bagIndex: index, isDot: Number(index === lineUp[0] || index === lineUp[3]) })),
    });
  },
};
