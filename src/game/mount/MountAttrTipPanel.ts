/*
 * Lists, for up to four attributes, the base value and beside it the sum that the player's mounts
 * add. The numbers are not requested here: they are read from MountPanel through features, so that
 * panel must have been loaded and answered first.
 */
import { RoleAttr } from '../../core';
import { type Box, type Label, view } from '../../engine';
import type { Attr } from '../../net';
import { Panel } from '../../ui';
import { features } from '../features';

const ROWS = [0, 1, 2, 3] as const;

/** What all mounts together add, and what their shared tier does. */
export class MountAttrTipPanel extends Panel {
  static readonly instance = new MountAttrTipPanel();
  uiClass = view('mount/MountAttrTipPanel');

  show(): void {
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(true, 0);
  }

  override onShow(): void {
    const { baseAttr, list } = features.MountPanel!;
    const owned = list.filter(({ status }) => status !== 0);
    for (const i of ROWS) {
      const base = baseAttr[i];
      // A mount without the attribute counts as 0: mounts that add 20, nothing and 30 give 50.
      const added = (key: number) => owned.reduce((sum, { attr }) => sum + (attr.find(one => one.key === key)?.value ?? 0), 0);
      fill(this.ui[`owned${i}`], base && { key: base.key, value: added(base.key) });
      fill(this.ui[`base${i}`], base);
    }
  }
}

/**
 * A missing attribute hides the row, so fewer than four entries in baseAttr leave no stale text.
 */
function fill(row: Box, attr: Attr | undefined): void {
  row.visible = attr !== undefined;
  if (!attr) return;
  (row.childNamed('txtName') as Label).text = RoleAttr.getAttrName(attr);
  (row.childNamed('txtValue') as Label).text = `+${RoleAttr.getAttrValue(attr)}`;
}
