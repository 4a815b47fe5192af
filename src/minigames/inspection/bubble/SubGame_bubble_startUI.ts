/*
 * Pops the start panel in and out on events of sys.EventNode and hands a click on its button to a
 * callback. setCallbacks has to come first, or the click does nothing. The click itself doesn't
 * hide the panel; that takes Evt_HideStartUI or a direct call.
 */
import { type Box, type Button, Component, Ease, Event, registerComponent, Tween } from '../../../engine';
import { SubGame_bubble_game_sys as sys } from './SubGame_bubble_game_sys';

/** What the game begins with. */
export class SubGame_bubble_startUI extends Component {
  startUI: Box | null = null;
  btn_start: Button | null = null;

  private start: (() => void) | null = null;

  override onEnable(): void {
    this.btn_start!.on(Event.CLICK, this, this.onStartGame);
    sys.EventNode.on(sys.Evt_ShowStartUI, this, this.showStartUI);
    sys.EventNode.on(sys.Evt_HideStartUI, this, this.hideStartUI);
  }

  override onDisable(): void {
    sys.EventNode.offOwner(this);
  }

  setCallbacks(onStartGame: () => void): void {
    this.start = onStartGame;
  }

  onStartGame(): void {
    this.start?.();
  }

  isStartUIVisible(): boolean {
    return this.startUI!.visible;
  }

  showStartUI(): void {
    const { startUI: panel, btn_start: button } = this;
    const whole = { scaleX: 1, scaleY: 1, alpha: 1 };
    const none = { scaleX: 0, scaleY: 0, alpha: 0 };
    // Set outright, since a hide that was cut short may have left the panel at some scale in
    // between.
    Object.assign(panel!, none, { visible: true });
    Tween.to(panel, whole, 300, Ease.backOut, null, 0, true);
    Object.assign(button!, none);
    // Waits 100 ms and takes 400, so the button is whole at 500 ms, 200 after the panel.
    Tween.to(button, whole, 400, Ease.backOut, null, 100);
  }

  hideStartUI(): void {
    // isStartUIVisible stays true until these 300 ms are over.
    Tween.to(this.startUI, { scaleX: 0, scaleY: 0, alpha: 0 }, 300, Ease.backIn, () => this.forceHideStartUI(), 0, true);
  }

  /** At once. */
  forceHideStartUI(): void {
    Tween.clearAll(this.startUI);
    this.startUI!.visible = false;
  }
}

registerComponent('SubGame_bubble_startUI', SubGame_bubble_startUI);

declare global {
  interface SceneComponents {
    SubGame_bubble_startUI: SubGame_bubble_startUI;
  }
}
