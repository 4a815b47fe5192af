/*
 * Lets the player choose the friend who guards the best ship. Pages of friends are gathered until
 * the list is whole, and only then is it shown. The choice is not kept here but in
 * TransportListPanel's uuid, which choose writes, each row reads while it is drawn, and send
 * passes to dispatch. Opening and hiding both reset it, so no choice outlives the panel.
 */
import { LangManager } from '../../core';
import { Event, Handler, view } from '../../engine';
import { type CaoyunFriendNet, Pages } from '../../net';
import { CenterBroadcast, Panel } from '../../ui';
import { dispatch, TransportListPanel } from './TransportListPanel';
import type { TransportSupportItem } from './TransportSupportItem';
import './TransportSupportItem';

const BEST = 5;

/** Which friend guards the ship. */
export class TransportSupportPanel extends Panel {
  static readonly instance = new TransportSupportPanel();
  uiClass = view('ship/TransportSupportPanel');
  override res = ['ship'];

  list: readonly CaoyunFriendNet[] = [];
  svrName = '';

  private readonly pages = new Pages<CaoyunFriendNet>();

  GC_CAOYUN_FRIEND_QUERY(list: readonly CaoyunFriendNet[], isEnd: number, svrName: string): void {
    const all = this.pages.add(list, isEnd);
    this.svrName = svrName;
    // Nothing is shown while pages.add has no complete list to return; the list shown before stays
    // untouched until then.
    if (!all) return;
    this.list = all;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.panelFriends.renderHandler = new Handler(this, (row: TransportSupportItem, index: number) =>
      row.setData(ui.panelFriends.array[index], this.svrName, TransportListPanel.instance.uuid, this.choose),
    );
    ui.btnOk.on(Event.CLICK, this, this.send);
  }

  override onShow(): void {
    TransportListPanel.instance.uuid = '';
    this.ui.panelFriends.array = [...this.list];
    this.ui.panelFriends.scrollTo(0);
  }

  override onHide(manualClose: boolean): void {
    TransportListPanel.instance.uuid = '';
    // The friends are dropped only when the player closes the panel himself; after any other
    // hiding they are still there for onShow.
    if (manualClose) this.list = [];
  }

  /**
   * An arrow function, because the rows call it as a bare callback and it still needs this panel
   * as its this.
   */
  private readonly choose = (uuid: string): void => {
    TransportListPanel.instance.uuid = uuid;
    this.ui.panelFriends.refresh();
  };

  private send(): void {
    const { uuid } = TransportListPanel.instance;
    if (!uuid) {
      CenterBroadcast.show(LangManager.getLang('未选择好友'));
      return;
    }
    // If dispatch reports false, both panels stay open and the choice is kept.
    if (!dispatch(uuid, BEST)) return;
    this.close();
    TransportListPanel.instance.close();
  }
}

TransportSupportPanel.instance.answersTo('CG_CAOYUN_FRIEND_QUERY');
