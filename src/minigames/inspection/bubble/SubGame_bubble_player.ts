/*
 * Shows a figure and an empty sprite in front of it, and moves the figure between a resting loop,
 * a strike and a victory loop. A burst starts the strike; the skeleton's ROUND event brings back
 * the rest, but only while isStriking is set.
 */
import { Component, Event, registerComponent, Skeleton, Sprite, timer } from '../../../engine';

const address = 'res/image/com/subGame/subGame_bubble/spineboy/yezhu.sk';

/** Who tends the pot. The bubbles lie in a layer in front of him. */
export class SubGame_bubble_player extends Component {
  private sk!: Skeleton;
  private layerBubble!: Sprite;

  override onAwake(): void {
    this.sk = this.owner.addChild(new Skeleton(address));
    this.layerBubble = this.owner.addChild(new Sprite());
    this.sk.on(Event.ROUND, this, this.onRound);
    this.returnToIdle();
  }

  getSkeleton(): Skeleton {
    return this.sk;
  }

  playSK(name: string, loop: boolean): void {
    this.sk.play(name, loop);
  }

  getLayerBubble(): Sprite {
    return this.layerBubble;
  }

  private isStriking = false;

  onBubblePopped(): void {
    this.isStriking = true;
    this.playSK('gongji', true);
  }

  private onRound(): void {
    if (this.isStriking) this.returnToIdle();
  }

  returnToIdle(): void {
    this.isStriking = false;
    this.playSK('daiji', true);
  }

  onGameVictory(): void {
    // Cleared before the wait, so that a round which ends in these 300 ms, or later while shenli
    // loops, doesn't send him back to daiji.
    this.isStriking = false;
    timer.once(300, this, this.playSK, ['shenli', true]);
  }
}

registerComponent('SubGame_bubble_player', SubGame_bubble_player);

declare global {
  interface SceneComponents {
    SubGame_bubble_player: SubGame_bubble_player;
  }
}
