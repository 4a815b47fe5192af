import { registerNode, view } from '../../../engine';
import type { Handlers } from '../../../net';
import { Widget } from '../../../ui';

export type ArmyEntry = Parameters<Handlers['GardenBattleHandler']['GC_GARDEN_BATTLE_POS_DEATIL']>[0][number];

export const AWAY = 1;
const IDLE = 0;
const KINDS = 4;
/** The barracks have numbers from here on; the kinds begin at 1. */
const BEFORE = 13;

/** Each kind of soldiers is strong against the one before it, the first against the last. */
const isStrong = (kind: number, other: number) => other === (kind === 1 ? KINDS : kind - 1);

export const isFree = ({ status, cdTime }: ArmyEntry): boolean => status === IDLE && cdTime <= 0;

/** One of the four armies that the player can send. */
export class ArmyBox extends view('battlefield/ArmyBox', Widget) {
  show(entry: ArmyEntry, enemy: number): void {
    const { army, status, cdTime } = entry;
    const own = army.product - BEFORE;
    const other = enemy - BEFORE;
    this.imgSelect.visible = false;
    this.txtCnt.text = army.num;
    this.imgMang.visible = status === AWAY && cdTime <= 0;
    this.imgXian.visible = isFree(entry);
    this.imgShang.visible = cdTime > 0;
    this.txtKeZhi.visible = isStrong(own, other);
    this.txtBeiKe.visible = isStrong(other, own);
    this.boxRole.body = army.body;
  }
}

registerNode('battlefield/ArmyBox', ArmyBox);

declare global {
  interface SceneClasses {
    'battlefield/ArmyBox': ArmyBox;
  }
}
