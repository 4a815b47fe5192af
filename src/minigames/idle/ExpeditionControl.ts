/*
 * Sends heroes on timed expeditions and pays out when they are back. A tap on a row opens either
 * the box for choosing heroes or the reward box, depending on the mission's stored time. Choosing
 * marks the heroes in the shared bag at once, so cancelling and claiming both have to free them. A
 * notice sent each second redraws the rows, and claiming a reward opens the next expedition.
 */
import { LangManager, Utils } from '../../core';
import { Event, Handler, type Press, type Row, timer, view } from '../../engine';
import { CenterBroadcast } from '../../ui';
import { playSound } from '../playSound';
import { CEventDis } from './CEventDis';
import { GameData, type HeroStack } from './GameData';
import { GamePage } from './GamePage';
import { GameUtils } from './GameUtils';
import './HeroItem';
import type { HeroItem } from './HeroItem';
import { TextTable } from './TextTable';

const PLACES = 5;
const rounds = ['第一回', '第二回', '第三回', '第四回', '第五回'];
/** How many of a hundred expeditions bring the better reward, and what the two are worth. */
const WELL = 69;
const rewards = { well: 200, poorly: 100 };
const pictures = 'res/image/com/MiniGame/hangUpGame/expedition';
/** How long the player sees what was in the box, in ms. */
const LOOK = 1200;

type MissionRow = Row<'MiniGame/hangUpGame/pages/Expedition', 'expeditionList'>;

/**
 * From 1000 for the first to 5000 for the fifth.
 */
const priceOf = (index: number) => (index + 1) * 1000;

/** Five expeditions, each open once a hero has come home from the one before. */
export class ExpeditionControl extends GamePage {
  static readonly instance = new ExpeditionControl();
  uiClass = view('MiniGame/hangUpGame/pages/Expedition');
  private readonly data = GameData.getInstance();
  /**
   * Ids in the stage table. Their order is that of the missions, the round names and the
   * backgrounds, which share one index.
   */
  private readonly taskArr = [101, 102, 103, 104, 105];
  /** The one whose box is open. */
  private selectIndex = -1;
  /**
   * The places of the box, where a `num` of 0 means empty, and below them the heroes still free to
   * go.
   */
  private disList: HeroStack[] = [];
  private unDisArr: HeroStack[] = [];

  override onFirst(): void {
    super.onFirst();
    const { ui } = this;
    Utils.initList(ui.expeditionList);
    ui.expeditionList.renderHandler = new Handler(this, this.updateItem);
    ui.expeditionList.mouseHandler = new Handler(this, this.onMission);
    Utils.initList(ui.heroList);
    ui.heroList.renderHandler = new Handler(this, (item: HeroItem, i: number) => item.setHeroData(this.unDisArr[i]));
    ui.heroList.mouseHandler = new Handler(this, this.pick);
    ui.disHeroList.renderHandler = new Handler(this, (item: HeroItem, i: number) => item.setHeroData(this.disList[i]));
    ui.closeBtn.on(Event.CLICK, this, this.cancel);
    ui.expditionBtn.on(Event.CLICK, this, this.dispatch);
    ui.eOkBtn.on(Event.CLICK, this, this.claim);
    ui.eCloseBtn.on(Event.CLICK, this, this.closeAward);
    // The listener stays when the page is closed, which is why `startMission` asks whether the
    // page is on the stage.
    CEventDis.AddNotice(this.data.G_SECOND, this, this.startMission);
  }

  override onShow(): void {
    super.onShow();
    this.ui.expeditionList.array = this.taskArr;
    timer.loop(1000, this.data.missionTimer, CEventDis.Emit, [this.data.G_SECOND]);
  }

  /** The times of those who are under way. */
  startMission(): void {
    if (this.inStage()) this.ui.expeditionList.refresh();
  }

  /** A span in ms as minutes and seconds, and with the hours before them. */
  formatDuring(ms: number): [string, string] {
    // Whole days drop out, and the first text drops the hours as well: 3,725,000 ms are 3725 s, of
    // which it shows 125.
    const seconds = (ms / 1000) % 86_400;
    return [Utils.toClockMS(seconds % 3600), Utils.toClockHMS(seconds)];
  }

  /** In ms; 0 when they are back, or nobody went. */
  private timeLeft(index: number): number {
    const { missionStatic, g_totalTime } = this.data;
    // `time` is the moment of departure. Left at 10,000 with a length of 60,000, there are 30,000
    // to go at 40,000, and 0 from 70,000 on.
    return Math.max(missionStatic[index].time + g_totalTime - GameUtils.getInstance().getTimes(), 0);
  }

  private isOpen(index: number): boolean {
    // `isPass` is set when the reward is claimed, so heroes who are merely back don't open the
    // next one yet.
    return index === 0 || this.data.missionStatic[index - 1].isPass;
  }

