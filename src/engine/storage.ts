import { ports } from './ports';

/** What outlives the page. A missing key gives null, an empty one ''. */
export const storage = {
  get(key: string): string | null {
    return ports.storage.getItem(key);
  },

  set(key: string, value: string): void {
    ports.storage.setItem(key, value);
  },

  remove(key: string): void {
    ports.storage.removeItem(key);
  },

  /** Null for a missing key, and for what is no JSON. */
  getJson<T>(key: string): T | null {
    const text = storage.get(key);
    if (text === null) return null;
    try {
      return JSON.parse(text);
    } catch {
      return null;
    }
  },

  setJson(key: string, value: unknown): void {
    storage.set(key, JSON.stringify(value));
  },
};
