import { Global } from '../../core';
import { type Button, Component, Ease, Event, registerComponent, Sprite, stage, Tween, timer } from '../../engine';
import { CenterBroadcast, type Panel } from '../../ui';
import { features } from '../features';

/** The managers of the short games, by their names. */
const managers = {
  泡泡游戏: 'SubGame_bubble_manager',
  射击游戏: 'SubGame_archery_manager',
  跳一跳游戏: 'SubGame_jump_manager',
  石头剪刀布游戏: 'SubGame_rps_manager',
} as const;

type Game = keyof typeof managers;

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
    this.jumpBtn?.on(Event.CLICK, this, this.openGame, ['泡泡游戏']);
    this.archeryBtn?.on(Event.CLICK, this, this.openGame, ['射击游戏']);
    this.jumpJumpBtn?.on(Event.CLICK, this, this.openGame, ['跳一跳游戏']);
    this.rpsBtn?.on(Event.CLICK, this, this.openGame, ['石头剪刀布游戏']);
  }

  override onDisable(): void {
    timer.clearAll(this);
    this.fadeOverlay?.destroy();
    this.fadeOverlay = null;
    this.enableAllButtons();
  }

  /** The stage gets light again whether the game is there or not: its manager tells the player if it cannot be had. */
  private openGame(name: Game): void {
    const manager = features[managers[name]];
    if (manager) this.startGameTransition(() => void manager.openGame(() => this.hideTransitionEffect()), name);
  }

  isGameAlreadyOpen(name: string): boolean {
    return features[managers[name as Game]]?.isOpen() ?? false;
  }

  /** One at a time. Whoever opens a game calls `hideTransitionEffect` when it is there. */
  startGameTransition(open: () => void, name: string): void {
    if (this.fadeOverlay) return;
    this.disableAllButtons();
    this.showTransitionEffect(() => {
      try {
        open();
      } catch (error) {
        console.error(error);
        this.handleGameLoadError(name);
      }
    });
  }

  showTransitionEffect(done: () => void): void {
    const overlay = new Sprite();
    overlay.drawing.rect(0, 0, stage.width, stage.height, '#000000');
    overlay.y = -stage.y;
    overlay.zOrder = 9999;
    this.fadeOverlay = stage.addChild(overlay);
    Tween.from(overlay, { alpha: 0 }, FADE, Ease.sineOut, () => timer.once(DARK, this, done));
  }

  hideTransitionEffect(): void {
    const overlay = this.fadeOverlay;
    const end = () => {
      overlay?.destroy();
      this.fadeOverlay = null;
      this.enableAllButtons();
    };
    Tween.to(overlay, { alpha: 0 }, FADE, Ease.sineIn, end);
  }

  handleGameLoadError(name: string): void {
    this.hideTransitionEffect();
    this.showErrorMessage(`${name}加载失败，请重试`);
  }

  showErrorMessage(text: string): void {
    CenterBroadcast.show(text);
  }

  disableAllButtons(): void {
    this.setButtons(false);
  }

  enableAllButtons(): void {
    this.setButtons(true);
  }

  private setButtons(enabled: boolean): void {
    for (const button of [this.jumpBtn, this.archeryBtn, this.jumpJumpBtn, this.rpsBtn])
      if (button) button.mouseEnabled = enabled;
  }

  /** Closes the screen that this lies in. */
  closeLoadingScene(): void {
    for (let node: Sprite | null = this.owner; node; node = node.parent)
      (Global.ui2panel.get(node) as Panel | undefined)?.close();
  }
}

registerComponent('SubGame_LoadingUI', SubGame_LoadingUI);

declare global {
  interface SceneComponents {
    SubGame_LoadingUI: SubGame_LoadingUI;
  }
}
