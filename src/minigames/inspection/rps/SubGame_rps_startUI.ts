/*
 * Shows the start screen and turns a click on its button into the event that starts the match. The
 * screen does not hide itself at the click: the match answers with `HIDE_START_UI`, and
 * `SHOW_START_UI` brings it back.
 */
import { type Box, type Button, Component, Ease, Event, registerComponent, Tween } from '../../../engine';
import { Events, SubGame_rps_sys } from './SubGame_rps_sys';

const sys = SubGame_rps_sys.getInstance();

/** What the game begins with. */
export class SubGame_rps_startUI extends Component {
  startUI: Box | null = null;
  btn_start: Button | null = null;

  override onAwake(): void {
    this.btn_start!.on(Event.CLICK, this, () => sys.emit(Events.GAME_START));
  }

  override onEnable(): void {
    sys.on(Events.SHOW_START_UI, this, this.showStartUI);
    sys.on(Events.HIDE_START_UI, this, this.forceHideStartUI);
    // No event asks for the screen when the scene opens, so it shows itself.
    this.showStartUI();
  }

  override onDisable(): void {
    sys.offOwner(this);
  }

  private showStartUI(): void {
    this.startUI!.visible = true;
    Tween.from(this.startUI, { alpha: 0, scaleX: 0.5, scaleY: 0.5 }, 600, Ease.backOut);
    // The button starts 400 ms late and is done at 900 ms, after the screen itself at 600.
    Tween.from(this.btn_start, { alpha: 0, scaleX: 0.8, scaleY: 0.8 }, 500, Ease.backOut, null, 400);
  }

  forceHideStartUI(): void {
    this.startUI!.visible = false;
  }
}

registerComponent('SubGame_rps_startUI', SubGame_rps_startUI);

declare global {
  interface SceneComponents {
    SubGame_rps_startUI: SubGame_rps_startUI;
  }
}
