/*
 * Shows the total attributes and the power that a caller hands to `show`. Both are put into fields
 * first, because `onShow` fills the dialog from there. The attributes are split by key into a
 * fixed list and the war souls' own list.
 */
import { RoleAttr, Utils } from '../../core';
import { view } from '../../engine';
import type { Attr } from '../../net';
import { type AttrLine, Panel } from '../../ui';

/** Shown always, in this order. */
const base = [
  ...[RoleAttr.ATK, RoleAttr.HP, RoleAttr.DEF_SHOW, RoleAttr.SPEED, RoleAttr.GEDANG, RoleAttr.BAOJI, RoleAttr.POJIA],
  ...[RoleAttr.SHENBING_WEAPON_ATK_RATE, RoleAttr.SHENBING_CLOTH_HP_RATE],
  ...[RoleAttr.SHENBING_SHIPING_ATK_RATE, RoleAttr.SHENBING_SHOES_HP_RATE],
];
/** Those of war souls are above it. */
const LAST_OWN = 600;

/** What all divine weapons bring together. */
export class ShenbingAllAttrDialog extends Panel {
  static readonly instance = new ShenbingAllAttrDialog();
  uiClass = view('shenbing/ShenBingInfoDialog');

  private attrs: readonly Attr[] = [];
  private zhandouli = 0;

  show(attrs: readonly Attr[], zhandouli: number): void {
    this.attrs = attrs;
    this.zhandouli = zhandouli;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    const { attrList, wsAttrList, boxSouls, txtZdl } = this.ui;
    // A key that the server did not send counts as 0, so its line stays and the list keeps its
    // eleven places.
    const amountOf = (key: number) => this.attrs.find(attr => attr.key === key)?.value ?? 0;
    // Key 600 itself is still left out; 601 is the first that counts.
    const ofSouls = this.attrs.filter(({ key }) => key > LAST_OWN);
    attrList.setLines(base.map(key => lineOf({ key, value: amountOf(key) })));
    wsAttrList.setLines(ofSouls.map(lineOf));
    boxSouls.visible = ofSouls.length > 0;
    txtZdl.text = Utils.getZdlNum(this.zhandouli);
  }
}

/**
 * Rates come in hundredths of a percent: 1250 reads 12.5% for a rate, and 1250 for a plain amount.
 */
const lineOf = ({ key, value }: Attr): AttrLine => ({
  icon: `res/image/com/ui/attrs/${key}.png`,
  name: RoleAttr.getKeyName(key),
  value: RoleAttr.percentageList[key] ? `${(value / 100).toFixed(1)}%` : value.toFixed(0),
});
