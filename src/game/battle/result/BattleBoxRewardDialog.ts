/*
 * Lets the player pick a box, shows him the first item there at once, and 800 ms later the rest in
 * the other two. show() stores the items and opens the panel, onShow() puts the boxes back to
 * closed, and a click leads through onBox() to reveal(). The flag openBox bars a second choice and
 * stops the wobble, while canClose keeps close() without effect until the last box is open.
 */
import { MySoundManager, Utils } from '../../../core';
import { Ease, Event, type Picture, pointer, Tween, timer, view } from '../../../engine';
import type { ItemData } from '../../../net';
import { type Grid, GridType, Panel } from '../../../ui';

const [CLOSED, OPEN] = ['icon_boxClose2', 'icon_boxOpen2'].map(name => `res/image/com/battle/${name}.png`);
/** Fainter than what the player has won. */
const MISSED = 0.4;
/**
 * Tilts to 15 and back to 0, twice; the last step is 0, so a box stands straight between two
 * rounds.
 */
const wobble = [15, 0, 15, 0].map(rotation => ({ rotation }));

/** Three boxes, of which the player opens one. The others show what he has missed. */
export class BattleBoxRewardDialog extends Panel {
  static readonly instance = new BattleBoxRewardDialog();
  uiClass = view('battle/battlereward/BattleBoxRewardDialog');
  override res = ['battle'];
  // The field stays in view.
  override showLoading = false;

  private rewardArr: readonly ItemData[] = [];
  private boxs: Picture[] = [];
  private grids: Grid[] = [];
  private openBox = false;
  private canClose = false;

  /** The first one is the player's. */
  show(items: readonly ItemData[]): void {
    this.rewardArr = items;
    // If the dialog is already on stage only the items change; boxes and flags stay as they are.
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setDialog();
    const { box1, box2, box3, grid1, grid2, grid3 } = this.ui;
    this.boxs = [box1, box2, box3];
    this.grids = [grid1, grid2, grid3];
    for (const grid of this.grids) grid.setType(GridType.ITEM1);
    this.boxs.forEach((box, i) => {
      box.on(Event.CLICK, this, this.onBox, [i]);
    });
  }

  override onShow(): void {
    // The one instance serves every battle, so whatever onBox() and reveal() changed is put back
    // here.
    this.openBox = this.canClose = false;
    for (const box of this.boxs) {
      box.skin = CLOSED;
      box.rotation = 0;
      box.alpha = 1;
    }
    for (const grid of this.grids) {
      grid.visible = false;
      grid.alpha = 1;
    }
    const { boxReward } = this.ui;
    boxReward.scaleX = boxReward.scaleY = 0.5;
    Tween.to(boxReward, { scaleX: 1, scaleY: 1 }, 250, Ease.backOut);
    this.whileShown(1000, this.wobble);
  }

  /** Not before a box is open. */
  override close(): void {
    if (this.canClose) super.close();
  }

  private wobble(): void {
    if (!this.openBox) for (const box of this.boxs) Utils.timeline(box, wobble, 100);
  }

  private onBox(chosen: number): void {
    if (this.openBox) return;
    this.openBox = true;
    // The prize comes to lie under the finger: whoever taps twice does not ask what it is.
    pointer.spendDoubleTap();
    MySoundManager.playOnClickSound();
    for (const box of this.boxs) {
      // A tween still running on a box would overwrite the rotation set next.
      Tween.clearAll(box);
      box.rotation = 0;
    }
    const [own, ...missed] = this.rewardArr;
    // Swaps the missed items half the time, so their places do not follow the order of the list.
    if (Math.random() < 0.5) missed.reverse();
    // A choice of 1 leaves [0, 2]: missed[0] goes to box 0 and missed[1] to box 2.
    const others = [0, 1, 2].filter(i => i !== chosen);
    this.reveal(chosen, own);
    timer.after(800, this, () => {
      others.forEach((i, j) => {
        this.reveal(i, missed[j]);
        this.boxs[i].alpha = this.grids[i].alpha = MISSED;
      });
      this.canClose = true;
    });
  }

  private reveal(i: number, item: ItemData | undefined): void {
    this.boxs[i].skin = OPEN;
    // With fewer than three items a box still opens, but its cell stays hidden.
    this.grids[i].visible = item !== undefined;
    if (item) this.grids[i].setItemData(item);
  }
}
