/*
 * Plays the levels: a free card that is tapped flies from the stacked board into a tray of seven
 * slots, where three of a kind vanish. A tap runs from onPress through onRelease and sendToTray to
 * onArrive, which clears a set or reports a full tray. Board and tray use separate pooled cards,
 * so a move either way recovers one and sets up another of the same kind. No list of cards is kept
 * beside the children of the two boxes: their order is the stacking on the board and the order of
 * arrival in the tray.
 */
import { LangManager, MySoundManager, Utils } from '../../core';
import { Event, type Label, type Picture, Point, type Press, stage, Tween, timer, view } from '../../engine';
import { playSound } from '../playSound';
import { CARD, draw, kindsOf, placesOf, scaleOf } from './board';
import { ThreeEliminateCardItem } from './ThreeEliminateCardItem';
import { folder, picturesAt, ThreeEliminatePage } from './ThreeEliminatePage';
import { ThreeEliminatePlayerMgr } from './ThreeEliminatePlayerMgr';
import { ThreeEliminateResultPanel } from './ThreeEliminateResultPanel';

const SLOTS = 7;
/** So many make a set, and so many leave the tray by the first prop. */
const TRIPLE = 3;
const NEXT_BOARD = 1000;

/** In ms. */
const FLIGHT = 150;
const RETURN = 100;
/**
 * Shorter than FLIGHT, so the cards that make room have moved aside before the new one lands. A
 * finished set shrinks in the same time.
 */
const SLIDE = 80;

/** The places of the props among the player's items. */
const MOVE_OUT = 1;
const UNDO = 2;
const SHUFFLE = 3;
/**
 * A position in the list, while the result panel looks for the ID 5. The game spends what that
 * panel counted only if the item with that ID stands at index 4.
 */
const REVIVE = 4;

export class ThreeEliminateGamePanel extends ThreeEliminatePage {
  static readonly instance = new ThreeEliminateGamePanel();
  uiClass = view(`${folder}/ThreeEliminateGamePanel`);
  override res = [`${folder}/Game`, `${folder}/Public`, Utils.getClassJson(ThreeEliminateCardItem)];

  /**
   * Counted from 0. onHide leaves it as it is, so coming back lays the same level again.
   */
  private level = 0;
  /** The board is cleared, and the next one on its way. */
  private isCleared = false;
  private pressed: ThreeEliminateCardItem | null = null;

  override onFirst(): void {
    super.onFirst();
    const { parentBox, item1, item2, item3 } = this.ui;
    parentBox.on(Event.MOUSE_DOWN, this, this.onPress);
    item1.on(Event.CLICK, this, this.onClickItem1);
    item2.on(Event.CLICK, this, this.onClickItem2);
    item3.on(Event.CLICK, this, this.onClickItem3);
  }

  override onShow(): void {
    super.onShow();
    this.init();
  }

  override onHide(): void {
    super.onHide();
    this.clear();
  }

  private get boardCards(): ThreeEliminateCardItem[] {
    return this.ui.parentBox.children as ThreeEliminateCardItem[];
  }

  /** Those that count, in the order in which they came into the tray. */
  private get trayCards(): ThreeEliminateCardItem[] {
    return (this.ui.selectBox.children as ThreeEliminateCardItem[]).filter(card => !card.isClear);
  }

  /** Lays a new board. */
  init(level = this.level): void {
    this.clear();
    this.level = level;
    const { boardArea, parentBox, txtLevel, txtRule, txtCleared } = this.ui;
    txtLevel.text = LangManager.getLangArg('第{1}关', [this.level + 1]);
    txtRule.visible = this.level === 0;
    txtCleared.visible = false;
    const scale = scaleOf(this.level);
    parentBox.scaleX = scale;
    parentBox.scaleY = scale;
    // The box grows by what the scale takes away and so still fills the area: 695 wide at a scale
    // of 0.7 becomes about 993 in the box's own units, in which the cards are placed.
    parentBox.width = boardArea.width / scale;
    parentBox.height = boardArea.height / scale;
    let kind = 0;
    // A new kind is drawn at i = 0, 3, 6 and so on, so the cards come in whole sets. This needs a
    // number of places divisible by three: 18 on the first level, 99 + 6 × level later.
    for (const [i, [x, y]] of placesOf(this.level, parentBox.width, parentBox.height).entries()) {
      if (i % TRIPLE === 0) kind = draw(kindsOf(this.level));
      this.lay(kind, x, y);
    }
    this.checkCovered();
    // Sets were laid three in a row; this mixes them. Kinds are only swapped, so the sets stay
    // whole.
    this.item3();
  }

