/** One of a list, each the likelier the more it weighs. */
export function oneOf<T>(list: readonly T[], weightOf: (each: T) => number = () => 1): T {
  let left = Math.random() * list.reduce((sum, each) => sum + weightOf(each), 0);
  return list.find(each => (left -= weightOf(each)) < 0) ?? list.at(-1)!;
}

/** In an order of chance. */
export const shuffled = <T>(list: readonly T[]): T[] =>
  list
    .map(each => ({ each, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ each }) => each);
