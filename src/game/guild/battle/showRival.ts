import type { Label, Picture } from '../../../engine';
import { outcomePicture, writeOutcome } from '../../arena/rows';
import { flagOf } from '../flagOf';

type Parts<Side extends 1 | 2> = Record<`imgFlag${Side}` | `imgResult${Side}`, Picture> &
  Record<`txtName${Side}` | `txtServer${Side}` | `txtCount${Side}` | `txtResult${Side}`, Label>;

interface Rival {
  bannerID: number;
  name: string;
  server: string;
  /** A line about it. */
  count: string | number;
  /** Left out while nothing is decided. */
  isWon?: boolean;
}

/** One of the two guilds that meet in a match. */
export function showRival(ui: Parts<1 | 2>, side: 1 | 2, { bannerID, name, server, count, isWon }: Rival): void {
  ui[`imgFlag${side}`].skin = flagOf(bannerID);
  ui[`txtName${side}`].text = name;
  ui[`txtServer${side}`].text = server;
  ui[`txtCount${side}`].text = count;
  const picture = ui[`imgResult${side}`];
  picture.visible = isWon !== undefined;
  picture.skin = outcomePicture(isWon === true);
  writeOutcome(ui[`txtResult${side}`], isWon === true);
}
