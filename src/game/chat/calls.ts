/*
 * Adds the types of three chat entries to the global Features.
 */
import type { Panel } from '../../ui';

declare global {
  interface Features {
    ChatPanel: Panel;
    ChatData: { clear(): void };
    KeyboardManager: { init(): void };
  }
}
