import { MySoundManager } from '../../core';
import { Box, Event, Picture, Rect, registerNode } from '../../engine';

const kinds = {
  /** Troop types. */
  army: [1, 2, 3, 4],
  camp: [1, 2, 3, 4, 5, 6],
  /** From the rarest down. */
  grade: [6, 5, 4, 3, 2],
};

const SIZE = 56;
const STEP = 68;
/** Larger than the picture, for a finger. */
const area = new Rect(-6, -6, STEP, STEP);

/** Narrows a list to a troop type, a camp or a grade. A second tap on the same lets all pass again. Raises `CHANGE`. */
export class Filters extends Box {
  /** 0 lets all pass. */
  chosen = 0;
  /** Whether there is a button for all as well. */
  all = false;
  /** One is always chosen. */
  strict = false;

  private kind: keyof typeof kinds = 'army';
  private readonly buttons = new Map<number, Picture>();

  get by(): keyof typeof kinds {
    return this.kind;
  }

  set by(kind: keyof typeof kinds) {
    this.kind = kind;
    this.offer(kinds[kind]);
  }

  /** Offers buttons for these values only. */
  offer(values: readonly number[]): void {
    this.removeChildren();
    this.buttons.clear();
    for (const value of this.all ? [...values, 0] : values) {
      const button = this.addChild(Object.assign(new Picture(), { x: this.buttons.size * STEP, hitArea: area }));
      button.on(Event.CLICK, this, this.tap, [value]);
      this.buttons.set(value, button);
    }
    this.width = this.buttons.size * STEP - (STEP - SIZE);
    this.height = SIZE;
    if (!values.includes(this.chosen)) this.chosen = 0;
    this.draw();
  }

  choose(value: number): void {
    if (value === this.chosen) return;
    this.chosen = value;
    this.draw();
    this.emit(Event.CHANGE, value);
  }

  takes(value: number): boolean {
    return this.chosen === 0 || this.chosen === value;
  }

  private tap(value: number): void {
    MySoundManager.playUISound('click');
    this.choose(value === this.chosen && !this.strict ? 0 : value);
  }

  private draw(): void {
    for (const [value, button] of this.buttons) {
      const isLit = value === this.chosen || (this.chosen === 0 && !this.all);
      button.skin = `res/image/com/ui/filter-${this.kind}${value}${isLit ? '' : '-off'}.png`;
    }
  }
}

registerNode('Filters', Filters);

declare global {
  interface SceneClasses {
    Filters: Filters;
  }
}
