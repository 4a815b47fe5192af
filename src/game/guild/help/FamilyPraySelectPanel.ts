/*
 * Lets the player pick one item from each of two groups and sends both ids together. Opening
 * empties the lists and asks for the offer, which the answer then fills in. The choice is kept by
 * group, so the ids go out in the order in which the server checks them: precious first, plain
 * second.
 */
import { GameEvent, GameEventManager, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { type Handlers, type ItemData, Msg } from '../../../net';
import { CenterBroadcast, cellList, GridType, Panel, type RapidScrollView } from '../../../ui';

type Groups = Parameters<Handlers['UnionHandler']['GC_UNION_PRAY_ITEMS']>[0];

const look = (item: ItemData) => GameEventManager.event(GameEvent.OPEN_TIP, item);

/** The player chooses what he prays for: something precious, and something of every day. */
export class FamilyPraySelectPanel extends Panel {
  static readonly instance = new FamilyPraySelectPanel();
  uiClass = view('family/FamilyPraySelectPanel');

  /** One in each group. */
  private readonly chosen: (ItemData | null)[] = [null, null];
  private lists: RapidScrollView<ItemData>[] = [];

  show(): void {
    this.open();
  }

  GC_UNION_PRAY_ITEMS(groups: Groups): void {
    // An answer that comes after the panel was closed is dropped, as the next opening asks again.
    if (this.inStage()) this.offer(groups.map(({ list }) => list));
  }

  override onFirst(): void {
    this.setDialog();
    const { panelTop, panelBase, btnSubmit } = this.ui;
    btnSubmit.on(Event.CLICK, this, this.submit);
    this.lists = [panelTop, panelBase].map((panel, group) =>
      cellList<ItemData>(
        panel,
        { type: GridType.ITEM2, spacingX: 8, spacingY: 8 },
        {
          GridBg: cell => {
            cell.setClickCallFun(item => this.choose(group, item));
            cell.setLongClickCallFun(look);
          },
          GridInfo: (cell, item) => cell.setChoose(item === this.chosen[group]),
        },
      ),
    );
  }

  override onShow(): void {
    this.offer([]);
    Msg.CG_UNION_PRAY_ITEMS();
  }

  private offer(groups: readonly (readonly ItemData[])[]): void {
    // Choices are compared as objects, so one from an old offer would match no cell of the new
    // one, yet still be sent.
    this.chosen.fill(null);
    this.lists.forEach((list, group) => list.updateView([...(groups[group] ?? [])], 'top'));
  }

  private choose(group: number, item: ItemData): void {
    // A tap on the item already chosen shows its tip; the choice itself stays.
    if (item === this.chosen[group]) look(item);
    this.chosen[group] = item;
    // The marks are drawn from `chosen`, so the cells must be redrawn after it has changed.
    this.lists[group].updateItem();
  }

  private submit(): void {
    // Empty places drop out here: with one group chosen there is 1 id for 2 places, and nothing is
    // sent.
    const ids = this.chosen.flatMap(item => item?.id ?? []);
    if (ids.length < this.chosen.length) {
      CenterBroadcast.show(LangManager.getLang('选择顶级或基础资源才能祈愿'));
      return;
    }
    Msg.CG_UNION_PRAY_DO(ids);
    this.close();
  }
}
