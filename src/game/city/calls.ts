import type { Collect } from '../../net';
import type { Screen } from '../features';

declare global {
  interface Features {
    /** The dialog of the gatherer, who works at the first of these places. */
    BuildCollectPanel: Screen & { collect: Collect[] };
    BuildProductPanel: Screen;
    OffLinePanel: Screen & { readonly list: readonly unknown[] };
    ArgueInfoPanel: { show(): void };
    /** What a tour of inspection brings. */
    InspectionRewardPanel: { show(): void };
  }
}
