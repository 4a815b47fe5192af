import { GameEvent, GameEventManager, Global, guarded, RoleSystemId, Utils } from '../../../core';
import { Event, Point, type Skeleton, type Sprite, stage, Tween, timer, view } from '../../../engine';
import { askOnce, Building, BuildingArmy, Collect, DOUBLE_TAP, type Handlers, isAsked, Msg, type PatrolNet } from '../../../net';
import { Panel, PanelDefine, PanelManager } from '../../../ui';
import { EpochData } from '../../epoch/EpochData';
import { features } from '../../features';
import { openScreen } from '../../openScreen';
import { MapRoleManager, type Place } from '../MapRoleManager';
import { GathererOp, ResidenceOp } from '../operations';
import { BuildItem } from './BuildItem';
import { driveCarriage } from './carriage';
import { figure } from './figure';
import { Gain } from './Gain';
import { Gatherers } from './Gatherers';
import { showNewcomers } from './newcomers';
import { Story } from './Story';
import { startBirds, startWater } from './scenery';
import { Visitors } from './Visitors';
import { startWalkers } from './walkers';

const PLACES = 29;
/** What the map shows first. */
const PALACE = 1;
const WIDEST = 2880;
/** Where the street along the wall is free at every x. */
const HIGH_STREET = 580;
/** How long the goods that the gatherer hands over are seen. */
const GAINED = 1500;
/** Of the map, on a screen of the usual height: what lies above is sky for taller ones. */
const ABOVE = 126;

type CanUp = Parameters<Handlers['BusinessHandler']['GC_BUSINESS_BUILDING_CANUP']>[0];

/** Hidden, it is off the stage: its people rest, and cost nothing. */
class CityMap extends view('buildMap/BuildMapPanel') {
  override get visible(): boolean {
    return super.visible;
  }

  override set visible(value: boolean) {
    super.visible = value;
    if (value) this.panelMap.addChild(this.boxMap);
    else this.boxMap.removeSelf();
  }
}

/** The city: its places, and everybody who is about. It opens once and lies below all screens. */
export class BuildMapPanel extends Panel {
  static readonly instance = new BuildMapPanel();
  /** Where people move in. */
  static readonly peopleBuildId = MapRoleManager.PEOPLE;
  /** What the quick tag of a building offers. */
  static readonly CHEK_LVUP_1 = 1;
  static readonly CHEK_LVUP_2 = 2;
  /** All levels in one go. */
  static readonly CHEK_LVUP_3 = 3;
  static readonly CHEK_LVUP_4 = 4;
  static readonly CHEK_LVUP_5 = 5;
  static readonly CHEK_LVUP_6 = 6;
  static readonly CHEK_LVUP_7 = 7;
  static readonly CHEK_LVUP_8 = 8;
  static readonly CHEK_LVUP_9 = 9;
  static readonly CHEK_LVUP_10 = 10;

  uiClass = CityMap;
  override res = ['buildMap', 'cn/buildMap'];
  override showLoading = false;

  /** The places in the order of their numbers. */
  buildList: Sprite[] = [];
  npcList: PatrolNet[] = [];
  /** People are recruited by themselves while it is above 0. */
  techAutoZm = 0;
  /** Seconds of gathering that are left. */
  leftAutoCollectTime = 0;

  private tempDatas: PatrolNet[] = [];
  /** What the buildings offer, from before they were there. */
  private readonly earlyTags: CanUp = [];
  /** Who gathers on the map; 0 at the next show means nobody. */
  private peopleType = 0;
  private collector!: Skeleton;
  private gatherers!: Gatherers;
  private visitors!: Visitors;
  private story!: Story;

  show(): void {
    this.open();
  }

  get isGuideMap(): boolean {
    return EpochData.isVillage;
  }

