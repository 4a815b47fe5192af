import { storage } from '../../engine';
import { LevelConfig } from './tables';

const identification = 'towerDefence_';

class _LOCALDATA {
  VERSION = 1;
  ContinueTime = Date.now();
  ExitTiem: null = null;
  CurLevelVal = 1;
  MoneyVal = 0;
  NewUser: null = null;
  /** He has recruited somebody, and has placed somebody. */
  Guide_1 = false;
  Guide_2 = false;
}

export const LOCALDATA = new _LOCALDATA();

/** What is written here is kept at once, each field by itself. */
export const StorageData = new Proxy(LOCALDATA, {
  set(data, field, value) {
    storage.set(identification + String(field), JSON.stringify(value));
    return Reflect.set(data, field, value);
  },
});

let InitState = false;

/** Takes what was kept, once; of another version it is given up. */
export function _InitLocaData(): void {
  if (InitState) return;
  InitState = true;
  const isKept = Number(GetData(`${identification}VERSION`)) === StorageData.VERSION;
  for (const field of Object.keys(LOCALDATA) as (keyof _LOCALDATA)[]) {
    const value = isKept ? GetData(identification + field) : null;
    const own = LOCALDATA[field];
    // What is damaged counts as missing.
    Reflect.set(StorageData, field, typeof value === typeof own ? value : own);
  }
  InitComplete();
}

export function GetData(key: string): unknown {
  try {
    return JSON.parse(storage.get(key) ?? 'null');
  } catch {
    return null;
  }
}

/** The player is at a level that there is. */
function InitComplete(): void {
  const level = Math.min(Math.max(Math.floor(StorageData.CurLevelVal), 1), LevelConfig.length);
  if (level !== StorageData.CurLevelVal) StorageData.CurLevelVal = level;
}
