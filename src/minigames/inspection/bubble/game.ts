// Each script enters itself under the name that the scene calls it by.
import './SubGame_bubble_main';
import './SubGame_bubble_player';
import './SubGame_bubble_score';
import './SubGame_bubble_startUI';
import './SubGame_bubble_gameOver';
