import { Utils } from '../../../../core';
import type { Label } from '../../../../engine';
import { countdown } from '../../../../ui';

const PAUSE = 10_000;

/** Lets the player call the guild for help, but not again and again. The label tells how long he still has to wait. */
export class HelpCall {
  private readyAt = 0;

  constructor(
    private readonly label: Label,
    private readonly send: () => void,
  ) {}

  call(): void {
    if (Date.now() < this.readyAt) return;
    this.send();
    this.readyAt = Date.now() + PAUSE;
    countdown(this.label, this.readyAt, { format: Utils.toClockHMS });
  }
}
