/** In seconds, as messages count. */
export const now = (): number => Math.floor(Date.now() / 1000);
