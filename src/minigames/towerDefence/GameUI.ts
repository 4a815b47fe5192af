/*
 * Runs the play screen: it loads the present level, recruits heroes for coins and lets them be
 * dragged between the bench and the places by the road. poolHero holds those on the bench and
 * fieldHero of LevelControl those by the road; a hero belongs to one of the two, and a drop moves
 * him across. Recruiting looks through both, so the same hero is never there twice but rises a
 * level instead. Presses are heard only once a level has loaded, since the drag methods rely on
 * levelControl. Coins, level and hints live in StorageData and are read anew on every update.
 */
import { LangManager } from '../../core';
import {
  type Box,
  type Button,
  Component,
  Event,
  type Label,
  Point,
  Prefab,
  type Press,
  registerComponent,
  type Sprite,
  stage,
} from '../../engine';
import { loadFiles, offerRetry } from '../../ui';
import { EventName, events } from './events';
import { HeroControl } from './HeroControl';
import { LevelControl } from './LevelControl';
import { offerLeave } from './leave';
import { SoundManager } from './SoundManager';
import { StorageData } from './StorageData';
import { Tools_UI } from './Tools_UI';
import { HeroConfig, LevelConfig, LevelPrefabUrl } from './tables';

const PRICE = 15;

/** The level, and those who wait below it: heroes are recruited there and carried to the road. */
export class GameUI extends Component {
  N_btn_recruit: Button | null = null;
  hong_dian: Sprite | null = null;
  hong_dian_val: Label | null = null;
  btn_exit: Button | null = null;
  btn_info: Button | null = null;
  box_info: Box | null = null;
  btn_info_close: Button | null = null;
  btn_buff: Button | null = null;
  box_buff: Box | null = null;
  btn_buff_close: Button | null = null;
  guid_1: Box | null = null;
  guid_2: Box | null = null;
  guid_2_arrow: Sprite | null = null;
  text_boci: Label | null = null;
  moneyVal: Label | null = null;
  /** Of the level before, this one and the next. */
  levels: Label[] = [];
  box_ground: Box | null = null;
  box_map: Box | null = null;
  prefabHero: Prefab | null = null;

  /** None while it loads. */
  levelControl: LevelControl | null = null;
  poolHero: (HeroControl | null)[] = [null, null, null, null];
  poolNode: Box[] = [];
  selectedNode: Sprite | null = null;
  /** Nobody goes with a mouse that only passes over him. */
  private isPressed = false;
  /** Of the levels that were asked for, only the last one is shown. */
  private asked = 0;

  override onAwake(): void {
    const buttons = [this.N_btn_recruit, this.btn_exit, this.btn_info, this.btn_buff, this.btn_info_close, this.btn_buff_close];
    for (const button of buttons) Tools_UI.AnimationUI_BtnScale(button!);
    offerLeave(this.btn_exit!, this, EventName.ShowGameUI);
    this.offerBox(this.box_info!, this.btn_info!, this.btn_info_close!);
    this.offerBox(this.box_buff!, this.btn_buff!, this.btn_buff_close!);
    Tools_UI.AnimationUI_1(this.guid_2_arrow!, 1800);
    this.LoadLevel();
  }

  override onStart(): void {
    events.on(EventName.ShowGameUI, this, this.LoadLevel);
    this.N_btn_recruit!.on(Event.CLICK, this, this.Recruit);
  }

  /**
   * MouseUp is bound to the stage, which outlives this screen, so it has to be taken off
   * separately.
   */
  override onDestroy(): void {
    events.offAll(this);
    stage.offOwner(this);
  }

  private offerBox(box: Box, open: Button, close: Button): void {
    open.on(Event.CLICK, this, () => {
      box.visible = true;
      Tools_UI.pop(box, 0.6);
    });
    close.on(Event.CLICK, this, () => {
      box.visible = false;
    });
    // Who stands behind it is not meant.
    box.on(Event.MOUSE_DOWN, this, (press: Press) => press.stop());
  }

