import { LangManager } from '../../core';
import { Event, Point, type Press, stage, Tween, timer, view } from '../../engine';
import { LoadingPanel, loadInBackground, Panel } from '../../ui';
import { offerExit } from '../hub/exit';
import { playSound } from '../playSound';
import { Series, Wind } from './series';
import { shejianRankDialog } from './shejianRankDialog';
import { shejianresultPanel } from './shejianresultPanel';

/** Where things rest on the range. */
const AIM = { x: 360, y: 560 };
const ARCHER = { x: 216, y: 34 };
const ARROW = { x: 210, y: 650 };
const ARROW_DRAWN = { x: 250, y: 710 };
const TARGET = 277;

/** How far the target sways, and for how long to one side, in ms. */
const SWAY = { left: 213, right: 347, ms: 3000 };
/** How far the archer follows the finger. */
const REACH = { left: 58, right: 361, top: -130, bottom: 180 };

const DRAW_MS = 100;

/** From the corner of the arrow's picture to its notch, and the tips of the bow. */
const NOTCH = { x: 132, y: 226 };
const TIPS = { upper: [330, 236], lower: [330, 1190] };

const winds = {
  [Wind.CALM]: { icon: 'wufeng', text: '风和日丽' },
  [Wind.EAST]: { icon: 'dongfeng', text: '东风 {1}级' },
  [Wind.WEST]: { icon: 'xifeng', text: '西风 {1}级' },
};

const tenthsNow = () => Math.floor(Date.now() / 100);

/** The archery range: ten arrows in a trembling hand. */
export class shejianPanel extends Panel {
  static readonly instance = new shejianPanel();
  uiClass = view('zhengzhan/shejiangame/shejianPanel');
  override res = ['shejian'];

  server_data = new Series();
  /** Of the last shot, in tenths of a second. */
  time_use = 0;
  /** The target moves to the right. */
  bazi_direction = false;
  private downX = 0;
  private downY = 0;
  private arrow_press = false;
  private time_press = 0;
  private doudong_number = 1;
  private doudong_freq = 1;

  show(): void {
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setFull();
    const { move, btnRank } = this.ui;
    move.on(Event.MOUSE_DOWN, this, this.onSmallClickDown);
    btnRank.on(Event.MOUSE_DOWN, this, () => shejianRankDialog.instance.open());
  }

  override onShow(): void {
    LoadingPanel.instance.close();
    this.server_data = new Series();
    this.bazi_direction = false;
    this.letGo();
    this.nock();
    this.showdata();
    offerExit(this, this.ui.btnSkip);
    // The first hit is shown without a wait.
    loadInBackground(['res/image/com/config/zhengzhan/shejiangame/shejianresultPanel.json']);
  }

  override onHide(): void {
    this.letGo();
    Tween.clearAll(this.ui.bazi);
  }

  showdata(): void {
    if (!this.inStage()) return;
    const { countText, totalScoreText, totalTimeText, txtTip, bazi } = this.ui;
    const { score, use, have, useTime, isMove } = this.server_data;
    countText.text = `${have - use}/${have}`;
    totalScoreText.text = LangManager.getLangArg('{1}环', [score]);
    totalTimeText.text = LangManager.getLangArg('{1}秒', [useTime / 10]);
    txtTip.visible = use === 0;
    this.showWind();
    Tween.clearAll(bazi);
    if (isMove) this.baziMoveHandle(true);
    else bazi.x = TARGET;
  }

  private showWind(): void {
    const { isFeng, fengLv } = this.server_data;
    const { icon, text } = winds[isFeng as keyof typeof winds];
    this.ui.fengIcon.skin = `res/image/com/shejian/${icon}.png`;
    this.ui.fengText.text = LangManager.getLangArg(text, [fengLv / 10]);
  }

  private baziMoveHandle(direction: boolean): void {
    const { bazi } = this.ui;
    this.bazi_direction = direction;
    bazi.x = direction ? SWAY.left : SWAY.right;
    Tween.to(bazi, { x: direction ? SWAY.right : SWAY.left }, SWAY.ms, null, () => this.baziMoveHandle(!direction));
  }

