import { Component, type Sprite } from '../../../engine';

/** Lets a layer follow the camera to the side. */
export class MapLayer extends Component {
  node: Sprite | null = null;
  viewSpeed = 1;
  /** Added to the other. */
  moveSpeed = 0;
  startX = 0;
  startY = 0;
  private startViewX: number | undefined;

  override onAwake(): void {
    this.node = this.owner;
    this.startX = this.owner.x;
    this.startY = this.owner.y;
  }

  setView(value: number): void {
    if (!this.node) return;
    this.startViewX ??= this.node.x;
    this.node.x = this.startX + (value - this.startViewX) * (this.viewSpeed + this.moveSpeed);
  }
}
