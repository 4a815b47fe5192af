import { Component, Ease, registerComponent, Sprite, Tween, timer } from '../../../engine';

/** In px for each step of the game. */
const SLOWEST = 1;

const colour = () => Math.floor(Math.random() * 255);

/** Sparks that fly to the middle of the node while the hero gathers his strength. */
export class SubGame_jump_GatherPower extends Component {
  /** From 1 to 10: the stronger, the more sparks, and the sooner the next ones. */
  startGatherEffect(strength = 5): void {
    const power = Math.min(Math.max(strength, 1), 10);
    timer.loop(200 - 15 * power, this, this.generateParticles, [Math.max(Math.floor(power / 3), 1)]);
  }

  /** Those that fly already arrive. */
  stopGatherEffect(): void {
    timer.clear(this, this.generateParticles);
  }

  private generateParticles(count: number): void {
    for (let i = 0; i < count; i++) this.generateParticle();
  }

  private generateParticle(): void {
    const spark = this.owner.addChild(new Sprite());
    const isWhite = Math.random() < 0.6;
    spark.drawing.circle(0, 0, 3 + 5 * Math.random(), isWhite ? '#ffffff' : `rgb(${colour()},${colour()},${colour()})`);
    const angle = Math.random() * Math.PI * 2;
    const distance = 40 + 30 * Math.random();
    spark.x = Math.cos(angle) * distance;
    spark.y = Math.sin(angle) * distance;
    spark.scaleX = spark.scaleY = 0.5;
    const steps = distance / (SLOWEST + Math.random());
    Tween.to(spark, { x: 0, y: 0, scaleX: 0.3, scaleY: 0.3 }, (steps * 1000) / 60, Ease.linear, () => spark.destroy());
  }
}

registerComponent('SubGame_jump_GatherPower', SubGame_jump_GatherPower);

declare global {
  interface SceneComponents {
    SubGame_jump_GatherPower: SubGame_jump_GatherPower;
  }
}
