import type { Panel } from '../../ui';

declare global {
  interface Features {
    CavePanel: Panel & { pause(): void; hide(): void; resume(): void };
  }
}
