import type { Screen } from '../features';

declare global {
  interface Features {
    /** The ways into the cave. */
    CaveDoorPanel: Screen;
  }
}
