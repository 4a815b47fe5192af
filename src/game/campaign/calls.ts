import type { Screen, TabScreen } from '../features';

declare global {
  interface Features {
    /** The debate of the opening story. */
    ArguePanel: TabScreen;
    /** The ways into the cave. */
    CaveDoorPanel: Screen;
  }
}
