/*
 * Runs a match from the start event to its result: the hands come in, a choice is offered, the
 * countdown runs, both hands are shown and judged, and then comes another round or the end. Each
 * stage is begun by a timer or by a callback of the animation, so clearing both halts the match at
 * any point. The start screen, the result dialog and the statistics are reached only through
 * events on the shared `sys`.
 */
import { LangManager } from '../../../core';
import {
  type Box,
  type Button,
  Component,
  Event,
  type Label,
  type Picture,
  registerComponent,
  sound,
  timer,
} from '../../../engine';
import { SubGame_rps_manager } from '../managers';
import { SubGame_SoundManager } from '../SubGame_SoundManager';
import { SubGame_rps_animation } from './SubGame_rps_animation';
import { Events, type Match, type Result, type Round, SubGame_rps_sys } from './SubGame_rps_sys';
import { DURATIONS, HAND_IMAGES, HAND_TYPES, LOSE_SCORE, MAX_SCORE, WIN_SCORE } from './values';

const sys = SubGame_rps_sys.getInstance();

/** In ms from the start until the hands have come in. */
const ENTRANCE = 1000;

/** A match against the computer: who first wins two hands has won. */
export class SubGame_rps_main extends Component {
  playerHand: Box | null = null;
  playerHandImage: Picture | null = null;
  enemyHand: Box | null = null;
  enemyHandImage: Picture | null = null;
  /** Rock, scissors, paper. */
  buttons: Button[] = [];
  uiView: Box | null = null;
  exitButton: Button | null = null;
  countdownImage: Picture | null = null;
  winIcon: Box | null = null;
  loseIcon: Box | null = null;
  drawIcon: Box | null = null;
  scoreText: Label | null = null;

  private animation!: SubGame_rps_animation;
  playerScore = 0;
  enemyScore = 0;
  private hasGameStarted = false;
  /** From a choice until the next one can be made. */
  isGamePlaying = false;
  /** The hand that is being played, or -1. */
  currentPlayerChoice = -1;

  override onAwake(): void {
    // The animation records where the nodes stand, so it is made here, before events can start to
    // move them.
    this.animation = new SubGame_rps_animation({
      playerHand: this.playerHand!,
      enemyHand: this.enemyHand!,
      countdownImage: this.countdownImage!,
      buttons: this.buttons,
      winIcon: this.winIcon!,
      loseIcon: this.loseIcon!,
      drawIcon: this.drawIcon!,
    });
    // The index of a button is the hand it stands for, so the order of `buttons` must be that of
    // `HAND_IMAGES`.
    this.buttons.forEach((button, choice) => button.on(Event.CLICK, this, this.choose, [choice]));
    this.exitButton!.on(Event.CLICK, this, this.exit);
    this.updateScoreText();
    SubGame_SoundManager.playGameBgm();
  }

  override onEnable(): void {
    sys.on(Events.GAME_START, this, this.startGame);
    sys.on(Events.GAME_RESTART, this, this.restart);
    sys.on(Events.GAME_QUIT, this, this.quit);
  }

  override onDisable(): void {
    // `sys` is shared and outlives this component, which would otherwise still be called after it
    // is disabled.
    sys.offOwner(this);
    this.stop();
    sound.stopAll();
  }

  private startGame(): void {
    // A second start event would otherwise leave the timer of the first one running, and the
    // choice would be offered twice.
    this.stop();
    this.hasGameStarted = true;
    sys.emit(Events.HIDE_START_UI);
    // Only the hands show during the entrance. The rest of the view follows with `offerChoice`.
    this.showHands(true);
    this.animation.startEntranceAnimation();
    timer.once(ENTRANCE, this, this.offerChoice);
  }

  private restart(): void {
    this.stop();
    this.hideMainGameUI();
    this.playerScore = this.enemyScore = 0;
    this.updateScoreText();
    // `end` hides this button, so it has to be brought back for a new match.
    this.exitButton!.visible = true;
    sys.emit(Events.SHOW_START_UI);
  }

  private quit(): void {
    SubGame_rps_manager.getInstance().closeGame(0);
  }

  /** Both hands are fists until they show what was chosen. */
  private offerChoice(): void {
    // Opens the lock that `choose` closes, so exactly one choice counts in each round.
    this.isGamePlaying = false;
    this.currentPlayerChoice = -1;
    this.playerHandImage!.skin = HAND_IMAGES[HAND_TYPES.ROCK];
    this.enemyHandImage!.skin = HAND_IMAGES[HAND_TYPES.ROCK];
    this.showMainGameUI();
    this.animation.hideAllResultIcons();
    this.animation.startHandFloatAnimation();
    this.animation.showButtonsWithAnimation();
  }

