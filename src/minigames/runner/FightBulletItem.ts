/*
 * Takes a bolt off the road at its first touch or at the end of its range.
 */
import { Component, Event, registerComponent } from '../../engine';
import { FightManager } from './FightManager';
import { leave } from './items';

/** Flies until it hits, or is out of reach. */
export class FightBulletItem extends Component {
  override onAwake(): void {
    this.owner.on(Event.TOUCH, this, () => leave(this.owner));
  }

  override onUpdate(): void {
    // Up means a smaller y: at the initial height of 600 a bolt goes at 599.
    if (this.owner.y < FightManager.curBulletHeight) leave(this.owner);
  }
}

registerComponent('FightBulletItem', FightBulletItem);

declare global {
  interface SceneComponents {
    FightBulletItem: FightBulletItem;
  }
}
