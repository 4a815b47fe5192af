import { features, HelpDefine, ItemDefine, Utils } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, type ItemData, Msg, type TianfuNet } from '../../../net';
import { BagData, CommonHelpPanel, GridType, Panel } from '../../../ui';
import './HeroTalentItem';
import type { HeroTalentItem } from './HeroTalentItem';

/** The talents of a hero, row by row. */
export class HeroTalentPanel extends Panel {
  static readonly instance = new HeroTalentPanel();
  uiClass = view('heroSystem/talent/HeroTalentPanel');
  override res = ['talent'];

  /** Whose they are, by his place in the bag. */
  heroIndex = 0;
  private talentList: readonly TianfuNet[] = [];
  /** What talents cost. */
  private item!: ItemData;

  /** Opens when they are told. */
  show(heroIndex: number): void {
    this.request(() => Msg.CG_TIANFU_QUERY(heroIndex));
  }

  GC_TIANFU_QUERY(heroIndex: number, list: readonly TianfuNet[], item: ItemData): void {
    this.heroIndex = heroIndex;
    this.talentList = list;
    this.item = item;
    this.showAnswer(() => this.setData());
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    // A row that is chosen would be drawn anew, and forget where the player looks.
    ui.list.selectEnable = false;
    ui.list.renderHandler = new Handler(this, (row: HeroTalentItem, i: number) =>
      row.setData(this.talentList[i], this.heroIndex),
    );
    ui.btnReset.on(Event.CLICK, this, () => Msg.CG_TIANFU_RESET_QUERY(this.heroIndex));
    ui.equipCost.on(Event.CLICK, this, () => ItemDefine.CG_ITEM_PATH(this.item.id));
    ui.btnTips.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_227));
    ui.btnReset1.on(Event.CLICK, this, this.reset);
    for (const way of [ui.btnClose, ui.resetBg]) way.on(Event.CLICK, this, this.hideReset);
    ui.cellReset.setType(GridType.ITEM1);
    Utils.setItemIcon(ui.imgReset, ItemDefine.ITEM_ZUANSHI);
  }

  override onShow(): void {
    this.hideReset();
    this.setData();
    this.ui.list.scrollTo(0);
  }

  private setData(): void {
    this.showHeld();
    this.ui.list.array = [...this.talentList];
  }

  override showHeld(): void {
    if (!this.inStage()) return;
    Utils.setItemIcon(this.ui.imgCost, this.item.icon);
    this.ui.txtCost.text = BagData.getCountByID(this.item.id);
  }

  private reset(): void {
    askOnce('GC_TIANFU_RESET_DO', () => this.request(() => Msg.CG_TIANFU_RESET_DO(this.heroIndex)));
  }

  GC_TIANFU_RESET_QUERY(heroIndex: number, [item]: readonly ItemData[], price: number): void {
    if (!this.inStage() || heroIndex !== this.heroIndex) return;
    const { boxReset, txtReset, cellReset } = this.ui;
    boxReset.visible = true;
    txtReset.text = price;
    cellReset.setItemData(item);
  }

  GC_TIANFU_RESET_DO(_heroIndex: number): void {
    this.hideReset();
  }

  private hideReset(): void {
    if (this.initFlag) this.ui.boxReset.visible = false;
  }
}

declare global {
  interface Features {
    HeroTalentPanel: HeroTalentPanel;
  }
}

features.HeroTalentPanel = HeroTalentPanel.instance;
