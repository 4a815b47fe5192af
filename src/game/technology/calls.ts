/*
 * Types the technology screen as reached through `features`: a TabScreen with techXZ and
 * showPNC().
 */
import type { TabScreen } from '../features';

declare global {
  interface Features {
    TechPanel: TabScreen & { techXZ: number; showPNC(): void };
  }
}
