/*
 * Runs the page of a limited elite summon, from the offer to the end of a series of draws. The
 * server's answer brings the hero, both prices and the time until the next free draw; setInfo and
 * showFree put them on the page. A tap goes through onCall and draw, and the result opens
 * RewardSuccessPanel with the price of a repeat. Its hidden callback tells a close for another
 * draw from the final one, after which the items gathered on the way are shown together.
 */
import { features, Global, HelpDefine, ItemDefine, LangManager, Utils } from '../../../core';
import { Event, Handler, type Label, view } from '../../../engine';
import { askOnce, type DrawCardOpNet, type HeroSimple, type ItemData, Msg } from '../../../net';
import { BagData, CenterBroadcast, CommonHelpPanel, countdown, MoneyItem, PanelDefine } from '../../../ui';
import { EventPage, enterPage } from '../../events/EventPage';
import { showDecomposed } from '../reveal/decomposed';
import { prepareReveal, RewardSuccessPanel } from '../reveal/RewardSuccessPanel';
import { AbsHeroDetailPanel } from './AbsHeroDetailPanel';
import { LimitHeroSelectPanel } from './LimitHeroSelectPanel';

const { PANEL_ID_120, PANEL_ID_3081, PANEL_ID_4302, PANEL_ID_4402 } = PanelDefine;
const SECOND = 1000;
const ONE = 1;
const TEN = 2;
/** Prices that the client itself holds against the bag. */
const COUNTED = [1, 10];

interface Theme {
  background: string;
  frame: string;
}

const warm: Theme = { background: 'xssjl_bg.jpg', frame: 'zj_frame_ggdi.png' };
const cool: Theme = { background: 'xssjl_bg2.jpg', frame: 'zj_frame_ggdi2.png' };

/** A general who can be summoned for some days only. */
export class LimitHeroPanel extends EventPage {
  static readonly instance = new LimitHeroPanel();
  uiClass = view('limitHero/LimitHeroPanel');

  /** While the player tries the hero in a battle: the number of the page, to come back to. */
  bLimitHeroVideo = 0;
  showBigPic = false;

  private leftCnt = 0;
  /** Of one draw and of ten; none before the first answer. */
  private costItems: readonly ItemData[] = [];
  /**
   * The first one is the hero on show. Whether there is just one also decides which help text the
   * odds button opens.
   */
  private heroItems: readonly HeroSimple[] = [];
  /**
   * A moment on the same clock as Global.now, in milliseconds, worked out from the seconds in the
   * answer. The initial zero counts as free, but onCall waits for the prices first.
   */
  private freeTime = 0;
  private timeStamp = 0;
  /**
   * The kind of the last draw, ONE or TEN, not a number of heroes; less one, it is the index into
   * costItems.
   */
  private callCnt = 0;
  private buyAgain = false;
  /** The results close for another draw. */
  private isRealClose = true;
  /**
   * Gathers over all draws of a series and is shown once, after the last results close.
   */
  private autoItems: ItemData[] = [];
  /**
   * Made once, so that onHide can take away the very handler that onShow has put in.
   */
  private readonly closed = new Handler(this, this.onPanelCloese);

  override onInit(): void {
    prepareReveal();
  }

  override onFirst(): void {
    const { ui } = this;
    ui.btnCallOne.on(Event.CLICK, this, this.onCall, [ONE]);
    ui.btnCallTen.on(Event.CLICK, this, this.onCall, [TEN]);
    ui.btnRule.on(Event.CLICK, this, () => AbsHeroDetailPanel.instance.show(this.actID));
    ui.btnGailv.on(Event.CLICK, this, () =>
      CommonHelpPanel.instance.show(this.heroItems.length === 1 ? HelpDefine.HELP_MISC_77 : HelpDefine.HELP_MISC_78),
    );
    ui.btnWish.on(Event.CLICK, this, () => LimitHeroSelectPanel.instance.show(this.actID));
    ui.btnShiwan.on(Event.CLICK, this, this.tryHero);
    ui.cntBg.on(Event.CLICK, this, () => this.costItems[0] && ItemDefine.CG_ITEM_PATH(this.costItems[0].id));
  }

