import type { Screen } from '../features';

declare global {
  interface Features {
    /** The divine weapons, for the hero that it is given. */
    ShenbingPanel: { heroId: number; heroIndex: number; show(weapon: number): void };
    ShenbingBagDialog: Screen;
    /** The hub of divine weapons, curios and camp runes. */
    ShenbingMainPanel: Screen & { readonly SHENBING: number; readonly QIWU: number; readonly LINGWEN: number };
  }
}
