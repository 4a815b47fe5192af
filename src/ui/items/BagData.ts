import { Hero, ItemDefine, RoleAttr } from '../../core';
import { Event, EventSource } from '../../engine';
import type { ItemData } from '../../net';
import type { GridData } from './GridData';
import { GridLogic } from './GridLogic';
import { DataEquip, DataSuiPian } from './itemKinds';

const { MAINTYPE_ITEM, MAINTYPE_EQUIP, MAINTYPE_GEM } = ItemDefine;

/** What lies under each tab of the bag screen. */
const tabs: Record<number, (item: GridData) => boolean> = {
  0: ({ mainType, subType }) =>
    mainType === MAINTYPE_EQUIP && subType >= ItemDefine.EQUIP_SUBTYPE_WEAPON && subType <= ItemDefine.EQUIP_SUBTYPE_SHIPIN,
  1: ({ mainType, subType }) => mainType === MAINTYPE_ITEM && plainItems.includes(subType),
  2: ({ mainType, subType }) => mainType === MAINTYPE_ITEM && subType === ItemDefine.ITEM_SUBTYPE_SUIPIAN,
  3: ({ mainType, subType }) => mainType === MAINTYPE_EQUIP && subType === ItemDefine.EQUIP_SUBTYPE_SHENQI,
  10: ({ mainType }) => mainType === MAINTYPE_GEM,
};
const plainItems: number[] = [ItemDefine.ITEM_SUBTYPE_COMMON, ItemDefine.ITEM_SUBTYPE_HANG_ITEM, ItemDefine.ITEM_SUBTYPE_SUIPIAN];

/** The player's items, kept as the server tells. */
export class BagData {
  /** Raises `CHANGE` with an item's id when the server has changed it. */
  static readonly changes = new EventSource();

  /** By item id, which is also their order. What leaves is never filled anew: cells and tips may still be showing it. */
  static datas: Record<number, GridData> = {};

  static GC_BAG_LIST(list: ItemData[], isFirst: number): void {
    if (list.length === 0 || isFirst === 1) BagData.datas = {};
    for (const item of list) BagData.put(item);
  }

  static GC_BAG_CHANGE(itemID: number, itemCnt: number, itemData: ItemData[]): void {
    const held = BagData.datas[itemID];
    if (itemData.length > 0) BagData.put(itemData[0]);
    else if (held) {
      held.cnt = held.source.cnt = itemCnt;
      if (itemCnt === 0) delete BagData.datas[itemID];
    } else {
      console.log('GC_BAG_CHANGE data is null', itemID);
      return;
    }
    BagData.changes.emit(Event.CHANGE, itemData[0]?.id ?? itemID);
  }

  private static put(item: ItemData): void {
    BagData.datas[item.id] = GridLogic.create(item)!;
  }

  static getGridDataByID(id: number): GridData | null {
    return BagData.datas[id] ?? null;
  }

  /** How many the player has, gold and diamonds as well, which lie in no bag. */
  static getCountByID(id: number): number {
    if (id === ItemDefine.ITEM_GOLD) return Hero.getAttr(RoleAttr.JINBI);
    if (id === ItemDefine.ITEM_ZUANSHI) return Hero.getAttr(RoleAttr.ZUANSHI);
    return BagData.datas[id]?.cnt ?? 0;
  }

  /** -1 takes every sub type. */
  static getDatasByType(mainType: number, subType = -1): GridData[] {
    return BagData.sorted(item => item.mainType === mainType && (subType === -1 || item.subType === subType));
  }

  /** The equipment for a place on a hero, by id. */
  static getEquipsByPos(pos: number): DataEquip[] {
    return Object.values(BagData.datas).filter(
      (item): item is DataEquip => item instanceof DataEquip && item.mainType === MAINTYPE_EQUIP && item.pos === pos,
    );
  }

  static getDatasByBagMainIndex(index = 0): GridData[] {
    return index in tabs ? BagData.sorted(tabs[index]) : [];
  }

  private static sorted(choose: (item: GridData) => boolean): GridData[] {
    return Object.values(BagData.datas).filter(choose).sort(BagData.cmp);
  }

  /** The order in the bag. Among fragments the complete ones come first. */
  static cmp(a: GridData, b: GridData): number {
    if (a instanceof DataSuiPian && b instanceof DataSuiPian)
      return Number(isComplete(b)) - Number(isComplete(a)) || b.rare - a.rare || a.camp - b.camp || a.id - b.id;
    const level = a instanceof DataEquip && b instanceof DataEquip ? b.level - a.level : 0;
    return b.rare - a.rare || level || a.id - b.id;
  }
}

function isComplete(fragment: DataSuiPian): boolean {
  return BagData.getCountByID(fragment.id) >= fragment.fullcnt;
}
