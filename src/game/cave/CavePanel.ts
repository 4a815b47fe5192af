import { Action, features, Global, Hero, LangManager, Utils } from '../../core';
import { Event, timer, view } from '../../engine';
import { type CaveBoxNet, type CaveObjNet, Msg, Pages } from '../../net';
import { CenterBroadcast, LoadingPanel, Panel, PanelDefine, PanelLogic, PanelManager, Role } from '../../ui';
import { ChatPanel } from '../chat/ChatPanel';
import type { Cell } from '../isometric/Grid';
import { IsometricMap } from '../isometric/IsometricMap';
import { MapUnit } from '../isometric/MapUnit';
import { caveMap } from '../isometric/settings';
import { MenuPanel } from '../main/MenuPanel';
import { CaveEndDialog } from './CaveEndDialog';
import { CaveHouqinDialog } from './CaveHouqinDialog';
import { CaveTeamDialog } from './CaveTeamDialog';
import { showBox } from './showBox';

const titles: Record<number, string> = {
  1001: '大破黄巾',
  1002: '温酒斩华雄',
  1003: '三英战吕布',
  1004: '白马末路',
  1005: '徐州之围',
  1006: '霸王镇江东',
  1007: '胡笳之弦',
};
// What is seen beyond their edges is a river for one of them, and dark for another.
const RIVER = 1006;
const NIGHT = 1007;

/** Width of a full bar. */
const BAR = 103;
/** How long to wait for the server's list of objects, in ms. */
const PATIENCE = 15_000;
/** From this number on a body is a figure. Lower ones are effects, and 0 is a trigger that nobody sees. */
const FIRST_FIGURE = 90_000;
const PICTURE = 1;
/** The point of an object's picture that lies on its cell. */
const FOOT = { x: 70, y: 110 };
/** Effects that lie on the ground. */
const onGround = [20039, 20041];
const signs: Record<number, string> = {
  1: 'res/image/com/cave/frame_wenhao.png',
  2: 'res/image/com/cave/frame_gantanhao.png',
};
const SIGN_Y = -180;

class CaveMap extends IsometricMap {
  override touchObj(unit: MapUnit, target: MapUnit): void {
    Msg.CG_CAVE_OBJ_TOUCH(target.id, unit.col, unit.row, unit.way);
  }

  override sendCameraSet(id: number): void {
    Msg.CG_CAVE_CAMERA_SET_OK(id);
  }

  override onMoveEnd(id: number): void {
    Msg.CG_CAVE_OBJ_MOVE_OK(id);
  }

  override onActionEnd(id: number): void {
    Msg.CG_CVAE_ACTICON_PLAY_OK(id);
  }

  override onMagicEnd(id: number): void {
    Msg.CG_CAVE_EFFECT_PLAY_OK(id);
  }
}

/** The map of a cave, through which the player's figure walks. It stays alive while a battle or another screen hides it. */
export class CavePanel extends Panel {
  static readonly instance = new CavePanel();
  uiClass = view('cave/CavePanel');
  override res = ['cave'];
  override showLoading = false;

  mapID = 0;
  copyID = 0;
  mapName = '';
  rewardBoxList: readonly CaveBoxNet[] = [];
  isInCave = false;
  readonly map = new CaveMap(caveMap);

  private readonly pages = new Pages<CaveObjNet>();
  /** Everything that the server has placed, by its number. */
  private objects = new Map<number, CaveObjNet>();
  private resumeFlag = false;
  /** Steps of scenes that came before the map, and actions that nobody would see during a battle. */
  private held: (() => void)[] = [];

  static getBgUrl(mapID: number): string {
    return `res/cave/bg/${mapID === RIVER ? 2 : 1}.jpg`;
  }

  get mapTitle(): string {
    return LangManager.getLang(titles[this.mapID] ?? this.mapName);
  }

  // Opening and closing.

  show(): void {
    if (this.mapID === 0) {
      // Nobody has entered a cave.
      features.CaveDoorPanel?.open();
      return;
    }
    LoadingPanel.instance.open();
    this.open();
    // Whoever has fled from a battle sees no result, whose end would lead him back.
    this.resume();
  }

  /** Another screen or a battle may only have hidden it. */
  override open(): void {
    if (!this.inStage()) {
      super.open();
      return;
    }
    this.ui.visible = true;
    this.setTop();
    LoadingPanel.instance.close();
    PanelLogic.onPanelOpen(this);
    if (!isFighting()) this.playHeld();
  }

  override directClose(manual = false): void {
    if (manual) super.directClose(true);
    else this.hide();
  }

  hide(): void {
    if (this.inStage()) this.ui.visible = false;
  }

  pause(): void {
    this.resumeFlag = true;
    // The result of a quick battle is shown over the cave: there is no battlefield behind it.
    if (!Global.IsQuickBattle) this.hide();
  }

  resume(): void {
    if (!this.resumeFlag || !this.inStage()) return;
    this.resumeFlag = false;
    this.ui.visible = true;
    Msg.CG_CAVE_REENTER(this.mapID);
    this.setTop();
    MenuPanel.instance.close();
    this.playHeld();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.addChildAt(this.map, 0);
    ui.btnBack.on(Event.CLICK, this, () => Msg.CG_CAVE_LEAVE(this.mapID));
    ui.btnTeam.on(Event.CLICK, this, () => CaveTeamDialog.instance.show(this.mapID));
    ui.boxChat.on(Event.CLICK, this, () => ChatPanel.instance.open());
    ui.btnHouqin.on(Event.CLICK, this, () => CaveHouqinDialog.instance.show(this.mapID));
    ui.reward1.on(Event.CLICK, this, () => Msg.CG_CAVE_COPY_BOX_SHOW(this.copyID, 1));
    ui.reward2.on(Event.CLICK, this, () => Msg.CG_CAVE_COPY_BOX_SHOW(this.copyID, 2));
  }

