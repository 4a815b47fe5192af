import { GameEvent, GameEventManager, Utils } from '../../core';
import { BagData } from '../items';
import { INK } from './inks';

/** Cells that show how many there are of how many are needed. */
export const autos = new Set<{ updateNeedNum(): void }>();

/** Writes a count beside the need, and says by the colour whether it is enough. */
export function needText(id: number, need: number): { text: string; color: string; stroke: number; strokeColor: string } {
  const count = BagData.getCountByID(id);
  const text = `${short(count)}/${short(need)}`;
  return { text, color: count >= need ? '#42b272' : '#eb6453', stroke: 4, strokeColor: INK };
}

const short = (count: number): string => Utils.numberFix(count, 100000, 1);

export function updateNeeds(): void {
  for (const cell of autos) cell.updateNeedNum();
}

GameEventManager.on(GameEvent.UPDATE_MONEY, null, updateNeeds);
