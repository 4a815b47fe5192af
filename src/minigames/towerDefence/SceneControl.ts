/*
 * Turns the show and hide events into the visibility of three boxes. Showing one does not hide
 * another, so whoever changes screens emits both events.
 */
import { type Box, Component, registerComponent } from '../../engine';
import { EventName, events } from './events';
import { SoundManager } from './SoundManager';

/** The screens of the game take turns. All of them stay as they are while another is seen. */
export class SceneControl extends Component {
  game: Box | null = null;
  result: Box | null = null;
  list: Box | null = null;

  override onAwake(): void {
    const show = (screen: Box | null, visible: boolean) => {
      screen!.visible = visible;
    };
    events.on(EventName.ShowGameUI, this, () => show(this.game, true));
    events.on(EventName.HideGameUI, this, () => show(this.game, false));
    events.on(EventName.ShowGameOverUI, this, () => this.showResult());
    events.on(EventName.HideGameOverUI, this, () => show(this.result, false));
    events.on(EventName.ShowPlayListUIUI, this, () => show(this.list, true));
    events.on(EventName.HidePlayListUIUI, this, () => show(this.list, false));
    SoundManager.init();
  }

  override onDestroy(): void {
    events.offAll(this);
  }

  /**
   * GameOverUI hears the same event and picks its pictures itself; only the box and the music are
   * handled here. GameUI.LoadLevel switches the music back.
   */
  private showResult(): void {
    const { bgm1, bgm2 } = SoundManager.SoundConfig;
    SoundManager.play(bgm1, 1111);
    SoundManager.stop(bgm2);
    this.result!.visible = true;
  }
}

registerComponent('SceneControl', SceneControl);

declare global {
  interface SceneComponents {
    SceneControl: SceneControl;
  }
}
