import type { Panel } from '../../ui';

declare global {
  interface Features {
    CavePanel: Panel;
  }
}
