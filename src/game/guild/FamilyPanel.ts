/*
 * Runs the guild screen in both its states and keeps its red dots up to date. Opening begins with
 * a query: show asks, and the screen comes up with the answer, GC_UNION_QUERY for a player with a
 * guild, GC_UNION_RECOMMEND with a list of guilds for one without. Both set noGuild, which setInit
 * turns into the visible view. A list of guilds waits in unionMsg until it has been shown and is
 * then dropped. What concerns the guild itself is kept in UnionData, while the fields here steer
 * the screen.
 */
import type { Magic } from '../../core';
import {
  GameEvent,
  GameEventManager,
  HelpDefine,
  Hero,
  LangManager,
  MassLoader,
  MySoundManager,
  RoleAttr,
  RoleSystemId,
  Utils,
} from '../../core';
import { Event, Handler, type Sprite, timer, view } from '../../engine';
import { askOnce, type Handlers, Msg, type UnionMsg } from '../../net';
import { PlatformManager } from '../../platform';
import { CenterBroadcast, CommonHelpPanel, Panel, PanelDefine, PanelManager, type RapidScrollView, rapidList } from '../../ui';
import { features, type Screen } from '../features';
import { MenuPanel } from '../main/MenuPanel';
import { openScreen } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { ExchangeShopPanel } from '../shop/ExchangeShopPanel';
import { GUILD_SHOP } from '../shop/shopTypes';
import { flagOf } from './flagOf';
import { FamilyDetailPanel } from './members/FamilyDetailPanel';
import { FamilyLogoDialog, FOUNDING } from './members/FamilyLogoDialog';
import { FamilyShenqingDialog } from './members/FamilyShenqingDialog';
import { FamilyTaskPanel } from './tasks/FamilyTaskPanel';
import { UnionData } from './UnionData';

type Told = Handlers['UnionHandler'];

/** What a list of guilds was sent for. */
const FOUND = 2;
/**
 * A list of this type calls for one more query: GC_UNION_RECOMMEND follows it with CG_UNION_QUERY,
 * on the stage or off it.
 */
const ASK_AGAIN = 3;
const PRICE = 500;
const PRICE_BOOSTED = 25_000;
const WELCOME = '欢迎大家加入联盟，希望大家多多交流，踊跃完成联盟任务哦！';
/** The guardian is being fought already. */
const BUSY = 3;
const FULL_BAR = 216;
/** How far the wide ground is scrolled. */
const AT_FIRST = 460;
const LATER = 360;

/** The effects of the ground, from the nearest to the sky. */
const scenery = [
  ['screen', 'effectBox1'],
  ['scene_tree', 'effectBox1'],
  ['far1', 'effectBox'],
  ['bg_cloud', 'imgBg'],
] as const;

/** The grounds of the player's guild, with the ways to all that its members do. Without a guild he finds or founds one here. */
export class FamilyPanel extends Panel {
  /**
   * The three tabs by index; the labels of btnType, the titles in onTab and these numbers must
   * keep one order.
   */
  static readonly TUIJIAN = 0;
  static readonly BUILD = 1;
  static readonly SEATCH = 2;
  static readonly instance = new FamilyPanel();
  uiClass = view('family/FamilyPanel');

  /** Leads on when it shows: to the teams of the guild battle, and to the secret realm. */
  isOpenSetTeam = false;
  /**
   * Set by showmj while the panel is off the stage; leadOn uses it up at the next onShow.
   */
  private mjflag = false;

  private noGuild = false;
  /** The player is elsewhere: the next answer only tells whether a guild has taken him in. */
  private isQuiet = false;
  /**
   * The tab that setInit opens. A search result turns it to SEATCH, closing turns it back.
   */
  private openListType = FamilyPanel.TUIJIAN;
  /**
   * Guilds received but not shown yet; when it is empty, the first tab has to ask for
   * recommendations.
   */
  private unionMsg: UnionMsg[] = [];
  /** What was searched for waits to be shown. */
  private chatJion = false;
  private flagIndex = 1;
  /** The figure of the guardian; empty when the gate is free. */
  private showBody = '';
  private godUnlockLv = 0;
  private effects: Magic[] = [];
  private list!: RapidScrollView<UnionMsg>;

