/*
 * Offers the bear panel as the game's only screen.
 */
import type { Game } from '../hub/games';
import { BearMainPanel } from './BearMainPanel';

export default { screens: [BearMainPanel.instance] } satisfies Game;
