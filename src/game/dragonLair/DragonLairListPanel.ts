/*
 * Shows a mine with its outputs and nine seats, or little more than the name of a town, and lets
 * the player act on a seat. `show` notes the district and the place, onShow clears the old view
 * and asks the server, and GC_LONGXUE_DETAIL stores the answer that setData draws. From then on a
 * timer redraws the seats each second, counting from the arrival of that answer. A tap on a seat
 * ends in onLair, which collects, refuses, asks or goes on to the team panel.
 */
import { GameEvent, GameEventManager, LangManager, Utils } from '../../core';
import { Event, type Label, type Picture, type Row, Sprite, view } from '../../engine';
import { askOnce, DOUBLE_TAP, type LongxueRewardNet, LongxueSubNet, Msg } from '../../net';
import { Alert, CenterBroadcast, Panel, type RapidScrollView, rapidList } from '../../ui';
import { flagOf } from '../guild/flagOf';
import { DragonLairData } from './DragonLairData';
import { DragonLairSelectItemPanel } from './DragonLairSelectItemPanel';
import { DragonLairTeamPanel } from './DragonLairTeamPanel';

type SeatRow = Row<'dragonlair/DragonLairListPanel', 'itemParent'>;
/**
 * Follows the order of the message's arguments. The two choices are given here as the `index` of
 * an output, not yet as places in selectList.
 */
type Detail = readonly [
  index: number,
  id: number,
  rewardList: readonly LongxueRewardNet[],
  selectList: readonly LongxueRewardNet[],
  selectIndex: number,
  selectIndex1: number,
  list: readonly LongxueSubNet[],
  unionRate: number,
];

const SECOND = 1000;
const SEATS = 9;
const RADIUS = 33;
const titles: Readonly<Record<number, string>> = { 2: '初级矿脉', 3: '中级矿脉', 4: '高级矿脉', 5: '至尊矿脉' };

/** What a mine yields, and who sits in it. Of a town there is little to tell. */
export class DragonLairListPanel extends Panel {
  static readonly instance = new DragonLairListPanel();
  uiClass = view('dragonlair/DragonLairListPanel');
  override res = ['dragonlair', 'familyFlag'];

  /** District and city. */
  index = 0;
  id = 0;
  /** Places in `selectList` of what the player has chosen; -1 for nothing. */
  selectIndex = -1;
  selectIndex1 = -1;

  private rewardList: readonly LongxueRewardNet[] = [];
  private selectList: readonly LongxueRewardNet[] = [];
  private list: readonly LongxueSubNet[] = [];
  private unionRate = 0;
  /** When the last answer came, in ms. */
  private nowTime = 0;
  private seats!: RapidScrollView<LongxueSubNet>;

  show(index: number, id: number): void {
    if (!DragonLairData.isRunning) return;
    // Both are set before opening, since onShow reads them for its request and later answers are
    // compared with them.
    this.index = index;
    this.id = id;
    this.openAnew();
  }

  GC_LONGXUE_DETAIL(...[index, id, rewardList, selectList, selectIndex, selectIndex1, list, unionRate]: Detail): void {
    // The answer for a mine that the player has left again.
    if (index !== this.index || id !== this.id) return;
    // With outputs numbered 4, 7 and 9, a choice of 7 becomes place 1. One that isn't in the list
    // becomes -1, the sign for nothing chosen.
    const placeOf = (choice: number) => selectList.findIndex(output => output.index === choice);
    this.rewardList = rewardList;
    this.selectList = selectList;
    this.selectIndex = placeOf(selectIndex);
    this.selectIndex1 = placeOf(selectIndex1);
    this.list = list;
    this.unionRate = unionRate;
    // Each seat's rewardTime counts from this moment; leftFor subtracts what has passed since.
    this.nowTime = Date.now();
    if (this.inStage()) this.setData();
  }

  GC_LONGXUE_CITY_CHANGE(index: number, id: number): void {
    // This handler learns only which place has changed, not how, so the whole detail is asked for
    // again.
    if (this.inStage() && index === this.index && id === this.id) Msg.CG_LONGXUE_DETAIL(index, id);
  }

