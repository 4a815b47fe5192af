import type { Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { ClaimState, claimState } from '../../../ui/ClaimState';

// Rewards for the score that the player has reached while an event runs. `counts.score` holds it.

export type Tiers = readonly (readonly [need: number, prize: Pieces])[];

const { READY } = ClaimState;

/** How each of the rewards stands. */
export function scoreState(session: Session, event: number, tiers: Tiers): number[] {
  const { counts } = runOf(session, event);
  return tiers.map(([need], i) => claimState(counts.score ?? 0, need, counts[`tier${i + 1}`] > 0));
}

/** As messages carry them. */
export function scoresOf(session: Session, event: number, tiers: Tiers) {
  const states = scoreState(session, event, tiers);
  const nowScore = runOf(session, event).counts.score ?? 0;
  return tiers.map(([needScore, prize], i) => ({ id: i + 1, item: records(prize), status: states[i], needScore, nowScore }));
}

export function takeScore(session: Session, event: number, tiers: Tiers, tier: number): Pieces | null {
  if (scoreState(session, event, tiers)[tier - 1] !== READY) return null;
  runOf(session, event).counts[`tier${tier}`] = 1;
  return tiers[tier - 1][1];
}
