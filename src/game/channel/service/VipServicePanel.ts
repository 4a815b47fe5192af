/*
 * Shows how far a player is from personal service and, once he has paid enough, the contact. Both
 * cards work alike: show() sends a query through request(), and the server's answer ends in
 * tell(), which stores the sums and calls showAnswer(). onShow only reads the stored fields, so
 * they must be set first. The cards differ in their source: one has its contact from the
 * publisher's page, the other gets contact and picture with the server's answer.
 */
import { Global, Hero, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { handle, Msg, type YunYingFuncNet } from '../../../net';
import { Panel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { YunyingLogic } from '../../main/YunyingLogic';

const { PANEL_ID_99, PANEL_ID_273, PANEL_ID_8101 } = PanelDefine;
const UNKNOWN = -1;
const OFFERED = 1;

/** Who has paid enough is told how to reach somebody who serves him alone. */
abstract class ServiceCard extends Panel {
  uiClass = view('platform/vellumor/VipServicePanel');
  needCharge = 0;
  nowCharge = 0;
  /** How to reach him. */
  protected contact = '';
  protected agent = 'service';

  override onFirst(): void {
    this.setDialog();
    this.ui.btnCharge.on(Event.CLICK, this, this.onCharge);
  }

  override onShow(): void {
    const { ui, needCharge, nowCharge } = this;
    const isReached = nowCharge >= needCharge;
    ui.imgAgent.skin = `res/image/com/channel/${this.agent}.jpg`;
    ui.txtRole.text = Hero.roleBase.name;
    ui.txtAccount.text = Global.GLOBAL_ACCOUNT ?? '';
    ui.txtNeed.text = LangManager.getLangArg('累计充值{1}元，即享专属客服', [needCharge]);
    // 999 of 1000 gives 0.999, and anything above 1000 stays at 1. A need of 0 counts as reached,
    // which also avoids dividing by zero.
    ui.bar.value = isReached ? 1 : nowCharge / needCharge;
    ui.txtCharge.text = `${nowCharge}/${needCharge}${LangManager.getLang('元')}`;
    // Exactly the needed sum is enough: 1000 of 1000 shows the contact, 999 only the asterisks.
    ui.txtQQ.text = isReached ? this.contact : '******';
  }

  onCharge(): void {
    PanelManager.open(PANEL_ID_99);
  }

  /**
   * Called last by the methods that take the server's answer, after contact and agent are set, so
   * that the card is drawn from one complete answer.
   */
  protected tell(needCharge: number, nowCharge: number): void {
    this.needCharge = needCharge;
    this.nowCharge = nowCharge;
    this.showAnswer();
  }
}

/** In the page of a publisher, which says whether there is such a service. */
export class VipServicePanel extends ServiceCard {
  static readonly instance = new VipServicePanel();
  /**
   * While this is -1, show() sends nothing; once the publisher's page has told a status, whatever
   * it is, the query goes out.
   */
  private phpStatus = UNKNOWN;

  onShowVipService(status: number, { vipText }: { vipText: string }): void {
    this.phpStatus = status;
    this.contact = vipText;
    // Status and contact are kept in any case, but only status 1 adds the shortcut.
    if (status === OFFERED) YunyingLogic.addSpecialData(PANEL_ID_273, 10317, 'VIP客服');
  }

  show(): void {
    if (this.phpStatus !== UNKNOWN) this.request(() => Msg.CG_CASSOVINE_VIPQQ_QUERY());
  }

  GC_CASSOVINE_VIPQQ_QUERY(needCharge: number, nowCharge: number): void {
    this.tell(needCharge, nowCharge);
  }
}

/** In apps, where the server knows the one who serves. */
export class ZvVipServicePanel extends ServiceCard {
  static readonly instance = new ZvVipServicePanel();

  /** Opens when the server has told who serves the player. */
  show(): void {
    // The first of two requests: this one finds the event, and the next asks for its details.
    this.request(() => Msg.CG_YUNYING_GROUP_LIST(PANEL_ID_8101));
  }

  /**
   * Only the first event of the list counts. With an empty list no details are asked for, and the
   * card is not opened from here.
   */
  GC_YUNYING_GROUP_LIST(_group: number, [event]: readonly YunYingFuncNet[]): void {
    if (event) Msg.CG_ABS_ACT_DETAIL_QUERY(event.id);
  }

  GC_ZV_VIPQQ_QUERY(needCharge: number, nowCharge: number, iconPath: string, weixin: string): void {
    this.contact = weixin;
    // A bare file name such as 'service', which onShow completes to a path ending in service.jpg.
    this.agent = iconPath;
    this.tell(needCharge, nowCharge);
  }
}

PanelManager.register([PANEL_ID_273], VipServicePanel.instance);
PanelManager.register([PANEL_ID_8101], ZvVipServicePanel.instance, () => ZvVipServicePanel.instance.show());

handle('PresentHandler', {
  GC_CASSOVINE_VIPQQ_QUERY: (needCharge, nowCharge) => VipServicePanel.instance.GC_CASSOVINE_VIPQQ_QUERY(needCharge, nowCharge),
  GC_ZV_VIPQQ_QUERY: (...answer) => ZvVipServicePanel.instance.GC_ZV_VIPQQ_QUERY(...answer),
});

declare global {
  interface Features {
    VipServicePanel: VipServicePanel;
  }
}

features.VipServicePanel = VipServicePanel.instance;
