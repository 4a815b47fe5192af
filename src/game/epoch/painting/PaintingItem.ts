/*
 * Shows one painting in the wall's list and decides what a click on it opens: the story if it is
 * drawn, the drawing dialog if not. setData() runs when the list renders a row, and the click
 * handler reads the fields it left, so one handler serves whatever painting the row holds.
 */
import { LangManager, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import type { WallPaintNet } from '../../../net';
import { Widget } from '../../../ui';
import { pictureOf } from './bonuses';
import { PaintingDetailPanel } from './PaintingDetailPanel';
import { PaintingTipsPanel } from './PaintingTipsPanel';

/** A painting on the wall: grey until it is drawn. */
export class PaintingItem extends view('painting/PaintingItem', Widget) {
  private painting!: WallPaintNet;
  private isDrawn = false;
  private isEarly = false;

  constructor() {
    super();
    this.on(Event.CLICK, this, () => {
      if (this.isDrawn) PaintingTipsPanel.instance.show(this.painting);
      else PaintingDetailPanel.instance.show(this.painting, this.isEarly);
    });
  }

  /** `reached`: those of the group from this position on are still to be drawn, one after the other. */
  setData(painting: WallPaintNet, reached: number, group: readonly WallPaintNet[]): void {
    this.painting = painting;
    // With reached = 2 the paintings at 0 and 1 are drawn and 2 is next.
    this.isDrawn = painting.lv < reached;
    // Early means that an undrawn painting of the group stands before this one: with reached = 2
    // that holds for 3, because of 2, but not for 2 itself.
    this.isEarly = group.some(({ lv }) => lv >= reached && lv < painting.lv);
    Utils.loadImage(this.imgIcon, pictureOf(painting));
    this.txtName.text = LangManager.getLang(painting.name);
    this.txtDesc.text = LangManager.getLang(painting.desc);
    this.boxContent.gray = !this.isDrawn;
    this.imgRed.visible = painting.status === 1;
  }
}

registerNode('painting/PaintingItem', PaintingItem);

declare global {
  interface SceneClasses {
    'painting/PaintingItem': PaintingItem;
  }
}
