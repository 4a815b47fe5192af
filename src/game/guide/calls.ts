import type { MainTaskNet, TaskGuide } from '../../net';
import type { Panel } from '../../ui';

declare global {
  interface Features {
    /** The tutorial's overlay. */
    GuidePanel: Panel & { next(): void };
    /** The tutorial of the main task, with its loaded steps. */
    GuideManager: {
      readonly curStep: number;
      readonly stepList: readonly { isConstrain?: number }[];
      taskData: MainTaskNet | null;
      /** `isAuto`: the player has not asked for it. */
      setData(steps: readonly TaskGuide[], isAuto: boolean): void;
      nextStep(): void;
      stopGuide(): void;
    };
    SystemGuideManager: {
      readonly list: readonly { id: number; guideList: readonly { id: number }[] }[];
      readonly curIndex: number;
      readonly curStep: number;
      skipStep(): void;
      stopGuide(): void;
    };
    /** A hand that points at one control after another. */
    ClickGuidePanel: { show(steps: { targetName: string; paneId: number }[]): void };
  }
}
