/*
 * Moves the bear by a chain of frame steps: up, down, a bob on the floe that caught him, and up
 * again, until the island or the water ends it. bearJump works out the distances of a leap and
 * leaves them in fields that the steps read, with Tween_t as their counter, so a stage has to
 * clear its own step and reset the counter before the next begins. Leaning shifts him sideways
 * alongside. The bear comes from TipPage, and gameBin holds the floes that the rise pushes down
 * and the fall tests.
 */
import { Global } from '../../core';
import { Ease, Event, type FrameAnimation, type Label, type Lean, type Rect, Sprite, stage, tilt, timer } from '../../engine';
import type { BearMainPanel } from './BearMainPanel';
import { gameBin } from './gameBin';
import { addAnimation, addGround, addPicture, addWords, animationAt, type Bin } from './parts';
import type { startPage } from './startPage';
import type { TipPage } from './TipPage';

/** In steps. */
const FLIGHT = 40;
/**
 * Longer than the bob, so the stars are still flying when he leaps and the floes start to move.
 */
const BURST = 36;
/**
 * Half of it goes down and half up, so it must be even, or the floe would not return to its place.
 */
const BOB = 8;

/**
 * This leap brings the last floes, and then the island above them.
 */
const LAST_JUMP = 20;

/** The height of a leap by the floe that it starts from, as a share of the stage. */
const heights = { default: 0.5, super_1: 0.7, super_2: 0.9 };

/** What catches the bear: it reaches from its lower edge up. */
interface Box {
  x: number;
  /**
   * The lower edge; the height is not kept, as REACH takes its place.
   */
  y: number;
  w: number;
}

/**
 * He comes to rest at least this far above the lower edge of what caught him.
 */
const BEAR_HEIGHT = 30;
/** How far above the lower edge of a box his feet may be. */
const REACH = 48;

/** One play, from the first leap to the island or into the water. Never on the stage itself: it owns the steps. */
export class gameManage extends Sprite {
  private firstJump = true;
  private readonly JumpUpLine: number;
  /**
   * How far the floes come down in this leap: the part of its height that the bear does not rise
   * himself.
   */
  private pageBinDown = 0;
  private Tween_t = 0;
  private Tween_c = 0;
  private Bear_Y = 0;
  /**
   * Where the floes were when the leap began, in the order of binStageArray.
   */
  private BinTempArray: number[] = [];
  private Bin_type: keyof typeof heights = 'default';
  private JumpNum = 0;
  private IsAddEndBin = false;
  private game_bg!: Bin;
  private invitation!: Label;
  private isGrowing = true;
  private readonly tip_bear: FrameAnimation;
  private readonly bearInfo: Rect;
  readonly gameBins: gameBin;
  private readonly box: Sprite;
  private readonly w = Global.STAGE_WIGTH;
  private readonly h = Global.SIGHT_HEIGHT;

  constructor(
    private readonly host: BearMainPanel,
    start: startPage,
    private readonly tips: TipPage,
  ) {
    super();
    this.box = host.ui.box;
    this.JumpUpLine = Math.round(0.4 * this.h);
    this.tip_bear = tips.tip_bear;
    this.bearInfo = tips.bearInfo;
    // The floes get the start page too, because its floe and tree join the stack.
    this.gameBins = new gameBin(this.box, start);
  }

  initGame(): void {
    this.addGameBg();
    this.gameBins.initBin(() => this.jumpStart());
    // Leaning works while the floes still fade in; the tap is awaited only once they are there.
    tilt.on(Event.CHANGE, this, this.onOrientationChange);
  }

  protected override onDestroyed(): void {
    // The tilt is shared and outlives this play, so its listener has to be taken off by hand.
    tilt.offOwner(this);
    // The first tap of the next play is not for this one.
    this.box.offOwner(this);
    // It is not in the box, so emptying the box would not stop its steps.
    this.gameBins.destroy();
  }

  private addGameBg(): void {
    this.game_bg = addGround(this.box, 'game_bg.jpg', { alpha: 0 });
    timer.frame(this, this.breathe);
  }

