import { GameEvent, GameEventManager, Utils } from '../../../core';
import { Box, registerNode, view } from '../../../engine';
import { Panel } from '../../../ui';
import { ProductManager } from '../ProductManager';

const Counter = view('component/ProductItem');

/** Shows how much the city has of one thing, and keeps it up to date. */
export class ProductItem extends Box {
  /** Made with the first type. */
  ui!: InstanceType<typeof Counter>;
  private _type = 0;

  constructor() {
    super();
    GameEventManager.on(GameEvent.UPDATE_PRODUCT, this, this.update);
  }

  protected override onDestroyed(): void {
    super.onDestroyed();
    GameEventManager.off(GameEvent.UPDATE_PRODUCT, this, this.update);
  }

  static getValueById(id: number): number | undefined {
    return ProductManager.getValueById(id);
  }

  /** The name of the product, for scenes. */
  set product(name: ProductName) {
    this.setType(ProductManager[name]);
  }

  /** Another view has the same nodes. */
  setType(type: number, viewClass: new () => InstanceType<typeof Counter> = Counter): void {
    if (!this.ui) {
      this.ui = this.addChild(new viewClass());
      Panel.createView(this.ui);
    }
    this._type = type;
    Utils.setItemIcon(this.ui.icon, ProductManager.getIconById(type) ?? type);
    this.ui.btnAdd.visible = false;
    this.update();
  }

  update(): void {
    if (this._type) this.ui.txtMoney.text = Utils.formatNumber(ProductManager.getValueById(this._type) || 0);
  }
}

type ProductName = keyof typeof ProductManager & Uppercase<string>;

registerNode('ProductItem', ProductItem);

declare global {
  interface SceneClasses {
    ProductItem: ProductItem;
  }
}