  override onShow(): void {
    this.isInCave = true;
    this.ui.visible = true;
    this.ui.txtTitle.text = this.mapTitle;
    this.refreshBox();
    Msg.CG_CAVE_DATAS(this.mapID);
    timer.once(PATIENCE, this, this.giveUp);
  }

  override onHide(): void {
    this.isInCave = false;
    this.mapID = 0;
    this.resumeFlag = false;
    this.held = [];
    this.objects.clear();
    this.pages.clear();
    this.map.clear();
    timer.clearAll(this);
  }

  private giveUp(): void {
    LoadingPanel.instance.close();
    CenterBroadcast.show(LangManager.getLang('资源加载失败，请重试'));
    this.close();
    // Entering has closed everything else.
    features.MainPanel?.open();
    features.CaveDoorPanel?.open();
  }

  // The map and what stands on it.

  GC_CAVE_DATAS(
    mapID: number,
    mapBinID: number,
    born: Cell,
    bornWay: number,
    objList: readonly CaveObjNet[],
    isFirst: number,
    isLast: number,
  ): void {
    if (!this.isInCave || mapID !== this.mapID) return;
    if (isFirst) this.pages.clear();
    const all = this.pages.add(objList, isLast);
    if (!all) return;
    timer.clear(this, this.giveUp);
    this.objects = new Map(all.map(data => [data.id, data]));
    this.map.isNight = mapID === NIGHT;
    // The server may have locked it already for the first scene.
    const { isLocked } = this.map;
    this.map.load(mapBinID, CavePanel.getBgUrl(mapID), () => this.start(born, bornWay));
    this.map.isLocked = isLocked;
  }

  private start(born: Cell, bornWay: number): void {
    for (const data of this.objects.values()) this.place(data);
    this.map.addHero(Hero.roleBase.body, born, bornWay);
    this.playHeld();
    LoadingPanel.instance.closeWhenLoaded(() => {
      if (!this.isInCave) return;
      const { width, height } = this.ui;
      Utils.playMagicOnce(this.ui, width / 2, height / 2, 'fx_yun', 'animation');
      Msg.CG_CAVE_ENTER_OK(this.mapID);
    });
  }

  addObj(data: CaveObjNet): void {
    this.objects.set(data.id, data);
    // While the map is loading, `start` will place it.
    if (!this.map.isLoading) this.place(data);
  }

  delObj(id: number): void {
    this.objects.delete(id);
    const unit = this.map.unitOf(id);
    if (unit) this.map.remove(unit);
  }

  private place({ id, body, bodyType, action, col, row, way, objType, jiaoBiao }: CaveObjNet): void {
    const unit = new MapUnit(this.map);
    if (bodyType === PICTURE) unit.showObject(`res/image/com/cave/${body}.png`, -FOOT.x, -FOOT.y);
    else if (body >= FIRST_FIGURE) unit.showFigure(body);
    else if (body > 0) unit.showEffect(body);
    unit.id = id;
    unit.isBlocking = objType === 0;
    unit.way = way;
    if (onGround.includes(body)) unit.layer = 0;
    unit.play(action || Action.IDLE);
    if (signs[jiaoBiao]) unit.locationImg(signs[jiaoBiao], false, SIGN_Y);
    this.map.add(unit, { col, row });
    if (glows(body, col, row)) unit.addMagic(10200, true, Role.MAGIC_POS_MIDDLE, 0.64, 10, -40);
  }

  // The two boxes of rewards.

  GC_CAVE_COPY_INFO(copyID: number, mapName: string, list: readonly CaveBoxNet[]): void {
    this.copyID = copyID;
    this.mapName = mapName;
    this.rewardBoxList = list;
    if (this.inStage()) this.refreshBox();
  }

  refreshBox(): void {
    const { txtReward1, imgBar1, txtReward2, imgBar2 } = this.ui;
    const [first, second] = this.rewardBoxList;
    if (first) showBox(txtReward1, imgBar1, BAR, first);
    if (second) showBox(txtReward2, imgBar2, BAR, second);
  }

  GC_CAVE_FINISH(): void {
    CaveEndDialog.instance.show(this.mapID, this.mapTitle);
  }

  // Scenes, step by step. The server goes on when it hears that a step has ended.

  objMove(...step: Parameters<CaveMap['objMove']>): void {
    this.play(() => this.map.objMove(...step));
  }

  setCamera(...step: Parameters<CaveMap['setCamera']>): void {
    this.play(() => this.map.setCamera(...step));
  }

  playMagic(...step: Parameters<CaveMap['playMagic']>): void {
    this.play(() => this.map.playMagic(...step));
  }

  playAction(id: number, objID: number, way: number, action: string): void {
    this.play(() => this.map.playAction(id, objID, action, way), isFighting());
  }

  private play(step: () => void, isHeld = false): void {
    if (isHeld || this.isComing) this.held.push(step);
    else step();
  }

  private playHeld(): void {
    if (!this.isComing) for (const step of this.held.splice(0)) step();
  }

  /** The player is in the cave, but its map is not there yet. */
  private get isComing(): boolean {
    return this.isInCave && this.map.hero === null;
  }
}

/** A battle is loaded or played. */
export const isFighting = (): boolean => (features.BattleManager?.state ?? 0) > 0;

/** Somebody who stands at the edge of a map, and glows so that players find her. */
const glows = (body: number, col: number, row: number) => body === 104016 && col === 8 && row === 19;

declare global {
  interface Features {
    CavePanel: CavePanel;
  }
}

features.CavePanel = CavePanel.instance;
PanelManager.register([PanelDefine.PANEL_ID_5020], CavePanel.instance, () => CavePanel.instance.show());
