import { Global, MySoundManager } from '../../core';
import { type Button, Component, Event, Picture, registerComponent, stage } from '../../engine';

/** Lights a picture up in the middle of a button while that is selected. */
abstract class SelectedPicture extends Component {
  declare owner: Button;

  skin = '';
  protected abstract readonly sound: string;
  private image: Picture | null = null;

  override onEnable(): void {
    this.owner.hook(Event.CHANGE, this, this.follow);
    this.follow();
  }

  override onDisable(): void {
    this.owner.unhook(Event.CHANGE, this, this.follow);
  }

  override onClick(): void {
    MySoundManager.playUISound(this.sound);
  }

  protected abstract place(image: Picture): void;

  protected get address(): string {
    return this.skin;
  }

  protected follow(): void {
    this.show(this.owner.selected);
  }

  protected show(lit: boolean): void {
    if (lit && this.skin) this.image ??= this.make();
    if (!this.image) return;
    this.image.visible = lit && this.skin !== '';
    if (this.image.visible) this.image.skin = this.address;
  }

  private make(): Picture {
    const image = Object.assign(new Picture(), { centerX: 0, centerY: 0 });
    this.place(image);
    return image;
  }
}

/** A picture with words, which also shows while the button is pressed. */
export class ChecklButton extends SelectedPicture {
  /** Whether the picture lies in the button itself, and not in the first picture there. */
  isChild = true;
  protected readonly sound = 'click';

  override onMouseDown(): void {
    this.show(true);
    stage.once(Event.MOUSE_UP, this, this.follow);
  }

  override onMouseOut(): void {
    this.follow();
  }

  /** The picture of the player's language. */
  protected override get address(): string {
    return this.skin.replace('cn', Global.GLOBAL_LANG);
  }

  protected override place(image: Picture): void {
    const { owner, isChild } = this;
    const into = isChild ? owner : owner.children.find(child => child instanceof Picture);
    into?.addChild(image);
  }
}

/** A light behind what the tab holds. */
export class TabLabelButton1 extends SelectedPicture {
  protected readonly sound = 'page';

  protected override place(image: Picture): void {
    image.zOrder = -1;
    this.owner.addChild(image);
  }
}

registerComponent('ChecklButton', ChecklButton);
registerComponent('TabLabelButton1', TabLabelButton1);

declare global {
  interface SceneComponents {
    ChecklButton: ChecklButton;
    TabLabelButton1: TabLabelButton1;
  }
}
