/*
 * Shows a town that is won by answering a question instead of fighting. While the town is open,
 * ask() has ProblemPanel request the question for the current `data.id`; afterwards the inherited
 * claim() fetches the rewards. showTown() redraws from the details that TownDialog stored last.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, Msg } from '../../../net';
import { features } from '../../features';
import { BuildType, TownState } from '../buildTypes';
import { ProblemPanel } from '../stops/ProblemPanel';
import { TownDialog } from './TownDialog';

const BAR = 416;
const GAP = 10;

/** A town that opens its gates to whoever answers its question. */
export class ProblemTownPanel extends TownDialog {
  static readonly instance = new ProblemTownPanel();
  uiClass = view('worldwar/ProblemTownPanel');
  override res = ['worldwar', 'cn/worldwar'];

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.prepareRow(ui.lineReward, ui.boxReward.width / 2);
    ui.btnAnswer.on(Event.CLICK, this, this.ask);
    ui.btnGet.on(Event.CLICK, this, this.claim);
  }

  protected override showTown(): void {
    const { ui, data } = this;
    ui.txtTitle.text = data.name;
    ui.txtLimit.text = data.limitDesc || LangManager.getLang('无');
    this.showRewards(ui.lineReward, data.ownerRewards, ui.buff, GAP);
    this.showProgress(ui.imgBar, ui.txtBar, BAR, data.buildType === BuildType.CHIEF);
    ui.btnAnswer.visible = data.state === TownState.OPEN;
    // The claim button stands in for the answer button in every state but OPEN. showClaim() greys
    // it unless the state is READY, so a closed town and one already claimed both show it grey.
    this.showClaim(ui.btnGet, data.state !== TownState.OPEN);
  }

  private ask(): void {
    askOnce('GC_WORLDWAR_QUESTION_QUERY', () =>
      ProblemPanel.instance.request(() => Msg.CG_WORLDWAR_QUESTION_QUERY(this.data.id)),
    );
  }
}

declare global {
  interface Features {
    ProblemTownPanel: ProblemTownPanel;
  }
}

features.ProblemTownPanel = ProblemTownPanel.instance;
