import { EventSource, type Fn } from '../../engine';

/** Tells what the hero runs into, by its kind: `buff` with the kind of the gain, `monster` or `finish`. */
export class EventManager extends EventSource {
  private static instance: EventManager | null = null;

  static GetInstance(): EventManager {
    return (EventManager.instance ??= new EventManager());
  }

  AddListener(name: string, callback: Fn, target: unknown): void {
    this.on(name, target, callback);
  }

  RemoveListener(name: string, callback: Fn, target: unknown): void {
    this.off(name, target, callback);
  }

  RemoveAllListener(name: string): void {
    this.offAll(name);
  }

  ResetAllListener(): void {
    this.offAll();
  }

  EmitEvent(name: string, data?: unknown): void {
    this.emit(name, data);
  }
}
