import { Event, EventSource } from '../../engine';
import type { ItemData } from '../../net';
import { GridLogic } from './GridLogic';
import type { DataFuwen } from './itemKinds';

/** From here on runes are left out of the choice by rarity. */
const SPECIAL_RUNES = 80006;

/** What a rune's skill counts in the order of the list, by its level. */
const skillWeights = [0, 1, 20, 30];

/** The runes in the player's bag. Several of one item lie there side by side, told apart by their index. */
export class FuwenData {
  /** Raises `CHANGE` when the server has changed a rune. */
  static readonly changes = new EventSource();

  /** By index, which is also their order. What leaves is never filled anew: cells and tips may still be showing it. */
  static datas: Record<number, DataFuwen> = {};

  /** At each login, before the new list arrives. */
  static clear(): void {
    FuwenData.datas = {};
  }

  static GC_FUWEN_BAG_LIST(list: ItemData[]): void {
    for (const item of list) FuwenData.put(item);
  }

  /** `itemID` 0: the rune is gone. */
  static GC_FUWEN_BAG_CHANGE(itemID: number, itemIndex: number, itemData: ItemData[]): void {
    if (itemID === 0 && itemIndex > 0) delete FuwenData.datas[itemIndex];
    else if (itemData.length === 0) return;
    else if (itemIndex in FuwenData.datas) FuwenData.datas[itemIndex].setData(itemData[0]);
    else FuwenData.put(itemData[0]);
    FuwenData.changes.emit(Event.CHANGE);
  }

  private static put(item: ItemData): void {
    const rune = GridLogic.create(item) as DataFuwen;
    FuwenData.datas[rune.index] = rune;
  }

  static getGridDataByIndex(index: number): DataFuwen | null {
    return FuwenData.datas[index] ?? null;
  }

  /** -1 takes every sub type. */
  static getDatasByType(subType = -1): DataFuwen[] {
    return FuwenData.those(rune => subType === -1 || rune.subType === subType).sort(FuwenData.sortList);
  }

  static getDatasByRare(rare: number): DataFuwen[] {
    return FuwenData.those(rune => rune.rare === rare && rune.id < SPECIAL_RUNES).sort(FuwenData.cmp);
  }

  static getDatasByID(id: number): DataFuwen[] {
    return FuwenData.those(rune => rune.id === id).sort(FuwenData.cmp);
  }

  private static those(choose: (rune: DataFuwen) => boolean): DataFuwen[] {
    return Object.values(FuwenData.datas).filter(choose);
  }

  static cmp(a: DataFuwen, b: DataFuwen): number {
    return b.id - a.id || a.index - b.index;
  }

  /** The order of the rune list: the rarest first, then those with the best skills. */
  static sortList(a: DataFuwen, b: DataFuwen): number {
    return b.rare - a.rare || rareSkills(b) - rareSkills(a) || skillScore(b) - skillScore(a) || b.id - a.id;
  }
}

function rareSkills({ skills }: DataFuwen): number {
  return skills.filter(skill => skill.isRare !== 0).length;
}

function skillScore({ skills }: DataFuwen): number {
  return skills.reduce((sum, { lv }) => sum + (skillWeights[lv] ?? skillWeights[3]), 0);
}
