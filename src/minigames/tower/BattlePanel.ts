import { LangManager, Utils } from '../../core';
import {
  type Button,
  Event,
  type Label,
  Picture,
  type Press,
  type Sprite,
  stage,
  Tween,
  timer,
  type View,
  view,
} from '../../engine';
import { features } from '../../game/features';
import { askOnce, type ItemData, isAsked, Msg, type ServerFields } from '../../net';
import { Panel, StageMaskPanel } from '../../ui';
import { playSound } from '../playSound';
import { Climber } from './Climber';
import { type EndPanel, GGEnd, grounds, ShenmoEnd } from './EndPanel';
import { Sky } from './Sky';

type Layer = ServerFields['GC_SHENMOHUANJING_COPY_DO']['layerList'][number];
type Grid = Layer['nowGridList'][number];

const OWN_SIDE = 1;
/** Stages up to this one are played to the end. */
const NO_WAY_BACK = 6;

/** So many floors are as high as the screen. */
const FLOORS = 6;
const FLOOR_WIDTH = 254;
const FLOOR_HEIGHT = 129;
const TREASURE_X = 210;
/** A drop this near to the middle of a floor is meant for it; one this near to where the drag began is none. */
const NEAR = 80;

/** In ms. */
const SLIDE = 200;
const SINK = 500;
const STRIKE = 800;
const REST = 1000;

/** How far below its floor's top a treasure lies, and its scale. */
const treasures: Record<number, [down: number, scale: number]> = {
  50002: [70, 0.2],
  50003: [30, 0.25],
  50005: [60, 0.2],
  50006: [70, 0.2],
};

/** A floor with what is on it. Whoever was beaten, or was taken, is hidden. */
interface Floor {
  grid: Grid;
  picture: Picture;
  being: Sprite | null;
}

/** The floors of one side, the lowest first. */
interface Column {
  side: number;
  /** Where the floors begin, and where those on them stand. */
  x: number;
  figureX: number;
  picture: string;
  floors: Floor[];
}

interface Look {
  /** The pictures of the floors. */
  floor: string;
  body: string;
  /** Whether treasures tell what they are worth. */
  countsTreasures: boolean;
}

/** A stage: the player's figure is dragged to a treasure or to a foe, and the server tells what comes of it. */
abstract class BattlePanel extends Panel {
  abstract override uiClass: new () => View & { bg: Sprite; btnBack: Button; txtStage: Label };
  override res = grounds;
  protected abstract readonly look: Look;
  protected abstract readonly end: EndPanel;
  private nowCopy = 0;
  private layerList: readonly Layer[] = [];
  private own!: Column;
  private foes!: Column;
  private myRole!: Climber;
  /** Where the drag began. */
  private startX = 0;
  private startY = 0;
  /** Whom the player chose last. */
  private failGidID = 0;

  GC_SHENMOHUANJING_COPY_DO(_mapID: number, nowCopy: number, layerList: readonly Layer[]): void {
    this.nowCopy = nowCopy;
    this.layerList = layerList;
    if (!this.inStage()) this.open();
  }

  GC_SHENMOHUANJING_COPY_FIGHT(side: number, gidID: number): void {
    if (!this.inStage()) return;
    StageMaskPanel.instance.open();
    this.strike(this.myRole);
    const floor = this.columnOf(side).floors.find(({ grid }) => grid.gidID === gidID);
    // Not the screen's own: it opens again also when the player has left.
    timer.after(STRIKE, StageMaskPanel.instance, () => StageMaskPanel.instance.close());
    timer.after(STRIKE, this, () => {
      if (!floor?.being) return;
      floor.being.visible = false;
      this.myRole.power += floor.grid.zhandouli;
      this.myRole.play(10160, 0, 50, 0.3);
      playSound('score');
    });
  }

  GC_SHENMOHUANJING_COPY_GRID_SHOW(side: number, showGrid: Grid): void {
    if (!this.inStage()) return;
    timer.after(REST, this, () => {
      const column = this.columnOf(side);
      const { picture, being } = this.addFloor(column, showGrid);
      if (side !== OWN_SIDE) return;
      picture.x = -FLOOR_WIDTH;
      being!.alpha = 0;
      Tween.to(picture, { x: column.x }, SLIDE);
      Tween.to(being!, { alpha: 1 }, 0, null, null, SLIDE);
    });
  }

