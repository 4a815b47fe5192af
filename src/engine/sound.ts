import { Handler } from './handler';
import { BACKGROUND, loader } from './loader';
import { type Playing, ports } from './ports';
import { timer } from './timers';

/** One sound while it plays. */
export class SoundChannel {
  private voice: Playing | null = null;
  private $playing = true;

  constructor(
    readonly address: string,
    private complete: Handler | null,
  ) {}

  get playing(): boolean {
    return this.$playing;
  }

  /** The function that was to run at its end is not called. */
  stop(): void {
    this.$playing = false;
    this.complete = null;
    this.voice?.stop();
    channels.delete(this);
  }

  /** The sound is loaded, and has begun to play. */
  $start(voice: Playing): void {
    this.voice = voice;
  }

  $volume(value: number): void {
    if (this.voice !== null) this.voice.volume = value;
  }

  $end(): void {
    if (!this.$playing) return;
    this.$playing = false;
    channels.delete(this);
    this.complete?.run();
  }
}

/** In ms: an effect that comes later than this after what it belongs to is left out. */
const LATE = 1000;

const decoded = new Map<string, Promise<unknown>>();

/** All that plays, or is to begin. */
const channels = new Set<SoundChannel>();

let music: SoundChannel | null = null;
let musicVolume = 1;

/** One track of music, and effects. Where nothing can be heard they end at once, in a later step. */
export const sound = {
  /** For the effects that follow. */
  volume: 1,
  /** The same; the music keeps its pace. */
  rate: 1,

  get musicVolume(): number {
    return musicVolume;
  },

  set musicVolume(value: number) {
    musicVolume = value;
    music?.$volume(value);
  },

  /** Stops the track before, and repeats without end. */
  playMusic(address: string): SoundChannel {
    music?.stop();
    const channel = new SoundChannel(address, null);
    music = channel;
    void begin(channel, true, () => musicVolume, 1, Infinity);
    return channel;
  },

  stopMusic(): void {
    music?.stop();
    music = null;
  },

  /** Plays once, unless its file takes longer than `late`. `complete` comes at the end, not after a stop. */
  play(address: string, complete: Handler | null = null, late = LATE): SoundChannel {
    const channel = new SoundChannel(address, complete);
    const { volume, rate } = sound;
    void begin(channel, false, () => volume, rate, late);
    return channel;
  },

  /** Music and effects, with those that are still to begin. */
  stopAll(): void {
    for (const channel of [...channels]) channel.stop();
    music = null;
  },
};

async function begin(channel: SoundChannel, endless: boolean, volume: () => number, rate: number, late: number): Promise<void> {
  channels.add(channel);
  const asked = ports.now();
  const { sound: port } = ports;
  // Browsers play no sound before the first touch. Music waits for it, effects are left out.
  const found = port && (endless || port.awake) ? await load(channel.address) : null;
  if (!channel.playing) return;
  if (found === null || ports.now() - asked > late) timer.frameOnce(1, channel, channel.$end);
  else channel.$start(port!.play(found, { volume: volume(), rate, endless }, () => channel.$end()));
}

function load(address: string): Promise<unknown> {
  let result = decoded.get(address);
  if (result === undefined) {
    result = new Promise<ArrayBuffer | undefined>(done =>
      loader.load(address, Handler.create(null, done), null, 'sound', BACKGROUND, false),
    ).then(bytes => (bytes ? ports.sound!.decode(bytes).catch(() => null) : null));
    decoded.set(address, result);
    // What could not be loaded is tried again the next time.
    void result.then(found => found ?? decoded.delete(address));
  }
  return result;
}
