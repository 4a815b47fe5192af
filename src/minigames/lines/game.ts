/*
 * Enters the one panel of the line puzzle as a screen of a hub game.
 */
import type { Game } from '../hub/games';
import { ConnectGamePanel } from './ConnectGamePanel';

export default { screens: [ConnectGamePanel.instance] } satisfies Game;
