import { Component, registerComponent, type Sprite } from '../../engine';

/**
 * Lets the visible parts of a column close up when others hide or change their height, and makes it as high as they need.
 * The parts of a row do so with their widths, so that words of any language find their room.
 */
export class CloseUp extends Component {
  /** Which children stand one after the other. */
  parts: number[] = [];
  isRow = false;
  before = 0;
  gap = 0;
  after = 0;

  private nodes: Sprite[] = [];
  private seen = '';

  override onAwake(): void {
    this.nodes = this.parts.map(index => this.owner.children[index]);
    this.seen = this.look();
    if (this.isRow || this.nodes.some(({ visible }) => !visible)) this.arrange();
  }

  override onUpdate(): void {
    const look = this.look();
    if (look === this.seen) return;
    this.seen = look;
    this.arrange();
  }

  private sizeOf({ width, height, scaleX, scaleY }: Sprite): number {
    return this.isRow ? width * Math.abs(scaleX) : height * Math.abs(scaleY);
  }

  private look(): string {
    return this.nodes.map(node => (node.visible ? this.sizeOf(node) : '')).join();
  }

  private arrange(): void {
    let at = this.before;
    for (const node of this.nodes) {
      if (!node.visible) continue;
      node[this.isRow ? 'x' : 'y'] = at;
      at += this.sizeOf(node) + this.gap;
    }
    this.owner[this.isRow ? 'width' : 'height'] = at - this.gap + this.after;
  }
}

registerComponent('CloseUp', CloseUp);

declare global {
  interface SceneComponents {
    CloseUp: CloseUp;
  }
}
