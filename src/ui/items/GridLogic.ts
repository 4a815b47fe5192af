import { HeroSimple, ItemData, MonsterSimpleData, PET_BASE_INFO, QilingData, SHENBING_BASE_INFO } from '../../net';
import { DataPet, DataShenbing } from './companionKinds';
import type { GridData } from './GridData';
import { DataHero, DataMonsterSimple } from './heroKinds';
import { DataEquip, DataFuwen, DataItem, DataQiling, DataSuiPian, DataYuPei } from './itemKinds';

type Kind = (new () => GridData) & Pick<typeof GridData, 'sign' | 'getInstance'>;

/** Their places are the numbers of the kinds. */
const kinds: Kind[] = [
  ...[DataItem, DataEquip, DataSuiPian, DataFuwen, DataHero, DataMonsterSimple],
  ...[DataPet, DataShenbing, DataYuPei, DataQiling],
];

/** Finds the kind of display data for a record. */
export class GridLogic {
  private static readonly shared = new Map<Kind, GridData>();

  /** Display data of the caller's own; null for a record that cells do not show. */
  static create(record: object | null | undefined): GridData | null {
    return fill(kindOf(record)?.getInstance(), record);
  }

  static getGridData = GridLogic.create;

  /**
   * For the moment: the next call for a record of the same kind fills it anew. Read what is needed at once, and keep the
   * record.
   */
  static getStaticGridData(record: object | null | undefined): GridData | null {
    const kind = kindOf(record);
    if (kind === null) return null;
    let data = GridLogic.shared.get(kind);
    if (data === undefined) GridLogic.shared.set(kind, (data = kind.getInstance()));
    return fill(data, record);
  }

  /** The number of the record's kind; 0, a plain item, also for what is no record. */
  static getIndex(record: object | null | undefined): number {
    return Math.max(kinds.indexOf(kindOf(record)!), 0);
  }
}

function fill(data: GridData | undefined, record: object | null | undefined): GridData | null {
  data?.setData(record!);
  return data ?? null;
}

function kindOf(record: object | null | undefined): Kind | null {
  if (record instanceof ItemData) {
    if (record.equip.length > 0) return DataEquip;
    if (record.suipian.length > 0) return DataSuiPian;
    if (record.fuwen.length > 0) return DataFuwen;
    return record.yupei.length > 0 ? DataYuPei : DataItem;
  }
  if (record instanceof HeroSimple) return DataHero;
  if (record instanceof MonsterSimpleData) return DataMonsterSimple;
  if (record instanceof PET_BASE_INFO) return DataPet;
  if (record instanceof SHENBING_BASE_INFO) return DataShenbing;
  return record instanceof QilingData ? DataQiling : null;
}
