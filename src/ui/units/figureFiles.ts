import type { Load } from '../../core';

/** What has to be loaded before these bodies can be shown. */
export const figureFiles = (bodies: readonly string[]): Load[] =>
  bodies.filter(Boolean).flatMap(body => {
    // A colour filter may follow the number.
    const path = `res/spine/hero/${body.split('|')[0]}`;
    return [
      { url: `${path}.sk`, type: 'bytes' },
      { url: `${path}.png`, type: 'image' },
    ] as const;
  });
