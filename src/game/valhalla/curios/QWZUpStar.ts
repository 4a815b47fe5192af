/*
 * Shows a curio the player has, with its bonuses, the price of the next star and the hero it
 * serves. The tapped curio is kept in qiwu, while the server's answer fills detail, from which
 * everything but the first state of the red dot is drawn. Raising a star and choosing a hero both
 * send requests, and the screen changes when answers arrive. On the way out it tells the hall
 * which tab of the pavilion comes next and refreshes the pavilion.
 */
import { LangManager, MySoundManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, type HeroSimple, type ItemData, Msg, QiwuData, QiwuSimple } from '../../../net';
import { CenterBroadcast, CommonHelpPanel, GridType, Panel, showCost, showNeed } from '../../../ui';
import { features } from '../../features';
import { HeroData } from '../../hero/HeroData';
import { CommonHeroSelect } from '../resonance/CommonHeroSelect';
import { ValhallaMainPanel } from '../ValhallaMainPanel';
import { showBonuses } from './bonuses';
import { QWZTip } from './QWZTip';

const HELP = 183;
/**
 * The literal types let the names boxCost, cost and txtCost plus a place be checked as fields of
 * ui.
 */
const costs = [0, 1, 2] as const;

/** A curio that the player has: what it gives, and what its next star costs. */
export class QWZUpStar extends Panel {
  static readonly instance = new QWZUpStar();
  /** Fills any view that has the same two groups of lines. */
  static readonly updateUI = showBonuses;
  uiClass = view('valhalla/QwzUpStar');

  /** The one that was tapped; its details are on their way. */
  qiwu = new QiwuSimple();
  /**
   * Starts as an empty record, so methods that read it before the first answer find an object.
   */
  private detail = new QiwuData();

  GC_VALHALLA_QIWU_DETAIL(_type: number, detail: QiwuData): void {
    this.detail = detail;
    // Off stage, only details of the tapped curio count; on stage any are drawn.
    if (this.inStage() || detail.qiwuSimple.id === this.qiwu.id) this.showAnswer(() => this.draw());
  }

  upOK(isRed: number): void {
    const { nowStar, maxStar } = this.detail.qiwuSimple;
    // Judged by the details held at this moment. With maxStar 10, nowStar 4 reports a new star and
    // nowStar 5 an awakening. The message appears even when the panel has gone.
    CenterBroadcast.show(LangManager.getLang(nowStar < maxStar / 2 ? '升星成功！' : '觉醒成功！'));
    // The effect and the dot need the panel on stage.
    if (!this.inStage()) return;
    const { itemIcon, redUp } = this.ui;
    Utils.playMagicOnce(itemIcon, itemIcon.width / 2, 63, 7000026);
    redUp.visible = isRed === 1;
  }

  showTip(desc: string): void {
    // The text arrives ready from the server, so it is given to the help panel as if it were the
    // answer to a help query.
    CommonHelpPanel.instance.GC_HELP_MISC_QUERY(HELP, '帮助', desc);
  }

  override onFirst(): void {
    this.setDialog();
    const { btnUp, btnChange, gridForHero, cost0, cost1, cost2 } = this.ui;
    gridForHero.setType(GridType.HERO2);
    // cost0 is left out: it shows the curio itself and gets its frame and icon in drawCosts.
    for (const cell of [cost1, cost2]) cell.setType(GridType.ITEM1);
    cost0.on(Event.CLICK, this, this.openTip);
    btnUp.on(Event.CLICK, this, this.raise);
    btnChange.on(Event.CLICK, this, this.chooseHero);
  }

  override onShow(): void {
    // The dot starts from the tapped curio; after a raise, upOK sets it from the server's flag.
    this.ui.redUp.visible = this.qiwu.isRed === 1;
    this.draw();
  }

  override onHide(): void {
    // The hall hands a non-zero extPara to the pavilion when that tab is next prepared, so the
    // player returns to the curios of one hero. For a common curio the value is left as it is.
    if (this.detail.qiwuSimple.forHero.length > 0) ValhallaMainPanel.instance.extPara = 1;
  }

