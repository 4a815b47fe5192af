import type { Sprite } from '../../engine';
import type { BuildingInfo, Collect, Handlers } from '../../net';
import type { Panel } from '../../ui';
import type { Screen, Shown } from '../features';

type Business = Handlers['BusinessHandler'];

declare global {
  interface Features {
    /** The details of a building, and the dialogs around it. */
    BuildInfoPanel: Panel & {
      readonly ui: { boxUpLevel: Sprite };
      readonly buildingInfo: BuildingInfo;
      addOrRemoveHero(id: number, index: number): void;
      /** Turns between the building's own box and the one for its next level. */
      chageBox(): void;
      /** Whether buildings are raised by many levels in one go. */
      getQuickUpStatu(): boolean;
      GC_BUSINESS_INFO(building: BuildingInfo): void;
      GC_BUSINESS_LV_UP_RESULT(...result: Parameters<Business['GC_BUSINESS_LV_UP_RESULT']>): void;
    };
    buildUpLevelSuccessPanel: Pick<Business, 'GC_BUSINESS_LV_UP_RESULT'>;
    BuildSpeedTipsPanel: Shown & Pick<Business, 'GC_BUSINESS_ATTR_PREVIEW'>;
    BuildPeopleMoveSpeedTipsPanel: Shown & Pick<Business, 'GC_BUSINESS_ATTR_PREVIEW'>;
    BuildArmyTipsPanel: Shown & Pick<Business, 'GC_BUSINESS_ATTR_PREVIEW'>;
    /** The dialog of the gatherer, who works at the first of these places. */
    BuildCollectPanel: Screen & { collect: Collect[] };
    BuildProductPanel: Screen;
    BuildPeopleFullPanel: Screen;
    OffLinePanel: Screen & { readonly list: readonly unknown[] };
    ArgueInfoPanel: { show(): void };
    /** What a tour of inspection brings. */
    InspectionRewardPanel: { show(): void };
  }
}
