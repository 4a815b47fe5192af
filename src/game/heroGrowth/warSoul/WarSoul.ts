import { Global } from '../../../core';
import type { ItemData, WuhunJuexingNet } from '../../../net';
import { lacking } from '../../../ui';
import { HeroData } from '../../hero/HeroData';

/** What there is to do, as bits. */
const AWAKEN = 2;
const RAISE = 4;
/** When no answer comes. */
const PATIENCE = 5000;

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
  /** When a step was asked for that the server has not answered yet. */
  private static askedAt = 0;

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

  /**
   * Asks for a step of the shown hero's war soul, one at a time: a second tap would pay for the step after it, whose price
   * nobody has seen. What is lacking may be asked for again at once.
   */
  static step(cost: readonly ItemData[], ask: (heroIndex: number) => void): void {
    if (!WarSoul.isCurrent || Global.now - WarSoul.askedAt < PATIENCE) return;
    if (lacking(cost).length === 0) WarSoul.askedAt = Global.now;
    ask(WarSoul.heroIndex);
  }

  static answered(): void {
    WarSoul.askedAt = 0;
  }

  static GC_WUHUN_JUEXING_QUERY(
    heroIndex: number,
    name: string,
    icon: string,
    nodes: WuhunJuexingNet[],
    status: number,
    dot: number,
  ): void {
    Object.assign(WarSoul, { heroIndex, name, kind: Number(icon), nodes, isLocked: status === 0, dot });
    WarSoul.answered();
  }

  /** A full node opens the next one. */
  static GC_WUHUN_JUEXING_UP(node: WuhunJuexingNet): void {
    const { nodes } = WarSoul;
    const at = nodes.findIndex(({ id }) => id === node.id);
    nodes[at] = node;
    if (node.status === 2 && at + 1 < nodes.length) nodes[at + 1].status = 1;
  }
}
