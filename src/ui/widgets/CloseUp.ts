import { Component, List, registerComponent, ScrollPanel, type Sprite, TabBar } from '../../engine';
import { RapidScrollView } from '../list';

/** An empty list keeps room for the words that say so. */
const ROOM_FOR_NOTE = 60;
const LEAST_LIST = 160;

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
 * With tabs among its parts a column keeps its height from tab to tab: the lists take what the other parts leave.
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
  private tabs: TabBar | undefined;
  private tab = -1;
  /** How high the column was at the last look, and when the player went to another tab. */
  private height = 0;
  private kept = 0;

  override onAwake(): void {
    this.nodes = this.parts.map(index => this.owner.children[index]);
    if (!this.isRow)
      this.lists = this.nodes.flatMap(box => {
        const list = listIn(box);
        return list?.vScrollBar ? [{ list, box, around: box.height - list.height, most: list.height, height: list.height }] : [];
      });
    if (!this.isRow) this.tabs = this.nodes.map(tabsIn).find(tabs => tabs !== undefined);
    this.seen = this.look();
    if (this.isRow || this.nodes.some(({ visible }) => !visible)) this.arrange();
  }

  override onEnable(): void {
    this.tab = -1;
    this.kept = 0;
  }

  override onUpdate(): void {
    const tab = this.tabs?.selectedIndex ?? -1;
    if (tab !== this.tab && this.tab >= 0) this.kept ||= this.height;
    this.tab = tab;
    for (const each of this.lists) fitList(each, this.tabs === undefined);
    const look = this.look();
    if (look !== this.seen) {
      this.seen = look;
      this.arrange();
    }
    this.height = this.owner.height;
  }

  private sizeOf({ width, height, scaleX, scaleY }: Sprite): number {
    return this.isRow ? width * Math.abs(scaleX) : height * Math.abs(scaleY);
  }

  private look(): string {
    return this.nodes.map(node => (node.visible ? this.sizeOf(node) : '')).join();
  }

  private arrange(): void {
    let length = this.line();
    const list = this.kept ? this.lists.findLast(({ box, list }) => box.visible && list.visible) : undefined;
    if (list && length !== this.kept) {
      resize(list, Math.max(list.height + this.kept - length, LEAST_LIST));
      length = this.line();
      this.seen = this.look();
    }
    this.owner[this.isRow ? 'width' : 'height'] = Math.max(length, this.least, this.kept);
  }

  /** Puts one part after the other, and tells how much they need. */
  private line(): number {
    let at = this.before;
    for (const node of this.nodes) {
      if (!node.visible) continue;
      node[this.isRow ? 'x' : 'y'] = at;
      at += this.sizeOf(node) + this.gap;
    }
    return at - this.gap + this.after;
  }
}

/** Those that a column has itself, and not an entry of its lists. */
function tabsIn(node: Sprite): TabBar | undefined {
  if (node instanceof TabBar) return node;
  if (node instanceof List || node.getComponent(RapidScrollView)) return undefined;
  return node.children.map(tabsIn).find(tabs => tabs !== undefined);
}

/** One with words for an empty list stands in a box with these. */
function listIn(box: Sprite): List | ScrollPanel | undefined {
  const isList = (node: Sprite): node is List | ScrollPanel => node instanceof List || node instanceof ScrollPanel;
  if (isList(box)) return box;
  const [first, note] = box.children;
  return first && isList(first) && first.emptyNote === note ? first : undefined;
}

function fitList(each: FittedList, isTight: boolean): void {
  const { list } = each;
  const { content, emptyNote: note } = list;
  // Its screen knows better.
  if (list.height !== each.height) each.most = each.height = list.height;
  const rows = list.getComponent(RapidScrollView);
  const needed = note?.visible ? note.height + ROOM_FOR_NOTE : (rows?.rowsHeight ?? content.height);
  resize(each, isTight ? Math.min(needed, each.most) : each.height);
}

function resize(each: FittedList, height: number): void {
  const { list, box, around } = each;
  each.height = height;
  if (list.height !== height) {
    list.height = height;
    list.getComponent(RapidScrollView)?.updateItem();
  }
  if (box === list || box.height === height + around) return;
  box.height = height + around;
  if (list.emptyNote) list.emptyNote.y = (box.height - list.emptyNote.height) / 2;
}

registerComponent('CloseUp', CloseUp);

declare global {
  interface SceneComponents {
    CloseUp: CloseUp;
  }
}
