import { Event, type Press } from './event';
import { failed } from './failures';
import type { Sprite } from './sprite';
import { timer } from './timers';
import { Tween } from './tween';

/** Behaviour attached to a node. Only the hooks that a class overrides cost anything. */
export class Component {
  /** Set by the attaching. */
  declare owner: Sprite;

  private $enabled = true;
  private $awake = false;
  private $running = false;
  private $destroyed = false;
  $started = false;

  /** Once in its life, when its node first comes onto the stage with all properties set. */
  onAwake(): void {}
  onEnable(): void {}
  /** Before the first update. */
  onStart(): void {}
  onUpdate(): void {}
  onDisable(): void {}
  onDestroy(): void {}

  onMouseDown(_press: Press): void {}
  onMouseMove(_press: Press): void {}
  onMouseUp(_press: Press): void {}
  onClick(_press: Press): void {}
  onMouseOver(_press: Press): void {}
  onMouseOut(_press: Press): void {}

  get enabled(): boolean {
    return this.$enabled;
  }

  set enabled(value: boolean) {
    this.$enabled = value;
    this.$refresh();
  }

  get destroyed(): boolean {
    return this.$destroyed;
  }

  destroy(): void {
    if (this.$destroyed) return;
    this.$destroyed = true;
    this.$refresh();
    const owner: Sprite | undefined = this.owner;
    if (owner) owner.$components = owner.$components.filter(component => component !== this);
    if (this.$awake) this.onDestroy();
    timer.clearAll(this);
    Tween.clearAll(this);
  }

  /** Wakes, enables or disables the component as its node and its own switches demand. */
  $refresh(): void {
    const owner: Sprite | undefined = this.owner;
    if (!owner) return;
    if (owner.$entered && !this.$awake && !this.$destroyed) {
      this.$awake = true;
      this.onAwake();
    }
    const run = this.$awake && this.$enabled && !this.$destroyed && owner.$entered && owner.activeInTree;
    if (run === this.$running) return;
    this.$running = run;
    const traits = traitsOf(this);
    if (run) {
      if (traits.steps) running.push(this);
      for (const [type, hook] of traits.pointer) owner.hook(type, this, this[hook]);
      this.onEnable();
    } else {
      if (traits.steps) running[running.indexOf(this)] = null;
      for (const [type, hook] of traits.pointer) owner.unhook(type, this, this[hook]);
      this.onDisable();
    }
  }
}

const pointerHooks = [
  [Event.MOUSE_DOWN, 'onMouseDown'],
  [Event.MOUSE_MOVE, 'onMouseMove'],
  [Event.MOUSE_UP, 'onMouseUp'],
  [Event.CLICK, 'onClick'],
  [Event.MOUSE_OVER, 'onMouseOver'],
  [Event.MOUSE_OUT, 'onMouseOut'],
] as const;

/** What a class overrides. */
interface Traits {
  steps: boolean;
  pointer: (typeof pointerHooks)[number][];
}

const traitsByClass = new Map<Function, Traits>();

function traitsOf(component: Component): Traits {
  const type = component.constructor;
  let traits = traitsByClass.get(type);
  if (traits === undefined) {
    const base = Component.prototype;
    traits = {
      steps: component.onUpdate !== base.onUpdate || component.onStart !== base.onStart,
      pointer: pointerHooks.filter(([, hook]) => component[hook] !== base[hook]),
    };
    traitsByClass.set(type, traits);
  }
  return traits;
}

/** Those with something to do in a step, in the order of their enabling; a place is emptied when its component stops. */
const running: (Component | null)[] = [];

export function updateComponents(): void {
  const count = running.length;
  for (let i = 0; i < count; i++) {
    const component = running[i];
    if (component === null) continue;
    try {
      if (!component.$started) {
        component.$started = true;
        component.onStart();
      }
      if (running[i] === component) component.onUpdate();
    } catch (error) {
      failed(error);
    }
  }
  let kept = 0;
  for (const component of running) if (component !== null) running[kept++] = component;
  running.length = kept;
}