  /** Puts the next arrow on the bow. */
  nock(): void {
    this.ui.playerArrow.visible = true;
    this.showString();
  }

  private showString(): void {
    const { bowstring, playerArrow } = this.ui;
    const notch = playerArrow.visible ? [playerArrow.x + NOTCH.x, playerArrow.y + NOTCH.y] : [];
    bowstring.drawing.clear().polyline(0, 0, [...TIPS.upper, ...notch, ...TIPS.lower], '#fff4d8', 4);
  }

  private onSmallClickDown(press: Press): void {
    const { arrow, playerArrow, doudong_rang, doudong_freq, move } = this.ui;
    const { use, have } = this.server_data;
    if (this.arrow_press || use >= have || !playerArrow.visible) return;
    this.arrow_press = true;
    move.on(Event.MOUSE_MOVE, this, this.onSmallClickMove);
    // The finger may be lifted over a button as well.
    stage.on(Event.MOUSE_UP, this, this.onSmallClickUp);
    this.downX = press.stageX;
    this.downY = press.stageY;
    this.doudong_number = positive(doudong_rang.text);
    this.doudong_freq = positive(doudong_freq.text);
    Tween.to(arrow, { scaleX: 0.8, scaleY: 0.8 }, DRAW_MS);
    Tween.to(playerArrow, ARROW_DRAWN, DRAW_MS).onStep = () => this.showString();
    timer.once(this.doudong_freq, this, this.doudong);
    this.time_press = tenthsNow();
    playSound('archery_draw');
  }

  /** The hand trembles: without the finger's help the aim wanders off. */
  private doudong(): void {
    const { arrow, player } = this.ui;
    const dx = (Math.random() - 0.5) * this.doudong_number;
    const dy = (Math.random() - 0.5) * this.doudong_number;
    for (const node of [arrow, player]) {
      node.x += dx;
      node.y += dy;
    }
    timer.once(this.doudong_freq, this, this.doudong);
  }

  private onSmallClickMove(press: Press): void {
    const { arrow, player } = this.ui;
    const xx = press.stageX - this.downX;
    const yy = press.stageY - this.downY;
    arrow.x = AIM.x + xx;
    arrow.y = AIM.y + yy;
    player.x = Math.min(Math.max(ARCHER.x + xx, REACH.left), REACH.right);
    player.y = Math.min(Math.max(ARCHER.y + yy, REACH.top), REACH.bottom);
  }

  private onSmallClickUp({ calledOff }: Press): void {
    const { arrow, bazi, playerArrow } = this.ui;
    // The arrow stays on the bow.
    if (calledOff) {
      this.letGo();
      return;
    }
    Tween.clearAll(bazi);
    const hit = bazi.fromStage(arrow.parent!.toStage(new Point(arrow.x, arrow.y)));
    this.time_use = tenthsNow() - this.time_press;
    playerArrow.visible = false;
    playSound('archery_fire');
    this.letGo();
    shejianresultPanel.instance.show(this, hit);
  }

  /** The bow is no longer drawn, and everything rests where it was. */
  private letGo(): void {
    const { arrow, player, playerArrow, move } = this.ui;
    this.arrow_press = false;
    move.off(Event.MOUSE_MOVE, this, this.onSmallClickMove);
    stage.off(Event.MOUSE_UP, this, this.onSmallClickUp);
    timer.clear(this, this.doudong);
    Tween.clearAll(arrow);
    Tween.clearAll(playerArrow);
    arrow.scaleX = 1;
    arrow.scaleY = 1;
    arrow.x = AIM.x;
    arrow.y = AIM.y;
    player.x = ARCHER.x;
    player.y = ARCHER.y;
    playerArrow.x = ARROW.x;
    playerArrow.y = ARROW.y;
    this.showString();
  }
}

/** A number written in the scene. */
const positive = (text: string) => (Number(text) > 0 ? Number(text) : 1);
