/*
 * Runs one climb from the start panel to the final score. A touch on bg opens a charge, onUpdate
 * lets it grow and the release turns it into a leap; the hero's callback then brings checkLanding,
 * which either adds a block, moves the view and scores, or lets him fall and ends the game.
 * gameType gates all of this: it goes from ready to playing to over, and resetGameState takes it
 * back to ready. Scores and the end go out as events on SubGame_jump_sys, so the statistics need
 * no link to this class.
 */
import { Hero, Utils } from '../../../core';
import {
  type Button,
  Component,
  Ease,
  Event,
  type Label,
  type NumberClip,
  type Prefab,
  type Press,
  pointer,
  registerComponent,
  type Sprite,
  sound,
  stage,
  Tween,
  timer,
} from '../../../engine';
import type { Figure } from '../../../ui';
import { played } from '../../played';
import { SubGame_jump_manager } from '../managers';
import { SubGame_SoundManager } from '../SubGame_SoundManager';
import { JumpBlock, takeBlock } from './JumpBlock';
import type { JumpHero } from './JumpHero';
import { SubGame_jump_ChargeAudioManager } from './SubGame_jump_ChargeAudioManager';
import type { SubGame_jump_GatherPower } from './SubGame_jump_GatherPower';
import type { SubGame_jump_gameOver } from './SubGame_jump_gameOver';
import { SubGame_jump_sys as sys } from './SubGame_jump_sys';
import { COUNTDOWN_TIME, FARTHEST, KINDS, MAX_JUMP_POWER, MOST_BLOCKS, NEAREST } from './values';

/** The hero climbs from block to block until he misses one or the time is up. */
export class SubGame_jump_main extends Component {
  /** Takes the touches. */
  bg: Sprite | null = null;
  nodeReady: Sprite | null = null;
  /** Time and score. */
  nodeScore: Sprite | null = null;
  /** Moves so that the hero stays in the middle. */
  nodePlay: Sprite | null = null;
  pre_block: Prefab | null = null;
  hero: JumpHero | null = null;
  /** The player's own lord. */
  figure: Figure | null = null;
  gather: SubGame_jump_GatherPower | null = null;
  /** Lies where the hero would come down. */
  mark: Sprite | null = null;
  lab_score: NumberClip | null = null;
  lab_countdown: Label | null = null;
  btnStart: Button | null = null;
  btnExit: Button | null = null;
  gameOverUI: SubGame_jump_gameOver | null = null;

  gameType: 'ready' | 'playing' | 'over' = 'ready';
  currScore = 0;
  /** In steps of the game; null while nobody holds a finger down. */
  private jumpPower: number | null = null;
  /** In ms. */
  private remaining = COUNTDOWN_TIME * 1000;
  /** Oldest first; the last one is the next to leap on. */
  blockArray: JumpBlock[] = [];
  private readonly chargeAudio = new SubGame_jump_ChargeAudioManager();

  override onEnable(): void {
    sys.mainIns = this;
    sys.getInstance().on(sys.EVENT_GAME_RESTART, this, this.resetGameState);
    this.figure!.body = Hero.roleBase.body;
    this.bg!.on(Event.MOUSE_DOWN, this, this.onTouchStart);
    // A finger that slides off bg ends the hold just as a release does. If both events come, the
    // second finds jumpPower null and does nothing.
    this.bg!.on(Event.MOUSE_OUT, this, this.onTouchEnd);
    this.btnStart!.on(Event.CLICK, this, this.gameStart);
    this.btnExit!.on(Event.CLICK, this, this.onExitClick);
    stage.on(Event.KEY_DOWN, this, this.onKeyDown);
    stage.on(Event.MOUSE_UP, this, this.onTouchEnd);
  }

  override onDisable(): void {
    sys.mainIns = null;
    sys.getInstance().offOwner(this);
    stage.offOwner(this);
    this.stopCharge();
    this.cleanAllBlocks();
    sound.stopMusic();
  }

  /** Back to the start, whatever is under way. */
  resetGameState(): void {
    // Must come before the blocks go: a leap waiting in its 50 ms timer, or one in the air, would
    // otherwise call back for a block that has been recovered.
    this.stopAllTimersAndAnimations();
    this.cleanAllBlocks();
    this.gameType = 'ready';
    this.currScore = 0;
    this.lab_score!.value = 0;
    this.remaining = COUNTDOWN_TIME * 1000;
    this.nodePlay!.x = this.nodePlay!.y = 0;
    this.hero!.owner.visible = this.nodeScore!.visible = false;
    this.nodeReady!.visible = this.btnExit!.visible = true;
    this.gameOverUI!.hide();
  }

  stopAllTimersAndAnimations(): void {
    timer.clearAll(this);
    Tween.clearAll(this.nodePlay);
    this.stopCharge();
    this.hero!.stop();
  }

  cleanAllBlocks(): void {
    for (const block of this.blockArray) block.recover();
    this.blockArray = [];
  }

  /** In s. */
  get countdownTime(): number {
    return Math.ceil(this.remaining / 1000);
  }

