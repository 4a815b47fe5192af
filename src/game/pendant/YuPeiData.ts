import type { ItemData } from '../../net';
import { type DataYuPei, GridLogic } from '../../ui';
import { features } from '../features';

/** The jade pendants that no hero wears. */
export class YuPeiData {
  static readonly rareValue: Record<number, string> = {
    1: '白色',
    2: '绿色',
    3: '蓝色',
    4: '紫色',
    5: '橙色',
    6: '红色',
    7: '金色',
  };

  /** By their place in the bag. What leaves is never filled anew: cells may still be showing it. */
  static datas = new Map<number, DataYuPei>();

  /** At each login, before the lists arrive. */
  static clear(): void {
    YuPeiData.datas.clear();
  }

  static GC_YUPEI_BAG_LIST(list: readonly ItemData[]): void {
    for (const item of list) YuPeiData.put(item);
  }

  /** Without a record the pendant is gone. */
  static GC_YUPEI_BAG_CHANGE(_itemID: number, itemIndex: number, [item]: readonly ItemData[]): void {
    const held = YuPeiData.datas.get(itemIndex);
    if (!item) YuPeiData.datas.delete(itemIndex);
    else if (held) held.setData(item);
    else YuPeiData.put(item);
  }

  private static put(item: ItemData): void {
    const pendant = GridLogic.create(item) as DataYuPei;
    YuPeiData.datas.set(pendant.index, pendant);
  }

  static getDatas(): DataYuPei[] {
    return [...YuPeiData.datas.values()].sort(YuPeiData.sortList);
  }

  static getDatasByType(type: number): DataYuPei[] {
    return YuPeiData.getDatas().filter(({ yupeiType }) => yupeiType === type);
  }

  static sortList(a: DataYuPei, b: DataYuPei): number {
    return b.rare - a.rare || b.lv - a.lv || a.id - b.id;
  }
}

declare global {
  interface Features {
    YuPeiData: typeof YuPeiData;
  }
}

features.YuPeiData = YuPeiData;
