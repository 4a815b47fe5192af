/*
 * Runs the line puzzle from the choice of the level to its result. A level is laid out first and
 * started by a button; then each line drawn from a figure to its own house is kept by slot, and
 * the third one sets all figures walking. From there a frame timer asks walk for the places and
 * ends the round on a collision or when all are at home. The slot, 0 to 2, ties together figure,
 * house, colour, line and walker. A new layout and the hiding of the panel both go through stop,
 * which clears timers, lines and walkers.
 */
import { LangManager, MassLoader, Utils } from '../../core';
import { Event, type Picture, type Press, Sprite, stage, timer, view } from '../../engine';
import { LoadingPanel, Panel } from '../../ui';
import { leaveGame } from '../hub/exit';
import { played } from '../played';
import { playSound } from '../playSound';
import { GameModel } from './GameModel';
import { layouts, type Place } from './levels';
import { type Walker, walk } from './walk';

const folder = 'res/image/com/MiniGame/connectGame';

/** The figures, by the numbers of their pictures. */
const names = ['牛石头', '采薇子', '胡三刀', '白鹿儿', '丁阿枪', '花照影'];

const groundOf = (level: number) => `${folder}/bg/bg_${level}.jpg`;

const colours = ['#00FF00', '#ffff00', '#c100ff'];
const slots = [0, 1, 2] as const;

/** Half the side of what a finger finds around a figure or a house. */
const REACH = 64;
const moveDistanceLimit = 20;

/** From this level on the player may leave; with the last one he goes on by himself, once he has seen that he has won. */
const FIRST_WITH_EXIT = 4;
const LAST = 5;
const FAREWELL = 1800;
/** The player sees how it came about before he is told. */
const PAUSE = 700;

/** The line that a finger draws from a figure. */
interface Stroke {
  slot: number;
  line: Sprite;
  points: Place[];
}

/** Three figures walk home along lines that the player draws, and must not run into each other. */
export class ConnectGamePanel extends Panel {
  static readonly instance = new ConnectGamePanel();
  uiClass = view('MiniGame/connectGame/ConnectGamePanel');
  override res = ['MiniGame/connectGame/homeCity', 'MiniGame/connectGame/roleHead'];

  private layout = layouts[0];
  private gameTime = 0;
  /**
   * Set only while a finger draws; the listener on the stage lives just as long.
   */
  private stroke: Stroke | null = null;
  /** The finished ones, by slot. */
  private readonly currLines = new Map<number, Stroke>();
  private walkers: (Walker & { role: Picture })[] = [];
  /** In ms. */
  private walked = 0;

  show(): void {
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setFull();
    const { ctrArea, startBtn, restartBtn, quitBtn, TipBox, closeTip, btn_next, btn_back, btn_continue, btn_back1 } = this.ui;
    ctrArea.on(Event.MOUSE_DOWN, this, this.onMouseDownEvent);
    ctrArea.on(Event.MOUSE_MOVE, this, this.onMouseMoveEvent);
    startBtn.on(Event.CLICK, this, this.begin);
    for (const button of [restartBtn, btn_next, btn_continue]) button.on(Event.CLICK, this, this.restart);
    for (const button of [btn_back, btn_back1]) button.on(Event.CLICK, this, this.onRenderPass);
    quitBtn.on(Event.CLICK, this, leaveGame, [this]);
    closeTip.on(Event.CLICK, this, () => {
      TipBox.visible = false;
    });
  }

  override onShow(): void {
    LoadingPanel.instance.close();
    this.onRenderPass();
  }

  override onHide(): void {
    this.stop();
  }

  /** Shows the level after those that were won, as it is before the start. */
  private onRenderPass(): void {
    const { ui } = this;
    // Restarting is possible in the middle of a walk, whose timers and lines would otherwise run
    // on into the new layout.
    this.stop();
    const level = GameModel.won + 1;
    // After the five layouts one is drawn by lot, while the caption goes on counting: with 7
    // levels won it says 8, on one of the five fields.
    const number = level <= layouts.length ? level : Utils.random(1, layouts.length);
    this.layout = layouts[number - 1];
    ui.currBg.skin = groundOf(number);
    // Or the next level would begin in the dark.
    if (number < layouts.length) MassLoader.preLoad(groundOf(number + 1));
    ui.currLevel.text = LangManager.getLangArg('第{1}关', [level]);
    this.gameTime = 0;
    this.showTime();
    ui.startBtn.visible = true;
    ui.restartBtn.visible = false;
    ui.quitBtn.visible = level >= FIRST_WITH_EXIT;
    ui.TipBox.visible = false;
    ui.result_win.visible = false;
    ui.result_fail.visible = false;
    // The six numbers are shuffled and the first three are used, so no figure appears twice.
    const figures = names.map((_, i) => i + 1).sort(() => Math.random() - 0.5);
    for (const slot of slots) this.renderSlot(slot, figures[slot]);
  }

  private renderSlot(slot: number, figure: number): void {
    const { ui } = this;
    const name = LangManager.getLang(names[figure - 1]);
    const role = [ui.Role_1, ui.Role_2, ui.Role_3][slot];
    const home = [ui.Home_1, ui.Home_2, ui.Home_3][slot];
    [role.x, role.y] = this.layout.roles[slot];
    [home.x, home.y] = this.layout.homes[slot];
    // A collision leaves the figures tilted and an arrival hides their captions; both are put
    // right here for the next round.
    role.rotation = 0;
    role.skin = `${folder}/roleHead/role_${figure}.png`;
    home.skin = `${folder}/homeCity/home_${figure}.png`;
    const caption = this.captionOf(slot);
    caption.text = name;
    caption.visible = true;
    [ui.txtHome_1, ui.txtHome_2, ui.txtHome_3][slot].text = LangManager.getLangArg('{1}的家', [name]);
  }