  private updateItem(row: MissionRow, index: number): void {
    const text = TextTable.Instance;
    const stage = GameUtils.getInstance().getXmlById('stage', this.taskArr[index])!;
    row.itemBg.skin = GameUtils.getInstance().ExpeditionItemBgArr[index];
    row.itemBg.gray = !this.isOpen(index);
    row.copperNum.text = `${LangManager.getLang('消耗')} ${stage.cost}`;
    row.nameText.text = stage.name;
    row.boutText.text = rounds[index];
    const left = this.timeLeft(index);
    row.timeText.text = left > 0 ? this.formatDuring(left)[0] : '';
    // A stored time with nothing left means that the reward is waiting; a time of 0 means that
    // nobody is out.
    if (left > 0) row.timeTips.text = text.getString('in_mission');
    else if (this.data.missionStatic[index].time > 0) row.timeTips.text = text.getString('mission_complete');
    else row.timeTips.text = text.getString(this.isOpen(index) ? 'mission_time' : 'mission_tips');
  }

  private onMission({ type }: Press, index: number): void {
    if (type !== Event.CLICK) return;
    const refusal = this.refusalOf(index);
    if (refusal) {
      CenterBroadcast.show(TextTable.Instance.getString(refusal));
      return;
    }
    // `dispatch` and `claim` work on this index, so it changes only once the tap is accepted.
    this.selectIndex = index;
    if (this.data.missionStatic[index].time > 0) this.openAward();
    else this.openDispatch();
  }

  private refusalOf(index: number): string | null {
    // Null lets the tap through. The order matters: a waiting reward is let through before lock
    // and price are looked at, so collecting costs nothing. Exactly the price is enough.
    if (this.timeLeft(index) > 0) return 'in_mission';
    if (this.data.missionStatic[index].time > 0) return null;
    if (!this.isOpen(index)) return 'mission_tips';
    return this.data.Copper < priceOf(index) ? 'not_enough_coin' : null;
  }

  private openDispatch(): void {
    // Each place needs an object of its own, as `pick` fills them one by one.
    this.disList = Array.from({ length: PLACES }, () => ({ id: 0, num: 0, isDis: 0 }));
    this.ui.dispatchBox.visible = true;
    this.refreshLists();
  }

  private refreshLists(): void {
    // Both lists are drawn from these arrays, so the index of a tap fits `unDisArr`. With nobody
    // chosen the button is disabled, which keeps an empty party at home.
    this.unDisArr = this.data.bagData.filter(({ isDis }) => isDis === 0);
    this.ui.heroList.array = this.unDisArr;
    this.ui.disHeroList.array = this.disList;
    this.ui.expditionBtn.disabled = this.chosen.length === 0;
  }

  private get chosen(): number[] {
    return this.disList.filter(({ num }) => num > 0).map(({ id }) => id);
  }

  private pick({ type }: Press, index: number): void {
    // The first empty place; once all five are taken, further taps do nothing.
    const place = this.disList.find(({ num }) => num === 0);
    if (type !== Event.CLICK || !place) return;
    const stack = this.unDisArr[index];
    // Marks the stack in the bag itself, so the next refresh drops it from the free heroes.
    stack.isDis = 1;
    place.id = stack.id;
    place.num = 1;
    this.refreshLists();
  }

  /** They are free again. */
  private comeHome(heroes: readonly number[]): void {
    for (const stack of this.data.bagData) if (heroes.includes(stack.id)) stack.isDis = 0;
  }

  private cancel(): void {
    // The choice has already marked them in the bag; without this they would stay unavailable.
    this.comeHome(this.chosen);
    this.ui.dispatchBox.visible = false;
  }

  private dispatch(): void {
    const { data, selectIndex } = this;
    const mission = data.missionStatic[selectIndex];
    // From here on the mission counts as under way. The heroes stay marked, and their ids are kept
    // for `claim` to free them.
    mission.time = GameUtils.getInstance().getTimes();
    mission.heroes = this.chosen;
    data.saveHouse();
    data.Copper -= priceOf(selectIndex);
    this.ui.dispatchBox.visible = false;
    this.startMission();
  }

  private openAward(): void {
    // A claim leaves a delayed closing behind. If another box were opened 800 ms after it, that
    // one would shut 400 ms later.
    timer.clear(this, this.closeAward);
    this.ui.tipText.skin = `${pictures}/img_box.png`;
    this.ui.eOkBtn.disabled = false;
    this.ui.eAwardBox.visible = true;
  }

  private claim(): void {
    const { data, ui } = this;
    const mission = data.missionStatic[this.selectIndex];
    // A draw of 0.5 gives 50 and pays 200; 0.8 gives 80 and pays 100.
    const isWell = Math.random() * 100 < WELL;
    const ingots = isWell ? rewards.well : rewards.poorly;
    // Has to come before the mission's list is emptied below.
    this.comeHome(mission.heroes);
    playSound('score');
    // Back to the state in which nobody is out, so the next tap leads to the choice of heroes
    // again.
    mission.time = 0;
    mission.isPass = true;
    mission.heroes = [];
    data.saveHouse();
    data.Ingot += ingots;
    CenterBroadcast.show(`${TextTable.Instance.getString('gold')} x${ingots}`);
    ui.tipText.skin = `${pictures}/img_${isWell ? 'win' : 'fail'}_text.png`;
    // The box stays open for a moment, and a second press must not pay again.
    ui.eOkBtn.disabled = true;
    this.startMission();
    timer.once(LOOK, this, this.closeAward);
  }

  private closeAward(): void {
    // Closing without a claim leaves the mission's time as it is, so the reward can still be
    // collected later.
    this.ui.eAwardBox.visible = false;
  }
}
