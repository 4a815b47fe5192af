/*
 * Shows a technology in one of three forms: its costs and a start button, the running research
 * with ways to hurry it, or the finished state. `show` only keeps what the node knows and asks the
 * server; the answer brings the costs, takes the newest status from `TechData` and puts the panel
 * up. `onShow` then chooses the form by the sign of `leftTime`, and `tick` keeps the running form
 * up to date once a second.
 */
import { GameEvent, GameEventManager, LangManager, Utils } from '../../core';
import { Event, Tween, view } from '../../engine';
import { askOnce, type BusinessTech, handle, type ItemData, Msg } from '../../net';
import { CenterBroadcast, CommonGetPanel, MoneyItem, Panel, signals } from '../../ui';
import { ProductManager } from '../city/ProductManager';
import { features } from '../features';
import { askForHelp, showCards, showCut, showHelp, useCards } from './hurry';
import { TechData } from './TechData';
import { TechSubSpeedTipPanel } from './TechSubSpeedTipPanel';

const FULL_BAR = 444;
const TECH = 'res/image/com/tech/';
const SLOTS = [1, 2] as const;

/** What a technology brings and costs, and how far its research is. */
export class TechItemInfoPanel extends Panel {
  static readonly instance = new TechItemInfoPanel();
  uiClass = view('tech/TechItemInfoPanel');

  private data: any[] = [];
  private statu: BusinessTech | null = null;
  private isCanGet = false;
  /**
   * The seconds on display, copied from `TechData` in `onShow` and lowered by `tick`; the bar, the
   * clock and the card count are worked out from it.
   */
  private leftTime = 0;
  private needProduct: ItemData[] = [];
  /** The next answer is to open it. */
  private isAsked = false;

  /** Opens on the answer. */
  show(data: any[], statu: BusinessTech | null, isCanGet: boolean): void {
    this.data = data;
    this.statu = statu;
    this.isCanGet = isCanGet;
    this.isAsked = true;
    this.getData();
  }

  /**
   * Leaves `isAsked` alone, so a call from outside refreshes an open dialog but does not bring
   * back a closed one.
   */
  getData(): void {
    this.request(() => Msg.CG_BUSINESS_TECH_INFO(this.data[0]));
  }

  GC_BUSINESS_TECH_INFO(id: number, needProduct: ItemData[]): void {
    // The tree asks anew for an open dialog, which may be closed by now.
    if (id !== this.data[0] || !(this.isAsked || this.inStage())) return;
    // One tap opens the dialog once; later answers count only while it is on stage.
    this.isAsked = false;
    this.needProduct = needProduct;
    // The research may have gone on since the node was tapped.
    this.statu = TechData.techList.find(tech => tech.id === id) ?? this.statu;
    this.showAnswer();
  }

