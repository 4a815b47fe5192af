/*
 * Checks on each battlefield that the walls enforce the order of the enemies. All walls and
 * enemies start out blocked, then the walls are opened one by one while a path search lists who
 * can be reached.
 */
import { expect, test } from 'vitest';
import { marksOf, parseMap } from '../../isometric/mapSource';
import { PathFinder } from '../../isometric/PathFinder';
import { battlefields, enemies, START, walls } from '.';

test.each(battlefields.map((map, i) => [i + 1, map] as const))(
  'on map %i each wall bars the way to the enemies behind it, and to no others',
  (_, map) => {
    const { cols, rows, cells } = parseMap(map);
    const paths = new PathFinder(
      cols,
      rows,
      cells.map(({ isWalkable }) => isWalkable),
    );
    const marks = marksOf(map);
    const cellOf = (mark: string) => marks.get(mark)!;
    // The strongholds stay where they are when they have been taken.
    for (const mark of [...walls, ...enemies]) paths.setBlocked(cellOf(mark), true);
    // The callback changes paths, so opened walls stay open: the list grows from 1 to 12 to 123.
    const seen = enemies.map((_, beaten) => {
      if (beaten > 0) paths.setBlocked(cellOf(walls[beaten - 1]), false);
      return enemies.filter(enemy => paths.find(cellOf(START), cellOf(enemy))).join('');
    });
    expect(seen).toEqual(enemies.map((_, beaten) => enemies.slice(0, beaten + 1).join('')));
  },
);
