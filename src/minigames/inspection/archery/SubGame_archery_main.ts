/*
 * Runs a game from the start screen to the result. startGame puts the shared state, the field and
 * the clock back to their beginning; from then on onUpdate takes the time played off what remains,
 * hands it to the monster manager as game time and lets the monsters come until nothing is left.
 * Other scripts read the flags in sys, so a pause or an end takes hold by changing those. After a
 * played game it is the result screen that closes the game, with the score.
 */
import { type Button, Component, Event, registerComponent, sound } from '../../../engine';
import { played } from '../../played';
import { SubGame_archery_manager } from '../managers';
import { SubGame_SoundManager } from '../SubGame_SoundManager';
import type { SubGame_archery_ArrowManager } from './SubGame_archery_ArrowManager';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import type { SubGame_archery_gameOver } from './SubGame_archery_gameOver';
import type { SubGame_archery_input_controller } from './SubGame_archery_input_controller';
import { SubGame_archery_KillReward } from './SubGame_archery_KillReward';
import type { SubGame_archery_MonsterManager } from './SubGame_archery_MonsterManager';
import type { SubGame_archery_score } from './SubGame_archery_score';
import type { SubGame_archery_startUI } from './SubGame_archery_startUI';
import type { SubGame_archery_UIManager } from './SubGame_archery_UIManager';
import { GAME_TIME } from './values';

const PAUSE = 'res/image/com/subGame/subGame_common/pause.png';
const PLAY = 'res/image/com/subGame/subGame_common/play.png';

/** From the start to the end of the time: monsters come, and the archers keep them off. */
export class SubGame_archery_main extends Component {
  btn_close: Button | null = null;
  btn_pause: Button | null = null;
  uiManager: SubGame_archery_UIManager | null = null;
  scoreScript: SubGame_archery_score | null = null;
  startUIScript: SubGame_archery_startUI | null = null;
  gameOverUIScript: SubGame_archery_gameOver | null = null;
  monsterManager: SubGame_archery_MonsterManager | null = null;
  arrowManager: SubGame_archery_ArrowManager | null = null;
  controller: SubGame_archery_input_controller | null = null;

  /** In ms. */
  private remainingTime = GAME_TIME;

  /**
   * sys outlives the scene, so flags left by an earlier visit are put back here.
   */
  override onEnable(): void {
    sys.isGamePlaying = false;
    sys.isPaused = false;
    this.btn_close!.on(Event.CLICK, this, this.closeGame);
    this.btn_pause!.on(Event.CLICK, this, this.togglePauseResume);
    this.startUIScript!.setStartGameCallback(() => this.startGame());
  }

  override onDisable(): void {
    sys.isGamePlaying = false;
    sound.stopMusic();
  }

  /** Also anew, after another one. */
  startGame(): void {
    sys.isGamePlaying = true;
    sys.isPaused = false;
    SubGame_archery_KillReward.clearAllRewards();
    // Has to come before showPlayers, which makes as many archers as this says.
    sys.playerCount = 1;
    this.startUIScript!.hideStartUI();
    this.uiManager!.resetUI();
    this.scoreScript!.resetScore();
    this.showGameUI();
    this.clearGameObjects();
    this.initCountdown();
    // The field is already empty by now; reset also forgets the phase and its waves, whose repeat
    // counts could otherwise carry over from the last game.
    this.monsterManager!.reset();
    this.controller!.showPlayers();
    SubGame_SoundManager.playGameBgm();
  }

  private showGameUI(): void {
    this.uiManager!.showGameUI();
    this.btn_close!.visible = true;
    this.btn_pause!.visible = true;
    this.btn_pause!.skin = PAUSE;
  }

  /** The field is empty then. */
  clearGameObjects(): void {
    this.monsterManager!.clearAll();
    this.arrowManager!.recoverAllArrows();
    this.controller!.clearPlayers();
  }

  /** All the time there is. */
  initCountdown(): void {
    this.remainingTime = GAME_TIME;
    this.monsterManager!.setRemainingTime(GAME_TIME);
    this.uiManager!.updateCountdown(this.remainingTime);
  }

  override onUpdate(): void {
    if (!sys.isRunning) return;
    // Kept from going below 0, so that the test for exactly 0 holds: with 10 ms left and 16
    // played, 0 remains and the game ends in this same update.
    this.remainingTime = Math.max(this.remainingTime - played(), 0);
    // Comes before the monsters' update, which picks the phase and the due waves by this time.
    this.monsterManager!.setRemainingTime(this.remainingTime);
    this.uiManager!.updateCountdown(this.remainingTime);
    if (this.remainingTime === 0) this.gameOver();
    else this.monsterManager!.update();
  }

  togglePauseResume(): void {
    if (sys.isPaused) this.resumeGame();
    else this.pauseGame();
  }

  pauseGame(): void {
    if (!sys.isRunning) return;
    sys.isPaused = true;
    this.btn_pause!.skin = PLAY;
    sound.stopMusic();
    sys.EventNode.emit(sys.Evt_GamePause);
  }

  resumeGame(): void {
    if (!sys.isGamePlaying || !sys.isPaused) return;
    sys.isPaused = false;
    this.btn_pause!.skin = PAUSE;
    SubGame_SoundManager.playGameBgm();
    sys.EventNode.emit(sys.Evt_GameResume);
  }

  /** If the player leaves before the start, he may play again later. After it his score counts. */
  closeGame(): void {
    // A paused game still counts as being played, so leaving it shows the result as well.
    if (sys.isGamePlaying) this.gameOver();
    else this.quitGame();
  }

  quitGame(): void {
    // A played game cannot give 0, since calculateFinalScore returns at least 60.
    SubGame_archery_manager.getInstance().closeGame(0);
  }

  gameOver(): void {
    // The end of the time and the close button both lead here; a second call must not show the
    // result again.
    if (!sys.isGamePlaying) return;
    sys.isGamePlaying = false;
    // Comes before the victory animation: once aiming is called off, a finger lifted later does
    // nothing and cannot put 'move' in its place.
    this.controller!.stopAiming();
    this.btn_pause!.visible = false;
    this.btn_close!.visible = false;
    this.gameOverUIScript!.show();
    this.controller!.playAll('victory', true);
    sys.EventNode.emit(sys.Evt_GameOver);
  }
}

registerComponent('SubGame_archery_main', SubGame_archery_main);

declare global {
  interface SceneComponents {
    SubGame_archery_main: SubGame_archery_main;
  }
}
