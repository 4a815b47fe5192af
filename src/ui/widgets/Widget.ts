import { View } from '../../engine';
import { Panel } from '../Panel';

/**
 * A piece of many screens, with a scene of its own: `class Head extends view('grid/Head', Widget)`. It stands complete as
 * soon as it is made, so its scene must be loaded by then; a scene in which it lies sees to that.
 */
export class Widget extends View {
  constructor() {
    super();
    Panel.createView(this);
  }
}