  private clear(): void {
    // The player may leave while the next board is still due.
    timer.clear(this, this.init);
    this.isCleared = false;
    this.pressed = null;
    for (const card of [...this.boardCards, ...this.ui.selectBox.children]) (card as ThreeEliminateCardItem).recover();
  }

  private lay(type: number, x: number, y: number): void {
    const card = ThreeEliminateCardItem.getInstance();
    card.init(type);
    card.x = x;
    card.y = y;
    this.ui.parentBox.addChild(card);
  }

  private checkCovered(): void {
    const boxes = this.boardCards.map(card => card.getBoundingBox());
    for (const [i, card] of this.boardCards.entries()) {
      const { x, y, right, bottom } = boxes[i];
      // Later children lie higher, so only boxes with a greater index can cover this one. Boxes
      // are 5 smaller on each side: cards at x 100 and 185 overlap by 10, yet their boxes only
      // meet at 190 and both stay free.
      const isCovered = boxes.some(
        (box, above) => above > i && box.x < right && x < box.right && box.y < bottom && y < box.bottom,
      );
      card.setTouch(!isCovered);
    }
  }

  private onPress(press: Press): void {
    if (!this.isReady) return;
    const card = this.boardCards.findLast(card => card.canTouch && this.isOn(card, press));
    if (!card) return;
    this.pressed = card;
    card.swell(1.2);
    // The finger may be lifted anywhere.
    stage.once(Event.MOUSE_UP, this, this.onRelease);
  }

  private onRelease(press: Press): void {
    const card = this.pressed;
    this.pressed = null;
    if (!card) return;
    // Checked again, since things may have changed under the finger: a card sent back by a prop
    // may now lie on this one.
    if (press.calledOff || !this.isReady || !card.canTouch || !this.isOn(card, press)) {
      card.swell(1);
      return;
    }
    MySoundManager.playOnClickSound();
    this.sendToTray(card);
    card.recover();
    this.checkCovered();
    if (this.boardCards.length > 0) return;
    this.isCleared = true;
    this.ui.txtCleared.visible = true;
    playSound('win');
    // Raised before the timer is set, because init without a level lays this.level.
    this.level++;
    timer.once(NEXT_BOARD, this, this.init);
  }

  private get isReady(): boolean {
    const newest = this.ui.selectBox.children.at(-1) as ThreeEliminateCardItem | undefined;
    return !this.isCleared && !newest?.isMoving;
  }

  private isOn({ x, y, width, height }: ThreeEliminateCardItem, press: Press): boolean {
    const point = press.placeOn(this.ui.parentBox);
    return point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height;
  }

  /** Beside the last of its kind, or behind all others. */
  private sendToTray({ cardType, x, y }: ThreeEliminateCardItem): void {
    const { parentBox, selectBox } = this.ui;
    const others = this.trayCards;
    const twin = others.findLast(other => other.cardType === cardType);
    // With kinds A, B in slots 0 and 1, another A gets slot 1 and B moves on to 2. The room is
    // made before the new card is a child of the tray, or it would be pushed along too.
    const slot = twin ? twin.selectNum + 1 : others.length;
    this.slide(slot, 1);
    const card = ThreeEliminateCardItem.getInstance();
    card.initSelect(cardType);
    card.selectNum = slot;
    card.oldPos = parentBox.toNode(new Point(x, y), selectBox);
    card.x = card.oldPos.x;
    card.y = card.oldPos.y;
    card.scaleX = parentBox.scaleX;
    card.scaleY = parentBox.scaleY;
    selectBox.addChild(card);
    Tween.to(card, { x: slot * CARD.width, y: 1, scaleX: 1, scaleY: 1 }, FLIGHT, null, () => this.onArrive(card));
  }

  /** Moves the cards from a slot on by so many slots. */
  private slide(from: number, by: number): void {
    for (const card of this.trayCards) {
      if (card.selectNum < from) continue;
      card.selectNum += by;
      Tween.to(card, { x: card.selectNum * CARD.width }, SLIDE);
    }
  }

