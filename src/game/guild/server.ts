import type { Session } from '../../../server';

const LEADER = 1;

/** The player's place in the guilds of the world. */
export class Guild {
  static readonly kept = 'guild';
  /** Number of his guild; 0 while he has none. */
  id = 0;
  /** 1 leads it, 2 is an officer, 3 a member. */
  post = 0;

  begin({ isNew }: Session): void {
    if (!isNew) Object.assign(this, { id: 1, post: LEADER });
  }
}
