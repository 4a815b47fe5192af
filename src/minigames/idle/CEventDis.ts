/*
 * Passes named events between screens through one shared source, so that sender and listener need
 * not know each other.
 */
import { EventSource, type Fn } from '../../engine';

/** What the screens of this game tell one another. */
export class CEventDis {
  static readonly eventDispatcher = new EventSource();

  static Emit(name: string, arg?: unknown): void {
    CEventDis.eventDispatcher.emit(name, arg);
  }

  static AddNotice(name: string, caller: unknown, listener: Fn, arg?: unknown): void {
    // A bound argument goes along as a list of one; undefined counts as none.
    CEventDis.eventDispatcher.on(name, caller, listener, arg === undefined ? undefined : [arg]);
  }

  static removeNotice(name: string, caller: unknown, listener: Fn): void {
    CEventDis.eventDispatcher.off(name, caller, listener);
  }
}
