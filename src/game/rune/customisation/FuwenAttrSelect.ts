/*
 * Lets the player pick one of the attributes that the server offers for one place of a rune.
 * Opening it empties the list and asks the server; the answer fills the list and selects the first
 * offer. The selected key is held by the chooser alone: a row reports a tap to it, and the refresh
 * that follows lets the rows compare themselves with it again. Confirming only sends the key;
 * closing is left to whoever receives the answer.
 */
import { RoleAttr } from '../../../core';
import { Event, Handler, registerNode, view } from '../../../engine';
import { type Attr, askOnce, Msg } from '../../../net';
import { Panel, Widget } from '../../../ui';

const NONE = -1;

/** An attribute on offer. */
export class AttrSelectItem extends view('bag/AttrSelectItem', Widget) {
  private key = NONE;

  constructor() {
    super();
    this.btnSelect.on(Event.CLICK, this, this.turn);
  }

  setData(attr: Attr): void {
    this.key = attr.key;
    this.imgIcon.skin = `res/image/com/ui/attrs/${attr.key}.png`;
    this.txtName.text = RoleAttr.getAttrName(attr);
    this.txtValue.text = RoleAttr.getAttrValue(attr);
    this.btnSelect.selected = attr.key === FuwenAttrSelect.instance.selectKey;
  }

  private turn(): void {
    const { instance: chooser } = FuwenAttrSelect;
    // A tap on the selected row takes the choice back, and setSelect then disables the confirm
    // button.
    chooser.setSelect(this.key === chooser.selectKey ? NONE : this.key);
  }
}

registerNode('bag/AttrSelectItem', AttrSelectItem);

declare global {
  interface SceneClasses {
    'bag/AttrSelectItem': AttrSelectItem;
  }
}

/** Chooses an attribute for a rune that is being designed. */
export class FuwenAttrSelect extends Panel {
  static readonly instance = new FuwenAttrSelect();
  uiClass = view('bag/FuwenAttrSelect');

  selectKey = NONE;
  private itemId = 0;
  private idx = 0;

  show(itemID: number, idx: number): void {
    this.itemId = itemID;
    this.idx = idx;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { list, btnSure } = this.ui;
    list.renderHandler = new Handler(null, (item: AttrSelectItem, index: number) => item.setData(list.array[index]));
    btnSure.on(Event.CLICK, this, this.choose);
  }

  override onShow(): void {
    this.ui.list.array = [];
    this.setSelect(NONE);
    // Places count from 0 here and from 1 in the messages: place 1 goes out as attrIndex 2.
    Msg.CG_FUWEN_SELECT_ATTR_QUERY(this.itemId, this.idx + 1);
  }

  /** Once: by the second tap the place is taken, and the server would refuse it. */
  private choose(): void {
    askOnce('GC_FUWEN_SELECT_QUERY', () => Msg.CG_FUWEN_SELECT_ATTR_SELECT(this.itemId, this.idx + 1, this.selectKey));
  }

  GC_FUWEN_SELECT_ATTR_QUERY(itemID: number, attrIndex: number, attrs: readonly Attr[]): void {
    // A late answer for another item or place is dropped. An empty one changes nothing, so the
    // button stays disabled.
    if (!this.inStage() || itemID !== this.itemId || attrIndex !== this.idx + 1 || attrs.length === 0) return;
    this.ui.list.array = [...attrs];
    this.setSelect(attrs[0].key);
  }

  setSelect(selectKey: number): void {
    this.selectKey = selectKey;
    this.ui.btnSure.disabled = selectKey === NONE;
    this.ui.list.refresh();
  }
}
