/*
 * Runs a level from its row in the table to its result. `initGame` turns the row into pooled
 * objects above the hero's line; once he has come in, `startGame` sets off `onLoop`, which moves
 * everything and then tests for collisions. Taps change his lane, or answer the guide while
 * `field.isPause` holds the loop. The hero, the bullets and the power-ups reach each other through
 * `field`, which `onFirst` fills. `gameOver` takes it all down after a win, a loss or when the
 * panel hides.
 */
import { type Magic, Utils } from '../../core';
import { clock, Event, type Press, type Sprite, stage, timer, view } from '../../engine';
import { features } from '../../game/features';
import { Panel } from '../../ui';
import { colliderDis, field, SPEED } from './field';
import { PlaneBuffItem } from './PlaneBuffItem';
import './PlaneHeroItem';
import type { PlaneBulletItem } from './PlaneBulletItem';
import { PlaneConfig } from './PlaneConfig';
import { PlaneEnemyItem } from './PlaneEnemyItem';
import { PlaneWarResultPanel, WON } from './PlaneWarResultPanel';
import { progress } from './progress';

const LEFT_RIGHT_POS = [220, 500];
const MIDDLE = 360;
/** In the level table, in px. */
const UNIT = 300;
/** The hero's line below the middle of the screen. */
const LINE = 300;
/** In ms, from one change of lanes to the next. */
const REST = 400;

/** The px after which the guide waits for a tap, and the lane that it points at. */
const guide: Record<number, number> = { 300: LEFT_RIGHT_POS[1], 900: LEFT_RIGHT_POS[0] };
const GUIDE_END = 900;

const scenes = ['PlaneBulletItem', 'PlaneEnemyItem', 'PlaneBuffItem'];

/** A level: the hero fires at what comes towards him, and the player changes his lane. */
export class PlaneWarPanel extends Panel {
  static readonly instance = new PlaneWarPanel();
  uiClass = view('planeWar/PlaneWarPanel');
  override res = ['planeWar', 'cn/planeWar', ...scenes.map(name => `res/image/com/config/planeWar/${name}.json`)];
  override essential = true;

  private _levelId = 1;
  /**
   * So the very first tap counts, whatever the clock says.
   */
  private _lastTime = Number.NEGATIVE_INFINITY;
  private _isShowGuide = false;
  private _guideSpace = 0;
  private _guideEffect: Magic | null = null;

  show(level = 1): void {
    this._levelId = level;
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setFull();
    field.hero = this.ui.hero;
    field.enemyNode = this.ui.enemyNode;
    field.bulletNode = this.ui.bulletNode;
    const { bg1, bg2, bg3 } = this.ui;
    // The first piece ends at the lower edge of the canvas and the others are stacked on it, the
    // order that `scroll` relies on.
    bg1.y = stage.height - stage.y - bg1.height;
    bg2.y = bg1.y - bg2.height;
    bg3.y = bg2.y - bg3.height;
  }

  override onShow(): void {
    this.initGame();
  }

  override onHide(): void {
    this.gameOver();
    this._guideEffect?.dispose();
    this._guideEffect = null;
  }

  /**
   * The panel stays open under the result, and `gameOver` has already emptied it, so a new start
   * is enough.
   */
  againGame(): void {
    this.initGame();
  }

  private initGame(): void {
    // If the panel was closed while the guide waited, the shared pause is still set and would stop
    // the loop and the volleys.
    field.isPause = false;
    this._guideSpace = 0;
    this._isShowGuide = this._levelId === 1 && !progress.isGuided;
    // Ids count from 1 in the order of the table, so level 1 is entry 0.
    const { site, siteModel } = PlaneConfig.CONFIG_LIST[this._levelId - 1];
    for (const [i, place] of site.entries()) {
      const [lane, distance] = place.split(',');
      // "2,2.5" stands in the right lane at x 500, and 2.5 * 300 = 750 px above the hero's line.
      this.put(siteModel[i].split(','), LEFT_RIGHT_POS[lane === '1' ? 0 : 1], this.line - Number(distance) * UNIT);
    }
    const { ui } = this;
    // The loop waits until he is in place, so nothing comes nearer while he moves in.
    ui.hero.init(ui.width, this.line, ui.height, () => this.startGame());
    stage.on(Event.MOUSE_DOWN, this, this.onMouseDown);
  }

  /** Everything begins to come nearer. */
  startGame(): void {
    timer.frame(this, this.onLoop);
  }

  private get line(): number {
    return this.ui.height / 2 + LINE;
  }

