/*
 * Shows many rankings behind one row of tabs, asks for a ranking when its tab is chosen and draws
 * only answers that fit that tab. show notes the ranking and the camp, onShow selects the tab, and
 * onMainSelect sends the request, by way of the camp tabs for heroes and towers. Ordinary pages
 * are read back from BillboardData, arena answers are first brought into the same form, and hero
 * answers are drawn directly.
 */
import { Hero, LangManager, MySoundManager, Utils } from '../../core';
import { Handler, view } from '../../engine';
import { BillBoardGroup, BillboardHeroNet, BillboardItemNet, type JJC_MEMBER, Msg, type RoleBase } from '../../net';
import { type BillboardTypeItem, Panel } from '../../ui';
import { features } from '../features';
import { RoleFuncData } from '../role/RoleFuncData';
import { BillboardData } from './BillboardData';
import { BillboardDefine } from './BillboardDefine';
import { Board, type Place, placeOf, placeOfGuild, placeOfHero } from './Board';
import { showBoards } from './boards';

const { ROLE_ZHANLI, ROLE_HERO, ROLE_BATTLE, ROLE_ZAVO, ROLE_UNION, ROLE_DILAO } = BillboardDefine;
const { ROLE_JJC, ROLE_CHAMPION, ROLE_JJC_ZUDUI, DIANFENG_NORMAL } = BillboardDefine;

/** By the tabs of the camps; the last three have none. */
const campZavo: readonly number[] = [
  ROLE_ZAVO,
  BillboardDefine.ROLE_TYPE_CAMPTOWER1,
  BillboardDefine.ROLE_TYPE_CAMPTOWER2,
  BillboardDefine.ROLE_TYPE_CAMPTOWER3,
  BillboardDefine.ROLE_TYPE_CAMPTOWER4,
  BillboardDefine.ROLE_TYPE_CAMPTOWER5,
  BillboardDefine.ROLE_TYPE_CAMPTOWER6,
];
/**
 * From the position of a camp tab to the camp number in the hero request: tab 1 asks for camp 3,
 * tab 3 for camp 1.
 */
const campIndex = [0, 3, 2, 1, 4, 5, 6, 7];

/** In the order of their tabs. */
const names = new Map<number, readonly [tab: string, title: string]>([
  [ROLE_ZHANLI, ['威望', '威望排名']],
  [ROLE_HERO, ['武将', '武将排名']],
  [ROLE_BATTLE, ['战役', '战役通关排名']],
  [ROLE_ZAVO, ['通天塔', '通天塔排名']],
  [ROLE_UNION, ['联盟', '联盟排名']],
  [ROLE_DILAO, ['单骑破阵', '单骑破阵排名']],
  [ROLE_JJC, ['群英联赛', '群英联赛排名']],
  [ROLE_CHAMPION, ['试炼', '试炼排名']],
  [ROLE_JJC_ZUDUI, ['组队竞技', '组队竞技排名']],
  [DIANFENG_NORMAL, ['巅峰', '巅峰排名']],
]);

const HEIGHT = 425;
/**
 * 64 less than HEIGHT, for the rankings that also show the row of camp tabs.
 */
const HEIGHT_WITH_CAMPS = 361;
/** For the details of a hero. */
const FROM_RANKING = 3;

/** The rankings of the main features. */
export class BillboardMainPanel extends Panel {
  static readonly instance = new BillboardMainPanel();
  uiClass = view('billboard/BillboardMainPanel');

  /**
   * Follows the chosen tab, so show() without arguments returns to the last ranking.
   */
  private type: number = ROLE_ZHANLI;
  /**
   * The ranking whose answers may be drawn; 0 fits none of them until a tab has been chosen.
   */
  private selType = 0;
  /** The tab of a camp with which the ranking opens. */
  private camp = 0;
  private boards: number[] = [];
  private board!: Board;
  /**
   * Set once onShow has selected its tab and cleared on hiding, so that the page sound belongs to
   * later changes of tab.
   */
  private isPlayPage = false;

  show(type = this.type, camp = 0): void {
    this.type = type;
    this.camp = camp;
    this.openAnew();
  }

  GC_BILLBOARD_QUERY(type: number, _lists: readonly BillBoardGroup[], ownParam: BillBoardGroup): void {
    if (!this.inStage()) return;
    // The towers share one tab, so there the number of any of them will do; elsewhere it must be
    // the chosen one.
    const isWanted = this.selType === ROLE_ZAVO ? campZavo.includes(type) : type === this.selType;
    const read = type === ROLE_UNION ? placeOfGuild : placeOf;
    // Each part of a long answer draws the list again with all rows stored so far. Groups without
    // an entry drop out through the empty array.
    if (isWanted)
      this.draw(
        BillboardData.getBillboardDataByType(type).flatMap(group => read(group) ?? []),
        read(ownParam),
      );
  }

  GC_BILLBOARD_HERO_QUERY(lists: readonly BillboardHeroNet[], myData: BillboardHeroNet): void {
    if (!this.inStage() || this.selType !== ROLE_HERO) return;
    // The message carries myData even when the player has no place, so the rank decides; null
    // makes the board show him as unranked.
    this.draw(lists.map(placeOfHero), myData.rank > 0 ? placeOfHero(myData) : null);
  }

