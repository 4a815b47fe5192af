const pooled = new Map<string, Set<any>>();

/** Objects kept for their next use. */
export const pool = {
  take<T>(key: string, make: () => T): T {
    const items = pooled.get(key);
    if (items !== undefined) {
      for (const item of items) {
        items.delete(item);
        if (item.destroyed !== true) return item;
      }
    }
    return make();
  },

  /** A node is taken off its parent. */
  give(key: string, item: any): void {
    item.removeSelf?.();
    if (item.destroyed === true) return;
    let items = pooled.get(key);
    if (items === undefined) pooled.set(key, (items = new Set()));
    items.add(item);
  },

  clear(key: string): void {
    pooled.delete(key);
  },
};
