import { RoleAttr } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { type Attr, Msg } from '../../../net';
import { Panel } from '../../../ui';

const NONE = -1;

/** Chooses an attribute for a rune that is being designed. */
export class FuwenAttrSelect extends Panel {
  static readonly instance = new FuwenAttrSelect();
  uiClass = view('bag/FuwenAttrSelect');

  private itemId = 0;
  private idx = 0;
  private selectKey = NONE;

  show(itemID: number, idx: number): void {
    this.itemId = itemID;
    this.idx = idx;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.drawAttr);
    this.ui.btnSure.on(Event.CLICK, this, () => Msg.CG_FUWEN_SELECT_ATTR_SELECT(this.itemId, this.idx + 1, this.selectKey));
  }

  override onShow(): void {
    this.ui.list.array = [];
    this.setSelect(NONE);
    Msg.CG_FUWEN_SELECT_ATTR_QUERY(this.itemId, this.idx + 1);
  }

  GC_FUWEN_SELECT_ATTR_QUERY(itemID: number, attrIndex: number, attrs: readonly Attr[]): void {
    if (!this.inStage() || itemID !== this.itemId || attrIndex !== this.idx + 1 || attrs.length === 0) return;
    this.ui.list.array = [...attrs];
    this.setSelect(attrs[0].key);
  }

  private setSelect(selectKey: number): void {
    this.selectKey = selectKey;
    this.ui.btnSure.disabled = selectKey === NONE;
    this.ui.list.refresh();
  }

  private drawAttr({ imgIcon, txtName, txtValue, btnSelect }: Row<'bag/FuwenAttrSelect', 'list'>, index: number): void {
    const attr: Attr = this.ui.list.array[index];
    imgIcon.skin = `res/image/com/ui/attrs/${attr.key}.png`;
    txtName.text = RoleAttr.getAttrName(attr);
    txtValue.text = RoleAttr.getAttrValue(attr);
    btnSelect.selected = attr.key === this.selectKey;
    btnSelect.on(Event.CLICK, this, this.turn, [attr.key]);
  }

  private turn(key: number): void {
    this.setSelect(key === this.selectKey ? NONE : key);
  }
}
