/*
 * Counts leaps, hits, points and games by listening to the events of SubGame_jump_sys. Each change
 * updates the fields first and is then announced with a fresh copy from getGameStats.
 */
import { percent, Statistics } from '../Statistics';
import { SubGame_jump_sys as sys } from './SubGame_jump_sys';

/** What came of all climbs since the client started. */
export class SubGame_jump_statistics extends Statistics {
  totalJumps = 0;
  successfulJumps = 0;

  bestScore = 0;
  totalGames = 0;

  constructor() {
    super();
    sys.getInstance().on(sys.EVENT_HERO_SCORE, this, this.onScoreUpdate);
    sys.getInstance().on(sys.SHOW_GAME_OVER_UI, this, this.onGameOver);
  }

  /**
   * Clears the leaps of one game. bestScore and totalGames stay, since they span all games.
   */
  override resetGameData(): void {
    super.resetGameData();
    this.totalJumps = 0;
    this.successfulJumps = 0;
  }

  override getGameStats() {
    const { currentScore, totalJumps, successfulJumps, bestScore, totalGames } = this;
    // Worked out on demand and kept in no field: 1 hit in 2 leaps gives 50.
    const accuracy = percent(successfulJumps, totalJumps);
    return { currentScore, totalJumps, successfulJumps, accuracy, bestScore, totalGames };
  }

  /** They are announced only: what counts is what the hero has leapt. */
  override addScore(addedScore: number): void {
    this.announce('jump_manual_score_add', { addedScore });
  }

  private onScoreUpdate(points: number): void {
    this.totalJumps++;
    // A fall arrives with 0 points, so it raises totalJumps alone and lowers the accuracy.
    if (points > 0) this.successfulJumps++;
    this.currentScore += points;
    this.announce('jump_score_update', this.getGameStats());
  }

  private onGameOver({ score, isWin }: { score: number; isWin: boolean }): void {
    this.totalGames++;
    this.bestScore = Math.max(this.bestScore, score);
    this.announce('jump_game_over', { ...this.getGameStats(), finalScore: score, isWin });
  }
}
