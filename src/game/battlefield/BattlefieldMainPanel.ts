/*
 * Keeps the battlefield state the server last told, draws points, walls and armies from it on an
 * isometric map, and turns the player's taps into requests. Opening waits until both the state and
 * the supplies are there, in whichever order they come; later answers are stored and redraw the
 * screen only while it is on stage. The map calls back into onMapComplete when it has loaded, and
 * the points are drawn there before the armies, which need the points' units. Hiding takes down
 * timers, armies and map, so the next showing builds them anew.
 */
import {
  Action,
  features,
  GameEvent,
  GameEventManager,
  Global,
  HelpDefine,
  Hero,
  LangManager,
  type Magic,
  RoleAttr,
  Utils,
} from '../../core';
import { Event, timer, view } from '../../engine';
import { askOnce, DOUBLE_TAP, type GBFightLine, type GBMapNet, type GBPointNet, type ItemData, Msg } from '../../net';
import { Alert, CenterBroadcast, CommonBuyPanel, CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../ui';
import type { MapTile } from '../isometric/MapTile';
import type { MapUnit } from '../isometric/MapUnit';
import { ArmyLine, type Life } from './armies/ArmyLine';
import { BattlefieldMap } from './BattlefieldMap';
import { BattleFieldMapPanel } from './chapters/BattleFieldMapPanel';
import { BattlefieldLogPanel } from './log/BattlefieldLogPanel';
import { BattlefieldQuickBattlePanel } from './points/BattlefieldQuickBattlePanel';
import { PointType } from './pointTypes';
import { BattlefieldRankPanel } from './rewards/BattlefieldRankPanel';
import { BattlefieldRewardPanel } from './rewards/BattlefieldRewardPanel';
import { BattlefieldHelpPanel } from './support/BattlefieldHelpPanel';

const BACKGROUND = 'res/cave/bg/1.jpg';
const INGOTS = 'res/image/com/equipment/102.png';
const CLOUD = 20_000;
const TARGET = 10_051;
const GLOW = 900_510;
const GLOW_SCALE = 0.35;
const SWEEP_Y = -150;
const FIRST_CHAPTER = 10_001;
const FINISHED = 100;
/**
 * Fight lines beyond the fourth are not drawn, as the view has only boxArmy0 to boxArmy3.
 */
const SLOTS = 4;
/** How far from the middle of the screen, to the left and to the right, a figure is neither cut nor covered by the buttons. */
const CLEAR = { left: 280, right: 150 };

/** The battlefield: the player takes its points one after the other with his armies. */
export class BattlefieldMainPanel extends Panel {
  static readonly instance = new BattlefieldMainPanel();
  uiClass = view('battlefield/BattlefieldMainPanel');
  override res = ['battlefield', 'res/image/com/config/battlefield/BattleFieldHpItem.json'];

  /** The next answer opens the screen. */
  isToOpen = false;
  /** The point to fight next; 0 when all are beaten. */
  nextFightID = 0;
  pointList: readonly GBPointNet[] = [];
  nowMap: GBMapNet | null = null;
  ZCL: ItemData | null = null;
  ZCLMaxCnt = 0;
  redFlag = 0;
  readonly map = new BattlefieldMap();

  /**
   * Column and row on the map's grid, not pixels.
   */
  private heroX = 0;
  private heroY = 0;
  /**
   * The chapters next to the shown one; undefined where there is none.
   */
  private lastMap: GBMapNet | undefined;
  private nextMap: GBMapNet | undefined;
  private showCloud = false;
  /** When the next chapter opens, and when the next supplies come; 0 for never. */
  private opening = 0;
  private ZCLFreshTime = 0;
  /** The state has come since the player wanted to enter. */
  private isTold = false;
  /** The player's figure goes to where the server has placed it. */
  private isNotQuick = true;
  /**
   * The marker on the next enemy. It is replaced at each drawing of the points, so the old one has
   * to be disposed first.
   */
  private magicFight: Magic | null = null;

  /** Armies that are still to be drawn. */
  private fightLine: readonly GBFightLine[] = [];
  /**
   * Indexed by slot, as are curArmyId and the boxes; null once a slot has been cleared.
   */
  private lines: (ArmyLine | null)[] = [];
  private curArmyId: number[] = [];
  /** By the numbers of the armies. */
  private readonly lives = new Map<number, Life>();

  /** It opens when both the state and the supplies are known. */
  show(): void {
    this.isToOpen = true;
    // The old state no longer counts, so enter waits for a fresh one. Supplies known from earlier
    // are kept and don't hold up the opening.
    this.isTold = false;
    this.request(() => {
      Msg.CG_GARDEN_BATTLE_ZCL_QUERY();
      Msg.CG_GARDEN_BATTLE_QUERY();
    });
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    // At index 0 the map lies beneath the buttons and boxes.
    ui.addChildAt(this.map, 0);
    ui.btnTip.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_206));
    ui.btnBillboard.on(Event.CLICK, this, () => BattlefieldRankPanel.instance.open());
    ui.btnReward.on(Event.CLICK, this, () => BattlefieldRewardPanel.instance.open());
    ui.btnHelp.on(Event.CLICK, this, () => BattlefieldHelpPanel.instance.open());
    ui.btnShowMap.on(Event.CLICK, this, () => BattleFieldMapPanel.instance.open());
    ui.btnLog.on(Event.CLICK, this, this.openLog);
    ui.btnQuick.on(Event.CLICK, this, this.onQuick);
    ui.imgIcon.on(Event.CLICK, this, () => GameEventManager.event(GameEvent.OPEN_TIP, this.ZCL));
    ui.btnAdd.on(Event.CLICK, this, this.onAdd);
    ui.imgBefore.on(Event.CLICK, this, () => this.change(this.lastMap));
    ui.imgAfter.on(Event.CLICK, this, () => this.change(this.nextMap));
    // The listener gets the slot, not an army, so recall looks up who holds the slot at the moment
    // of the tap.
    this.boxes.forEach((box, i) => void box.on(Event.CLICK, this, this.recall, [i]));
  }

  /**
   * Runs when the panel opens and also when a new state comes while it is on stage.
   */
  override onShow(): void {
    const { ui, map, nowMap } = this;
    for (const box of this.boxes) box.visible = false;
    Msg.CG_GARDEN_BATTLE_OPEN();
    if (this.showCloud) Utils.playMagicOnce(ui, ui.width / 2, ui.height / 2, CLOUD);
    // Used up here, so a later showing doesn't repeat the effect unless the server asks for it
    // again.
    this.showCloud = false;
    ui.btnLog.visible = true;
    this.init();
    this.setZCL();
    this.updateRed();
    this.onTimerNext();
    this.whileShown(1000, this.tick);
    if (!nowMap) return;
    // Another chapter is loaded, and onMapComplete follows by itself. The same chapter is only
    // redrawn, and if it is still loading nothing is done, because its completion will draw the
    // latest state.
    if (map.mapID !== nowMap.mapID) {
      // Whoever marches there belongs to another land.
      this.clearArmy();
      // Set before loading, so that a second state for this chapter doesn't start the load again.
      map.mapID = nowMap.mapID;
      map.load(nowMap.mapBinID, BACKGROUND);
    } else if (!map.isLoading) this.onMapComplete();
  }

  override onHide(): void {
    timer.clearAll(this);
    this.clearArmy();
    this.lives.clear();
    this.endTarget();
    // No chapter has this number, so the next showing loads the emptied map again even if the
    // chapter is the same.
    this.map.mapID = -1;
    this.map.clear();
    this.isNotQuick = true;
    Msg.CG_GARDEN_BATTLE_CLOSE();
  }

  // What the server tells.

  GC_GARDEN_BATTLE_QUERY(
    heroX: number,
    heroY: number,
    nextFightID: number,
    pointList: readonly GBPointNet[],
    nowMap: GBMapNet,
    lastMap: readonly GBMapNet[],
    nextMap: readonly GBMapNet[],
    showCloud: number,
    openLeftTime: number,
  ): void {
    this.isNotQuick = true;
    this.heroX = heroX;
    this.heroY = heroY;
    this.nextFightID = nextFightID;
    this.pointList = pointList;
    this.nowMap = nowMap;
    // Neighbours come as lists of which the first entry counts; an empty list gives undefined.
    this.lastMap = lastMap[0];
    this.nextMap = nextMap[0];
    this.showCloud = showCloud !== 0;
    // Seconds left become a moment in ms: 90 gives now + 90000. The countdown can then run without
    // further messages.
    this.opening = Global.now + openLeftTime * 1000;
    this.isTold = true;
    if (this.isToOpen) this.enter();
    else if (this.inStage()) this.onShow();
  }

  private enter(): void {
    // Both answers call this, and the one that completes the pair opens the panel.
    if (!this.isTold || !this.ZCL) return;
    this.isToOpen = false;
    this.showAnswer();
  }

  GC_GARDEN_BATTLE_POINT_LIST(pointList: readonly GBPointNet[]): void {
    this.pointList = pointList;
    // Points alone leave the figure and the camera where they are; only a full state moves them.
    this.isNotQuick = false;
    if (this.inStage() && !this.map.isLoading) this.onMapComplete();
  }

  GC_GARDEN_BATTLE_ZCL_QUERY(ZCL: ItemData, ZCLMaxCnt: number, ZCLFreshTime: number): void {
    this.ZCL = ZCL;
    this.ZCLMaxCnt = ZCLMaxCnt;
    // Zero or less means that nothing is on its way, and setZCL then hides the countdown.
    this.ZCLFreshTime = ZCLFreshTime > 0 ? Global.now + ZCLFreshTime * 1000 : 0;
    if (this.isToOpen) this.enter();
    else if (this.inStage()) this.setZCL();
  }

  GC_GARDEN_BATTLE_BUY_ZCL_QUERY(price: number, curBuyCnt: number, maxBuyCnt: number): void {
    // With 5 allowed and 2 bought, 3 are left, and a count of 4 is refused below without asking
    // the server.
    const left = maxBuyCnt - curBuyCnt;
    const dialog = CommonBuyPanel.instance;
    // An offer that arrives after the screen was closed opens no dialog.
    if (!this.ZCL || !this.inStage()) return;
    dialog.setMaxCnt(left);
    dialog.setDesc(LangManager.getLangArg('今日可兑换次数：{1}', [left]));
    const buy = (count: number) => {
      // Where nothing is left, the dialog still offers one.
      if (count > left) CenterBroadcast.show(LangManager.getLang('今日购买次数已用完'));
      else askOnce('GC_GARDEN_BATTLE_ZCL_QUERY', () => Msg.CG_GARDEN_BATTLE_BUY_ZCL_DO(count));
    };
    dialog.show(this.ZCL, INGOTS, price, Hero.getAttr(RoleAttr.ZUANSHI), buy, 1, false, true, false);
  }

  GC_GARDEN_BATTLE_REWARD_RED(redFlag: number): void {
    this.redFlag = redFlag;
    if (this.inStage()) this.updateRed();
  }

  updateRed(): void {
    // Only the two lowest bits count: 1, 2 and 3 show the dot, while 4 & 3 is 0 and leaves it
    // hidden.
    this.ui.redReward.visible = (this.redFlag & 3) !== 0;
  }

  // The bars.

  init(): void {
    const { ui, nowMap, lastMap, nextMap } = this;
    if (this.ZCL) Utils.loadImage(ui.imgIcon, `res/image/com/equipment/${this.ZCL.icon}.png`);
    ui.imgName.text = nowMap?.mapName ?? '';
    ui.txtNowPlan.text = `${nowMap?.progress ?? 0}%`;
    ui.txtBefore.text = lastMap?.mapName ?? '初始章节';
    ui.txtBeforeDesc.text = lastMap ? `${lastMap.progress}%` : '';
    ui.txtBeforeDesc.visible = lastMap !== undefined;
    ui.imgAfter.visible = nextMap !== undefined;
    ui.txtAfter.text = nextMap?.mapName ?? '';
  }

  /**
   * Both countdowns are worked out from the clock rather than counted down, so a late or skipped
   * tick does no harm.
   */
  private tick(): void {
    this.onTimer();
    this.onTimerNext();
  }

  setZCL(): void {
    const { ui, ZCL, ZCLMaxCnt } = this;
    // This visibility is also the switch for onTimer, which returns at once while it is off, so it
    // must be set before the call below.
    ui.imgCountDown.visible = this.ZCLFreshTime > 0;
    ui.txtCount.text = `${ZCL?.cnt ?? 0}/${ZCLMaxCnt}`;
    ui.txtCountDown.text = '';
    this.onTimer();
  }

  onTimer(): void {
    const { imgCountDown, txtCountDown } = this.ui;
    if (!imgCountDown.visible) return;
    // Rounded down: with 900 ms left this is already 0, and the query goes out within the last
    // second.
    const left = Math.floor((this.ZCLFreshTime - Global.now) / 1000);
    txtCountDown.text = left > 0 ? Utils.toClockHMS(left) : '';
    if (left > 0) return;
    // Switched off before asking, so the query goes out once and not at every tick; the answer
    // sets a new time.
    imgCountDown.visible = false;
    this.ZCLFreshTime = 0;
    Msg.CG_GARDEN_BATTLE_ZCL_QUERY();
  }

  onTimerNext(): void {
    const { ui, nextMap, nowMap } = this;
    if (!nextMap || !nowMap) return;
    // Rounded up: with 900 ms left this is still 1, so the lock stays until the time is reached.
    const left = Math.ceil((this.opening - Global.now) / 1000);
    // The text depends on the current chapter being complete, the lock on the time alone.
    ui.txtAfterDesc.visible = nowMap.progress === FINISHED;
    ui.imgLock.visible = left > 0;
    ui.txtAfterDesc.text = left > 0 ? LangManager.getLangArg('{1}后开启', [Utils.toDateTwo(left)]) : `${nextMap.progress}%`;
  }

  onAdd(): void {
    Msg.CG_GARDEN_BATTLE_BUY_ZCL_QUERY();
  }

  private openLog(): void {
    this.ui.btnLog.visible = false;
    BattlefieldLogPanel.instance.open();
  }

  /** The log has been folded up. */
  showLogButton(): void {
    if (this.initFlag) this.ui.btnLog.visible = true;
  }

  private onQuick(): void {
    const { nowMap } = this;
    // Only the first chapter holds the player back: at 99 percent he gets the notice, at 100 or in
    // another chapter the list is requested.
    if (nowMap?.mapID === FIRST_CHAPTER && nowMap.progress < FINISHED)
      CenterBroadcast.show(LangManager.getLang('通关第一张地图后解锁'));
    else BattlefieldQuickBattlePanel.instance.request(() => Msg.CG_GARDEN_BATTLE_SAODANG_BATCH_QUERY());
  }

  /** The second tap of two would go on to the chapter behind it. */
  private change(chapter: GBMapNet | undefined): void {
    if (chapter) askOnce('GC_GARDEN_BATTLE_QUERY', () => Msg.CG_GARDEN_BATTLE_MAP_CHANGE(chapter.mapID), DOUBLE_TAP);
  }

  // The points.

  onMapComplete(): void {
    // Runs after a load and again for each redraw, so the figure and units that are already there
    // are reused.
    const { map, heroX: col, heroY: row } = this;
    this.endTarget();
    if (!map.hero) map.addHero(Hero.roleBase.body, { col, row }, 1);
    for (const point of this.pointList) this.showPoint(point);
    const target = this.pointList.find(({ id }) => id === this.nextFightID);
    // When all points are beaten there is no target, and neither figure nor camera is moved.
    if (this.isNotQuick && target) {
      if (target.id > 1) map.hero?.place({ col, row });
      this.lookAhead(target);
    }
    // Comes last, because lines that showArmy has held back can be drawn only once the points have
    // their units.
    this.showArmy();
  }

  /** Shows both the player's figure and his next enemy; if they stand too far apart, rather the one on the left. */
  private lookAhead({ posX, posY }: GBPointNet): void {
    const { grid, hero, camera } = this.map;
    if (!hero) return;
    const { x, y } = grid.centreOf({ col: posX, row: posY });
    const left = Math.min(hero.x, x);
    const right = Math.max(hero.x, x);
    // With figures at 0 and 400, the midpoint 200 would leave the right one 200 px off centre,
    // more than the 150 allowed, so the camera goes to 250. At 0 and 600 this gives 450, and the
    // next line pulls it back to 280, the limit for the left one. Both fit up to a gap of 430.
    const middle = Math.max((left + right) / 2, right - CLEAR.right);
    camera.lookAt({ x: Math.min(middle, left + CLEAR.left), y: (hero.y + y) / 2 });
  }

  private showPoint(point: GBPointNet): void {
    const { map, nextFightID } = this;
    const { id, monsterType, canSaodangCnt } = point;
    // Points fall in the order of their ids: if 5 is next, 1 to 4 are beaten.
    const isBeaten = nextFightID === 0 || id < nextFightID;
    const unit = map.unitOf(id) ?? this.addPoint(point);
    if (isBeaten && monsterType === PointType.TROOP) unit.body.gray = true;
    if (isBeaten && monsterType === PointType.STRONGHOLD) {
      // A beaten stronghold keeps its colour and a marker while sweeps are left. Both are set at
      // each drawing, since the count can change between two lists.
      unit.body.gray = canSaodangCnt === 0;
      if (canSaodangCnt > 0) unit.locationImg(LangManager.getPath('battlefield/dzc_kesuzhan.png'), true, SWEEP_Y);
      else unit.hideMarker();
    }
    if (id === nextFightID) {
      const y = monsterType === PointType.TROOP ? -80 : -100;
      this.magicFight = Utils.playMagic(unit, 0, y, TARGET, Action.DEFAULT, true);
    }
    // A wall is filed under the negative id of its point, so point 3 has wall -3. It goes when the
    // point is beaten and is added only if it isn't there yet, so redraws don't double it.
    const wall = map.unitOf(-id);
    if (isBeaten && wall) map.remove(wall);
    else if (!isBeaten && !wall && point.wallWay !== 0) map.addWall(point);
  }

  private addPoint(point: GBPointNet): MapUnit {
    const unit = this.map.addPoint(point);
    // The glow belongs to the making of the unit; in showPoint each redraw would lay another on
    // top.
    if (point.monsterType === PointType.STRONGHOLD) Utils.playMagic(unit, 0, 0, GLOW, Action.DEFAULT, true, GLOW_SCALE);
    return unit;
  }

  private endTarget(): void {
    this.magicFight?.dispose();
    this.magicFight = null;
  }

  /** The player's figure stands before somebody. */
  touchObj({ target, col, row }: MapUnit): void {
    // Walls are no points: their negative ids aren't in the list.
    if (!target || !this.pointList.some(({ id }) => id === target.id)) return;
    // If 5 is next, 6 brings only the notice, while 1 to 5 ask for details and send the cell where
    // the player's figure stands.
    if (this.nextFightID !== 0 && this.nextFightID < target.id) CenterBroadcast.show(LangManager.getLang('请先打败眼前的敌人'));
    else Msg.CG_GARDEN_BATTLE_MONSTER_DEATIL(target.id, col, row);
  }

  // The armies.

  private get boxes() {
    return Array.from({ length: SLOTS }, (_, i) => this.ui[`boxArmy${i}`]);
  }

  /** An empty list changes nothing: armies whose fight is over go by themselves. */
  GC_GARDEN_BATTLE_FIGHT_LINE(fightLine: readonly GBFightLine[]): void {
    // An empty list still replaces lines that were waiting, so those are no longer drawn.
    this.fightLine = fightLine;
    if (fightLine.length > 0) this.showArmy();
  }

  /** Until the points are drawn they wait. */
  showArmy(): void {
    if (this.fightLine.length === 0 || !this.inStage() || this.map.numberedUnits.length === 0) return;
    // The new list replaces all armies on the map, but their lives stay known.
    this.clearArmy();
    for (let i = 0; i < Math.min(this.fightLine.length, SLOTS); i++) this.createArmy(i);
    // Emptied so that the next redraw of the points doesn't start the same marches over.
    this.fightLine = [];
  }

  createArmy(i: number): void {
    const line = this.fightLine[i];
    // ArmyLine writes the life it has shown into this same object, so an army that is drawn again
    // has its bar go on from there. A new one begins at 0.
    const life = this.lives.get(line.id) ?? { own: 0, enemy: 0 };
    this.lives.set(line.id, life);
    this.boxes[i].visible = true;
    this.ui[`txtArmy${i}`].text = line.name;
    this.curArmyId[i] = line.id;
    const { map } = this;
    // Read before the new army is stored, so these are the cells of the others; cleared slots add
    // none.
    const taken = this.lines.flatMap(other => other?.end ?? []);
    const army = new ArmyLine(map, line, life, this.troopAt(line), taken, () => {
      this.lives.delete(line.id);
      this.clearArmy(i);
      this.markTarget(true);
    });
    this.lines[i] = army;
    map.stepAside([army.end, { col: line.posX, row: line.posY }]);
    // It would hide how the fight goes.
    if (line.ts === 0) this.markTarget(false);
  }

  /** Who stands there. */
  getRole(col: number, row: number): MapUnit | null {
    return this.map.numberedUnits.find(unit => unit.col === col && unit.row === row) ?? null;
  }

  getTile(col: number, row: number): MapTile | null {
    return this.map.tileAt({ col, row });
  }

  private troopAt({ posX, posY }: GBFightLine): MapUnit | null {
    const point = this.pointList.find(point => point.posX === posX && point.posY === posY);
    // Null for a point that isn't a troop; ArmyLine then brings out a figure of its own to fight.
    return point?.monsterType === PointType.TROOP ? this.map.unitOf(point.id) : null;
  }

  private markTarget(isMarked: boolean): void {
    if (this.magicFight) this.magicFight.visible = isMarked;
  }

  /** One of them, or all. */
  clearArmy(index = -1): void {
    // The lives are left alone here; onHide and the callback of a finished army delete them.
    const slots = index < 0 ? this.lines.map((_, i) => i) : [index];
    for (const i of slots) {
      this.lines[i]?.dispose();
      this.lines[i] = null;
      this.curArmyId[i] = 0;
      this.boxes[i].visible = false;
    }
  }

  private recall(i: number): void {
    // Taken before the question is put, since the slot may hold another army by the time the
    // player confirms.
    const id = this.curArmyId[i];
    if (!id) return;
    Alert.show(LangManager.getLang('是否确定撤回'), answer => {
      if (answer === Alert.CONFIRM) Msg.CG_GARDEN_BATTLE_FIGHT_LINE_DEL(id);
    });
  }
}

declare global {
  interface Features {
    BattlefieldMainPanel: BattlefieldMainPanel;
  }
}

// BattlefieldMap reaches the panel through features, as importing this module, which imports the
// map, would close a circle.
features.BattlefieldMainPanel = BattlefieldMainPanel.instance;
PanelManager.register([PanelDefine.PANEL_ID_6010], BattlefieldMainPanel.instance);
