/*
 * Adds two screens to the global Features type, for type checking only.
 */
import type { Screen } from '../features';

declare global {
  interface Features {
    DailyTaskPanel: Screen;
    OnlineRewardPanel: Screen;
  }
}
