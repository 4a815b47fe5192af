/*
 * Shows the six prizes of a treasury and plays the draw. The server has already decided and paid
 * out when its answer arrives; the panel then works through a queue of slot numbers, one per tick
 * of `step`, and reveals the result when the queue is empty. `playing` marks that time: it holds
 * back redraws and further draws.
 */
import { LangManager, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { askOnce, type Handlers, type ItemData, Msg } from '../../../net';
import { Grid, Panel, RewardCommonPanel } from '../../../ui';

type Slots = Parameters<Handlers['WorldWarHandler']['GC_WORLDWAR_BUILD_BAOKU']>[2];

const SLOTS = [1, 2, 3, 4, 5, 6] as const;

/** The treasury of a town: each draw wins one of the prizes that are left. */
export class WarBaoKuPanel extends Panel {
  static readonly instance = new WarBaoKuPanel();
  uiClass = view('worldwar/WarBaoKuPanel');

  private id = 0;
  private leftCnt = 0;
  private items: Slots = [];
  private getItems: ItemData[] = [];
  /** The slots over which the frame still runs. */
  private moveIndexs: number[] = [];
  private readonly delay = 200;
  private playing = false;

  GC_WORLDWAR_BUILD_BAOKU(id: number, leftCnt: number, items: Slots): void {
    this.id = id;
    this.leftCnt = leftCnt;
    this.items = items;
    // While the frame runs, what it ends with shows all that is new.
    if (!this.playing) this.showAnswer();
  }

  GC_WORLDWAR_BAOKU_GET(_id: number, index: number, items: ItemData[], leftCnt: number): void {
    this.getItems = items;
    this.leftCnt = leftCnt;
    if (!this.inStage()) return;
    const won = this.items[index - 1];
    // Slots whose prize has not been won yet, in the order of the list.
    const open = (slots: Slots) => slots.filter(({ isGet }) => isGet !== 1).map(slot => slot.index);
    this.playing = true;
    // One full round over the open slots, then a second that stops at the winner. If 2 is gone and
    // 4 is won, the queue is 1, 3, 4, 5, 6, 1, 3, 4: eight steps of 200 ms. It must be built
    // before the winner is marked below, or the winner would be missing from it.
    this.moveIndexs = [...open(this.items), ...open(this.items.slice(0, index))];
    // Marks the stored record, but the slot turns grey only when `showSlots` runs at the end, so
    // the result is not given away early.
    if (won) won.isGet = 1;
    this.step();
  }

  override onFirst(): void {
    this.setDialog();
    const times = Utils.font(LangManager.getLang('3次'), '#42b272', 24);
    this.ui.txtDesc.innerHTML = LangManager.getLangArg('每位玩家有{1}保底抽奖机会', [times]);
    for (const slot of SLOTS) this.ui[`cell${slot}`].setType(Grid.GRID_TYPE1 + Grid.GRID_TYPE3);
    this.ui.btnDraw.on(Event.CLICK, this, this.draw);
  }

  override onShow(): void {
    this.ui.imgFrame.visible = false;
    this.showSlots();
  }

  override onHide(): void {
    // Without this the waiting step would go on after closing and open the reward panel over
    // something else.
    timer.clear(this, this.step);
    this.ui.imgFrame.visible = false;
    this.playing = false;
  }

  private showSlots(): void {
    const { ui, items } = this;
    // Hidden first, so that a slot without a prize in the list does not keep an old one.
    for (const slot of SLOTS) ui[`slot${slot}`].visible = false;
    for (const { index, item, isGet } of items) {
      const slot = SLOTS.find(slot => slot === index);
      if (!slot) continue;
      const isWon = isGet === 1;
      ui[`slot${slot}`].visible = true;
      ui[`cell${slot}`].setItemData(item);
      ui[`cell${slot}`].setGray(isWon);
      ui[`imgBase${slot}`].gray = isWon;
      ui[`imgWon${slot}`].visible = isWon;
    }
    ui.txtLeft.text = this.leftCnt;
  }

  private draw(): void {
    // A new answer would replace the queue in the middle of a run, so no draw is sent while one is
    // playing.
    if (!this.playing) askOnce('GC_WORLDWAR_BAOKU_GET', () => Msg.CG_WORLDWAR_BAOKU_GET(this.id));
  }

  private step(): void {
    const { ui } = this;
    const slot = SLOTS.find(slot => slot === this.moveIndexs[0]);
    this.moveIndexs.shift();
    ui.imgFrame.visible = slot !== undefined;
    if (slot) {
      const place = ui[`slot${slot}`];
      ui.imgFrame.x = place.x;
      ui.imgFrame.y = place.y;
      timer.once(this.delay, this, this.step);
      return;
    }
    // The queue is empty: the run is over, the slots are drawn anew with what has arrived
    // meanwhile, and the prize is shown.
    this.playing = false;
    this.showSlots();
    RewardCommonPanel.instance.show(this.getItems);
  }
}

WarBaoKuPanel.instance.answersTo('CG_WORLDWAR_BUILD_QUERY');
