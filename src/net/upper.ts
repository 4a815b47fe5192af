/** What the connection calls in the rooms above it. Each is entered as its room loads; an empty place does nothing. */
export interface Upper {
  /** The game connection is open: log in. */
  login(account: string): void;
  /** The text line of the loading screen. */
  showTip(text: string): void;
  showDisconnect(): void;
}

export const upper: Partial<Upper> = {};
