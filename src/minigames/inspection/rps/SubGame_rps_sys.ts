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

/** Tells whoever listens how the match goes. */
export const SubGame_rps_sys = new EventSource();

export const Events = {
  ROUND_RESULT: 'roundResult',
  SCORE_UPDATE: 'scoreUpdate',
  GAME_OVER: 'gameOver',
};
