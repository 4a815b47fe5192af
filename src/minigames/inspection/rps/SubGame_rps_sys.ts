import { EventSource, type Listener } from '../../../engine';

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

/** Tells whoever listens how the match goes, and hears from others what shall become of it. */
export class SubGame_rps_sys extends EventSource {
  private static readonly instance = new SubGame_rps_sys();

  static getInstance(): SubGame_rps_sys {
    return SubGame_rps_sys.instance;
  }

  /** A fault of one listener keeps nothing from the others. */
  protected override notify(type: string, listener: Listener, data: unknown): void {
    try {
      super.notify(type, listener, data);
    } catch (error) {
      console.error(error);
    }
  }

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

  destroy(): void {
    this.removeAllListeners();
  }
}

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
