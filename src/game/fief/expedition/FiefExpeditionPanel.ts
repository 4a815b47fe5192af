import { CombatDefine, HelpDefine, LangManager, type Magic, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type gardenCopyInfo, type gardenMonsterHp, type gardenTreasure, Msg } from '../../../net';
import { Alert, CenterBroadcast, CommonHelpPanel, countdown, Panel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';
import { FiefData } from '../FiefData';
import { whenDefended } from '../whenDefended';
import { askBoss } from './FiefBossPanel';
import { FiefEnemyPanel } from './FiefEnemyPanel';
import { askCopies, type FiefNpcCity } from './FiefNpcCity';
import { askTreasures, type FiefPlayerCity } from './FiefPlayerCity';
import { hasOrders } from './orders';
import { forgetTaken, showTaken, take } from './takings';
import './FiefNpcCity';
import './FiefPlayerCity';

const SMALL_BAND = 1;
const BEATEN = 1;
const FULL_BAR = 220;
const WATER = 2006;
const GLORY = 2003;

/** The waters around the fief: robbers, their chief, and the treasures that players take from one another. */
export class FiefExpeditionPanel extends Panel {
  static readonly instance = new FiefExpeditionPanel();
  uiClass = view('fief/FiefExpeditionPanel');

  /** Set by whoever moves the map under a finger: the tap that ends the movement then does nothing. */
  onMove = false;

  private list: readonly gardenCopyInfo[] = [];
  /** When the chief is there, in ms; 0 if he is. */
  private bossTime = 0;
  private isBossThere = false;
  private bossHp: gardenMonsterHp | null = null;
  private own: readonly gardenTreasure[] = [];
  private water: Magic | null = null;
  private glory: Magic | null = null;

  override open(): void {
    whenDefended(() => super.open());
  }

  GC_GARDEN_COPY(time: number, state: number, list: readonly gardenCopyInfo[], bossHp: gardenMonsterHp): void {
    this.bossTime = time > 0 ? Date.now() + time * 1000 : 0;
    this.isBossThere = state === 1;
    this.list = list;
    this.bossHp = bossHp;
    if (!this.inStage()) return;
    this.showCopies();
    FiefEnemyPanel.instance.update(list);
    showTaken();
  }

  GC_GARDEN_TREASURE_QUERY(own: readonly gardenTreasure[], manors: readonly gardenTreasure[]): void {
    this.own = own;
    FiefData.manors = manors;
    if (!this.inStage()) return;
    this.showTreasures();
    showTaken();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_37));
    ui.btnBoss.on(Event.CLICK, this, () => this.endMove() || askBoss());
    ui.btnSweep.on(Event.CLICK, this, this.toSweep);
    ui.btnGet.on(Event.CLICK, this, () => take(this, 'GC_GARDEN_TREASURE_QUERY', () => Msg.CG_GARDEN_GET_ONEKEY()));
    ui.btnBack.on(Event.CLICK, this, this.goHome);
  }

  override onShow(): void {
    this.onMove = false;
    forgetTaken();
    // The ships of the last visit may have gone.
    for (const city of this.cities) city.clear();
    askCopies();
    askTreasures();
    // Whoever comes here first has not been told how many orders there are.
    if (!FiefData.mainCity) Msg.CG_GARDEN_QUERY();
    this.water = Utils.playMagic(this.ui.boxWater, 0, 0, WATER, undefined, true);
  }

  override onHide(): void {
    this.water?.dispose();
    this.glory?.dispose();
    this.water = null;
    this.glory = null;
    for (const city of this.cities) city.clear();
    for (const place of this.places('own')) place.endEffect();
    for (const place of this.places('manor')) place.endEffect();
  }

  /** Whether the present tap has only ended a movement of the map. */
  endMove(): boolean {
    const { onMove } = this;
    this.onMove = false;
    return onMove;
  }

  private get cities(): FiefNpcCity[] {
    return this.nodes('CI_');
  }

  /** The first one that has not been beaten. */
  private get smallBand(): gardenCopyInfo | undefined {
    return this.list.find(({ type, state }) => type === SMALL_BAND && state !== BEATEN);
  }

  private places(whose: 'own' | 'manor'): FiefPlayerCity[] {
    return this.nodes(whose);
  }

  /** All nodes of the scene with this name and a number, from 1 on. */
  private nodes<T>(name: string): T[] {
    const { ui } = this as { ui: object };
    const found: T[] = [];
    for (let i = 1; `${name}${i}` in ui; i++) found.push((ui as Record<string, T>)[`${name}${i}`]);
    return found;
  }

  private showCopies(): void {
    const { ui, cities, bossHp } = this;
    for (const city of cities) city.clear();
    // A server may have more ships than the map.
    for (const copy of this.list) cities[copy.index - 1]?.setData(copy);
    // The tutorial points at robbers who are still there.
    const foe = this.smallBand;
    Object.assign(ui, { 0: foe && cities[foe.index - 1] });
    const left = bossHp && bossHp.maxHp > 0 ? bossHp.hp / bossHp.maxHp : 0;
    this.glory?.dispose();
    this.glory = this.isBossThere ? Utils.playMagic(ui.boxGlory, 0, 0, GLORY, undefined, true) : null;
    ui.boxHp.visible = left > 0;
    ui.imgHp.width = FULL_BAR * left;
    ui.txtHp.text = `${Math.floor(left * 100)}%`;
    ui.imgRed.visible = this.bossTime <= Date.now();
    countdown(ui.txtTime, this.bossTime, { box: ui.boxTime, end: askCopies });
  }

  private showTreasures(): void {
    const [own, manors] = [this.places('own'), this.places('manor')];
    for (const treasure of this.own) own[treasure.index - 1]?.setData(treasure, true);
    for (const manor of FiefData.manors) manors[manor.index - 1]?.setData(manor, false);
  }

  private toSweep(): void {
    if (!hasOrders('sweep')) return;
    const target = this.smallBand;
    if (!target) {
      CenterBroadcast.show(LangManager.getLang('没有可以扫荡的流寇！'));
      return;
    }
    Alert.show(LangManager.getLang('是否扫荡小股流寇？（宝箱不会被扫荡）'), answer => {
      if (answer !== Alert.CONFIRM) return;
      reach(features.ZZTeamShapePanel, editor => editor.show(CombatDefine.COMBAT_TYPE20, `${target.index}|0|0`));
    });
  }

  private goHome(): void {
    this.close();
    reach(features.FiefPanel, home => home.open());
  }
}

PanelManager.register([PanelDefine.PANEL_ID_12], FiefExpeditionPanel.instance);

declare global {
  interface Features {
    FiefExpeditionPanel: FiefExpeditionPanel;
  }
}

features.FiefExpeditionPanel = FiefExpeditionPanel.instance;
