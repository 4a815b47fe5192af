/*
 * Fills one hero's tile from the server's data and registers it as a node type, so that other
 * scenes can place it by name. The bar calculation is exported for other screens.
 */
import { registerNode, view } from '../../engine';
import type { DilaoHeroNet } from '../../net';
import { GridType, Widget } from '../../ui';

/**
 * Must equal the width of both bars in the scene.
 */
const FULL_BAR = 104;

/** The filled share of a bar, at most 1. */
export const filled = (now: number, most: number): number => (most > 0 ? Math.min(now / most, 1) : 0);

/** One of the five heroes, with his wounds. */
export class DiLaoHeroItem extends view('copy/dilao/DiLaoHeroItem', Widget) {
  constructor() {
    super();
    this.cell.setType(GridType.HERO2);
  }

  setData({ heroSimple, isFight, mp, maxMp }: DilaoHeroNet): void {
    const { hp, hpMax } = heroSimple;
    const isDead = hp === 0;
    this.hpBar.width = FULL_BAR * filled(hp, hpMax);
    this.bar.width = FULL_BAR * filled(mp, maxMp);
    // Rounded up, so a survivor doesn't read 0%: 1 of 300 gives 1%.
    this.txtHp.text = `${hpMax > 0 ? Math.ceil((hp / hpMax) * 100) : 0}%`;
    this.box.gray = isDead;
    this.cell.setItemData(heroSimple);
    this.cell.setGray(isDead);
    this.cell.setChoose(isFight === 1 && !isDead);
  }
}

registerNode('copy/dilao/DiLaoHeroItem', DiLaoHeroItem);

declare global {
  interface SceneClasses {
    'copy/dilao/DiLaoHeroItem': DiLaoHeroItem;
  }
}
