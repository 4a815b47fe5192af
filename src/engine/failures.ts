const failures: unknown[] = [];

/** Keeps an error of one callback, so that the others run all the same. It is thrown at the end of the step or press. */
export function failed(error: unknown): void {
  failures.push(error);
}

export function guard(run: () => void): void {
  try {
    run();
  } catch (error) {
    failed(error);
  }
}

/** Throws what went wrong since the last call. */
export function throwFailures(): void {
  if (failures.length === 0) return;
  const errors = failures.splice(0);
  throw errors.length === 1 ? errors[0] : new AggregateError(errors, errors.map(String).join('\n'));
}
