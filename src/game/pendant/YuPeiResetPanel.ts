import { Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type ItemData, Msg } from '../../net';
import { cellList, type DataYuPei, Grid, GridType, Panel, type RapidScrollView, RewardCommonPanel, showCost } from '../../ui';
import { YuPeiSelectPanel } from './YuPeiSelectPanel';

/** The workshop's tab where a strengthened pendant becomes plain again, and returns what it has taken. */
export class YuPeiResetPanel extends Panel {
  static readonly instance = new YuPeiResetPanel();
  uiClass = view('smithy/peishi/YuPeiResetPanel');

  private data: DataYuPei | null = null;
  private list!: RapidScrollView<ItemData>;

  override onFirst(): void {
    const { list, addBackHero, btnCancelBack, btnReset } = this.ui;
    const layout = { type: GridType.ITEM1 + Grid.GRID_TYPE9, paddingLeft: 8, spacingX: 18, spacingY: 35 };
    this.list = cellList(list, layout);
    addBackHero.on(Event.CLICK, this, () => YuPeiSelectPanel.instance.show(pendant => this.choose(pendant)));
    btnCancelBack.on(Event.CLICK, this, this.empty);
    btnReset.on(Event.CLICK, this, this.reset);
  }

  override onShow(): void {
    this.empty();
  }

  private empty(): void {
    this.data = null;
    this.ui.boxNull.visible = true;
    this.ui.boxReset.visible = false;
    this.list.updateView([]);
  }

  choose(pendant: DataYuPei): void {
    this.data = pendant;
    Msg.CG_YUPEI_REMAKE(1, pendant.index);
  }

  private reset(): void {
    const { data } = this;
    if (data) askOnce('GC_YUPEI_REMAKE', () => Msg.CG_YUPEI_REMAKE(0, data.index));
  }

  /** The answer to the question, and then to the deed. */
  GC_YUPEI_REMAKE(isQuery: number, costItem: ItemData, resultList: readonly ItemData[]): void {
    if (!this.inStage()) return;
    if (!isQuery) {
      RewardCommonPanel.instance.show(resultList);
      this.empty();
    } else if (this.data) this.propose(this.data, costItem, resultList);
  }

  private propose({ lv, name, icon }: DataYuPei, cost: ItemData, returned: readonly ItemData[]): void {
    const { boxNull, boxReset, imgIcon, nowLV, backLV, txtName, costIcon, txtMoney } = this.ui;
    boxNull.visible = false;
    boxReset.visible = true;
    Utils.setItemIcon(imgIcon, icon);
    nowLV.text = `Lv.${lv}`;
    backLV.text = 'Lv.0';
    txtName.text = name;
    this.list.updateView([...returned], 'top');
    Utils.setItemIcon(costIcon, cost.icon);
    showCost(txtMoney, cost, { alone: true });
  }
}
