import { ConfigManager } from '../../../core';

/** How a building looks over a range of its levels. */
export interface Look {
  lv: number;
  lvEnd: number;
  bodyName: string;
  body: string;
}

/** Of a row of `buildList`: from the fourth cell on each look takes four, and what people say comes last. */
export function looksOf(buildingId: number): Look[] {
  const row = ConfigManager.buildList[buildingId - 1];
  const looks: Look[] = [];
  for (let i = 3; i + 3 < row.length; i += 4) looks.push(Object.assign({}, ...row.slice(i, i + 4)));
  return looks;
}

/** The one that a building has on a level. */
export function lookAt(buildingId: number, level: number): Look {
  const looks = looksOf(buildingId);
  return looks.filter(({ lv }) => lv <= level).at(-1) ?? looks[0];
}

export const buildIcon = (body: string) => `res/image/com/build/buildIcon/${body}.png`;