  GC_SHENMOHUANJING_COPY_ISWIN(reward: readonly ItemData[]): void {
    if (this.inStage()) {
      this.myRole.mouseEnabled = false;
      if (reward.length === 0) this.fall();
    }
    // Not the screen's own: the result comes also when the player has just left.
    timer.after(REST, this.end, () => {
      this.close();
      this.end.show(reward);
    });
  }

  override onFirst(): void {
    this.setFull();
  }

  override onShow(): void {
    const { btnBack, txtStage } = this.ui;
    btnBack.visible = this.nowCopy > NO_WAY_BACK;
    txtStage.text = LangManager.getLangArg('第{1}关', [this.nowCopy]);
    const [own, foes] = this.layerList;
    this.own = this.addColumn(own.side);
    this.foes = this.addColumn(foes.side);
    for (const grid of foes.nowGridList) this.addFloor(this.foes, grid);
    for (const grid of own.nowGridList) this.addFloor(this.own, grid);
  }

  override onHide(): void {
    timer.clearAll(this);
    for (const node of [...this.ui.bg.children]) node.destroy();
  }

  private addColumn(side: number): Column {
    const { floor } = this.look;
    return side === OWN_SIDE
      ? { side, x: 49, figureX: 160, picture: `${floor}_2.png`, floors: [] }
      : { side, x: 390, figureX: 560, picture: `${floor}_1.png`, floors: [] };
  }

  private columnOf(side: number): Column {
    return side === this.own.side ? this.own : this.foes;
  }

  private get floorHeight(): number {
    return this.ui.height / FLOORS;
  }

  /** The upper edge of a floor. */
  private topOf(index: number): number {
    return this.ui.height - this.floorHeight * (index + 1);
  }

  private addFloor(column: Column, grid: Grid): Floor {
    const top = this.topOf(column.floors.length);
    const picture = new Picture(`res/image/com/shenmo/${column.picture}`);
    picture.x = column.x;
    picture.y = top;
    // In front of them stand those who are there.
    this.ui.bg.addChildAt(picture, 0);
    const floor = { grid, picture, being: this.addBeing(column, grid, top) };
    column.floors.push(floor);
    return floor;
  }

  private addBeing(column: Column, { body, zhandouli }: Grid, top: number): Sprite | null {
    const { bg } = this.ui;
    if (column === this.own && body !== 0) {
      const [down, scale] = treasures[body] ?? [30, 0.2];
      const treasure = Utils.playMagic(bg, TREASURE_X, top + down, body, undefined, true, scale);
      if (this.look.countsTreasures) treasure.setZLNum(zhandouli, '#45ef6a');
      return treasure;
    }
    const climber = bg.addChild(new Climber(body || this.look.body, zhandouli, column !== this.own));
    climber.x = column.figureX;
    climber.y = top + 40;
    if (column !== this.own) return climber;
    this.myRole = climber;
    climber.on(Event.MOUSE_DOWN, this, this.lift);
    climber.on(Event.DRAG_END, this, this.putDown);
    return null;
  }

  private lift(): void {
    const { myRole } = this;
    if (isAsked('GC_SHENMOHUANJING_COPY_FIGHT')) return;
    this.startX = myRole.x;
    this.startY = myRole.y;
    this.ui.bg.addChild(myRole);
    myRole.startDrag();
    stage.once(Event.MOUSE_UP, this, this.onRelease);
  }

  /** Called off, the player has chosen nobody. */
  private onRelease({ calledOff }: Press): void {
    if (calledOff) this.putBack();
  }

  private putBack(): void {
    this.myRole.x = this.startX;
    this.myRole.y = this.startY;
  }

