import type { ItemData } from '../../net';
import { BagData } from '../../ui';

export const bagGems = () => BagData.getDatasByBagMainIndex(10);

/** 1 is a triangle, 2 a square, 3 a circle. */
export const gemTypeOf = ({ gem }: ItemData): number => gem[0]?.gemType ?? 0;
