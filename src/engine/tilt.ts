import { Event } from './event';
import { EventSource } from './eventSource';
import { ports } from './ports';
import { stage } from './stage';
import { timer } from './timers';

/** How the device is held, in degrees: turned about the axis through the screen, towards the player, and to the side. */
export interface Lean {
  alpha: number;
  beta: number;
  gamma: number;
}

/** What stands in for a device that tells nothing, in degrees to the side. */
const FINGER_AT_EDGE = 30;
const ARROW_KEY = 20;

/**
 * Tells how the device leans: `CHANGE` at each step, whatever the pace of the device, as long as somebody listens. Where
 * the device tells nothing, a held finger or mouse leans it towards its side of the stage, and so do the arrow keys.
 */
class Tilt extends EventSource {
  private told: Lean | null = null;
  private leave: (() => void) | undefined;
  private isHeld = false;
  private readonly keys = new Set<string>();

  /** Some devices tell only who has been allowed to know, and ask the player only inside a tap. */
  ask(): void {
    ports.tilt?.ask();
  }

  protected override onListening(_type: string, any: boolean): void {
    this.leave?.();
    this.leave = undefined;
    stage.offOwner(this);
    timer.clear(this, this.tell);
    if (!any) return;
    this.told = null;
    this.isHeld = false;
    this.keys.clear();
    this.leave = ports.tilt?.listen(lean => {
      this.told = lean;
    });
    stage.on(Event.MOUSE_DOWN, this, this.hold, [true]).on(Event.MOUSE_UP, this, this.hold, [false]);
    stage
      .on(Event.KEY_DOWN, this, ({ code }) => this.keys.add(code))
      .on(Event.KEY_UP, this, ({ code }) => this.keys.delete(code));
    timer.frame(this, this.tell);
  }

  private hold(isHeld: boolean): void {
    this.isHeld = isHeld;
  }

  private tell(): void {
    this.emit(Event.CHANGE, this.told ?? { alpha: 0, beta: 0, gamma: this.standIn() });
  }

  private standIn(): number {
    const keys = Number(this.keys.has('ArrowRight')) - Number(this.keys.has('ArrowLeft'));
    if (keys !== 0 || !this.isHeld) return keys * ARROW_KEY;
    return ((stage.pointerX * 2) / stage.width - 1) * FINGER_AT_EDGE;
  }
}

export const tilt = new Tilt();
