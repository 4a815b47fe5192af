import { buildNode, pool, type SceneNode, type ScrollPanel, Sprite } from '../../engine';
import { type ItemCall, RapidItem } from './RapidItem';
import type { SlotGrid } from './SlotGrid';

/** A node class whose instances all lists and screens share, through the pool of this sign. */
export type LayerClass = (new () => Sprite) & { readonly sign: string };

/** What one layer of every row is made from. */
export type Layer = LayerClass | SceneNode;

/** The nodes of one row, from the lowest layer up. */
interface Slot {
  readonly nodes: readonly Sprite[];
  /** What lies in the containers: the nodes, the lowest in a parent of the slot's size. */
  readonly parts: readonly Sprite[];
}

/** The nodes of the rows that a list shows. All of one layer lie in one container, so that like is drawn with like. */
export class RowNodes {
  private readonly containers: Sprite[];
  /** By the index of the entry. */
  private readonly live = new Map<number, Slot>();
  private idle: Slot[] = [];

  constructor(
    panel: ScrollPanel,
    private readonly layers: readonly Layer[],
  ) {
    this.containers = layers.map((_, i) => {
      const container = panel.addChild(new Sprite());
      container.name = `layer${i}`;
      return container;
    });
  }

  has(index: number): boolean {
    return this.live.has(index);
  }

  of(index: number): readonly Sprite[] | undefined {
    return this.live.get(index)?.nodes;
  }

  /** What the upper layers of its row draw over a node. */
  over(node: Sprite): readonly Sprite[] {
    for (const { nodes } of this.live.values()) {
      const layer = nodes.findIndex(each => each.contains(node));
      if (layer >= 0) return nodes.slice(layer + 1);
    }
    return [];
  }

  /** Gives nodes to a row. In each layer they lie in the order of the rows, which may overlap. */
  add(index: number, { slot: size }: SlotGrid): void {
    const slot = this.idle.pop() ?? this.make();
    const next = this.live.get(Math.min(...[...this.live.keys()].filter(other => other > index)));
    this.live.set(index, slot);
    slot.parts[0].width = size.width;
    slot.parts[0].height = size.height;
    for (const [i, container] of this.containers.entries()) putBefore(container, slot.parts[i], next?.parts[i]);
    for (const node of slot.nodes) node.visible = true;
  }

  show(index: number, grid: SlotGrid, entry: unknown, call: ItemCall | null): void {
    const { parts, nodes } = this.live.get(index)!;
    for (const part of parts) {
      part.x = grid.xOf(index);
      part.y = grid.yOf(index);
    }
    for (const node of nodes) node.getComponent(RapidItem)!.onShow(entry, call, index);
  }

  /** Takes the nodes from all rows but these. They stay where they are until `tidy`: most serve the next row at once. */
  keep(from: number, to: number): boolean {
    const gone = [...this.live].filter(([index]) => index < from || index >= to);
    for (const [index, slot] of gone) {
      this.live.delete(index);
      for (const node of slot.nodes) node.getComponent(RapidItem)!.onHide();
      this.idle.push(slot);
    }
    return gone.length > 0;
  }

  tidy(): void {
    for (const { parts } of this.idle) for (const part of parts) part.removeSelf();
  }

  /** Empties every row, and lets others have the nodes that are anybody's. */
  clear(): void {
    this.keep(0, 0);
    this.tidy();
    if (typeof this.layers[0] !== 'function') return;
    for (const { nodes } of this.idle)
      for (const [i, node] of nodes.entries()) pool.give((this.layers[i] as LayerClass).sign, node);
    this.idle = [];
  }

  private make(): Slot {
    const nodes = this.layers.map(layer =>
      typeof layer === 'function' ? pool.take(layer.sign, () => new layer()) : buildNode(layer),
    );
    for (const node of nodes) if (!node.getComponent(RapidItem)) node.addComponent(RapidItem);
    const parent = new Sprite();
    parent.name = 'itemParent';
    parent.addChild(nodes[0]);
    return { nodes, parts: [parent, ...nodes.slice(1)] };
  }
}

/** Puts a node below another, or above all. It may lie there already: then it moves without leaving the stage. */
function putBefore(container: Sprite, node: Sprite, next: Sprite | undefined): void {
  const at = next ? container.indexOf(next) : container.childCount;
  const isBelow = node.parent === container && container.indexOf(node) < at;
  container.addChildAt(node, isBelow ? at - 1 : at);
}
