import {
  features,
  HelpDefine,
  Hero,
  ItemDefine,
  LangManager,
  MySoundManager,
  RoleAttr,
  RoleSystemId,
  Utils,
} from '../../../core';
import { Ease, Event, pointer, type Sprite, Tween, timer, view } from '../../../engine';
import { askOnce, type ItemData, Msg, type RewardData } from '../../../net';
import {
  BagData,
  CenterBroadcast,
  CommonHelpPanel,
  countdown,
  Grid,
  Panel,
  PanelDefine,
  PanelManager,
  showCost,
} from '../../../ui';
import { RoleSystemData } from '../../roleSystem/RoleSystemData';
import { ExchangeShopPanel } from '../../shop/ExchangeShopPanel';
import { TURNTABLESHOP } from '../../shop/shopTypes';
import { prepareReveal, RewardSuccessPanel } from '../reveal/RewardSuccessPanel';
import { showLines } from './lines';
import { Wheel } from './Wheel';
import { XuyuanBuyDialog } from './XuyuanBuyDialog';

const SECOND = 1000;
const LEVEL = 50;
const VIP = 3;
const COVER = 2000;
const LANDING = 300;
/** When no answer comes to a wish. */
const PATIENCE = 5000;
const FADE = 300;
/** The middles of the prizes, clockwise from the top. */
const places = [
  [329, 108],
  [483, 173],
  [547, 334],
  [476, 486],
  [325, 544],
  [170, 478],
  [110, 328],
  [171, 175],
] as const;

/** The wheel at which wishes are paid for with coins: the plain one, and a better one for those who have come far. */
export class XuyuanPanel extends Panel {
  static readonly TYPE_PUTONG = 1;
  static readonly TYPE_GAOJI = 2;
  static readonly TYPE_ONE = 1;
  static readonly TYPE_TEN = 10;
  static readonly instance = new XuyuanPanel();
  uiClass = view('xuyuan/XuyuanPanel');

  // As the server has told last.
  private type = XuyuanPanel.TYPE_PUTONG;
  private rewardList: readonly RewardData[] = [];
  private refreshTime = 0;
  private freeRefreshTime = 0;
  private item: ItemData | null = null;
  private itemCnt: readonly number[] = [1, 10];
  private pri = 0;
  private records: readonly string[] = [];

  private openType = XuyuanPanel.TYPE_PUTONG;
  private wheel!: Wheel;
  /** From a wish that can be paid to its end. */
  private xuyuan = false;
  /** What the wishes have brought, and where the last of them has gone. New prizes may come while the pointer turns. */
  private prizes: readonly ItemData[] = [];
  private target = 0;
  private costCnt = 0;

  show(type = this.openType): void {
    this.openType = type;
    this.openAnew();
  }

