import { Global } from '../../core';
import { pool, Tween } from '../../engine';
import { ValueBroadcastItem, type ValueKind } from './ValueBroadcastItem';

/** Banners that tell how a value of the player has risen. There is one for each kind at most. */
export class ValueBroadcast {
  static readonly FANRONGDU = 1;
  static readonly ZHANDOULI = 2;
  static readonly CHANZHI = 3;
  static readonly ALPHA_WAIT_TIME = 2400;

  static readonly now: ValueBroadcastItem[] = [];

  static show(old: number, value: number, type: ValueKind, alpha_wait_time = ValueBroadcast.ALPHA_WAIT_TIME): void {
    // After the login the first value is no rise.
    if (old === 0 || value <= old) return;
    const { now } = ValueBroadcast;
    let row = now.find(each => each.type === type);
    if (!row) now.push((row = pool.take('ValueBroadcastItem', () => new ValueBroadcastItem())));
    row.show(old, value, type);
    Global.broadcastLayer.addChild(row);
    now.forEach((each, i) => {
      each.y = Global.SIGHT_HEIGHT / 2 - 300 - (now.length - i) * (ValueBroadcastItem.HEIGHT + 30);
    });
    Tween.to(row, { alpha: 0 }, 300, null, () => ValueBroadcast.remove(row), alpha_wait_time);
  }

  private static remove(row: ValueBroadcastItem): void {
    ValueBroadcast.now.splice(ValueBroadcast.now.indexOf(row), 1);
    pool.give('ValueBroadcastItem', row);
  }
}
