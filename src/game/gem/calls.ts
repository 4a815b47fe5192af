import type { SoulAttrNet } from '../../net';

declare global {
  interface Features {
    /** What the gems of an artifact bring. */
    LianBaoAttrPanel: { show(attrs: readonly SoulAttrNet[]): void };
  }
}
