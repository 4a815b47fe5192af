/*
 * Plays one chapter of the run. `OnShow` resets the hero's strength and the clocks; from then on
 * `onUpdate` moves the hero and the road, shoots, and sends things down the two lanes for as long
 * as `isFight` holds. What the hero touches goes out through `EventManager` under its kind and
 * comes back to the listeners here, where a buff makes him stronger and a monster or the gate ends
 * the run. The result then opens over this window, which stays until that one closes it.
 */
import { Global, LangManager } from '../../core';
import {
  type Button,
  Ease,
  Event,
  type FrameAnimation,
  type Label,
  type Prefab,
  registerComponent,
  type Sprite,
  stage,
  Tween,
} from '../../engine';
import { played } from '../played';
import { playSound } from '../playSound';
import { EventManager } from './EventManager';
import { FightBuffItem } from './FightBuffItem';
import { FightManager, gains } from './FightManager';
import { kindOf, leave, take } from './items';
import { ProjectManager, RESULT, RUN, START } from './ProjectManager';
import {
  BOLT_WIDTH,
  CHAPTER_TIME,
  FINISH_DELAY,
  HERO_SPEED,
  ITEM_INTERVAL,
  LEFT_LANE,
  RIGHT_LANE,
  ROAD_SPEED,
  VOLLEY_INTERVAL,
} from './values';
import { WindowBase } from './WindowBase';

/** The hero runs up the road and shoots by himself; the player chooses his lane. */
export class FightWindow extends WindowBase {
  btnBack: Button | null = null;
  txtTime: Label | null = null;
  txtGain: Label | null = null;
  /** Two, one above the other. */
  roads: Sprite[] = [];
  /** What comes down the road. */
  boxItems: Sprite | null = null;
  boxBullets: Sprite | null = null;
  hero: Sprite | null = null;
  runner: FrameAnimation | null = null;
  bullet: Prefab | null = null;
  monster: Prefab | null = null;
  buff: Prefab | null = null;
  finish: Prefab | null = null;

  /** From 0. */
  chapter = 0;
  private isFight = false;
  /** In ms, since the run began, the last volley was shot, and things were last drawn by lot. */
  private time = 0;
  private sinceVolley = 0;
  private sinceItems = 0;
  private isFinishPlaced = false;
  /** Where the hero runs to. */
  private lane = 0;

  override OnCreate(): void {
    this.owner.on(Event.MOUSE_DOWN, this, this.steer);
    this.hero!.on(Event.TOUCH, this, this.onTouch);
    this.btnBack!.on(Event.CLICK, this, this.back);
    // He stays where the scene puts him until the first tap; from 0 he would run off to the left
    // edge.
    this.lane = this.hero!.x;
  }

  override onEnable(): void {
    const events = EventManager.GetInstance();
    events.AddListener('buff', this.OnSetBuff, this);
    events.AddListener('monster', this.OnImpactMonsterEvent, this);
    events.AddListener('finish', this.OnImpactFinishEvent, this);
  }

  override onDisable(): void {
    // The event source is shared and outlives this window, so what `onEnable` added has to go
    // here, or a second showing would add it again.
    EventManager.GetInstance().offOwner(this);
  }

  override OnShow([chapter]: [number]): void {
    FightManager.InitBulletPower();
    this.chapter = chapter;
    this.isFight = true;
    this.time = this.sinceVolley = this.sinceItems = 0;
    this.isFinishPlaced = false;
    this.txtGain!.alpha = 0;
    this.runner!.play();
    this.showTime();
  }

  override OnClose(): void {
    // Copies of the lists, since `leave` may change them during the loop.
    for (const item of [...this.boxItems!.children, ...this.boxBullets!.children]) leave(item);
  }

  override onUpdate(): void {
    if (!this.isFight) return;
    const ms = played();
    this.time += ms;
    this.sinceVolley += ms;
    this.sinceItems += ms;
    this.showTime();
    this.moveHero();
    this.moveRoad();
    this.shoot();
    this.placeItems();
  }

  private showTime(): void {
    const seconds = Math.floor(this.time / 1000);
    this.txtTime!.text = `${Math.floor(seconds / 60)}:${seconds % 60}`;
  }

  private steer(): void {
    this.lane = stage.pointerX < Global.STAGE_WIGTH / 2 ? LEFT_LANE : RIGHT_LANE;
  }

