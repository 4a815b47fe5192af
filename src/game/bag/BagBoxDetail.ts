/*
 * Previews what a box offers and lets the player use it from there. show stores contents and box
 * before the panel opens; onShow then fills the head, offers the camps that occur and draws the
 * list. Each change of the filter draws again from the stored contents, which stay untouched.
 */
import { ItemDefine, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { cellList, type GridData, GridType, Panel, PanelManager, type RapidScrollView } from '../../ui';
import { features } from '../features';
import { allows } from '../tip/actions';
import { BagExchangePanel } from './BagExchangePanel';

/**
 * The order in which camps are offered, not a ranking by number: contents of camps 1 and 3 give
 * the filter [3, 1] and start with 3.
 */
const camps = [3, 2, 1, 4, 5, 6, 7];

/** The heroes that a box lets the player choose from, by camp. */
export class BagBoxDetail extends Panel {
  static readonly instance = new BagBoxDetail();
  uiClass = view('bag/BagBoxDetail');

  private contents: readonly ItemData[] = [];
  private box!: GridData;
  private list!: RapidScrollView<ItemData>;

  show(contents: readonly ItemData[], box: GridData): void {
    this.contents = contents;
    this.box = box;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { grid, btnTab, btnUse, panelContents } = this.ui;
    grid.setType(GridType.ITEM2);
    btnTab.on(Event.CHANGE, this, this.draw);
    btnUse.on(Event.CLICK, this, this.use);
    this.list = cellList(
      panelContents,
      { type: GridType.ITEM2, spacingX: 14, spacingY: 44, paddingLeft: 4, paddingBottom: 40 },
      {
        GridLabel: (cell, { abbreviation, name }: ItemData) => cell.setName(LangManager.getLang(abbreviation || name)),
      },
    );
  }

  override onShow(): void {
    const { grid, txtName, txtDesc, btnTab, btnUse } = this.ui;
    grid.setData(this.box);
    txtName.text = this.box.name;
    txtDesc.innerHTML = LangManager.getLang(this.box.desc1);
    const present = camps.filter(camp => this.contents.some(({ suipian }) => suipian[0]?.job === camp));
    // 0 means no filter, so contents without a listed camp are shown whole.
    btnTab.chosen = present[0] ?? 0;
    btnTab.offer(present);
    // Using is possible only while the bag itself is on stage.
    btnUse.visible = features.BagPanel?.inStage() ?? false;
    this.draw();
  }

  private draw(): void {
    const { chosen } = this.ui.btnTab;
    this.list.updateView(chosen ? this.contents.filter(({ suipian }) => suipian[0]?.job === chosen) : [...this.contents], 'top');
  }

  private use(): void {
    const { id, panelID } = this.box;
    // Has to come before the box is used, because the exchange panels take the box's number from
    // this record.
    BagExchangePanel.instance.record(this.box);
    if (panelID !== 0) PanelManager.open(panelID);
    else if (allows(this.box, ItemDefine.ITEM_OP_USE)) Msg.CG_ITEM_USE(id, 1);
    this.close();
  }
}
