import { Global } from '../../core';
import type { YunYingIconNet } from '../../net';

/** What one event icon of the main screen shows. Those that the client adds have no more than a screen and a picture. */
export class YunyingData {
  id = 0;
  red = 0;
  /** When it ends, in ms; 0 or less for never. */
  leftTime = 0;
  sortID = 0;
  pos = 0;
  name = '';
  args: number[] = [];
  /** What a tap does that opens no screen. */
  act?: () => void;
  /** The end after which the server has already been asked. */
  askedAfter = 0;

  constructor(
    public panelID: number,
    public icon: number,
  ) {}

  /** The server tells the seconds that are left. */
  setData(record: YunYingIconNet): this {
    const { leftTime } = record;
    return Object.assign(this, record, { leftTime: leftTime > 0 ? Global.now + leftTime * 1000 : leftTime });
  }
}
