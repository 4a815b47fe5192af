import { Event, Handler, view } from '../../../engine';
import { handle, Msg, type TopupItemNet, type YunYingFuncNet } from '../../../net';
import { CenterBroadcast, Panel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { ShopDefine } from '../../shop/ShopDefine';
import type { VipChargeItem } from './VipChargeItem';
import './VipChargeItem';

/** Sells ingots for real money. Opens when the server has told what there is. */
export class VipPanel extends Panel {
  static readonly instance = new VipPanel();
  uiClass = view('vip/VipPanel');
  private chargeList: readonly TopupItemNet[] = [];
  /** The next list only tells what a purchase has changed. */
  private isPaying = false;

  override onFirst(): void {
    this.setFull();
    const { money, listCharge } = this.ui;
    // Its plus sign leads here.
    money.hideAdd(false);
    listCharge.renderHandler = new Handler(this, this.showPack);
  }

  override onShow(): void {
    this.ui.listCharge.array = [...this.chargeList];
  }

  show(): void {
    this.request(() => Msg.CG_YUNYING_GROUP_LIST(PanelDefine.PANEL_ID_99));
  }

  GC_YUNYING_GROUP_LIST(_panelID: number, [event]: readonly YunYingFuncNet[]): void {
    this.isPaying = false;
    if (event) Msg.CG_ABS_ACT_DETAIL_QUERY(event.id);
    else if (!this.inStage()) CenterBroadcast.notYet();
  }

  GC_TOPUP_QUERY(list: readonly TopupItemNet[]): void {
    this.chargeList = [...list].sort((a, b) => a.cnt - b.cnt);
    // A payment can take minutes, in which the player may have gone on.
    if (!this.isPaying) this.showAnswer();
    else if (this.inStage()) this.onShow();
    this.isPaying = false;
  }

  private showPack(item: VipChargeItem, index: number): void {
    const pack = this.chargeList[index];
    item.setData(pack, index);
    item.on(Event.CLICK, this, this.buy, [pack]);
  }

  /** A tap anywhere in the row buys. */
  private buy({ buyItem }: TopupItemNet): void {
    this.isPaying = true;
    ShopDefine.payItem(buyItem);
  }
}

declare global {
  interface Features {
    VipPanel: VipPanel;
  }
}

features.VipPanel = VipPanel.instance;
PanelManager.register([PanelDefine.PANEL_ID_99], VipPanel.instance);
handle('AbsActHandler', { GC_TOPUP_QUERY: list => VipPanel.instance.GC_TOPUP_QUERY(list) });
