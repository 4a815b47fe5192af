import { EventSource } from '../../../engine';

export type Result = 'win' | 'lose' | 'draw';

/** What came of one hand. */
export interface Round {
  result: Result;
  playerChoice: number;
  enemyChoice: number;
}

/** Hands won. */
export interface Score {
  playerScore: number;
  enemyScore: number;
}

/** What came of the match. */
export interface Match {
  score: number;
  isWin: boolean;
}

class MatchEvents extends EventSource {
  hasListeners(type: string): boolean {
    return this.has(type);
  }

  getListenerCount(type: string): number {
    return this.$listeners?.get(type)?.length ?? 0;
  }

  removeAllListenersForEvent(type: string): void {
    this.offAll(type);
  }

  removeAllListeners(): void {
    this.offAll();
  }
}

/** Tells whoever listens how the match goes, and hears from others what shall become of it. */
export const SubGame_rps_sys = new MatchEvents();

export const Events = {
  GAME_START: 'gameStart',
  /** The match begins anew, from the start screen. */
  GAME_RESTART: 'gameRestart',
  /** Out of the game, without a result. */
  GAME_QUIT: 'gameQuit',
  SHOW_START_UI: 'showStart',
  HIDE_START_UI: 'hideStart',
  /** With the match that is over. */
  SHOW_GAME_OVER_UI: 'showGameOver',
  ROUND_RESULT: 'roundResult',
  SCORE_UPDATE: 'scoreUpdate',
  GAME_OVER: 'gameOver',
};
