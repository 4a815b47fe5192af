import type { Screen } from '../features';

declare global {
  interface Features {
    /** The divine weapons, for the hero that it is given. */
    ShenbingPanel: { heroId: number; heroIndex: number; show(weapon: number): void };
    ShenbingBagDialog: Screen;
  }
}
