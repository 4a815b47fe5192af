import type { Label } from '../../engine';
import { Action } from '../Action';
import { getNewText } from '../utils/nodes';
import { GameUnit } from './GameUnit';
import { TFGameUnit } from './TFGameUnit';

/** The next one to take an effect sets only what it wants different. */
const asNew = { x: 0, y: 0, alpha: 1, zOrder: 0, filters: null, action: Action.DEFAULT, actionLoop: true, playSpeed: 1 };

/** An effect: plays an animation of its body, and goes by itself at the end of one that does not loop. */
export class Magic extends TFGameUnit {
  /** Those at rest, by their body. As long as one waits here its file stays loaded. */
  private static pool = new Map<string, Magic[]>();
  /** The next number in a battle, beyond those of its fighters. */
  static ID = 10000;

  /** Whether it goes back to its pool. */
  isPool = true;
  autoDispose = true;
  isUse = false;
  /** Not taken from the pool. */
  isNew = true;
  override action: string = Action.DEFAULT;
  private caller: unknown = null;
  private onEnd: ((effect: Magic) => void) | null = null;
  private zlNum: Label | null = null;

  static getMagic(body: string | number, type = -1): Magic {
    const pooled = Magic.pool.get(idOf(body))?.pop();
    const effect = pooled ?? new Magic();
    effect.isNew = pooled === undefined;
    effect.type = type >= 0 ? type : GameUnit.TYPE_MAGIC;
    // Of another type the same body has another file.
    effect.bodyID = '';
    effect.isUse = true;
    effect.autoDispose = true;
    effect.caller = effect.onEnd = null;
    return effect;
  }

  static sendPool(effect: Magic): void {
    const { pool } = Magic;
    const list = pool.get(effect.bodyID);
    if (list === undefined) pool.set(effect.bodyID, [effect]);
    else if (!list.includes(effect)) list.push(effect);
  }

  static update(): void {
    for (const list of Magic.pool.values()) for (const effect of list) effect.res?.touch();
  }

  /** Empties the pools. */
  static dispose(): void {
    const lists = [...Magic.pool.values()];
    Magic.pool.clear();
    for (const effect of lists.flat()) {
      effect.isPool = false;
      effect.dispose();
    }
  }

  /** Before the skeleton is there it is remembered. */
  play(action: string, loop = true, speed = 1): void {
    this.action = action;
    this.actionLoop = loop;
    this.setPlaySpeed(speed);
    this.skeleton?.play(action, loop);
  }

  override update(): void {
    super.update();
    const { res } = this;
    if (!res?.failed || this.actionLoop) return;
    // There is nothing to see, but somebody may wait for the end: a skeleton without a file ends every play at once.
    this.res = null;
    this.mode = res.getTemplate();
    this.initSkeleton();
  }

  setEnd(caller: unknown, call: ((effect: Magic) => void) | null): void {
    this.caller = caller;
    this.onEnd = call;
  }

  protected override onEndEvent(): void {
    const { caller, onEnd } = this;
    if (!this.actionLoop && this.autoDispose) this.dispose();
    if (caller) onEnd?.call(caller, this);
  }

  /** Back to its pool, or else for good. */
  override dispose(): void {
    this.isUse = false;
    this.removeSelf();
    // A listener may be using it again by now.
    if (this.isUse) return;
    const { bodyID, res } = this;
    const isPooled = this.isPool && bodyID !== '' && !this.destroyed && (!this.hasShadow() || this.isShowShadow);
    super.dispose();
    this.rotation = 0;
    this.zlNum?.removeSelf();
    if (!isPooled) return;
    Object.assign(this, { bodyID, res }, asNew);
    Magic.sendPool(this);
  }

  /** A number above the effect; 0 takes it away. */
  setZLNum(value = 0, color = '#ffffff'): void {
    if (value === 0) {
      this.zlNum?.removeSelf();
      return;
    }
    this.zlNum ??= Object.assign(getNewText(), {
      width: 100,
      height: 30,
      y: -80,
      align: 'center',
      fontSize: 30,
      color,
      stroke: 4,
      strokeColor: '#ffffff',
    });
    this.zlNum.text = value;
    const mirrored = this.scaleX < 0;
    this.zlNum.scaleX = mirrored ? -1 : 1;
    this.zlNum.x = mirrored ? -10 : -100;
    this.addChild(this.zlNum);
  }
}

function idOf(body: string | number): string {
  return String(body).split('|', 1)[0];
}
