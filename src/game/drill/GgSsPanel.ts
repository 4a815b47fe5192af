/*
 * Offers three ways to help the squad and opens the panel for the chosen one: reviving and healing
 * share GgLifePanel and differ only in the type passed, while blessings have GgWishPanel. It also
 * shows how many of the needed item the player holds.
 */
import { HelpDefine, ItemDefine } from '../../core';
import { Event, view } from '../../engine';
import { BagData, CommonHelpPanel, Panel } from '../../ui';
import { GgLifePanel } from './GgLifePanel';
import { GgWishPanel } from './GgWishPanel';
import { GuoguanData } from './GuoguanData';

/** The statue, which revives, heals and blesses. */
export class GgSsPanel extends Panel {
  static readonly instance = new GgSsPanel();
  uiClass = view('guoguan/GgSsPanel');
  override res = ['guoguan'];

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    const choices = [
      [ui.btnSelect1, ui.img1, this.onSelect1],
      [ui.btnSelect2, ui.img2, this.onSelect2],
      [ui.btnSelect3, ui.img3, this.onSelect3],
    ] as const;
    // The picture reacts like its button, so both nodes of a choice get the same handler.
    for (const [button, picture, choose] of choices) for (const node of [button, picture]) node.on(Event.CLICK, this, choose);
    ui.btnWenhao.on(Event.CLICK, this, this.onWenhao);
    // GuoguanData is passed as the caller, so that buy runs with it as this and not with the
    // panel.
    ui.btnAdd.on(Event.CLICK, GuoguanData, GuoguanData.buy);
  }

  override showHeld(): void {
    this.updateItemCnt();
  }

  updateItemCnt(): void {
    // DrillHandler calls this whether or not the panel is open, hence the check.
    if (this.inStage()) this.ui.txtItemCnt.text = BagData.getCountByID(ItemDefine.ITEM_GUOGUAN_ID);
  }

  /** Reviving. */
  onSelect1(): void {
    GgLifePanel.instance.show(GuoguanData.TYPE1);
  }

  /** Healing. */
  onSelect2(): void {
    GgLifePanel.instance.show(GuoguanData.TYPE2);
  }

  /** Blessings. */
  onSelect3(): void {
    GgWishPanel.instance.open();
  }

  onWenhao(): void {
    CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_38);
  }
}
