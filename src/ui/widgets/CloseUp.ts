import { Component, registerComponent, type Sprite } from '../../engine';

/** Lets the visible parts of a column close up when others hide or change their height, and makes it as high as they need. */
export class CloseUp extends Component {
  /** Which children stand one below the other. */
  parts: number[] = [];
  top = 0;
  gap = 0;
  below = 0;

  private nodes: Sprite[] = [];
  private seen = '';

  override onAwake(): void {
    this.nodes = this.parts.map(index => this.owner.children[index]);
    this.seen = this.look();
    if (this.nodes.some(({ visible }) => !visible)) this.arrange();
  }

  override onUpdate(): void {
    const look = this.look();
    if (look === this.seen) return;
    this.seen = look;
    this.arrange();
  }

  private look(): string {
    return this.nodes.map(({ visible, height }) => (visible ? height : '')).join();
  }

  private arrange(): void {
    let y = this.top;
    for (const node of this.nodes) {
      if (!node.visible) continue;
      node.y = y;
      y += node.height * Math.abs(node.scaleY) + this.gap;
    }
    this.owner.height = y - this.gap + this.below;
  }
}

registerComponent('CloseUp', CloseUp);

declare global {
  interface SceneComponents {
    CloseUp: CloseUp;
  }
}
