import { timer } from '../../../engine';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { drawByWeight, FIRST_DAMAGE, type KillReward, rewardConfigs } from './values';

/** Those that change more than a number; of one kind there may be several. */
let active: KillReward[] = [];

function setActive(rewards: KillReward[]): void {
  active = rewards;
  sys.arrowBaseDamage = rewards
    .filter(({ type }) => type === 'DAMAGE_BOOST')
    .reduce((damage, { value }) => Math.floor(damage * (1 + value)), FIRST_DAMAGE);
}

/** What a treasure gives lasts until the next game begins, or as long as it says. */
export const SubGame_archery_KillReward = {
  /** All three are raised on the `EventNode` of the game. */
  Evt_RewardActivated: 'rewardActivated',
  Evt_RewardExpired: 'rewardExpired',
  Evt_ArcherCountChanged: 'archerCountChanged',

  getRandomReward: (): KillReward => ({ ...drawByWeight(rewardConfigs)! }),

  activateReward(reward: KillReward): void {
    const { type, value, duration = 0 } = reward;
    if (type === 'ADD_ARCHER') {
      sys.playerCount += value;
      sys.EventNode.emit(this.Evt_ArcherCountChanged, sys.playerCount);
    } else {
      const own = { ...reward };
      setActive([...active, own]);
      if (duration > 0) timer.after(duration, this, this.expire, [own]);
    }
    sys.EventNode.emit(this.Evt_RewardActivated, reward);
  },

  expire(reward: KillReward): void {
    setActive(active.filter(each => each !== reward));
    sys.EventNode.emit(this.Evt_RewardExpired, reward);
  },

  getActiveReward: (type: KillReward['type']): KillReward | null => active.findLast(reward => reward.type === type) ?? null,

  isRewardActive(type: KillReward['type']): boolean {
    return this.getActiveReward(type) !== null;
  },

  hasMultiArrowEffect(): boolean {
    return this.isRewardActive('MULTI_ARROW');
  },

  clearAllRewards(): void {
    timer.clearAll(this);
    setActive([]);
  },
};
