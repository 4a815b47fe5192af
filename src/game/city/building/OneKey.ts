import { Hero } from '../../../core';
import { storage } from '../../../engine';

/**
 * Raising many levels in one go, which a card allows. It is on from the day of the card, until the player switches it off;
 * the next card switches it on again. All roles of a device share the switch.
 */
export class OneKey {
  constructor(
    private readonly key: string,
    /** With the role behind it: whether its card has switched it on. */
    private readonly mark: string,
    private readonly hasCard: () => boolean,
    /** Hears of each turn of the switch. */
    private readonly turned: (on: boolean) => void,
  ) {}

  get isOn(): boolean {
    const mark = this.mark + Hero.roleBase.uuid;
    if (!this.hasCard()) {
      storage.set(mark, '');
      return false;
    }
    if (storage.get(mark)) return storage.get(this.key) === '1';
    // Marked first: whoever hears of the switch asks again.
    storage.set(mark, '1');
    this.set(true);
    return true;
  }

  set(on: boolean): void {
    storage.set(this.key, on ? '1' : '0');
    this.turned(on);
  }
}