  GC_BUSINESS_TECH_UNLOCK(): void {
    CenterBroadcast.show(LangManager.getLang('开始研究'));
    this.close();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnBegin, btnSpeed, btnSubTime, btnHelp } = this.ui;
    btnBegin.on(Event.CLICK, this, this.begin);
    btnSpeed.on(Event.CLICK, this, () => {
      // The dialog stays open when `useCards` does not report success.
      if (TechData.curTeach && useCards()) this.close();
    });
    btnSubTime.on(Event.CLICK, this, () => {
      if (TechData.curTeach) TechSubSpeedTipPanel.instance.open();
    });
    btnHelp.on(Event.CLICK, this, askForHelp);
    // Stays registered after the panel is hidden, which is why `onProducts` checks for itself
    // whether there is anything to update.
    GameEventManager.on(GameEvent.UPDATE_PRODUCT, this, this.onProducts);
  }

  override onShow(): void {
    const { ui, data, statu } = this;
    // No status means an older grade, known as a whole, so it counts as 0: finished.
    const time = statu?.leftTime ?? 0;
    this.leftTime = TechData.leftTimeValue;
    // The same dialog serves each technology, so the turning of a running one must be stopped and
    // set back before the next is shown.
    Tween.clearAll(ui.imgIconBg);
    ui.imgIconBg.rotation = 0;
    ui.imgIconBg.skin = `${TECH}jineng_${time > 0 ? 'yanfazhong' : time === 0 ? 'normal' : 'unlock'}.png`;
    Utils.loadImage(ui.imgIcon, `${TECH}icon/${data[4]}.png`);
    ui.txtName.text = LangManager.getLang(data[3]);
    [ui.txtdesc1, ui.txtdesc2, ui.txtdesc3].forEach((label, i) => {
      label.text = LangManager.getLang(data[5 + i]);
    });
    ui.box1.visible = time < 0;
    ui.box2.visible = time > 0;
    ui.box3.visible = time === 0;
    if (time < 0) this.showCost(statu!);
    else if (time > 0) this.showResearch();
    // Started in all three forms; `tick` returns at once unless the status is that of a running
    // research.
    this.whileShown(1000, this.tick);
  }

  override onHide(): void {
    Tween.clearAll(this.ui.imgIconBg);
    Tween.clearAll(this.ui.btnHelp);
  }

  private showCost({ needTime }: BusinessTech): void {
    const { ui, isCanGet } = this;
    this.showNeeds();
    ui.txtTime.text = LangManager.getLangArg('预计时间 {1}', [Utils.toDateTwo(needTime)]);
    ui.txtTip1.visible = TechData.curTeach !== null;
    ui.txtTip2.visible = !isCanGet;
    // The two obstacles look different: unknown prerequisites take the button away, while another
    // research only disables it. A shortage does neither, since `begin` deals with it.
    ui.btnBegin.visible = isCanGet;
    ui.btnBegin.disabled = ui.txtTip1.visible;
  }

  private showNeeds(): void {
    for (const slot of SLOTS) {
      const need = this.needProduct[slot - 1];
      // Slot 1 shows need 0 and slot 2 need 1; a technology with a single need hides the second
      // box.
      this.ui[`boxNeed${slot}`].visible = need !== undefined;
      if (!need) continue;
      const { id, cnt, icon } = need;
      const isProduct = ProductManager.isProduct(id);
      const held = isProduct ? (ProductManager.getValueByIcon(id) ?? 0) : MoneyItem.getValueByItemId(id);
      const write = isProduct ? Utils.formatNumber : (count: number) => Utils.numberFix(count);
      Utils.setItemIcon(this.ui[`imgProductIcon${slot}`], icon);
      const label = this.ui[`txtProductCount${slot}`];
      label.text = `${write(held)}/${write(cnt)}`;
      // Only products can turn bad: 3 held of 5 needed does, while the same shortage of money
      // keeps the good colour.
      label.color = signals(label)[isProduct && held < cnt ? 'bad' : 'good'];
    }
  }

  private showResearch(): void {
    const { ui, data } = this;
    Utils.playRotate(ui.imgIconBg);
    ui.txtTechName.text = LangManager.getLangArg('{1}研究中', [LangManager.getLang(data[3])]);
    this.showTime();
    showHelp(ui.btnHelp, ui.txtHelp, TechData.curTeach?.isHelp === 1);
  }

  private showTime(): void {
    const { ui, leftTime } = this;
    const { needTime } = this.statu!;
    showCards(ui.txtNeedCount, leftTime);
    showCut(ui.btnSubTime, ui.txtFreeTime);
    ui.txtLeftTime.text = LangManager.getLangArg('剩余时间 {1}', [Utils.toClockHMS(Math.floor(leftTime))]);
    // With `needTime` 100 and 25 left the bar is 75 / 100 * 444 = 333 wide. The clock starts a
    // second above `needTime`, which `Math.max` keeps from giving a negative width.
    ui.imgTimeBar.width = (Math.max(needTime - leftTime, 0) / needTime) * FULL_BAR;
  }

  /**
   * Takes off a second but never stays above `TechData`: from 30, with 10 left there, it goes to
   * 10 and not 29. Once zero has been shown, the next call closes the dialog.
   */
  private tick(): void {
    if (!this.statu || this.statu.leftTime <= 0) return;
    if (this.leftTime <= 0) {
      this.close();
      return;
    }
    // A card or the guild may have ended it early.
    this.leftTime = Math.min(this.leftTime - 1, TechData.leftTimeValue);
    this.showTime();
  }

  private onProducts(): void {
    if (!this.inStage() || !this.ui.box1.visible) return;
    this.showNeeds();
    const isShort = this.needProduct.some(
      ({ id, cnt }) => ProductManager.isProduct(id) && (ProductManager.getValueByIcon(id) ?? 0) < cnt,
    );
    // Frees the button and never locks it: products that run short later are caught by `begin`.
    if (!TechData.curTeach && !isShort) this.ui.btnBegin.disabled = false;
  }

  private begin(): void {
    // Anything missing is offered in a panel of its own, and no request goes out.
    const missing = ProductManager.getNeedAddItemList(this.needProduct);
    if (missing.length > 0) {
      CommonGetPanel.instance.show(missing);
      return;
    }
    askOnce('GC_BUSINESS_TECH_UNLOCK', () => {
      // The tree is brought up first and sends the request itself; without a `TechPanel` in
      // `features` nothing is sent.
      features.TechPanel?.show();
      features.TechPanel?.request(() => Msg.CG_BUSINESS_TECH_UNLOCK(this.statu!.id));
    });
  }
}

const dialog = TechItemInfoPanel.instance;
// Bound to the one instance, since the handlers are called without it.
handle('BusinessHandler', {
  GC_BUSINESS_TECH_INFO: dialog.GC_BUSINESS_TECH_INFO.bind(dialog),
  GC_BUSINESS_TECH_UNLOCK: dialog.GC_BUSINESS_TECH_UNLOCK.bind(dialog),
});
