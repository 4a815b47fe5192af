import type { Sprite } from './sprite';

/** How a node is held along one axis of its parent: by its start (left, top), its end (right, bottom) or its centre. */
export class Hold {
  start: number | undefined = undefined;
  end: number | undefined = undefined;
  center: number | undefined = undefined;
  /** The place must be worked out anew before it is read, so that a hundred changes in a row cost one reckoning. */
  stale = false;
  /** What the last reckoning gave. A node moved by hand stays there until a reckoning gives something else. */
  placed = Number.NaN;

  get holds(): boolean {
    return this.start !== undefined || this.end !== undefined || this.center !== undefined;
  }

  /** Held at both sides, which also decides the size. */
  get spans(): boolean {
    return this.start !== undefined && this.end !== undefined && this.center === undefined;
  }

  /** Where the node's origin comes to stand, so that its box, as seen, is held. A mirrored node has a negative size. */
  place(room: number, size: number, origin: number): number {
    if (this.center !== undefined) return room / 2 + this.center + origin - size / 2;
    if (this.start !== undefined) return this.start + origin - Math.min(size, 0);
    return room - this.end! + origin - Math.max(size, 0);
  }

  /** The room that a parent which fits its children must have for this one. */
  room(size: number): number {
    if (this.center !== undefined) return Math.abs(size) + 2 * Math.abs(this.center);
    return Math.abs(size) + (this.start ?? this.end!);
  }
}

export class Layout {
  readonly x = new Hold();
  readonly y = new Hold();

  get spans(): boolean {
    return this.x.spans || this.y.spans;
  }

  /** In a new parent the node is placed whatever its place was. */
  renew(): void {
    this.x.placed = Number.NaN;
    this.y.placed = Number.NaN;
    this.spoil();
  }

  /** To be called when something has changed that the position depends on. */
  spoil(): void {
    this.x.stale = this.x.holds;
    this.y.stale = this.y.holds;
  }
}

const FREE = new Layout();

/** The natural size of a node that fits its visible children, measured from its own corner. */
export function measureChildren(children: readonly Sprite[]): { width: number; height: number } {
  let width = 0;
  let height = 0;
  for (const child of children) {
    if (!child.visible) continue;
    const across = child.width * child.scaleX;
    const down = child.height * child.scaleY;
    const { x, y } = child.$layout ?? FREE;
    width = Math.max(width, x.holds ? x.room(across) : child.x - child.originX * child.scaleX + Math.max(across, 0));
    height = Math.max(height, y.holds ? y.room(down) : child.y - child.originY * child.scaleY + Math.max(down, 0));
  }
  return { width, height };
}
