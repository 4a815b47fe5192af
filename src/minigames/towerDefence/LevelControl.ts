/*
 * Plays one level: soldiers come in waves, and the level is lost when the gate has no strength
 * left or won when the last wave is gone. GameUI sets configData, and the first hero placed by
 * AddHero starts the waves. Timers bring the soldiers one by one, while onUpdate watches for the
 * end of a wave or of the level. Soldiers report by events that they fell or reached the gate, and
 * either way they leave fieldDogface, the list that tells whether a wave is over.
 */
import { Component, type Label, type Prefab, registerComponent, type Sprite, timer } from '../../engine';
import { DogfaceControl } from './DogfaceControl';
import { EventName, events } from './events';
import { GameOverUI } from './GameOverUI';
import { HeroControl } from './HeroControl';
import { StorageData } from './StorageData';
import { Tools_UI } from './Tools_UI';
import { DogfaceConfig, type Level } from './tables';

/**
 * Enough for two heroes at the price of 15 in GameUI.
 */
const START_MONEY = 30;
/** In ms: between two soldiers, before a further wave, and before the result shows. */
const INTERVAL = 1000;
const PAUSE = 2000;
const END = 1000;

/** A level, from the first hero beside the road to its end. */
export class LevelControl extends Component {
  /** The play screen lays it below all that is its own. */
  ground: Sprite | null = null;
  box_objs: Sprite | null = null;
  box_points: Sprite | null = null;
  box_path: Sprite | null = null;
  playerHP: Label | null = null;
  prefabDogface: Prefab | null = null;

  isRun = false;
  /** Won or lost. A hero who is still placed then starts nothing. */
  private isOver = false;
  /** On each place; nobody on a free one. */
  fieldHero: (HeroControl | null)[] = [];
  fieldDogface: DogfaceControl[] = [];
  pointsHero: readonly Sprite[] = [];
  pathsDogface: { x: number; y: number }[] = [];
  configData!: Level;
  /** The present wave, and how many of it have come. */
  batchCount = 0;
  appearCount = 0;
  isOutput = false;
  palyerHP = 10;

  override onAwake(): void {
    events.on(EventName.DogfaceDeath, this, this.onDeath);
    events.on(EventName.DogfaceAttack, this, this.onAttack);
  }

  override onStart(): void {
    this.InitLevel();
  }

  override onDestroy(): void {
    events.offAll(this);
  }

  /**
   * Needs configData. fieldHero gets one entry for each place, so one index serves both lists.
   */
  InitLevel(): void {
    this.palyerHP = this.configData.hp;
    StorageData.MoneyVal = START_MONEY;
    this.pointsHero = this.box_points!.children;
    this.fieldHero = this.pointsHero.map(() => null);
    this.pathsDogface = this.box_path!.children.map(({ x, y }) => ({ x, y }));
    this.onUpdatePlayerHPUI();
  }

  RunLevel(): void {
    if (this.isRun || this.isOver) return;
    this.isRun = true;
    this.ShowBatch(0);
  }

  /**
   * The pause comes on top of the interval before the first soldier: he appears about 1000 ms
   * after the first hero is placed, but about 3000 ms after a wave is cleared.
   */
  ShowBatch(delay: number): void {
    this.appearCount = 0;
    timer.once(delay, this, this.ShowAppear, [INTERVAL]);
  }

  ShowAppear(interval: number): void {
    if (this.isRun) timer.once(interval, this, this.appear, [interval]);
  }

  private appear(interval: number): void {
    const [type, count] = this.configData.dogface[this.batchCount];
    if (this.appearCount >= count) return;
    this.appearCount++;
    this.AddEnmey(type);
    this.ShowAppear(interval);
    this.isOutput = true;
  }

  AddEnmey(type: number): void {
    const node = this.prefabDogface!.create();
    const dogface = node.getComponent(DogfaceControl)!;
    this.fieldDogface.push(dogface);
    dogface.configData = DogfaceConfig.find(({ id }) => id === type)!;
    // All soldiers share this one array, so none of them may change it.
    dogface.movePath = this.pathsDogface;
    this.box_objs!.addChild(node);
  }

  /**
   * Every placed hero asks for the start, but RunLevel ignores this while the level runs or once
   * it is over.
   */
  AddHero(node: Sprite, index: number): void {
    this.RunLevel();
    const hero = node.getComponent(HeroControl)!;
    const place = this.pointsHero[index];
    this.fieldHero[index] = hero;
    place.childNamed('icon_points')!.visible = false;
    hero.box_spine!.scaleX = place.name === 'points_r' ? -1 : 1;
    this.box_objs!.addChild(node);
    StorageData.Guide_2 = true;
  }

  RemoveHero(node: Sprite): void {
    const index = this.fieldHero.findIndex(hero => hero?.owner === node);
    if (index < 0) return;
    this.pointsHero[index].childNamed('icon_points')!.visible = true;
    this.fieldHero[index] = null;
  }

  onUpdatePlayerHPUI(): void {
    this.playerHP!.text = `${this.palyerHP}/${this.configData.hp}`;
  }

  StopLevel(): void {
    timer.clearAll(this);
    this.isRun = false;
  }

  override onUpdate(): void {
    if (!this.isRun) return;
    // Comes before the check for a win: if the very last soldier takes the last of the gate's
    // strength, the field is empty too, yet the level is lost.
    if (this.palyerHP <= 0) {
      this.end(false);
      return;
    }
    const { dogface } = this.configData;
    // An empty field is not enough. If the first of 5 soldiers falls before the second comes,
    // appearCount is 1 and the wave goes on; during the pause it is 0 again, so the next wave is
    // not taken for cleared.
    const isClear = this.isOutput && this.appearCount >= dogface[this.batchCount][1] && this.fieldDogface.length === 0;
    if (!isClear) return;
    if (this.batchCount + 1 >= dogface.length) {
      this.end(true);
      return;
    }
    this.batchCount++;
    this.isOutput = false;
    this.ShowBatch(PAUSE);
  }

  /**
   * StopLevel clears all timers of this level, so the one for the result must be set after it.
   */
  private end(isWin: boolean): void {
    this.StopLevel();
    this.isOver = true;
    timer.once(END, this, this.tellEnd, [isWin]);
  }

  private tellEnd(isWin: boolean): void {
    // Set before the events, because GameOverUI reads it as soon as ShowGameOverUI arrives.
    GameOverUI.isWin = isWin;
    events.emit(isWin ? EventName.LevelWin : EventName.LevelErr);
    events.emit(EventName.ShowGameOverUI);
    events.emit(EventName.HideGameUI);
  }

  private onDeath(dogface: DogfaceControl): void {
    StorageData.MoneyVal += dogface.configData.price;
    this.forget(dogface);
  }

  private onAttack([cost, dogface]: [cost: number, dogface: DogfaceControl]): void {
    // Kept at 0 or above, so a cost of 3 with 2 left shows 0 and not -1.
    this.palyerHP = Math.max(this.palyerHP - cost, 0);
    this.forget(dogface);
    this.onUpdatePlayerHPUI();
    Tools_UI.pop(this.playerHP!, 1.6);
  }

  private forget(dogface: DogfaceControl): void {
    this.fieldDogface = this.fieldDogface.filter(other => other !== dogface);
  }
}

registerComponent('LevelControl', LevelControl);

declare global {
  interface SceneComponents {
    LevelControl: LevelControl;
  }
}
