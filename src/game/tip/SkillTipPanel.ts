import { type DataSkill, SkillGrid } from '../../ui';
import { features } from '../features';
import { SkillTip } from './SkillTip';

/** How far to the right the bubble may begin. */
const LEFT = 20;
const RIGHT = 100;
/** Above a cell that stands higher there is too little room. */
const ROOM = 320;
const nowhere = { left: undefined, top: undefined, bottom: undefined, centerX: undefined, centerY: undefined };

/** The tip of a skill as a bubble above its cell. */
export class SkillTipPanel extends SkillTip {
  static readonly instance = new SkillTipPanel();

  private isWuHun = false;
  private x = 0;
  private y = 0;

  /** Without a place it stands in the middle. */
  show(skill: DataSkill, locked: boolean, isWuHun = false, x = 0, y = 0): void {
    this.skill = skill;
    this.locked = locked;
    this.isWuHun = isWuHun;
    this.x = x;
    this.y = y;
    this.open();
  }

  override onFirst(): void {
    this.setDialog(true, 0, 0);
    super.onFirst();
  }

  override onShow(): void {
    super.onShow();
    const { ui } = this;
    if (this.isWuHun) ui.grid.setLv(0);
    Object.assign(ui.boxTip, nowhere, this.place());
  }

  private place(): object {
    const { ui, x, y } = this;
    if (y === 0) return { centerX: 0, centerY: 0 };
    const left = Math.min(Math.max(x - ui.boxTip.width / 2, LEFT), RIGHT);
    return y < ROOM ? { left, top: y + SkillGrid.HEIGHT } : { left, bottom: ui.height - y };
  }
}

declare global {
  interface Features {
    SkillTipPanel: SkillTipPanel;
  }
}

features.SkillTipPanel = SkillTipPanel.instance;