  /**
   * Starts the present level from scratch, whether it is the first, the next or a repeated one.
   * Everything of the last level goes before the new file is asked for, and the press listeners go
   * too, because figureAt and MouseUp need a level to work on.
   */
  LoadLevel(): void {
    const { bgm1, bgm2 } = SoundManager.SoundConfig;
    SoundManager.play(bgm2, 1111);
    SoundManager.stop(bgm1);
    this.levelControl?.owner.destroy();
    this.levelControl = null;
    for (const hero of this.poolHero) hero?.owner.destroy();
    this.poolHero.fill(null);
    this.selectedNode = null;
    this.isPressed = false;
    // What was read during the last level would cover this one.
    this.box_info!.visible = this.box_buff!.visible = false;
    this.owner.off(Event.MOUSE_DOWN, this, this.MouseDown);
    this.owner.off(Event.MOUSE_MOVE, this, this.MouseMove);
    stage.off(Event.MOUSE_UP, this, this.MouseUp);

    // If two calls overlap, they hold 1 and 2 while the field says 2, so the answer to the first
    // is dropped even if it comes last. The retry checks the same, as its button may be pressed
    // after another load has begun.
    const asked = ++this.asked;
    // Levels count from 1 and the tables from 0: level 3 reads row 2 of both.
    const index = StorageData.CurLevelVal - 1;
    const path = LevelPrefabUrl[index];
    loadFiles([`res/image/com/config/${path}.json`], complete => {
      if (asked !== this.asked || this.destroyed) return;
      if (!complete) {
        offerRetry('资源加载失败，请检查网络', () => asked === this.asked && !this.destroyed && this.LoadLevel());
        return;
      }
      const level = this.box_map!.addChild(new Prefab(path).create());
      this.levelControl = level.getComponent(LevelControl)!;
      // Must be set before the level's onStart, where InitLevel takes the gate's strength from it.
      this.levelControl.configData = LevelConfig[index];
      // The ground was moved out of the last level, so it did not go with that level and has
      // stayed in view during the load. The list is copied so that destroying its nodes cannot
      // disturb the walk.
      for (const ground of [...this.box_ground!.children]) ground.destroy();
      this.box_ground!.addChild(this.levelControl.ground!);
      this.owner.on(Event.MOUSE_DOWN, this, this.MouseDown);
      this.owner.on(Event.MOUSE_MOVE, this, this.MouseMove);
      // A finger may be lifted anywhere, even off the screen.
      stage.on(Event.MOUSE_UP, this, this.MouseUp);
    });
  }

  Recruit(): void {
    const level = this.levelControl;
    if (!level) return;
    if (StorageData.MoneyVal < PRICE) {
      Tools_UI.Tip(LangManager.getLang('铜币不足'));
      return;
    }
    // This is -1 when the bench is full. Heroes who are not here yet then weigh 0, so only a raise
    // can be drawn and -1 is never used as a place below. A quality's chance is split evenly: 60
    // shared by three heroes gives 20 each. The share of a hero at the highest level is not handed
    // to his own quality but drops out of the whole sum.
    const free = this.poolHero.indexOf(null);
    const figures = [...this.poolHero, ...level.fieldHero];
    const figureOf = (id: number) => figures.find(figure => figure?.configData.id === id);
    const { probability } = level.configData;
    const heroes = HeroConfig.filter(({ quality }) => probability[quality] > 0);
    // Nobody is drawn who can neither come nor be raised.
    const weights = heroes.map(({ id, quality }) => {
      const figure = figureOf(id);
      const isPossible = figure ? figure.curLevel < HeroControl.MAX_LEVEL : free >= 0;
      return isPossible ? probability[quality] / heroes.filter(other => other.quality === quality).length : 0;
    });
    // If every hero is here, all must be at the highest level; otherwise somebody is missing and
    // only a full bench can keep him out.
    if (weights.every(weight => weight === 0)) {
      const areAllHere = heroes.every(({ id }) => figureOf(id));
      Tools_UI.Tip(LangManager.getLang(areAllHere ? '本关武将均已满级' : '备战席已满，先派武将上阵'));
      return;
    }
    const { id } = heroes[this.RandomIndex(weights)];
    const owned = figureOf(id);
    if (owned) owned.levelUp();
    else {
      const node = this.CreateHero(id);
      this.poolHero[free] = node.getComponent(HeroControl);
      this.poolNode[free].addChild(node);
    }
    // Paid only here, after every refusal has returned, so a failed attempt costs nothing.
    StorageData.MoneyVal -= PRICE;
    StorageData.Guide_1 = true;
    SoundManager.play(SoundManager.SoundConfig.upgrade);
    Tools_UI.Tip(LangManager.getLang(owned ? '武将升级成功' : '武将招募成功'));
  }

  /**
   * Draws an index in proportion to its weight. For weights 20, 0, 30 and a random 0.5, left
   * starts at 25, falls to 5, stays at 5 and ends at -25, which gives index 2. At least one weight
   * must be above 0, which Recruit checks first.
   */
  RandomIndex(weights: readonly number[]): number {
    let left = Math.random() * weights.reduce((sum, weight) => sum + weight, 0);
    const index = weights.findIndex(weight => {
      left -= weight;
      return left < 0;
    });
    // Rounding may leave a tiny rest after the last weight; the last one that can be drawn then
    // takes it.
    return index < 0 ? weights.findLastIndex(weight => weight > 0) : index;
  }

