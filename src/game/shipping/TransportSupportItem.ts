import { Utils } from '../../core';
import { Event, registerNode, view } from '../../engine';
import type { CaoyunFriendNet } from '../../net';
import { GridType, Widget } from '../../ui';

/** His own ship is on the river. */
const BUSY = 2;
/** The cells of his heroes overlap by 5. */
const OVERLAP = -23;

/** A friend who may guard the ship. */
export class TransportSupportItem extends view('ship/TransportSupportItem', Widget) {
  data: CaoyunFriendNet | null = null;
  /** Whoever has been chosen. */
  uuid = '';

  private callback: ((uuid: string) => void) | null = null;

  constructor() {
    super();
    this.imgRow.on(Event.CLICK, this, this.choose);
  }

  get isSelect(): boolean {
    return this.data?.roleBase.uuid === this.uuid;
  }

  /** The callback is told who is chosen after a tap. */
  setData(data: CaoyunFriendNet, svrName: string, uuid: string, callback: (uuid: string) => void): void {
    const { roleBase, heros, status } = data;
    this.data = data;
    this.uuid = uuid;
    this.callback = callback;
    this.head.showPlayer(roleBase);
    this.txtName.text = `[${svrName}]${roleBase.name}`;
    this.txtPower.text = Utils.getZdlNum(roleBase.zhandouli);
    this.txtBusy.visible = status === BUSY;
    this.rewards.line.setGridType(GridType.HERO1);
    this.rewards.line.setSpaceX(OVERLAP);
    this.rewards.show(heros);
    this.imgChosen.visible = this.isSelect;
  }

  /** A second tap takes the choice back. */
  private choose(): void {
    if (this.data && this.data.status !== BUSY) this.callback?.(this.isSelect ? '' : this.data.roleBase.uuid);
  }
}

registerNode('ship/TransportSupportItem', TransportSupportItem);

declare global {
  interface SceneClasses {
    'ship/TransportSupportItem': TransportSupportItem;
  }
}
