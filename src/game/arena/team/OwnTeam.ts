import { Hero } from '../../../core';
import type { JJC_CROSS_TEAM } from '../../../net';

/** The player's team as the server has told it last. */
export class OwnTeam {
  static id = 0;
  static name = '';
  static power = 0;
  /** Challenges that are left to it. */
  static tili = 0;
  /** Empty without a team. */
  static members: readonly JJC_CROSS_TEAM[] = [];

  static get isLed(): boolean {
    return OwnTeam.members.some(({ isMaster, roleBase }) => isMaster === 1 && roleBase.uuid === Hero.roleBase.uuid);
  }
}
