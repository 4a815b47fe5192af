/*
 * Counts each burst into a current and a total score, announces every change, and announces a
 * summary when the game is over. The constructor subscribes to the game's events, so a second
 * instance would announce everything twice.
 */
import { Statistics } from '../Statistics';
import { SubGame_bubble_game_sys as sys } from './SubGame_bubble_game_sys';

/** What came of all bubble games since the client started. */
export class SubGame_bubble_statistics extends Statistics {
  totalScore = 0;

  constructor() {
    super();
    sys.EventNode.on(sys.Evt_BubblePopped, this, this.addScore, [1]);
    sys.EventNode.on(sys.Evt_GameOver, this, this.onGameOver);
  }

  override getGameStats() {
    const { currentScore, totalScore } = this;
    // Read at the moment of the call, while currentScore and totalScore are counted here.
    const { totalBubbles, poppedBubbles, score: finalScore } = sys;
    return { currentScore, totalScore, totalBubbles, poppedBubbles, finalScore };
  }

  private onGameOver(): void {
    this.announce('bubble_game_over', this.getGameStats());
  }

  resetTotalScore(): void {
    // currentScore keeps its value.
    this.totalScore = 0;
    this.announce('bubble_score_reset', { totalScore: 0 });
  }

  override addScore(addedScore: number): void {
    this.currentScore += addedScore;
    this.totalScore += addedScore;
    const { currentScore, totalScore } = this;
    this.announce('bubble_score_update', { currentScore, totalScore, addedScore });
  }
}
