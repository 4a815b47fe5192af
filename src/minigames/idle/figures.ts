import { Event, FrameAnimation, Picture, Sprite } from '../../engine';
import { type Foe, RoleDirection } from './grid';

export const RoleState = { Idle: 0, Attack: 1 } as const;
export type RoleState = (typeof RoleState)[keyof typeof RoleState];

const folder = 'res/image/com/MiniGame/hangUpGame/sequence';
const series = (name: string, count: number) => Array.from({ length: count }, (_, i) => `${folder}/${name}${i + 1}.png`);

/** By state and direction. To the right he is the mirror image of himself to the left. */
const frames = [
  ['Idle/Up/riu', 'Idle/Left/ril', 'Idle/Down/rid', 'Idle/Left/ril'].map(name => series(`role/${name}`, 1)),
  ['Attack/Up/rau', 'Attack/Left/ral', 'Attack/Down/rad', 'Attack/Left/ral'].map(name => series(`role/${name}`, 6)),
];

/** The hero on the floor of a chapter. His node lies on the middle of his cell. */
export class role extends Sprite {
  mX = 0;
  mY = 0;
  mDir: RoleDirection = RoleDirection.Up;
  private readonly animation = this.addChild(new FrameAnimation());
  /** What waits for the end of a blow. */
  private readonly pending: (() => void)[] = [];

  constructor() {
    super();
    this.animation.on(Event.ENDED, this, this.onTurn);
    this.animation.on(Event.ROUND, this, this.onTurn);
    this.changeFrames(RoleState.Idle, this.mDir);
  }

  changeFrames(state: RoleState, direction: RoleDirection, callback?: () => void): void {
    if (direction === RoleDirection.Right) this.scaleX = -1;
    else if (direction === RoleDirection.Left) this.scaleX = 1;
    if (callback) this.pending.push(callback);
    this.animation.interval = 200;
    this.animation.frames = frames[state][direction];
    this.animation.play(state === RoleState.Idle);
  }

  /** A step that cuts a blow short leaves what waits for its end to the step. */
  private onTurn(): void {
    for (const callback of this.pending.splice(0)) {
      callback();
      this.changeFrames(RoleState.Idle, this.mDir);
    }
  }
}

export class monster extends Picture implements Foe {
  mX = 0;
  mY = 0;

  constructor(public mType: number) {
    super();
    this.anchorX = 0.5;
    this.anchorY = 0.72;
    this.changeFrames();
  }

  /** Each blow strips him of a piece of his armour. */
  changeFrames(): void {
    this.skin = `${folder}/monster${this.mType}/m${this.mType}1.png`;
  }
}

/** What remains of a monster, for a moment. */
export class skill extends FrameAnimation {
  constructor(callback: () => void) {
    super();
    this.frames = series('skill/s', 6);
    this.once(Event.ENDED, null, callback);
    this.play(false);
  }
}
