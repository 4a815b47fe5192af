/*
 * Lists guilds with their rank, flag, server and score, and the own guild in a box apart. The
 * answer is stored first and drawn in `onShow`, so the rows are filled from the stored messages
 * and not from the call itself.
 */
import { view } from '../../../engine';
import type { UnionWarRankMsg } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';
import { flagOf } from '../flagOf';

/** The guilds by their points in the guild battle. */
export class GuildBattleRankPanel extends Panel {
  static readonly instance = new GuildBattleRankPanel();
  uiClass = view('guildBattle/GuildBattleRankPanel');

  private rankMsg: readonly UnionWarRankMsg[] = [];
  /**
   * Null when the answer names no own guild; the box is hidden then.
   */
  private ownRank: UnionWarRankMsg | null = null;
  private list!: RapidScrollView<UnionWarRankMsg>;

  GC_UNION_WAR_RANK_QUERY(rankMsg: readonly UnionWarRankMsg[], ownRank: UnionWarRankMsg | null): void {
    this.rankMsg = rankMsg;
    this.ownRank = ownRank;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelRanks,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, imgFlag }, { rank, bannerID }: UnionWarRankMsg) => {
          medal.setRank(rank);
          imgFlag.skin = flagOf(bannerID);
        },
        ItemText: ({ txtName, txtServer }, { unionName, srvName }) => {
          txtName.text = unionName;
          txtServer.text = srvName;
        },
        // `void` drops the value of the assignment, so the function returns nothing.
        ItemButton: ({ txtScore }, { score }) => void (txtScore.text = score),
      },
    );
  }

  override onShow(): void {
    const { ui, ownRank } = this;
    this.list.updateView([...this.rankMsg], 'top');
    // An entry without a flag, with a `bannerID` of 0, counts like none at all.
    ui.boxOwn.visible = ownRank !== null && ownRank.bannerID > 0;
    // The null check is repeated for the compiler, which cannot infer it from the visibility of a
    // box.
    if (!ownRank || !ui.boxOwn.visible) return;
    ui.medalOwn.setRank(ownRank.rank);
    ui.imgFlagOwn.skin = flagOf(ownRank.bannerID);
    ui.txtNameOwn.text = ownRank.unionName;
    ui.txtServerOwn.text = ownRank.srvName;
    ui.txtScoreOwn.text = ownRank.score;
  }
}