  private breathe(): void {
    const { game_bg } = this;
    game_bg.alpha = Math.min(game_bg.alpha + 0.07, 1);
    // The backdrop swells by 0.04 in steps of 0.0002, about 200 each way, and shifts up by 4
    // meanwhile.
    if (game_bg.scaleY <= 1) this.isGrowing = true;
    else if (game_bg.scaleY >= 1.04) this.isGrowing = false;
    const grows = this.isGrowing ? 1 : -1;
    game_bg.scaleY += 0.0002 * grows;
    game_bg.y -= 0.02 * grows;
  }

  private onOrientationChange({ gamma }: Lean): void {
    this.bearXMove(gamma);
  }

  /** One step to the side, by how far the phone leans: to the right when it is more than 0. */
  bearXMove(gamma: number): void {
    const { tip_bear, w } = this;
    // Before the first leap he is kept near the middle: on a stage 720 wide from 180 to 468,
    // afterwards from 0 to 646.5.
    const [left, right] = this.firstJump ? [0.25 * w, 0.65 * w] : [0, w - 73.5];
    // Only the limit he moves towards is tested, so from either one he can come back.
    if (gamma < 0 ? tip_bear.x > left : tip_bear.x < right) tip_bear.x += 0.3 * gamma;
  }

  private jumpStart(): void {
    this.invitation = addWords(this.box, '点击屏幕起跳', this.w, 0.45 * this.h, 48);
    this.invitation.zOrder = 9;
    // Floes lie behind it.
    this.invitation.color = '#ffe27a';
    this.invitation.stroke = 10;
    addWords(this.invitation, '倾斜手机，或按住屏幕一侧，便向那边移动', this.w, 64, 28);
    this.box.once(Event.MOUSE_DOWN, this, this.bearJumpStart);
  }

  private bearJumpStart(): void {
    this.firstJump = false;
    this.invitation.destroy();
    this.bearJump();
  }

  private bearJump(): void {
    const { gameBins, tip_bear } = this;
    this.JumpNum++;
    if (!this.IsAddEndBin) gameBins.addNewBin(this.JumpNum);
    // Comes after the new floes, as the island is placed above the highest one there is.
    if (!this.IsAddEndBin && this.JumpNum >= LAST_JUMP) {
      this.IsAddEndBin = true;
      gameBins.addEndBinToStage();
    }
    const height = Math.round(heights[this.Bin_type] * this.h);
    this.Bear_Y = tip_bear.y;
    this.Tween_t = 0;
    // Above the line it is the floes that come down.
    this.Tween_c = Math.min(tip_bear.y - this.JumpUpLine, height);
    this.pageBinDown = height - this.Tween_c;
    // Taken after this leap's floes and island were added, so that each index fits binStageArray.
    this.BinTempArray = gameBins.binStageArray.map(bin => bin.y);
    timer.frame(this, this.bearJumpGoUp);
  }

  private bearJumpGoUp(): void {
    const { tip_bear, Tween_c, pageBinDown } = this;
    const step = ++this.Tween_t;
    tip_bear.y = this.Bear_Y - Ease.quadOut(step, 0, Tween_c, FLIGHT);
    const down = Ease.cubicOut(step, 0, pageBinDown, FLIGHT);
    // Set from the starting heights, not added up step by step, so the floes keep their exact
    // distances.
    if (pageBinDown > 0) for (const [i, y] of this.BinTempArray.entries()) this.gameBins.binStageArray[i].y = y + down;
    if (step < FLIGHT) return;
    timer.clear(this, this.bearJumpGoUp);
    this.Tween_t = 0;
    // The fall would end at the foot of the stage after FLIGHT steps; being caught cuts it short.
    this.Tween_c = this.h - tip_bear.y;
    this.Bear_Y = tip_bear.y;
    timer.frame(this, this.bearJumpGoDown);
  }

  private bearJumpGoDown(): void {
    const { tip_bear } = this;
    // The height before this step, which the search needs to cover the whole way fallen.
    const from = tip_bear.y;
    tip_bear.y = this.Bear_Y + Ease.quadIn(++this.Tween_t, 0, this.Tween_c, FLIGHT);
    const found = this.collisionDetection(from);
    if (!found && this.Tween_t < FLIGHT) return;
    timer.clear(this, this.bearJumpGoDown);
    if (!found) this.gameOver();
    else if (found.myName === 'end') this.gameWinner(found);
    else this.land(found);
  }

