/*
 * Lists the players who have reached one rank, with the time of each. show only sends the request;
 * the parts are gathered as they come in, and the last one stores the places and calls showAnswer,
 * after which onShow fills the list.
 */
import { Utils } from '../../core';
import { view } from '../../engine';
import { type BillBoardGroup, Msg, Pages } from '../../net';
import { Panel, type RapidScrollView, rapidList } from '../../ui';
import { features } from '../features';
import { BillboardDefine } from './BillboardDefine';
import { type Place, placeOf } from './Board';
import { showBoards } from './boards';

/** Who has reached a rank, and when. */
export class PromotionRankDetailPanel extends Panel {
  static readonly instance = new PromotionRankDetailPanel();
  uiClass = view('promotion/PromotionRankDetailPanel');

  private readonly pages = new Pages<BillBoardGroup>();
  private places: Place[] = [];
  private list!: RapidScrollView<Place>;

  /** Opens when the answer has come. */
  show(board: number): void {
    this.request(() => Msg.CG_BILLBOARD_QUERY(board));
  }

  GC_BILLBOARD_QUERY(_type: number, lists: readonly BillBoardGroup[], _ownParam: BillBoardGroup, isEnd: number): void {
    const all = this.pages.add(lists, isEnd);
    if (!all) return;
    // The order of the answer is kept, and groups without an entry are left out.
    this.places = all.flatMap(group => placeOf(group) ?? []);
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog(true, 0, 0);
    this.list = rapidList(
      this.ui.panelRanks,
      { spacingY: 8 },
      {
        ItemText: ({ txtRank, txtName, txtTime }, { rank, name, value }: Place) => {
          txtRank.text = rank;
          txtName.text = name;
          // In these rankings the value is a point in time, not a score.
          txtTime.text = Utils.toDate4(value);
        },
      },
    );
  }

  override onShow(): void {
    this.list.updateView(this.places, 'top');
  }
}

/**
 * Counts up from ROLE_EPOCH1, so the ten numbers must stay consecutive: 31 to 40. One panel serves
 * them all.
 */
const epochs = Array.from({ length: 10 }, (_, i) => BillboardDefine.ROLE_EPOCH1 + i);
showBoards(epochs, PromotionRankDetailPanel.instance);

declare global {
  interface Features {
    PromotionRankDetailPanel: PromotionRankDetailPanel;
  }
}

features.PromotionRankDetailPanel = PromotionRankDetailPanel.instance;
