import type { ItemData, NdCustomNet } from '../../../net';

/** A place of a gift that the player fills: with one of these. */
export interface Choice {
  offers: readonly ItemData[];
  /** What the server knows that he wants. */
  stored: ItemData | undefined;
}

/** Those that the gift has: up to three. */
export function choicesOf({ first, second, third, one, two, three }: NdCustomNet): Choice[] {
  const all = [
    { offers: first, stored: one[0] },
    { offers: second, stored: two[0] },
    { offers: third, stored: three[0] },
  ];
  return all.filter(({ offers }) => offers.length > 0);
}

export const EMPTY = 'res/image/com/grid/image_gridAdd.png';
export const SOLD = 2;
