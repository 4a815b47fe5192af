/*
 * Reads from the bits of redPointFlag what a god can do: 10 means both.
 */
import type { PET_BASE_INFO } from '../../net';

type Flagged = Pick<PET_BASE_INFO, 'redPointFlag'>;

export const canLevelUp = ({ redPointFlag }: Flagged) => (redPointFlag & 2) !== 0;
export const canStar = ({ redPointFlag }: Flagged) => (redPointFlag & 8) !== 0;
