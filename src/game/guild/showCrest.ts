import type { Label, Picture } from '../../engine';
import { flagOf } from './flagOf';
import { UnionData } from './UnionData';

/** Banner and name of the player's guild. */
export function showCrest({ imgFlag, txtGuild }: { imgFlag: Picture; txtGuild: Label }): void {
  const { unionData } = UnionData;
  if (!unionData) return;
  imgFlag.skin = flagOf(unionData.bannerID);
  txtGuild.text = unionData.name;
}
