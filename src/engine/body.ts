import { Component } from './component';
import { Event } from './event';
import { Point, Rect } from './geometry';
import { registerComponent } from './scene/registry';
import type { Sprite } from './sprite';
import { stage } from './stage';
import { timer } from './timers';
import { toAncestor } from './transform';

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
}

registerComponent('Body', Body);

const bodies = new Set<Body>();

function tellTouches(): void {
  const boxes = new Map<Body, Rect>();
  const byKind = new Map<string, Body[]>();
  for (const body of bodies) {
    boxes.set(body, boxOf(body.owner));
    const alike = byKind.get(body.kind);
    if (alike) alike.push(body);
    else byKind.set(body.kind, [body]);
  }
  // Of hundreds of shots each is held only against what it may hit.
  for (const [body, box] of boxes)
    for (const kind of body.meets.split(','))
      // Whoever heard of a touch may have taken either away, or made it something else.
      for (const other of byKind.get(kind) ?? [])
        if (other !== body && bodies.has(body) && bodies.has(other) && other.kind === kind)
          compare(body, other, overlap(box, boxes.get(other)!));
}

function compare(body: Body, other: Body, touches: boolean): void {
  if (touches === body.$touched.has(other)) return;
  if (!touches) {
    body.$touched.delete(other);
    other.$touched.delete(body);
    return;
  }
  body.$touched.add(other);
  other.$touched.add(body);
  body.owner.emit(Event.TOUCH, other.owner);
  other.owner.emit(Event.TOUCH, body.owner);
}

/** The node's own, however far its pictures reach. */
function boxOf(node: Sprite): Rect {
  const from = toAncestor(new Point(), node, stage);
  const to = toAncestor(new Point(node.width, node.height), node, stage);
  return new Rect(Math.min(from.x, to.x), Math.min(from.y, to.y), Math.abs(to.x - from.x), Math.abs(to.y - from.y));
}

const overlap = (a: Rect, b: Rect) => a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

declare global {
  interface SceneComponents {
    Body: Body;
  }
}
