import { type Box, Event, timer, view } from '../../engine';
import { leaveGame, offerExit } from '../hub/exit';
import { playSound } from '../playSound';
import { levels } from './levels';
import { Piece } from './Piece';
import { PTYXPanel } from './PTYXPanel';
import { chosen, coins, unlocked } from './progress';

const REWARD = 50;
/** More time: seconds, and what they cost. */
const EXTRA_TIME = 10;
const EXTRA_TIME_COST = 300;
/** After these levels the game leads on into the city. */
const LEADS_ON_FROM = 3;

/** The pieces of a picture are dragged into place before the time is up. */
export class PTYXGamePanel extends PTYXPanel {
  static readonly instance = new PTYXGamePanel();

  uiClass = view('MiniGame/ptyx/GameScene');
  protected readonly secondLook = view('MiniGame/ptyx2/GameScene');
  /** The level that is played, from 1. */
  private lvN = 1;
  /** Seconds that are left. */
  private timeN = 0;
  /** Those of each level keep their places until it is won. */
  private pieces: Piece[][] = [];

  override onFirst(): void {
    super.onFirst();
    const { btnReturn, btnAddTime, btnNext, btnWinHome, btnAgain, btnFailHome } = this.ui;
    for (const home of [btnReturn, btnWinHome, btnFailHome]) home.on(Event.CLICK, this, this.TurnIdx);
    btnAddTime.on(Event.CLICK, this, this.AddTime);
    btnNext.on(Event.CLICK, this, this.NextEvent);
    btnAgain.on(Event.CLICK, this, this.AgainEvent);
    this.pieces = levels.map((level, i) =>
      level.cuts.map(cut => {
        const piece = new Piece(this.ui[`picture${i + 1}` as 'picture1'].skin, level, cut);
        piece.on(Event.DRAG_END, this, this.onDropped, [piece]);
        return this.boxOf(i + 1).addChild(piece);
      }),
    );
  }

  override onShow(): void {
    super.onShow();
    offerExit(this, this.ui.btnSkip);
    this.AgainEvent();
  }

  private get level() {
    return levels[this.lvN - 1];
  }

  private boxOf(level: number): Box {
    return this.ui[`map${level}` as 'map1'];
  }

  /** The chosen level, from its start. */
  AgainEvent(): void {
    this.lvN = chosen.value;
    const { txtTitle, boxWin, boxFail } = this.ui;
    txtTitle.text = this.level.title;
    boxWin.visible = boxFail.visible = false;
    for (const i of levels.keys()) {
      this.ui[`picture${i + 1}` as 'picture1'].visible = i + 1 === this.lvN;
      this.boxOf(i + 1).visible = i + 1 === this.lvN;
    }
    // Who plays a finished picture again begins it anew.
    if (this.isDone) for (const piece of this.pieces[this.lvN - 1]) piece.scatter();
    this.timeN = this.level.seconds;
    this.whileShown(1000, this.CountTime);
    this.showState();
  }

  private showState(): void {
    const { txtCoins, txtTime, barTime, btnAddTime } = this.ui;
    const { seconds } = this.level;
    txtCoins.text = `${coins.value}`;
    txtTime.text = `${this.timeN}`;
    barTime.value = this.timeN / seconds;
    btnAddTime.disabled = coins.value < EXTRA_TIME_COST || this.timeN === seconds;
  }

  /** A second is over. */
  CountTime(): void {
    this.timeN--;
    this.showState();
    if (this.timeN === 0) this.OpenFail();
  }

  AddTime(): void {
    if (this.ui.btnAddTime.disabled) return;
    coins.value -= EXTRA_TIME_COST;
    this.timeN = Math.min(this.timeN + EXTRA_TIME, this.level.seconds);
    this.showState();
  }

  private get isDone(): boolean {
    return this.pieces[this.lvN - 1].every(piece => piece.isPlaced);
  }

  /** After each move: a piece stays where it was let go. */
  private onDropped(piece: Piece): void {
    if (piece.isPlaced) playSound('score');
    this.CheckPoint();
  }

  CheckPoint(): void {
    const { boxWin, boxFail } = this.ui;
    if (this.isDone && !boxWin.visible && !boxFail.visible) this.OpenWin();
  }

  OpenWin(): void {
    if (this.lvN === unlocked.value && this.lvN < levels.length) unlocked.value++;
    coins.value += REWARD;
    this.ui.btnNext.label = this.lvN < LEADS_ON_FROM ? '下一关' : '前往王城';
    this.showState();
    this.end(this.ui.boxWin);
  }

  OpenFail(): void {
    this.end(this.ui.boxFail);
  }

  /** What tells the result lies over the pieces. */
  private end(result: Box): void {
    timer.clear(this, this.CountTime);
    result.visible = true;
    playSound(result === this.ui.boxWin ? 'win' : 'lose');
    for (const piece of this.pieces[this.lvN - 1]) piece.stopDrag();
  }

  NextEvent(): void {
    if (this.lvN >= LEADS_ON_FROM) {
      this.onSkip();
      return;
    }
    chosen.value = this.lvN + 1;
    this.AgainEvent();
  }

  /** Back to the levels. */
  TurnIdx(): void {
    this.close();
  }

  /** On into the city. */
  onSkip(): void {
    leaveGame(this);
  }
}
