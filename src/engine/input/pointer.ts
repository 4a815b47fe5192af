import { clock } from '../clock';
import { ScrollArea } from '../controls/scrollArea';
import { dragging } from '../drag';
import { Event, Press } from '../event';
import { guard, throwFailures } from '../failures';
import { Point } from '../geometry';
import type { Sprite } from '../sprite';
import { stage } from '../stage';
import { nodeAt } from './hit';
import { endTyping } from './textInput';

/** A finger trembles: under this, in design px, it has not moved. */
const TREMBLE = 4;
/** Beyond this a press that drags or scrolls something is no click any more. */
const GESTURE = 10;

/** A second tap so soon after the first, in ms, and so near, in design px, belongs to it. */
const DOUBLE_TAP = { ms: 400, px: 24 };

/** When and where something was tapped. */
interface Tap {
  readonly at: number;
  readonly x: number;
  readonly y: number;
}

/** A press in progress. Chains of nodes lead from the deepest up to the stage. */
class HeldPress {
  /** Where on each node of the chain the press was. */
  readonly spots: Point[];
  readonly scrollAreas: ScrollArea[];
  scrolling: ScrollArea | null = null;
  dragging: Sprite | null = null;
  dragStarted = false;
  moved = false;
  /** Whether the press has dragged or scrolled anything. */
  becameDrag = false;
  mayClick = true;
  lastX: number;
  lastY: number;

  constructor(
    readonly chain: readonly Sprite[],
    under: readonly Sprite[],
    readonly x: number,
    readonly y: number,
  ) {
    const at = new Point(x, y - stage.y);
    this.spots = chain.map(node => node.fromStage(at));
    this.scrollAreas = under.filter(node => node instanceof ScrollArea);
    this.lastX = x;
    this.lastY = y;
  }
}

/**
 * Mouse and first finger alike. The display calls it inside the browser's own events, with the place on the canvas in
 * design units.
 */
