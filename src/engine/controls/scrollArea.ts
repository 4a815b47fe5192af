import { Event } from '../event';
import { Point } from '../geometry';
import { Box, type Sprite } from '../sprite';
import { timer } from '../timers';
import { LateNote } from './lateNote';
import { ScrollBar } from './scrollBar';

/** Room for the glows, frames and dots of what lies at an edge along which nothing scrolls. */
const beside = new Point(12, 0);
const aboveAndBelow = new Point(0, 12);

/** What scrolls: a window onto its content. Its children are those of the content. */
export abstract class ScrollArea extends Box {
  readonly content: Box = new Content(this);
  /** Whether the content can be pulled beyond its ends. */
  elasticEnabled = true;

  private $emptyNote: Sprite | null = null;
  private $isEmpty = true;
  private $hScrollBar: ScrollBar | null = null;
  private $vScrollBar: ScrollBar | null = null;
  private pulled: ScrollBar[] = [];
  private readonly edges = [new Box(), new Box()].map(edge => Object.assign(edge, { mouseEnabled: false }));

  constructor() {
    super();
    this.clip = true;
    super.addChild(this.content);
  }

  override get overhang(): Readonly<Point> {
    if ((this.$hScrollBar === null) === (this.$vScrollBar === null)) return super.overhang;
    return this.$vScrollBar ? beside : aboveAndBelow;
  }

  /** Shown in place of the content while there is no data for any. */
  get emptyNote(): Sprite | null {
    return this.$emptyNote;
  }

  set emptyNote(note: Sprite | null) {
    this.$emptyNote = note;
    note?.addComponent(LateNote);
  }

  /** Whether there is no data: then the note is shown, unless the whole area is hidden. */
  set isEmpty(value: boolean) {
    this.$isEmpty = value;
    this.showNote();
  }

  override get visible(): boolean {
    return super.visible;
  }

  override set visible(value: boolean) {
    super.visible = value;
    this.showNote();
  }

  private showNote(): void {
    if (this.emptyNote) this.emptyNote.visible = this.$isEmpty && this.visible;
  }

  get hScrollBar(): ScrollBar | null {
    return this.$hScrollBar;
  }

  get vScrollBar(): ScrollBar | null {
    return this.$vScrollBar;
  }

  get hScrollBarSkin(): string | null {
    return this.$hScrollBar?.skin ?? null;
  }

  /** The picture of the bar. An empty one scrolls unseen; `null` scrolls not at all. */
  set hScrollBarSkin(skin: string | null) {
    this.$hScrollBar = this.dress(this.$hScrollBar, skin, 'x');
  }

  get vScrollBarSkin(): string | null {
    return this.$vScrollBar?.skin ?? null;
  }

  set vScrollBarSkin(skin: string | null) {
    this.$vScrollBar = this.dress(this.$vScrollBar, skin, 'y');
  }

  private dress(bar: ScrollBar | null, skin: string | null, side: 'x' | 'y'): ScrollBar | null {
    if (skin === null) {
      bar?.destroy();
      this.content[side] = 0;
      return null;
    }
    // The gaps between the children scroll as well.
    this.mouseEnabled ??= true;
    if (!bar) {
      bar = super.addChild(new ScrollBar(this, side));
      if (side === 'y') {
        for (const edge of this.edges) super.addChild(edge);
        bar.on(Event.CHANGE, this, this.shadeEdges);
      }
    }
    bar.skin = skin;
    bar.refresh();
    return bar;
  }

  /** How far the content reaches beyond the window. */
  scrollRange(side: 'x' | 'y'): number {
    const { content } = this;
    const beyond = side === 'x' ? content.width * content.scaleX - this.width : content.height * content.scaleY - this.height;
    return Math.max(beyond, 0);
  }

  /** The content or the window has another size. */
  protected refreshBars(): void {
    this.$hScrollBar?.refresh();
    this.$vScrollBar?.refresh();
    this.shadeEdges();
  }

  /** Rows that go on beyond an edge slide under it. */
  private shadeEdges(): void {
    const bar = this.$vScrollBar;
    if (!bar) return;
    this.edges.forEach((edge, i) => {
      edge.visible = i === 0 ? bar.value > 2 : bar.max - bar.value > 2;
      edge.drawing.clear();
      for (let step = 0; step < 9; step++) {
        const alpha = Math.round(78 * (1 - step / 9) ** 2)
          .toString(16)
          .padStart(2, '0');
        // The fainter, the shorter: it runs out at both ends.
        const x = step * 5 - 12;
        edge.drawing.rect(x, i === 0 ? step * 2 : this.height - step * 2 - 2, this.width - 2 * x, 2, `#3b2317${alpha}`);
      }
    });
  }

  protected override onSized(): void {
    super.onSized();
    this.refreshBars();
  }

  $contentSized(): void {
    timer.later(this, this.refreshBars);
  }

  $scrolled(): void {
    if (this.$hScrollBar !== null) this.content.x = -this.$hScrollBar.position;
    if (this.$vScrollBar !== null) this.content.y = -this.$vScrollBar.position;
  }

  /** Ends a running scroll; true when that is all the finger can have meant. */
  halt(): boolean {
    const across = this.$hScrollBar?.stopScroll() ?? false;
    const down = this.$vScrollBar?.stopScroll() ?? false;
    return across || down;
  }

  /** Whether a pull in this direction scrolls. */
  takesPull(x: number, y: number): boolean {
    const across = this.$hScrollBar?.movable ?? false;
    const down = this.$vScrollBar?.movable ?? false;
    return (across && (down || Math.abs(x) > Math.abs(y))) || (down && Math.abs(y) >= Math.abs(x));
  }

  beginPull(): void {
    this.pulled = [this.$hScrollBar, this.$vScrollBar].filter(bar => bar?.movable) as ScrollBar[];
    for (const bar of this.pulled) bar.beginPull();
    this.emit(Event.DRAG_START);
  }

  /** The finger went from one place of the stage to another. */
  pull(from: Point, to: Point): void {
    const start = this.fromStage(from);
    const end = this.fromStage(to);
    for (const bar of this.pulled) bar.pull(bar === this.$hScrollBar ? start.x - end.x : start.y - end.y);
  }

  endPull(): void {
    for (const bar of this.pulled) bar.endPull();
    this.emit(Event.DRAG_END);
  }

  /** False when there is nothing left to scroll that way. */
  wheel(across: number, down: number): boolean {
    const h = this.$hScrollBar?.movable ? this.$hScrollBar : null;
    const v = this.$vScrollBar?.movable ? this.$vScrollBar : null;
    const moved = v?.glide(down) ?? false;
    return (h?.glide(v === null ? across || down : across) ?? false) || moved;
  }

  override get children(): readonly Sprite[] {
    return this.content.children;
  }

  override addChild<T extends Sprite>(child: T): T {
    return this.content.addChild(child);
  }

  override addChildAt<T extends Sprite>(child: T, index: number): T {
    return this.content.addChildAt(child, index);
  }

  override removeChild(child: Sprite): void {
    this.content.removeChild(child);
  }

  override setChildIndex(child: Sprite, index: number): void {
    this.content.setChildIndex(child, index);
  }
}

class Content extends Box {
  constructor(private readonly area: ScrollArea) {
    super();
  }

  protected override onSized(): void {
    this.area.$contentSized();
  }
}
