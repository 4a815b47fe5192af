declare global {
  interface Features {
    GameHelpPanel: { showVideoRecord(): void };
  }
}

export {};