  private putDown(): void {
    const { myRole } = this;
    const floor = this.findFloor();
    if (!floor) {
      this.putBack();
      return;
    }
    myRole.x = floor.picture.x + FLOOR_WIDTH / 2 - 40;
    myRole.y = floor.picture.y + FLOOR_HEIGHT / 2 - 24;
    const sinks = this.dropEmptied(floor);
    if (sinks === 0) {
      this.choose(floor);
      return;
    }
    myRole.mouseEnabled = false;
    Tween.to(myRole, { y: myRole.y + sinks }, SINK, null, () => {
      myRole.mouseEnabled = true;
      this.choose(floor);
    });
  }

  /** The one that the figure was dropped on, if there is still somebody or something. */
  private findFloor(): Floor | undefined {
    const { x, y } = this.myRole;
    if (Math.hypot(x - this.startX, y - this.startY) <= NEAR) return undefined;
    const away = ({ picture }: Floor) => Math.hypot(picture.x + FLOOR_WIDTH / 2 - x, picture.y + FLOOR_HEIGHT / 2 - y);
    const near = [...this.foes.floors, ...this.own.floors].filter(floor => floor.being?.visible && away(floor) < NEAR);
    return near.sort((a, b) => away(a) - away(b))[0];
  }

  /** Takes away the floors whose foes were beaten. Those above sink; the answer tells by how much the chosen one does. */
  private dropEmptied(chosen: Floor): number {
    const { floors } = this.foes;
    const standing = floors.filter(({ being }) => being!.visible);
    for (const { picture, being } of floors) {
      if (being!.visible) continue;
      being!.destroy();
      if (picture === floors.at(-1)!.picture) picture.destroy();
      else Tween.to(picture, { x: this.ui.width }, SLIDE, null, () => picture.destroy());
    }
    const sunk = (floor: Floor) => (floors.indexOf(floor) - standing.indexOf(floor)) * this.floorHeight;
    for (const floor of standing)
      for (const node of [floor.picture, floor.being!]) if (sunk(floor) > 0) Tween.to(node, { y: node.y + sunk(floor) }, SINK);
    this.foes.floors = standing;
    return standing.includes(chosen) ? sunk(chosen) : 0;
  }

  private choose({ grid: { gidID } }: Floor): void {
    const { side } = this.foes.floors.some(({ grid }) => grid.gidID === gidID) ? this.foes : this.own;
    this.failGidID = gidID;
    const answers = ['GC_SHENMOHUANJING_COPY_FIGHT', 'GC_SHENMOHUANJING_COPY_ISWIN'] as const;
    askOnce(answers, () => Msg.CG_SHENMOHUANJING_COPY_FIGHT(side, gidID));
  }

  private strike(attacker: Climber): void {
    attacker.attack();
    timer.after(500, this, () => {
      playSound('attack2');
      attacker.play(810802, 180, -20, 0.5);
    });
  }

  /** The one whom he chose was too strong. */
  private fall(): void {
    const foe = this.foes.floors.find(({ grid }) => grid.gidID === this.failGidID)?.being;
    if (!(foe instanceof Climber)) return;
    this.strike(foe);
    timer.after(STRIKE, this, () => {
      this.myRole.visible = false;
    });
  }
}

export class ShenmoBattlePanel extends BattlePanel {
  static readonly instance = new ShenmoBattlePanel();
  uiClass = view('zhengzhan/shenmohuanjing/ShenmoBattlePanel');
  protected readonly look = { floor: 'taizi', body: '205012', countsTreasures: false };
  protected readonly end = ShenmoEnd.instance;
}

export class GGBattlePanel extends BattlePanel {
  static readonly instance = new GGBattlePanel();
  uiClass = view('zhengzhan/guoguanzhanjiang/GGBattlePanel');
  protected readonly look = { floor: 'taizi2', body: '605010', countsTreasures: true };
  protected readonly end = GGEnd.instance;
  private readonly sky = new Sky();

  override onShow(): void {
    super.onShow();
    this.sky.show(this.ui.bg);
  }

  override onHide(): void {
    this.sky.hide();
    super.onHide();
  }
}

features.ShenmoBattlePanel = ShenmoBattlePanel.instance;
features.GGBattlePanel = GGBattlePanel.instance;
