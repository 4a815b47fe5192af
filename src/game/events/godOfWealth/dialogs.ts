/*
 * Holds two dialogs of the god of wealth: one to choose an offering, one to look at the rewards of
 * each day. Both work alike: show keeps the actID and opens the dialog, onShow sends the question,
 * and the method named after the answer stores the data and fills the list if the dialog is still
 * open. The rows are drawn from that stored data by their index, so it must be stored before the
 * list gets its array.
 */
import { GameEvent, GameEventManager, LangManager, Utils } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { type ItemData, Msg, type ServerFields } from '../../../net';
import { BagData, CenterBroadcast, GridType, Panel } from '../../../ui';

type Day = ServerFields['GC_ABS_ACT_CAISHEN_VIEW']['canAddItems'][number];

/**
 * Whether the bag holds as much as the offering asks; exactly as much is enough.
 */
const has = ({ id, cnt }: ItemData) => BagData.getCountByID(id) >= cnt;

/** The player chooses what he offers to the god of wealth. */
export class CaishenSelectPanel extends Panel {
  static readonly instance = new CaishenSelectPanel();
  uiClass = view('yuying/caishen/CaishenSelectPanel');
  private actID = 0;
  private items: readonly ItemData[] = [];
  private selectItem: ItemData | null = null;

  show(actID: number): void {
    // Set before opening, because onShow sends it with the question.
    this.actID = actID;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { list, btnChoose } = this.ui;
    list.renderHandler = new Handler(this, this.showItem);
    btnChoose.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    // A choice from an earlier visit is dropped, so that nothing can be confirmed that the player
    // did not pick this time.
    this.selectItem = null;
    this.ui.txtCnt.text = '';
    // Shows the offerings known from last time at once, until the answer replaces them.
    this.ui.list.array = [...this.items];
    this.ui.list.scrollTo(0);
    Msg.CG_ABS_ACT_CAISHEN_ADD_QUERY(this.actID);
  }

  override showHeld(): void {
    // Amounts and greyness are read from the bag as each row is drawn, so a refresh is enough to
    // bring them up to date.
    this.ui.list.refresh();
  }

  GC_ABS_ACT_CAISHEN_ADD_QUERY(items: readonly ItemData[]): void {
    this.items = items;
    if (this.inStage()) this.ui.list.array = [...items];
  }

  private showItem({ grid, txtNeed }: Row<'yuying/caishen/CaishenSelectPanel', 'list'>, index: number): void {
    const item = this.items[index];
    const isEnough = has(item);
    grid.setType(GridType.ITEM2);
    grid.setItemData(item);
    grid.setCount(0);
    grid.setGray(!isEnough);
    // Compared by id and not by object, since a new answer brings new objects for the same items.
    grid.setChoose(item.id === this.selectItem?.id);
    grid.on(Event.CLICK, this, this.choose, [item]);
    txtNeed.text = `${Utils.numberFix(BagData.getCountByID(item.id))}/${Utils.numberFix(item.cnt)}`;
    txtNeed.color = isEnough ? '#1f6340' : '#6a5853';
  }

  private choose(item: ItemData): void {
    if (!has(item)) {
      CenterBroadcast.show(LangManager.getLang('当前道具数量不足'));
      return;
    }
    // The first tap on an item chooses it, a second tap on the chosen one opens its tip.
    if (item.id === this.selectItem?.id) GameEventManager.event(GameEvent.OPEN_TIP, item);
    this.selectItem = item;
    this.ui.list.refresh();
    this.ui.txtCnt.text = `${item.name} x ${Utils.numberFix(item.cnt)}`;
  }

  private confirm(): void {
    if (!this.selectItem) {
      CenterBroadcast.show(LangManager.getLang('请选择祈福道具'));
      return;
    }
    Msg.CG_ABS_ACT_CAISHEN_ADD(this.actID, this.selectItem.id);
    // Closes without waiting. The result reaches the main page as a GC_ABS_ACT_CAISHEN_QUERY.
    this.close();
  }
}

/** What each day brings. */
export class CaishenRewardPanel extends Panel {
  static readonly instance = new CaishenRewardPanel();
  uiClass = view('yuying/caishen/CaishenRewardPanel');
  private actID = 0;
  private days: readonly Day[] = [];

  show(actID: number): void {
    this.actID = actID;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.showDay);
  }

  override onShow(): void {
    this.ui.list.scrollTo(0);
    Msg.CG_ABS_ACT_CAISHEN_VIEW(this.actID);
  }

  GC_ABS_ACT_CAISHEN_VIEW(days: readonly Day[]): void {
    this.days = days;
    if (this.inStage()) this.ui.list.array = [...days];
  }

  private showDay({ txtDay, items }: Row<'yuying/caishen/CaishenRewardPanel', 'list'>, index: number): void {
    const day = this.days[index];
    txtDay.text = LangManager.getLangArg('第{1}天可选奖励', [day.day]);
    // Each row has a list of its own. The day is bound to its handler and comes ahead of the row
    // and index, so showReward knows which day it draws.
    items.renderHandler = new Handler(this, this.showReward, [day]);
    items.array = [...day.items];
  }

  private showReward(day: Day, { grid }: Row<'yuying/caishen/CaishenRewardPanel', 'items'>, index: number): void {
    const item = day.items[index];
    grid.setType(GridType.ITEM1);
    grid.setItemData(item);
    // addItem is empty until the day's reward has been sent, so nothing matches then. The corner
    // is cleared explicitly, for a row may have shown another item before.
    grid.setLeftCorner(item.id === day.addItem[0]?.id ? LangManager.getLang('已发送') : '');
  }
}
