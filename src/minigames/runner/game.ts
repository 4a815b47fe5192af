/*
 * Tells the hub which panel to show: begin picks the second look for its id and the first for any
 * other.
 */
import type { Game } from '../hub/games';
import { RodaRozeVovuvir } from '../hub/RodaRozeVovuvir';
import { ParkourMainPanel, ParkourMainPanel2 } from './ParkourMainPanel';

const first = ParkourMainPanel.instance;
const second = ParkourMainPanel2.instance;

const game: Game = {
  screens: [first],
  begin(id) {
    game.screens = id === RodaRozeVovuvir.PARKOUR_GAME2 ? [second] : [first];
  },
};

export default game;
