/*
 * Static calls go straight to one shared emitter, so a sender and its listeners need no reference
 * to each other. A registration is described by type, caller and function, and a caller passes the
 * same three to off to end it.
 */
import { EventSource, type Fn } from '../engine';

/** The channel through which loosely coupled parts tell each other that something changed. */
export class GameEventManager extends EventSource {
  static readonly instance = new GameEventManager();

  /**
   * There is room for one payload; a sender with several values has to pack them into one.
   */
  static event(type: string, data?: unknown): void {
    GameEventManager.instance.emit(type, data);
  }

  static on(type: string, caller: unknown, listener: Fn, args?: unknown[]): void {
    GameEventManager.instance.on(type, caller, listener, args);
  }

  static once(type: string, caller: unknown, listener: Fn, args?: unknown[]): void {
    GameEventManager.instance.once(type, caller, listener, args);
  }

  static off(type: string, caller: unknown, listener: Fn, onceOnly = false): void {
    GameEventManager.instance.off(type, caller, listener, onceOnly);
  }

  static hasListener(type: string): boolean {
    return GameEventManager.instance.has(type);
  }
}
