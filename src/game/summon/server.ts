import type { Session } from '../../../server';
import { give } from '../../../server/bag';
import { heroRecord, Roster } from '../../../server/roster';
import { heroOf, portrayed } from '../../../server/world';
import { itemRecord, items } from '../../../server/world/items';
import { SEPARATOR } from '../../net/separators';

/** In one piece, also where it is put together from two. */
export function nameOf(item: number): string {
  const [name, hero] = items.get(item)!.name.split(SEPARATOR);
  return hero ? name.replace('{1}', hero) : name;
}

/** Lines of a help text: how likely each prize is, the rarest first. */
export function oddsOf(
  prizes: readonly (readonly [item: number, count: number, chance: number, ...rest: unknown[]])[],
): string[] {
  const whole = prizes.reduce((sum, [, , chance]) => sum + chance, 0);
  return [...prizes]
    .sort((a, b) => a[2] - b[2])
    .map(([item, count, chance]) => `${nameOf(item)}×${count}：${((chance / whole) * 100).toFixed(2)}%`);
}

/** A hero joins with as many stars as his grade. */
export function heroJoins(session: Session, id: number) {
  const roster = session.state(Roster);
  const isNew = ![...roster.heroes.values()].some(hero => hero.id === id);
  const { grade, body } = heroOf(id);
  const hero = heroRecord(session, roster.recruit(session, id, grade));
  return { heroSimple: [{ ...hero, cnt: 1 }], itemData: [], body, weightLv: heroOf(id).rating, isNew: Number(isNew) };
}

/** As he is shown to those who do not have him yet. */
export const heroShown = (session: Session, id: number) => {
  const hero = heroOf(id);
  const isget = Number([...session.state(Roster).heroes.values()].some(hero => hero.id === id));
  return { ...portrayed(hero), lv: 1, star: hero.grade, cnt: 1, isget };
};

/** The record of fragments, which know how many stars their hero will have. */
export function fragmentsOf(id: number, count: number) {
  const { army, grade } = heroOf(id);
  return { ...itemRecord(id, count), suipian: [{ star: grade, job: army, fullcnt: 50 }] };
}

export function fragmentsCome(session: Session, id: number, count: number) {
  give(session, [[id, count]]);
  const { body, rating } = heroOf(id);
  return { heroSimple: [heroShown(session, id)], itemData: [fragmentsOf(id, count)], body, weightLv: rating, isNew: 0 };
}
