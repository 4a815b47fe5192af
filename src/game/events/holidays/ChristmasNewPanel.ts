/*
 * Runs the holiday page and its new year variant. GC_HOLIDAY_QUERY carries the whole state: tell
 * takes it, render draws from it, and the row drawers read it again from this.told. Making and
 * claiming only send a request through askOnce; nothing is changed here until the server answers.
 * NewYearPanel swaps a few fields and texts and inherits the rest. The listeners at the end show
 * the chances and what a making brought.
 */
import { GameEvent, GameEventManager, HelpDefine, LangManager, Utils } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { askOnce, type HolidayTask, hear, Msg, type ServerFields } from '../../../net';
import {
  BagData,
  ClaimState,
  CommonHelpPanel,
  countdown,
  PanelDefine,
  RewardCommonPanel,
  RewardPanel,
  signals,
} from '../../../ui';
import { EventPage, enterPage } from '../EventPage';
import { ChristmasNewRewardPanel } from './ChristmasNewRewardPanel';

type Holiday = ServerFields['GC_HOLIDAY_QUERY'];
type View = 'yuying/christmasNew/ChristmasNewPanel';

const TASKS = 3;
const GIFTS = 6;
/**
 * Both the message the pages listen to and the name askOnce is given with each making or claim.
 */
const ANSWER = 'GC_HOLIDAY_QUERY';

/** Something is made for a holiday. Each time brings a surprise, and the more is made, the more gifts open. */
export class ChristmasNewPanel extends EventPage<Holiday> {
  static readonly instance = new ChristmasNewPanel();
  uiClass = view('yuying/christmasNew/ChristmasNewPanel');

  /**
   * NewYearPanel replaces these three fields. They are read from onFirst on, when the object is
   * complete; a field initialiser in this class would still see the values given here.
   */
  protected readonly help: number = HelpDefine.HELP_MISC_196;
  protected readonly folder: string = 'christmasNew/bg_';
  protected readonly hasFigures: boolean = false;

