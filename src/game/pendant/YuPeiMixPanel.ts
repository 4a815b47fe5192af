/*
 * Lets the player gather up to ten pendants from the bag and smelt them in two steps. mixObj is
 * the record of the choice, and both the ten places and the marks in the list are drawn from it,
 * so a change to it on the open tab has to be followed by `drawChosen`. The first message asks
 * what would come back and opens the preview; the second, sent from there, does it, and its answer
 * clears the choice.
 */
import { ItemDefine, Utils } from '../../core';
import { Event, Handler, view } from '../../engine';
import { askOnce, type ItemData, Msg } from '../../net';
import { BagData, cellList, type DataYuPei, Grid, GridType, Panel, type RapidScrollView, RewardCommonPanel } from '../../ui';
import { askBefore } from './askBefore';
import { YuPeiBackPanel } from './YuPeiBackPanel';
import { YuPeiData } from './YuPeiData';
import { YuPeiNumSelect } from './YuPeiNumSelect';

const MOST = 10;
const places = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
/** Purple. Such a pendant is never taken without a question. */
const PRECIOUS = 4;

const isPlain = ({ rare, lv }: DataYuPei) => rare < PRECIOUS && lv === 0;

/** The workshop's tab where up to ten pendants are broken down at once. */
export class YuPeiMixPanel extends Panel {
  static readonly instance = new YuPeiMixPanel();
  uiClass = view('smithy/peishi/YuPeiMixPanel');

  /** How many of each stack, by its place in the bag. */
  private readonly mixObj = new Map<number, number>();
  /** What the server was asked about last. */
  private idxs: number[] = [];
  private list!: RapidScrollView<DataYuPei>;

  override onFirst(): void {
    const { ui } = this;
    this.list = cellList(
      ui.list,
      { type: Grid.GRID_TYPE2 + Grid.GRID_TYPE9, paddingLeft: 6, spacingX: 24, spacingY: 16 },
      {
        GridBg: cell => cell.setClickCallFun((pendant: DataYuPei) => this.onPendant(pendant)),
        GridInfo: (cell, { index }) => cell.setChoose(this.mixObj.has(index)),
      },
    );
    for (const place of places) {
      const slot = ui[`qiansanGrid${place}`];
      slot.setType(GridType.ITEM2 + Grid.GRID_TYPE9);
      slot.setClick(new Handler(this, this.takeOut, [place - 1]));
    }
    ui.btnSubTab.on(Event.CHANGE, this, this.showList);
    ui.btnCancle.on(Event.CLICK, this, this.clear);
    ui.btnOneKey.on(Event.CLICK, this, this.putPlain);
    ui.btnRetire.on(Event.CLICK, this, this.query);
    Utils.setItemIcon(ui.retireIcon, ItemDefine.ITEM_PEIYU);
  }

  override onShow(): void {
    this.showList();
    this.drawChosen();
  }

  override showHeld(): void {
    this.ui.txtRetire.text = Utils.numberFix(BagData.getCountByID(ItemDefine.ITEM_PEIYU));
  }

  override onHide(): void {
    this.mixObj.clear();
    this.ui.btnSubTab.choose(0);
    YuPeiBackPanel.instance.callOff();
  }

  /** The least precious first. */
  private showList(): void {
    const { btnSubTab } = this.ui;
    const shown = YuPeiData.getDatas().filter(({ rare }) => btnSubTab.takes(rare));
    // `getDatas` puts the highest grade first. `filter` has made a new array, so it can be turned
    // round in place.
    this.list.updateView(shown.reverse(), 'top');
  }

  /** One place for each piece, in the order of the bag. */
  private get chosen(): number[] {
    // Stack 7 with two pieces and stack 3 with one give [3, 7, 7], so the second and third places
    // both stand for stack 7.
    const stacks = [...this.mixObj].sort(([a], [b]) => a - b);
    return stacks.flatMap(([index, count]) => Array.from({ length: count }, () => index));
  }

  private drawChosen(): void {
    const { chosen, ui } = this;
    for (const place of places) {
      const slot = ui[`qiansanGrid${place}`];
      // Past the end of `chosen` the index is undefined, no pendant is found, and the slot is
      // drawn empty.
      const pendant = YuPeiData.datas.get(chosen[place - 1]);
      slot.setSlot(pendant?.source, { hint: '' });
      slot.setBottomText(pendant ? '1' : '');
    }
    ui.btnCancle.disabled = chosen.length === 0;
    ui.btnRetire.disabled = chosen.length === 0;
    this.list.updateItem();
  }

  private onPendant(pendant: DataYuPei): void {
    // `delete` tells whether the stack was chosen: a second tap takes the whole stack out, even
    // when the ten places are full.
    if (this.mixObj.delete(pendant.index)) this.drawChosen();
    else if (this.chosen.length >= MOST) return;
    else if (isPlain(pendant)) this.put(pendant);
    else askBefore(() => this.put(pendant), '紫色及以上品质/已强化');
  }

  private put(pendant: DataYuPei): void {
    // The second argument is the room left: 2 when eight are chosen.
    if (pendant.cnt > 1) YuPeiNumSelect.instance.show(pendant, MOST - this.chosen.length, (...choice) => this.set(...choice));
    else this.set(pendant, 1);
  }

  private set({ index }: DataYuPei, count: number): void {
    this.mixObj.set(index, count);
    this.drawChosen();
  }

  private takeOut(place: number): void {
    const index = this.chosen[place];
    if (index === undefined) return;
    // A tap on a place takes out one piece, not the stack. With none left the entry must go, or
    // `has` would still mark the stack as chosen.
    const left = this.mixObj.get(index)! - 1;
    if (left > 0) this.mixObj.set(index, left);
    else this.mixObj.delete(index);
    this.drawChosen();
  }

  private clear(): void {
    this.mixObj.clear();
    this.drawChosen();
  }

  private putPlain(): void {
    let room = MOST - this.chosen.length;
    // Goes through the list as filtered and ordered on the screen, so the least precious go in
    // first and hidden grades are left alone.
    for (const pendant of this.list.getListData()) {
      if (room === 0) break;
      if (this.mixObj.has(pendant.index) || !isPlain(pendant)) continue;
      // With eight places taken and a stack of five, two go in and the room is used up; the other
      // three are not chosen.
      const count = Math.min(pendant.cnt, room);
      this.mixObj.set(pendant.index, count);
      room -= count;
    }
    this.drawChosen();
  }

  private query(): void {
    // Kept apart from the choice, so that the deed names just what the question and its preview
    // were about.
    this.idxs = this.chosen;
    if (this.idxs.length > 0) YuPeiBackPanel.instance.request(() => Msg.CG_YUPEI_FENJIE(1, this.idxs));
  }

  /** The answer to the question, and then to the deed. */
  GC_YUPEI_FENJIE(isQuery: number, resultList: readonly ItemData[]): void {
    if (isQuery) {
      // A second time it would take as many again from the same stacks.
      const breakDown = () => askOnce('GC_YUPEI_FENJIE', () => Msg.CG_YUPEI_FENJIE(0, this.idxs));
      YuPeiBackPanel.instance.show(resultList, breakDown);
      return;
    }
    YuPeiBackPanel.instance.close();
    RewardCommonPanel.instance.show(resultList);
    // The rewards are shown even after the player has left the tab; `onHide` has emptied the
    // choice then.
    if (!this.inStage()) return;
    this.mixObj.clear();
    this.onShow();
  }
}
