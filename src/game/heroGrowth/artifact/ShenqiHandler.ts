/*
 * Passes both artifact answers to the one BaoWuPanel with their arguments unchanged.
 */
import { handle } from '../../../net';
import { BaoWuPanel } from './BaoWuPanel';

handle('HeroHandler', {
  GC_SHENQI_UPLV_QUERY: (...terms) => BaoWuPanel.instance.GC_SHENQI_UPLV_QUERY(...terms),
  GC_SHENQI_UPLV_DO: (...result) => BaoWuPanel.instance.GC_SHENQI_UPLV_DO(...result),
});
