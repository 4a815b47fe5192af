import { view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { cellList, GridType, type RapidScrollView } from '../../ui';
import { GainPanel } from './GainPanel';

/** Cells of a full row, and how far it is from one to the next. */
const ROW = 5;
const STEP = 120;

/** What a quick sweep has brought. */
export class ZzSdRewardPanel extends GainPanel {
  static readonly instance = new ZzSdRewardPanel();
  uiClass = view('zhengzhan/ZzSdRewardPanel');
  override res = ['zhengzhan'];

  private list!: RapidScrollView<ItemData>;

  /** Before the server is asked. */
  show(): void {
    this.remember();
  }

  sweep(): void {
    this.ask('GC_BATTLE_MOPUP_FIGHT', () => {
      this.show();
      Msg.CG_BATTLE_MOPUP_FIGHT();
    });
  }

  GC_BATTLE_MOPUP_FIGHT(item: ItemData[], vipLv: number, vipAddRate: number, nextVipLv: number, nextVipAddRate: number): void {
    this.items = item;
    this.vip = [vipLv, vipAddRate, nextVipLv, nextVipAddRate];
    this.open();
  }

  override onFirst(): void {
    super.onFirst();
    this.list = cellList(
      this.ui.panel,
      { type: GridType.ITEM1, spacingX: 10, spacingY: 20 },
      { GridAnim: (cell, _item, index) => cell.PlayGetAni() ?? index },
    );
  }

  override onShow(): void {
    this.ui.txtLv.text = `Lv${this.old.lv}`;
    // Few things stand in the middle.
    this.ui.panel.x = (Math.max(ROW - this.items.length, 0) * STEP) / 2;
    this.list.updateView([...this.items], 'top');
    super.onShow();
  }
}
