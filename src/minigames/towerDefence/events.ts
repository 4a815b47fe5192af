import { EventSource, type Fn } from '../../engine';

export const EventName = {
  ShowGameUI: 'ShowGameUI',
  HideGameUI: 'HideGameUI',
  ShowGameOverUI: 'ShowGameOverUI',
  HideGameOverUI: 'HideGameOverUI',
  ShowPlayListUIUI: 'ShowPlayListUIUI',
  HidePlayListUIUI: 'HidePlayListUIUI',
  /** Somebody has fallen: the soldier. */
  DogfaceDeath: 'DogfaceDeath',
  /** Somebody has come through: what it costs, and the soldier. */
  DogfaceAttack: 'DogfaceAttack',
  LevelWin: 'LevelWin',
  LevelErr: 'LevelErr',
} as const;

type Name = keyof typeof EventName;

export class EventControl {
  private readonly source = new EventSource();

  /** Tells whether anybody listened. */
  emit(name: Name, data?: unknown): boolean {
    return this.source.emit(name, data);
  }

  on(name: Name, caller: unknown, listener: Fn, args?: unknown[]): void {
    this.source.on(name, caller, listener, args);
  }

  once(name: Name, caller: unknown, listener: Fn, args?: unknown[]): void {
    this.source.once(name, caller, listener, args);
  }

  off(name: Name, caller: unknown, listener: Fn): void {
    this.source.off(name, caller, listener);
  }

  offAll(caller: unknown): void {
    this.source.offOwner(caller);
  }
}

/** What the screens of the game tell one another. */
export const events = new EventControl();
