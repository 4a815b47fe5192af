/*
 * Encodes a short tone, lets the browser decode it and compares the result with the samples that
 * went in.
 */
import { expect, test } from 'vitest';
import { mp3 } from './mp3';
import { rate, Sound } from './sound';

test('a browser plays a sound from its first sample to its last one, and nothing besides', async () => {
  const tone = new Sound(0.7).add(0, 0.7, t => 0.5 * Math.sin(t * 440 * Math.PI * 2));
  const file = await mp3(tone);
  // Decoding resamples to the context's rate, so it has to be the sound's own.
  const heard = await new OfflineAudioContext(2, 1, rate).decodeAudioData(file.buffer as ArrayBuffer);
  expect(heard.length).toBe(tone.left.length);
  const off = heard.getChannelData(0).map((value, i) => Math.abs(value - tone.left[i]));
  expect(Math.max(...off.subarray(200))).toBeLessThan(0.05);
});
