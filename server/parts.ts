/** A list that may be too long for one message, in parts; there is always one. `isFirst` and `isEnd` are 1 or 0. */
export function inParts<T>(list: readonly T[], size: number): { part: T[]; isFirst: number; isEnd: number }[] {
  const count = Math.max(Math.ceil(list.length / size), 1);
  return Array.from({ length: count }, (_, i) => ({
    part: list.slice(i * size, (i + 1) * size),
    isFirst: Number(i === 0),
    isEnd: Number(i === count - 1),
  }));
}
