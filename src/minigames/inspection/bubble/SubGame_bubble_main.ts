import { LangManager, Utils } from '../../../core';
import { type Button, Component, Event, type Label, type Prefab, registerComponent, sound } from '../../../engine';
import { played } from '../../played';
import { SubGame_bubble_manager } from '../managers';
import { SubGame_SoundManager } from '../SubGame_SoundManager';
import { SubGame_bubble_Bubble, takeBubble } from './SubGame_bubble_Bubble';
import { SubGame_bubble_game_sys as sys } from './SubGame_bubble_game_sys';
import type { SubGame_bubble_gameOver } from './SubGame_bubble_gameOver';
import type { SubGame_bubble_player } from './SubGame_bubble_player';
import type { SubGame_bubble_score } from './SubGame_bubble_score';
import type { SubGame_bubble_startUI } from './SubGame_bubble_startUI';

/** Whoever has played gets at least this. */
const LEAST = 60;
/** In ms: the last bubble is held back until so much is left. */
const LAST_BUBBLE = 15_000;
/** In ms: then it must hurry. */
const LAST_CALL = 5000;

/** Lets bubbles rise, faster and faster, until the time is up. */
export class SubGame_bubble_main extends Component {
  btn_close: Button | null = null;
  countdownText: Label | null = null;
  bubblePrefab: Prefab | null = null;
  startUIScript: SubGame_bubble_startUI | null = null;
  gameOverUIScript: SubGame_bubble_gameOver | null = null;
  scoreScript: SubGame_bubble_score | null = null;
  playerScript: SubGame_bubble_player | null = null;

  private bubbles: SubGame_bubble_Bubble[] = [];
  private generated = 0;
  private remaining = sys.totalGameTime;
  private isGameStarted = false;
  /** In ms, towards the next bubble, and how many it takes. */
  private waited = 0;
  private interval = 600;

  override onEnable(): void {
    sys.isGamePlaying = false;
    sys.EventNode.on(sys.Evt_BubblePopped, this, this.onBubblePopped);
    this.btn_close!.on(Event.CLICK, this, this.quitGame);
    this.startUIScript!.setCallbacks(() => this.startGame());
    this.updateCountdownDisplay();
    SubGame_SoundManager.playGameBgm();
  }

  override onDisable(): void {
    sys.isGamePlaying = false;
    sys.EventNode.offOwner(this);
    this.cleanupResources();
    sound.stopAll();
  }

  startGame(): void {
    this.isGameStarted = true;
    this.btn_close!.visible = true;
    sys.EventNode.emit(sys.Evt_HideStartUI);
    this.gameOverUIScript!.hide();
    this.cleanupResources();
    this.scoreScript!.resetScoreDisplay();
    this.playerScript!.returnToIdle();
    this.generated = sys.poppedBubbles = 0;
    this.initCountdown();
  }

  /** All the time there is, and it runs. */
  initCountdown(): void {
    this.remaining = sys.totalGameTime;
    sys.isGamePlaying = true;
    this.updateCountdownDisplay();
  }

  override onUpdate(): void {
    if (!sys.isGamePlaying) return;
    this.remaining = Math.max(this.remaining - played(), 0);
    this.updateCountdownDisplay();
    if (this.remaining === 0) {
      this.gameOver();
      return;
    }
    this.letRise();
    this.bubbles = this.bubbles.filter(({ owner }) => owner.parent !== null);
    for (const bubble of this.bubbles) bubble.update(this.past);
  }

  /** The share of the time that is over. */
  private get past(): number {
    return 1 - this.remaining / sys.totalGameTime;
  }

  /** Keeps pace with a plan that has 40 % of the bubbles come in the first 60 % of the time. */
  private letRise(): void {
    const { totalBubbles } = sys;
    const { past } = this;
    const least = 500 - 400 * past ** 2;
    const most = 700 - 500 * past ** 2;
    const planned = Math.floor(totalBubbles * (past < 0.6 ? (0.4 * past) / 0.6 : 0.4 + (0.6 * (past - 0.6)) / 0.4));
    const isLate = past > 0.5;
    if (this.generated >= totalBubbles) return;
    if (this.generated === totalBubbles - 1) {
      if (this.remaining <= LAST_CALL) this.wait(3.5, 500);
      else if (this.remaining <= LAST_BUBBLE) this.wait(1.5, 1000);
    } else if (this.generated < planned) {
      if (this.wait(isLate ? 1.5 : 1.2, this.interval)) this.interval = Math.max(least, this.interval * (isLate ? 0.8 : 0.9));
    } else if (this.wait(0.8, this.interval)) this.interval = Math.min(most, this.interval * 1.1);
  }

  /** Whether a bubble came. */
  private wait(pace: number, until: number): boolean {
    this.waited += played() * pace;
    if (this.waited < until) return false;
    this.waited = 0;
    this.createBubble();
    return true;
  }

  /** Out of the pot, and mostly up. */
  createBubble(): void {
    const node = takeBubble(() => this.bubblePrefab!.create());
    const side = (Math.random() - 0.5) * Math.PI;
    const away = 10 + Math.random() * 15;
    node.x = -100 + Math.cos(side) * away;
    node.y = -170 + Math.sin(side) * away;
    const bubble = node.getComponent(SubGame_bubble_Bubble)!;
    const way = Math.random() < 0.7 ? Math.PI * (1 + Math.random()) : 2 * Math.PI * Math.random();
    bubble.setOff(way);
    this.playerScript!.getLayerBubble().addChild(node);
    this.bubbles.push(bubble);
    this.generated++;
  }

  private onBubblePopped(): void {
    SubGame_SoundManager.playSound('bubble_pop');
    this.scoreScript!.onBubblePopped();
    this.playerScript!.onBubblePopped();
    sys.poppedBubbles++;
  }

  gameOver(): void {
    if (!sys.isGamePlaying) return;
    SubGame_SoundManager.playSound('game_over');
    const share = Math.round((sys.poppedBubbles / this.generated) * 100);
    this.end(this.generated > 0 ? Math.max(share, LEAST) : 0);
    this.playerScript!.onGameVictory();
  }

  /** If the player leaves before the start, he may play again later. After it his score counts. */
  quitGame(): void {
    if (!this.isGameStarted) {
      SubGame_bubble_manager.getInstance().closeGame(0);
      return;
    }
    this.end(Math.max(sys.score, LEAST));
    this.scoreScript!.hideScoreUI();
    this.playerScript!.returnToIdle();
  }

  private end(score: number): void {
    sys.isGamePlaying = false;
    this.btn_close!.visible = false;
    this.cleanupResources();
    sys.score = score;
    sys.EventNode.emit(sys.Evt_GameOver);
  }

  /** For another game in the same scene. */
  showStartUI(): void {
    sys.EventNode.emit(sys.Evt_ShowStartUI);
  }

  cleanupResources(): void {
    for (const bubble of this.bubbles) if (bubble.owner.parent) bubble.recover();
    this.bubbles = [];
  }

  updateCountdownDisplay(): void {
    const seconds = Math.ceil(this.remaining / 1000);
    const text = this.countdownText!;
    const isShort = seconds <= 10;
    text.text = seconds > 0 ? Utils.toClockMS(seconds) : LangManager.getLang('时间到！');
    text.color = isShort ? '#AE3232' : '#94b5c5';
    // The red alone would be lost on the dark plate.
    text.strokeColor = isShort ? '#fff4d8' : '#24150e';
  }
}

registerComponent('SubGame_bubble_main', SubGame_bubble_main);

declare global {
  interface SceneComponents {
    SubGame_bubble_main: SubGame_bubble_main;
  }
}
