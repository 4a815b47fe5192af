import { features } from '../features';

/** Functions that the server has closed for the player. They have nothing to do with the features that it opens one by one. */
export class RoleFuncData {
  static readonly ROLE_FUNC_ID5 = 5;
  static readonly ROLE_FUNC_ID6 = 6;

  static list: readonly number[] = [];

  static GC_ROLESYSTEM_QUERY(list: readonly number[]): void {
    RoleFuncData.list = list;
  }

  static isOpen(id: number | string): boolean {
    return !RoleFuncData.list.includes(Number(id));
  }
}

declare global {
  interface Features {
    RoleFuncData: typeof RoleFuncData;
  }
}

features.RoleFuncData = RoleFuncData;
