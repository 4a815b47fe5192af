/*
 * Shows heroes in a list that pages by five and keeps one of them selected. The selection lives in
 * the list itself: a tap or show changes it, the list calls onSelect, and CHANGE goes out with the
 * hero. Scrolling reports back through the scroll bar to showArrows, which sets both arrows by the
 * first index seen. Cells ask dotOf while they are drawn, so after replacing it or changing its
 * answer, refresh has to be called.
 */
import { Event, Handler, type Row, registerNode, view } from '../../engine';
import type { HeroSimple } from '../../net';
import { GridType } from '../grids';
import { DataHero } from '../items';
import { Widget } from './Widget';

type Hero = HeroSimple | DataHero;

/** So many are seen, and paged, at once. */
const PAGE = 5;

/** The player's heroes side by side. The chosen one has a frame; a choice raises `CHANGE` with him. */
export class HeroStrip extends view('component/HeroStrip', Widget) {
  /** Who has something to do. */
  dotOf: (hero: Hero) => boolean = () => false;

  constructor() {
    super();
    const { list, btnLeft, btnRight } = this;
    list.renderHandler = new Handler(this, this.drawHero);
    list.selectHandler = new Handler(this, this.onSelect);
    list.scrollBar!.on(Event.CHANGE, this, this.showArrows);
    btnLeft.on(Event.CLICK, this, this.page, [-PAGE]);
    btnRight.on(Event.CLICK, this, this.page, [PAGE]);
  }

  get hero(): Hero | null {
    return this.list.selectedItem ?? null;
  }

  /** Chooses one anew, also when he was chosen before. */
  show(heroes: readonly Hero[], index = 0): void {
    const { list } = this;
    // Without a handler, neither the new array nor the step to -1 can raise CHANGE while the list
    // is being refilled.
    list.selectHandler = null;
    list.array = [...heroes];
    // From -1 any index is a change, so choosing the same hero as before is still reported.
    list.selectedIndex = -1;
    list.selectHandler = new Handler(this, this.onSelect);
    // Leaves two heroes before the chosen one, which puts him in the middle: of 12, index 6 starts
    // at 4, while index 11 stops at 7. The outer 0 covers lists shorter than a page.
    list.scrollTo(Math.max(0, Math.min(index - 2, heroes.length - PAGE)));
    if (heroes.length > 0) list.selectedIndex = index;
    // The length may have changed without any scrolling to report it.
    this.showArrows();
  }

  /** Draws all again: dots, levels. */
  refresh(): void {
    this.list.refresh();
  }

  private onSelect(index: number): void {
    // -1 is the list with nothing selected, and there is no hero to send.
    if (index >= 0) this.emit(Event.CHANGE, this.hero);
  }

  private page(by: number): void {
    const { list } = this;
    // Near an end the step is shortened: of 12, from 5 a page on leads to 7, not 10.
    list.tweenTo(Math.max(0, Math.min(list.startIndex + by, list.length - PAGE)));
  }

  private showArrows(): void {
    const { list, btnLeft, btnRight } = this;
    btnLeft.visible = btnRight.visible = list.length > PAGE;
    btnLeft.disabled = list.startIndex <= 0;
    btnRight.disabled = list.startIndex >= list.length - PAGE;
  }

  private drawHero({ cell, frame }: Row<'component/HeroStrip', 'list'>, index: number): void {
    const hero: Hero = this.list.array[index];
    cell.setType(GridType.HERO2);
    // The two kinds of record go into the cell by different methods.
    if (hero instanceof DataHero) cell.setData(hero);
    else cell.setItemData(hero);
    cell.showRedPoint(this.dotOf(hero));
    frame.visible = index === this.list.selectedIndex;
  }
}

registerNode('component/HeroStrip', HeroStrip);

declare global {
  interface SceneClasses {
    'component/HeroStrip': HeroStrip;
  }
}
