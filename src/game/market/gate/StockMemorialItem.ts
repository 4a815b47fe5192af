import { LangManager, type Magic, Utils } from '../../../core';
import { clock, Event, registerNode, Tween, timer, view } from '../../../engine';
import { Msg, type PAIFANG_CARDS } from '../../../net';
import { CenterBroadcast, Widget, weightPicture } from '../../../ui';

const EFFECT = 10461;
const FOLDER = 'res/image/com/streetmarket/';
const grounds = ['hongseka', 'lvseka', 'lanseka', 'qingseka', 'ziseka', 'jinseka'];
const TICK = 1000;
/** When the server doesn't answer, in ms. */
const PATIENCE = 3000;

export const CardState = { DOWN: 0, WAITS: 1, MATCHED: 2 } as const;

/** A card at the memorial gate, face down until it is turned. */
export class StockMemorialItem extends view('shop/StockMemorialItem', Widget) {
  /** Handkerchiefs held: each turn takes one. */
  static held = 0;

  private card: PAIFANG_CARDS | null = null;
  private glow: Magic | null = null;
  private result: Magic | null = null;
  /** Until when it waits to hear that it is turned. A second tap could turn it again, and pay again, after a failed pair. */
  private until = 0;
  private ticks = 0;

  constructor() {
    super();
    this.on(Event.CLICK, this, this.onClickItem);
    this.hook(Event.UNDISPLAY, this, this.clear);
  }

  /** As the board has it. */
  setInitData(card: PAIFANG_CARDS, nowCnt: number): void {
    StockMemorialItem.held = nowCnt;
    this.card = card;
    this.clear();
    this.cardsShow(Number(card.state !== CardState.DOWN));
    if (card.state === CardState.WAITS) this.wait();
  }

  /**
   * It has been turned: alone, or with others, whose pairing is decided now. `ids` are all of them; for so many `ticks` of
   * a second those that differ stay open.
   */
  setUpItemData(card: PAIFANG_CARDS, ids: readonly number[], ticks: number, nowCnt: number): void {
    StockMemorialItem.held = nowCnt;
    this.card = card;
    this.ticks = ticks;
    const wasDown = !this.boxFace.visible;
    this.clear();
    this.cardsShow(1);
    if (wasDown) this.onTween1();
    if (ids.length === 1) this.wait();
    else if (card.state === CardState.MATCHED) this.play('right');
    else this.onTime();
  }

  /** Glows until its partner is found. */
  private wait(): void {
    this.mouseEnabled = false;
    this.glow = this.makeEffect('idle', true);
  }

  /** A step of the failure: it stays open, or turns back. */
  onTime(): void {
    this.clear();
    if (this.ticks-- > 0) {
      this.mouseEnabled = false;
      this.play('wrong');
      timer.once(TICK, this, this.onTime);
    } else {
      this.cardsShow(0);
      this.onTween1();
    }
  }

  private play(action: string): void {
    this.result = this.makeEffect(action, false);
  }

  private makeEffect(action: string, loop: boolean): Magic {
    return Utils.playMagic(this.boxAni, 65, 94, EFFECT, action, loop, 1.1);
  }

  private clear(): void {
    timer.clear(this, this.onTime);
    this.glow?.dispose();
    this.result?.dispose();
    this.glow = this.result = null;
    this.until = 0;
    this.mouseEnabled = true;
  }

  /** 1 shows the face, 0 the back. */
  cardsShow(side: number): void {
    const { show, camp, grade } = this.card!;
    const isOpen = side === 1;
    this.boxFace.visible = isOpen;
    Utils.loadImage(this.imgBg, `${FOLDER}image_${isOpen ? grounds[camp - 1] : 'kapaidi'}.png`);
    if (!isOpen) return;
    Utils.loadImage(this.imgHero, `${FOLDER}streetHeroIcon/${show}.png`);
    Utils.loadLangImage(this.imgCamp, `bag/ck_zhenrong${camp}.png`);
    Utils.loadImage(this.imgGrade, weightPicture(grade));
  }

  /** It turns over. */
  onTween1(): void {
    Tween.clearAll(this);
    this.scaleX = 0;
    Tween.to(this, { scaleX: 1 }, 100);
  }

  onClickItem(): void {
    const { card } = this;
    // The board is still on its way.
    if (!card) return;
    if (StockMemorialItem.held < 1) CenterBroadcast.show(LangManager.getLang('红丝帕不足'));
    else if (card.state === CardState.DOWN && clock.reached(this.until)) {
      this.until = clock.now + PATIENCE;
      Msg.CG_PAIFANG_SELECT(card.id);
    }
    if (card.state !== CardState.DOWN) CenterBroadcast.show(LangManager.getLang('此卡牌已翻开'));
  }
}

registerNode('shop/StockMemorialItem', StockMemorialItem);

declare global {
  interface SceneClasses {
    'shop/StockMemorialItem': StockMemorialItem;
  }
}
