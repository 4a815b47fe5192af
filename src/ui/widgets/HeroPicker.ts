import { LangManager } from '../../core';
import { Event, type ScrollPanel } from '../../engine';
import type { HeroSimple } from '../../net';
import { cellList, GridType } from '../grids';
import type { CellLayers } from '../grids/GridsManager';
import { GRID_TYPE6 } from '../grids/GridType';
import type { DataHero } from '../items';
import type { DrawRow, RapidScrollView } from '../list';
import { CenterBroadcast } from '../notices';
import type { Filters } from './Filters';

type Hero = HeroSimple | DataHero;
/** A reason is told to the player. */
type Reason = string | boolean | null | undefined;

export interface PickRules<H extends Hero> {
  /** How many can be chosen. If it is 1, a new choice replaces the last one; else the player has to take one back first. */
  most?: number;
  /** Why a hero cannot be chosen at all: he bears a lock. */
  lock?: (hero: H) => Reason;
  /** Why a tap has no effect now. */
  refuse?: (hero: H, chosen: readonly H[]) => Reason;
  full?: string;
  changed?: (chosen: readonly H[]) => void;
  filters?: Filters;
  /** What is put on the cells besides. */
  draw?: DrawRow<CellLayers, H>;
}

const valuesOf = { army: 'job', camp: 'camp', grade: 'rating' } as const;

/**
 * Lets the player choose heroes in a scroll panel. A second tap takes one back.
 *
 *     this.picker = new HeroPicker(this.ui.panelHeroes, { most: 3, filters: this.ui.filters, changed: () => this.showPrice() });
 *     this.picker.show(HeroData.getActiveHeros());
 */
export class HeroPicker<H extends Hero> {
  /** In the order in which they were chosen. */
  chosen: readonly H[] = [];
  rules: PickRules<H>;

  private heroes: readonly H[] = [];
  private readonly list: RapidScrollView<H>;

  constructor(panel: ScrollPanel, rules: PickRules<H> = {}) {
    this.rules = rules;
    const { draw, filters } = rules;
    const layout = { type: GridType.HERO2 + GRID_TYPE6, itemHeight: 150, spacingX: 26, spacingY: 12 };
    this.list = cellList<H>(panel, layout, {
      ...draw,
      GridBg: (cell, hero, index) => {
        cell.setClickCallFun((picked: H) => this.pick(picked));
        draw?.GridBg?.(cell, hero, index);
      },
      GridInfo: (cell, hero, index) => {
        cell.setLock(Boolean(this.rules.lock?.(hero)));
        cell.setChoose(this.isChosen(hero));
        draw?.GridInfo?.(cell, hero, index);
      },
    });
    filters?.on(Event.CHANGE, this, this.refresh, ['top']);
  }

  show(heroes: readonly H[], chosen: readonly H[] = []): void {
    this.heroes = heroes;
    this.chosen = chosen;
    this.refresh('top');
  }

  isChosen({ index }: H): boolean {
    return this.chosen.some(chosen => chosen.index === index);
  }

  /** By code, without asking the rules. */
  choose(chosen: readonly H[]): void {
    this.chosen = chosen;
    this.refresh();
    this.rules.changed?.(chosen);
  }

  private refresh(scroll?: 'top'): void {
    const { filters } = this.rules;
    const fits = (hero: H) => !filters || filters.takes(hero[valuesOf[filters.by]]);
    this.list.updateView(this.heroes.filter(fits), scroll);
  }

  private pick(hero: H): void {
    const { lock, refuse, most = 1, full = '选择数量已达上限' } = this.rules;
    const { chosen } = this;
    const isFull = most > 1 && chosen.length >= most && !this.isChosen(hero);
    const reason = lock?.(hero) || refuse?.(hero, chosen) || (isFull && full);
    if (reason) {
      if (reason !== true) CenterBroadcast.show(LangManager.getLang(reason));
    } else if (this.isChosen(hero)) this.choose(chosen.filter(({ index }) => index !== hero.index));
    else this.choose(most > 1 ? [...chosen, hero] : [hero]);
  }
}
