import { Handler, loader, type ScrollBar, ScrollPanel, setPorts, stage, step } from '../../engine';
import { browserPorts } from '../../engine/display/browserPorts';
import { startDisplay } from '../../engine/display/display';
import { ItemData } from '../../net';
import { cellList, GridType } from '../grids';

/** As far as a fast swipe scrolls in a step. */
const PACE = 100;

interface Figures {
  /** Script time of a step, scrolling and handing over for drawing included: the middle one, and what 95 of 100 stay under. */
  ms: number;
  slow: number;
  /** Nodes in the list at its start and at its end. */
  nodes: [number, number];
}

/** Lists of item cells, five layers each, scrolled from end to end. */
export async function bench(): Promise<Record<number, Figures>> {
  setPorts(browserPorts);
  const canvas = document.body.appendChild(document.createElement('canvas'));
  const display = await startDisplay(canvas);
  // The graphics card's time is not ours.
  canvas.getContext('webgl2')!.drawElements = () => {};
  const scenes = ['GridBg', 'GridIcon', 'GridInfo', 'GridLabel', 'GridAnim'].map(
    name => `res/image/com/config/grid/${name}.json`,
  );
  await new Promise<void>(done => loader.load([...scenes, 'res/image/com/grid.atlas'], Handler.create(null, done)));
  // The first list pays for what all need: pictures, cells, compiled code.
  scroll(500, display.draw);
  return Object.fromEntries([1000, 10000].map(count => [count, scroll(count, display.draw)]));
}

function scroll(count: number, draw: () => void): Figures {
  const panel = stage.addChild(new ScrollPanel());
  panel.width = 670;
  panel.height = 1000;
  const list = cellList(panel, { type: GridType.ITEM1, spacingX: 10, spacingY: 10 });
  list.updateView(Array.from({ length: count }, (_, i) => item(i)));
  const start = nodesIn(panel);
  const bar: ScrollBar = panel.vScrollBar!;
  const times: number[] = [];
  while (bar.value < bar.max) {
    const before = performance.now();
    bar.value += PACE;
    step();
    draw();
    times.push(performance.now() - before);
  }
  times.sort((a, b) => a - b);
  const figures: Figures = {
    ms: times[times.length >> 1],
    slow: times[Math.floor(times.length * 0.95)],
    nodes: [start, nodesIn(panel)],
  };
  panel.destroy();
  return figures;
}

function item(i: number): ItemData {
  return Object.assign(new ItemData(), {
    id: i + 1,
    cnt: i * 7,
    icon: 200 + (i % 30),
    rare: 1 + (i % 7),
    mainType: 1,
    subType: 1,
  });
}

const nodesIn = (node: ScrollPanel['children'][number]): number =>
  1 + node.children.reduce((sum, child) => sum + nodesIn(child), 0);
