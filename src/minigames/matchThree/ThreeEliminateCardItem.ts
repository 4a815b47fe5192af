import { Ease, Point, pool, Rect, Tween, view } from '../../engine';
import { Widget } from '../../ui';
import { folder, picturesAt } from './ThreeEliminatePage';

/** Two cards may overlap by so much and still lie side by side. */
const MARGIN = 5;

export class ThreeEliminateCardItem extends view(`${folder}/ThreeEliminateCardItem`, Widget) {
  cardType = 0;
  /** Lies free on the board, and can be taken. */
  canTouch = false;
  /** On its way into the tray. */
  isMoving = false;
  /** Leaving the tray: it doesn't count there. */
  isClear = false;
  /** Its slot in the tray, or -1. */
  selectNum = -1;
  /** In the tray: where it came from. */
  oldPos = new Point();

  static getInstance(): ThreeEliminateCardItem {
    return pool.take('ThreeEliminateCardItem', () => new ThreeEliminateCardItem());
  }

  /** For the board. */
  init(type = 0): void {
    this.setType(type);
    this.setTouch(true);
  }

  /** For the tray. */
  initSelect(type: number): void {
    this.setType(type);
    this.isMoving = true;
    this.canTouch = false;
    this.maskImage.visible = false;
  }

  private setType(type: number): void {
    this.cardType = type;
    this.icon.skin = `${picturesAt}/Game/game${type + 1}.png`;
  }

  /** Turns into another kind. */
  refreshCard(type: number): void {
    this.cardType = type;
    const turn = () => {
      this.setType(type);
      Tween.to(this.icon, { scaleX: 1, scaleY: 1 }, 100, Ease.backOut);
    };
    // In place of an earlier turn, which would bring back its own kind.
    Tween.to(this.icon, { scaleX: 0, scaleY: 0 }, 100, Ease.backOut, turn, 0, true);
  }

  setTouch(canTouch: boolean): void {
    this.canTouch = canTouch;
    this.maskImage.visible = !canTouch;
  }

  /** Grows or shrinks about its middle. */
  swell(scale: number, ms = 100, done?: () => void): void {
    Tween.to(this.face, { scaleX: scale, scaleY: scale }, ms, null, done);
  }

  getBoundingBox(): Rect {
    const { x, y, width, height } = this;
    return new Rect(x + MARGIN, y + MARGIN, width - 2 * MARGIN, height - 2 * MARGIN);
  }

  recover(): void {
    for (const moved of [this, this.face, this.icon]) {
      Tween.clearAll(moved);
      moved.scaleX = 1;
      moved.scaleY = 1;
    }
    this.canTouch = false;
    this.isMoving = false;
    this.isClear = false;
    this.selectNum = -1;
    pool.give('ThreeEliminateCardItem', this);
  }
}
