declare global {
  interface Features {
    // Tokens for them have been bought.
    DrawcardPanel: { GC_ITEM_BUY(id: number): void; onBuyAgain(): void };
  }
}

export {};
