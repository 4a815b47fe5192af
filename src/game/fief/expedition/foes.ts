import { LangManager } from '../../../core';
import type { HeroSimple, ItemData } from '../../../net';
import type { LineGrids, Rewards } from '../../../ui';
import { GRID_TYPE2, GRID_TYPE3, GRID_TYPE7, GRID_TYPE9, GRID_TYPE10 } from '../../../ui/grids/GridType';

/** Six fit into the dialogs. */
const SCALE = 0.78;
const TEAM = 6;

/** Heroes with the life that they have left; the fallen are grey. */
export function initFoes(line: LineGrids): void {
  line.setGridType(GRID_TYPE2 + GRID_TYPE3 + GRID_TYPE7 + GRID_TYPE9 + GRID_TYPE10);
  line.scaleX = SCALE;
  line.scaleY = SCALE;
  line.setCenterX(line.parent!.width! / 2);
}

export const showFoes = (line: LineGrids, heroes: readonly HeroSimple[]): void => line.setDatas(heroes.slice(0, TEAM));

/** What is sure to be had, then what may be. */
export function showSpoils(rewards: Rewards, sure: readonly ItemData[], lucky: readonly ItemData[]): void {
  rewards.show([...sure, ...lucky]);
  lucky.forEach((_, i) => {
    const info = rewards.line.getItemListByIndex(sure.length + i)[2];
    info?.setTopLeftImage(LangManager.getPath('common/image_gailv.png'), 1, 4, -4);
  });
}
