import type { Label, Picture } from '../../engine';
import type { CaveBoxNet } from '../../net';

/** How much of a box of rewards has been found: in numbers, and on a bar that is `full` px wide. */
export function showBox(text: Label, bar: Picture, full: number, { nowCnt, maxCnt }: CaveBoxNet): void {
  text.text = `${nowCnt}/${maxCnt}`;
  bar.width = nowCnt >= maxCnt ? full : (nowCnt / maxCnt) * full;
}