  /** What catches the bear on this step of his fall, the whole way of it: he may fall farther than a floe reaches. */
  private collisionDetection(from: number): Bin | undefined {
    const { tip_bear, h } = this;
    const bear = this.returnBearBox();
    const bins = this.gameBins.binStageArray;
    const end = bins.find(({ myName }) => myName === 'end');
    // The island is tried before the floes and wins if both could catch him.
    if (end) {
      const box = returnBearBoxInfo(end);
      if (meets(box, bear) && from <= box.y + BEAR_HEIGHT && bear.y >= box.y - REACH) return end;
    }
    const found = bins.find(bin => {
      const box = returnBearBoxInfo(bin);
      // With the lower edge at 600, he is caught when he was above 570 before the step and is at
      // 552 or lower after it. So he passes floes from below and lands only from above. Named
      // pieces are left out, and so are floes far below the stage.
      return !bin.myName && box.y < h + 50 && meets(box, bear) && from < box.y - BEAR_HEIGHT && bear.y >= box.y - REACH;
    });
    // He stands on top of the floe, not where the last step would have taken him.
    if (found) tip_bear.y = Math.min(bear.y, returnBearBoxInfo(found).y - BEAR_HEIGHT);
    return found;
  }

  private returnBearBox(): Box {
    // Much narrower than his picture, and measured once in TipPage, so it stays the same whichever
    // animation runs.
    return { x: this.tip_bear.x + 10, y: this.tip_bear.y, w: 0.4 * this.bearInfo.width };
  }

  private land(floe: Bin): void {
    // Sets the height of the next leap and the size of the stars, so it must come before both.
    this.Bin_type = floe.binType!;
    this.bearJumpAnimationSwitchByN('Tips_bear');
    this.starShow(floe);
    this.Tween_t = 0;
    timer.frame(this, this.bob, [floe]);
  }

  /** Floe and bear give way together, and he leaps again. */
  private bob(floe: Bin): void {
    // Four steps of 3.5 take both down by 14 and four bring them back; the ninth starts the leap.
    const step = ++this.Tween_t;
    if (step <= BOB) {
      const down = step <= BOB / 2 ? 3.5 : -3.5;
      floe.y += down;
      this.tip_bear.y += down;
      return;
    }
    timer.clear(this, this.bob);
    this.bearJumpAnimationSwitchByN(this.Bin_type === 'super_2' ? 'bear_jump3' : 'bear_jump');
    this.bearJump();
  }

  private bearJumpAnimationSwitchByN(name: string): void {
    this.tip_bear.url = animationAt(name);
  }

  /** They burst on the floe, and come down with it. */
  private starShow(floe: Bin): void {
    const { tip_bear, bearInfo, box, w } = this;
    const isSuper = this.Bin_type !== 'default';
    const size = isSuper ? 27 : 18;
    const x = tip_bear.x + 0.25 * bearInfo.width;
    const y = tip_bear.y - 0.1 * bearInfo.height;
    const stars = Array.from({ length: 10 }, () =>
      addPicture(box, 'star.png', { x, y, width: size, height: size, alpha: 0, zOrder: 9 }),
    );
    // What the floe has moved since is added to each star, or the burst would stay behind as the
    // floes scroll.
    const floeY = floe.y;
    let step = 0;
    const fly = () => {
      step++;
      for (const [i, star] of stars.entries()) {
        const angle = (i * Math.PI) / 5;
        // Hidden for the first ten steps, while all ten still lie close together.
        if (step >= 11) star.alpha = isSuper ? 1 : 0.6;
        star.x = Ease.quadIn(step, x, 0.15 * w * Math.sin(angle), BURST);
        star.y = Ease.quadIn(step, y, 0.15 * w * Math.cos(angle), BURST) + floe.y - floeY;
      }
      if (step < BURST) return;
      timer.clear(this, fly);
      for (const star of stars) star.destroy();
    };
    timer.frame(this, fly);
  }

