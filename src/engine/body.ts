import { Component } from './component';
import { Event } from './event';
import type { Rect } from './geometry';
import { registerComponent } from './scene/registry';
import { stage } from './stage';
import { timer } from './timers';

/**
 * Lets a node move straight, and tells when its box begins to touch that of another: `Event.TOUCH` with the other node, on
 * both. Nothing is pushed apart, and code may move the node as well.
 */
export class Body extends Component {
  /** In px for each step. */
  velocityX = 0;
  velocityY = 0;
  kind = '';
  /** The kinds that it touches, parted by commas. It is enough if one of two says so. */
  meets = '';
  /** What it touches already. */
  readonly $touched = new Set<Body>();

  override onEnable(): void {
    bodies.add(this);
  }

  override onDisable(): void {
    bodies.delete(this);
    for (const other of this.$touched) other.$touched.delete(this);
    this.$touched.clear();
  }

  override onUpdate(): void {
    this.owner.x += this.velocityX;
    this.owner.y += this.velocityY;
    // Once all have moved.
    timer.later(bodies, tellTouches);
  }

  $meets(other: Body): boolean {
    return this.meets.split(',').includes(other.kind);
  }
}

registerComponent('Body', Body);

const bodies = new Set<Body>();

function tellTouches(): void {
  const boxes = Array.from(bodies, body => [body, body.owner.boundsIn(stage)] as const);
  for (const [i, [body, box]] of boxes.entries())
    for (const [other, otherBox] of boxes.slice(i + 1)) {
      // Whoever heard of a touch may have taken either away.
      if (!bodies.has(body) || !bodies.has(other) || !(body.$meets(other) || other.$meets(body))) continue;
      const isNew = !body.$touched.has(other);
      if (!overlap(box, otherBox)) {
        body.$touched.delete(other);
        other.$touched.delete(body);
      } else if (isNew) {
        body.$touched.add(other);
        other.$touched.add(body);
        body.owner.emit(Event.TOUCH, other.owner);
        other.owner.emit(Event.TOUCH, body.owner);
      }
    }
}

const overlap = (a: Rect, b: Rect) => a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

declare global {
  interface SceneComponents {
    Body: Body;
  }
}
