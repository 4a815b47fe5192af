import { Global } from '../../core';
import { storage } from '../../engine';

/** Flags spent in one draw, by its tier. */
export const cntDataList = [1, 2, 3, 5, 7, 10, 20];

/** How advisors are received without the player. Each account has its own rules on each server. */
export const autoOptions = {
  /** The lowest class that may stay. */
  curSelectLevel: 1,
  /** The tier of the draws, if `isSelectCnt`. */
  selectOnceCnt: 0,
  isSelectCnt: false,
  isAddSpeed: false,
  /** The player decides himself when prestige would rise, or output and strength. */
  curStop1Statu: false,
  curStop2Statu: false,
  /** 0 when both must rise, 1 when one is enough. */
  curSelectType: 0,
  /** Only for advisors of these heroes and products, and of bonuses that are rates. */
  isSelectHero: false,
  isSelectBuild: false,
  isSelectPer: false,
  selectHeroList: [0, 0, 0, 0],
  selectBuildList: [0, 0],
};

type Options = typeof autoOptions;
export type Flag = { [name in keyof Options]: Options[name] extends boolean ? name : never }[keyof Options];
const flags: Flag[] = [
  ...(['isSelectCnt', 'isAddSpeed', 'curStop1Statu', 'curStop2Statu'] as const),
  ...(['isSelectHero', 'isSelectBuild', 'isSelectPer'] as const),
];

const keyOf = (name: string) => Global.getAccount() + name;
const numberAt = (name: string, otherwise = 0) => Number.parseInt(storage.get(keyOf(name)) ?? '', 10) || otherwise;

export function loadOptions(): void {
  for (const flag of flags) autoOptions[flag] = storage.get(keyOf(flag)) === '1';
  autoOptions.curSelectLevel = numberAt('curSelectLevel', 1);
  autoOptions.selectOnceCnt = Math.min(numberAt('selectOnceCnt'), cntDataList.length - 1);
  autoOptions.curSelectType = numberAt('curSelectType') === 1 ? 1 : 0;
  autoOptions.selectHeroList = autoOptions.selectHeroList.map((_, i) => numberAt(`selectHero${i}`));
  autoOptions.selectBuildList = autoOptions.selectBuildList.map((_, i) => numberAt(`selectBuild${i}`));
}

export function setOption(name: Flag | 'curSelectLevel' | 'selectOnceCnt' | 'curSelectType', value: number | boolean): void {
  Object.assign(autoOptions, { [name]: value });
  storage.set(keyOf(name), String(Number(value)));
}

/** One of the wanted heroes or products; 0 leaves the place empty. */
export function setWanted(name: 'selectHero' | 'selectBuild', index: number, id: number): void {
  autoOptions[`${name}List`][index] = id;
  storage.set(keyOf(name + index), String(id));
}
