import { CenterBroadcast } from '../ui';
import type { Screen } from './features';

/** Opens what another feature has entered in `features`, or tells the player that it is not there yet. */
export function openScreen(screen: Screen | undefined, tab?: number): void {
  if (!screen) CenterBroadcast.notYet();
  else if (screen.show) screen.show(tab);
  else screen.open();
}
