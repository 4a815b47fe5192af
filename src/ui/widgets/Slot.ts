import { registerNode } from '../../engine';
import { Grid } from './Grid';

const PICTURES = 'res/image/com/grid/';

export interface SlotLook {
  /** Closed; a text says what opens it: "5星". */
  locked?: boolean | string;
  /** The one that the screen is about. */
  chosen?: boolean;
  dot?: boolean;
  /** Address of the picture of what belongs there, in place of a plus sign; an empty one leaves the place empty. */
  hint?: string;
}

/** A place for a piece of gear, a gem, a rune or the like. */
export class Slot extends Grid {
  /** Without a record it is empty. */
  setSlot(record: object | null | undefined, { locked = false, chosen = false, dot = false, hint }: SlotLook = {}): void {
    this.setItemData(locked ? null : record);
    if (locked || !record) {
      this.setGridBg(`${PICTURES}image_gridBgKong.png`);
      const picture = locked ? `${PICTURES}image_lock2.png` : (hint ?? `${PICTURES}cm_icon_jia.png`);
      this.setCenter(picture !== '', picture);
      if (typeof locked === 'string') this.setTeamName(locked, '#fff4d8');
    }
    this.setSelect(chosen);
    this.showRedPoint(dot);
  }
}

registerNode('Slot', Slot);

declare global {
  interface SceneClasses {
    Slot: Slot;
  }
}
