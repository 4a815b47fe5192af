// Each script enters itself under the name that the scenes call it by.
import '../SubGame_btn';
import './SubGame_jump_main';
import './SubGame_jump_GatherPower';
import './SubGame_jump_gameOver';
import './JumpBlock';
import './JumpHero';
