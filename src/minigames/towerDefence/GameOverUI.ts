/*
 * Shows how a level ended and offers the way on. LevelControl sets isWin and then emits
 * ShowGameOverUI; on that event the screen plays the matching sound, moves a won game to its next
 * level and shows the pictures for the result. The buttons only emit events: SceneControl swaps
 * the screens, and GameUI loads the level on ShowGameUI.
 */
import { type Button, Component, Event, registerComponent, type Sprite } from '../../engine';
import { EventName, events } from './events';
import { SoundManager } from './SoundManager';
import { StorageData } from './StorageData';
import { Tools_UI } from './Tools_UI';
import { LevelConfig } from './tables';

export class GameOverUI extends Component {
  /** Of the level that has just ended. */
  static isWin = false;

  bg_win: Sprite | null = null;
  title_win: Sprite | null = null;
  bg_err: Sprite | null = null;
  title_err: Sprite | null = null;
  btn_next_level: Button | null = null;
  btn_home: Button | null = null;

  override onAwake(): void {
    this.btn_next_level!.on(Event.CLICK, this, this.next);
    this.btn_home!.on(Event.CLICK, this, this.home);
    this.dress();
    events.on(EventName.ShowGameOverUI, this, this.show);
  }

  override onDestroy(): void {
    events.offAll(this);
  }

  private show(): void {
    const { win, err } = SoundManager.SoundConfig;
    SoundManager.play(GameOverUI.isWin ? win : err);
    // Raised before a button can be pressed, since GameUI.LoadLevel reads it on ShowGameUI. With
    // 10 levels, winning 4 leads to 5, while winning 10 leaves 10, which is then played again.
    if (GameOverUI.isWin && StorageData.CurLevelVal < LevelConfig.length) StorageData.CurLevelVal++;
    this.dress();
    Tools_UI.pop((GameOverUI.isWin ? this.title_win : this.title_err)!, 2);
  }

  private dress(): void {
    const { isWin } = GameOverUI;
    for (const node of [this.bg_win, this.title_win, this.btn_next_level]) node!.visible = isWin;
    for (const node of [this.bg_err, this.title_err]) node!.visible = !isWin;
  }

  private next(): void {
    events.emit(EventName.ShowGameUI);
    events.emit(EventName.HideGameOverUI);
  }

  private home(): void {
    events.emit(EventName.HideGameOverUI);
    events.emit(EventName.ShowPlayListUIUI);
  }
}

registerComponent('GameOverUI', GameOverUI);

declare global {
  interface SceneComponents {
    GameOverUI: GameOverUI;
  }
}
