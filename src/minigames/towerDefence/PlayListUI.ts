/*
 * Runs the list from which the game is entered: it switches the music to bgm1 and binds the way
 * out and the button of the game. It touches no other screen itself but emits events for them.
 */
import { type Button, Component, Event, registerComponent } from '../../engine';
import { EventName, events } from './events';
import { offerLeave } from './leave';
import { SoundManager } from './SoundManager';
import { Tools_UI } from './Tools_UI';

export class PlayListUI extends Component {
  btn_back: Button | null = null;
  game_1: Button | null = null;

  override onAwake(): void {
    const { bgm1, bgm2 } = SoundManager.SoundConfig;
    SoundManager.play(bgm1, 11111);
    SoundManager.stop(bgm2);
    Tools_UI.AnimationUI_BtnScale(this.btn_back!);
    Tools_UI.AnimationUI_BtnScale(this.game_1!);
    offerLeave(this.btn_back!, this, EventName.ShowPlayListUIUI);
    this.game_1!.on(Event.CLICK, this, this.play);
  }

  override onDestroy(): void {
    events.offAll(this);
  }

  /**
   * GameUI answers ShowGameUI with LoadLevel, so the present level starts afresh.
   */
  private play(): void {
    events.emit(EventName.ShowGameUI);
    events.emit(EventName.HidePlayListUIUI);
  }
}

registerComponent('PlayListUI', PlayListUI);

declare global {
  interface SceneComponents {
    PlayListUI: PlayListUI;
  }
}
