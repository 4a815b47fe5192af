import { Drawing, Event, Picture, Sprite } from '../../engine';
import { type Cut, type Level, outlineOf, TABLE } from './levels';

/** How far from its place it may lie, in px each way. */
const TOLERANCE = 10;

/** One piece of a picture: the whole of it, with all else hidden. */
export class Piece extends Sprite {
  private readonly edge: Sprite;

  constructor(
    address: string,
    private readonly level: Level,
    private readonly cut: Cut,
  ) {
    super();
    const outline = outlineOf(cut).flat();
    const [x, y] = this.shift;
    const picture = this.addChild(new Picture(address));
    picture.x = x;
    picture.y = y;
    picture.mask = new Sprite();
    picture.mask.drawing.polygon(0, 0, outline, '#000000');
    this.edge = this.addChild(new Sprite());
    this.hitArea = new Drawing().polygon(x, y, outline, '#000000');
    this.on(Event.MOUSE_DOWN, this, this.startDrag);
    this.on(Event.DRAG_END, this, this.showEdge);
    this.scatter();
  }

  /** Where the whole picture begins. */
  private get shift(): [x: number, y: number] {
    const { level, cut } = this;
    return [level.origin[0] - cut.target[0], level.origin[1] - cut.target[1]];
  }

  /** Back to where it lay at first. */
  scatter(): void {
    const { target, corners, start } = this.cut;
    const middle = (axis: 0 | 1) => {
      const places = corners.map(corner => corner[axis]);
      return (Math.min(...places) + Math.max(...places)) / 2;
    };
    this.x = target[0] + TABLE.x + start[0] - middle(0);
    this.y = target[1] + TABLE.y + start[1] - middle(1);
    this.showEdge();
  }

  /** Golden where the piece belongs: a few px decide, which nobody sees otherwise. */
  private showEdge(): void {
    const { edge, isPlaced } = this;
    const [x, y] = this.shift;
    edge.drawing.clear();
    edge.drawing.polygon(x, y, outlineOf(this.cut).flat(), null, isPlaced ? '#ffc83d' : '#24150e', isPlaced ? 6 : 3);
  }

  get isPlaced(): boolean {
    const [x, y] = this.cut.target;
    return Math.abs(this.x - x) <= TOLERANCE && Math.abs(this.y - y) <= TOLERANCE;
  }
}