  /** Also when another screen has put it away: it would come back. */
  GC_LONGXUE_CLOSE_DETAIL(): void {
    this.close();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnTip.on(Event.CLICK, this, this.showTip, [true]);
    ui.btnTipClose.on(Event.CLICK, this, this.showTip, [false]);
    ui.imgMaskStar.on(Event.CLICK, this, this.showTip, [false]);
    ui.btnSelect2.on(Event.CLICK, this, this.choose, [1]);
    ui.btnSelect3.on(Event.CLICK, this, this.choose, [2]);
    this.slots.forEach(([picture], slot) => {
      picture.on(Event.CLICK, this, this.showItemInfo, [slot]);
    });
    this.seats = rapidList(
      ui.listPanel,
      { spacingX: 8, spacingY: 8 },
      {
        ItemBg: (cell, seat: LongxueSubNet, place) => {
          // place + 1 is the seat's number, as setData puts number 1 at place 0. It is taken from
          // the place because the blank objects that stand for free seats were given no subID.
          cell.on(Event.CLICK, this, this.onLair, [seat, place + 1]);
          cell.imgOwn.visible = isOwn(seat);
          cell.imgPick.visible = !seat.uuid;
          // The tutorial points at a free seat.
          if (!seat.uuid) Object.assign(ui, { 0: cell });
          this.showRing(cell, seat);
        },
        ItemFigure: ({ figure }, { body }) => void (figure.body = body),
        ItemLabel: (cell, seat) => {
          cell.txtName.text = seat.uuid ? seat.name : LangManager.getLang('空位');
          cell.txtGuild.text = seat.uuid ? seat.unionName || LangManager.getLang('无联盟') : '';
          cell.boxPower.visible = seat.uuid !== '';
          cell.txtPower.text = Utils.getZdlNum(seat.zhandouli);
          this.writeTime(cell, seat);
        },
      },
    );
  }

  override onShow(): void {
    const { ui, index, id } = this;
    const site = DragonLairData.baseListDatas.get(id);
    // A place that isn't known counts as a town. A mine therefore has a site for certain, on which
    // the `site!` below relies.
    const isMine = (site?.type ?? 1) > 1;
    for (const part of [ui.boxExtra, ui.listPanel, ui.btnClose]) part.visible = isMine;
    ui.boxTown.visible = !isMine;
    ui.txtTitle.text = LangManager.getLang(isMine ? titles[site!.type] : (site?.name ?? ''));
    // Done before the request, or the seats and outputs of the last mine would stand here until
    // the answer comes.
    this.forget();
    this.showTip(false);
    Msg.CG_LONGXUE_DETAIL(index, id);
  }

  /** What was told of another mine. */
  private forget(): void {
    this.rewardList = [];
    this.selectList = [];
    this.selectIndex = -1;
    this.selectIndex1 = -1;
    this.list = [];
    this.unionRate = 0;
    this.seats.updateView([]);
    this.setOutputs();
  }

  private setData(): void {
    const { ui } = this;
    // Blank seats are laid out first and the told ones put in by number, so free seats get a cell
    // too. subID 3 goes to place 2; numbers outside 1 to 9 are dropped.
    const seats = Array.from({ length: SEATS }, () => new LongxueSubNet());
    for (const seat of this.list) if (seat.subID >= 1 && seat.subID <= SEATS) seats[seat.subID - 1] = seat;
    this.seats.updateView(seats, 'top');
    this.setOutputs();
    const { bannerID } = DragonLairData;
    ui.imgFlag.visible = bannerID !== 0;
    if (bannerID !== 0) ui.imgFlag.skin = flagOf(bannerID);
    // The rate is in hundredths of a percent: 1250 is shown as 12.5%.
    ui.txtUnionCnt.text = `${this.unionRate / 100}%`;
    // Started only with an answer, because before it there are no times to count down.
    this.whileShown(SECOND, this.onTimer);
  }

  private showTip(isShown: boolean): void {
    this.ui.boxTip.visible = isShown;
  }

  // What it yields.

  private get slots(): readonly (readonly [picture: Picture, text: Label])[] {
    const { ui } = this;
    return [
      [ui.imgReward0, ui.txtReward0],
      [ui.imgReward1, ui.txtReward1],
      [ui.imgReward2, ui.txtReward2],
      [ui.imgReward3, ui.txtReward3],
    ];
  }

  /** All outputs of the mine. The first is fixed; the player may have chosen the other two. */
  private get outputs(): readonly (LongxueRewardNet | undefined)[] {
    // Gives one entry for each of the four slots, so the fixed output fills the first two. A
    // choice of -1 reads outside the list and gives undefined, which leaves its slot empty.
    const { rewardList, selectList, selectIndex, selectIndex1 } = this;
    const [first, second, third] = rewardList;
    return selectList.length > 0
      ? [first, first, selectList[selectIndex], selectList[selectIndex1]]
      : [first, first, second, third];
  }

  private setOutputs(): void {
    const { outputs, ui } = this;
    this.slots.forEach(([picture, text], slot) => {
      const output = outputs[slot];
      picture.visible = output !== undefined;
      text.text = output ? `${Utils.formatNumber(output.item.cnt)}/${output.sec}s` : '';
      if (output) Utils.setItemIcon(picture, output.item.icon);
    });
    ui.boxChoice.visible = this.selectList.length > 0;
  }

