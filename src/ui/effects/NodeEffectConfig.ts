import { GameEventManager } from '../../core';
import {
  Component,
  Ease,
  type EaseFn,
  type EaseName,
  Event,
  List,
  registerComponent,
  ScrollPanel,
  type Sprite,
  Tween,
  timer,
} from '../../engine';
import { RapidScrollView } from '../list';
import { NumberTextTweenCom } from './NumberTextTweenCom';
import { WindowEffect } from './WindowEffect';

type State = Partial<Record<'alpha' | 'scaleX' | 'scaleY' | 'rotation' | 'x' | 'y', number>>;

/** How each node was when an effect touched it first: the state to which all its effects come back. */
const rests = new WeakMap<Sprite, Required<State>>();

/** Lets a node, or its children one after another, come in from a displaced state when its screen opens. Times are in ms. */
export class NodeEffectConfig extends Component {
  /** An entrance plays when the screen opens, an exit and a manual effect when code starts them. */
  when: 'jinru' | 'tuichu' | 'shoudong' = 'jinru';
  ease: EaseName = 'linear';
  delay = 50;
  duration = 280;

  /** Up to 1 a part of the node's size, beyond that px. */
  xoff = 0;
  yoff = 0;
  /** What is missing of the alpha and the scales, as a part of them. */
  alphaOff = 0;
  scaleXOff = 0;
  scaleYOff = 0;
  rotationOff = 0;
  /** Not 0: the node's number counts up. */
  textOff = 0;
  /** Goes to the displaced state, on the other side, in place of coming from it. */
  isOff = false;

  activeChiren = false;
  /** Only so many children; 0 means all. */
  activeChirenNum = 0;
  chirenDelay = 80;
  chirenRowNum = 0;
  /** From the start of one row to that of the next. */
  chirenRowDelay = 200;
  exclude: Sprite[] = [];

  /** Whether code or a layout moves the nodes between their effects. */
  layOut = false;
  /** Waits until this node's own effect has begun. */
  floow: Sprite | null = null;

  /** Whether `WindowEffect.Event_ActiveWindow` starts it, as it always does with a manual effect. */
  acitveAble = false;
  /** Whether a start with `runNow` still waits for the delay. */
  acitveUseDelay = false;

  /** From its start until every node has arrived. */
  isPlaying = false;

  private node!: Sprite;
  private begun = false;
  private runNow = false;
  /** What the nodes get back if the effect ends early. */
  private readonly owed = new Map<Sprite, State>();

  /** Nodes that are on their way, or whose children are. */
  static readonly entering = new Set<Sprite>();
  /** Switched off, effects start only when code starts them. */
  static OpenEffect = true;

  override onEnable(): void {
    if (!NodeEffectConfig.OpenEffect) return;
    const { Event_OpenWindow, Event_ActiveWindow } = WindowEffect;
    if (this.when === 'jinru') GameEventManager.once(Event_OpenWindow, this, this.onOpenWindow);
    if (this.acitveAble || this.when === 'shoudong') GameEventManager.on(Event_ActiveWindow, this, this.startAgain);
  }

  override onDisable(): void {
    GameEventManager.off(WindowEffect.Event_OpenWindow, this, this.onOpenWindow);
    GameEventManager.off(WindowEffect.Event_ActiveWindow, this, this.startAgain);
    GameEventManager.off(WindowEffect.Event_UpdateList, this, this.startAgain);
    this.breakEffect();
  }

  /** With `runNow` it waits neither for another node nor for its delay. */
  startEffect(node: Sprite, runNow = false): void {
    this.breakEffect();
    this.node = node;
    this.begun = false;
    this.runNow = runNow;
    this.isPlaying = true;
    // A screen fills its lists just after it has opened, and no row is to be seen before its turn.
    timer.later(this, this.prepare);
  }

  /** Puts everything where it belongs. Without `over` all stops where it is, until the next start or the end of the screen. */
  breakEffect(over = true): void {
    timer.clearAll(this);
    if (over) this.giveBack();
    else for (const node of this.owed.keys()) Tween.clearAll(node);
    this.arrive();
  }

