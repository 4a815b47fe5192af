import { Event, view } from '../../../engine';
import { askOnce, type ItemData, Msg } from '../../../net';
import { GridType, Panel, RewardPanel } from '../../../ui';
import { features } from '../../features';

const NEED = 1000;

/** A rune in exchange for what failures have left in the furnace. */
export class SmithyRewardPanel extends Panel {
  static readonly instance = new SmithyRewardPanel();
  uiClass = view('smithy/SmithyRewardPanel');

  private RLVal = 0;

  show(RLVal: number): void {
    this.RLVal = RLVal;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.grid.setType(GridType.ITEM1);
    this.ui.btnGet.on(Event.CLICK, this, this.exchange);
  }

  override onShow(): void {
    this.ui.btnGet.disabled = true;
    Msg.CG_FUWEN_EXCHANGE_QUERY();
  }

  /** A full furnace may hold enough for the next rune as well, which nobody has seen yet. */
  private exchange(): void {
    askOnce('GC_FUWEN_EXCHANGE', () => Msg.CG_FUWEN_EXCHANGE());
  }

  GC_FUWEN_EXCHANGE_QUERY(fuwen: ItemData): void {
    if (!this.inStage()) return;
    const { grid, txtName, btnGet } = this.ui;
    grid.setItemData(fuwen);
    grid.setCount(0);
    txtName.text = fuwen.name;
    btnGet.disabled = this.RLVal < NEED;
  }

  GC_FUWEN_EXCHANGE(fuwen: ItemData): void {
    RewardPanel.instance.show([fuwen], '获得奖励');
    this.close();
    Msg.CG_FUWEN_SMELT_VAL_QUERY();
  }
}

declare global {
  interface Features {
    SmithyRewardPanel: SmithyRewardPanel;
  }
}

features.SmithyRewardPanel = SmithyRewardPanel.instance;
