/*
 * Loads the modules of the archery game for what they do on being imported, and exports one
 * statistics object, which all importers share because a module runs once.
 */
import '../SubGame_btn';
import './SubGame_archery_main';
import './SubGame_archery_HitArea';
import './SubGame_archery_MonsterManager';
import './SubGame_archery_ArrowManager';
import './SubGame_archery_EffectManager';
import './SubGame_archery_input_controller';
import './SubGame_archery_player';
import './SubGame_archery_UIManager';
import './SubGame_archery_score';
import './SubGame_archery_startUI';
import './SubGame_archery_gameOver';
import { SubGame_archery_statistics } from './SubGame_archery_statistics';

export default new SubGame_archery_statistics();
