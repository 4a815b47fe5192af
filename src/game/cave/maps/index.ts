import { hulaoPass } from './hulaoPass';
import { jiangdong } from './jiangdong';
import { sishuiPass } from './sishuiPass';
import { steppe } from './steppe';
import { xuzhou } from './xuzhou';
import { yellowTurbans } from './yellowTurbans';
import { yijing } from './yijing';

/** The maps of the caves: 1001, 1002 and so on. */
export const caveMaps = [yellowTurbans, sishuiPass, hulaoPass, yijing, xuzhou, jiangdong, steppe];
