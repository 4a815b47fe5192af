import { Sprite, stage, Tween } from '../../engine';

const LAYERS = 6;

/** Darkens the stage from the left, step by step. Then the screens change, and it is light again. */
export function maskClip(callback?: () => void): void {
  // Nothing can be tapped meanwhile: it would belong to a screen that is about to go.
  const cover = new Sprite();
  cover.mouseEnabled = true;
  cover.y = -stage.y;
  cover.width = stage.width;
  cover.height = stage.height;
  stage.addChild(cover);
  const lift = () => {
    cover.destroy();
    callback?.();
  };
  for (let i = 0; i < LAYERS; i++) {
    const box = new Sprite();
    box.name = `box${i}`;
    box.alpha = 0.5 + 0.1 * i;
    box.x = -stage.width;
    box.drawing.rect(0, 0, stage.width, stage.height, '#000000');
    cover.addChild(box);
    Tween.to(box, { x: 0 }, 200, null, i === LAYERS - 1 ? lift : null, 80 * i);
  }
}
