import { EventSource } from '../../../engine';
import { FIRST_DAMAGE, type KillReward } from './values';

/** What the scripts of the archery game share. */
export const SubGame_archery_game_sys = {
  isGamePlaying: false,
  /** The game stands still, but is not over. */
  isPaused: false,
  /** In ms, without the pauses. */
  currentGameTime: 0,
  score: 0,
  arrowBaseDamage: FIRST_DAMAGE,
  playerCount: 1,
  /** Those that change more than a number. */
  rewards: new Set<KillReward['type']>(),

  EventNode: new EventSource(),
  /** A monster has fallen, and is worth so many points. */
  Evt_TargetHit: 'targetHit',
  Evt_ArcherCountChanged: 'archerCountChanged',

  /** Whether time passes on the field. */
  get isRunning(): boolean {
    return this.isGamePlaying && !this.isPaused;
  },
};
