import { type Press, pointer } from '../engine';

/** What covered the stage has gone: a press on it goes to what lies there now. */
export function passOn(press: Press): void {
  press.stop();
  pointer.down(press.stageX, press.stageY);
}
