import { EventSource } from '../../../engine';
import { FIRST_DAMAGE, type MonsterId, monsterConfigs } from './values';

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

  EventNode: new EventSource(),
  /** With `startPos3D` and `target`: an archer has let go. */
  Evt_ArrowShot: 'arrowShot',
  /** With `position`: an arrow has come down, whether or not somebody stood there. */
  Evt_MonsterHit: 'monsterHit',
  Evt_GamePause: 'gamePause',
  Evt_GameResume: 'gameResume',
  Evt_GameOver: 'gameOver',
  /** A monster has fallen, and is worth so many points. */
  Evt_TargetHit: 'targetHit',

  getMonsterConfig: (id: MonsterId) => monsterConfigs[id],

  getCurrentGameTime(): number {
    return this.currentGameTime;
  },

  setCurrentGameTime(ms: number): void {
    this.currentGameTime = ms;
  },

  /** Whether time passes on the field. */
  get isRunning(): boolean {
    return this.isGamePlaying && !this.isPaused;
  },
};
