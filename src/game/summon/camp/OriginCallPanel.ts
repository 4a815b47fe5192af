/*
 * Lets the player choose a camp in a row that scrolls by itself, sends the summon and opens a door
 * onto the result. A tap sets selectIndex, a call button turns it into a wish, and last keeps that
 * wish once askOnce has taken it. The answer is merged into list, the best hero is placed behind
 * the shut door, and showReward passes the list to RewardSuccessPanel after the door has opened.
 * From the answer until then isUnseen blocks the call buttons, while stopUpdateHScrollBar and
 * isShowDetail hold the row still.
 */
import { features, HelpDefine, ItemDefine, LangManager, MySoundManager, Utils } from '../../../core';
import { Ease, Event, Handler, type Sprite, Tween, timer, view } from '../../../engine';
import { askOnce, type HeroNiceNet, type HeroSimple, Msg } from '../../../net';
import { BagData, CenterBroadcast, CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../../ui';
import { prepareReveal, RewardSuccessPanel } from '../reveal/RewardSuccessPanel';
import './OriginCallItem';
import { OriginRewardPanel } from './OriginRewardPanel';
import { OriginZhihuanPanel } from './OriginZhihuanPanel';

const { ITEM_SHENGLINGJZ: TOKEN, ITEM_SHENGLINGTM: SCROLL } = ItemDefine;
/**
 * OriginRewardPanel compares selectIndex with a literal -1, so the two values must stay equal.
 */
const NONE = -1;
/**
 * The distance between neighbouring camps. Boxes and scroll value are shifted by the same amount
 * in turn, so the row does not seem to jump.
 */
const STEP = 155;
/** The right leaf of the door stands here, and goes to the edge. */
const SHUT = 358;
const OPEN = 720;
const DOOR = 300;
const PAUSE = 300;
/** Here the camps stand; a chosen one stands higher. */
const REST = 12;

/** What came of it: the hero, or fragments of one. */
const contentOf = ({ itemData, heroSimple }: HeroNiceNet) => itemData[0] ?? heroSimple[0];

/** Summons heroes of one camp, who come through a door. */
export class OriginCallPanel extends Panel {
  static readonly instance = new OriginCallPanel();
  uiClass = view('origin/OriginCallPanel');

  selectIndex = NONE;
  /** 1 while the odds are shown. */
  isShowDetail = 0;
  /** The camps stand still. */
  stopUpdateHScrollBar = false;

  /**
   * The merged result of the latest answer, read by showBest and later by showReward.
   */
  private list: HeroNiceNet[] = [];
  /** The last summon, for another one like it. */
  private last: { camp: number; count: number } | null = null;
  /** Behind the door stands what the player has not seen yet: another summon would take its place. */
  private isUnseen = false;

  override onInit(): void {
    prepareReveal();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.btnChange.on(Event.CLICK, this, () => OriginZhihuanPanel.instance.open());
    ui.btnCall.on(Event.CLICK, this, this.onCall, [1]);
    ui.btnCallTen.on(Event.CLICK, this, this.onCall, [10]);
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_1));
    ui.btnNote.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_2));
    this.items.forEach((item, i) => {
      item.on(Event.CLICK, this, this.onItem, [i]);
    });
    const { spDetail1, spDetail2, spDetail3, spDetail4, spDetail5 } = ui;
    [spDetail1, spDetail2, spDetail3, spDetail4, spDetail5].forEach((button, i) => {
      button.on(Event.CLICK, this, this.showDetail, [i]);
    });
    ui.panel.hScrollBar!.on(Event.CHANGE, this, this.turn);
    for (const [bar, item] of [
      [ui.money1, TOKEN],
      [ui.money2, SCROLL],
    ] as const)
      bar.init(new Handler(this, () => ItemDefine.CG_ITEM_PATH(item)), null, `res/image/com/equipment/${item}.png`);
    for (const icon of [ui.imgCall, ui.imgCallTen]) Utils.setItemIcon(icon, TOKEN);
  }

  override onShow(): void {
    const { ui } = this;
    this.selectIndex = NONE;
    this.isShowDetail = 0;
    this.stopUpdateHScrollBar = false;
    // If the screen is shown again while the door still moves, resetDoor below stops the tween
    // that leads to showReward. Without this line nothing would then free the call buttons.
    this.isUnseen = false;
    this.drawItems();
    for (const box of this.boxs) box.y = REST;
    ui.panel.scrollTo();
    this.resetDoor();
    this.showNobody();
    timer.frame(this, this.updateHScrollBar);
  }

  override onHide(): void {
    timer.clear(this, this.updateHScrollBar);
    this.ui.role.body = null;
  }

  override showHeld(): void {
    this.updateMoneyCnt(TOKEN);
    this.updateMoneyCnt(SCROLL);
  }

  updateMoneyCnt(itemId: number): void {
    if (!this.inStage()) return;
    if (itemId === TOKEN) this.ui.money1.updateMoney(BagData.getCountByID(TOKEN));
    if (itemId === SCROLL) this.ui.money2.updateMoney(BagData.getCountByID(SCROLL));
  }

  /** By camp. */
  private get items() {
    const { item1, item2, item3, item4, item5 } = this.ui;
    // Index 0 is item3 and index 2 is item1. Selection, details and bounce all count by this
    // order, and camp numbers are the index plus 1.
    return [item3, item2, item1, item4, item5];
  }

  private get boxs(): Sprite[] {
    return this.items.map(item => item.parent!);
  }

  private onCall(count: number): void {
    if (this.selectIndex === NONE) {
      CenterBroadcast.show(LangManager.getLang('请先选择阵营'));
      return;
    }
    if (!this.isUnseen) this.summon({ camp: this.selectIndex + 1, count });
  }

  private summon(wish: { camp: number; count: number }): void {
    // The wish is kept only if askOnce agrees, because showReward takes its count from last and
    // onBuyAgain repeats it. A refused request must not replace the one still waiting for its
    // answer.
    if (askOnce('GC_XIANZHI_ZHAOHUAN_DO', () => Msg.CG_XIANZHI_ZHAOHUAN_DO(wish.camp, wish.count))) this.last = wish;
  }

  onBuyAgain(): void {
    if (!this.last) return;
    this.summon(this.last);
    RewardSuccessPanel.instance.close();
  }

  GC_XIANZHI_ZHAOHUAN_DO(list: readonly HeroNiceNet[]): void {
    // The list is stored even when the screen is not initialised. The steps after the check touch
    // ui and need it.
    this.list = merged(list);
    if (!this.initFlag) return;
    this.isUnseen = true;
    // The door shuts before the hero behind it changes, and a running opening is cancelled so that
    // it cannot end in the middle of the new one.
    this.resetDoor();
    this.showBest();
    this.showOpenDoor();
  }

  /** Whoever came stands behind the door; of several the best. */
  private showBest(): void {
    const { ui } = this;
    this.showNobody();
    // More stars win, then the larger count, and on a tie the earlier entry stays. Counts are
    // already merged, so two of one five-star hero beat a single other five-star. With no whole
    // hero the result is null.
    const best = this.list
      .flatMap(({ heroSimple }) => heroSimple)
      .reduce<HeroSimple | null>((pick, hero) => (pick && !isBetter(hero, pick) ? pick : hero), null);
    ui.imgShadow.visible = ui.boxName.visible = best !== null;
    ui.imgItem.visible = best === null;
    if (!best) {
      // The last entry with a star decides the picture: 5 gives 801005.png.
      const stars = this.list.flatMap(({ itemData }) => itemData[0]?.suipian[0]?.star ?? []);
      Utils.loadImage(ui.imgItem, stars.length > 0 ? `res/image/com/equipment/80100${stars.at(-1)}.png` : '');
      return;
    }
    ui.role.body = best.body;
    ui.imgCamp.skin = `res/image/com/grid/camp${best.camp}.png`;
    ui.txtCamp.text = Utils.getCampStr(best.camp);
    ui.txtHeroName.text = best.name;
  }

  private showNobody(): void {
    const { role, imgShadow, boxName, imgItem } = this.ui;
    role.body = null;
    imgShadow.visible = boxName.visible = imgItem.visible = false;
  }

  private resetDoor(): void {
    const { sprite1, sprite2 } = this.ui;
    for (const leaf of [sprite1, sprite2]) {
      Tween.clearAll(leaf);
      leaf.scaleX = 1;
    }
    // Only this leaf is moved sideways by the opening, so only its x has to be restored.
    sprite1.x = SHUT;
  }

  private showOpenDoor(): void {
    const { sprite1, sprite2 } = this.ui;
    MySoundManager.playUISound('drawCard3');
    Tween.to(sprite1, { x: OPEN, scaleX: 0 }, DOOR, Ease.linear);
    // Both tweens last equally long, and only this one carries the follow-up, so showReward runs
    // once per opening, 300 + 300 after the start.
    Tween.to(sprite2, { scaleX: 0 }, DOOR, Ease.linear, () => timer.after(PAUSE, this, this.showReward));
  }

  /** Reveals what the last summon has brought. */
  showReward(): void {
    this.isUnseen = false;
    const count = this.last?.count ?? 1;
    // The repeat is offered only if the bag still covers the same count: after a summon of ten,
    // nine tokens lead to the call with zeros.
    const canRepeat = BagData.getCountByID(TOKEN) >= count;
    const result = RewardSuccessPanel.instance;
    if (canRepeat) result.show(PanelDefine.PANEL_ID_119, this.list, TOKEN, count);
    else result.show(PanelDefine.PANEL_ID_119, this.list, 0, 0);
  }

  // The camps turn on and on until one is chosen.

  private onItem(index: number): void {
    // A second tap on the chosen camp takes the choice back and lets the row move again.
    const isChosen = index !== this.selectIndex;
    MySoundManager.playUISound('page');
    this.selectIndex = isChosen ? index : NONE;
    this.stopUpdateHScrollBar = isChosen;
    if (!isChosen) this.isShowDetail = 0;
    this.drawItems();
    this.bounce(index, isChosen);
  }

  private drawItems(): void {
    this.items.forEach((item, i) => {
      item.setData(i, i === this.selectIndex);
    });
  }

  private bounce(index: number, isChosen: boolean): void {
    const box = this.boxs[index];
    // The target is worked out from box.y when each leg starts, so legs add up. Choosing goes 12,
    // 22, 2, and taking it back goes 2, 17, 12.
    const move = (by: number, ms: number, then?: () => void) => Tween.to(box, { y: box.y + by }, ms, Ease.linear, then);
    if (!isChosen) {
      move(15, 155, () => move(-5, 50));
      return;
    }
    // Stops every unfinished move and drops the previously chosen box to its resting height.
    // Otherwise the relative legs would start from a height in between and the box would end up
    // misplaced.
    for (const each of this.boxs) {
      Tween.clearAll(each);
      each.y = REST;
    }
    move(10, 100, () => move(-20, 200));
  }

  private showDetail(index: number): void {
    this.isShowDetail = 1;
    OriginRewardPanel.instance.show(index + 1);
  }

  private updateHScrollBar(): void {
    // At 0.5 a frame, one STEP of 155 takes 310 frames.
    if (!this.stopUpdateHScrollBar && this.isShowDetail !== 1) this.ui.panel.hScrollBar!.value += 0.5;
  }

  /** The first camp goes to the end as soon as it is out of sight. */
  private turn(): void {
    const { panel, tab } = this.ui;
    const bar = panel.hScrollBar!;
    if (this.stopUpdateHScrollBar || bar.value < STEP) return;
    // The order of the children is the order from left to right. With five boxes, four move left
    // by 155, the first goes to x 620, and addChild puts it last so that the next call takes its
    // neighbour.
    const [first, ...others] = tab.children;
    for (const box of others) box.x -= STEP;
    first.x = others.length * STEP;
    tab.addChild(first);
    // A value of 155.5 becomes 0.5, so the check above ends a further call caused by this very
    // change.
    bar.value -= STEP;
  }
}

