/*
 * Drives the box of the online reward: `show` starts a loop that rewrites the remaining time each
 * second, and once the time is up the loop gives way to an effect. `stop` releases both, and
 * `show` calls it first, so a new reward can replace the old one at any moment.
 */
import { Global, type Magic, Utils } from '../../core';
import { timer } from '../../engine';
import type { ItemData } from '../../net';
import type { MainView } from './mainView';

/** The next reward for staying online, with the time until it can be claimed. */
export class OnlineBox {
  private readyAt = 0;
  private shine: Magic | null = null;

  constructor(private readonly ui: MainView) {}

  /** `readyAt` in ms. Without a reward there is no box. */
  show(item: ItemData | null, readyAt: number): void {
    const { onlineIconBox, txtOnlineNum, onlineIcon } = this.ui;
    this.stop();
    onlineIconBox.visible = item !== null;
    if (!item) return;
    this.readyAt = readyAt;
    txtOnlineNum.text = Utils.numberFix(item.cnt);
    Utils.setItemIcon(onlineIcon, item.icon);
    timer.loop(1000, this, this.countDown);
    this.countDown();
  }

  stop(): void {
    timer.clear(this, this.countDown);
    this.shine?.dispose();
    this.shine = null;
  }

  private countDown(): void {
    const { txtTime, onlineRed, onlineEff } = this.ui;
    // Rounded down, so the last second already counts as ready: 2500 ms left give 2, 999 ms give
    // 0.
    const left = Math.floor((this.readyAt - Global.now) / 1000);
    onlineRed.visible = left <= 0;
    txtTime.text = left > 0 ? Utils.toClockHMS(left) : '可领取';
    if (left > 0) return;
    timer.clear(this, this.countDown);
    this.shine = Utils.playMagic(onlineEff, 0, 0, 10040, undefined, true);
  }
}
