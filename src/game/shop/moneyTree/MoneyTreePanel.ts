/*
 * Shows the money tree and asks the server to shake it. Opening the panel or a new day sends a
 * query; the answer fills in yields, prices and remaining shakes, and unlocks the buttons. A shake
 * sends its tier and plays the animations, while the numbers wait for the next answer.
 */
import { ItemDefine, LangManager, type Magic, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { askOnce, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';

const TREE = 10478;
const COINS = 10519;

/** Where the tree stands, and how large. */
const GROUND = { x: 353, y: 737, scale: 2 };

/** Brings silver: some for nothing, more for ingots. */
export class MoneyTreePanel extends Panel {
  static readonly instance = new MoneyTreePanel();
  uiClass = view('moneyTree/MoneyTreePanel');

  private effects: Magic[] = [];

  GC_JINBI_EXCHANGE_QUERY(jinbiCnt: readonly number[], leftExchange: readonly number[], needItemCnt: readonly number[]): void {
    // The texts exist once the panel has been set up, so an earlier answer is ignored.
    if (!this.initFlag) return;
    const { ui } = this;
    [ui.txtGold1, ui.txtGold2, ui.txtGold3].forEach((text, i) => {
      text.text = Utils.formatNumber(jinbiCnt[i]);
    });
    [ui.txtLeft1, ui.txtLeft2, ui.txtLeft3].forEach((text, i) => {
      text.text = LangManager.getLangArg('剩余:{1}', [leftExchange[i]]);
    });
    // There are two prices, as the first tier is free: index 0 belongs to the second tier.
    [ui.txtCost2, ui.txtCost3].forEach((text, i) => {
      text.text = needItemCnt[i];
    });
    [ui.btn1, ui.btn2, ui.btn3].forEach((button, i) => {
      button.disabled = leftExchange[i] === 0;
    });
  }

  override onFirst(): void {
    this.setDialog();
    const { btn1, btn2, btn3, imgGold1, imgGold2, imgGold3 } = this.ui;
    [btn1, btn2, btn3].forEach((button, i) => {
      // The server counts tiers from 1.
      button.on(Event.CLICK, this, this.shake, [i + 1]);
      // Nobody pays a price that he has not seen.
      button.disabled = true;
    });
    for (const picture of [imgGold1, imgGold2, imgGold3]) Utils.setItemIcon(picture, ItemDefine.ITEM_GOLD);
  }

  override onShow(): void {
    Msg.CG_JINBI_EXCHANGE_QUERY();
    // Effects of an earlier showing are disposed of first, or they would pile up on the boxes.
    this.clear();
    const { imgBg, boxEffect1, boxEffect2, boxEffect3 } = this.ui;
    this.effects = [
      Utils.playMagic(imgBg, GROUND.x, GROUND.y, TREE, 'idle', true, GROUND.scale),
      ...[boxEffect1, boxEffect2, boxEffect3].map(box => Utils.playMagic(box, 0, 0, COINS, 'idle', true)),
    ];
    for (const effect of this.effects) {
      // The effects are kept for replay: after a shake has played once, the end handler returns
      // them to idle.
      effect.autoDispose = false;
      effect.setEnd(this, () => effect.play('idle'));
    }
  }

  override onHide(): void {
    this.clear();
    if (features.AbsActiviytPanel?.inStage()) features.AbsActiviytPanel.updatePanel();
  }

  /** It can be shaken again. */
  protected override onNewDay(): void {
    Msg.CG_JINBI_EXCHANGE_QUERY();
  }

  private clear(): void {
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
  }

  private shake(tier: number): void {
    // While an answer is outstanding, a further tap neither sends a request nor starts the
    // animation.
    if (!askOnce('GC_JINBI_EXCHANGE_QUERY', () => Msg.CG_JINBI_EXCHANGE_DO(tier))) return;
    timer.after(50, this, () => {
      for (const effect of this.effects) effect.play('show', false);
    });
  }
}
