/*
 * Shows the heroes of one draw on cards that turn. The method show stores the heroes and opens the
 * panel anew, then onShow fills the cards, collects their animations and starts the reveal. The
 * number of heroes decides the layout, the cost and the kind of the next draw, while the pool and
 * the free draw are read from DrawCards.
 */
import { ItemDefine, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type DrawCardOpNet, type HeroNiceNet, ItemData } from '../../../net';
import { CommonGetPanel, showCost } from '../../../ui';
import { DrawnCards } from '../DrawnCards';
import { type Glow, showCard, usualGlow } from '../showCard';
import { DrawCards } from './DrawCards';

const { ITEM_ZHAOJINLIN: TOKEN } = ItemDefine;
const ONE = 1;
const SEVERAL = 2;

/** The best shine more brightly. */
const glows: readonly Glow[] = [[3, ['drawCard/daguang'], ['drawCard/xingxing']], ...usualGlow];

/** Turns the cards of one draw, and offers the next. */
export class HeroDrawCardRewardPanel extends DrawnCards {
  static readonly instance = new HeroDrawCardRewardPanel();
  uiClass = view('heroSystem/HeroDrawCardRewardPanel');

  private heros: readonly HeroNiceNet[] = [];

  show({ heros }: DrawCardOpNet): void {
    this.heros = heros;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { boxCards, btnAgain, btnAdd } = this.ui;
    // A tap closes the panel only when the cards are no longer turning.
    boxCards.on(Event.CLICK, this, () => this.isPlayAni || this.close());
    btnAgain.on(Event.CLICK, this, this.again);
    btnAdd.on(Event.CLICK, this, this.getTokens);
  }

  override onShow(): void {
    this.clear();
    const { ui, heros } = this;
    const isOne = heros.length === 1;
    ui.btnAgain.label = LangManager.getLang(isOne ? '招募1次' : '招募5次');
    ui.boxOne.visible = isOne;
    ui.boxFive.visible = !isOne;
    heros.forEach((hero, i) => {
      // Index 0 is the large single card, and several heroes fill the cards from 1 on.
      this.aniList.push(...showCard(ui, isOne ? 0 : i + 1, hero, glows));
    });
    this.showCost();
    this.showFree();
    this.reveal();
  }

  /** Called also when the server has told whether it is. */
  showFree(): void {
    // Each draw sets DrawCards.isFree to false until the next query is answered, so the text may
    // have to appear while the cards are already open.
    if (this.inStage()) this.ui.txtFree.visible = this.heros.length === 1 && DrawCards.isFree;
  }

  private showCost(): void {
    const { length: need } = this.heros;
    Utils.setItemIcon(this.ui.imgCost, DrawCards.pool?.items[0].icon ?? TOKEN);
    showCost(this.ui.txtCost, { id: TOKEN, cnt: need });
  }

  private again(): void {
    if (this.isPlayAni || !DrawCards.pool) return;
    this.close();
    // The heroes are still kept after closing, so one hero leads to op 1 and five lead to op 2.
    DrawCards.draw(this.heros.length === 1 ? ONE : SEVERAL);
  }

  private getTokens(): void {
    const token = DrawCards.pool?.items[0];
    // The count goes into a copy, so the item of the pool keeps its own.
    if (token) CommonGetPanel.instance.show(Object.assign(new ItemData(), token, { cnt: this.heros.length }));
  }
}
