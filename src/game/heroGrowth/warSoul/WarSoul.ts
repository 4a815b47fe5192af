import { askOnce, Msg, type WuhunJuexingNet } from '../../../net';
import { HeroData } from '../../hero/HeroData';

/** What there is to do, as bits. */
const AWAKEN = 2;
const RAISE = 4;

/** The war soul that the server has told of last. */
export class WarSoul {
  /** Whose it is, by his place in the bag. */
  static heroIndex = -1;
  static name = '';
  /** 1 to 5. */
  static kind = 1;
  static nodes: WuhunJuexingNet[] = [];
  static isLocked = true;
  static dot = 0;

  /** After a step to the next hero the old one stands until his own has come: nothing may be done with it. */
  static get isCurrent(): boolean {
    return WarSoul.heroIndex === HeroData.curData?.index;
  }

  static get canAwaken(): boolean {
    return (WarSoul.dot & AWAKEN) !== 0;
  }

  static get canRaise(): boolean {
    return (WarSoul.dot & RAISE) !== 0;
  }

  static unlock(): void {
    if (WarSoul.isCurrent) askOnce('GC_WUHUN_UNLOCK', () => Msg.CG_WUHUN_UNLOCK(WarSoul.heroIndex));
  }

  static GC_WUHUN_JUEXING_QUERY(
    heroIndex: number,
    name: string,
    icon: string,
    nodes: WuhunJuexingNet[],
    status: number,
    dot: number,
  ): void {
    WarSoul.heroIndex = heroIndex;
    WarSoul.name = name;
    WarSoul.kind = Number(icon);
    WarSoul.nodes = nodes;
    WarSoul.isLocked = status === 0;
    WarSoul.dot = dot;
  }

  /** A full node opens the next one. */
  static GC_WUHUN_JUEXING_UP(node: WuhunJuexingNet): void {
    const { nodes } = WarSoul;
    const at = nodes.findIndex(({ id }) => id === node.id);
    nodes[at] = node;
    if (node.status === 2 && at + 1 < nodes.length) nodes[at + 1].status = 1;
  }
}
