import type { Screen } from '../features';

declare global {
  interface Features {
    ZahuopuPanel: Screen;
  }
}
