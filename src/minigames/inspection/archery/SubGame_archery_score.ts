/*
 * Keeps sys.score in step with the fallen monsters and shows it, with a short swelling of the
 * digits at each hit; the result screen reads the same number.
 */
import { Component, Ease, type NumberClip, registerComponent, Tween } from '../../../engine';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';

/** Adds up what the fallen monsters are worth. */
export class SubGame_archery_score extends Component {
  countText: NumberClip | null = null;

  override onEnable(): void {
    sys.EventNode.on(sys.Evt_TargetHit, this, this.onTargetHit);
    this.resetScore();
  }

  override onDisable(): void {
    sys.EventNode.offOwner(this);
  }

  showScoreUI(): void {
    this.owner.visible = true;
  }

  hideScoreUI(): void {
    this.owner.visible = false;
  }

  resetScore(): void {
    sys.score = 0;
    this.showScore();
  }

  private onTargetHit(points: number): void {
    sys.score += points;
    this.showScore();
    const text = this.countText!;
    // Set to 1.5 rather than multiplied, so that hits in quick succession do not make the digits
    // grow further and further.
    text.scaleX = text.scaleY = 1.5;
    Tween.to(text, { scaleX: 1, scaleY: 1 }, 300, Ease.backOut, null, 0, true);
  }

  private showScore(): void {
    // The digits' sheet holds only 0 to 9 and x, so the points must be whole and not negative.
    this.countText!.value = `x${sys.score}`;
  }
}

registerComponent('SubGame_archery_score', SubGame_archery_score);

declare global {
  interface SceneComponents {
    SubGame_archery_score: SubGame_archery_score;
  }
}
