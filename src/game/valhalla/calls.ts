import type { TabHub, TabPage } from '../../ui';

declare global {
  interface Features {
    /** Curios. */
    QWZTip: { showTip(itemID: number): void };
    /** The pavilion of curios: `extPara` is the tab on which it shows next, 0 for common ones, 1 for those of one hero. */
    ValhallaQWZPanel: TabPage & { extPara: number };
    /** Camp runes. A hub calls `ask` when their tab is chosen, and waits: the answer enters the tab, or refuses it. */
    ValhallaLingwenPanel: TabPage & { ask(hub: TabHub, tab: number): void };
  }
}
