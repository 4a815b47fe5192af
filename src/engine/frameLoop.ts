import { clock, STEP } from './clock';
import { updateComponents } from './component';
import { throwFailures } from './failures';
import { runFrameCalls, runLaterCalls, runTimers } from './timers';
import { Tween } from './tween';

/** One step of the logic. An error of a callback is thrown at its end, when all the others have run. */
export function step(): void {
  clock.begin();
  runFrameCalls();
  runTimers();
  Tween.$run();
  updateComponents();
  runLaterCalls();
  throwFailures();
}

const MOST_STEPS = 3;
const JITTER = 2;

let offset: number | null = null;
let lastFrame = 0;
let due = 0;

/** Runs the steps that are due before a drawing, up to three; what a stall leaves beyond that is dropped. */
export function runFrame(realNow: number): void {
  offset ??= realNow - STEP - clock.now;
  const now = realNow - offset;
  // A display of about sixty pictures a second gets one step for each, however it drifts.
  const steady = Math.abs(now - lastFrame - STEP) < JITTER;
  lastFrame = now;
  const owed = steady ? 1 : Math.floor((now - due) / STEP) + 1;
  if (owed <= 0) return;
  due = steady || owed > MOST_STEPS ? now + STEP : due + owed * STEP;
  for (let left = Math.min(owed, MOST_STEPS); left > 0; left--) {
    clock.advance(now - left * STEP - clock.now);
    try {
      step();
    } catch (error) {
      // Reported as uncaught; the drawing and the next steps go on.
      queueMicrotask(() => {
        throw error;
      });
    }
  }
}
