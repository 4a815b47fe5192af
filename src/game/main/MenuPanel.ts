import { GameEvent, GameEventManager, Global, LangManager, RoleSystemId } from '../../core';
import { type Button, Event, Picture, Tween, timer, view } from '../../engine';
import { Msg } from '../../net';
import { CenterBroadcast, Panel, PanelLogic } from '../../ui';
import { features, type TabScreen } from '../features';
import { openScreen } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';

const MenuView = view('menu/MenuPanel');
type Ui = InstanceType<typeof MenuView>;

interface Tab {
  button: keyof Ui & `btn${string}`;
  screen(): TabScreen | undefined;
  /** The feature that must be open. */
  gate?: number;
  lock?: keyof Ui & `img${string}`;
  red?: keyof Ui & `red${string}`;
  /** Features whose news show at the tab. */
  news?: number[];
}

const { ROLE_SYSTEM_ID201, ROLE_SYSTEM_ID202, ROLE_SYSTEM_ID203, ROLE_SYSTEM_ID205 } = RoleSystemId;
const { ROLE_SYSTEM_ID207, ROLE_SYSTEM_ID306, ROLE_SYSTEM_ID10033 } = RoleSystemId;

const gated = (gate: number) => ({ gate, news: [gate] });

const tabs: readonly Tab[] = [
  { button: 'btnCity', screen: () => features.MainPanel },
  {
    button: 'btnHero',
    red: 'redHero',
    lock: 'imgWJLock',
    screen: () => features.HeroBagPanel,
    gate: ROLE_SYSTEM_ID205,
    news: [ROLE_SYSTEM_ID205, ROLE_SYSTEM_ID207],
  },
  { button: 'btnTech', red: 'redTech', screen: () => features.TechPanel, news: [ROLE_SYSTEM_ID306] },
  {
    button: 'btnZhengZhan',
    red: 'redZz',
    lock: 'imgZZLock',
    screen: () => features.ZhengZhanPanel,
    ...gated(ROLE_SYSTEM_ID203),
  },
  { button: 'btnFamily', red: 'redFamily', lock: 'imgLMLock', screen: () => features.FamilyPanel, ...gated(ROLE_SYSTEM_ID202) },
  { button: 'btnUp', red: 'redUp', screen: () => features.UpPlayListPanel, ...gated(ROLE_SYSTEM_ID10033) },
  { button: 'btnCopy', red: 'redCopy', lock: 'imgWFLock', screen: () => features.GamePlayListPanel, ...gated(ROLE_SYSTEM_ID201) },
];

const NONE = -1;
/** How far the picture of the chosen tab stands out. */
const LIFT = 12;

/**
 * The menu at the foot of the city and of the main screens. A screen that wants it raises `OPEN_MENU` when it shows, with
 * itself and its tab, if it has one.
 */
export class MenuPanel extends Panel {
  static readonly HOME = 0;
  static readonly HERO = 1;
  static readonly TECH = 2;
  static readonly ZZ = 3;
  static readonly FAMILY = 4;
  static readonly UP = 5;
  static readonly PLAY = 6;
  static readonly instance = new MenuPanel();

  uiClass = MenuView;
  override res = ['menu'];
  override showLoading = false;

  btnList: Button[] = [];
  /** The tab that the screen on the stage has asked for. */
  private _selectIndex = MenuPanel.HOME;
  private lit = NONE;
  /** The screens are being closed for another tab. */
  private tabing = false;
  private helpCount = 0;

