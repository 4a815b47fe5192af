/*
 * Ranks the builders by their points. The billboard answer arrives in parts, which the handler
 * gathers until the last one and then sorts and numbers. It doesn't redraw: its result tells the
 * caller when the ranking is ready, and onShow() puts it into the list.
 */
import { Utils } from '../../../core';
import { view } from '../../../engine';
import { type Handlers, Pages, type RoleBase } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';
import '../../epoch/EpochItem';

type Builder = Parameters<Handlers['UnionHandler']['GC_UNION_BUILING_BILLBOARD']>[1][number];

interface Place {
  rank: number;
  role: RoleBase;
  jifen: number;
}

/** Who has built how much of the wall. */
export class FamilyXccRankPanel extends Panel {
  static readonly instance = new FamilyXccRankPanel();
  uiClass = view('family/FamilyXccRankPanel');

  /** The best first. */
  ranking: Place[] = [];
  private readonly pages = new Pages<Builder>();
  private list!: RapidScrollView<Place>;

  show(): void {
    this.open();
  }

  /** Tells whether the ranking is whole. */
  GC_UNION_BUILING_BILLBOARD(isEnd: number, part: readonly Builder[]): boolean {
    const all = this.pages.add(part, isEnd);
    // Until the last part is in, the former ranking stays as it was.
    if (!all) return false;
    // Ranks are positions after sorting, so equal points still get different ranks: 50, 90, 90
    // become 90, 90, 50 with ranks 1, 2, 3.
    this.ranking = all.sort((a, b) => b.jifen - a.jifen).map(({ roleBase: role, jifen }, i) => ({ rank: i + 1, role, jifen }));
    return true;
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelRanks,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, { rank, role }: Place) => {
          medal.setRank(rank);
          head.showPlayer(role);
        },
        ItemText: ({ txtName, txtPoints }, { role, jifen }) => {
          txtName.text = Utils.nickConvert(role.name, role.svrName);
          txtPoints.text = jifen;
        },
        ItemButton: ({ epoch }, { role }) => epoch.setData(role.epoch),
      },
    );
  }

  override onShow(): void {
    this.list.updateView(this.ranking, 'top');
  }
}
