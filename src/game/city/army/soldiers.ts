import { Utils } from '../../../core';
import type { Picture } from '../../../engine';
import type { ArmyPop, BuildingInfo } from '../../../net';
import type { Figure } from '../../../ui';
import { shareOf } from '../../main/shareOf';

const KINDS = 4;

/** There are at most four kinds of soldiers, one for each barracks. */
export const kindsOf = (): number[] => Array.from({ length: KINDS }, (_, i) => i);

export const jobIcon = (type: number) => `res/image/com/grid/icon_job${Utils.getArmyTypeByBuildType(type)}.png`;

/** One of them, before the colour of their level. */
export function showSoldier(frame: Picture, figure: Figure, job: Picture, { lv, icon, type }: ArmyPop): void {
  frame.skin = `res/image/com/army/kuang${lv}.png`;
  figure.body = icon;
  job.skin = jobIcon(type);
}

/** How full the barracks are, and how many of the soldiers are wounded. */
export function showTroops(
  all: Picture,
  wounded: Picture,
  width: number,
  { pop, popMax, progress }: Pick<BuildingInfo, 'pop' | 'popMax' | 'progress'>,
): void {
  all.width = width * shareOf(pop, popMax);
  wounded.width = width * shareOf(progress, popMax);
}
