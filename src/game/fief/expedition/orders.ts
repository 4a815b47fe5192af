import { Global, LangManager } from '../../../core';
import { CenterBroadcast } from '../../../ui';
import { FiefData } from '../FiefData';

/** The second text is for an edition of the game that has another name for them. */
const refusals = {
  fight: ['军令不足，无法战斗！', '道馆战书不足，无法战斗！'],
  sweep: ['军令不足！无法扫荡！', '道馆战书不足！无法扫荡！'],
} as const;

/** Tells the player when he has none. */
export function hasOrders(act: keyof typeof refusals): boolean {
  if (FiefData.violet > 0) return true;
  CenterBroadcast.show(LangManager.getLang(refusals[act][Number(Global.isTessaly())]));
  return false;
}
