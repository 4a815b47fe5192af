/*
 * Shows the player's heroes in a grid that can be filtered and sorted, with a second tab that
 * holds the recruit panel. Opening waits for the server: show only sends a query, and the answer
 * brings the panel up. The hero tab then asks for the line-up and the dots, and the grid is first
 * drawn when the dots arrive. Filters, sorting and changes among the heroes all end in
 * refreshList, which reads fightList for the default order and redList for the dots.
 */
import { GameEvent, GameEventManager, LangManager, RoleSystemId, Utils } from '../../core';
import { Event, Handler, timer, view } from '../../engine';
import { Msg } from '../../net';
import {
  CenterBroadcast,
  CommonHelpPanel,
  type DataHero,
  NodeEffectConfig,
  Panel,
  PanelDefine,
  PanelManager,
  type RapidScrollView,
  rapidList,
} from '../../ui';
import { features } from '../features';
import { MenuPanel } from '../main/MenuPanel';
import { openScreen } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { HeroData } from './HeroData';
import { HeroMainPanel } from './HeroMainPanel';

const HEROES_HELP = 220;
/** The line-up of the campaign. */
const CAMPAIGN = 1;

/** By filter; 0 takes all. */
const armies = [1, 2, 3, 4, 0];
/**
 * The place of the last filter, not an army: armies[4] is 0, which takes everybody, while filter 2
 * takes army 3.
 */
const ALL = 4;

type Order = (a: DataHero, b: DataHero) => number;

/** The player's heroes. */
export class HeroBagPanel extends Panel {
  static readonly instance = new HeroBagPanel();
  /**
   * The numbers of the tabs, in the order of their labels in the scene.
   */
  readonly HERO = 0;
  readonly DRAWCARD = 1;
  uiClass = view('heroSystem/HeroBagPanel');

  /** By bag index: who fights in the campaign, and who has something to do. */
  fightList: Record<number, boolean> = {};
  /**
   * Null until the dots have come, and again after hiding. refreshList draws nothing while it is
   * null.
   */
  redList: Record<number, { isDot: number }> | null = null;

  /** Somebody wants to see it: it opens with the answer. */
  private isWanted = false;
  private mainIndex = -1;
  private subIndex = -1;
  private posDot = 0;
  private datas: DataHero[] = [];
  private heroes!: RapidScrollView<DataHero>;

  /** By what stands in the drop-down. */
  private readonly orders: readonly Order[] = [
    (a, b) => this.fights(b) - this.fights(a) || b.zhandouli - a.zhandouli,
    (a, b) => b.zhandouli - a.zhandouli,
    (a, b) => b.star - a.star || b.rating - a.rating,
  ];

  /** Opens when the server has told who fights. */
  show(tab = this.HERO): void {
    // The tab and the filter are set before the request, because onShow and the answer with the
    // dots read them later.
    this.mainIndex = tab;
    this.subIndex = ALL;
    this.isWanted = true;
    this.request(() => Msg.CG_COMBAT_POS_QUERY_INDEX(CAMPAIGN));
  }

