import { features } from '../core';

interface OrderArg {
  panel: { open(): void };
  order: number;
}

/** Pop-ups that the server triggers wait here for a moment at which they interrupt nothing, and come one at a time. */
export class OrderOpenLogic {
  /** The raise of the idle income: a few toasts. */
  static readonly ZZ = 1;
  /** A newly opened feature. */
  static readonly SYSTEM = 2;

  /** The pop-ups that wait. The last one opens next. */
  static readonly list: OrderArg[] = [];
  private static _handup = false;

  /** A lower order opens first. Whoever closes the pop-up asks for the next one with `open`. */
  static push(panel: OrderArg['panel'], order: number): void {
    if (OrderOpenLogic.getIndex(panel) >= 0) return;
    OrderOpenLogic.list.push({ panel, order });
    OrderOpenLogic.list.sort(OrderOpenLogic.cmp);
    if (!OrderOpenLogic._handup) OrderOpenLogic.open();
  }

  static open(): void {
    const battle = features.BattleManager;
    if (battle && battle.state !== battle.STATE_STOP) return;
    OrderOpenLogic._handup = false;
    OrderOpenLogic.list.pop()?.panel.open();
  }

  /** While held, what is pushed waits for the next `open`. */
  static handup(value: boolean): void {
    OrderOpenLogic._handup = value;
  }

  static getIndex(panel: OrderArg['panel']): number {
    return OrderOpenLogic.list.findIndex(entry => entry.panel === panel);
  }

  static cmp(a: OrderArg, b: OrderArg): number {
    return b.order - a.order;
  }
}
