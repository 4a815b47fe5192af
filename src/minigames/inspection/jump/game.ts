/*
 * Loads the scripts of the game's scene and hands out its single statistics object.
 */
import '../SubGame_btn';
import './SubGame_jump_main';
import './SubGame_jump_GatherPower';
import './SubGame_jump_gameOver';
import './JumpBlock';
import './JumpHero';
import { SubGame_jump_statistics } from './SubGame_jump_statistics';

export default new SubGame_jump_statistics();
