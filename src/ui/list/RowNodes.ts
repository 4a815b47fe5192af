import { buildNode, pool, type SceneNode, type ScrollPanel, Sprite } from '../../engine';
import { type ItemCall, RapidItem } from './RapidItem';
import type { SlotGrid } from './SlotGrid';

/** A node class whose instances all lists and screens share, through the pool of this sign. */
export type LayerClass = (new () => Sprite) & { readonly sign: string };

/** What one layer of every row is made from. */
export type Layer = LayerClass | SceneNode;

/** The nodes of one row, from the lowest layer up. The lowest lies in a parent of the slot's size. */
interface Slot {
  readonly parent: Sprite;
  readonly nodes: readonly Sprite[];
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

  /** The first row that has nodes. */
  get first(): number | undefined {
    return this.live.size > 0 ? Math.min(...this.live.keys()) : undefined;
  }

  /** Gives nodes to a row before all others or behind them. */
  add(index: number, { slot: size }: SlotGrid): void {
    const isFirst = index < (this.first ?? 0);
    const slot = this.idle.pop() ?? this.make();
    this.live.set(index, slot);
    slot.parent.width = size.width;
    slot.parent.height = size.height;
    for (const [i, container] of this.containers.entries()) {
      const node = i === 0 ? slot.parent : slot.nodes[i];
      container.addChildAt(node, isFirst ? 0 : container.childCount);
    }
    for (const node of slot.nodes) node.visible = true;
  }

  show(index: number, grid: SlotGrid, entry: unknown, call: ItemCall | null): void {
    const { parent, nodes } = this.live.get(index)!;
    for (const node of [parent, ...nodes.slice(1)]) {
      node.x = grid.xOf(index);
      node.y = grid.yOf(index);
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
    for (const { parent, nodes } of this.idle) {
      parent.removeSelf();
      for (const node of nodes.slice(1)) node.removeSelf();
    }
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
    const parent = new Sprite();
    parent.name = 'itemParent';
    const nodes = this.layers.map(layer =>
      typeof layer === 'function' ? pool.take(layer.sign, () => new layer()) : buildNode(layer),
    );
    for (const node of nodes) if (!node.getComponent(RapidItem)) node.addComponent(RapidItem);
    parent.addChild(nodes[0]);
    return { parent, nodes };
  }
}
