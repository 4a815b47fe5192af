import { type Press, pointer } from '../engine';

/** For a press that has closed an overlay: passes it on to what lies below. */
export function passOn(press: Press): void {
  press.stop();
  pointer.down(press.stageX, press.stageY);
}
