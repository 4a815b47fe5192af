/*
 * Moves the hands, buttons, countdown picture and result icons of a match with tweens and timers.
 * Hands, buttons and icons are kept together with the place they had at construction, and their
 * movements are mostly measured from there, so repeated rounds do not drift. Longer sequences are
 * chained: the end of one tween or timer starts the next step, and the last one calls `done`.
 * Clearing the tweens and timers breaks such a chain, and then `done` does not come.
 */
import { type Button, Ease, type EaseFn, type Picture, type Sprite, stage, Tween, timer } from '../../../engine';
import { COUNTDOWN_IMAGES, DISTANCES, DURATIONS, ROTATION_ANGLE, SCALES } from './values';

interface Nodes {
  playerHand: Sprite;
  enemyHand: Sprite;
  countdownImage: Picture;
  /** Rock, scissors, paper. */
  buttons: Button[];
  winIcon: Sprite;
  loseIcon: Sprite;
  drawIcon: Sprite;
}

interface Centring {
  scale?: number;
  /** In ms. */
  duration?: number;
  /**
   * A height in the coordinates of the icon's parent, used as it is. Without it the icon goes to
   * half the height of the stage.
   */
  y?: number;
  done?: () => void;
}

/** A node, and where it stands when nothing moves it. */
class Part {
  readonly x: number;
  readonly y: number;
  readonly rotation: number;

  /**
   * The place is read once, so the node must stand at rest when it is wrapped. Scale and alpha are
   * not recorded: `putBack` takes both to be 1.
   */
  constructor(readonly node: Sprite) {
    this.x = node.x;
    this.y = node.y;
    this.rotation = node.rotation;
  }

  /**
   * The tweens go first, as one still running would overwrite the values set below. Visibility is
   * left as it was.
   */
  putBack(): void {
    const { node } = this;
    Tween.clearAll(node);
    node.x = this.x;
    node.y = this.y;
    node.rotation = this.rotation;
    node.scaleX = 1;
    node.scaleY = 1;
    node.alpha = 1;
  }

  /** Through these heights, measured from its own, again and again until it is put back. */
  swing(ms: number, legs: readonly (readonly [by: number, ease: EaseFn])[], leg = 0): void {
    const [by, ease] = legs[leg];
    // The target is counted from the resting height and not from the present one, so rounding or
    // an early stop cannot add up. With two legs the index runs 0, 1, 0, 1, each leg starting the
    // next when it ends.
    Tween.to(this.node, { y: this.y + by }, ms, ease, () => this.swing(ms, legs, (leg + 1) % legs.length));
  }
}

const scaled = (scale: number, alpha: number) => ({ scaleX: scale, scaleY: scale, alpha });

/** All that moves in a match. Whatever was begun ends with `clearAllAnimations`, and tells nobody. */
export class SubGame_rps_animation {
  private readonly player: Part;
  private readonly enemy: Part;
  private readonly buttons: Part[];
  private readonly countdown: Picture;
  private readonly win: Part;
  private readonly lose: Part;
  private readonly draw: Part;

  constructor(nodes: Nodes) {
    this.player = new Part(nodes.playerHand);
    this.enemy = new Part(nodes.enemyHand);
    this.buttons = nodes.buttons.map(button => new Part(button));
    // The countdown picture is kept bare, because only its skin, scale, alpha and visibility
    // change and it never leaves its place.
    this.countdown = nodes.countdownImage;
    this.win = new Part(nodes.winIcon);
    this.lose = new Part(nodes.loseIcon);
    this.draw = new Part(nodes.drawIcon);
  }

  clearAllAnimations(): void {
    // The pauses in the countdown and in the approach of the hands are timers owned by this
    // object. Were they left, they would go on with the sequence after everything had been put
    // back.
    timer.clearAll(this);
    for (const part of [this.player, this.enemy, ...this.buttons]) part.putBack();
    Tween.clearAll(this.countdown);
    this.countdown.visible = false;
    this.hideAllResultIcons();
  }

  /** The hands come in from both sides. */
  startEntranceAnimation(): void {
    const { player, enemy } = this;
    // `Tween.from` ends at the values the node has now, so both hands must be standing at their
    // places when this is called.
    Tween.from(player.node, { x: player.x - DISTANCES.HAND_SLIDE, alpha: 0 }, DURATIONS.HAND_SLIDE, Ease.backOut);
    Tween.from(enemy.node, { x: enemy.x + DISTANCES.HAND_SLIDE, alpha: 0 }, DURATIONS.HAND_SLIDE, Ease.backOut);
  }

