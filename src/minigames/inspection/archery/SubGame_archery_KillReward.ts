import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import type { KillReward } from './values';

/** What a treasure gives lasts until the end of the game. */
export function activateReward({ type, value }: KillReward): void {
  if (type === 'ADD_ARCHER') {
    sys.playerCount += value;
    sys.EventNode.emit(sys.Evt_ArcherCountChanged);
    return;
  }
  sys.rewards.add(type);
  if (type === 'DAMAGE_BOOST') sys.arrowBaseDamage = Math.floor(sys.arrowBaseDamage * (1 + value));
}
