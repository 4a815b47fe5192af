/*
 * Declares in the global Features interface what GameHelpPanel offers to be called.
 */
import type { CombatVideoData } from '../../net';

declare global {
  interface Features {
    GameHelpPanel: { showVideoRecord(): void; GC_COMBAT_VIDEO_QUERY(list: readonly CombatVideoData[]): void };
  }
}