  override onShow(): void {
    // The four panel numbers share this one instance, so the look has to be set anew each time it
    // is shown.
    this.dress(this.panelID === PANEL_ID_3081 || this.panelID === PANEL_ID_4302 ? cool : warm);
    this.setInfo();
    // Called once by hand, so the line is right at once and not only after the first second.
    this.showFree();
    this.whileShown(SECOND, this.showFree);
    RewardSuccessPanel.instance.pushHidedCallback(this.closed);
  }

  override onHide(): void {
    // Without prices onCall, onBuyAgain and a late draw result all return early, so nothing more
    // happens until a new answer has come.
    this.costItems = [];
    RewardSuccessPanel.instance.popHidedCallback(this.closed);
    this.ui.roleLh.body = null;
  }

  GC_ABS_ACT_SUMMON_ELITE_QUERY(
    _id: number,
    nextFreeTime: number,
    leftCnt: number,
    heroItems: readonly HeroSimple[],
    items: readonly ItemData[],
    _zuanshi: readonly ItemData[],
    leftTime: number,
  ): void {
    this.leftCnt = leftCnt;
    this.heroItems = heroItems;
    this.costItems = items;
    // The server sends a span, not a moment: 90 seconds become now + 90000, and the countdown
    // needs no further answers.
    this.freeTime = Global.now + nextFreeTime * SECOND;
    this.timeStamp = Global.now + leftTime * SECOND;
    // The values are kept even while the page is hidden, since onShow reads them when it opens.
    if (!this.inStage()) return;
    this.setInfo();
    this.showFree();
  }

  getLimitHeroData(): HeroSimple | undefined {
    return this.heroItems[0];
  }

  private dress({ background, frame }: Theme): void {
    this.ui.imgBg.skin = `res/image/com/limitHero/${background}`;
    this.ui.imgFrame.skin = `res/image/com/limitHero/${frame}`;
  }

  private setInfo(): void {
    const { ui, costItems, leftCnt } = this;
    const [one, ten] = costItems;
    const hero = this.getLimitHeroData();
    // onShow can run before the answer, with neither price nor hero known; the page is then filled
    // by the answer itself.
    if (!one || !hero) return;
    ui.txtCnt.text = leftCnt;
    countdown(ui.txtTime, this.timeStamp);
    this.showHeld();
    for (const icon of [ui.imgOwned, ui.imgCostOne]) Utils.setItemIcon(icon, one.id);
    Utils.setItemIcon(ui.imgCostTen, ten.id);
    ui.txtName.text = hero.name;
    ui.imgJob.skin = `res/image/com/grid/icon_job${hero.job}.png`;
    ui.txtCamp.text = Utils.getCampStr(hero.camp);
    ui.txtCamp.strokeColor = Utils.getCampTextOutlineColor(hero.camp) ?? '';
    ui.roleLh.body = hero.body;
    // Writes the cost and returns the caption for the button. The number of items paid serves as
    // the number of draws: a cnt of 10 gives 招将10次.
    const price = (label: Label, { cnt }: ItemData) => {
      label.text = cnt;
      return LangManager.getLangArg('招将{1}次', [cnt]);
    };
    ui.btnCallOne.label = price(ui.txtCostOne, one);
    ui.btnCallTen.label = price(ui.txtCostTen, ten);
  }

  override showHeld(): void {
    const [one] = this.costItems;
    // The bag may change before the prices have come or while the page is closed; then there is
    // nothing to write.
    if (this.inStage() && one) this.ui.txtOwned.text = Utils.numberFix(MoneyItem.getValue(one.id) || 0);
  }

  private get isFree(): boolean {
    return Global.now >= this.freeTime;
  }

  private showFree(): void {
    const { txtFreeTime, txtFree, noFree } = this.ui;
    // Rounded down to whole seconds: 90500 ms left show as 90. Once the draw is free this is zero
    // or below, and the text is left empty instead.
    const left = Math.floor((this.freeTime - Global.now) / SECOND);
    noFree.visible = !this.isFree;
    txtFreeTime.text = this.isFree ? '' : LangManager.getLangArg('免费{1}', [Utils.toClockHMS(left)]);
    txtFree.text = this.isFree ? '免费招将' : '';
  }

