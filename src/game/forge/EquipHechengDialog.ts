/*
 * Offers to make everything possible for one place at a time. Asking to show it sends a query; the
 * answer is kept in the fields, and onShow draws from them. Confirming checks the gold, sends the
 * order and closes, and the later answer shows the reward and asks for that place's recipes anew.
 */
import { ItemDefine, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { CenterBroadcast, cellList, GridType, heldOf, Panel, type RapidScrollView, RewardCommonPanel } from '../../ui';
import { currencyName } from '../shop/currencyName';

const { ITEM_GOLD } = ItemDefine;

/** Makes all that the player has the pieces for, after asking him. */
export class EquipHechengDialog extends Panel {
  static readonly instance = new EquipHechengDialog();
  uiClass = view('smithy/EquipHechengDialog');

  private pos = 0;
  private items: ItemData[] = [];
  private needJinbi = 0;
  private list!: RapidScrollView<ItemData>;

  /** Opens when there is something to make. */
  show(pos: number): void {
    this.request(() => Msg.CG_EQUIP_HECHENG_QUICK_QUERY(pos));
  }

  GC_EQUIP_HECHENG_QUICK_QUERY(pos: number, items: ItemData[], needJinbi: number): void {
    this.pos = pos;
    this.items = items;
    this.needJinbi = needJinbi;
    // An empty offer does not open the dialog, but one already on stage is still brought up to
    // date, so that it keeps no outdated list.
    if (items.length > 0 || this.inStage()) this.showAnswer();
    else CenterBroadcast.show(LangManager.getLang('没有可合成的装备'));
  }

  GC_EQUIP_HECHENG_QUICK_DO(items: ItemData[]): void {
    RewardCommonPanel.instance.show(items);
    // Making used up material, so the recipes of the same place are asked for again.
    Msg.CG_EQUIP_HECHENG_QUERY(this.pos);
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnCancel.on(Event.CLICK, this, () => this.close());
    this.ui.btnComfirm.on(Event.CLICK, this, this.make);
    this.list = cellList(this.ui.list, { type: GridType.ITEM1, spacingX: 21, spacingY: 21, paddingLeft: 36 });
  }

  override onShow(): void {
    const { txtTip, boxCost } = this.ui;
    this.list.updateView(this.items, 'top');
    txtTip.visible = boxCost.visible = this.items.length > 0;
    boxCost.setCosts([{ id: ITEM_GOLD, cnt: this.needJinbi }]);
  }

  private make(): void {
    // Gold equal to the cost is enough. With less, the dialog stays open and nothing is sent.
    if (heldOf({ id: ITEM_GOLD }) < this.needJinbi) {
      CenterBroadcast.show(LangManager.getLangArg('{1}不足', [currencyName(ITEM_GOLD)]));
      return;
    }
    Msg.CG_EQUIP_HECHENG_QUICK_DO(this.pos);
    this.close();
  }
}
