import type { Shown } from '../features';

declare global {
  interface Features {
    /** The opening story. */
    DefetInfoPanel: { show(): void };
    NpcBattlePanel: { show(body: number): void };
    FirePanel: Shown & { show(isStart: boolean): void; close(): void };
    /** The name is the one that stands in the input. */
    ChangeName1st: Shown & { readonly heroName: string; close(): void; GC_ROLE_RANDOM_NAME(surname: string, name: string): void };
  }
}
