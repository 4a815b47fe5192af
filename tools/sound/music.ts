import { drum, fiddle, flute, gong, string, wood } from './instruments';
import { Sound } from './sound';

// Notes as in a song book: 1 2 3 5 6 are the five tones, a dash behind one is an octave up, a comma one down, 0 is a rest;
// the number after the colon is the length in half beats. Bars are for the eye.

interface Note {
  tone: number | null;
  start: number;
  length: number;
}

const steps: Record<string, number> = { 1: 0, 2: 2, 3: 4, 4: 5, 5: 7, 6: 9, 7: 11 };

function read(text: string): Note[] {
  let start = 0;
  return text
    .split(/[\s|]+/)
    .filter(Boolean)
    .map(word => {
      const [, digit, octaves, length = '1'] = /^(\d)(['`,]*)(?::(\d+))?$/.exec(word)!;
      const shift = [...octaves].reduce((sum, mark) => sum + (mark === ',' ? -12 : 12), 0);
      const note = { tone: digit === '0' ? null : steps[digit] + shift, start, length: Number(length) };
      start += note.length;
      return note;
    });
}

interface Track {
  /** Half beats a minute, and the pitch of tone 1. */
  pace: number;
  key: number;
  melody: string;
  /** What leads, and how loud. */
  lead: [kind: 'flute' | 'fiddle' | 'string', volume: number];
  /** The lowest tones of the bars, taken in turn. */
  ground: string;
  /** Which of the four tones of a bar's chord each half beat plucks; a dot plucks none. */
  figure: string;
  plucks: number;
  /** For each half beat: D deep, d high drum, w wood, a dot none. */
  beat: string;
  drums: number;
  gongs?: number;
  room: number;
}

/** Of the mini games. One of them counts on it that their tracks last 45.8 and 35 seconds. */
const merry = `5 6 1' 6 5:2 3:2 | 5 3 2 3 5:4 | 5 6 1' 2' 3':2 1':2 | 2' 1' 6 1' 5:4 |
  3' 2' 1' 2' 6:2 5:2 | 6 5 3 5 6:4 | 5 6 1' 6 5 3 2 3 | 1:4 0:4`;
const merrier = `1':2 1' 2' 3':2 2' 1' | 6:2 1' 6 5:4 | 6:2 6 1' 2':2 1' 6 | 5 6 1' 2' 3':4 |
  5':2 3' 2' 3':2 2' 1' | 2' 1' 6 5 6:4 | 5:2 6 1' 2' 1' 6 5 | 1':4 0:4`;

const tracks: Record<string, Track> = {
  'bgm/main': {
    pace: 186,
    key: 293.66,
    melody: `3:2 5 6 1':2 6 5 | 6 5 3:2 5:4 | 3:2 5 6 1':2 2' 1' | 6 1' 5:6 |
      3:2 5 6 1':2 6 5 | 6 5 3:2 5:4 | 2 3 5:2 3 2 1:2 | 2 1 6,:2 1:4 |
      1':2 2' 3' 2':2 1' 6 | 1' 6 5:2 6:4 | 5 6 1' 2' 6:2 5 3 | 5 3 2:6 |
      3:2 5 6 1':2 6 5 | 6 5 3:2 5:4 | 2 3 5:2 3 2 1:2 | 2 6, 1:4 0:2`,
    lead: ['flute', 0.16],
    ground: '1, 6,, 1, 5,, 1, 6,, 2, 1, 6,, 5,, 2, 5,, 1, 6,, 5,, 1,',
    figure: '01232321',
    plucks: 0.26,
    beat: 'D...w...',
    drums: 0.12,
    room: 0.34,
  },
  'bgm/login': {
    pace: 132,
    key: 261.63,
    melody: `0:4 5:2 6:2 | 1':6 2':2 | 3':3 2' 1':2 6:2 | 5:6 0:2 |
      3:2 5:2 6:3 1' | 2':6 1':2 | 6:3 5 3:2 2:2 | 1:6 0:2 |
      6,:2 1:2 2:3 3 | 5:6 6:2 | 5:2 3:2 2 3 1:2 | 1:4 0:4`,
    lead: ['flute', 0.19],
    ground: '1, 6,, 5,, 1, 6,, 2, 5,, 1, 6,, 1, 5,, 1,',
    figure: '0.1.2.3.',
    plucks: 0.3,
    beat: 'D.......',
    drums: 0.2,
    gongs: 4,
    room: 0.5,
  },
  'bgm/battle': {
    pace: 288,
    key: 220,
    melody: `6:2 6 1' 2':2 1' 6 | 3':3 2' 1':4 | 6:2 6 1' 2':2 3' 5' | 3':6 0:2 |
      6:2 6 1' 2':2 1' 6 | 5:3 6 1':4 | 2':2 1' 6 5:2 3 5 | 6:6 0:2 |
      3':2 3' 5' 6':2 5' 3' | 2':3 3' 5':4 | 3':2 2' 1' 2':2 1' 6 | 1':3 2' 3':4 |
      6:2 6 1' 2':2 1' 6 | 5:3 6 1':4 | 2':2 1' 6 5:2 3 5 | 6:4 0:4`,
    lead: ['fiddle', 0.15],
    ground: '6,, 6,, 6,, 3,, 6,, 5,, 2,, 6,, 6,, 5,, 2,, 3,, 6,, 5,, 2,, 6,,',
    figure: '00200203',
    plucks: 0.3,
    beat: 'D.dD.dDd',
    drums: 0.5,
    gongs: 8,
    room: 0.22,
  },
  'bgm/1001': {
    pace: 232,
    key: 246.94,
    melody: `6,:2 1:2 2:2 3:2 | 5:3 3 2:4 | 3:2 5:2 6:2 5 3 | 2:6 0:2 |
      6,:2 1:2 2:2 3:2 | 5:3 6 1':4 | 6:2 5:2 3:2 2 1 | 6,:6 0:2 |
      6:2 1':2 6:2 5:2 | 3:3 5 6:4 | 5:2 3:2 2:2 1 2 | 3:6 0:2 |
      6,:2 1:2 2:2 3:2 | 5:3 3 2:4 | 1:2 2 3 2:2 1 5, | 6,:4 0:4`,
    lead: ['string', 0.42],
    ground: '6,, 5,, 3,, 2,, 6,, 1, 3,, 6,, 6,, 3,, 5,, 3,, 6,, 5,, 2,, 6,,',
    figure: '0.20.203',
    plucks: 0.24,
    beat: 'D..dD.d.',
    drums: 0.42,
    room: 0.26,
  },
  'miniGame/bg1': {
    pace: 251.43,
    key: 329.63,
    melody: `${merry} | ${merrier} | ${merry}`,
    lead: ['string', 0.5],
    ground: '1, 5,, 6,, 5,, 6,, 2, 5,, 1,',
    figure: '0.2.1.2.',
    plucks: 0.22,
    beat: 'D.w.dww.',
    drums: 0.24,
    room: 0.2,
  },
};
tracks['miniGame/bg2'] = {
  ...tracks['miniGame/bg1'],
  key: 293.66,
  pace: 219.43,
  melody: `${merry} | ${merrier}`,
  lead: ['flute', 0.2],
  beat: 'w.w.D.w.',
};

/** The short games in the city, each in a mood of its own. */
const shortGames: Record<string, Partial<Track>> = {
  archery: { pace: 264, key: 246.94, lead: ['fiddle', 0.15], beat: 'D.dD.dDd', drums: 0.36 },
  bubble: { pace: 200, key: 329.63, lead: ['flute', 0.2], beat: 'w...w.w.' },
  jump: { pace: 248, key: 311.13, melody: `${merrier} | ${merry}` },
  rps: { pace: 232, key: 261.63, figure: '00200203', beat: 'D..dD.d.' },
};
for (const [name, own] of Object.entries(shortGames))
  tracks[`miniGame/bg_${name}`] = { ...tracks['miniGame/bg1'], melody: `${merry} | ${merrier}`, ...own };

export const trackNames = Object.keys(tracks);

export function barsOf(name: string): number {
  const last = read(tracks[name].melody).at(-1)!;
  return (last.start + last.length) / 8;
}

export function playTrack(name: string): Sound {
  const track = tracks[name];
  const { room, gongs = 0 } = track;
  const bars = barsOf(name);
  const sound = new Sound(bars * 8 * stepOf(track));
  for (const note of read(track.melody)) if (note.tone !== null) lead(sound, track, note.tone, note);
  const grounds = read(track.ground);
  for (let bar = 0; bar < bars; bar++) {
    accompany(sound, track, bar, grounds[bar % grounds.length].tone!);
    if (gongs && bar % gongs === 0) sound.add(bar * 8 * stepOf(track), 5, gong(118), { volume: 0.12, side: -0.2, round: true });
  }
  return sound.echo(room, 1, true).level(0.18, true);
}

/** Seconds of half a beat. */
const stepOf = ({ pace }: Track) => 60 / pace;
const pitch = ({ key }: Track, tone: number) => key * 2 ** (tone / 12);

/** One note of the melody. */
function lead(sound: Sound, track: Track, tone: number, { start, length }: Note): void {
  const step = stepOf(track);
  const at = start * step;
  const long = length * step;
  const high = pitch(track, tone);
  const [kind, volume] = track.lead;
  if (kind === 'flute')
    sound.add(at, long + 0.1, flute(high, long + 0.1, length > 2 ? 0.05 : 0), { volume, side: 0.15, round: true });
  if (kind === 'fiddle') sound.add(at, long + 0.05, fiddle(high, long + 0.05), { volume, side: 0.2, round: true });
  if (kind === 'string') {
    sound.add(at, 2, string(high, 0.8, 0.995), { volume, side: 0.15, round: true });
    // Long notes are plucked on and on.
    for (let i = 2; i < length - 1; i++)
      sound.add(at + i * step, 1, string(high, 0.6, 0.993), { volume: volume * 0.4, side: 0.15, round: true });
  }
}

/** The plucked chord and the drums of one bar. */
function accompany(sound: Sound, track: Track, bar: number, low: number): void {
  const { figure, plucks, beat, drums } = track;
  // A fifth, the octave and a tone above it, all of them among the five.
  const within = ((low % 12) + 12) % 12;
  const chord = [low, low + (within === 4 ? 5 : 7), low + 12, low + ({ 0: 16, 4: 15 }[within] ?? 19)];
  for (let half = 0; half < 8; half++) {
    const at = (bar * 8 + half) * stepOf(track);
    const which = figure[half];
    if (which !== '.')
      sound.add(at + (half % 2) * 0.012, 2.6, string(pitch(track, chord[Number(which)]), half ? 0.35 : 0.55, 0.9965), {
        volume: plucks * (half ? 0.72 : 1),
        side: -0.35 + half * 0.06,
        round: true,
      });
    const hit = beat[half];
    if (hit === 'D') sound.add(at, 0.8, drum(62, 0.8), { volume: drums, round: true });
    if (hit === 'd') sound.add(at, 0.4, drum(104, 0.34, 0.6), { volume: drums * 0.55, side: 0.3, round: true });
    if (hit === 'w') sound.add(at, 0.15, wood(880), { volume: drums * 0.7, side: -0.3, round: true });
  }
}
