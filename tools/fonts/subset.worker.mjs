// Packing a font takes seconds of pure arithmetic, so each runs in a thread of its own.
import { readFileSync } from 'node:fs';
import { parentPort, workerData } from 'node:worker_threads';
import subsetFont from 'subset-font';

const { source, characters } = workerData;
const font = readFileSync(source);
// The client sets glyph by glyph: kerning and ligatures would only be weight.
const options = { keepFeatures: [], noHinting: true };
parentPort.postMessage({
  plain: await subsetFont(font, characters, { ...options, targetFormat: 'sfnt' }),
  packed: await subsetFont(font, characters, { ...options, targetFormat: 'woff2' }),
});
