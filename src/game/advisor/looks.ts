import { ConfigManager, LangManager } from '../../core';
import type { Label, Picture, Sprite } from '../../engine';
import type { AdvisorNet } from '../../net';

const stars = [1, 2, 3, 4, 5] as const;

type Parts = { imgBg: Picture; imgHead: Picture; txtLv: Label } & { [star in `star${(typeof stars)[number]}`]: Sprite };

/** What his learning makes of an advisor. */
export function classOf({ suLv }: AdvisorNet) {
  const [, name, count, colour, picture] = ConfigManager.staffClass[suLv - 1];
  return { name: name.class, stars: count.star, colour: colour.color, picture: picture.text };
}

export function showAdvisor(parts: Parts, advisor: AdvisorNet): void {
  const { stars: count, picture } = classOf(advisor);
  parts.imgBg.skin = `res/image/com/consultant/gw_bg${picture}.png`;
  parts.imgHead.skin = `res/image/com/consultant/head/${advisor.body}.png`;
  parts.txtLv.text = LangManager.getLangArg('{1}级', [advisor.lv]);
  for (const star of stars) parts[`star${star}`].visible = star <= count;
}
