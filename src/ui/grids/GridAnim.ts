import type { Magic } from '../../core';
import { view } from '../../engine';
import type { GridData } from '../items';
import { Widget } from '../widgets/Widget';
import { EffectTable, playAround, playFlash, playQuality, SELECTED } from './effects';
import { GridBase } from './GridBase';
import { GRID_TYPE12 } from './GridType';

const AnimView = view('grid/GridAnim', Widget);

/** The layer with all that moves. */
export class GridAnim extends GridBase<InstanceType<typeof AnimView>> {
  static override readonly sign = 'GridAnim';

  selectEffect: Magic | null = null;
  private colorEffect: Magic | null = null;
  private starMagic: Magic | null = null;
  /** What the datum has around its picture; 0 for nothing. */
  private quality = 0;
  private readonly effects = new EffectTable();

  constructor() {
    super(GridAnim.sign, new AnimView());
  }

  protected override draw(data: GridData | null): void {
    this.quality = data?.iconEffect ?? 0;
    this.disposeSelectAnim();
    this.clearMagicList();
    this.showAnim();
  }

  /** Plays what belongs to the datum itself, and ends a star that is being won. */
  showAnim(): void {
    this.disposeAnim();
    if (this.quality !== 0 && !(this.type & GRID_TYPE12)) this.colorEffect = playQuality(this.ui, this.quality, this.isHero);
  }

  disposeAnim(): void {
    this.setPlusStar(0);
    this.colorEffect?.dispose();
    this.colorEffect = null;
  }

  disposeSelectAnim(): void {
    this.setSelect(false);
  }

  /** A ring around the cell that the player is at; 0 is the usual one. */
  setSelect(on: boolean, id = 0, scale = 1, speed = 1): void {
    this.selectEffect?.dispose();
    this.selectEffect = null;
    if (!on) return;
    if (id <= 0) this.selectEffect = playAround(this, SELECTED, 0, 0, this.isHero ? 1 : 0.88);
    else this.selectEffect = playAround(this, id, this.isHero ? 0 : -3, this.isHero ? 0 : 4, scale, speed);
  }

  /** Shows a star being won, from 1 to 6. */
  setPlusStar(level: number): void {
    this.starMagic?.dispose();
    this.starMagic = null;
    if (level < 1 || level > 6) return;
    // The second of the file's movements is none of these.
    const action = `animation${level === 1 ? 1 : level + 1}`;
    this.starMagic = playAround(this.ui, '10150', 0, level === 1 ? 43 : 40, 0.9, 1, action);
  }

  playMagic(id: number, x = 0, y = 0, action?: string): void {
    this.effects.play(this, id, x, y, action);
  }

  playMagic1(id: number, x = 0): void {
    this.playMagic(id, x);
  }

  delMagic(id: number): void {
    this.effects.stop(id);
  }

  getMagic(id: number): Magic | null {
    return this.effects.get(id);
  }

  clearMagicList(): void {
    this.effects.clear();
  }

  override PlayGetAni(): void {
    playFlash(this);
    super.PlayGetAni();
  }
}
