const SIX = 6;

/** The picture for the heroes of each camp in a line-up. */
export function formationIcon(counts: readonly number[]): string {
  const path = 'res/image/com/zhengzhan/team/icon_zhenfa';
  if (counts.reduce((sum, count) => sum + count, 0) !== SIX) return `${path}0.png`;
  const [most, second] = [...counts].sort((a, b) => b - a);
  return `${path}${most === second ? 'quan' : counts.indexOf(most) + 1}.png`;
}
