/*
 * Shows what the chosen heroes would leave behind and sends their retirement once the player
 * confirms. show stores the items and opens the panel; onFirst builds the list and the buttons,
 * and onShow fills them in.
 */
import { Global, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type ItemData, Msg } from '../../net';
import { cellList, GridType, Panel, type RapidScrollView } from '../../ui';

const RETIRE = 2;

/** What heroes leave behind when they retire, before they do. */
export class RetireRewardPanel extends Panel {
  static readonly instance = new RetireRewardPanel();
  uiClass = view('dianjiangtai/RetireRewardPanel');

  /**
   * Whoever opens the panel fills both lists, as show takes only the items. They run in parallel:
   * the same position in each means the same hero.
   */
  idRetireList: number[] = [];
  indexRetireList: number[] = [];
  private itemList: readonly ItemData[] = [];
  private items!: RapidScrollView<ItemData>;

  show(itemList: readonly ItemData[]): void {
    this.itemList = itemList;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { panelItems, btnCancel, btnSure } = this.ui;
    this.items = cellList(panelItems, { type: GridType.ITEM1, spacingX: 4, spacingY: 10 });
    btnCancel.on(Event.CLICK, this, () => this.close());
    btnSure.on(Event.CLICK, this, this.retire);
  }

  private retire(): void {
    // Tapping again before GC_FENJIE has come sends no second request.
    askOnce('GC_FENJIE', () => Msg.CG_FENJIE(RETIRE, this.idRetireList, this.indexRetireList));
  }

  override onShow(): void {
    const note = Global.isTessaly() ? '精灵培养材料100%返还' : '武将培养材料100%返还';
    this.ui.txtNote.text = LangManager.getLang(note);
    if (Global.isTessaly()) this.ui.txtNote.color = '#6080b4';
    this.items.updateView([...this.itemList], 'top');
  }
}