  /** While the player thinks it over. */
  startHandFloatAnimation(): void {
    // `by` is 1 for the player and -1 for the enemy: the player's hand first goes to the smaller y
    // while the enemy's goes to the larger one, and then they change over.
    this.swingHands(DURATIONS.HAND_FLOAT, by => [
      [-by * DISTANCES.HAND_FLOAT, Ease.sineInOut],
      [by * DISTANCES.HAND_FLOAT, Ease.sineInOut],
    ]);
  }

  startCountdownShakeAnimation(): void {
    this.swingHands(DURATIONS.COUNTDOWN_SHAKE, by => [
      [-by * DISTANCES.HAND_SHAKE, Ease.sineOut],
      [by * DISTANCES.HAND_SHAKE, Ease.sineInOut],
      [0, Ease.sineIn],
    ]);
  }

  /** They go up and down against one another. */
  private swingHands(ms: number, legs: (by: number) => (readonly [number, EaseFn])[]): void {
    // Floating and shaking both tween the y of the hands, so the earlier swing has to end before
    // another begins.
    this.stopHandFloatAnimation();
    this.player.swing(ms, legs(1));
    this.enemy.swing(ms, legs(-1));
  }

  stopHandFloatAnimation(): void {
    this.player.putBack();
    this.enemy.putBack();
  }

  stopCountdownShakeAnimation(): void {
    this.stopHandFloatAnimation();
  }

  /**
   * Shows one picture and calls itself for the next. With four pictures, steps 0 to 2 grow, shrink
   * and pass on, while step 3 grows, is held for `GO_DELAY`, vanishes and calls `done`.
   */
  playCountdownAnimation(done: () => void, step = 0): void {
    const { countdown } = this;
    const isLast = step === COUNTDOWN_IMAGES.length - 1;
    countdown.skin = COUNTDOWN_IMAGES[step];
    countdown.visible = true;
    // The step before ended at the middle scale and an alpha of 0.3, so each picture has to be set
    // back to small and transparent.
    countdown.scaleX = SCALES.COUNTDOWN_SMALL;
    countdown.scaleY = SCALES.COUNTDOWN_SMALL;
    countdown.alpha = 0;
    const next = () => this.playCountdownAnimation(done, step + 1);
    const shrink = () => Tween.to(countdown, scaled(SCALES.COUNTDOWN_MID, 0.3), DURATIONS.COUNTDOWN_HIDE, Ease.sineIn, next);
    const go = () => {
      countdown.visible = false;
      done();
    };
    if (isLast) {
      const hold = () => timer.once(DURATIONS.GO_DELAY, this, go);
      Tween.to(countdown, scaled(SCALES.GO_LARGE, 1), DURATIONS.GO_SHOW, Ease.backOut, hold);
    } else Tween.to(countdown, scaled(SCALES.COUNTDOWN_LARGE, 1), DURATIONS.COUNTDOWN_SHOW, Ease.backOut, shrink);
  }

  showEnemyChoiceAnimation(done: () => void): void {
    // Only the scale grows here. The alpha starts at 1, so the choice can be seen from the first
    // moment.
    Tween.from(this.enemy.node, scaled(SCALES.BUTTON_SMALL, 1), DURATIONS.ENEMY_CHOICE, Ease.backOut, done);
  }

  /** They meet, so that all see which is stronger, and part. */
  startHandsApproachAnimation(done: () => void): void {
    const { player, enemy } = this;
    // Both tweens last equally long, so `then` hangs on the second one alone. On both it would run
    // twice.
    const move = (by: number, turn: number, ms: number, ease: EaseFn, then: () => void) => {
      Tween.to(player.node, { x: player.x - by, rotation: player.rotation + turn }, ms, ease);
      Tween.to(enemy.node, { y: enemy.y + by, rotation: enemy.rotation + turn }, ms, ease, then);
    };
    // With zero for the distance and the turn, the targets are the recorded places themselves,
    // which takes the hands home from wherever they are.
    const part = () => move(0, 0, DURATIONS.HAND_RETURN, Ease.sineIn, done);
    const pause = () => timer.once(DURATIONS.APPROACH_PAUSE, this, part);
    move(DISTANCES.HAND_APPROACH, ROTATION_ANGLE, DURATIONS.HAND_APPROACH, Ease.sineOut, pause);
  }

