import { EventSource } from '../../../engine';
import type { SubGame_jump_main } from './SubGame_jump_main';

const events = new EventSource();

/** What the scripts of the jumping game tell one another. */
export const SubGame_jump_sys = {
  /** What raises the events. */
  getInstance: () => events,
  /** What runs the game that is open. */
  mainIns: null as SubGame_jump_main | null,
  /** A leap is over, with the points for it; none is a fall. */
  EVENT_HERO_SCORE: 'heroScore',
  /** The game is over: `{ score, isWin }`. */
  SHOW_GAME_OVER_UI: 'showGameOver',
  /** Whoever raises it leads the player back to the start. */
  EVENT_GAME_RESTART: 'gameRestart',
};
