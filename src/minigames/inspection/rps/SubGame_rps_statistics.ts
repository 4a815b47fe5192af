/*
 * Counts rounds, wins and scores from the events of the matches and announces each change under a
 * name beginning with `mora_`. Two sets of figures are kept apart: those of the current match and
 * the sums over all matches, each with its own way of being reset.
 */
import { percent, Statistics } from '../Statistics';
import { Events, type Match, type Round, type Score, SubGame_rps_sys } from './SubGame_rps_sys';

const sys = SubGame_rps_sys.getInstance();

/** What came of all matches since the client started. */
export class SubGame_rps_statistics extends Statistics {
  playerWins = 0;
  enemyWins = 0;
  totalRounds = 0;

  totalScore = 0;
  totalGames = 0;
  winGames = 0;

  /**
   * Listening begins with construction and is not ended in this class, so a second instance would
   * announce everything twice.
   */
  constructor() {
    super();
    sys.on(Events.ROUND_RESULT, this, this.onRoundResult);
    sys.on(Events.SCORE_UPDATE, this, this.onScoreUpdate);
    sys.on(Events.GAME_OVER, this, this.onGameOver);
  }

  /**
   * Only the figures of one match are cleared here. The sums over all matches stay.
   */
  override resetGameData(): void {
    super.resetGameData();
    this.playerWins = 0;
    this.enemyWins = 0;
    this.totalRounds = 0;
  }

  override getGameStats() {
    const { currentScore, playerWins, enemyWins, totalRounds, totalScore, totalGames, winGames } = this;
    return {
      currentScore,
      playerWins,
      enemyWins,
      totalRounds,
      totalScore,
      totalGames,
      winGames,
      winRate: percent(winGames, totalGames),
    };
  }

  /** To the sum of all matches. */
  override addScore(addedScore: number): void {
    // Only the sum changes: an added score counts neither as a match nor as a win.
    this.totalScore += addedScore;
    this.announce('mora_manual_score_add', { addedScore, totalScore: this.totalScore });
  }

  resetTotalScore(): void {
    this.forgetMatches();
    this.announce('mora_score_reset', { totalScore: 0, totalGames: 0 });
  }

  resetAllStats(): void {
    this.forgetMatches();
    this.announce('mora_stats_reset', { message: '所有统计数据已重置' });
  }

  private forgetMatches(): void {
    this.totalScore = this.totalGames = this.winGames = 0;
  }

  private onRoundResult(round: Round): void {
    this.totalRounds++;
    // The wins sent along are those of the last score update, which for this round is still to
    // come.
    const { totalRounds, playerWins, enemyWins } = this;
    this.announce('mora_round_result', { ...round, totalRounds, playerWins, enemyWins });
  }

  private onScoreUpdate({ playerScore, enemyScore }: Score): void {
    // The event carries the standing of the match and not a gain, so the values replace the old
    // ones: 2:1 sets 2 and 1.
    this.playerWins = playerScore;
    this.enemyWins = enemyScore;
    this.announce('mora_score_update', { playerScore, enemyScore, totalRounds: this.totalRounds });
  }

  private onGameOver({ score, isWin }: Match): void {
    this.currentScore = score;
    this.totalScore += score;
    this.totalGames++;
    if (isWin) this.winGames++;
    // The sums are raised before this, so the announced figures include the match. If one of two
    // was won before, another win gives 2 of 3.
    this.announce('mora_game_over', { ...this.getGameStats(), finalScore: score, isWin });
  }
}
