import { Point } from './geometry';
import type { Sprite } from './sprite';

export const Event = {
  MOUSE_DOWN: 'mousedown',
  MOUSE_MOVE: 'mousemove',
  MOUSE_UP: 'mouseup',
  CLICK: 'click',
  MOUSE_OVER: 'mouseover',
  MOUSE_OUT: 'mouseout',
  DRAG_START: 'dragstart',
  DRAG_MOVE: 'dragmove',
  DRAG_END: 'dragend',
  KEY_DOWN: 'keydown',
  KEY_UP: 'keyup',
  /** The node entered the stage. */
  DISPLAY: 'display',
  /** The node left the stage. */
  UNDISPLAY: 'undisplay',
  RESIZE: 'resize',
  VISIBILITY_CHANGE: 'visibilitychange',
  FOCUS: 'focus',
  BLUR: 'blur',
  INPUT: 'input',
  ENTER: 'enter',
  CHANGE: 'change',
  /** A panel or list is about to scroll. */
  SCROLL: 'scroll',
  LINK: 'link',
  CELL_MOUSE: 'cellmouse',
  LOADED: 'loaded',
  LOAD_ERROR: 'loaderror',
  PLAYED: 'played',
  STOPPED: 'stopped',
  ENDED: 'ended',
  LABEL: 'label',
  ROUND: 'round',
  /** A `Body` has begun to touch another. */
  TOUCH: 'touch',
} as const;

const pointerTypes: ReadonlySet<string> = new Set([
  Event.MOUSE_DOWN,
  Event.MOUSE_MOVE,
  Event.MOUSE_UP,
  Event.CLICK,
  Event.MOUSE_OVER,
  Event.MOUSE_OUT,
]);

export function isPointerEvent(type: string): boolean {
  return pointerTypes.has(type);
}

/** What a pointer or key listener is given. */
export class Press {
  currentTarget: Sprite;
  /** Whether the press became a drag; told by the release. */
  dragged = false;
  /** Whether the press ended without a release, because the system took the touch away; told in place of the release. */
  calledOff = false;
  stopped = false;
  key?: string;
  code?: string;
  shift?: boolean;
  ctrl?: boolean;
  alt?: boolean;

  constructor(
    public type: string,
    public target: Sprite,
    public stageX = 0,
    public stageY = 0,
  ) {
    this.currentTarget = target;
  }

  /** Its place in the coordinates of a node. */
  placeOn(node: Sprite): Point {
    return node.fromStage(new Point(this.stageX, this.stageY - (node.stage?.y ?? 0)));
  }

  /** Ends the climb: the ancestors of the present node do not hear of it. */
  stop(): void {
    this.stopped = true;
  }
}
