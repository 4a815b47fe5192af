import { Event, type Press } from '../event';
import type { Handler } from '../handler';
import { Box, type Sprite } from '../sprite';
import { Button } from './button';
import { Radio } from './choices';

/**
 * Items of which at most one is selected: its children named `item0`, `item1` and so on, whatever they are. They are
 * placed side by side when one comes or goes; apart from that code may hide and move them.
 */
export abstract class SelectionGroup extends Box {
  /** Runs at every change of the selected index, with it. */
  selectHandler: Handler | null = null;

  private $direction: 'horizontal' | 'vertical' = 'horizontal';
  private $space = 0;
  private $selectedIndex = -1;
  private $items: readonly Sprite[] = [];
  private $labels = '';
  private $skin = '';

  protected abstract makeItem(skin: string, label: string): Button;

  get items(): readonly Sprite[] {
    return this.$items;
  }

  /** -1 while nothing is selected. It may lie beyond the items. */
  get selectedIndex(): number {
    return this.$selectedIndex;
  }

  set selectedIndex(index: number) {
    if (index === this.$selectedIndex) return;
    this.$selectedIndex = index;
    this.showSelected();
    // A listener may have selected another item meanwhile.
    if (index === this.$selectedIndex) this.selectHandler?.runWith(index);
    if (index === this.$selectedIndex) this.emit(Event.CHANGE, index);
  }

  /** Captions parted by commas: makes an item for each, in place of those there are. */
  get labels(): string {
    return this.$labels;
  }

  set labels(value: string) {
    this.$labels = value;
    for (const item of this.$items) item.destroy();
    if (value === '') return;
    value.split(',').forEach((label, i) => {
      const item = this.makeItem(this.$skin, label.trim());
      item.name = `item${i}`;
      this.addChild(item);
    });
  }

  /** The picture of the items that are made from labels. */
  get skin(): string {
    return this.$skin;
  }

  set skin(value: string) {
    this.$skin = value;
    for (const item of this.$items) if (item instanceof Button) item.skin = value;
  }

  get direction(): 'horizontal' | 'vertical' {
    return this.$direction;
  }

  set direction(value: 'horizontal' | 'vertical') {
    this.$direction = value;
    this.place();
  }

  /** Between two items. */
  get space(): number {
    return this.$space;
  }

  set space(value: number) {
    this.$space = value;
    this.place();
  }

  override $childrenChanged(): void {
    super.$childrenChanged();
    // One that left without leaving the stage is only shown elsewhere for a while, and still one of the items.
    const lifted = this.$items.filter(item => item.parent !== this && item.onStage);
    const items = [...this.children.filter(child => numberOf(child) >= 0), ...lifted].sort((a, b) => numberOf(a) - numberOf(b));
    if (items.length === this.$items.length && items.every((item, i) => item === this.$items[i])) return;
    for (const item of this.$items) item.unhook(Event.CLICK, this, this.onClick);
    for (const item of items) item.hook(Event.CLICK, this, this.onClick, true);
    this.$items = items;
    this.place();
    this.showSelected();
  }

  private place(): void {
    let at = 0;
    for (const item of this.$items) {
      if (this.$direction === 'horizontal') {
        item.x = at + item.originX * item.scaleX;
        at += item.width * item.scaleX + this.$space;
      } else {
        item.y = at + item.originY * item.scaleY;
        at += item.height * item.scaleY + this.$space;
      }
    }
  }

  private showSelected(): void {
    this.$items.forEach((item, i) => {
      (item as Button).selected = i === this.$selectedIndex;
    });
  }

  private onClick(press: Press): void {
    this.selectedIndex = this.$items.indexOf(press.currentTarget);
  }
}

function numberOf(item: Sprite): number {
  return Number(/^item(\d+)$/.exec(item.name)?.[1] ?? -1);
}

export class TabBar extends SelectionGroup {
  protected override makeItem(skin: string, label: string): Button {
    const item = new Button(skin, label);
    item.stateNum = 2;
    return item;
  }
}

export class RadioGroup extends SelectionGroup {
  protected override makeItem(skin: string, label: string): Button {
    return new Radio(skin, label);
  }
}
