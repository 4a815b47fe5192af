import type { Lean } from './tilt';

/** A decoded picture. `source` is what the renderer uploads; without a page there is only the size. */
export interface Bitmap2D {
  width: number;
  height: number;
  source?: unknown;
}

/** What the page and Node do apart. */
export interface Ports {
  /** Rejects when there is no such file. */
  fetch(address: string, kind: 'text' | 'bytes'): Promise<string | ArrayBuffer>;
  picture(address: string): Promise<Bitmap2D>;
  /** Adds one weight of a family: 400 is normal, 700 bold. */
  font(family: string, address: string, weight: number): Promise<void>;
  /** Asked only for characters outside the width tables. */
  measureChar(font: string, size: number, char: string): number | null;
  /** Wall clock in ms. */
  now(): number;
  storage: { getItem(key: string): string | null; setItem(key: string, value: string): void; removeItem(key: string): void };
  /** Without it nothing is heard. */
  sound?: SoundPort;
  /** Without it nothing is known of how the device is held. */
  tilt?: TiltPort;
}

export interface TiltPort {
  /** Asks the player to allow it, where that is needed. */
  ask(): void;
  /** Returns a function that stops listening. */
  listen(told: (lean: Lean) => void): () => void;
}

export interface SoundPort {
  /** Whether we can be heard now: not before the first touch, nor while nobody looks. */
  readonly awake: boolean;
  decode(file: ArrayBuffer): Promise<unknown>;
  /** `ended` is not called after a stop. */
  play(sound: unknown, how: { volume: number; rate: number; endless: boolean }, ended: () => void): Playing;
}

export interface Playing {
  volume: number;
  stop(): void;
}

const kept = new Map<string, string>();

/** Until the start sets others: nothing can be loaded, and what is stored lasts as long as the program. */
export const ports: Ports = {
  fetch: address => Promise.reject(new Error(`no files here: ${address}`)),
  picture: address => Promise.reject(new Error(`no pictures here: ${address}`)),
  font: () => Promise.resolve(),
  measureChar: () => null,
  now: () => Date.now(),
  storage: {
    getItem: key => kept.get(key) ?? null,
    setItem: (key, value) => void kept.set(key, value),
    removeItem: key => void kept.delete(key),
  },
};

export function setPorts(given: Partial<Ports>): void {
  Object.assign(ports, given);
}