  private captionOf(slot: number) {
    return [this.ui.txtRole_1, this.ui.txtRole_2, this.ui.txtRole_3][slot];
  }

  private restart(): void {
    this.onRenderPass();
    this.begin();
  }

  /** With the figures as they stand: the player may have thought about their ways already. */
  private begin(): void {
    // Asking already stores that the rules were seen, so only the first start on a device opens
    // the box.
    this.ui.TipBox.visible = GameModel.takeTips();
    this.ui.startBtn.visible = false;
    this.ui.restartBtn.visible = true;
    timer.loop(1000, this, this.tick);
  }

  /** Ends all that runs, and takes the lines away. */
  private stop(): void {
    // This also takes back a result or a farewell that is still waiting for its delay.
    timer.clearAll(this);
    this.dropStroke();
    for (const { line } of this.currLines.values()) line.destroy();
    this.currLines.clear();
    this.walkers = [];
  }

  private tick(): void {
    this.gameTime++;
    this.showTime();
  }

  private showTime(): void {
    this.ui.timeText.text = Utils.toClockMS(this.gameTime);
  }

  private onMouseDownEvent(press: Press): void {
    // The start button stands for the state before the start. A second finger cannot begin another
    // line.
    if (this.ui.startBtn.visible || this.stroke) return;
    const { x, y } = press.placeOn(this.ui.Level);
    const slot = slotAt(this.layout.roles, x, y);
    // A finished line stays until a restart. With all three finished, no line can be begun during
    // the walk either.
    if (slot < 0 || this.currLines.has(slot)) return;
    this.stroke = { slot, line: this.ui.lines.addChild(new Sprite()), points: [[x, y]] };
    // The finger may be lifted anywhere.
    stage.on(Event.MOUSE_UP, this, this.onMouseUpEvent);
  }

  private onMouseMoveEvent(press: Press): void {
    if (!this.stroke) return;
    const { line, points, slot } = this.stroke;
    const { x, y } = press.placeOn(this.ui.Level);
    const [lastX, lastY] = points.at(-1)!;
    // Measured from the last point kept: from 100, 100 to 112, 116 it is exactly 20, which is not
    // enough yet.
    if (Math.hypot(x - lastX, y - lastY) <= moveDistanceLimit) return;
    points.push([x, y]);
    // The whole line is drawn anew with each point, the dark one of 16 px below, so that 3 px of
    // it show on either side of the colour.
    line.drawing.clear().polyline(0, 0, points.flat(), '#24150e', 16).polyline(0, 0, points.flat(), colours[slot], 10);
  }

  private onMouseUpEvent(press: Press): void {
    const { stroke } = this;
    if (!stroke) return;
    const { x, y } = press.placeOn(this.ui.Level);
    if (slotAt(this.layout.homes, x, y) !== stroke.slot) {
      this.dropStroke();
      return;
    }
    this.currLines.set(stroke.slot, stroke);
    playSound('score');
    this.endStroke();
    if (this.currLines.size === slots.length) this.onMoveRole();
  }

  private dropStroke(): void {
    this.stroke?.line.destroy();
    this.endStroke();
  }

  private endStroke(): void {
    this.stroke = null;
    stage.off(Event.MOUSE_UP, this, this.onMouseUpEvent);
  }

  private onMoveRole(): void {
    const { Role_1, Role_2, Role_3 } = this.ui;
    // Each path begins in the middle of the figure, since the finger may have touched it up to 64
    // px beside that.
    this.walkers = [Role_1, Role_2, Role_3].map((role, slot) => ({
      role,
      x: role.x,
      y: role.y,
      path: [this.layout.roles[slot], ...this.currLines.get(slot)!.points],
      hasArrived: false,
    }));
    this.walked = 0;
    timer.frame(this, this.step);
  }

  private step(): void {
    // walk counts from the start of the paths, so it needs the whole time and not that of one
    // frame.
    this.walked += played();
    const haveMet = walk(this.walkers, this.walked);
    for (const [slot, { role, x, y, hasArrived }] of this.walkers.entries()) {
      role.x = x;
      role.y = y;
      role.rotation = hasArrived ? 0 : Math.sin(this.walked / 80) * 7;
      // At its house it would cover the caption of the house.
      this.captionOf(slot).visible = !hasArrived;
    }
    // Both cannot hold at once, as walk leaves those who have arrived out of the collisions.
    if (haveMet) this.end(false);
    else if (this.walkers.every(({ hasArrived }) => hasArrived)) this.end(true);
  }

  private end(hasWon: boolean): void {
    timer.clear(this, this.step);
    timer.clear(this, this.tick);
    this.ui.restartBtn.visible = false;
    // Stored before the delay, so won already includes this level when showResult compares it with
    // LAST.
    if (hasWon) GameModel.PassLevel();
    playSound(hasWon ? 'win' : 'lose');
    timer.once(PAUSE, this, this.showResult, [hasWon]);
  }

  private showResult(hasWon: boolean): void {
    const { result_win, result_fail, btn_next, btn_back } = this.ui;
    result_win.visible = hasWon;
    result_fail.visible = !hasWon;
    const isLast = hasWon && GameModel.won === LAST;
    btn_next.visible = !isLast;
    btn_back.visible = !isLast;
    if (isLast) timer.once(FAREWELL, this, leaveGame, [this]);
  }
}

/**
 * The slot, or -1 for none. Around a figure at 110, 300 a touch at 160, 340 counts (50 and 40
 * off), one at 180, 300 does not (70 off).
 */
const slotAt = (places: readonly Place[], x: number, y: number) =>
  places.findIndex(place => Math.abs(place[0] - x) <= REACH && Math.abs(place[1] - y) <= REACH);