  private choose(playerChoice: number): void {
    // The buttons fade out but stay visible as nodes, so a second click can still arrive while
    // they go.
    if (this.isGamePlaying) return;
    this.isGamePlaying = true;
    this.currentPlayerChoice = playerChoice;
    SubGame_SoundManager.playSound('button_click');
    SubGame_SoundManager.playSound('hand_swing');
    this.animation.hideButtonsWithAnimation();
    this.animation.startCountdownShakeAnimation();
    this.animation.playCountdownAnimation(() => this.reveal(playerChoice));
  }

  private reveal(playerChoice: number): void {
    // `Math.random` stays below 1, so the index never reaches the length. With three hands, 0.7
    // gives 2.1 and so 2.
    const enemyChoice = Math.floor(Math.random() * HAND_IMAGES.length);
    // The shaking must end before the hands approach, as both would tween the same nodes.
    this.animation.stopCountdownShakeAnimation();
    this.showPlayerChoice(playerChoice);
    this.enemyHandImage!.skin = HAND_IMAGES[enemyChoice];
    // The round is scored only once the hands have parted again. A match stopped before that
    // leaves the score as it was.
    const judge = () => this.judge({ result: resultOf(playerChoice, enemyChoice), playerChoice, enemyChoice });
    this.animation.showEnemyChoiceAnimation(() => this.animation.startHandsApproachAnimation(judge));
  }

  /** Nothing changes for what is no hand. */
  showPlayerChoice(choice: number): void {
    if (!HAND_IMAGES[choice]) return;
    this.playerHand!.visible = true;
    this.playerHandImage!.skin = HAND_IMAGES[choice];
  }

  private judge(round: Round): void {
    const { result } = round;
    SubGame_SoundManager.playSound(result);
    if (result === 'draw') this.animation.showDrawIconAnimation();
    else this.animation.showWinLoseIconsAnimation(result === 'win');
    if (result === 'win') this.playerScore++;
    if (result === 'lose') this.enemyScore++;
    this.updateScoreText();
    const { playerScore, enemyScore } = this;
    // The round goes out before the score, so the statistics have already counted it when they
    // announce the new score.
    sys.emit(Events.ROUND_RESULT, round);
    sys.emit(Events.SCORE_UPDATE, { playerScore, enemyScore });
    // A draw raises neither score, so the number of rounds has no limit. With a `MAX_SCORE` of 2,
    // 1:1 goes on and 2:1 ends the match.
    if (Math.max(playerScore, enemyScore) < MAX_SCORE) {
      timer.once(DURATIONS.RESET_DELAY, this, this.offerChoice);
      return;
    }
    // At most one side gains a point in a round, so the scores cannot be equal here.
    const isWin = playerScore > enemyScore;
    timer.once(DURATIONS.RESULT_DELAY, this, this.end, [{ score: isWin ? WIN_SCORE : LOSE_SCORE, isWin }]);
  }

  private end(match: Match): void {
    this.stop();
    this.hideMainGameUI();
    this.exitButton!.visible = false;
    // The statistics listen to the first event and the result dialog to the second, so a match
    // that the player leaves is counted too.
    sys.emit(Events.GAME_OVER, match);
    sys.emit(Events.SHOW_GAME_OVER_UI, match);
  }

  /** If the player leaves before the start, he may play again later. After it the match is over. */
  private exit(): void {
    if (this.hasGameStarted) this.end({ score: LOSE_SCORE, isWin: false });
    else this.quit();
  }

  /** Whatever was under way is never judged. */
  private stop(): void {
    timer.clearAll(this);
    this.animation.clearAllAnimations();
  }

  hideMainGameUI(): void {
    this.showHands(false);
    this.uiView!.visible = false;
  }

  showMainGameUI(): void {
    this.showHands(true);
    this.uiView!.visible = true;
  }

  private showHands(isShown: boolean): void {
    this.playerHand!.visible = isShown;
    this.enemyHand!.visible = isShown;
  }

  updateScoreText(): void {
    this.scoreText!.text = LangManager.getLangArg('己方 {1}:{2} 对方', [this.playerScore, this.enemyScore]);
  }
}

/** Each kind of hand beats the next one: rock, scissors, paper, rock. */
function resultOf(player: number, enemy: number): Result {
  if (player === enemy) return 'draw';
  // With rock 0, scissors 1 and paper 2, paper against rock gives (2 + 1) % 3 = 0, which is the
  // enemy's hand: a win. Rock against paper gives 1, not 2: a loss.
  return (player + 1) % HAND_IMAGES.length === enemy ? 'win' : 'lose';
}

registerComponent('SubGame_rps_main', SubGame_rps_main);

declare global {
  interface SceneComponents {
    SubGame_rps_main: SubGame_rps_main;
  }
}