  private showItemInfo(slot: number): void {
    const output = this.outputs[slot];
    if (output) GameEventManager.event(GameEvent.OPEN_TIP, output.item);
  }

  private choose(which: number): void {
    // `which` is 1 or 2, for the first or second of the outputs that can be chosen, and selectList
    // holds the candidates for both.
    DragonLairSelectItemPanel.instance.show(this.selectList, which);
  }

  // Its seats.

  private onTimer(): void {
    // Tests the time as told, not what is left of it, so a seat that has run out meanwhile is
    // still redrawn and changes to full. Seats told with 0 have nothing to count.
    this.seats.getListData().forEach(({ rewardTime }, place) => {
      if (rewardTime > 0) this.seats.updateIndex(place);
    });
  }

  /** In ms, until the seat can gather no more; 0 and less when it is full. */
  private leftFor({ rewardTime }: LongxueSubNet): number {
    // With a rewardTime of 90 and an answer 30 seconds old, 90,000 − 30,000 = 60,000 ms remain.
    // Both moments come from the local clock, so its difference from the server's cancels out.
    return rewardTime * SECOND - (Date.now() - this.nowTime);
  }

  private showRing({ boxRing, imgFull, imgBar }: SeatRow['ItemBg'], seat: LongxueSubNet): void {
    const left = this.leftFor(seat);
    boxRing.visible = seat.uuid !== '';
    imgFull.visible = left <= 0;
    imgBar.visible = left > 0;
    const most = DragonLairData.rewardMaxTime * SECOND;
    // Kept within 0 and 1, and 0 while rewardMaxTime is still 0, which avoids dividing by it. With
    // 900 of 3600 seconds left the share is 0.25, and the pie covers 90 degrees.
    const share = most > 0 ? Math.min(Math.max(left / most, 0), 1) : 0;
    // The ring is redrawn each second, so its mask is made once and then cleared and reused.
    imgBar.mask ??= new Sprite();
    (imgBar.mask as Sprite).drawing.clear().pie(RADIUS, RADIUS, RADIUS, 0, share * 360, '#ffffff');
  }

  private writeTime({ txtTime, lblFull }: SeatRow['ItemLabel'], seat: LongxueSubNet): void {
    const left = this.leftFor(seat);
    lblFull.visible = seat.uuid !== '' && left <= 0;
    txtTime.text = seat.uuid && left > 0 ? Utils.toClockHMS(Math.floor(left / SECOND)) : '';
  }

  /**
   * The first case that fits decides. A guild fellow's seat is barred only while it still gathers;
   * once full it can be taken like a stranger's. Whoever already holds a seat is asked first,
   * because going elsewhere gives up the old one.
   */
  private onLair(seat: LongxueSubNet, place: number): void {
    const { unionUuid, hasSeat, isRunning } = DragonLairData;
    // The empty unionUuid is ruled out, or two players without a guild would count as fellows.
    const isFellow = unionUuid !== '' && seat.unionUuid === unionUuid && seat.uuid !== '';
    // `show` checks this too, but the time can run out while the panel is open.
    if (!isRunning) {
      CenterBroadcast.show(LangManager.getLang('活动已结束'));
      this.close();
    } else if (isOwn(seat) && hasSeat) askOnce('GC_LONGXUE_INFO', () => Msg.CG_LONGXUE_GET_REWARD(), DOUBLE_TAP);
    else if (isFellow && !isOwn(seat) && this.leftFor(seat) > 0)
      CenterBroadcast.show(LangManager.getLang('同联盟无法进行抢夺矿脉'));
    else if (hasSeat) this.askToLeave(place);
    else DragonLairTeamPanel.instance.show(this.index, this.id, place);
  }

  private askToLeave(place: number): void {
    // Held for the answer, as the panel may point at another mine by the time the player confirms.
    const { index, id } = this;
    Alert.show(LangManager.getLang('是否放弃当前矿脉前往其他矿脉<br/>（当前收益邮件发放）'), answer => {
      if (answer === Alert.CONFIRM) DragonLairTeamPanel.instance.show(index, id, place);
    });
  }
}

// Done as the module loads: the selection panel gets to know this one without importing it, which
// would close a circle of imports.
DragonLairSelectItemPanel.instance.shown = DragonLairListPanel.instance;

/**
 * A free seat has an empty uuid, and so has the player until the server has told his; without the
 * first test every free seat would then pass for his own.
 */
const isOwn = ({ uuid }: LongxueSubNet) => uuid !== '' && uuid === DragonLairData.uuid;