  private put([kind, first, second]: string[], lane: number, y: number): void {
    const { enemyNode, buffNode, boxEnd } = this.ui;
    if (kind === '3') {
      boxEnd.y = y;
      return;
    }
    let item: PlaneBuffItem | PlaneEnemyItem;
    if (kind === '1') {
      item = PlaneBuffItem.getInstance();
      item.setData(Number(first), Number(second));
      buffNode.addChild(item);
    } else {
      item = PlaneEnemyItem.getInstance();
      item.setData(first, Number(second));
      enemyNode.addChild(item);
    }
    item.x = lane - item.width / 2;
    item.y = y;
  }

  private onLoop(): void {
    if (field.isPause) return;
    const { bulletNode, enemyNode, buffNode, boxEnd, height } = this.ui;
    // A copy, because a step may give its bullet back while the loop runs. Bullets go first: an
    // enemy they finish off is already dead when `checkCollide` looks, and does not hurt the hero.
    for (const bullet of [...bulletNode.children]) (bullet as PlaneBulletItem).step();
    for (const item of [...enemyNode.children, ...buffNode.children]) (item as PlaneEnemyItem | PlaneBuffItem).step(height);
    boxEnd.y += SPEED;
    this.scroll();
    this.showGuide();
    this.checkCollide();
  }

  /** A piece of the ground that has gone below the canvas comes again at its top. */
  private scroll(): void {
    const { bg1, bg2, bg3 } = this.ui;
    for (const [piece, above] of [
      [bg1, bg3],
      [bg2, bg1],
      [bg3, bg2],
    ])
      if (piece.y > stage.height - stage.y) piece.y = above.y - piece.height;
    // All pieces move together, and after the wrap, so no gap opens between them.
    for (const piece of [bg1, bg2, bg3]) piece.y += SPEED;
  }

  private showGuide(): void {
    if (!this._isShowGuide || this._guideSpace >= GUIDE_END) return;
    this._guideSpace += SPEED;
    // Looked up by the exact distance, so a key of `guide` has to be a multiple of SPEED, or that
    // stop is passed over.
    const lane = guide[this._guideSpace];
    if (!lane) return;
    field.isPause = true;
    this._guideEffect ??= Utils.playMagic(this.ui, 0, this.line - 150, 10200, undefined, true);
    this._guideEffect.x = lane;
    this._guideEffect.visible = true;
  }

  private checkCollide(): void {
    const { enemyNode, buffNode, hero, boxEnd } = this.ui;
    const touches = (item: Sprite) => item.visible && colliderDis(item, hero);
    const enemies = enemyNode.children as PlaneEnemyItem[];
    // Enemies come before power-ups. He has 1 hit point, so a touch ends the level, and what
    // stands beside the enemy in that step no longer counts.
    if (enemies.some(enemy => !enemy.isDead && touches(enemy))) {
      hero.heroHit(1);
      return;
    }
    // `filter` makes a list of its own, so the power-ups can be recovered while it is walked.
    for (const buff of (buffNode.children as PlaneBuffItem[]).filter(touches)) {
      buff.eatBuff();
      hero.showBuffEffect();
    }
    // The level is won once the lower edge of the gate is below that of the hero.
    if (hero.y + hero.height >= boxEnd.y + boxEnd.height) return;
    progress.win(this._levelId);
    this.gameOver(WON);
  }

  private onMouseDown({ stageX }: Press): void {
    if (!clock.reached(this._lastTime + REST)) return;
    const lane = LEFT_RIGHT_POS[stageX > MIDDLE ? 1 : 0];
    const { hero } = this.ui;
    if (field.isPause) {
      // The guide goes on only with a tap in the lane it points at: 360 is still left, 361 is
      // right.
      if (lane !== this._guideEffect?.x) return;
      // Has to come before `fireBullet`, which does nothing during a pause. That call also starts
      // the volleys again, as one that fell due in the pause set no next one.
      field.isPause = false;
      this._guideEffect.visible = false;
      hero.fireBullet();
    }
    // A tap in the lane where he stands already costs no rest.
    if (hero.moveTo(lane)) this._lastTime = clock.now;
  }

  /** Won or lost, or with 0 without a result. */
  gameOver(type = 0): void {
    // After a result this runs once more when the panel hides; the nodes are empty by then, and
    // type 0 shows no second result.
    timer.clear(this, this.onLoop);
    stage.off(Event.MOUSE_DOWN, this, this.onMouseDown);
    const { hero, enemyNode, buffNode, bulletNode } = this.ui;
    hero.dispose();
    for (const item of [...enemyNode.children, ...buffNode.children, ...bulletNode.children])
      (item as PlaneEnemyItem | PlaneBuffItem | PlaneBulletItem).recover();
    if (type !== 0) PlaneWarResultPanel.instance.show(type);
  }
}

declare global {
  interface Features {
    PlaneWarPanel: PlaneWarPanel;
  }
}

features.PlaneWarPanel = PlaneWarPanel.instance;
