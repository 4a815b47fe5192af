import { PanelManager } from '../../ui';
import { features } from '../features';

/** False also for a screen that nobody knows. */
const isAway = (id: number) => PanelManager.getPanel(id)?.inStage() === false;
const isThere = (id: number) => PanelManager.getPanel(id)?.inStage() === true;

/** What a step of a tutorial may wait for. */
export const Conditions = {
  inStage: (ids: readonly number[]): boolean => !ids.some(isAway),
  notInStage: (ids: readonly number[]): boolean => !ids.some(isThere),
  /** A research may be shortened again. */
  techTimeOver: (): boolean => (features.TechPanel?.leftTime ?? 0) <= 0,
};

export type Condition = readonly [name: keyof typeof Conditions, ids: readonly number[]];

/** The place of the first one that does not hold, or -1. */
export const failingAt = (conditions: readonly Condition[]): number =>
  conditions.findIndex(([name, ids]) => !Conditions[name](ids));
