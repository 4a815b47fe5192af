import { features } from '../../core';
import { handle, Msg, type QilingData, type QilingExpItemNet, type QilingOpenLvNet } from '../../net';
import { BagData, type GridData, GridLogic } from '../../ui';

/** In a list of slots: one that is empty, and one that is locked. */
const nobody = [0, -1];

/** The spirits of equipment, kept as the server tells. */
export class QiLingBagData {
  // Kinds of lists.
  static readonly QILING = 0;
  /** With the other food for spirits. */
  static readonly ALL = 1;
  static readonly ALL_REVERSE = 2;

  /** Those in the bag, the best first. Who leaves is never filled anew: screens may still be showing it. */
  static list: GridData[] = [];
  /** All that the server has ever told of, by id. */
  private static readonly dict = new Map<number, QilingData>();
  /** The player's level that each slot asks for. */
  static openLvlist: QilingOpenLvNet[] = [];
  static itemExpList: QilingExpItemNet[] = [];
  /** Whoever waits for spirits to be told of, and for which. */
  private static waiting: { ids: readonly number[]; callback: () => void }[] = [];

  static GC_QILING_LOGIN(openLvlist: QilingOpenLvNet[], itemExpList: QilingExpItemNet[]): void {
    QiLingBagData.openLvlist = openLvlist;
    QiLingBagData.itemExpList = itemExpList.sort(QiLingBagData.sortStuff);
  }

  static GC_QILING_BAG_LIST(records: readonly QilingData[], isFirst: number): void {
    QiLingBagData.concatList(QiLingBagData.list, records, isFirst);
  }

  static GC_QILING_BAG_CHANGE(record: QilingData): void {
    const { list } = QiLingBagData;
    const at = list.findLastIndex(({ id }) => id === record.id);
    if (at < 0 && record.cnt > 0) QiLingBagData.concatList(list, [record], 0);
    else if (record.cnt === 0) QiLingBagData.list = list.filter((_, i) => i !== at);
    else list[at].setData(record);
  }

  static GC_QILING_INFO(records: readonly QilingData[]): void {
    const { dict } = QiLingBagData;
    for (const record of records) dict.set(record.id, record);
    const isThere = ({ ids }: { ids: readonly number[] }) => ids.every(id => dict.has(id));
    const ready = QiLingBagData.waiting.filter(isThere);
    QiLingBagData.waiting = QiLingBagData.waiting.filter(query => !isThere(query));
    for (const { callback } of ready) callback();
  }

  static concatList(result: GridData[], records: readonly QilingData[], isFirst: number): void {
    if (isFirst === 1) result.length = 0;
    result.push(...records.map(record => GridLogic.create(record)!));
    result.sort(QiLingBagData.sortQiling);
  }

  /** A list of the caller's own, with the entries of the store. */
  static getList(kind: number): GridData[] {
    const { list, itemExpList, QILING, ALL } = QiLingBagData;
    if (kind === QILING) return [...list];
    const food = itemExpList.flatMap(({ item }) => BagData.getGridDataByID(item.id) ?? []);
    return kind === ALL ? [...list, ...food] : [...food, ...list.toReversed()];
  }

  /** What one piece of an item brings; 0 for what spirits do not eat. */
  static getItemDataExp(itemID: number): number {
    return QiLingBagData.itemExpList.find(({ item }) => item.id === itemID)?.addExp ?? 0;
  }

  /** Calls back when `fetch` knows all of them. */
  static queryData(ids: readonly number[], callback: () => void): void {
    const unknown = ids.filter(id => !nobody.includes(id) && !QiLingBagData.dict.has(id));
    if (unknown.length === 0) {
      callback();
      return;
    }
    QiLingBagData.waiting.push({ ids: unknown, callback });
    Msg.CG_QILING_INFO(unknown);
  }

  static fetch(id: number): QilingData | undefined {
    return QiLingBagData.dict.get(id);
  }

  static sortQiling(a: GridData, b: GridData): number {
    return b.rare - a.rare || b.source.lv - a.source.lv || a.id - b.id;
  }

  static sortStuff(a: QilingExpItemNet, b: QilingExpItemNet): number {
    return a.item.id - b.item.id;
  }
}

declare global {
  interface Features {
    QiLingBagData: typeof QiLingBagData;
  }
}

features.QiLingBagData = QiLingBagData;

// Entered here, and not with the screens, so that the store is always the first to know.
handle('HeroHandler', {
  GC_QILING_LOGIN: QiLingBagData.GC_QILING_LOGIN,
  GC_QILING_BAG_LIST: QiLingBagData.GC_QILING_BAG_LIST,
  GC_QILING_BAG_CHANGE: QiLingBagData.GC_QILING_BAG_CHANGE,
  GC_QILING_INFO: QiLingBagData.GC_QILING_INFO,
});
