/*
 * Hands the server's crystal messages to the level screen and the transformation screen. Importing
 * it is enough to register the handlers, and it also loads `ShuiJingTip`, which enters itself in
 * `features`.
 */
import { handle, Msg } from '../../../net';
import { ShuiJingChange } from './ShuiJingChange';
import './ShuiJingTip';
import { ShuiJingUpPanel } from './ShuiJingUpPanel';

const level = ShuiJingUpPanel.instance;
const change = ShuiJingChange.instance;

handle('HeroHandler', {
  GC_SHUIJING_UPLV_QUERY: (...terms) => level.GC_SHUIJING_UPLV_QUERY(...terms),
  GC_SHUIJING_UPLV_DO(heroId, heroIndex, crystal): void {
    level.GC_SHUIJING_UPLV_DO(heroId, heroIndex, crystal);
    // The hero screen still shows the crystal as it was.
    Msg.CG_HERO_EQUIP_QUERY(heroId, heroIndex);
  },
  // Only the crystal is passed on; the level screen adds the hero that it was opened for.
  GC_SHUIJING_BEST_QUERY: best => level.GC_SHUIJING_BEST_QUERY(best),
  GC_SHUIJING_TRANS_QUERY: (...terms) => change.GC_SHUIJING_TRANS_QUERY(...terms),
  GC_SHUIJING_TRANS_DO: (...result) => change.GC_SHUIJING_TRANS_DO(...result),
  GC_SHUIJING_TRANS_SAVE: () => change.GC_SHUIJING_TRANS_SAVE(),
});
