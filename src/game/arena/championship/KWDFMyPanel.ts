/*
 * Asks for the player's own match each time it is shown and turns the answer into a notice or a
 * MatchCard. The answer first passes its stage to KWDFMainPanel, even when this page is not on the
 * stage, and keeps the pair's index and state for the replay button. Then clear hides the notice,
 * the card and the team button, and one of the first two is shown again.
 */
import { CombatDefine, Hero } from '../../../core';
import { Event, view } from '../../../engine';
import { type KingWarTeamNet, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { KWDFVideoDialog } from './KWDFVideoDialog';
import { MatchCard } from './MatchCard';
import { CLOSED, FIGHTING, PREPARATION, PREPARING } from './stages';

/** Where the button for the own teams stands: below the side that is the player's. */
const LEFT = 0;
const MIDDLE = 206;
const RIGHT = 412;

/** How the player fares in the championship. */
export class KWDFMyPanel extends Panel {
  static readonly instance = new KWDFMyPanel();
  uiClass = view('jingji/kingWar/KWDFMyPanel');

  private pairsIndex = 0;
  private pairsState = 0;
  private card!: MatchCard;

  ask(): void {
    Msg.CG_KINGWAR_GOD_MYMATCH_QUERY();
  }

  GC_KINGWAR_GOD_MYMATCH_QUERY(
    state: number,
    leftTime: number,
    round: number,
    teamInfo: readonly KingWarTeamNet[],
    in32: number,
    _end32: number,
    end32Win: number,
    pairsIndex: number,
    pairsState: number,
  ): void {
    const main = features.KWDFMainPanel!;
    main.state = state;
    this.pairsIndex = pairsIndex;
    this.pairsState = pairsState;
    if (!this.inStage()) {
      // Asked for beside the cheers, which last as long as the preparation.
      if (state === PREPARATION && main.inStage()) main.setState(state, round, leftTime);
      return;
    }
    this.clear();
    main.setState(state, round, leftTime);
    // The flag is up while the replay dialog shows, so an open dialog asks anew along with this
    // page.
    if (KWDFVideoDialog.instance.video_flag) KWDFVideoDialog.instance.show(state, pairsIndex);
    if (state === CLOSED) {
      this.say('本次巅峰赛尚未开启', '王者争霸常规赛前128名玩家将自动参与');
      return;
    }
    const isIn = in32 === 1;
    const { ui } = this;
    if (!isIn) this.say('您未能晋级本轮比赛', '非常遗憾!');
    else if (teamInfo.length === 0) this.say('恭喜您晋级本轮比赛', '届时将为您匹配对手，请稍后');
    else {
      ui.boxCard.visible = true;
      this.card.show(teamInfo, end32Win);
      ui.btnVideo.visible = round >= FIGHTING;
    }
    ui.btnTeam.visible = isIn && (state === PREPARATION || round === PREPARING);
    // The second entry is the right side. An empty list gives undefined here, which does no harm,
    // as the button then goes to the middle.
    const isRight = teamInfo[1]?.roleBase.roleBase.uuid === Hero.roleBase.uuid;
    // Without a card it stands at 206; with one, at 412 if the player is the second entry, else at
    // 0.
    ui.btnTeam.x = !ui.boxCard.visible ? MIDDLE : isRight ? RIGHT : LEFT;
  }

  override onFirst(): void {
    const { ui } = this;
    this.card = new MatchCard(ui);
    ui.btnTeam.on(Event.CLICK, this, () => features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE43, ''));
    ui.btnVideo.on(Event.CLICK, this, () => KWDFVideoDialog.instance.show(this.pairsState, this.pairsIndex));
    for (const button of [ui.btnBet, ui.btnCheer]) button.on(Event.CLICK, this, () => features.KWDFMainPanel?.openBets());
  }

  override onShow(): void {
    // Hides the last match at once, so that it does not stand there until the new answer comes.
    this.clear();
    this.ask();
  }

  private clear(): void {
    const { boxNotice, boxCard, btnTeam } = this.ui;
    for (const part of [boxNotice, boxCard, btnTeam]) part.visible = false;
  }

  private say(title: string, text: string): void {
    this.ui.boxNotice.visible = true;
    this.ui.txtNotice1.text = title;
    this.ui.txtNotice2.text = text;
  }
}
