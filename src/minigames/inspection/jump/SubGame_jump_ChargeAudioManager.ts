import type { SoundChannel } from '../../../engine';
import { SubGame_SoundManager } from '../SubGame_SoundManager';

const files = ['01', '02', '03', '04', '05', '06'];

/** The sound of a charge: it rises with the power, from file to file, and the last one goes on. */
export class SubGame_jump_ChargeAudioManager {
  private index = -1;
  private channel: SoundChannel | null = null;

  startChargeAudio(): void {
    this.stopChargeAudio();
    this.follow(0);
  }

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

  getIsCharging(): boolean {
    return this.index >= 0;
  }

  /** Whether the last file has been reached. */
  getIsLooping(): boolean {
    return this.index === files.length - 1;
  }

  /** The file that is heard, or an empty text. */
  getCurrentAudioFile(): string {
    return files[this.index] ?? '';
  }

  /** From 0 without a charge to 1 with the last file. */
  getPlayProgress(): number {
    return (this.index + 1) / files.length;
  }
}
