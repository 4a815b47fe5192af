/*
 * Shows the hall of fame on two tabs and lets the player worship the first three of his own server
 * or go on to the fireworks. Choosing a tab sends a question, and the drawing waits for the
 * answer. What comes for the own server is kept in fields, because the later answers on worship
 * and fireworks replace only parts of it, while the list of all servers is drawn straight from its
 * answer and not kept. On loading, the single instance is entered in the shared features.
 */
import { LangManager, MySoundManager, Utils } from '../../../../core';
import { Event, Handler, view } from '../../../../engine';
import { type Handlers, type ItemData, type KingWarBoardNet, Msg, type RoleBase } from '../../../../net';
import { CenterBroadcast, Log, Panel, type RapidScrollView, rapidList } from '../../../../ui';
import { features } from '../../../features';
import { RewardCommonYanhuaPanel } from './RewardCommonYanhuaPanel';

type Told = Handlers['KingWarHandler'];
type News = Parameters<Told['GC_KINGWAR_GOD_MOBAI_DO']>[1];

/**
 * The type in the question, which is the index of the tab plus one.
 */
const OWN = 1;
const ALL = 2;
/**
 * The literal types let names such as btnMobai1 be checked against the fields of the view.
 */
const places = [1, 2, 3] as const;
/** Whoever was among the first eight may set off fireworks. */
const LAST_RANK = 8;

/** The champions of the last season: those of the own server, who are worshipped, and those of all. */
export class KWDFMingrenDialog extends Panel {
  static readonly instance = new KWDFMingrenDialog();
  uiClass = view('jingji/kingWar/KWDFMingrenDialog');

  /**
   * Sorted by rank and empty before the first answer. Worshipping changes its entries in place.
   */
  private list: KingWarBoardNet[] = [];
  /**
   * Kept because the answer to a worship brings no items, yet the gift is announced then.
   */
  private showReward: readonly ItemData[] = [];
  private descList: News = [];
  /**
   * From 1 to 8 it brings up the button for the fireworks; any other number, such as the 0 at the
   * start, hides it.
   */
  private liHuaRank = 0;
  private liHuaRankRed = 0;
  private log!: Log;
  private ranks!: RapidScrollView<RoleBase>;

  GC_KINGWAR_MINGREN_LOGIC(...told: Parameters<Told['GC_KINGWAR_MINGREN_LOGIC']>): void {
    const [list, showReward, descList, , liHuaRank, liHuaRankRed] = told;
    // Sorts a copy, so that the list of the message keeps its order.
    this.list = [...list].sort((a, b) => a.rank - b.rank);
    this.showReward = showReward;
    this.descList = descList;
    this.liHuaRank = liHuaRank;
    this.liHuaRankRed = liHuaRankRed;
    // The player may have changed tabs while the answer was on its way: the fields are filled in
    // any case, but drawn only on the first tab.
    this.showAnswer(() => {
      if (this.ui.tabType.selectedIndex === 0) this.showSigle();
    });
  }

  GC_KINGWAR_MINGREN_MIDDLE(list: Parameters<Told['GC_KINGWAR_MINGREN_MIDDLE']>[0]): void {
    // An answer that comes too late for its tab is dropped without loss, since choosing the tab
    // asks again.
    if (this.inStage() && this.ui.tabType.selectedIndex === 1) this.showAll(list.map(({ roleBase }) => roleBase));
  }

  GC_KINGWAR_GOD_MOBAI_DO(_rank: number, descList: News): void {
    this.descList = descList;
    CenterBroadcast.showItem(this.showReward);
    if (this.inStage()) this.showNews();
  }

  GC_KINGWAR_MINGREN_LIHUA_DO(liHuaRank: number, liHuaRankRed: number): void {
    this.liHuaRank = liHuaRank;
    this.liHuaRankRed = liHuaRankRed;
    if (this.inStage()) this.ui.redFireworks.visible = false;
  }

