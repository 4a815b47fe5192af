import { Global } from '../Global';

/** All of a record but `useMax`. Its lists are shared. */
export function itemCopy<Item extends { useMax: number }>(target: Item, item: Item): void {
  Object.assign(target, { ...item, useMax: target.useMax });
}

/** In that edition nothing is for sale. */
export function isDLMT(): boolean {
  return Global.isDlmt();
}
