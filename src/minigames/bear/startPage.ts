/*
 * Builds the opening picture of the bear game into the host's box and keeps it moving until play
 * begins. Frame timers swing the title, the small floe and the tree. A tap on the start button
 * adds one more timer, which clears the title, the button and the running bear away and then hands
 * over to the host's tips page. The swinging goes on behind that page until `end` is called.
 */
import { Global } from '../../core';
import { Event, type FrameAnimation, Sprite, tilt, timer } from '../../engine';
import type { BearMainPanel } from './BearMainPanel';
import { addAnimation, addGround, addPicture, addWords, type Bin } from './parts';

/** How far the title and the small floe swing, as shares of the height. */
const TITLE_SWING = 0.03;
const BIN_SWING = 0.01;

/** What the game begins with. Its floe and its tree stay for the play. Never on the stage itself: it owns the steps. */
export class startPage extends Sprite {
  /**
   * The floe with the default leap, which stays visible when the page ends.
   */
  readonly start_di: Bin;
  readonly start_bin: Bin;
  readonly start_tree: Bin;
  private readonly start_title: Bin;
  readonly start_startMenu: Bin;
  private readonly start_bear: FrameAnimation;
  /**
   * True while y grows, so while the picture sinks. The same holds for the small floe's flag
   * below.
   */
  private start_title_runTurn = true;
  private start_bin_runTurn = true;
  private start_tree_big = 1;
  private readonly titleY: number;
  private readonly binY: number;

  constructor(private readonly host: BearMainPanel) {
    super();
    const { box } = host.ui;
    const { STAGE_WIGTH: w, SIGHT_HEIGHT: h } = Global;
    addGround(box, 'start_bg.jpg');
    // Size from a share of the stage width, in the proportions of the pair. For a stage 720 wide,
    // 0.2 with [158, 63] gives 144 by about 57.
    const wide = (share: number, [width, height]: [number, number]) => ({
      width: share * w,
      height: (share * w * height) / width,
    });
    this.start_di = addPicture(box, 'start_di.png', { x: 0.235 * w, y: 0.7 * h, ...wide(0.8, [639, 357]), binType: 'default' });
    this.start_title = addPicture(box, 'start_title.png', { x: 0.12 * w, y: 0.15 * h, ...wide(0.8, [617, 461]) });
    this.start_bin = addPicture(box, 'start_bin.png', { x: 0.01 * w, y: 0.76 * h, ...wide(0.2, [158, 63]) });
    this.start_tree = addPicture(box, 'start_tree.png', { x: 0.7 * w, y: 0.5 * h, ...wide(0.5, [389, 454]) });
    this.start_startMenu = addPicture(box, 'start_menu.png', { x: 0.3 * w, y: 0.5 * h + 200 });
    // Scales the button instead of setting its size, so that 295 units of its own width span 0.4
    // of the stage.
    this.start_startMenu.scaleX = this.start_startMenu.scaleY = (0.4 * w) / 295;
    this.start_bear = addAnimation(box, 'Start_bear', 0.5 * w, 0.77 * h, 0.55);
    addWords(this.start_title, '小熊跃浮冰', this.start_title.width, 300, 66);
    addWords(this.start_startMenu, '开始', this.start_startMenu.width, 14, 44);

    // Resting heights, read once the layout stands: both swings are measured from them.
    this.titleY = this.start_title.y;
    this.binY = this.start_bin.y;
    this.start_startMenu.once(Event.CLICK, this, this.onGameStartClick);
    timer.frame(this, this.stageAdd_start_animate);
    timer.frame(this, this.stageAdd_bin_animate);
    timer.frame(this, this.stageAdd_tree_animate);
  }

  /** The title rises and sinks. */
  private stageAdd_start_animate(): void {
    // Turns round at the resting height and at the full swing; in between the flag keeps its
    // value. For a height of 1000 that is 30 units down at 0.1 a frame, some 300 frames each way.
    const moved = this.start_title.y - this.titleY;
    if (moved <= 0) this.start_title_runTurn = true;
    else if (moved >= TITLE_SWING * Global.SIGHT_HEIGHT) this.start_title_runTurn = false;
    this.start_title.y += this.start_title_runTurn ? 0.1 : -0.1;
  }

  private stageAdd_bin_animate(): void {
    const moved = this.start_bin.y - this.binY;
    if (moved <= 0) this.start_bin_runTurn = true;
    else if (moved >= BIN_SWING * Global.SIGHT_HEIGHT) this.start_bin_runTurn = false;
    this.start_bin.y += this.start_bin_runTurn ? 0.05 : -0.05;
  }

  /**
   * Has no limits of its own but follows the small floe's flag, so it would grow without end if
   * that swing stopped. For a height of 1000 the floe takes about 200 frames each way, in which
   * the tree stretches by 0.04 and moves up by 24.
   */
  private stageAdd_tree_animate(): void {
    const grows = this.start_bin_runTurn ? 1 : -1;
    this.start_tree_big += 0.0002 * grows;
    this.start_tree.scaleY = this.start_tree_big;
    this.start_tree.y -= 0.12 * grows;
  }

  private onGameStartClick(): void {
    // Some phones tell how they are held only who has asked inside a tap.
    tilt.ask();
    timer.frame(this, this.startAllImgDel);
  }

  private startAllImgDel(): void {
    const { start_title, start_startMenu, start_bear } = this;
    start_title.y -= 10;
    start_startMenu.y += 15;
    start_bear.x += 6;
    // On a stage 720 wide the bear starts at 360 and passes 480 in the 21st frame.
    if (start_bear.x <= 480) return;
    start_title.visible = start_startMenu.visible = start_bear.visible = false;
    // Lifts what stays in the box above the pictures with a lower order, the tree in front of both
    // floes.
    this.start_di.zOrder = this.start_bin.zOrder = 2;
    this.start_tree.zOrder = 3;
    // Without this the tips page would be asked for again in each further frame.
    timer.clear(this, this.startAllImgDel);
    this.host.showTipsPage();
  }

  /** The play begins: what stays of this page stands still. */
  end(): void {
    // Stops the swings, which have been running since the constructor.
    timer.clearAll(this);
    this.start_bin.visible = false;
  }
}
