import { Label, Picture } from '../../engine';
import { WIDTH } from './GridType';
import { CREAM, INK } from './inks';

const GROUND = 'res/image/com/grid/frame_jindutiaodi1.png';
const FILL = 'res/image/com/grid/frame_jindutiao1.png';
const ENDS = '0,12,0,12';

/** Pictures with their borders and heights; what is left out or empty is as usual. */
export interface BarStyle {
  ground?: string;
  groundGrid?: string;
  groundHeight?: number;
  fill?: string;
  fillGrid?: string;
  fillHeight?: number;
}

/** The filling keeps its form, and is cut off where it ends. */
const usual: BarStyle = { fillGrid: '0,0,0,106' };

/** A bar as wide as a cell: the hit points of a hero, or the fragments that are there of those needed. */
export class ExpBar extends Picture {
  readonly fill = this.addChild(new Picture());

  constructor() {
    super();
    this.y = 120;
    this.width = WIDTH;
    this.fill.x = 2;
    this.fill.centerY = 0;
    this.dress();
  }

  dress({ ground, groundGrid, groundHeight, fill, fillGrid, fillHeight } = usual): void {
    this.skin = ground || GROUND;
    this.sizeGrid = groundGrid || ENDS;
    this.height = groundHeight;
    this.fill.skin = fill || FILL;
    this.fill.sizeGrid = fillGrid || ENDS;
    this.fill.height = fillHeight;
    this.fill.width = WIDTH - 4;
  }

  /** Changes no more than what is given. */
  restyle(fill: string, fillGrid = '', ground = '', groundGrid = ''): void {
    this.fill.skin = fill;
    if (fillGrid) this.fill.sizeGrid = fillGrid;
    if (!ground) return;
    this.skin = ground;
    this.sizeGrid = groundGrid || ENDS;
  }

  /** Without a maximum there is no bar. */
  show(now: number, max: number): void {
    const room = WIDTH - 4;
    const width = max > 0 ? Math.floor(Math.min((room * now) / max, room)) : 0;
    this.visible = max > 0;
    this.fill.visible = width > 0;
    this.fill.width = width;
  }
}

export function progressText(now: number, max: number, isPercent: boolean): string {
  return isPercent ? `${max > 0 ? Math.round((now / max) * 100) : 0}%` : `${now}/${max}`;
}

/** For the numbers over a bar. */
export function makeNumbers(): Label {
  return Object.assign(new Label(), {
    width: WIDTH - 6,
    height: 20,
    fontSize: 20,
    align: 'center',
    valign: 'middle',
    overflow: 'shrink',
    color: CREAM,
    stroke: 4,
    strokeColor: INK,
  });
}