  gameStart(): void {
    // The start button and the space key both lead here, so a second call in a running game must
    // not lay out the blocks again.
    if (this.gameType !== 'ready') return;
    this.gameType = 'playing';
    // The second half of a double tap would be a leap into the depth.
    pointer.spendDoubleTap();
    SubGame_SoundManager.playGameBgm();
    this.nodeReady!.visible = false;
    this.nodeScore!.visible = true;
    this.updateCountdownUI();
    this.initialBlocksAndHero();
  }

  /**
   * The hero stands on the first block and the second, up and to the left, is his target. Both
   * have to exist before he is placed, and calculateNextBlockPosition needs two blocks to find a
   * direction.
   */
  private initialBlocksAndHero(): void {
    const x = this.bg!.width / 2;
    const y = this.bg!.height / 2;
    this.createBlock(x, y, 0, false);
    this.createBlock(x - NEAREST, y - NEAREST, 0, false);
    this.hero!.init(this.blockArray[0]);
  }

  /**
   * Valid only while blocks are laid out, thus from gameStart until they are cleaned away.
   */
  private get target(): JumpBlock {
    return this.blockArray.at(-1)!;
  }

  /** Never in the air: a leap begun there would forget how the last one ends. */
  private get canTouch(): boolean {
    return this.gameType === 'playing' && !this.hero!.isJumping && this.jumpPower === null;
  }

  private onTouchStart(): void {
    if (!this.canTouch) return;
    this.jumpPower = 0;
    this.hero!.turnDir(this.target);
    this.chargeAudio.startChargeAudio();
    this.gather!.startGatherEffect();
    this.mark!.visible = true;
    this.updateJumpPower();
  }

  /**
   * Hero, sound and mark all follow the same share from 0 to 1, so the mark shows where a release
   * at this moment would lead. 36 of 72 steps give 0.5.
   */
  private updateJumpPower(): void {
    const share = this.jumpPower! / MAX_JUMP_POWER;
    this.hero!.chargeJump(share);
    this.chargeAudio.follow(share);
    const { x, y } = this.hero!.getLanding(this.target, share);
    this.mark!.x = x;
    this.mark!.y = y;
  }

  private onTouchEnd(press?: Press): void {
    if (this.jumpPower === null) return;
    // Has to be read before stopCharge, which sets jumpPower to null.
    const share = this.jumpPower / MAX_JUMP_POWER;
    this.stopCharge();
    // A touch that was called off is no release: the hero gets up from his crouch and the game
    // goes on.
    if (press?.calledOff) this.hero!.standUp();
    else this.heroJump(share);
  }

  private stopCharge(): void {
    this.jumpPower = null;
    this.chargeAudio.stopChargeAudio();
    this.gather!.stopGatherEffect();
    this.mark!.visible = false;
  }

  /**
   * A key has no charge. It leaps at once with half the power, which is just what reaches the next
   * block.
   */
  private onKeyDown({ code }: Press): void {
    if (code !== 'Space') return;
    if (this.gameType === 'ready') this.gameStart();
    else if (this.canTouch) this.heroJump(0.5);
  }

  /** With this share of the full power. */
  heroJump(share: number): void {
    const { target } = this;
    const hero = this.hero!;
    // Set here and not when the hero takes off, so that the 50 ms before the jump already count as
    // in the air and no second leap can begin.
    hero.isJumping = true;
    hero.turnDir(target);
    SubGame_SoundManager.playSound('jump');
    timer.once(50, this, () => hero.jump(target, share, () => this.checkLanding(target)));
  }

  private checkLanding(target: JumpBlock): void {
    const hero = this.hero!;
    // Target is the block from the take-off, handed through the callback. The getter would name
    // another one as soon as the next block is made.
    if (!target.checkHit(hero.owner.x, hero.feet)) {
      // The fall is counted as a leap with no points right away; the game ends later, when the
      // hero is down.
      sys.getInstance().emit(sys.EVENT_HERO_SCORE, 0);
      hero.fallFromBlock(() => this.gameOver(false));
      return;
    }
    this.calculateNextBlockPosition();
    hero.landOnBlock(target);
    // The player may have left during the leap. The hero still lands, but the final score is
    // already shown and must not change.
    if (this.gameType !== 'playing') return;
    this.moveBlocks(target);
    // Chance decides on the second point, about one landing in ten; how near the middle he came
    // down plays no part.
    this.addScore(Math.random() < 0.1 ? 2 : 1);
  }

  addScore(points: number): void {
    SubGame_SoundManager.playSound(points === 2 ? 'perfect' : 'score');
    this.currScore += points;
    sys.getInstance().emit(sys.EVENT_HERO_SCORE, points);
    this.lab_score!.value = this.currScore;
    this.playScoreAnimation(points);
  }

