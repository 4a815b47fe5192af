/*
 * Explains five resources in one dialog, a tab for each. `show` stores the wanted resource,
 * `onShow` selects its tab, and `choose` puts its picture, title and text on screen. The position
 * in `resources` links the tabs, the texts and the numbered pictures, so a new entry needs a tab
 * and a picture at the same place.
 */
import { ItemDefine, Utils } from '../../core';
import { Handler, type Picture, view } from '../../engine';
import { Panel } from '../../ui';
import { features } from '../features';

const { ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_SHOULINGDAN, ITEM_SHUIJING_UPLEVEL_ID, ITEM_UNION_COIN } = ItemDefine;

/** What each resource is for, and who has it. */
const resources: readonly (readonly [id: number, name: string, text: string])[] = [
  [ITEM_YINGHUN, '英魂', '武将进阶所需，竞技商店与斩将商店有售'],
  [ITEM_JINJIEGUO, '进阶果', '武将突破瓶颈所需，竞技商店与联盟商店有售'],
  [ITEM_SHOULINGDAN, '兽灵丹', '喂养灵兽所需，沙场兑换与斩将商店有售'],
  [ITEM_SHUIJING_UPLEVEL_ID, '水晶精粹', '提升水晶等级所需，联盟商店与通宝商店有售'],
  [ITEM_UNION_COIN, '联盟币', '为联盟出力所得，可在联盟商店兑换宝物'],
];

/** Tells about the resources that the bars of other screens offer more of. */
export class ResourceLBPanel extends Panel {
  static readonly instance = new ResourceLBPanel();
  uiClass = view('resourceLB/ResourceLBPanel');

  /** From 1 on. */
  private type = 1;

  show(type: number): void {
    // Under this condition the dialog does not open and the stored type stays as it was.
    if (Utils.isDLMT()) return;
    this.type = type;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnMainType } = this.ui;
    // Tabs and entries are matched by position; a tab beyond the end of `resources` would fail
    // here.
    btnMainType.items.forEach((tab, i) => void Utils.setItemIcon(tab.childNamed('imgIcon') as Picture, resources[i][0]));
    btnMainType.selectHandler = new Handler(this, this.choose);
  }

  override onShow(): void {
    this.ui.btnMainType.selectedIndex = this.type - 1;
    // Called directly, so that the content is drawn even if the tab was already selected and its
    // handler stays silent.
    this.choose(this.type - 1);
  }

  private choose(index: number): void {
    this.type = index + 1;
    // The pictures count from 1 and the tabs from 0: the tab at index 2 loads `image3_4.png`.
    Utils.loadImage(this.ui.imgItem, `res/image/com/resourceLB/image${this.type}_4.png`);
    // Skips the id and assigns the name and the text straight to the two labels.
    [, this.ui.txtTitle.text, this.ui.txtDesc.text] = resources[index];
  }
}

declare global {
  interface Features {
    ResourceLBPanel: ResourceLBPanel;
  }
}

features.ResourceLBPanel = ResourceLBPanel.instance;
