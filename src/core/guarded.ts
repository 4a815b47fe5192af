/** What one part of the work gets wrong is reported, and keeps nothing else from being done. */
export function guarded(name: string, work: () => void): void {
  try {
    work();
  } catch (error) {
    // The page's error hook still learns of it.
    if ('reportError' in globalThis) reportError(error);
    else console.error(name, error);
  }
}
