import { done } from './deeds';
import type { Session } from './session';

/** VIP experience for each unit of money that the player pays. */
export const VIP_RATE = 10;
/** What each level needs. */
const needs = [60, 300, 980, 1980, 3280, 6480, 12_800, 20_000, 32_800, 64_800];
/** By how many percent each level raises what the campaign and the supreme card bring. */
const GAIN = 5;

export const vipLevel = (session: Session): number => needs.filter(need => done(session, 'charge') * VIP_RATE >= need).length;

/** With the gains of the player's level, in percent, and of the next one, as messages carry them. */
export function vipGains(session: Session) {
  const vipLv = vipLevel(session);
  const isLast = vipLv === needs.length;
  return { vipLv, vipAddRate: vipLv * GAIN, nextVipLv: vipLv + 1, nextVipAddRate: isLast ? -1 : (vipLv + 1) * GAIN };
}

/** So much more of it. */
export const withVip = (session: Session, count: number): number =>
  Math.floor((count * (100 + vipGains(session).vipAddRate)) / 100);
