import { type Button, Component, Ease, Event, registerComponent, Sprite, stage, Tween, timer } from '../../engine';
import { features } from '../features';

type Manager = 'SubGame_bubble_manager' | 'SubGame_archery_manager' | 'SubGame_jump_manager' | 'SubGame_rps_manager';

/** In ms: the stage gets dark, stays so for a moment, and gets light again. */
const FADE = 300;
const DARK = 200;

/** Opens the short games without a tour that leads to them. */
export class SubGame_LoadingUI extends Component {
  jumpBtn: Button | null = null;
  archeryBtn: Button | null = null;
  jumpJumpBtn: Button | null = null;
  rpsBtn: Button | null = null;

  private fadeOverlay: Sprite | null = null;

  override onEnable(): void {
    this.bind(this.jumpBtn, 'SubGame_bubble_manager');
    this.bind(this.archeryBtn, 'SubGame_archery_manager');
    this.bind(this.jumpJumpBtn, 'SubGame_jump_manager');
    this.bind(this.rpsBtn, 'SubGame_rps_manager');
  }

  override onDisable(): void {
    timer.clearAll(this);
    this.fadeOverlay?.destroy();
    this.fadeOverlay = null;
  }

  private bind(button: Button | null, manager: Manager): void {
    button!.on(Event.CLICK, this, this.startGameTransition, [manager]);
  }

  /** One at a time. */
  private startGameTransition(name: Manager): void {
    const manager = features[name];
    if (!manager || this.fadeOverlay) return;
    const overlay = new Sprite();
    overlay.drawing.rect(0, 0, stage.width, stage.height, '#000000');
    overlay.y = -stage.y;
    overlay.zOrder = 9999;
    this.fadeOverlay = stage.addChild(overlay);
    const open = () => manager.openGame(() => this.hideTransitionEffect());
    Tween.from(overlay, { alpha: 0 }, FADE, Ease.sineOut, () => timer.once(DARK, this, open));
  }

  /** Whether the game is there or not: its manager tells the player if it cannot be had. */
  private hideTransitionEffect(): void {
    const overlay = this.fadeOverlay;
    const end = () => {
      overlay?.destroy();
      this.fadeOverlay = null;
    };
    Tween.to(overlay, { alpha: 0 }, FADE, Ease.sineIn, end);
  }
}

registerComponent('SubGame_LoadingUI', SubGame_LoadingUI);

declare global {
  interface SceneComponents {
    SubGame_LoadingUI: SubGame_LoadingUI;
  }
}