  override onFirst(): void {
    this.setFull();
    const { tabMain, panelHeroes, btnTeam, btnBook, btnHelp, order, boxDraw } = this.ui;
    tabMain.selectHandler = new Handler(this, this.onMainTypeChange);
    // The recruit panel lives inside this one, so onMainTypeChange and onHide have to open and
    // close it by hand.
    features.RecruitPanel?.setParent(boxDraw);
    this.filters.forEach((filter, i) => {
      filter.on(Event.CLICK, this, this.onSubType, [i]);
    });
    btnTeam.on(Event.CLICK, this, this.openTeam);
    this.ui.btnWorkshop.on(Event.CLICK, this, () => PanelManager.open(PanelDefine.PANEL_ID_4));
    btnBook.on(Event.CLICK, this, () => openScreen(features.HeroBookListPanel));
    btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HEROES_HELP));
    order.on(Event.CHANGE, this, this.sort);
    this.heroes = rapidList(
      panelHeroes,
      { spacingX: 10, spacingY: 14, paddingTop: 14, paddingBottom: 10 },
      {
        ItemHero: ({ card }, hero: DataHero, index) => {
          card.setData(hero);
          card.on(Event.CLICK, this, this.gridClick, [hero]);
          // Tutorials point at the cards by their numbers.
          Object.assign(this.ui, { [index]: card });
        },
      },
    );
    // onHide does not take these two listeners off. While the panel is closed, refreshRed stops at
    // inStage and refreshList at the empty redList.
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.refreshRed);
    // Heroes come and go also in the dialogs that lie over the list.
    GameEventManager.on(GameEvent.HERO_CHANGE, this, () => timer.frameOnce(1, this, this.refreshList));
  }

  override onShow(): void {
    const { tabMain, redTeam, btnBook } = this.ui;
    tabMain.items[this.DRAWCARD].visible = RoleSystemData.isOpen(RoleSystemId.ROLE_SYSTEM_ID305, false);
    btnBook.visible = RoleSystemData.isOpen(RoleSystemId.ROLE_SYSTEM_ID207, false);
    redTeam.visible = this.posDot > 0;
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    GameEventManager.event(GameEvent.OPEN_MENU, [this, MenuPanel.HERO]);
    // A tab that already stands at the wanted index has no change to report, so its handler is
    // called directly. Otherwise setting the index sets it off.
    if (tabMain.selectedIndex === this.mainIndex) this.onMainTypeChange(this.mainIndex);
    else tabMain.selectedIndex = this.mainIndex;
  }

  override onHide(): void {
    // Forces the next opening to wait for fresh dots before it draws the grid.
    this.redList = null;
    features.RecruitPanel?.close();
  }

  GC_COMBAT_POS_QUERY_INDEX(bagIndex: readonly number[], dot: number): void {
    // Only the presence of a key counts for the order: [3, 7] becomes entries for 3 and 7, and any
    // other index is taken as not fighting.
    this.fightList = Object.fromEntries(bagIndex.map(index => [index, true]));
    this.posDot = dot;
    // The same answer serves two ends. On the stage it only updates the dot; off the stage it
    // opens the panel, but only if show has asked for it, and onShow then takes the dot from
    // posDot.
    if (this.inStage()) this.ui.redTeam.visible = dot > 0;
    else if (this.isWanted) this.showAnswer();
    this.isWanted = false;
  }

  /**
   * Fills redList before updateSubType, since that ends in refreshList, which needs it. The
   * current filter is kept.
   */
  GC_HERO_BAG_DOTS(list: readonly { bagIndex: number; isDot: number }[]): void {
    if (!this.inStage()) return;
    this.redList = Object.fromEntries(list.map(dot => [dot.bagIndex, dot]));
    this.ui.redMain0.visible = list.some(({ isDot }) => isDot > 0);
    this.updateSubType(this.subIndex);
    this.refreshRed();
  }

  refreshRed(): void {
    if (!this.inStage()) return;
    this.ui.redBook.visible = RoleSystemData.isRed(RoleSystemId.ROLE_SYSTEM_ID207);
    this.ui.redWorkshop.visible = RoleSystemData.isRed(RoleSystemId.ROLE_SYSTEM_ID304);
  }

  private get filters() {
    const { type0, type1, type2, type3, type4 } = this.ui;
    return [type0, type1, type2, type3, type4];
  }

  onMainTypeChange(tab: number): void {
    const { boxHero, boxDraw } = this.ui;
    this.mainIndex = tab;
    boxHero.visible = tab === this.HERO;
    boxDraw.visible = tab !== this.HERO;
    // Closed on either way, so that it is opened from a closed state or left shut under the hero
    // tab.
    features.RecruitPanel?.close();
    if (tab !== this.HERO) {
      features.RecruitPanel?.open();
      return;
    }
    // The line-up is asked for first: its answer does not redraw the grid, while the answer with
    // the dots does and sorts by the fightList it finds.
    Msg.CG_COMBAT_POS_QUERY_INDEX(CAMPAIGN);
    Msg.CG_HERO_BAG_DOTS();
  }

  private onSubType(index: number): void {
    this.updateSubType(index);
    this.playScrollAni();
  }

  private updateSubType(index: number): void {
    // A negative index falls back to the filter for all.
    this.subIndex = index < 0 ? ALL : index;
    this.filters.forEach((filter, i) => {
      filter.selected = i === this.subIndex;
      // The filter for all has no picture of its own for being selected: filter 2 turns to
      // icon_type2_select, but filter 4 keeps icon_type4_nornal.
      filter.skin = `res/image/com/common/icon_type${i}_${filter.selected && i !== ALL ? 'select' : 'nornal'}.png`;
    });
    this.refreshList();
  }

  private refreshList(): void {
    const { redList, ui } = this;
    if (!redList) return;
    const army = armies[this.subIndex];
    const all = HeroData.getActiveHerosInHeroBag();
    // The filter copies the list, so sorting leaves all as it was. Sorting is stable, so heroes
    // that are equal in the chosen order stay as HeroData has sorted them.
    this.datas = all.filter(hero => army === 0 || hero.army === army).sort(this.orders[ui.order.selectedIndex]);
    this.heroes.updateView(this.datas);
    ui.txtCount.text = LangManager.getLangArg('武将数量:{1}', [this.datas.length]);
    ui.txtPower.text = Utils.getZdlNum(this.datas.reduce((sum, { zhandouli }) => sum + zhandouli, 0));
    [ui.red0, ui.red1, ui.red2, ui.red3].forEach((red, i) => {
      // Looks through all heroes and not just the filtered ones, so a dot stays lit on a troop
      // type that is not on view. A hero without an entry counts as 0.
      red.visible = all.some(hero => hero.army === armies[i] && (redList[hero.index]?.isDot ?? 0) > 0);
    });
  }

  private fights({ index }: DataHero): number {
    // Gives 1 or 0, so that the difference of two heroes puts the one who fights first.
    return Number(index in this.fightList);
  }

  private sort(): void {
    this.refreshList();
    this.playScrollAni();
  }

  private playScrollAni(): void {
    timer.once(50, this, this.startEffect);
  }

  private startEffect(): void {
    const { panelHeroes } = this.ui;
    // A panel without this component simply shows no effect.
    panelHeroes.getComponent(NodeEffectConfig)?.startEffect(panelHeroes);
  }

  private openTeam(): void {
    if (features.ZZTeamShapePanel) features.ZZTeamShapePanel.show(CAMPAIGN, '');
    else CenterBroadcast.notYet();
  }

  private gridClick(hero: DataHero): void {
    // He may have left since the list was drawn.
    if (!hero.source) return;
    const { instance } = HeroMainPanel;
    // refreshList makes a new array each time, so the list handed over here is not reordered by a
    // later refresh.
    instance.show(hero, this.datas, instance.TRAIN, armies[this.subIndex]);
  }
}

declare global {
  interface Features {
    HeroBagPanel: HeroBagPanel;
  }
}

features.HeroBagPanel = HeroBagPanel.instance;
// Under this id the panel opens on the recruiting tab; the id below is registered without an
// opener of its own.
PanelManager.register([PanelDefine.PANEL_ID_1], HeroBagPanel.instance, () =>
  HeroBagPanel.instance.show(HeroBagPanel.instance.DRAWCARD),
);
PanelManager.register([PanelDefine.PANEL_ID_8047], HeroBagPanel.instance);
