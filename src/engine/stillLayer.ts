import type { Rect } from './geometry';
import { Sprite } from './sprite';

/**
 * Holds many pictures that hardly ever change, such as the ground of a map. They are drawn onto large squares once; from then on
 * only these are moved about. Worth it where much is drawn over one another, and all of it scrolls.
 */
export class StillLayer extends Sprite {
  /** Whether the pictures leave no gap in an area, in the layer's px. What lies behind is not drawn there. */
  covers: (area: Rect) => boolean = () => false;
}
