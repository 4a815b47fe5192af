/*
 * Builds sound effects by laying the voices of the instruments over one another, each at its start
 * and for its length in seconds. playEffect finds the recipe for a file name: by the last part of
 * the name, else by its folder, else by a number or a choice drawn from the name. It then runs the
 * recipe with random numbers that come from the same name, and sets the loudness last. effectNames
 * lists the recipes that have names, under the paths that buildSounds writes.
 */
import { random } from '../../art/kit';
import { bell, clash, drum, dust, flute, gong, shout, string, swish, wood } from './instruments';
import { Sound } from './sound';

/**
 * Half tones above the base. tone() goes on in both directions: 5 gives 0 + 12, an octave up, and
 * -1 gives 9 - 12 = -3, just below the base.
 */
const five = [0, 2, 4, 7, 9];
/** The n-th of the five tones above a middle one. */
const tone = (n: number, base = 587.33) => base * 2 ** ((five[((n % 5) + 5) % 5] + 12 * Math.floor(n / 5)) / 12);

/**
 * Makes a new Sound at each call. Where chance plays a part it draws from `next`, so adding or
 * reordering draws changes what every name sounds like.
 */
type Effect = (next: () => number) => Sound;

/** Plucked or struck tones, one after another. */
function run(
  notes: number[],
  gap: number,
  tail: number,
  voice: (frequency: number) => ReturnType<typeof bell>,
  volume = 0.5,
): Sound {
  // One gap more than the notes need: six notes with gap 0.07 and tail 0.9 get 1.32 seconds, and
  // the last one ends at 0.35 + 0.9 = 1.25.
  const sound = new Sound(notes.length * gap + tail);
  notes.forEach((note, i) => {
    // Later notes are louder and move across: four of them get 0.8, 0.85, 0.9 and 0.95 of the
    // volume, at sides -0.25, -0.125, 0 and 0.125.
    sound.add(i * gap, tail, voice(tone(note)), {
      volume: volume * (0.8 + (0.2 * i) / notes.length),
      side: (i / notes.length - 0.5) * 0.5,
    });
  });
  return sound;
}

const pluck = (frequency: number) => string(frequency, 0.8, 0.994);

/**
 * The voices are made inside the inner function because swish and drum carry state from sample to
 * sample. clash has none and can be passed as it is.
 */
const slash =
  (pitch = 1): Effect =>
  () =>
    new Sound(0.5)
      .add(0, 0.24, swish(700 * pitch, 3800 * pitch, 0.2), { volume: 1.6 })
      .add(0.1, 0.35, clash, { volume: 0.4 })
      .add(0.1, 0.25, drum(130, 0.14, 0.8), { volume: 0.5 });

/**
 * A drum starts at 2.6 times its pitch, here about 250, and drops to nearly 96 within a tenth of a
 * second.
 */
const blow: Effect = () =>
  new Sound(0.45).add(0, 0.4, drum(96, 0.24, 1.2), { volume: 0.9 }).add(0, 0.16, dust(2600, 0.035), { volume: 0.8 });

/**
 * With a ring of 0.97 the string keeps at most a sixth of its strength after the 59 rounds that
 * fit into 0.3 seconds.
 */
const arrow: Effect = () =>
  new Sound(0.55)
    .add(0, 0.3, string(196, 0.9, 0.97), { volume: 0.7 })
    .add(0.03, 0.32, swish(4200, 1300, 0.3, 5), { volume: 1.2 });

const flames: Effect = next => {
  const sound = new Sound(1.1)
    .add(0, 0.9, swish(220, 900, 0.8, 1.1), { volume: 1.8 })
    .add(0.08, 0.8, drum(58, 0.6, 0.9), { volume: 0.7 });
  // Crackles start between 0.15 and 0.85, so the last is over before the 1.1 seconds are.
  for (let i = 0; i < 14; i++)
    sound.add(0.15 + next() * 0.7, 0.05, dust(5200, 0.006), { volume: 0.7 * next(), side: next() - 0.5 });
  return sound;
};

const frost: Effect = next => {
  const sound = new Sound(1.1).add(0, 0.5, swish(3600, 1500, 0.4, 3), { volume: 0.8 });
  // The random shift of up to 0.03 stays below the step of 0.045, so the bells keep their order
  // while sounding uneven.
  for (let i = 0; i < 9; i++)
    sound.add(0.05 + i * 0.045 + next() * 0.03, 0.5, bell(tone(8 + Math.floor(next() * 8))), { volume: 0.2, side: next() - 0.5 });
  return sound.echo(0.3);
};

