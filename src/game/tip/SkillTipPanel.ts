import type { DataSkill } from '../../ui';
import { features } from '../features';
import { SkillTip } from './SkillTip';

/** How far to the right the bubble may begin. */
const [LEFT, RIGHT] = [20, 100];
const TOP = 20;

/** The tip of a skill as a bubble above its cell. */
export class SkillTipPanel extends SkillTip {
  static readonly instance = new SkillTipPanel();

  private isWuHun = false;
  private x = 0;
  private y = 0;

  /** Without a place it stands in the middle. */
  show(skill: DataSkill, locked: boolean, isWuHun = false, x = 0, y = 0): void {
    Object.assign(this, { skill, locked, isWuHun, x, y });
    this.open();
  }

  override onFirst(): void {
    this.setDialog(true, 0, 0);
    super.onFirst();
  }

  override onShow(): void {
    super.onShow();
    const { boxTip, grid } = this.ui;
    if (this.isWuHun) grid.setLv(0);
    boxTip.centerX = boxTip.centerY = this.y === 0 ? 0 : undefined;
    if (this.y === 0) return;
    boxTip.x = Math.min(Math.max(this.x - boxTip.width / 2, LEFT), RIGHT);
    boxTip.y = Math.max(this.y - boxTip.height, TOP);
  }
}

declare global {
  interface Features {
    SkillTipPanel: SkillTipPanel;
  }
}

features.SkillTipPanel = SkillTipPanel.instance;
