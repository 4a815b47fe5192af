import { Box, registerNode } from '../../engine';
import { HeroSimple, MonsterSimpleData } from '../../net';
import { GridType } from '../grids';
import { DataHero } from '../items';
import { Grid } from './Grid';

type Fighter = HeroSimple | MonsterSimpleData | DataHero | null | undefined;

const PLACES = 6;
const GAP = 10;

/**
 * Six heroes in their places: side by side, or in formation with the first two in front, facing right. A mirrored one
 * faces the other way. Its cells are as large as its width allows.
 */
export class LineUp extends Box {
  formation = false;
  mirrored = false;
  readonly cells: readonly Grid[] = Array.from({ length: PLACES }, () => this.addChild(new Grid()));

  /** By place; one without an id is nobody. */
  show(heroes: readonly Fighter[]): void {
    const columns = this.formation ? PLACES / 2 : PLACES;
    const step = (this.width + GAP) / columns;
    const scale = Math.min(1, (step - GAP) / Grid.WIDTH);
    this.cells.forEach((cell, place) => {
      const behind = this.formation ? Math.floor(place / 2) : place;
      const column = this.formation === this.mirrored ? behind : columns - 1 - behind;
      cell.scaleX = cell.scaleY = scale;
      cell.x = column * step + (step - GAP - Grid.WIDTH * scale) / 2;
      cell.y = this.formation ? (place % 2) * (Grid.HEIGHT * scale + GAP) : 0;
      const hero = heroes[place];
      cell.setType(GridType.HERO2);
      if (hero instanceof DataHero) cell.setData(hero);
      else cell.setItemData(hero?.id ? asHero(hero) : null);
      if (!hero?.id) cell.setGridBg('res/image/com/grid/image_gridBgKong.png');
    });
  }
}

/** Other players' heroes may come as the shorter record. */
const asHero = (hero: HeroSimple | MonsterSimpleData) =>
  hero instanceof MonsterSimpleData ? Object.assign(new HeroSimple(), hero) : hero;

/** Two taps let two rows change places; a second one on the same takes the first back. */
export class Swap {
  /** -1 while none is picked. */
  picked = -1;

  constructor(
    private readonly swap: (one: number, other: number) => void,
    private readonly mark: (picked: number) => void,
  ) {}

  tap(index: number): void {
    const { picked } = this;
    this.picked = picked < 0 ? index : -1;
    if (picked >= 0 && picked !== index) this.swap(picked, index);
    this.mark(this.picked);
  }
}

registerNode('LineUp', LineUp);

declare global {
  interface SceneClasses {
    LineUp: LineUp;
  }
}
