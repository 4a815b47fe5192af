declare global {
  interface Features {
    /** Packs that the server offers at the right moment, by the kind of the moment. */
    GiftPanel: { isOpen(kind: string): boolean; getTime(kind: string): number; openByType(kind: string): void };
  }
}

export {};