  /** Each beside the hand that it belongs to. They stand in the scene as for a player who wins. */
  showWinLoseIconsAnimation(isPlayerWin: boolean): void {
    const { win, lose } = this;
    // The heights come from the recorded places and not from the nodes, so exchanging them after a
    // lost round cannot turn them round again in a later one.
    win.node.y = isPlayerWin ? win.y : lose.y;
    lose.node.y = isPlayerWin ? lose.y : win.y;
    this.showWinIconAnimation();
    this.showLoseIconAnimation();
  }

  /** It grows into its place. */
  showWinIconAnimation(): void {
    this.showIcon(this.win, scaled(SCALES.ICON_SMALL, 0));
  }

  /** It falls onto its place. */
  showLoseIconAnimation(): void {
    this.showIcon(this.lose, scaled(SCALES.ICON_EXTRA_LARGE, 0));
  }

  showDrawIconAnimation(): void {
    this.showIcon(this.draw, { y: this.draw.y - DISTANCES.ICON_DROP, alpha: 0 });
  }

  /**
   * `from` names only the start. The end is what the node has at the call, so the icon must have
   * been put back before, with scale and alpha at 1.
   */
  private showIcon({ node }: Part, from: Record<string, number>): void {
    node.visible = true;
    Tween.from(node, from, DURATIONS.ICON_ANIMATION, Ease.bounceOut);
  }

  /** To the middle of the stage; `y` is another height, among its neighbours. */
  centerIconWithAnimation(icon: Sprite, { scale = 1, duration = DURATIONS.ICON_ANIMATION, y, done }: Centring = {}): void {
    const { x, y: top, width, height } = icon.boundsIn(stage);
    const place = {
      x: icon.x + stage.width / 2 - (x + width / 2),
      y: y ?? icon.y + stage.height / 2 - stage.y - (top + height / 2),
    };
    icon.visible = true;
    Tween.to(icon, { ...place, ...scaled(scale, 1) }, duration, Ease.backOut, done, 0, true);
  }

  hideAllResultIcons(): void {
    for (const icon of [this.win, this.lose, this.draw]) {
      icon.putBack();
      icon.node.visible = false;
    }
  }

  /**
   * The buttons leave one after another: the first at once, the third after two staggers. They
   * stay visible at alpha 0, below their places, until they are put back.
   */
  hideButtonsWithAnimation(): void {
    this.buttons.forEach(({ node, y }, i) => {
      const gone = { y: y + DISTANCES.BUTTON_HIDE, ...scaled(SCALES.BUTTON_SMALL, 0) };
      Tween.to(node, gone, DURATIONS.BUTTON_HIDE, Ease.sineIn, null, i * DURATIONS.BUTTON_STAGGER, true);
    });
  }

  startButtonFloatAnimation(): void {
    this.stopButtonFloatAnimation();
    for (const button of this.buttons) this.floatButton(button);
  }

  stopButtonFloatAnimation(): void {
    for (const button of this.buttons) button.putBack();
  }

  private floatButton(button: Part): void {
    button.swing(DURATIONS.BUTTON_FLOAT, [
      [-DISTANCES.BUTTON_FLOAT, Ease.sineInOut],
      [DISTANCES.BUTTON_FLOAT, Ease.sineInOut],
    ]);
  }

  /** Then they float. */
  showButtonsWithAnimation(): void {
    this.buttons.forEach((button, i) => {
      // After hiding, a button stands too low and transparent, and `Tween.from` would take that
      // for its goal. Putting it back first gives the tween the right end, and floating starts for
      // each button when its own tween is done.
      button.putBack();
      const gone = { y: button.y + DISTANCES.BUTTON_HIDE, ...scaled(SCALES.BUTTON_SMALL, 0) };
      const float = () => this.floatButton(button);
      Tween.from(button.node, gone, DURATIONS.BUTTON_SHOW, Ease.backOut, float, i * DURATIONS.BUTTON_STAGGER);
    });
  }
}