  private onArrive(card: ThreeEliminateCardItem): void {
    card.isMoving = false;
    const same = this.trayCards.filter(({ cardType }) => cardType === card.cardType);
    if (same.length === TRIPLE) {
      playSound('score');
      for (const one of same) {
        one.isClear = true;
        one.swell(0, SLIDE, () => one.recover());
      }
      // The set is marked isClear by now, so slide passes over it. The arrived card stands
      // rightmost in its set: if slots 2 to 4 vanish, the card in 5 moves to 2.
      this.slide(card.selectNum + 1, -TRIPLE);
    }
    // Counted after a set has gone: a seventh card that completes one leaves four, and play goes
    // on.
    if (this.trayCards.length >= SLOTS) ThreeEliminateResultPanel.instance.show(this);
  }

  /** Flies out of the tray to a point of the board, and lies there on top. */
  private sendBack(card: ThreeEliminateCardItem, to: Point): void {
    const { parentBox, selectBox } = this.ui;
    // The card flies as a child of the tray, so `to` is in the tray's coordinates; the card laid
    // on the board afterwards needs the same point in the board's.
    const { x, y } = selectBox.toNode(to, parentBox);
    const scale = parentBox.scaleX;
    card.isClear = true;
    card.isMoving = false;
    // It may not have arrived yet.
    Tween.clearAll(card);
    Tween.to(card, { x: to.x, y: to.y, scaleX: scale, scaleY: scale }, RETURN, null, () => {
      this.lay(card.cardType, x, y);
      card.recover();
      this.checkCovered();
    });
  }

  protected override showState(): void {
    const items = ThreeEliminatePlayerMgr.Instance.ItemList;
    for (const [i, button] of [this.ui.item1, this.ui.item2, this.ui.item3].entries()) {
      const item = items[i + 1];
      if (!item) continue;
      (button.childNamed('icon') as Picture).skin = `${picturesAt}/Public/${item.image}`;
      (button.childNamed('num') as Label).text = String(item.num);
    }
  }

  onClickItem1(): void {
    this.useProp(MOVE_OUT, () => this.item1());
  }

  onClickItem2(): void {
    this.useProp(UNDO, () => this.item2());
  }

  onClickItem3(): void {
    this.useProp(SHUFFLE, () => this.item3());
  }

  /** One that finds nothing to act on is kept. */
  private useProp(index: number, act: () => boolean): void {
    const player = ThreeEliminatePlayerMgr.Instance;
    if (!player.ItemList[index]?.num) {
      player.toast('zero_prop');
      return;
    }
    if (act()) player.addItemByIndex(index, -1);
    else player.toast('can_not_use_prop');
  }

  /** The first three cards of the tray go back to the board. */
  item1(): boolean {
    const { parentBox, selectBox } = this.ui;
    const first = this.trayCards.filter(({ selectNum }) => selectNum < TRIPLE);
    for (const card of first) {
      const to = new Point(card.selectNum * CARD.width, parentBox.height - CARD.height);
      this.sendBack(card, parentBox.toNode(to, selectBox));
    }
    // Slots have no gaps, so a card in slot 3 moves to 0, and with three cards or fewer there is
    // none to move.
    this.slide(TRIPLE, -first.length);
    return first.length > 0;
  }

  /** The last card goes back to where it lay. */
  item2(): boolean {
    // Last to arrive, not last in the row: it may stand beside its twin in the middle, and then
    // only the cards behind it close up.
    const last = this.trayCards.at(-1);
    if (!last) return false;
    this.sendBack(last, last.oldPos);
    this.slide(last.selectNum + 1, -1);
    return true;
  }

  /** The kinds of the cards on the board change places. */
  item3(): boolean {
    const cards = this.boardCards;
    const kinds = cards.map(({ cardType }) => cardType);
    for (const i of kinds.keys()) {
      const other = draw(kinds.length);
      [kinds[i], kinds[other]] = [kinds[other], kinds[i]];
    }
    // The kind counts at once, while the picture turns over a little later.
    for (const [i, card] of cards.entries()) card.refreshCard(kinds[i]);
    return cards.length > 0;
  }

  pause(isPaused: boolean): void {
    this.ui.mouseEnabled = !isPaused;
  }

  rebornGame(): void {
    ThreeEliminatePlayerMgr.Instance.addItemByIndex(REVIVE, -1);
    this.item1();
  }
}
