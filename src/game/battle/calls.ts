import type { CombatShenBingConf } from '../../net';
import type { Camera } from '../city/Camera';

declare global {
  interface Features {
    BattleManager: {
      state: number;
      readonly STATE_STOP: number;
      /** Counts the steps of a battle. */
      nowFrameIndex: number;
      shenbingList: readonly CombatShenBingConf[];
      enterCity(): void;
      onResize(): void;
    };
    BattlePanel: { checkGuide(): void; show(): void };
    GameUnitManager: { update(): void };
    /** The camera of battles, and the utility that shakes it. */
    MapView: new () => Camera;
    Shake: { startX: number; startY: number; stop(): void };
  }
}
