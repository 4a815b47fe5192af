import { createMp3Encoder } from 'wasm-media-encoders';
import { rate, type Sound } from './sound';

/** Samples that the encoder puts before the first one, and those of a frame. */
const before = 576;
const frame = 1152;
const bitrate = 64;

/** An mp3 whose first frame tells players where the sound begins and ends: effects come at once, and loops have no gap. */
export async function mp3({ left, right }: Sound): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate, outputSampleRate: rate, channels: 2, bitrate });
  const start = encoder.encode([left, right]).slice();
  const end = encoder.finalize();

  const size = ((frame / 8) * (bitrate * 1000)) / rate;
  const frames = (start.length + end.length) / size;
  const after = frames * frame - before - left.length;
  const file = new Uint8Array(size * (frames + 1));
  file.set(start, size);
  file.set(end, size + start.length);
  file.set(start.subarray(0, 4));
  const write = (at: number, text: string) => file.set(new TextEncoder().encode(text), at);
  const view = new DataView(file.buffer);
  write(36, 'Info');
  view.setUint32(40, 1);
  view.setUint32(44, frames);
  write(48, 'LAME');
  // Twelve bits each.
  view.setUint32(68, before * 4096 + after);
  return file;
}
