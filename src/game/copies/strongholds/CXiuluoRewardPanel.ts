/*
 * Shows the rewards of the strongholds, one tab for each difficulty. Opening selects a tab, the
 * selection asks the server, and the answer fills the list; without the selection nothing would be
 * asked.
 */
import { LangManager } from '../../../core';
import { Handler, view } from '../../../engine';
import { type Handlers, Msg } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';

type List = Parameters<Handlers['WeekActHandler']['GC_WEEKACT_POSUI_REWARD_QUERY']>[0];

/** What each stronghold brings, by difficulty. */
export class CXiuluoRewardPanel extends Panel {
  static readonly instance = new CXiuluoRewardPanel();
  static readonly XIANFENG = 0;
  uiClass = view('copy/xiuluo/CXiuluoRewardPanel');

  /**
   * Index of the tab to open with, from 0.
   */
  private type = CXiuluoRewardPanel.XIANFENG;
  private list!: RapidScrollView<List[number]>;

  show(type: number): void {
    this.type = type;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnTab.selectHandler = new Handler(this, (index: number) => {
      // Tabs count from 0 and difficulties from 1. The -1 that onHide sets asks for nothing.
      if (index >= 0) Msg.CG_WEEKACT_POSUI_REWARD_QUERY(index + 1);
    });
    this.list = rapidList(
      this.ui.listPanel,
      { spacingY: 10 },
      {
        ItemLabel: ({ txtPass }, { lv }: List[number]) => {
          txtPass.text = LangManager.getLangArg('第{1}关卡奖励：', [lv]);
        },
        ItemPanel: ({ panel }, { reward }) => panel.show(reward),
      },
    );
  }

  override onShow(): void {
    this.ui.btnTab.selectedIndex = this.type;
  }

  override onHide(): void {
    // Deselects, so that selecting the same tab at the next opening is a change again.
    this.ui.btnTab.selectedIndex = -1;
  }

  GC_WEEKACT_POSUI_REWARD_QUERY(list: List): void {
    // An answer that comes after closing is dropped. The list is copied before sorting, which
    // would otherwise reorder the message's own array.
    if (this.inStage())
      this.list.updateView(
        [...list].sort((a, b) => a.lv - b.lv),
        'top',
      );
  }
}
