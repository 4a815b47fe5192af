import type { Cave } from './story';
import { yellowTurbans } from './yellowTurbans';

/** In their order. */
export const stories: readonly Cave[] = [yellowTurbans];