  GC_JJC_QUERY(_leftSec: number, topList: readonly JJC_MEMBER[], ownJifen: number, ownRank: number): void {
    if (!this.inStage()) return;
    // An ownRank of 0 still makes an entry: the board then writes the word for unranked, yet shows
    // any points above 0.
    const own = groupOf(ownRank, Hero.roleBase as RoleBase, ownJifen);
    const lists = topList.map(({ rank, roleBase, jifen }) => groupOf(rank, roleBase, jifen));
    // Stored as a complete answer, with isEnd 1, before the call below, which takes its rows from
    // BillboardData.
    BillboardData.GC_BILLBOARD_QUERY(ROLE_JJC, lists, own, 1);
    this.GC_BILLBOARD_QUERY(ROLE_JJC, lists, own);
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { listBoards, tabCamp } = this.ui;
    this.board = new Board(this.ui, this.tapOf);
    // The index of a tab is its index in this array, which keeps the order of names.
    this.boards = [...names.keys()].filter(type => type !== ROLE_CHAMPION || RoleFuncData.isOpen(RoleFuncData.ROLE_FUNC_ID5));
    listBoards.renderHandler = new Handler(this, this.drawTab);
    listBoards.selectHandler = new Handler(this, this.onMainSelect);
    listBoards.array = this.boards;
    tabCamp.selectHandler = new Handler(this, this.onHeroTab);
  }

  override onShow(): void {
    const { listBoards } = this.ui;
    const index = this.boards.indexOf(this.type);
    if (index < 0) return;
    listBoards.scrollTo(index);
    // Selecting the index that is already selected is not relied on to call the handler; without
    // the direct call, reopening on the same tab could send no request.
    if (listBoards.selectedIndex === index) this.onMainSelect(index);
    else listBoards.selectedIndex = index;
    this.isPlayPage = true;
  }

  override onHide(): void {
    this.isPlayPage = false;
  }

  private drawTab(tab: BillboardTypeItem, index: number): void {
    const type = this.boards[index];
    tab.setData(LangManager.getLang(names.get(type)![0]), type === this.selType);
  }

  private onMainSelect(index: number): void {
    const { txtTitle, tabCamp, panelRanks } = this.ui;
    const type = this.boards[index];
    this.selType = this.type = type;
    if (this.isPlayPage) MySoundManager.playUISound('page');
    txtTitle.text = LangManager.getLang(names.get(type)![1]);
    const hasCamps = type === ROLE_HERO || type === ROLE_ZAVO;
    tabCamp.visible = hasCamps;
    panelRanks.height = hasCamps ? HEIGHT_WITH_CAMPS : HEIGHT;
    if (hasCamps) this.showCamps();
    else if (type === ROLE_JJC) Msg.CG_JJC_QUERY();
    else Msg.CG_BILLBOARD_QUERY(type);
  }

  private showCamps(): void {
    const { tabCamp } = this.ui;
    const isTower = this.selType === ROLE_ZAVO;
    tabCamp.items.forEach((item, i) => {
      // Tower tabs are numbered like the camps, hero tabs go through campIndex.
      const camp = Utils.getCampStr(isTower ? i : campIndex[i]);
      (item as { label?: string }).label = i === 0 ? '全部' : camp;
      // The first tab stays in any case; the others hide only for the towers, while their function
      // is closed.
      item.visible = i === 0 || !isTower || RoleFuncData.isOpen(RoleFuncData.ROLE_FUNC_ID6);
    });
    const { camp } = this;
    // The camp given to show counts once: it is reset here, so the next ranking chosen by hand
    // starts at the first camp tab.
    this.camp = 0;
    if (tabCamp.selectedIndex === camp) this.onHeroTab(camp);
    else tabCamp.selectedIndex = camp;
  }

  /**
   * Index 2 asks for camp 2 among the heroes, but for ranking 52 among the towers.
   */
  private onHeroTab(index: number): void {
    if (this.selType === ROLE_HERO) Msg.CG_BILLBOARD_HERO_QUERY(campIndex[index]);
    else Msg.CG_BILLBOARD_QUERY(campZavo[index]);
  }

  private draw(places: Place[], own: Place | null): void {
    this.board.show(places, own);
  }

  /** Guilds and champions have no card; a hero shows himself, not his owner. */
  onHead(entry: BillBoardGroup | BillboardHeroNet): void {
    if (!this.hasCards) return;
    if (entry instanceof BillboardHeroNet) Msg.CG_JJC_CROSS_HERO_INFO(entry.uuid, entry.index, entry.id, FROM_RANKING, 0);
    else if (entry.group[0]) features.HeroInfoDialog?.show(entry.group[0].roleBase);
  }

  private get hasCards(): boolean {
    return this.selType !== ROLE_UNION && this.selType !== ROLE_CHAMPION;
  }

  /**
   * Null takes the tap away, a function replaces it, and undefined, for a place without a hero,
   * leaves the player's card.
   */
  private tapOf = ({ hero }: Place): (() => void) | null | undefined => {
    if (!this.hasCards) return null;
    return hero && (() => this.onHead(hero));
  };
}

/**
 * Wraps one arena place as an ordinary group, with the points in arg, where placeOf looks for the
 * value.
 */
function groupOf(rank: number, roleBase: RoleBase, arg: number): BillBoardGroup {
  return Object.assign(new BillBoardGroup(), { group: [Object.assign(new BillboardItemNet(), { rank, roleBase, arg })] });
}

// The first tower is left out of the slice because names already has it; entered twice, the panel
// would be told of each page twice.
showBoards([...names.keys(), ...campZavo.slice(1)], BillboardMainPanel.instance);

declare global {
  interface Features {
    BillboardMainPanel: BillboardMainPanel;
  }
}

features.BillboardMainPanel = BillboardMainPanel.instance;