  /**
   * Counts the item that pays for a single draw. It needs the prices to be there, so callers check
   * costItems first; tellLack relies on the same.
   */
  private held(): number {
    return BagData.getCountByID(this.costItems[0].id);
  }

  private tellLack(): void {
    CenterBroadcast.show(LangManager.getLangArg('您的{1}不足', [this.costItems[0].name]));
  }

  private onCall(kind: number): void {
    if (this.costItems.length === 0) return;
    // Only a single draw can be free, and it skips the look into the bag. Otherwise 1 item must be
    // held for one draw and 10 for ten.
    if (kind === ONE && this.isFree) RewardSuccessPanel.instance.close();
    else if (this.held() < (kind === ONE ? 1 : 10)) {
      this.tellLack();
      return;
    }
    // A draw from the page's own buttons passes 'begin' to the results; a repeat passes an empty
    // string.
    this.buyAgain = false;
    this.draw(kind);
  }

  /** Not again before the answer: the second tap on a free draw would be paid for. */
  private draw(kind: number): void {
    askOnce('GC_DRAWCARD_OP', () => {
      // Set together with the request, so a tap that is refused cannot change the kind that the
      // awaited result is priced by.
      this.callCnt = kind;
      Msg.CG_ABS_ACT_SUMMON_ELITE_DRAW(this.actID, kind);
    });
  }

  GC_DRAWCARD_OP({ heros, items }: DrawCardOpNet): void {
    // A result that comes after the page was closed is ignored: onHide has cleared the prices
    // needed below.
    if (!this.inStage() || this.costItems.length === 0) return;
    // When the next draw is free, and how many are left to the guest.
    Msg.CG_ABS_ACT_DETAIL_QUERY(this.actID);
    this.setInfo();
    const [one, ten] = this.costItems;
    const price = this.callCnt === ONE ? one : ten;
    const result = RewardSuccessPanel.instance;
    // Offers the same draw again at its own price if the bag still covers it. If not, the item of
    // the single draw is named instead, with 1 or 10 as the count.
    if (this.held() >= price.cnt) result.show(this.panelID, heros, price.id, price.cnt, this.buyAgain ? '' : 'begin');
    else result.show(this.panelID, heros, one.id, this.callCnt === ONE ? 1 : 10);
    this.autoItems.push(...items);
  }

  /** The same once more, from the results. What has come in place of heroes is summed up after the last one. */
  onBuyAgain(): void {
    // ONE leads to index 0 and TEN to index 1. Before the first draw callCnt is 0, which finds no
    // price, and the method stops.
    const price = this.costItems[this.callCnt - 1];
    if (!price) return;
    this.isRealClose = false;
    this.buyAgain = true;
    if (!Global.FR && COUNTED.includes(price.cnt) && this.held() < price.cnt) {
      this.tellLack();
      return;
    }
    // Closing runs onPanelCloese, which finds isRealClose false, sets it back and leaves autoItems
    // to grow. The flag must therefore be lowered before this call.
    RewardSuccessPanel.instance.close();
    this.draw(this.callCnt);
  }

  private onPanelCloese(): void {
    if (!this.isRealClose) {
      this.isRealClose = true;
      return;
    }
    showDecomposed(this.autoItems);
    // A new array rather than an emptied one, because showDecomposed has just been handed the old
    // one.
    this.autoItems = [];
  }

  private tryHero(): void {
    const hero = this.getLimitHeroData();
    // The page number is remembered only if the request really went out, so a refused tap leaves
    // no page to come back to.
    if (hero && askOnce('GC_COMBAT_BEGIN', () => Msg.CG_FIRST_CHARGE_REPEAT_VIDEO(this.actID, hero.id)))
      this.bLimitHeroVideo = this.panelID;
  }
}

declare global {
  interface Features {
    LimitHeroPanel: LimitHeroPanel;
  }
}

features.LimitHeroPanel = LimitHeroPanel.instance;
// One instance serves all four pages; the panelID it is shown under picks the theme and is passed
// on to the results.
enterPage(LimitHeroPanel.instance, [PANEL_ID_120, PANEL_ID_3081, PANEL_ID_4302, PANEL_ID_4402], {});
