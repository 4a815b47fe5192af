import { type Upper as Lower, upper as table } from '../core/upper';

/** What the connection calls in the rooms above it. */
export type Upper = Lower & {
  /** The game connection is open: log in. */
  login(account: string): void;
  /** The text line of the loading screen. */
  showTip(text: string): void;
  showDisconnect(): void;
};

export const upper = table as Partial<Upper>;