  constructor() {
    super();
    this.setParent(Global.topuiLayer, true);
    GameEventManager.on(GameEvent.OPEN_MENU, this, (call: [screen: Panel, index?: number]) => this.onOpenMenu(...call));
    GameEventManager.on(GameEvent.CLOSE_MENU, this, this.onCloseMenu);
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.refreshRed);
  }

  get selectIndex(): number {
    return this._selectIndex;
  }

  override onFirst(): void {
    this.btnList = tabs.map(({ button }) => this.ui[button]);
    this.btnList.forEach((button, index) => {
      button.on(Event.CLICK, this, this.light, [index]);
    });
    this.ui.btnHelp.on(Event.CLICK, this, this.onHelp);
    const { box, imgBg } = this.ui;
    if (Global.HALL_STYLE === 1) imgBg.skin = 'res/image/com/main1/dongbu_bg.png';
    box.bottom = -2 * box.height;
    Tween.to(box, { bottom: 0 }, 150);
  }

  override onShow(): void {
    this.light(this._selectIndex);
    this.refreshRed();
  }

  override onHide(): void {
    this.light(NONE);
  }

  onOpenMenu(_screen: Panel, index = NONE): void {
    this._selectIndex = index;
    if (this.inStage()) {
      this.setTop();
      this.light(index);
    } else this.open();
  }

  onCloseMenu(): void {
    if (this.inStage()) this.close();
  }

  onHomeClick(): void {
    this.light(MenuPanel.HOME);
  }

  override directClose(manual = false): void {
    if (!this.tabing) super.directClose(manual);
  }

  /** Every tab that lights up leads to its screen, unless that is there already. */
  private light(index: number): void {
    // The screens that close for a tab may ask for tabs themselves: the player's choice stands.
    if (index === this.lit || this.tabing) return;
    const before = this.lit;
    this.mark(index);
    // A closed one leaves the player on his screen, which may have no tab.
    if (!this.onTab(index)) this.mark(before);
  }

  private mark(index: number): void {
    this.stress(this.lit, false);
    this.lit = index;
    this.stress(index, true);
    this.showHelp();
  }

  private stress(index: number, isLit: boolean): void {
    const button = this.btnList[index];
    if (!button) return;
    const icon = button.childNamed('icon')!;
    button.childNamed('light')!.visible = isLit;
    icon.y += isLit ? -LIFT : LIFT;
  }

  /** Tells whether the player is on the tab's screen now. */
  onTab(index: number): boolean {
    if (index === NONE) return true;
    const { gate, screen } = tabs[index];
    const target = screen();
    if (target?.inStage()) {
      // What it shows of a second server may be out of date: it opens anew.
      if (!Msg.isConnectM || Number(Global.MIDDLE_LOGIN_PARAM) !== 1) return true;
    } else if (gate && !RoleSystemData.isOpen(gate, true, false)) return false;
    if (!target) {
      CenterBroadcast.notYet();
      return false;
    }
    this.tabing = true;
    PanelLogic.clear();
    this.tabing = false;
    openScreen(target, index === MenuPanel.HERO ? features.HeroBagPanel!.HERO : undefined);
    PanelLogic.push(this);
    if (!target.inStage()) this.showWall();
    return true;
  }

  /** In place of darkness, while the server's answer is on its way: on a bad network that takes seconds. */
  private showWall(): void {
    const { uiLayer, STAGE_MAX_WIGTH, STAGE_MAX_HEIGHT, SIGHT_HEIGHT } = Global;
    if (uiLayer.childCount > 0) return;
    const wall = new Picture();
    wall.skin = 'res/image/com/loading/load.jpg';
    wall.width = STAGE_MAX_WIGTH;
    wall.height = STAGE_MAX_HEIGHT;
    wall.y = (SIGHT_HEIGHT - STAGE_MAX_HEIGHT) / 2;
    uiLayer.addChild(wall);
    timer.frame(wall, () => {
      if (uiLayer.childCount > 1 || !this.inStage()) wall.destroy();
    });
  }

  refreshRed(): void {
    if (!this.inStage()) return;
    const { ui } = this;
    tabs.forEach(({ red, news = [], lock, gate }, index) => {
      if (red) ui[red].visible = news.some(RoleSystemData.isRed);
      if (!lock) return;
      const isOpen = RoleSystemData.isOpen(gate!, false);
      ui[lock].visible = !isOpen;
      this.btnList[index].gray = !isOpen;
      this.btnList[index].childNamed('txtName')!.visible = isOpen;
    });
  }

  /** How many members of the guild want help. */
  GC_UNION_BUILD_HELP_DOT(helpCnt: number): void {
    this.helpCount = helpCnt;
    if (this.inStage()) this.showHelp();
  }

  /** Only the city has room for it; the other screens use their corners themselves. */
  private showHelp(): void {
    this.ui.btnHelp.visible = this.helpCount > 0 && this.lit === MenuPanel.HOME;
    this.ui.txtHelpCnt.text = this.helpCount;
  }

  onHelp(): void {
    Msg.CG_UNION_BUILD_HELP_DO();
    this.GC_UNION_BUILD_HELP_DOT(0);
    CenterBroadcast.show(LangManager.getLang('成功帮助盟友加速科技研发进度!'));
  }
}

declare global {
  interface Features {
    MenuPanel: MenuPanel;
  }
}

features.MenuPanel = MenuPanel.instance;