  GC_KINGWAR_MINGREN_LIHUA_GET(desc: string, items: readonly ItemData[]): void {
    RewardCommonYanhuaPanel.instance.show(items, desc);
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.log = new Log(ui.panelLog);
    ui.tabType.selectHandler = new Handler(this, this.onTab);
    ui.btnFireworks.on(Event.CLICK, this, () => Msg.CG_KINGWAR_MINGREN_LIHUA_QUERY(1));
    for (const place of places) ui[`btnMobai${place}`].on(Event.CLICK, this, this.onMobai, [place]);
    this.ranks = rapidList(
      ui.panelRanks,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, role: RoleBase, index) => {
          // The podium holds the first three, so index 0 here is rank 4.
          medal.setRank(index + places.length + 1);
          head.showPlayer(role);
        },
        ItemText: ({ txtName }, { name }) => void (txtName.text = name),
        ItemButton: ({ txtPower }, { zhandouli }) => void (txtPower.text = Utils.getZdlNum(zhandouli)),
      },
    );
  }

  override onShow(): void {
    const { tabType } = this.ui;
    // With the first tab already selected, setting the index would change nothing and might ask
    // for nothing, so the handler is called directly. Otherwise the change itself calls it.
    if (tabType.selectedIndex === 0) this.onTab(0);
    else tabType.selectedIndex = 0;
  }

  override onHide(): void {
    this.ui.podium.show([]);
  }

  private onTab(index: number): void {
    if (index < 0) return;
    MySoundManager.playOnClickSound();
    if (index === 0) this.request(() => Msg.CG_KINGWAR_MINGREN_QUERY(OWN));
    else Msg.CG_KINGWAR_MINGREN_QUERY(ALL);
  }

  private showSigle(): void {
    const { ui, list, liHuaRank } = this;
    // Has to come first, as it hides txtEmpty, which is decided again further down.
    this.showTab(OWN);
    ui.rewards.show(this.showReward);
    this.showNews();
    ui.btnFireworks.visible = liHuaRank >= 1 && liHuaRank <= LAST_RANK;
    ui.redFireworks.visible = this.liHuaRankRed === 1;
    ui.txtEmpty.visible = list.length === 0;
    // Looked up by rank and not by position: if rank 2 is missing, its place stays empty and rank
    // 3 does not move up.
    const winners = places.map(place => list.find(({ rank }) => rank === place));
    this.showWinners(winners.map(winner => winner?.roleBase.roleBase));
    places.forEach((place, i) => {
      const winner = winners[i];
      ui[`boxMobai${place}`].visible = winner !== undefined;
      if (!winner) return;
      ui[`txtMobai${place}`].text = winner.mobaiCnt;
      ui[`btnMobai${place}`].visible = winner.isMobai === 0;
    });
  }

  private showAll(list: readonly RoleBase[]): void {
    this.showTab(ALL);
    // Here the order of the list is the ranking. With fewer than three entries the rest are
    // undefined and leave their places empty.
    this.showWinners(places.map((_, i) => list[i]));
    this.ranks.updateView(list.slice(places.length), 'top');
  }

  private showTab(type: number): void {
    const { ui } = this;
    ui.box1.visible = ui.boxBottom.visible = type === OWN;
    ui.panelRanks.visible = type === ALL;
    ui.txtEmpty.visible = false;
  }

  private showWinners(winners: readonly (RoleBase | undefined)[]): void {
    this.ui.podium.show(winners.map(role => role && { name: role.name, note: Utils.getZdlNum(role.zhandouli), body: role.body }));
  }

  private showNews(): void {
    this.log.show(this.descList.map(({ desc }) => ({ text: LangManager.getLang(desc) })));
  }

  /**
   * Worships one of the first three. The entry, the button and the count change at once, without
   * waiting for the answer, so a second tap finds isMobai at 1 and sends nothing; a count of 40
   * reads 41 right away.
   */
  private onMobai(place: (typeof places)[number]): void {
    MySoundManager.playOnClickSound();
    if (this.list.length === 0) {
      CenterBroadcast.show(LangManager.getLang('很遗憾，本服没有进入巅峰赛前8强的玩家可膜拜'));
      return;
    }
    const winner = this.list.find(({ rank }) => rank === place);
    // A place without a winner gives undefined, which is not 0 either, so this one test stops both
    // an empty place and a repeated worship.
    if (winner?.isMobai !== 0) return;
    Msg.CG_KINGWAR_GOD_MOBAI_DO(place);
    winner.isMobai = 1;
    this.ui[`btnMobai${place}`].visible = false;
    this.ui[`txtMobai${place}`].text = ++winner.mobaiCnt;
  }
}

declare global {
  interface Features {
    KWDFMingrenDialog: KWDFMingrenDialog;
  }
}

features.KWDFMingrenDialog = KWDFMingrenDialog.instance;
