import type { Panel } from '../../ui';
import type { Screen } from '../features';

declare global {
  interface Features {
    FriendPanel: Screen & Pick<Panel, 'inStage' | 'close'>;
    /** The blessings that the player has received today, how many there can be, and how many he may still give. */
    WishPanel: Screen & {
      readonly wishFdCnt: number;
      readonly wishFdMax: number;
      readonly wishToCnt: number;
      /** Whether he has blessed somebody today. */
      isWishUser(uuid: string): boolean;
    };
  }
}