  override onFirst(): void {
    const { ui } = this;
    ui.btnOne.on(Event.CLICK, this, this.make, [1]);
    // The 2 is the op sent to the server, not an amount.
    ui.btnTen.on(Event.CLICK, this, this.make, [2]);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(this.help));
    ui.btnYL.on(Event.CLICK, this, () => Msg.CG_HOLIDAY_REWARD_QUERY(this.actID));
    ui.itemBg.on(Event.CLICK, this, () => {
      // Before the first answer there is no material, and a tap does nothing.
      const [material] = this.told?.needItem ?? [];
      if (material) GameEventManager.event(GameEvent.OPEN_TIP, material);
    });
    ui.listTasks.renderHandler = new Handler(this, this.drawTask);
    ui.listGifts.renderHandler = new Handler(this, this.drawGift);
    ui.boxFigures.visible = this.hasFigures;
  }

  override onShow(): void {
    this.ui.txtName.text = this.data?.name ?? '';
    super.onShow();
  }

  protected override claims({ task, giftTask }: Holiday) {
    return [
      ...task.map(({ id, state, item }) => ({ id, state, items: item })),
      ...giftTask.map(({ index, state, reward }) => ({ id: `gift${index}`, state, items: reward })),
    ];
  }

  protected override render({ leftTime, cnt, task, giftTask, needItem, ad }: Holiday): void {
    const { ui } = this;
    // The first entry is the price for btnOne, the second for btnTen. If one is missing, its icon
    // and number stay as they were.
    const [one, ten] = needItem;
    countdown(ui.txtTime, this.deadline(leftTime), { words: '剩余时间：{1}', end: () => this.over() });
    ui.imgBg.skin = `res/image/com/${this.folder}${ad}.jpg`;
    ui.txtCnt.text = this.countText(cnt);
    // Takes the material from this.told and not from the argument, so told must be set before
    // render runs.
    this.showHeld();
    if (one) {
      Utils.setItemIcon(ui.imgOwned, one.icon);
      Utils.setItemIcon(ui.imgCostOne, one.icon);
      ui.txtCostOne.text = one.cnt;
    }
    if (ten) {
      Utils.setItemIcon(ui.imgCostTen, ten.icon);
      ui.txtCostTen.text = ten.cnt;
    }
    // Cutting from the start keeps row numbers equal to places in told.task and told.giftTask,
    // which the drawers rely on.
    ui.listTasks.array = task.slice(0, TASKS);
    ui.listGifts.array = giftTask.slice(0, GIFTS);
  }

  override showHeld(): void {
    const [material] = this.told?.needItem ?? [];
    if (material) this.ui.txtOwned.text = Utils.numberFix(BagData.getCountByID(material.id));
  }

  protected countText(cnt: number): string {
    return `X${cnt}`;
  }

  private drawTask(row: Row<View, 'listTasks'>, index: number): void {
    const task = this.told!.task[index];
    const { desc, have, need, state, item } = task;
    // Colour and light go by the count, the red dot and the taken mark by the state. With 3 of 5
    // done the row reads (3/5) in the bad colour and its light picture ends in _2.
    const isReached = have >= need;
    row.txtDesc.text = desc;
    row.txtProgress.text = `(${have}/${need})`;
    row.txtProgress.color = isReached ? signals().good : signals().bad;
    row.imgTaken.visible = state === ClaimState.TAKEN;
    row.red.visible = state === ClaimState.READY;
    if (item[0]) Utils.setItemIcon(row.imgIcon, item[0].icon);
    row.imgLight.skin = `res/image/com/christmasNew/task${this.told!.ad}_${isReached ? 1 : 2}.png`;
    row.on(Event.CLICK, this, this.onTask, [task]);
  }

  private onTask({ id, state, item }: HolidayTask): void {
    // A ready task is claimed, an open one shows what it will give, and a taken one ignores the
    // tap.
    if (state === ClaimState.READY) askOnce(ANSWER, () => Msg.CG_HOLIDAY_GET_TASK(this.actID, id));
    else if (state === ClaimState.OPEN) RewardPanel.instance.show(item);
  }

  private drawGift({ chest }: Row<View, 'listGifts'>, index: number): void {
    const { cnt, giftTask } = this.told!;
    // The gift's own index goes to the server; the index of the row is only its place in the list.
    const { index: number, reward, need, state } = giftTask[index];
    // Whatever is neither closed nor ready has been taken.
    const shown = state === ClaimState.OPEN || state === ClaimState.READY ? state : ClaimState.TAKEN;
    chest.show({ state: shown, items: reward, need: `${cnt}/${need}`, tells: true }, () =>
      askOnce(ANSWER, () => Msg.CG_HOLIDAY_GET_GIFT(this.actID, number)),
    );
  }

  private make(op: number): void {
    askOnce(ANSWER, () => Msg.CG_HOLIDAY_MAKE(this.actID, op));
  }
}

/** The new year: two generals stand there, and the server says what is made. */
export class NewYearPanel extends ChristmasNewPanel {
  /**
   * Without an instance of its own, NewYearPanel.instance would be the Christmas page, since
   * statics are inherited.
   */
  static override readonly instance = new NewYearPanel();
  protected override readonly help = HelpDefine.HELP_MISC_201;
  protected override readonly folder = 'happyNewYear/';
  protected override readonly hasFigures = true;

  protected override render(told: Holiday): void {
    // The base fills everything but the two button labels, which come with the answer here.
    super.render(told);
    this.ui.btnOne.label = LangManager.getLang(told.opDesc1);
    this.ui.btnTen.label = LangManager.getLang(told.opDesc2);
  }

  protected override countText(cnt: number): string {
    return String(cnt);
  }
}

for (const [number, page] of [
  [PanelDefine.PANEL_ID_5001, ChristmasNewPanel.instance],
  [PanelDefine.PANEL_ID_5051, NewYearPanel.instance],
] as const)
  enterPage(page, [number], { [ANSWER]: told => page.tell(told) });

/**
 * Chances that arrive after both pages were left are dropped.
 */
const isShown = () => ChristmasNewPanel.instance.inStage() || NewYearPanel.instance.inStage();
hear('GC_HOLIDAY_REWARD_QUERY', ({ list }) => void (isShown() && ChristmasNewRewardPanel.instance.show(list)));

/** What came of a making; whatever else is claimed here was to be seen before. */
hear('GC_ABS_ACT_GET', ({ id, index, item }) => {
  // The id must belong to the page on stage, so results of other events pass by. An index of 0 or
  // an empty item list shows nothing either.
  const page = [ChristmasNewPanel.instance, NewYearPanel.instance].find(page => page.inStage() && page.actID === id);
  if (page && index > 0 && item.length > 0) RewardCommonPanel.instance.show(item);
});