  override onFirst(): void {
    this.setParent(Global.uiBottomLayer);
    const { ui } = this;
    ui.imgCaijizhe.on(Event.CLICK, this, this.collectorClick);
    ui.boxQuickAddPeople.on(Event.CLICK, this, this.addPeople);
    this.buildList = Array.from({ length: PLACES }, (_, i) => ui[`build${i + 1}`]);
    for (const place of this.buildList) place.addComponent(BuildItem);
    this.collector = figure(ui.ani, 'build/ji', 50, 110, { action: 'zuo' });
    this.gatherers = new Gatherers(place => this.getBuildById(place)!.childNamed('boxMagic')!);
    GameEventManager.on(GameEvent.COLLECT_AUTO, this, this.showGatherers);
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.updateCaiJiZhe);
    this.visitors = new Visitors(ui.boxNPC.children);
    this.story = new Story(ui);
    // The buildings are asked for before the people.
    this.updateBuild();
    startWalkers(ui);
    startWater(ui.boxWater);
    startBirds(ui.boxAni);
    // What a tall phone shows above the picture.
    ui.boxMap.drawing.rect(0, -400, WIDEST, 402, '#86ccec');
  }

  override onShow(): void {
    this.updateCollector();
    this.showGatherers();
    this.updateBuild();
    this.GC_BUSINESS_BUILDING_CANUP(this.earlyTags.splice(0));
    this.setZone();
    this.showNpc();
    if (this.peopleType > 0) this.story.showManyPeople(this.peopleType);
    this.moveMapToTarget(this.getBuildById(PALACE)!, 0);
    // The main screen shows and hides it, and may have gone again while it was loaded.
    const main = features.MainPanel;
    this.ui.visible = !main?.isOpen || main.inStage();
  }

  /** Covers the canvas, also what a tall phone leaves free above and below the screens. */
  override onResize(): void {
    super.onResize();
    if (!this.initFlag) return;
    const { panelMap, boxMap } = this.ui;
    panelMap.y = -stage.y;
    panelMap.height = stage.height;
    boxMap.y = (stage.height - Global.STAGE_HEIGHT) / 2 - ABOVE;
  }

  updateBuild(): void {
    if (!this.initFlag) return;
    const { boxZhaLan, boxQuickAddPeople } = this.ui;
    boxZhaLan.visible = this.isGuideMap;
    boxQuickAddPeople.visible = false;
    for (const record of MapRoleManager.buildingDataList) guarded(`place ${record.id}`, () => this.updatePlace(record));
  }

  private updatePlace(record: Place): void {
    const place = this.getBuildById(record.id);
    if (!place) return;
    place.getComponent(BuildItem)!.setData(record);
    place.visible = true;
    if (record.id === BuildMapPanel.peopleBuildId && 'lock' in record && record.lock === 0)
      this.ui.boxQuickAddPeople.visible = this.techAutoZm === 0;
  }

  getBuildById(id: number): Sprite | undefined {
    return this.buildList[id - 1];
  }

  getBuilding(place: Sprite): Building | BuildingArmy | null {
    const data = place.getComponent(BuildItem)?.data;
    return data instanceof Building || data instanceof BuildingArmy ? data : null;
  }

  GC_BUSINESS_BUILDING_CANUP(list: CanUp): void {
    if (!this.initFlag) this.earlyTags.push(...list);
    for (const { id, canUp } of list) this.getBuildById(id)?.getComponent(BuildItem)?.setCanUpData(canUp);
  }

  showXunShi(isOn: boolean): void {
    for (const place of this.buildList) place.getComponent(BuildItem)!.showXunShi(isOn);
  }

  /** A promotion has opened more of the land, or made a city of the village. */
  onEpoch(): void {
    this.setZone();
    this.updateBuild();
  }

  setZone(): void {
    if (!this.inStage()) return;
    const { panelMap, boxMap, imgZhezhao, imgGuideBg } = this.ui;
    boxMap.width = this.landWidth;
    panelMap.contentWidth = boxMap.width * boxMap.scaleX;
    imgZhezhao.visible = this.isGuideMap;
    imgGuideBg.skin = this.isGuideMap ? 'res/image/com/buildMap/xinshoucun_bg.png' : '';
    features.MainPanel?.setGuideUI(this.isGuideMap);
  }

  private get landWidth(): number {
    return Math.min((Global.STAGE_WIGTH * EpochData.zone) / 1000, WIDEST);
  }

  /** Brings something on the map to the middle of the screen. */
  moveMapToTarget(target: Sprite, duration = 200): void {
    if (!this.inStage()) return;
    const { panelMap, boxMap } = this.ui;
    const { x } = target.toNode(new Point(target.originX, 0), boxMap);
    panelMap.halt();
    Tween.to(panelMap.hScrollBar!, { value: x * boxMap.scaleX - Global.STAGE_WIGTH / 2 }, duration);
  }

  /** The server opens gathering to the player at some level. */
  updateCaiJiZhe(): void {
    if (this.inStage())
      this.ui.imgCaijizhe.visible = features.RoleSystemData?.isOpen(RoleSystemId.ROLE_SYSTEM_ID320, false, false) !== false;
  }

  updateCollector(): void {
    if (!this.inStage()) return;
    this.updateCaiJiZhe();
    const { imgRed, imgQipao, txtCnt, imgTip, txtAutoCollectTime } = this.ui;
    const { collectCnt, isStart } = MapRoleManager;
    imgRed.visible = imgQipao.visible = collectCnt > 0;
    txtCnt.text = collectCnt;
    this.collector.play(isStart > 0 ? 'zhan' : 'zuo', true, false);
    imgTip.visible = this.leftAutoCollectTime >= 120 && isStart <= 0;
    txtAutoCollectTime.visible = false;
  }

  private showGatherers(): void {
    this.gatherers.update(MapRoleManager.isStart);
  }

  private collectorClick(): void {
    if (features.InspectionPanel?.inStage()) return;
    const first = MapRoleManager.buildingDataList.find(place => place instanceof Collect);
    const count = MapRoleManager.collectCnt;
    if (count > 0 && first) {
      const take = () => Msg.CG_BUSINESS_OP(first.id, GathererOp.TAKE_GOODS, '');
      if (askOnce('GC_BUSINESS_ONEKEY_REFRESH', take, DOUBLE_TAP)) Gain.show(this.ui.imgCaijizhe, count, 0, -50, { ms: GAINED });
    } else if (!isAsked('GC_BUSINESS_ONEKEY_REFRESH')) openScreen(features.BuildCollectPanel);
  }

  private addPeople(): void {
    Msg.CG_BUSINESS_OP(BuildMapPanel.peopleBuildId, ResidenceOp.ADD_PEOPLE, '');
    this.playAddPeopleAni();
  }

  playAddPeopleAni(count = 1): void {
    if (this.inStage()) showNewcomers(this.ui.boxPeopleAni, count);
  }

  /** Visitors come in several messages. */
  GC_BUSINESS_PATROL_REFRESH(isEnd: number, list: readonly PatrolNet[]): void {
    this.tempDatas.push(...list);
    if (!isEnd) return;
    this.npcList = this.tempDatas;
    this.tempDatas = [];
    this.showNpc();
  }

  showNpc(): void {
    if (this.inStage()) this.visitors.show(this.npcList);
  }

  updateNpc(npc: PatrolNet): void {
    if (this.inStage()) this.visitors.update(npc);
  }

  /** The carriage of a tour of inspection arrives where something has happened. */
  playXunShiAni(eventId: number): void {
    if (!this.inStage()) return;
    const { boxNPC, boxMap, boxAni } = this.ui;
    const slot = boxNPC.childAt(eventId - 1) ?? boxMap.childNamed('boxTag')!;
    slot.x = Utils.random(200, this.landWidth - 200);
    // Elsewhere he might stand on a roof, or in the river.
    slot.y = HIGH_STREET;
    this.moveMapToTarget(slot);
    const tour = features.InspectionPanel;
    if (tour) tour.ui.visible = false;
    timer.once(200, this, () =>
      driveCarriage(boxAni, slot.x, slot.y, () => {
        if (tour) tour.ui.visible = true;
        features.InspectionRewardPanel?.show();
      }),
    );
  }

  setNpcVisible(spot: number, body: number, isShown: boolean): void {
    if (this.initFlag) this.story.setNpcVisible(spot, body, isShown);
  }

  showManyPeople(type: number): void {
    this.peopleType = type;
    if (this.inStage()) this.story.showManyPeople(type);
  }

  hideManyPeople(): void {
    if (this.initFlag) this.story.hideManyPeople();
  }

  showDefet(): void {
    if (this.initFlag) this.ui.boxDefet.visible = true;
  }

  hideDefet(): void {
    if (this.initFlag) this.ui.boxDefet.visible = false;
  }
}

declare global {
  interface Features {
    BuildMapPanel: BuildMapPanel;
  }
}

features.BuildMapPanel = BuildMapPanel.instance;
// Who is sent to the city is shown what can grow there, or the building that he was told of.
PanelManager.register([PanelDefine.PANEL_ID_8007], BuildMapPanel.instance, (building = 0) =>
  building > 0 ? PanelManager.openBuildById(building) : PanelManager.openLowerBuild(),
);
// Soldiers are recruited in what stands; without any barracks yet, he is shown where they can be built.
PanelManager.register([PanelDefine.PANEL_ID_8046], BuildMapPanel.instance, () => {
  const barracks = MapRoleManager.buildingDataList.filter(place => place instanceof BuildingArmy);
  const first = barracks.find(({ lock }) => lock === 0) ?? barracks[0];
  if (first) PanelManager.openBuildById(first.id);
  else PanelManager.openLowerBuild();
});
