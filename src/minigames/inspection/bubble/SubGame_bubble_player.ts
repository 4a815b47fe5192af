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

  getLayerBubble(): Sprite {
    return this.layerBubble;
  }

  private isStriking = false;

  onBubblePopped(): void {
    this.isStriking = true;
    this.sk.play('gongji');
  }

  private onRound(): void {
    if (this.isStriking) this.returnToIdle();
  }

  returnToIdle(): void {
    this.isStriking = false;
    this.sk.play('daiji');
  }

  onGameVictory(): void {
    this.isStriking = false;
    timer.once(300, this, () => this.sk.play('shenli'));
  }
}

registerComponent('SubGame_bubble_player', SubGame_bubble_player);

declare global {
  interface SceneComponents {
    SubGame_bubble_player: SubGame_bubble_player;
  }
}
