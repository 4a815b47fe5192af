import { CenterBroadcast } from '../ui';
import type { Screen } from './features';

/** Opens what another feature has entered in `features`, or tells the player that it is not there yet. */
export function openScreen(screen: Screen | undefined, tab?: number): void {
  reach(screen, target => (target.show ? target.show(tab) : target.openAnew()));
}

/** The same for screens that are told what to show: `reach(features.BaoWuPanel, panel => panel.show(item, id, index))`. */
export function reach<Target>(target: Target | undefined, open: (target: Target) => void): void {
  if (target) open(target);
  else CenterBroadcast.notYet();
}
