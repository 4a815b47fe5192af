import type { GridData } from '../../ui';

const BEST = 6;

/** How the tabs of the bag are narrowed. */
export const BagDefine = {
  /** The best colour takes in what is better still. */
  filter1: (data: GridData, colour: number): boolean => Math.min(data.getColor(), BEST) === colour,
  filter2: (data: GridData, camp: number): boolean => data.camp === camp,
};
