import { type Magic, Utils } from '../../core';
import { type Box, Ease, type Picture, Tween } from '../../engine';

const ENTRY = 200;
/** Where the two sides come from, and where they end. */
const RED = [-540, 0];
const BLUE = [722, 182];

interface Sides {
  boxRed: Box;
  boxBlue: Box;
  frameRed: Box;
  frameBlue: Box;
  imgVS: Picture;
}

/** Two who have been matched come in from both sides. */
export class Meeting {
  private frames: Magic[] = [];

  /** `pause`: how long the mark between them stays large, in ms. */
  constructor(
    private readonly sides: Sides,
    private readonly pause = 0,
  ) {}

  begin(): void {
    this.end();
    const { boxRed, boxBlue, frameRed, frameBlue, imgVS } = this.sides;
    this.frames = [frameRed, frameBlue].map((box, i) => Utils.playMagic(box, 0, 0, `toukuanghou${i + 1}`, undefined, true));
    imgVS.visible = false;
    imgVS.scaleX = imgVS.scaleY = 3;
    boxRed.x = RED[0];
    boxBlue.x = BLUE[0];
    Tween.to(boxRed, { x: RED[1] }, ENTRY, Ease.expoIn);
    Tween.to(boxBlue, { x: BLUE[1] }, ENTRY, Ease.expoIn, () => {
      imgVS.visible = true;
      Tween.to(imgVS, { scaleX: 1, scaleY: 1 }, ENTRY, Ease.expoIn, null, this.pause);
    });
  }

  end(): void {
    const { boxRed, boxBlue, imgVS } = this.sides;
    for (const part of [boxRed, boxBlue, imgVS]) Tween.clearAll(part);
    for (const frame of this.frames) frame.dispose();
    this.frames = [];
  }
}
