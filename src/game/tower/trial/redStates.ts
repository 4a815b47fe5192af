// What waits to be claimed in the trial tower: rewards for stars, and those of its secret record.
export const REWARDS = 2;
export const RECORD = 4;
