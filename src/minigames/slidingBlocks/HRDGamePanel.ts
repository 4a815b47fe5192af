/*
 * Runs the sliding block puzzle: it picks the level from storage, fills the board with blocks,
 * counts the time and shows a guide in the first level. The blocks handle the finger themselves
 * and call back through the Board interface, asking before each step whether the way is free and
 * reporting when a move or the level is done. The list of blocks is the board's only record of
 * what is occupied, so it has to match what is on screen. Starting, resetting, winning and hiding
 * all go through the same clean-up.
 */
import { Action, LangManager, type Magic, Utils } from '../../core';
import { Event, storage, Tween, timer, view } from '../../engine';
import { CommonHelpPanel, LoadingPanel, Panel } from '../../ui';
import { offerExit } from '../hub/exit';
import { HRDGameConfig, MoveType, steps } from './HRDGameConfig';
import { type Board, HRDHeroItem } from './HRDHeroItem';
import { HRDResultPanel } from './HRDResultPanel';

const { HERO_ITEM_WIDTH: CELL, MAP_X, MAP_Y, CONFIG_LIST } = HRDGameConfig;

const HAND = 10492;
/**
 * Holds the number of the level won last, not the highest one: a win after starting over at level
 * 1 writes 1 again.
 */
const LEVEL_KEY = 'hrdLevel';
const GUIDE_KEY = 'hrdGameGuide';

const rules = [
  '操作方式：',
  '按住人物图片拖动到相邻空白区域即可进行移动。',
  '',
  '游戏目标：',
  '帮助段惊弦到达最下方出口，获得游戏胜利。',
].join('<br/>');

/** The moves that win the first level: the cell of a block, and where it goes. */
const _guidePosList = [
  { column: 3, row: 1, direction: MoveType.UP },
  { column: 1, row: 2, direction: MoveType.RIGHT },
  { column: 1, row: 3, direction: MoveType.UP },
  { column: 2, row: 3, direction: MoveType.LEFT },
];

/** The board of the sliding blocks: the leader has to get to the exit. */
export class HRDGamePanel extends Panel implements Board {
  static readonly instance = new HRDGamePanel();
  uiClass = view('hrdGame/HRDGamePanel');
  override res = ['hrdGame'];
  override essential = true;

  private _itemList: HRDHeroItem[] = [];
  private _currLevel = 1;
  /** Seconds since the level began. */
  private _countdown = 0;
  private _isShowGuide = false;
  /**
   * Index into the guide's moves. Once it is past the last one, no move is found there and the
   * blocks are free again.
   */
  private _guideStep = 0;
  private _guideEffect: Magic | null = null;

