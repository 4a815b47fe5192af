/*
 * Shows the player's items in eight fixed places and lets him use one. The list is filled from
 * ItemList when the panel shows its state or itemChange is called; choosing a place sets the
 * selected item, and the details and the button follow from it. Using works on that selected item,
 * so it is renewed with each filling, and hiding the panel drops it.
 */
import { Utils } from '../../core';
import { Event, Handler, view } from '../../engine';
import { folder, picturesAt, ThreeEliminatePage } from './ThreeEliminatePage';
import { type HeldItem, ThreeEliminatePlayerMgr } from './ThreeEliminatePlayerMgr';

/**
 * The only ID for which the button to use appears.
 */
const POTION = 1;
const STAMINA = 100;
const PLACES = 8;

export class ThreeEliminateBagPanel extends ThreeEliminatePage {
  static readonly instance = new ThreeEliminateBagPanel();
  uiClass = view(`${folder}/ThreeEliminateBagPanel`);
  override res = [`${folder}/Public`];
  private selected: HeldItem | undefined;

  override onFirst(): void {
    super.onFirst();
    const { list, btn_use } = this.ui;
    Utils.initList(list);
    list.renderHandler = Handler.create(
      this,
      (cell: (typeof list.cells)[number], i: number) => {
        const item: HeldItem | undefined = list.array[i];
        cell.icon.skin = item?.num ? `${picturesAt}/Public/${item.image}` : '';
        cell.imgChosen.visible = i === list.selectedIndex;
      },
      null,
      false,
    );
    list.selectHandler = Handler.create(this, this.onSelect, null, false);
    btn_use.on(Event.CLICK, this, this.onUse);
  }

  protected override showState(): void {
    this.itemChange();
  }

  override onHide(): void {
    super.onHide();
    this.selected = undefined;
  }

  itemChange(): void {
    if (!this.inStage()) return;
    const { list, txtEmpty } = this.ui;
    const items = ThreeEliminatePlayerMgr.Instance.ItemList;
    // Empty places are seen, too.
    list.array = Array.from({ length: PLACES }, (_, i) => items[i]);
    // An item with the amount 0 counts as none, here as in the cells.
    txtEmpty.visible = items.every(({ num }) => num === 0);
    list.selectedIndex = 0;
    // Called directly as well, so the details are renewed even when place 0 was chosen before.
    this.onSelect(0);
  }

  private onSelect(index: number): void {
    const { list, itemName, itemDesc, btn_use } = this.ui;
    const item: HeldItem | undefined = list.array[index];
    this.selected = item;
    const isHeld = item !== undefined && item.num > 0;
    itemName.visible = itemDesc.visible = isHeld;
    btn_use.visible = isHeld && item.ID === POTION;
    if (!isHeld) return;
    itemName.text = item.name;
    itemDesc.text = item.desc;
  }

  private onUse(): void {
    const item = this.selected;
    // Covers both an empty place and an amount of 0.
    if (!item?.num) return;
    const player = ThreeEliminatePlayerMgr.Instance;
    player.SP += STAMINA;
    player.addItem(item, -1);
    player.toast('sp_add_success');
  }
}
