/*
 * Routes the server's answers about war souls: the shared state in WarSoul changes first, and the
 * panels redraw from it.
 */
import { handle } from '../../../net';
import { HeroMainPanel } from '../../hero/HeroMainPanel';
import { HeroWuHunPanel } from './HeroWuHunPanel';
import { WarSoul } from './WarSoul';
import { WuHunLockPanel } from './WuHunLockPanel';
import { WuHunLvUpPanel } from './WuHunLvUpPanel';

const tab = HeroWuHunPanel.instance;

/** The player may have gone on to another hero before the answer came. */
function take(heroIndex: number, dot: number): boolean {
  const isOurs = heroIndex === WarSoul.heroIndex;
  if (isOurs) WarSoul.dot = dot;
  // Runs for a foreign answer too, but shows the stored dot, which that answer has not touched.
  if (WarSoul.isCurrent) HeroMainPanel.instance.upWuhunRedPoint(WarSoul.dot);
  return isOurs;
}

handle('HeroHandler', {
  GC_WUHUN_JUEXING_QUERY: (...state) => tab.GC_WUHUN_JUEXING_QUERY(...state),
  GC_WUHUN_JUEXING_UP(heroIndex, node, dot): void {
    if (!take(heroIndex, dot)) return;
    // Must come first, as the tab looks the node up in WarSoul.nodes.
    WarSoul.GC_WUHUN_JUEXING_UP(node);
    tab.GC_WUHUN_JUEXING_UP(node);
  },
  GC_WUHUN_UNLOCK(heroIndex, dot): void {
    if (!take(heroIndex, dot)) return;
    WarSoul.isLocked = false;
    // Waking can start on either panel; the lock panel, if open, plays the effect.
    if (WuHunLockPanel.instance.inStage()) WuHunLockPanel.instance.GC_WUHUN_UNLOCK();
    else tab.GC_WUHUN_UNLOCK();
  },
  GC_WUHUN_LV_QUERY: (...state) => WuHunLvUpPanel.instance.GC_WUHUN_LV_QUERY(...state),
  GC_WUHUN_LV_UP(heroIndex, dot): void {
    if (!take(heroIndex, dot)) return;
    tab.GC_WUHUN_LV_UP();
    WuHunLvUpPanel.instance.GC_WUHUN_LV_UP();
  },
});
