import { guarded } from '../../../core';
import type { Sprite } from '../../../engine';
import type { PatrolNet } from '../../../net';
import { RoleItem } from './RoleItem';

/** The visitors on the map: the one with id 1 stands in the first slot, and so on. */
export class Visitors {
  constructor(private readonly slots: readonly Sprite[]) {}

  /** All there are. */
  show(npcs: readonly PatrolNet[]): void {
    for (const slot of this.slots) slot.visible = false;
    for (const npc of npcs) guarded(`visitor ${npc.id}`, () => this.place(npc));
  }

  /** One has come, has changed or has gone. */
  update(npc: PatrolNet): void {
    if (npc.leftTime > 0) {
      this.place(npc);
      return;
    }
    const slot = this.slots[npc.id - 1];
    if (!slot) return;
    slot.visible = false;
    visitorIn(slot)?.leave();
  }

  private place(npc: PatrolNet): void {
    const slot = this.slots[npc.id - 1];
    if (!slot) return;
    (visitorIn(slot) ?? slot.addChild(RoleItem.getInstance())).setData(npc);
    slot.visible = true;
  }
}

const visitorIn = (slot: Sprite) => slot.childAt(0) as RoleItem | null;
