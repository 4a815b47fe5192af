import type { CombatPosDefend, CombatPosQueryData, HeroSimple } from '../../net';

declare global {
  interface Features {
    /** The line-up editor, which begins the fight. */
    ZZTeamShapePanel: {
      show(type: number, para: string): void;
      /** `isNext`: once more with the same line-up. */
      onStartBattle(isFight?: boolean, isNext?: boolean): void;
      GC_COMBAT_POS_QUERY(data: CombatPosQueryData): void;
      GC_COMBAT_POS_TARGET_QUERY(targetInfo: readonly CombatPosDefend[]): void;
      GC_COMBAT_POS_HELP_LIST(combatType: number, heros: readonly HeroSimple[], isFirst: number): void;
    };
  }
}
