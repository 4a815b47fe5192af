import { type Button, Component, Ease, Event, registerComponent, Tween } from '../../engine';
import { SubGame_SoundManager } from './SubGame_SoundManager';

/** A button of the short games clicks, and gives way for a moment. It grows and shrinks about its middle. */
export class SubGame_btn extends Component {
  declare owner: Button;
  private rest: number | null = null;

  override onAwake(): void {
    const { owner } = this;
    const before = owner.boundsIn(owner.parent!);
    owner.anchorX = 0.5;
    owner.anchorY = 0.5;
    const after = owner.boundsIn(owner.parent!);
    owner.x += before.x - after.x;
    owner.y += before.y - after.y;
  }

  override onEnable(): void {
    this.owner.on(Event.MOUSE_DOWN, this, this.press);
  }

  override onDisable(): void {
    this.owner.off(Event.MOUSE_DOWN, this, this.press);
  }

  private press(): void {
    SubGame_SoundManager.playSound('button_click');
    // Pressed again on its way, it still comes back to where it stood.
    this.rest ??= this.owner.y;
    const y = this.rest;
    const back = () => Tween.to(this.owner, { y }, 100, Ease.backOut);
    Tween.to(this.owner, { y: y + 2 }, 100, Ease.backOut, back);
  }
}

registerComponent('SubGame_btn', SubGame_btn);

declare global {
  interface SceneComponents {
    SubGame_btn: SubGame_btn;
  }
}
