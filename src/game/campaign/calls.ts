import type { LoveIcon } from '../../net';
import type { Screen, TabScreen } from '../features';

declare global {
  interface Features {
    /** The debate of the opening story. */
    ArguePanel: TabScreen;
    /** A confidant's wish. */
    ConfidantTaskPanel: { show(task: LoveIcon): void };
    /** The ways into the cave. */
    CaveDoorPanel: Screen;
  }
}
