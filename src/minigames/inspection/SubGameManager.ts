import { GameEvent, GameEventManager, MySoundManager } from '../../core';
import { clock, Event, pointer, stage, type View, view } from '../../engine';
import { CenterBroadcast, LoadPanel, loadFiles, Panel } from '../../ui';
import type { Statistics } from './Statistics';
import { SubGame_SoundManager } from './SubGame_SoundManager';

/** What the `game.ts` of each game exports. Its scripts enter themselves under the names that the scene calls them by. */
interface Game {
  default?: Statistics;
}

const games = import.meta.glob('./*/game.ts') as Record<string, () => Promise<Game>>;

/** Puts the scene of a short game on the stage itself, and takes it off again. */
export class SubGameManager<Counts extends Statistics = Statistics> {
  /** Since the game was opened for the first time. */
  statistics: Counts | null = null;

  /** Once for all who ask while it is loading. */
  private opening: Promise<void> | null = null;
  private gameScene: View | null = null;
  private gameStartTime = 0;
  private gameEndTime = 0;
  /** The announced score of the last game. */
  protected finalScore = 0;

  constructor(
    private readonly folder: string,
    private readonly path: keyof ScenePaths,
    /** The points that make 100 in the announced score. */
    private readonly fullScore: number,
    /** The most that the announced score can be. */
    private readonly mostScore = 100,
  ) {}

  isOpen(): boolean {
    return this.gameScene !== null;
  }

  /** In ms, of the game that is open, or was open last. */
  getPlayTime(): number {
    return (this.isOpen() ? clock.now : this.gameEndTime) - this.gameStartTime;
  }

  /** One of the numbers that the game counts; 0 before it was opened for the first time. */
  protected count(name: string): number {
    return this.statistics?.getGameStats()[name] ?? 0;
  }

  getCurrentScore(): number {
    return this.count('currentScore');
  }

  getFinalScore(): number {
    return this.getCurrentScore();
  }

  getGameStats(): Record<string, number | boolean> {
    const { gameStartTime } = this;
    return { ...this.statistics?.getGameStats(), isOpen: this.isOpen(), gameStartTime, playTime: this.getPlayTime() };
  }

  /** What came of the last game. */
  getGameResult(): Record<string, number> {
    return { ...this.statistics?.getGameStats(), finalScore: this.getFinalScore(), playTime: this.getPlayTime() };
  }

  /** Points from outside the game, while it is open. */
  addScore(points: number): void {
    if (this.isOpen()) this.statistics!.addScore(points);
    else console.warn('游戏未打开，无法添加分数');
  }

  /** `done` is called in any case: `isOpen` tells whether the game is there. */
  async openGame(done?: () => void): Promise<void> {
    if (!this.gameScene) await (this.opening ??= this.load());
    this.opening = null;
    done?.();
  }

  /** The same as `openGame`, which covers the stage while it loads. */
  openGameWithLoading(done?: () => void): Promise<void> {
    return this.openGame(done);
  }

  private async load(): Promise<void> {
    const scene = new (view(this.path))();
    LoadPanel.instance.open();
    const game = await this.fetch(scene).catch(console.error);
    LoadPanel.instance.close();
    if (!game) {
      CenterBroadcast.show('资源加载失败，请重试');
      // Whoever offered the game may offer it again.
      GameEventManager.event(GameEvent.SUBGAME_OVER, 0);
      return;
    }
    this.statistics = (game.default as Counts | undefined) ?? null;
    this.statistics?.resetGameData();
    this.gameStartTime = clock.now;
    SubGame_SoundManager.setGameType(this.folder);
    Panel.createView(scene);
    this.gameScene = scene;
    MySoundManager.isWaiting = true;
    stage.on(Event.RESIZE, this, this.onResize);
    this.onResize();
    stage.addChild(scene);
  }

  /** Nothing, if the scene or its scripts can't be had. */
  private async fetch(scene: View): Promise<Game | null> {
    const files = new Promise<boolean>(done => loadFiles([`${scene.__path}.json`], done));
    const [game, isComplete] = await Promise.all([games[`./${this.folder}/game.ts`](), files]);
    return isComplete ? game : null;
  }

  /** Covers the whole canvas, also what a tall phone leaves free above. */
  private onResize(): void {
    const scene = this.gameScene!;
    scene.y = -stage.y;
    scene.width = stage.width;
    scene.height = stage.height;
  }

  /** With what the player has reached; 0 is nothing at all. */
  closeGame(finalScore?: number): void {
    if (!this.gameScene) return;
    stage.off(Event.RESIZE, this, this.onResize);
    this.gameEndTime = clock.now;
    this.announceEnd(finalScore);
    // The second half of a double tap is not meant for the screen below.
    pointer.spendDoubleTap(this.gameScene);
    this.gameScene.destroy();
    this.gameScene = null;
    MySoundManager.isWaiting = false;
    MySoundManager.playCityMusic();
    GameEventManager.event(GameEvent.SUBGAME_OVER, finalScore);
  }

  private announceEnd(finalScore?: number): void {
    const rawScore = this.statistics?.currentScore ?? 0;
    const score = Math.floor(((finalScore ?? rawScore) * 100) / this.fullScore);
    this.finalScore = Math.min(Math.max(score, 60), this.mostScore);
    stage.emit(`${this.folder}_game_settled`, {
      ...this.statistics?.getGameStats(),
      finalScore: this.finalScore,
      rawScore,
      playTime: this.getPlayTime(),
      isManualClose: finalScore !== undefined,
    });
  }
}
