/*
 * Lets the player pick an output for the first or the second choice at a mine. `show` copies the
 * mine from `shown` and opens the dialog, `onShow` works out which output is selected and which is
 * barred, and a tap redraws the list and the chosen one. Confirming sends the choice for the
 * copied mine and closes. Selections are places in `data`, with -1 for none.
 */
import { LangManager, Utils } from '../../core';
import { Event, type Row, view } from '../../engine';
import { type LongxueRewardNet, Msg } from '../../net';
import { GridType, Panel, type RapidScrollView, rapidList } from '../../ui';

type Cell = Row<'dragonlair/DragonLairSelectItemPanel', 'itemOutput'>['ItemCell'];

/** The mine, and what has been chosen there. */
interface Mine {
  index: number;
  id: number;
  selectIndex: number;
  selectIndex1: number;
}

/** Lets the player choose one of the two outputs that a mine leaves to him. */
export class DragonLairSelectItemPanel extends Panel {
  static readonly instance = new DragonLairSelectItemPanel();
  uiClass = view('dragonlair/DragonLairSelectItemPanel');

  /** The screen that shows the mine enters itself here. */
  shown: Mine | null = null;
  private data: readonly LongxueRewardNet[] = [];
  /** 1 for the first, 2 for the second. */
  private curIndex = 1;
  /** As it was when the dialog opened: the screen may go on to another one. */
  private mine!: Mine;
  /** Indexes of the chosen output, and of the one that is taken by the other choice. */
  private selectIndex = -1;
  private noIndex = -1;
  private outputs!: RapidScrollView<LongxueRewardNet>;

  show(data: readonly LongxueRewardNet[], index: number): void {
    // Without a screen that has entered its mine, there is nothing to choose for and the dialog
    // stays closed.
    if (!this.shown) return;
    const { index: district, id, selectIndex, selectIndex1 } = this.shown;
    this.data = data;
    this.curIndex = index;
    this.mine = { index: district, id, selectIndex, selectIndex1 };
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnCancel.on(Event.CLICK, this, () => this.close());
    ui.btnConfirm.on(Event.CLICK, this, this.confirm);
    ui.cellChosen.setType(GridType.ITEM1);
    this.outputs = rapidList(
      ui.panelOutputs,
      { spacingX: 12, spacingY: 12 },
      {
        ItemCell: (cell, output: LongxueRewardNet, place) => this.drawOutput(cell, output, place),
      },
    );
  }

  override onShow(): void {
    const { selectIndex, selectIndex1 } = this.mine;
    const isFirst = this.curIndex === 1;
    // The two choices swap roles. With 2 chosen first and 0 second, opening for the second choice
    // selects 0 and bars 2.
    this.selectIndex = isFirst ? selectIndex : selectIndex1;
    this.noIndex = isFirst ? selectIndex1 : selectIndex;
    this.outputs.updateView([...this.data], 'top');
    this.showChosen();
  }

  private drawOutput({ cell, imgChosen, txtLocked }: Cell, { item }: LongxueRewardNet, place: number): void {
    const isLocked = item.cnt <= 0;
    cell.setType(GridType.ITEM2);
    cell.setItemData(item);
    cell.gray = isLocked || place === this.noIndex;
    // A cell can be drawn again for another place, so the old listener has to go before the new
    // one is added; otherwise one tap would choose twice.
    cell.offAll(Event.CLICK);
    cell.on(Event.CLICK, this, this.choose, [place]);
    imgChosen.visible = place === this.selectIndex;
    txtLocked.visible = isLocked;
    if (isLocked) cell.setCount(0);
  }

  /**
   * Open means not taken by the other choice and with a count above 0. A place outside the list,
   * such as -1, counts as 0 and is closed.
   */
  private isOpen(place: number): boolean {
    return place !== this.noIndex && (this.data[place]?.item.cnt ?? 0) > 0;
  }

  private choose(place: number): void {
    if (!this.isOpen(place)) return;
    this.selectIndex = place;
    this.outputs.updateView([...this.data]);
    this.showChosen();
  }

  private showChosen(): void {
    const { ui } = this;
    const output = this.data[this.selectIndex];
    // This also protects `confirm`, which reads the chosen entry without a test and would fail on
    // -1.
    ui.btnConfirm.disabled = !this.isOpen(this.selectIndex);
    ui.cellChosen.setItemData(output?.item ?? null);
    if (!output) {
      ui.txtOutput.text = LangManager.getLang('请选择产出');
      ui.txtDesc.text = '';
      return;
    }
    const { item, sec } = output;
    ui.txtOutput.text = `${LangManager.getLang(item.name)}  ${Utils.formatNumber(item.cnt)}/${sec}s`;
    ui.txtDesc.text = LangManager.getLang(item.desc2 || item.desc1);
  }

  private confirm(): void {
    const { index, id } = this.mine;
    // The server gets the output's own `index`, which need not be its place in the list.
    const choice = this.data[this.selectIndex].index;
    if (this.curIndex === 1) Msg.CG_LONGXUE_SELECT_REWARD(choice, id, index);
    else Msg.CG_LONGXUE_SELECT_REWARD_TWO(choice, id, index);
    this.close();
  }
}
