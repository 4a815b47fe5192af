/*
 * Lists the manors and pays the player for the best one he owns. Each beat of M_SECOND takes a
 * second off the countdown in GameData, and at zero the yield is paid and the count starts over. A
 * click on the next level checks the price and opens a box, and confirming there raises the level
 * and takes the copper.
 */
import { Utils } from '../../core';
import { Event, Handler, type Row, view } from '../../engine';
import { CenterBroadcast } from '../../ui';
import { CEventDis } from './CEventDis';
import { GameData } from './GameData';
import { GamePage } from './GamePage';
import { GameUtils } from './GameUtils';
import { TextTable } from './TextTable';

/** Seconds from one payment to the next. */
const CYCLE = 60;
const names = ['one', 'two', 'three', 'four', 'five'];

type ManorRow = Row<'MiniGame/hangUpGame/pages/Manor', 'manorList'>;

/** What a manor pays each minute. */
const yieldOf = (level: number) => ({ copper: (level + 1) * 1000, ingot: (level + 1) * 10 });
/**
 * Level 1 costs 1000 copper and level 4, the highest, 4000.
 */
const priceOf = (level: number) => level * 1000;

/** Manors of five levels; the best that the player has pays. */
export class ManorControl extends GamePage {
  static readonly instance = new ManorControl();
  uiClass = view('MiniGame/hangUpGame/pages/Manor');
  private readonly data = GameData.getInstance();
  /**
   * Only the length matters, one row for each level; updateItem works from the index.
   */
  private readonly taskArr = [1, 2, 3, 4, 5];

  override onFirst(): void {
    super.onFirst();
    const { ui } = this;
    Utils.initList(ui.manorList);
    ui.manorList.renderHandler = new Handler(this, this.updateItem);
    ui.closeBtn.on(Event.CLICK, this, () => (ui.unlockBox.visible = false));
    ui.okBtn.on(Event.CLICK, this, this.unlock);
    // The first visit sets even the manor of level 0 to work; HomeControl starts paying by itself
    // only above that.
    this.produce();
  }

  override onShow(): void {
    super.onShow();
    this.ui.manorList.array = this.taskArr;
  }

  /** From now on it pays, whatever screen is open. */
  produce(): void {
    CEventDis.AddNotice(this.data.M_SECOND, this, this.countTimer);
  }

  private updateItem(row: ManorRow, level: number): void {
    const text = TextTable.Instance;
    const { g_manorLv, manorTime } = this.data;
    const { copper, ingot } = yieldOf(level);
    row.itemIcon.skin = GameUtils.getInstance().manorItemBgArr[level];
    // For a player at level 1, rows 0 and 1 are in colour, row 1 carries the countdown, row 2 can
    // be clicked and rows 3 and 4 are locked.
    row.itemIcon.gray = level > g_manorLv;
    row.lvText.text = text.getString(names[level]);
    row.copperTip.text = `${text.getString('coin')}+${copper}/min`;
    row.goldTip.text = `${text.getString('gold')}+${ingot}/min`;
    row.tipText.text = level === g_manorLv ? `00:${String(manorTime).padStart(2, '0')}` : '';
    row.clickItem.visible = level === g_manorLv + 1;
    row.clickItem.on(Event.CLICK, this, this.offerUnlock);
    row.lock.visible = level > g_manorLv + 1;
  }

  countTimer(): void {
    const { data } = this;
    // The count goes on while the screen is closed, but the list is redrawn only while it is on
    // the stage.
    if (this.inStage()) this.ui.manorList.refresh();
    data.manorTime--;
    if (data.manorTime > 0) return;
    // saveHouse does not store the countdown, so a fresh start of the game begins with a full
    // minute.
    data.manorTime = CYCLE;
    // Level 2 pays 3000 copper and 30 ingots.
    const { copper, ingot } = yieldOf(data.g_manorLv);
    CenterBroadcast.show(`${TextTable.Instance.getString('coin')} x${copper}`);
    CenterBroadcast.show(`${TextTable.Instance.getString('gold')} x${ingot}`);
    data.Copper += copper;
    data.Ingot += ingot;
  }

  /** Of the level above his own. */
  private offerUnlock(): void {
    const { data, ui } = this;
    // At the top level no row is one above, so no click leads here and names[level] always exists.
    const level = data.g_manorLv + 1;
    const text = TextTable.Instance;
    if (data.Copper < priceOf(level)) {
      CenterBroadcast.show(text.getString('not_enough_coin'));
      return;
    }
    ui.desText.text = text.getString2('unlock_tips', [priceOf(level), text.getString(names[level])]);
    ui.lvIcon.skin = GameUtils.getInstance().manorItemBgArr[level];
    ui.unlockBox.visible = true;
  }

  private unlock(): void {
    const { data, ui } = this;
    // Raised first, so that priceOf below gets the new level: going from 1 to 2 costs 2000. That
    // the copper suffices was checked by offerUnlock before the box opened.
    data.g_manorLv++;
    data.saveHouse();
    data.Copper -= priceOf(data.g_manorLv);
    CenterBroadcast.show(TextTable.Instance.getString('unlock_success'));
    ui.unlockBox.visible = false;
    ui.manorList.refresh();
  }
}
