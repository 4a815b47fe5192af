/*
 * Shows the ranking of the last season in a dialog that opens when its answer comes. The answer is
 * stored first, since the list does not exist until onFirst has run, and onShow draws it.
 */
import { view } from '../../../engine';
import { type JJC_CROSS_MEMBER, Msg } from '../../../net';
import { Panel, type RapidScrollView } from '../../../ui';
import { features } from '../../features';
import { LORDS } from '../kinds';
import { type Ranked, rankList } from '../rows';

const BOARD = 9;

/** Who led at the end of the last season. */
export class JunZhuRankPanel extends Panel {
  static readonly instance = new JunZhuRankPanel();
  uiClass = view('jingji/JunZhuRankPanel');

  private topList: JJC_CROSS_MEMBER[] = [];
  private list!: RapidScrollView<Ranked>;

  /** Opens when the answer comes. */
  show(boardType: number): void {
    // Other board types are ignored without a request.
    if (boardType === BOARD) this.request(() => Msg.CG_JJC_CROSS_QUERY(LORDS, 1));
  }

  GC_JJC_CROSS_QUERY(_leftSec: number, topList: JJC_CROSS_MEMBER[]): void {
    this.topList = topList;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    // Unlike in JunZhuJJPanel, no function for showing a player's card is passed.
    this.list = rankList(this.ui.panelRanks);
  }

  override onShow(): void {
    this.list.updateView(this.topList, 'top');
  }
}

declare global {
  interface Features {
    JunZhuRankPanel: JunZhuRankPanel;
  }
}

features.JunZhuRankPanel = JunZhuRankPanel.instance;
