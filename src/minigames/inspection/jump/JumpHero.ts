import { Component, Ease, Point, registerComponent, Sprite, Tween, timer } from '../../../engine';
import type { JumpBlock } from './JumpBlock';

/** In steps of the game. */
const FLIGHT = 24;
const ABOVE_ALL = 99_999;

/** Who leaps from block to block. The node's place is the middle of his body. */
export class JumpHero extends Component {
  /** What draws him. */
  son: Sprite | null = null;

  /** From the order to leap until he stands on a block again. */
  isJumping = false;
  curBlock: JumpBlock | null = null;
  /** The one that he faces. */
  targetBlock: JumpBlock | null = null;
  /** Where he stands on it. */
  private standY = 0;
  private from = new Point();
  private to = new Point();
  private height = 0;
  private frame = 0;
  private landed = () => {};

  get position(): Point {
    return new Point(this.owner.x, this.owner.y);
  }

  /** Where his feet are. */
  get feet(): number {
    return this.owner.y + this.owner.height / 2;
  }

  /** Onto a block, out of nothing. */
  init(block: JumpBlock): void {
    const { owner } = this;
    this.stop();
    owner.x = block.owner.x;
    owner.y = block.owner.y - owner.height / 2;
    owner.rotation = 0;
    owner.scaleX = owner.scaleY = 1;
    owner.zOrder = ABOVE_ALL;
    owner.visible = true;
    this.landOnBlock(block);
  }

  /** A leap or a fall that is under way ends nowhere. */
  stop(): void {
    timer.clearAll(this);
    Tween.clearAll(this.owner);
  }

  turnDir(target: JumpBlock): void {
    this.targetBlock = target;
    this.son!.scaleX = this.owner.x < target.owner.x ? 1 : -1;
  }

  /** Ducks, and the block under him with him. */
  chargeJump(progress: number): void {
    const { owner } = this;
    owner.scaleX = 1 + 0.35 * progress;
    owner.scaleY = 1 - 0.35 * progress;
    owner.y += progress;
    this.curBlock?.chargeJump(progress);
  }

  /** After all he doesn't leap. */
  standUp(): void {
    const { owner } = this;
    owner.scaleX = owner.scaleY = 1;
    owner.y = this.standY;
    this.curBlock?.onHeroJumpOut();
  }

  /** Where a leap with this share of the full power brings his feet. */
  getLanding(target: JumpBlock, power: number): Point {
    const { x, y } = this.owner;
    const goal = target.pos_dianWorld;
    const length = 0.1 + 1.8 * power;
    return new Point(x + (goal.x - x) * length, y + (goal.y - y) * length);
  }

  jump(target: JumpBlock, power: number, landed: () => void): void {
    const { owner } = this;
    const to = this.getLanding(target, power);
    to.y -= owner.height / 2;
    owner.scaleX = owner.scaleY = 1;
    this.curBlock?.onHeroJumpOut();
    this.curBlock = null;
    this.createArcJump(this.position, to, power, landed);
  }

  /** The further and the stronger, the higher. An arc in flight is forgotten. */
  createArcJump(from: Point, to: Point, power: number, landed: () => void): void {
    this.from = from;
    this.to = to;
    this.height = Math.max(Math.min(2 * Math.hypot(to.x - from.x, to.y - from.y), 400) * power, 200);
    this.frame = 0;
    this.landed = landed;
    timer.frame(this, this.onJumpFrame);
  }

  private onJumpFrame(): void {
    const { owner, from, to } = this;
    const t = ++this.frame / FLIGHT;
    owner.x = from.x + (to.x - from.x) * t;
    owner.y = from.y + (to.y - from.y) * t - 4 * this.height * t * (1 - t);
    owner.rotation = -360 * t;
    if (this.frame < FLIGHT) return;
    timer.clear(this, this.onJumpFrame);
    owner.rotation = 0;
    this.landed();
  }

  landOnBlock(block: JumpBlock): void {
    this.curBlock = block;
    this.standY = this.owner.y;
    this.isJumping = false;
    this.playPerfectEffect();
    block.playLandEff();
  }

  private playPerfectEffect(): void {
    const ring = this.owner.addChildAt(new Sprite(), 0);
    ring.drawing.circle(0, 0, 50, '#ffffff');
    ring.alpha = 0.8;
    Tween.to(ring, { scaleX: 2, scaleY: 2, alpha: 0 }, 500, Ease.linear, () => ring.destroy());
  }

  /** In front of the block that he has missed, or behind it. */
  fallFromBlock(done: () => void): void {
    const { owner, targetBlock: missed } = this;
    if (missed) owner.zOrder = missed.zOrder + (this.feet > missed.owner.y ? 1 : -1);
    this.targetBlock = null;
    Tween.to(owner, { rotation: 160, y: owner.y + 100 }, 500, Ease.linear, done);
  }
}

registerComponent('JumpHero', JumpHero);

declare global {
  interface SceneComponents {
    JumpHero: JumpHero;
  }
}
