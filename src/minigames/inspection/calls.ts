/** A short game that a visitor of the city wants to play. Its end is told by `GameEvent.SUBGAME_OVER`, with the score. */
interface ShortGame {
  openGame(): void;
}

declare global {
  interface Features {
    SubGame_jump_manager: ShortGame;
  }
}

export {};
