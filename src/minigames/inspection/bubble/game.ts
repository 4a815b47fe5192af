/*
 * Loads the game's components, so that they register by name, and exports its one statistics
 * object.
 */
import '../SubGame_btn';
import './SubGame_bubble_main';
import './SubGame_bubble_player';
import './SubGame_bubble_score';
import './SubGame_bubble_startUI';
import './SubGame_bubble_gameOver';
import { SubGame_bubble_statistics } from './SubGame_bubble_statistics';

export default new SubGame_bubble_statistics();