const storm: Effect = next => {
  const sound = new Sound(1.4).add(0, 0.1, dust(9000, 0.02), { volume: 1.6 }).add(0.03, 1.3, drum(46, 1.1, 1.4), { volume: 1 });
  for (let i = 0; i < 8; i++)
    sound.add(0.05 + next() * 0.7, 0.4, dust(500 + next() * 500, 0.12), { volume: 0.9 * next(), side: next() - 0.5 });
  return sound;
};

const blessing: Effect = () => run([0, 2, 4, 5, 7, 9], 0.07, 0.9, bell, 0.32).echo(0.4);

const roar: Effect = () =>
  new Sound(1.8)
    .add(0, 1.5, shout(62, [420, 880], 1.4), { volume: 1 })
    .add(0, 1.4, swish(120, 700, 1.2, 1.3), { volume: 1.5 })
    .add(0.3, 1.2, drum(44, 1), { volume: 0.8 })
    .echo(0.34);

const landslide: Effect = next => {
  const sound = new Sound(1.3).add(0, 1.1, drum(42, 1, 1.4), { volume: 1.1 });
  for (let i = 0; i < 12; i++)
    sound.add(next() * 0.8, 0.2, dust(700 + next() * 900, 0.06), { volume: 1.1 * next(), side: next() - 0.5 });
  return sound;
};

/** The sounds of skills have numbers, from 1 on. Others get one of these. */
const spells: Effect[] = [slash(), blow, arrow, flames, frost, storm, blessing, landslide, roar, slash(0.8)];

const fanfare: Effect = () => {
  const sound = run([0, 2, 4, 5], 0.13, 1.2, pluck, 0.6);
  // These times repeat the gap of 0.13 given to run(), one beat for each note; change both
  // together. The fourth beat is deeper, and flute and gong join it.
  [0, 0.13, 0.26, 0.39].forEach((at, i) => void sound.add(at, 0.5, drum(i === 3 ? 62 : 96, 0.4), { volume: 0.55 }));
  return sound
    .add(0.39, 0.9, flute(tone(5), 0.9), { volume: 0.24 })
    .add(0.39, 1.3, gong(196), { volume: 0.22 })
    .echo(0.3);
};

const defeat: Effect = () => {
  const sound = new Sound(2.2);
  // The base is half the usual one, an octave lower. The last tone starts at 3 * 0.28 = 0.84,
  // together with the drum below.
  [3, 2, 1, -1].forEach(
    (note, i) => void sound.add(i * 0.28, 0.9, flute(tone(note, 293.66), i === 3 ? 0.9 : 0.34), { volume: 0.3 }),
  );
  return sound.add(0, 1.4, gong(92), { volume: 0.4 }).add(0.84, 0.9, drum(50, 0.9), { volume: 0.5 }).echo(0.4);
};

/**
 * A constant of its own, because `levels` looks up the softer volume by the function itself; a
 * copy written in place would get the default.
 */
const click: Effect = () =>
  new Sound(0.14).add(0, 0.12, wood(760), { volume: 0.8 }).add(0.006, 0.12, string(1174, 0.5, 0.96), { volume: 0.25 });
const back: Effect = () => new Sound(0.18).add(0, 0.1, wood(620), { volume: 0.7 }).add(0.05, 0.12, wood(430), { volume: 0.6 });
const page: Effect = () =>
  new Sound(0.32).add(0, 0.22, swish(900, 3400, 0.2, 1.6), { volume: 1.2 }).add(0.13, 0.16, dust(3400, 0.03), { volume: 0.4 });
/** The rows of a long list go by. */
const rolls = [560, 640, 720].map(
  (pitch): Effect =>
    () =>
      new Sound(0.1).add(0, 0.09, wood(pitch), { volume: 0.5 }),
);
const gallop: Effect = () => {
  const sound = new Sound(1.4);
  // The last hoof starts at 3 * 0.34 + 0.19 = 1.21 and ends at 1.35, just inside the sound.
  for (let i = 0; i < 4; i++)
    [0, 0.09, 0.19].forEach(
      (at, hoof) => void sound.add(i * 0.34 + at, 0.14, drum(150 + hoof * 22, 0.07, 1), { volume: 0.7 - hoof * 0.12 }),
    );
  return sound;
};
const card =
  (length: number): Effect =>
  next => {
    const sound = new Sound(length + 1).add(0, length, swish(300, 2400, length, 1.4), { volume: 1 });
    // Longer cards get more and higher bells: 0.7 gives nine, tones 3 to 11, and 1.4 gives
    // seventeen, up to tone 19.
    for (let i = 0; i < length * 12; i++)
      sound.add(length * 0.4 + (i / 12) * 0.7, 0.6, bell(tone(3 + i)), { volume: 0.18, side: next() - 0.5 });
    return sound.add(length * 0.9, 0.9, gong(220), { volume: 0.22 }).echo(0.36);
  };

