import { view } from '../../../engine';
import { type GOODS, type Handlers, Msg } from '../../../net';
import { fillShelves, heldOf, offerOf, Panel } from '../../../ui';
import { features } from '../../features';

/** A trader in the relic. Each layer has its own. */
export class FamilyMjShopPanel extends Panel {
  static readonly instance = new FamilyMjShopPanel();
  uiClass = view('familyMj/FamilyMjShopPanel');

  /** 0 while nobody wants to see any. */
  private type = 0;
  private list: readonly GOODS[] = [];

  /** Opens when the answer comes. */
  show(type: number): void {
    this.type = type;
    this.request(() => Msg.CG_SHOP_QUERY(type));
  }

  GC_SHOP_QUERY(...[shopType, list]: Parameters<Handlers['ShopHandler']['GC_SHOP_QUERY']>): void {
    if (shopType !== this.type) return;
    this.list = list;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.money.init();
  }

  override onShow(): void {
    const { list, type, ui } = this;
    fillShelves(ui.list, list.map(offerOf), (index, count) =>
      Msg.CG_SHOP_BUY(type, list[index].itemData.id, list[index].itemIndex, count),
    );
    if (list.length > 0) ui.money.setIcon(`res/image/com/equipment/${list[0].needItemID}.png`);
  }

  override showHeld(): void {
    const [goods] = this.list;
    if (goods) this.ui.money.updateMoney(heldOf({ id: goods.needItemID }));
  }

  /** It is full again. */
  protected override onNewDay(): void {
    Msg.CG_SHOP_QUERY(this.type);
  }

  /** The answer to the last purchase may still be under way. */
  override onHide(isClosed: boolean): void {
    if (isClosed) this.type = 0;
  }
}

declare global {
  interface Features {
    FamilyMjShopPanel: FamilyMjShopPanel;
  }
}

features.FamilyMjShopPanel = FamilyMjShopPanel.instance;
