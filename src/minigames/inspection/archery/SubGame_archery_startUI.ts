import { type Button, Component, Ease, Event, registerComponent, Tween } from '../../../engine';

/** What the game begins with. */
export class SubGame_archery_startUI extends Component {
  btn_start: Button | null = null;

  override onAwake(): void {
    Tween.from(this.owner, { scaleX: 0.5, scaleY: 0.5, alpha: 0 }, 300, Ease.backOut);
  }

  setStartGameCallback(start: () => void): void {
    this.btn_start!.on(Event.CLICK, this, start);
  }

  hideStartUI(): void {
    const { owner } = this;
    // Nothing is left to be tapped on its way out.
    owner.mouseEnabled = false;
    const hide = () => {
      owner.visible = false;
    };
    Tween.to(owner, { scaleX: 0.5, scaleY: 0.5, alpha: 0 }, 200, Ease.backIn, hide, 0, true);
  }
}

registerComponent('SubGame_archery_startUI', SubGame_archery_startUI);

declare global {
  interface SceneComponents {
    SubGame_archery_startUI: SubGame_archery_startUI;
  }
}
