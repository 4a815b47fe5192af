import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import { type Attr, askOnce, type ItemData, Msg } from '../../net';
import { attrLines } from '../../ui';
import { RuneTab } from './RuneTab';

const State = { RISING: 1, BREAKING: 2, FULL: 3 };

/** The tab of the rune screen where a rune rises level by level, and now and then breaks through to further ones. */
export class FuWenLvPanel extends RuneTab {
  static readonly instance = new FuWenLvPanel();
  uiClass = view('fuwen/FuWenLvPanel');

  /** What the screen shows is that of the chosen rune. */
  private isThere = false;
  /** Nothing is left to pay after the last level. */
  private hasPrice = false;

  override onFirst(): void {
    this.ui.btnUp.on(Event.CLICK, this, this.raise, [Msg.CG_FUWEN_LV_UP]);
    this.ui.btnTu.on(Event.CLICK, this, this.raise, [Msg.CG_FUWEN_TUPO]);
  }

  override onShow(): void {
    this.isThere = false;
    this.ask(Msg.CG_FUWEN_LV_UP_QUERY);
  }

  private ask(message: typeof Msg.CG_FUWEN_LV_UP_QUERY): void {
    const { id, index } = this.curFuWen!;
    message(id, index, this.fuwenPos, this.heroID, this.heroIndex);
  }

  /** A second tap before the answer would pay for the level after this one, whose price nobody has seen. */
  private raise(message: typeof Msg.CG_FUWEN_LV_UP): void {
    if (this.isThere) askOnce('GC_FUWEN_LV_UP_QUERY', () => this.ask(message));
  }

  GC_FUWEN_LV_UP_QUERY(
    fuwenID: number,
    fuwenIndex: number,
    pos: number,
    _heroID: number,
    heroIndex: number,
    status: number,
    lv: number,
    curAttrs: readonly Attr[],
    nextAttrs: readonly Attr[],
    upNeedItems: readonly ItemData[],
  ): void {
    const { curFuWen: rune } = this;
    const isOther = rune?.id !== fuwenID || rune.index !== fuwenIndex || pos !== this.fuwenPos || heroIndex !== this.heroIndex;
    if (!this.inStage() || isOther) return;
    this.isThere = true;
    const { txtLv, txtNextLv, attrs, boxCost, btnUp, btnTu } = this.ui;
    const isFull = status === State.FULL;
    txtLv.text = `Lv.${lv}`;
    txtNextLv.text = isFull ? LangManager.getLang('已满级') : `Lv.${lv + 1}`;
    attrs.setLines(attrLines(curAttrs, isFull ? [] : nextAttrs, 'next'));
    boxCost.setCosts(isFull ? [] : upNeedItems);
    btnUp.visible = status === State.RISING && upNeedItems.length > 0;
    btnTu.visible = status === State.BREAKING && upNeedItems.length > 0;
    this.hasPrice = upNeedItems.length > 1;
    this.showHeld();
  }

  override showHeld(): void {
    const { redUp, redTu, boxCost } = this.ui;
    redUp.visible = redTu.visible = this.hasPrice && boxCost.enough;
  }
}
