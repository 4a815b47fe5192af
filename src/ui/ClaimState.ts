/** How far a reward is, as the server tells it for most of them. */
export const ClaimState: Readonly<Record<'OPEN' | 'READY' | 'TAKEN', number>> = { OPEN: 0, READY: 1, TAKEN: 2 };

/** How far a reward is for which so much is needed. */
export function claimState(count: number, needed: number, isTaken: boolean): number {
  if (isTaken) return ClaimState.TAKEN;
  return count < needed ? ClaimState.OPEN : ClaimState.READY;
}
