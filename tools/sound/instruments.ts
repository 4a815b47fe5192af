import { random } from '../../art/kit';
import { rate } from './sound';

/** What is heard at a time in seconds, from the start of the note. */
type Voice = (t: number, i: number) => number;

const noise = random('noise');
const hiss = () => noise() * 2 - 1;
const sine = (turns: number) => Math.sin(turns * Math.PI * 2);

/** Keeps what lies below a frequency, given sample by sample. */
function lowPass(frequency: number | ((t: number) => number), voice: Voice): Voice {
  let held = 0;
  return (t, i) => {
    const at = typeof frequency === 'number' ? frequency : frequency(t);
    held += (1 - Math.exp((-2 * Math.PI * at) / rate)) * (voice(t, i) - held);
    return held;
  };
}

/** Keeps what lies around a frequency. */
function bandPass(frequency: number | ((t: number) => number), narrow: number, voice: Voice): Voice {
  let low = 0;
  let band = 0;
  return (t, i) => {
    const at = typeof frequency === 'number' ? frequency : frequency(t);
    const f = 2 * Math.sin((Math.PI * Math.min(at, rate / 6)) / rate);
    low += f * band;
    band += f * (voice(t, i) - low - band / narrow);
    return band;
  };
}

/** A plucked silk string: noise running round in a line that softens it. */
export function string(frequency: number, bright = 0.5, ring = 0.996): Voice {
  // The softening itself takes half a sample.
  const length = rate / frequency - 0.5;
  const line = Float32Array.from({ length: Math.floor(length) }, hiss);
  // Plucked near its end: no very high tones.
  for (let turn = 0; turn < 4 - bright * 3; turn++) for (let i = 1; i < line.length; i++) line[i] = (line[i] + line[i - 1]) / 2;
  // What does not swing would stay for long.
  const middle = line.reduce((sum, value) => sum + value, 0) / line.length;
  for (let i = 0; i < line.length; i++) line[i] -= middle;
  let at = 0;
  let last = 0;
  let fine = 0;
  const share = length - line.length;
  const tune = (1 - share) / (1 + share);
  return t => {
    const next = line[at];
    const soft = (next + last) * 0.5 * ring;
    last = next;
    // The part of a sample by which the line is too short.
    const out = tune * soft + fine;
    fine = soft - tune * out;
    line[at] = out;
    at = (at + 1) % line.length;
    return next * Math.min(1, t * 900);
  };
}

/** A bamboo flute: breath first, then a tone that begins to tremble. */
export function flute(frequency: number, length: number, slide = 0): Voice {
  let phase = 0;
  const breath = bandPass(frequency * 2, 3, hiss);
  return (t, i) => {
    const tremble = Math.min(1, Math.max(0, t - 0.25) * 3) * 0.006 * sine(t * 5.1);
    phase += (frequency * (1 + tremble - slide * Math.exp(-t * 26))) / rate;
    const loud = Math.min(1, t / 0.07) * Math.min(1, (length - t) / 0.12) * (0.85 + 0.15 * sine(t * 5.1));
    return loud * (sine(phase) + 0.22 * sine(phase * 2) + 0.09 * sine(phase * 3) + 0.12 * breath(t, i));
  };
}

/** Two strings under a bow. */
export function fiddle(frequency: number, length: number): Voice {
  let phase = 0;
  return lowPass(
    t => 900 + 1500 * Math.min(1, t * 4),
    t => {
      phase += (frequency * (1 + 0.008 * Math.min(1, t * 3) * sine(t * 5.8) - 0.04 * Math.exp(-t * 30))) / rate;
      const saw = (phase % 1) * 2 - 1;
      return Math.min(1, t / 0.05) * Math.min(1, (length - t) / 0.08) * (0.7 * saw + 0.3 * sine(phase));
    },
  );
}

export function drum(frequency = 72, length = 0.5, slap = 0.4): Voice {
  let phase = 0;
  const skin = lowPass(1400, hiss);
  return (t, i) => {
    phase += (frequency * (1 + 1.6 * Math.exp(-t * 34))) / rate;
    return sine(phase) * Math.exp((-t * 5) / length) + slap * skin(t, i) * Math.exp(-t * 60) * 2;
  };
}

const tones =
  (parts: [ratio: number, loud: number, seconds: number][]) =>
  (frequency: number): Voice =>
  t =>
    parts.reduce((sum, [ratio, loud, seconds]) => sum + loud * sine(frequency * ratio * t) * Math.exp(-t / seconds), 0) *
    Math.min(1, t * 800);

export const bell = tones([
  [1, 0.6, 0.9],
  [2.76, 0.3, 0.4],
  [5.4, 0.18, 0.16],
  [8.9, 0.08, 0.07],
]);
export const gong = tones([
  [1, 0.5, 1.9],
  [1.48, 0.35, 1.5],
  [2.09, 0.3, 1.2],
  [2.93, 0.2, 0.7],
  [4.2, 0.14, 0.4],
  [5.6, 0.1, 0.25],
]);
export const wood = tones([
  [1, 0.8, 0.03],
  [2.6, 0.3, 0.012],
]);

/** Air that something cuts: from one pitch to another. */
export const swish = (from: number, to: number, length: number, narrow = 2.4): Voice => {
  const shape: Voice = t => Math.sin((Math.PI * Math.min(t, length)) / length) ** 1.4;
  const air = bandPass(t => from * (to / from) ** Math.min(1, t / length), narrow, hiss);
  return (t, i) => shape(t, i) * air(t, i);
};

export const dust = (frequency: number, seconds: number): Voice => {
  const air = lowPass(frequency, hiss);
  return (t, i) => air(t, i) * Math.exp(-t / seconds) * 2.4;
};

/** Metal on metal. */
export const clash: Voice = t =>
  [2100, 3170, 4530, 5890, 7320].reduce((sum, frequency, i) => sum + sine(frequency * t) * Math.exp(-t * (12 + i * 7)), 0) * 0.3;

/** A shout: a throat and the hollows before it. */
export function shout(pitch: number, vowel: [number, number], length: number): Voice {
  let phase = 0;
  const throat: Voice = t => {
    phase += (pitch * (1 + 0.34 * Math.sin((Math.PI * t) / length) + 0.02 * sine(t * 31))) / rate;
    return ((phase % 1) * 2 - 1) * 0.7 + hiss() * (0.5 * Math.exp(-t * 20) + 0.06);
  };
  const first = bandPass(vowel[0], 5, throat);
  const second = bandPass(vowel[1], 7, throat);
  return (t, i) => Math.min(1, t / 0.03) * Math.min(1, (length - t) / 0.12) * (first(t, i) + 0.6 * second(t, i)) * 0.5;
}
