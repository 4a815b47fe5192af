import { Utils } from '../../../core';
import { Component, type Label, registerComponent } from '../../../engine';
import type { SubGame_archery_gameOver } from './SubGame_archery_gameOver';

/** The time and the score of a game, until the result covers them. */
export class SubGame_archery_UIManager extends Component {
  countdownText: Label | null = null;
  gameOverUIScript: SubGame_archery_gameOver | null = null;

  /** Nothing of a game is seen any more. */
  resetUI(): void {
    this.owner.visible = false;
    this.gameOverUIScript!.hide();
  }

  showGameUI(): void {
    this.owner.visible = true;
  }

  /** In ms. */
  updateCountdown(remainingTime: number): void {
    this.countdownText!.text = Utils.toClockMS(Math.ceil(remainingTime / 1000));
  }
}

registerComponent('SubGame_archery_UIManager', SubGame_archery_UIManager);

declare global {
  interface SceneComponents {
    SubGame_archery_UIManager: SubGame_archery_UIManager;
  }
}
