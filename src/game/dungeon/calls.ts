import type { Shown } from '../features';

declare global {
  interface Features {
    /** `camp` is the tower it shows: 0 for the one of all camps. */
    HuanjingTowerPanel: Shown & { readonly camp: number; show(camp: number): void };
  }
}
