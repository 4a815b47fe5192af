import { EventSource } from '../../../engine';

/** What the scripts of the jumping game tell one another. */
export const SubGame_jump_sys = {
  EventNode: new EventSource(),
  /** A leap is over, with the points for it; none is a fall. */
  EVENT_HERO_SCORE: 'heroScore',
  /** The game is over: `{ score, isWin }`. */
  SHOW_GAME_OVER_UI: 'showGameOver',
};
