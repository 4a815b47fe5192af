/*
 * Runs the main screen of the weekly climb. Asking with show() makes the server send the next
 * reward, the daily prizes and last the state of the race, and that last answer goes through
 * showAnswer. Each answer is first stored in fields and then drawn, so one that comes while the
 * screen is off the stage is not lost: updateView draws it on the next showing. Taps lead on to
 * the floor rewards and the two rankings.
 */
import { HelpDefine, LangManager } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { type Handlers, type ItemData, Msg } from '../../../net';
import { CommonHelpPanel, countdown, GridType, Panel, PanelDefine, PanelManager } from '../../../ui';
import { FLChargePanel } from './FLChargePanel';
import { FLCtFloorItem } from './FLCtFloorItem';
import './FLCtRankItem';
import { FLCtRewardPanel } from './FLCtRewardPanel';
import { FLZavoRankPanel } from './FLZavoRankPanel';

type Told = Parameters<Handlers['TaipinghuanjingHandler']['GC_TPHUANJING_QUERY']>;
type Floors = Told[4];
type Leaders = Told[5];

/**
 * Height of one row of the list in pixels; it has to match the row in the scene, or updateView
 * scrolls to the wrong place.
 */
const FLOOR = 248;
const READY = '#46e88b';
const WAITING = '#ebe1c3';
const { PANEL_ID_4200 } = PanelDefine;

/** All race up the same tower, until its time is over. */
export class FLClimbtowerPanel extends Panel {
  static readonly instance = new FLClimbtowerPanel();
  uiClass = view('huanjing/taiping/FLClimbtowerPanel');
  override res = ['huanjing', 'huanjing/taiping', 'billboard'];

  /** The floor to fight next, and the last one. */
  tarLv = 0;
  maxLv = 0;

  /**
   * Holds the moment at which the race ends, in milliseconds, not the seconds that the server
   * sends.
   */
  private leftTime = 0;
  /**
   * The highest floor already beaten, 0 before the first victory.
   */
  private finishLv = 0;
  /** From the top down to that of the player. */
  private list: Floors = [];
  private rankList: Leaders = [];
  private myRank = 0;
  private showItems: readonly ItemData[] = [];
  private showNeedLv = 0;
  private hasReward = 0;
  private dailyItems: readonly ItemData[] = [];

