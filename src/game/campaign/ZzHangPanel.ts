/*
 * Collects the idle income and shows what it brought. A tap runs collect, which notes the player's
 * state before the request goes out; the answer then fills the fields and opens the panel, and
 * onShow draws from those fields. The order matters, because the gains may already have raised the
 * level when the panel opens, while it has to start from the old one.
 */
import { ItemDefine, LangManager, Utils } from '../../core';
import { Event, type Press, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { cellList, GridType, type RapidScrollView, signals } from '../../ui';
import { GainPanel } from './GainPanel';
import { perFiveSeconds } from './income';

const { ITEM_GOLD, ITEM_YINGHUN, ITEM_EXP, ITEM_XUANSHANGZHI } = ItemDefine;

/** What has come in while the player was away. */
export class ZzHangPanel extends GainPanel {
  static readonly instance = new ZzHangPanel();
  uiClass = view('zhengzhan/ZzHangPanel');
  override res = ['zhengzhan'];

  private timeStr = '';
  /** By the minute, in the order of the icons. */
  private rates: readonly number[] = [];
  private list!: RapidScrollView<ItemData>;

  /** Before the server is asked. Without a text the server tells the time. */
  show(timeStr = ''): void {
    this.timeStr = timeStr;
    this.remember();
  }

  collect(): void {
    // The name is that of the awaited answer. While it is awaited, a second tap sends no second
    // request.
    this.ask('GC_BATTLE_HANG_GET', () => {
      this.show();
      Msg.CG_BATTLE_HANG_GET();
    });
  }

  GC_BATTLE_HANG_GET(
    time: number,
    items: ItemData[],
    exp: number,
    jinbi: number,
    greanExp: number,
    vipLv: number,
    vipAddRate: number,
    nextVipLv: number,
    nextVipAddRate: number,
    qingbao: number,
  ): void {
    // A text handed to show wins; only an empty one is replaced by the server's time.
    this.timeStr ||= Utils.toDateTwo(time);
    this.items = items;
    // The order has to match the icons set in onFirst: gold, ITEM_YINGHUN, ITEM_EXP,
    // ITEM_XUANSHANGZHI.
    this.rates = [jinbi, greanExp, exp, qingbao];
    this.vip = [vipLv, vipAddRate, nextVipLv, nextVipAddRate];
    this.open();
  }

  override onFirst(): void {
    super.onFirst();
    const { icon1, icon2, icon3, icon4, panel } = this.ui;
    [ITEM_GOLD, ITEM_YINGHUN, ITEM_EXP, ITEM_XUANSHANGZHI].forEach((item, i) => {
      [icon1, icon2, icon3, icon4][i].skin = `res/image/com/equipment/${item}.png`;
    });
    // Any tap closes it, but one that has another meaning.
    this.ui.on(Event.CLICK, this, ({ target }: Press) => {
      if (!target.has(Event.CLICK)) this.close();
    });
    this.list = cellList(panel, { type: GridType.ITEM1, spacingX: 10, spacingY: 15 });
  }

  override onShow(): void {
    const { txtLv, txtDesc, txtIcon1, txtIcon2, txtIcon3, txtIcon4 } = this.ui;
    // The level from before the gains, so 12 is shown first even if the player has just reached
    // 13.
    txtLv.text = `${LangManager.getLang('等级')}: ${this.old.lv}`;
    const limit = Utils.font(LangManager.getLang('(上限12小时)'), signals().bad, 24);
    txtDesc.innerHTML = LangManager.getLangArg('挂机时间：{1} {2}', [this.timeStr, limit]);
    [txtIcon1, txtIcon2, txtIcon3, txtIcon4].forEach((text, i) => {
      text.text = perFiveSeconds(this.rates[i]);
    });
    // The list gets its own copy, so nothing it does to the array reaches the stored items.
    this.list.updateView([...this.items], 'top');
    super.onShow();
  }
}
