import { clock } from '../engine';

/** In ms: no phone is so slow that it needs more for one step. */
const LONGEST = 100;

/** Ms of this step for games against time: who puts his phone away finds the game where he left it. */
export const played = () => Math.min(clock.delta, LONGEST);
