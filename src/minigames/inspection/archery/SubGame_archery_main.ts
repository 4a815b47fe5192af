import { Utils } from '../../../core';
import { type Box, type Button, Component, Event, type Label, registerComponent, sound } from '../../../engine';
import { features } from '../../../game/features';
import { played } from '../../played';
import { SubGame_SoundManager } from '../SubGame_SoundManager';
import type { SubGame_archery_ArrowManager } from './SubGame_archery_ArrowManager';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import type { SubGame_archery_gameOver } from './SubGame_archery_gameOver';
import type { SubGame_archery_input_controller } from './SubGame_archery_input_controller';
import { SubGame_archery_KillReward } from './SubGame_archery_KillReward';
import type { SubGame_archery_MonsterManager } from './SubGame_archery_MonsterManager';
import type { SubGame_archery_score } from './SubGame_archery_score';
import type { SubGame_archery_startUI } from './SubGame_archery_startUI';
import { GAME_TIME } from './values';

const PAUSE = 'res/image/com/subGame/subGame_common/pause.png';
const PLAY = 'res/image/com/subGame/subGame_common/play.png';

/** From the start to the end of the time: monsters come, and the archers keep them off. */
export class SubGame_archery_main extends Component {
  btn_close: Button | null = null;
  btn_pause: Button | null = null;
  /** Time and score. */
  boxPlay: Box | null = null;
  countdownText: Label | null = null;
  scoreScript: SubGame_archery_score | null = null;
  startUIScript: SubGame_archery_startUI | null = null;
  gameOverUIScript: SubGame_archery_gameOver | null = null;
  monsterManager: SubGame_archery_MonsterManager | null = null;
  arrowManager: SubGame_archery_ArrowManager | null = null;
  controller: SubGame_archery_input_controller | null = null;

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

  private startGame(): void {
    sys.isGamePlaying = true;
    sys.currentGameTime = 0;
    SubGame_archery_KillReward.clearAllRewards();
    sys.playerCount = 1;
    this.startUIScript!.hideStartUI();
    this.scoreScript!.resetScore();
    this.boxPlay!.visible = true;
    this.btn_pause!.visible = true;
    this.monsterManager!.reset();
    this.controller!.showPlayers();
    this.updateCountdown();
    SubGame_SoundManager.playGameBgm();
  }

  override onUpdate(): void {
    if (!sys.isRunning) return;
    sys.currentGameTime += played();
    this.updateCountdown();
    if (sys.currentGameTime >= GAME_TIME) this.gameOver();
    else this.monsterManager!.update();
  }

  private updateCountdown(): void {
    this.countdownText!.text = Utils.toClockMS(Math.ceil((GAME_TIME - sys.currentGameTime) / 1000));
  }

  private togglePauseResume(): void {
    if (!sys.isGamePlaying) return;
    sys.isPaused = !sys.isPaused;
    this.btn_pause!.skin = sys.isPaused ? PLAY : PAUSE;
    if (sys.isPaused) sound.stopMusic();
    else SubGame_SoundManager.playGameBgm();
  }

  /** If the player leaves before the start, he may play again later. After it his score counts. */
  private closeGame(): void {
    if (sys.isGamePlaying) this.gameOver();
    else features.SubGame_archery_manager?.closeGame(0);
  }

  private gameOver(): void {
    sys.isGamePlaying = false;
    this.controller!.stopAiming();
    this.btn_pause!.visible = false;
    this.btn_close!.visible = false;
    this.gameOverUIScript!.show();
    this.controller!.playAll('victory', true);
  }
}

registerComponent('SubGame_archery_main', SubGame_archery_main);

declare global {
  interface SceneComponents {
    SubGame_archery_main: SubGame_archery_main;
  }
}
