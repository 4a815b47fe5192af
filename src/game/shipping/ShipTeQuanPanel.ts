/*
 * Shows what the shipping card brings, a row for each benefit, with a button that leads on to
 * another panel. The server's list is stored first, and the rows are then drawn from it by their
 * index.
 */
import { LangManager } from '../../core';
import { Event, Handler, type Label, type Sprite, view } from '../../engine';
import type { CaoyunTequanNet } from '../../net';
import { Panel, PanelDefine, PanelManager } from '../../ui';

/** What the card for shipping brings. */
export class ShipTeQuanPanel extends Panel {
  static readonly instance = new ShipTeQuanPanel();
  uiClass = view('ship/ShipTeQuanPanel');
  override res = ['ship'];

  list: readonly CaoyunTequanNet[] = [];
  pId = 0;

  GC_CAOYUN_TEQUAN(list: readonly CaoyunTequanNet[], panelID: number): void {
    this.list = list;
    this.pId = panelID;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { ui } = this;
    // Reads the field and not the row's own data, which fits because onShow fills the rows with a
    // copy in the same order.
    ui.list.renderHandler = new Handler(this, (row: Sprite & Record<'txtName' | 'txtDesc', Label>, index: number) => {
      row.txtName.text = this.list[index].name;
      row.txtDesc.text = this.list[index].desc;
    });
    ui.btnGo.on(Event.CLICK, this, this.toCard);
  }

  override onShow(): void {
    this.ui.list.array = [...this.list];
    // The first entry speaks for the whole card; an empty list counts as not activated.
    this.ui.btnGo.label = LangManager.getLang(this.list[0]?.status === 1 ? '已激活' : '去激活');
  }

  /** Once the card is bought, what stands here is no longer true. */
  private toCard(): void {
    this.close();
    PanelManager.open(PanelDefine.PANEL_ID_516);
  }
}
