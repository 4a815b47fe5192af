/*
 * Presents a sleeping war soul and plays its awakening. onShow draws the logo and lays out the
 * nodes, still hidden; the button asks the server, and the answer, coming through GC_WUHUN_UNLOCK,
 * starts the effect. Its end or a timer leads to reveal, which shows the nodes and lets the player
 * leave. onHide clears timer and effect and has the tab redraw.
 */
import { features, type Magic, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { Panel } from '../../../ui';
import { itemsOf, linesOf, showFigure } from './figure';
import { WarSoul } from './WarSoul';

type Points = readonly (readonly [x: number, y: number])[];

/** Wider than on the tab, as there is nothing beside them. */
const hunIndexs: Record<number, Points> = {
  1: [
    [447, 181],
    [320, 400],
    [320, 196],
    [195, 180],
    [320, 53],
  ],
  2: [
    [490, 326],
    [320, 395],
    [320, 237],
    [154, 327],
    [320, 47],
  ],
  3: [
    [320, 403],
    [320, 225],
    [450, 164],
    [188, 164],
    [320, 78],
  ],
  4: [
    [202, 248],
    [320, 391],
    [439, 246],
    [320, 207],
    [320, 43],
  ],
  5: [
    [320, 405],
    [320, 225],
    [445, 165],
    [195, 165],
    [320, 78],
  ],
};

/** When the effect does not come. */
const PATIENCE = 4000;

/** Presents the war soul that sleeps in a hero, and wakes it. */
export class WuHunLockPanel extends Panel {
  static readonly instance = new WuHunLockPanel();
  uiClass = view('heroSystem/WuHunLockPanel');

  /**
   * Set from the answer until reveal, and leave refuses to close meanwhile.
   */
  private effect: Magic | null = null;

  override onFirst(): void {
    this.setDialog(false, 0.85, 0);
    this.ui.boxMain.on(Event.CLICK, this, this.leave);
    // unlock names WarSoul itself and not this, so it works with the panel as its caller.
    this.ui.btnLock.on(Event.CLICK, this, WarSoul.unlock);
  }

  override onShow(): void {
    const { ui } = this;
    const { kind, name, nodes } = WarSoul;
    // The instance is reused, so what the last awakening hid must be shown again.
    ui.imgLogo.visible = ui.btnLock.visible = true;
    ui.boxFigure.visible = ui.txtClose.visible = false;
    Utils.loadImage(ui.imgLogo, `res/image/com/wuhun/logo${kind}.png`);
    ui.imgIcon.skin = `res/image/com/wuhun/icon_wuhun${kind}.png`;
    ui.txtName.text = name;
    // Each point moves up by 6: [447, 181] becomes [447, 175].
    const raised = hunIndexs[kind].map(([x, y]) => [x, y - 6] as const);
    showFigure(ui, kind, nodes, raised, `line_${kind}.png`);
    for (const item of itemsOf(ui)) item.boxIcon.gray = false;
  }

  GC_WUHUN_UNLOCK(): void {
    const { boxHun, imgLogo, btnLock } = this.ui;
    imgLogo.visible = btnLock.visible = false;
    this.effect = Utils.playMagic(boxHun, boxHun.width / 2, boxHun.height / 2, 'whjihuo2', 'animation');
    this.effect.setEnd(this, this.reveal);
    // Whichever of the effect and the timer comes first reveals the nodes.
    timer.once(PATIENCE, this, this.reveal);
  }

  private reveal(): void {
    const { ui } = this;
    timer.clearAll(this);
    this.effect = null;
    ui.boxFigure.visible = ui.txtClose.visible = true;
    for (const part of [...itemsOf(ui), ...linesOf(ui)]) part.visible = true;
  }

  /** While the war soul awakes the player sees it through. Before that he may as well let it sleep. */
  private leave(): void {
    if (!this.effect) this.close();
  }

  override onHide(): void {
    // Otherwise reveal could still run on the closed panel.
    timer.clearAll(this);
    this.effect?.dispose();
    this.effect = null;
    features.HeroWuHunPanel?.showHun(!WarSoul.isLocked);
  }
}
