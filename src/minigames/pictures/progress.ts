import { storage } from '../../engine';
import { levels } from './levels';

/** A number that the browser keeps. Whatever else stands there counts as the least. */
function kept(key: string, least: number, most = Number.MAX_SAFE_INTEGER) {
  return {
    get value(): number {
      const found = Number(storage.get(key));
      return Number.isInteger(found) ? Math.min(Math.max(found, least), most) : least;
    },
    set value(value: number) {
      storage.set(key, `${value}`);
    },
  };
}

export const coins = kept('coinNum', 0);
/** How many levels are open. */
export const unlocked = kept('lvsNum', 1, levels.length);
/** The level that is played. */
export const chosen = kept('GameNum', 1, levels.length);

export function begin(): void {
  if (storage.get('isFrist')) return;
  storage.set('isFrist', 'true');
  coins.value = 0;
  unlocked.value = 1;
}
