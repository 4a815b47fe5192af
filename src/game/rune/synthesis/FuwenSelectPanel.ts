/*
 * Lets the player mark up to five runes of one tier and hands on their bag indexes. The choice so
 * far comes in through `show`, lives in `fuwenArr` while the dialog is open, and leaves only
 * through `confirm`, as an event. Closing in another way leaves the caller's choice as it was.
 */
import { GameEvent, GameEventManager, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { CenterBroadcast, cellList, type DataFuwen, FuwenData, GridType, Panel, type RapidScrollView } from '../../../ui';

const MOST = 5;
const BEST = 6;
/** From here on runes are refined, not melted. */
const REFINED = 80_006;

/** Chooses the runes that are melted: all of one tier. */
export class FuwenSelectPanel extends Panel {
  static readonly instance = new FuwenSelectPanel();
  uiClass = view('smithy/FuwenSelectPanel');

  private fuwenArr: DataFuwen[] = [];
  private runes!: RapidScrollView<DataFuwen>;

  show(indexes: readonly number[]): void {
    // An index whose rune is no longer there is dropped from the choice.
    this.fuwenArr = indexes.flatMap(index => FuwenData.getGridDataByIndex(index) ?? []);
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnSubTab.on(Event.CHANGE, this, this.draw, ['top']);
    this.ui.btnConfirm.on(Event.CLICK, this, this.confirm);
    this.runes = cellList(
      this.ui.list,
      { type: GridType.ITEM2, spacingX: 6, spacingY: 21 },
      {
        GridBg: cell => cell.setClickCallFun((rune: DataFuwen) => this.pick(rune)),
        GridInfo: (cell, rune: DataFuwen) => cell.setChoose(this.fuwenArr.includes(rune)),
      },
    );
  }

  override onShow(): void {
    this.draw('top');
  }

  override onHide(): void {
    this.fuwenArr = [];
    this.ui.btnSubTab.choose(0);
  }

  private draw(scroll?: 'top'): void {
    const tier = this.ui.btnSubTab.chosen;
    // Filter 0 means all tiers, but only the runes that can be melted.
    const runes = tier > 0 ? FuwenData.getDatasByRare(tier) : FuwenData.getDatasByType().filter(isPlain);
    this.runes.updateView(
      runes.sort((a, b) => a.rare - b.rare || a.index - b.index),
      scroll,
    );
    this.ui.txtCnt.text = LangManager.getLangArg('已选：{1}', [`${this.fuwenArr.length}/${MOST}`]);
  }

  private pick(rune: DataFuwen): void {
    const { fuwenArr } = this;
    // Taking off comes before the limit is tested, or a full choice of five could not be changed.
    if (fuwenArr.includes(rune)) fuwenArr.splice(fuwenArr.indexOf(rune), 1);
    else if (fuwenArr.length >= MOST) CenterBroadcast.show(LangManager.getLang('选择数量已达上限'));
    else if (fuwenArr.length > 0 && fuwenArr[0].rare !== rune.rare) CenterBroadcast.show(LangManager.getLang('请选择同阶兵符'));
    else fuwenArr.push(rune);
    this.draw();
  }

  private confirm(): void {
    // Sent before closing, because `onHide` empties the choice.
    GameEventManager.event(
      GameEvent.OPEN_FUWENSELECT,
      this.fuwenArr.map(({ index }) => index),
    );
    this.close();
  }
}

const isPlain = ({ rare, id }: DataFuwen) => rare <= BEST && id < REFINED;
