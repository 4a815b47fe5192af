/*
 * Shows the ranking of the last season. The request goes out first; the answer is stored and only
 * then shown, because onShow draws from the stored list.
 */
import { view } from '../../../engine';
import { type JJC_CROSS_MEMBER_TEAM, Msg } from '../../../net';
import { Panel, type RapidScrollView } from '../../../ui';
import { features } from '../../features';
import { ALLIES } from '../kinds';
import { teamRanks } from './members';

const BOARD = 8;

/** The teams that led at the end of the last season. */
export class JJTeamLastRankPanel extends Panel {
  static readonly instance = new JJTeamLastRankPanel();
  uiClass = view('jingji/team/JJTeamLastRankPanel');

  private topList: JJC_CROSS_MEMBER_TEAM[] = [];
  private list!: RapidScrollView<JJC_CROSS_MEMBER_TEAM>;

  /** Opens when the answer comes. */
  show(boardType: number): void {
    // Any other board type is ignored without a request.
    if (boardType === BOARD) this.request(() => Msg.CG_JJC_CROSS_QUERY(ALLIES, 1));
  }

  GC_JJC_CROSS_QUERY_TEAM(topList: JJC_CROSS_MEMBER_TEAM[], isLast: number): void {
    // An answer about the running season is not for this panel and must not replace the list.
    if (!isLast) return;
    this.topList = topList;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = teamRanks(this.ui.panelRanks);
  }

  override onShow(): void {
    this.list.updateView(this.topList, 'top');
  }
}

declare global {
  interface Features {
    JJTeamLastRankPanel: JJTeamLastRankPanel;
  }
}

// Other code reaches the panel through this entry without importing it.
features.JJTeamLastRankPanel = JJTeamLastRankPanel.instance;
