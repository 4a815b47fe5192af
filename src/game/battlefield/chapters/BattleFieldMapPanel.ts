/*
 * Shows the great map with its chapters, which can be dragged within limits, and below it the
 * player's marching army. Showing the panel sends two questions: the list of chapters fills the
 * items and routes, the line-up says which heroes march. Their answers may come in either order,
 * and each redraws the march from what is stored. Items read nowMap and isDragged from here.
 */
import { CombatDefine } from '../../../core';
import { Event, type Press, stage, view } from '../../../engine';
import { type GBMapNet, type Handlers, listen, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { March } from '../../campaign/March';
import { features } from '../../features';
import { HeroData } from '../../hero/HeroData';
import './BattleFieldMapItem';
import { places } from './plan';

type Army = Parameters<Handlers['GardenBattleHandler']['GC_GARDEN_BATTLE_QUERY_LIST']>[2][number];

const CAMPAIGN = CombatDefine.COMBAT_TYPE1;
/** How far the great map can be moved. */
const LEFT = -634;
const TOP = -333;
const STAGE = 1280;
/** A press that moves further is no tap. */
const DRAG = 10;

const STRIP = 1440;
const STEP = 2;
const TICK = 10;

/** The great map: the player chooses a chapter, and below his army marches. */
export class BattleFieldMapPanel extends Panel {
  static readonly instance = new BattleFieldMapPanel();
  static readonly MAXITEM_CNT = places.length;
  uiClass = view('battlefield/BattleFieldMapPanel');
  override res = ['battlefield'];

  /**
   * Null until the first answer; afterwards it keeps the last one, even while the panel is closed.
   */
  nowMap: GBMapNet | null = null;
  /** The present press moves the map. */
  isDragged = false;
  private atkArmy: readonly Army[] = [];
  private mountX = 0;
  private mountY = 0;
  /** The campaign's line-up. */
  private team: readonly number[] = [];
  private march!: March;
  private last = { x: 0, y: 0 };
  private moved = 0;

  override onFirst(): void {
    this.setFull();
    this.march = new March(this.ui.boxDi, this.ui.boxDi);
    this.ui.imgMap.on(Event.MOUSE_DOWN, this, this.onStartDrag);
  }

  override onShow(): void {
    const { imgMap } = this.ui;
    imgMap.x = 0;
    imgMap.y = TOP;
    // Hidden until the answer comes, so that nothing out of date from the last visit is shown.
    for (const node of [...this.items, ...this.routes]) node.visible = false;
    // Only other screens have asked who marches in front.
    Msg.CG_COMBAT_POS_QUERY_INDEX(CAMPAIGN);
    Msg.CG_GARDEN_BATTLE_QUERY_LIST();
    this.whileShown(TICK, this.moveMap);
  }

  override onHide(): void {
    // The panel can close in the middle of a drag, and the listeners on the stage would otherwise
    // live on.
    this.onStopDrag();
    for (const item of this.items) item.clear();
    Msg.CG_GARDEN_BATTLE_QUERY();
  }

  private get items() {
    return places.map((_, i) => this.ui[`item${i}`]);
  }

  private get routes() {
    return places.map((_, i) => this.ui[`imgLine${i}`]);
  }

  GC_GARDEN_BATTLE_QUERY_LIST(
    nowMap: GBMapNet,
    listMap: readonly GBMapNet[],
    atkArmy: readonly Army[],
    mountX: number,
    mountY: number,
  ): void {
    // Stored before the items are filled, because they compare themselves with nowMap, and also
    // when the panel is closed.
    this.nowMap = nowMap;
    this.atkArmy = atkArmy;
    this.mountX = mountX;
    this.mountY = mountY;
    if (!this.inStage()) return;
    const { imgMap } = this.ui;
    // Chapters match the items by position. Where the list is shorter, the remaining items and
    // their routes stay hidden.
    this.items.forEach((item, i) => {
      const chapter = listMap[i];
      const isCurrent = chapter?.mapID === nowMap.mapID;
      item.visible = chapter !== undefined;
      // The way to a chapter is drawn once the chapter is open.
      this.routes[i].visible = chapter !== undefined && (chapter.progress > 0 || isCurrent);
      if (!chapter) return;
      item.setData(chapter);
      if (!isCurrent) return;
      // Puts the current chapter at the upper left, as far as the limits applied below allow: an
      // item at x = 900 asks for -900 and gets -634.
      imgMap.x = -item.x;
      imgMap.y = -item.y;
    });
    this.moveMapLimite();
    this.createHero();
  }

  /** Whose heroes march in front. */
  setTeam(team: readonly number[]): void {
    this.team = team;
    if (this.inStage() && this.nowMap) this.createHero();
  }

  // The map is dragged.

  private onStartDrag({ stageX, stageY }: Press): void {
    this.last = { x: stageX, y: stageY };
    this.moved = 0;
    // Reset on the next press and not on release, because the click that follows a release still
    // has to see that the map was dragged.
    this.isDragged = false;
    // Listening on the stage keeps the drag going when the pointer leaves the picture.
    stage.on(Event.MOUSE_MOVE, this, this.onMoveDrag);
    stage.on(Event.MOUSE_UP, this, this.onStopDrag);
    stage.on(Event.MOUSE_OUT, this, this.onStopDrag);
  }

  private onMoveDrag({ stageX, stageY }: Press): void {
    const { imgMap } = this.ui;
    const x = stageX - this.last.x;
    const y = stageY - this.last.y;
    // Adds up the path and not the distance from the start: 6 to the right and 6 back make 12,
    // which is more than DRAG and so no tap.
    this.moved += Math.hypot(x, y);
    this.isDragged ||= this.moved > DRAG;
    imgMap.x += x;
    imgMap.y += y;
    // Follows the pointer even where a limit holds the map, so the map moves at once when the
    // pointer turns back.
    this.last = { x: stageX, y: stageY };
    this.moveMapLimite();
  }

  private onStopDrag(): void {
    stage.off(Event.MOUSE_MOVE, this, this.onMoveDrag);
    stage.off(Event.MOUSE_UP, this, this.onStopDrag);
    stage.off(Event.MOUSE_OUT, this, this.onStopDrag);
  }

  private moveMapLimite(): void {
    const { imgMap } = this.ui;
    imgMap.x = Math.min(Math.max(imgMap.x, LEFT), 0);
    // The upper limit falls as the stage grows: 0 at a height of 1280, -120 at 1400.
    imgMap.y = Math.min(Math.max(imgMap.y, TOP), STAGE - stage.height);
  }

  // The army.

  private moveMap(): void {
    const { imgDi1, imgDi2 } = this.ui;
    imgDi1.x -= STEP;
    if (imgDi1.x < -STRIP) imgDi1.x = STRIP;
    // The second strip is placed beside the first on the side that needs covering: with the first
    // at 500 it stands at -940, with the first at -1000 at 440.
    imgDi2.x = imgDi1.x + (imgDi1.x >= 0 ? -STRIP : STRIP);
  }

  private createHero(): void {
    // Places in the line-up without hero data are dropped.
    const heroes = this.team.flatMap(index => HeroData.getGridDataByIndex(index)?.body ?? []);
    this.march.show({
      armies: this.atkArmy,
      // Soldiers march also where no heroes lead them.
      heroes: heroes.length > 0 ? heroes : [''],
      foes: [],
      boss: '',
      mount: { x: this.mountX, y: this.mountY },
    });
  }
}

declare global {
  interface Features {
    BattleFieldMapPanel: BattleFieldMapPanel;
  }
}

// Items and other code find the panel here, so this module has to be imported before they look for
// it.
features.BattleFieldMapPanel = BattleFieldMapPanel.instance;
listen('CombatHandler', { GC_COMBAT_POS_QUERY_INDEX: team => BattleFieldMapPanel.instance.setTeam(team) });
