import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { cached, place } from '../files';
import { effectNames, playEffect } from './effects';
import { mp3 } from './mp3';
import { playTrack, trackNames } from './music';

const sources = ['sound', 'instruments', 'music', 'effects', 'mp3']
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
  await place(
    address,
    await cached(`sound ${name}\n${sources}`, async () =>
      Buffer.from(await mp3(trackNames.includes(name) ? playTrack(name) : playEffect(name))),
    ),
  );
}