  /** Opens when the server has told whether he has a guild. */
  show(): void {
    this.isQuiet = false;
    this.ask();
  }

  private ask(): void {
    this.request(() => Msg.CG_UNION_QUERY());
  }

  showmj(): void {
    if (this.inStage()) openScreen(features.FamilyMjMain);
    else this.mjflag = true;
  }

  setGuildFlag(index: number): void {
    if (!this.inStage() || !this.noGuild) return;
    this.flagIndex = index;
    this.ui.imgFlag.skin = flagOf(index);
  }

  get userPost(): number {
    return UnionData.userPost;
  }

  get unionData(): UnionMsg | null {
    return UnionData.unionData;
  }

  get hasApply(): number {
    return UnionData.hasApply;
  }

  get signIn(): number {
    return UnionData.signIn;
  }

  GC_UNION_QUERY(...told: Parameters<Told['GC_UNION_QUERY']>): void {
    // The first five values concern the guild and its members; everything after them is the run of
    // dot flags, in the order setDots expects.
    const [post, unionMember, unionMsg, signIn, hasApply, ...dots] = told;
    UnionData.setDots(...dots);
    FamilyDetailPanel.instance.GC_UNION_QUERY(post, unionMember, unionMsg, signIn, hasApply);
    this.noGuild = false;
    if (this.isQuiet && !this.inStage()) CenterBroadcast.show(LangManager.getLangArg('您已加入联盟{1}', [Hero.unionName]));
    else
      this.showAnswer(() => {
        // Ends the visit before starting it anew: onShow adds effects each time, so without onHide
        // those already playing would stay and pile up.
        this.onHide();
        this.onShow();
      });
    this.isQuiet = false;
  }

  GC_UNION_RECOMMEND(type: number, unionMsg: readonly UnionMsg[]): void {
    // Off the stage, type 3 sets isQuiet and queries again. If a guild has taken him in,
    // GC_UNION_QUERY then gives a notice; if a list of another type comes instead, isQuiet falls
    // back to false and nothing is shown.
    if (!this.inStage() && (type === ASK_AGAIN || this.isQuiet)) {
      this.isQuiet = type === ASK_AGAIN;
      if (this.isQuiet) Msg.CG_UNION_QUERY();
      return;
    }
    this.noGuild = true;
    this.unionMsg = [...unionMsg];
    if (type === FOUND) {
      this.openListType = FamilyPanel.SEATCH;
      this.chatJion = true;
    }
    this.showAnswer(() => this.showGuilds());
    if (type === ASK_AGAIN) this.ask();
  }

  private showGuilds(): void {
    // With the guild list already on the screen the rows are replaced in place, which leaves the
    // chosen tab and the typed text alone. Otherwise setInit opens the tab, and onTab shows and
    // forgets the guilds itself.
    if (this.ui.boxNoGuild.visible) {
      this.ui.panelGuilds.visible = true;
      this.list.updateView(this.unionMsg);
      this.forgetGuilds();
    } else this.setInit(true);
  }

  GC_UNION_APPLY_JOIN(): void {
    UnionData.hasApply = 1;
    this.redPoint();
    FamilyDetailPanel.instance.showDots();
  }

  GC_CLOSE_PAGE(...dots: Parameters<Told['GC_CLOSE_PAGE']>): void {
    UnionData.setDots(...dots);
    this.redPoint();
  }

