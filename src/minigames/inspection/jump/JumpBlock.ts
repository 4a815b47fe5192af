import { Component, Ease, type Picture, Point, pool, registerComponent, type Sprite, Tween } from '../../../engine';
import { TOP, tops } from './values';

const POOL = 'jump_block';

/** A thing to stand on. The node's place is the middle of its top; it lives on in the pool. */
export class JumpBlock extends Component {
  /** What gives way under the hero: it stands on its own place. */
  node: Sprite | null = null;
  picture: Picture | null = null;

  /** 0 to 21. */
  blockType = 0;
  private rest = 0;

  override onAwake(): void {
    this.rest = this.node!.y;
  }

  /** What it is worth. */
  get score(): number {
    return this.blockType > 10 ? 2 : 1;
  }

  /** Where the hero should land. */
  get pos_dianWorld(): Point {
    return new Point(this.owner.x, this.owner.y);
  }

  get NodeY(): number {
    return this.owner.y;
  }

  get zOrder(): number {
    return this.owner.zOrder;
  }

  private get look(): number {
    return this.blockType % tops.length;
  }

  /** As if nobody had stood on it. */
  resetState(): void {
    const { owner, node } = this;
    node!.scaleX = node!.scaleY = 1;
    node!.y = this.rest;
    owner.scaleX = owner.scaleY = owner.alpha = 1;
  }

  /** Stands there at once, or pops up. */
  init(x: number, y: number, blockType: number, pops: boolean): void {
    const { owner } = this;
    this.blockType = blockType;
    this.picture!.skin = `res/image/com/subGame/subGame_jump/block${this.look}.png`;
    this.resetState();
    owner.x = x;
    owner.y = y;
    // What is further down covers what is above.
    owner.zOrder = Math.trunc(y);
    if (pops) Tween.from(owner, { y: y - 20, scaleX: 0.8, scaleY: 0.8, alpha: 0.6 }, 300, Ease.backOut);
  }

  /** Whether a foot there stands on it. */
  checkHit(x: number, y: number): boolean {
    const across = Math.abs(x - this.owner.x) / TOP.x;
    const down = Math.abs(y - this.owner.y) / TOP.y;
    return tops[this.look] === 'round' ? Math.hypot(across, down) <= 1 : across + down <= 1;
  }

  chargeJump(progress: number): void {
    this.node!.scaleX = 1 + 0.3 * progress;
    this.node!.scaleY = 1 - 0.3 * progress;
  }

  onHeroJumpOut(): void {
    Tween.to(this.node, { scaleX: 1, scaleY: 1 }, 300, Ease.bounceOut);
  }

  playLandEff(): void {
    const { node, rest } = this;
    const back = () => Tween.to(node, { y: rest }, 300, Ease.elasticOut);
    Tween.to(node, { y: rest + 10 }, 100, Ease.expoOut, back);
  }

  recover(): void {
    pool.give(POOL, this.owner);
  }

  /** It goes back to its pool: the next use begins afresh. */
  override onDisable(): void {
    Tween.clearAll(this.owner);
    Tween.clearAll(this.node);
  }
}

/** A block from the pool, or a new one. */
export const takeBlock = (make: () => Sprite) => pool.take(POOL, make);

registerComponent('JumpBlock', JumpBlock);

declare global {
  interface SceneComponents {
    JumpBlock: JumpBlock;
  }
}
