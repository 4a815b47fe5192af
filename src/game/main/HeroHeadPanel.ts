import { GameEvent, GameEventManager, Hero, LangManager, MySoundManager, RoleAttr, Utils } from '../../core';
import { Event, Handler, Tween, view } from '../../engine';
import { canCharge, Panel, PanelLogic } from '../../ui';
import '../city/widgets/ProductItem';
import { features } from '../features';
import { openScreen } from '../openScreen';

/** The player and his means, above a full screen that asks for it with `OPEN_HEAD` and itself. */
export class HeroHeadPanel extends Panel {
  static readonly instance = new HeroHeadPanel();
  uiClass = view('main/HeroHeadPanel');
  override res = ['main'];
  override showLoading = false;

  /** The screen below sells for ingots. */
  private takesIngots = false;
  private readonly whenLeft = new Handler(this, this.leave);

  constructor() {
    super();
    GameEventManager.on(GameEvent.OPEN_HEAD, this, this.onOpenHead);
    // Also if it is still loading.
    GameEventManager.on(GameEvent.CLOSE_HEAD, this, () => (this.loading || this.inStage()) && this.close());
    GameEventManager.on(GameEvent.UPDATE_POWER, this, this.updateZdl);
  }

  override onFirst(): void {
    const { head, box } = this.ui;
    head.setLv(-1);
    head.on(Event.CLICK, this, () => {
      MySoundManager.playOnClickSound();
      openScreen(features.RoleInfoPanel);
    });
    box.y = -box.height;
    Tween.to(box, { y: 0 }, 150);
  }

  override onShow(): void {
    this.showMeans();
    this.updateZdl();
    this.updateHeroHead();
    this.updateHeroInfo();
  }

  private onOpenHead(screen: Partial<Panel> & { takesIngots?: boolean }): void {
    this.takesIngots = screen.takesIngots ?? false;
    if (screen.getFull?.()) screen.pushHidedCallback?.(this.whenLeft);
    if (!this.inStage()) this.open();
    else {
      this.setTop();
      this.showMeans();
    }
  }

  /** The screen below may have a button of its own there. Those that want the bar ask for it again. */
  private leave(): void {
    // It would still come when it is loaded.
    if (this.loading) this.dispose();
    PanelLogic.remove(this);
    this.directClose(true);
  }

  /** Ingots find room below the others. */
  private showMeans(): void {
    const { money1, land, ingots } = this.ui;
    ingots.visible = this.takesIngots;
    ingots.hideAdd(canCharge());
    money1.y = land.y = this.takesIngots ? 4 : 20;
  }

  updateHeroInfo(): void {
    if (!this.initFlag) return;
    const level = LangManager.getLangArg('{1}级', [Hero.getAttr(RoleAttr.LEVEL)]);
    this.ui.txtName.text = `${level} ${Hero.roleBase.name}`;
  }

  updateZdl(): void {
    if (this.initFlag) this.ui.txtZdl.text = Utils.getZdlNum(Hero.getAttr(RoleAttr.ZHANDOULI));
  }

  updateHeroHead(): void {
    if (!this.initFlag) return;
    this.ui.head.setHead(Hero.roleBase.head);
    this.ui.head.setHeadBg(Hero.roleBase.headFrame);
  }
}

declare global {
  interface Features {
    HeroHeadPanel: HeroHeadPanel;
  }
}

features.HeroHeadPanel = HeroHeadPanel.instance;
