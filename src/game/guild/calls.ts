import type { TabScreen } from '../features';

declare global {
  interface Features {
    FamilyPanel: TabScreen;
  }
}
