import type { Screen } from '../features';

declare global {
  interface Features {
    FriendPanel: Screen;
    /** The blessings that the player has received today, and how many there can be. */
    WishPanel: Screen & { readonly wishFdCnt: number; readonly wishFdMax: number };
  }
}
