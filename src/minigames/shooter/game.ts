import { Global } from '../../core';
import type { Game } from '../hub/games';
import { PlaneWarMapPanel } from './PlaneWarMapPanel';
import { PlaneWarPanel } from './PlaneWarPanel';
import { PlaneWarResultPanel } from './PlaneWarResultPanel';

/** In seconds: enough for all levels. Who wants to leave sooner finds the way out on the map. */
const STAY = 1200;
const { XYX_DELAYTIME } = Global;

export default {
  screens: [PlaneWarMapPanel.instance, PlaneWarPanel.instance, PlaneWarResultPanel.instance],
  begin() {
    // On a test server the map hides the way out until then.
    Global.XYX_DELAYTIME = Global.isTest === 1 ? XYX_DELAYTIME : STAY;
  },
} satisfies Game;