  override close(): void {
    super.close();
    // The list behind may show old stars, so it is refreshed after the panel has closed.
    features.ValhallaQWZPanel!.refresh();
  }

  private draw(): void {
    const { ui, detail } = this;
    const { qiwuSimple: curio, upNeed, state, nowHero } = detail;
    const [hero] = curio.forHero;
    ui.itemIcon.setData(curio);
    ui.itemIcon.showHead(false);
    showBonuses(ui, detail);
    // Same threshold as in upOK: below half of maxStar the button offers a star, from half on an
    // awakening.
    ui.btnUp.label = curio.nowStar < curio.maxStar / 2 ? '升星' : '觉醒';
    // An empty upNeed means nothing is left to raise: the text for a full curio replaces the
    // costs. Otherwise the first entry is the price.
    ui.spUp.visible = upNeed.length > 0;
    ui.txtFull.visible = upNeed.length === 0;
    if (upNeed.length > 0) this.drawCosts(curio, upNeed[0].needItself, upNeed[0].needItems);
    ui.spSpec.visible = hero !== undefined;
    if (!hero) return;
    // State 0 says that the player lacks the hero; other values read as an active bonus.
    ui.txtNote.text = state === 0 ? '您暂无该武将' : '技能加成生效中';
    ui.gridForHero.setItemData(nowHero[0] ?? hero);
  }

  /** The curio itself comes first, then the rarest. */
  private drawCosts({ icon, rare, cnt }: QiwuSimple, needItself: number, needItems: readonly ItemData[]): void {
    const { ui } = this;
    // toSorted copies, so the order in the stored details stays untouched.
    const items = needItems.toSorted((a, b) => b.rare - a.rare);
    ui.boxCost0.visible = needItself > 0;
    ui.cost0.setGridBg(`res/image/com/grid/image_gridBg${rare}.png`);
    ui.cost0.setIcon(`res/image/com/qiwu/${icon}.png`);
    showNeed(ui.txtCost0, cnt, needItself, Utils.numberFix);
    // Places 1 and 2 take items 0 and 1, the two rarest. A place without an item is hidden, and a
    // third item would not be shown.
    for (const place of costs.slice(1)) {
      const item = items[place - 1];
      ui[`boxCost${place}`].visible = item !== undefined;
      if (!item) continue;
      ui[`cost${place}`].setItemData(item);
      ui[`cost${place}`].setCount(0);
      showCost(ui[`txtCost${place}`], item, { format: Utils.numberFix });
    }
  }

  private raise(): void {
    const { id } = this.detail.qiwuSimple;
    // The id is read before the request is built, so details that arrive in between cannot change
    // which curio is raised.
    askOnce('GC_VALHALLA_QIWU_DETAIL', () => this.request(() => Msg.CG_VALHALLA_QIWU_UP(id)), DOUBLE_TAP);
  }

  private openTip(): void {
    MySoundManager.playUISound('click');
    QWZTip.instance.showTip(this.detail.qiwuSimple.id);
  }

  private chooseHero(): void {
    const { qiwuSimple, nowHero } = this.detail;
    const hero: HeroSimple | undefined = qiwuSimple.forHero[0];
    // Heroes are looked up by fatherID, so the choice covers those that share it with the curio's
    // hero. A common curio gives an empty list and ends in the message below.
    const heroes = hero ? HeroData.getQWZHerosByID(hero.fatherID) : [];
    if (heroes.length === 0) {
      CenterBroadcast.show(LangManager.getLang('暂无武将'));
      return;
    }
    // Offers the heroes by zhandouli, highest first, and marks the present one by its index, or
    // none if nowHero is empty. The choice is sent to the server; nothing is changed here.
    CommonHeroSelect.instance.showDatas(
      heroes.sort((a, b) => b.zhandouli - a.zhandouli),
      ({ index }) => this.request(() => Msg.CG_VALHALLA_HERO_QIWU_SELECT(qiwuSimple.id, index)),
      nowHero[0]?.index,
    );
  }
}
