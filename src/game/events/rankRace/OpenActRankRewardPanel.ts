import { LangManager } from '../../../core';
import { view } from '../../../engine';
import type { OpenActChongBangNet } from '../../../net';
import { Panel, PanelDefine, type RapidScrollView, rapidList } from '../../../ui';

/** How a race stands, place by place. */
export class OpenActRankRewardPanel extends Panel {
  static readonly instance = new OpenActRankRewardPanel();
  uiClass = view('yuying/fuli/OpenActRankRewardPanel');
  /** What is counted, in the words of the server. */
  baseDesc = '';
  private mainPanelId = 0;
  private list: readonly OpenActChongBangNet[] = [];
  private ranks!: RapidScrollView<OpenActChongBangNet>;

  /** `panelId` is the screen around the page of the race. */
  show(panelId: number, desc: string, list: readonly OpenActChongBangNet[]): void {
    this.mainPanelId = panelId;
    this.baseDesc = desc;
    this.list = list;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ranks = rapidList(
      this.ui.listPanel,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, { rank, roleBase: [role] }: OpenActChongBangNet) => {
          medal.setRank(rank);
          head.visible = role !== undefined;
          if (role) head.showPlayer(role);
        },
        ItemText: ({ txtName }, { roleBase: [role], desc }) => void (txtName.text = role?.name ?? this.vacancy(desc)),
        ItemButton: ({ txtValue }, { roleBase: [role], value }) => void (txtValue.text = role ? value : ''),
      },
    );
  }

  override onShow(): void {
    this.ranks.updateView([...this.list], 'top');
  }

  /** What it takes to have a place that nobody has. */
  private vacancy(desc: string): string {
    return this.mainPanelId === PanelDefine.PANEL_ID_3760 ? LangManager.getLang(desc) : '';
  }
}
