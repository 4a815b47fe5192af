/*
 * Shows one node of a war soul in a dialog. `show` keeps its arguments in fields and opens the
 * panel, and `onShow` fills the view from those fields.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import type { WuhunJuexingNet } from '../../../net';
import { Panel } from '../../../ui';
import { showLevels, tellSkill } from './levels';

/** All that a node of a war soul brings. */
export class WuHunTip extends Panel {
  static readonly instance = new WuHunTip();
  uiClass = view('heroSystem/WuHunTip');

  private soulName = '';
  private kind = 1;
  private node!: WuhunJuexingNet;

  show(soulName: string, kind: number, node: WuhunJuexingNet): void {
    // These come before `openAnew`, because `onShow` reads them. The click handlers read
    // `this.node` at the click, so they tell the skill of the node shown last.
    this.soulName = soulName;
    this.kind = kind;
    this.node = node;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    for (const part of [this.ui.boxSkill, this.ui.txtSkill]) part.on(Event.CLICK, this, () => tellSkill(this.node));
  }

  override onShow(): void {
    const { ui, kind, soulName, node } = this;
    showLevels(ui, node, soulName);
    ui.boxSkill.setData(node, kind);
    ui.boxSkill.setLv(0);
    ui.boxSkill.boxIcon.gray = false;
    ui.txtName.text = soulName;
    ui.txtNode.text = `${LangManager.getLang(node.name)}+${node.lv}`;
  }
}
