import { DataEquip, DataHero, DataMonsterSimple, DataPet, type GridData } from '../items';

/** How a cell lays out its datum: 1 as a hero or the like, 2 as equipment, 0 as all else. */
export function gridTypeOf(data: GridData | null): number {
  if (data instanceof DataHero || data instanceof DataMonsterSimple || data instanceof DataPet) return 1;
  return data instanceof DataEquip ? 2 : 0;
}
