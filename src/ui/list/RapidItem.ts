import { Component, registerComponent, type Sprite } from '../../engine';

/** Told of every node of a row: "onInit" before it shows its entry, "onShow" after, "onHide", with the node alone, when it goes. */
export type ItemCall = (type: 'onInit' | 'onShow' | 'onHide', node: any, entry?: any, index?: number) => void;

/** What a node may do itself when it comes to show another entry, or none. */
interface Row extends Sprite {
  onShow?(entry: unknown, call: ItemCall | null, index: number): void;
  onHide?(): void;
}

/** Makes a node one layer of the rows of a `RapidScrollView`. */
export class RapidItem extends Component {
  declare owner: Row;

  /** Switched off in "onInit", this one time the node is not asked to show the entry itself. */
  isAutoShow = true;
  private index = 0;
  private call: ItemCall | null = null;

  onShow(entry: unknown, call: ItemCall | null, index: number): void {
    const tell = entry === null || entry === undefined ? null : call;
    this.index = index;
    this.call = call;
    tell?.('onInit', this.owner, entry, index);
    if (this.isAutoShow) this.owner.onShow?.(entry, call, index);
    tell?.('onShow', this.owner, entry, index);
  }

  onHide(): void {
    this.owner.onHide?.();
    this.call?.('onHide', this.owner);
    this.isAutoShow = true;
  }

  /** The place in the list of the entry that it shows. */
  getItemIndex(): number {
    return this.index;
  }

  setItemIndex(index: number): void {
    this.index = index;
  }
}

registerComponent('RapidItem', RapidItem);

declare global {
  interface SceneComponents {
    RapidItem: RapidItem;
  }
}
