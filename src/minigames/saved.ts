import { storage } from '../engine';

// What a game keeps on the device may be damaged: whatever is missing or makes no sense is as for a new player.

export type Saved = Record<string, unknown>;

export const record = (value: unknown): Saved => (typeof value === 'object' && value !== null ? (value as Saved) : {});
export const list = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
export const count = (value: unknown, otherwise = 0) =>
  Number.isSafeInteger(value) && Number(value) >= 0 ? Number(value) : otherwise;

/** Null for a new player. */
export function readSaved(key: string): Saved | null {
  try {
    let saved: unknown = JSON.parse(storage.get(key) || 'null');
    // Some were written as a text within a text.
    if (typeof saved === 'string') saved = JSON.parse(saved || 'null');
    return typeof saved === 'object' ? (saved as Saved | null) : null;
  } catch {
    return null;
  }
}
