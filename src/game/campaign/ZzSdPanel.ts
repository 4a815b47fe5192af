/*
 * Offers a quick sweep, with its price, the sweeps left and a preview of the gains. Each opening
 * locks the sweep button and asks the server; only the answer unlocks it, so nobody pays a price
 * he has not been shown. The sweep itself is handed to ZzSdRewardPanel, which sends the request
 * and shows the result.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { cellList, GridType, Panel, PanelDefine, PanelManager, type RapidScrollView, signals } from '../../ui';
import { ZzSdRewardPanel } from './ZzSdRewardPanel';

const GREEN = signals().good;
const SLIDES = 2;

/** Two hours' income at once. */
export class ZzSdPanel extends Panel {
  static readonly instance = new ZzSdPanel();
  uiClass = view('zhengzhan/ZzSdPanel');
  override res = ['zhengzhan'];

  private list!: RapidScrollView<ItemData>;

  override onFirst(): void {
    this.setDialog(true, 0.8, SLIDES);
    const { ui } = this;
    const values = ['2小时', '快速升级', '3'].map(value => Utils.font(LangManager.getLang(value), GREEN, 24));
    ui.txtDesc.innerHTML = LangManager.getLangArg('扫荡可获得{1}挂机收益,助您{2}！激活挂机特权，每天免费{3}次扫荡！', values);
    // Where checkChargeIos holds, nothing about the paid privilege is shown: this text goes here,
    // the button and the badge with each answer.
    ui.txtDesc.visible = !PlatformManager.checkChargeIos();
    this.list = cellList(ui.itemPanel, { type: GridType.ITEM1, spacingX: 10, spacingY: 18 });
    ui.btnActive.on(Event.CLICK, this, this.onActive);
    ui.btnSd.on(Event.CLICK, this, this.onSd);
  }

  onActive(): void {
    PanelManager.open(PanelDefine.PANEL_ID_90);
  }

  onSd(): void {
    ZzSdRewardPanel.instance.sweep();
  }

  override onShow(): void {
    // The price may have changed.
    this.ui.btnSd.mouseEnabled = false;
    Msg.CG_BATTLE_MOPUP_QUERY();
  }

  /** He may sweep again, at the first price. */
  protected override onNewDay(): void {
    this.onShow();
  }

  GC_BATTLE_MOPUP_QUERY(items: ItemData[], leftCnt: number, need: number, vip: number, nowCnt: number): void {
    if (!this.inStage()) return;
    const { ui } = this;
    const isSold = !PlatformManager.checkChargeIos();
    ui.btnSd.mouseEnabled = true;
    this.list.updateView(items, 'top');
    // At most one of the two is visible: the button for a vip of 0, the badge for 1.
    ui.btnActive.visible = isSold && vip === 0;
    ui.imgActived.visible = isSold && vip === 1;
    const price = Utils.font(String(need), GREEN, 24);
    ui.txtPrice.innerHTML =
      need === 0 ? LangManager.getLang('本次免费') : LangManager.getLangArg('本次{1}{2}', [price, LangManager.getLang('元宝')]);
    // The total is not sent but added up: 7 left and 3 done read as 7/10.
    ui.txtSd.text = LangManager.getLangArg('扫荡 ({1}/{2})', [leftCnt, leftCnt + nowCnt]);
  }
}
