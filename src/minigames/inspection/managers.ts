import { features } from '../../game/features';
import type { SubGame_bubble_statistics } from './bubble/SubGame_bubble_statistics';
import type { SubGame_rps_statistics } from './rps/SubGame_rps_statistics';
import { percent } from './Statistics';
import { SubGameManager } from './SubGameManager';

class RpsManager extends SubGameManager<SubGame_rps_statistics> {
  getPlayerWins = () => this.count('playerWins');
  getEnemyWins = () => this.count('enemyWins');
  getTotalRounds = () => this.count('totalRounds');
  getTotalScore = () => this.count('totalScore');
  getTotalGames = () => this.count('totalGames');
  getWinGames = () => this.count('winGames');
  getWinRate = () => this.count('winRate');
  resetTotalScore = () => this.statistics?.resetTotalScore();
  resetAllStats = () => this.statistics?.resetAllStats();
}

class BubbleManager extends SubGameManager<SubGame_bubble_statistics> {
  getTotalScore = () => this.count('totalScore');
  getTotalBubbles = () => this.count('totalBubbles');
  getPoppedBubbles = () => this.count('poppedBubbles');
  resetTotalScore = () => this.statistics?.resetTotalScore();

  /** In percent of the bubbles. */
  override getFinalScore(): number {
    return percent(this.getPoppedBubbles(), this.getTotalBubbles());
  }
}

class ArcheryManager extends SubGameManager {
  getRawScore = () => this.getCurrentScore();

  override getFinalScore(): number {
    return this.finalScore;
  }
}

class JumpManager extends SubGameManager {
  getBestScore = () => this.count('bestScore');
  getTotalJumps = () => this.count('totalJumps');
  getSuccessfulJumps = () => this.count('successfulJumps');
  getAccuracy = () => this.count('accuracy');
  getTotalGames = () => this.count('totalGames');
}

declare global {
  interface Features {
    SubGame_rps_manager: RpsManager;
    SubGame_bubble_manager: BubbleManager;
    SubGame_archery_manager: ArcheryManager;
    SubGame_jump_manager: JumpManager;
  }
}

features.SubGame_rps_manager = new RpsManager('rps', 'subGame/SubGame_rps', 10);
features.SubGame_bubble_manager = new BubbleManager('bubble', 'subGame/subGame_bubble', 500);
features.SubGame_archery_manager = new ArcheryManager('archery', 'subGame/SubGame_archery', 1000);
features.SubGame_jump_manager = new JumpManager('jump', 'subGame/SubGame_jump', 100, 300);
