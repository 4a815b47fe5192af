import { clock, stage } from '../../engine';

/** What a short game counts. It is announced on the stage, for anybody who wants to follow the game. */
export abstract class Statistics {
  /** Of the game that is played, or was played last. */
  currentScore = 0;
  private startTime = 0;

  /** Before each game. What is counted over all games goes on. */
  resetGameData(): void {
    this.currentScore = 0;
    this.startTime = clock.now;
  }

  /** All of it, by name. */
  abstract getGameStats(): Record<string, number>;

  /** Points from outside the game. */
  addScore(_points: number): void {}

  protected announce(event: string, data: object): void {
    stage.emit(event, { playTime: clock.now - this.startTime, ...data });
  }
}

export const percent = (part: number, whole: number) => (whole > 0 ? Math.round((part / whole) * 100) : 0);
