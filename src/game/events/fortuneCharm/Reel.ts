import { Utils } from '../../../core';
import { Ease, type Sprite, Tween } from '../../../engine';

/** A digit, as a text or as a picture. */
export type Glyph = Sprite & { show(digit: string): void };

export interface ReelLook {
  /** The height of a row, and of a digit. */
  ITEM_HEIGHT: number;
  FONT_HEIGHT: number;
  /** How long it spins, in ms. */
  spin: number;
  makeGlyph(): Glyph;
}

/** Rows that pass in one spin. An even number: the digit that has stopped stands again in the first row. */
const SCROLL_COUNT = 20;

/** A digit that spins behind its window. Two pictures take turns on a strip that moves up. */
export class Reel {
  private readonly glyphs: readonly Glyph[];
  private index = 0;
  private target = '0';

  constructor(
    private readonly strip: Sprite,
    private readonly look: ReelLook,
  ) {
    this.glyphs = [0, 1].map(digit => {
      const glyph = strip.addChild(look.makeGlyph());
      glyph.show(String(digit));
      return glyph;
    });
    this.reset();
  }

  /** What it shows stays. */
  reset(): void {
    Tween.clearAll(this.strip);
    this.strip.y = 0;
    this.index = 0;
    this.place(0, 0);
    this.place(1, 1);
  }

  spin(target: number): void {
    const { strip, look } = this;
    this.target = String(target);
    const way = look.ITEM_HEIGHT * SCROLL_COUNT;
    Tween.to(strip, { y: -way }, look.spin, Ease.strongInOut).onStep = () => this.pass();
  }

  /** A slow device may pass several rows in one step. */
  private pass(): void {
    const row = Math.floor(-this.strip.y / this.look.ITEM_HEIGHT);
    while (this.index < row) {
      const next = this.index + 2;
      this.place(this.index % 2, next);
      this.glyphs[this.index % 2].show(next === SCROLL_COUNT ? this.target : String(Utils.random(0, 9)));
      this.index++;
    }
  }

  private place(glyph: number, row: number): void {
    const { ITEM_HEIGHT, FONT_HEIGHT } = this.look;
    this.glyphs[glyph].y = row * ITEM_HEIGHT + (ITEM_HEIGHT - FONT_HEIGHT) / 2;
  }
}

const CELLS = 5;

/** Those of an amount, the lowest first. The last one takes what five digits have no room for. */
export function getNumbers(amount: number): number[] {
  const digits = String(amount).padStart(CELLS, '0');
  const leading = [...digits.slice(0, CELLS - 1)].map(Number);
  return [Number(digits.slice(CELLS - 1)), ...leading.reverse()];
}
