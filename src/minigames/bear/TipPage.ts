import { Global } from '../../core';
import { type FrameAnimation, type Label, type Rect, Sprite, stage, timer } from '../../engine';
import type { BearMainPanel } from './BearMainPanel';
import { addAnimation, addGround, addWords, type Bin } from './parts';
import type { startPage } from './startPage';

/** The countdown, by its steps. */
const words: [until: number, text: string][] = [
  [50, '3'],
  [100, '2'],
  [150, '1'],
  [200, 'Go!'],
];

/** Shows how to steer, while the sea rises and the bear walks in. Never on the stage itself: it owns the steps. */
export class TipPage extends Sprite {
  readonly tip_sea_box: Sprite;
  tip_bear!: FrameAnimation;
  /** As he stands: by his size go the box that floes catch, and the stars around him. */
  bearInfo!: Rect;
  private readonly tip_bg: Bin;
  private readonly tip_sea: FrameAnimation;
  private tip_tipbox: FrameAnimation | null = null;
  private orderNum!: Label;
  private count = 1;
  private readonly w = Global.STAGE_WIGTH;
  private readonly h = Global.SIGHT_HEIGHT;

  constructor(
    private readonly host: BearMainPanel,
    private readonly start: startPage,
  ) {
    super();
    const { w, h } = this;
    const { box } = host.ui;
    this.tip_bg = addGround(box, 'tip_bg.jpg', { alpha: 0 });
    this.tip_sea_box = box.addChild(new Sprite());
    this.tip_sea_box.drawing.rect(0, h, w, 0.2 * h + stage.height, '#79d0f7');
    this.tip_sea = addAnimation(box, 'Tips_sea', 200, h, 0.6);
    timer.frame(this, this.tip_bg_show_animate);
    timer.frame(this, this.stageAdd_sea_animate);
    this.add_bear();
  }

  private tip_bg_show_animate(): void {
    this.tip_bg.alpha = Math.min(this.tip_bg.alpha + 0.1, 1);
    if (this.tip_bg.alpha === 1) timer.clear(this, this.tip_bg_show_animate);
  }

  private sea_y(): void {
    this.tip_sea.y -= 5;
    this.tip_sea_box.y -= 5;
  }

  private stageAdd_sea_animate(): void {
    this.sea_y();
    if (this.tip_sea_box.y > -0.35 * this.h) return;
    timer.clear(this, this.stageAdd_sea_animate);
    this.tip_tipbox = addAnimation(this.host.ui.box, 'Tips_tipbox', this.w / 2, 0.3 * this.h, 0.9);
  }

  private add_bear(): void {
    this.tip_bear = addAnimation(this.host.ui.box, 'Tips_bear', this.w, 0.86 * this.h, 0.6, 4);
    this.tip_bear.pivotX = -105;
    this.tip_bear.pivotY = 120;
    timer.frame(this, this.tip_bear_xgo);
  }

  private tip_bear_xgo(): void {
    this.tip_bear.x -= 4.5;
    if (this.tip_bear.x > 0.45 * this.w) return;
    timer.clear(this, this.tip_bear_xgo);
    this.bearInfo = this.tip_bear.boundsIn(this.host.ui.box);
    this.orderNum = addWords(this.host.ui.box, '3', this.w, 0.45 * this.h, 70);
    this.orderNum.zOrder = 99;
    timer.frame(this, this.tips_startMenu_Click);
  }

  private tips_startMenu_Click(): void {
    this.count++;
    const [, text] = words.find(([until]) => this.count <= until) ?? [];
    if (text) {
      this.orderNum.text = text;
      return;
    }
    this.orderNum.visible = false;
    timer.clear(this, this.tips_startMenu_Click);
    timer.frame(this, this.remove_animate);
  }

  /** The sea rises over everything but the floe and the tree. */
  private remove_animate(): void {
    if (this.tip_tipbox) this.tip_tipbox.alpha -= 0.1;
    this.sea_y();
    this.start.start_bin.x -= 1.2;
    // On the tallest phones there is more above the page than the sea reaches beyond it.
    if (this.tip_sea_box.y > -this.h - Math.max(0.1 * this.h, stage.y)) return;
    timer.clearAll(this);
    this.start.end();
    this.tip_sea.visible = false;
    this.host.createGameMain();
  }
}
