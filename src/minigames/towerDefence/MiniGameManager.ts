/*
 * Opens the game by asking for the play screen, and closes it by stopping both pieces of music and
 * hiding all three screens.
 */
import { EventName, events } from './events';
import { SoundManager } from './SoundManager';

export class MiniGameManager {
  static OpenGame(): void {
    events.emit(EventName.ShowGameUI);
  }

  static CloseGame(): void {
    const { bgm1, bgm2 } = SoundManager.SoundConfig;
    SoundManager.stop(bgm1);
    SoundManager.stop(bgm2);
    events.emit(EventName.HideGameUI);
    events.emit(EventName.HideGameOverUI);
    events.emit(EventName.HidePlayListUIUI);
  }
}