  show(): void {
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setFull();
    const { btnHelp, btnReset } = this.ui;
    btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.explain(rules));
    btnReset.on(Event.CLICK, this, this.gameReset);
  }

  override onShow(): void {
    LoadingPanel.instance.close();
    this.startGame();
    offerExit(this, this.ui.btnSkip);
  }

  override onHide(): void {
    this.clearItem();
  }

  /** The level after the last one that was won; after the last of all the first. */
  startGame(): void {
    // Levels count from 1 and the list from 0, so the number won is also the index of the next
    // level: 3 finds the fourth entry and gives level 4, while 10 finds none and gives level 1.
    // With nothing stored it is level 1 too.
    const won = Number(storage.get(LEVEL_KEY));
    this._currLevel = CONFIG_LIST[won] ? won + 1 : 1;
    this._isShowGuide = this._currLevel === 1 && !won && storage.get(GUIDE_KEY) !== '1';
    this.initGame();
  }

  private initGame(): void {
    // Has to come first: old blocks left in the list would still bar the way, and the old clock
    // would go on.
    this.clearItem();
    this._guideStep = 0;
    this.ui.labName.text = LangManager.getLangArg('第{1}关', [this._currLevel]);
    for (const entry of CONFIG_LIST[this._currLevel - 1])
      this._itemList.push(this.ui.boxContent.addChild(new HRDHeroItem(this, entry)));
    if (this._isShowGuide) this.showGuideEffect();
    this._countdown = 0;
    this.showTime();
    timer.loop(1000, this, this.tick);
  }

  private tick(): void {
    this._countdown++;
    this.showTime();
  }

  private showTime(): void {
    this.ui.labCountdown.text = LangManager.getLang('已用时间：') + Utils.toClockHMS(this._countdown);
  }

  private gameReset(): void {
    this.initGame();
  }

  private clearItem(): void {
    timer.clear(this, this.tick);
    // The splice empties the list and hands over its blocks in one go, so no destroyed block is
    // left to be checked against.
    for (const item of this._itemList.splice(0)) item.destroy();
    this.clearGuideEffect();
  }

  /** Whether the cells next to a block are free. While the guide runs only its own move is. */
  checkItemMove(direction: MoveType, item: HRDHeroItem): boolean {
    const guided = this._isShowGuide ? _guidePosList[this._guideStep] : undefined;
    if (guided && (item.column !== guided.column || item.row !== guided.row || direction !== guided.direction)) return false;
    const column = item.column + steps[direction][0];
    const row = item.row + steps[direction][1];
    // Column and row are the block's upper left cell after the step, so its size is added for the
    // far edges. A block 2 wide at column 2 cannot go right, as 3 + 2 is more than 4.
    if (column < 0 || row < 0 || column + item.columns > MAP_X || row + item.rows > MAP_Y) return false;
    // Two blocks are apart if one ends before or where the other begins, on either axis. In the
    // first level the block at column 3, row 1 may go up to row 0: its neighbour at column 2 ends
    // at 3, and 3 >= 3 holds.
    return this._itemList.every(
      other =>
        other === item ||
        other.column >= column + item.columns ||
        column >= other.column + other.columns ||
        other.row >= row + item.rows ||
        row >= other.row + other.rows,
    );
  }

  checkGuideMove(item: HRDHeroItem): void {
    const guided = this._isShowGuide ? _guidePosList[this._guideStep] : undefined;
    // Called when the finger lets go after a step. The move is done as soon as no block that
    // reports stands on the guided cell; after the last one the hand is only cleared.
    if (!guided || (item.column === guided.column && item.row === guided.row)) return;
    this._guideStep++;
    this.showGuideEffect();
  }

  /** A hand shows the next move, again and again. */
  private showGuideEffect(): void {
    this.clearGuideEffect();
    const guided = _guidePosList[this._guideStep];
    if (!guided) return;
    this._guideEffect = Utils.playMagic(this.ui.boxContent, 0, 0, HAND, Action.DEFAULT, true);
    this._guideEffect.zOrder = 1;
    this.moveHand();
  }

  private moveHand(): void {
    // Never null here, because the clean-up cancels the waiting call before it drops the hand.
    const hand = this._guideEffect!;
    const { column, row, direction } = _guidePosList[this._guideStep];
    const [columns, rows] = steps[direction];
    // From the middle of the block's upper left cell to the middle of the next: column 3, row 1,
    // up starts at 525, 225 and ends at 525, 75.
    hand.x = (column + 0.5) * CELL;
    hand.y = (row + 0.5) * CELL;
    Tween.to(hand, { x: hand.x + columns * CELL, y: hand.y + rows * CELL }, 1000, null, () =>
      timer.once(200, this, this.moveHand),
    );
  }

  private clearGuideEffect(): void {
    timer.clear(this, this.moveHand);
    if (!this._guideEffect) return;
    Tween.clearAll(this._guideEffect);
    this._guideEffect.dispose();
    this._guideEffect = null;
  }

  gameOver(): void {
    storage.set(LEVEL_KEY, String(this._currLevel));
    if (this._currLevel === 1) storage.set(GUIDE_KEY, '1');
    // Stops the clock but leaves the labels, from which the result screen can still read the level
    // and time.
    this.clearItem();
    HRDResultPanel.instance.show(this);
  }

  /** What the player has just done, for the end of the level. */
  get result(): string {
    return `${this.ui.labName.text}  ${this.ui.labCountdown.text}`;
  }
}
