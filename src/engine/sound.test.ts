/*
 * Checks which sounds reach the sound port, with what settings, and when their end is told. The
 * fake port records a voice for each sound it is asked to play, and a test ends or inspects that
 * voice by hand. Time and the state before the first touch are plain variables that a test can
 * change midway.
 */
import { beforeEach, expect, test } from 'vitest';
import { step } from './frameLoop';
import { Handler } from './handler';
import { ports, setPorts } from './ports';
import { sound } from './sound';

interface Heard {
  file: string;
  volume: number;
  rate: number;
  endless: boolean;
  stopped: boolean;
  end(): void;
}

let heard: Heard[];
let awake: boolean;
let now: number;

/**
 * The timeout runs after promise callbacks already queued, which gives loading and decoding time
 * to finish.
 */
const settle = () => new Promise(done => setTimeout(done));

beforeEach(() => {
  heard = [];
  awake = true;
  now = 0;
  // These live in the module and would otherwise carry over from one test to the next.
  Object.assign(sound, { volume: 1, rate: 1, musicVolume: 1 });
  setPorts({
    now: () => now,
    // The bytes are the address itself and decoding turns them back into text, so each voice shows
    // which file it plays.
    fetch: async address => new TextEncoder().encode(address).buffer as ArrayBuffer,
    sound: {
      get awake() {
        return awake;
      },
      decode: async file => new TextDecoder().decode(file),
      play(file, how, ended) {
        const voice = { file: file as string, ...how, stopped: false, end: ended, stop: () => void (voice.stopped = true) };
        heard.push(voice);
        return voice;
      },
    },
  });
});

test('effects share volume and rate; their end is told, a stop is not', async () => {
  const told: string[] = [];
  sound.volume = 0.5;
  sound.rate = 2;
  const first = sound.play(
    'a.mp3',
    Handler.create(null, () => told.push('a')),
  );
  const second = sound.play(
    'b.mp3',
    Handler.create(null, () => told.push('b')),
  );
  // Comes too late for both effects: `play` took volume and rate when it was called.
  sound.volume = 1;
  await settle();
  expect(heard).toMatchObject([
    { file: 'a.mp3', volume: 0.5, rate: 2, endless: false },
    { file: 'b.mp3', volume: 0.5 },
  ]);
  expect([first.playing, second.playing]).toEqual([true, true]);
  heard[0].end();
  second.stop();
  expect(heard[1].stopped).toBe(true);
  expect([first.playing, second.playing, told]).toEqual([false, false, ['a']]);
});

test('one track of music goes on at its own volume and pace', async () => {
  sound.rate = 2;
  sound.musicVolume = 0.4;
  sound.playMusic('city.mp3');
  await settle();
  expect(heard).toMatchObject([{ file: 'city.mp3', volume: 0.4, rate: 1, endless: true }]);
  sound.musicVolume = 0.1;
  expect(heard[0].volume).toBe(0.1);
  sound.playMusic('battle.mp3');
  // Stops `battle.mp3` before it is loaded, so that one never reaches the port.
  sound.playMusic('login.mp3');
  await settle();
  expect(heard.map(({ file, stopped }) => [file, stopped])).toEqual([
    ['city.mp3', true],
    ['login.mp3', false],
  ]);
  sound.stopMusic();
  expect(heard[1].stopped).toBe(true);
});

test('what cannot be heard, or not in time, ends in a later step', async () => {
  const told: string[] = [];
  const play = (name: string) =>
    sound.play(
      `${name}.mp3`,
      Handler.create(null, () => told.push(name)),
    );
  awake = false;
  play('asleep');
  awake = true;
  play('late');
  // Asked for at 0 and ready at 5000, beyond the 1000 ms an effect may be late.
  now = 5000;
  // Has to come before the port is taken away, since decoding `late.mp3` still needs it.
  await settle();
  ports.sound = undefined;
  play('nowhere');
  await settle();
  expect([heard.length, told]).toEqual([0, []]);
  step();
  expect(told).toEqual(['asleep', 'late', 'nowhere']);
});

test('one call ends music and effects, also those that are still being loaded', async () => {
  sound.playMusic('m.mp3');
  sound.play('a.mp3');
  await settle();
  sound.play('late.mp3');
  // `late.mp3` is still inside its `await`; it finds its channel stopped afterwards and creates no
  // third voice.
  sound.stopAll();
  await settle();
  expect(heard.map(({ stopped }) => stopped)).toEqual([true, true]);
});