  private gameWinner(island: Bin): void {
    // From here on he walks by himself, and leaning would pull against it.
    tilt.offOwner(this);
    this.tip_bear.y = island.y + 0.78 * island.height;
    this.bearJumpAnimationSwitchByN('Tips_bear');
    timer.frame(this, this.walkHome, [island]);
  }

  private walkHome(island: Bin): void {
    const { tip_bear, box, w } = this;
    const home = Math.round(0.4 * w);
    // Both places are whole numbers, so steps of 1 meet home exactly. With a fraction left he
    // would step around it for ever.
    tip_bear.x = Math.round(tip_bear.x);
    tip_bear.x += Math.sign(home - tip_bear.x);
    if (tip_bear.x !== home) return;
    timer.clear(this, this.walkHome);
    this.tips.tip_sea_box.drawing.clear();
    // Behind everything, to be uncovered as the old backdrop sinks.
    addGround(box, 'tip_bg.jpg', { zOrder: -1 });
    addAnimation(box, 'winner_bear', 0.55 * w, tip_bear.y - 0.17 * island.height, 0.6, 4);
    tip_bear.url = '';
    // It shifts the backdrop as well, and would go on doing so while that sinks.
    timer.clear(this, this.breathe);
    timer.frame(this, this.sinkGround, [island]);
  }

  private sinkGround(island: Bin): void {
    const { game_bg, box, w, h } = this;
    game_bg.y += 4;
    if (game_bg.y < island.y + 0.6 * island.height) return;
    timer.clear(this, this.sinkGround);
    addAnimation(box, 'winner_yanhua', 0.65 * w, 0.15 * h, 0.7, 2);
    addAnimation(box, 'winner_yanhua', 0.4 * w, 0.17 * h, 0.5, 2);
    addAnimation(box, 'winner_yanhua', 0.85 * w, 0.23 * h, 0.4, 2);
    // Takes about 100 steps to reach 0.5, twice as long as after a fall, which leaves time for the
    // fireworks.
    this.darken(0.005, () => this.host.showWinView());
  }

  private gameOver(): void {
    tilt.offOwner(this);
    const { tip_bear, box, w, h } = this;
    const look = { x: tip_bear.x - 0.105 * w, y: 0.82 * h + 60, width: 0.4 * w, height: 0.3 * w, alpha: 0, zOrder: 9 };
    const splash = addPicture(box, 'over_shui.png', look);
    let step = 0;
    const sink = () => {
      splash.y -= 6;
      splash.alpha += 0.1;
      tip_bear.y += 13;
      tip_bear.alpha -= 0.1;
      // In eleven steps the splash rises 66 while he sinks 143 and fades away.
      if (++step < 11) return;
      timer.clear(this, sink);
      this.darken(0.01, () => this.host.showFailView());
    };
    timer.frame(this, sink);
  }

  private darken(by: number, done: () => void): void {
    const veil = this.box.addChild(new Sprite());
    // Starts above the box by stage.y, so the part of a tall screen over the page goes dark too.
    veil.drawing.rect(0, -stage.y, this.w, stage.height, '#000000');
    veil.alpha = 0;
    veil.zOrder = 9;
    const fall = () => {
      veil.alpha = Math.min(veil.alpha + by, 0.5);
      if (veil.alpha < 0.5) return;
      timer.clear(this, fall);
      done();
    };
    timer.frame(this, fall);
  }
}

function returnBearBoxInfo({ x, y, width, height, myName }: Bin): Box {
  // The middle 0.6 of the width counts: a floe at 100 that is 216 wide catches from about 143 to
  // 273. For the island the edge lies 0.15 of its height below the picture, so he falls well onto
  // it before he is caught.
  return { x: x + 0.2 * width, y: y + (myName === 'end' ? 1.15 : 1) * height, w: 0.6 * width };
}

/**
 * Only sideways, and edges that just touch count; the callers compare the heights.
 */
const meets = (a: Box, b: Box) => a.x <= b.x + b.w && b.x <= a.x + a.w;
