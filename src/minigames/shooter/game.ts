import { Global } from '../../core';
import type { Game } from '../hub/games';
import { PlaneWarMapPanel } from './PlaneWarMapPanel';
import { PlaneWarPanel } from './PlaneWarPanel';
import { PlaneWarResultPanel } from './PlaneWarResultPanel';

/** In seconds: enough for all levels. Who wants to leave sooner finds the way out on the map. */
const STAY = 1200;

export default {
  screens: [PlaneWarMapPanel.instance, PlaneWarPanel.instance, PlaneWarResultPanel.instance],
  begin() {
    Global.XYX_DELAYTIME = STAY;
  },
} satisfies Game;
