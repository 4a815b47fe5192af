/*
 * Puts marks, a progress bar, effects and grey on an item cell at a screen's call, without looking
 * at what the cell shows. Mask, choice and lock are kept by the overlay on `box`; tick, centre
 * picture, red point and bar are made at first use and kept. Callers use the public setters in
 * nearly any order, but grey and the bar's look remember earlier calls: the first way of greying
 * holds until it is undone, and an existing bar keeps its look unless told otherwise.
 */
import type { Magic } from '../../core';
import { type Box, Picture, type Timeline } from '../../engine';
import { Widget } from '../widgets/Widget';
import { CellOverlay, middled } from './CellOverlay';
import { ExpBar, makeNumbers, progressText } from './ExpBar';
import { EffectTable, playAround, playFlash, SELECTED } from './effects';
import { GRID_TYPE7, HEIGHT, WIDTH } from './GridType';
import { CREAM, INK } from './inks';
import { reveal } from './reveal';

/**
 * What screens put on an item cell themselves, whatever it shows: marks, a bar, effects, grey. Its scene has the nodes
 * named here: `class Grid extends view('grid/Grid', GridMarks)`.
 */
export class GridMarks extends Widget {
  /**
   * The nodes are there once `super` returns, and the constructor reads `box` right after.
   * `declare` keeps these lines from making fields that could set them back to undefined.
   */
  declare readonly bg: Picture;
  declare readonly box: Box;
  declare readonly imgIcon: Picture;
  declare readonly ani1: Timeline;

  /** 1 shows a hero or the like, 2 equipment, 0 all else. */
  gridType = 0;
  _type = 0;
  /** Whether the numbers of the bar are a percentage. */
  isPercentExp = false;
  selectEffect: Magic | null = null;

  protected _imgTopLeft: Picture | null = null;
  protected _gray = false;
  private readonly effects = new EffectTable();
  /**
   * The parts that were greyed last, kept so that the way back does not depend on the caller.
   */
  private greyed: readonly (Picture | Box | Magic)[] = [];
  private readonly overlay: CellOverlay;
  private tick: Picture | null = null;
  private center: Picture | null = null;
  private redPoint: Picture | null = null;
  private bar: ExpBar | null = null;
  /**
   * Made with the cell and not with the bar, so texts and colours can be written before there is a
   * bar.
   */
  private readonly numbers = makeNumbers();

  constructor() {
    super();
    this.overlay = new CellOverlay(this.box);
  }

  protected get isHero(): boolean {
    return this.gridType === 1;
  }

  /** Shades the cell without a mark; 0 takes the shade away. */
  setMask(style = 1): void {
    this.overlay.set('mask', style > 0, { skin: '', mask: style });
  }

  setChoose(on: boolean, skin = 'res/image/com/grid/frame_select.png', style = 1): void {
    this.overlay.set('choose', on, { skin, mask: style });
  }

  getChoose(): boolean {
    return this.overlay.holds('choose');
  }

  setLock(on: boolean, skin = `res/image/com/grid/image_lock${this.isHero ? 3 : 2}.png`, style = 1, x = 55, y = 55): void {
    this.overlay.set('lock', on, { skin, mask: style, x, y });
  }

  getLock(): boolean {
    return this.overlay.holds('lock');
  }

  /** That the reward has been taken. */
  setGet(on: boolean, picture = 'res/image/com/grid/image_gou.png', x = 35, y = 35): void {
    if (on) {
      this.tick ??= new Picture();
      // Adding it again brings it above the marks that came later, and picture and place are taken
      // anew each time.
      Object.assign(this.box.addChild(this.tick), { skin: picture, x, y });
    }
    if (this.tick) this.tick.visible = on;
  }

  setCenter(on: boolean, picture = ''): void {
    if (on) {
      this.center ??= middled(new Picture());
      Object.assign(this.box.addChild(this.center), { skin: picture, x: WIDTH / 2, y: HEIGHT / 2 });
    } else this.center?.removeSelf();
  }

  showRedPoint(on: boolean, x = 0, y = 0): void {
    if (on) {
      this.redPoint ??= new Picture('res/image/com/grid/frame_tishi.png');
      // Added to the cell and not to the box, so it does not go grey or hidden with the box.
      Object.assign(this.addChild(this.redPoint), { x: 93 + x, y: -8 + y, zOrder: 1 });
    } else this.redPoint?.removeSelf();
  }

