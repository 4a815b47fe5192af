/*
 * Checks the tables in the form in which the client gets them: through JSON, the loader and
 * ConfigManager. Cells are read by number, so moving a field in tables.ts shifts what these tests
 * look at. They cover the growth of the ranks, the unbroken levels of the buildings and the
 * references from one table to another.
 */
import { beforeAll, expect, test } from 'vitest';
import { ConfigManager, RoleAttr, Utils } from '../../src/core';
import { loader } from '../../src/engine';
import { tables } from './tables';

beforeAll(() => {
  // A cell whose value is undefined arrives as {} after this round trip, but keeps its place in
  // the row.
  loader.put('data.bytes', JSON.parse(JSON.stringify(tables)));
  ConfigManager.init();
});

/**
 * '3|50$7|20' gives [[3, 50], [7, 20]]. Empty text has a case of its own, since splitting it would
 * give [[0]].
 */
const pairsOf = (text: string) => (text ? text.split('$').map(pair => pair.split('|').map(Number)) : []);

test('every rank asks for more than the one before it, and for no more technologies than are open', () => {
  const { epochList, businessTechList } = ConfigManager;
  epochList.forEach((row, i) => {
    const group = row[0].group;
    expect(group).toBe(Math.floor(i / 3) + 1);
    expect(row[4].needEch).toBeLessThanOrEqual(businessTechList.filter(tech => tech[1] <= group).length);
    for (const [cell, name] of Object.entries({ 5: 'needMili', 6: 'needTerr', 7: 'needPop', 8: 'needEco', 10: 'lvMax' }))
      if (i > 0) expect(row[Number(cell)][name]).toBeGreaterThan(epochList[i - 1][Number(cell)][name]);
  });
});

test('a building has a look for every level, and its last cell is what people say', () => {
  expect(ConfigManager.buildList).toHaveLength(29);
  for (const row of ConfigManager.buildList) {
    let next = 1;
    // A look takes four cells, and the loop stops where only the dialog is left. A single look for
    // levels 1 to 200 leaves next at 201.
    for (let i = 3; row[i + 3]; i += 4) {
      expect([row[i].lv, typeof row[i + 2].bodyName, typeof row[i + 3].body]).toEqual([next, 'string', 'string']);
      next = row[i + 1].lvEnd + 1;
    }
    expect([next, row.at(-1)]).toEqual([201, { dialog: expect.any(String) }]);
  }
});

test('all that the tables name exists', () => {
  const { popList, loveAttr, staffList, staffBonds, staffPlace, moduleList } = ConfigManager;
  const cityKeys = [
    ...popList.flatMap(row => row.slice(9).flatMap(({ key }) => (key ? [key] : []))),
    ...loveAttr.flatMap(row => row[3].loveAttr.flatMap(({ key }: { key?: number }) => (key ? [key] : []))),
    ...[...staffList.map(row => row[7].buAttr), ...staffBonds.map(row => row[6].attr)].flatMap(pairsOf).map(([key]) => key),
  ];
  for (const key of cityKeys) expect(Utils.getSpeedValue({ key, value: 1 }), `attribute ${key}`).not.toBe('');
  for (const [key] of staffList.flatMap(row => pairsOf(row[8].heroAttr))) expect(RoleAttr.getKeyName(key)).not.toBe('');
  for (const row of staffBonds) for (const id of row[5].staff.split('|')) expect(staffList[id - 1], row[1].name).toBeDefined();
  for (const row of staffList) expect(staffPlace[row[6].place - 1]).toBeDefined();
  // Empty lists go first, as they would turn into the number 0. The comparison then demands that
  // each building is opened exactly once.
  const opened = moduleList.map(row => row[9].newBuild).filter(Boolean);
  expect(
    opened
      .join()
      .split(',')
      .map(Number)
      .sort((a, b) => a - b),
  ).toEqual(ConfigManager.buildList.map((_, i) => i + 1));
});
