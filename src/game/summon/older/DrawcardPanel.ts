/*
 * Runs a screen with three pools to draw heroes from, each with its own prices. `show` only asks
 * the server; the answer fills the pool data and opens the screen, and `nowID` decides which pool
 * the texts, prices and buttons stand for. A draw goes out at most once a second, its answer is
 * shown after a short delay in the shared result panel, and items gathered meanwhile are listed
 * when that panel closes. Waiting times are kept as end moments and checked each second while the
 * screen is shown.
 */
import {
  features,
  GameEvent,
  GameEventManager,
  Global,
  HelpDefine,
  Hero,
  LangManager,
  type Magic,
  MySoundManager,
  RoleAttr,
  RoleSystemId,
  Utils,
} from '../../../core';
import { Event, Handler, timer, view } from '../../../engine';
import { askOnce, type DrawCardNet, type DrawCardOpNet, type ItemData, Msg } from '../../../net';
import { BagData, BuyTenPanel, CenterBroadcast, CommonHelpPanel, GridLogic, Panel, PanelDefine, setKind } from '../../../ui';
import { openScreen } from '../../openScreen';
import { RoleSystemData } from '../../roleSystem/RoleSystemData';
import { showDecomposed } from '../reveal/decomposed';
import { RewardSuccessPanel } from '../reveal/RewardSuccessPanel';

const ID1 = 1;
const ID2 = 2;
const ID3 = 3;
const ONE = 1;
const TEN = 2;
const SECOND = 1000;
const FULL = 3000;
const POINTS = 1000;
const LEVEL = 60;
const VIP = 3;
const MANY = 10;
const DELAY = 400;

const stars: Record<number, string> = { [ID1]: '1-5', [ID2]: '3-5', [ID3]: '2-5' };
/** Of the descriptions, and of the stars. */
const txtDescColor: Record<number, readonly [string, string]> = {
  [ID1]: ['#645091', '#ff8f2c'],
  [ID2]: ['#9a5834', '#ff6f30'],
  [ID3]: ['#358380', '#ff715a'],
};

/** Three pools to draw heroes from, the older way: nothing leads here any more. */
export class DrawcardPanel extends Panel {
  static readonly instance = new DrawcardPanel();
  static readonly ID1 = ID1;
  static readonly ID2 = ID2;
  static readonly ID3 = ID3;
  uiClass = view('drawcard/DrawcardPanel');

  private readonly datas: Record<number, DrawCardNet> = {};
  /**
   * Moments in milliseconds, comparable with `Global.now`, by pool id.
   */
  private readonly endTimes: Record<number, number> = {};
  private nowID = ID2;
  private jifen = 0;
  private friendHeart = 0;
  private drawSc = 0;
  /**
   * The last answer, from which `onBuyAgain` takes pool and kind of draw to repeat.
   */
  private retData: DrawCardOpNet | null = null;
  /**
   * Grows over repeated draws until `showItems` hands everything on and starts a new list.
   */
  private autoItems: ItemData[] = [];
  /**
   * Zero means that no press has been accepted since the screen was last shown.
   */
  private drawTime = 0;
  private buyAgain = false;
  private effect: Magic | null = null;
  /**
   * Kept as one object because `onShow` registers it and `onHide` has to take the same one away.
   */
  private readonly closed = new Handler(this, this.showItems);

