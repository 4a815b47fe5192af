import type { Game } from '../hub/games';
import { PlaneWarMapPanel } from './PlaneWarMapPanel';
import { PlaneWarPanel } from './PlaneWarPanel';
import { PlaneWarResultPanel } from './PlaneWarResultPanel';

export default { screens: [PlaneWarMapPanel.instance, PlaneWarPanel.instance, PlaneWarResultPanel.instance] } satisfies Game;
