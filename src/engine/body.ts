import { Component } from './component';
import { Event } from './event';
import { type Matrix, Point, Rect } from './geometry';
import { registerComponent } from './scene/registry';
import type { Sprite } from './sprite';
import { stage } from './stage';
import { timer } from './timers';
import { localMatrix } from './transform';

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
    if (this.velocityX !== 0) this.owner.x += this.velocityX;
    if (this.velocityY !== 0) this.owner.y += this.velocityY;
    if (isAsked) return;
    isAsked = true;
    // Once all have moved.
    timer.later(bodies, tellTouches);
  }
}

registerComponent('Body', Body);

const bodies = new Set<Body>();
/** The touches of this step are going to be told. */
let isAsked = false;

/** There may be hundreds of shots: each is held only against what it may hit. */
function tellTouches(): void {
  isAsked = false;
  const byKind = new Map<string, Body[]>();
  for (const body of bodies) {
    const alike = byKind.get(body.kind);
    if (alike) alike.push(body);
    else byKind.set(body.kind, [body]);
  }
  const boxOf = measure();
  // Whoever heard of a touch may have taken either away, or made it something else.
  for (const body of [...bodies])
    for (const kind of body.meets.split(','))
      for (const other of byKind.get(kind) ?? [])
        if (other !== body && bodies.has(body) && bodies.has(other) && other.kind === kind)
          compare(body, other, overlap(boxOf(body), boxOf(other)));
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

/** Tells the boxes on the stage: the nodes' own, however far their pictures reach. Those side by side share their way there. */
function measure(): (body: Body) => Rect {
  const boxes = new Map<Body, Rect>();
  const ways = new Map<Sprite, Matrix>();
  const wayOf = (node: Sprite): Matrix => {
    let way = ways.get(node);
    if (!way) {
      way = localMatrix(node);
      if (node.parent && node.parent !== stage) way.append(wayOf(node.parent));
      ways.set(node, way);
    }
    return way;
  };
  return body => {
    let box = boxes.get(body);
    if (!box) {
      const { owner } = body;
      const way = localMatrix(owner);
      if (owner.parent !== stage) way.append(wayOf(owner.parent!));
      const from = way.apply(new Point());
      const to = way.apply(new Point(owner.width, owner.height));
      box = new Rect(Math.min(from.x, to.x), Math.min(from.y, to.y), Math.abs(to.x - from.x), Math.abs(to.y - from.y));
      boxes.set(body, box);
    }
    return box;
  };
}

const overlap = (a: Rect, b: Rect) => a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

declare global {
  interface SceneComponents {
    Body: Body;
  }
}
