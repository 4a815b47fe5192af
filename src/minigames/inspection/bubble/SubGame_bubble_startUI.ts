import { type Box, type Button, Component, Ease, Event, registerComponent, Tween } from '../../../engine';

/** What the game begins with. */
export class SubGame_bubble_startUI extends Component {
  startUI: Box | null = null;
  btn_start: Button | null = null;

  setCallbacks(onStartGame: () => void): void {
    this.btn_start!.on(Event.CLICK, this, onStartGame);
  }

  hideStartUI(): void {
    const panel = this.startUI!;
    const hide = () => {
      panel.visible = false;
    };
    Tween.to(panel, { scaleX: 0, scaleY: 0, alpha: 0 }, 300, Ease.backIn, hide, 0, true);
  }
}

registerComponent('SubGame_bubble_startUI', SubGame_bubble_startUI);

declare global {
  interface SceneComponents {
    SubGame_bubble_startUI: SubGame_bubble_startUI;
  }
}
