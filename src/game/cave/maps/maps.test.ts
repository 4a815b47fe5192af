/*
 * Checks by path finding that a walker starting at mark 1 can reach the other marks of a cave map.
 */
import { expect, test } from 'vitest';
import { marksOf, parseMap } from '../../isometric/mapSource';
import { PathFinder } from '../../isometric/PathFinder';
import { caveMaps } from '.';

test.each(caveMaps.map((map, i) => [1001 + i, map] as const))('every marked cell of map %i can be reached', (_number, map) => {
  const { cols, rows, cells } = parseMap(map);
  const paths = new PathFinder(
    cols,
    rows,
    cells.map(({ isWalkable }) => isWalkable),
  );
  const marks = marksOf(map);
  const start = marks.get('1')!;
  const isReached = (mark: string) => {
    const { col, row } = marks.get(mark)!;
    // Without a path the end falls back to the start, so mark 1 passes and a mark elsewhere fails.
    const end = paths.find(start, { col, row })?.at(-1) ?? start;
    return end.col === col && end.row === row;
  };
  expect([...marks.keys()].filter(mark => !isReached(mark))).toEqual([]);
});
