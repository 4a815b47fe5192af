import { place } from '../resources/files';

/** One empty frame at 128 kbit/s and 44.1 kHz. */
const silence = Buffer.alloc(417);
silence.writeUInt32BE(0xfffb9064);

/** The music that the client loads before it shows the city. It is silent until it is composed. */
export async function buildSounds(): Promise<void> {
  await place('res/sound/bgm/main.mp3', silence);
}
