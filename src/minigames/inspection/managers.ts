/*
 * Gives each of the four games one manager and enters it in features, where other code finds it by
 * name. Opening, closing and results come from SubGameManager; the classes here add getters for
 * single counts and, where needed, another way to the final score. Importing the module is enough
 * to set everything up, as the instances are made together with their classes.
 */
import { features } from '../../game/features';
import type { SubGame_bubble_statistics } from './bubble/SubGame_bubble_statistics';
import type { SubGame_rps_statistics } from './rps/SubGame_rps_statistics';
import { percent } from './Statistics';
import { SubGameManager } from './SubGameManager';

export class SubGame_rps_manager extends SubGameManager<SubGame_rps_statistics> {
  private static readonly instance = new SubGame_rps_manager('rps', 'subGame/SubGame_rps', 10);
  static getInstance = () => SubGame_rps_manager.instance;

  getPlayerWins = () => this.count('playerWins');
  getEnemyWins = () => this.count('enemyWins');
  getTotalRounds = () => this.count('totalRounds');
  getTotalScore = () => this.count('totalScore');
  getTotalGames = () => this.count('totalGames');
  getWinGames = () => this.count('winGames');
  getWinRate = () => this.count('winRate');
  /**
   * Does nothing while there are no statistics.
   */
  resetTotalScore = () => this.statistics?.resetTotalScore();
  resetAllStats = () => this.statistics?.resetAllStats();
}

export class SubGame_bubble_manager extends SubGameManager<SubGame_bubble_statistics> {
  private static readonly instance = new SubGame_bubble_manager('bubble', 'subGame/subGame_bubble', 500);
  static getInstance = () => SubGame_bubble_manager.instance;

  getTotalScore = () => this.count('totalScore');
  getTotalBubbles = () => this.count('totalBubbles');
  getPoppedBubbles = () => this.count('poppedBubbles');
  resetTotalScore = () => this.statistics?.resetTotalScore();

  /** In percent of the bubbles. */
  override getFinalScore(): number {
    // 30 popped out of 40 give 75, however many points they brought.
    return percent(this.getPoppedBubbles(), this.getTotalBubbles());
  }
}

export class SubGame_archery_manager extends SubGameManager {
  private static readonly instance = new SubGame_archery_manager('archery', 'subGame/SubGame_archery', 1000);
  static getInstance = () => SubGame_archery_manager.instance;

  getRawScore = () => this.getCurrentScore();

  /**
   * Kept apart from the raw score, which getGameResult adds under its own key.
   */
  override getFinalScore(): number {
    return this.finalScore;
  }

  override getGameResult(): Record<string, number> {
    return { ...super.getGameResult(), rawScore: this.getRawScore() };
  }
}

export class SubGame_jump_manager extends SubGameManager {
  private static readonly instance = new SubGame_jump_manager('jump', 'subGame/SubGame_jump', 100, 300);
  static getInstance = () => SubGame_jump_manager.instance;

  /**
   * The names must match the keys that getGameStats of SubGame_jump_statistics returns. Accuracy
   * is found there alone, as it has no field of its own.
   */
  getBestScore = () => this.count('bestScore');
  getTotalJumps = () => this.count('totalJumps');
  getSuccessfulJumps = () => this.count('successfulJumps');
  getAccuracy = () => this.count('accuracy');
  getTotalGames = () => this.count('totalGames');
}

declare global {
  interface Features {
    SubGame_rps_manager: SubGame_rps_manager;
    SubGame_bubble_manager: SubGame_bubble_manager;
    SubGame_archery_manager: SubGame_archery_manager;
    SubGame_jump_manager: SubGame_jump_manager;
  }
}

// Runs on import, so a module that reads features has to make sure this one was loaded first; the
// tests import it for that reason.
features.SubGame_rps_manager = SubGame_rps_manager.getInstance();
features.SubGame_bubble_manager = SubGame_bubble_manager.getInstance();
features.SubGame_archery_manager = SubGame_archery_manager.getInstance();
features.SubGame_jump_manager = SubGame_jump_manager.getInstance();
