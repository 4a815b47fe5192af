/*
 * Runs the relic's automatic exploration as a small state machine on the timer. It greets the
 * layer, asks the server to turn a cell, and on the answer writes the findings into the dialog
 * line by line before it asks for the next cell. After a request no step is scheduled; the answer
 * drives the loop on. `dialog` must be set before a run starts, since the steps write to it.
 */
import { LangManager } from '../../../core';
import { timer } from '../../../engine';
import { ItemData, Msg, type TerrRelicGrid } from '../../../net';
import { features } from '../../features';
import { CellState, kindOf } from './cells';
import { RelicData } from './RelicData';

export const MjAutoState = { ENTER: 1, CLICK_GRID: 2, GRID_TIPS: 3 } as const;
type State = (typeof MjAutoState)[keyof typeof MjAutoState];

/**
 * Milliseconds between two steps, so that the log can be read as it grows.
 */
const PACE = 400;
const LAST_LAYER = 3;
const OVER = 1;
const SOLD_OUT = 2;
/** So many things are named in a line. */
const NAMED = 3;

/** The dialog that shows what the explorer has found. */
interface Dialog {
  addOneEvent(text: string): void;
  setRewards(rewards: readonly ItemData[]): void;
  setAutoCompliteState(isOver: boolean): void;
}

/** Explores the relic by himself. */
export class FamilyMjAutoManage {
  static readonly instance = new FamilyMjAutoManage();

  dialog!: Dialog;
  /** 1 lets the server buy stamina, and goods of the shops that lie on the way. */
  isAutoTili = 0;
  isAutoShop = 0;
  /** 0 before the first run. */
  curAutoState: State | 0 = 0;
  /**
   * Goes false when the server reports the shop status, and stays so until the next start.
   */
  canShopBuy = false;
  isComplete = false;
  /** What the last answer has told, until it is in the log. */
  msgs: string[] = [];
  items: readonly ItemData[] = [];
  /** All that this run has brought. */
  rewardItems: ItemData[] = [];

  /**
   * Keeps an answer that arrives after a stop from setting the loop going again.
   */
  private isRunning = false;

  start(): void {
    this.isComplete = false;
    this.canShopBuy = true;
    this.isRunning = true;
    this.rewardItems = [];
    this.enter(MjAutoState.ENTER, 0);
  }

  /**
   * Clears the waiting step first, or it would still run and write to the log.
   */
  stop(): void {
    timer.clear(this, this.step);
    this.isComplete = false;
    this.canShopBuy = false;
    this.isRunning = false;
    this.dialog.setAutoCompliteState(true);
  }

  complete(): void {
    this.msgs = [];
    this.rewardItems = [];
  }

  GC_UNION_TERR_RELIC_TURN_AUTO(_gridId: number, items: readonly ItemData[], desc: string, status: number): void {
    this.msgs = desc.split('|');
    this.items = items;
    this.isComplete = status === OVER;
    if (status === SOLD_OUT) this.canShopBuy = false;
    // Finds are summed by id: 3 of an item and later 2 more make one entry of 5.
    for (const item of items) {
      const known = this.rewardItems.find(({ id }) => id === item.id);
      if (known) known.cnt += item.cnt;
      // A copy: the log still tells how many were found just now.
      else this.rewardItems.push(Object.assign(new ItemData(), item));
    }
    if (this.isRunning) this.enter(MjAutoState.GRID_TIPS, 0);
  }

  private enter(state: State, delay = PACE): void {
    timer.once(delay, this, this.step, [state]);
  }

  /**
   * The state passed with the timer picks the action; anything but the two named states counts as
   * entering.
   */
  private step(state: State): void {
    this.curAutoState = state;
    if (state === MjAutoState.CLICK_GRID) this.turnNext();
    else if (state === MjAutoState.GRID_TIPS) this.tell();
    else {
      this.dialog.addOneEvent(LangManager.getLangArg('进入遗迹{1}层', [RelicData.curLayer]));
      this.enter(MjAutoState.CLICK_GRID);
    }
  }

  private turnNext(): void {
    const { curLayer, ruinsLevelMsg: cells } = RelicData;
    // The journey ends here only on the last layer, once every cell counts as finished.
    if (curLayer === LAST_LAYER && cells.every(cell => this.isFinished(cell))) {
      this.dialog.addOneEvent(LangManager.getLang('此次旅程完美结束，看看获得了那些奖励吧！'));
      this.stop();
      return;
    }
    // Cells still to be turned come first. Stairs are taken only when none is left, so a layer is
    // not abandoned early.
    const next = cells.find(cell => this.isTurned(cell)) ?? cells.find(({ status }) => status === CellState.STAIRS);
    if (next) Msg.CG_UNION_TERR_RELIC_TURN_AUTO(next.id, this.isAutoTili, this.isAutoShop);
  }

  private get shopsAround(): boolean {
    return this.isAutoShop === 1 && this.canShopBuy;
  }

  /**
   * A shop is a candidate only while buying is on and possible. A lit cell must also be unlocked,
   * while other kinds go by their own flag.
   */
  private isTurned({ status, isLock }: TerrRelicGrid): boolean {
    if (status === CellState.SHOP) return this.shopsAround;
    return kindOf(status).isTurned === true && (status !== CellState.LIT || isLock === 0);
  }

  /**
   * A shop that will not be visited counts as finished, otherwise it would hold up the end of the
   * journey.
   */
  private isFinished({ status }: TerrRelicGrid): boolean {
    return status === CellState.SHOP ? !this.shopsAround : kindOf(status).isFinished === true;
  }

  /** A line at a time. */
  private tell(): void {
    const { msgs, items } = this;
    const line = msgs.shift();
    if (line !== undefined) this.dialog.addOneEvent(line);
    else if (items.length > 0) {
      // Five finds are written as the first three followed by dots.
      const found = items.slice(0, NAMED).map(({ name, cnt }) => `${name}x${cnt}  `);
      const more = items.length > NAMED ? '...' : '';
      this.dialog.addOneEvent(LangManager.getLang('获得') + found.join('') + more);
      // Emptied so that the next step falls through to the last branch instead of naming the same
      // finds again.
      this.items = [];
      this.dialog.setRewards(this.rewardItems);
    } else {
      if (this.isComplete) this.stop();
      else this.enter(MjAutoState.CLICK_GRID);
      // Returns early, because the line below would schedule another round of telling.
      return;
    }
    this.enter(MjAutoState.GRID_TIPS);
  }
}

declare global {
  interface Features {
    FamilyMjAutoManage: FamilyMjAutoManage;
  }
}

features.FamilyMjAutoManage = FamilyMjAutoManage.instance;
