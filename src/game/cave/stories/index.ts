import { hulaoPass } from './hulaoPass';
import { jiangdong } from './jiangdong';
import { sishuiPass } from './sishuiPass';
import { steppe } from './steppe';
import type { Cave } from './story';
import { xuzhou } from './xuzhou';
import { yellowTurbans } from './yellowTurbans';
import { yijing } from './yijing';

/** In their order. */
export const stories: readonly Cave[] = [yellowTurbans, sishuiPass, hulaoPass, yijing, xuzhou, jiangdong, steppe];
