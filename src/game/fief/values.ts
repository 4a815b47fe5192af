import { LangManager, Utils } from '../../core';
import type { gardenBuildUpAttr } from '../../net';
import { Building } from './estate';

/** What a hall brings with its level, in the order in which the server tells it. */
export const desc = ['资源建筑数量', '鼓舞建筑数量', '征地战舫数量', '征地战舫等级', '封地军令上限'];

/** Hundredths, with one decimal where they are not whole. */
export function format(num: number): string {
  return num % 100 === 0 ? String(num / 100) : (num / 100).toFixed(1);
}

export const percent = ({ num }: Pick<gardenBuildUpAttr, 'num'>): string => `${format(num)}%`;

const mines: readonly number[] = [Building.GARDEN_JIN, Building.GARDEN_YIN, Building.GARDEN_SHUIJING];

/** A value of a building of this kind. */
export function getnum({ name, num }: Pick<gardenBuildUpAttr, 'name' | 'num'>, type: number): string {
  if (type === Building.GARDEN_CITY) return String(num);
  // The name may be translated already.
  const isSpeed = name.includes('速度') || name === LangManager.getLang('产出速度');
  if (mines.includes(type)) return Utils.numberFix(num) + (isSpeed ? LangManager.getLang('/天') : '');
  return type > Building.GARDEN_SHUIJING && type <= Building.GARDEN_SHAIZHI ? `+${num}` : '';
}