class Pointer {
  /** How many there have been. */
  clicks = 0;
  /** Whether the listeners of one are at work. */
  isClicking = false;
  private held: HeldPress | null = null;
  /** The nodes that the pointer is over. */
  private over: readonly Sprite[] = [];
  /** The last click. */
  private tapped = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0, chain: [] as readonly Sprite[] };
  private isSpent = false;

  down(x: number, y: number): void {
    if (this.held !== null) this.cancel();
    place(x, y);
    const under = nodesAt(x, y);
    const chain = this.hearing(under);
    const held = new HeldPress(chain, under, x, y);
    held.mayClick = chain === under;
    this.held = held;
    guard(() => endTyping(under));
    for (const area of held.scrollAreas) if (area.halt()) held.mayClick = false;
    this.hover(chain);
    climb(Event.MOUSE_DOWN, chain);
    throwFailures();
  }

  move(x: number, y: number): void {
    if (x === stage.pointerX && y === stage.pointerY && this.over.length > 0) return;
    place(x, y);
    const held = this.held;
    if (held !== null && !held.moved) {
      if (Math.hypot(x - held.x, y - held.y) < TREMBLE) return;
      held.moved = true;
    }
    const chain = this.hearing(nodesAt(x, y));
    this.hover(chain);
    climb(Event.MOUSE_MOVE, chain);
    if (held !== null && held === this.held) this.pull(held, x, y);
    throwFailures();
  }

  up(x: number, y: number): void {
    place(x, y);
    this.release(nodesAt(x, y));
    throwFailures();
  }

  /** The system took the touch away. */
  cancel(): void {
    this.release([], true);
    this.leave();
  }

  /** The mouse left the canvas, or the finger was lifted from it. */
  leave(): void {
    this.hover([]);
    throwFailures();
  }

  /** The present press ends without a click: it has done something else already. */
  callOffClick(): void {
    if (this.held !== null) this.held.mayClick = false;
  }

  /**
   * This goes: when it was tapped just now, the second half of a double tap is not meant for what lies below. Left out,
   * something has come instead, and the tap was not meant for that either.
   */
  spendDoubleTap(node?: Sprite): void {
    if (!node || this.tapped.chain.includes(node)) this.isSpent = true;
  }

  /** Whether a press here and now only ends a double tap that has done its work. */
  isEcho(x: number, y: number): boolean {
    return this.isSpent && this.repeats(this.tapped, x, y);
  }

  /** Whether a tap here and now is the second half of a double tap that began with this one. */
  repeats(tap: Tap, x = stage.pointerX, y = stage.pointerY): boolean {
    return !clock.reached(tap.at + DOUBLE_TAP.ms) && Math.hypot(x - tap.x, y - tap.y) < DOUBLE_TAP.px;
  }

  /** What a tap here would be for, were the cover not there: the foremost node that does something then, or null. */
  meantBelow(cover: Sprite, x: number, y: number): Sprite | null {
    const { mouseEnabled } = cover;
    cover.mouseEnabled = false;
    const chain = nodesAt(x, y);
    cover.mouseEnabled = mouseEnabled;
    const reacts = (node: Sprite) => node.disabled || node.reactsTo(Event.CLICK) || node.reactsTo(Event.MOUSE_DOWN);
    return chain.find(node => node !== stage && reacts(node)) ?? null;
  }

  wheel(x: number, y: number, across: number, down: number): void {
    nodesAt(x, y).some(node => node instanceof ScrollArea && node.wheel(across, down));
    throwFailures();
  }

  startDrag(node: Sprite): void {
    const held = this.held;
    if (held === null || held.scrolling !== null) return;
    held.dragging = node;
    held.dragStarted = false;
    held.lastX = stage.pointerX;
    held.lastY = stage.pointerY;
  }

  stopDrag(node: Sprite): void {
    const held = this.held;
    if (held?.dragging === node) endDrag(held);
  }

  /** Those of a chain that hear the pointer: only the stage, when a disabled node is in the way. */
  private hearing(chain: readonly Sprite[]): readonly Sprite[] {
    // A node that is disabled while it is pressed still gets the release.
    return chain.some(node => node.disabled && !this.held?.chain.includes(node)) ? [stage] : chain;
  }

  private hover(chain: readonly Sprite[]): void {
    // What is being scrolled is not under the finger, it goes with it.
    if (this.held?.scrolling && chain.length > 0) chain = chainOf(this.held.scrolling);
    const before = this.over;
    this.over = chain;
    for (const node of before) if (!chain.includes(node)) send(node, Event.MOUSE_OUT, before[0]);
    for (const node of chain) if (!before.includes(node)) send(node, Event.MOUSE_OVER, chain[0]);
  }

  /** Moves what the press drags or scrolls. */
  private pull(held: HeldPress, x: number, y: number): void {
    const far = Math.hypot(x - held.x, y - held.y);
    if (held.dragging !== null) {
      if (far > GESTURE) held.mayClick = false;
      drag(held, held.dragging, x, y);
      return;
    }
    if (held.scrolling === null && far <= GESTURE) return;
    const area = held.scrolling ?? held.scrollAreas.find(area => area.takesPull(x - held.x, y - held.y));
    if (area === undefined) return;
    if (held.scrolling === null) {
      held.scrolling = area;
      held.mayClick = false;
      held.becameDrag = true;
      // The content starts from where it is, without a leap.
      held.lastX = held.x + ((x - held.x) * GESTURE) / far;
      held.lastY = held.y + ((y - held.y) * GESTURE) / far;
      this.hover(this.over);
      guard(() => area.beginPull());
    }
    const from = new Point(held.lastX, held.lastY);
    held.lastX = x;
    held.lastY = y;
    guard(() => area.pull(from, new Point(x, y)));
  }

  /** Ends the press over a chain of nodes, which is empty off the canvas. */
  private release(under: readonly Sprite[], calledOff = false): void {
    const held = this.held;
    if (held === null) return;
    const chain = this.hearing(under);
    const clicked = held.mayClick && chain === under ? this.clickedBy(held, chain) : [];
    guard(() => held.scrolling?.endPull());
    climb(Event.MOUSE_UP, chain, { dragged: held.becameDrag, calledOff });
    endDrag(held);
    this.held = null;
    if (!held.mayClick || clicked.length === 0 || clicked.some(node => node.disabled)) return;
    this.tapped = { at: clock.now, x: held.x, y: held.y, chain: clicked };
    this.isSpent = false;
    this.clicks++;
    this.isClicking = true;
    climb(Event.CLICK, clicked);
    this.isClicking = false;
  }

  /** The chain from the deepest node up that press and release both hit. */
  private clickedBy(held: HeldPress, chain: readonly Sprite[]): readonly Sprite[] {
    if (chain.length === 0) return [];
    const node = held.chain.find((node, i) => chain.includes(node) || this.movedAway(node, held, held.spots[i]));
    return node === undefined ? [] : chainOf(node);
  }

  /** Whether the node would have been hit again, had it not moved since the press. */
  private movedAway(node: Sprite, held: HeldPress, spot: Point): boolean {
    if (!node.onStage) return false;
    const now = node.toStage(spot);
    const x = now.x - held.x;
    const y = now.y + stage.y - held.y;
    if (Math.abs(x) + Math.abs(y) < 0.01) return false;
    return this.hearing(nodesAt(stage.pointerX + x, stage.pointerY + y)).includes(node);
  }
}