const isBetter = (hero: HeroSimple, pick: HeroSimple) =>
  hero.star > pick.star || (hero.star === pick.star && hero.cnt > pick.cnt);

/** What is alike is counted together, by the numbers of the items; whole heroes stand before their fragments. */
function merged(list: readonly HeroNiceNet[]): HeroNiceNet[] {
  const kept = new Map<number, HeroNiceNet>();
  for (const entry of list) {
    const content = contentOf(entry);
    // Id 7 gives 14 as a whole hero and 15 as a fragment, so the two never mix and the sort puts
    // the hero first. This holds while itemData has at most one element.
    const key = 2 * content.id + entry.itemData.length;
    const known = kept.get(key);
    // The sum is written into the first entry of its kind, which is the received object itself and
    // not a copy.
    if (known) contentOf(known).cnt += content.cnt;
    else kept.set(key, entry);
  }
  return [...kept].sort(([a], [b]) => a - b).map(([, entry]) => entry);
}

declare global {
  interface Features {
    OriginCallPanel: OriginCallPanel;
  }
}

// OriginRewardPanel reaches this screen through features. This module already imports that one, so
// a direct import back would form a cycle.
features.OriginCallPanel = OriginCallPanel.instance;
PanelManager.register([PanelDefine.PANEL_ID_119], OriginCallPanel.instance);
