declare global {
  interface Features {
    /** Curios. */
    QWZTip: { showTip(itemID: number): void };
  }
}

export {};