  private moveHero(): void {
    const way = this.lane - this.hero!.x;
    // No step is longer than HERO_SPEED, and a shorter way is covered in full, so he comes to rest
    // exactly on the lane.
    this.hero!.x += Math.max(-HERO_SPEED, Math.min(way, HERO_SPEED));
  }

  private moveRoad(): void {
    for (const road of this.roads) {
      road.y += ROAD_SPEED;
      // Goes above the other road, and keeps what it ran over: with a height of 1000, a y of 1004
      // becomes -996, so no gap opens between the two.
      if (road.y >= road.height) road.y -= 2 * road.height;
    }
    for (const item of [...this.boxItems!.children]) if (item.y > stage.height) leave(item);
  }

  private shoot(): void {
    const { curBulletSpeed, curBulletWidth: count } = FightManager;
    // A run starts with a speed of 2, so the first volleys come after half of VOLLEY_INTERVAL;
    // each gain shortens the wait further.
    if (this.sinceVolley <= VOLLEY_INTERVAL / curBulletSpeed) return;
    this.sinceVolley = 0;
    const { x, y } = this.hero!;
    // Spreads the volley around the hero, in bolt widths: -0.5 for one bolt, -1 and 0 for two,
    // -1.5, -0.5 and 0.5 for three. This centres the row if x is a bolt's left edge.
    for (let i = 0; i < count; i++) this.place(this.bullet!, this.boxBullets!, x + (i - count / 2) * BOLT_WIDTH, y);
  }

  private placeItems(): void {
    const end = (this.chapter + 1) * CHAPTER_TIME;
    // Chapter 0 lasts one CHAPTER_TIME, chapter 2 three. After that nothing more is drawn, and the
    // gate follows once, FINISH_DELAY later.
    if (this.time > end) {
      if (this.isFinishPlaced || this.time <= end + FINISH_DELAY) return;
      this.isFinishPlaced = true;
      this.place(this.finish!, this.boxItems!, 232, -200);
      return;
    }
    if (this.sinceItems <= ITEM_INTERVAL) return;
    this.sinceItems = 0;
    for (const lane of [LEFT_LANE, RIGHT_LANE]) {
      // One in five is a monster, one in five a buff, and three in five leave the lane empty. The
      // lanes are drawn apart, so both can hold a monster at once, one time in 25.
      const drawn = Math.floor(Math.random() * 5);
      if (drawn === 1) this.place(this.monster!, this.boxItems!, lane, 0);
      else if (drawn === 2) this.place(this.buff!, this.boxItems!, lane, 0);
    }
  }

  private place(prefab: Prefab, layer: Sprite, x: number, y: number): void {
    const item = take(prefab);
    // Set before the item joins the layer, so that it does not appear there at some other place.
    item.x = x;
    item.y = y;
    layer.addChild(item);
  }

  private onTouch(item: Sprite): void {
    if (!this.isFight) return;
    const kind = kindOf(item);
    // Only a buff has this component; for the others the data is undefined, and their listeners
    // take none.
    EventManager.GetInstance().EmitEvent(kind, item.getComponent(FightBuffItem)?.kind);
    // He runs through the gate.
    if (kind !== 'finish') leave(item);
  }

  /** A gain of this kind, from wherever it comes. */
  OnSetBuff(kind: number): void {
    FightManager.SetBulletPower(kind);
    playSound('score');
    const text = this.txtGain!;
    text.text = `${LangManager.getLang(gains[kind])} +1`;
    text.x = this.hero!.x - text.width / 2;
    text.y = this.hero!.y - 60;
    text.alpha = 1;
    Tween.to(text, { y: text.y - 90, alpha: 0 }, 900, Ease.quadIn, null, 0, true);
  }

  OnImpactMonsterEvent(): void {
    this.end(false);
  }

  OnImpactFinishEvent(): void {
    this.end(true);
  }

  private end(isVictory: boolean): void {
    // Only the first end counts, so a run can't be both lost and won, nor open two results.
    if (!this.isFight) return;
    this.isFight = false;
    this.runner!.stop();
    playSound(isVictory ? 'win' : 'lose');
    // Chapters count from 0, so winning chapter 0 unlocks chapter 1.
    if (isVictory) ProjectManager.UnlockNextChapter(this.chapter + 1);
    ProjectManager.OpenWindow(RESULT, isVictory);
  }

  private back(): void {
    ProjectManager.CloseWindow(RUN);
    ProjectManager.OpenWindow(START);
  }
}

registerComponent('FightWindow', FightWindow);

declare global {
  interface SceneComponents {
    FightWindow: FightWindow;
  }
}
