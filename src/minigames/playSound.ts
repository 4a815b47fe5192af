import { MySoundManager } from '../core';

type Name = 'archery_draw' | 'archery_fire' | 'archery_hit' | 'attack2' | 'err' | 'lose' | 'score' | 'win';

/** What the games share: a gain, a blow, a refusal, how it ended. The player's switch for sounds goes for them, too. */
export const playSound = (name: Name) => void MySoundManager.playSound(`miniGame/${name}`);