  CreateHero(id: number): Sprite {
    const node = this.prefabHero!.create();
    node.mouseEnabled = true;
    // HeroControl reads this row in onAwake, so it is set before the node is put on the bench.
    node.getComponent(HeroControl)!.configData = HeroConfig.find(hero => hero.id === id)!;
    return node;
  }

  MouseDown(press: Press): void {
    this.isPressed = true;
    this.MouseMove(press);
  }

  /**
   * The first hero found under the finger stays chosen until it is lifted, even when it passes
   * over others. A press that began on empty ground picks up the first hero it meets.
   */
  MouseMove(press: Press): void {
    if (!this.isPressed) return;
    const at = new Point(press.stageX, press.stageY - stage.y);
    this.selectedNode ??= this.figureAt(at);
    const node = this.selectedNode;
    if (!node) return;
    const { x, y } = node.parent!.fromStage(at);
    // Puts the middle of his lower edge under the finger, measured in his parent, which is a bench
    // place or box_objs. A node 100 wide and 140 high with the finger at 200, 300 goes to 150,
    // 160.
    node.x = x - node.width / 2;
    node.y = y - node.height;
  }

  private figureAt(at: Point): Sprite | null {
    const figures = [...this.poolHero, ...this.levelControl!.fieldHero];
    const hero = figures.find(figure => figure && this.isInside(at, figure.owner));
    if (!hero) return null;
    hero.range!.visible = true;
    return hero.owner;
  }

  /**
   * Drops the hero on a free place near enough, or sends him back. A taken place is skipped, his
   * own included, so startPos then still holds where he came from.
   */
  MouseUp(): void {
    this.isPressed = false;
    const node = this.selectedNode;
    const level = this.levelControl!;
    if (!node) return;
    this.selectedNode = null;
    const hero = node.getComponent(HeroControl)!;
    const middle = node.toStage(new Point(node.height / 2, node.height / 2));
    level.pointsHero.forEach((place, i) => {
      if (level.fieldHero[i] || !this.isInside(middle, place, true)) return;
      // He leaves his old place before he takes the new one; the other way round, the search for
      // his node could find and clear the new entry.
      this.RemoveHero(node, level.box_objs!);
      level.AddHero(node, i);
      hero.startPos = { x: place.x, y: place.y };
      hero.isRun = true;
    });
    this.poolNode.forEach((place, i) => {
      if (this.poolHero[i] || !this.isInside(middle, place, true)) return;
      this.RemoveHero(node, place);
      this.poolHero[i] = hero;
      place.addChild(node);
      hero.startPos = { x: 0, y: 0 };
      hero.isRun = false;
    });
    node.x = hero.startPos.x;
    node.y = hero.startPos.y;
    hero.range!.visible = false;
  }

  RemoveHero(node: Sprite, parent: Sprite): void {
    this.levelControl!.RemoveHero(node);
    const index = this.poolHero.findIndex(hero => hero?.owner === node);
    if (index >= 0 && node.parent !== parent) this.poolHero[index] = null;
  }

  /** Whether a place of the stage lies on a node; or, of a free place for heroes, near enough. */
  isInside({ x, y }: Point, node: Sprite, isDown = false): boolean {
    const from = node.toStage();
    const { width, height } = node;
    if (!isDown) return x >= from.x && x <= from.x + width && y >= from.y && y <= from.y + height;
    // Reaches beyond the place on all sides and goes by its height alone: one 100 high at 0, 0
    // accepts x from -50 to 150 and y from -50 to 120.
    return x >= from.x - 0.5 * height && x <= from.x + 1.5 * height && y >= from.y - 0.5 * height && y <= from.y + 1.2 * height;
  }

  override onUpdate(): void {
    const { Guide_1, Guide_2, MoneyVal, CurLevelVal } = StorageData;
    this.guid_1!.visible = !Guide_1;
    this.guid_2!.visible = Guide_1 && !Guide_2;
    const level = this.levelControl;
    this.text_boci!.text = level
      ? LangManager.getLangArg('波数: {1} / {2}', [level.batchCount + 1, level.configData.dogface.length])
      : LangManager.getLang('波数: 0/0');
    this.moneyVal!.text = MoneyVal;
    this.levels.forEach((label, i) => {
      // On level 1 the first label would be 0, so it gets a blank; the others read 1 and 2.
      label.text = CurLevelVal + i - 1 || ' ';
    });
    // How many recruitments the coins pay for: 47 coins make 3, and below 15 the badge is hidden.
    const count = Math.floor(MoneyVal / PRICE);
    this.hong_dian!.visible = count > 0;
    this.hong_dian_val!.text = count;
  }
}

registerComponent('GameUI', GameUI);

declare global {
  interface SceneComponents {
    GameUI: GameUI;
  }
}
