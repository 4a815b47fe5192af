import { ConfigManager, type Row } from '../ConfigManager';
import { toPercent } from './numbers';

/** What is known of one of the city's own attributes. */
export function getBuildAttr(key: number | string): Row | undefined {
  return ConfigManager.attrDefine.find(([{ id }]) => id === Number(key));
}

export function getSpeedValue({ key, value }: { key: number | string; value: number | string }): string {
  const amount = Math.abs(Number(value));
  const kind = getBuildAttr(key)?.[4].calcu;
  return kind === 0 ? toPercent(amount) : kind === 1 ? String(amount) : '';
}

const troops: Record<number, number> = { 14: 2, 15: 1, 16: 4, 17: 3 };

/** The troop type that a barracks trains; 0 for any other building. */
export function getArmyTypeByBuildType(type: number): number {
  return troops[type] ?? 0;
}
