/*
 * Keeps the digits in the box in step with sys.score, the shared place of the count; the component
 * holds no number of its own. Bursts and resets both go through setScore, which writes the score,
 * redraws the digits and plays two effects. Showing or hiding the box leaves the score alone.
 */
import { type Box, Component, Ease, type NumberClip, registerComponent, Skeleton, type Sprite, Tween } from '../../../engine';
import { SubGame_bubble_game_sys as sys } from './SubGame_bubble_game_sys';

const address = 'res/image/com/subGame/subGame_bubble/spineboy/texiao.sk';

/** Counts the bubbles that have burst. */
export class SubGame_bubble_score extends Component {
  boxScore: Box | null = null;
  countText: NumberClip | null = null;

  private sk!: Skeleton;

  override onAwake(): void {
    this.sk = this.boxScore!.addChild(new Skeleton(address));
    // Placed relative to the digits: with the scene's 86 and 14 for countText, the effect sits at
    // 56, 44 in the box.
    this.sk.x = this.countText!.x - 30;
    this.sk.y = this.countText!.y + 30;
    this.sk.visible = false;
    // Only a redraw: setScore would also play the effects.
    this.updateScoreDisplay();
  }

  /** The next game begins with nothing, also while it waits for its start. */
  override onDisable(): void {
    sys.score = 0;
  }

  onBubblePopped(): void {
    this.addScore(1);
  }

  addScore(points: number): void {
    this.setScore(sys.score + points);
  }

  resetScore(): void {
    this.setScore(0);
  }

  /** For the start of a game. */
  resetScoreDisplay(): void {
    this.showScoreUI();
    this.resetScore();
  }

  showScoreUI(): void {
    this.boxScore!.visible = true;
  }

  hideScoreUI(): void {
    this.boxScore!.visible = false;
  }

  updateScoreDisplay(): void {
    this.countText!.value = `x${sys.score}`;
  }

  private setScore(score: number): void {
    // Has to come before the redraw, which reads the score from sys.
    sys.score = score;
    this.updateScoreDisplay();
    this.playScaleAnimation(this.countText!);
    this.playCountAnimation();
  }

  /** It swells for a moment. */
  playScaleAnimation(target: Sprite): void {
    // Both scales are fixed values, not multiples of the present one, so quick bursts don't add up
    // to ever larger digits.
    const back = () => Tween.to(target, { scaleX: 1, scaleY: 1 }, 150, Ease.backOut);
    Tween.to(target, { scaleX: 2, scaleY: 2 }, 10, Ease.backOut, back, 0, true);
  }

  playCountAnimation(): void {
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
