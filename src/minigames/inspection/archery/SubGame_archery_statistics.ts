/*
 * Keeps a total of its own beside sys.score, fed by the same Evt_TargetHit from its construction
 * on, and hands it out through getGameStats.
 */
import { Statistics } from '../Statistics';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';

/** The points of the game. */
export class SubGame_archery_statistics extends Statistics {
  constructor() {
    super();
    sys.EventNode.on(sys.Evt_TargetHit, this, this.onTargetHit);
  }

  override getGameStats() {
    return { currentScore: this.currentScore };
  }

  private onTargetHit(points: number): void {
    this.currentScore += points;
  }
}