  GC_UNION_LING_DI_QUERY(bossHpCur: number, bossHpMax: number, bossStatus: number, showBody: string): void {
    if (!this.inStage()) return;
    this.godUnlockLv = bossStatus;
    this.showBody = showBody;
    const { ui } = this;
    ui.txtBossHp.text = `${Utils.formatNumber(bossHpCur)}/${Utils.formatNumber(bossHpMax)}`;
    // Never below 1, and without a division when the maximum is 0. With 250 of 1000 the width is
    // 216 * 250 / 1000 = 54; with 0 of 1000 it is 1.
    ui.imgBossHp.width = bossHpMax > 0 ? Math.max((FULL_BAR * bossHpCur) / bossHpMax, 1) : 1;
    ui.boxBoss.visible = showBody !== '';
    ui.figure.body = showBody;
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    const tap = (node: Sprite, call: () => void, isLoud = true) =>
      node.on(Event.CLICK, this, () => {
        if (isLoud) MySoundManager.playUISound('click');
        call.call(this);
      });
    // Takes a function, not the screen: features is read at the tap, so a screen may register
    // itself after this setup has run.
    const lead = (node: Sprite, screen: () => Screen | undefined) => tap(node, () => openScreen(screen()));
    lead(ui.btnDetail, () => FamilyDetailPanel.instance);
    tap(ui.btnShop, () => ExchangeShopPanel.instance.show(GUILD_SHOP));
    lead(ui.btnFuben, () => features.FamilyFubenPanel);
    lead(ui.btnRedBag, () => features.FRedEnvelopePanel);
    lead(ui.btnBuild, () => features.FamilyBuildPanel);
    lead(ui.btnHelp, () => features.FamilyHelpPanel);
    lead(ui.btnTask, () => FamilyTaskPanel.instance);
    lead(ui.btnGroupBuy, () => features.FamilyGMRPanel);
    lead(ui.btnWall, () => features.FamilyXccPanel);
    tap(ui.btnTerritory, this.onTerritory);
    tap(ui.btnMine, () => PanelManager.open(PanelDefine.PANEL_ID_5010));
    tap(ui.btnRank, () => openScreen(features.FamilyRankPanel), false);
    tap(ui.btnRule, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_31), false);
    tap(ui.btnApply, this.onApplications, false);
    tap(ui.btnClose, () => MenuPanel.instance.onHomeClick(), false);
    ui.panelBg.hScrollBar!.elasticDistance = 0;
    this.initGuilds();
  }

  private initGuilds(): void {
    const { ui } = this;
    ui.btnType.selectHandler = new Handler(this, this.onTab);
    Utils.initTextInput(ui.inputSearch);
    Utils.initTextInput(ui.inputName);
    Utils.initTextInput(ui.inputNotice);
    ui.btnBack.on(Event.CLICK, this, () => MenuPanel.instance.onHomeClick());
    ui.btnSearch.on(Event.CLICK, this, this.search);
    ui.btnRefresh.on(Event.CLICK, this, () => {
      MySoundManager.playUISound('click');
      this.ask();
    });
    ui.btnFlag.on(Event.CLICK, this, () => FamilyLogoDialog.instance.show(FOUNDING, this.flagIndex));
    ui.btnCreate.on(Event.CLICK, this, this.create);
    ui.txtPrice.text = this.price;
    this.list = rapidList(
      ui.panelGuilds,
      { spacingY: 8 },
      {
        ItemHead: ({ imgBanner }, { bannerID }: UnionMsg) => void (imgBanner.skin = flagOf(bannerID)),
        ItemText: ({ txtName, txtServer, txtLv, txtCnt }, { name, svrName, lv, curCnt, maxCnt }) => {
          txtName.text = name;
          txtServer.text = svrName;
          txtLv.text = `Lv.${lv}`;
          txtCnt.text = `${curCnt}/${maxCnt}`;
        },
        ItemButton: ({ btnJoin, txtJoined }, { unionUuid }) => {
          // A freshly filled row starts with the button again; that a guild was applied to is
          // noted by join on these nodes alone.
          btnJoin.visible = true;
          txtJoined.visible = false;
          btnJoin.on(Event.CLICK, this, this.join, [unionUuid, btnJoin, txtJoined]);
        },
      },
    );
    timer.once(10, this, () => ui.panelBg.scrollTo(AT_FIRST, 0));
  }

  override onShow(): void {
    if (this.noGuild) GameEventManager.event(GameEvent.CLOSE_MENU);
    else GameEventManager.event(GameEvent.OPEN_MENU, [this, MenuPanel.FAMILY]);
    this.ui.panelBg.scrollTo(LATER, 0);
    // Until the answer to the query below arrives the gate counts as free, whatever the last visit
    // showed.
    this.showBody = '';
    this.ui.boxBoss.visible = false;
    Msg.CG_UNION_LING_DI_QUERY();
    if (!Hero.unionName) this.ask();
    this.setInit(this.noGuild);
    this.leadOn();
    this.redPoint();
    this.effects.push(Utils.playMagic(this.ui.effectShop, 100, 135, 'family/daoyidao', undefined, true));
    timer.once(5, this, this.playScenery, [0]);
  }

  override onHide(): void {
    timer.clear(this, this.playScenery);
    for (const effect of this.effects) effect.dispose();
    // A new array, not an emptied one: a load still under way holds the old array and sees by the
    // difference that its visit is over.
    this.effects = [];
    this.openListType = FamilyPanel.TUIJIAN;
  }

  /** Loads one animation after another, so that other files need not wait for all of them. */
  private playScenery(index: number): void {
    // Past the last entry, at index 4, name is undefined and the chain ends.
    const [name, place] = scenery[index] ?? [];
    if (!name) return;
    const { effects } = this;
    const path = `res/spine/family/${name}`;
    MassLoader.preLoad(
      [`${path}.sk`, `${path}.png`],
      new Handler(this, () => {
        // It may have been closed, and opened again, in the meantime.
        if (effects !== this.effects || !this.inStage()) return;
        effects.push(Utils.playMagic(this.ui[place], 0, 0, `family/${name}`, undefined, true));
        this.playScenery(index + 1);
      }),
    );
  }

  setInit(noGuild: boolean): void {
    if (!this.inStage()) return;
    this.ui.boxNoGuild.visible = noGuild;
    this.ui.boxGuild.visible = !noGuild;
    if (noGuild) this.onTab(this.openListType);
  }

  /**
   * Both flags are used up here, so the next opening leads nowhere unless they are set again.
   */
  private leadOn(): void {
    if (this.isOpenSetTeam) openScreen(features.GuildBattlePanel, features.GuildBattlePanel?.YISHI);
    this.isOpenSetTeam = false;
    if (this.mjflag) timer.frameOnce(10, this, () => openScreen(features.FamilyMjMain));
    this.mjflag = false;
  }

  redPoint(): void {
    if (!this.inStage()) return;
    const { ui } = this;
    const { dots, leads, maySignIn } = UnionData;
    // leads also holds for post 0, so the flag survives until the post is known; a plain member,
    // post 3, loses it.
    if (!leads) UnionData.hasApply = 0;
    const isAsked = UnionData.hasApply === 1;
    ui.redDetail.visible = isAsked || maySignIn;
    ui.btnApply.visible = leads;
    ui.redApply.visible = isAsked;
    // Flags and buttons differ in name: ectype belongs to Fuben, terr to Territory, and building
    // to Wall, not to Build, which has build.
    ui.redFuben.visible = dots.ectype === 1;
    ui.redTerritory.visible = dots.terr === 1;
    ui.redRedBag.visible = dots.redBag === 1;
    ui.redBuild.visible = dots.build === 1;
    ui.redHelp.visible = dots.help === 1;
    ui.redTask.visible = dots.task === 1;
    ui.redGroupBuy.visible = dots.groupBuy === 1;
    ui.redWall.visible = dots.building === 1;
    ui.redMine.visible = RoleSystemData.isRed(RoleSystemId.ROLE_SYSTEM_ID10020);
  }

  private onTerritory(): void {
    // Three cases: with no guardian the secret realm opens, a guardian not yet being fought is
    // asked for, and with status 3 the tap does nothing.
    if (this.showBody === '') openScreen(features.FamilyMjMain);
    else if (this.godUnlockLv !== BUSY) Msg.CG_UNION_LING_DI_BOSS_QUERY();
  }

  private onApplications(): void {
    if (!UnionData.unionData || !UnionData.checkLeads()) return;
    UnionData.hasApply = 0;
    this.redPoint();
    FamilyShenqingDialog.instance.open();
  }

  // Without a guild.

  private onTab(index: number): void {
    const { ui } = this;
    // Changing the index makes the tab call selectHandler, which is this method again, now with
    // equal indices. Returning here keeps the work below from running twice, with a second
    // request.
    if (ui.btnType.selectedIndex !== index) {
      ui.btnType.selectedIndex = index;
      return;
    }
    const { TUIJIAN, BUILD, SEATCH } = FamilyPanel;
    ui.txtTitle.text = ['推荐联盟', '建立联盟', '查找联盟'][index];
    this.openListType = index;
    ui.boxCreate.visible = index === BUILD;
    ui.boxList.visible = index !== BUILD;
    ui.boxSearch.visible = index === SEATCH;
    ui.btnRefresh.visible = index === TUIJIAN;
    if (index === BUILD) {
      this.setGuildFlag(1);
      ui.inputName.text = ui.inputNotice.text = '';
      return;
    }
    if (index === SEATCH) ui.inputSearch.text = '';
    // A search is known once its answer has come, even an empty one, so that the list can say
    // nothing was found. Recommendations are known only if there are some. After 5 guilds were
    // shown and forgotten, coming back to the first tab finds length 0 and asks.
    const isKnown = index === SEATCH ? this.chatJion : this.unionMsg.length > 0;
    ui.panelGuilds.visible = isKnown;
    if (isKnown) this.list.updateView(this.unionMsg, 'top');
    else if (index === TUIJIAN) this.ask();
    this.forgetGuilds();
  }

  /** They have been shown: the next visit of a tab asks anew. */
  private forgetGuilds(): void {
    // Replaced rather than emptied, because the list was handed this very array.
    this.unionMsg = [];
    this.chatJion = false;
  }

  private join(unionUuid: string, btnJoin: Sprite, txtJoined: Sprite): void {
    Msg.CG_UNION_APPLY_JOIN(unionUuid);
    btnJoin.visible = false;
    txtJoined.visible = true;
  }

  private search(): void {
    const { text } = this.ui.inputSearch;
    if (text) this.request(() => Msg.CG_UNION_FIND(text));
    else CenterBroadcast.show(LangManager.getLang('输入不能为空'));
  }

  /**
   * Used for the label and for the check in create, so both agree: 25000 if isFr() holds,
   * otherwise 500.
   */
  private get price(): number {
    return PlatformManager.isFr() ? PRICE_BOOSTED : PRICE;
  }

  /**
   * Refuses a name of only spaces and a balance below the price: at a price of 500, 499 is turned
   * away and exactly 500 passes. An empty notice is replaced by WELCOME.
   */
  private create(): void {
    const { inputName, inputNotice } = this.ui;
    if (!inputName.text.trim()) CenterBroadcast.show(LangManager.getLang('联盟名称不能为空'));
    else if (Hero.getAttr(RoleAttr.ZUANSHI) < this.price) CenterBroadcast.show(LangManager.getLang('元宝不足'));
    else {
      const notice = inputNotice.text || LangManager.getLang(WELCOME);
      // askOnce is keyed by GC_UNION_QUERY, the answer that also turns this panel to the grounds
      // of the new guild.
      askOnce('GC_UNION_QUERY', () => this.request(() => Msg.CG_UNION_CREATE(inputName.text, this.flagIndex, notice)));
    }
  }
}

declare global {
  interface Features {
    FamilyPanel: FamilyPanel;
  }
}

features.FamilyPanel = FamilyPanel.instance;
PanelManager.register([PanelDefine.PANEL_ID_24], FamilyPanel.instance);
