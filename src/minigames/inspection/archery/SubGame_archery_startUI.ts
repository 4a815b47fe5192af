/*
 * Shows the start screen with a short swelling, passes a tap on its button to the callback it was
 * given, and shrinks away when told to.
 */
import { type Button, Component, Ease, Event, registerComponent, Tween } from '../../../engine';

/** What the game begins with. */
export class SubGame_archery_startUI extends Component {
  btn_start: Button | null = null;

  private start: (() => void) | null = null;

  override onAwake(): void {
    // start is looked up at the tap, so it may be set after onAwake.
    this.btn_start!.on(Event.CLICK, this, () => this.start?.());
    this.showStartUI();
  }

  setStartGameCallback(start: () => void): void {
    this.start = start;
  }

  showStartUI(): void {
    const { owner } = this;
    // A hiding still under way would make the screen invisible at its end.
    Tween.clearAll(owner);
    owner.visible = owner.mouseEnabled = true;
    // Tween.from ends at the present values, so these must be the full ones; a finished
    // hideStartUI leaves a scale of 0.5 and an alpha of 0.
    owner.scaleX = owner.scaleY = owner.alpha = 1;
    Tween.from(owner, { scaleX: 0.5, scaleY: 0.5, alpha: 0 }, 300, Ease.backOut);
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
