import { Component, List, registerComponent, ScrollPanel, type Sprite } from '../../engine';
import { RapidScrollView } from '../list';

/** An empty list keeps room for the words that say so. */
const ROOM_FOR_NOTE = 60;

interface FittedList {
  list: List | ScrollPanel;
  /** The part of the column that is the list, or contains it. */
  box: Sprite;
  /** What the box has around it. */
  around: number;
  most: number;
  height: number;
}

/**
 * Lets the visible parts of a column close up when others hide or change their height, and makes it as high as they need.
 * The parts of a row do so with their widths, so that words of any language find their room.
 * Lists in a column take no more room than their rows, and scroll from the height on that the scene gives them.
 */
export class CloseUp extends Component {
  /** Which children stand one after the other. */
  parts: number[] = [];
  isRow = false;
  before = 0;
  gap = 0;
  after = 0;
  least = 0;

  private nodes: Sprite[] = [];
  private seen = '';
  private lists: FittedList[] = [];

  override onAwake(): void {
    this.nodes = this.parts.map(index => this.owner.children[index]);
    if (!this.isRow)
      this.lists = this.nodes.flatMap(box => {
        const list = listIn(box);
        return list?.vScrollBar ? [{ list, box, around: box.height - list.height, most: list.height, height: list.height }] : [];
      });
    this.seen = this.look();
    if (this.isRow || this.nodes.some(({ visible }) => !visible)) this.arrange();
  }

  override onUpdate(): void {
    this.lists.forEach(fit);
    const look = this.look();
    if (look === this.seen) return;
    this.seen = look;
    this.arrange();
  }

  private sizeOf({ width, height, scaleX, scaleY }: Sprite): number {
    return this.isRow ? width * Math.abs(scaleX) : height * Math.abs(scaleY);
  }

  private look(): string {
    return this.nodes.map(node => (node.visible ? this.sizeOf(node) : '')).join();
  }

  private arrange(): void {
    let at = this.before;
    for (const node of this.nodes) {
      if (!node.visible) continue;
      node[this.isRow ? 'x' : 'y'] = at;
      at += this.sizeOf(node) + this.gap;
    }
    this.owner[this.isRow ? 'width' : 'height'] = Math.max(at - this.gap + this.after, this.least);
  }
}

/** One with words for an empty list stands in a box with these. */
function listIn(box: Sprite): List | ScrollPanel | undefined {
  const isList = (node: Sprite): node is List | ScrollPanel => node instanceof List || node instanceof ScrollPanel;
  if (isList(box)) return box;
  const [first, note] = box.children;
  return first && isList(first) && first.emptyNote === note ? first : undefined;
}

function fit(each: FittedList): void {
  const { list, box, around } = each;
  const { content, emptyNote: note } = list;
  const before = list.height;
  // Its screen knows better.
  if (before !== each.height) each.most = before;
  const rows = list.getComponent(RapidScrollView);
  each.height = Math.min(note?.visible ? note.height + ROOM_FOR_NOTE : (rows?.rowsHeight ?? content.height), each.most);
  if (each.height !== before) list.height = each.height;
  if (each.height !== before) rows?.updateItem();
  if (box === list || box.height === list.height + around) return;
  box.height = list.height + around;
  if (note) note.y = (box.height - note.height) / 2;
}

registerComponent('CloseUp', CloseUp);

declare global {
  interface SceneComponents {
    CloseUp: CloseUp;
  }
}
