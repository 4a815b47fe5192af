/*
 * Lets the player pick one bag rune of the kind SPARE and hands it to a callback. The arguments of
 * show are stored before the panel opens, because onShow builds the list from them. Taps move the
 * choice, and only the confirm button reports it, so closing the panel otherwise leaves the
 * caller's choice as it was.
 */
import { GameEvent, GameEventManager, LangManager } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { CenterBroadcast, cellList, type DataFuwen, FuwenData, GridType, Panel, type RapidScrollView } from '../../../ui';
import { SPARE } from './marks';

/** Chooses the spare rune that a refining takes. */
export class FuwenSelectPanel2 extends Panel {
  static readonly instance = new FuwenSelectPanel2();
  uiClass = view('smithy/FuwenSelectPanel');

  /**
   * Compared by identity with the list entries, so a copy of a rune would not be marked as chosen.
   */
  private curGrid: DataFuwen | null = null;
  /** The rune that is refined does not serve, where it lies in the bag. */
  private refined = 0;
  private done!: (rune: DataFuwen) => void;
  private list!: RapidScrollView<DataFuwen>;

  show(curGrid: DataFuwen | null, refined: number, done: (rune: DataFuwen) => void): void {
    this.curGrid = curGrid;
    this.refined = refined;
    this.done = done;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { boxFilters, list, btnConfirm } = this.ui;
    boxFilters.visible = false;
    this.list = cellList(
      list,
      { type: GridType.ITEM2, spacingX: 6, spacingY: 21 },
      {
        GridBg: cell => cell.setClickCallFun((rune: DataFuwen) => this.pick(rune)),
        GridInfo: (cell, rune: DataFuwen) => cell.setChoose(rune === this.curGrid),
      },
    );
    btnConfirm.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    // The filter makes a new array, so the sort below does not reorder the one that FuwenData
    // returned.
    const spare = FuwenData.getDatasByID(SPARE).filter(({ index }) => index !== this.refined);
    this.list.updateView(
      spare.sort((a, b) => a.rare - b.rare || a.index - b.index),
      'top',
    );
  }

  /** A second tap shows it in full. */
  private pick(rune: DataFuwen): void {
    // This must come before the assignment below, or a first tap would already count as a second.
    if (rune === this.curGrid) timer.once(1, this, () => GameEventManager.event(GameEvent.OPEN_TIP, rune));
    this.curGrid = rune;
    this.list.updateItem();
  }

  private confirm(): void {
    if (!this.curGrid) {
      CenterBroadcast.show(LangManager.getLang('请在列表中选择符文'));
      return;
    }
    this.done(this.curGrid);
    this.close();
  }
}
