import { Component, type Label, type Picture, registerComponent } from '../../engine';
import { gains } from './FightManager';

/** Makes the hero stronger when he runs into it. */
export class FightBuffItem extends Component {
  image: Picture | null = null;
  txtName: Label | null = null;
  /** One for each kind. */
  pictures: string[] = [];
  kind = 0;

  override onEnable(): void {
    this.kind = Math.floor(Math.random() * gains.length);
    this.image!.skin = this.pictures[this.kind];
    this.txtName!.text = gains[this.kind];
  }
}

registerComponent('FightBuffItem', FightBuffItem);

declare global {
  interface SceneComponents {
    FightBuffItem: FightBuffItem;
  }
}