  private playScoreAnimation(points: number): void {
    const text = this.lab_score!;
    const [size, out, back] = points === 2 ? [1.5, 150, 200] : [1.2, 100, 150];
    const shrink = () => Tween.to(text, { scaleX: 1, scaleY: 1 }, back, Ease.backOut);
    Tween.to(text, { scaleX: size, scaleY: size }, out, Ease.backOut, shrink, 0, true);
  }

  /** Further up, to the left or to the right; the less time is left, the further. */
  private calculateNextBlockPosition(): void {
    // The direction comes from the last two blocks, scaled to the wanted distance. The first pair
    // lies 150 apart both ways, so away is about 212; with the full time left step is 150 / 212,
    // or 0.71, and the new block lies 106 to one side and 106 up, 150 in all. With 45 s left the
    // distance is between 150 and 225.
    const [before, last] = this.blockArray.slice(-2).map(({ owner }) => owner);
    const away = Math.hypot(last.x - before.x, last.y - before.y);
    const spread = (FARTHEST - NEAREST) * (1 - this.remaining / 1000 / COUNTDOWN_TIME);
    const step = (NEAREST + Math.random() * spread) / away;
    const side = Math.random() < 0.5 ? -1 : 1;
    const x = last.x + side * (last.x - before.x) * step;
    const y = last.y + (last.y - before.y) * step;
    this.createBlock(x, y, Math.floor(Math.random() * KINDS), true);
    // The new block is in the list by now, so an eighth one pushes out the oldest. The two newest,
    // which the hero and the next step need, are never touched.
    if (this.blockArray.length > MOST_BLOCKS) this.blockArray.shift()!.recover();
  }

  createBlock(x: number, y: number, blockType: number, pops: boolean): void {
    const node = takeBlock(() => this.pre_block!.create());
    this.nodePlay!.addChild(node);
    const block = node.getComponent(JumpBlock)!;
    block.init(x, y, blockType, pops);
    this.blockArray.push(block);
  }

  /** Once the new block has popped up. */
  moveBlocks({ owner }: JumpBlock): void {
    // Moving the whole layer brings the block to the middle of bg. On a bg 720 wide, a block at x
    // = 210 needs the layer at 360 - 210 = 150.
    const place = { x: this.bg!.width / 2 - owner.x, y: this.bg!.height / 2 - owner.y };
    Tween.to(this.nodePlay, place, 500, Ease.sineOut, null, 300, true);
  }

  override onUpdate(): void {
    if (this.gameType !== 'playing') return;
    if (this.jumpPower !== null) {
      // One step for each update, held at 72: whoever presses longer gets the full leap and no
      // more.
      this.jumpPower = Math.min(this.jumpPower + 1, MAX_JUMP_POWER);
      this.updateJumpPower();
    }
    const before = this.countdownTime;
    this.remaining = Math.max(this.remaining - played(), 0);
    // The label changes once a second, not with each update, which also keeps the warning from
    // starting over all the time.
    if (this.countdownTime !== before) this.updateCountdownUI();
    if (this.remaining > 0) return;
    // Who has begun a leap may still land.
    if (this.jumpPower !== null) this.onTouchEnd();
    else if (!this.hero!.isJumping) this.gameOver(true);
  }

  private updateCountdownUI(): void {
    const text = this.lab_countdown!;
    const seconds = this.countdownTime;
    text.text = Utils.toClockMS(seconds);
    // From ten seconds down to one the label blinks; at zero it stays still.
    if (seconds > 0 && seconds <= 10) this.addCountdownWarningEffect();
  }

  private addCountdownWarningEffect(): void {
    const text = this.lab_countdown!;
    const back = () => Tween.to(text, { alpha: 1 }, 250, Ease.linear);
    Tween.to(text, { alpha: 0.3 }, 250, Ease.linear, back, 0, true);
    const shrink = () => Tween.to(text, { scaleX: 1, scaleY: 1 }, 100, Ease.linear);
    Tween.to(text, { scaleX: 1.1, scaleY: 1.1 }, 100, Ease.linear, shrink);
  }

  gameOver(isWin: boolean): void {
    // A fall can end after the player has left by the exit button. The panel is then open already
    // and must not be shown, nor the game counted, twice.
    if (this.gameType !== 'playing') return;
    SubGame_SoundManager.playSound('game_over');
    this.showGameOverUI(isWin);
  }

  /** If the player leaves before the start, he may play again later. After it his score counts. */
  onExitClick(): void {
    if (this.gameType === 'ready') SubGame_jump_manager.getInstance().closeGame(0);
    else this.showGameOverUI(false);
  }

  private showGameOverUI(isWin: boolean): void {
    // Comes first, as checkLanding, onUpdate and canTouch look at it to see that nothing more may
    // happen.
    this.gameType = 'over';
    this.stopCharge();
    this.btnExit!.visible = false;
    this.gameOverUI!.show(this.currScore);
    sys.getInstance().emit(sys.SHOW_GAME_OVER_UI, { score: this.currScore, isWin });
  }
}

registerComponent('SubGame_jump_main', SubGame_jump_main);

declare global {
  interface SceneComponents {
    SubGame_jump_main: SubGame_jump_main;
  }
}
