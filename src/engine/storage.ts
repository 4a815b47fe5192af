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
};
