import type { HeroSimple, ItemData } from '../../net';

const MOST_STALLS = 10;

/** Fights that follow one another by themselves. */
export class AutoRun {
  /** Everything that the run has brought, summed up by item. */
  readonly loot: ItemData[] = [];
  /** How often in a row the same monster has held out. */
  stalls = 0;

  get isStuck(): boolean {
    return this.stalls >= MOST_STALLS;
  }

  count(hasStalled: boolean): void {
    this.stalls = hasStalled ? this.stalls + 1 : 0;
  }

  gather(items: readonly ItemData[]): void {
    for (const item of items) {
      const same = this.loot.find(({ id }) => id === item.id);
      if (same) same.cnt += item.cnt;
      else this.loot.push(item);
    }
  }
}

/** Up to which share of life which potions are taken, the best one first. */
const doses = [
  [0.2, [2, 1, 0]],
  [0.5, [1, 0]],
  [0.8, [0]],
] as const;

/** What a hero drinks before his next fight, if anything. */
export function potionFor({ hp, hpMax }: HeroSimple, potions: readonly ItemData[]): ItemData | undefined {
  if (potions.length < 3) return undefined;
  const [, fitting] = doses.find(([below]) => hp / hpMax < below) ?? [0, []];
  return fitting.map(index => potions[index]).find(({ cnt }) => cnt > 0);
}