/** From the deepest node under a place of the canvas up to the stage; none beyond its edge. */
function nodesAt(x: number, y: number): Sprite[] {
  if (x < 0 || y < 0 || x >= stage.width || y >= stage.height) return [];
  return chainOf(nodeAt(stage, x, y - stage.y) ?? stage);
}

function place(x: number, y: number): void {
  stage.pointerX = x;
  stage.pointerY = y;
}

function chainOf(node: Sprite): Sprite[] {
  const chain = [];
  for (let at: Sprite | null = node; at !== null; at = at.parent) chain.push(at);
  return chain;
}

function send(node: Sprite, type: string, target: Sprite): void {
  const press = new Press(type, target, stage.pointerX, stage.pointerY);
  press.currentTarget = node;
  guard(() => node.emit(type, press));
}

function climb(type: string, chain: readonly Sprite[], end?: Pick<Press, 'dragged' | 'calledOff'>): void {
  // Off the canvas the stage still hears what becomes of the press.
  if (chain.length === 0) chain = [stage];
  const press = new Press(type, chain[0], stage.pointerX, stage.pointerY);
  Object.assign(press, end);
  for (const node of chain) {
    press.currentTarget = node;
    guard(() => node.emit(type, press));
    if (press.stopped) return;
  }
}

function drag(held: HeldPress, node: Sprite, x: number, y: number): void {
  if (!held.dragStarted) {
    held.dragStarted = true;
    held.becameDrag = true;
    send(node, Event.DRAG_START, node);
    if (held.dragging !== node) return;
  }
  if (node.parent !== null) {
    const from = node.parent.fromStage(new Point(held.lastX, held.lastY));
    const to = node.parent.fromStage(new Point(x, y));
    node.x += to.x - from.x;
    node.y += to.y - from.y;
  }
  held.lastX = x;
  held.lastY = y;
  send(node, Event.DRAG_MOVE, node);
}

function endDrag(held: HeldPress): void {
  const node = held.dragging;
  held.dragging = null;
  if (node !== null && held.dragStarted) send(node, Event.DRAG_END, node);
}

export const pointer = new Pointer();

dragging.start = node => pointer.startDrag(node);
dragging.stop = node => pointer.stopDrag(node);