  show(): void {
    Msg.CG_DRAWCARD_QUERY();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.btnRecommend.on(Event.CLICK, this, () => openScreen(features.HeroRecommendPanel));
    ui.btnOne.on(Event.CLICK, this, this.draw, [ONE]);
    ui.btnTen.on(Event.CLICK, this, this.draw, [TEN]);
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_11));
    ui.btnNote.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_10));
    ui.btnPoints.on(Event.CLICK, this, this.takePoints);
    this.tabs.forEach((tab, i) => {
      tab.on(Event.CLICK, this, this.choose, [i + 1]);
    });
    const buyIngots = new Handler(this, () => openScreen(features.VipPanel));
    ui.money1.init(buyIngots, buyIngots);
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.refreshRed);
  }

  override onShow(): void {
    this.drawTime = 0;
    this.refresh();
    this.whileShown(SECOND, this.onTime);
    this.onTime();
    RewardSuccessPanel.instance.pushHidedCallback(this.closed);
    this.refreshRed();
  }

  override onHide(manualClose: boolean): void {
    RewardSuccessPanel.instance.popHidedCallback(this.closed);
    this.effect?.dispose();
    this.effect = null;
    // Closed by hand, the screen starts again with pool 2; hidden in another way, it keeps the
    // pool.
    if (manualClose) this.nowID = ID2;
  }

  GC_DRAWCARD_QUERY(list: readonly DrawCardNet[], jifen: number, friendHeart: number, drawSc: number): void {
    for (const pool of list) {
      this.datas[pool.id] = pool;
      this.setEnd(pool);
    }
    this.jifen = jifen;
    this.friendHeart = friendHeart;
    this.drawSc = drawSc;
    this.open();
  }

  GC_DRAWCARD_OP(value: DrawCardOpNet): void {
    if (!this.initFlag) return;
    this.retData = value;
    // Id 0 is the answer to taking points, not to a draw, and hardly waits; a draw waits 400 ms.
    timer.after(value.id === 0 ? 10 : DELAY, this, this.showResult, [value]);
  }

  /** Tokens were bought. */
  GC_ITEM_BUY(_id: number): void {
    if (this.inStage() && this.nowID === ID2) this.refresh();
  }

  refreshRed(): void {
    if (this.inStage()) this.ui.redScreen.visible = RoleSystemData.isRed(RoleSystemId.ROLE_SYSTEM_ID208);
  }

  onBuyAgain(): void {
    const { retData } = this;
    // `accepts` comes last because it notes the time of the press; a call refused earlier must not
    // use up the second.
    if (!this.inStage() || !retData || !this.accepts()) return;
    this.buyAgain = true;
    Msg.CG_DRAWCARD_OP(retData.id, retData.op);
  }

  isFree(id: number): boolean {
    // Pool 3 is never free. For a pool the server has not yet described, the time left is NaN, and
    // NaN <= 0 is false, so it is not free either.
    return id !== ID3 && this.getLeftSec(id) <= 0;
  }

  getLeftSec(id: number): number {
    return Math.floor((this.endTimes[id] - Global.now) / SECOND);
  }

  private get tabs() {
    const { btnPool1, btnPool2, btnPool3 } = this.ui;
    return [btnPool1, btnPool2, btnPool3];
  }

  private setEnd({ id, time }: Pick<DrawCardNet, 'id' | 'time'>): void {
    // The server sends seconds still to wait: 90 becomes the moment 90,000 ms from now, and no
    // later message is needed to count down.
    this.endTimes[id] = Global.now + time * SECOND;
  }

  private choose(id: number): void {
    MySoundManager.playOnClickSound();
    this.nowID = id;
    this.refresh();
    this.onTime();
  }

  private refresh(): void {
    this.setInfo(this.nowID);
    this.updateBar();
    this.updateMoney();
  }

  private setInfo(id: number): void {
    const { ui } = this;
    const pool = this.datas[id];
    this.nowID = id;
    this.tabs.forEach((tab, i) => {
      setKind(tab, i + 1 === id ? 'red' : 'wood');
    });
    Utils.loadLangImage(ui.imgBg, `drawcard/zj_yqzjbg${id}.jpg`);
    ui.imgBottom.skin = `res/image/com/drawcard/zj_yqzjbootom${id}.png`;
    // The previous pool's effect has to go first, or the effects would pile up with each refresh.
    this.effect?.dispose();
    this.effect = Utils.playMagic(ui.boxEffect, 0, 0, `zhaojiangbg0${id}`, undefined, true);
    const [color, bright] = txtDescColor[id];
    ui.txtDes1.color = ui.txtDes2.color = color;
    ui.txtStar.color = bright;
    ui.txtStar.text = stars[id];
    ui.txtSure.text = id !== ID2 ? '' : this.drawSc === 0 ? '首次十连必得五星武将' : '必得4星及以上武将';
    ui.btnPoints.visible = id === ID2;
    // Everything above depends on the id alone and works before the data has come; prices need the
    // pool.
    if (!pool) return;
    // A pool with a single price shows it over both buttons.
    const [one, ten = one] = pool.items;
    this.showFree(this.isFree(id));
    for (const [icon, label, cost] of [
      [ui.imgCostOne, ui.txtCostOne, one],
      [ui.imgCostTen, ui.txtCostTen, ten],
    ] as const) {
      Utils.setItemIcon(icon, cost.icon);
      label.text = `X${cost.cnt}`;
    }
    const tell = new Handler(this, () =>
      GameEventManager.event(GameEvent.OPEN_TIP, [ui.money2, GridLogic.getStaticGridData(pool.items[0])]),
    );
    // Buys the token of pool 2, and is offered on that pool only; elsewhere the second amount gets
    // no buying handler.
    const buy = new Handler(this, () => BuyTenPanel.instance.show(this.datas[ID2].items[0].id));
    ui.money2.init(tell, id === ID2 ? buy : null, `res/image/com/equipment/${one.icon}.png`);
  }

  private showFree(isFree: boolean): void {
    const { ui } = this;
    ui.txtFree.visible = isFree;
    ui.imgCostOne.visible = ui.txtCostOne.visible = ui.imgCostBgOne.visible = !isFree;
  }

  /** How far the points have come, as a part of a ring. */
  private updateBar(): void {
    const { ui, jifen } = this;
    // 1000 points, enough to take a reward, fill a third of the ring: 1000 / 3000 × 360 = 120
    // degrees. Beyond 3000 it stays full.
    const angle = Math.min((jifen / FULL) * 360, 360);
    ui.txtPoints.text = `${jifen}/${FULL}`;
    ui.boxRing.visible = angle > 0;
    ui.boxRing.drawing.clear();
    if (angle > 0) ui.boxRing.drawing.pie(60, 50, 80, -180, -180 + angle, '#58c46e');
    ui.redPool1.visible = this.isFree(ID1);
    const token = this.datas[ID2]?.items[0];
    // Pool 2 also gets its dot when ten or more of its tokens are in the bag.
    ui.redPool2.visible = this.isFree(ID2) || (token !== undefined && BagData.getCountByID(token.id) >= MANY);
  }

  private updateMoney(): void {
    const { ui, nowID } = this;
    ui.money1.updateMoney(Hero.getAttr(RoleAttr.ZUANSHI));
    const token = this.datas[nowID]?.items[0];
    // Pool 3 is paid with `friendHeart`, which the server sends, while the others count their
    // token in the bag.
    if (token) ui.money2.updateMoney(nowID === ID3 ? this.friendHeart : BagData.getCountByID(token.id));
  }

  private onTime(): void {
    const { ui, nowID } = this;
    const left = nowID === ID3 ? 0 : this.getLeftSec(nowID);
    ui.txtTime.text = left > 0 ? LangManager.getLangArg('{1}后免费', [Utils.toClockHMS(left)]) : '';
    // This step only turns the price into the free label when the time runs out; turning it back
    // is left to `setInfo`.
    if (!this.isFree(nowID)) return;
    this.showFree(true);
    this.updateBar();
  }

  /** One press in a second. */
  private accepts(): boolean {
    // A press 999 ms after the last accepted one is refused, one at 1000 ms passes. Refused
    // presses do not extend the wait.
    if (this.drawTime !== 0 && Global.now - this.drawTime < SECOND) return false;
    this.drawTime = Global.now;
    return true;
  }

  private draw(op: number): void {
    if (!this.datas[this.nowID] || !this.accepts()) return;
    this.buyAgain = false;
    Msg.CG_DRAWCARD_OP(this.nowID, op);
  }

  private takePoints(): void {
    MySoundManager.playOnClickSound();
    // Either condition is enough: level 60 without VIP passes, and so does VIP 3 at a lower level.
    if (Hero.vipLv < VIP && Hero.getAttr(RoleAttr.LEVEL) < LEVEL)
      CenterBroadcast.show(LangManager.getLangArg('达到{1}级或VIP{2}方可领取', [LEVEL, VIP]));
    else if (this.jifen >= POINTS) askOnce('GC_DRAWCARD_OP', () => Msg.CG_DRAWCARD_OP(0, 0));
    else CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_33);
  }

  private showResult(value: DrawCardOpNet): void {
    const { id, op, heros, items } = value;
    this.setEnd(value);
    this.drawSc = value.drawSc;
    this.autoItems.push(...items);
    if (id === 0) this.updateBar();
    else {
      // The player may have changed the tab during the delay, so the screen returns to the pool
      // that was drawn from.
      this.nowID = id;
      if (this.inStage()) this.refresh();
    }
    const result = RewardSuccessPanel.instance;
    // There is no pool 0, so taking points finds no cost and the result is shown without price or
    // effect.
    const cost = this.datas[id]?.items[op === ONE ? 0 : 1];
    // A repeated draw passes no effect name, unlike one started from this screen's own buttons.
    const effect = this.buyAgain ? '' : Global.isTessaly() && id === ID2 ? 'animation2' : 'animation';
    if (cost) result.show(PanelDefine.PANEL_ID_1, heros, cost.icon, cost.cnt, effect, op === ONE ? 1 : MANY);
    else result.show(PanelDefine.PANEL_ID_1, heros, 0, 0);
  }

  /** What came in place of plain heroes. */
  private showItems(): void {
    showDecomposed(this.autoItems);
    this.autoItems = [];
  }
}

declare global {
  interface Features {
    DrawcardPanel: DrawcardPanel;
  }
}

features.DrawcardPanel = DrawcardPanel.instance;
