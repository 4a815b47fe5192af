/*
 * Offers two tabs: wishes, where heroes are chosen for three places, and recommended line-ups.
 * Switching to a tab asks the server for its content, which is drawn when the answer arrives, and
 * choosing a hero just moves the mark and sends a message. The items of the line-ups are rebuilt
 * with each answer, so the unfolded one is remembered by its id and not by its object.
 */
import { LangManager } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { type HeroSimple, Msg, type RecommendLineupNet, type WishCardNet, type WishPoolNet } from '../../../net';
import { CenterBroadcast, Panel, showClaimed } from '../../../ui';
import { HeroWishRecommendItem } from './HeroWishRecommendItem';
import { HeroWishItem, WishGroups } from './WishGroups';
import { drawWishPlace, wishPlace } from './wishPlaces';

const WISHES = 0;
const LINE_UPS = 1;
const PLACES = 3;
const GAP = 20;

/** Who shall come rather than others, and line-ups that are worth collecting. */
export class HeroWishPanel extends Panel {
  static readonly instance = new HeroWishPanel();
  uiClass = view('heroSystem/HeroWishPanel');
  override res = ['HeroWishItem', 'HeroWishRecommendItem'].map(name => `res/image/com/config/heroSystem/${name}.json`);

  private groups!: WishGroups;
  private lineUps: readonly RecommendLineupNet[] = [];
  private recommendItems: HeroWishRecommendItem[] = [];
  private unfolded = 0;

  /** Always with the wishes. */
  show(_tabIndex?: number): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    this.ui.tab.selectHandler = new Handler(this, this.onTab);
    this.groups = new WishGroups(this.ui.panelWish, HeroWishItem, (...choice) => this.onSelectHero(...choice));
  }

  /** `index` is the number of the group, `field` that of the place. */
  onSelectHero(index: number, field: number, data: HeroSimple, isChoose: number): void {
    this.select(field);
    Msg.CG_DRAWCARD_WISH_OP(index, field, data.id, isChoose);
  }

  override onShow(): void {
    const { tab } = this.ui;
    // If the wishes are already selected, there is no change of tab for selectHandler to report,
    // so onTab is called directly to ask for them.
    if (tab.selectedIndex === WISHES) this.onTab(WISHES);
    else tab.selectedIndex = WISHES;
  }

  override onHide(): void {
    this.groups.clear();
    this.clearLineUps();
    // The first answer after the next opening then has no earlier flags to be compared with.
    this.lineUps = [];
    this.unfolded = 0;
  }

  private onTab(index: number): void {
    // A tab without a selection has a negative index, and that asks for nothing.
    if (index < 0) return;
    const { boxWish, panelRecommend } = this.ui;
    boxWish.visible = index === WISHES;
    panelRecommend.visible = index === LINE_UPS;
    if (index === LINE_UPS) Msg.CG_DRAWCARD_WISH_RECOMMEND();
    else {
      this.select(0);
      Msg.CG_DRAWCARD_WISH_QUERY();
    }
  }

  private select(field: number): void {
    for (let i = 1; i <= PLACES; i++) wishPlace(this.ui, i).chosen.visible = i === field;
  }

  GC_DRAWCARD_WISH_QUERY(wishCard: WishCardNet, wishPool: readonly WishPoolNet[], recommendFlag: number): void {
    if (!this.inStage()) return;
    const { ui } = this;
    const { drawCnt, unlockCnt, wishHeros } = wishCard;
    ui.boxNeed.visible = unlockCnt > 0;
    ui.txtDrawn.text = `${drawCnt}/${unlockCnt}`;
    wishHeros.forEach((wish, i) => {
      drawWishPlace(wishPlace(ui, i + 1), wish, wish.hero.length === 0);
      // The tap carries the server's idx of the wish, which need not follow from its position in
      // the list.
      ui[`btnWish${i + 1}`].on(Event.CLICK, this, this.onPlace, [wish.idx, wish.isLock]);
    });
    this.groups.show(wishPool, drawCnt);
    ui.redRecommend.visible = recommendFlag === 1;
  }

  private onPlace(field: number, isLock: number): void {
    if (isLock === 0) {
      CenterBroadcast.show(LangManager.getLang('未解锁'));
      return;
    }
    this.select(field);
    this.groups.goTo(field);
  }

  GC_DRAWCARD_WISH_RECOMMEND(list: readonly RecommendLineupNet[]): void {
    if (!this.inStage()) return;
    // Compares the old flags with the new ones, so it has to run before lineUps is replaced.
    showClaimed(this.lineUps, list, ({ flag, reward }) => [flag, [reward]]);
    this.lineUps = list;
    const { panelRecommend, redRecommend } = this.ui;
    // Read before the items are removed and set again after they are stacked, so that the list
    // does not jump when a line-up is liked or claimed.
    const { value } = panelRecommend.vScrollBar!;
    this.clearLineUps();
    this.recommendItems = list.map(lineUp => {
      const item = panelRecommend.addChild(HeroWishRecommendItem.getInstance());
      // An item from the pool may still hold the callback of its last use, so it is set each time.
      item.unfold = chosen => this.unfold(chosen);
      item.setData(lineUp);
      return item;
    });
    // Since setData leaves each item folded, this opens the remembered one again and gives all of
    // them their places.
    this.resetRecommendListHeight();
    panelRecommend.scrollTo(0, value);
    redRecommend.visible = list.some(({ flag }) => flag === 1);
  }

  /** One at a time. */
  private unfold(chosen: HeroWishRecommendItem | null): void {
    // No line-up is unfolded at 0, which is also what null leads to.
    this.unfolded = chosen?.id ?? 0;
    this.resetRecommendListHeight();
  }

  /** Folds all line-ups. */
  resetRecommendList(): void {
    this.unfold(null);
  }

  /** They stand one below the other again. */
  resetRecommendListHeight(): void {
    let y = 0;
    for (const item of this.recommendItems) {
      // Has to come before the height is read, because it sets it. Three folded items of 286 with
      // a gap of 20 stand at 0, 306 and 612.
      item.setOpen(item.id === this.unfolded);
      item.y = y;
      y += item.height + GAP;
    }
  }

  private clearLineUps(): void {
    // Hands the items back to their pool, so they must not be used through the old array
    // afterwards.
    for (const item of this.recommendItems) item.dispose();
    this.recommendItems = [];
  }
}
