/** How full a bar is. Without room for anything, one is already too much. */
export function shareOf(value: number, most: number): number {
  return most > 0 ? Math.min(value / most, 1) : Number(value > 0);
}
