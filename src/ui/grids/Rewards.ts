import { registerNode, Sprite } from '../../engine';
import { GridType, HEIGHT, WIDTH } from './GridType';
import { LineGrids } from './LineGrids';

/** What is to be had: items side by side in a place of fixed size. A tap on one opens its tip. */
export class Rewards extends Sprite {
  align: 'left' | 'center' | 'right' = 'left';
  /** A tap beside the items is meant for what lies behind them. */
  override mouseThrough = true;
  /** Shows items, unless it is told otherwise. */
  readonly line = this.addChild(new LineGrids());

  constructor() {
    super();
    this.line.setGridType(GridType.ITEM1);
    this.line.setSpaceX(-4);
  }

  /** Ticks them when they are `taken`. */
  show(items: readonly object[], taken = false): void {
    const { line, width, height, align } = this;
    line.setDatas(items);
    line.setChoose(taken);
    const scale = Math.min(height / HEIGHT, width / Math.max(line.width, WIDTH));
    line.scaleX = line.scaleY = scale;
    line.x = (width - line.width * scale) * { left: 0, center: 0.5, right: 1 }[align];
    line.y = (height - HEIGHT * scale) / 2;
  }
}

registerNode('Rewards', Rewards);

declare global {
  interface SceneClasses {
    Rewards: Rewards;
  }
}
