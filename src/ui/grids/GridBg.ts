/*
 * Shows the ground of an item cell and binds the tap that calls `askTip`. `draw` takes the picture
 * of the datum's grade, or the empty one without a datum, and `setGridBg` sets it together with
 * its size and scale. The tap follows the type's flag and is looked at again on each draw with a
 * datum.
 */
import { Event, view } from '../../engine';
import type { GridData } from '../items';
import { Widget } from '../widgets/Widget';
import { askTip } from './askTip';
import { GridBase } from './GridBase';
import { GRID_TYPE1, HEIGHT, WIDTH } from './GridType';

const BgView = view('grid/GridBg', Widget);

const EMPTY = 'res/image/com/grid/image_gridBgKong.png';
/** The only ground that is not a square. */
const BUBBLE = 'res/image/com/xuyuan/image_bubble.png';

/** The lowest layer of a cell: the frame, by quality. It takes the taps. */
export class GridBg extends GridBase<InstanceType<typeof BgView>> {
  static override readonly sign = 'GridBg';

  constructor() {
    super(GridBg.sign, new BgView());
  }

  protected override draw(data: GridData | null): void {
    const { bg } = this.ui;
    // `setGridBg` leaves the place alone when x and y are both 0, so an earlier offset would stay
    // without this.
    bg.x = bg.y = 0;
    if (data) {
      this.setBroder(data.getColor());
      this.setType(this.type);
    } else this.setGridBg(EMPTY);
  }

  setGridBg(picture: string, x = 0, y = 0, scale = 1): void {
    const { bg } = this.ui;
    bg.skin = picture;
    if (x !== 0 || y !== 0) {
      bg.x = x;
      bg.y = y;
    }
    bg.scaleX = bg.scaleY = scale;
    const isBubble = picture === BUBBLE;
    bg.width = isBubble ? 130 : WIDTH;
    bg.height = isBubble ? 138 : HEIGHT;
  }

  setBroder(grade: number): void {
    // Grades below 1 share the first picture: 0 gives image_gridBg1.png.
    this.setGridBg(`res/image/com/grid/image_gridBg${Math.max(grade, 1)}.png`);
  }

  override setType(type: number): void {
    super.setType(type);
    if (!(type & GRID_TYPE1)) this.off(Event.CLICK, this, askTip);
    else {
      this.mouseEnabled = true;
      // `draw` comes here again with each datum; the check keeps the handler from being added
      // twice.
      if (!this.has(Event.CLICK)) this.on(Event.CLICK, this, askTip);
    }
  }

  override setGray3(on: boolean): void {
    if (on !== this._gray) this.grey(on, [this.ui.bg]);
  }
}
