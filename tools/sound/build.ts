import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createMp3Encoder } from 'wasm-media-encoders';
import { cached, place } from '../resources/files';
import { effectNames, playEffect } from './effects';
import { playTrack, trackNames } from './music';
import { rate, type Sound } from './sound';

const sources = ['sound', 'instruments', 'music', 'effects']
  .map(name => readFileSync(join(import.meta.dirname, `${name}.ts`), 'utf8'))
  .join('');

export const isSound = (address: string) => /^res\/[\w/-]+\.mp3$/.test(address);

/** Writes the music, and the effects that the client asks for by name. */
export async function buildSounds(): Promise<void> {
  for (const name of [...trackNames, ...effectNames]) await makeSound(`res/sound/${name}.mp3`);
}

/** One sound, made into res/. Every name has one. */
export async function makeSound(address: string): Promise<void> {
  if (!isSound(address)) throw new Error(`Not a sound of ours: ${address}`);
  const name = address.replace(/^res\/(sound\/)?/, '').replace(/\.mp3$/, '');
  const music = trackNames.includes(name);
  await place(
    address,
    await cached(`sound ${name}\n${sources}`, async () => encode(music ? playTrack(name) : playEffect(name), music ? 64 : 48)),
  );
}

async function encode({ left, right }: Sound, bitrate: 48 | 64): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate, channels: 2, bitrate });
  return Buffer.concat([Buffer.from(encoder.encode([left, right])), Buffer.from(encoder.finalize())]);
}
