/*
 * Declares the throne screen in Features as a plain Screen.
 */
import type { Screen } from '../../features';

declare global {
  interface Features {
    /** The thrones. */
    KingJJPanel: Screen;
  }
}
