import { Panel, PanelManager } from '../../ui';
import { features } from '../features';

/** Many screens have no number: they go by the names of their scenes. */
export type ScreenId = number | string;

export function screenOf(id: ScreenId): Panel | undefined {
  if (typeof id === 'number') return PanelManager.getPanel(id);
  const alike = Panel.all.filter(({ uiClass }) => uiClass.prototype.__path.endsWith(`/${id}`));
  return alike.find(panel => panel.inStage()) ?? alike[0];
}

/** False also for a screen that nobody knows. */
const isAway = (id: ScreenId) => screenOf(id)?.inStage() === false;
const isThere = (id: ScreenId) => screenOf(id)?.inStage() === true;

/** What a step of a tutorial may wait for. */
export const Conditions = {
  inStage: (ids: readonly ScreenId[]): boolean => !ids.some(isAway),
  notInStage: (ids: readonly ScreenId[]): boolean => !ids.some(isThere),
  /** A research may be shortened again. */
  techTimeOver: (): boolean => (features.TechPanel?.leftTime ?? 0) <= 0,
};

export type Condition = readonly [name: keyof typeof Conditions, ids: readonly ScreenId[]];

/** The place of the first one that does not hold, or -1. */
export const failingAt = (conditions: readonly Condition[]): number =>
  conditions.findIndex(([name, ids]) => !Conditions[name](ids));
