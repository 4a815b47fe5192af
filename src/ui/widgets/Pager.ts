import { MySoundManager } from '../../core';
import { type Button, Event } from '../../engine';

/** Two arrows that step through entries one at a time. They are gone where there is none, and grey at the ends. */
export class Pager {
  index = 0;
  private count = 0;

  constructor(
    private readonly left: Button,
    private readonly right: Button,
    private readonly turned: (index: number) => void,
  ) {
    left.on(Event.CLICK, this, this.step, [-1]);
    right.on(Event.CLICK, this, this.step, [1]);
    this.set(0, 0);
  }

  set(index: number, count: number): void {
    this.index = index;
    this.count = count;
    this.left.visible = this.right.visible = count > 0;
    this.left.disabled = index <= 0;
    this.right.disabled = index >= count - 1;
  }

  private step(by: number): void {
    MySoundManager.playUISound('page');
    this.set(this.index + by, this.count);
    this.turned(this.index);
  }
}
