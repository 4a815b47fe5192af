import { LangManager, Utils } from '../../../core';
import { type Button, Event, type Label, type Picture, type ScrollPanel, type Sprite, timer, type View } from '../../../engine';
import { askOnce, type ItemData, Msg, type ServerFields } from '../../../net';
import { PanelDefine } from '../../../ui';
import { prepareReveal, RewardSuccessPanel } from '../../summon/reveal/RewardSuccessPanel';
import { showLines } from '../../summon/wheel/lines';
import { EventPage } from '../EventPage';
import './LotteryGrid';
import type { LotteryGrid } from './LotteryGrid';

export type Told = ServerFields['GC_ABS_ACT_DRAWTREASURE_QUERY'];
export type DrawRecord = Told['myRecord'][number];

interface BoardView {
  btnOnce: Button;
  btnTen: Button;
  btnRecord: Button;
  panelRecords: ScrollPanel;
  txtTime: Label;
  count1: Label;
  count3: Label;
  icon1: Picture;
  icon3: Picture;
}

const SECOND = 1000;
export const CELLS = 16;

/** A board of prizes, round which a light runs when the player draws. */
export abstract class TreasureBoard extends EventPage<Told> {
  abstract override uiClass: new () => View & BoardView;

  /** The cell that shines. */
  protected curIndex = 0;
  /** The steps that the light still has to run. */
  protected needRun = 0;
  protected timeStamp = 0;
  private rewardList: readonly ItemData[] = [];
  private isMyRecord = false;

  /** Between two steps of the light, in ms. */
  protected abstract readonly pace: number;
  /** Colour of the records. */
  protected abstract readonly ink: string;
  /** What they say before the player has drawn. */
  protected abstract readonly noRecord: string;

  /** Sets the light off towards what was won: the number of a cell, from 1 on. */
  protected abstract start(won: readonly number[]): void;
  /** Moves the light by one cell. */
  protected abstract step(): void;
  /** The light has arrived. `show` opens the prizes. */
  protected abstract land(rewards: readonly ItemData[], show: () => void): void;
  /** Shows what the player has to draw with. */
  abstract updateCnt(): void;

  override onInit(): void {
    prepareReveal();
  }

  override onFirst(): void {
    const { btnOnce, btnTen, btnRecord } = this.ui;
    btnOnce.on(Event.CLICK, this, this.toGet, [0]);
    btnTen.on(Event.CLICK, this, this.toGet, [2]);
    btnRecord.on(Event.CLICK, this, this.onRecord);
  }

  override onShow(): void {
    this.timeStamp = Date.now() + this.leftTimeValue * SECOND;
    this.setMyRecord(false);
    super.onShow();
  }

  override showHeld(): void {
    this.updateCnt();
  }

  protected cell(index: number): LotteryGrid {
    return this.ui.find(`item_${index}`) as LotteryGrid;
  }

  /** The buttons that rest while the light runs. */
  protected get buttons(): Sprite[] {
    const { btnOnce, btnTen, btnRecord } = this.ui;
    return [btnOnce, btnTen, btnRecord];
  }

  protected override render({ list, drawList }: Told): void {
    const { count1, count3 } = this.ui;
    list.slice(0, CELLS).forEach((entry, i) => {
      this.cell(i).setData(entry);
    });
    if (drawList[0]) count1.text = drawList[0].cnt;
    if (drawList[2]) count3.text = drawList[2].cnt;
    this.updateRecord();
    this.updateCnt();
  }

  protected showIcon(item: number, ...pictures: Picture[]): void {
    for (const picture of pictures) Utils.setItemIcon(picture, item);
  }

  toGet(option: number): void {
    const cnt = this.told?.drawList[option]?.cnt;
    if (cnt === undefined) return;
    askOnce('GC_ABS_ACT_DRAWTREASURE_DRAW', () => Msg.CG_ABS_ACT_DRAWTREASURE_DRAW(this.actID, cnt));
  }

  GC_ABS_ACT_DRAWTREASURE_DRAW(list: readonly ItemData[], getList: readonly number[]): void {
    if (!this.initFlag) return;
    this.setButtonClick(false);
    this.needRun = 0;
    this.rewardList = list;
    if (getList[0]) this.start(getList);
    timer.loop(this.pace, this, this.runGrid);
  }

  GC_ABS_ACT_DRAWTREASURE_DESC_QUERY(list: readonly DrawRecord[]): void {
    if (this.inStage() && !this.isMyRecord) this.showRecords(list);
  }

  private runGrid(): void {
    this.needRun--;
    this.step();
    if (this.needRun > 0) return;
    timer.clear(this, this.runGrid);
    this.land(this.rewardList, () => {
      RewardSuccessPanel.instance.show(PanelDefine.PANEL_ID_113, this.rewardList, 0, 0, '');
      this.setButtonClick(true);
      if (this.inStage()) this.updateRecord();
    });
  }

  private setButtonClick(on: boolean): void {
    for (const button of this.buttons) button.disabled = !on;
  }

  private onRecord(): void {
    this.setMyRecord(!this.isMyRecord);
    this.updateRecord();
  }

  private setMyRecord(isMine: boolean): void {
    this.isMyRecord = isMine;
    this.ui.btnRecord.label = LangManager.getLang(isMine ? '我的记录' : '全部记录');
  }

  private updateRecord(): void {
    // They tell what was won: not before the light has stopped.
    if (this.needRun > 0) return;
    const mine = this.told?.myRecord ?? [];
    if (!this.isMyRecord) Msg.CG_ABS_ACT_DRAWTREASURE_DESC_QUERY();
    else this.showRecords(mine.length > 0 ? mine : [{ record: LangManager.getLang(this.noRecord) }]);
  }

  protected showRecords(list: readonly DrawRecord[]): void {
    const texts = list.map(({ record }) => record);
    showLines(this.ui.panelRecords, texts, this.ink);
  }
}
