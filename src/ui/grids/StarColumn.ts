import { LineStars } from '../widgets/LineStars';

const PICTURE = 'res/image/com/grid/image_xingxingV.png';
const STAR = 28;
const ROOM = 112;

/** The level of equipment, as stars one below the other at the left edge of its cell. The more there are, the closer they lie. */
export class StarColumn extends LineStars {
  constructor() {
    super();
    this.x = 7;
    this.y = 12;
    this.scaleX = 0.8;
    this.scaleY = 0.8;
    this.setDirection(LineStars.VERTICAL);
    this.setSkins(PICTURE, PICTURE);
  }

  override setCount(count: number): void {
    this.setSpace(Math.min(-6, (ROOM - STAR) / (count - 1) - STAR));
    super.setCount(count);
  }
}
