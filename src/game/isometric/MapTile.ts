import { Picture, Tween } from '../../engine';

/** Duration of the way down and of the way back, in ms. */
const PRESS = 100;

/** The ground of one cell, with the flat objects on it. */
export class MapTile extends Picture {
  isPressed = false;

  constructor(
    address: string,
    private readonly restX: number,
    private readonly restY: number,
  ) {
    super(address);
    this.x = restX;
    this.y = restY;
  }

  /** Sinks for a moment to show that it was tapped. */
  press(scale: number): void {
    if (this.isPressed) return;
    this.isPressed = true;
    const x = this.restX + this.width * 0.05;
    const y = this.restY + this.height * 0.05 + 10;
    Tween.to(this, { x, y, scaleX: scale, scaleY: scale }, PRESS, null, () => this.rise());
  }

  private rise(): void {
    Tween.to(this, { x: this.restX, y: this.restY, scaleX: 1, scaleY: 1 }, PRESS, null, () => {
      this.isPressed = false;
    });
  }
}
