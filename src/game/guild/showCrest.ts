import { Hero } from '../../core';
import type { Label, Picture } from '../../engine';
import { flagOf } from './flagOf';

/** Banner and name of the player's guild. */
export function showCrest({ imgFlag, txtGuild }: { imgFlag: Picture; txtGuild: Label }): void {
  if (Hero.bannerID > 0) imgFlag.skin = flagOf(Hero.bannerID);
  txtGuild.text = Hero.unionName;
}
