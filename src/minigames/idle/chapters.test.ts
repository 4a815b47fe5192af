/*
 * Proves by search that each chapter can be cleared within its limit for three stars. `canClear`
 * takes states in the order of the least they can cost in total, lets the hero strike from every
 * stand that `standsOf` finds, and files the results under their new total. It uses the game's own
 * `Grid`, so a change to its rules for steps or blows is tested here too.
 */
import { expect, test } from 'vitest';
import { settle } from '../../../test/harness';
import { MassLoader } from '../../core';
import { GAME_JSON, GameUtils } from './GameUtils';
import { Cell, type Fighter, type Foe, Grid, type RoleDirection, weaponCosts } from './grid';

const COLUMNS = 7;

interface State {
  grid: number[];
  hero: Fighter;
  monsters: Foe[];
  cost: number;
}

/** Whether a chapter can be cleared for so much. */
function canClear(grid: readonly number[], limit: number): boolean {
  const at = (i: number) => ({ mX: i % COLUMNS, mY: Math.floor(i / COLUMNS) });
  const isMonster = (code: number) => code > Cell.MONSTER && code < Cell.HERO;
  const monsters = grid.flatMap((code, i) => (isMonster(code) ? { ...at(i), mType: code - Cell.MONSTER } : []));
  const first: State = { grid: [...grid], hero: { ...at(grid.indexOf(Cell.HERO)), mDir: 0 }, monsters, cost: 0 };
  /** By what the whole chapter must cost at least. */
  const byCost = new Map([[least(monsters), [first]]]);
  const seen = new Set<string>();
  // Prices are multiples of 10, so no total is skipped. A blow may leave the total unchanged; the
  // new state then joins the list being walked and is still visited.
  for (let total = 0; total <= limit; total += 10)
    for (const state of byCost.get(total) ?? []) {
      if (state.monsters.length === 0) return true;
      const stands = standsOf(state);
      // The lowest cell within reach stands for the whole region, as walking is free. Positions
      // with equal monsters and region count as one, and the first to arrive is the cheapest.
      const region = Math.min(...stands.map(({ hero }) => hero.mX + hero.mY * COLUMNS));
      const key = `${region} ${state.monsters.map(({ mX, mY, mType }) => (mX + mY * COLUMNS) * 4 + mType).sort()}`;
      if (seen.has(key)) continue;
      seen.add(key);
      for (const { hero, grid } of stands)
        for (const [weapon, price] of weaponCosts.entries()) {
          const next = new Grid([...grid], COLUMNS);
          const foes = state.monsters.map(monster => ({ ...monster }));
          if (next.strike(weapon, hero, foes).size === 0) continue;
          const monsters = foes.filter(({ mType }) => mType > 0);
          const cost = state.cost + price;
          const then = cost + least(monsters);
          if (!byCost.has(then)) byCost.set(then, []);
          byCost.get(then)!.push({ grid: next.gridData, hero, monsters, cost });
        }
    }
  return false;
}

/** If each blow struck as many as it can. */
function least(monsters: readonly Foe[]): number {
  const blows = monsters.reduce((sum, { mType }) => sum + mType, 0);
  return Math.floor(blows / 3) * weaponCosts[2] + [0, weaponCosts[0], weaponCosts[1]][blows % 3];
}

/** Everywhere that the hero can go for nothing, and where he can look to from there. */
function standsOf({ grid, hero }: State): { grid: number[]; hero: Fighter }[] {
  const found = [{ grid, hero }];
  const seen = new Set<number>();
  for (const { grid, hero } of found)
    for (const mDir of [0, 1, 2, 3] as RoleDirection[]) {
      const next = new Grid([...grid], COLUMNS);
      // He turns even where the step is barred, which lets him face a monster beside him.
      const then = { ...hero, mDir };
      next.characterMove(then, mDir, Cell.HERO);
      const key = (then.mX + then.mY * COLUMNS) * 4 + mDir;
      if (seen.has(key)) continue;
      seen.add(key);
      found.push({ grid: next.gridData, hero: then });
    }
  return found;
}

// The table of tests is built from the maps as the file runs, so they must have loaded before.
MassLoader.load(GAME_JSON);
await settle();

test.each(GameUtils.getInstance().maps.map((map, i) => [i + 1, map] as const))(
  'chapter %i can be won with three stars',
  (_, map) => {
    const { grid, star1, star2, star3 } = map;
    const cells = grid.split(',').map(Number);
    expect([cells.length, star1 > star2, star2 > star3]).toEqual([COLUMNS * COLUMNS, true, true]);
    expect(canClear(cells, star3)).toBe(true);
  },
);