  setGray(on: boolean): void {
    const { selectEffect } = this;
    // The ring is listed beside the box because it is not inside it, and only while it is to be
    // seen.
    this.grey(on, selectEffect?.parent && selectEffect.visible ? [this.box, selectEffect] : [this.box]);
  }

  setGray1(on: boolean): void {
    this.grey(on, [this.box]);
  }

  setGray2(on: boolean): void {
    this.grey(on, [this.imgIcon]);
  }

  setGray3(on: boolean): void {
    this.grey(on, this._imgTopLeft ? [this.imgIcon, this.bg, this._imgTopLeft] : [this.imgIcon, this.bg]);
  }

  /** Whichever way a cell was greyed, each of them gives its colours back. */
  private grey(on: boolean, parts: GridMarks['greyed']): void {
    // A cell that is grey already keeps its first parts: `setGray2(true)` and then `setGray(true)`
    // leaves just the icon grey.
    if (on === this._gray) return;
    this._gray = on;
    // Not replaced on the way back, where `parts` is ignored: `setGray1(false)` after
    // `setGray3(true)` gives icon and ground their colours back.
    if (on) this.greyed = parts;
    for (const part of this.greyed) part.gray = on;
  }

  /** A ring around the cell that the player is at. */
  setSelect(on: boolean, id = 0, scale = 1, speed = 1, x = 0, y = 0): void {
    // The old ring goes first, also when a new one is wanted, so a cell has one at most.
    this.selectEffect?.dispose();
    this.selectEffect = null;
    if (!on) return;
    // An id of 0 stands for the usual ring, which takes the place but not `scale` or `speed`.
    // Other ids are moved by -3 and 4 unless the cell shows a hero.
    if (id === 0) this.selectEffect = playAround(this, SELECTED, x, y);
    else this.selectEffect = playAround(this, id, this.isHero ? x : x - 3, this.isHero ? y : y + 4, scale, speed);
  }

  playMagic(id: number, x = 0): void {
    this.effects.play(this, id, x);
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

  playAni(): void {
    this.ani1.play(0, false);
  }

  PlayGetAni(done?: () => void): void {
    playFlash(this);
    // The box is hidden during the flash, and `done` is called when it comes up again.
    reveal(this, this, done);
  }

  /** A maximum of 0 hides it. */
  setExp(now: number, max: number): void {
    // A maximum of 0 makes no bar, and `fillBar` can do without one.
    if (max > 0) this.bar ??= this.makeBar();
    this.fillBar(now, max);
  }

  /** In a look of the caller's own, which a bar that is there takes only with `rebuild`. */
  setExp1(
    now = 0,
    max = 0,
    rebuild = false,
    ground = '',
    fill = '',
    groundHeight = 20,
    fillHeight = 16,
    color = CREAM,
    stroke = 4,
    strokeColor = INK,
  ): void {
    // The look is taken when the bar is first made or on `rebuild`, and in neither case with a
    // maximum of 0. A bar made by `setExp` or `setExpStyle` counts as being there.
    if (max > 0 && (rebuild || !this.bar)) {
      this.bar ??= this.makeBar();
      this.bar.dress({ ground, fill, groundHeight, fillHeight });
      // Replaces the 106 that `makeBar` may have set.
      this.bar.y = 123;
      this.numbers.color = color;
      this.numbers.stroke = stroke;
      this.numbers.strokeColor = strokeColor;
    }
    this.fillBar(now, max);
  }

  setExpStyle(fill: string, fillGrid?: string, ground?: string, groundGrid?: string): void {
    this.bar ??= this.makeBar();
    this.bar.restyle(fill, fillGrid, ground, groundGrid);
  }

  setExpText(text: string): void {
    this.numbers.text = text;
  }

  private makeBar(): ExpBar {
    const bar = this.box.addChild(new ExpBar());
    if (!this.isHero) bar.y = 106;
    // As a child of the bar the numbers move and vanish with it, and need no hiding of their own
    // at a maximum of 0.
    Object.assign(bar.addChild(this.numbers), { centerX: 0, centerY: 0 });
    return bar;
  }

  private fillBar(now: number, max: number): void {
    this.bar?.show(now, max);
    this.numbers.visible = !(this._type & GRID_TYPE7);
    // Replaces whatever `setExpText` wrote, so a text of the caller's own has to come after the
    // progress.
    this.numbers.text = progressText(now, max, this.isPercentExp);
  }
}
