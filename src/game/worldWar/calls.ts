declare global {
  interface Features {
    GameMap: { onResize(): void };
  }
}

export {};