  /** Puts a node where it belongs that is on its way or has left. */
  recoverState(node: Sprite): void {
    Object.assign(node, this.owed.get(node));
  }

  getEase(): EaseFn {
    return Ease[this.ease];
  }

  /** Whether those that follow this node with an effect of that kind may begin. */
  isAllStart(when: NodeEffectConfig['when']): boolean {
    return this.begun || this.when !== when;
  }

  /** What the node comes back to. */
  getLastValue(node: Sprite, type: keyof State): number {
    return restOf(node)[type];
  }

  /** Every node has arrived, or the effect was broken off. */
  onEffectOver(): void {}

  private onOpenWindow(): void {
    GameEventManager.on(WindowEffect.Event_UpdateList, this, this.startAgain);
    this.startEffect(this.owner);
  }

  private startAgain(): void {
    if (!this.isPlaying) this.startEffect(this.owner, true);
  }

  private prepare(): void {
    const turns = this.turns();
    if (turns.length > 0) {
      this.hide(turns);
      this.follow();
    } else timer.frameOnce(1, this, this.lookAgain);
  }

  /** Rows may come at any time, and are looked for when the step has made them. */
  private lookAgain(): void {
    timer.later(this, this.prepare);
  }

  private follow(): void {
    const other = this.runNow ? null : this.floow?.getComponent(NodeEffectConfig);
    const delay = this.runNow && !this.acitveUseDelay ? 0 : this.delay;
    if (other && !other.isAllStart(this.when)) timer.frameOnce(1, this, this.follow);
    else timer.once(delay * WindowEffect.playSpeed, this, this.run);
  }

  private run(): void {
    this.begun = true;
    // The list may have other rows by now.
    this.giveBack();
    const turns = this.turns();
    this.hide(turns);
    const { playSpeed } = WindowEffect;
    for (const [node, start] of turns) timer.after(start * playSpeed, this, this.play, [node]);
    const last = Math.max(0, ...turns.map(([, start]) => start));
    // Each move ends up to a step after its time.
    timer.after((last + this.duration) * playSpeed + 34, this, this.finish);
  }

  private finish(): void {
    // What has left stays away as long as its screen is open.
    if (!this.isOff) this.forget();
    this.arrive();
  }

  private arrive(): void {
    if (!this.isPlaying) return;
    this.isPlaying = false;
    NodeEffectConfig.entering.delete(this.node);
    this.node.off(Event.MOUSE_DOWN, this, this.breakEffect);
    this.node.off(Event.SCROLL, this, this.onScroll);
    this.onEffectOver();
  }

  private giveBack(): void {
    for (const node of this.owed.keys()) {
      Tween.clearAll(node);
      this.recoverState(node);
    }
    this.forget();
  }

  private forget(): void {
    if (this.isMoved) for (const node of this.owed.keys()) rests.delete(node);
    this.owed.clear();
  }

  /** Whether the nodes may be elsewhere at the next effect. */
  private get isMoved(): boolean {
    return this.layOut || isScrolled(this.node);
  }

  /** The nodes that are to move, with the times of their starts. */
  private turns(): [Sprite, number][] {
    if (!this.activeChiren && this.activeChirenNum === 0) return [[this.node, 0]];
    const turns: [Sprite, number][] = [];
    let start = 0;
    let rowStart = 0;
    let count = 0;
    let line: number | null = null;
    for (const [i, parts] of partsOf(this.node).entries()) {
      if (this.activeChirenNum > 0 && count === this.activeChirenNum) break;
      if (this.chirenRowNum > 0 && i > 0 && i % this.chirenRowNum === 0) start = rowStart += this.chirenRowDelay;
      const moving = parts.filter(part => !this.exclude.includes(part));
      if (moving.length === 0) continue;
      // Those side by side come together.
      if (line !== null && moving.at(-1)!.y !== line) start += this.chirenDelay;
      line = moving.at(-1)!.y;
      for (const part of moving) turns.push([part, start]);
      count++;
    }
    return turns;
  }