/** One of the tones that rise while strength is gathered. */
const gathering =
  (step: number): Effect =>
  () =>
    new Sound(0.34).add(0, 0.3, flute(tone(step - 3), 0.3), { volume: 0.3 }).add(0, 0.26, swish(300, 500 + step * 200, 0.26));

/** Interface sounds and those of the small games, by name. */
const named: Record<string, Effect> = {
  click,
  back,
  page,
  button_click: click,
  slide: page,
  slide1: rolls[0],
  slide2: rolls[1],
  slide3: rolls[2],
  tip: () => run([4, 7], 0.08, 0.4, bell, 0.4),
  get: () => run([2, 4, 5, 7], 0.055, 0.5, bell, 0.4).echo(0.2),
  heroAdd: () => run([0, 2, 4, 7], 0.08, 0.9, pluck, 0.6).echo(0.3),
  // The high bell comes in with the seventh note, at 6 * 0.055 = 0.33.
  heroUp: () =>
    run([0, 1, 2, 3, 4, 5, 7], 0.055, 0.9, pluck, 0.6)
      .add(0.33, 0.8, bell(tone(9)), { volume: 0.3 })
      .echo(0.3),
  breakout: () =>
    run([-5, -3, 0, 2, 5, 7], 0.07, 1.2, pluck, 0.6)
      .add(0.4, 1.2, gong(164), { volume: 0.4 })
      .add(0.4, 0.7, drum(60, 0.6), { volume: 0.7 })
      .echo(0.34),
  shengzhi: () =>
    run([0, 2, 4], 0.2, 1.4, pluck, 0.5)
      .add(0, 1.8, gong(130), { volume: 0.5 })
      .add(0.4, 1, flute(tone(5), 1), { volume: 0.25 })
      .echo(0.4),
  xingjun: gallop,
  horse: gallop,
  lixian: () => run([7, 5, 4, 2, 0], 0.12, 0.9, pluck, 0.5).echo(0.4),
  huiqi: () =>
    new Sound(0.9).add(0, 0.5, swish(1800, 500, 0.4, 1.4), { volume: 1 }).add(0.3, 0.5, drum(80, 0.4), { volume: 0.6 }),
  start: () =>
    new Sound(1.6)
      .add(0, 0.5, drum(74, 0.5), { volume: 0.8 })
      .add(0.22, 0.5, drum(74, 0.5), { volume: 0.8 })
      .add(0.44, 0.8, drum(56, 0.9), { volume: 1 })
      .add(0.44, 1.1, gong(140), { volume: 0.4 })
      .echo(0.2),
  fight: () =>
    new Sound(1.1)
      .add(0, 0.9, shout(150, [720, 1240], 0.8), { volume: 0.7 })
      .add(0, 0.6, drum(64, 0.6), { volume: 0.9 })
      .add(0.25, 0.5, clash, { volume: 0.5 })
      .echo(0.3),
  diangu: () => {
    const sound = new Sound(2);
    // A roll that slows at its end: beats are 0.1 apart up to 0.9, then 0.12 apart, until the deep
    // last one at 1.38.
    for (let i = 0; i < 14; i++)
      sound.add(i * 0.1 + (i > 9 ? (i - 9) * 0.02 : 0), 0.5, drum(i === 13 ? 56 : 92, 0.3), { volume: 0.35 + i * 0.045 });
    return sound.echo(0.2);
  },
  boss: () =>
    new Sound(2.4)
      .add(0, 2.2, gong(74), { volume: 0.7 })
      .add(0, 1, drum(44, 1), { volume: 1 })
      .add(0.5, 1, drum(44, 1), { volume: 0.9 })
      .add(0.2, 1.4, swish(90, 320, 1.4, 1.2), { volume: 1.4 })
      .echo(0.3),
  bianlun: () =>
    new Sound(0.7)
      .add(0, 0.3, swish(500, 2600, 0.2), { volume: 1.2 })
      .add(0.12, 0.5, wood(520), { volume: 0.9 })
      .add(0.12, 0.5, drum(84, 0.3), { volume: 0.7 }),
  drawCard1: card(0.7),
  drawCard2: card(1),
  drawCard3: card(1.4),
  victory: fanfare,
  win: fanfare,
  perfect: fanfare,
  upgrade: fanfare,
  fail: defeat,
  lose: defeat,
  game_over: defeat,
  err: () => run([1, -1], 0.12, 0.3, frequency => wood(frequency / 2), 0.9),
  score: () => run([5, 7], 0.06, 0.35, bell, 0.4),
  // The slide of 0.5 lets the flute begin at 220 and shoot up towards 440.
  jump: () => new Sound(0.3).add(0, 0.26, flute(440, 0.26, 0.5), { volume: 0.5 }),
  bubble_pop: () => new Sound(0.2).add(0, 0.18, drum(520, 0.06, 0.3), { volume: 0.8 }),
  draw: page,
  hand_swing: () => new Sound(0.3).add(0, 0.26, swish(500, 1700, 0.24), { volume: 1.4 }),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map(step => [`0${step}`, gathering(step)])),
  archery_draw: () => new Sound(0.7).add(0, 0.6, swish(180, 520, 0.6, 6), { volume: 1.3 }),
  archery_fire: arrow,
  archery_hit: blow,
  attack2: blow,
};