  /** The server tells of the race only those who ask for its icon. */
  show(): void {
    this.request(() => Msg.CG_JUMP_ICON(PANEL_ID_4200));
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.btnWenhao.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_195));
    for (const way of [ui.btnReward, ui._gridReward]) way.on(Event.CLICK, this, () => FLCtRewardPanel.instance.openAnew());
    for (const way of [ui.btnRank, ui.btnRank1]) way.on(Event.CLICK, this, () => FLZavoRankPanel.instance.show());
    ui.btnCharge.on(Event.CLICK, this, () => FLChargePanel.instance.open());
    // A tap on it leads to all rewards.
    ui._gridReward.setType(GridType.ITEM2);
    for (const grid of this.grids) grid.setType(GridType.ITEM1);
    ui.list.scrollBar!.elasticDistance = 0;
    // Rows are drawn from this.list, not from the array given to the list, so the field has to be
    // set before ui.list.array.
    ui.list.renderHandler = new Handler(this, ({ floor }: { floor: FLCtFloorItem }, index: number) => {
      floor.setData(FLCtFloorItem.TYPE1, this.list[index], this.tarLv);
    });
  }

  override onShow(): void {
    this.updateView();
    // The player's floor is the last entry, so this brings the bottom of the tower into view.
    this.ui.list.scrollTo(this.list.length - 1);
  }

  GC_TPHUANJING_QUERY(
    leftTime: number,
    tarLv: number,
    maxLv: number,
    list: Floors,
    rankList: Leaders,
    myRank: number,
    finishLv: number,
  ): void {
    this.leftTime = Date.now() + leftTime * 1000;
    this.tarLv = tarLv;
    this.maxLv = maxLv;
    this.finishLv = finishLv;
    // The server counts upwards and the screen shows the top first: floors 5 to 34 with tarLv 5
    // become 34 down to 5.
    this.list = list.filter(({ lv }) => lv >= tarLv).reverse();
    this.rankList = rankList;
    this.myRank = myRank;
    this.showAnswer(() => this.updateView());
  }

  GC_TPHUANJING_SHOW_REWARD(showItems: readonly ItemData[], showNeedLv: number, hasReward: number): void {
    this.showItems = showItems;
    this.showNeedLv = showNeedLv;
    this.hasReward = hasReward;
    // Off the stage the values just wait in the fields, and updateView draws them later.
    if (this.inStage()) this.refreshRewardGrid();
  }

  GC_TPHUANJING_DAYRANK_REWARD(items: readonly ItemData[]): void {
    this.dailyItems = items;
    this.updateView();
  }

  private get grids() {
    const { grid1, grid2, grid3, grid4 } = this.ui;
    return [grid1, grid2, grid3, grid4];
  }

  updateView(): void {
    if (!this.inStage()) return;
    const { ui, list, myRank } = this;
    // tarLv can't tell this, because the server caps it: it is 100 both before and after floor 100
    // is beaten, while finishLv goes from 99 to 100.
    const isThrough = this.finishLv >= this.maxLv;
    ui.txtTg.visible = isThrough;
    ui.list.visible = !isThrough;
    ui.list.array = [...list];
    // When no row has the target floor, findIndex gives -1 and the first row is taken instead.
    const target = Math.max(
      list.findIndex(({ lv }) => lv === this.tarLv),
      0,
    );
    // Leaves the target near the bottom of the view. With 30 rows, the target at index 29 and a
    // list 1000 high, four whole rows fit and the first is 29 + 2 - 4 = 27. An empty list gives
    // -1, which the next line lifts to 0.
    const first = Math.min(list.length - 1, target + 2 - Math.floor(ui.list.height / FLOOR));
    ui.list.scrollTo(Math.max(first, 0));
    [ui.rank1, ui.rank2, ui.rank3].forEach((place, i) => {
      // With fewer than three leaders the entry is undefined and its place is hidden.
      const leader = this.rankList[i];
      place.visible = leader !== undefined;
      if (leader) place.setData(i + 1, leader);
    });
    this.refreshRewardGrid();
    // A rank of 0 means that the player has beaten no floor yet, and shows as not ranked.
    ui.txtRank.text = LangManager.getLang('我的排行：') + (myRank || LangManager.getLang('未上榜'));
    this.grids.forEach((grid, i) => {
      const item = this.dailyItems[i];
      grid.visible = item !== undefined;
      if (item) grid.setItemData(item);
    });
    // The next race begins at once, from the first floor.
    countdown(ui.txtTime, this.leftTime, { words: '剩余时间:{1}', end: () => this.show() });
  }

  private refreshRewardGrid(): void {
    const { ui, showNeedLv } = this;
    const [item] = this.showItems;
    // The red dot stands for a reward that can be claimed now, not for one still ahead.
    ui.redReward.visible = this.hasReward === 1;
    ui.boxGrid.visible = item !== undefined;
    if (!item) return;
    ui._gridReward.setItemData(item);
    // A need of 0 means that the floor is already beaten, so both words and colour change to
    // claimable.
    ui.drawInfo.text = showNeedLv ? LangManager.getLangArg('还差{1}层', [showNeedLv]) : LangManager.getLang('可领取');
    ui.drawInfo.color = showNeedLv ? WAITING : READY;
  }
}

// Opening by panel id goes through show() as well, so that the server is asked first.
PanelManager.register([PANEL_ID_4200], FLClimbtowerPanel.instance, () => FLClimbtowerPanel.instance.show());
