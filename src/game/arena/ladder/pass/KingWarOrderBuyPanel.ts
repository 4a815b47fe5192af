/*
 * Compares what the pass gives at once with what later levels add, and starts the payment.
 * `onShow` clears the lists and asks the server; the answer fills them and keeps the offer that
 * the button pays for.
 */
import { LangManager } from '../../../../core';
import { Event, view } from '../../../../engine';
import { type BuyItem, type ItemData, Msg } from '../../../../net';
import { cellList, GridType, Panel, type RapidScrollView } from '../../../../ui';
import { features } from '../../../features';

const cells = { type: GridType.ITEM1, spacingX: 14, spacingY: 18, top: 2 } as const;

/** Shows what the bought pass gives, and sells it. */
export class KingWarOrderBuyPanel extends Panel {
  static readonly instance = new KingWarOrderBuyPanel();
  uiClass = view('jingji/kingWar/warorder/KingWarOrderBuyPanel');

  private buy: BuyItem | undefined;
  private now!: RapidScrollView<ItemData>;
  private later!: RapidScrollView<ItemData>;

  GC_KINGBATTLE_WARORDER_BUY_QUERY(items: readonly ItemData[], items2: readonly ItemData[], buyItem: readonly BuyItem[]): void {
    // An answer after closing is dropped. The lists exist only once `onFirst` has run.
    if (!this.inStage()) return;
    // Rarest first, then by lower id. The copy is needed because `sort` works in place.
    const sorted = (list: readonly ItemData[]) => [...list].sort((a, b) => b.rare - a.rare || a.id - b.id);
    this.now.updateView(sorted(items), 'top');
    this.later.updateView(sorted(items2), 'top');
    // The server sends no offer once the pass is bought; the button then stays hidden.
    this.buy = buyItem[0];
    this.ui.btnUnlock.visible = this.buy !== undefined;
    if (this.buy) this.ui.btnUnlock.label = `${features.ShopDefine?.getPrice(this.buy)} ${LangManager.getLang('解锁')}`;
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.now = cellList(ui.panelNow, cells);
    this.later = cellList(ui.panelLater, cells);
    ui.btnUnlock.on(Event.CLICK, this, () => {
      if (this.buy) features.ShopDefine?.payItem(this.buy);
    });
  }

  override onShow(): void {
    // Nothing of an earlier visit, above all no old offer, can be seen or paid before the new
    // answer.
    this.now.updateView([]);
    this.later.updateView([]);
    this.ui.btnUnlock.visible = false;
    this.buy = undefined;
    Msg.CG_KINGBATTLE_WARORDER_BUY_QUERY();
  }

  /** With a new week the levels begin anew. */
  protected override onNewDay(): void {
    Msg.CG_KINGBATTLE_WARORDER_BUY_QUERY();
  }
}