  private hide(turns: [Sprite, number][]): void {
    if (this.when === 'tuichu') return;
    for (const [node] of turns) {
      this.owed.set(node, { alpha: restOf(node).alpha });
      node.alpha = 0;
    }
    NodeEffectConfig.entering.add(this.node);
    // Who scrolls or taps a list finds its rows in their places.
    if (!isScrolled(this.node)) return;
    this.node.on(Event.MOUSE_DOWN, this, this.breakEffect, [true]);
    this.node.on(Event.SCROLL, this, this.onScroll);
  }

  /** The nodes are about to serve other rows, which must not be led to the places of these. */
  private onScroll(): void {
    if (this.begun) this.breakEffect();
  }

  private play(node: Sprite): void {
    const rest = restOf(node);
    if (!this.node.contains(node)) {
      // The list has removed this cell, and another list may be using it.
      node.alpha = rest.alpha;
      return;
    }
    if (this.isMoved) {
      rest.x = node.x;
      rest.y = node.y;
    }
    const away = this.displaced(node, rest);
    const here = Object.fromEntries(Object.keys(away).map(name => [name, rest[name as keyof State]]));
    this.owed.set(node, { ...here, alpha: rest.alpha });
    Tween.clearAll(node);
    Object.assign(node, { alpha: rest.alpha }, this.isOff ? here : away);
    const duration = this.duration * WindowEffect.playSpeed;
    Tween.to(node, this.isOff ? away : here, duration, this.getEase());
    if (!this.textOff) return;
    const { ease } = this;
    const roller = node.getComponent(NumberTextTweenCom) ?? node.addComponent(NumberTextTweenCom, { duration, ease });
    roller.replay();
  }

  /** Scales come before places, as a held node is placed anew when it is scaled. */
  private displaced(node: Sprite, rest: Required<State>): Record<string, number> {
    const { xoff, yoff, alphaOff, scaleXOff, scaleYOff, rotationOff } = this;
    const side = this.isOff ? -1 : 1;
    const away: Record<string, number> = {};
    if (alphaOff) away.alpha = rest.alpha * (1 - alphaOff);
    if (rotationOff) away.rotation = rest.rotation - rotationOff * side;
    if (scaleXOff) {
      away.scaleX = rest.scaleX * (1 - scaleXOff * side);
      away.x = rest.x + (node.width / 2 - node.originX) * (rest.scaleX - away.scaleX);
    }
    if (scaleYOff) {
      away.scaleY = rest.scaleY * (1 - scaleYOff * side);
      away.y = rest.y + (node.height / 2 - node.originY) * (rest.scaleY - away.scaleY);
    }
    if (xoff) away.x = rest.x - xoff * side * (Math.abs(xoff) <= 1 ? node.width : 1);
    if (yoff) away.y = rest.y - yoff * side * (Math.abs(yoff) <= 1 ? node.height : 1);
    return away;
  }
}

const isScrolled = (node: Sprite) => node instanceof List || node instanceof ScrollPanel;

/** What comes in one after another. A row of a virtual list has a node in each of its layers. */
function partsOf(node: Sprite): readonly (readonly Sprite[])[] {
  if (node instanceof List) return node.cells.map(cell => [cell]);
  const list = node.getComponent(RapidScrollView);
  if (!list) return node.children.map(child => [child]);
  const rows = list.getListData().map((_, i) => list.getItemListByIndex(i));
  return rows.filter(parts => parts !== undefined);
}

function restOf(node: Sprite): Required<State> {
  let rest = rests.get(node);
  if (!rest) {
    const { alpha, scaleX, scaleY, rotation, x, y } = node;
    rests.set(node, (rest = { alpha, scaleX, scaleY, rotation, x, y }));
  }
  return rest;
}

registerComponent('NodeEffectConfig', NodeEffectConfig);

declare global {
  interface SceneComponents {
    NodeEffectConfig: NodeEffectConfig;
  }
}
