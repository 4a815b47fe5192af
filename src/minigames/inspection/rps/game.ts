/*
 * Loads the scripts of the match by importing them, and exports one shared statistics object.
 */
import '../SubGame_btn';
import './SubGame_rps_main';
import './SubGame_rps_startUI';
import './SubGame_rps_gameOver';
import { SubGame_rps_statistics } from './SubGame_rps_statistics';

export default new SubGame_rps_statistics();
