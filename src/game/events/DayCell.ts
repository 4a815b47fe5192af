import { Handler, registerNode, view } from '../../engine';
import type { ItemData } from '../../net';
import { ClaimState, GridType, Widget } from '../../ui';

/** The ring of light around a reward that waits. */
const RING = 10440;

/** The reward of one day, with a line below. */
export class DayCell extends view('yuying/DayCell', Widget) {
  /** With `take`, a tap on a reward that waits claims it. All others open their tip. */
  show(item: ItemData, state: number, label: string, take: (() => void) | null = null): void {
    const { cell, txtDay } = this;
    const isReady = state === ClaimState.READY;
    const claims = isReady && take !== null;
    txtDay.text = label;
    cell.setType(claims ? GridType.ITEM2 : GridType.ITEM1);
    cell.setClick(claims ? new Handler(null, take) : null);
    cell.setItemData(item);
    cell.setChoose(state === ClaimState.TAKEN);
    if (isReady) cell.playMagic(RING);
  }
}

registerNode('yuying/DayCell', DayCell);

declare global {
  interface SceneClasses {
    'yuying/DayCell': DayCell;
  }
}
