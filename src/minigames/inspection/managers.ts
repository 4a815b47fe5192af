import { GameEvent, GameEventManager, MySoundManager } from '../../core';
import { Event, stage, type View, view } from '../../engine';
import { features } from '../../game/features';
import { loadFiles, Panel } from '../../ui';

/** The scripts of each game, which its scene names. */
const scripts = import.meta.glob('./*/game.ts');

/** Puts the scene of a short game on the stage itself, and takes it off again. */
class SubGameManager {
  /** Once for all who ask while it is loading. */
  private opening: Promise<void> | null = null;
  private gameScene: View | null = null;

  constructor(
    private readonly folder: string,
    private readonly path: keyof ScenePaths,
  ) {}

  isOpen(): boolean {
    return this.gameScene !== null;
  }

  async openGame(done?: () => void): Promise<void> {
    if (!this.gameScene) await (this.opening ??= this.load());
    this.opening = null;
    done?.();
  }

  private async load(): Promise<void> {
    const scene = new (view(this.path))();
    const complete = scripts[`./${this.folder}/game.ts`]().then(
      () => new Promise<boolean>(done => loadFiles([`${scene.__path}.json`], done)),
    );
    if (!(await complete.catch(() => false))) {
      // Whoever offered the game may offer it again.
      GameEventManager.event(GameEvent.SUBGAME_OVER, 0);
      return;
    }
    Panel.createView(scene);
    this.gameScene = scene;
    stage.on(Event.RESIZE, this, this.onResize);
    this.onResize();
    stage.addChild(scene);
  }

  /** Covers the whole canvas, also what a tall phone leaves free above. */
  private onResize(): void {
    Object.assign(this.gameScene!, { y: -stage.y, width: stage.width, height: stage.height });
  }

  /** With what the player has reached; 0 is nothing at all. */
  closeGame(finalScore?: number): void {
    if (!this.gameScene) return;
    stage.offOwner(this);
    this.gameScene.destroy();
    this.gameScene = null;
    MySoundManager.playCityMusic();
    GameEventManager.event(GameEvent.SUBGAME_OVER, finalScore);
  }
}

declare global {
  interface Features {
    SubGame_bubble_manager: SubGameManager;
  }
}

features.SubGame_bubble_manager = new SubGameManager('bubble', 'subGame/subGame_bubble');
