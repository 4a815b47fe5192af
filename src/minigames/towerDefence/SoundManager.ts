import { clock, Event, type SoundChannel, sound, stage, timer } from '../../engine';

/** Vibration, music and effects. */
type Group = 'ZD' | 'YY' | 'YX';

interface GameSound {
  url: string;
  /** In ms. */
  length: number;
  type: Group;
  /** How often it is still to begin, this time included. */
  loops: number;
  /** Whether it should be heard. */
  State: boolean;
  /** Whether it is being heard. */
  CurState: boolean;
  /** When it began last. */
  begun: number;
  channel: SoundChannel | null;
}

const lengths = {
  bgm1: 45818.16666666667,
  bgm2: 35000,
  upgrade: 2037.5416666666667,
  err: 2037.5416666666667,
  win: 2037.5416666666667,
  attack1: 626.9375,
  attack2: 705.2916666666666,
  attack3: 628,
  attack4: 705.2916666666666,
  attack5: 705.2916666666666,
  attack6: 705.2916666666666,
  attack7: 705.2916666666666,
  attack8: 1080,
  attack9: 1080,
  attack10: 1080,
};

type Name = keyof typeof lengths;

/** Each turn begins so much before the last one ends, in ms. */
const OVERLAP = 100;
/** What several heroes do within so many ms is heard once. */
const TOGETHER = 50;

const volumes: Record<Group, number> = { ZD: 0, YY: 0.4, YX: 0.6 };

/** The game's own sounds. Its music is an effect, too, which begins again and again. */
export class _SoundManager {
  readonly TypeState: Record<Group, boolean> = { ZD: true, YY: true, YX: true };
  /** Empty until `init`. */
  SoundConfig = {} as Record<Name, GameSound>;

  init(): void {
    stage.on(Event.FOCUS, this, this.onFocus);
    for (const name of Object.keys(lengths) as Name[]) {
      const isMusic = name.startsWith('bgm');
      this.SoundConfig[name] = {
        url: `res/sound/miniGame/${name.replace('bgm', 'bg')}.mp3`,
        length: lengths[name],
        type: isMusic ? 'YY' : 'YX',
        loops: 0,
        State: false,
        CurState: false,
        begun: Number.NEGATIVE_INFINITY,
        channel: null,
      };
    }
  }

  /** The game is left. */
  end(): void {
    stage.off(Event.FOCUS, this, this.onFocus);
    for (const config of Object.values(this.SoundConfig)) this.stop(config);
  }

  play(config: GameSound, loops = 1): void {
    config.State = true;
    config.loops = loops;
    const isOn = this.TypeState[config.type];
    begin(config, isOn);
    timer.loop(config.length - OVERLAP, config, repeat, [config, isOn]);
  }

  continue(config: GameSound): void {
    if (config.State && !config.CurState) this.play(config, config.loops);
  }

  pause(config: GameSound): void {
    timer.clear(config, repeat);
    config.channel?.stop();
    config.CurState = false;
  }

  stop(config: GameSound): void {
    config.State = false;
    this.pause(config);
  }

  /** Switches a group on or off, and tells what it is now. */
  Setting(type: Group): boolean {
    this.TypeState[type] = !this.TypeState[type];
    for (const config of Object.values(this.SoundConfig)) {
      if (config.type !== type) continue;
      if (this.TypeState[type]) this.continue(config);
      else this.pause(config);
    }
    return this.TypeState[type];
  }

  /** Phones are not shaken. */
  Shake(): void {}

  /** Whatever the browser has silenced while nobody looked begins anew. */
  private onFocus(): void {
    console.info('获得舞台焦点（切回游戏）的处理');
    for (const type of ['ZD', 'YY', 'YX', 'ZD', 'YY', 'YX'] as const) this.Setting(type);
  }
}

function begin(config: GameSound, isOn: boolean): void {
  if (!config.State || config.loops <= 0 || !isOn) return;
  const isMusic = config.type === 'YY';
  if (!isMusic && clock.now - config.begun < TOGETHER) return;
  // A track that took long to load is still in its last turn.
  if (isMusic) config.channel?.stop();
  sound.volume = volumes[config.type];
  sound.rate = 1;
  config.channel = sound.play(config.url, null, isMusic ? Infinity : undefined);
  config.begun = clock.now;
  config.CurState = true;
}

function repeat(config: GameSound, isOn: boolean): void {
  config.loops--;
  if (config.loops > 0) {
    begin(config, isOn);
    return;
  }
  timer.clear(config, repeat);
  config.CurState = false;
}

export const SoundManager = new _SoundManager();
