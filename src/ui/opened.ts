import { Handler } from '../engine';
import type { Panel } from './Panel';

/** Opens a screen and waits until it is on the stage, for instance to open a dialog over it. */
export function opened(panel: Panel, open = () => panel.open()): Promise<void> {
  return new Promise(done => {
    const there = new Handler(null, () => {
      panel.popShowedCallback(there);
      done();
    });
    if (panel.inStage()) return done();
    panel.pushShowedCallback(there);
    open();
  });
}
