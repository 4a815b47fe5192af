/** How a card stands, as messages carry it: today's reward can be claimed, there is nothing to claim, it is not bought. */
export const READY = 0;
export const HELD = 1;
export const UNSOLD = 2;
