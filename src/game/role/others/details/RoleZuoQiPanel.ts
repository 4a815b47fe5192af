/*
 * Shows one mount of another player with its name, stage and attributes, or a notice that he has
 * none. An answer first resets the page through clear, which also runs on opening and hiding, and
 * then brings out either the notice or the mount. The attributes go into a fixed set of lines, and
 * their box is fitted to those in use.
 */
import { LangManager, RoleAttr, Utils } from '../../../../core';
import { view } from '../../../../engine';
import type { Attr, MountInfo } from '../../../../net';
import { signals } from '../../../../ui';
import { PlayerPage } from './PlayerPage';

/**
 * These must match txtAttr0 to txtAttr7 in the scene. Attributes beyond the eighth are not shown.
 */
const lines = [0, 1, 2, 3, 4, 5, 6, 7] as const;
/** Two of them stand side by side: what they take, and what the box has around them. */
const LINE = 41;
const AROUND = 12;

/** The mount of another player. */
export class RoleZuoQiPanel extends PlayerPage {
  static readonly instance = new RoleZuoQiPanel();
  uiClass = view('roleInfo/RoleZuoQiPanel');
  protected readonly infoType = 5;

  GC_CHAT_PLAYER_INFO([mount]: readonly MountInfo[]): void {
    if (!this.inStage()) return;
    this.clear();
    const { mount: figure, txtName, boxNone, boxAttr } = this.ui;
    boxNone.visible = !mount;
    if (!mount) return;
    figure.body = `mount/${mount.body}`;
    const stage = LangManager.getLangArg('{1}阶 {2}级', [mount.star, mount.lv]);
    txtName.text = `${LangManager.getLang(mount.name)} ${stage}`;
    boxAttr.visible = true;
    this.showAttrs([...mount.baseAttr, ...mount.curAttr]);
  }

  override onHide(): void {
    this.clear();
  }

  protected clear(): void {
    const { mount, txtName, boxNone, boxAttr } = this.ui;
    mount.body = txtName.text = '';
    boxNone.visible = boxAttr.visible = false;
  }

  private showAttrs(attrs: readonly Attr[]): void {
    // Rows count, not lines: 5 attributes take 3 rows, so 41 * 3 + 12 = 135. With 9 the count
    // stops at 8, which gives 176.
    this.ui.boxAttr.height = LINE * Math.ceil(Math.min(attrs.length, lines.length) / 2) + AROUND;
    for (const i of lines) {
      const line = this.ui[`txtAttr${i}`];
      const attr = attrs[i];
      line.visible = attr !== undefined;
      if (attr) line.innerHTML = RoleAttr.getAttrName(attr) + Utils.font(`+${RoleAttr.getAttrValue(attr)}`, signals().good);
    }
  }
}
