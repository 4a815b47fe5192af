import { clock, Sprite } from '../../../engine';
import { type Place3D, worldToScreen } from './SubGame_Coordinate3D';

const config = {
  lineWidth: 6,
  lineColor: '#CCCCCC',
  maxPoints: 30,
  /** So much of a point's life, which begins with 1, is over in a second. */
  fadeRate: 3,
};

/** The line that an arrow leaves in the air for a moment. */
export class SubGame_archery_Trail extends Sprite {
  /** The oldest first. */
  private points: { x: number; y: number; life: number }[] = [];

  get pointCount(): number {
    return this.points.length;
  }

  getTrailConfig(): typeof config {
    return { ...config };
  }

  createTrailPoint(place: Place3D): void {
    const { x, y } = worldToScreen(place);
    this.points = [...this.points, { x, y, life: 1 }].slice(-config.maxPoints);
    this.draw();
  }

  /** One step of its fading. */
  update(): void {
    for (const point of this.points) point.life -= (config.fadeRate * clock.delta) / 1000;
    this.points = this.points.filter(({ life }) => life > 0);
    this.draw();
  }

  cleanup(): void {
    this.points = [];
    this.drawing.clear();
    this.removeSelf();
  }

  private draw(): void {
    this.drawing.clear();
    this.points.slice(1).forEach(({ x, y, life }, i) => {
      const before = this.points[i];
      this.drawing.line(before.x, before.y, x, y, config.lineColor, config.lineWidth * life);
    });
  }
}
