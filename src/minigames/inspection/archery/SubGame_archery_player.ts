/*
 * Draws one archer as a skeleton on its node, keeps his place on the field and plays the
 * animations asked for; after a shot he goes back to 'move' by himself.
 */
import { Component, registerComponent, Skeleton, timer } from '../../../engine';
import { type Place3D, placeAt } from './SubGame_Coordinate3D';

const address = 'res/image/com/subGame/subGame_archery/spineboy/tavrelinde.sk';

/** An archer, seen from behind. */
export class SubGame_archery_player extends Component {
  private sk!: Skeleton;
  private place: Place3D = { x: 0, y: 0, z: 0 };

  override onAwake(): void {
    this.sk = this.owner.addChild(new Skeleton(address));
    // His bow is to the right of his place, where the arrows begin.
    this.sk.x = 50;
    this.playAnimation('daiji', true);
  }

  setPosition3D(place: Place3D): void {
    this.place = place;
    this.owner.scaleX = this.owner.scaleY = placeAt(this.owner, place);
  }

  get3DPosition(): Readonly<Place3D> {
    return this.place;
  }

  playAnimation(name: string, loop = false): void {
    // Drops a return to 'move' that is still waiting. If he draws 400 ms after a shot, it would
    // otherwise break into the drawing 600 ms later.
    timer.clearAll(this);
    this.sk.play(name, loop);
  }

  setSkin(url: string): void {
    this.sk.url = url;
    this.playAnimation('daiji', true);
  }

  onGameVictory(): void {
    this.playAnimation('victory', true);
  }

  shoot(): void {
    this.playAnimation('sheji');
    // Set after playAnimation, which would clear it at once.
    timer.once(1000, this, this.playAnimation, ['move', true]);
  }
}

registerComponent('SubGame_archery_player', SubGame_archery_player);

declare global {
  interface SceneComponents {
    SubGame_archery_player: SubGame_archery_player;
  }
}
