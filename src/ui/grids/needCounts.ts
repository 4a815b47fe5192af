import { GameEvent, GameEventManager, Utils } from '../../core';
import { BagData } from '../items';
import { INK, signals } from './inks';

/** Cells that show how many there are of how many are needed. */
export const autos = new Set<{ updateNeedNum(): void }>();

/** Writes a count beside the need, and says by the colour whether it is enough. */
export function needText(id: number, need: number): { text: string; color: string; stroke: number; strokeColor: string } {
  const count = BagData.getCountByID(id);
  const look = { stroke: 4, strokeColor: INK };
  const color = signals(look)[count >= need ? 'good' : 'bad'];
  return { text: `${Utils.formatNumber(count)}/${Utils.formatNumber(need)}`, color, ...look };
}

export function updateNeeds(): void {
  for (const cell of autos) cell.updateNeedNum();
}

GameEventManager.on(GameEvent.UPDATE_MONEY, null, updateNeeds);
