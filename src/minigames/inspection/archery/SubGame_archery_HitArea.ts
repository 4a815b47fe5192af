/*
 * Keeps a flat rectangle on the field, moves it to and fro in depth, and draws it in perspective.
 * `startMoving` sets it off from the near end, `onUpdate` shifts its centre while the game runs,
 * and `stopMoving` leaves it where it is, so that the depth reached can be read afterwards. Moving
 * and being visible are independent: changes made while it is hidden are stored, and drawn by
 * `show`.
 */
import { Component, registerComponent, type Sprite } from '../../../engine';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { type Place3D, worldToScreen } from './SubGame_Coordinate3D';
import { FIELD_DEPTH } from './values';

const WIDTH = 800;
const DEPTH = 100;
/** For each step. */
const PACE = 8;
/**
 * The centre stays half a depth away from either end, so the band never leaves the field: at 50 it
 * covers z from 0 to 100.
 */
const NEAREST = DEPTH / 2;
const FARTHEST = FIELD_DEPTH - DEPTH / 2;

/** The band of light that sweeps over the field while the player aims. */
export class SubGame_archery_HitArea extends Component {
  private center: Place3D = { x: 0, y: 0, z: NEAREST };
  private width = WIDTH;
  private depth = DEPTH;
  private direction = 1;
  private isSweeping = false;

  override onAwake(): void {
    this.hide();
  }

  /** What it is drawn on. */
  getContainer(): Sprite {
    return this.owner;
  }

  /** As it lies before the first press. */
  initialize(): void {
    this.set3DRect({ x: 0, y: 0, z: NEAREST }, WIDTH, DEPTH);
  }

  set3DRect(center: Place3D, width: number, depth: number): void {
    // Copied because `setCenterDepth` writes into it, which would otherwise change the caller's
    // object.
    this.center = { ...center };
    this.width = width;
    this.depth = depth;
    this.draw();
  }

  setCenterDepth(z: number): void {
    this.center.z = z;
    this.draw();
  }

  show(): void {
    this.owner.visible = true;
    this.draw();
  }

  hide(): void {
    this.owner.visible = false;
  }

  /** Away from the archers, and back. */
  startMoving(): void {
    // A second call during a sweep must not throw the band back to the start.
    if (this.isSweeping) return;
    this.isSweeping = true;
    this.direction = 1;
    this.setCenterDepth(NEAREST);
  }

  /** It stays where it is. */
  stopMoving(): void {
    this.isSweeping = false;
  }

  isMoving(): boolean {
    return this.isSweeping;
  }

  getCurrentCenterZ(): number {
    return this.center.z;
  }

  getZRange(): { min: number; max: number } {
    return { min: this.center.z - this.depth / 2, max: this.center.z + this.depth / 2 };
  }

  containsZ(z: number): boolean {
    const { min, max } = this.getZRange();
    // Both edges count: with the centre at 50 and a depth of 100, z 0 and z 100 are inside.
    return z >= min && z <= max;
  }

  override onUpdate(): void {
    if (!this.isSweeping || !sys.isRunning) return;
    // Clamping makes z land exactly on a limit, which the two comparisons below rely on to turn
    // round. On the way back from 53, a step of 8 would give 45; it becomes 50, and the direction
    // turns to 1.
    const z = Math.min(Math.max(this.center.z + PACE * this.direction, NEAREST), FARTHEST);
    if (z === FARTHEST) this.direction = -1;
    if (z === NEAREST) this.direction = 1;
    this.setCenterDepth(z);
  }

  private draw(): void {
    if (!this.owner.visible) return;
    const { x, y } = this.center;
    const { min, max } = this.getZRange();
    const [left, right] = [x - this.width / 2, x + this.width / 2];
    // In order around the edge, or the outline would cross itself. The far side comes out shorter,
    // as `worldToScreen` shrinks what is farther away.
    const corners = [
      { x: left, y, z: min },
      { x: right, y, z: min },
      { x: right, y, z: max },
      { x: left, y, z: max },
    ].flatMap(corner => {
      const seen = worldToScreen(corner);
      return [seen.x, seen.y];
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
