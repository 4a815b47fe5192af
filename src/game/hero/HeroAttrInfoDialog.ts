/*
 * Shows the combat power and a chosen set of attributes of one hero. The caller hands the record
 * to show, which keeps it and opens the dialog; onShow then fills the list from it, and the list
 * calls draw for its rows.
 */
import { RoleAttr, Utils } from '../../core';
import { Handler, view } from '../../engine';
import type { Attr, HeroDynamic } from '../../net';
import { Panel } from '../../ui';

const { ATK, HP, DEF_SHOW, SPEED, SKILL_HURT_RATE, JINGZHUN, GEDANG, BAOJI, BAOJI_HURT_RATE, POJIA } = RoleAttr;
const { MIANKONG_RATE, JIANSHANG_RATE, SHENSHENG_HURT_RATE, ANTI_BAOJI, ZENGSHNAG_RATE, ZENGKONG_RATE } = RoleAttr;
const { JD_JIANSHANG_RATE, JY_GEDANG_RATE } = RoleAttr;

const needAttrs = new Set<number>([
  ...[ATK, HP, DEF_SHOW, SPEED, SKILL_HURT_RATE, JINGZHUN, GEDANG, BAOJI, BAOJI_HURT_RATE, POJIA],
  ...[MIANKONG_RATE, JIANSHANG_RATE, SHENSHENG_HURT_RATE, ANTI_BAOJI, ZENGSHNAG_RATE, ZENGKONG_RATE],
  ...[JD_JIANSHANG_RATE, JY_GEDANG_RATE],
]);

const DialogView = view('heroSystem/HeroAttrInfoDialog');
type Row = InstanceType<typeof DialogView>['listAttrs']['cells'][number];

/** All that a hero can do, as numbers. */
export class HeroAttrInfoDialog extends Panel {
  static readonly instance = new HeroAttrInfoDialog();
  uiClass = DialogView;
  private data!: HeroDynamic;

  show(data: HeroDynamic): void {
    this.data = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.listAttrs.renderHandler = new Handler(this, this.draw);
  }

  override onShow(): void {
    const { txtZhanLi, listAttrs } = this.ui;
    txtZhanLi.text = Utils.getZdlNum(this.data.zhandouli);
    // The filter makes a new array, so sorting it leaves the order in the hero's own record alone.
    // Rows follow the number of the key, not the order in needAttrs.
    listAttrs.array = this.data.attrs.filter(({ key }) => needAttrs.has(key)).sort((a, b) => a.key - b.key);
    listAttrs.scrollTo(0);
  }

  private draw(row: Row, index: number): void {
    const { key, value }: Attr = this.ui.listAttrs.array[index];
    row.imgAttr.skin = `res/image/com/ui/attrs/${key}.png`;
    row.txtName.text = RoleAttr.getKeyName(key);
    // Percentages are kept in hundredths: 1250 reads "12.5%". Other values are rounded to whole
    // numbers, so 1250.4 reads 1250.
    row.txtValue.text = RoleAttr.percentageList[key] ? `${(value / 100).toFixed(1)}%` : Math.round(value);
  }
}
