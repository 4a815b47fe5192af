import { GameEvent, GameEventManager, Utils } from '../../core';
import { Tween, timer } from '../../engine';
import { ProductManager } from '../city/ProductManager';
import type { MainView } from './mainView';

const { SHIWU, TIEKUANG, MUCAI, TONGKUANG, SHITOU } = ProductManager;
const products = [SHIWU, TIEKUANG, MUCAI, TONGKUANG, SHITOU];

const [IN, OUT] = [540, 740];
const STAYS = 1000;

/** The stocks of the city, which look in for a moment when the player gathers by hand. */
export class CollectBox {
  constructor(private readonly ui: MainView) {
    products.forEach((product, i) => {
      Utils.setItemIcon(ui[`imgProduct${i}`], product);
    });
    GameEventManager.on(GameEvent.UPDATE_PRODUCT, this, this.update);
  }

  show(): void {
    const { boxCaiji } = this.ui;
    if (!boxCaiji.visible) {
      boxCaiji.visible = true;
      boxCaiji.x = OUT;
      this.update();
      Tween.to(boxCaiji, { x: IN }, 200);
    } else if (boxCaiji.x !== IN) return;
    timer.once(STAYS, boxCaiji, this.leave);
  }

  private readonly leave = (): void => {
    const { boxCaiji } = this.ui;
    Tween.to(boxCaiji, { x: OUT }, 100, null, () => {
      boxCaiji.visible = false;
    });
  };

  private update(): void {
    if (!this.ui.boxCaiji.visible) return;
    products.forEach((product, i) => {
      this.ui[`txtProduct${i}`].text = Utils.formatNumber(ProductManager.getValueById(product) ?? 0);
    });
  }
}
