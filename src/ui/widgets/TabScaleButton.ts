import { type Button, Event, registerComponent, type Sprite } from '../../engine';
import { ScaleButton } from '../effects';

/** A tab that grows under the finger, and lifts what is named `img` in it while it is selected or touched. */
export class TabScaleButton extends ScaleButton {
  declare owner: Button;

  /** The height at which it rests. */
  syImg = 23;
  disY = 6;
  private img: Sprite | null = null;

  override onAwake(): void {
    super.onAwake();
    this.sound = 'page';
  }

  override onEnable(): void {
    super.onEnable();
    this.img = this.owner.childNamed('img');
    this.owner.hook(Event.CHANGE, this, this.follow);
    this.follow();
  }

  override onDisable(): void {
    this.owner.unhook(Event.CHANGE, this, this.follow);
    super.onDisable();
  }

  override onMouseDown(): void {
    super.onMouseDown();
    this.lift(true);
  }

  override onMouseOver(): void {
    this.lift(true);
  }

  override onMouseOut(): void {
    super.onMouseOut();
    this.follow();
  }

  override reset(x = 0, y = 0): void {
    super.reset(x, y);
    this.lift(false);
  }

  private follow(): void {
    this.lift(this.owner.selected);
  }

  private lift(lifted: boolean): void {
    if (this.img) this.img.y = lifted ? this.syImg - this.disY : this.syImg;
  }
}

registerComponent('TabScaleButton', TabScaleButton);

declare global {
  interface SceneComponents {
    TabScaleButton: TabScaleButton;
  }
}
