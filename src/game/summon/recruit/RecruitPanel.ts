/*
 * Lets the player recruit heroes with tokens or after an advertisement, and shows what the pool,
 * the blessings and the wishes stand at. The hall keeps none of these itself: messages are stored
 * in DrawCards first, and refresh paints from there. A tap leads to DrawCards.draw, the answer
 * comes back through GC_DRAWCARD_OP, and after the opening of the gate showResult hands it to
 * HeroDrawCardRewardPanel. Showing a result asks for the pool once more, and that answer repaints
 * the hall.
 */
import { Action, HelpDefine, LangManager, type Magic, MySoundManager, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { type BlessNet, type DrawCardNet, type DrawCardOpNet, type HeroNiceNet, Msg, type WishCardNet } from '../../../net';
import { AdPanel, CenterBroadcast, CommonHelpPanel, countdown, loadInBackground, MoneyItem, Panel } from '../../../ui';
import { offerGift } from '../../events/offerGift';
import { features } from '../../features';
import { DrawCards } from './DrawCards';
import { HeroBlessPanel } from './HeroBlessPanel';
import { HeroDrawCardRewardPanel } from './HeroDrawCardRewardPanel';
import { HeroGetTipsPanel } from './HeroGetTipsPanel';
import { HeroWishPanel } from './HeroWishPanel';
import { drawWishPlace, showHero, wishPlace } from './wishPlaces';

const { ZHAOJINLIN: TOKEN } = MoneyItem;
/**
 * These three name the kind of draw and are not numbers of heroes: SEVERAL is 2, though it costs
 * FIVE tokens. The server tells the kinds apart by the same numbers.
 */
const ONE = 1;
const SEVERAL = 2;
const AD = 3;
const FIVE = 5;
/** The moment of the packs for those who draw. */
const GIFT = 'onHeroDraw';
const RARE = 3;
/** As many fragments as make a hero. */
const WHOLE = 50;

const RECRUITER = 'drawCard/104013';
/**
 * Milliseconds from the answer to the cards. RARE_OPENING is longer to leave room for the flash.
 */
const OPENING = 800;
const RARE_OPENING = 1600;

/** The hall where heroes are recruited, a tab beside those whom the player has. */
export class RecruitPanel extends Panel {
  static readonly instance = new RecruitPanel();
  uiClass = view('heroSystem/RecruitPanel');

  /**
   * Held only while the hall is shown: onShow creates it, onHide disposes of it.
   */
  private recruiter: Magic | null = null;

  /** The cards are not to wait for their scene. */
  override onInit(): void {
    loadInBackground(['res/image/com/config/heroSystem/HeroDrawCardRewardPanel.json']);
  }

  override onFirst(): void {
    const { btnVideo, btnDraw, btnFive, btnHelp, btnOdds, btnBless, btnGift, btnWish1, btnWish2, btnWish3 } = this.ui;
    btnVideo.on(Event.CLICK, this, this.drawForAd);
    btnDraw.on(Event.CLICK, this, this.onDrawCard);
    btnFive.on(Event.CLICK, this, this.setFiveBtnStatu);
    btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_221));
    btnOdds.on(Event.CLICK, this, () => HeroGetTipsPanel.instance.show());
    btnBless.on(Event.CLICK, this, this.openBless);
    offerGift(btnGift, this.ui.txtGift, () => GIFT);
    for (const place of [btnWish1, btnWish2, btnWish3]) place.on(Event.CLICK, this, () => HeroWishPanel.instance.open());
  }

  override onShow(): void {
    Msg.CG_DRAWCARD_QUERY();
    this.recruiter = Utils.playMagic(this.ui.boxRecruiter, 120, 265, RECRUITER, 'jump', true);
    timer.once(700, this, this.standStill);
    // Paints at once what DrawCards still holds; the answer to the query above paints again.
    this.refresh();
  }

  override onHide(): void {
    timer.clear(this, this.standStill);
    this.recruiter?.dispose();
    this.recruiter = null;
  }

  /** Advertisements pay again, and on Mondays the blessings begin anew. */
  protected override onNewDay(): void {
    Msg.CG_DRAWCARD_QUERY();
  }

  /** From the tap until the hero is shown: nothing that comes by itself is to cover the gate. */
  get isDrawing(): boolean {
    // A result that still waits for its timer counts too, so this stays true until showResult
    // runs, even if the hold should end before.
    return DrawCards.isHeld || timer.has(this, this.showResult);
  }

  /** The first pool is that of this hall. */
  get drawCardList(): readonly DrawCardNet[] {
    return DrawCards.drawCardList;
  }

  GC_DRAWCARD_QUERY(list: readonly DrawCardNet[], _drawSc: number, wishCard: WishCardNet, bless: BlessNet): void {
    // DrawCards has to be filled first, because refresh takes nothing from the message but reads
    // it all from there.
    DrawCards.GC_DRAWCARD_QUERY(list, wishCard, bless);
    this.refresh();
    HeroDrawCardRewardPanel.instance.showFree();
  }

  GC_DRAWCARD_WISH_QUERY(wishCard: WishCardNet): void {
    DrawCards.wishCard = wishCard;
    this.refresh();
  }

  private refresh(): void {
    const { pool, bless, wishCard, freeAt } = DrawCards;
    // Messages can come before the hall is built, and a wish can come before the pool. Nothing is
    // painted until all the parts are there.
    if (!this.initFlag || !pool || !bless || !wishCard) return;
    const { ui } = this;
    // The answer to the query of showResult passes through here, and so ends the animation of the
    // gate after a draw.
    ui.aniDraw.stop(0);
    countdown(ui.txtFree, freeAt, { format: Utils.toClockHMS1, over: LangManager.getLang('免费1次'), box: ui.txtNext });
    // With 1 of 3 used the text is (2/3). At 0 left the button and the mark vanish together.
    const left = pool.adMaxCnt - pool.adCnt;
    ui.txtAd.text = `(${left}/${pool.adMaxCnt})`;
    ui.btnVideo.visible = ui.redFree.visible = left > 0;
    this.setItemCntColor();
    this.updateBlessUI(bless);
    this.updateWishUI(wishCard);
  }

  private updateBlessUI({ isOpen, point, pointNode, heros }: BlessNet): void {
    const { ui } = this;
    ui.imgBlessLock.visible = isOpen === 0;
    // The bar stops at full while the text goes on counting: 30 points of 20 give 1 and "30/20".
    ui.barBless.value = Math.min(point / pointNode, 1);
    ui.txtBless.text = `${point}/${pointNode}`;
    showHero(ui.boxBlessHero, heros[0]);
  }

  private updateWishUI({ drawCnt, unlockCnt, wishHeros }: WishCardNet): void {
    const { ui } = this;
    // The server sends 0 when no further place is left to open, and then there is nothing to count
    // towards.
    ui.txtWishCnt.visible = unlockCnt > 0;
    ui.txtWishCnt.innerHTML = LangManager.getLangArg("<span color='#ff8864'>{1}</span>/{2}次", [drawCnt, unlockCnt]);
    wishHeros.forEach((wish, i) => {
      // Places are numbered from 1, the list from 0. In isLock a 0 stands for locked and a 1 for
      // open.
      drawWishPlace(wishPlace(ui, i + 1), wish, wish.isLock === 0);
    });
  }

  /** Opens the gate, and shows who has come. Nobody has drawn before the hall was ever seen. */
  GC_DRAWCARD_OP(result: DrawCardOpNet): void {
    // The hero of a blessing arrives by this message too, and so comes through the same gate.
    DrawCards.GC_DRAWCARD_OP(result);
    if (!this.initFlag) return;
    if (this.ui.btnSkip.selected) {
      this.showResult(result);
      return;
    }
    this.ui.aniDraw.play(0, false);
    MySoundManager.playUISound('drawCard1');
    // One great hero among five is enough for the long opening.
    const isRare = result.heros.some(isGreat);
    if (isRare) timer.after(200, this, this.flash);
    const opening = isRare ? RARE_OPENING : OPENING;
    // Holds off further draws for as long as the gate opens, so that no second one starts before
    // this result is shown.
    DrawCards.hold(opening);
    timer.after(opening, this, this.showResult, [result]);
  }

  private flash(): void {
    // The hall may have been left in the 200 ms since the answer.
    if (this.inStage()) Utils.playMagicOnce(this.ui.boxHall, 360, 560, 'drawCard/jinguang');
  }

  private showResult(result: DrawCardOpNet): void {
    HeroDrawCardRewardPanel.instance.show(result);
    Msg.CG_DRAWCARD_QUERY();
  }

  private standStill(): void {
    this.recruiter?.play(Action.IDLE);
  }

  override showHeld(): void {
    this.setItemCntColor();
  }

  /** What the next draw takes, and whether the player has it. */
  setItemCntColor(): void {
    const { money, btnFive, btnDraw } = this.ui;
    btnDraw.label = LangManager.getLang(btnFive.selected ? '招募5次' : '招募1次');
    // With four tokens a single draw is shown as affordable, and five at a time turn red.
    const isEnough = MoneyItem.getValue(TOKEN) >= (btnFive.selected ? FIVE : 1);
    if (isEnough) money.setFontStyle(24, '#e6e6e6', '#262423', 1);
    else money.setFontStyle(24, '#ff4040', '#262423', 0);
  }

  private onDrawCard(): void {
    if (DrawCards.isHeld || !DrawCards.pool) return;
    Utils.playMagicOnce(this.ui.btnDraw, 60, 55, 'drawCard/anniu');
    DrawCards.draw(this.ui.btnFive.selected ? SEVERAL : ONE);
  }

  private drawForAd(): void {
    const { pool } = DrawCards;
    if (DrawCards.isHeld || !pool || pool.adCnt === pool.adMaxCnt) return;
    const offer = LangManager.getLang('观看广告后，将获取免费的招募次数，是否确定观看');
    // The draw is asked for only from the callback of the panel, not when the offer is made.
    AdPanel.instance.show(offer, () => DrawCards.draw(AD));
  }

  private setFiveBtnStatu(): void {
    const { btnFive } = this.ui;
    // The button has already changed when this runs, so selected means just switched on. drawCnt
    // is the number of draws still lacking: after 17 of 20 it is 3, and the button is set back.
    if (btnFive.selected && DrawCards.drawCnt > 0) {
      btnFive.selected = false;
      CenterBroadcast.show(LangManager.getLang('抽卡次数达到20次才能开启五连抽'));
    }
    this.setItemCntColor();
  }

  private openBless(): void {
    const { bless } = DrawCards;
    // Before the first answer bless is missing, and a tap does nothing at all.
    if (bless?.isOpen) HeroBlessPanel.instance.open();
    else if (bless) CenterBroadcast.show(LangManager.getLangArg('再招募{1}次解锁', [bless.openCnt]));
  }
}

/** A whole hero of a high grade, or as many of his fragments. */
export function isGreat({ heroSimple, itemData }: HeroNiceNet): boolean {
  // An empty itemData means that the hero came himself. Rating 4 with 50 fragments is great, with
  // 49 it is not, and rating 2 is not even as a whole hero.
  return heroSimple[0].rating >= RARE && (itemData.length === 0 || itemData[0].cnt >= WHOLE);
}

declare global {
  interface Features {
    RecruitPanel: RecruitPanel;
  }
}

features.RecruitPanel = RecruitPanel.instance;
