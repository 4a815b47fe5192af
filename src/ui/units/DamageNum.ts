/*
 * Adds up what a unit loses or wins within one battle step and writes the sum in picture glyphs.
 * Each setValue rewrites the whole text, lets the glyphs drop in and sets the fade that ends in
 * dispose. The glyph pictures come from a pool shared by all numbers, while the numbers handed out
 * by getInstance are kept in a list until they are recycled.
 */
import { features, Global, LangManager, MathUtils } from '../../core';
import { Ease, Picture, Sprite, Tween, timer } from '../../engine';
import { advances, type GlyphKind } from './glyphs';

const digits = 'res/image/com/battle/firstBattle/';
const marks: Record<string, string> = { g: 'battle/zd_txt_gedang.png', s: 'battle/zd_txt_wushuanggedang.png' };
const MARK_Y = -50;
const restingY: Record<string, number> = { '+': 5, '-': 15 };
const STAYS = 1250;
const BIG = 1.2;
/** By which the last glyph is wider than its advance. */
const OUTLINE = 10;

/** What a unit has lost or won in one step of a battle, added up. */
export class DamageNum extends Sprite {
  static readonly pool: DamageNum[] = [];
  static readonly imgPool: Picture[] = [];
  static readonly list: DamageNum[] = [];
  static readonly pos = advances;

  readonly imgList: Picture[] = [];
  side = 1;
  /** It stands above the battlefield, not in its unit. */
  isBattle = false;
  lastNumber = 0;
  /** The battle step of the last value. */
  lastActive = 0;
  type: GlyphKind | null = null;
  currentValue: string | null = null;
  isGedang = false;
  isGedangWs = false;

  static getInstance(): DamageNum {
    const number = DamageNum.pool.pop() ?? new DamageNum();
    DamageNum.list.push(number);
    return Object.assign(number, { alpha: 1, x: 0, y: 0 });
  }

  static dispose(): void {
    // Goes through a copy, since each dispose takes its number out of the list.
    for (const number of [...DamageNum.list].reverse()) number.dispose();
  }

  /** The flags: critical, by a buff, peerless critical, blocked, peerless block. */
  setValue(value: number, isBig = false, isBuffer = false, isBaojiWs = false, isGedang = false, isGedangWs = false): void {
    this.isGedang = isGedang;
    this.isGedangWs = isGedangWs;
    const step = features.BattleManager?.nowFrameIndex ?? 0;
    // Values of one step add up, so -30 and then -20 show -50. A new step starts from 0.
    if (step !== this.lastActive) {
      this.lastActive = step;
      this.clear();
    }
    // A fade that has begun would dispose of the number under its new value.
    Tween.clearAll(this);
    const size = isBig || isBaojiWs ? BIG : 1;
    this.scaleX = size * this.side;
    this.scaleY = size;
    this.zOrder = 1000;
    // Gains and losses are not set off against each other: -30 and then 10 show +10. A value of 0
    // keeps the sum.
    if (value !== 0 && MathUtils.getSymbol(value) !== MathUtils.getSymbol(this.lastNumber)) this.lastNumber = 0;
    this.lastNumber += value;
    const total = Math.floor(this.lastNumber);
    if (total > 0) this.write(`+${total}`, 'n3_');
    else {
      // The first flag that holds picks the glyphs, so critical wins over a buff, and that over
      // peerless critical. A sum of 0 also lands here and shows as -0.
      const kind = isBig ? 'n2_' : isBuffer ? 'n4_' : isBaojiWs ? 'n5_' : 'n1_';
      this.write(`-${isGedang ? 'g' : ''}${isGedangWs ? 's' : ''}${-total}`, kind);
    }
    this.play();
  }

  private write(text: string, kind: GlyphKind): void {
    this.currentValue = text;
    this.type = kind;
    this.alpha = 1;
    let width = 0;
    [...text].forEach((glyph, i) => {
      const image = this.glyph(i);
      image.visible = true;
      image.skin = glyph in marks ? LangManager.getPath(marks[glyph]) : `${digits}${kind}${glyph}.png`;
      // A block mark stands above the line at the left and takes no width, so the digits close up:
      // in "-g50" the 5 follows the minus directly.
      image.x = glyph in marks ? 0 : width;
      image.y = this.restOf(glyph);
      width += glyph in marks ? 0 : DamageNum.pos[kind][glyph];
    });
    // Pictures left from a longer text are kept for later, but hidden.
    for (const image of this.imgList.slice(text.length)) {
      image.visible = false;
      image.y = 0;
    }
    if (this.isBattle) {
      const across = (width + OUTLINE) * this.scaleX;
      // Takes x as the middle and keeps the number on the stage: 100 across at x 30 would start at
      // -20, and is moved to 0.
      this.x = Math.max(Math.min(this.x - across / 2, Global.STAGE_WIGTH - across), 0);
      if (kind === 'n3_') this.y += 110;
    } else {
      // With side -1 the node is mirrored and draws to the left, so a width of 80 starts at 40 to
      // be centred.
      this.x = (this.side * -width) / 2;
      this.y -= 30;
    }
  }

  private glyph(i: number): Picture {
    this.imgList[i] ??= this.addChild(DamageNum.imgPool.pop() ?? new Picture());
    return this.imgList[i];
  }

  private restOf(glyph: string): number {
    if (!(glyph in marks)) return restingY[glyph] ?? 0;
    // With both blocks the "g" moves up to -100, above the "s" at -50.
    return glyph === 'g' && this.isGedangWs ? MARK_Y * 2 : MARK_Y;
  }

  /** The glyphs drop in one after another; later all of it fades. */
  private play(): void {
    // The sign stands still. In "+120" the digits start at 30, 60 and 90 ms, and fall to the
    // places that write has just set.
    for (let i = 1; i < this.currentValue!.length; i++) {
      const image = this.imgList[i];
      const { y } = image;
      Tween.clearAll(image);
      image.y -= 30;
      Tween.to(image, { y }, 50, Ease.quadIn, null, 30 * i);
    }
    timer.once(STAYS, this, this.fade);
  }

  private fade(): void {
    Tween.to(this, { alpha: 0 }, 250, null, () => this.dispose(false));
  }

  clear(): void {
    this.lastNumber = 0;
    this.currentValue = this.type = null;
  }

  /** Without `isRecycle` it stays that of its unit. */
  dispose(isRecycle = true): void {
    this.clear();
    for (const image of this.imgList.splice(0)) {
      Tween.clearAll(image);
      image.removeSelf();
      DamageNum.imgPool.push(image);
    }
    this.removeSelf();
    Tween.clearAll(this);
    timer.clearAll(this);
    // After its own fade a number stays in the list, so the static dispose can still recycle it.
    // One that is not in the list is never pooled.
    const i = isRecycle ? DamageNum.list.indexOf(this) : -1;
    if (i >= 0) DamageNum.pool.push(...DamageNum.list.splice(i, 1));
  }
}
