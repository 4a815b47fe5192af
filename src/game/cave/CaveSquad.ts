import { Event, EventSource } from '../../engine';
import { type HeroSimple, Pages } from '../../net';
import { cellList, DataHero, GridType, type RapidScrollView } from '../../ui';
import type { CellLayers } from '../../ui/grids/GridsManager';
import { GRID_TYPE5 } from '../../ui/grids/GridType';
import type { DrawRow } from '../../ui/list';

/** Who goes through a cave with the player, and how much life each has left. Raises `CHANGE` when the server has told all. */
class Squad extends EventSource {
  /** The player's own heroes, the fallen included. */
  own: DataHero[] = [];
  /** Those who have joined him for this adventure. */
  lent: DataHero[] = [];
  private readonly pages = new Pages<DataHero>();

  GC_CAVE_HERO_LIST(heros: readonly HeroSimple[], isFirst: number, isLast: number, helpHeros: readonly HeroSimple[]): void {
    if (isFirst) this.pages.clear();
    const part = [...heros.map(hero => read(hero, false)), ...helpHeros.map(hero => read(hero, true))];
    const all = this.pages.add(part, isLast);
    if (!all) return;
    this.own = all.filter(({ helphero }) => !helphero);
    this.lent = all.filter(({ helphero }) => helphero);
    this.emit(Event.CHANGE);
  }

  get all(): DataHero[] {
    return [...this.own, ...this.lent];
  }
}

export const CaveSquad = new Squad();

function read(record: HeroSimple, isLent: boolean): DataHero {
  const hero = new DataHero();
  hero.setData(record);
  hero.helphero = isLent;
  return hero;
}

export const stands = ({ hp }: DataHero): boolean => hp > 0;

/** For sorting: the best first. */
export const byWorth = (a: DataHero, b: DataHero): number => b.star - a.star || b.lv - a.lv || b.zhandouli - a.zhandouli;

/** A list of heroes with the share of life that each has left. */
export function squadList(
  panel: Parameters<typeof cellList>[0],
  draw: DrawRow<CellLayers, DataHero> = {},
): RapidScrollView<DataHero> {
  return cellList<DataHero>(
    panel,
    { type: GridType.HERO1 + GRID_TYPE5, itemHeight: 150, spacingX: 15, spacingY: 10, paddingLeft: 10 },
    {
      ...draw,
      GridIcon: (cell, hero) => cell.setGray(!stands(hero)),
      GridInfo: (cell, hero) => cell.setHelpImage(hero.helphero),
      GridLabel: (cell, { hp, hpMax }) => cell.setExpText(`${Math.round((hp / hpMax) * 100)}%`),
    },
  );
}
