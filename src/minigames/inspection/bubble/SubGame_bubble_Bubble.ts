import {
  Component,
  clock,
  Drawing,
  Ease,
  Event,
  type Press,
  pool,
  registerComponent,
  Skeleton,
  stage,
  Tween,
  timer,
} from '../../../engine';
import { SubGame_bubble_game_sys as sys } from './SubGame_bubble_game_sys';

const POOL = 'bubble';
/** How much faster bubbles are at the end. */
const FASTEST = 3;
/** How far outside the stage one is gone for good. */
const MARGIN = 100;

/** A bubble drifts off until it is touched. Its node lives on in the pool. */
export class SubGame_bubble_Bubble extends Component {
  aniUrl = '';

  private skAni: Skeleton | null = null;
  private isBurst = false;
  private speedX = 0;
  private speedY = 0;
  private baseScale = 1;
  /** From 0.1 to 1 as it appears; the wobble comes on top of it. */
  appeared = 1;
  private wobble = 0;

  /** In px for each step. */
  setMoveSpeed(x: number, y: number): void {
    this.speedX = x;
    this.speedY = y;
  }

  /** In this direction, at a pace of its own. */
  setOff(way: number): void {
    const speed = 2 + Math.random() * 0.5;
    this.setMoveSpeed(Math.cos(way) * speed, Math.sin(way) * speed);
  }

  /** Straight away from a place of its layer. */
  setMoveDirection(x: number, y: number): void {
    this.setOff(Math.atan2(this.owner.y - y, this.owner.x - x));
  }

  override onEnable(): void {
    const { owner } = this;
    const middle = owner.width / 2;
    this.baseScale = (50 + Math.random() * 20) / middle;
    this.isBurst = false;
    this.skAni = owner.addChild(new Skeleton(this.aniUrl));
    this.skAni.x = this.skAni.y = middle;
    this.initializeBubble();
    owner.hitArea = new Drawing().circle(middle, middle, middle, '#ffffff');
    owner.mouseEnabled = true;
    owner.on(Event.MOUSE_DOWN, this, this.onBubbleHit);
    this.playAppearAnimation();
  }

  /** No two wobble alike. */
  initializeBubble(): void {
    this.wobble = Math.random() * 2 * Math.PI;
    this.playAni('daiji', true);
  }

  playAni(name: string, loop: boolean): void {
    this.skAni?.play(name, loop);
  }

  playAppearAnimation(): void {
    this.appeared = 0.1;
    Tween.to(this, { appeared: 1 }, 1000, Ease.backOut);
  }

  /** One step of its way: the later in the game, the faster. */
  update(past: number): void {
    const { owner } = this;
    const factor = 1 + (FASTEST - 1) * past ** 2;
    owner.x += this.speedX * factor + (Math.random() - 0.5) * 0.3;
    owner.y += this.speedY * factor + (Math.random() - 0.5) * 0.3;
    this.wobble += clock.delta * 0.01;
    owner.scaleX = this.appeared * (this.baseScale + Math.sin(1.5 * this.wobble) * 0.015);
    owner.scaleY = this.appeared * (this.baseScale + Math.sin(1.2 * this.wobble) * 0.015);
    const { x, y } = owner.toStage();
    if (x < -MARGIN || x > stage.width + MARGIN || y < -MARGIN || y > stage.height + MARGIN) this.recover();
  }

  private onBubbleHit(press: Press): void {
    if (!sys.isGamePlaying || this.isBurst) return;
    press.stop();
    this.startBurstAnimation();
    sys.EventNode.emit(sys.Evt_BubblePopped);
  }

  /** Then it is gone. */
  startBurstAnimation(): void {
    if (this.isBurst) return;
    this.isBurst = true;
    this.owner.mouseEnabled = false;
    this.skAni?.once(Event.STOPPED, this, () => timer.once(100, this, this.recover));
    this.playAni('baoza', false);
  }

  recover(): void {
    pool.give(POOL, this.owner);
  }

  /** It goes back to its pool: the next use begins afresh. */
  override onDisable(): void {
    timer.clearAll(this);
    Tween.clearAll(this);
    this.owner.offAll();
    this.skAni?.destroy();
    this.skAni = null;
  }
}

/** A bubble from the pool, or a new one. */
export const takeBubble = (make: () => SubGame_bubble_Bubble['owner']) => pool.take(POOL, make);

registerComponent('SubGame_bubble_Bubble', SubGame_bubble_Bubble);

declare global {
  interface SceneComponents {
    SubGame_bubble_Bubble: SubGame_bubble_Bubble;
  }
}
