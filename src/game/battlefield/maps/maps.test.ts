import { expect, test } from 'vitest';
import { marksOf, parseMap } from '../../isometric/mapSource';
import { PathFinder } from '../../isometric/PathFinder';
import { frontier } from './frontier';

const enemies = [...'123456789abcdef'];
const walls = [...'ghjklmnpqstuvw'];

test('each wall bars the way to the enemies behind it, and to no others', () => {
  const { cols, rows, cells } = parseMap(frontier);
  const paths = new PathFinder(
    cols,
    rows,
    cells.map(({ isWalkable }) => isWalkable),
  );
  const marks = marksOf(frontier);
  const cellOf = (mark: string) => marks.get(mark)!;
  for (const wall of walls) paths.setBlocked(cellOf(wall), true);
  const seen = enemies.map((_, beaten) => {
    if (beaten > 0) paths.setBlocked(cellOf(walls[beaten - 1]), false);
    return enemies.filter(enemy => paths.find(cellOf('0'), cellOf(enemy))).join('');
  });
  expect(seen).toEqual(enemies.map((_, beaten) => enemies.slice(0, beaten + 1).join('')));
});
