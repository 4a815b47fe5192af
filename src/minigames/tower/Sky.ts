/*
 * Puts birds and a cloud on a sprite and takes them off again. The birds are one skeleton kept for
 * every showing, while the cloud is made anew each time.
 */
import { type Magic, Utils } from '../../core';
import { Skeleton, type Sprite } from '../../engine';

/** The birds and the cloud of the second tower. */
export class Sky {
  private readonly birds = new Skeleton('res/spine/effect_20056.sk');
  private cloud: Magic | null = null;

  constructor() {
    this.birds.y = -50;
  }

  show(parent: Sprite): void {
    parent.addChild(this.birds).play(0, true);
    // A second show() without hide() would otherwise leave the earlier cloud behind.
    this.cloud?.dispose();
    this.cloud = Utils.playMagic(parent, 580, 1450, '2018', undefined, true);
  }

  hide(): void {
    this.birds.removeSelf();
    this.cloud?.dispose();
    this.cloud = null;
  }
}
