/*
 * Shows the old and new values after a level-up, in a panel that waits for a quiet moment to open.
 * The message is stored first and drawn from storage in `onShow`, which also runs directly when a
 * further level arrives while the panel is in view. The stored data lives until a manual close;
 * any other way of hiding keeps it and queues the panel again.
 */
import { type Magic, RoleAttr, Utils } from '../../core';
import { Event, Tween, view } from '../../engine';
import type { LevelUpData } from '../../net';
import { features } from '../features';
import { NewsPanel } from './NewsPanel';

const ROWS = 5;
const ROW = 48;
/** What the band holds besides the rows. */
const ABOVE = 252;

/** Celebrates a new level of the player, and what it has brought. */
export class RoleLvupPanel extends NewsPanel {
  static readonly instance = new RoleLvupPanel();
  uiClass = view('rolelvup/RoleLvupPanel');
  override res = ['cn/rolelvup'];

  /** Until it has been read. */
  private data: LevelUpData | null = null;
  private effect: Magic | null = null;

  GC_LEVEL_UP(data: LevelUpData): void {
    // Levels that came one upon the other are celebrated as one.
    const { buildAttr, attr } = this.data ?? data;
    // The newest message keeps its level and new values but takes over the old values of the
    // unread one: 100 to 110 followed by 110 to 125 is shown as 100 to 125.
    this.data = Object.assign(data, { buildAttr, attr });
    if (this.inStage()) this.onShow();
    else this.openInQuiet();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.box.on(Event.CLICK, this, this.leave);
  }

  override onShow(): void {
    super.onShow();
    if (!this.data) {
      this.close();
      return;
    }
    const { newLv, buildAttr, nbuildAttr, attr, nattr } = this.data;
    this.celebrate(newLv);
    const changes = [
      ['采集效率', buildAttr, nbuildAttr],
      ...attr.map((old, i) => [RoleAttr.getAttrName(old), RoleAttr.getAttrValue(old), RoleAttr.getAttrValue(nattr[i] ?? old)]),
    ];
    const { ui } = this;
    const shown = Math.min(changes.length, ROWS);
    // The band grows with its rows: three attributes and the fixed first row make four, so 252 + 4
    // * 48 = 444.
    ui.bg.height = ABOVE + shown * ROW;
    ui.txtGoOn.y = ui.bg.y + ui.bg.height + 16;
    // Runs over all five rows, not just the filled ones, so that rows left from a longer list are
    // hidden.
    for (let i = 0; i < ROWS; i++) {
      const change = changes[i];
      ui[`boxAttr${i}`].visible = change !== undefined;
      if (!change) continue;
      const [name, before, after] = change;
      ui[`txtAttr${i}`].text = name;
      ui[`txtOld${i}`].text = before;
      ui[`txtNew${i}`].text = after;
    }
  }

  override onHide(manualClose: boolean): void {
    this.effect?.dispose();
    this.effect = null;
    if (manualClose) this.data = null;
    else this.openAgain();
  }

  private celebrate(level: number): void {
    const { boxAni, boxLv, txtLv } = this.ui;
    this.effect?.dispose();
    const effect = Utils.playMagic(boxAni, 355, 210, 'cn/dengjitisheng', undefined, false, 1, 1, false);
    // The effect has to outlive its first animation, because the end handler plays the second one
    // on it. `onHide` or the next `celebrate` disposes of it.
    effect.autoDispose = false;
    effect.setEnd(this, () => effect.play('animation2', true));
    this.effect = effect;
    txtLv.text = level;
    boxLv.alpha = 0;
    boxLv.scaleX = 1.2;
    boxLv.scaleY = 1.2;
    Tween.to(boxLv, { alpha: 1, scaleX: 0.9, scaleY: 0.9 }, 200, null, null, 300, true);
  }
}

declare global {
  interface Features {
    RoleLvupPanel: RoleLvupPanel;
  }
}

features.RoleLvupPanel = RoleLvupPanel.instance;
