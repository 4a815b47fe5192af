import { Component, registerComponent } from '../../../engine';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { worldToScreen } from './SubGame_Coordinate3D';
import { FIELD_DEPTH } from './values';

const DEPTH = 100;
const HALF_WIDTH = 400;
/** For each step. */
const PACE = 8;
const NEAREST = DEPTH / 2;
const FARTHEST = FIELD_DEPTH - DEPTH / 2;

/** The band of light that sweeps over the field while the player aims. */
export class SubGame_archery_HitArea extends Component {
  private center = NEAREST;
  private direction = 1;

  override onAwake(): void {
    this.hide();
  }

  startMoving(): void {
    this.center = NEAREST;
    this.direction = 1;
    this.owner.visible = true;
    this.draw();
  }

  hide(): void {
    this.owner.visible = false;
  }

  getCurrentCenterZ(): number {
    return this.center;
  }

  getZRange(): [min: number, max: number] {
    return [this.center - DEPTH / 2, this.center + DEPTH / 2];
  }

  override onUpdate(): void {
    if (!this.owner.visible || !sys.isRunning) return;
    this.center = Math.min(Math.max(this.center + PACE * this.direction, NEAREST), FARTHEST);
    if (this.center === FARTHEST) this.direction = -1;
    if (this.center === NEAREST) this.direction = 1;
    this.draw();
  }

  private draw(): void {
    const corners = [
      [-1, -1],
      [1, -1],
      [1, 1],
      [-1, 1],
    ].flatMap(([side, end]) => {
      const { x, y } = worldToScreen({ x: side * HALF_WIDTH, y: 0, z: this.center + (end * DEPTH) / 2 });
      return [x, y];
    });
    this.owner.drawing.clear().polygon(0, 0, corners, '#6677A9', '#FFFFFF', 3);
  }
}

registerComponent('SubGame_archery_HitArea', SubGame_archery_HitArea);

declare global {
  interface SceneComponents {
    SubGame_archery_HitArea: SubGame_archery_HitArea;
  }
}
