import { clock, Sprite, timer } from '../engine';

const GAP = 26;

/** Three dots that light up in turn: the game is at work, though it tells no progress. They need no picture. */
export class LoadingDots extends Sprite {
  constructor() {
    super();
    for (const place of [-1, 0, 1]) {
      const dot = this.addChild(new Sprite());
      dot.drawing.circle(place * GAP, 0, 7, '#fff4d8', '#24150e', 3);
    }
  }

  set running(running: boolean) {
    this.visible = running;
    if (running) timer.frame(this, this.turn);
    else timer.clear(this, this.turn);
  }

  private turn(): void {
    this.children.forEach((dot, i) => {
      dot.alpha = 0.6 + 0.4 * Math.sin(clock.now / 250 - i);
    });
  }
}
