/** Logic runs at sixty steps a second. */
export const STEP = 1000 / 60;

// Sixtieths do not add up to whole milliseconds.
const SLACK = 0.01;

let lastStep = 0;

/** Engine time in ms. It stands still during a step. */
export const clock = {
  now: 0,
  /** Since the last step. */
  delta: 0,
  /** Number of the step. */
  step: 0,

  /** Lets time pass without a step, as a sleep does. */
  advance(ms: number): void {
    clock.now += ms;
  },

  begin(): void {
    clock.now += STEP;
    clock.delta = clock.now - lastStep;
    lastStep = clock.now;
    clock.step++;
  },

  reached(time: number): boolean {
    return time <= clock.now + SLACK;
  },
};
