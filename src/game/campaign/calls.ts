import type { ItemData } from '../../net';
import type { TabScreen } from '../features';

declare global {
  interface Features {
    ZhengZhanPanel: TabScreen & {
      techAutoBattle: number;
      /** The stage that the player fights for. */
      readonly curBattleID: number;
      setAutoFightBtnStatu(isOn: boolean): void;
      show(rewards?: readonly ItemData[]): void;
    };
  }
}
