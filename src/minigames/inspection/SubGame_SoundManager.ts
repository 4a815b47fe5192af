import { clock, type SoundChannel, sound } from '../../engine';
import { Settings } from '../../game/settings/Settings';

/** In ms: what is asked for again within this is not heard twice. */
const SOUND_COOLDOWN = 60;

const lastPlayed = new Map<string, number>();
let gameType = 'bubble';

/** The sounds of the short games. They are heard whatever the switch for effects says; music goes by its own. */
export const SubGame_SoundManager = {
  /** By its folder: each game has music of its own, and shares the other sounds. */
  setGameType(type: string): void {
    gameType = type;
  },

  getAudioPath: (name: string) => `res/sound/miniGame/${name}.mp3`,

  playSound(name: string): SoundChannel | null {
    if (clock.now - (lastPlayed.get(name) ?? -SOUND_COOLDOWN) < SOUND_COOLDOWN) return null;
    lastPlayed.set(name, clock.now);
    return sound.play(this.getAudioPath(name));
  },

  playMusic(name: string): void {
    this.stopMusic();
    if (Settings.isOpenMusic) sound.playMusic(this.getAudioPath(name));
  },

  playGameBgm(): void {
    this.playMusic(`bg_${gameType}`);
  },

  stopMusic(): void {
    sound.stopMusic();
  },
};
