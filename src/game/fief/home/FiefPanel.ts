/*
 * Shows the fief's map and keeps its plots up to date. Opening sends a query, draws at once if
 * FiefData already holds a main city, and draws again when the answer comes; between answers a
 * call each second lets the outputs count on. Taps on a plot are handled by the plot itself, while
 * this panel deals with the bars and with collecting from all. What is shown is read from
 * FiefData, apart from the dot, which comes with the answer.
 */
import { HelpDefine, LangManager, type Magic, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { type gardenBuild, Msg } from '../../../net';
import { CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';
import { Plot } from '../estate';
import { FiefData } from '../FiefData';
import { whenDefended } from '../whenDefended';
import { FiefAttributeTips } from './FiefAttributeTips';
import type { FiefItem } from './FiefItem';
import './FiefItem';

/**
 * Must match the height of boxMap in the scene, since fit works out the map's position from it.
 */
const LANDSCAPE = 1575;
/** Heights of the landscape that the upper and the lower bars cover, in px. */
const SKY = 135;
const FOOT = 115;
/** Scroll position at which the hall is in the middle, in px. */
const START = 360;
const SPRING = 'jianzaochangjing';

/** The player's estate: a hall, and around it mines and works on their plots. */
export class FiefPanel extends Panel {
  static readonly instance = new FiefPanel();
  uiClass = view('fief/FiefPanel');

  private water: Magic | null = null;
  private dot = 0;

  /** For the bars of currencies. */
  get violet(): number {
    return FiefData.violet;
  }

  override open(): void {
    whenDefended(() => super.open());
  }

  GC_GARDEN_QUERY(dot: number): void {
    this.dot = dot;
    // The dot is kept even while the panel is off the stage, for the next draw.
    if (this.inStage()) this.draw();
  }

  /** The server tells what can be raised; no sign for it is shown. */
  GC_GARDEN_LV_UP_CHECK(_id: number): void {}
  checkLevelUp(): void {}

  /** A second has passed. */
  onTimeUpdate(): void {
    for (const slot of this.slots) slot.setTime();
  }

  /** Collects from all mines. */
  toGet(): void {
    // The marks come before the request, so that a plot can compare its old amount with the new
    // one when it is set again.
    for (const slot of this.slots) slot.awaitGain();
    Msg.CG_GARDEN_GET_ALL_OUT();
  }

  onExpedition(): void {
    reach(features.FiefExpeditionPanel, panel => panel.open());
  }

  openHelp(): void {
    CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_8);
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.btnHelp.on(Event.CLICK, this, this.openHelp);
    ui.btnAttrs.on(Event.CLICK, this, () => FiefAttributeTips.instance.open());
    ui.btnExpedition.on(Event.CLICK, this, this.onExpedition);
    ui.btnGet.on(Event.CLICK, this, this.toGet);
    ui.panelMap.hScrollBarSkin = '';
  }

  override onShow(): void {
    this.fit();
    timer.once(10, this, () => this.ui.panelMap.scrollTo(START));
    Msg.CG_GARDEN_QUERY();
    this.water = Utils.playMagic(this.ui.boxWater, 0, 0, SPRING, undefined, true);
    if (FiefData.mainCity) this.draw();
    this.whileShown(1000, this.onTimeUpdate);
  }

  override onHide(): void {
    this.water?.dispose();
    this.water = null;
  }

  override onResize(): void {
    super.onResize();
    if (this.initFlag) this.fit();
  }

  /**
   * Below 1440 px of view the map starts SKY px above the top; from there on its foot meets the
   * foot of the view. At 1280 px y is -135, and 1575 - 135 - 115 = 1325 is more than the view, so
   * the vertical bar gets the empty skin; at 1400 px it gets null.
   */
  private fit(): void {
    const { panelMap, boxMap } = this.ui;
    boxMap.y = panelMap.height >= LANDSCAPE - SKY ? panelMap.height - LANDSCAPE : -SKY;
    panelMap.vScrollBarSkin = LANDSCAPE + boxMap.y - FOOT > panelMap.height ? '' : null;
  }

  private draw(): void {
    const { ui } = this;
    const { mainCity, builds, mines, mainCtiyLv } = FiefData;
    ui.txtTitle.text = LangManager.getLangArg('{1}：{2}', ['封地等级', mainCtiyLv]);
    ui.CG_MainShrine.setData(mainCity!, Plot.GARDEN_CITY);
    for (const build of builds) this.slotOf(build, 'Halidom')?.setData(build, Plot.GARDEN_BUILD);
    for (const mine of mines) this.slotOf(mine, 'Mineral')?.setData(mine, Plot.GARDEN_MINE);
    ui.ImgDot.visible = this.dot === 1;
    // The count's text is written by setTime, so without this call a new bubble would wait for the
    // next tick to get its number.
    this.onTimeUpdate();
  }

  /** Undefined if the scene has no plot with this number. */
  private slotOf({ index }: gardenBuild, kind: 'Halidom' | 'Mineral'): FiefItem | undefined {
    // The scene numbers its plots from 1, so a mine with index 3 leads to CG_Mineral_3.
    return (this.ui as unknown as Record<string, FiefItem | undefined>)[`CG_${kind}_${index}`];
  }

  private get slots(): FiefItem[] {
    const { builds, mines } = FiefData;
    const all = [...builds.map(build => this.slotOf(build, 'Halidom')), ...mines.map(mine => this.slotOf(mine, 'Mineral'))];
    return all.filter(slot => slot !== undefined);
  }
}

PanelManager.register([PanelDefine.PANEL_ID_6], FiefPanel.instance);

declare global {
  interface Features {
    FiefPanel: FiefPanel;
  }
}

features.FiefPanel = FiefPanel.instance;
