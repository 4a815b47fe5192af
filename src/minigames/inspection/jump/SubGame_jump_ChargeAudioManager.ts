import type { SoundChannel } from '../../../engine';
import { SubGame_SoundManager } from '../SubGame_SoundManager';

const files = ['01', '02', '03', '04', '05', '06'];

/** The sound of a charge: it rises with the power, from file to file, and the last one goes on. */
export class SubGame_jump_ChargeAudioManager {
  private index = -1;
  private channel: SoundChannel | null = null;

  /** The power as a share of the full one. */
  follow(power: number): void {
    const index = Math.min(Math.floor(power * files.length), files.length - 1);
    if (index === this.index && this.channel?.playing) return;
    this.channel?.stop();
    this.index = index;
    this.channel = SubGame_SoundManager.playSound(files[index]);
  }

  stopChargeAudio(): void {
    this.channel?.stop();
    this.channel = null;
    this.index = -1;
  }
}
