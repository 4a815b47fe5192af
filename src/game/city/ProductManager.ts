import { GameEvent, GameEventManager, ProductId } from '../../core';
import { Building, type ItemData, type Product } from '../../net';
import { MoneyItem, ValueBroadcast } from '../../ui';
import { features } from '../features';
import { MapRoleManager } from './MapRoleManager';

const FIRST = 900;
const LAST = 950;

/** What the city makes: the stocks, what they are worth, and whether they cover a cost. */
export class ProductManager {
  static readonly SHIWU = ProductId.SHIWU;
  static readonly TIEKUANG = ProductId.TIEKUANG;
  static readonly MUCAI = ProductId.MUCAI;
  static readonly TONGKUANG = ProductId.TONGKUANG;
  static readonly SHITOU = ProductId.SHITOU;
  static readonly RENKOU = ProductId.RENKOU;
  static readonly LINGTU = ProductId.LINGTU;

  /** At most one of each, in the order in which the server first named them. */
  static readonly productDataList: Product[] = [];
  static totalWorth = 0;
  /** The troops that the campaign counts. */
  static power = 0;

  static updateProductData(list: readonly Product[]): void {
    const stocks = ProductManager.productDataList;
    for (const product of list) {
      const at = stocks.findIndex(({ id }) => id === product.id);
      stocks[at < 0 ? stocks.length : at] = product;
    }
    GameEventManager.event(GameEvent.UPDATE_PRODUCT);
  }

  /** The buildings have changed: tells the player when the city is worth more. */
  static updateBuildInfo(): void {
    const worth = ProductManager.getTotalWorth();
    ValueBroadcast.show(ProductManager.totalWorth, worth, ValueBroadcast.CHANZHI);
    ProductManager.totalWorth = worth;
  }

  static getTotalWorth(): number {
    return buildings().reduce((sum, { worth }) => sum + worth, 0);
  }

  static getValueById(id: number): number | undefined {
    return ProductManager.getDataById(id)?.num;
  }

  static getValueByIcon(icon: number | string): number | undefined {
    return withIcon(icon)?.num;
  }

  static getIdByIcon(icon: number): number | undefined {
    return withIcon(icon)?.id;
  }

  static getNameByIcon(icon: number): string | undefined {
    return withIcon(icon)?.name;
  }

  static getIconById(id: number): string | undefined {
    return ProductManager.getDataById(id)?.icon.toString();
  }

  static getDataById(id: number): Product | null {
    return ProductManager.productDataList.find(product => product.id === id) ?? null;
  }

  /** How much the city makes in a second; none when nothing there makes it. */
  static getSpeedByIcon(icon: number): number | undefined {
    const id = ProductManager.getIdByIcon(icon);
    return id === undefined ? undefined : buildings().find(({ product }) => product === id)?.speed;
  }

  static getPower(): number {
    return ProductManager.power;
  }

  static setPower(power: number): void {
    ProductManager.power = power;
    GameEventManager.event(GameEvent.UPDATE_POWER);
  }

  /** Whether an item of a list of costs is made by the city, and not kept in the bag. */
  static isProduct(itemId: number): boolean {
    return itemId >= FIRST && itemId <= LAST;
  }

  /** What the player lacks of a cost. */
  static getNeedAddItemList<T extends Pick<ItemData, 'id' | 'cnt'>>(cost: readonly T[]): T[] {
    return cost.filter(({ id, cnt }) => {
      const held = ProductManager.isProduct(id) ? ProductManager.getValueByIcon(id) : MoneyItem.getValueByItemId(id);
      return held !== undefined && held < cnt;
    });
  }
}

function buildings(): Building[] {
  return MapRoleManager.buildingDataList.filter(record => record instanceof Building);
}

function withIcon(icon: number | string): Product | undefined {
  return ProductManager.productDataList.find(product => product.icon === Number(icon));
}

declare global {
  interface Features {
    ProductManager: typeof ProductManager;
  }
}

features.ProductManager = ProductManager;
