/*
 * Shows the icon, name and effect of a technology just learned, and lets a running tutorial go on
 * once it is closed. show() stores the entry before opening, because onShow reads it.
 */
import { ConfigManager, Utils } from '../../core';
import { Event, timer, view } from '../../engine';
import type { BusinessTech } from '../../net';
import { Panel, UIManager } from '../../ui';
import { features } from '../features';

/**
 * Milliseconds between the closing and the next step of the tutorial.
 */
const PAUSE = 500;

/** Tells that a technology is known, and what it brings. */
export class TechSuccessPanel extends Panel {
  static readonly instance = new TechSuccessPanel();
  uiClass = view('tech/TechSuccessPanel');
  override res = ['cn/tech'];

  private data!: BusinessTech;

  show(data: BusinessTech): void {
    this.data = data;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    for (const node of [this.ui.bg, this.ui.btnClose]) node.on(Event.CLICK, this, () => this.close());
  }

  override onShow(): void {
    const { imgIcon, txtName, txtDesc } = this.ui;
    // Ids start at 1, the table at 0.
    const row = ConfigManager.businessTechList[this.data.id - 1];
    Utils.loadImage(imgIcon, `res/image/com/tech/icon/${row[4]}.png`);
    txtName.text = row[3];
    txtDesc.text = row[5];
    if (features.GuideManager?.data?.isConstrain === 0) UIManager.showMaskClick(false);
  }

  override onHide(): void {
    // Nothing is scheduled when no steps are listed. The step itself is taken after the pause,
    // when this panel is already hidden.
    if (features.GuideManager?.stepList.length) timer.once(PAUSE, this, () => features.GuideManager?.nextStep());
  }
}

declare global {
  interface Features {
    TechSuccessPanel: TechSuccessPanel;
  }
}

features.TechSuccessPanel = TechSuccessPanel.instance;
