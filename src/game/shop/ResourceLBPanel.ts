import { Utils } from '../../core';
import { Handler, view } from '../../engine';
import { Panel } from '../../ui';
import { features } from '../features';

/** What each resource is for, and who has it. */
const texts = [
  '武将进阶所需，竞技商店与斩将商店有售',
  '武将突破瓶颈所需，竞技商店与联盟商店有售',
  '喂养灵兽所需，沙场兑换与斩将商店有售',
  '提升水晶等级所需，联盟商店与通宝商店有售',
  '为联盟出力所得，可在联盟商店兑换宝物',
];

/** Tells about the resources that the bars of other screens offer more of. */
export class ResourceLBPanel extends Panel {
  static readonly instance = new ResourceLBPanel();
  uiClass = view('resourceLB/ResourceLBPanel');

  /** From 1 on. */
  private type = 1;

  show(type: number): void {
    if (Utils.isDLMT()) return;
    this.type = type;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnMainType.selectHandler = new Handler(this, this.choose);
  }

  override onShow(): void {
    this.ui.btnMainType.selectedIndex = this.type - 1;
    this.choose(this.type - 1);
  }

  private choose(index: number): void {
    this.type = index + 1;
    Utils.loadImage(this.ui.imgItem, `res/image/com/resourceLB/image${this.type}_4.png`);
    this.ui.txtDesc.text = texts[index];
  }
}

declare global {
  interface Features {
    ResourceLBPanel: ResourceLBPanel;
  }
}

features.ResourceLBPanel = ResourceLBPanel.instance;