/** A hero's battle cry: as high as his body's number has it. */
const cry: Effect = next => {
  const woman = next() < 0.3;
  // Gives 250 to 320 for a woman, 105 to 175 for a man.
  const pitch = woman ? 250 + next() * 70 : 105 + next() * 70;
  const vowels: [number, number][] = [
    [760, 1260],
    [560, 1750],
    [520, 900],
  ];
  // A short shout, then a longer one a fifth higher in number. Each draws its own vowel, so both
  // may be the same.
  const sound = new Sound(1).add(0, 0.26, shout(pitch, vowels[Math.floor(next() * 3)], 0.24), { volume: 0.8 });
  return sound.add(0.27, 0.5, shout(pitch * 1.2, vowels[Math.floor(next() * 3)], 0.46), { volume: 1 }).echo(0.16);
};

/** Somebody speaks: a few soft tones in place of words. */
const speech: Effect = next => {
  // Three to five tones, as next() stays below 1.
  const count = 3 + Math.floor(next() * 3);
  return run(
    Array.from({ length: count }, () => Math.floor(next() * 6)),
    0.16,
    0.6,
    pluck,
    0.4,
  ).echo(0.3);
};

/** What is heard again and again is softer. */
const levels = new Map<Effect, number>([
  ...[click, back, page].map(each => [each, 0.12] as const),
  ...rolls.map(each => [each, 0.06] as const),
]);

/** The sound of an effect file. What is not known by its name gets one of its kind, always the same. */
export function playEffect(name: string): Sound {
  // A known name wins over its folder: `01` is a gathering tone, while `1` is the first spell. `7`
  // gives the blessing; `11` or a word has no spell of that number, so one of the ten is drawn,
  // which uses up the first random number.
  const next = random(name);
  const [, folder, id] = /^(?:.*\/)?(\w+)\/([\w-]+)$/.exec(`/${name}`) ?? ['', '', name];
  const effect =
    named[id] ??
    (/(^|\/|_)cv\//.test(name)
      ? cry
      : folder === 'guide'
        ? speech
        : folder === 'ui'
          ? click
          : (spells[Number(id) - 1] ?? spells[Math.floor(next() * spells.length)]));
  // Names that share a function share its level: button_click is as soft as click, and slide and
  // draw as page.
  return effect(next).level(levels.get(effect) ?? 0.27);
}

const games = [
  'button_click',
  'game_over',
  'win',
  'lose',
  'perfect',
  'upgrade',
  'err',
  'score',
  'jump',
  'bubble_pop',
  'draw',
  'hand_swing',
  'attack2',
];

/**
 * Gives `miniGame/01` but `ui/victory`. The last part stays a key of `named`, which is how
 * playEffect finds it again.
 */
export const effectNames = Object.keys(named).map(name =>
  games.includes(name) || /^(archery|\d)/.test(name) ? `miniGame/${name}` : `ui/${name}`,
);