  override onInit(): void {
    prepareReveal();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.wheel = this.makeWheel();
    const click = (act: () => void) => () => {
      MySoundManager.playOnClickSound();
      act();
    };
    const isPlain = () => this.type === XuyuanPanel.TYPE_PUTONG;
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_7));
    ui.btnRare.on(Event.CLICK, this, () =>
      CommonHelpPanel.instance.show(isPlain() ? HelpDefine.HELP_MISC_75 : HelpDefine.HELP_MISC_76),
    );
    for (const button of [ui.btnPutong, ui.btnGaoji]) button.on(Event.CLICK, this, () => this.onTab());
    ui.btnAdd.on(Event.CLICK, this, () => this.item && XuyuanBuyDialog.instance.show(this.type, this.pri, this.item));
    ui.btnSource.on(
      Event.CLICK,
      this,
      click(() => ItemDefine.CG_ITEM_PATH(isPlain() ? ItemDefine.ITEM_PATH_120 : ItemDefine.ITEM_PATH_121)),
    );
    ui.btnShop.on(Event.CLICK, this, () => ExchangeShopPanel.instance.show(TURNTABLESHOP));
    ui.btnRefresh.on(Event.CLICK, this, () => this.xuyuan || click(() => this.refresh())());
    ui.btnOne.on(Event.CLICK, this, this.onXuyuan, [XuyuanPanel.TYPE_ONE]);
    ui.btnTen.on(Event.CLICK, this, this.onXuyuan, [XuyuanPanel.TYPE_TEN]);
    ui.boxSkip.on(Event.CLICK, this, this.land);
  }

  private makeWheel(): Wheel {
    const { GRID_TYPE1, GRID_TYPE2, GRID_TYPE3, GRID_TYPE4, GRID_TYPE8, GRID_TYPE12 } = Grid;
    return new Wheel(this.ui, {
      places,
      idle: 30 * SECOND,
      type: GRID_TYPE1 + GRID_TYPE2 + GRID_TYPE3 + GRID_TYPE4 + GRID_TYPE8 + GRID_TYPE12,
      scale: 0.8,
      draw: ([bg, ...parts], index) => {
        const { maxCnt, getCnt, item } = this.rewardList[index];
        bg.setGridBg('res/image/com/xuyuan/image_bubble.png', -2, -2, 1);
        parts[2].setBottomText(item.cnt > 1 ? Utils.numberFix(item.cnt) : '');
        for (const part of [bg, ...parts]) {
          part.pivotX = part.pivotY = Grid.WIDTH / 2;
          part.setGray(maxCnt !== 0 && getCnt === maxCnt);
        }
        bg.scaleX = bg.scaleY = 1;
      },
    });
  }

  override onShow(): void {
    this.xuyuan = false;
    this.ui.boxSkip.visible = this.ui.boxFrame.visible = false;
    // Nobody stands before an empty wheel.
    Msg.CG_ZHUANPAN_QUERY(isRefused(this.openType) ? XuyuanPanel.TYPE_PUTONG : this.openType);
    this.wheel.idle();
    this.whileShown(SECOND, this.showFree);
  }

  override onHide(): void {
    timer.clearAll(this);
    this.wheel.stop();
    this.wheel.clear();
  }

  /** Asks for a wheel: without a kind, for the other one. */
  onTab(index = -1): void {
    const { TYPE_PUTONG, TYPE_GAOJI } = XuyuanPanel;
    const type = index > 0 ? index : this.type === TYPE_PUTONG ? TYPE_GAOJI : TYPE_PUTONG;
    if (!isRefused(type) && !this.xuyuan) Msg.CG_ZHUANPAN_QUERY(type);
  }

  GC_ZHUANPAN_QUERY(
    type: number,
    refreshTime: number,
    freeRefreshTime: number,
    item: ItemData,
    itemCnt: readonly number[],
    zuanshiNeed: number,
    list: readonly RewardData[],
  ): void {
    // The player has switched, and then made a wish here after all.
    if (this.xuyuan && type !== this.type) return;
    const until = (seconds: number) => Date.now() + seconds * SECOND;
    this.type = type;
    this.item = item;
    this.itemCnt = itemCnt;
    this.pri = zuanshiNeed;
    this.rewardList = list;
    this.refreshTime = until(refreshTime);
    this.freeRefreshTime = until(freeRefreshTime);
    Msg.CG_ZHUANPAN_RECORD_QUERY(type);
    if (!this.inStage()) return;
    // The second half of a double tap would pay for the next prizes, or bring back the other wheel.
    pointer.spendDoubleTap();
    this.openType = type;
    this.showKind();
    this.showCosts();
    countdown(this.ui.txtRefresh, this.refreshTime, { format: Utils.toClockHMS, words: '{1}后刷新' });
    this.showFree();
    if (!this.xuyuan) this.showWheel();
  }

  /** Coins were bought. */
  GC_BUY_ZHUANPAN_CNT(): void {
    this.showHeld();
  }

  GC_ZHUANPAN_RECORD_QUERY(_type: number, records: readonly { record: string }[]): void {
    this.records = records.map(({ record }) => record);
    // Not before the pointer has stopped: they tell what is won.
    if (this.inStage() && !this.xuyuan) showLines(this.ui.panelRecords, this.records);
  }

  /** A second time at once would pay for others, and nobody had seen the first. */
  private refresh(): void {
    askOnce('GC_ZHUANPAN_QUERY', () => Msg.CG_ZHUANPAN_REFRESH(this.type));
  }

  /** Wishes once or ten times; what cannot be paid is for the server to refuse. */
  onXuyuan(cnt: number): void {
    if (!this.item) return;
    RewardSuccessPanel.instance.close();
    if (this.xuyuan) return;
    this.costCnt = cnt === XuyuanPanel.TYPE_ONE ? 1 : this.itemCnt[1];
    this.prizes = [];
    this.xuyuan = BagData.getCountByID(this.item.id) >= this.costCnt;
    timer.once(PATIENCE, this, this.giveUp);
    Msg.CG_ZHUANPAN_GET_REWARD(this.type, cnt);
  }

  private giveUp(): void {
    this.xuyuan = false;
  }

  GC_ZHUANPAN_GET_REWARD(type: number, list: readonly number[]): void {
    if (type !== this.type) return;
    this.prizes = list.flatMap(won => this.rewardList.find(({ id }) => id === won)?.item ?? []);
    this.target = Math.max(
      this.rewardList.findIndex(({ id }) => id === list.at(-1)),
      0,
    );
    if (!this.inStage()) return;
    timer.clear(this, this.giveUp);
    this.xuyuan = true;
    MySoundManager.playUISound('drawCard3');
    this.ui.boxSkip.visible = false;
    timer.once(COVER, this, this.showCover);
    this.wheel.spin(this.target, () => this.land(), 0);
  }

  private showCover(): void {
    this.ui.boxSkip.visible = true;
  }

  /** The pointer has stopped, or has been stopped. */
  private land(): void {
    const { ui, target } = this;
    timer.clear(this, this.showCover);
    ui.boxSkip.visible = false;
    this.wheel.stop();
    ui.imgPointer.rotation = 45 * target;
    this.wheel.mark(target);
    Utils.playMagicOnce(ui.boxLanded, 0, 0, 10476);
    this.drawSlots();
    showLines(ui.panelRecords, this.records);
    timer.once(LANDING, this, this.showPrizes);
  }

  private showPrizes(): void {
    this.wheel.idle();
    this.xuyuan = false;
    RewardSuccessPanel.instance.show(PanelDefine.PANEL_ID_10, this.prizes, this.item!.icon, this.costCnt, '');
  }

  private drawSlots(): void {
    // The label of each cell says how many there are.
    this.wheel.show(this.rewardList.map(({ item }) => item));
  }

  private showWheel(): void {
    const { boxSlots, imgPointer } = this.ui;
    this.drawSlots();
    imgPointer.rotation = 0;
    this.wheel.idle();
    fade(boxSlots);
  }

  private showKind(): void {
    const { ui, type } = this;
    const isPlain = type === XuyuanPanel.TYPE_PUTONG;
    ui.imgBg.skin = `res/image/com/xuyuan/image_bg_${type}.jpg`;
    ui.txtKind.text = isPlain ? '普通许愿' : '高级许愿';
    ui.btnShop.skin = `res/image/com/xuyuan/btn_duihuan_${type}.png`;
    ui.imgClock.skin = `res/image/com/xuyuan/djs_bg_${type}.png`;
    ui.btnGaoji.visible = ui.btnAdd.visible = isPlain;
    ui.btnPutong.visible = !isPlain;
    const { ROLE_SYSTEM_ID10001: BETTER, ROLE_SYSTEM_ID10003: PLAIN } = RoleSystemId;
    ui.redSwitch.visible = RoleSystemData.isRed(isPlain ? BETTER : PLAIN);
  }

  private showCosts(): void {
    const { ui, item, itemCnt, pri } = this;
    const { id, icon } = item!;
    this.showHeld();
    for (const picture of [ui.imgOwned, ui.imgOne, ui.imgTen]) Utils.setItemIcon(picture, icon);
    const alone = { alone: true, format: String };
    showCost(ui.txtPrice, { id: ItemDefine.ITEM_ZUANSHI, cnt: pri }, alone);
    showCost(ui.txtOne, { id, cnt: itemCnt[0] }, alone);
    showCost(ui.txtTen, { id, cnt: itemCnt[1] }, alone);
  }

  override showHeld(): void {
    if (this.inStage() && this.item) this.ui.txtOwned.text = Utils.numberFix(BagData.getCountByID(this.item.id));
  }

  private showFree(): void {
    const isFree = Date.now() >= this.freeRefreshTime;
    this.ui.btnRefresh.label = LangManager.getLang(isFree ? '免费刷新' : '立即刷新');
    this.ui.boxPrice.visible = !isFree;
  }
}

/** The better wheel is for those who have come far. Tells the others so. */
function isRefused(type: number): boolean {
  if (type !== XuyuanPanel.TYPE_GAOJI || Hero.getAttr(RoleAttr.LEVEL) >= LEVEL || Hero.vipLv >= VIP) return false;
  CenterBroadcast.show(LangManager.getLang('等级需要达到50级或者VIP3'));
  return true;
}

/** New prizes come as the old ones go. */
function fade(slots: Sprite): void {
  Tween.clearAll(slots);
  slots.alpha = 1;
  Tween.to(slots, { alpha: 0 }, FADE, Ease.linear, () => Tween.to(slots, { alpha: 1 }, FADE));
}

declare global {
  interface Features {
    XuyuanPanel: XuyuanPanel;
  }
}

features.XuyuanPanel = XuyuanPanel.instance;
PanelManager.register([PanelDefine.PANEL_ID_10], XuyuanPanel.instance, () => XuyuanPanel.instance.show());
PanelManager.register([PanelDefine.PANEL_ID_11], XuyuanPanel.instance, () => XuyuanPanel.instance.show(XuyuanPanel.TYPE_GAOJI));
