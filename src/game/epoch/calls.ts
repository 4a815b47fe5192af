/*
 * Declares, for the type checker alone, two promotion panels on the shared features.
 */
import type { ItemData } from '../../net';
import type { Screen } from '../features';

declare global {
  interface Features {
    PromotionPanel: Screen;
    PromotionRewordPanel: { inStage(): boolean; openGetWayPanel(item: ItemData | null): void };
  }
}
