import { type Box, Component, Ease, type NumberClip, registerComponent, Skeleton, Tween } from '../../../engine';
import { SubGame_bubble_game_sys as sys } from './SubGame_bubble_game_sys';

const address = 'res/image/com/subGame/subGame_bubble/spineboy/texiao.sk';

/** Counts the bubbles that have burst. */
export class SubGame_bubble_score extends Component {
  boxScore: Box | null = null;
  countText: NumberClip | null = null;

  private sk!: Skeleton;

  override onAwake(): void {
    this.sk = this.boxScore!.addChild(new Skeleton(address));
    this.sk.x = this.countText!.x - 30;
    this.sk.y = this.countText!.y + 30;
    this.sk.visible = false;
    this.showScore();
  }

  /** The next game begins with nothing, also while it waits for its start. */
  override onDisable(): void {
    sys.score = 0;
  }

  onBubblePopped(): void {
    sys.score++;
    this.showScore();
    this.pulse();
  }

  resetScoreDisplay(): void {
    sys.score = 0;
    this.boxScore!.visible = true;
    this.showScore();
    this.pulse();
  }

  hideScoreUI(): void {
    this.boxScore!.visible = false;
  }

  private showScore(): void {
    this.countText!.value = `x${sys.score}`;
  }

  private pulse(): void {
    const text = this.countText!;
    const back = () => Tween.to(text, { scaleX: 1, scaleY: 1 }, 150, Ease.backOut);
    Tween.to(text, { scaleX: 2, scaleY: 2 }, 10, Ease.backOut, back, 0, true);
    this.sk.visible = true;
    this.sk.play('yanse_1', false);
  }
}

registerComponent('SubGame_bubble_score', SubGame_bubble_score);

declare global {
  interface SceneComponents {
    SubGame_bubble_score: SubGame_bubble_score;
  }
}
