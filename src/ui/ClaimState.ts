/** How far a reward is, as the server tells it for most of them. */
export const ClaimState: Readonly<Record<'OPEN' | 'READY' | 'TAKEN', number>> = { OPEN: 0, READY: 1, TAKEN: 2 };
