import { type Box, type Button, Component, Ease, Event, registerComponent, Tween } from '../../../engine';

/** What the game begins with. */
export class SubGame_rps_startUI extends Component {
  startUI: Box | null = null;
  btn_start: Button | null = null;

  override onEnable(): void {
    Tween.from(this.startUI, { alpha: 0, scaleX: 0.5, scaleY: 0.5 }, 600, Ease.backOut);
    Tween.from(this.btn_start, { alpha: 0, scaleX: 0.8, scaleY: 0.8 }, 500, Ease.backOut, null, 400);
  }

  setCallbacks(onStartGame: () => void): void {
    this.btn_start!.on(Event.CLICK, this, onStartGame);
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
