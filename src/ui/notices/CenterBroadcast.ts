import { features, Global, LangManager } from '../../core';
import { Tween } from '../../engine';
import type { ItemData } from '../../net';
import { BroadcastItem } from './BroadcastItem';

const GAP = 12;
const SHORT = 800;
const LONG = 1600;

/** A translated sentence has several times as many letters as the Chinese one. */
const timeToRead = (msg: string | ItemData) => (typeof msg === 'string' && !LangManager.checkChinese() ? LONG : SHORT);

/** Short notices in the middle of the stage. New ones push the older ones up. */
export class CenterBroadcast {
  /** Those on the stage, the oldest first. */
  static readonly now: BroadcastItem[] = [];

  /**
   * A rich text, in which `escapeMarkup` guards what players have typed, or an item that was gained. `label` takes the place
   * of the item's own line. The notice stays for `alpha_wait_time` ms.
   */
  static show(msg: string | ItemData, label = '', alpha_wait_time = timeToRead(msg)): void {
    const row = BroadcastItem.getInstance();
    row.show(msg, label);
    row.x = (Global.STAGE_WIGTH - row.width) / 2;
    row.y = Global.SIGHT_HEIGHT / 2;
    Global.broadcastLayer.addChild(row);
    CenterBroadcast.now.push(row);
    CenterBroadcast.stack();
    Tween.to(row, { alpha: 0.2 }, 500, null, () => CenterBroadcast.remove(row), alpha_wait_time);
  }

  static showItem(list: readonly ItemData[]): void {
    for (const item of list) CenterBroadcast.show(item);
  }

  /** For controls whose feature does not exist yet. */
  static notYet(): void {
    const text = LangManager.getLang('功能尚未开放，敬请期待');
    // One answer is enough for taps here and there.
    const before = CenterBroadcast.now.find(row => row.text === text);
    if (before) CenterBroadcast.remove(before);
    CenterBroadcast.show(text);
  }

  private static stack(): void {
    let y = Global.SIGHT_HEIGHT / 2;
    for (const row of CenterBroadcast.now.toReversed()) {
      y -= row.height + GAP;
      Tween.to(row, { y }, 250);
    }
  }

  private static remove(row: BroadcastItem): void {
    CenterBroadcast.now.splice(CenterBroadcast.now.indexOf(row), 1);
    row.dispose();
  }
}

declare global {
  interface Features {
    /** A short notice in the middle of the stage. */
    toast(text: string): void;
  }
}

features.toast = text => CenterBroadcast.show(text);
